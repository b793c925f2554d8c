namespace Brightwin;

/// <summary>The scale of one game's economy: what a player starts with, can bet and needs for a level.</summary>
public sealed record EconomyFlavour(decimal InitialCredits, BetLadder Ladder, ExperienceCurve Curve)
{
    /// <summary>Takes the place of the curve while the server asks for the second version.</summary>
    public ExperienceCurve? SecondCurve { get; init; }

    /// <summary>From which level on one gain may add at most which share of the level's need.</summary>
    public IReadOnlyList<(int Level, decimal Share)> Throttles { get; init; } = [(1, 0.117m)];

    /// <summary>Credits of the timed bonus, and the seconds between two.</summary>
    public int PeriodicCreditBonus { get; init; }

    public int PeriodicIntervalSeconds { get; init; } = 14_400;

    public int KeyDropRate { get; init; } = 2;

    /// <summary>What a mini-game's win of 1 is worth outside a spin.</summary>
    public decimal IndependentMinigameValue { get; init; } = 1;

    /// <summary>So many times the built-in table of the economy's own bonus wheel; 0 = it has none.</summary>
    public int BonusWheelScale { get; init; }

    /// <summary>The window of a level tells of a higher bet that it has opened.</summary>
    public bool ShowsNewBets { get; init; } = true;

    /// <summary>Credits of the first level's bonus, what each further one adds, and the most that one can be.</summary>
    public (decimal Initial, decimal Increment, decimal Max) LevelupBonus { get; init; } = (25_000, 1_000, 500_000);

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
