using System.Collections;

namespace Brightwin;

/// <summary>Where a tapped reminder leads: to the bonuses and tournaments in the lobby, to all else also over another screen.</summary>
static class ReminderLinks
{
    // the bonus wheel may keep the player from the first lobby for as long as he likes
    static bool IsStarting => !MainSceneLoaderWindow.hasLoadedMainMenuOnce;

    public static void Follow(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        switch (payload.NotificationType)
        {
            case RebuyBonusHandler.ReminderType:
                ShowAnywhere(static () =>
                {
                    if (RebuyBonusHandler.IsOpen) ConnectionlessPopupManager.EnableWindow<RebuyBonusWindow>();
                });
                break;
            case TheVaultController.ReminderType:
                ShowAnywhere(static () => ConnectionlessPopupManager.EnableWindow<TheVaultWindow>());
                break;
            // it comes by itself before the first lobby
            case BonusCollect.ReminderType when !IsStarting:
                ShowInLobby(links, static () =>
                {
                    if (BonusWheelManager.FreeSpinAvailable) ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>();
                });
                break;
            case DailyReminders.NewTournament:
                ShowInLobby(links, static () => Find.One<TournamentsButton>()?.OpenTournaments(), isHeld: static () => Attention.IsScreenTaken);
                break;
            case var other when DailyReminders.SpeakOfFreeCredits(other):
                ShowInLobby(links, BonusMenuPopup.Show);
                break;
            case null when payload.Monolith == nameof(InsurancePolicyPopup):
                ShowAnywhere(InsurancePolicyManager.ShowPolicy);
                break;
            case var _ when payload.Monolith == nameof(FreeTimeBonusPopup) && FreeTimeBonusManager.IsKeptForLobby:
                LeadToLobby(links);
                break;
        }
    }

    static void ShowAnywhere(Action show) => Attention.WhenFree(show, isHeld: static () => IsStarting);

    static void ShowInLobby(DeeplinkDelegate links, Action show, Func<bool>? isHeld = null)
    {
        LeadToLobby(links);
        Attention.WhenFree(show, isHeld: () => IsStarting || !GameLevelLoadLogic.InLobby || isHeld?.Invoke() == true);
    }

    static void LeadToLobby(DeeplinkDelegate links) => ConnectionlessPopupManager.Instance?.StartRoutine(GoToLobby(links.CameAt));

    /// <summary>
    /// Once nothing else has the player's attention. Nobody is taken from a challenge, from where he has gone since his tap, or from
    /// the spins that he has taken up again: he finds it on his next way to the lobby.
    /// </summary>
    static IEnumerator GoToLobby(float tapped)
    {
        while (IsStarting || Attention.IsOnTheWay()) yield return null;
        if (GameLevelLoadLogic.InLobby || HasGoneElsewhere()) yield break;
        if (LevelManager.IsChallengeRunning)
        {
            ToastNotificationManager.Tell(Localization.Localize("reminder_awaits_lobby"), stillHolds: static () => LevelManager.IsChallengeRunning);
            yield break;
        }

        if (GameLevelLoadLogic.InGame) yield return ConnectionlessPopupManager.Instance!.StartRoutine(ShowSceneManager.EndAutoSpin());
        var spins = PlayStatistics.Current.PaidSpins;
        while (Attention.IsPlayerBusy || Attention.IsScreenTaken) yield return null;
        if (HasGoneElsewhere() || PlayStatistics.Current.PaidSpins != spins) yield break;
        if (Find.One<ButtonBackToMenu>() is { } house) house.ButtonClick();
        else NavigationTracker.Instance!.BackToLobby();

        bool HasGoneElsewhere() => TransitionUI.Instance is { Began: var began } && began > tapped;
    }
}
