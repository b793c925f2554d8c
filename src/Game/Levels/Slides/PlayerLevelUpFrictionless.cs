using System.Collections;
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>
/// The slide at the experience bar that shows the coins or points of a new level while the game goes on, whatever window
/// is open. Its clip pays them at its end: a slide that is cut short leaves them pending.
/// </summary>
public sealed class PlayerLevelUpFrictionless : Component
{
    const float SecondsBetweenSlides = 0.2f;

    readonly Queue<LevelUpReward> waiting = [];

    public Sprite rewardSprite;
    public Label amountLabel;
    public Label levelLabel;
    public LevelUpRewardCluster cluster;

    /// <summary>Seconds in which the amount counts up.</summary>
    public float countDuration = 2;

    /// <summary>The reward on show, until it is paid.</summary>
    public LevelUpReward? currentReward { get; private set; }

    string Unit => currentReward is { levelUpRewardType: LevelUpRewardType.FREE_VIP_POINTS } ? " PTS" : "";

    /// <summary>Shows a reward as soon as those before it are paid.</summary>
    public void ShowReward(LevelUpReward reward)
    {
        waiting.Enqueue(reward);
        ShowNext();
    }

    void ShowNext()
    {
        if (currentReward is not null || !waiting.TryDequeue(out var reward)) return;
        currentReward = reward;
        rewardSprite.sprite = reward.levelUpRewardType == LevelUpRewardType.FREE_VIP_POINTS ? "icon-vip_tiny" : "sprite_face_credits_goldChips";
        levelLabel.ShowAmount(reward.level, "0");
        Object.SetActive(true);
        if (reward.levelUpRewardType == LevelUpRewardType.FREE_COINS) cluster.PlayCoinStack();
        else cluster.SetActiveCoinStackManager(false);
    }

    /// <summary>Called by the clip when the slide has been seen.</summary>
    public void RewardAndClose()
    {
        if (currentReward is { } reward)
        {
            currentReward = null;
            PlayerLevelUpController.Instance.HandleCollectClicked(reward);
        }
        SlotsEngine.WaitForLevelUp = false;
        Object.SetActive(false);
        CallLater(nameof(ShowNext), SecondsBetweenSlides);
    }

    protected override void OnEnable()
    {
        if (currentReward is { } reward) StartRoutine(CountUp(reward.amount));
    }

    IEnumerator CountUp(decimal target)
    {
        var unit = Unit;
        for (var seconds = 0f; seconds < countDuration; seconds += Time.Delta)
        {
            amountLabel.ShowAmount(target * (decimal)(seconds / countDuration), suffix: unit);
            yield return null;
        }
        amountLabel.ShowAmount(target, suffix: unit);
    }
}
