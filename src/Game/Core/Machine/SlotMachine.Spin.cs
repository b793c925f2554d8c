namespace Brightwin;

/// <summary>The way from a waiting spin to its board, and from the stopped reels to the spins that follow.</summary>
public abstract partial class SlotMachine
{
    readonly SpinRandom generator = RandomSet.Generator;

    /// <summary>Why a spin that comes back has the same result.</summary>
    internal SpinNumbers numbers { get; }

    /// <summary>Strip set of the spin.</summary>
    protected int currentReelData;

    /// <summary>The strip set that free spins are drawn from.</summary>
    protected virtual int freespinReelData => 0;

    /// <summary>Works out the whole result of the next spin, before the reels move.</summary>
    public virtual void RunMachineReelsSpinning()
    {
        if (!LoadNextToken()) return;
        AnalyzeControl();
        if (!sampling) numbers.BeginDraws();
        OneTimeSpinPrep();

        var engine = SlotsEngine.Instance;

        do
        {
            PrepMachine();
            if (engine.debugForceFixed && engine.debugReelData >= 0) currentReelData = engine.debugReelData;
            SetSlotResults(engine.debugForceFixed ? engine.debugReelStops : null);
            if (spinType == SpinType.TOURNAMENT) WipeBonusSymbols();
            Tally();
            TestRNGControl();
        }
        while (DrawsAgain());

        AddNearMisses();
        if (isWatched) Anticipate();
    }

    /// <summary>Draws a spin in which outcome control has no say: only what the staff force, a loss or a feature, draws again.</summary>
    protected void DrawWithoutControl()
    {
        var engine = SlotsEngine.Instance;
        wish.Clear();
        if (spinType == SpinType.NORMAL && engine is { debugForceLoss: true, debugForceFixed: false }) (wish.control, wish.rngRetriesLeft) = (SpinControl.FORCE_LOSS, 1);
        if (!sampling) numbers.BeginDraws();

        do
        {
            PrepMachine();
            SetSlotResults(engine.debugForceFixed ? engine.debugReelStops : null);
            Tally();
            TestRNGControl();
        }
        while (DrawsAgain());
    }

    /// <summary>Whether the board just tallied is thrown away, for outcome control or for a forced feature.</summary>
    protected bool DrawsAgain() => numbers.DrawsAgain() ?? (wish.rngRetriesLeft >= 0 || forcing.Forced?.RejectsBoard() == true);

    /// <summary>Judges the board again after its symbols were changed.</summary>
    public virtual void RetallyAfterMod()
    {
        // some machines light symbols up as they tally; jackpot symbols have been drawn, and light up beside whatever is forced
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                excitedSymbols[reel, row] &= IsJackpotSymbol(slotResults[reel, row]);
        TallyAnew();
        Anticipate();
    }

