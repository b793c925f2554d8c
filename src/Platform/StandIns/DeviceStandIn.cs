using System.Globalization;
using System.Security;
using System.Security.Cryptography;
using Microsoft.Win32;

namespace Brightwin.Platform;

/// <summary>Tells who and where this device is. Its id is drawn once and says nothing about the machine.</summary>
public sealed class DeviceStandIn : StandIn
{
    const int IdLength = 16;

    static readonly Lazy<string> model = new(ReadModel);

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

    /// <summary>What the machine's firmware calls it; empty where that isn't to be had.</summary>
    public string getDeviceModel() => model.Value;

    public string getCountry() => Country ?? MachineLocale.Country;

    public string getLocaleFromDevice() => MachineLocale.Name is { Length: > 0 } name ? name : "en-US";

    public string getMaxMemory() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes.ToString(CultureInfo.InvariantCulture);

    static string ReadModel()
    {
        const string windowsFirmware = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS", linuxFirmware = "/sys/devices/virtual/dmi/id/";
        try
        {
            var named = OperatingSystem.IsWindows()
                ? $"{Registry.GetValue(windowsFirmware, "SystemManufacturer", "")} {Registry.GetValue(windowsFirmware, "SystemProductName", "")}"
                : Directory.Exists(linuxFirmware) ? $"{File.ReadAllText(linuxFirmware + "sys_vendor").Trim()} {File.ReadAllText(linuxFirmware + "product_name")}" : "";
            return named.Trim();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SecurityException)
        {
            return "";
        }
    }
}
