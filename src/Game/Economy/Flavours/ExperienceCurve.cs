using System.Collections.Concurrent;

namespace Brightwin;

/// <summary>The experience needed within each level, given by how much more each level asks than the one before.</summary>
public sealed class ExperienceCurve
{
    /// <summary>From this level on every curve grows evenly.</summary>
    const int LastWorkedOut = 1_000;

    const decimal K = 1_000, M = 1_000_000;

    /// <summary>The levels on the way to which curve V grows.</summary>
    static readonly IReadOnlyList<int> LevelGet1250000 =
    [
        11, 17, 22, 26, 31, 35, 39, 44, 47, 52, 57, 61, 66, 70, 75, 81, 87, 92, 98, 103, 109,
        114, 119, 124, 144, 168, 190, 213, 234, 256, 277, 297, 317, 337, 356, 375, 393, 411, 429, 447, 464, 481,
        498, 514, 530, 546, 562, 577, 592, 607, 622, 637, 651, 665, 679, 693, 706, 719, 733, 746, 758, 771, 784,
        796, 808, 820, 832, 844, 855, 867, 878, 890, 901, 912, 923, 933, 944, 954, 965, 975, 985, 996,
    ];

    static readonly ConcurrentDictionary<(decimal Scale, decimal SecondLevel), ExperienceCurve> families = new();

    readonly decimal[] needs = new decimal[LastWorkedOut + 1];

    ExperienceCurve(Func<int, decimal> growthAt)
    {
        for (var level = 1; level <= LastWorkedOut; level++) needs[level] = needs[level - 1] + growthAt(level);
    }

    public static ExperienceCurve BuiltIn { get; } = new(Bands(
        (1, 100), (2, 150), (3, 250), (5, 500), (10, 1 * K), (25, 2 * K), (50, 3 * K), (75, 4 * K), (100, 5 * K)));

    public static ExperienceCurve B { get; } = new(Bands(
        (1, 200 * K), (3, 400 * K), (4, 800 * K), (5, 1_520 * K), (6, 1_200 * K), (10, 2_720 * K), (11, 1_400 * K),
        (23, 2_800 * K), (25, 7_920 * K), (26, 3_200 * K), (34, 5_600 * K), (50, 28_520 * K), (51, 9 * M),
        (75, 59_520 * K), (76, 15 * M), (100, 20 * M)));

    public static ExperienceCurve C { get; } = new(Bands(
        (1, 2_500 * K), (2, 0), (3, 2_500 * K), (4, 7_500 * K), (5, 12_500 * K), (7, 37_500 * K), (8, 50 * M), (9, 75 * M),
        (12, 125 * M), (14, 175 * M), (15, 200 * M), (17, 150 * M), (18, 100 * M), (24, 200 * M), (35, 350 * M),
        (50, 500 * M), (75, 750 * M), (100, 1_000 * M)));

    /// <summary>After the fifth level it grows at every fourth only.</summary>
    public static ExperienceCurve G { get; } = new(Only(level => level <= 5 || level % 4 == 1, Bands(
        (1, 200 * K), (3, 400 * K), (4, 800 * K), (5, 1 * M), (29, 1_125 * K), (49, 1_250 * K), (69, 1_375 * K),
        (89, 1_500 * K), (109, 1_750 * K), (129, 2 * M), (149, 2_500 * K), (998, 0))));

    /// <summary>Nearly flat: it ends at 125 million.</summary>
    public static ExperienceCurve V { get; } = new(Only(level => level <= 7 || LevelGet1250000.Contains(level + 1), Bands(
        (1, 5 * M), (3, 2_500 * K), (8, 1_250 * K))));

    /// <summary>The family's curve whose second level asks the same as the first.</summary>
    public static ExperienceCurve FamilySet(decimal scale) => Family(scale, secondLevel: 0);

    /// <summary>The family's curve that doubles at each of its first levels.</summary>
    public static ExperienceCurve FamilyAdditive(decimal scale) => Family(scale, secondLevel: 2 * M);

    /// <summary>Experience that leads from a level to the next.</summary>
    public decimal NeedAt(int level) => KestrelsoftUtils.ExtendIntegerTable(needs, Math.Max(level, 0));

    static ExperienceCurve Family(decimal scale, decimal secondLevel) => families.GetOrAdd((scale, secondLevel), static family =>
    {
        var (scale, secondLevel) = family;
        var growth = Bands(
            (1, 2 * M), (2, secondLevel), (3, 4 * M), (4, 8 * M), (5, 10 * M), (23, 20 * M), (34, 35 * M), (50, 50 * M),
            (75, 75 * M), (100, 100 * M));
        return new(level => decimal.Truncate(growth(level) * scale));
    });

    /// <summary>Each growth holds from its level up to the next one named.</summary>
    static Func<int, decimal> Bands(params (int From, decimal Growth)[] bands) =>
        level => bands[Array.FindLastIndex(bands, band => band.From <= level)].Growth;

    static Func<int, decimal> Only(Func<int, bool> grows, Func<int, decimal> growth) => level => grows(level) ? growth(level) : 0;
}
