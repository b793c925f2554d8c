namespace Brightwin;

/// <summary>What the fortune levels of a release event need and pay, all measured in the first credit pack.</summary>
public static class ReleaseEventEconomy
{
    public const int MAX_FORTUNE_LEVEL = 250;

    const int FirstFlatPrizeLevel = 220;
    const decimal PrizeShare = 0.00002m, FirstFlatPrize = 2.2m, FlatPrizeStep = 0.01m;

    /// <summary>How many packs more each level needs than the one before, up to which level.</summary>
    static readonly IReadOnlyList<(int UpTo, decimal Step)> steps =
    [
        (1, 0.1m), (7, 0.15m), (15, 0.25m), (25, 0.5m), (35, 1), (51, 2), (66, 5), (76, 15), (95, 25), (110, 50),
        (130, 100), (142, 250), (167, 500), (198, 1000), (216, 2500), (237, 5000), (MAX_FORTUNE_LEVEL, 10_000),
    ];

    static readonly PerGame<List<decimal>> winningRequirementValues = new(PopulateRequirementValues);

    public static decimal GetReqForLevel(int level) => winningRequirementValues.Value[level];

    public static int GetGemLevelFromWinnings(decimal winnings)
    {
        var found = winningRequirementValues.Value.BinarySearch(winnings);
        return found >= 0 ? found : Math.Max(~found - 1, 0);
    }

    public static decimal GetPrizeAmountForLevel(int level) => level < FirstFlatPrizeLevel
        ? GetReqForLevel(level) * PrizeShare
        : CreditPacks.First * (FirstFlatPrize + FlatPrizeStep * (level - FirstFlatPrizeLevel));

    /// <summary>The prizes of the levels above one, up to another.</summary>
    public static decimal GetPrizesBetween(int above, int upTo) => Enumerable.Range(above + 1, Math.Max(upTo - above, 0)).Sum(GetPrizeAmountForLevel);

    public static decimal GetPrizeByRanking(int place) => CreditPacks.First * place switch
    {
        <= 1 => 25,
        2 => 15,
        3 => 10,
        <= 10 => 5,
        <= 25 => 2,
        _ => 1,
    };

    static List<decimal> PopulateRequirementValues()
    {
        var pack = CreditPacks.First;
        List<decimal> needed = [0];
        foreach (var (upTo, step) in steps)
            while (needed.Count <= upTo) needed.Add(needed[^1] + step * pack);
        return needed;
    }
}
