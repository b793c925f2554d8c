namespace Brightwin;

/// <summary>The rules by which the player's state becomes a wish for a machine's spin. A rule that doesn't apply answers NATURAL.</summary>
public sealed class WishRules(SlotMachine machine)
{
    const int patience = 1000;

    /// <summary>Lifts a player who can't afford the lowest bet back to it, early in a session.</summary>
    internal SpinControl checkEarlySessionControl()
    {
        if (PlayerEngagement.earlySessionSpins <= 0) return SpinControl.NATURAL;
        PlayerEngagement.earlySessionSpins--;

        var lowest = machine.lowestPlayPrice;
        var shortfall = lowest - App.Player.credits;
        return shortfall <= 0 ? SpinControl.NATURAL : machine.wish.Save(shortfall, Math.Max(2 * machine.currentPlayPrice, 100 * lowest), patience);
    }

    /// <summary>Lets new players win more often, and never lets them run dry.</summary>
    internal SpinControl runFTUX()
    {
        if (!SlotsRNGGod.isInFTUX() && !SlotsRNGGod.isInFTUXDropoff()) return SpinControl.NATURAL;
        if (SlotsRNGGod.extraFTUXSpins > 0) SlotsRNGGod.extraFTUXSpins--;
        if (App.Player.credits >= 2 * Economy.initialCredits) return SpinControl.NATURAL;

        var price = machine.currentPlayPrice;

        if (SlotsRNGGod.isInFTUX() && App.Player.credits < price)
        {
            var lowest = machine.lowestPlayPrice;
            var times = price <= lowest ? 3 : price <= machine.PlayPriceForBetLevel(Economy.getBet(2)) ? 2 : 1;
            return machine.wish.Save(times * lowest, 1000 * price, times * 3 * patience);
        }

        if (!GameVariant.Current.newPlayersWinMore) return SpinControl.NATURAL;
        if (App.Player.level <= SlotsRNGGod.maxFTUXLevel) return SpinControl.DESIRE_HIT;
        return RandomSet.singleInRange(1, 100) > SlotsRNGGod.getFTUXHitrateBoost() ? SpinControl.NATURAL : SpinControl.DESIRE_HIT;
    }

    internal void GiveEarlySureWins()
    {
        if (App.Player.level > 2 || machine.currentPlayPrice > SlotsRNGGod.dearestHelped) return;

        SlotsRNGGod.zidazirSevensFTUX++;
        if (SlotsRNGGod.zidazirSevensFTUX < SlotMachine.rand.Next(3, 7)) return;
        SlotsRNGGod.zidazirSevensFTUX = -8;
        machine.wish.control |= SpinControl.GUARANTEE_HIT;
    }

    /// <summary>Spends the boosted spins that the player is owed.</summary>
    internal SpinControl runRNGBoost()
    {
        if (!SlotsRNGGod.TakeBoost(machine.currentPlayPrice)) return SpinControl.NATURAL;
        return App.Player.credits >= machine.currentPlayPrice ? SpinControl.DESIRE_HIT : machine.wish.Save(machine.lowestPlayPrice, 1000 * machine.currentPlayPrice, patience);
    }

    /// <summary>Pays the big win that the player is owed, when its spins have passed.</summary>
    internal SpinControl runBigWin()
    {
        if (!OwedWins.engagementBigWin || OwedWins.engagementBigWinSpins-- > 1) return SpinControl.NATURAL;
        OwedWins.engagementBigWin = false;
        return AimAtBigWin(1000);
    }

    /// <summary>Brings the debug pages their big wins.</summary>
    internal SpinControl runDebugOverrides() => SlotsEngine.Instance.debugGetBigWins ? AimAtBigWin(100_000) : SpinControl.NATURAL;

    SpinControl AimAtBigWin(decimal mostTimes)
    {
        var least = machine.currentPlayPrice * machine.bigWinSmallFactor;
        return machine.wish.Aim(least, least * mostTimes, patience);
    }

    /// <summary>Whether a round that waits is one of these.</summary>
    internal bool HelpsFreeSpins =>
        machine.helpsRound ?? (SlotsRNGGod.isInFTUX() || OwedWins.engagement10XFreespin || (machine.freespinRetryCount > 0 && Prefs.GetInt("got_retry_bonus") == 0));

    /// <summary>Keeps the free spins of new players, the first replayed round and one that is owed on their way to ten times the bet.</summary>
    internal SpinControl runFreespinFtuxControl()
    {
        if (!HelpsFreeSpins) return SpinControl.NATURAL;

        var goal = 10 * Math.Max(machine.currentPlayPrice, 1);
        var missing = goal - machine.totalFreespinPayout;
        var missingShare = missing / goal;
        var spinsLeft = machine.GetTokenCount(SpinType.FREESPIN) / (decimal)(machine.startingFreespinCount == 0 ? 10 : machine.startingFreespinCount);
        if (spinsLeft == 0) OwedWins.engagement10XFreespin = false;
        return spinsLeft < missingShare ? machine.wish.Aim((missingShare - spinsLeft) * missing, 1000 * machine.currentPlayPrice, patience) : SpinControl.NATURAL;
    }
}
