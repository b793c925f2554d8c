namespace Brightwin;

/// <summary>One of the first missions.</summary>
/// <param name="Id">Its kind, and the key of its text.</param>
/// <param name="Condition">The number of paid spins, or the level to reach.</param>
/// <param name="Share">Of the first credit pack.</param>
public sealed record FtuxMissionInfo(string Id, int Condition, decimal Share)
{
    public static decimal BaseReward => CreditPacks.First;

    public decimal Reward => Share * BaseReward;

    public bool CountsSpins => Id == FtuxMissionsData.SPIN_X_TIMES;

    public string Description => CountsSpins ? "Spin x times" : "Reach level x";

    /// <summary>For staff, a fact a line.</summary>
    public override string ToString() =>
        FormattableString.Invariant($"Mission ID: {Id}\nBase Reward: {BaseReward}\nReward: {Reward}\nCondition: {Condition}\nDescription: {Description}");
}

/// <summary>The chain of missions that leads a new player to level 20.</summary>
public static class FtuxMissionsData
{
    public const string SPIN_X_TIMES = "spin_x_times", REACH_LEVEL_X = "reach_level_x";

    public static readonly IReadOnlyList<FtuxMissionInfo> GoalSet =
    [
        new(SPIN_X_TIMES, 5, 0.0075m),
        new(REACH_LEVEL_X, 5, 0.01m),
        new(REACH_LEVEL_X, 10, 0.17m),
        new(REACH_LEVEL_X, 15, 0.3275m),
        new(REACH_LEVEL_X, 20, 0.36m),
    ];
}