    /// <summary>Tallies a board on which symbols were written over: they may have broken what it had won.</summary>
    protected void TallyAnew()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                // the tally knows nothing of these two
                if (slotResults[reel, row] is var shown && shown != SYMBOL_XP && !IsJackpotSymbol(shown))
                    slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = false;
        Tally();
    }

    public virtual void RunMachineReelsStopped() => ActuateResults();

    /// <summary>Runs once for each spin, before the first draw.</summary>
    protected virtual void OneTimeSpinPrep() { }

    /// <summary>Resets what belongs to one draw.</summary>
    protected virtual void PrepMachine()
    {
        currentReelData = spinType == SpinType.FREESPIN ? freespinReelData : 0;
        anyFeatureHit = false;
        finalCreditPayout = 0;
        jackpotCreditValue = 0;

        // a respin belongs to the spin or free-spin round that led to it, and keeps the totals of both
        if (spinType == SpinType.RESPIN) return;
        totalRespinPayout = 0;

        if (spinType == SpinType.FREESPIN) return;
        totalFreespinPayout = streakOpeningWin = 0;
        startingFreespinCount = 0;
        CloseReplay();
    }

    /// <summary>The last round is over for good. Whoever has replayed it isn't helped to a good replay again.</summary>
    protected void CloseReplay()
    {
        if (freespinRetryCount > 0 && !sampling) Prefs.SetInt("got_retry_bonus", 1);
        freespinRetryCount = 0;
    }

    /// <summary>Draws the stops and fills the board; a debug stop from 0 up to the strip's length is taken as it is.</summary>
    protected virtual void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            stops[reel] = reelNudgeSteps[reel] != 0 ? NudgedStop(reel) : DrawStop(reel, debugStops);
            if (!reelsLocked[reel]) ShowStop(reel);
            CountReel(reel);
        }
        OnReelsCounted();
    }

    /// <summary>A machine on which some symbols mean nothing takes their counts back.</summary>
    protected virtual void OnReelsCounted() { }

    /// <summary>Clears the symbol counts and every mark of the last board.</summary>
    protected void BeginBoard()
    {
        Array.Clear(counters);
        Array.Clear(slotWinningSymbols);
        Array.Clear(scatterWinningSymbols);
        Array.Clear(excitedSymbols);
    }

    protected int DrawStop(int reel, int[]? debugStops)
    {
        var length = StripOf(reel).Length;

        if (debugStops is not null && reel < debugStops.Length && debugStops[reel] >= 0 && debugStops[reel] < length)
            return debugStops[reel];

        return generator.Below(length);
    }

    /// <summary>Fills a reel with the strip's symbols from its stop on.</summary>
    protected void ShowStop(int reel)
    {
        var strip = StripOf(reel);
        var cells = slotResults.Cells.AsSpan(reel * numberOfRows, numberOfRows);
        var position = stops[reel];

        for (var row = 0; row < cells.Length; row++)
        {
            cells[row] = strip[position];
            if (++position == strip.Length) position = 0;
        }
    }

    protected void FillReel(int reel, string symbol) =>
        slotResults.Cells.AsSpan(reel * numberOfRows, numberOfRows).Fill(symbols.NumberOf(symbol));

    /// <summary>Holds the cells that show the symbol, beside those that are held already. True when any of them is new.</summary>
    protected bool LockCellsOf(string symbol)
    {
        var isNew = false;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            for (var row = 0; row < ReelHeight(reel); row++)
            {
                if (slotResults[reel, row] != symbol) continue;
                isNew |= !symbolsLocked[reel, row];
                symbolsLocked[reel, row] = true;
            }
        }

        return isNew;
    }

    /// <summary>Writes the symbol over what was drawn for the held cells.</summary>
    protected void FillLockedCells(string symbol)
    {
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (symbolsLocked[reel, row])
                    SetSymbol(reel, row, symbol);
    }

    /// <summary>Adds a reel's symbols to the counts of the board.</summary>
    protected void CountReel(int reel)
    {
        var (counts, counter) = (counters, counterOf);
        foreach (var symbol in CellsInPlay(reel))
            if (counter[symbol] != 0)
                counts[counter[symbol]]++;
    }

    int NudgedStop(int reel)
    {
        var length = StripOf(reel).Length;
        return (stops[reel] + reelNudgeSteps[reel] + length) % length;
    }

    byte[] StripOf(int reel) => strips[reel + currentReelData * numberOfReels];

    public virtual bool HasSymbolInReel(string symbol, int reel)
    {
        for (var row = 0; row < ReelHeight(reel); row++)
            if (slotResults[reel, row] == symbol)
                return true;

        return false;
    }

    /// <summary>Marks cells and reels that are about to bring something, once the board is final.</summary>
    protected virtual void SetNearHit() { }

    /// <summary>Changes a losing board into one that nearly won.</summary>
    protected virtual void AddNearMisses() { }

    /// <summary>Queues the spins that the stopped board has won.</summary>
    protected virtual void ActuateResults()
    {
        InsertToken(SpinType.FREESPIN, spinBetLevel, freespinsGained);
        if (!freespinFeatureTriggered) return;
        freespinRetryCount = 0;
        startingFreespinCount = freespinsGained;
    }
}
