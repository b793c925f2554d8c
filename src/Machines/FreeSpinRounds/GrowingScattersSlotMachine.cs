/*
 * Runs a machine whose "sc" symbols gain power with a phase that outlives the spin. The phase
 * symbols on the first reel move it: "s2" raises it by one up to 3, and "s3" drops it to 0.
 * ActuateResults does the work in a fixed order: it steps the phase, pays and locks the scatters
 * by the new phase, then saves the locks if a round was triggered. SetSlotResults puts locked
 * scatters back on later boards, and PrepareReplay restores the saved locks.
 */
namespace Brightwin.Machines;

/// <summary>Fifty lines whose scatters grow in power from phase to phase: they pay, then they stick, then they are wild.</summary>
public sealed class GrowingScattersSlotMachine() : BonusRunSlotMachine(freeSpins: 9)
{
    public const string SYMBOL_SCATTER_PHASEUP = "s2", SYMBOL_SCATTER_PHASEDOWN = "s3";
    /// <summary>
    /// Below these lies phase 0, the start, in which scatters do nothing. The phases are compared
    /// by order, so what a lower one grants holds in the higher ones too: scatters still pay and
    /// stick while they are wild.
    /// </summary>
    public const int PayingPhase = 1, StickyPhase = 2, WildPhase = 3;

    /// <summary>The spin that ends the last phase still has its wilds.</summary>
    bool wasMaxPhase;

    /// <summary>The scatters that are held as a round begins: those of the round go with its winnings when it is played once more.</summary>
    bool[,] heldBeforeRound = new bool[0, 0];

    /// <summary>
    /// StepPhase keeps it within 0 to 3. Free spins read it but don't move it.
    /// </summary>
    [field: Remembered] public int phase { get; set; }

    /// <summary>What the last spin did to the phase.</summary>
    public bool phasedUp { get; private set; }

    public bool phasedDown { get; private set; }

    protected override bool changesAtStop => numScatterSymbols > 0 && phase < StickyPhase;

    public override decimal tableRTP => 0.976m;

    public override decimal PayOfScatter(string symbol) => symbol == SYMBOL_SCATTER ? scatterCreditValue : 0;

    protected override void InitMachineData()
    {
        type = MachineType.GrowingScatters;
        numberOfReels = 5;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);

        minigameSymbolsToTrigger = 1;
        hitrateAvg = 0.5015m;
        (freespinHitrate, freespinRTP) = (19.44m, 0.3425m);
        (minigameHitrate, minigameRTP) = (85.33m, 0.1271m);
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (5, 7, 11);

        freespinSymbolInfo = "Trigger Freespins\n* 3+ bonus symbols = 9 free spins\n* free spins in current phase";
        minigameSymbolInfo = "";

        // The scatters have no pay here, as PayScatters sets it from the price of the spin.
        payoutData = Pays(
            "02 03 04: 0 5 10 40",
            "05 06: 0 10 20 60",
            "07 08: 0 15 30 80",
            "09: 0 20 40 120",
            "10: 0 20 40 200",
            "bo sc s2 s3: 0 0 0 0");

