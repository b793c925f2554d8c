using System.Reflection;

namespace Brightwin;

public enum BonusCollectType { None, Login, BonusWheel, DailyTreasure }

/// <summary>Names, addresses and scenes of this game.</summary>
public sealed class ApplicationConfig
{
    const int PurchasesOfVip = 90;

    public string gameName = "";

    /// <summary>Name of the folder with the game's content, and its name within the family.</summary>
    public string gamePathName = "";

    /// <summary>What the maker calls the game in short.</summary>
    public string internalAcronym = "";

    public BonusCollectType bonusCollectType;

    /// <summary>The game at the social network.</summary>
    public string facebook_app_id = "", staging_facebook_app_id = "", facebook_display_name = "", facebook_page_id = "";

    public string companyName = "";
    public string deeplinkScheme = "";
    public string domainName = "";

    /// <summary>Support address for those who have bought much.</summary>
    public string vip_email = "";

    /// <summary>Key of the ad service.</summary>
    public string APPLOVIN_SDK_KEY = "";

    /// <summary>The game at the outside services: product analytics, the platform's game services, web analytics and the ad network.</summary>
    public string analyticsApiKey = "", platformServicesAppId = "", webAnalyticsId = "", adPublisherId = "";

    public AndroidConfig? Free_Android;
    public IosConfig? Free_Ios;
    public WebGLConfig? Free_Webgl;

    /// <summary>Base address of the game server.</summary>
    public string ProductionServerURL = "";

    /// <summary>Base address of the server on which the maker tries things out.</summary>
    public string StagingServerURL = "";

    /// <summary>Folder of the data that comes with the game.</summary>
    public string ResourcesDataPath = "";

    /// <summary>All scenes: the first one starts the game, the second is the lobby, the third shows machines.</summary>
    public string[] EnabledScenes = [];

    /// <summary>Folders that are left out of this game's package.</summary>
    public string[] ResourcesToDisable = [];

    /// <summary>The game belongs to the family that shares one build.</summary>
    public bool isTessera;

    /// <summary>What the maker's build tool reads.</summary>
    public BuildSettings build = new();

    /// <summary>Whether and where the build tool makes this game; the game itself reads none of it.</summary>
    public sealed class BuildSettings
    {
        public bool buildAll, deprecated;
        public int priority = 1;
        public string propertiesFile = "", antProjectName = "", gameObjectName = "";
        public string googleSheetForMachines = "", staging_path = "";
    }

    public static bool IsProduction => true;

    public static string Environment => nameof(App.BuildEnvironment.Production).ToUpperInvariant();

    /// <summary>The settings of the platform that the game runs on.</summary>
    public AndroidConfig? ChooseConfig() => Free_Android;

    /// <summary>A key by its name: the ad service's, or a value of the platform's settings; null when there is none.</summary>
    public string? Key(string key) => key == nameof(APPLOVIN_SDK_KEY) ? APPLOVIN_SDK_KEY : GetPropertyForPlatform(key);

    public string? GetPropertyForPlatform(string key) =>
        ChooseConfig() is { } platform ? PropertyOf(key)?.GetValue(platform) as string : null;

    public string? GetSupportEmail(int amountPurchased) => amountPurchased > PurchasesOfVip ? vip_email : ChooseConfig()?.supportEmail;

    public string? GetSupportUrl() => ChooseConfig()?.supportUrl;

    public string GetFacebookApplicationId() => facebook_app_id;

    public string GetServerURL() => GetServerProductionURL();

    public string GetServerProductionURL() => ProductionServerURL;

    /// <summary>Where the maker looks after the server.</summary>
    public string GetAdminURL(bool staging = true) => ProductionServerURL.Replace("stage", staging ? "admin-stage" : "admin");

    static FieldInfo? PropertyOf(string key) => typeof(AndroidConfig).GetField(key, BindingFlags.Public | BindingFlags.Instance);
}
