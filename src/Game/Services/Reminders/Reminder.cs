namespace Brightwin;

/// <summary>After how many seconds a reminder comes again.</summary>
public enum NotificationInterval { NO_INTERVAL = 0, DAILY = 86_400, WEEKLY = 604_800, MONTHLY = 2_419_200 }

/// <summary>Of several that are due, those of high priority show first.</summary>
public enum NotificationPriority { DEFAULT, HIGH }

/// <summary>One reminder.</summary>
/// <param name="When">In UTC, or in local time if it says so.</param>
/// <param name="Message">Empty for the usual one of its kind.</param>
/// <param name="ExtraData">Comes back as a link when the player taps it.</param>
/// <param name="Image">The address of a picture that is shown with it.</param>
/// <param name="Title">Empty for the game's name.</param>
public sealed record Reminder(
    DateTime When, string Message, Dictionary<string, object?>? ExtraData = null, string Image = "", string Title = "",
    NotificationInterval Interval = NotificationInterval.NO_INTERVAL, NotificationPriority Priority = NotificationPriority.DEFAULT);
