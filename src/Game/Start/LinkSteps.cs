/*
 * Registers what may act on a link, from keeping it for others to opening a page, and has the
 * tournaments readied when a machine is named for loading.
 */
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
            ReminderLinks.Follow,
            UIPlayerProfileHandler.FollowLink,
            HelpshiftPlugin.FollowLink,
            DeeplinkDelegate.OpenPage);

        ShowSceneManager.machineNamed.Fill(
            ReadyTournaments);
    }

    static void ReadyTournaments(string machineName, LevelManager catalogue)
    {
        // Without an instance this only logs a warning and returns, so the caller carries on.
        if (SimTournamentManager.Instance is { } tournaments) tournaments.init();
        else Log.Warn("Loading a scene before SimTournamentManager has been init");
    }
}
