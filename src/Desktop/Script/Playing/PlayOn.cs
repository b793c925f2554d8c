using static Brightwin.Desktop.Situation;

namespace Brightwin.Desktop;

/// <summary>
/// Proves that the game still plays, whatever was done to it before: every window has a way out, every round ends,
/// a machine can be entered, and it spins.
/// </summary>
static class PlayOn
{
    const float LongestRound = 900, LongestEntry = 60, BetweenTries = 0.25f;
    const decimal SomeSpins = 40;

    [Step("play-on [SPINS]", "leads out of whatever is open, enters a machine if need be, and plays a spin to its end, or so many")]
    static string? Play(DriveRun run, string spins)
    {
        var failure = (string?)null;
        for (var left = spins == "" ? 1 : DriveScript.Number(spins); left > 0 && failure is null; left--) failure = Prove(run);
        return failure;
    }

    public static string? Prove(DriveRun run)
    {
        if (Rest(run) is { } failure) return failure;
        if (IsInLobby)
        {
            if (!Try(run, () => GameLevelLoadLogic.InGame && !IsGoingOver, EnterMachine, LongestEntry)) return "no machine can be entered: " + Describe();
            // ads, receipts and rewards may wait in it, and take their time
            if (!Try(run, () => IsAtRest, LeadOut, LongestRound)) return "the machine never comes to rest: " + Describe();
        }

        AffordSpin();
        var spins = App.Player.LifetimePlays;
        if (!Try(run, () => App.Player.LifetimePlays > spins, SpinAgain, LongestEntry)) return "the machine doesn't spin: " + Describe();
        return Rest(run) is null ? null : "the spin never ends: " + Describe();
    }

    [Step("rest", "answers all windows, ends auto-spin and plays out what has begun")]
    public static string? Rest(DriveRun run, string rest = "")
    {
        run.Answers.BeginAnew();
        if (!Try(run, () => IsAtRest, LeadOut, LongestRound)) return "it never comes to rest: " + Describe();
        run.Answers.LearnScreen();
        return null;
    }

    /// <summary>Gives a player who can't pay the next spin enough for some more.</summary>
    public static void AffordSpin()
    {
        if (BrightwinJackpotManager.IsPlayed && App.Player.AdsSpins <= 1) BrightwinJackpotManager.Instance?.AddSpins((int)SomeSpins);
        var price = SlotMachine.Current.currentPlayPrice;
        if (App.Player.credits < price) Wallet.Pay(price * SomeSpins, "Script");
    }

    static bool Try(DriveRun run, Func<bool> reached, Action<DriveRun> step, float seconds)
    {
        for (var left = seconds; left > 0 && !run.Host.World.QuitAsked; left -= BetweenTries)
        {
            if (run.Until(reached, BetweenTries)) return true;
            step(run);
        }
        return reached();
    }

    /// <summary>What a patient player does: ends auto-spin, answers what he is asked, and waits for all else.</summary>
    static void LeadOut(DriveRun run)
    {
        if (IsAutoSpinning) PressSpin();
        run.Answers.Give();
    }

    static void EnterMachine(DriveRun run)
    {
        // a window may open on the way in
        if (!IsInLobby || !IsAtRest)
        {
            LeadOut(run);
            return;
        }
        foreach (var (tile, tap) in MachineTiles)
        {
            if (tile.currentState is not (MachineStateManager_03.MachineButtonState.available or MachineStateManager_03.MachineButtonState.newmachine)) continue;
            Taps.Touch(tap.At);
            return;
        }
        MachineStateManager_03.Instance!.ClickAMachine(LevelManager.currentLevelName);
    }

    static void SpinAgain(DriveRun run)
    {
        // a tap on HOME from before may have waited for the last spin's end
        if (IsInLobby) EnterMachine(run);
        else if (IsAtRest) PressSpin();
        else LeadOut(run);
    }
}
