namespace Brightwin;

/// <summary>When the game wishes something of a spin's result, and when a drawn board is judged by it.</summary>
public abstract partial class SlotMachine
{
    /// <summary>What is wished of the spin in progress.</summary>
    public SpinWish wish { get; } = new();

    /// <summary>The staff want this spin to win nothing and to lead to nothing. What earlier spins have earned comes all the same.</summary>
    public bool mustLose => wish.control.HasFlag(SpinControl.FORCE_LOSS);

    /// <summary>The staff have chosen where the reels stop, or what they pay. No help for the player may change that.</summary>
    protected bool isSpinChosen => mustLose || SlotsEngine.Instance is { debugForceFixed: true } or { debugGetBigWins: true };

    WishRules rules => field ??= new(this);

    /// <summary>For a machine that steers by what it has brought lately.</summary>
    public HitrateHistory hitrates => field ??= new(this);

    /// <summary>For machines that win seldom: a new player gets a sure win after 3 to 6 spins, then every 11 to 14.</summary>
    protected virtual bool givesEarlySureWins => false;

    void AnalyzeControl()
    {
        wish.Clear();

        if (!sampling)
        {
            AnalyzeRNGControl();
            if (givesEarlySureWins) rules.GiveEarlySureWins();
        }
        else if (sampleWithFTUX || sampleWithNegRNG)
        {
            AnalyzeSampleRNGControl();
        }
    }

    /// <summary>Decides what the game wishes of the coming spin.</summary>
    protected virtual void AnalyzeRNGControl()
    {
        wish.lastSpinRetried = false;
        var engine = SlotsEngine.Instance;
        if (engine.debugForceFixed) return;

        if (spinType == SpinType.FREESPIN && GameVariant.Current.steersFreeSpins) wish.control = runFreespinFtuxControl();

        if (spinType == SpinType.NORMAL)
        {
            wish.rngRetriesLeft = 1;
            // every rule uses up what it grants, even when an earlier one has a wish
            wish.control = checkEarlySessionControl() | runFTUX() | runRNGBoost() | runBigWin();
            if (engine.debugForceLoss) wish.control = SpinControl.FORCE_LOSS;
        }

        wish.control |= runDebugOverrides();
        if (engine.forcesAnything) return;

        if (wish.control == SpinControl.NATURAL && spinType == SpinType.NORMAL && SlotsRNGGod.DrawBadLuck()) wish.control = SpinControl.DESIRE_MISS;
        if (helpsRound != true && !SlotsRNGGod.isActive()) wish.control = SpinControl.NATURAL;
    }

    protected virtual void AnalyzeSampleRNGControl()
    {
        if (spinType != SpinType.NORMAL) return;

        if (sampleWithFTUX)
        {
            wish.rngRetriesLeft = 1;
            wish.control = SpinControl.DESIRE_HIT;
        }

        if (!sampleWithNegRNG) return;
        wish.control = SpinControl.NATURAL;
        if (RandomSet.singleInRange(0, 99) >= SlotsRNGGod.negativeRNGPercent) return;
        wish.rngRetriesLeft = 1;
        wish.control = SpinControl.DESIRE_MISS;
    }

    /// <summary>Judges the board just drawn; the draw is repeated while retries are left.</summary>
    protected virtual void TestRNGControl()
    {
        if (wish.control == SpinControl.NATURAL) wish.TakeAnyBoard();
        else if (wish.rngRetriesLeft >= 0) wish.Judge(CalcPayout(), anyFeatureHit || (mustLose && changesAtStop));
    }

    protected virtual SpinControl checkEarlySessionControl() => rules.checkEarlySessionControl();

    /// <summary>Lets new players win more often, and never lets them run dry.</summary>
    protected virtual SpinControl runFTUX() => rules.runFTUX();

    protected virtual SpinControl runRNGBoost() => rules.runRNGBoost();

    protected virtual SpinControl runBigWin() => rules.runBigWin();

    protected virtual SpinControl runDebugOverrides() => rules.runDebugOverrides();

    protected virtual SpinControl runFreespinFtuxControl() => rules.runFreespinFtuxControl();
}
