/*
 * Holds the numbers the game runs on: reel strips, lines, pays, and the tables prizes are drawn
 * from. Table entries are prize numbers, not amounts: the tally and pick methods look them up in
 * collectPrizes or prizePickPrizeList and multiply by the play price, or take them for a prize of
 * the ladder. Rollers pick the rows, and bags the columns of the cash symbol tables.
 * InitMachineData sets strips, lines and pays, and PrepMachine resets the bags with each paid
 * spin.
 */
namespace Brightwin.Machines;

/// <summary>Its strips, pays and prize tables.</summary>
public sealed partial class ZuveRizudozaroSlotMachine
{
    /// <summary>Numbers of the prizes that are no multiple of the price: on cash symbols, and in the pick.</summary>
    const int MiniIndex = 9, MinorIndex = 10, MajorIndex = 11, MajorPick = 8, GrandPick = 9;

    /// <summary>What the numbers in the tables pay, in play prices.</summary>
    readonly int[] collectPrizes = [1, 2, 3, 4, 5, 10, 15, 20, 50], prizePickPrizeList = [1, 2, 3, 4, 5, 8, 10, 20];

    /// <summary>The three tables of cash symbols have a row for each prize level.</summary>
    readonly int[][] silverPrizeTable = SilverPrizes;

    /// <summary>
    /// For stars that land in respins. Up to level 8 the rows are those of the silver coins; from 9
    /// on, the last of the 20 columns is the Major, which a silver bag has only once in 120 draws.
    /// </summary>
    readonly int[][] respinGoldPrizeTable =
    [
        .. SilverPrizes[..9],
        [0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 7, 11],
        [0, 0, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 3, 3, 4, 5, 6, 7, 8, 11],
        [0, 1, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 7, 8, 11],
    ];

    /// <summary>
    /// For stars that land outside respins. At level 3 the row 5, 6, 7, 8, 9 means 10, 15, 20 and
    /// 50 play prices and the Mini. A coin turned into a star draws nothing here, as it keeps its
    /// own prize.
    /// </summary>
    readonly int[][] normalSpinGoldPrizeTable =
    [
        [6, 7, 7, 7, 7], [6, 6, 7, 7, 8], [7, 7, 7, 8, 8], [5, 6, 7, 8, 9],
        [5, 5, 8, 8, 9], [5, 8, 8, 8, 9], [5, 6, 7, 8, 10], [5, 5, 8, 8, 10],
        [5, 8, 8, 8, 10], [6, 7, 7, 7, 7], [6, 6, 7, 7, 8], [7, 7, 7, 8, 8],
    ];

    /// <summary>
    /// Here 0 to 7 are places in prizePickPrizeList, 8 is the Major and 9 the Grand. Row and column
    /// are drawn anew for each pick, so repeats in a row are chances: in row 1 the Major has one in
    /// ten.
    /// </summary>
    readonly int[][] prizePickPrizeTable =
    [
        [0, 0, 1, 1, 2, 3, 3, 4, 5, 6],
        [0, 0, 1, 1, 1, 2, 3, 4, 7, 8],
        [0, 1, 1, 2, 2, 3, 4, 7, 8, 8],
        [0, 1, 2, 3, 4, 4, 7, 8, 8, 8],
        [2, 3, 4, 5, 7, 8, 8, 8, 8, 8],
        [7, 7, 8, 8, 8, 8, 8, 8, 8, 8],
        [0, 1, 2, 2, 3, 3, 4, 5, 6, 9],
    ];

    /// <summary>For six coins and more: the chance of each, reel after reel, to become the star.</summary>
    readonly int[][] starWeights =
    [
        [2, 3, 10, 10, 25, 50],
        [2, 3, 10, 10, 25, 25, 25],
        [2, 3, 10, 10, 20, 20, 20, 15],
        [2, 3, 10, 10, 20, 20, 15, 10, 10],
        [2, 3, 5, 10, 20, 20, 20, 10, 5, 5],
        [2, 3, 5, 10, 20, 20, 15, 10, 5, 5, 5],
        [2, 3, 5, 10, 20, 20, 10, 10, 5, 5, 5, 5],
        [2, 3, 5, 10, 20, 20, 10, 5, 5, 5, 5, 5, 5],
        [2, 3, 5, 10, 20, 15, 10, 5, 5, 5, 5, 5, 5, 5],
        [2, 3, 5, 10, 20, 10, 10, 5, 5, 5, 5, 5, 5, 5, 5],
    ];

    /// <summary>
    /// The weights add up to 2,000,000, so level 3 comes in 75% of paid spins. The best named prize
    /// on silver coins goes by threes: none for levels 0 to 2, Mini for 3 to 5, Minor for 6 to 8,
    /// and Major for 9 to 11, which together come once in 400.
    /// </summary>
    readonly RandomSet prizeLevelRoller = Odds.Of(
        (0, 38_608), (1, 5791), (2, 5601), (3, 1_500_000), (4, 100_000), (5, 40_000),
        (6, 250_000), (7, 45_000), (8, 10_000), (9, 4000), (10, 500), (11, 500));

