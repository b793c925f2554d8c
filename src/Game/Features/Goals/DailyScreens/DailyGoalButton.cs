/*
 * Keeps the face of one button in step with the day's goals. Enabling, goal changes, free time
 * news and the end of a spin all lead to UpdateDailyGoalsButtonState, which has Show run through
 * WinTelling. Show derives the whole face anew from DailyGoalsManager, so no state of the day is
 * stored here. A click opens the goals, or tells the unlock level while they are locked.
 */
namespace Brightwin;

/// <summary>The way to the daily goals, in the dock and beside the reels: the tier's medal, the goals left, or a reward that waits.</summary>
public sealed class DailyGoalButton : Component
{
    const float SecondsBetweenShakes = 7, TooltipSeconds = 2;

    public FeatureButtonFace face;
    public SceneObject lockObject, tooltip;

    /// <summary>On the gift, whose place the tier's medal has otherwise.</summary>
    public Sprite tierMedal;

    public Label tooltipText;
    public float updateAfterSpinDelay = 0.9f;

    /// <summary>
    /// Outside a machine this is false, whatever the bonus says.
    /// </summary>
    static bool isFreeTimeActive => GameLevelLoadLogic.InGame
        && (FreeTimeBonusManager.CheckFreeSpin || (FreeTimeBonusManager.IsAvailableCanBeShownAndReady && FreeTimeBonusManager.GetCurrentState() == FreeTimeState.READY));

    /// <summary>
    /// Only message names are passed, no delegates: handlers are matched by method name, so
    /// renaming one below would cut it off.
    /// </summary>
    protected override void OnCreate() => NotificationCenter.Observe(this, DailyGoalsManager.Changed, News.OnSpinEnded,
        News.OnFreeTimeReady, News.OnFreeTimeEnded, FreeTimeBonusManager.OnFreeTimeReset);

    // the day goes on while the bonus wheel hides the lobby
    protected override void OnEnable() => UpdateDailyGoalsButtonState();

    // the level that opens the goals is told after the win that came with it
    void UpdateDailyGoalsButtonState() => WinTelling.Then(this, Show);

    void Show()
    {
        face.Object.SetActive(DailyGoalsManager.IsFeatureEnabled && !isFreeTimeActive);
        if (!face.Object.ActiveSelf) return;

        // Null while the feature is locked; the lines below then fall back to no reward, the
        // bronze medal and a badge of 0.
        var day = DailyGoalsManager.FeatureCanBeShown ? DailyGoalsManager.Instance.Day : null;
        var isReady = day is { IsRewardReadyToCollect: true };
        lockObject.SetActive(!DailyGoalsManager.FeatureCanBeShown);
        tierMedal.Object.SetActive(isReady);
        tierMedal.sprite = DailyGoalsPopup.MedalOf(day?.CurrentTier ?? DailyGoalTier.BRONZE);
        // A waiting reward goes before a finished day, and that before the plain medal, which is
        // read back from the line above.
        face.medal.sprite = isReady ? "gift" : day is { AllTiersCollected: true } ? "check" : tierMedal.sprite;
        face.caption!.text = Localization.Localize(isReady ? "reward_upper" : "goals_upper");
        face.Pulse(isReady);
        if (isReady) face.ShowBadge("!");
        else face.ShowBadge(day is null ? 0 : GoalDay.NUM_GOALS_IN_GROUP - day.completedGoals(day.CurrentTier));

        // Show runs at every change, and a new series starts with a shake at once, so one that is
        // already waiting is left alone.
        if (!isReady) CancelCalls(nameof(Shake));
        else if (!IsCallWaiting(nameof(Shake))) CallLater(nameof(Shake), 0, SecondsBetweenShakes);
    }

    void Shake() => face.ShakeMedal(20, 0.8f);

    void OnSpinEnded()
    {
        // Drops the refresh of the spin before, so quick spins lead to one refresh, counted from
        // the last of them.
        CancelCalls(nameof(UpdateDailyGoalsButtonState));
        CallLater(nameof(UpdateDailyGoalsButtonState), updateAfterSpinDelay);
    }

    void OnFreeTimeReady() => UpdateDailyGoalsButtonState();

    void OnFreeTimeEnded() => UpdateDailyGoalsButtonState();

    void OnFreeTimeReset() => UpdateDailyGoalsButtonState();

    void OnButtonClick()
    {
        if (DailyGoalsManager.FeatureCanBeShown)
        {
            // If the reward still waits at the next Show, the shaking starts again.
            CancelCalls(nameof(Shake));
            DailyGoalsPopup.Show();
        }
        else if (GameLevelLoadLogic.InGame) ShowTooltip(Localization.Format("unlock_at_level_x", DailyGoalsManager.Instance.unlockLevel));
        else FeatureLockedPopup.Show(static () => DailyGoalsManager.Instance.unlockLevel);
    }

    void ShowTooltip(string text)
    {
        tooltipText.text = text;
        tooltip.SetActive(true);
        // Without this, a second tap after 1.5 seconds would see the tip vanish half a second
        // later.
        CancelCalls(nameof(HideTooltip));
        CallLater(nameof(HideTooltip), TooltipSeconds);
    }

    void HideTooltip() => tooltip.SetActive(false);
}
