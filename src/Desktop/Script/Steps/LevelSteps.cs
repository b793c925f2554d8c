/*
 * Brings the player to the edge of the next level and over it with one paid spin. LevelUp clears
 * windows, plays off free spins, then uses ComeNear to set the experience before it forces a loss
 * and presses spin.
 */
namespace Brightwin.Desktop;

/// <summary>The steps that gain levels.</summary>
static class LevelSteps
{
    const float LongestSpin = 60;
    const int MostFreeSpins = 100;

    static bool NextSpinIsFree => SlotMachine.Current.NextToken() == SpinType.BONUS || SlotsEngine.IsSpinFree
        || (FreeTimeBonusManager.IsAvailableCanBeShownAndReady && FreeTimeBonusManager.GetCurrentState() == FreeTimeState.READY);

    /// <summary>
    /// The experience is only ever raised: if 1000 is needed, 400 becomes 999, while 1200 stays
    /// 1200.
    /// </summary>
    [Step("level-near", "lets the next bet that brings experience reach the next level")]
    static string? ComeNear(DriveRun run, string rest)
    {
        // a record with less would lose against the server's
        App.Player.experience = Math.Max(App.Player.experience, Economy.xpNeeded - 1);
        return null;
    }

    [Step("level-up", "answers all windows, and plays a losing spin that reaches the next level")]
    static string? LevelUp(DriveRun run, string rest)
    {
        if (PlayOn.Rest(run) is { } failure) return failure;
        if (!GameLevelLoadLogic.InGame) return "no machine is open: enter one first";

        // bonus spins and free time cost nothing, and so bring no experience
        for (var spins = 0; spins < MostFreeSpins && NextSpinIsFree; spins++)
            if (PlayOn.Prove(run) is { } stuck) return stuck;

        // Remembered before the spin, as the wait below compares with it.
        var level = App.Player.level;
        ComeNear(run, "");
        PlayOn.AffordSpin();
        SlotMachine.Current.ForceFeature("loss");
        Situation.PressSpin();
        // The level alone isn't enough: the reels must also have stopped, so that the next step
        // doesn't meet a turning machine.
        var isReached = run.Until(() => App.Player.level > level && !Situation.ReelsTurn, LongestSpin);
        return isReached ? null : "no level is gained: " + Situation.Describe();
    }
}
