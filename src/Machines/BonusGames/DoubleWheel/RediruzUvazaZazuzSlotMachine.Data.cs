/*
 * Supplies the numbers by which the machine draws and pays. A roller returns a position, not a
 * prize, so its weights must stay in step with the list that is looked up: SymbolValues for bonus
 * symbols, outerWheelValues and innerWheelValues for the wheels. SymbolValues also numbers the
 * drums of the free spin screen, which stop lowest first only while it ascends. InitMachineData
 * hands the rest, such as lines, pays and strips, to the fields of the base class.
 */
namespace Brightwin.Machines;

/// <summary>Lines, pays, strips and the weights of all draws.</summary>
public sealed partial class RediruzUvazaZazuzSlotMachine
{
    /// <summary>The free spins that a bonus symbol can be worth.</summary>
    public static readonly IReadOnlyList<int> SymbolValues = [1, 2, 3, 5, 7, 10];

    /// <summary>The table of values for 3, 4, ... bonus symbols.</summary>
    readonly int[] fgSymbolValueWeightTable = [5, 4, 3, 2, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 5];

    /// <summary>Three groups of six tables; each draws an index into <see cref="SymbolValues"/>.</summary>
    readonly RandomSet[][] fgSymbolValueRollers =
    [
        Tables([750, 210, 30, 8, 1, 1], [60, 33, 4, 1, 1, 1], [50, 30, 10, 8, 1, 1], [40, 32, 20, 5, 2, 1], [20, 50, 20, 7, 2, 1], [20, 30, 20, 20, 5, 5]),
        Tables([[40, 30, 20, 7, 2, 1], .. Enumerable.Repeat<int[]>([30, 35, 22, 10, 2, 1], 4), [15, 20, 30, 20, 10, 5]]),
        Tables([[15, 25, 20, 20, 10, 10], .. Enumerable.Repeat<int[]>([10, 20, 30, 20, 10, 10], 4), [2, 2, 2, 2, 2, 90]]),
    ];

    /// <summary>
    /// The weights total 10,000,000, and the four segments of value 0 hold 5,000,000 of them, so
    /// half of the turns lead on to the inner wheel.
    /// </summary>
    readonly RandomSet outerWheelRoller = Odds.From(0, 3_250_000, 1_250_000, 500_000, 1_250_000, 250_000, 1_250_000, 1_000_000, 1_250_000);
    /// <summary>
    /// Of a total of 5,000,000 the single Grand segment has 5,200, about 0.1 percent, and the four
    /// Mini segments together have 4,366,500, about 87 percent.
    /// </summary>
    readonly RandomSet innerWheelRoller = Odds.From(0, 5200, 1_091_625, 288_550, 1_091_625, 51_200, 1_091_625, 288_550, 1_091_625);

    /// <summary>Prizes in bets per line; 0 leads to the inner wheel.</summary>
    public IReadOnlyList<int> outerWheelValues { get; } = [100, 0, 150, 0, 200, 0, 120, 0];

    /// <summary>The pot of each segment, from 0 for the Mini to 3 for the Grand.</summary>
    public IReadOnlyList<int> innerWheelValues { get; } = [3, 0, 1, 0, 2, 0, 1, 0];

    /// <summary>
    /// Weights count only in proportion to their own table, so totals may differ: the very first
    /// table adds up to 1000, the others to 100.
    /// </summary>
    static RandomSet[] Tables(params int[][] weights) => [.. weights.Select(weights => Odds.From(0, weights))];

