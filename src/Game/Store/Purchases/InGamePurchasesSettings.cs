namespace Brightwin;

/// <summary>What the game sells beside its store.</summary>
public static class InGamePurchasesSettings
{
    public static List<string> GetInGamePurchases() => App.Configuration?.appConfig.Key("noAdsUpgrade") is { Length: > 0 } upgrade ? [upgrade] : [];
}
