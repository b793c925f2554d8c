using System.Runtime.InteropServices;

namespace Brightwin;

/// <summary>What the game tells others of the device it runs on.</summary>
public static class DeviceProperties
{
    const string Plugin = "DeviceProperties";

    public static string MacAddress => DeviceIdPlugin.GetMacAddress();

    /// <summary>Maker and model; on a device that names neither, the kind of its processor.</summary>
    public static string DeviceModel => Native.AskText(Plugin, "getDeviceModel") is { Length: > 0 } model ? model : RuntimeInformation.OSArchitecture.ToString();

    public static string OSVersion => RuntimeInformation.OSDescription;

    public static string LanguageCode => Prefs.GetString("Language");

    /// <summary>Language and region of the device, such as "pt-BR".</summary>
    public static string LocaleFromDevice => Native.AskText(Plugin, "getLocaleFromDevice", "en-US");

    /// <summary>The memory that the game may use, in bytes.</summary>
    public static string MaxMemory => Native.AskText(Plugin, "getMaxMemory");

    public static string Platform => "android";

    public static string Idfa => "";

    /// <summary>Where messages from outside can reach this device; empty when they can't.</summary>
    public static string notificationToken => Native.AskText("gcm.RemoteNotificationPlugin", "getRegistrationToken");
}
