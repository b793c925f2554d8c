namespace Brightwin;

/// <summary>Where a machine's respins count as free spins.</summary>
public enum RespinCounting
{
    Nowhere,
    InGoals,

    /// <summary>In the player's statistics and in the adventure too.</summary>
    Everywhere,
}

/// <summary>The replay of a finished round of free spins.</summary>
public abstract partial class SlotMachine
{
    /// <summary>
    /// Whether its series of respins are streaks: rounds of their own with one total, one results window and a replay.
    /// </summary>
    public virtual bool playsStreaks => false;

    public virtual bool isStreakRespin => playsStreaks && spinType == SpinType.RESPIN;

    /// <summary>What counts a round's winnings leaves such a spin out, and books <see cref="roundWinnings"/> at its end.</summary>
    public bool countsWithRound => spinType == SpinType.FREESPIN || isStreakRespin;

    public virtual RespinCounting respinsCountAsFree => RespinCounting.Nowhere;

    /// <summary>The part of a streak's total that the paid spin before it has won; that spin has booked it already.</summary>
    [field: Remembered] public decimal streakOpeningWin { get; protected set; }

    /// <summary>What the round's own spins have won: this is booked when it is collected, and taken back for a replay.</summary>
    public decimal roundWinnings => totalFreespinPayout - streakOpeningWin;

    /// <summary>Queues the round once more; each round can be replayed once.</summary>
    public virtual void RetryFreespins()
    {
        if (freespinRetryCount > 0) return;
        creditWinningsMult = 1;
        PrepareReplay();
        freespinRetryCount++;
        totalFreespinPayout = streakOpeningWin = 0;
        if (playsStreaks) InsertToken(SpinType.RESPIN, spinBetLevel, 1);
        else InsertToken(SpinType.FREESPIN, spinBetLevel, startingFreespinCount);
    }

    /// <summary>Sets back what the round has counted or held, so that its replay begins as it did.</summary>
    protected virtual void PrepareReplay() { }

    internal static readonly StepTable<SlotMachine, decimal> winTakenBack = new("a round's winnings are taken back");

    /// <summary>Takes the round's winnings back before its replay.</summary>
    public virtual void DeductFreeSpinPayout()
    {
        ReplayedRound.Current.GiveUp(roundWinnings);
        winTakenBack.Run(this, roundWinnings);
    }

    public virtual void RestoreFreeSpinPayout() => ReplayedRound.Current.PayBack(Wallet.ShownByCaller);
}
