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

        if (!GameVariant.Current.newPlayersWinMore) return SpinControl.NATURAL;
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

    /// <summary>Pays the big win that the player is owed, when its spins have passed.</summary>
    protected virtual SpinControl runBigWin()
    {
        if (!OwedWins.engagementBigWin || OwedWins.engagementBigWinSpins-- > 1) return SpinControl.NATURAL;
        OwedWins.engagementBigWin = false;
        return AimAtBigWin(1000);
    }

    /// <summary>Brings the debug pages their big wins.</summary>
    protected virtual SpinControl runDebugOverrides() => SlotsEngine.Instance.debugGetBigWins ? AimAtBigWin(100_000) : SpinControl.NATURAL;

    SpinControl AimAtBigWin(decimal mostTimes)
    {
        var least = currentPlayPrice * bigWinSmallFactor;
        return wish.Aim(least, least * mostTimes, patience);
    }

    /// <summary>Keeps the free spins of new players, the first replayed round and one that is owed on their way to ten times the bet.</summary>
    protected virtual SpinControl runFreespinFtuxControl()
    {
        var isReplay = freespinRetryCount > 0 && Prefs.GetInt("got_retry_bonus") == 0;
        if (!SlotsRNGGod.isInFTUX() && !isReplay && !OwedWins.engagement10XFreespin) return SpinControl.NATURAL;

        var goal = 10 * Math.Max(currentPlayPrice, 1);
        var missing = goal - totalFreespinPayout;
        var missingShare = missing / goal;
        var spinsLeft = GetTokenCount(SpinType.FREESPIN) / (decimal)(startingFreespinCount == 0 ? 10 : startingFreespinCount);
        if (spinsLeft == 0) OwedWins.engagement10XFreespin = false;
        return spinsLeft < missingShare ? wish.Aim((missingShare - spinsLeft) * missing, 1000 * currentPlayPrice, patience) : SpinControl.NATURAL;
    }
}
