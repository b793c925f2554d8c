namespace Brightwin;

/// <summary>The replay of a finished round of free spins.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Queues the round once more; each round can be replayed once.</summary>
    public virtual void RetryFreespins()
    {
        if (freespinRetryCount > 0) return;
        freespinRetryCount++;
        totalFreespinPayout = 0;
        InsertToken(SpinType.FREESPIN, spinBetLevel, startingFreespinCount);
    }

    /// <summary>Takes the round's winnings back before its replay.</summary>
    public virtual void DeductFreeSpinPayout()
    {
        Wallet.Take(totalFreespinPayout, "FreeSpinReplay");
        ReleaseEventManager.UpdateWinnings(-totalFreespinPayout, capWinnings: true, fromFreespins: true);
    }

    public virtual void RestoreFreeSpinPayout() => Wallet.Pay(totalFreespinPayout, Wallet.NotTracked, showIn: Wallet.ShownByCaller);
}
