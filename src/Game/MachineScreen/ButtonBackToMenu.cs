using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Why a player who wants to leave a machine is still there.</summary>
public enum ReasonToStay
{
    /// <summary>Something has been won that is yet to be played.</summary>
    Round,

    /// <summary>A window asks the player to stay; it posts "LeaveGameScene" for one who won't, and when it has no reason left before he has answered.</summary>
    Window,
}

/// <summary>
/// The way from a machine back to the lobby, once the running spin is paid out: the controls slide and grow away, the reels
/// fade, and the lobby loads.
/// </summary>
public sealed class ButtonBackToMenu : Component
{
    const string MenuLoadingSoon = News.OnMenuLoadingSoon;
    const SlotsEngine.State Unpaid = SlotsEngine.State.SPINNING | SlotsEngine.State.REDEEMING | SlotsEngine.State.RESPIN;

    /// <summary>What keeps the player, each once a click; LeavingSteps has the lists.</summary>
    internal static readonly RuleTable<SlotMachine, ReasonToStay> offersToStay = new("an offer to stay at a machine");

    internal static readonly RuleTable<SlotMachine, ReasonToStay> whatWouldBeLost = new("progress would be lost");

    /// <summary>What leaving sets off.</summary>
    internal static readonly StepTable<ButtonBackToMenu, SlotMachine> leavingSteps = new("a machine is left");

    /// <summary>How many of the offers the latest click has come to.</summary>
    int offersMade;

    Routine? waitingForSpin;
    (string Scene, string Announcement)? home;
    string announcement = MenuLoadingSoon;
    Action? prepareArrival;
    SpinHold? hold;

    /// <summary>Leads straight to another machine, and waits for the player's answer.</summary>
    Action? otherWay;

    bool goesOtherWay;

    /// <summary>Seconds that the exit takes; the lobby loads a moment later.</summary>
    public float delay = 0.65f;

    /// <summary>What is tapped; empty = its own object.</summary>
    public SceneObject? backToMenuButton;

    public Vector3 scaleAmount = new(1.22f, 1.22f, 1);
    public Vector3 scaleAmount2nd = new(1.1f, 1.1f, 1);
    public Ease easeType = Ease.QuadIn;

    /// <summary>Slide out to the left.</summary>
    public List<SceneObject> TweenThese = [];

    /// <summary>Shrink to nothing.</summary>
    public List<SceneObject> scaleIn = [];

    /// <summary>Grow towards the player; without any, the control bar does.</summary>
    public List<SceneObject> scaleOut = [];
    public List<SceneObject> scaleOut2nd = [];

    public List<Panel> fadePanels = [];
    public float fadeTime = 0.2f;

    /// <summary>Leaves without all this.</summary>
    public bool goFullScreen;

    /// <summary>The scene to load.</summary>
    public string level { get; private set; } = "";

    /// <summary>True from the click that leaves; further ones count no more.</summary>
    public bool isLeaving { get; private set; }

    /// <summary>Whether the player leaves, or only waits for the running spin to do so.</summary>
    public bool wantsToLeave => isLeaving || waitingForSpin is { IsDone: false };

    static SlotsEngine Engine => SlotsEngine.Instance;

    public void ButtonClick() => LeaveFor(home?.Scene ?? App.GamePathName + "_MainMenu", home?.Announcement ?? MenuLoadingSoon);

    /// <summary>Lets the button lead to another scene than the lobby.</summary>
    public void LeadTo(string scene, string announcement) => home = (scene, announcement);

    /// <param name="announcement">The notification that begins the transition to that scene.</param>
    /// <param name="prepareArrival">Runs once the player really leaves.</param>
    public void LeaveFor(string scene, string announcement, Action? prepareArrival = null)
    {
        if (isLeaving) return;
        (level, this.announcement, this.prepareArrival, offersMade, otherWay) = (scene, announcement, prepareArrival, 0, null);
        LeaveGameScene();
    }

    /// <summary>For what leads straight to another machine: true when this one asks the player to stay. If he won't, that way is taken anew.</summary>
    internal static bool AsksBefore(Action way)
    {
        if (Find.One<ButtonBackToMenu>() is not { goesOtherWay: false } exit || Engine.machine.HasWonSpins || AskForMachine(Engine.machine) is null) return false;
        // a way home that waits for the spin would take this one as soon as the question is answered, whatever the answer
        exit.Stay();
        exit.otherWay = way;
        return true;
    }

    /// <summary>Leaves; also on request of a window that has held the player back.</summary>
    public void LeaveGameScene()
    {
        // who taps again while his win is being told has seen enough of it
        if (isLeaving || (wantsToLeave && IsSpinUnpaidOrHeld)) return;
        waitingForSpin?.Stop();
        if (otherWay is { } way)
        {
            (otherWay, goesOtherWay) = (null, true);
            way();
            goesOtherWay = false;
            return;
        }

        // a big win is celebrated a moment after it was paid
        if (Engine.HasState(Unpaid) || Engine.HasOverlay(ReelsManager.Ending) || IsWindowComing)
        {
            waitingForSpin = StartRoutine(LeaveAfterSpin());
            return;
        }

        if (offersToStay.AskFrom(ref offersMade, Engine.machine) is not null) return;
        isLeaving = true;
        prepareArrival?.Invoke();
        leavingSteps.Run(this, Engine.machine);
        StartRoutine(PlayExit());
    }

    /// <summary>Forgets a way that waits for the spin: the player has begun something new here.</summary>
    public void Stay() => waitingForSpin?.Stop();

    public void LoadLevel()
    {
        LevelManager.previousLevelPlayed = LevelManager.currentLevelName;
        KSGWrapper.LoadLevel(level);
    }

