/*
 * Holds the tables of a three-reel, one-line game with wilds that multiply. The outer reels have
 * 2x as their one wild; the middle reel also has 3x, 4x, 8x and fe, the symbol that carries the
 * trigger of Respin2x3x4xFeature. Once the reels stop, that feature puts one of the four wilds in
 * the place of fe, has the line judged again by Payouts, and holds the reel unless it drew 8x.
 */
namespace Brightwin.Machines;

/// <summary>Multiplier wilds, and a symbol on the middle reel that becomes one and stays for respins.</summary>
sealed class RizOdodoravGame : FactoryGame
{
    const int Blank = 1, Bar1 = 2, Bar2 = 4, Bar3 = 8, BarSeven = 16, Red = 32, X2 = 64, X3 = 128, X4 = 256, X8 = 512,
        Mystery = 1024;
    const int Wilds = X2 | X3 | X4 | X8;
    const int Bars = Bar1 | Bar2 | Bar3;

    public override decimal TableRTP => 0.969m;

    /// <summary>
    /// No pattern includes Mystery, so a line with fe pays only after the symbol was turned: r7 fe
    /// r7 with a 4x pays 20 x 4 = 80.
    /// </summary>
    public override ZidazirSymbol[] Symbols { get; } =
    [
        new("bl", Blank), new("1b", Bar1), new("2b", Bar2), new("3b", Bar3), new("7b", BarSeven), new("r7", Red),
        new("2x", X2, 2), new("3x", X3, 3), new("4x", X4, 4), new("8x", X8, 8),
        new("fe", Mystery, trigger: ZidazirFeatureType.Respin2x3x4x),
    ];

    /// <summary>
    /// The all-wild lines stand first with the multiplier off: 2x 8x 2x pays a flat 500, but
    /// further down would pass for three sevens. As the outer wilds are 2x, these four rows cover
    /// every all-wild line. The pays fall from row to row, so the first match is also the best.
    /// </summary>
    public override ZidazirPayout[] Payouts { get; } =
    [
        new("2x 8x 2x", 500, [X2, X8, X2]) { useMultiplier = false },
        new("2x 4x 2x", 300, [X2, X4, X2]) { useMultiplier = false },
        new("2x 3x 2x", 200, [X2, X3, X2]) { useMultiplier = false },
        new("2x 2x 2x", 100, ThreeOf(X2)) { useMultiplier = false },
        new("7 7 7", 20, ThreeOf(Red | Wilds)),
        new("bar7 bar7 bar7", 10, ThreeOf(BarSeven | Wilds)),
        new("3bar 3bar 3bar", 5, ThreeOf(Bar3 | Wilds)),
        new("2bar 2bar 2bar", 3, ThreeOf(Bar2 | Wilds)),
        new("any combo of 1bar and bar7", 2, ThreeOf(Bar1 | BarSeven | Wilds)),
        new("any combo of 1bar, 2bar, 3bar and bar7", 1, ThreeOf(BarSeven | Bars | Wilds)),
    ];

    public override string[] ShownPays =>
    [
        "2x:8x:2x:500", "2x:4x:2x:300", "2x:3x:2x:200", "2x:2x:2x:100", "r7:r7:r7:20", "7b:7b:7b:10", "3b:3b:3b:5",
        "2b:2b:2b:3", "1b:1b:1b:2", "3b:2b:1b:1:ANY",
    ];

    public override (string Symbol, string TextKey)[] InShort =>
        [("8x", "reel_rizOdodorav_8x_info"), ("fe", "reel_rizOdodorav_fe_info")];

    /// <summary>
    /// The counts and the strip beside them describe the same reel, so change them together. The
    /// middle one has 69 stops, two of them fe.
    /// </summary>
    protected override (string, string?)[] Reels =>
    [
        ("bl 20, 1b 8, 2b 7, 3b 7, 7b 6, r7 3, 2x 2",
            "7b bl 3b bl 1b 2x bl r7 1b bl 7b 1b bl r7 bl 1b bl 3b 2x bl 7b 1b bl 2b 7b bl 3b bl r7 3b bl 2b bl 3b 2b bl 2b bl 7b 1b bl 2b 3b bl 7b 2b bl 1b 3b bl 1b 2b bl"),
        ("bl 30, 1b 6, 2b 6, 3b 6, 7b 6, r7 7, 2x 2, 3x 2, 4x 1, 8x 1, fe 2",
            "7b bl 7b bl 7b bl fe 3x bl 2b 3b bl 8x bl r7 bl 7b bl 2x bl 3x 2b bl 1b bl r7 bl r7 bl 4x bl fe r7 bl r7 bl 2b bl 2x 3b bl 1b 3b bl 7b bl 1b r7 bl 3b bl 1b bl r7 2b bl 2b 3b bl 1b bl 7b bl 1b bl 3b bl 2b bl"),
        ("bl 19, 1b 6, 2b 6, 3b 6, 7b 6, r7 4, 2x 2",
            "1b 7b bl 3b bl 3b 7b bl 2b r7 bl r7 3b bl 1b bl 2b bl r7 bl 7b bl 1b bl 3b bl r7 1b bl 1b bl 7b 2b bl 2x 2b bl 2x 7b bl 2b 1b bl 2b 3b bl 7b 3b bl"),
    ];

    public override ZidazirFeature MakeFeature(ZidazirFactorySlotMachine machine) => new Respin2x3x4xFeature(machine);
}
