namespace Brightwin;

/// <summary>Shows the fortune level beside the reels of the event's machine, and what each new level has paid.</summary>
public sealed class ReleaseEventGameBarUI : Component
{
    const int PriorityOnEntry = 99;

    public SceneObject UIObject;
    public Label fortuneLevelLabel, winningsLabel;
    public Slider progressSlider;
    public ReleaseEventFrictionless popup;

    /// <summary>Whole bars a second.</summary>
    public float sliderAnimationSpeedScalar = 1;

    /// <summary>The level whose bar is on show; it follows the event's when that bar has filled.</summary>
    int lastFortuneLevel;

    decimal rewardGiven;

    /// <summary>The balance takes the prize when the player has read of it.</summary>
    readonly SecretCredits untold = new();

    bool isAnimating;

    /// <summary>The event of this machine, also when it has ended before its last win was told.</summary>
    ReleaseEvent? Here => ReleaseEventManager.CheckEventByMachineName(LevelManager.currentLevelName, returnTrueIfOver: isAnimating) ? ReleaseEventManager.Current : null;

    protected override void OnCreate() => NotificationCenter.Observe(this, ReleaseEventManager.WINNINGS_UPDATED);

    protected override void OnEnable()
    {
        // with the scene, so that its window is in the queue before an offer comes up
        FollowEvent();
        // the event may come or end during the visit
        CallLater(nameof(FollowEvent), 1, 1);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        untold.End();
    }

    // the player has left before he could see it
    protected override void OnDestroy()
    {
        if (rewardGiven > 0 && !Quitting.HasBegun) ToastNotificationManager.Tell(Localization.Format("release_event_rank_prize", rewardGiven.InFull()));
    }

    protected override void OnUpdate()
    {
        // its prize would slide out under the celebration of the win that has brought it, or unseen in a round of free spins
        if (!isAnimating || !SlideOuts.MayCome(Object) || Here is not { } current) return;
        winningsLabel.Object.SetActive(false);
        var fills = current.myFortuneLevel > lastFortuneLevel;
        var target = fills ? 1 : current.Progress;
        progressSlider.value = Math.Min(progressSlider.value + Time.Delta * sliderAnimationSpeedScalar, target);
        if (progressSlider.value < target) return;

        TellPrize();
        if (fills) StartNextBar(current);
        else UpdateUI(current);
    }

    void FollowEvent()
    {
        var current = Here;
        if (UIObject.ActiveSelf == current is not null) return;
        UIObject.SetActive(current is not null);
        untold.End();
        if (current is null) return;
        UpdateUI(current);
        ConnectionlessPopupManager.EnableWindow<ReleaseEventPopup>(PriorityOnEntry);
    }

    void OnReleaseEvent_WinningsUpdated(Notification news)
    {
        if (Here is null) return;
        rewardGiven += news.Get<decimal>("prizes");
        untold.Keep(rewardGiven);
        isAnimating = true;
    }

    /// <summary>It was paid to a progress that another one has replaced.</summary>
    internal void DropPrize()
    {
        rewardGiven = 0;
        untold.End();
    }

    /// <summary>Also when the winnings have been taken back meanwhile, for a replay of their round: the prize stays.</summary>
    void TellPrize()
    {
        if (rewardGiven > 0) popup.SetReward(rewardGiven);
        rewardGiven = 0;
        untold.End();
    }

    void StartNextBar(ReleaseEvent current)
    {
        ShowLevel(current);
        progressSlider.value = 0;
    }

    void UpdateUI(ReleaseEvent current)
    {
        isAnimating = false;
        ShowLevel(current);
        progressSlider.value = current.Progress;
        winningsLabel.Object.SetActive(true);
        if (current.IsAtTop) winningsLabel.text = Localization.Localize("max_fortune_level");
        else winningsLabel.ShowAmount((decimal)current.Progress * 100, suffix: "%");
    }

    void ShowLevel(ReleaseEvent current)
    {
        lastFortuneLevel = current.myFortuneLevel;
        fortuneLevelLabel.ShowAmount(lastFortuneLevel, "0");
    }

    void ShowReleaseEventPopup() => ConnectionlessPopupManager.EnableWindow<ReleaseEventPopup>();
}

/// <summary>Slides over the event's bar with the prize of a new level, which is paid already.</summary>
public sealed class ReleaseEventFrictionless : Component
{
    public TickUpLabel amount;

    public void SetReward(decimal reward)
    {
        Object.SetActive(false);
        Object.SetActive(true);
        amount.TickTo(0, options: TickOptions.Instant);
        amount.TickTo(reward);
    }

    /// <summary>Called by the clip when the slide has been seen.</summary>
    void RewardPlayer()
    {
        // during a spin the balance follows with its end
        if (!SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY)) Wallet.ShowBalance();
        Object.SetActive(false);
    }
}
