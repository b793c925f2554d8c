/*
 * Shows one special reward and hands it to PlayerLevelUpController when the player collects it.
 * Setup has to run first, as it stores the reward that the click takes. The controller decides
 * whether the level is still pending and pays; a window that goes without a click leaves it
 * pending.
 */
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>The window of the special levels: shows what the level brings, which the player then collects.</summary>
public sealed class PlayerLevelUpPopup : Component, HasSample
{
    public Label levelLabel;
    public Label rewardLabelV1;
    public Sprite rewardSpriteV1_1;
    public Sprite rewardSpriteV1_2;

    /// <summary>How much it is, for rewards that are counted.</summary>
    public CountUpLabel amountLabel;

    public Button collectButton;

    public LevelUpReward? CurrentReward { get; private set; }

    public void Setup(LevelUpReward reward)
    {
        // Only complains: the window is still filled in and can be collected.
        if (GetRewardTypeForLevel(reward.level) is LevelUpRewardType.FREE_COINS or LevelUpRewardType.FREE_VIP_POINTS)
            Log.Error("PlayerLevelUpPopup: Trying to set up old flow with coin or vip reward type");

        CurrentReward = reward;
        // A former collection leaves the button disabled.
        collectButton.interactable = true;
        levelLabel.ShowAmount(reward.level, "0");
        var look = LevelRewardLook.Of(reward.levelUpRewardType);
        rewardLabelV1.text = look.ShortName;
        rewardSpriteV1_1.sprite = rewardSpriteV1_2.sprite = look.Icon;
        amountLabel.Object.SetActive(reward.amount > 0);
        amountLabel.startValue = 0;
        amountLabel.SetText(reward.amount);
    }

    void OnCollectClicked()
    {
        // The reward is cleared before it is paid, so a second click ends here.
        if (CurrentReward is not { } reward) return;
        CurrentReward = null;
        collectButton.interactable = false;
        PlayerLevelUpController.Instance.HandleCollectClicked(reward);
        Object.SetActive(false);
    }

    /// <summary>
    /// Level 10 is a STATUS_BOOST level, so the sample raises no complaint.
    /// </summary>
    public void FillWithSample() => Setup(GetRewardForLevel(10));
}
