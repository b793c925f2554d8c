namespace Brightwin;

/// <summary>What levels bring beside their reward in an economy with perks. From the second level on they repeat in a cycle.</summary>
static class LevelPerks
{
    public const int DoubleExperienceSpins = 20;

    const int FirstLevel = 2, Cycle = 30;
    const int BonusRaise = 15;

    /// <summary>Doubles the experience in the first cycle only.</summary>
    const int ExtraDoubleLevel = 12;

    static readonly IReadOnlyList<int> bonusPlaces = [2, 13, 22], doublePlaces = [4, 14, 24];

    /// <summary>What all levels up to this one have added to the timed bonus.</summary>
    public static int TimedBonusRaise(int level)
    {
        var (cycles, place) = Math.DivRem(level - FirstLevel, Cycle);
        return BonusRaise * (cycles * bonusPlaces.Count + bonusPlaces.Count(raising => raising <= place));
    }

    public static bool DoublesExperience(int level) => level == ExtraDoubleLevel || doublePlaces.Contains((level - FirstLevel) % Cycle);

    /// <summary>A thousand for every ten levels, from one to ten thousand.</summary>
    public static decimal MinigameValue(int level) => 1_000 * Math.Clamp(level / 10, 1, 10);
}
