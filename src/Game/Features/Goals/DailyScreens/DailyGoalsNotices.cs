namespace Brightwin;

/// <summary>Announces a completed goal beside a machine.</summary>
public sealed class DailyGoalsBannerToast : QueuedToast, HasSample
{
    const string GoalKey = "goal";

    public Label indexLabel, descriptionLabel;
    public Sprite tierIcon;

    /// <summary>A copy, for the goal itself may be drawn anew while the toast waits.</summary>
    sealed record CompletedGoal(int ChallengeId, string Description, DailyGoalTier Tier);

    public bool SampleNeedsMachine => true;

    public static void Announce(GoalInfo goal, DailyGoalTier tier)
    {
        const int priority = ToastNotificationManager.PRIORITY_MIDDLE + ToastNotificationManager.PRIORITY_SHIFTUP;
        if (ToastNotificationManager.Instance is not { } toasts) return;
        var completed = new CompletedGoal(goal.challengeId, SlotsDailyGoalsHelper.getTaskLocalization(goal), tier);
        toasts.EmergencyRemoveFromQueue(ToastNotificationManager.DAILY_GOAL, GoalKey, completed);
        toasts.AddNotificationToQueue(new(null, ToastNotificationManager.DAILY_GOAL, new() { [GoalKey] = completed }), priority);
    }

    public override void Setup(Notification request)
    {
        if (request.Get<CompletedGoal>(GoalKey) is { } goal) Show(goal);
    }

    public void FillWithSample() => Show(new(0, string.Format(Localization.Localize("goal_get_num_big_wins"), 3), DailyGoalTier.SILVER));

    void Show(CompletedGoal goal)
    {
        indexLabel.text = $"{(int)goal.Tier + 1}.";
        descriptionLabel.text = goal.Description;
        tierIcon.sprite = DailyGoalsPopup.MedalOf(goal.Tier);
    }
}

/// <summary>Tells at which level a feature opens.</summary>
public sealed class FeatureLockedPopup : Component, HasSample
{
    public Label description;

    public static void Show(int level) => ConnectionlessPopupManager.EnableWindow<FeatureLockedPopup>()?.ShowLevel(level);

    public void FillWithSample() => ShowLevel(8);

    void ShowLevel(int level) => description.text = string.Format(Localization.Localize("reach_level_unlock"), level);
}

/// <summary>Tells that the daily goals have opened, and leads there.</summary>
public sealed class DailyGoalsUnlockedPopup : Component
{
    void OnClick_ShowMeButton()
    {
        DailyGoalsPopup.Show();
        Object.SetActive(false);
    }
}
