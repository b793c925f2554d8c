using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>
/// Answers whatever the game puts before a player, without knowing any window, pick or wheel: what can be tapped and
/// wasn't there while the screen was at rest is an offer. Each offer is tried in turn, those that sound like a way on first.
/// </summary>
sealed class Answers
{
    const int Escape = 27;

    /// <summary>Seconds in which nothing moves on, after which offers outside a window, the spin button and all else are tried.</summary>
    const float UntilOffers = 2, UntilSpinButton = 15, UntilAnything = 40;

    static readonly string[] waysOn = ["collect", "claim", "continue", "start", "close", "exit", "okbutton", "buttonok", "back", "homebutton"];

    readonly HashSet<SceneObject> standing = [];
    readonly Dictionary<SceneObject, int> tried = [];
    object? stage;
    bool isStallTold;
    double stageSince, lastAnswer;
    int attempts;

    /// <summary>Nothing has moved on for long, whatever was answered.</summary>
    public event Action? Stalled;

    /// <summary>Seconds that an offer is looked at before it is answered.</summary>
    public float Pause { get; set; } = 0.5f;

    /// <summary>Such a game may run long by itself, and Escape would leave the machine after it.</summary>
    static bool InMiniGame => MiniGameManager.Instance is { IsOpen: true };

    static double Now => World.Current.RealNow;

    /// <summary>Follows the game that has just been opened.</summary>
    public void Listen()
    {
        standing.Clear();
        (stage, lastAnswer) = (null, 0);
        NotificationCenter.DefaultCenter!.Posted += note =>
        {
            if (note.name is News.OnReelsInitialized or News.OnLobbyLoadingComplete) LearnScreen();
        };
    }

    /// <summary>Takes what can be tapped now, windows aside, for the screen's own controls.</summary>
    public void LearnScreen()
    {
        standing.RemoveWhere(control => control.Destroyed);
        standing.UnionWith(Find.All<BoxCollider>().Select(box => box.Object).Where(control => control.GetAbove<QueuedWindow>() is null && control.GetAbove<StoreViewUI>() is null && control.GetAbove<UGUIMonolithWindow>() is null && control.GetAbove<TransitionUI>() is null));
    }

    /// <summary>Begins to wait anew: whatever stood like this before has nothing to do with what is waited for now.</summary>
    public void BeginAnew() => stage = null;

    /// <summary>Gives the next answer, if one is due. To be called again and again while the game isn't at rest.</summary>
    public void Give()
    {
        var stalled = SecondsWithoutProgress();
        if (stalled > UntilSpinButton && !isStallTold)
        {
            isStallTold = true;
            Stalled?.Invoke();
        }
        var inWindow = Situation.Window != null;
        var isBusy = Situation.IsGoingOver || (!inWindow && (Situation.ReelsTurn || stalled < UntilOffers));
        if (isBusy && !Native.CoversGame) lastAnswer = Now;
        if (Now - Math.Max(lastAnswer, stageSince) < Pause) return;
        lastAnswer = Now;

        var reachable = Taps.All().FindAll(tap => !Leaves(tap.Target) && !IsPastime(tap.Target));
        var isElsewhere = !GameLevelLoadLogic.InGame && !GameLevelLoadLogic.InLobby;
        var turn = attempts++ % 4;
        if (turn == 0 && stalled > UntilSpinButton && Situation.SpinButton is not null) Situation.PressSpin();
        else if (turn == 0 && !InMiniGame && stalled > UntilSpinButton) PressEscape();
        else if (isElsewhere && !inWindow && !Native.CoversGame && stalled <= UntilSpinButton) PressEscape();
        else if (turn == 1 && stalled > UntilAnything) TapLeastTried(reachable);
        // what the device shows may have come before the screen beneath it
        else TapLeastTried(reachable.FindAll(tap => Native.CoversGame || !standing.Contains(tap.Target)));
    }

    double SecondsWithoutProgress()
    {
        var present = (World.Current.Scenes.Current, Situation.Window, UGUIWindowManager.Instance?.CurrentActiveWindow, App.Player.LifetimePlays, Situation.ReelsTurn, InMiniGame);
        if (present.Equals(stage)) return Now - stageSince;

        (stage, stageSince, isStallTold) = (present, Now, false);
        tried.Clear();
        return 0;
    }

    void TapLeastTried(List<Tap> offers)
    {
        if (offers.Count == 0) return;
        var chosen = offers.MinBy(tap => (tried.GetValueOrDefault(tap.Target), !SoundsLikeWayOn(tap.Target), Chance.Value));
        tried[chosen.Target] = tried.GetValueOrDefault(chosen.Target) + 1;
        Log.Info("answer " + chosen.Target.Path);
        Taps.Touch(chosen.At);
    }

    internal static void PressEscape()
    {
        World.Current.Input.Add(new(InputKind.KeyPressed, Code: Escape));
        // at once: a window that closes by itself meanwhile would leave the release to the way home
        World.Current.Input.Add(new(InputKind.KeyReleased, Code: Escape));
    }

    static bool SoundsLikeWayOn(SceneObject target) => waysOn.Any(word => target.Name.Contains(word, StringComparison.OrdinalIgnoreCase));

    static bool IsPastime(SceneObject target) => target.GetAbove<LoadingCoins>() is not null || target.Layer == DebugPanelInstantiator.Layer;

    static bool Leaves(SceneObject target) => target.Get<QuitGameButton>() is not null
        || (target.Get<ButtonBackToMenu>() is not null && GameLevelLoadLogic.InGame)
        || target.GetAbove<AdsControlButton>() is not null
        || target.GetAbove<BonusVideoInGame>() is not null
        || target.GetAbove<SalesButton>() is not null
        || target.GetAbove<PerksButton>() is not null
        || target.GetAbove<FreeCoinButtonReplacer>() is not null
        || target.GetAbove<MachineButtonSliderController>() is not null;
}
