/*
 * Holds the tables of a three-reel, one-line game whose wilds are 2x on the first reel, 3x on the
 * second and 4x on the third. Payouts judges the line, and RewindFeature then asks only whether
 * something was won, so no symbol or row here needs a trigger. If the feature comes, the reels
 * make a whole turn back to the same stops, one to three times.
 */
namespace Brightwin.Machines;

/// <summary>One multiplier wild a reel; any win may rewind and pay again.</summary>
sealed class VidavuzovOdurorGame : FactoryGame
{
    const int Blank = 1, Bar1 = 2, Bar2 = 4, Bar3 = 8, BarSeven = 16, Blue = 32, White = 64, X2 = 128, X3 = 256, X4 = 512;
    const int Wilds = X2 | X3 | X4;
    /// <summary>
    /// BarSeven counts as a seven and also mixes with the bars: 7b 7b u7 pays 7, and 7b 1b 3b pays
    /// 1.
    /// </summary>
    const int Sevens = BarSeven | Blue | White;
    const int Bars = Bar1 | Bar2 | Bar3;

    public override decimal TableRTP => 0.973m;

    public override string ForcedFeatureInfo => "rewind feature\n* chance to trigger on any win\n* respin 1/2/3 times";

    public override ZidazirSymbol[] Symbols { get; } =
    [
        new("bl", Blank), new("1b", Bar1), new("2b", Bar2), new("3b", Bar3), new("7b", BarSeven), new("u7", Blue),
        new("w7", White), new("2x", X2, 2), new("3x", X3, 3), new("4x", X4, 4),
    ];

    /// <summary>
    /// The one all-wild line must come first, or the next row would take it for three white sevens.
    /// The pays fall from row to row, so a wild counts as whatever pays best: 2x 7b u7 matches any7
    /// and pays 7 x 2 = 14.
    /// </summary>
    public override ZidazirPayout[] Payouts { get; } =
    [
        new("2x 3x 4x", 500, [X2, X3, X4]) { useMultiplier = false },
        new("white7 white7 white7", 20, ThreeOf(White | Wilds)),
        new("blue7 blue7 blue7", 12, ThreeOf(Blue | Wilds)),
        new("bar7 bar7 bar7", 10, ThreeOf(BarSeven | Wilds)),
        new("any7 any7 any7", 7, ThreeOf(Sevens | Wilds)),
        new("3bar 3bar 3bar", 5, ThreeOf(Bar3 | Wilds)),
        new("2bar 2bar 2bar", 3, ThreeOf(Bar2 | Wilds)),
        new("any combo of 1bar and bar7", 2, ThreeOf(Bar1 | BarSeven | Wilds)),
        new("any combo of 1bar, 2bar, 3bar and bar7", 1, ThreeOf(BarSeven | Bars | Wilds)),
    ];

    public override string[] ShownPays =>
    [
        "2x:3x:4x:500", "w7:w7:w7:20", "u7:u7:u7:12", "7b:7b:7b:10", "u7:7b:w7:7:ANY", "3b:3b:3b:5", "2b:2b:2b:3",
        "1b:1b:1b:2", "3b:2b:1b:1:ANY",
    ];

    public override (string Symbol, string TextKey)[] InShort =>
        [("4x", "reel_vidavuzovOduror_4x_info"), (SymbolTransitionInfo.AdditionalInfo, "reel_vidavuzovOduror_addinfo")];

    /// <summary>
    /// The first strip has two 2x, the others one 3x and one 4x, so 2 of the 48 x 46 x 43 = 94,944
    /// combinations of stops show the top line.
    /// </summary>
    protected override (string, string?)[] Reels =>
    [
        ("bl 13, 1b 8, 2b 7, 3b 7, 7b 6, u7 3, w7 2, 2x 2",
            "bl 1b 2b bl 1b 2b 7b bl 7b 1b 2x 3b 1b w7 3b bl 3b u7 2b 7b bl 1b bl 3b bl 1b bl 2x bl 3b bl u7 7b bl 3b 7b 1b bl w7 7b 2b bl 3b 2b u7 2b 1b 2b"),
        ("bl 12, 1b 6, 2b 6, 3b 6, 7b 6, u7 7, w7 2, 3x 1",
            "3b 1b w7 1b u7 2b bl 7b bl 7b 1b bl 1b 3b 1b 3b bl u7 3x u7 1b u7 bl u7 2b bl u7 bl 2b bl 7b 3b 2b bl 7b 3b 7b w7 bl 3b bl 2b bl u7 7b 2b"),
        ("bl 12, 1b 6, 2b 6, 3b 6, 7b 6, u7 4, w7 2, 4x 1",
            "7b 1b 7b bl 3b 2b 7b bl 2b bl 2b bl 3b bl 2b bl w7 bl 1b bl 1b bl 1b w7 7b 3b u7 3b bl u7 bl u7 3b 7b 1b 7b bl 2b 3b 4x 1b u7 2b"),
    ];

    public override ZidazirFeature MakeFeature(ZidazirFactorySlotMachine machine) => new RewindFeature(machine);
}
