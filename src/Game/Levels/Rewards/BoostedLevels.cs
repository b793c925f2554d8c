using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>The uncollected levels that were reached while a perk doubled their coins. They keep that, however late the player takes them.</summary>
public sealed class BoostedLevels : StoredRecord<BoostedLevels>
{
    const int Factor = 2;

    [Stored("lup_boosted")] List<int> levels = [];

    public static LevelUpReward RewardOf(int level)
    {
        var reward = GetRewardForLevel(level);
        var hasLostBoost = reward.levelUpRewardType == LevelUpRewardType.FREE_COINS && Boost < Factor && Current.levels.Contains(level);
        return hasLostBoost ? reward with { amount = Factor * reward.amount } : reward;
    }

    public void Note(int level)
    {
        if (Boost < Factor || levels.Contains(level)) return;
        levels.Add(level);
        Save();
    }

    /// <summary>The caller saves.</summary>
    public void Forget(int level) => levels.Remove(level);
}
