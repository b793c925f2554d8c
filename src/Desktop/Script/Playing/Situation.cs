/*
 * Answers from the game's live objects where the game stands, computed anew at each call with
 * nothing kept here. IsAtRest joins the other checks into the one that scripts wait for before
 * they choose a machine or spin. PressSpin is the only member that acts on the game, and Describe
 * puts the same state into words for failure messages.
 */
namespace Brightwin.Desktop;

/// <summary>Where the game stands, as a player sees it.</summary>
static class Situation
{
    static SlotsEngine Engine => SlotsEngine.Instance;

    /// <summary>The window that has its turn.</summary>
    public static SceneObject? Window =>
        TransitionUI.Instance is { ShowsInfo: true } info ? info.Object
        : StoreViewUI.IsOpen ? StoreViewUI.GetInstance().OnShow
        : (AbstractWindowsManager.Instance as OtherWindowsManager)?.CurrentActiveWindow;

    /// <summary>
    /// True while any of the three signs of a scene change holds; IsAtRest is false for as long.
    /// </summary>
    public static bool IsGoingOver => World.Current.Scenes.IsChanging || LevelManager.transitionStarted || TransitionUI.SceneChanges;

    /// <summary>
    /// Also vouches that the machine manager exists, which MachineTiles relies on; IsAtRest
    /// therefore asks for tiles only after this.
    /// </summary>
    public static bool IsInLobby => GameLevelLoadLogic.InLobby && MachineStateManager_03.Instance is { allowMachineLaunching: true, levelIsLoading: false };

    public static bool ReelsTurn => GameLevelLoadLogic.InGame && ReelsManager.Instance is { IsInitialized: true } reels && reels.GetReelsSpinning() > 0;

    public static bool IsAutoSpinning => ButtonAutoSpin.Instance is { autoSpinActive: true };

    /// <summary>Nothing runs, nothing is open and no tap is under way: the player can choose a machine, or spin.</summary>
    public static bool IsAtRest => World.Current.Input.IsEmpty && !HasWindow && !IsGoingOver && (IsInLobby ? MachineTiles.Any() : MachineIsIdle && SpinButton is not null);

    /// <summary>
    /// Null without a button as well as when no tap would reach it, so a covered button counts as
    /// not at rest.
    /// </summary>
    public static Tap? SpinButton => ButtonAutoSpin.Instance is { } button ? Taps.On(button.Object) : null;

    /// <summary>The machines of the lobby that a tap would reach.</summary>
    public static IEnumerable<(MachineDisplayRoot_03 Tile, Tap Tap)> MachineTiles =>
        from tile in MachineStateManager_03.Instance!.MachineButtons.Values
        let tap = Taps.On(tile.Object)
        where tap is not null
        select (tile, tap.Value);

    /// <summary>
    /// Counts queued windows too, so the gap between one window's closing and the next one's
    /// opening isn't taken for rest.
    /// </summary>
    static bool HasWindow =>
        Window != null || StoreViewUI.IsOpen || (AbstractWindowsManager.Instance is { } queue && queue.GetActiveWindowsCount() + queue.GetQueuedWindowsCount() > 0);

    /// <summary>
    /// Reels that stand still aren't enough: the engine must be idle, no overlay left and no won
    /// spins to come.
    /// </summary>
    static bool MachineIsIdle => GameLevelLoadLogic.InGame && ReelsManager.Instance is { IsInitialized: true, spinState: ReelsManager.SpinState.Idle }
        && Engine.IsIdle && Engine.GetOverlayCount() == 0 && !Engine.machine.HasWonSpins;

    /// <summary>
    /// Does nothing when the button can't be reached, so callers try again in their loops. PlayOn
    /// ends auto-spin with the same press.
    /// </summary>
    public static void PressSpin()
    {
        if (SpinButton is { } tap) Taps.Touch(tap.At);
    }

    public static string Describe()
    {
        // Joined names of the overlays in order; none leaves the quotes empty.
        var overlays = string.Join(", ", Enumerable.Range(0, Engine.GetOverlayCount()).Select(Engine.GetOverlayName));
        return $"scene {World.Current.Scenes.Current}, window {Window?.Name ?? "none"}, controller {Engine.state}, overlays \"{overlays}\", "
            + $"reels {(ReelsManager.Instance is { } reels ? reels.spinState : "none")}, next spin {Engine.machine.NextToken()}, "
            + $"free spins {(FreeSpinUI.Instance is { } round ? round.status : "none")}, balance {App.Player.credits}, "
            + $"taps reach {string.Join(" ", Taps.All().Select(tap => tap.Target.Name).Distinct())}";
    }
}
