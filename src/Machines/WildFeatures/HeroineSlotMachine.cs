namespace Brightwin.Machines;

/// <summary>Thirty lines. Wilds on the second and fourth reel stay for a respin, and two wild reels for three more free spins.</summary>
public sealed class HeroineSlotMachine : SlotMachine
{
    const int FreeSpins = 14, WildsForRespin = 2, WildsForRun = 6, SpinsOfRun = 3;
    const string TopSymbol = "10";

    static readonly string[] paidStrips =
    [
        "02 10 05 05 bo 02 09 bo 04 04 07 07 bo 06 05 05 bo 09 04 03 bo 10 06 06 02 05 05 bo 04 04 06 06 05 05 03 08 "
            + "08",
        "10 07 wi 08 06 04 04 07 04 09 bo 05 05 wi 03 09 bo 02 02 wi 10 02 wi 05 05 bo 07 04 bo 02 09 wi 06 03 bo 03 "
            + "07 08 05 bo 02 08 bo 03 06 wi 02 03",
        "06 04 04 bo 10 05 09 bo 03 07 02 02 04 bo 07 09 05 bo 09 02 03 06 08 bo 02 02 04 bo 07 03 10 03 07 08 02 04",
        "04 08 wi 03 02 09 07 wi 03 05 bo 09 09 bo 02 02 wi 06 10 bo 02 02 wi 03 07 bo 02 03 10 10 bo 05 03 bo 04 04 "
            + "10 10 05 08 08 wi 03 06",
        "10 09 02 05 05 bo 06 06 02 02 02 bo 09 04 03 03 bo 10 04 05 bo 07 04 03 03 bo 08 06 05 07 04 08 05 05 04 06 "
            + "06 02",
    ];

    static readonly string[] freeStrips =
    [
        "02 10 05 05 02 09 10 04 04 07 07 06 05 05 09 04 03 10 06 06 05 05 04 04 06 05 05 03 08 08",
        "10 07 06 08 wi wi wi wi wi wi wi wi wi wi wi wi wi wi wi wi 04 04 04 04 09 10 05 05 03 09 10 02 02 10 02 05 "
            + "05 10 07 04 10 02 09 06 03",
        "06 04 04 10 05 09 10 03 07 02 02 04 10 07 09 05 10 09 02 03 06 08 10 02 02 04 10 07 03 10 03 07 08 02 04",
        "04 08 02 03 wi wi wi wi wi wi wi wi wi wi wi wi wi wi wi 07 09 03 05 10 09 09 10 02 02 06 10 10 02 02 03 07 "
            + "10 02 03 10 10 05 10 03 10",
        "10 09 02 05 05 10 06 06 02 02 02 10 09 04 03 03 10 10 04 05 10 07 04 03 03 10 08 06 05 07 04 08 05 05 04 06 "
            + "06",
    ];

    /// <summary>Free spins that are still to come with the wild reels locked.</summary>
    public int freespinRespins { get; set; }

    public override decimal expectedRTP => 0.9599m;

    protected override void InitMachineData()
    {
        type = MachineType.Heroine;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        freespinSymbolsToTrigger = 5;
        minigameSymbolsToTrigger = 1;
        bigWinLargeFactor = 20;

        freespinSymbolInfo = "Trigger Freespins\n* 5 symbols trigger 14 spins\n* 2 wild stacks give 3 respins";
        minigameSymbolInfo = "Trigger Wild Respin\n* wilds on reels 2,4 trigger\n* lock wilds, respin\n* all scatters become high symb";

        payoutData = Pays(
            "02 03: 0 5 10 30",
            "04 05: 0 5 20 50",
            "06 07: 0 10 30 75",
            "08 09: 0 15 50 80",
            "10: 0 20 90 100",
            "wi bo: 0 0 0 0");

        var respinStrips = paidStrips.Select(strip => strip.Replace(SYMBOL_FREESPIN, TopSymbol));
        reelsData = Strips([.. paidStrips, .. respinStrips, .. freeStrips]);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered) { Switch = DebugSwitch.Freespin },
        new("respin", () => NextToken() == SpinType.RESPIN) { DrawUntil = () => EarnsRespin },
        new("wild-reels", () => freeGameRespin) { Inside = "free-spins", DrawUntil = () => numWildSymbols >= WildsForRun },
    ];

    bool EarnsRespin => spinType == SpinType.NORMAL && numWildSymbols >= WildsForRespin && !freespinFeatureTriggered;

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType == SpinType.RESPIN) currentReelData = 1;
        if (spinType == SpinType.FREESPIN) currentReelData = 2;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            stops[reel] = DrawStop(reel, debugStops);
            ShowStop(reel);
            for (var row = 0; row < numberOfRows; row++)
                if (symbolsLocked[reel, row])
                    slotResults[reel, row] = SYMBOL_WILD;
            CountReel(reel);
        }
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        if (freespinsGained > 0) freespinsGained = FreeSpins;
    }

    protected override void ActuateResults()
    {
        if (EarnsRespin)
        {
            InsertToken(SpinType.RESPIN, spinBetLevel, 1);
            LockSymbols(SYMBOL_WILD);
        }

        if (spinType == SpinType.RESPIN) UnlockSymbols();
        if (spinType == SpinType.FREESPIN) AdvanceRun();
        base.ActuateResults();
    }

    void AdvanceRun()
    {
        if (freespinRespins > 0)
        {
            if (--freespinRespins == 0) UnlockSymbols();
        }
        else if (numWildSymbols >= WildsForRun)
        {
            InsertToken(SpinType.FREESPIN, spinBetLevel, SpinsOfRun);
            freespinRespins = SpinsOfRun;
            LockSymbols(SYMBOL_WILD);
        }

        freeGameRespin = freespinRespins > 0;
    }

    void LockSymbols(string symbol)
    {
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                symbolsLocked[reel, row] |= slotResults[reel, row] == symbol;
    }

    void UnlockSymbols() => Array.Clear(symbolsLocked);

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(2, 17.5m, 2);
        AnticipateLinesFrom(3, 3.5m, 4);
        AnticipateLinesFrom(4, 2.5m, 8);
    }

    protected override void SetNearHit()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (reel > 0) AnticipateFeature(reel, 3 * reel);
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    protected override void SetFreespinNearMiss() => AddBonusSymbols([0, 1, 2, 3, 4], freespinSymbolsToTrigger - 1);

    public override void AddFreespinScatter() => AddBonusSymbols([0, 1, 2, 3, 4], freespinSymbolsToTrigger);

    public override void AddMinigameScatter()
    {
        if (spinType is not (SpinType.RESPIN or SpinType.FREESPIN)) AddOnePerReel(SYMBOL_WILD, [1, 3], int.MaxValue);
    }
}
