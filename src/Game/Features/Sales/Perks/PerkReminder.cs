using System.Globalization;

namespace Brightwin;

/// <summary>Tells a player who leaves that one of his perks still runs.</summary>
static class PerkReminder
{
    const int MinutesBetween = 15, SecondsUntilDue = 5;

    /// <summary>Names the first of the perks that hasn't been named lately.</summary>
    public static void Schedule(List<TimedSale> running)
    {
        if (running.Find(perk => (DateTimeCheat.UtcNow - LastNamed(perk)).Duration() > TimeSpan.FromMinutes(MinutesBetween)) is not { } named) return;

        Prefs.SetString(KeyOf(named), DateTimeCheat.UtcNow.ToBinary().ToString(CultureInfo.InvariantCulture));
        PrefsSerializationManager.SavePlayerPrefs();
        var left = named.GetRemainingActiveTime() - TimeSpan.FromSeconds(SecondsUntilDue);
        var minutes = Math.Max(left.TotalMinutes, 1).ToString("##,##0", CultureInfo.InvariantCulture);
        LocalNotificationsPlugin.PostNotification(
            NotificationType.GENERAL,
            DateTimeCheat.UtcNow.AddSeconds(SecondsUntilDue),
            Localization.Format(minutes == "1" ? "LN_PERK_REMINDER_singular" : "LN_PERK_REMINDER", minutes),
            new() { ["monolith"] = nameof(LimitedTimePerksWindow), ["notification_type"] = "19" },
            officeHours: false);
    }

    static string KeyOf(TimedSale perk) => $"perk_{(int)perk.saleType}_notification";

    static DateTime LastNamed(TimedSale perk)
    {
        // the two highest bits tell the kind of clock
        const long ticksMask = (1L << 62) - 1;

        var isRead = long.TryParse(Prefs.GetString(KeyOf(perk)), CultureInfo.InvariantCulture, out var stored);
        return isRead && (stored & ticksMask) <= DateTime.MaxValue.Ticks ? new(stored & ticksMask) : DateTime.MinValue;
    }
}
