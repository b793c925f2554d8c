/*
 * Holds the tables of a three-row, nine-line game with two sets of three strips. Three fe on a
 * line of the first set match the row that triggers LibertyFreespinsFeature, which then has the
 * free spins drawn from the second set. That set has a wild on each reel and no fe, so free spins
 * can't win further ones. When a wild has filled its reel, the feature has the nine lines judged
 * again by Payouts.
 */
namespace Brightwin.Machines;

/// <summary>Nine lines in three colours, and free spins in which wilds fill their reels and stay.</summary>
sealed class VudevazOdereGame : FactoryGame
{
    const int Blank = 256, Bar1 = 1, Bar2 = 2, Bar3 = 4, Blue = 8, White = 16, Red = 32, Wild = 64, FreeSpins = 128;
    const int Sevens = Blue | White | Red;
    const int Bars = Bar1 | Bar2 | Bar3;

    public override int Rows => 3;

    /// <summary>
    /// Each digit is the row, from 0, that the line crosses on that reel: 012 is a diagonal. A
    /// digit must stay below Rows.
    /// </summary>
    public override string Lines => "000 010 012 101 111 121 210 212 222";

    /// <summary>
    /// The wild has the bits of the bars and the sevens, and so can stand for them, but not those
    /// of FreeSpins or Blank: fe fe wi starts nothing.
    /// </summary>
    public override ZidazirSymbol[] Symbols { get; } =
    [
        new("bl", Blank), new("1b", Bar1), new("2b", Bar2), new("3b", Bar3), new("u7", Blue), new("w7", White),
        new("r7", Red), new("wi", Wild | Bars | Sevens), new("fe", FreeSpins),
    ];

    /// <summary>
    /// Wilds can match several rows, so the order matters: without their own row above it, three
    /// wilds would pay 10 as r7 w7 b7. That row and 3b 2b 1b hold only in the order written: 1b 2b
    /// 3b falls through to anybar and pays 1 instead of 5.
    /// </summary>
    public override ZidazirPayout[] Payouts { get; } =
    [
        new("fe fe fe", 0, ThreeOf(FreeSpins)) { trigger = ZidazirFeatureType.LibertyFreespins },
        new("wi wi wi", 20, ThreeOf(Wild)),
        new("r7 w7 b7", 10, [Red, White, Blue]),
        new("r7 r7 r7", 8, ThreeOf(Red)),
        new("w7 w7 w7", 7, ThreeOf(White)),
        new("b7 b7 b7", 5, ThreeOf(Blue)),
        new("any7 any7 any7", 2, ThreeOf(Sevens)),
        new("3b 2b 1b", 5, [Bar3, Bar2, Bar1]),
        new("3b 3b 3b", 4, ThreeOf(Bar3)),
        new("2b 2b 2b", 3, ThreeOf(Bar2)),
        new("1b 1b 1b", 2, ThreeOf(Bar1)),
        new("anybar anybar anybar", 1, ThreeOf(Bars)),
        new("all red", 1, ThreeOf(Bar3 | Red)),
        new("all white", 1, ThreeOf(Bar2 | White)),
        new("all blue", 1, ThreeOf(Bar1 | Blue)),
    ];

    public override string[] ShownPays =>
    [
        "wi:wi:wi:20", "r7:w7:u7:10", "r7:r7:r7:8", "w7:w7:w7:7", "3b:2b:1b:5", "u7:u7:u7:5", "3b:3b:3b:4", "2b:2b:2b:3",
        "w7:u7:r7:2:ANY", "1b:1b:1b:2", "1b:3b:2b:1:ANY", "3b:r7:3b:1:ANY", "2b:w7:2b:1:ANY", "1b:u7:1b:1:ANY",
    ];

    public override (string Symbol, string TextKey)[] InShort =>
        [(SlotMachine.SYMBOL_WILD, "all_wilds_info"), ("fe", "reel_vudevazOdere_fe_info"), (SlotMachine.SYMBOL_WILD, "reel_vudevazOdere_wi2_info")];

    /// <summary>
    /// The first three strips are set 0 and the last three set 1, the number that the feature's
    /// FreeSpinStrips selects, so their order must stay. The very first strip has no wild, so three
    /// wilds on a line need the second set.
    /// </summary>
    protected override (string, string?)[] Reels =>
    [
        ("bl 21, 1b 6, 2b 6, 3b 6, u7 3, w7 3, r7 3, fe 5",
            "3b r7 bl 3b 1b bl 3b bl 3b 2b bl 1b 3b bl 1b bl w7 bl 2b w7 bl 2b u7 bl r7 bl w7 fe bl 1b bl 1b u7 bl 2b bl fe 3b bl fe bl u7 1b bl 2b bl fe bl 2b fe bl r7 bl"),
        ("bl 21, 1b 3, 2b 3, 3b 3, u7 6, w7 6, r7 6, fe 6, wi 1",
            "w7 r7 bl u7 bl wi bl fe bl w7 r7 bl 1b bl u7 1b bl w7 3b bl 2b bl r7 fe bl w7 bl fe 3b bl u7 2b bl fe r7 bl fe w7 bl 2b fe bl 3b u7 bl r7 1b bl u7 bl w7 bl r7 u7 bl"),
        ("bl 21, 1b 6, 2b 6, 3b 6, u7 3, w7 3, r7 3, fe 6, wi 1",
            "fe w7 bl 3b 1b bl w7 bl 2b fe bl 1b 3b bl 1b bl 2b 3b bl 2b 1b bl fe w7 bl fe bl u7 bl 3b r7 bl 1b r7 bl wi fe bl u7 bl u7 r7 bl 1b bl 3b 2b bl 2b bl 2b bl fe 3b bl"),
        ("bl 22, 1b 6, 2b 6, 3b 6, u7 3, w7 3, r7 3, wi 1",
            "1b 3b bl 2b 3b bl 2b u7 bl r7 w7 bl r7 bl w7 bl 3b bl 2b bl 3b bl 2b bl 1b bl w7 bl 1b bl 1b bl 3b wi bl 3b bl r7 bl 1b bl 2b bl 2b bl u7 bl u7 1b bl"),
        ("bl 22, 1b 3, 2b 3, 3b 3, u7 6, w7 6, r7 6, wi 1",
            "w7 u7 bl r7 1b bl 3b bl 2b bl u7 3b bl w7 u7 bl w7 bl w7 bl 3b bl u7 bl u7 wi bl 2b bl r7 bl r7 bl r7 bl 1b bl 1b bl w7 bl w7 u7 bl r7 bl r7 bl 2b bl"),
        ("bl 21, 1b 6, 2b 6, 3b 6, u7 3, w7 3, r7 3, wi 1",
            "3b 1b bl 1b bl 1b bl r7 bl 2b bl 2b r7 bl w7 wi bl 2b u7 bl 2b w7 bl w7 bl 1b bl 3b 2b bl 3b bl 3b bl 2b 1b bl 3b bl 3b bl u7 bl 1b bl r7 bl u7 bl"),
    ];

    public override ZidazirFeature MakeFeature(ZidazirFactorySlotMachine machine) => new LibertyFreespinsFeature(machine);
}
