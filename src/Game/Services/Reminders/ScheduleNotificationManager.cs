namespace Brightwin;

/// <summary>Lays out the reminders of the coming days and the notices of new machines, each at most once a day.</summary>
public sealed class ScheduleNotificationManager : Component
{
    const string DailyKey = "notifications_lastschedule", MachinesKey = "notifications_lastschedule_machines";
    const float SecondsBeforeDaily = 2, SecondsBeforeMachines = 3;
    const int FirstDay = 2, Days = 20, SecondsBetweenTried = 15;
    const float FirstHour = 9, LastHour = 18;

    /// <summary>For staff: every reminder that the player could get, one after the other from now on.</summary>
    public static void ScheduleHackedNotifications() => LocalNotificationsPlugin.PostSchedule(
        NotificationType.DAILY_REMINDER,
        DailyReminders.GetAllowedIndexes().Select((index, place) => DailyReminders.Make(index, Soon(place), LevelManager.CurrentLevel)));

    /// <summary>For staff: the same with the notices of the machines to come.</summary>
    public static void ScheduleHackedMachinNotifications() => LocalNotificationsPlugin.PostSchedule(
        NotificationType.NEW_MACHINE,
        LevelManager.Instance!.AllMachines
            .Where(machine => machine.releaseDateTime >= DateTimeCheat.UtcNow)
            .Select((machine, place) => DailyReminders.Make(DailyReminders.NewMachine, Soon(place), machine)));

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, News.OnPurchaseCompleted);
        CallLater(nameof(scheduleLocalNotifications), SecondsBeforeDaily);
        CallLater(nameof(scheduleMachineNotifications), SecondsBeforeMachines);
    }

    /// <summary>Some may speak of the bonus on a first purchase, which a buyer can't have any more.</summary>
    void OnPurchaseCompleted()
    {
        if (App.Player.NumPurchase > 1) return;
        Prefs.DeleteKey(DailyKey);
        scheduleLocalNotifications();
    }

    void scheduleLocalNotifications()
    {
        // one that is locked or has to be fetched would only disappoint, and the tap leads in past a VIP lock; a boost is over by then
        var machines = LevelManager.Instance?.GetTruelyAvailableMachines().FindAll(level => !level.IsLockedTo(VipHandler.EarnedLevel));
        if (machines is not { Count: > 0 } || !TakeTurn(DailyKey)) return;

        var indexes = DailyReminders.GetAllowedIndexes();
        LocalNotificationsPlugin.PostSchedule(
            NotificationType.DAILY_REMINDER,
            from day in Enumerable.Range(FirstDay, Days)
            let index = indexes[Chance.Range(0, indexes.Count)]
            select DailyReminders.Make(index, AnyHourOf(DateTimeCheat.UtcNow.AddDays(day)), MachineFor(index)));

        LevelDefinition MachineFor(int index)
        {
            var fitting = machines.FindAll(machine => DailyReminders.IsTrueOf(machine, index));
            if (fitting.Count == 0) fitting = machines;
            return fitting[Chance.Range(0, fitting.Count)];
        }
    }

    void scheduleMachineNotifications()
    {
        if (LevelManager.Instance is not { } catalogue || !TakeTurn(MachinesKey)) return;

        LocalNotificationsPlugin.PostSchedule(
            NotificationType.NEW_MACHINE,
            from machine in catalogue.AllMachines
            where machine.releaseDateTime >= DateTimeCheat.UtcNow
            select DailyReminders.Make(DailyReminders.NewMachine, LocalNotificationsPlugin.OfficeHours(machine.releaseDateTime), machine));
    }

    // each has to be seen before it is due to make way for the next of its kind
    static DateTime Soon(int place) => DateTimeCheat.UtcNow.AddSeconds(SecondsBetweenTried * (place + 1));

    /// <summary>Some time by daylight.</summary>
    public static DateTime AnyHourOf(DateTime day) => LocalNotificationsPlugin.OfficeHours(day).Date.AddHours(Chance.Range(FirstHour, LastHour));

    /// <summary>True when a day has passed since the last time that it was.</summary>
    static bool TakeTurn(string key)
    {
        if (!LocalNotificationsPlugin.AllOn || (DateTimeCheat.UtcNow - StoredTimes.StoredTime(key)).TotalDays < 1) return false;
        StoredTimes.Store(key, DateTimeCheat.UtcNow);
        return true;
    }
}
