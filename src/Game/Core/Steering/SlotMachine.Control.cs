namespace Brightwin;

/// <summary>Wishes for the spin's result, each met only by drawing again.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Draws after which an unmet guarantee keeps the last board.</summary>
    const int mostDraws = 10000;

    int draws;
    bool debugOverride;

    protected SpinControl control { get; set; }

    /// <summary>Further draws allowed; -1 when the board stands.</summary>
    protected int rngRetriesLeft { get; set; }

    /// <summary>Accepted payouts of TARGET_RANGE, both included.</summary>
    protected decimal rngTargetRangeLow, rngTargetRangeHigh;

    /// <summary>The wish by which the last board was judged.</summary>
    public string lastSpinControl { get; set; } = "";

    public bool lastSpinRetried { get; set; }

    void AnalyzeControl()
    {
        draws = 0;

        if (!sampling)
        {
            AnalyzeRNGControl();
        }
        else if (sampleWithFTUX || sampleWithNegRNG)
        {
            AnalyzeSampleRNGControl();
        }
        else
        {
            control = SpinControl.NATURAL;
            rngRetriesLeft = -1;
        }
    }

    /// <summary>Tells the machine that a debug page forces something.</summary>
    public void SetDebugOverride(bool value) => debugOverride = value;

    /// <summary>Decides what the game wishes of the coming spin.</summary>
    protected virtual void AnalyzeRNGControl()
    {
        control = SpinControl.NATURAL;
        lastSpinRetried = false;
        rngRetriesLeft = -1;
        var engine = SlotsEngine.Instance;
        if (engine.debugForceFixed) return;

        if (spinType == SpinType.FREESPIN) control = runFreespinFtuxControl();

        if (spinType == SpinType.NORMAL)
        {
            rngRetriesLeft = 1;
            // every rule uses up what it grants, even when an earlier one has a wish
            control = checkEarlySessionControl() | runFTUX() | runRNGBoost();
            if (engine.debugForceLoss) control = SpinControl.FORCE_LOSS;
        }

        control |= runDebugOverrides();
        if (debugOverride) return;

        if (control == SpinControl.NATURAL && spinType == SpinType.NORMAL && SlotsRNGGod.DrawBadLuck()) control = SpinControl.DESIRE_MISS;
        if (!SlotsRNGGod.isActive()) control = SpinControl.NATURAL;
    }

    protected virtual void AnalyzeSampleRNGControl()
    {
        control = SpinControl.NATURAL;
        rngRetriesLeft = -1;
        if (spinType != SpinType.NORMAL) return;

        if (sampleWithFTUX)
        {
            rngRetriesLeft = 1;
            control = SpinControl.DESIRE_HIT;
        }

        if (!sampleWithNegRNG) return;
        control = SpinControl.NATURAL;
        if (RandomSet.singleInRange(0, 99) >= SlotsRNGGod.negativeRNGPercent) return;
        rngRetriesLeft = 1;
        control = SpinControl.DESIRE_MISS;
    }

    /// <summary>Judges the board just drawn; the draw is repeated while retries are left.</summary>
    protected virtual void TestRNGControl()
    {
        if (control == SpinControl.NATURAL)
        {
            rngRetriesLeft = -1;
            lastSpinControl = nameof(SpinControl.NATURAL);
            return;
        }

        if (rngRetriesLeft < 0) return;
        var payout = CalcPayout();
        var hit = payout > 0 || anyFeatureHit;

        if (control.HasFlag(SpinControl.TARGET_RANGE))
            Judge(nameof(SpinControl.TARGET_RANGE), payout >= rngTargetRangeLow && payout <= rngTargetRangeHigh, 0);
        else if (control.HasFlag(SpinControl.GUARANTEE_HIT))
            Judge(nameof(SpinControl.GUARANTEE_HIT), hit, 1);
        else if (control.HasFlag(SpinControl.DESIRE_MISS))
            Judge(nameof(SpinControl.DESIRE_MISS), !hit, 0);
        else if (control.HasFlag(SpinControl.DESIRE_HIT))
            Judge(nameof(SpinControl.DESIRE_HIT), hit, 0);

        if (control.HasFlag(SpinControl.FORCE_LOSS))
        {
            lastSpinControl = nameof(SpinControl.FORCE_LOSS);
            if (hit) rngRetriesLeft++;
        }

        if (++draws >= mostDraws) rngRetriesLeft = 0;
        if (rngRetriesLeft > 0) lastSpinRetried = true;
        rngRetriesLeft--;
    }

    void Judge(string wish, bool met, int retriesForMiss)
    {
        lastSpinControl = wish;
        rngRetriesLeft = met ? 0 : rngRetriesLeft + retriesForMiss;
    }

    /// <summary>Whether the player can't afford the cheapest spin and has seen no near miss for a day.</summary>
    protected virtual bool IsGoodTiming()
    {
        if (App.Player.credits >= PlayPriceForBetLevel(Economy.getBet(0))) return false;
        return DateTimeCheat.UtcNow - lastTriggerTime_NearMissFreeSpins >= TimeSpan.FromHours(24);
    }
}
