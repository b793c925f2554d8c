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

    /// <summary>
    /// A reminder that is tapped while the game runs leads to what it speaks of. At the start and after a machine the lobby tells of
    /// its own things by itself.
    /// </summary>
    static void FollowReminder(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce) return;
        var isInLobby = GameLevelLoadLogic.InLobby;
        Action? show = payload.NotificationType switch
        {
            RebuyBonusHandler.ReminderType when RebuyBonusHandler.IsOpen => () => ConnectionlessPopupManager.EnableWindow<RebuyBonusWindow>(),
            TheVaultController.ReminderType => () => ConnectionlessPopupManager.EnableWindow<TheVaultWindow>(),
            BonusCollect.ReminderType when isInLobby && BonusWheelManager.FreeSpinAvailable => () => ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>(),
            var other when isInLobby && DailyReminders.SpeakOfFreeCredits(other) => BonusMenuPopup.Show,
            _ => null,
        };
        if (show is not null) ShowSceneManager.WhenFree(show);
    }

    static void ReadyTournaments(string machineName, LevelManager catalogue)
    {
        if (SimTournamentManager.Instance is { } tournaments) tournaments.init();
        else Log.Warn("Loading a scene before SimTournamentManager has been init");
    }
}
