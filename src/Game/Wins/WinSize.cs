namespace Brightwin;

/// <summary>What a spin has paid, and the price at which it was played: so loud it sounds, and so many coins fall.</summary>
sealed record WinSize(decimal Payout, decimal Bet)
{
    public void PlaySound() => SlotsSoundManager.PlaySound(Sound(), SoundCaps.Win);

    public void DropCoins(decimal amount)
    {
        const decimal betsOfFullStacks = 6, leastShare = 0.25m;
        if (!ReelsManager.Tweaks.playCoinStackAnimation || (!SlotMachine.Current.bigWin && GameControlUI.Instance is not { WaitForCoinsToUpdateStats: true })) return;

        var share = Bet > 0 ? Math.Clamp(amount / Bet / betsOfFullStacks, leastShare, 1) : 1;
        WinCoins.Fall(amount * share);
    }

    List<Waveform> Sound()
    {
        var wins = SlotsSoundManager.wins;
        var machine = SlotMachine.Current;
        // the fanfare of the free spins follows at once
        if (machine.spinType == SpinType.FREESPIN ? machine.freespinsGained > 0 : machine.NextToken() == SpinType.FREESPIN) return wins.tinyWinSound;
        return Payout >= 2 * Bet ? wins.midWinSound : Payout >= Bet ? wins.smallWinSound : wins.tinyWinSound;
    }
}
