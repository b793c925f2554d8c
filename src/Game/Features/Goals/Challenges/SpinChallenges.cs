/*
 * Translates the state of a machine and its engine after a spin into reports to ChallengeTracker,
 * and keeps no state of its own. CountNewMachine relies on running before the spin enters
 * MachineTotals, as a machine with an entry there is no longer new. One spin can make several
 * reports: a normal spin at a price of 50 that pays 200 gives Won(200), Spun and Bet(50).
 */
namespace Brightwin;

/// <summary>What spins, rounds and levels mean to the challenges. Samples never come this way.</summary>
static class SpinChallenges
{
    /// <summary>Before the spin is counted for its machine.</summary>
    public static void CountNewMachine(SlotsEngine engine, SlotMachine machine)
    {
        if (!App.Player.Properties.MachineTotals.ContainsKey(machine.levelName)) ChallengeTracker.Instance.PlayedNewMachine();
    }

    public static void CountLevel(PlayerScore score, LevelUp levelUp) => ChallengeTracker.Instance.LeveledUp(levelUp.Level);

    public static void CountReplay(FreeSpinResults results, SlotMachine machine) => ChallengeTracker.Instance.RespunFreeSpins();

    public static void CheckChallengeTrackers(SlotsEngine engine, SlotMachine machine)
    {
        var tracker = ChallengeTracker.Instance;
        var payout = machine.finalCreditPayout;
        // With won spins still to come, the round's total payout and the free spins gained are
        // held back, so each is reported once the row has ended.
        var isLast = !machine.HasWonSpins;

        // Each such respin counts as one free spin earned, apart from those reported at the end.
        if (machine.spinType == SpinType.RESPIN && machine.respinsCountAsFree != RespinCounting.Nowhere) tracker.FreeSpinsEarned(1);
        if (payout > 0) tracker.Won(payout);
        tracker.Spun(machine.levelName, machine.spinType);
        if (machine.bigWin) tracker.GotBigWin(machine.GetBigWinPayoutValue(ReelsManager.CelebratesAlone(machine)));
        if (machine.spinType == SpinType.NORMAL) tracker.Bet(machine.currentPlayPrice);
        else if (isLast && machine.totalFreespinPayout > 0) tracker.FreespinsWon(machine.totalFreespinPayout);
        if (machine.jackpotHit) tracker.WonJackpot();
        if (isLast && engine.freespinsGained > 0) tracker.FreeSpinsEarned(engine.freespinsGained);
    }
}
