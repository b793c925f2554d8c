using System.Globalization;
using System.Runtime.InteropServices;

namespace Brightwin;

/// <summary>What the game tells others of the device it runs on.</summary>
public static class DeviceProperties
{
    public static string MacAddress => "";

    public static string DeviceModel => RuntimeInformation.OSArchitecture.ToString();

    public static string OSVersion => RuntimeInformation.OSDescription;

    public static string LanguageCode => Prefs.GetString("Language");

    /// <summary>Language and region of the device, such as "pt-BR".</summary>
    public static string LocaleFromDevice => CultureInfo.InstalledUICulture.Name is { Length: > 0 } name ? name : "en-US";

    public static string Platform => "android";

    public static string Idfa => "";

    /// <summary>Where messages from outside can reach this device; empty when they can't.</summary>
    public static string notificationToken => "";
}
