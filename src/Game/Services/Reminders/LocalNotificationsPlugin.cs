namespace Brightwin;

/// <summary>The kinds of reminders; the device knows them by number.</summary>
public enum NotificationType
{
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

/// <summary>One reminder.</summary>
/// <param name="When">In UTC, or in local time if it says so.</param>
/// <param name="ExtraData">Comes back as a link when the player taps it.</param>
/// <param name="Image">The address of a picture that is shown with it.</param>
public sealed record Reminder(DateTime When, string Message, Dictionary<string, object?>? ExtraData = null, string Image = "");

/// <summary>Has the device remind the player at a later time, unless he has switched that off.</summary>
public static class LocalNotificationsPlugin
{
    const string Plugin = "LocalNotificationsPlugin", SwitchKey = "player_notification_1";
    const int SwitchedOff = 1, SwitchedOn = 2;

    static readonly TimeSpan nightStart = TimeSpan.FromHours(22), nightEnd = TimeSpan.FromHours(8);
    static readonly PerGame<StaffTrace> trace = new(() => new(most: 100));

    public static StaffTrace Trace => trace.Value;

    /// <summary>The player's one switch for all kinds.</summary>
    public static bool AllOn => Prefs.GetInt(SwitchKey, SwitchedOn) > SwitchedOff;

    public static void Initialize() =>
        Native.Call(Plugin, "initLocText", Localization.Localize("collect", "COLLECT"), Localization.Localize("ignore_upper", "IGNORE"));

    /// <summary>Of most kinds only one waits at a time: the new one replaces it.</summary>
    /// <param name="officeHours">Moves a time in the night to the morning.</param>
    public static void PostNotification(NotificationType type, DateTime when, string message, Dictionary<string, object?>? extraData = null, bool officeHours = true) =>
        Replace(type, new(officeHours ? OfficeHours(when) : when, message, extraData));

    public static void PostNotifWithImage(NotificationType type, DateTime when, string message, Dictionary<string, object?>? extraData, string image) =>
        Replace(type, new(OfficeHours(when), message, extraData, image));

    /// <summary>Replaces all that wait of one kind; the times are taken as they are.</summary>
    public static void PostSchedule(NotificationType type, IEnumerable<Reminder> reminders)
    {
        KillNotification(type);
        foreach (var reminder in reminders) Post(type, reminder);
    }

    public static void KillNotification(NotificationType type) => Native.Call(Plugin, "cancelNotification", (int)type);

    public static void ToggleNotifications(bool on)
    {
        Prefs.SetInt(SwitchKey, on ? SwitchedOn : SwitchedOff);
        PrefsSerializationManager.SavePlayerPrefs();
        Native.Call(Plugin, on ? "enableNotifications" : "disableNotifications");
        App.Tracker.track("All notification changed", new() { ["AllNotificationsChanged"] = on });
    }

    /// <summary>The local time, moved on by whole hours until the night is over.</summary>
    public static DateTime OfficeHours(DateTime time)
    {
        var local = time.ToLocalTime();
        while (local.TimeOfDay >= nightStart || local.TimeOfDay <= nightEnd) local = local.AddHours(1);
        return local;
    }

    static bool IsSingleInstanced(NotificationType type) => type is not (NotificationType.BONUS_CREDITS or NotificationType.NEW_MACHINE
        or NotificationType.PROMO_CODE or NotificationType.INSURANCE_POLICY or NotificationType.AD_CLICK_RECAPTURE);

    static void Replace(NotificationType type, Reminder reminder)
    {
        if (AllOn && IsSingleInstanced(type)) KillNotification(type);
        Post(type, reminder);
    }

    static void Post(NotificationType type, Reminder reminder)
    {
        if (!AllOn) return;
        var when = reminder.When.Kind == DateTimeKind.Local ? reminder.When.ToUniversalTime() : reminder.When;
        var seconds = Math.Max(0, (long)(when - DateTimeCheat.UtcNow).TotalSeconds);
        Trace.Add($"{type} at {when.ToLocalTime():g}: {reminder.Message}");
        Native.Call(Plugin, "postNotification", (int)type, App.Configuration!.appConfig.gameName, reminder.Message, seconds, Json.Serialize(reminder.ExtraData ?? []), reminder.Image);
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
        LocalNotificationsPlugin.Initialize();
        var home = new SceneObject("Reminders");
        home.Keep();
        home.Add<ScheduleNotificationManager>();
        home.Add<InstallRecapture>();
    }
}

/// <summary>The check box for all reminders; beside a <see cref="ToggleableButton"/> it needs none.</summary>
public sealed class PushNotifier : Component
{
    public Toggle? box;

    protected override void OnEnable()
    {
        if (box != null) box.isOn = LocalNotificationsPlugin.AllOn;
    }

    void OnSwitched(bool on)
    {
        if (on != LocalNotificationsPlugin.AllOn) LocalNotificationsPlugin.ToggleNotifications(on);
    }
}
