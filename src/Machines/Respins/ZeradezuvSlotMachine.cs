/*
 * Sets up the board, its pays and its strips, and runs the streak on top of the cell locks of the
 * base class. After each spin ActuateResults starts a streak, goes on with it or releases the
 * locks. In the main game the queued RESPIN tokens are the only count of what is left; in free
 * spins the added spins are FREESPIN tokens like the others, so freeGameRespins has to count them.
 * ZeradezuvReelsHandler reads that count and reelsLocked to choose its banner.
 */
namespace Brightwin.Machines;

/// <summary>
/// A board of 2, 3, 4, 3 and 2 rows on which every path is a line. An outer reel full of the highest symbol is held, with all
/// wilds, for two more spins: the last reel in the main game, the first in free spins.
/// </summary>
public sealed class ZeradezuvSlotMachine() : HeldCellsSlotMachine([0, 1, 2, 3, 4], freeSpins: 8)
{
    /// <summary>
    /// Paths is the product of the reel heights, 2 × 3 × 4 × 3 × 2 = 144, and must change with
    /// them. The price is still only 50 line bets: a line bet of 2 costs 100.
    /// </summary>
    const int StreakSpins = 2, MiddleReel = 2, LastReel = 4, Paths = 144, BetsPerPrice = 50;
    const float RespinTension = 2, FreeRespinTension = 3;

    /// <summary>Spins left of the streak within free spins.</summary>
    [field: Remembered] public int freeGameRespins { get; private set; }

    public override decimal betBaseMult => BetsPerPrice;

