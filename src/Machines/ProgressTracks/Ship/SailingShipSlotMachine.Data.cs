/*
 * Supplies the fixed figures that the rest of the class plays by: a board of five reels and three
 * rows, 25 lines, the pays, the reel strips and the rates of the features. The spin logic loops
 * over numberOfReels and numberOfRows and finds chests and spades by their symbol codes, so board,
 * strips and codes have to change together.
 */
namespace Brightwin.Machines;

/// <summary>Board, strips and pays.</summary>
public sealed partial class SailingShipSlotMachine
{
    public override decimal tableRTP => 0.974m;

    protected override void InitMachineData()
    {
        type = MachineType.SailingShip;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);
        hitrateAvg = 0.4329m;
        (freespinSymbolsToTrigger, freespinHitrate, freespinRTP, freespinSymbolInfo) = (3, 70, 0.3746m, "");
        (minigameSymbolsToTrigger, minigameHitrate, minigameRTP, minigameSymbolInfo) = (1, 23.37m, 0.3547m, "");
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (5, 9, 16);
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01", "00"];
        // Symbols named before one colon share a row of pays. Codes 05 and 06 are also the chest
        // and spade, which therefore pay here besides earning track bonuses.
        payoutData = Pays(
            "00 01: 0 2 5 15",
            "02 03: 0 2 5 25",
            "04: 0 2 10 35",
            "05: 0 5 10 35",
            "06 07: 0 5 15 50",
            "08 09: 0 7 20 75",
            "10: 0 10 25 150",
            "bo: 0 1 3 6",
            "wi: 0 0 0 0");
        // One strip for each of the five reels, in order. The third and fourth are joined from two
        // strings, and the space before the closing quote keeps 01 and 06 from merging into one
        // code.
        reelsData = Strips(
            "00 06 08 03 bo 09 02 06 09 04 10 10 10 01 05 00 01 07 bo 03 08 07 05 02 10 bo 03 04 06 bo 07 03 02 06 10 04 bo 01",
            "05 02 09 06 04 00 bo 10 10 10 05 03 07 wi 03 07 04 02 bo 07 09 02 10 08 02 04 09 08 01 wi 05 07 04 06 00 01 06 00 01",
            "03 04 bo 08 03 10 10 10 01 06 wi 07 01 04 09 07 04 05 08 04 bo 08 02 04 10 05 00 wi 08 02 06 wi 07 06 03 09 05 10 00 bo 03 01 "
                + "06 04 09 05",
            "02 01 07 wi 01 07 09 10 10 10 00 05 08 04 09 bo 03 09 06 04 wi 10 05 08 03 04 10 03 09 06 04 00 08 05 04 08 01 00 08 10 01 03 "
                + "07 01 06 04 03 08",
            "08 10 04 bo 00 07 05 08 10 10 10 04 09 07 00 06 03 02 10 01 00 07 09 02 03 06 01 09 05 07 04 09 10 03 06 02 10 03 02");
    }

    /// <summary>Three bonus symbols put free spins on the track and pay nothing themselves.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => key == SYMBOL_FREESPIN ? [] : base.PayRowsOf(key);

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(9, 3.5m, 2);
    }
}
