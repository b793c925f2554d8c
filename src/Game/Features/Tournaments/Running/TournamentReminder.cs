/*
 * Posts a notification for the running tournament that ends soonest among those where the player
 * holds a paying place, and does nothing if there is none or a purchase is under way.
 */
namespace Brightwin;

/// <summary>Calls a player back who leaves the game while he holds a paying place.</summary>
static class TournamentReminder
{
    const int SecondsUntilShown = 5;

    public static void ScheduleReminderNotification(IEnumerable<SimTournament> running)
    {
        var first = running
            .Where(one => one.getSecondsLeft() > 0 && one is { abandoned: false, lastMachinePlayed: not null } && one.getPlayerPayout() > 0)
            .MinBy(one => one.timeEnd);
        if (first is null || InAppPurchasesManager.inPurchaseIntent) return;

        var when = Time.UtcNow.AddSeconds(SecondsUntilShown);
        // Counted from the moment the notification appears, 5 seconds on: 125 seconds left make 2
        // minutes, and anything shorter than one minute becomes 1.
        var minutes = Math.Max((first.timeEnd - when).TotalMinutes, 1).InFull();
        var text = Localization.Format("LN_TOURNAMENT_REMINDER", Ordinal.GetOrdinalFormat(first.getPlayerPlace()), minutes);
        var extras = new Dictionary<string, object?> { ["scene"] = first.lastMachinePlayed, ["notification_type"] = "20" };
        LocalNotificationsPlugin.PostNotification(NotificationType.GENERAL, when, text, extras, officeHours: false);
    }
}
