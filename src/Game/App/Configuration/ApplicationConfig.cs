using System.Reflection;

namespace Brightwin;

public enum BonusCollectType { None, Login, BonusWheel, DailyTreasure }

/// <summary>Names, addresses and scenes of this game.</summary>
public sealed class ApplicationConfig
{
    const int VipPurchases = 90;

    public string gameName = "";

    /// <summary>Name of the folder with the game's content, and its name within the family.</summary>
    public string gamePathName = "";

    public BonusCollectType bonusCollectType;
    public string companyName = "";
    public string deeplinkScheme = "";
    public string domainName = "";

    /// <summary>Support address for those who have bought much.</summary>
    public string vip_email = "";

    /// <summary>Key of the ad service.</summary>
    public string APPLOVIN_SDK_KEY = "";

    /// <summary>Key of the product analytics.</summary>
    public string analyticsApiKey = "";

    public AndroidConfig? Free_Android;

    /// <summary>Base address of the game server.</summary>
    public string ProductionServerURL = "";

    /// <summary>Folder of the data that comes with the game.</summary>
    public string ResourcesDataPath = "";

    /// <summary>All scenes: the first one starts the game, the second is the lobby, the third shows machines.</summary>
    public string[] EnabledScenes = [];

    /// <summary>The game belongs to the family that shares one build.</summary>
    public bool isTessera;

    /// <summary>A value of the platform's settings by its name, or null.</summary>
    public string? Key(string key) => GetPropertyForPlatform(key);

    public string? GetPropertyForPlatform(string key) =>
        Free_Android is null ? null : PropertyOf(key)?.GetValue(Free_Android) as string;

    public string? GetSupportEmail(int amountPurchased) => amountPurchased > VipPurchases ? vip_email : Free_Android?.supportEmail;

    static FieldInfo? PropertyOf(string key) => typeof(AndroidConfig).GetField(key, BindingFlags.Public | BindingFlags.Instance);
}
