/*
 * Connects questions asked by the perks, the slots engine, the spin screen, the lobby and the
 * messages with the features that can answer them. Fill hands over the methods below uncalled, so
 * their answers are worked out anew whenever they are asked. These methods turn a feature's state
 * into a plain yes or no, often by a pattern that makes a missing instance or window a no.
 */
namespace Brightwin;

/// <summary>Questions that lower storeys ask, and who answers them.</summary>
static class FeatureAnswers
{
    public static void Fill()
    {
        Perks.running.Fill(TimedSalesHandler.IsPerkOn);

        Perks.offered.Fill(TimedSalesHandler.IsPerkOffered);

        Perks.weekend.Fill(WeekendBenefitController.IsWeekendBenefitActive);

        SlotsEngine.suppliers.Fill(FreeTimeBonusManager.SupplySpin);

        SlotsEngine.freeSpins.Fill(IsFreeTime);

        SlotsEngine.givenBets.Fill(FreeTimeBonusManager.BetOfSpins);

        // IsFreeTime is registered here and under freeSpins, so a change to it moves both the free
        // spins and the hold on the bet.
        SlotsEngine.betHolders.Fill(
            IsRaceOnBet,
            IsFreeTime);

        SlotsEngine.openForNow.Fill(
            IsOpenByBoost,
            IsOpenToMembers);

        SlotsEngine.playsForChallenge.Fill(IsChallengeRunning);

        SlotsEngine.balanceInSight.Fill(FreeSpinUI.BalanceInSight);

        SpinScreen.reelsStand.Fill(DoReelsStand);

        SpinScreen.coinsFly.Fill(DoCoinsFly);

        ButtonAutoSpin.coveredBy.Fill(IsStaffAtWork);

        ButtonAutoSpin.givesWay.Fill(
            IsHousePrizeOpen,
            IsRankingUnfolded);

        SlotsRNGGod.luckyMoments.Fill(IsRaceRunning);

        LevelDefinition.closedBy.Fill(
            LeagueExclusiveMachinesManager.ClosesMachine,
            AdventureModeManager.IsMachineLocked);

        DoubleUpOffer.withheldBy.Fill(
            IsFreeTimeNear,
            IsChallengeDone);

        DoubleUpOffer.placeTakenBy.Fill(AreCompsOffered);

        RandomMessageSetting.inClub.Fill(IsInClub);
        RandomMessageSetting.clubMayFall.Fill(MayClubFall);
        RandomMessageSetting.clubIsAtTop.Fill(IsClubAtTop);
        RandomMessageSetting.wheelComesSooner.Fill(DoesWheelComeSooner);
        RandomMessageSetting.lacksMultiplierWheel.Fill(LacksMultiplierWheel);
    }

    /// <summary>
    /// Yes when the machine would be locked to the level that the player has earned, so that its
    /// being open is owed to a boost. A missing definition gives null, and null == true is no.
    /// Needs a current machine.
    /// </summary>
    static bool IsOpenByBoost() => LevelManager.getLevelDefinition(SlotMachine.Current.levelName, false)?.IsLockedTo(VipHandler.EarnedLevel) == true;

    static bool IsOpenToMembers() => LeagueExclusiveMachinesManager.IsForMembers(SlotMachine.Current.levelName);

    static bool IsChallengeRunning() => LevelManager.IsChallengeRunning;

    static bool DoReelsStand() => ReelsManager.Instance != null;

    static bool DoCoinsFly() => GameControlUI.Instance is { WaitForCoinsToUpdateStats: true };

    static bool IsStaffAtWork() => StaffWindow.Topmost is not null;

    static bool IsHousePrizeOpen() => Find.One<HousePrizePopup>() is { Running: true };

    static bool IsRankingUnfolded() => Find.One<GlobalTournamentStatsUI>() is { dropDownMenu.Active: true };

    static bool IsFreeTime() => FreeTimeBonusManager.CheckFreeSpin;

    static bool IsRaceOnBet() => RoroVazezorChallengeController.LocksBet;

    static bool IsRaceRunning() => RoroVazezorChallengeController.Instance is { IsRunning: true };

    static bool IsFreeTimeNear() => FreeTimeBonusManager.IsAvailableCanBeShownAndReady;

    // the map comes before the player could take it up
    static bool IsChallengeDone() => AdventureModeManager.RunningTask is { Progress: >= 1 };

    static bool AreCompsOffered() => CompsManager.ShowsButton;

    static bool IsInClub() => LeaguesRecord.Current.IsInClub;

    /// <summary>
    /// The instance is checked before DAO is read; without a guild the pattern fails and the answer
    /// is no. The comparison is strict, so a club exactly at Bronze_VI doesn't count.
    /// </summary>
    static bool MayClubFall() => LeaguesManager.Instance != null && LeaguesManager.DAO.MyGuild is { tier: < (int)GuildTier.Bronze_VI };

    static bool IsClubAtTop() => LeaguesManager.Instance != null && LeaguesManager.DAO.MyGuild is { tier: (int)GuildTier.Master_I };

    /// <summary>
    /// With intervals of 3600 against 7200 seconds the answer is yes; with equal ones it is no.
    /// </summary>
    static bool DoesWheelComeSooner() => HourPower.periodicIntervalSeconds < Economy.getPeriodicIntervalSeconds();

    static bool LacksMultiplierWheel() => !MultiplierWheelManager.Instance.IsAvailable(initialPrize: 0);
}
