/*
 * Supplies the tables and the feature from which ZidazirFactorySlotMachine.Build sets up a machine
 * with three reels and one line. The machine looks up each cell of the line in Symbols and takes
 * the first entry of Payouts whose masks all match. Each entry wants a wild on the last reel,
 * whose strip holds only blanks and wilds, so a line with a blank there pays nothing.
 */
namespace Brightwin.Machines;

/// <summary>The last reel completes and multiplies; a blank on the line may be nudged away.</summary>
sealed class ZuvuRedovoVeveGame : FactoryGame
{
    /// <summary>
    /// Each symbol has its own bit, so one mask can take several symbols. No payout takes Blank.
    /// </summary>
    const int Blank = 1, Bar1 = 2, Bar2 = 4, Bar3 = 8, Red = 16, Wild = 32, X2 = 64, X3 = 128, X4 = 256, X5 = 512;
    const int Wilds = Wild | X2 | X3 | X4 | X5;
    const int Bars = Bar1 | Bar2 | Bar3;

    public override int Rows => 3;

    public override string Lines => "111";

    /// <summary>
    /// More than the counts and Payouts give by themselves, 48452 / 66150 or about 0.73, as that
    /// calculation leaves the feature out.
    /// </summary>
    public override decimal ExpectedRTP => 0.9501m;

    public override decimal HitRate => 0.1306m;

    public override string ForcedFeatureInfo => "nudge feature\n* blanks have a chance to nudge\n* up or down";

    public override ZidazirSymbol[] Symbols { get; } =
    [
        new("bl", Blank, trigger: ZidazirFeatureType.ChanceNudge), new("1b", Bar1), new("2b", Bar2), new("3b", Bar3),
        new("r7", Red), new("wi", Wild), new("2x", X2, 2), new("3x", X3, 3), new("4x", X4, 4), new("5x", X5, 5),
    ];

    /// <summary>
    /// The order decides: wi wi 5x also fits 7 7 X and must stand before it to pay 1000. The lower
    /// entries multiply, so r7 wi 5x pays 7 * 1 * 5 = 35.
    /// </summary>
    public override ZidazirPayout[] Payouts { get; } =
    [
        new("wi wi 5x", 1000, [Wild, Wild, X5]) { useMultiplier = false },
        new("wi wi 4x", 400, [Wild, Wild, X4]) { useMultiplier = false },
        new("wi wi 3x", 300, [Wild, Wild, X3]) { useMultiplier = false },
        new("wi wi 2x", 200, [Wild, Wild, X2]) { useMultiplier = false },
        new("wi wi wi", 100, ThreeOf(Wild)) { useMultiplier = false },
        new("7 7 X", 7, [Red | Wilds, Red | Wilds, Wilds]),
        new("3bar 3bar X", 5, [Bar3 | Wilds, Bar3 | Wilds, Wilds]),
        new("2bar 2bar X", 3, [Bar2 | Wilds, Bar2 | Wilds, Wilds]),
        new("1bar 1bar X", 2, [Bar1 | Wilds, Bar1 | Wilds, Wilds]),
        new("anybar anybar X", 1, [Bars | Wilds, Bars | Wilds, Wilds]),
    ];

    /// <summary>
    /// Repeats the values of Payouts, with wi for any wild on the last reel; a changed pay must be
    /// changed in both.
    /// </summary>
    public override string[] ShownPays =>
    [
        "wi:wi:5x:1000", "wi:wi:4x:400", "wi:wi:3x:300", "wi:wi:2x:200", "wi:wi:wi:100", "r7:r7:wi:7", "3b:3b:wi:5",
        "2b:2b:wi:3", "1b:1b:wi:2", "3b:1b:wi:1:ANY",
    ];

    public override (string Symbol, string TextKey)[] InShort =>
        [(SlotMachine.SYMBOL_WILD, "reel_zuvuRedovoVeve_wi_info"), (SymbolTransitionInfo.AdditionalInfo, "reel_zuvuRedovoVeve_bl_info")];

    protected override (string, string?)[] Reels =>
    [
        ("bl 20, 1b 8, 2b 7, 3b 7, r7 6, wi 1",
            "1b bl wi 2b bl 3b 2b bl 3b 2b bl r7 bl 2b r7 bl r7 bl 3b 1b bl 1b bl r7 bl r7 bl 2b bl 2b bl 1b 3b bl 1b 3b bl 2b bl 3b 1b bl 1b bl 3b 1b bl r7 bl"),
        ("bl 19, 1b 7, 2b 6, 3b 6, r7 6, wi 1",
            "bl 2b 1b bl 3b bl 2b 3b bl r7 bl r7 bl 2b bl 2b r7 bl 3b r7 bl r7 bl 1b bl r7 bl 2b 3b bl 1b bl 1b bl 1b bl 2b bl 3b wi bl 1b 2b bl 1b"),
        ("bl 13, wi 7, 2x 4, 3x 3, 4x 2, 5x 1",
            "bl wi bl 4x wi bl 3x bl 3x wi bl wi bl wi bl 3x bl 2x 4x bl 2x bl wi bl wi bl 2x 5x bl wi"),
    ];

    public override ZidazirFeature MakeFeature(ZidazirFactorySlotMachine machine) => new ChanceNudgeFeature(machine);
}
