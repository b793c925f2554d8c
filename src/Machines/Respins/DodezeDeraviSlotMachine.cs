namespace Brightwin.Machines;

/// <summary>
/// Secret stacks flip to one drawn symbol. Three of the highest on the first reel fill both outer reels and start respins, which
/// begin anew with each one that lands. A wheel of two rings gives the free spins their number and their multiplier.
/// </summary>
public sealed partial class DodezeDeraviSlotMachine() : HeldCellsSlotMachine([1, 2, 3], freeSpins: 0)
{
    public const string SYMBOL_MYSTERY = "ms";
    const int Respins = 3;

    /// <summary>Spins that a free spin adds, by its bonus symbols.</summary>
    readonly int[] addedSpins = [0, 1, 3, 10];

    /// <summary>From the stop of the reels to the next draw.</summary>
    bool mysterySymbolsFlipped;

    /// <summary>The spin that started the respins has won free spins too, which wait for their end.</summary>
    [field: Remembered] public bool freeGamesDelayedTrigger { get; private set; }

    /// <summary>Respins that follow the present spin; -1 outside the feature.</summary>
    [field: Remembered] public int respinFeatureSpins { get; private set; } = -1;

    /// <summary>What the secret symbols of this spin become.</summary>
    public string mysterySymbolValue { get; set; } = SYMBOL_HIGH;

    /// <summary>The cells that land as the secret symbol.</summary>
    public bool[,] flippingSymbols => field ??= new bool[numberOfReels, numberOfRows];

    /// <summary>The wedges that were drawn for the last round.</summary>
    public int freeGameSpinsWheelIndex { get; private set; }

    [field: Remembered] public int freeGameMultWheelIndex { get; private set; }

    public override int freespinPrizeMult => freeGameMultWheel[freeGameMultWheelIndex];

    /// <summary>The spin that starts respins within free spins pays nothing, and they are not multiplied.</summary>
    public override decimal shownMultiplier => freespinFeatureTriggered ? freespinPrizeMult : isInRespins ? 1 : creditWinningsMult;

    protected override bool changesAtStop =>
        !isInRespins && spinType != SpinType.TOURNAMENT && CountOnReel(0, SYMBOL_HIGH) >= minigameSymbolsToTrigger;

    bool isInRespins => respinFeatureSpins >= 0;

    // in the spin that brings the respins the screen dims the reels once it shows them
    public override bool DimsSymbol(string code) => isInRespins && !minigameFeatureTriggered && code != SYMBOL_HIGH;

    public override Color dimmedSymbolColor => new(0.35f, 0.35f, 0.35f, 0.85f);

    protected override void InitFocusPageInfo()
    {
        AddJackpotPageInfo();
        AddFocusInfo(SYMBOL_FREESPIN, "durodiriru_bonus_info", "BONUS");
        AddFocusInfo(SYMBOL_WILD, "paytable_dodeze_deravi_wild_info", "WILD");
        AddFocusInfo(SYMBOL_MYSTERY, "paytable_secret_symbol_info", "secret_symbol_upper");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override void OneTimeSpinPrep()
    {
        if (isInRespins) respinFeatureSpins--;
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        mysterySymbolsFlipped = false;

        if (isInRespins || spinType == SpinType.RESPIN)
        {
            currentReelData = RespinStrips;
            return;
        }

        if (isMainSpin) mysterySymbolValue = mysterySymbolTable[mysterySymbolRoller.roll()];
        if (spinType == SpinType.FREESPIN) mysterySymbolValue = mysterySymbolTable[mysterySymbolFreespinRoller.roll()];
        currentReelData = (spinType == SpinType.FREESPIN ? FreeStrips : MainStrips) + (mysterySymbolValue == "" ? 1 : 0);
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            for (var row = 0; row < numberOfRows; row++)
            {
                flippingSymbols[reel, row] = slotResults[reel, row] == SYMBOL_MYSTERY;
                if (flippingSymbols[reel, row]) slotResults[reel, row] = mysterySymbolValue;
            }
        }
    }

    /// <summary>What is written over a secret symbol before the reels stop lands openly.</summary>
    public override void SetSymbol(int reel, int row, string symbol)
    {
        base.SetSymbol(reel, row, symbol);
        if (!mysterySymbolsFlipped) flippingSymbols[reel, row] = false;
    }

    public override string GetSymbol(int reel, int row) => Shown(reel, row, base.GetSymbol(reel, row));

    public override string GetBlurSymbol(int reel, int row) => Shown(reel, row, base.GetBlurSymbol(reel, row));

