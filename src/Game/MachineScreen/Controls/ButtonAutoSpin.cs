namespace Brightwin;

/// <summary>
/// The spin button. A tap spins, or stops the reels while they turn; holding it starts auto-spin, and a tap ends that.
/// The space bar does the same, and also answers the windows of a round of free spins.
/// </summary>
public sealed class ButtonAutoSpin : MonoSingleton<ButtonAutoSpin>
{
    const int Space = ' ';

    /// <summary>A tap lasts no longer.</summary>
    const float SecondsOfTap = 0.3f;

    /// <summary>Who presses the space bar again and again to hurry the reels means no window that comes up meanwhile.</summary>
    const float SecondsToNotice = 0.8f;

    double pressedAt, heldFor;
    bool holding;

    /// <summary>The window of a round that the space bar would answer, and since when it shows.</summary>
    (SceneObject? Window, double Since) asking;

    /// <summary>Shown while auto-spin is on, and while it is off.</summary>
    public SceneObject? showWhenOn, showWhenOff;

    public Label? spinLabel;

    /// <summary>Seconds of holding that start auto-spin.</summary>
    public float activateTime = 2;

    /// <summary>What the button says while the video's reward is doubled.</summary>
    public string _2x = "2X";

    public bool autoSpinActive { get; private set; }

    /// <summary>It is held down for auto-spin, and not just tapped.</summary>
    public bool IsHeld => holding && heldFor > SecondsOfTap;

    /// <summary>The player is about to spin: what can wait lets him.</summary>
    public static bool IsPressed => Instance is { holding: true };

    /// <summary>A video brings twice its reward now.</summary>
    public bool Set2xVideReward { get; set; }

    /// <summary>Windows that stand in no queue.</summary>
    internal static readonly QuestionTable coveredBy = new("the spin button is covered");

    /// <summary>Whether the pointer can't reach the button, nor the reels; the space bar must not either.</summary>
    public static bool IsCovered => Native.CoversGame || StoreViewUI.IsOpen || MiniGameManager.Instance is { IsOpen: true } || coveredBy.IsTrue()
        || AbstractWindowsManager.Instance is { TakesAllTaps: true };

    /// <summary>What a spin puts away by itself, or what can be read while the reels turn: only its way to be closed lies over the button.</summary>
    internal static readonly QuestionTable givesWay = new("what covers the spin button gives way to a spin");

    /// <summary>Whether a tap would reach the button, for the space bar and for whoever holds it down.</summary>
    bool IsInReach => !IsCovered && (Taps.Reach(Object) || givesWay.IsTrue());

    /// <summary>Whether the one window on screen may be that of a round of free spins, which waits for its player.</summary>
    static bool RoundAsks => FreeSpinUI.Instance is { status: FreeSpinStatus.WaitingForUserChoice or FreeSpinStatus.WaitingForUserToStartFreespins or FreeSpinStatus.Ended }
        && !Native.CoversGame && !StoreViewUI.IsOpen && !coveredBy.IsTrue() && AbstractWindowsManager.Instance?.GetActiveWindowsCount() == 1;

