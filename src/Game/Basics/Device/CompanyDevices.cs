namespace Brightwin;

/// <summary>Knows the maker's own test devices, on which the staff's tools work.</summary>
public static class CompanyDevices
{
    static readonly PerGame<bool?> known = new((bool?)null);
    static readonly PerGame<bool> tracks = new(false);

    /// <summary>Lets such a device send analytics like any other.</summary>
    public static ref bool TrackingAllowed => ref tracks.Value;

    /// <summary>Whether the game runs on one of the listed devices, told by its id or its network address.</summary>
    public static bool CompanyDevice => known.Value ??=
        IsListed(DeviceIdPlugin.GetDeviceId(), List?.deviceIds) || IsListed(DeviceProperties.MacAddress.ToUpperInvariant(), List?.allowedAddresses);

    /// <summary>By which address the device was let in, also when it was its id that did it.</summary>
    public static string AllowedId => CompanyDevice ? $"AllowedId: mac {DeviceProperties.MacAddress.ToUpperInvariant()}" : "AllowedId: None";

    static CompanyDeviceList? List => Resources.Load<CompanyDeviceList>("data/Company_Devices");

    /// <summary>Counts this device as listed, for this run; before the game starts.</summary>
    public static void AdmitThisDevice() => known.Value = true;

    public static void SwitchDevice() => TrackingAllowed = !TrackingAllowed;

    public static bool isLowEndDevice() => List?.lowEndDevices.Contains(DeviceProperties.DeviceModel) == true;

    /// <summary>Never: where the game runs, the system moves memory out of the way by itself and warns nobody.</summary>
    public static bool isRunningOutOfMemory() => false;

    // a device that tells no address must not match a row that was left blank
    static bool IsListed(string own, List<AllowedDevice>? listed) => !string.IsNullOrWhiteSpace(own) && listed?.Exists(device => device.id == own) == true;
}

/// <summary>The ids and upper-case network addresses of the maker's test devices, and the models that count as weak.</summary>
public sealed class CompanyDeviceList
{
    public List<AllowedDevice> deviceIds = [], allowedAddresses = [];
    public List<string> lowEndDevices = [];

    /// <summary>Kept beside the others for the builds of phones and browsers; this one asks for none of them.</summary>
    public List<AllowedDevice> allowedIDFAs = [], allowedDeviceId = [];
    public List<string> allowedEmails = [];
}

public sealed class AllowedDevice
{
    public string id = "";

    /// <summary>Whose it is, for those who keep the list.</summary>
    public string description = "";
}
