using System.Security.Cryptography;

namespace Brightwin;

/// <summary>What identifies this device and its place in the world.</summary>
public static class DeviceIdPlugin
{
    /// <summary>The id given to a device without one; such a device never talks to the server.</summary>
    public const string UNIDENTIFIABLE_ANDROID_DEVICE = "unidentifiableAndroid";

    const string Plugin = "DeviceIdPlugin", IdKey = "device_id";
    const string IdOfManyDevices = "9774d56d682e549c", Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ", NoAdId = "NA";
    const int LettersInId = 12;

    static readonly PerGame<string> cachedCountry = new(() => Native.AskText(Plugin, "getCountry"));

    /// <summary>Asked of the device once and then kept with the player, so that it outlasts the loss of either.</summary>
    public static string GetDeviceId()
    {
        if (Prefs.GetString(IdKey) is { Length: > 0 } known) return known;
        var native = AskOr(Plugin, "getDeviceId", "");
        var id = native is "" or IdOfManyDevices ? "uia-" + RandomNumberGenerator.GetString(Letters, LettersInId) : "an-" + native;
        Prefs.SetString(IdKey, id);
        return id;
    }

    public static string GetGoogleAdId() => AskOr("AdIdPlugin", "getGoogleAdId", NoAdId);

    public static string GetMacAddress() => Native.AskText(Plugin, "getMacAddress");

    public static string GetClientVersion() => typeof(DeviceIdPlugin).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>Two letters, or empty when the device names no country.</summary>
    public static string GetCountry() => cachedCountry.Value;

    /// <summary>Whole hours from UTC to local time; halves go to the even hour.</summary>
    public static int GetTimeZone() => (int)Math.Round(TimeZoneInfo.Local.GetUtcOffset(DateTimeCheat.UtcNow).TotalHours);

    static string AskOr(string plugin, string method, string otherwise)
    {
        try
        {
            return Native.AskText(plugin, method, otherwise);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{plugin}.{method}");
            return otherwise;
        }
    }
}
