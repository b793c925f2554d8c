namespace Brightwin;

/// <summary>From the tally to the credits that the spin pays.</summary>
public abstract partial class SlotMachine
{
    public decimal scatterCreditValue { get; set; }

    public decimal freespinHitCreditValue { get; set; }

    public decimal minigameHitCreditValue { get; set; }

    /// <summary>What the mini-game itself has won.</summary>
    public decimal minigameCreditValue { get; set; }

    public decimal jackpotCreditValue { get; set; }

    /// <summary>Factor on everything that the spin pays.</summary>
    public decimal creditWinningsMult { get; set; } = 1;

    public decimal finalCreditPayout { get; set; }

    /// <summary>The last win above 0; it grows through a series of respins.</summary>
    public decimal lastWin { get; set; }

    [field: Remembered] public decimal totalFreespinPayout { get; set; }

    /// <summary>What a series of respins has paid, with the spin that led to it.</summary>
    [field: Remembered] public decimal totalRespinPayout { get; set; }

    /// <summary>Free spins with which the running round began.</summary>
    [field: Remembered] public int startingFreespinCount { get; set; }

    /// <summary>How often the running round was replayed.</summary>
    public int freespinRetryCount { get; set; }

    public bool bigWin { get; set; }

    /// <summary>What the spin counts for league points, on a machine whose wins belong to the bets of earlier spins.</summary>
    public virtual decimal? ownLeagueWinnings => null;

    /// <summary>The last win would have grown with the spin's bet. A pot wouldn't, nor what an earlier spin has promised at its own bet.</summary>
    public virtual bool paysByItsBet => jackpotCreditValue == 0;

    internal static readonly StepTable<SlotMachine, decimal> paidBesideSpins = new("a prize is paid outside a spin");

    internal static readonly StepTable<SlotMachine, decimal> prizePaid = new("a prize paid outside a spin counts like a win");

    /// <summary>Pays a prize of the machine's own, which is no spin's.</summary>
    protected void PayBesideSpins(decimal prize, CreditSource source, Action claim)
    {
        Wallet.Pay(prize, source, claim);
        paidBesideSpins.Run(this, prize);
    }

    /// <summary>Tells whoever counts the player's wins of one that no spin or round of free spins has booked.</summary>
    protected void CountPrize(decimal prize) => prizePaid.Run(this, prize);

    public virtual void RunMachinePayout()
    {
        SetFinalPayout();
        SetBigWin();
        if (sampling && keepsAccount) LogSample();
        LogHistory();
        if (isWatched) ConstructBreakdown();
    }

    /// <summary>Runs after every payout, for a machine that keeps its <see cref="hitrates"/>.</summary>
    protected virtual void LogHistory() { }

    /// <summary>What the board pays as it stands; changes nothing.</summary>
    protected internal virtual decimal CalcPayout()
    {
        var sum = lineCreditValues.Total;
        // nearly all of these are 0 on nearly all boards, and asking for that is faster than adding
        foreach (var credits in (ReadOnlySpan<decimal>)[scatterCreditValue, freespinHitCreditValue, minigameHitCreditValue, minigameCreditValue, jackpotCreditValue])
            if (credits != 0)
                sum += credits;
        return sum == 0 ? 0 : sum * creditWinningsMult;
    }

    /// <summary>The board as it stands pays something. Who celebrates a factor asks first: on nothing it is no news.</summary>
    public bool HasWin => CalcPayout() > 0;

    protected virtual void SetFinalPayout()
    {
        finalCreditPayout = CalcPayout();
        if (finalCreditPayout == 0) return;
        lastWin = finalCreditPayout + (spinType == SpinType.RESPIN ? lastWin : 0);
        if (countsWithRound) totalFreespinPayout += finalCreditPayout;
        else if (playsStreaks && NextToken() == SpinType.RESPIN) totalFreespinPayout = streakOpeningWin = finalCreditPayout;
        if (spinType == SpinType.RESPIN || NextToken() == SpinType.RESPIN) totalRespinPayout += finalCreditPayout;
    }

    /// <summary>The spin has won a jackpot, or the one that led to the respins has.</summary>
    [Remembered] bool isSeriesWithJackpot;

    /// <summary>False where no win is celebrated by its size.</summary>
    public virtual bool hasBigWins => true;

    /// <summary>A series of respins is judged as a whole, on its last spin. One with a jackpot has been celebrated for that.</summary>
    protected virtual void SetBigWin()
    {
        isSeriesWithJackpot = HasSeriesJackpot;
        var won = spinType switch
        {
            SpinType.NORMAL or SpinType.BONUS or SpinType.FREESPIN => finalCreditPayout,
            SpinType.RESPIN => totalRespinPayout,
            _ => 0,
        };

        bigWin = IsBigWin(won);
    }

    bool HasSeriesJackpot => jackpotHit || (isSeriesWithJackpot && spinType == SpinType.RESPIN);

    bool IsBigWin(decimal won) => won > 0 && hasBigWins && !HasSeriesJackpot && NextToken() != SpinType.RESPIN && won >= bigWinSmallFactor * spinBetLevel * betBaseMult;

    /// <summary>What the stopped reels will pay makes a big win; <see cref="bigWin"/> says so only once it is paid.</summary>
    internal bool leadsToBigWin => IsBigWin(CalcPayout() + (spinType == SpinType.RESPIN ? totalRespinPayout : 0));

    /// <summary>
    /// A mini-game's prize with two digits: the bet of the spin decides what a win of 1 is worth, or the economy while none
    /// is played.
    /// </summary>
    /// <param name="trunc">Always rounds down, in place of up or down by chance.</param>
    public virtual decimal calcMinigameWinnings(decimal win, bool trunc)
    {
        var isInSpin = SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING | SlotsEngine.State.REDEEMING);
        var value = win * (isInSpin ? minigameHitrate * minigameRTP * spinBetLevel * scatterPayoutMult : Economy.independentMinigameValue);
        if (value < 10) return Math.Floor(value * 10) / 10;

        var scale = 1m;
        for (; value >= 100; value /= 10) scale *= 10;
        var whole = Math.Floor(value);
        if (!trunc && (decimal)rand.NextDouble() < value - whole) whole++;
        return whole * scale;
    }
}
