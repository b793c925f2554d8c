namespace Brightwin.Machines;

/// <summary>
/// Silver coins carry prizes that only a gold star collects. Each star holds all that has landed and adds two respins, and
/// a full board wins ten more prizes. A paid spin without a star may bring the express bonus.
/// </summary>
public sealed partial class ZuveRizudozaroSlotMachine() : HeldCellsSlotMachine([0, 1, 2], freeSpins: 9)
{
    public const int PickedPrizes = 10;

    const int Reels = 5, Rows = 3, RespinsPerStar = 2;

    /// <summary>From this prize level on, the last draw of the silver bag is the Major.</summary>
    const int MajorLevel = 9, MajorDraw = 119;

    /// <summary>Free spins that were won together with a collect feature, and wait for its end.</summary>
    [Remembered] int freespinsPending;

    /// <summary>Drawn with each paid spin; it holds for all that the spin leads to.</summary>
    [Remembered] int currentPrizeLevel;

    public enum PrizeDisplay { NOTHING, CREDIT_VALUE, MINI_BONUS_LABEL, MINOR_BONUS_LABEL, MAJOR_JACKPOT_LABEL, GRAND_JACKPOT_LABEL }

    /// <summary>What the cash symbol of a cell is worth; 0 for one that names a prize of the ladder.</summary>
    public decimal[,] symbolValues { get; } = new decimal[Reels, Rows];

    public PrizeDisplay[,] symbolDisplays { get; } = new PrizeDisplay[Reels, Rows];

    /// <summary>What each collected cell has brought, with its jackpot if it has one.</summary>
    public decimal[,] collectedPrizes { get; } = new decimal[Reels, Rows];

    [field: Remembered] public decimal collectFeatureRunningTotal { get; private set; }

    public bool collectFeatureStart { get; private set; }

    /// <summary>The feature's total is paid with this spin.</summary>
    public bool collectFeatureEnd { get; private set; }

    /// <summary>The spin is a free spin, or a respin that one has led to.</summary>
    [field: Remembered] public bool collectInFree { get; private set; }

    public List<decimal> prizePickResults { get; } = [];

    public List<PrizeDisplay> prizePickResultDisplays { get; } = [];

    /// <summary>The part of an express bonus that is no prize of the ladder.</summary>
    public decimal creditPrize { get; private set; }

    public decimal jackpotPrize => minigameHitCreditValue - creditPrize;

    /// <summary>The pot that comes with the express bonus, if one does.</summary>
    public PrizeDisplay expressPrizeDisplay { get; private set; }

    public bool isBoardFull => numMinigameSymbols + numScatterSymbols >= Reels * Rows;

    public override bool supportsJackpot => false;

    public override bool drawsWinLines => false;

    public override bool isStreakRespin => spinType == SpinType.RESPIN && collectInFree;

    public override bool showsFeatureBackground => base.showsFeatureBackground || (collectInFree && NextToken() == SpinType.RESPIN);

    decimal spinPrice => PlayPriceForBetLevel(spinBetLevel);

    public static bool IsCash(string symbol) => symbol is SYMBOL_SCATTER or SYMBOL_MINIGAME;

    public override bool DimsSymbol(string code) => spinType == SpinType.RESPIN && !IsCash(code);

    public override void RunMachineReelsSpinning()
    {
        if (!LoadNextToken()) return;
        DrawWithoutControl();

        // a bonus symbol could take the place of the star; a sample has nobody to show it to
        if (!collectFeatureStart && !sampling) AddNearMisses();
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        currentReelData = spinType switch { SpinType.FREESPIN => 1, SpinType.RESPIN => 2, _ => 0 };
        collectFeatureStart = collectFeatureEnd = false;
        (minigameHitCreditValue, creditPrize, expressPrizeDisplay) = (0, 0, PrizeDisplay.NOTHING);
        if (spinType == SpinType.RESPIN) return;

        ReleaseLocks();
        collectFeatureRunningTotal = 0;
        collectInFree = spinType == SpinType.FREESPIN;
        if (collectInFree) return;

        Array.Clear(symbolValues);
        Array.Clear(symbolDisplays);
        if (!isMainSpin) return;

        currentPrizeLevel = prizeLevelRoller.roll();
        silverPrizeRoller.reset();
        normalSpinGoldPrizeRoller.reset();
        respinGoldPrizeRoller.reset();
    }

    protected override void SetNearHit() { }

    protected override void TallyLines() => TallyLinesUpTo(spinType == SpinType.RESPIN ? 0 : spinLineLevel);

    protected override void TallyScatter()
    {
        scatterCreditValue = 0;
        if (!isMainSpin || numScatterSymbols == 0) return;
        var prizes = silverPrizeTable[currentPrizeLevel];

        for (var cell = 0; cell < Reels * Rows; cell++)
        {
            if (!IsNew(cell, SYMBOL_SCATTER)) continue;
            var draw = silverPrizeRoller.roll();
            var index = draw == MajorDraw && currentPrizeLevel >= MajorLevel ? MajorIndex : prizes[draw % prizes.Length];
            SetPrize(cell, SometimesForced(index, MiniIndex, MajorIndex));
        }
    }

    protected override void TallyMinigameFeature()
    {
        minigameCreditValue = 0;
        minigameFeatureTriggered = false;
        if (spinType == SpinType.TOURNAMENT) return;

        for (var cell = 0; numMinigameSymbols > 0 && cell < Reels * Rows; cell++)
        {
            if (!IsNew(cell, SYMBOL_MINIGAME)) continue;
            minigameFeatureTriggered = true;
            SetPrize(cell, DrawGoldPrize());
        }

        if (spinType == SpinType.RESPIN) return;
        if (numMinigameSymbols == 0 && numScatterSymbols >= minigameSymbolsToTrigger) TurnCoinIntoStar();
        collectFeatureStart = minigameFeatureTriggered = numMinigameSymbols > 0;
        anyFeatureHit |= collectFeatureStart;
    }

