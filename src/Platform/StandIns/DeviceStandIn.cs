using System.Globalization;
using System.Security.Cryptography;

namespace Brightwin.Platform;

/// <summary>Tells who and where this device is. Its id is drawn once and says nothing about the machine.</summary>
public sealed class DeviceStandIn : StandIn
{
    const int IdLength = 16;

    sealed class Identity
    {
        public string id = "";
    }

    protected override string[] Plugins => ["DeviceIdPlugin", "DeviceProperties"];

    /// <summary>Puts the device into another country; before the game starts.</summary>
    public string? Country { get; set; }

    public string getDeviceId()
    {
        var file = new DeviceFile<Identity>("identity");
        if (string.IsNullOrEmpty(file.Value.id))
        {
            file.Value.id = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);
            file.Save();
        }
        return file.Value.id;
    }

    /// <summary>The machine's own address is none of the game's business.</summary>
    public string getMacAddress() => "";

    public string getCountry() => Country ?? CountryOfMachine;

    static string CountryOfMachine =>
        CultureInfo.InstalledUICulture is { IsNeutralCulture: false, Name.Length: > 0 } culture ? new RegionInfo(culture.Name).TwoLetterISORegionName : "";

    public string getLocaleFromDevice() => CultureInfo.InstalledUICulture.Name is { Length: > 0 } name ? name : "en-US";

    public string getMaxMemory() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes.ToString(CultureInfo.InvariantCulture);
}
