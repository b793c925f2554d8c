namespace Brightwin;

/// <summary>A few facts in which the maker's games differ.</summary>
public static class SlotsGeneralSettings
{
    /// <summary>Credits for one video of the outside network, whose videos this game no longer shows.</summary>
    public const int VideoNetworkReward = 30;

    static readonly PerGame<string> gameName = new(() => App.Configuration?.appConfig.gameName ?? "");

    /// <summary>The name that the player reads.</summary>
    public static ref string GameName => ref gameName.Value;

    /// <summary>What the player owns, in a word.</summary>
    public static string? PlayerCurrencies => App.Data?.getPlayerVirtualCurrencies();

    /// <summary>Ids of devices that count as the maker's, beside the listed ones.</summary>
    public static IReadOnlyList<string> DebugIds => [];

    /// <summary>Visits to machines until the first ad.</summary>
    public static int GamesToShowAds => 60;
}
