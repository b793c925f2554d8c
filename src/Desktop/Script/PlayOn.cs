/*
 * Drives the running game by taps and checks its state, giving null when it still plays or a
 * sentence on where it got stuck. Prove goes in a fixed order: come to rest, enter a machine if
 * that rest was in the lobby, see that the balance covers a spin, spin, and come to rest again.
 * Its waits run through Try, which alternates between looking for a condition and taking one step,
 * such as LeadOut, EnterMachine or SpinAgain. No state is kept here: the properties read the live
 * game anew each time.
 */
namespace Brightwin.Desktop;

/// <summary>
/// Proves that the game still plays, whatever was done to it before: every window has a way out, every round ends,
/// a machine can be entered, and it spins.
/// </summary>
static class PlayOn
{
    const float LongestRound = 400, LongestEntry = 20, LongestSpin = 60, BetweenTries = 0.5f;
    const decimal SomeSpins = 40;

    static SlotsEngine Engine => SlotsEngine.Instance;

    static bool HasWindow => AbstractWindowsManager.Instance is { } queue && queue.GetActiveWindowsCount() + queue.GetQueuedWindowsCount() > 0;

    static bool IsGoingOver => World.Current.Scenes.IsChanging || LevelManager.transitionStarted || TransitionUI.Instance is { IsActivated: true };

    static bool IsInLobby => GameLevelLoadLogic.InLobby && MachineStateManager_03.Instance is { allowMachineLaunching: true, levelIsLoading: false };

    /// <summary>
    /// Idle reels aren't enough: a next token such as FREESPIN or RESPIN means that the round still
    /// goes on.
    /// </summary>
    static bool IsInMachine => GameLevelLoadLogic.InGame && ReelsManager.Instance is { IsInitialized: true, spinState: ReelsManager.SpinState.Idle }
        && Engine.IsIdle && Engine.GetOverlayCount() == 0 && Engine.machine.NextToken() is SpinType.NONE or SpinType.NORMAL;

    static bool IsAtRest => !HasWindow && !IsGoingOver && (IsInLobby || IsInMachine);

    public static string? Prove(DriveRun run)
    {
        if (!Try(run, () => IsAtRest, LeadOut, LongestRound)) return "it never comes to rest: " + State();
        // IsAtRest holds in the lobby too, so IsInMachine must be asked as well.
        if (IsInLobby && !Try(run, () => IsAtRest && IsInMachine, EnterMachine, LongestEntry)) return "no machine can be entered: " + State();

        if (App.Player.credits < Engine.machine.currentPlayPrice)
        {
            // At a price of 50, a balance of 30 becomes 2000. The ledger begins anew after this,
            // as the change is no win or bet.
            App.Player.credits = Engine.machine.currentPlayPrice * SomeSpins;
            run.Ledger.Begin();
        }
        var spins = App.Player.LifetimePlays;
        if (!Try(run, () => App.Player.LifetimePlays > spins, SpinAgain, LongestEntry)) return "the machine doesn't spin: " + State();
        return Try(run, () => IsAtRest, LeadOut, LongestRound) ? null : "the spin never ends: " + State();
    }

    /// <summary>
    /// Looks for up to half a second, then takes one step, so 20 seconds allow 40 steps. Only these
    /// waits use up the time, and a last look follows the last step.
    /// </summary>
    static bool Try(DriveRun run, Func<bool> reached, Action<DriveRun> step, float seconds)
    {
        for (var left = seconds; left > 0; left -= BetweenTries)
        {
            if (run.Until(reached, BetweenTries)) return true;
            step(run);
        }
        return reached();
    }

    /// <summary>What a patient player does: answers windows, ends auto-spin, and waits for all else.</summary>
    static void LeadOut(DriveRun run)
    {
        if (!AnswerWindows() && ButtonAutoSpin.Instance is { autoSpinActive: true }) PressSpin(run);
    }

    /// <summary>Taps anything in the window on screen, but nothing that leaves; false when there is none.</summary>
    public static bool AnswerWindows()
    {
        // An exitButton counts as a window even when the queue is empty.
        if (!HasWindow && Find.Object("exitButton") == null) return false;
        var targets = Taps.All().Where(t => t.Target.Get<QuitGameButton>() is null && t.Target.Get<ButtonBackToMenu>() is null).ToArray();
        // The target is drawn by chance, so the next try may take another one. Without any target
        // the result is still true, which keeps callers from pressing spin behind the window.
        if (targets.Length > 0) Taps.Click(targets[Chance.Range(0, targets.Length)].At);
        return true;
    }

    static void EnterMachine(DriveRun run)
    {
        // a window may open on the way in
        if (!IsInLobby || !IsAtRest)
        {
            LeadOut(run);
            return;
        }
        // Only the first open machine with a tap to be found is tapped; if there is none, Try
        // calls again.
        foreach (var button in MachineStateManager_03.Instance!.MachineButtons.Values)
        {
            var isOpen = button.currentState is MachineStateManager_03.MachineButtonState.available or MachineStateManager_03.MachineButtonState.newmachine;
            if (!isOpen || Taps.Find(button.Object.Name) is not { } tap) continue;
            Taps.Click(tap.At);
            return;
        }
    }

    static void SpinAgain(DriveRun run)
    {
        if (!AnswerWindows()) PressSpin(run);
    }

    static void PressSpin(DriveRun run)
    {
        if (Taps.Find("SpinButton") is { } tap) Taps.Click(tap.At);
    }

    static string State()
    {
        var window = OtherWindowsManager.Instance?.CurrentActiveWindow;
        var overlays = string.Join(", ", Enumerable.Range(0, Engine.GetOverlayCount()).Select(Engine.GetOverlayName));
        return $"scene {World.Current.Scenes.Current}, window {(window == null ? "none" : window.Name)}, controller {Engine.state}, overlays \"{overlays}\", "
            + $"reels {(ReelsManager.Instance is { } reels ? reels.spinState : "none")}, next spin {Engine.machine.NextToken()}, "
            + $"free spins {(FreeSpinUI.Instance is { } round ? round.status : "none")}, balance {App.Player.credits}";
    }
}
