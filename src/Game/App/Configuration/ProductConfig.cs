namespace Brightwin;

/// <summary>What the game's product page, its packaging and the outside services need on one platform.</summary>
public abstract class ProductConfig
{
    const string Icons = "Assets/Game/Art/UI/Icon/vexo/";

    public string appName = "";
    public string packageName = "";
    public string gameCode = "";

    /// <summary>The two editions that a platform may have.</summary>
    public string freeOrHd = "free|hd";

    /// <summary>From the largest to the smallest.</summary>
    public List<string> icons = [.. new[] { 196, 144, 96, 72, 48, 36 }.Select(size => $"{Icons}{size}a.png")];

    public List<string> splashScreens = [Icons + "splash-android.png"];
    public List<string> allowedOrientations = ["LANDSCAPE_RIGHT", "LANDSCAPE_LEFT"];
    public string marketUrl = "";

    /// <summary>Keys of the ad services, and of the one that watches over their ads.</summary>
    public string adMediationKey = "", mobileAdsAppId = "", adSafetyAppId = "", adSafetyKey = "";

    /// <summary>Keys of the support desk.</summary>
    public string helpshiftApiKey = "", helpshiftDomainName = "", helpshiftAppId = "";

    public string supportEmail = "";

    /// <summary>Keys of the attribution service, and of the one before it.</summary>
    public string adjustAppToken = "", formerAttributionToken = "";

    public string bannerAdUnitId = "";
    public string rewardedVideAdUnitId = "";
    public string interstitialAdUnitId = "";
}

/// <summary>The platform that this game is built for.</summary>
public sealed class AndroidConfig : ProductConfig
{
    public string gameCircleApiKey = "";

    /// <summary>Number of the project that sends messages from outside.</summary>
    public string fcmSenderId = "";

    public string loadingDialogTitle = "";
    public string loadingDialogMessage = "";
    public string loadingDialogCurrency = "coins";
    public string supportUrl = "";
    public string supportText = "";

    /// <summary>The two stores that such devices have.</summary>
    public string androidPlatform = "google|kindle";

    public string leaderboardId = "";

    /// <summary>The package that the game sells beside its store, to take the ads away.</summary>
    public string noAdsUpgrade = "id_removeAds2";

    /// <summary>Keys of the stores that take payments.</summary>
    public string googlePlayKey = "", amazonApplicationKey = "", otherStoreKey = "";

    public string displayName = "";
}

public sealed class IosConfig : ProductConfig
{
    /// <summary>The maker's games on one device share what they keep there.</summary>
    public string KEYCHAIN_ACCESS_GROUP = "";

    /// <summary>Address of the links that open the game.</summary>
    public string universalLinkUrl = "";

    public string supportUrl = "";
}

public sealed class WebGLConfig : ProductConfig
{
    public string bundleVersion = "1.0";
    public string supportUrl = "";
}

public sealed class MacConfig : ProductConfig
{
    public string appleId = "";
}

/// <summary>Of a game that runs on the social network's own pages; it has no settings beyond the common ones.</summary>
public sealed class FacebookConfig : ProductConfig;

public sealed class WindowsConfig : ProductConfig
{
    public string supportUrl = "";
}