    /// <summary>A machine that is played with earned spins has none left; asking offers the player more.</summary>
    static bool IsOutOfSpins => ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle } && SlotMachine.Current.noCharge
        && SlotMachine.Current.NextToken() == SpinType.NONE && !SlotMachine.Current.CanSpin();

    public void StartAutoSpin()
    {
        if (SlotMachine.Current.HasWonSpins)
        {
            Log.Info($"Not allowing AutoSpin (PRESSED WHEN NEXT TOKEN IS FREESPIN).. {SlotMachine.Current.NextToken()}");
            return;
        }

        if (!autoSpinActive) SlotsSoundManager.PlaySound(SlotsSoundManager.controls.autoSpinStart, SoundCaps.Ui, false);
        Game.StartAutoSpin();
    }

    /// <summary>Ends auto-spin; every feature that opens over the machine calls this first.</summary>
    public void CancelAutoSpin()
    {
        if (autoSpinActive) SlotsSoundManager.PlaySound(SlotsSoundManager.controls.autoSpinStop, SoundCaps.Ui, false);
        Game.StopAutoSpin();
    }

    /// <summary>Tells of the doubled reward at once.</summary>
    public void videoReward()
    {
        if (Set2xVideReward && spinLabel != null) spinLabel.text = _2x;
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(
        this, News.OnSpinStateChanged, News.OnStoreOpened, News.OnSlotsEngine_CancelAutospin, News.OnAutoSpinStart, News.OnAutoSpinEnd, News.collectRewardedVideoSpins,
        News.TrustingServerData);

    protected override void OnStart()
    {
        ShowIdleText();
        SetAutoSpinActive(false);
    }

    protected override void OnUpdate()
    {
        var window = RoundAsks ? OtherWindowsManager.Instance?.CurrentActiveWindow : null;
        if (window != asking.Window) asking = (window, World.Current.Seen);
        if (Keys.WasPressed(Space))
        {
            if (window is not null)
            {
                if (World.Current.Seen - asking.Since >= SecondsToNotice) ReelsManager.Instance?.SpinButtonPressedFromWeb();
            }
            else if (IsInReach) OnPress(true);
        }
        if (Keys.WasReleased(Space)) OnPress(false);

        // a window that opens over the held button ends the hold, as its release may never arrive, and so does the way out of the machine:
        // auto-spin would go on betting without its reels
        holding = holding && IsInReach;
        if (!holding) return;
        // from the frame after the press: that one may have lasted for seconds before it
        heldFor = World.Current.RealNow - pressedAt;
        if (heldFor >= activateTime) Release();
    }

    protected override void OnDisable() => holding = false;

    // another program has come to the front: the player has neither tapped nor held on. The tap that leads back may come before its news
    protected override void OnFocus(bool focused) => holding &= focused;

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Screen.KeepAwake(this, false);
    }

    void OnPress(bool isDown)
    {
        if (ReelsManager.Instance is not { IsInitialized: true }) return;

        if (isDown) (holding, pressedAt, heldFor) = (!IsOutOfSpins, World.Current.RealNow, 0);
        else if (holding) Release();
    }

    void Release()
    {
        holding = false;
        if (heldFor >= activateTime)
        {
            StartAutoSpin();
            // who lacks the credits for it is told so, as by a tap
            if (!autoSpinActive) Tap();
        }
        else if (!autoSpinActive) Tap();
        else if (FreeSpinUI.IsRoundAtRest) CancelAutoSpin();
    }

    static void Tap()
    {
        if (!SlotMachine.Current.HasWonSpins) ReelsManager.Instance!.SpinButtonPressed();
    }

    void OnSpinStateChanged()
    {
        var turning = ReelsManager.Instance!.CanBeStopped;
        if (turning) ShowText(Localization.Localize("stop"));
        else ShowIdleText();
        SetUsable(turning || SlotMachine.Current.NextToken() != SpinType.RESPIN);
    }

    void OnStoreOpened()
    {
        if (autoSpinActive) CancelAutoSpin();
    }

    void OnSlotsEngine_CancelAutospin() => CancelAutoSpin();

    void OnAutoSpinStart() => SetAutoSpinActive(true);

    void OnAutoSpinEnd()
    {
        SetAutoSpinActive(false);
        if (ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle }) SetUsable(true);
    }

    void SetAutoSpinActive(bool active)
    {
        autoSpinActive = active;
        Screen.KeepAwake(this, active);
        if (showWhenOn != null) showWhenOn.SetActive(active);
        if (showWhenOff != null) showWhenOff.SetActive(!active);
    }

    void SetUsable(bool usable)
    {
        if (Get<Button>() is { } button) button.interactable = usable;
    }

    /// <summary>The spins that a video has brought are there a moment after the news.</summary>
    void collectRewardedVideoSpins()
    {
        if (SlotMachine.Current.heldSpins is not null) CallLater(nameof(ShowIdleText), 0.1f);
    }

    /// <summary>Another device that has played on may hold other spins.</summary>
    void TrustingServerData()
    {
        if (ReelsManager.Instance is { CanBeStopped: false }) ShowIdleText();
    }

    void ShowIdleText()
    {
        if (Set2xVideReward) videoReward();
        else if (SlotMachine.Current.heldSpins is { } spins) ShowText(Localization.Format("spins_colon_upper", spins));
        else ShowText(Localization.Localize("spin!"));
    }

    void ShowText(string text)
    {
        if (spinLabel != null) spinLabel.text = text;
    }
}
