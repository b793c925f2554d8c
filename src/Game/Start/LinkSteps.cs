namespace Brightwin;

/// <summary>What a link can ask for.</summary>
static class LinkSteps
{
    public static void Fill()
    {
        DeeplinkDelegate.linkSteps.Fill(
            DeeplinkDelegate.KeepForOthers,
            DeeplinkDelegate.GiveRewards,
            PerkGifts.FollowLink,
            DeeplinkDelegate.ShowMachine,
            FreeTimeBonusManager.ShowFreeTimePopup,
            FollowReminder,
            UIPlayerProfileHandler.FollowLink,
            HelpshiftPlugin.FollowLink,
            DeeplinkDelegate.OpenPage);

        ShowSceneManager.machineNamed.Fill(
            ReadyTournaments);
    }

    /// <summary>A reminder that is tapped in the lobby leads to what it speaks of. At the start and after a machine the lobby tells of that by itself.</summary>
    static void FollowReminder(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (!GameLevelLoadLogic.InLobby || !MainSceneLoaderWindow.hasLoadedMainMenuOnce) return;
        if (payload.NotificationType == BonusCollect.ReminderType && BonusWheelManager.FreeSpinAvailable) ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>();
        else if (payload.NotificationType == RebuyBonusHandler.ReminderType && RebuyBonusHandler.IsOpen) ConnectionlessPopupManager.EnableWindow<RebuyBonusWindow>();
        else if (payload.NotificationType == TheVaultController.ReminderType) ConnectionlessPopupManager.EnableWindow<TheVaultWindow>();
        else if (DailyReminders.SpeakOfFreeCredits(payload.NotificationType)) BonusMenuPopup.Show();
    }

    static void ReadyTournaments(string machineName, LevelManager catalogue)
    {
        if (SimTournamentManager.Instance is { } tournaments) tournaments.init();
        else Log.Warn("Loading a scene before SimTournamentManager has been init");
    }
}
