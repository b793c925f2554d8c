namespace Brightwin.Machines;

/// <summary>
/// Three bonus symbols lock the bet. The next three start a hot streak of free respins in which every line pays, and three
/// more end it.
/// </summary>
public class DerezodaSlotMachine() : BonusReelsSlotMachine([2, 3, 4], freeSpins: 0, tensionPerReel: 0)
{
    /// <summary>From the stop of the spin that starts a streak to the stop of the respin that ends it.</summary>
    [field: Remembered] public bool hotStreak { get; private set; }

    /// <summary>What runs of one and of two symbols pay in a streak.</summary>
    public int[] hotStreakSymbolValues { get; protected set; } = [1, 2];

    public override bool playsStreaks => true;

    public override RespinCounting respinsCountAsFree => RespinCounting.Everywhere;

    public override (string Symbol, string TextKey)[] symbolHints => [(SYMBOL_FREESPIN, "reel_derezoda_bo_info")];

    public override decimal expectedRTP => 0.9471m;

    protected override bool changesAtStop => numFreespinSymbols >= freespinSymbolsToTrigger;

    /// <summary>The bet is held: the next bonus symbol starts the streak.</summary>
    [Remembered] bool isWarm;

    protected override void InitMachineData()
    {
        type = MachineType.Derezoda;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);

        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Hotstreak\n* 3 symbols on reels 3,4,5 to trigger (twice)\n* free spins, until 3rd trigger";
        minigameSymbolInfo = "";
        bigWinLargeFactor = 15;

        payoutData = Pays(
            "02 03: 0 5 20 100",
            "04 05: 0 10 30 100",
            "06: 0 10 30 200",
            "07 08: 0 15 45 300",
            "09: 0 20 50 500",
            "10: 0 30 100 800",
            "wi bo: 0 0 0 0");

        reelsData = Strips(
            "06 08 04 07 05 09 05 10 04 03 07 02 06 07 02 10 06 08 02 09 03 02 08 04 10 03",
            "06 07 05 06 08 03 wi 09 02 10 04 02 10 05 02 08 04 wi 06 08 04 wi 03 10 05 04 07 05 10 02 03 08",
            "09 05 bo 06 07 06 bo 07 08 03 04 wi 08 04 wi 03 05 09 02 03 bo 05 09 04 02 bo 10 06 09 04",
            "02 bo 03 08 02 07 03 bo 05 08 06 10 wi 03 07 02 04 wi 09 04 07 05 bo 04 09 06 07 02 bo 02 07 04 10 09 04",
            "09 10 03 wi 06 10 05 bo 06 07 09 bo 04 08 02 wi 03 07 bo 02 08 05 07 06",
            "06 08 04 07 05 09 05 10 04 03 07 02 06 07 02 10 06 08 09 03 08 04 10 03",
            "06 07 05 06 08 03 wi 09 02 10 04 02 10 05 02 08 04 wi 06 08 04 wi 03 10 05 04 07 05 10 02 03 08",
            "09 05 bo 06 07 06 bo 07 08 03 04 wi 04 08 03 05 09 02 bo 05 09 bo 04 02 bo 10 06 09 04",
            "02 bo 03 08 02 07 bo 05 08 06 10 wi 03 07 02 bo 09 04 05 bo 04 09 06 02 bo 02 07 04 10 09 04",
            "09 bo 10 03 wi 06 10 05 bo 06 07 09 bo 04 08 02 wi 03 07 bo 02 08 05 07 06");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(92, 32, 6);
    }

    protected override decimal PotentialLinePayout(int beforeReel) => isMainSpin ? base.PotentialLinePayout(beforeReel) : 0;

    protected override void PrepMachine()
    {
        currentReelData = hotStreak ? 1 : 0;
        anyFeatureHit = false;
        finalCreditPayout = jackpotCreditValue = totalRespinPayout = 0;
        if (!hotStreak) totalFreespinPayout = streakOpeningWin = 0;
    }

    protected override decimal GetLineValue(int[] line, int[] winningSymbols)
    {
        var value = base.GetLineValue(line, winningSymbols);
        if (value > 0 || !hotStreak) return value;

        var run = ShortRunOf(line);

        for (var reel = 0; reel < run; reel++)
        {
            slotWinningSymbols[reel, line[reel]] = true;
            winningSymbols[reel] = line[reel];
        }

        return run == 0 ? 0 : hotStreakSymbolValues[run - 1] * spinBetLevel;
    }

    /// <summary>Length of the run on a line that pays nothing by the table; 0 for one that holds no pay symbol.</summary>
    int ShortRunOf(int[] line)
    {
        var (first, second) = (slotResults[0, line[0]], slotResults[1, line[1]]);
        if (IsWild(first)) return IsLineSymbol(second) ? 2 : 0;
        if (!IsLineSymbol(first)) return 0;
        return second == first || IsWild(second) ? 2 : 1;
    }

    /// <summary>Bonus symbols pay nothing and win no free spins.</summary>
    protected override void TallyFreespinFeature() { }

    protected override float? TensionOf(int reel) => reel > 2 ? 5 * (reel - 2) : null;

    protected override void SetNearHit()
    {
        if (!hotStreak) base.SetNearHit();
    }

    protected override void ActuateResults()
    {
        if (changesAtStop) EnterNextPhase();
        if (hotStreak) InsertToken(SpinType.RESPIN, spinBetLevel, 1);
    }

    void EnterNextPhase()
    {
        MarkScatterWin(SYMBOL_FREESPIN);

        if (hotStreak)
        {
            hotStreak = false;
            SetWarm(false);
        }
        else if (isWarm)
        {
            hotStreak = anyFeatureHit = true;
            lastWin = 0;
            startingFreespinCount = 1;
            freespinRetryCount = 0;
        }
        else
        {
            SetWarm(true);
        }
    }

    void SetWarm(bool warm)
    {
        isWarm = warm;
        HoldBet(warm);
    }

    /// <summary>Each respin is judged by itself, and the streak's total never.</summary>
    protected override void SetBigWin() => bigWin = spinType is SpinType.NORMAL or SpinType.BONUS or SpinType.RESPIN
        && !jackpotHit && finalCreditPayout >= bigWinSmallFactor * spinBetLevel * betBaseMult;

    public override void RetryFreespins()
    {
        if (freespinRetryCount > 0) return;

        base.RetryFreespins();
        hotStreak = true;
        lastWin = 0;
        SetWarm(true);
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        if (!hotStreak) base.AddFreespinScatter();
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("hot-streak", () => hotStreak) { DrawUntil = () => changesAtStop, Spins = 2 + MachineFeature.SpareSpins },
    ];
}

/// <summary>Lower pays, and rarer but longer streaks in which short lines pay more.</summary>
public sealed class Derezoda2SlotMachine : DerezodaSlotMachine
{
    protected override void InitMachineData()
    {
        base.InitMachineData();
        type = MachineType.Derezoda2;
        hotStreakSymbolValues = [2, 3];
        bigWinLargeFactor = 12;

        payoutData = Pays(
            "02 03 04: 0 5 20 70",
            "05 06 07: 0 10 30 100",
            "08 09: 0 15 40 200",
            "10: 0 20 60 500",
            "wi bo: 0 0 0 0");

        // the third reel has one bonus symbol less in both sets
        reelsData = reelsData.SetItem(2, reelsData[2].SetItem(20, "07")).SetItem(7, reelsData[7].SetItem(18, "07"));
    }
}
