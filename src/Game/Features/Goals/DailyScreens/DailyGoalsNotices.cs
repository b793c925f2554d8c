namespace Brightwin;

/// <summary>Announces beside a machine what the player has completed: a goal, a tier with all that it has paid, or the day.</summary>
public sealed class DailyGoalsBannerToast : QueuedToast, HasSample
{
    const string GoalKey = "goal", TierKey = "tier", CompleteKey = "complete";
    const float SecondsToReward = 1.2f;

    public Label titleLabel, indexLabel, descriptionLabel;
    public SceneObject completeAllTierUI;
    public Sprite tierIcon;
    public TickUpLabel completeTierRewardLabel;
    public ParticleAttraction rewardCoinParticles;

    /// <summary>A copy, for the goal itself may be drawn anew while the toast waits.</summary>
    sealed record CompletedGoal(int ChallengeId, string Description, DailyGoalTier Tier);

    sealed record CompletedTier(DailyGoalTier Tier, decimal Reward);

    public bool SampleNeedsMachine => true;

    public static void Announce(GoalInfo goal, DailyGoalTier tier)
    {
        if (SlotsDailyGoalsHelper.IsStillLoading(goal)) return;
        var completed = new CompletedGoal(goal.challengeId, SlotsDailyGoalsHelper.getTaskLocalization(goal), tier);
        ToastNotificationManager.Instance?.EmergencyRemoveFromQueue(ToastNotificationManager.DAILY_GOAL, GoalKey, completed);
        Queue(GoalKey, completed);
    }

    /// <param name="reward">What its goals have paid together.</param>
    public static void Announce(DailyGoalTier tier, decimal reward, bool isDayDone)
    {
        Queue(TierKey, new CompletedTier(tier, reward));
        if (isDayDone) Queue(CompleteKey, true);
    }

    public override void Setup(Notification request)
    {
        if (request.Get<CompletedTier>(TierKey) is { } tier) ShowCompletedTierPopup(tier);
        else if (request.Get<CompletedGoal>(GoalKey) is { } goal) ShowCompletedGoalPopup(goal);
        else ShowCompletedAllDailyGoalsPopup();
    }

    public void FillWithSample() => ShowCompletedGoalPopup(new(0, Localization.Format("goal_get_num_big_wins", 3), DailyGoalTier.SILVER));

    static void Queue(string key, object completed) => ToastNotificationManager.Instance?.AddNotificationToQueue(
        new(null, ToastNotificationManager.DAILY_GOAL, new() { [key] = completed }), ToastNotificationManager.PRIORITY_MIDDLE + ToastNotificationManager.PRIORITY_SHIFTUP);

    void ShowCompletedGoalPopup(CompletedGoal goal)
    {
        indexLabel.text = $"{(int)goal.Tier + 1}.";
        descriptionLabel.text = goal.Description;
        tierIcon.sprite = DailyGoalsPopup.MedalOf(goal.Tier);
    }

    void ShowCompletedTierPopup(CompletedTier done)
    {
        titleLabel.text = Localization.Format("goal_tier_completed_upper", DailyGoalTierTab.NameOf(done.Tier));
        tierIcon.sprite = DailyGoalsPopup.MedalOf(done.Tier);
        completeTierRewardLabel.Object.SetActive(true);
        completeTierRewardLabel.ShowAtOnce(done.Reward);
        CallLater(nameof(DelayCollectReward), SecondsToReward);
    }

    void ShowCompletedAllDailyGoalsPopup()
    {
        titleLabel.text = Localization.Localize("goals_all_done_upper");
        completeAllTierUI.SetActive(true);
        tierIcon.sprite = "gold_medal";
    }

    // its goals have been paid one by one: this only shows where the sum has gone
    void DelayCollectReward()
    {
        if (CurrencyStatView.InSight is { } balance && !WinTelling.IsSpinWinUntold)
        {
            rewardCoinParticles.endPoint = balance.CoinsTarget.SeenBeside(rewardCoinParticles.Object);
            rewardCoinParticles.Play();
        }
        completeTierRewardLabel.onComplete = () => completeTierRewardLabel.Object.SetActive(false);
        completeTierRewardLabel.TickTo(0, options: TickOptions.TickDownOnly);
    }
}

/// <summary>Tells at which level a feature opens.</summary>
public sealed class FeatureLockedPopup : FrameSkipper, HasSample, HasEnd
{
    Func<int> level = static () => 0;

    public Label description;

    /// <summary>It may have opened to the player meanwhile.</summary>
    public bool IsOver => App.Player.level >= level();

    /// <param name="level">The server may move it while the window is open.</param>
    public static void Show(Func<int> level) => ConnectionlessPopupManager.EnableWindow<FeatureLockedPopup>()?.ShowLevel(level);

    public void FillWithSample() => ShowLevel(static () => App.Player.level + 1);

    void ShowLevel(Func<int> level)
    {
        this.level = level;
        UpdateLogic();
    }

    protected override void UpdateLogic() => description.text = Localization.Format("reach_level_unlock", level());
}

/// <summary>Tells that the daily goals have opened, and leads there.</summary>
public sealed class DailyGoalsUnlockedPopup : Component
{
    protected override void OnEnable() => DailyGoalsManager.NoteUnlocked(isTold: true);

    void OnClick_ShowMeButton()
    {
        DailyGoalsPopup.Show();
        Object.SetActive(false);
    }
}