    protected override void InitMachineData()
    {
        type = MachineType.RediruzUvazaZazuz;
        numberOfReels = Reels;
        numberOfRows = Rows;
        // Used in two ways by TallyFreespinFeature: as the number of reels from the left that must
        // hold a bonus symbol, and as the offset into fgSymbolValueWeightTable. Its 18 entries
        // serve counts of 3 to 20, a full board, so a change here needs a table of another length.
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 6;
        hitrateAvg = 0.4478m;
        freespinHitrate = 58.88m;
        freespinRTP = 0.3417m;
        bigWinSmallFactor = bigWinMediumFactor = bigWinLargeFactor = 100_000;
        freespinSymbolInfo = "Trigger Freespins\n* first 3 reels have 1+ symbol each";
        minigameSymbolInfo = "Trigger Double Wheels\n* get all jackpot symbol overlays";
        feature3Info = "Force Jackpot\n* make double-wheels feature\nland on jackpot";
        feature4Info = "Retrigger Freespins\n* first 3 reels have 1+ symbol each";
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01", "00"];
        // Each group of five digits is a line, one row from 0 to 3 for each reel: 01210 goes down
        // to row 2 and back up. The space that ends each piece keeps its last line apart from the
        // next piece's first.
        lineStrings = Lines("00000 11111 22222 33333 01210 12321 21012 32123 01010 32323 10101 12121 21212 23232 01110 10001 12221 21112 23332 32223 "
            + "00100 11011 11211 22122 22322 33233 01232 10123 23210 32101 00010 11101 11121 22212 22232 33323 00012 33321 00111 33222 "
            + "01000 10111 12111 21222 23222 32333 00110 01100 32233 33223 00200 00300 11311 22022 33133 33033 03030 30303 02020 13131 "
            + "20202 31313 03330 30003 02220 13331 20002 31113 00122 11233 22100 33211 01310 32023 02320 31013 02120 31213 13031 20302 "
            + "03230 13231 20102 30103 03130 30203 12021 21312 10201 23132 10301 23032 12101 10121 21232 23212 12333 21000 10011 23322");
        // Pays start at two of a symbol. Four numbers reach five reels, while the bonus row has
        // nineteen because its symbols are counted by cell, up to 20.
        payoutData = Pays(
            "00 01: 0 1 6 11",
            "02: 0 2 7 12",
            "03: 0 3 8 13",
            "04: 0 4 9 14",
            "05: 0 5 10 15",
            "06 07: 1 8 15 30",
            "08 09: 1 10 20 40",
            "10: 2 15 25 50",
            "wi bl jp: 0 0 0 0",
            "bo: 0 1 1 1 1 1 1 1 2 2 2 3 3 4 5 6 7 8 10");
        // The order matters: five strips for the main game, five for free spins, then five for the
        // coin overlay, which is read from index 10 on. All four rows show coins at 20 of 40 stops
        // on the first three overlay strips, 16 of 40 on the fourth and 8 of 20 on the fifth.
        // Multiplied, that is 0.02, a full board in about one of fifty main spins, so changing one
        // run of jp shifts how often the wheels turn.
        reelsData = Strips(
            "09*4 08*4 07*4 06*4 10*8 05*4 09*4 04*4 08*4 03*4 07*4 02*4 06*4 01*4 bo*20 00*4 10*10 06*4 07*4",
            "08*4 07*4 06*4 09*4 10*8 wi*4 07*4 wi 06*4 wi 09*4 wi 08*4 wi 00*4 wi 06*4 wi 01*4 wi 08*4 wi 02*4 wi 07*4 wi 03*4 wi 09*4 wi 04*4 bo*23 05*4 wi*4 10*9",
            "06*4 09*4 08*4 07*4 10*8 wi*4 09*4 wi 05*4 08*4 wi 04*4 wi 07*4 wi 06*4 02*4 wi 07*4 wi 01*4 wi 06*4 wi 05*4 wi 09*4 00*4 wi 08*4 03*4 bo*20 02*4 wi*4 10*4",
            "07*4 06*4 09*4 08*4 10*8 wi*4 09*4 03*4 08*4 wi 04*4 07*4 wi 05*4 06*4 wi 02*4 08*4 01*4 wi 06*4 00*4 wi 09*4 04*4 wi 07*4 05*4 bo*20 03*4 wi*4 10*4",
            "10*4 09*4 08*4 07*4 06*4 10*8 wi*4 08*4 wi 04*4 07*4 wi 06*4 05*4 wi 09*4 03*4 wi 07*4 01*4 wi 08*4 05*4 wi 09*4 02*4 wi 06*4 00*4 bo*20 04*4 wi*4 10*4",
            "09*4 08*4 07*4 06*4 05*4 09*4 04*4 08*4 03*4 07*4 02*4 06*4 01*4 bo*20 00*4 10*28 06*4 07*4",
            "08*4 07*4 06*4 09*4 07*4 wi 06*4 wi 09*4 wi 08*4 wi 00*4 wi 06*4 wi 01*4 wi 08*4 wi 02*4 wi 07*4 wi 03*4 wi 09*4 wi 04*4 bo*23 05*4 wi*4 10*27 wi*4",
            "06*4 09*4 08*4 07*4 09*4 wi 05*4 08*4 wi 04*4 wi 07*4 wi 06*4 02*4 wi 07*4 wi 01*4 wi 06*4 wi 05*4 wi 09*4 00*4 wi 08*4 03*4 bo*20 02*4 wi*4 10*22 wi*4",
            "07*4 06*4 09*4 08*4 09*4 03*4 08*4 wi 04*4 07*4 wi 05*4 06*4 wi 02*4 08*4 01*4 wi 06*4 00*4 wi 09*4 04*4 wi 07*4 05*4 bo*20 03*4 wi*4 10*22 wi*4",
            "wi*4 09*4 08*4 07*4 06*4 08*4 wi 04*4 07*4 wi 06*4 05*4 wi 09*4 03*4 wi 07*4 01*4 wi 08*4 05*4 wi 09*4 02*4 wi 06*4 00*4 bo*20 04*4 wi*4 10*26",
            "bl*4 jp*23 bl*13",
            "bl*4 jp*23 bl*13",
            "bl*4 jp*23 bl*13",
            "bl*4 jp*19 bl*17",
            "bl*4 jp*11 bl*5");
    }
}
