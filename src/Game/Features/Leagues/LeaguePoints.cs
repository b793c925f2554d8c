/*
 * Each spin result goes through CountLeagueWinnings, which subtracts the bet and what an abandoned
 * round had already counted, then hands the remainder to ContributePointsFromWinnings. That method
 * feeds club points and event progress separately. Two values carry over between spins:
 * wonBeforeRound in memory and givenUp in the league record, and both are cleared when a normal or
 * bonus spin is counted.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>Turns a club member's winnings into points for his club, and into progress of its event on that machine.</summary>
public static class LeaguePoints
{
    /// <summary>Posted with the points under "points".</summary>
    public const string Earned = "OnContributeLeaguePointsFromWinnings";

    /// <summary>What the spins have won that led to the free spins: the round's total lacks it.</summary>
    static readonly PerGame<decimal> wonBeforeRound = new(0);

    public static void ContributePointsFromWinnings(decimal winnings, string machineName)
    {
        if (winnings <= 0 || !LeaguesManager.IsAvailable || !LeaguesManager.DAO.HasClub) return;
        var points = LeaguesEconomy.GetLeaguePointsFromWinnings(winnings);
        if (points > 0)
        {
            // Multiplied as a long and capped, so that a large product can't overflow the int.
            if (LeaguesManager.Instance!.PowerPlay.IsInPowerPlay) points = (int)Math.Clamp((long)points * LeaguesPowerPlay.multiplier, 1, int.MaxValue);
            NotificationCenter.Post(Earned, LeaguesManager.Instance, new() { ["points"] = points });
            if (Logger.Leagues) KSGLogger.Log($"ContributePointsFromWinnings() winnings: {winnings:#,##0}, league points: {points}");
            LeaguesManager.DAO.ContributePoints(points);
        }
        // Reached even when the winnings were too small for a point. A machine without an event
        // also passes, since only a completed one is held back.
        if (!LeaguesManager.EVENTS_API.IsEventCompleted(machineName))
            LeaguesManager.DAO.ContributeCoinsToEvent(machineName, LeaguesEconomy.GetMultiplierFromWinningsForEventContributions(winnings), winnings);
    }

    /// <summary>
    /// The prize counts whole: no bet and no givenUp are taken off.
    /// </summary>
    internal static void CountLeaguePrize(SlotMachine machine, decimal prize) => ContributePointsFromWinnings(prize, LevelManager.currentLevelName);

    /// <summary>
    /// With a bet of 100 and 500 won, 400 is kept; a replay that wins 700 then adds only 700 - 100
    /// - 400 = 200.
    /// </summary>
    public static void NoteGivenUp(SlotMachine machine, decimal winnings) => LeaguesRecord.Current.givenUp = Math.Max(winnings - machine.currentPlayPrice, 0);

    public static void CountLeagueWinnings(SlotsEngine engine, SlotMachine machine)
    {
        // Must precede PayoutThatCounts, which may store this very spin's payout for the round it
        // starts.
        if (machine.spinType is SpinType.NORMAL or SpinType.BONUS) LeaguesRecord.Current.givenUp = wonBeforeRound.Value = 0;
        var (mode, payout) = PayoutThatCounts(machine);
        // The bet is taken off the payout only; ownLeagueWinnings, when set, replaces that whole
        // difference.
        var winningsAfterBet = (machine.ownLeagueWinnings ?? payout - machine.currentPlayPrice) - LeaguesRecord.Current.givenUp;
        if (winningsAfterBet <= 0) return;
        if (CompanyDevices.CompanyDevice)
        {
            Log.Info(string.Format(CultureInfo.InvariantCulture,
                "machine.totalRespinPayout: {0:#,##0}, \nmachine.totalFreespinPayout: {1:#,##0}, \nmachine.finalCreditPayout: {2:#,##0}, \nmode: {3}, \npayout: {4:#,##0}, \nwinningsAfterBet: {5:#,##0}",
                machine.totalRespinPayout, machine.totalFreespinPayout, machine.finalCreditPayout, mode, payout, winningsAfterBet));
        }
        ContributePointsFromWinnings(winningsAfterBet, machine.levelName);
    }

    /// <summary>A round of free spins or respins counts at its end, with its total and with what has led to it.</summary>
    static (string Mode, decimal Payout) PayoutThatCounts(SlotMachine machine)
    {
        var (mode, payout) = machine.spinType switch
        {
            SpinType.RESPIN => ("re spin ended", Math.Max(machine.totalFreespinPayout, machine.totalRespinPayout)),
            SpinType.FREESPIN => ("free spin ended", machine.totalFreespinPayout),
            _ => ("normal", machine.finalCreditPayout),
        };
        // More spins of the round follow, so the payout is reported as 0 and waits for the end.
        if (machine.NextToken() is not (SpinType.NORMAL or SpinType.BONUS or SpinType.NONE))
        {
            if (machine.NextToken() == SpinType.FREESPIN && !machine.countsWithRound) wonBeforeRound.Value = payout;
            return ("special", 0);
        }
        payout += wonBeforeRound.Value;
        wonBeforeRound.Value = 0;
        return (mode, payout);
    }
}