        // Two sets of five strips. In the first, phase symbols stand on the first reel and bonus
        // symbols on the first three; the free-spin set has neither. Scatters are on the three
        // middle reels in both, and no strip holds a wild.
        reelsData = Strips(
            "05 09 03 08 09 s2 bo 03 06 s2 07 09 06 02 bo 06 10 07 04 s3 08 10 06 07 02 s2 08 10 04 s3 06 05 07 05 08 02 s2 05 03 07 08 06",
            "10 08 02 sc 06 08 03 bo 09 05 02 08 10 04 05 08 bo 09 04 07 05 06 07 10 03 07 09 05 04 10 bo 08 06 07 03",
            "02 08 07 sc 05 06 bo 09 05 06 08 bo 04 07 09 bo 04 10 05 08 07 06 04 bo 10 03 04 07 08 06 10 02 07 09 03 02 08 03 02 09 05",
            "04 09 06 sc 02 03 10 04 07 09 07 03 05 08 06 07 05 06 08 07 05 10 06 02 08 07 06 10 03 05 10 02 09 03 05 08 06 03 10 03 10",
            "10 04 03 10 04 06 02 09 08 05 04 10 09 03 02 09 06 10 05 08 09 07 02 06 07 05 08 04 05",
            "10 08 02 06 08 03 09 05 02 08 10 04 05 08 09 04 07 05 06 07 10 03 07 09 05 04 10 08 06 07 03",
            "02 08 07 sc 05 06 09 05 06 08 04 07 09 04 10 05 08 07 06 04 10 03 04 07 08 06 10 02 07 09 03 02 08 03 02 09 05",
            "05 09 03 sc 08 09 03 06 07 09 06 10 06 10 07 04 08 10 06 07 02 08 10 04 06 05 08 07 05 08 02 05 03 07 08 06",
            "04 09 06 sc 02 03 10 04 07 09 07 03 05 08 06 07 05 06 08 07 05 10 06 02 08 07 06 10 03 05 10 02 09 03 05 08 06 03 10 03 10",
            "10 04 03 10 04 06 02 09 08 05 04 10 09 03 02 09 06 10 05 08 09 07 02 06 07 05 08 04 05");
    }

    protected override void InitFocusPageInfo()
    {
        AddJackpotPageInfo();
        AddFocusInfo(SYMBOL_FREESPIN, "reel_symbol_growing_scatters_bo_info", "BONUS");
        AddFocusInfo(SYMBOL_SCATTER_PHASEUP, "reel_symbol_growing_scatters_s2", "special_symbol_1");
        AddFocusInfo(SYMBOL_SCATTER_PHASEDOWN, "reel_symbol_growing_scatters_s3", "special_symbol_2");
    }

    /// <summary>
    /// The spin counts follow from the phases: three "s2" in a row lead from 0 to 3, while a reset
    /// needs one "s2" to leave phase 0 and then an "s3".
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("wild-scatters", () => phase == WildPhase) { DrawUntil = () => Shows(SYMBOL_SCATTER_PHASEUP) && numScatterSymbols > 0, Spins = WildPhase },
        new("phase-reset", () => phasedDown) { DrawUntil = () => Shows(phase == 0 ? SYMBOL_SCATTER_PHASEUP : SYMBOL_SCATTER_PHASEDOWN), Spins = 2 },
    ];

    bool Shows(string phaseSymbol) => !anyFeatureHit && HasSymbolInReel(phaseSymbol, 0);

    public override bool IsWild(string symbol) => phase == WildPhase && symbol == SYMBOL_SCATTER;

    public override string GetSymbol(int reel, int row) => Shown(base.GetSymbol(reel, row));

    public override string GetBlurSymbol(int reel, int row) => Shown(base.GetBlurSymbol(reel, row));

    /// <summary>
    /// Changes what is shown, not the symbol stored in slotResults, so counting and locking still
    /// find scatters. After a reset from phase 3 the phase is already 0, and wasMaxPhase keeps them
    /// on show as wilds until the next spin is prepared.
    /// </summary>
    string Shown(string symbol) => symbol == SYMBOL_SCATTER && (phase == WildPhase || wasMaxPhase) ? SYMBOL_WILD : symbol;

    protected override void PrepMachine()
    {
        base.PrepMachine();
        phasedUp = phasedDown = wasMaxPhase = false;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        // a jackpot may have covered some of the held ones for one spin
        if (phase >= StickyPhase) FillLockedCells(SYMBOL_SCATTER);
    }

    // their pay depends on the phase, which moves when the reels have stopped
    protected override void TallyScatter() => scatterCreditValue = 0;

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // The phase moves before the scatters are paid, so a spin that rises from 0 to 1 already
        // pays. A reset from 3 still pays through wasMaxPhase, but a reset from 1 or 2 pays
        // nothing.
        if (isMainSpin) StepPhase();
        if (numScatterSymbols > 0 && (phase >= PayingPhase || wasMaxPhase)) PayScatters();
        // Taken after PayScatters, so that scatters locked by the triggering spin are included. It
        // has to be a copy, because ResetPhase clears the live array in place.
        if (freespinFeatureTriggered) heldBeforeRound = (bool[,])symbolsLocked.Clone();
    }

    /// <summary>
    /// Copied once more, so that locks added during the replay don't leak into the saved state and
    /// it can serve again.
    /// </summary>
    protected override void PrepareReplay() => symbolsLocked = (bool[,])heldBeforeRound.Clone();

    /// <summary>
    /// Reads the first reel from the top, and the first phase symbol found decides alone. An "s2"
    /// in phase 3 or an "s3" in phase 0 changes nothing and isn't marked as winning.
    /// </summary>
    void StepPhase()
    {
        for (var row = 0; row < numberOfRows; row++)
        {
            var symbol = slotResults[0, row];
            if (symbol is not (SYMBOL_SCATTER_PHASEUP or SYMBOL_SCATTER_PHASEDOWN)) continue;

            phasedUp = symbol == SYMBOL_SCATTER_PHASEUP && phase < WildPhase;
            phasedDown = symbol == SYMBOL_SCATTER_PHASEDOWN && phase > 0;
            if (!phasedUp && !phasedDown) return;

            if (phasedUp) RaisePhase();
            else ResetPhase();
            slotWinningSymbols[0, row] = scatterWinningSymbols[0, row] = true;
            HoldBet(phasedUp);
            return;
        }
    }

    void RaisePhase()
    {
        // The lines were tallied while scatters were not yet wild, so reaching phase 3 needs a
        // second tally for this same board.
        if (++phase == WildPhase) TallyLines();
    }

    /// <summary>
    /// The right side is evaluated before either value is assigned, so wasMaxPhase sees the old
    /// phase. Split into two statements, the reset to 0 would have to come second.
    /// </summary>
    void ResetPhase()
    {
        (wasMaxPhase, phase) = (phase == WildPhase, 0);
        Array.Clear(symbolsLocked);
    }

    /// <summary>
    /// The pay is flat, not per scatter: at a price of 50, one scatter or four bring 25. Locking
    /// looks at the phase after the step, so a spin that has just reset it locks nothing.
    /// </summary>
    void PayScatters()
    {
        // of the spin's own price: one of free time costs less than the selected bet
        scatterCreditValue = PlayPriceForBetLevel(spinBetLevel) / 2;
        MarkScatterWin(SYMBOL_SCATTER);
        if (phase >= StickyPhase) LockCellsOf(SYMBOL_SCATTER);
    }

    /// <summary>
    /// Besides the cells that the base refuses, those with a scatter or a phase symbol are refused,
    /// since phase, pay and locks depend on them.
    /// </summary>
    protected override bool TakesIdleSymbol(int reel, int row) =>
        base.TakesIdleSymbol(reel, row) && slotResults[reel, row] is not (SYMBOL_SCATTER or SYMBOL_SCATTER_PHASEUP or SYMBOL_SCATTER_PHASEDOWN);

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(16, 8, 8);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();
}
