namespace Brightwin;

/// <summary>Jackpot levels: a rich or a VIP player sees larger progressive jackpots.</summary>
public static class JackpotLevels
{
    const string highestJackpotLevelKey = "highest_jackpot_level";

    /// <summary>VIP level and balance (in percent of the first credit pack) that each level asks for; 0 = nothing.</summary>
    static readonly IReadOnlyList<(int Vip, int Balance)> requirements =
    [
        (0, 0), (0, 50), (0, 100), (0, 150), (0, 250), (0, 500), (0, 1_000), (5, 0), (0, 2_500), (0, 3_500), (0, 5_000),
        (0, 7_500), (10, 0), (0, 15_000), (0, 35_000), (0, 75_000), (0, 100_000), (15, 0), (0, 250_000), (0, 650_000),
        (0, 1_000_000), (0, 1_500_000), (20, 0), (0, 2_500_000), (0, 5_000_000),
    ];

    static readonly PerGame<IReadOnlyList<JackpotLevelInfo>?> levels = new((IReadOnlyList<JackpotLevelInfo>?)null);

    public static IReadOnlyList<JackpotLevelInfo> jackpotLevels => levels.Value ??= Game.Instance?.jackpotLevelConfig?.jackpotLevelList ?? BuiltInLevels();

    /// <summary>The highest level that the player has ever reached.</summary>
    public static int HighestJackpotLevelIndex
    {
        get => Prefs.GetInt(highestJackpotLevelKey);
        set => Prefs.SetInt(highestJackpotLevelKey, value);
    }

    /// <summary>The level reached now: all levels up to it are satisfied.</summary>
    public static int CurrentJackpotLevelIndex
    {
        get
        {
            var index = 0;
            while (index + 1 < jackpotLevels.Count && isJackpotLevelIndexSatisfied(index + 1)) index++;
            if (index > HighestJackpotLevelIndex) HighestJackpotLevelIndex = index;
            return index;
        }
    }

    /// <summary>What progressive jackpots are multiplied by.</summary>
    public static decimal getJackpotLevelMultiplier => 1 + jackpotLevels[CurrentJackpotLevelIndex].multiplier / 100m;

    public static bool isJackpotLevelIndexSatisfied(int index)
    {
        var level = jackpotLevels[index];
        var balance = level.creditBalanceReqPackPercent / 100m * CreditPacks.First;
        // by the balance that the player sees: else the pots would tell of a big win before its celebration
        return App.Player.credits - PlayerStatsUIDeductibles.credits >= balance && (level.vipLevelReq <= 0 || VipHandler.GetVIPLevel() >= level.vipLevelReq);
    }

    /// <summary>What it takes to reach a level: also all that the levels below it ask for.</summary>
    public static (int Vip, decimal Credits) NeedsOf(int index)
    {
        var onTheWay = jackpotLevels.Take(index + 1).ToArray();
        return (onTheWay.Max(level => level.vipLevelReq), onTheWay.Max(level => level.creditBalanceReqPackPercent) / 100m * CreditPacks.First);
    }

    static List<JackpotLevelInfo> BuiltInLevels() =>
        [.. requirements.Select((needs, i) => new JackpotLevelInfo { multiplier = 10 * i, vipLevelReq = needs.Vip, creditBalanceReqPackPercent = needs.Balance })];
}

/// <summary>One jackpot level and what it asks for.</summary>
public sealed class JackpotLevelInfo
{
    /// <summary>Percent added to progressive jackpots.</summary>
    public int multiplier;

    public int vipLevelReq;

    /// <summary>Balance needed, in percent of the first credit pack.</summary>
    public int creditBalanceReqPackPercent;
}

/// <summary>A designer's jackpot levels.</summary>
public sealed class JackpotLevelConfig
{
    public List<JackpotLevelInfo> jackpotLevelList = [];
}
