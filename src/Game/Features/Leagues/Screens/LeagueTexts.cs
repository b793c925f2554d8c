namespace Brightwin;

/// <summary>How the league's screens write their figures.</summary>
static class LeagueTexts
{
    const int SmallestAbbreviated = 1000;

    public static string Brief(decimal amount, bool useColor = true) =>
        MetricSystem.Abbreviate(Math.Round(amount), useColor: useColor, maxValueWithoutAbbr: SmallestAbbreviated);

    /// <param name="coins">In first credit packs.</param>
    public static string BriefCredits(decimal coins) => Brief(LeaguesEconomy.GetCreditsForCoinsMultiplier(coins));

    /// <summary>Without its sign.</summary>
    public static string Percent(decimal share) => (share * 100).InFull();

    /// <param name="stage">From 1; empty for one that events don't have.</param>
    public static string Roman(int stage) => stage is >= 1 and <= LeagueEvent.Stages ? new('I', stage) : "";

    public static string MachineName(string machine) => LevelManager.getLevelDefinition(machine, false)?.displayName ?? Localization.Localize("machine_not_found");
}