    /// <summary>
    /// The silver bag has 120 draws for rows of 20 columns, and TallyScatter takes the remainder:
    /// 39 and 119 both mean column 19, but from level 9 on 119 is the Major. Free spins and respins
    /// don't reset the bags; they draw on from what is left.
    /// </summary>
    [Remembered] RandomSet silverPrizeRoller = Columns(120), normalSpinGoldPrizeRoller = Columns(5), respinGoldPrizeRoller = Columns(20);
    /// <summary>
    /// Only rows 1 and 6 can come, 6 in 100 of 25,000 picks. Row 6 alone has the Grand, in one of
    /// ten places, so unforced picks find it once in 2500.
    /// </summary>
    readonly RandomSet prizePickRoller = Odds.Of((0, 0), (1, 24_900), (2, 0), (3, 0), (4, 0), (5, 0), (6, 100));

    /// <summary>0 is no bonus, 1 credits alone; the others add the <see cref="PrizeDisplay"/> of their number.</summary>
    readonly RandomSet expressPrizeRoller = Odds.Of((0, 998_300_000), (1, 1_371_389), (2, 150_000), (3, 125_000), (4, 52_996), (5, 615));
    readonly RandomSet expressCreditsRoller = Odds.Of((20, 57), (40, 33), (100, 8), (150, 1), (200, 1));

    static int[][] SilverPrizes =>
    [
        [0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 7],
        [0, 0, 0, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 4, 5, 6, 7, 8],
        [0, 1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 7, 8],
        [0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 7, 9, 9],
        [0, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 3, 3, 4, 5, 6, 7, 8, 9, 9],
        [0, 1, 2, 3, 3, 3, 4, 4, 4, 4, 4, 5, 5, 5, 6, 6, 7, 8, 9, 9],
        [0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 7, 9, 10],
        [0, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 4, 5, 6, 7, 8, 9, 9, 10],
        [0, 1, 2, 3, 3, 3, 4, 4, 4, 5, 5, 5, 5, 6, 6, 7, 8, 9, 10, 10],
        [0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 7],
        [0, 0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 2, 3, 3, 4, 5, 6, 7, 8],
        [0, 0, 1, 1, 2, 2, 3, 3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 7, 8],
    ];

    public override decimal tableRTP => 0.931m;

