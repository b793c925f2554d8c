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

    /// <summary>A tapped reminder leads to what it speaks of: the bonuses in the lobby, all else also over a machine. The wheel comes by itself on each way to the lobby.</summary>
    static void FollowReminder(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        switch (payload.NotificationType)
        {
            case RebuyBonusHandler.ReminderType:
                ShowOnceStarted(static () =>
                {
                    if (RebuyBonusHandler.IsOpen) ConnectionlessPopupManager.EnableWindow<RebuyBonusWindow>();
                });
                break;
            case TheVaultController.ReminderType:
                ShowOnceStarted(static () => ConnectionlessPopupManager.EnableWindow<TheVaultWindow>());
                break;
            case BonusCollect.ReminderType when MainSceneLoaderWindow.hasLoadedMainMenuOnce && GameLevelLoadLogic.InLobby:
                Attention.WhenFree(static () =>
                {
                    if (GameLevelLoadLogic.InLobby && BonusWheelManager.FreeSpinAvailable) ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>();
                });
                break;
            case var other when DailyReminders.SpeakOfFreeCredits(other):
                ShowOnceStarted(BonusMenuPopup.Show, inLobby: true);
                break;
            case null when payload.Monolith == nameof(InsurancePolicyPopup):
                ShowOnceStarted(InsurancePolicyManager.ShowPolicy);
                break;
        }

        // the bonus wheel may keep the player from the first lobby for as long as he likes
        static void ShowOnceStarted(Action show, bool inLobby = false) =>
            Attention.WhenFree(show, isHeld: () => !MainSceneLoaderWindow.hasLoadedMainMenuOnce || (inLobby && !GameLevelLoadLogic.InLobby));
    }

    static void ReadyTournaments(string machineName, LevelManager catalogue)
    {
        if (SimTournamentManager.Instance is { } tournaments) tournaments.init();
        else Log.Warn("Loading a scene before SimTournamentManager has been init");
    }
}
