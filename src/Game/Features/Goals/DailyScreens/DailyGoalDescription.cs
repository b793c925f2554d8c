/*
 * Draws one goal of the day and passes on the taps on its buttons. DailyGoalsPopup calls SetData
 * for each row whenever the day changes, and every flag is worked out again from the day, so a row
 * can be reused for another goal. Only the goal last shown and the lock for the window's clip are
 * kept between calls.
 */
namespace Brightwin;

/// <summary>The row of one goal: locked, in play, ready to collect, or collected.</summary>
public sealed class DailyGoalDescription : Component
{
    public Label indexLabel, descLabel, progressLabel, prizeLabel, buttonLabel;
    public SceneObject tickObj, lockObj, buttonObj, collectButton;
    public Sprite plate, buttonBG;

    /// <summary>What has to be done; a question mark while that is a secret.</summary>
    public Sprite picture;
    public Slider goalProgressSlider;

    GoalInfo? currInfo;
    bool clickLockedForAnimation;

    /// <summary>
    /// Only taps are held back; the buttons look the same. The window lifts the lock when it is
    /// disabled, too.
    /// </summary>
    public void AnimLock(bool locked) => clickLockedForAnimation = locked;

    public void SetData(GoalDay day, int index)
    {
        var goal = currInfo = day.currentGoals[index];
        // Narrower than being GoalInPlay: a completed goal may still be that while its reward
        // waits, and then needs no button to go and play.
        var isInPlay = goal == day.GoalInPlay && !goal.completed;
        var isCollected = day.RewardCollected(goal);
        // With the reward of index 1 waiting, index 2 is locked but readable, while index 3 is
        // locked and secret.
        var isLocked = !isCollected && goal != day.GoalInPlay;

        // what follows a reward that waits is shown already
        var isSecret = isLocked && !(day.IsRewardReadyToCollect && day.currentGoals[index - 1] == day.GoalInPlay);
        indexLabel.text = $"{Localization.Localize("mission_upper")} {index + 1}";
        descLabel.text = goal.completed ? Localization.Localize("well_done_upper_exclamation")
            : isSecret ? Localization.Localize("unlock_by_completing_missions")
            : SlotsDailyGoalsHelper.getTaskLocalization(goal) + Progress(goal.Task);

        picture.sprite = isSecret ? "mystery_box" : goal.Kind.Picture;
        plate.sprite = isCollected ? "goal_note_done" : goal == day.GoalInPlay ? "goal_note" : "goal_note_shut";
        tickObj.SetActive(isCollected);
        lockObj.SetActive(isLocked);
        collectButton.SetActive(goal.completed && !isCollected);
        goalProgressSlider.Object.SetActive(!goal.completed);
        // Set even while the slider is hidden, and before the label, which reads it back: 0.4
        // becomes "40%". A goal without a task counts as 0.
        goalProgressSlider.value = goal.Task?.getPercent() ?? 0;
        // who wants no club must know that this one holds up the rest of the day
        progressLabel.text = isInPlay && goal.uiType == GoalUIType.LeaguesButton
            ? Localization.Localize("goal_club_opens_the_others")
            : $"{Math.Round(goalProgressSlider.value * 100.0)}%";
        prizeLabel.text = goal.completed ? "+" + goal.currentReward.InFull() : "";
        buttonObj.SetActive(isInPlay && goal.uiType != GoalUIType.Text);
        if (buttonObj.ActiveSelf) SetupButton(goal);
    }

    /// <summary>
    /// Empty where a count would say nothing, as for a target of 1, and for level goals; 3 of 20
    /// gives " (3/20)".
    /// </summary>
    static string Progress(ChallengeTask? task) =>
        task is { target: > 1, subject: not ChallengeType.RecordPlayerLevel } ? $" ({StoredText.Of(task.progress)}/{StoredText.Of(task.target)})" : "";

    void SetupButton(GoalInfo goal)
    {
        buttonLabel.text = SlotsDailyGoalsHelper.getButtonLocalization(goal);
        // LeaguesButton falls to the blue default; Text doesn't get here, as its button is hidden.
        buttonBG.sprite = goal.uiType switch
        {
            GoalUIType.MachineButton => "button_green",
            GoalUIType.StoreButton => "button_orange",
            GoalUIType.DefaultButton => "button_purple",
            _ => "button_blue",
        };
    }

    void DailyGoalButtonOnClick()
    {
        // Does nothing before the first SetData, or for a kind without a Go.
        if (!clickLockedForAnimation) currInfo?.Kind.Go?.Invoke(currInfo);
    }

    void OnClick_CollectButton()
    {
        if (clickLockedForAnimation) return;
        // The claim has to come before the window, which reads it on opening and shuts itself if
        // it finds no reward. The goals window is closed last.
        DailyGoalsManager.Instance.ClaimReward(DailyGoalsManager.Instance.Day!);
        ConnectionlessPopupManager.EnableWindow<DailyGoalsRewardCollectPopup>(DailyGoalsPopup.Priority);
        NotificationCenter.Post(DailyGoalsPopup.Closing);
    }
}