    protected override void OnCreate()
    {
        ClickListener.Of(backToMenuButton == null ? Object : backToMenuButton).OnClick.Add(ButtonClick);
        NotificationCenter.Observe(this, News.LeaveGameScene, News.OnSlotsEngine_SpinStarted);
    }

    // who spins again while his win is being told has changed his mind
    void OnSlotsEngine_SpinStarted()
    {
        if (Engine.machine.isMainSpin) Stay();
    }

    protected override void OnStart() => level = App.GamePathName + "_MainMenu";

    protected override void OnDestroy() => hold?.Dispose();

    /// <summary>Also while something lies over the reels that the player has opened meanwhile, as the settings or a purchase.</summary>
    static bool IsSpinUnpaidOrHeld => Engine.HasState(Unpaid) || Engine.IsHeldBack;

    /// <summary>One that waits until the win has been told, such as that of a completed goal, would go with this scene.</summary>
    static bool IsWindowComing => AbstractWindowsManager.Instance is { HoldsSpin: true } windows && windows.GetActiveWindowsCount() == 0;

    /// <summary>Waits until the spin and its respins are paid and the balance has counted their win. Free spins are worth staying for.</summary>
    IEnumerator LeaveAfterSpin()
    {
        var machine = Engine.machine;
        Game.StopAutoSpin();

        while (IsSpinUnpaidOrHeld || WinTelling.IsOn || IsWindowComing)
        {
            yield return null;
            if (Engine.machine != machine || FreeSpinsAreWon(machine) is not null) yield break;
        }

        waitingForSpin = null;
        LeaveGameScene();
    }

    internal static ReasonToStay? FreeSpinsAreWon(SlotMachine machine) =>
        machine.NextToken() == SpinType.FREESPIN || FreeSpinUI.Instance is { status: not FreeSpinStatus.Disabled } ? ReasonToStay.Round : null;

    /// <summary>One question is enough.</summary>
    internal static ReasonToStay? ProgressWouldBeLost(SlotMachine machine) => whatWouldBeLost.Ask(machine);

    internal static ReasonToStay? AskForMachine(SlotMachine machine) =>
        ReelsManager.Instance?.currentmachineReelsHandler.AsksPlayerToStay() == true ? ReasonToStay.Window : null;

    /// <summary>A spin that began during the exit would never be seen to its end.</summary>
    internal static void HoldSpins(ButtonBackToMenu button, SlotMachine machine)
    {
        Engine.CancelAutoAndPending();
        Engine.HoldSpin(ref button.hold, nameof(ButtonBackToMenu));
    }

    internal static void TellLeaving(ButtonBackToMenu button, SlotMachine machine) => NotificationCenter.Post(button.announcement, button);

    internal static void EndVisit(ButtonBackToMenu button, SlotMachine machine)
    {
        if (GameLevelLoadLogic.InGame) KSGWrapper.QuitLevel(GameLevelLoadLogic.LoadedLevel);
    }

    internal static void LoadLobbySoon(ButtonBackToMenu button, SlotMachine machine)
    {
        if (button.delay > 0) button.CallLater(nameof(LoadLevel), button.delay + 0.1f);
        else button.LoadLevel();
    }

    internal static void EndTournamentMode(ButtonBackToMenu button, SlotMachine machine) => SpinTournament.tournamentMode = false;

    internal static void HideWinnings(ButtonBackToMenu button, SlotMachine machine) => ReelWinCycler.Instance?.HideWinnings();

    IEnumerator PlayExit()
    {
        if (scaleOut.Count == 0 && GameControlUI.Instance is { } controls) scaleOut.Add(controls.Object);

        yield return null;
        if (goFullScreen)
        {
            FullScreenManager.Instance?.GoFullScreen(typeof(ButtonBackToMenu), false, false);
            yield break;
        }
        foreach (var it in TweenThese) it.MoveLocalXTo(it.LocalPosition.X - Screen.Width, delay).Ease(easeType);

        yield return null;
        foreach (var it in scaleIn) it.ScaleTo(0.01f, delay).Ease(easeType);

        yield return null;
        foreach (var it in scaleOut) it.ScaleTo(it.LocalScale * scaleAmount, delay).Ease(easeType);

        yield return null;
        foreach (var it in scaleOut2nd) it.ScaleTo(it.LocalScale * scaleAmount2nd, delay).Ease(easeType);

        yield return null;
        foreach (var panel in fadePanels) FadeOut(panel.Object);

        yield return null;
        if (ReelsManager.Instance is { } reels) FadeOut(reels.symbolsPanel.Object);
    }

    /// <summary>Brings back what the exit has taken away, in the other direction.</summary>
    public void ScaleIn()
    {
        const float nearerSooner = 11 / 12f;
        foreach (var panel in fadePanels) FadeIn(panel.Object);
        if (ReelsManager.Instance is { } reels) FadeIn(reels.symbolsPanel.Object);
        foreach (var it in scaleOut) ScaleFrom(it, scaleAmount, delay * nearerSooner);
        foreach (var it in scaleOut2nd) ScaleFrom(it, scaleAmount2nd, delay);
    }

    void ScaleFrom(SceneObject it, Vector3 amount, float seconds)
    {
        var own = it.LocalScale;
        it.LocalScale = own * amount;
        it.ScaleTo(own, seconds).Ease(easeType);
    }

    void FadeIn(SceneObject it)
    {
        TweenAlpha.Begin(it, 0, 0);
        it.FadeTo(1, fadeTime).Ease(easeType);
    }

    void FadeOut(SceneObject it) => it.FadeTo(0, fadeTime).Delay(delay - fadeTime).Ease(easeType);
}
