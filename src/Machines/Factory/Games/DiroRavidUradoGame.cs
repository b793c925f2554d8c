/*
 * Holds the tables of a one-line game in which three reels make the combination and the fourth
 * decides what becomes of it. Payouts makes two rows of each entry in Combinations: one that pays
 * beside a multiplier, and one that pays nothing beside a blank but carries the SecondChance
 * trigger. SecondChanceFeature sees that trigger, holds the first three reels and spins the fourth
 * again. Each symbol has a bit of its own, so a mask can name several for one reel.
 */
namespace Brightwin.Machines;

/// <summary>A fourth reel multiplies every win, and spins once more when it shows a blank.</summary>
sealed class DiroRavidUradoGame : FactoryGame
{
    const int Blank = 2048, Bar1 = 1, Bar2 = 2, Bar3 = 4, BarSeven = 8, Blue = 16, White = 32, Red = 64, X2 = 128,
        X4 = 256, X10 = 512, X25 = 1024;
    const int Multipliers = X2 | X4 | X10 | X25;
    /// <summary>
    /// Leaves out Blank as well as Red, so two red sevens and a blank pay nothing.
    /// </summary>
    const int NotRed = Bar1 | Bar2 | Bar3 | BarSeven | Blue | White;
    const int Sevens = BarSeven | Blue | White | Red;
    const int Bars = Bar1 | Bar2 | Bar3;

    public override string Lines => "0000";

    /// <summary>
    /// The last number is the multiplier: the symbol coded 5x carries 10, and fe 25.
    /// </summary>
    public override ZidazirSymbol[] Symbols { get; } =
    [
        new("bl", Blank), new("1b", Bar1), new("2b", Bar2), new("3b", Bar3), new("7b", BarSeven), new("u7", Blue),
        new("w7", White), new("r7", Red), new("2x", X2, 2), new("4x", X4, 4), new("5x", X10, 10), new("fe", X25, 25),
    ];

    /// <summary>
    /// Three r7 with a 4x pay 25 x 4 = 100. With a blank they match a row of the second set, and
    /// the respin is judged by the same table: a multiplier now pays, while another blank ends it,
    /// because the feature is already running.
    /// </summary>
    public override ZidazirPayout[] Payouts { get; } =
    [
        .. Combinations.Select(row => row with { pattern = [.. row.pattern, Multipliers] }),
        .. Combinations.Select(row => row with { pattern = [.. row.pattern, Blank], value = 0, trigger = ZidazirFeatureType.SecondChance }),
    ];

    /// <summary>What the first three reels must show.</summary>
    static ZidazirPayout[] Combinations =>
    [
        new("r7 r7 r7", 25, ThreeOf(Red)),
        new("w7 w7 w7", 10, ThreeOf(White)),
        new("b7 b7 b7", 7.5m, ThreeOf(Blue)),
        new("7b 7b 7b", 5, ThreeOf(BarSeven)),
        new("r7 r7 any", 4, [Red, Red, NotRed]),
        new("r7 any r7", 4, [Red, NotRed, Red]),
        new("any r7 r7", 4, [NotRed, Red, Red]),
        new("any7 any7 any7", 1, ThreeOf(Sevens)),
        new("3b 3b 3b", 4, ThreeOf(Bar3)),
        new("2b 2b 2b", 3, ThreeOf(Bar2)),
        new("1b 1b 1b", 2, ThreeOf(Bar1)),
        new("3 whites (white7 and 3bar)", 1, ThreeOf(Bar3 | White)),
        new("3 blues (blue7 and 2bar)", 1, ThreeOf(Bar2 | Blue)),
        new("3 somethings (7bar and 1bar)", 1, ThreeOf(Bar1 | BarSeven)),
        new("anybar anybar anybar", 0.5m, ThreeOf(BarSeven | Bars)),
    ];

    public override string[] ShownPays =>
    [
        "r7:r7:r7:25", "w7:w7:w7:10", "u7:u7:u7:7.5", "7b:7b:7b:5", "r7:r7:an:4:ANY", "3b:3b:3b:4", "2b:2b:2b:3",
        "1b:1b:1b:2", "r7:w7:u7:1:ANY", "3b:w7:3b:1:ANY", "2b:u7:2b:1:ANY", "1b:7b:1b:1:ANY", "3b:2b:1b:0.5:ANY",
    ];

    public override (string Symbol, string TextKey)[] InShort =>
        [("fe", "reel_diroRavidUrado_fe_info"), ("r7", "reel_diroRavidUrado_topsymbl_info"), (SymbolTransitionInfo.AdditionalInfo, "reel_diroRavidUrado_addinfo")];

    public override IReadOnlyDictionary<string, int[]> PayoutData => new Dictionary<string, int[]>
    {
        ["bl"] = [0, 0], ["1b"] = [0, 1], ["2b"] = [0, 2], ["3b"] = [0, 3],
        ["7b"] = [0, 5], ["u7"] = [0, 7], ["w7"] = [0, 10], ["r7"] = [0, 25],
    };

    /// <summary>
    /// On the fourth reel 21 of the 53 stops are blank. No strip order is given, so MakeReel adds
    /// the counts and doesn't call finalize.
    /// </summary>
    protected override (string, string?)[] Reels =>
    [
        ("bl 9, 1b 10, 2b 9, 3b 8, 7b 4, u7 3, w7 2, r7 2", null),
        ("bl 9, 1b 5, 2b 5, 3b 5, 7b 6, u7 12, w7 10, r7 4", null),
        ("bl 8, 1b 8, 2b 7, 3b 6, 7b 4, u7 3, w7 3, r7 2", null),
        ("bl 21, 2x 20, 4x 5, 5x 4, fe 3", null),
    ];

    public override ZidazirFeature MakeFeature(ZidazirFactorySlotMachine machine) => new SecondChanceFeature(machine);
}
