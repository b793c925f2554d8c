namespace Brightwin;

/// <summary>Free time beside the reels: that it waits, or in turn the spins made towards the next run and the time left for them.</summary>
public sealed class FreeTimeBonusGameUI : FrameSkipper
{
    public FeatureButtonFace face;
    public float showProgressTime = 6, showTimeLeftTime = 3;

    float lockedSince;
    FreeTimeState shown;

    static FreeTimeState State => FreeTimeBonusManager.IsAvailableCanBeShownAndReady ? FreeTimeBonusManager.GetCurrentState() : FreeTimeState.UNAVAILABLE;

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded, FreeTimeBonusManager.OnFreeTimeReset);
        UpdateUI();
        if (State == FreeTimeState.COLLECT) FreeTimeBonusPopup.Show();
    }

    protected override void UpdateLogic()
    {
        if (State != shown) lockedSince = Time.Now;
        shown = State;
        face.Object.SetActive(shown is FreeTimeState.READY or FreeTimeState.READY_LOCKED);
        if (!face.Running) return;

        face.Pulse(shown == FreeTimeState.READY);
        face.caption!.text = shown == FreeTimeState.READY ? Localization.Localize("ready_upper") : LockedText(FreeTimeBonusManager.Instance!);
    }

    string LockedText(FreeTimeBonusManager manager) => (Time.Now - lockedSince) % (showProgressTime + showTimeLeftTime) < showProgressTime
        ? $"{manager.Mode.retriggerSpinsCount}/{manager.currentRetriggerSpinsReq}"
        : manager.GetRetriggerTimeRemaining;

    void UpdateUI()
    {
        UpdateLogic();
        if (shown is FreeTimeState.READY or FreeTimeState.READY_RUNNING) NotificationCenter.Post(News.OnFreeTimeReady, this);
    }

    void OnSpinStarted() => UpdateUI();

    void OnSpinEnded() => UpdateUI();

    void OnFreeTimeReset() => UpdateUI();

    void ShowPopup() => FreeTimeBonusPopup.Show();
}

/// <summary>The clock of a run, over the bet, which has no say meanwhile.</summary>
public sealed class FreeTimeBonusBetUI : Component
{
    public SceneObject freeTimeUIGroup;
    public Label TimerLabel;

    int shownSeconds = -1;

    protected override void OnUpdate()
    {
        freeTimeUIGroup.SetActive(FreeTimeBonusManager.CheckFreeSpin);
        if (!freeTimeUIGroup.ActiveSelf || FreeTimeBonusManager.Instance!.Mode.TimeLeft == shownSeconds) return;
        shownSeconds = FreeTimeBonusManager.Instance.Mode.TimeLeft;
        // the machine may still have to keep what a free spin has promised
        TimerLabel.text = shownSeconds > 0 ? $"{shownSeconds}s" : Localization.Localize("free_time_extra");
    }
}

/// <summary>Free time in the lobby's top menu, for as long as there is something to tell of it.</summary>
public sealed class FreeTimeBonusLobbyButton : TimedTopMenuButton
{
    public FeatureButtonFace face;

    protected override void UpdateLogic()
    {
        SetActiveStateAndHanldeGrid(FreeTimeBonusManager.IsAvailableCanBeShownAndReady);
        if (face.Running) face.Pulse(FreeTimeBonusManager.GetCurrentState() != FreeTimeState.READY_LOCKED);
    }

    void ShowPopup() => FreeTimeBonusPopup.Show();
}
