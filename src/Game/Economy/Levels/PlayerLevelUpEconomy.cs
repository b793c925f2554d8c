namespace Brightwin;

/// <summary>What a player receives on reaching a level. Credits count in the size of the first credit pack.</summary>
public static class PlayerLevelUpEconomy
{
    const int cycle = 100;

    const int VIP_Point_Initial_Reward = 10;
    const int VIP_Point_Increment = 1;
    const int VIP_Point_Maximum = 30;

    const decimal Secret_Gift_Initial_Reward = 0.25m;
    const decimal Secret_Gift_Increment = 0.05m;
    const decimal Secret_Gift_Maximum = 2.5m;

    /// <summary>The levels of a cycle of 100 that give something else than coins, with stars or without.</summary>
    static readonly IReadOnlyList<(LevelUpRewardType Type, int[] Levels)> otherRewards =
    [
        (LevelUpRewardType.SECRET_GIFT, [5, 12, 26, 54, 89]),
        (LevelUpRewardType.FREE_VIP_POINTS, [18, 32, 48, 62, 77, 93]),
        (LevelUpRewardType.FREE_PERK, [15, 25, 35, 45, 55, 65, 75, 85, 95]),
    ];

    static readonly IReadOnlyList<LevelUpRewardType> _LevelRewardsV1 =
        Cycle([(LevelUpRewardType.STATUS_BOOST, [10, 20, 30, 40, 50, 60, 70, 80, 90, 100])]);

    static readonly IReadOnlyList<LevelUpRewardType> _LevelRewardsV2 = Cycle(
    [
        (LevelUpRewardType.STATUS_BOOST, [7, 28, 43, 68, 73, 97]),
        (LevelUpRewardType.STAR_JACKPOT_SPIN, [10, 20, 30, 40, 50, 60, 70, 80, 90, 100]),
    ]);

    // for as long as the game runs: a window may have promised a star when the server changes its mind
    static readonly PerGame<bool> usesStars = new(() => App.Knobs?.getGameplayKnobs().getInt("plsv") switch
    {
        1 => false,
        2 => true,
        _ => FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.PLAYER_LEVEL_STAR_JACKPOT),
    });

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

    /// <summary>What the player receives for a level: so many credits or points, or none where the thing itself is the reward.</summary>
    public sealed record LevelUpReward(int level, LevelUpRewardType levelUpRewardType, decimal amount)
    {
        public StarRewardType starRewardType => StarJackpotEconomy.GetStarRewardTypeForLevel(level);

        /// <summary>The amount is half of what a video would make of it.</summary>
        public bool isDoubleCoinsEligible { get; init; }
    }

    /// <summary>What the level boost, as a perk or for a weekend, makes of a level's coins.</summary>
    public static int Boost => Perks.IsOn(BenefitType.LevelReward) ? 2 : StarJackpotEconomy.Boost;

    /// <summary>Whether levels bring stars and a spin of their wheel, and each has its window. Otherwise the rewards are the classic ones.</summary>
    public static bool UseStarJackpot => usesStars.Value;

    static IReadOnlyList<LevelUpRewardType> LevelRewards => UseStarJackpot ? _LevelRewardsV2 : _LevelRewardsV1;

    static KnobsModel Knobs => App.Knobs ?? new KnobsModel(null);

    static bool IsSecondVersion => Economy.LevelCurveEcon == 2;

    static decimal Coin_Initial_Reward => IsSecondVersion ? Or(Knobs.LevelUpBonusInitial, 0.00025m) : 0.0025m;

    static decimal Coin_Increment => IsSecondVersion ? Or(Knobs.LevelUpBonusIncrement, 0.0000125m) : 0.000125m;

    static decimal Coin_Maximum => IsSecondVersion ? Or(Knobs.LevelUpBonusMax, 0.0025m) : 0.025m;

    public static LevelUpRewardType GetRewardTypeForLevel(int level) => GetRewardTypeByIndex((level - 1) % cycle);

    /// <summary>The reward of an entry of the table, which the levels go through again and again.</summary>
    public static LevelUpRewardType GetRewardTypeByIndex(int index) => GetFallbackedRewardType(LevelRewards[index]);

    public static LevelUpReward GetRewardForLevel(int level)
    {
        var type = GetRewardTypeForLevel(level);
        return new(level, type, type switch
        {
            LevelUpRewardType.FREE_COINS => GetFreeCoinAmountForLevel(level),
            LevelUpRewardType.FREE_VIP_POINTS => GetVipPointsAmountForLevel(level),
            LevelUpRewardType.SECRET_GIFT => GetSecretGiftAmountForLevel(level),
            _ => 0,
        });
    }

    /// <summary>The next level that gives this kind of reward; int.MaxValue when none does.</summary>
    public static int GetNextLevelOccurrence(int level, LevelUpRewardType type)
    {
        for (var next = level + 1; next <= level + cycle; next++)
            if (GetRewardTypeForLevel(next) == type) return next;
        return int.MaxValue;
    }

    /// <summary>How many earlier levels gave this kind of reward; the first level never counts.</summary>
    public static int GetNumberOfTimesIncrement(int level, LevelUpRewardType type)
    {
        var table = LevelRewards;
        var perCycle = table.Count(reward => GetFallbackedRewardType(reward) == type);
        var (cycles, rest) = Math.DivRem(level - 1, cycle);
        var count = cycles * perCycle;
        for (var i = 0; i < rest; i++)
            if (GetFallbackedRewardType(table[i]) == type) count++;
        return level > 1 && GetRewardTypeForLevel(1) == type ? count - 1 : count;
    }

    public static decimal GetFreeCoinAmountForLevel(int level)
    {
        var share = Coin_Initial_Reward + GetNumberOfTimesIncrement(level, LevelUpRewardType.FREE_COINS) * Coin_Increment;
        return CreditPacks.First * Math.Min(share, Coin_Maximum) * Boost;
    }

    public static decimal GetVipPointsAmountForLevel(int level) =>
        Math.Min(VIP_Point_Initial_Reward + GetNumberOfTimesIncrement(level, LevelUpRewardType.FREE_VIP_POINTS) * VIP_Point_Increment, VIP_Point_Maximum);

    public static decimal GetSecretGiftAmountForLevel(int level)
    {
        var share = Secret_Gift_Initial_Reward + GetNumberOfTimesIncrement(level, LevelUpRewardType.SECRET_GIFT) * Secret_Gift_Increment;
        return CreditPacks.First * Math.Min(share, Secret_Gift_Maximum);
    }

    static LevelUpRewardType GetFallbackedRewardType(LevelUpRewardType type) =>
        type == LevelUpRewardType.SECRET_GIFT && (IsSecondVersion || !Knobs.SecretGiftEnabled) ? LevelUpRewardType.FREE_COINS : type;

    static LevelUpRewardType[] Cycle((LevelUpRewardType Type, int[] Levels)[] own) =>
        [.. Enumerable.Range(1, cycle).Select(level => otherRewards.Concat(own).FirstOrDefault(other => other.Levels.Contains(level)).Type)];

    static decimal Or(decimal told, decimal whenNotTold) => told > 0 ? told : whenNotTold;
}
