namespace Brightwin;

/// <summary>The kinds of level stars, the best first.</summary>
public enum StarRewardType { MEGA_STAR, MAJOR_STAR, MINOR_STAR, MINI_STAR }

/// <summary>One wedge of the star wheel.</summary>
public sealed record WheelWedgeReward(bool isStarReward, decimal amount, StarRewardType starType = StarRewardType.MINI_STAR);

/// <summary>Which star a level carries, and what the wedges of the star wheel pay. Prizes count in the size of the first credit pack.</summary>
public static class StarJackpotEconomy
{
    public const int WHEEL_WEDGE_NUM = 12, LevelsInRun = 10;

    static readonly Prizes first = new(0.0025m, 0.000125m, [2, 0.1m, 0.05m, 0.025m]);
    static readonly Prizes second = new(0.00025m, 0.000025m, [0.02m, 0.001m, 0.005m, 0.00025m]);

    sealed record Prizes(decimal LeastCoins, decimal CoinStep, IReadOnlyList<decimal> Stars);

    /// <summary>What the level boost makes of the prizes; a weekend for levels leaves them as they are.</summary>
    public static int Boost => Perks.IsOn(SaleType.TimedSale18_2xLevelBoost) ? 2 : 1;

    static Prizes Present => Economy.LevelCurveEcon == 2 ? second : first;

    /// <summary>Levels 1 to 10 are run 0.</summary>
    public static int RunOf(int level) => (level - 1) / LevelsInRun;

    public static StarRewardType GetStarRewardTypeForLevel(int level) => ((level - 1) % LevelsInRun) switch
    {
        0 => StarRewardType.MEGA_STAR,
        <= 2 => StarRewardType.MAJOR_STAR,
        <= 5 => StarRewardType.MINOR_STAR,
        _ => StarRewardType.MINI_STAR,
    };

    public static decimal GetStarJackpotReward(StarRewardType starType) => CreditPacks.First * Present.Stars[(int)starType];

    /// <summary>What a star would pay if it were won now.</summary>
    public static decimal GetBoostedReward(StarRewardType starType) => GetStarJackpotReward(starType) * Boost;

    public static decimal GetJackpotCoinByOrdinal(int ordinal) =>
        CreditPacks.First * (Present.LeastCoins + Math.Clamp(ordinal, 0, WHEEL_WEDGE_NUM - 1) * Present.CoinStep);
}
