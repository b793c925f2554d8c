namespace Brightwin;

/// <summary>The timed bonus: credits that are due once a period, on the clock that the bonus wheel's free spin sets, too.</summary>
public static class BonusCollect
{
    public const string COLLECT_STATE = "collect_state", TIMER_STATE = "timer_state";

    /// <summary>What a tapped reminder calls itself.</summary>
    public const string ReminderType = "1";

    const int HoursSinceReset = 64, SecondsUntilReminder = 5;

    public static string state => CanCollect ? COLLECT_STATE : TIMER_STATE;

    public static bool CanCollect => CalculateTime() > 0;

    /// <summary>Its credits; twice as many in the happy hour for them.</summary>
    public static int CalculateBonus() => Math.Max(Economy.periodicCreditBonus, 0) * SpecialsManager.Times(2, SpecialsManager.double_bonus_collect);

    /// <summary>For how many seconds it has been due; negative while its period runs.</summary>
    public static double CalculateTime() => (DateTimeCheat.UtcNow - App.Player.last_daily_credits).TotalSeconds - Economy.getPeriodicIntervalSeconds();

    /// <summary>For staff: it is due, and has been for a while.</summary>
    public static void ResetState()
    {
        App.Player.last_daily_credits = DateTimeCheat.UtcNow.AddHours(-HoursSinceReset);
        App.Player.SaveState(true);
    }

    /// <summary>One reminder just after a bonus has come, and one more for a player who has let it lie. A device that refuses them costs no spin.</summary>
    public static void SchedulePushNotifications(DateTime due)
    {
        var first = due.AddSeconds(SecondsUntilReminder);
        var reminder = new Reminder(first, Localization.Localize("NM_BONUS"), new() { ["notification_type"] = ReminderType });
        try
        {
            LocalNotificationsPlugin.PostSchedule(NotificationType.BONUS_CREDITS, [reminder, reminder with { When = first.AddSeconds(Economy.getPeriodicIntervalSeconds()) }]);
        }
        catch (Exception e)
        {
            Log.Error($"Exception while pushing bonus spin notifications: {e.Message}, {e.StackTrace}");
        }
    }
}
