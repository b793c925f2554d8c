/*
 * Holds the tables of a three-reel, one-line game in which 2x can stand for any symbol but a
 * blank, and doubles the win. Payouts also decides about respins: the rows for two fe carry the
 * trigger that SimpleRespinFeature counts, while the row for three fe pays 25 and grants none. A
 * respin is judged by the same rows, so it can win another.
 */
namespace Brightwin.Machines;

/// <summary>A doubling wild that pays by itself; two theme symbols give a respin.</summary>
sealed class ZirEdaGame : FactoryGame
{
    const int Blank = 1, Bar1 = 2, Bar2 = 4, Bar3 = 8, BarSeven = 16, Red = 32, Theme = 64, X2 = 128;
    const int Any = Blank | Bar1 | Bar2 | Bar3 | BarSeven | Red | Theme | X2;
    /// <summary>
    /// Leaves out Theme and X2, since fe fe 2x already counts as three fe and pays 25 x 2 = 50.
    /// Blank is included, so fe fe bl still pays 5 and respins.
    /// </summary>
    const int Plain = Blank | Bar1 | Bar2 | Bar3 | BarSeven | Red;
    const int Bars = Bar1 | Bar2 | Bar3;

    public override decimal TableRTP => 0.963m;

    public override ZidazirSymbol[] Symbols { get; } =
    [
        new("bl", Blank), new("1b", Bar1), new("2b", Bar2), new("3b", Bar3), new("7b", BarSeven), new("r7", Red),
        new("fe", Theme), new("2x", X2, 2),
    ];

    /// <summary>
    /// The last three rows accept anything beside a 2x, so they must stay last: r7 2x r7 pays 20 x
    /// 2 = 40, but would get just 1 x 2 = 2 from them. Three 2x pay a flat 200, with the multiplier
    /// off.
    /// </summary>
    public override ZidazirPayout[] Payouts { get; } =
    [
        new("2x 2x 2x", 200, ThreeOf(X2)) { useMultiplier = false },
        new("fe fe fe", 25, ThreeOf(Theme | X2)),
        new("fe fe any", 5, [Theme, Theme, Plain]) { trigger = ZidazirFeatureType.SimpleRespin },
        new("fe any fe", 5, [Theme, Plain, Theme]) { trigger = ZidazirFeatureType.SimpleRespin },
        new("any fe fe", 5, [Plain, Theme, Theme]) { trigger = ZidazirFeatureType.SimpleRespin },
        new("7 7 7", 20, ThreeOf(Red | X2)),
        new("bar7 bar7 bar7", 15, ThreeOf(BarSeven | X2)),
        new("any7 any7 any7", 10, ThreeOf(BarSeven | Red | X2)),
        new("3bar 3bar 3bar", 7, ThreeOf(Bar3 | X2)),
        new("2bar 2bar 2bar", 6, ThreeOf(Bar2 | X2)),
        new("1bar 1bar 1bar", 5, ThreeOf(Bar1 | X2)),
        new("any combo of 1bar and bar7", 3, ThreeOf(Bar1 | BarSeven | X2)),
        new("any combo of 1bar, 2bar, 3bar and bar7", 1, ThreeOf(BarSeven | X2 | Bars)),
        new("2x any any", 1, [X2, Any, Any]),
        new("any 2x any", 1, [Any, X2, Any]),
        new("any any 2x", 1, [Any, Any, X2]),
    ];

    /// <summary>
    /// These show what the player gets: 2x:an:an says 2 where its row in Payouts has 1, because the
    /// 2x doubles its own win.
    /// </summary>
    public override string[] ShownPays =>
    [
        "2x:2x:2x:200", "fe:fe:fe:25", "r7:r7:r7:20", "7b:7b:7b:15", "r7:7b:r7:10:ANY", "3b:3b:3b:7", "2b:2b:2b:6",
        "1b:1b:1b:5", "fe:fe:an:5:ANY", "1b:7b:1b:3:ANY", "2x:an:an:2:ANY", "3b:2b:1b:1:ANY",
    ];

    public override (string Symbol, string TextKey)[] InShort =>
        [("fe", "reel_zirEda_fe_info"), ("2x", "reel_zirEda_2x_info")];

    /// <summary>
    /// MakeReel reads each entry by position, a code of two characters, a space and a count, and
    /// throws if Symbols lacks the code.
    /// </summary>
    protected override (string, string?)[] Reels =>
    [
        ("bl 16, 1b 8, 2b 7, 3b 7, 7b 6, r7 4, fe 4, 2x 2",
            "2b 1b bl 1b 2b 3b bl fe 7b 3b bl r7 7b bl r7 fe bl 1b 3b bl 2x 1b bl 3b fe bl 2b 2x fe 7b bl 2b 7b r7 bl 7b 1b bl 1b r7 bl 7b 1b bl 3b 1b 2b bl 2b 3b bl 3b 2b bl"),
        ("bl 15, 1b 6, 2b 6, 3b 6, 7b 6, r7 7, fe 3, 2x 2",
            "1b 2b bl 3b 7b fe 1b 3b bl 2b 7b r7 bl r7 3b bl 1b 3b bl r7 fe bl 2x 2b bl fe 7b bl 7b 2b bl r7 3b bl 7b r7 bl 2b 1b bl 1b r7 7b bl 2b 1b bl 2x 3b r7 bl"),
        ("bl 16, 1b 6, 2b 6, 3b 6, 7b 6, r7 4, fe 4, 2x 2",
            "2b 1b bl 3b r7 bl 1b r7 bl 3b 2b bl 3b r7 bl 3b 1b bl 1b 2b bl 7b 2b bl 3b bl fe r7 bl 1b 7b fe 2x 7b bl 2b 1b bl 3b 7b bl 2x 7b bl 2b fe bl 7b fe bl"),
    ];

    public override ZidazirFeature MakeFeature(ZidazirFactorySlotMachine machine) => new SimpleRespinFeature(machine);
}
