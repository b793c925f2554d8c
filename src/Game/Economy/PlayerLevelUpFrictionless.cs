using System.Collections;
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>
/// The slide at the experience bar that shows the coins or points of a new level while the game goes on; windows come
/// first. Its clip pays them at its end: a slide that is cut short leaves them pending.
/// </summary>
public sealed class PlayerLevelUpFrictionless : Component
{
    const float SecondsBetweenLooks = 0.2f;

    public Sprite rewardSprite;
    public Label amountLabel;
    public Label levelLabel;

    /// <summary>Seconds in which the amount counts up.</summary>
    public float countDuration = 2;

    /// <summary>The reward on show, until it is paid.</summary>
    public LevelUpReward? currentReward { get; private set; }

    string Unit => currentReward is { levelUpRewardType: LevelUpRewardType.FREE_VIP_POINTS } ? " PTS" : "";

    public void ShowReward(LevelUpReward reward)
    {
        currentReward = reward;
        rewardSprite.sprite = reward.levelUpRewardType == LevelUpRewardType.FREE_VIP_POINTS ? "icon-vip_tiny" : "sprite_face_credits_goldChips";
        levelLabel.ShowAmount(reward.level, "0");
        // a slide that is still up begins again
        Object.SetActive(false);
        CancelCalls(nameof(Appear));
        CallLater(nameof(Appear), 0, SecondsBetweenLooks);
    }

    void Appear()
    {
        if (AbstractWindowsManager.Instance is { } windows && windows.GetActiveWindowsCount() + windows.GetQueuedWindowsCount() > 0) return;
        CancelCalls(nameof(Appear));
        Object.SetActive(true);
    }

    /// <summary>Called by the clip when the slide has been seen.</summary>
    public void RewardAndClose()
    {
        if (currentReward is { } reward)
        {
            currentReward = null;
            PlayerLevelUpController.Instance.HandleCollectClicked(reward);
        }
        Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        if (currentReward is { } reward) StartRoutine(CountUp(reward.amount));
    }

    IEnumerator CountUp(decimal target)
    {
        var unit = Unit;
        for (var value = 0m; value < target; value += target / (decimal)countDuration * (decimal)Time.Delta)
        {
            amountLabel.ShowAmount(value, Game.numberFormatInt, "", unit);
            yield return null;
        }
        amountLabel.ShowAmount(target, Game.numberFormatInt, "", unit);
    }
}
