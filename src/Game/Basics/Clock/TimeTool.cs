namespace Brightwin;

/// <summary>Texts for the time that is left, and days of the week.</summary>
public static class TimeTool
{
    /// <summary>The shortest form that shows all of it.</summary>
    public static string FormatTimeRemainingFlexible(TimeSpan left) =>
        left.Days > 0 ? FormatTimeRemainingDay(left) : left.Hours < 1 ? FormatTimeRemainingMinute(left) : FormatTimeRemainingHour(left);

    /// <summary>Days, hours, minutes and seconds, such as 2:05:07:09.</summary>
    public static string FormatTimeRemainingDay(TimeSpan left) => $"{left.Days}:{left.Hours:00}:{left.Minutes:00}:{left.Seconds:00}";

    /// <summary>The same with two digits each, such as 02:05:07:09.</summary>
    public static string FormatDayClock(TimeSpan left) => $"{left.Days:00}:{left.Hours:00}:{left.Minutes:00}:{left.Seconds:00}";

    public static string FormatTimeRemainingHour(TimeSpan left) => $"{WholeHours(left)}:{left.Minutes:00}:{left.Seconds:00}";

    /// <summary>Two digits each, and more for the hours beyond 99, such as 26:07:09. A time that has passed reads zero.</summary>
    public static string FormatClock(TimeSpan left) => left.Ticks < 0 ? FormatClock(TimeSpan.Zero) : $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";

    public static string FormatTimeRemainingMinute(TimeSpan left) => $"{left.Minutes + Math.Max(WholeHours(left), 0) * 60:00}:{left.Seconds:00}";

    /// <summary>The first such weekday on or after the start.</summary>
    public static DateTime GetNextWeekday(DateTime start, DayOfWeek day) => start.AddDays((day - start.DayOfWeek + 7) % 7);

    static int WholeHours(TimeSpan left) => left.Hours + Math.Max(left.Days, 0) * 24;
}
