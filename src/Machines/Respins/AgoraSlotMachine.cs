namespace Brightwin.Machines;

/// <summary>A first reel full of the highest symbol is held with all of its kind and all wilds, for two respins of which the last pays.</summary>
public sealed class AgoraSlotMachine() : HeldCellsSlotMachine([0, 1, 2], freeSpins: 10, tensionPerReel: 5)
{
    public const int Respins = 2;

    /// <summary>Spins of the feature that are still to be paid out, the one that starts it included.</summary>
    [field: Remembered] public int respinFeatureSpins { get; private set; }

    /// <summary>The spin was the last respin, the only one that pays.</summary>
    public bool endsRespins { get; private set; }

    public override decimal expectedRTP => 0.9584m;

    public override (string Symbol, string TextKey)[] symbolHints =>
        [(SYMBOL_FREESPIN, "reel_agora_bo_info"), (SymbolTransitionInfo.AdditionalInfo, "reel_agora_addinfo")];

    /// <summary>Bonus symbols land on three reels only, one on each.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => key == SYMBOL_FREESPIN ? base.PayRowsOf(key).Take(1) : base.PayRowsOf(key);

    protected override bool changesAtStop =>
        respinFeatureSpins == 0 && spinType != SpinType.TOURNAMENT && CountOnReel(0, SYMBOL_HIGH) == numberOfRows;

    protected override void InitMachineData()
    {
        type = MachineType.Agora;
        numberOfReels = 5;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);

        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,2,3 to trigger (10 spins)";
        minigameSymbolInfo = "Trigger Locking Symbols\n* reel 1 stacked with highest symbol\n* 2 respins, lock wilds and highest symbols";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        payoutData = Pays(
            "02 03: 1 5 8 30",
            "04 05: 0 5 10 50",
            "06 07: 0 10 15 70",
            "08 09: 0 15 30 80",
            "10: 2 20 50 100",
            "wi: 0 0 0 0",
            "bo: 0 1 1 1");

        reelsData = Strips(
            "05 08 04 10*5 06 09 03 02 06 07 bo 06 04 08 06 05 bo 02 03 07 09 04 07 08 04 02 09 04 07 03",
            "06 07 05 10*4 03 08 02 09 bo 03 08 02 06 03 wi 07 03 04 08 07 bo 09 04 05 06 07 02 03 bo 04 07 05 04 08 02",
            "09 06 03 10*4 08 04 09 07 03 04 08 03 02 bo 05 09 02 bo 07 06 04 08 05 wi 02 07 03 04 07 06 05 04",
            "02 08 03 10*4 06 04 07 03 09 04 06 08 04 05 wi 09 05 02 07 04 wi 06 09 04 03 08 05",
            "09 06 03 10*4 05 08 wi 07 09 04 08 02 03 07 06 02 08 05 06 09 wi 05 07 04 03 06 02 08 05",
            "05 08 04 10*6 06 09 03 02 06 07 bo 06 04 08 03 05 bo 02 03 07 09 04 07 08 04 02",
            "06 07 05 10*4 03 08 02 09 03 08 02 06 03 wi*4 07 03 04 08 07 bo 09 04 05 06 07 02 03 07 04 05",
            "09 06 03 10*4 08 04 09 07 03 04 08 03 02 bo 05 09 02 bo 07 06 04 08 05 wi*4 02 07 03 04 07 06 05 04 07 02",
            "02 08 03 10*4 06 04 07 03 09 04 06 08 04 05 09 05 02 07 04 wi*4 06 09 04 03 08 05 07 06",
            "09 06 03 10*4 05 08 05 07 09 04 08 02 03 07 06 02 08 05 06 09 wi*4 07 04 03 06 02 08 05");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override int freespinReelData => 1;

    // a bonus symbol mustn't break into a stack that is on its way in or out
    protected override void AddNearMisses()
    {
        if (slotResults[0, 0] != SYMBOL_HIGH && slotResults[0, numberOfRows - 1] != SYMBOL_HIGH) base.AddNearMisses();
    }

    protected override void ActuateResults()
    {
        if (changesAtStop) StartRespins();

        if (respinFeatureSpins > 1)
        {
            LockCellsOf(SYMBOL_HIGH);
            LockCellsOf(SYMBOL_WILD);
            WithholdWins();
        }

        base.ActuateResults();
    }

    void StartRespins()
    {
        reelsLocked[0] = true;
        respinFeatureSpins = Respins + 1;
        if (spinType == SpinType.FREESPIN) return;

        lastWin = 0;
        InsertToken(SpinType.RESPIN, spinBetLevel, Respins);
    }

    /// <summary>Within free spins each spin of the feature but the last is given back, so that all of them cost one.</summary>
    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        endsRespins = respinFeatureSpins == 1;
        if (respinFeatureSpins == 0) return;

        respinFeatureSpins--;
        if (respinFeatureSpins == 0) ReleaseLocks();
        else if (spinType == SpinType.FREESPIN) InsertToken(SpinType.FREESPIN, spinBetLevel, 1);
    }

    public override void AddMinigameScatter()
    {
        if (respinFeatureSpins == 0) CoverReel(0, SYMBOL_HIGH);
    }

    /// <summary>The first reel nearly fills with the highest symbol, or the second shows what the first lacks.</summary>
    protected override void SetMinigameNearMiss()
    {
        if (spinType == SpinType.FREESPIN) return;

        if (RandomSet.singleInRange(0, 1) == 1)
        {
            if (!HasSymbolInReel(SYMBOL_HIGH, 0) && !ShowsHeldSymbol(1)) AddStack(0, 2 * RandomSet.singleInRange(0, 1) - 1);
        }
        else if (!ShowsHeldSymbol(0))
        {
            AddStack(1, RandomSet.singleInRange(-1, 1));
        }
    }

    bool ShowsHeldSymbol(int reel) => HasSymbolInReel(SYMBOL_HIGH, reel) || HasSymbolInReel(SYMBOL_WILD, reel);

    /// <summary>A stack of the reel's height, as much of it as shows after that many steps downwards.</summary>
    void AddStack(int reel, int steps)
    {
        for (var row = Math.Max(steps, 0); row < Math.Min(numberOfRows + steps, numberOfRows); row++) SetSymbol(reel, row, SYMBOL_HIGH);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("respins", () => respinFeatureSpins > 0) { DrawUntil = () => changesAtStop, Spins = 1 + MachineFeature.SpareSpins },
        new("respins-in-free-spins", () => respinFeatureSpins > 0) { Inside = "free-spins", DrawUntil = () => changesAtStop },
    ];
}