    int DrawGoldPrize()
    {
        if (spinType == SpinType.RESPIN) return SometimesForced(respinGoldPrizeTable[currentPrizeLevel][respinGoldPrizeRoller.roll()], MiniIndex, MajorIndex);
        var index = normalSpinGoldPrizeTable[currentPrizeLevel][normalSpinGoldPrizeRoller.roll()];
        return ForcesJackpots ? RandomSet.singleInRange(MiniIndex, MinorIndex) : index;
    }

    /// <summary>The star keeps the coin's prize.</summary>
    void TurnCoinIntoStar()
    {
        var weights = starWeights[numScatterSymbols - minigameSymbolsToTrigger];
        var rest = RandomSet.singleInRange(1, weights.Sum());

        for (int cell = 0, coin = 0; rest > 0; cell++)
        {
            if (!IsNew(cell, SYMBOL_SCATTER)) continue;
            rest -= weights[coin++];
            if (rest <= 0) SetSymbol(cell / Rows, cell % Rows, SYMBOL_MINIGAME);
        }
    }

    /// <param name="cell">Counted reel after reel.</param>
    bool IsNew(int cell, string symbol) => slotResults[cell / Rows, cell % Rows] == symbol && !symbolsLocked[cell / Rows, cell % Rows];

    void SetPrize(int cell, int index) =>
        (symbolValues[cell / Rows, cell % Rows], symbolDisplays[cell / Rows, cell % Rows]) = (collectPrizeForIndex(index), collectPrizeLabelForIndex(index));

    decimal collectPrizeForIndex(int index) => index < MiniIndex ? collectPrizes[index] * spinPrice : 0;

    static PrizeDisplay collectPrizeLabelForIndex(int index) => index switch
    {
        MiniIndex => PrizeDisplay.MINI_BONUS_LABEL,
        MinorIndex => PrizeDisplay.MINOR_BONUS_LABEL,
        MajorIndex => PrizeDisplay.MAJOR_JACKPOT_LABEL,
        _ => PrizeDisplay.CREDIT_VALUE,
    };

    protected override void ActuateResults()
    {
        if (freespinFeatureTriggered && collectFeatureStart) (freespinsPending, freespinsGained, freespinFeatureTriggered) = (freespinsGained, 0, false);
        base.ActuateResults();

        if (minigameFeatureTriggered) Collect();
        else if (isMainSpin && minigameHitCreditValue == 0 && !mustLose) DrawExpressBonus();

        collectFeatureEnd = (collectFeatureStart || spinType == SpinType.RESPIN) && NextToken() != SpinType.RESPIN;
        if (!collectFeatureEnd) return;
        scatterCreditValue += collectFeatureRunningTotal;
        if (freespinsPending == 0) return;

        (freespinsGained, freespinsPending, freespinFeatureTriggered) = (freespinsPending, 0, true);
        base.ActuateResults();
    }

    void Collect()
    {
        if (isBoardFull) DrawPrizePick();

        for (var cell = 0; cell < Reels * Rows; cell++)
        {
            var (reel, row) = Math.DivRem(cell, Rows);
            if (IsNew(cell, SYMBOL_MINIGAME)) InsertToken(SpinType.RESPIN, spinBetLevel, RespinsPerStar);
            else if (!IsNew(cell, SYMBOL_SCATTER)) continue;

            slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = symbolsLocked[reel, row] = true;
            collectedPrizes[reel, row] = symbolValues[reel, row] + awardBonusOrJackpot(symbolDisplays[reel, row]);
            collectFeatureRunningTotal += collectedPrizes[reel, row];
        }

        while (isBoardFull && NextToken() == SpinType.RESPIN) DropToken();
    }

    void DrawPrizePick()
    {
        prizePickResults.Clear();
        prizePickResultDisplays.Clear();

        for (var pick = 0; pick < PickedPrizes; pick++)
        {
            var row = prizePickPrizeTable[prizePickRoller.roll()];
            var index = SometimesForced(row[RandomSet.singleInRange(0, row.Length - 1)], MajorPick, GrandPick);
            if (index == GrandPick && prizePickResultDisplays.Contains(PrizeDisplay.GRAND_JACKPOT_LABEL)) index = 0;

            var display = index switch
            {
                MajorPick => PrizeDisplay.MAJOR_JACKPOT_LABEL,
                GrandPick => PrizeDisplay.GRAND_JACKPOT_LABEL,
                _ => PrizeDisplay.CREDIT_VALUE,
            };
            var prize = display == PrizeDisplay.CREDIT_VALUE ? prizePickPrizeList[index] * spinPrice : awardBonusOrJackpot(display);
            prizePickResults.Add(prize);
            prizePickResultDisplays.Add(display);
            minigameCreditValue += prize;
        }
    }

    void DrawExpressBonus()
    {
        var kind = forcedExpress ?? (PrizeDisplay)expressPrizeRoller.roll();
        forcedExpress = null;
        if (kind == PrizeDisplay.NOTHING) return;
        if (ForcesJackpots) kind = AnyPot();

        creditPrize = expressCreditsRoller.roll() * spinPrice;
        minigameHitCreditValue = creditPrize + awardBonusOrJackpot(kind);
        if (kind >= PrizeDisplay.MAJOR_JACKPOT_LABEL) expressPrizeDisplay = kind;
    }
}
