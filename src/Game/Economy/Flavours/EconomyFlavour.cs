namespace Brightwin;

/// <summary>The scale of one game's economy: what a player starts with, can bet and needs for a level.</summary>
public sealed record EconomyFlavour(decimal InitialCredits, BetLadder Ladder, ExperienceCurve Curve)
{
    /// <summary>Takes the place of the curve while the server asks for the second version.</summary>
    public ExperienceCurve? SecondCurve { get; init; }

    /// <summary>From which level on one gain may add at most which share of the level's need.</summary>
    public IReadOnlyList<(int Level, decimal Share)> Throttles { get; init; } = [(1, 0.117m)];

    public int PeriodicIntervalSeconds { get; init; } = 14_400;

    public int ClubIncentiveMultiplier { get; init; } = 1;

    public int MoreGamesAmountPerInstall { get; init; } = 20;

    /// <summary>Its levels bring <see cref="LevelPerks"/>.</summary>
    public bool HasLevelPerks { get; init; }

    public decimal ThrottleAt(int level)
    {
        var band = Throttles.Count - 1;
        while (band > 0 && Throttles[band].Level > level) band--;
        return Throttles[band].Share;
    }
}
