namespace Brightwin;

/// <summary>What the game wishes of a spin. It judges each board that is drawn, and lets the spin be drawn again while it may.</summary>
public sealed class SpinWish
{
    /// <summary>Draws after which an unmet guarantee keeps the last board.</summary>
    const int mostDraws = 10000;

    int draws;

    public SpinControl control { get; set; }

    /// <summary>Further draws allowed; -1 when the board stands.</summary>
    public int rngRetriesLeft { get; set; }

    /// <summary>The machine's own feature is to come, which no further draw would bring.</summary>
    public bool wantsFeature { get; set; }

    /// <summary>Accepted payouts of TARGET_RANGE, both included.</summary>
    public decimal rngTargetRangeLow { get; private set; }

    public decimal rngTargetRangeHigh { get; private set; }

    /// <summary>The most that a board may pay which was drawn again; the first one is the player's own luck.</summary>
    decimal mostAgain;

    /// <summary>The wish by which the last board was judged.</summary>
    public string lastSpinControl { get; set; } = "";

    public bool lastSpinRetried { get; set; }

    /// <summary>Begins a spin of which nothing is wished yet.</summary>
    public void Clear()
    {
        draws = 0;
        control = SpinControl.NATURAL;
        wantsFeature = false;
        rngRetriesLeft = -1;
    }

    /// <summary>Wishes for a payout within a range, for which the spin may be drawn so many times more.</summary>
    public SpinControl Aim(decimal low, decimal high, int redraws)
    {
        (rngTargetRangeLow, rngTargetRangeHigh, rngRetriesLeft, mostAgain) = (low, high, redraws, high);
        return SpinControl.TARGET_RANGE;
    }

    /// <summary>
    /// Keeps a player from running dry. What is drawn again for that pays a modest sum at most: otherwise it would pay whoever stakes
    /// all that he has.
    /// </summary>
    public SpinControl Save(decimal low, decimal high, int redraws)
    {
        Aim(low, high, redraws);
        mostAgain = Math.Min(high, Math.Max(low, SlotsRNGGod.dearestHelped));
        return SpinControl.TARGET_RANGE;
    }

    /// <summary>Takes the board as it is, for want of a wish.</summary>
    public void TakeAnyBoard()
    {
        rngRetriesLeft = -1;
        lastSpinControl = nameof(SpinControl.NATURAL);
    }

    public void Judge(decimal payout, bool anyFeatureHit)
    {
        var hit = payout > 0 || anyFeatureHit;

        if (control.HasFlag(SpinControl.TARGET_RANGE))
            Judge(nameof(SpinControl.TARGET_RANGE), payout >= rngTargetRangeLow && payout <= (draws == 0 ? rngTargetRangeHigh : mostAgain), 0);
        else if (control.HasFlag(SpinControl.GUARANTEE_HIT))
            Judge(nameof(SpinControl.GUARANTEE_HIT), hit, 1);
        else if (control.HasFlag(SpinControl.DESIRE_MISS))
            Judge(nameof(SpinControl.DESIRE_MISS), !hit, 0);
        else if (control.HasFlag(SpinControl.DESIRE_HIT))
            Judge(nameof(SpinControl.DESIRE_HIT), hit, 0);

        if (control.HasFlag(SpinControl.FORCE_LOSS))
        {
            lastSpinControl = nameof(SpinControl.FORCE_LOSS);
            rngRetriesLeft = hit ? rngRetriesLeft + 1 : 0;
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
}
