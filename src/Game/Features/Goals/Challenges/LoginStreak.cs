namespace Brightwin;

public enum StreakDay { Same, Next, First }

/// <summary>The days in a row on which the player has come. Each lasts 24 hours, counted from the streak's start.</summary>
public sealed class LoginStreak
{
    static readonly IReadOnlyList<int> retentionDays = [1, 2, 3, 7];

    [Stored("ChallengeTrackerLoginStart", IsPast = true)] public DateTime loginStreakStart;

    /// <summary>From when on the next day counts.</summary>
    [Stored("ChallengeTrackerLoginNext")] public DateTime loginStreakNext;

    [Stored("ChallengeTrackerLoginSeenAhead")] public DateTime? seenAhead;

    public StreakDay Visit()
    {
        var now = DateTimeCheat.UtcNow;
        var next = Moments.End(loginStreakNext, TimeSpan.FromDays(1), ref seenAhead);
        var daysLate = (now - next).TotalDays;
        if (daysLate <= 0) return StreakDay.Same;

        if (daysLate <= 1)
        {
            loginStreakNext = next.AddDays(1);
            return StreakDay.Next;
        }

        (loginStreakStart, loginStreakNext) = (now, now.AddDays(1));
        return StreakDay.First;
    }

    /// <summary>Reports, once each, the days on which a player's very first streak still lasts.</summary>
    public void ReportRetention()
    {
        var day = DaysSince(loginStreakStart);
        var marker = $"ret_d{day}";
        if (!retentionDays.Contains(day) || DaysSince(App.Player.created_at) != day || Prefs.HasKey(marker)) return;
        TrackerManager.Instance.track($"retention_d{day}");
        Prefs.SetInt(marker, 1);
        PrefsSerializationManager.SavePlayerPrefs();
    }

    static int DaysSince(DateTime moment) => (int)Math.Round((DateTimeCheat.UtcNow - moment).TotalDays);
}
