namespace Brightwin;

/// <summary>The day's goals: the three tiers, the goals of the current one, its reward and the time that is left.</summary>
public sealed class DailyGoalsPopup : FrameSkipper, HasSample, DroppableWindow
{
    public const string Closing = "CloseDailyGoalsPopup";

    /// <summary>Of this window when it is asked for, and of the reward that it leads to.</summary>
    public const int Priority = 1;

    public List<DailyGoalTierTab> tabs = [];
    public List<DailyGoalDescription> rows = [];
    public SceneObject incompletedTierGroup, completedTierGroup, CloseButton;
    public Label tierText, rewardLabel, timerLabel;
    public Sprite BannerBadgeSprite;
    public List<Color> tierColors = [];

    public static void Show(int priority = Priority) => ConnectionlessPopupManager.EnableWindow<DailyGoalsPopup>(priority);

    public static string MedalOf(DailyGoalTier tier) => tier.ToString().ToLowerInvariant() + "_medal";

    /// <summary>For a clip of the window, which calls it with 1 and at its end with 0: keeps taps out meanwhile.</summary>
    public void LockAllButtons(bool locked)
    {
        CloseButton.SetActive(!locked);
        foreach (var tab in tabs) tab.AnimLock(locked);
        foreach (var row in rows) row.AnimLock(locked);
    }

    public void FillWithSample()
    {
        App.Player.level = Math.Max(App.Player.level, DailyGoalsManager.Instance.unlockLevel);
        NotificationCenter.Post(News.OnDataReady);
        DailyGoalsManager.Instance.RefreshDailyGoals();
        if (DailyGoalsManager.Instance.Day?.GoalInPlay?.Task is { } task) task.progress = Math.Floor(task.target * 0.6m);
    }

    // the next goal doesn't begin before the reward of this one is collected
    public void OnDroppedFromQueue() => DailyGoalsManager.Instance.AskToCollectSoon();

    protected override void OnCreate() => NotificationCenter.Observe(this, Closing, DailyGoalsManager.Changed, News.OnSpinEnded);

    protected override void OnEnable()
    {
        if (DailyGoalsManager.FeatureCanBeShown) DailyGoalsManager.Instance.RefreshDailyGoals();
        if (!DailyGoalsManager.FeatureCanBeShown || DailyGoalsManager.Instance.Day is null) CloseDailyGoalsPopup();
        DailyGoalsManager.Instance.Day?.Resume();
        UpdateDailyGoalsButtonState();
    }

    protected override void OnDisable()
    {
        // the clip may not have come to its end
        LockAllButtons(false);
        // the toast of a completed goal would be old news after this window, also when a spin has completed it behind it
        ToastNotificationManager.Instance?.Withdraw(ToastNotificationManager.DAILY_GOAL);
        NotificationCenter.Post(DailyGoalsManager.Changed);
    }

    protected override void UpdateLogic()
    {
        var day = DailyGoalsManager.Instance.Day!;
        timerLabel.text = TimeTool.FormatClock(day.timeExpired - DateTimeCheat.Now);
        // what had opened a goal's machine may end, such as a boost of the VIP level
        if (!day.currentGoals.Exists(GoalDraw.HasClosed)) return;
        day.Resume();
        ShowRows(day);
    }

    void UpdateDailyGoalsButtonState()
    {
        if (!Object.Active || DailyGoalsManager.Instance.Day is not { } day) return;

        foreach (var (tier, tab) in tabs.Index()) tab.SetupTab((DailyGoalTier)tier, day, tierColors[tier]);
        ShowRows(day);
        completedTierGroup.SetActive(day.AllTiersCollected);
        incompletedTierGroup.SetActive(!day.AllTiersCollected);
        tierText.text = Localization.Localize(day.CurrentTier.ToString().ToLowerInvariant() + "_tier_upper");
        tierText.color = tierColors[(int)day.CurrentTier];
        rewardLabel.ShowAmount(day.TotalReward);
        BannerBadgeSprite.sprite = MedalOf(day.CurrentTier);
        UpdateLogic();
    }

    void ShowRows(GoalDay day)
    {
        foreach (var (position, row) in rows.Index()) row.SetData(day, position);
    }

    // a spin may end behind the window
    void OnSpinEnded() => UpdateDailyGoalsButtonState();

    void CloseDailyGoalsPopup() => Object.SetActive(false);
}

/// <summary>The tab of one tier: done, in play, or locked with a tip that says why.</summary>
public sealed class DailyGoalTierTab : Component
{
    const float TooltipSeconds = 3, RestingAlpha = 0.6f;

    public Label tierLabel, LockedTooltipLabel;
    public SceneObject completedUI, lockedUI, LockedTooltip;
    public Sprite tabBG;

    bool clickLockedForAnimation;

    public void AnimLock(bool locked) => clickLockedForAnimation = locked;

    public void SetupTab(DailyGoalTier tier, GoalDay day, Color labelColor)
    {
        var isSelected = tier == day.CurrentTier;
        tabBG.sprite = isSelected ? "tab_on" : "tab_off";
        tierLabel.text = NameOf(tier);
        tierLabel.color = labelColor with { A = isSelected ? 1 : RestingAlpha };
        completedUI.SetActive(tier < day.CurrentTier || day.AllTiersCollected);
        lockedUI.SetActive(tier > day.CurrentTier);
        if (lockedUI.ActiveSelf) LockedTooltipLabel.text = Localization.Format("dailygoals_locked_tab_tooltip_upper", NameOf(tier - 1), NameOf(tier));
    }

    protected override void OnDisable() => HideTooltip();

    public static string NameOf(DailyGoalTier tier) => Localization.Localize($"goal_{tier.ToString().ToLowerInvariant()}_upper");

    void OnClick()
    {
        if (!lockedUI.ActiveSelf || clickLockedForAnimation) return;
        LockedTooltip.SetActive(true);
        CancelCalls();
        CallLater(nameof(HideTooltip), TooltipSeconds);
    }

    void HideTooltip() => LockedTooltip.SetActive(false);
}
