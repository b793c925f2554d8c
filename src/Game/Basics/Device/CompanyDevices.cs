namespace Brightwin;

/// <summary>Knows the maker's own test devices, on which the staff's tools work.</summary>
public static class CompanyDevices
{
    static readonly PerGame<bool?> known = new((bool?)null);
    static readonly PerGame<bool> tracks = new(false);

    /// <summary>Lets such a device send analytics like any other.</summary>
    public static ref bool TrackingAllowed => ref tracks.Value;

    /// <summary>Whether the game runs on one of the listed devices, told by its id or its network address.</summary>
    public static bool CompanyDevice => known.Value ??= IsListed(DeviceIdPlugin.GetDeviceId()) || IsListed(DeviceProperties.MacAddress.ToUpperInvariant());

    static bool IsListed(string device) => device != "" && Resources.Load<CompanyDeviceList>("data/CompanyDevices")?.devices.Contains(device) == true;
}

/// <summary>The ids and upper-case network addresses of the maker's test devices.</summary>
public sealed class CompanyDeviceList
{
    public List<string> devices = [];
}
