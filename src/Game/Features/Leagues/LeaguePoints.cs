namespace Brightwin;

/// <summary>Turns a club member's winnings into points for his club, and into progress of its event on that machine.</summary>
public static class LeaguePoints
{
    /// <summary>Posted with the points under "points".</summary>
    public const string Earned = "OnContributeLeaguePointsFromWinnings";

    public static void ContributePointsFromWinnings(decimal winnings, string machineName)
    {
        if (winnings <= 0 || !LeaguesManager.IsAvailable || !LeaguesManager.DAO.HasClub) return;
        var points = LeaguesEconomy.GetLeaguePointsFromWinnings(winnings);
        if (points > 0)
        {
            if (LeaguesManager.Instance!.PowerPlay.IsInPowerPlay) points = (int)Math.Clamp((long)points * LeaguesPowerPlay.multiplier, 1, int.MaxValue);
            NotificationCenter.Post(Earned, LeaguesManager.Instance, new() { ["points"] = points });
            if (Logger.Leagues) KSGLogger.Log($"ContributePointsFromWinnings() winnings: {winnings:#,##0}, league points: {points}");
            LeaguesManager.DAO.ContributePoints(points);
        }
        if (!LeaguesManager.EVENTS_API.IsEventCompleted(machineName))
            LeaguesManager.DAO.ContributeCoinsToEvent(machineName, LeaguesEconomy.GetMultiplierFromWinningsForEventContributions(winnings), winnings);
    }

    /// <summary>A round of free spins or respins counts at its end, with its total.</summary>
    internal static void CountLeagueWinnings(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.ownLeagueWinnings is { } own)
        {
            ContributePointsFromWinnings(own, LevelManager.currentLevelName);
            return;
        }
        if (machine.NextToken() is not (SpinType.NORMAL or SpinType.NONE)) return;
        var payout = machine.spinType switch
        {
            SpinType.RESPIN => Math.Max(machine.totalFreespinPayout, machine.totalRespinPayout),
            SpinType.FREESPIN => machine.totalFreespinPayout,
            _ => machine.finalCreditPayout,
        };
        ContributePointsFromWinnings(payout - machine.currentPlayPrice, Game.levelName);
    }
}
