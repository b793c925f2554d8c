namespace Brightwin;

/// <summary>What levels bring beside their reward in an economy with perks. From the second level on they repeat in a cycle.</summary>
static class LevelPerks
{
    public const int DoubleExperienceSpins = 20;

    const int FirstLevel = 2, Cycle = 30;

    /// <summary>Doubles the experience in the first cycle only.</summary>
    const int ExtraDoubleLevel = 12;

    static readonly IReadOnlyList<int> doublePlaces = [4, 14, 24];

    public static bool DoublesExperience(int level) => level == ExtraDoubleLevel || doublePlaces.Contains((level - FirstLevel) % Cycle);
}