    string Shown(int reel, int row, string symbol)
    {
        if (mysterySymbolsFlipped) return symbol == SYMBOL_MYSTERY ? mysterySymbolValue : symbol;
        return row >= 0 && row < numberOfRows && flippingSymbols[reel, row] ? SYMBOL_MYSTERY : symbol;
    }

    // respins would take the row that wins off the outer reels before anybody is told of it
    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        for (var row = 0; jackpotHit && changesAtStop; row++) SetSymbol(0, row, paytableStrings[^1]);
        base.AddJackpotSymbols(count, onLine);
    }

    protected override int BonusSymbolsToWin => spinType == SpinType.FREESPIN ? 1 : base.BonusSymbolsToWin;

    protected override void TallyFreespinFeature()
    {
        freespinsGained = spinType == SpinType.FREESPIN ? addedSpins[Math.Min(numFreespinSymbols, addedSpins.Length - 1)] : 0;
        freespinFeatureTriggered = isMainSpin && numFreespinSymbols >= freespinSymbolsToTrigger;
        anyFeatureHit |= freespinFeatureTriggered;
        if (freespinFeatureTriggered) DrawWheel();
        if (freespinsGained > 0) MarkScatterWin(SYMBOL_FREESPIN);
    }

    void DrawWheel()
    {
        freeGameSpinsWheelIndex = fgCountRoller.roll();
        freeGameMultWheelIndex = fgMultRoller.roll();
        freespinsGained = freeGameSpinsWheel[freeGameSpinsWheelIndex];
    }

    protected override void SetMultiplier() => creditWinningsMult = spinType == SpinType.FREESPIN && !isInRespins ? freespinPrizeMult : 1;

    /// <summary>The round keeps the multiplier that its wheel has given, and shows it before the first spin, also when respins have ended it.</summary>
    protected override void PrepareReplay() => (respinFeatureSpins, creditWinningsMult) = (-1, freespinPrizeMult);

    protected override float? TensionOf(int reel) => reel > 1 ? 5 * reel : null;

    protected override void ActuateResults()
    {
        mysterySymbolsFlipped = true;
        if (changesAtStop) StartRespins();
        if (isInRespins && LockCellsOf(SYMBOL_HIGH)) RenewRespins();

        if (respinFeatureSpins > 0)
        {
            WithholdWins();
            freespinsGained = 0;
        }
        else if (freeGamesDelayedTrigger)
        {
            freeGamesDelayedTrigger = false;
            freespinFeatureTriggered = true;
            DrawWheel();
        }

        base.ActuateResults();
    }

    void StartRespins()
    {
        minigameFeatureTriggered = true;
        respinFeatureSpins = Respins;
        freeGamesDelayedTrigger = freespinFeatureTriggered;
        if (spinType != SpinType.FREESPIN) lastWin = 0;

        foreach (var reel in (ReadOnlySpan<int>)[0, numberOfReels - 1])
        {
            reelsLocked[reel] = true;
            CoverReel(reel, SYMBOL_HIGH);
        }
    }

    void RenewRespins()
    {
        respinFeatureSpins = Respins;
        if (spinType != SpinType.FREESPIN) InsertToken(SpinType.RESPIN, spinBetLevel, Respins - GetTokenCount(SpinType.RESPIN));
    }

    /// <summary>Within free spins each spin of the feature but the last is given back, so that all of them cost one.</summary>
    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        if (respinFeatureSpins < 1) ReleaseLocks();
        else if (spinType == SpinType.FREESPIN) InsertToken(SpinType.FREESPIN, spinBetLevel, 1);
    }

    public override void AddMinigameScatter()
    {
        if (!isInRespins) CoverReel(0, SYMBOL_HIGH);
    }

    public override void AddFreespinScatter()
    {
        if (isMainSpin) base.AddFreespinScatter();
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("secret-stacks", () => finalCreditPayout > 0) { DrawUntil = () => !anyFeatureHit && !changesAtStop && SecretsWin() },
        new("respins", () => minigameFeatureTriggered) { DrawUntil = () => changesAtStop, Spins = 1 + MachineFeature.SpareSpins },
        new("respins-in-free-spins", () => minigameFeatureTriggered) { Inside = "free-spins", DrawUntil = () => changesAtStop },
        new("free-spins-after-respins", () => freeGamesDelayedTrigger) { DrawUntil = () => changesAtStop && freespinFeatureTriggered, Spins = 1 + MachineFeature.SpareSpins },
    ];

    bool SecretsWin() => flippingSymbols[0, 0] && flippingSymbols[1, 0] && slotWinningSymbols[1, 0];
}
