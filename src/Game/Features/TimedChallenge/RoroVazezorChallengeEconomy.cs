namespace Brightwin;

/// <summary>One chest of a race: the wins that reach it, and what it holds.</summary>
public sealed class RoroVazezorChallengeTier(decimal winningsGoal, decimal reward)
{
    public decimal winningsGoal { get; } = winningsGoal;

    public decimal reward { get; } = reward;

    /// <summary>Grows by one whenever time is bought on the way to this chest.</summary>
    public int multiplier { get; set; } = 1;
}

/// <summary>Draws the chests of a race.</summary>
public static class RoroVazezorChallengeEconomy
{
    /// <summary>Goal and reward in bets, their upper ends left out; the cap of the reward in first credit packs.</summary>
    sealed record TierRange(int GoalFrom, int GoalTo, int RewardFrom, int RewardTo, decimal Cap);

    static readonly IReadOnlyList<TierRange> ChallengeTiersRange =
    [
        new(10, 15, 1, 2, 0.5m),
        new(40, 60, 4, 6, 1),
        new(70, 90, 6, 8, 2.5m),
        new(110, 130, 10, 12, 5),
        new(150, 170, 14, 16, 10),
    ];

    public static List<RoroVazezorChallengeTier> InitRoroVazezorChallengeTiers(decimal currBet) => [.. ChallengeTiersRange.Select(range => Draw(range, currBet))];

    static RoroVazezorChallengeTier Draw(TierRange range, decimal bet)
    {
        var goal = Chance.Range(range.GoalFrom, range.GoalTo) * bet;
        var reward = Chance.Range(range.RewardFrom, range.RewardTo) * bet;
        return new(goal, Math.Min(reward, Math.Round(CreditPacks.First * range.Cap, MidpointRounding.ToEven)));
    }
}

/// <summary>What the timed challenge keeps from one visit to the next.</summary>
public sealed class RoroVazezorRecord : StoredRecord<RoroVazezorRecord>
{
    /// <summary>The day of the last offer.</summary>
    [Stored("roro_vazezor_last_triggered", IsPast = true)] public DateTime lastTriggered = DateTime.UnixEpoch;

    /// <summary>The prizes of a race that has ended, until they are collected.</summary>
    [Stored("roro_vazezor_uncollected")] public decimal uncollected;

    /// <summary>Purchases of time that no race has used yet: their payment may arrive when theirs is long over.</summary>
    [Stored("roro_vazezor_time_bought")] public int timeBought;

    /// <summary>The prizes of the last race; they are the next one's head start for as long as the game runs.</summary>
    public decimal prevWinnings;
}
