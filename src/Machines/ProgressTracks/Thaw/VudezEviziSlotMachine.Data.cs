/*
 * Sets up the five by three board, its reel strips and two pay tables, and describes them to the
 * player. Paid spins are worth what openCellPays gives for the three open cells, while free spins
 * use payoutData on up to nine lines, through the base. PayRowsOf therefore answers for paid spins
 * and RoundPayRowsOf for free ones. The board's size comes from constants on which the rest of the
 * class builds its arrays and cell numbers.
 */
namespace Brightwin.Machines;

/// <summary>Board, strips and pays. The base's pay table is that of the free spins, which play like any line machine.</summary>
public sealed partial class VudezEviziSlotMachine
{
    /// <summary>What one, two and three symbols on the open cells pay.</summary>
    readonly Dictionary<string, int[]> openCellPays = Pays(
        "02: 1 3 5", "03: 0 0 10", "04: 0 0 15", "05: 0 0 20", "06: 0 0 25", "07: 0 0 30", "08: 0 0 40", "09: 0 0 100", "10: 0 0 2000", "wi: 0 0 0");

    public override decimal betBaseMult => 1;

    public override int jackpotRowLength => OpenCells;

    /// <summary>
    /// Goes by NextToken and not by spinType, so the number of lines changes once free spins are
    /// next, before the first of them runs.
    /// </summary>
    public override int linesPlayed => NextToken() == SpinType.FREESPIN ? lineLevelSelection : 1;

    /// <summary>
    /// The index plus one is the number of symbols. "03: 0 0 10" gives a single row, 3 for 10, as
    /// zeros are dropped; an unknown key gives no rows.
    /// </summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) =>
        (openCellPays.GetValueOrDefault(key) ?? []).Select((pay, index) => new PayRow(index + 1, pay)).Where(row => row.Pay > 0);

    /// <summary>What the free spins pay, in bets.</summary>
    public IEnumerable<PayRow> RoundPayRowsOf(string key) => base.PayRowsOf(key);

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_FREESPIN, "reel_melty_bo_info"), (SYMBOL_WILD, "reel_melty_wi_info"), (SymbolTransitionInfo.AdditionalInfo, "reel_melty_addinfo")];

    protected override void InitMachineData()
    {
        type = MachineType.VudezEvizi;
        numberOfReels = Reels;
        numberOfRows = Rows;
        lineStrings = Lines("11111 00000 22222 01210 21012 10121 12101 02220 20002");
        hitrateAvg = 0.4329m;
        (freespinSymbolsToTrigger, freespinHitrate, freespinRTP) = (3, 74.14m, 0.1897m);
        (minigameSymbolsToTrigger, minigameHitrate, minigameRTP) = (3, 87.79m, 0.2454m);
        freespinSymbolInfo = "Trigger Freespins\n* unfreeze all = 7 free spins\n* switch to 3x5 reels";
        minigameSymbolInfo = "";
        payoutData = Pays(
            "02: 1 5 10 20",
            "03: 2 5 10 20",
            "04 05: 0 8 15 30",
            "06: 0 10 20 40",
            "07: 0 12 30 60",
            "08: 0 15 40 80",
            "09: 3 15 50 100",
            "10: 4 20 70 500",
            "wi bo: 0 0 0 0");
        // Five strips for paid spins, then the five that PrepMachine picks for free spins with
        // currentReelData = 1. The bonus symbol is only in the first five and the wild only in the
        // second, both on the middle three reels alone.
        reelsData = Strips(
            "02 10 05 02 09 04 07 02 06 03 05 09 02 10 03 08 05 09 02 04 06 05 03 08",
            "10 bo 05 06 03 08 04 06 03 08 02 09 07 04 03 bo 05 08 06",
            "10 07 bo 05 08 06 04 03 07 bo 02 09 07 05 bo 03 06 07 04 03 09 08 05",
            "06 04 bo 10 06 03 05 06 07 05 06 bo 03 09 08 05 06 03 07 08 04 08 09 02",
            "10 09 02 09 06 02 09 05 04 10 04 07 03 02 07 05 04 08 05",
            "02 10 05 02 09 04 07 02 06 03 05 09 02 10 03 08 05 09 02 04 06 05 03 08",
            "10 07 04 08 06 04 wi 07 05 09 04 06 09 wi 05 08 04 05 07 04 09 06 04 03 07 09 08 04 02 06 03 08 02 03",
            "06 04 10 05 03 07 10 05 wi 07 02 06 09 02 07 04 06 08 05 02 07 02 03 05 09 03 07 08 02",
            "04 10 09 03 wi 02 08 07 09 04 07 03 06 05 08 wi 06 04 07 10 04 05 08 10 05 02 08 07 03 08 02 03 06 09 04 07 03 08",
            "10 09 02 09 06 02 09 05 04 10 04 07 03 02 07 05 04 08 05");
    }

    protected override void InitLinePageInfo()
    {
        // NoRow leaves the outer reels out of the short line.
        paytableLineInfo.Add(new LineInfo(0, 1, "", Localization.Localize("thaw_one_line")) { lines = [[LineInfo.NoRow, OpenRow, OpenRow, OpenRow, LineInfo.NoRow]] });
        paytableLineInfo.Add(new LineInfo(0, numberOfLines, "", Localization.Localize("thaw_free_lines")));
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(2, 50, 2);
        AnticipateLinesFrom(3, 50, 5);
    }
}
