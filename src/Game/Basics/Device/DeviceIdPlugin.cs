using System.Globalization;

namespace Brightwin;

/// <summary>What identifies this device and its place in the world.</summary>
public static class DeviceIdPlugin
{
    /// <summary>The id given to a device without one; such a device never talks to the server.</summary>
    public const string UNIDENTIFIABLE_ANDROID_DEVICE = "unidentifiableAndroid";

    const string IdKey = "device_id";

    /// <summary>A random id that stays the same for as long as the game's data does.</summary>
    public static string GetDeviceId()
    {
        if (Prefs.GetString(IdKey) is { Length: > 0 } known) return known;
        var made = Guid.NewGuid().ToString("N");
        Prefs.SetString(IdKey, made);
        return made;
    }

    public static string GetGoogleAdId() => "NA";

    public static string GetClientVersion() => typeof(DeviceIdPlugin).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>Two letters, or empty when the system names no country.</summary>
    public static string GetCountry() =>
        CultureInfo.InstalledUICulture is { IsNeutralCulture: false, Name.Length: > 0 } culture ? new RegionInfo(culture.Name).TwoLetterISORegionName : "";

    /// <summary>Whole hours from UTC to local time.</summary>
    public static int GetTimeZone() => (int)Math.Round(TimeZoneInfo.Local.GetUtcOffset(DateTimeCheat.UtcNow).TotalHours);
}
