namespace Brightwin;

/// <summary>What the player has won on this device and not collected yet. Gifts and purchases are no part of it.</summary>
static class UncollectedPrizes
{
    /// <summary>Those that wait for the end of a spin: a player who can't pay for one has them before he is asked to buy credits.</summary>
    public static void Fill() => GameControlUI.prizesOfNextSpin.Fill(
        MysteryBoxController.OfferPrize,
        FtuxMissionsManager.OfferReward,
        SpinQuotaEventHandler.OfferReward,
        DailyGoalsManager.OfferReward);

    /// <summary>They belong to the progress that has won them: when another one takes its place they go, as its balance does.</summary>
    public static void Drop(ServerHandler server, Player player)
    {
        BonusWheelRecord.Current.uncollected = 0;
        MultiplierWheelManager.Instance.DropGains();
        VideoCoins.Current.uncollected = 0;
        FreeTimeBonusManager.Instance?.DropWinnings();
        TapCredits.Current.unpaid = 0;
        DailyGoalsManager.Instance.DropReward();
        FtuxMissionStatus.Current.EndUnlessNewcomer();
        (RoroVazezorRecord.Current.uncollected, RoroVazezorRecord.Current.prevWinnings) = (0, 0);
        HousePrizeRecord.Current.RestartSpinCycle();
        SpinQuotaRecord.Current.progress = new();
        (MysteryBoxRecord.Current.boxesDue, MysteryBoxRecord.Current.multiAchieved, MysteryBoxRecord.Current.isSevenUntold) = (0, 0, false);
        MysteryBoxRecord.Current.cards.Clear();
        LevelStars.Current.ResetWheel();
        PlayerLevelUpController.Instance.DropRewards();
        InsurancePolicyManager.DropPolicy();
        TournamentPrizes.Drop();
        SimTourneyJackpot.DropAll();
        (CompsRecord.Current.drinks, CompsRecord.Current.wheelWinnings, CompsRecord.Current.jackpotWinnings) = (0, 0, 0);
        (DoubleUpStake.Current.amount, ReplayedRound.Current.givenUp) = (0, 0);
        SlotsEngine.ForgetStoredTokens();
        SlotsEngine.ForgetBets();
        foreach (var machine in LevelManager.Instance?.AllMachines ?? []) SlotMachine.ForgetPlayer(machine.machineType, machine.levelName);
        LeaguesManager.Instance?.DropRewards();
        SavingAdvice.Current.isDue = false;
        UnseenWins.Current.credits = 0;
        ToastNotificationManager.ForgetNews();
        UntoldMachines.Current.levels.Clear();
        VipTierPerks.Current.DropWaiting();
    }
}
