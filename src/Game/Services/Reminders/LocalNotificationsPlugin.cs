namespace Brightwin;

/// <summary>The kinds of reminders; the device knows them by number.</summary>
public enum NotificationType
{
    ALL = 0,
    BONUS_CREDITS = 1,
    GENERAL = 2,
    AMBASSADOR_REWARD = 5,
    VIP_FRIDAY = 6,
    NEW_MACHINE = 7,
    DAILY_REMINDER = 8,
    REBUY_BONUS = 9,
    THE_VAULT = 10,
    STATUS_BOOST = 11,
    PROMO_CODE = 12,
    FREE_TIME = 13,
    INSTALL_RECAPTURE = 14,
    INSURANCE_POLICY = 15,
    AD_CLICK_RECAPTURE = 16,
}

/// <summary>Has the device remind the player at a later time, unless he has switched that off.</summary>
public static class LocalNotificationsPlugin
{
    public const string OnPushNotificationsChanged = "OnPushNotificationsChanged";

    const string Plugin = "LocalNotificationsPlugin", SwitchKey = "player_notification_1", Clearing = "Executing notifications clearer.";
    const int SwitchedOff = 1, SwitchedOn = 2;

    static readonly TimeSpan nightStart = TimeSpan.FromHours(22), nightEnd = TimeSpan.FromHours(8);
    static readonly PerGame<StaffTrace> trace = new(() => new(most: 100));

    public static StaffTrace Trace => trace.Value;

    /// <summary>The player's one switch for all kinds.</summary>
    public static bool AllOn => Prefs.GetInt(SwitchKey, SwitchedOn) > SwitchedOff;

    static string GameName => App.Configuration!.appConfig.gameName;

    public static void Initialize()
    {
        Native.Call(Plugin, "initLocText", Localization.Localize("collect", "COLLECT"), Localization.Localize("ignore_upper", "IGNORE"));
        Trace.Add("LocalNotificationsPlugin initialized: True");
        Trace.Add("LocalNotificationsPlugin enabled: True");
        Trace.Add(Clearing);
    }

    /// <summary>Of most kinds only one waits at a time: the new one replaces it.</summary>
    /// <param name="officeHours">Moves a time in the night to the morning.</param>
    public static void PostNotification(NotificationType type, DateTime when, string message, Dictionary<string, object?>? extraData = null, bool officeHours = true) =>
        PostNotification(type, new(when, message, extraData), officeHours);

    /// <summary>Posts a reminder with all that it can have.</summary>
    public static void PostNotification(NotificationType type, Reminder reminder, bool officeHours = true)
    {
        if (AllOn && IsSingleInstanced(type))
        {
            Trace.Add($"Scheduling {type} but need to kill old one.");
            KillNotification(type);
        }
        PostNotif(type, officeHours ? reminder with { When = OfficeHours(reminder.When) } : reminder);
    }

    /// <summary>At some hour of the day on which the time falls.</summary>
    public static void PostRandomizedNotification(NotificationType type, DateTime when, string message, Dictionary<string, object?>? extraData = null) =>
        PostNotification(type, ScheduleNotificationManager.AnyHourOf(when), message, extraData, officeHours: false);

    public static void PostNotifWithImage(NotificationType type, DateTime when, string message, Dictionary<string, object?>? extraData, string image) =>
        PostNotification(type, new Reminder(when, message, extraData, image));

    /// <summary>Replaces all that wait of one kind; the times are taken as they are.</summary>
    public static void PostSchedule(NotificationType type, IEnumerable<Reminder> reminders)
    {
        KillNotification(type);
        foreach (var reminder in reminders) PostNotif(type, reminder);
    }

    public static void KillNotification(NotificationType type)
    {
        Native.Call(Plugin, "cancelNotification", (int)type, GameName, DefaultMessage(type));
        Trace.Add($"Killed Notification type {type}");
    }

    /// <summary>Switches all reminders on, as a wish for one kind; only the report tells which.</summary>
    public static void EnableNotification(NotificationType type)
    {
        ToggleNotification(true);
        Report(type, true);
    }

    /// <summary>Switches all reminders off, as a wish against one kind, and withdraws those of that kind that wait.</summary>
    public static void DisableNotification(NotificationType type)
    {
        ToggleNotification(false);
        KillNotification(type);
        Report(type, false);
    }

    /// <summary>The switch for all, which the device follows too.</summary>
    public static void ToggleNotifications(bool on)
    {
        ToggleNotification(on);
        Trace.Add(on ? "Enabling notifications." : "Disabling notifications.");
        Native.Call(Plugin, on ? "enableNotifications" : "disableNotifications");
        App.Tracker.track(Events.NOTIFICATION_ALL, "AllNotificationsChanged", on);
        if (!on) Trace.Add(Clearing);
        NotificationCenter.Post(OnPushNotificationsChanged);
    }

