using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>The tile that announces the next level's reward beside the experience bar. Its clip hides it.</summary>
public sealed class PlayerLevelRewardTooltip : PlayerLevelRewardGroup
{
    public override void Setup(LevelUpReward reward)
    {
        base.Setup(reward);
        LevelRewardLabel.text = LevelRewardLook.Of(reward.levelUpRewardType).LongName;
    }

    void Hide() => Object.SetActive(false);
}