    protected override void InitMachineData()
    {
        type = MachineType.ZuveRizudozaro;
        numberOfReels = Reels;
        numberOfRows = Rows;
        alwaysShowAllWins = true;

        hitrateAvg = 0.4478m;
        freespinHitrate = 58.88m;
        freespinRTP = 0.3417m;
        // This is also the offset into starWeights: 6 coins read row 0, and 15 read row 9. With 5
        // here, a board of 15 coins would ask for row 10, which doesn't exist.
        minigameSymbolsToTrigger = 6;
        minigameHitrate = 85.33m;
        minigameRTP = 0.1271m;

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 6.5m;
        bigWinLargeFactor = 15;

        freespinSymbolInfo = "Trigger Freespins\n* 3+ symbols trigger 9 spins";
        minigameSymbolInfo = "Trigger Collect Feature\n* gold star triggers\n* also occasionally during freespins";
        feature3Info = "Force Collect Complete\n* force collect 15 stars";
        feature4Info = "Trigger express bonus";
        feature5Info = "Retrigger Freespins\n* 3+ symbols trigger 9 spins";

        lineStrings = Lines("11111 00000 22222 01210 21012 01010 21212 10101 12121 00100 22122 10201 12021 02220 20002 02020 20202 11011 11211 10001 12221 "
            + "01110 21112 00200 22022 00122 22100 12101 20102 02120 10121 00012 22210 01222 21000 01112 21110 01212 10012 12210 11012 11210 "
            + "00121 22101 10122 12100 01012 00001 22221 21111");

        payoutData = Pays(
            "02 03 04 05: 0 5 10 50",
            "06: 0 5 20 75",
            "07 08: 0 5 25 100",
            "09: 0 5 30 100",
            "10: 2 10 50 150",
            "wi: 0 0 0 0",
            "bo: 0 2 15 100",
            "sc mg: 0 0 0 0 0 0 0 0 0 0 0 0 0 0");

        // With its runs written out the block has 85 symbols, and 13 blocks end at 1105. So place
        // 1137, where the star goes in below, is offset 32 of the next block: its pair of sc,
        // which the star replaces. A block of another length needs another place.
        const string lastReel = "05 07 02 06 sc*3 03 07 06 08 03 07 06 09 04 08 02 bo 05 02 09 04 08 05 04 07 06 10 03 08 05 sc*2 02 09 06 03 07 04 10 06 08 "
            + "03 09 05 07 04 03 10 06 03 09 04 02 08 05 03 10 06 bo 02 08 05 04 09 03 10 06 07 04 10 06 02 07 05 08 03 05 bo 06 wi*4";
        const string lastFreeReel = "05 07 02 06 03 07 06 08 03 07 06 09 04 08 02 bo 05 02 09 04 08 05 04 07 06 10 03 08 05 02 09 06 03 07 04 10 06 08 03 09 05 07 "
            + "04 03 10 06 03 09 04 02 08 05 03 10 06 bo 02 08 05 04 09 03 10 06 07 04 10 06 02 07 05 08 03 05 bo 06 wi*14";
        const string respinReel = "09 05 10 04 08 02 07 05 03 mg 05 10 03 08 06";

        // Five strips for each value of currentReelData: paid spins, free spins, respins. The free
        // strips have no sc, so there only a star can start a collection; the respin strips have
        // neither sc nor bo, so they bring stars but no new coins or free spins.
        var strips = Strips(
            "bo 03 08 04 06 07 05 08 sc*2 02 03 09 04 07 06 10 07 06 08 04 02 10 08 04 09 03 07 04 09 05 bo 04 08 06 02 07 05 08 02 05 10 "
                + "03 09 02 07 05 03 sc*3 06 09 05 03 08 02 09 06 10 03 07 02 05",
            "04 10 07 06 bo 04 09 10 06 04 07 06 09 05 07 06 sc*3 06 07 02 04 10 07 06 10 05 07 04 bo 03 08 02 07 04 09 10 06 07 04 sc*2 "
                + "06 03 07 04 03 10 06 04 09 02 08 04 09 06 wi*7",
            "04 07 09 04 07 06 sc*2 05 09 06 07 02 10 08 06 09 04 bo 06 04 08 03 sc*3 04 10 06 bo 05 08 04 10 06 07 09 05 07 04 08 06 07 "
                + "04 09 02 04 07 06 10 03 07 04 08 05 06 wi*8",
            "04 03 08 07 05 04 08 05 09 06 sc*3 02 07 05 09 03 08 05 07 06 04 bo 02 07 04 09 06 08 05 07 06 sc*2 03 09 04 02 10 07 05 08 "
                + "03 10 04 07 02 bo 05 07 10 05 09 03 08 07 02 wi*6",
            Repeated(lastReel, 19),
            "bo 03 08 04 06 07 05 08 02 03 09 04 07 06 10 07 06 08 04 02 10 08 04 09 03 07 04 09 05 bo 04 08 06 02 07 05 08 02 05 10 03 09 "
                + "02 07 05 03 06 09 05 03 08 02 09 06 10 03 07 02 05",
            "04 10 07 06 bo 04 09 10 06 04 07 06 09 05 07 06 02 07 06 04 10 07 06 10 05 07 04 bo 03 08 02 07 04 09 10 06 04 07 06 03 07 04 "
                + "03 10 06 04 09 02 08 04 09 06 wi*12",
            "04 07 09 04 07 06 05 09 06 07 02 10 08 06 09 04 bo 06 04 08 03 04 10 06 bo 05 08 04 10 06 07 09 05 07 04 08 06 07 04 09 02 04 "
                + "07 06 10 03 07 04 08 05 06 wi*12",
            "04 03 08 07 05 04 08 05 09 06 02 07 05 09 03 08 05 07 06 04 bo 02 07 04 09 06 08 05 07 06 03 09 04 02 10 07 05 08 03 10 04 07 "
                + "02 bo 05 07 10 05 09 03 08 07 02 wi*12",
            Repeated(lastFreeReel, 13),
            respinReel, respinReel, respinReel, respinReel, respinReel);

        // the last reel is so long because it has one gold star only
        reelsData = strips
            .SetItem(Reels - 1, strips[Reels - 1].RemoveRange(1137, 2).Insert(1137, SYMBOL_MINIGAME))
            .SetItem(2 * Reels - 1, strips[2 * Reels - 1].Insert(839, SYMBOL_MINIGAME));
    }

    /// <summary>
    /// The space between blocks keeps the last run of one apart from the first symbol of the next:
    /// "wi*4" and "05" must not become "wi*405".
    /// </summary>
    static string Repeated(string block, int times) => string.Join(' ', Enumerable.Repeat(block, times));

    /// <summary>A bag from which no column comes twice until the next paid spin.</summary>
    static RandomSet Columns(int count)
    {
        var bag = new RandomSet();
        // Both ends belong to the range: a count of 5 gives 0 to 4, the places of a row of five.
        bag.addIntRange(0, count - 1);
        return bag;
    }
}