    /// <summary>The local time, moved on by whole hours until the night is over.</summary>
    public static DateTime OfficeHours(DateTime time)
    {
        var local = time.ToLocalTime();
        while (local.TimeOfDay >= nightStart || local.TimeOfDay <= nightEnd) local = local.AddHours(1);
        return local;
    }

    static bool IsSingleInstanced(NotificationType type) => type is not (NotificationType.ALL or NotificationType.BONUS_CREDITS or NotificationType.NEW_MACHINE
        or NotificationType.PROMO_CODE or NotificationType.INSURANCE_POLICY or NotificationType.AD_CLICK_RECAPTURE);

    /// <summary>For a reminder that comes without a text; empty for the kinds that always have one.</summary>
    static string DefaultMessage(NotificationType type) => type switch
    {
        NotificationType.ALL => Localization.Localize("ALL_NOTS"),
        NotificationType.BONUS_CREDITS => Localization.Localize("NM_BONUS"),
        NotificationType.GENERAL => Localization.Localize("NM_COUPON"),
        NotificationType.AMBASSADOR_REWARD => Localization.Localize("NM_BRIBE"),
        NotificationType.VIP_FRIDAY => Localization.Localize("NM_HAPPY"),
        NotificationType.NEW_MACHINE => Localization.Localize("NM_NEW_MACHINE"),
        NotificationType.DAILY_REMINDER => Localization.Localize("NM_DAILY_0"),
        NotificationType.THE_VAULT => Localization.Localize("NM_THE_VAULT_RESET"),
        NotificationType.STATUS_BOOST => Localization.Localize("NM_STATUS_BOOST_WEEKEND_START"),
        _ => "",
    };

    static void ToggleNotification(bool on)
    {
        Prefs.SetInt(SwitchKey, on ? SwitchedOn : SwitchedOff);
        PrefsSerializationManager.SavePlayerPrefs();
    }

    static void Report(NotificationType type, bool on)
    {
        var (eventName, property) = type switch
        {
            NotificationType.BONUS_CREDITS => (Events.NOTIFICATION_BONUS_CREDITS, "BonusCreditsNotificationsChanged"),
            NotificationType.VIP_FRIDAY => (Events.NOTIFICATION_HAPPY_HOUR, "HappyHourNotificationsChanged"),
            NotificationType.DAILY_REMINDER => (Events.NOTIFICATION_DAILY_REMINDER, "DailyReminderNotificationsChanged"),
            NotificationType.REBUY_BONUS => (Events.NOTIFICATION_REBUYBONUS_REMINDER, "RebuyBonusNotificationsChanged"),
            _ => ("", ""),
        };
        if (eventName != "") App.Tracker.track(eventName, property, on);
    }

    static void PostNotif(NotificationType type, Reminder reminder)
    {
        if (!AllOn)
        {
            Trace.Add($"Would have scheduled {type} but notification not enabled.");
            return;
        }
        var when = reminder.When.Kind == DateTimeKind.Local ? reminder.When.ToUniversalTime() : reminder.When;
        var seconds = Math.Max(0, (long)(when - DateTimeCheat.UtcNow).TotalSeconds);
        var title = reminder.Title == "" ? GameName : reminder.Title;
        var message = reminder.Message == "" ? DefaultMessage(type) : reminder.Message;
        var interval = (int)reminder.Interval;
        var extraData = Json.Serialize(reminder.ExtraData ?? []);
        if (CompanyDevices.CompanyDevice)
        {
            Trace.Add($"Scheduling {type}: " + PrettyPrint.printJSON(new OrderedDictionary<string, string>
            {
                { "title", title }, { "message", message }, { "interval", $"{interval}" }, { "type", $"{(int)type}" }, { "withInterval", interval > 0 ? "true" : "false" },
                { "seconds", $"{seconds}" }, { "extraData", extraData }, { "image", reminder.Image }, { "priority", $"{(int)reminder.Priority}" },
            }));
        }
        Native.Call(Plugin, "postNotification", (int)type, title, message, seconds, interval > 0, interval, extraData, reminder.Image, (int)reminder.Priority);
    }
}

/// <summary>Readies the device for reminders, and begins those that belong to no feature.</summary>
public sealed class LocalNotificationsComponent : AppComponent
{
    public LocalNotificationsComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) =>
        componentName = nameof(LocalNotificationsComponent);

    public override bool RunInMainThread => true;

    public override void initializeOnMainThread()
    {
        Log.Info("clearNotifications!");
        LocalNotificationsPlugin.Initialize();
        var home = new SceneObject("Reminders");
        home.Keep();
        home.Add<ScheduleNotificationManager>();
        home.Add<InstallRecapture>();
    }
}
