namespace Brightwin;

/// <summary>What the game's product page and its support need on this platform.</summary>
public sealed class AndroidConfig
{
    public string appName = "";
    public string packageName = "";
    public string marketUrl = "";
    public string supportEmail = "";
    public string supportUrl = "";

    public string bannerAdUnitId = "";
    public string interstitialAdUnitId = "";
    public string rewardedVideAdUnitId = "";

    /// <summary>Key of the attribution service.</summary>
    public string adjustAppToken = "";

    /// <summary>Keys of the support desk.</summary>
    public string helpshiftApiKey = "", helpshiftDomainName = "", helpshiftAppId = "";

    /// <summary>Key of the store that takes payments.</summary>
    public string googlePlayKey = "";
}