    public override decimal scatterPayoutMult => BetsPerPrice;

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_FREESPIN, "reel_zeradezuv_bo_info"), ("10", "reel_zeradezuv_topsymbol")];

    public override decimal expectedRTP => 0.9760m;

    /// <summary>
    /// A held reel stays stacked for the whole streak. Without the test for zero and the false for
    /// respins, each spin of a streak would start another one.
    /// </summary>
    protected override bool changesAtStop => spinType switch
    {
        SpinType.NORMAL or SpinType.BONUS => IsStacked(LastReel),
        SpinType.FREESPIN => freeGameRespins == 0 && IsStacked(0),
        _ => false,
    };

    /// <summary>
    /// Counts down from the middle reel: reel 0 gives 4 - 2 = 2 rows, reel 2 gives 4.
    /// </summary>
    public override int ReelHeight(int reel) => numberOfRows - Math.Abs(reel - MiddleReel);

    protected override void InitMachineData()
    {
        type = MachineType.Zeradezuv;
        numberOfReels = 5;
        numberOfRows = 4;
        // Each index is split into one row per reel, the last reel changing fastest. Index 100
        // gives rows 1, 1, 0, 2, 0; index 143 gives the bottom rows 1, 2, 3, 2, 1.
        lineStrings = [.. Enumerable.Range(0, Paths).Select(i => new[] { i / 72, i % 72 / 24, i % 24 / 6, i % 6 / 2, i % 2 })];
        paytableStrings = [.. paytableStrings, "01"];

        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 5 symbols to trigger 8 spins";
        minigameSymbolInfo = "Trigger respin feature\n* reel 1 or 5 stacked with highest symbol\n* 2 respins, lock wilds";

        bigWinSmallFactor = 3.5m;
        bigWinMediumFactor = 6.5m;
        bigWinLargeFactor = 14;

        payoutData = Pays(
            "01 02: 1 2 3 8",
            "03 04: 0 2 5 14",
            "05 06: 0 3 8 25",
            "07: 0 5 14 27",
            "08: 0 5 20 35",
            "09: 0 7 25 40",
            "10: 1 8 27 100",
            "wi bo: 0 0 0 0");

        // Five strips for the main game, then five for free spins, which freespinReelData picks as
        // set 1. The second set has no bo, and its middle strip is nothing but wi, on which
        // AnticipateStreak relies.
        reelsData = Strips(
            "04 08 02 bo 07 08 03 06 bo 01 10*2 05 bo 06 09 05 bo 02 06 05 08 01 bo 03 02 09*3 bo 08 02 06 03 bo 07 01 06 08 04 bo 07 03 08 "
                + "05 07",
            "02 07 bo 03 06 wi 05 01 wi 05 07 wi 05 10*3 04 bo 08 02 wi 01 08 bo 04 07 bo 03 04 09*4 01 04 bo 08 04 wi 07 06 01 bo 05 03 bo "
                + "04 05 08 bo 03 01 wi 06 02 08",
            "03 bo 05 08 04 bo 01 07 wi 01 06 02 bo 05 10*4 01 bo 05 07 01 bo 08 02 wi 09*5 bo 05 07 03 bo 02 wi 06 05 bo 03 07 wi 01 02",
            "08 04 bo 03 07 bo 05 09 wi 01 08 07 bo 03 08 wi 01 bo 04 10*3 05 bo 03 01 bo 07 03 08 bo 01 02 09*4 01 wi 06 05 bo 01 02 08 wi "
                + "05 07 04 05 06",
            "07 08 bo 03 04 08 bo 05 10*3 05 bo 06 08 02 09*4 05 06 bo 04 07 bo 01 08 02 07 04 bo 01 08 06 04 bo 05 08 07 01 bo 05 06 07 01 "
                + "06 03",
            "04 08 02 07 08 03 06 01 10*3 05 06 09 05 02 06 04 05 08 01 03 02 09 08 02 04 06 03 07 04 01 06 08 04 07 03 08 05 07",
            "02 07 03 06 wi*3 05 01 05 07 05 10*3 03 04 08 02 01 08 04 07 03 04 09*4 01 04 08 04 03 07 06 01 05 03 08 04 05 06 03 01 02 08",
            "wi*8",
            "08 04 03 07 05 09 wi*3 01 08 07 03 08 01 04 10*3 05 03 01 07 03 08 04 01 02 09*4 01 06 05 01 02 08 05 07 04 05 06",
            "07 08 03 04 08 05 10*2 05 06 08 02 09*3 05 06 04 07 01 08 02 07 04 01 08 06 04 05 08 07 01 05 06 07 01 06 03");
    }

    protected override void InitLinePageInfo()
    {
        var detail = string.Join('\n',
            LocalizeNumber("paytable_ways_pay_info", "ALL {0} LEFT-TO-RIGHT COMBINATIONS PAY", Paths),
            Localization.Localize("line_multiplier_50_upper", "LINE MULTIPLIER = 50"),
            Localization.Localize("bet_per_line_x50_upper", "BET PER LINE x 50 = TOTAL BET"));
        paytableLineInfo.Add(new LineInfo(0, 0, detail, LocalizeNumber("ways_pay", "{0} WAYS PAY", Paths)));
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(17, 7, 3.5m);
    }

    protected override int freespinReelData => 1;

    /// <summary>
    /// Gives 5, 10 and 15 for reels 2, 3 and 4, and none for the first two.
    /// </summary>
    protected override float? TensionOf(int reel) => reel >= MiddleReel ? 5 * (reel - 1) : null;

    protected override void SetNearHit()
    {
        if (isMainSpin) base.SetNearHit();
        else if (spinType == SpinType.RESPIN) AnticipateStreak(0, RespinTension);
        else if (spinType == SpinType.FREESPIN && freeGameRespins > 0) AnticipateStreak(1, FreeRespinTension);
    }

    /// <summary>The four reels that turn, for as long as a run of the highest symbol is alive.</summary>
    void AnticipateStreak(int firstReel, float tension)
    {
        // LastReel serves as a count here: from 0 the loop covers reels 0 to 3, from 1 it covers 1
        // to 4, and so leaves out the held reel.
        for (var reel = firstReel; reel < firstReel + LastReel; reel++)
        {
            var isAllWild = spinType == SpinType.FREESPIN && reel == MiddleReel;
            if (!isAllWild) AnticipateFeature(reel, tension);

            // The single | makes both calls run, so that wilds and high symbols are both excited;
            // || would skip the second after a hit.
            var goesOn = ExciteSymbols(reel, SYMBOL_WILD) | ExciteSymbols(reel, SYMBOL_HIGH);
            if (!goesOn) return;
        }
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();

        // The spin that starts a streak must not also count as one of its spins, hence the else.
        // In free spins the count then goes from 2 to 1, which locks new wilds, and to 0, which
        // releases everything.
        if (changesAtStop) StartStreak();
        else if (spinType == SpinType.RESPIN) GoOnWithStreak(NextToken() == SpinType.RESPIN);
        else if (spinType == SpinType.FREESPIN && freeGameRespins > 0)
        {
            // the last spin of the round ends it too, whoever has taken the others away
            freeGameRespins = NextToken() == SpinType.FREESPIN ? freeGameRespins - 1 : 0;
            GoOnWithStreak(freeGameRespins > 0);
        }
    }

    void StartStreak()
    {
        var inFreeSpins = spinType == SpinType.FREESPIN;
        // In free spins this lengthens the round by two spins, so the streak uses up none of those
        // already won.
        InsertToken(inFreeSpins ? SpinType.FREESPIN : SpinType.RESPIN, spinBetLevel, StreakSpins);
        reelsLocked[inFreeSpins ? 0 : LastReel] = true;
        LockCellsOf(SYMBOL_WILD);

        if (inFreeSpins) freeGameRespins = StreakSpins;
        else anyFeatureHit = true;
    }

    void GoOnWithStreak(bool hasSpinsLeft)
    {
        // Wilds that landed in this spin join the held ones for the next. After the last spin the
        // reel must be freed as well, or the banner would stay up.
        if (hasSpinsLeft) LockCellsOf(SYMBOL_WILD);
        else ReleaseLocks();
    }

    bool IsStacked(int reel) => CountOnReel(reel, SYMBOL_HIGH) == ReelHeight(reel);

    /// <summary>
    /// The product is 0 or 4, so it is an outer reel that gets covered.
    /// </summary>
    public override void AddMinigameScatter() => CoverReel(RandomSet.singleInRange(0, 1) * LastReel, SYMBOL_HIGH);

    /// <summary>
    /// Both streaks draw until changesAtStop, which looks at the last reel in a main spin and at
    /// the first in a free spin.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("streak", () => NextToken() == SpinType.RESPIN) { DrawUntil = () => changesAtStop, Spins = 1 + MachineFeature.SpareSpins },
        new("streak-in-free-spins", () => freeGameRespins > 0) { Inside = "free-spins", DrawUntil = () => changesAtStop },
    ];
}
