using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>The tile of one level: what it brings, and whether the player has been there.</summary>
public class PlayerLevelRewardGroup : Component
{
    public SceneObject? NotCompletedGroup;
    public SceneObject? CompletedGroup;

    /// <summary>The sign of a level that was gained; the player has begun with the first one.</summary>
    public SceneObject? tickImage;

    public Sprite LevelStarSprite;

    /// <summary>Says that the coins are doubled at present.</summary>
    public SceneObject? multiplyLabel;

    public Sprite RewardSprite;
    public Label PlayerLevelLabel;
    public Label LevelRewardLabel;

    /// <summary>How much it is, for rewards that are counted.</summary>
    public Label? AmountLabel;

    /// <summary>The way to the next level.</summary>
    public Slider? ProgressSlider;

    public virtual void Setup(LevelUpReward reward)
    {
        var completed = App.Player.level >= reward.level;
        if (CompletedGroup != null) CompletedGroup.SetActive(completed);
        if (NotCompletedGroup != null) NotCompletedGroup.SetActive(!completed);
        if (tickImage != null) tickImage.SetActive(reward.level != 1);

        if (multiplyLabel != null) multiplyLabel.SetActive(reward is { level: > 1, levelUpRewardType: LevelUpRewardType.FREE_COINS } && Boost > 1);

        LevelStarSprite.sprite = StarLook.OfLevel(reward.level).Icon;
        var look = LevelRewardLook.Of(reward.levelUpRewardType);
        RewardSprite.sprite = look.ClippedIcon;
        PlayerLevelLabel.ShowAmount(reward.level, "0");
        LevelRewardLabel.text = reward.level == 1 ? Localization.Localize("level_start_upper") : look.ShortName;

        if (AmountLabel != null)
        {
            // nobody was paid for the level that everyone begins with, and a gift is secret
            AmountLabel.Object.SetActive(reward.amount > 0 && reward.level > 1 && reward.levelUpRewardType != LevelUpRewardType.SECRET_GIFT);
            AmountLabel.ShowAmount(reward.amount);
        }

        if (ProgressSlider == null) return;
        ProgressSlider.Object.SetActive(reward.level == App.Player.level + 1);
        // the tiles have the new level before the bar beside the reels, which stays full until the win has been told
        var shown = PlayerScore.IsLevelUntold ? null : PlayerScore.Instance?.ExperiencePercent();
        ProgressSlider.value = Math.Max(shown ?? PlayerScore.ShareOfLevel, 0.01f);
    }
}
