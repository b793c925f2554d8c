/*
 * Maps a level to a kind of reward through a table that repeats every 100 levels, and works out
 * the coins for a level. Kinds from the table first pass a fallback that can turn secret gifts
 * into coins, and counting uses the same fallback. The coin share grows with the number of earlier
 * coin levels up to a maximum, at rates set by the level curve and the knobs.
 */
namespace Brightwin;

/// <summary>What a player receives on reaching a level. Credits count in the size of the first credit pack.</summary>
public static class PlayerLevelUpEconomy
{
    const int cycle = 100;

    /// <summary>The levels of a cycle of 100 that give something else than coins.</summary>
    static readonly IReadOnlyList<(LevelUpRewardType Type, int[] Levels)> otherRewards =
    [
        (LevelUpRewardType.SECRET_GIFT, [5, 12, 26, 54, 89]),
        (LevelUpRewardType.STATUS_BOOST, [10, 20, 30, 40, 50, 60, 70, 80, 90, 100]),
        (LevelUpRewardType.FREE_VIP_POINTS, [18, 32, 48, 62, 77, 93]),
        (LevelUpRewardType.FREE_PERK, [15, 25, 35, 45, 55, 65, 75, 85, 95]),
    ];

    /// <summary>
    /// Index 0 is level 1. A level in no row gets the default tuple, whose type is the enum's zero
    /// value, so FREE_COINS must stay first there. The field has to stand below otherRewards,
    /// because static fields are initialised in textual order.
    /// </summary>
    static readonly IReadOnlyList<LevelUpRewardType> levelRewards =
        [.. Enumerable.Range(1, cycle).Select(level => otherRewards.FirstOrDefault(other => other.Levels.Contains(level)).Type)];

    /// <summary>What a level gives.</summary>
    public enum LevelUpRewardType
    {
        FREE_COINS,
        SECRET_GIFT,
        STATUS_BOOST,
        FREE_VIP_POINTS,
        FREE_PERK,
        STAR_JACKPOT_SPIN,
    }

    static KnobsModel Knobs => App.Knobs ?? new KnobsModel(null);

    static bool IsSecondVersion => Economy.LevelCurveEcon == 2;

    static decimal Coin_Initial_Reward => IsSecondVersion ? Or(Knobs.LevelUpBonusInitial, 0.00025m) : 0.0025m;

    static decimal Coin_Increment => IsSecondVersion ? Or(Knobs.LevelUpBonusIncrement, 0.0000125m) : 0.000125m;

    static decimal Coin_Maximum => IsSecondVersion ? Or(Knobs.LevelUpBonusMax, 0.0025m) : 0.025m;

    /// <summary>
    /// Levels start at 1, as 0 would give index -1; level 101 reads the entry of level 1 again.
    /// </summary>
    public static LevelUpRewardType GetRewardTypeForLevel(int level) => GetFallbackedRewardType(levelRewards[(level - 1) % cycle]);

    /// <summary>How many earlier levels gave this kind of reward; the first level never counts.</summary>
    public static int GetNumberOfTimesIncrement(int level, LevelUpRewardType type)
    {
        var perCycle = levelRewards.Count(reward => GetFallbackedRewardType(reward) == type);
        var (cycles, rest) = Math.DivRem(level - 1, cycle);
        var count = cycles * perCycle;
        for (var i = 0; i < rest; i++)
            if (GetFallbackedRewardType(levelRewards[i]) == type) count++;
        // With gifts on, level 6 has four earlier coin levels, less the first makes 3; level 101
        // has 70 - 1 = 69.
        return level > 1 && GetRewardTypeForLevel(1) == type ? count - 1 : count;
    }

    public static decimal GetFreeCoinAmountForLevel(int level)
    {
        // In the first version, 3 increments give 0.0025 + 3 * 0.000125 = 0.002875 of the pack.
        var share = Coin_Initial_Reward + GetNumberOfTimesIncrement(level, LevelUpRewardType.FREE_COINS) * Coin_Increment;
        return Game.base199CreditPackSize * Math.Min(share, Coin_Maximum);
    }

    static LevelUpRewardType GetFallbackedRewardType(LevelUpRewardType type) =>
        type == LevelUpRewardType.SECRET_GIFT && (IsSecondVersion || !Knobs.SecretGiftEnabled) ? LevelUpRewardType.FREE_COINS : type;

    static decimal Or(decimal told, decimal whenNotTold) => told == 0 ? whenNotTold : told;
}
