namespace Brightwin;

/// <summary>The rules by which the player's state becomes a wish for the spin. A rule that doesn't apply answers NATURAL.</summary>
public abstract partial class SlotMachine
{
    const int patience = 1000;

    /// <summary>The price of a spin at the player's lowest bet.</summary>
    decimal lowestPlayPrice => PlayPriceForBetLevel(Economy.getBet(0));

    /// <summary>Lifts a player who can't afford the lowest bet back to it, early in a session.</summary>
    protected virtual SpinControl checkEarlySessionControl()
    {
        if (PlayerEngagement.earlySessionSpins <= 0) return SpinControl.NATURAL;
        PlayerEngagement.earlySessionSpins--;

        var lowest = lowestPlayPrice;
        var shortfall = lowest - App.Player.credits;
        return shortfall <= 0 ? SpinControl.NATURAL : wish.Aim(shortfall, Math.Max(2 * currentPlayPrice, 100 * lowest), patience);
    }

    /// <summary>Lets new players win more often, and never lets them run dry.</summary>
    protected virtual SpinControl runFTUX()
    {
        if (!SlotsRNGGod.isInFTUX() && !SlotsRNGGod.isInFTUXDropoff()) return SpinControl.NATURAL;
        if (SlotsRNGGod.extraFTUXSpins > 0) SlotsRNGGod.extraFTUXSpins--;
        if (App.Player.credits >= 2 * Economy.initialCredits) return SpinControl.NATURAL;

        var price = currentPlayPrice;

        if (SlotsRNGGod.isInFTUX() && App.Player.credits < price)
        {
            var lowest = lowestPlayPrice;
            var times = price <= lowest ? 3 : price <= PlayPriceForBetLevel(Economy.getBet(2)) ? 2 : 1;
            return wish.Aim(times * lowest, 1000 * price, times * 3 * patience);
        }

        if (App.Player.level <= SlotsRNGGod.maxFTUXLevel) return SpinControl.DESIRE_HIT;
        return RandomSet.singleInRange(1, 100) > SlotsRNGGod.getFTUXHitrateBoost() ? SpinControl.NATURAL : SpinControl.DESIRE_HIT;
    }

    void GiveEarlySureWins()
    {
        if (App.Player.level > 2) return;

        SlotsRNGGod.zidazirSevensFTUX++;
        if (SlotsRNGGod.zidazirSevensFTUX < rand.Next(3, 7)) return;
        SlotsRNGGod.zidazirSevensFTUX = -8;
        wish.control |= SpinControl.GUARANTEE_HIT;
    }

    /// <summary>Spends the boosted spins that the player is owed.</summary>
    protected virtual SpinControl runRNGBoost()
    {
        if (!SlotsRNGGod.TakeBoost()) return SpinControl.NATURAL;
        return App.Player.credits >= currentPlayPrice ? SpinControl.DESIRE_HIT : wish.Aim(lowestPlayPrice, 1000 * currentPlayPrice, patience);
    }

    /// <summary>Brings the debug pages their big wins.</summary>
    protected virtual SpinControl runDebugOverrides()
    {
        if (!SlotsEngine.Instance.debugGetBigWins) return SpinControl.NATURAL;
        var least = currentPlayPrice * bigWinSmallFactor;
        return wish.Aim(least, least * 100_000, patience);
    }

    /// <summary>Keeps the free spins of new players, and the first replayed round, on their way to ten times the bet.</summary>
    protected virtual SpinControl runFreespinFtuxControl()
    {
        var isReplay = freespinRetryCount > 0 && Prefs.GetInt("got_retry_bonus") == 0;
        if (!SlotsRNGGod.isInFTUX() && !isReplay) return SpinControl.NATURAL;

        var goal = 10 * Math.Max(currentPlayPrice, 1);
        var missing = goal - totalFreespinPayout;
        var missingShare = missing / goal;
        var spinsLeft = GetTokenCount(SpinType.FREESPIN) / (decimal)(startingFreespinCount == 0 ? 10 : startingFreespinCount);
        return spinsLeft < missingShare ? wish.Aim((missingShare - spinsLeft) * missing, 1000 * currentPlayPrice, patience) : SpinControl.NATURAL;
    }
}
