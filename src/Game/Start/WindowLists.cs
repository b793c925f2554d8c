/*
 * Hands feature checks and loaders to the lists that common UI classes keep. Fill passes each
 * entry as a method, not as a result, so the answer is worked out when the list's owner calls it.
 * The button handlers return true for a button they have dealt with and false for one they leave
 * alone.
 */
namespace Brightwin;

/// <summary>What the common windows, toasts and labels leave to features.</summary>
static class WindowLists
{
    public static void Fill()
    {
        ConnectionlessPopupButton.answeredBy.Fill(
            HoldBackDailyGoals,
            OpenVipTiers,
            OpenWeekendBenefit);

        ToastNotificationManager.toasts.Add(ToastNotificationManager.DAILY_GOAL, ToastNotificationManager.Load<DailyGoalsBannerToast>);
        ToastNotificationManager.toasts.Add(ToastNotificationManager.ACHIEVEMENT, ToastNotificationManager.Load<AchievementLevelBanner>);
        ToastNotificationManager.toasts.Add(ToastNotificationManager.CLUB_POINTS, ToastNotificationManager.Load<ClubPointsToast>);

        UIDataBinding.ofFeatures.Add(DefaultDataType.CLUB_BONUS_CREDITS, ClubManager.PointsOfBonus);
        UIDataBinding.ofFeatures.Add(DefaultDataType.CLUB_LEVELUP, ClubManager.PointsOfLevel);
        UIDataBinding.ofFeatures.Add(DefaultDataType.CLUB_BIGWIN, ClubManager.PointsOfBigWin);

        MachineStatsCluster.hostsEvent.Fill(HostsReleaseEvent);

        DailyReminders.tournaments.Fill(AreThereTournaments);
    }

    /// <summary>
    /// Opens nothing: it claims the daily goals button only while the feature can't be shown, and
    /// returns false once it can.
    /// </summary>
    static bool HoldBackDailyGoals(ConnectionlessPopupButton button) =>
        button.windowType == ConnectionlessWindowType.DailyGoalsPopup && !DailyGoalsManager.FeatureCanBeShown;

    static bool OpenVipTiers(ConnectionlessPopupButton button)
    {
        if (button.windowType != ConnectionlessWindowType.VIPTiersStatusScreen) return false;
        VIPTierStatusScreen.Show();
        return true;
    }

    /// <summary>On such a weekend all players have the boost that the window would sell.</summary>
    static bool OpenWeekendBenefit(ConnectionlessPopupButton button)
    {
        // Without a running StatusBoost perk the answer is false even for the boost button, and no
        // window opens here.
        if (button.windowType != ConnectionlessWindowType.VipStatusBoostWindow || !Perks.IsOn(BenefitType.StatusBoost)) return false;
        button.DoPopup(nameof(WeekendBenefitPopup));
        return true;
    }

    static bool HostsReleaseEvent(string machineName) => ReleaseEventManager.CheckEventByMachineName(machineName, returnTrueIfOver: true);

    /// <summary>
    /// A null Instance fails the pattern, so it gives false just as a true HasNone does.
    /// </summary>
    static bool AreThereTournaments() => SimTournamentManager.Instance is { HasNone: false };
}
