namespace Brightwin;

/// <summary>Moments that the game has noted. The clock may have been wrong then, or may be wrong now.</summary>
public static class Moments
{
    const string LastVisitKey = "clock_last_visit";

    /// <summary>A clock that shows an earlier time is wrong itself, and mends no wait.</summary>
    static readonly DateTime thisVersion = new(2025, 12, 1);

    static readonly PerGame<DateTime> lastVisit = new(() => StoredText.TryDate(Prefs.GetString(LastVisitKey), out var time) ? time : default);

    /// <summary>
    /// The time to note for something that lasts from now on. It goes on from the last visit when the clock says less: noted
    /// by a clock that is behind, it would be over as soon as that is put right.
    /// </summary>
    public static DateTime Beginning => Latest(DateTimeCheat.UtcNow, lastVisit.Value.AddSeconds(World.Current.RealNow));

    /// <summary>
    /// When something has happened, as today's clock counts it. What lies ahead counts from when it was first seen there, and
    /// stays as it was noted: once the clock is right again, nothing has been lost.
    /// </summary>
    public static DateTime Passed(DateTime noted, ref DateTime? seenAhead) => End(noted, TimeSpan.Zero, ref seenAhead);

    /// <summary>The same for the end of something that lasts no longer than this, and that another follows by itself.</summary>
    public static DateTime End(DateTime noted, TimeSpan longest, ref DateTime? seenAhead)
    {
        var now = DateTimeCheat.UtcNow;
        if (noted - now <= longest) seenAhead = null;
        else if (seenAhead is not { } seen || seen > now) seenAhead = now;
        return seenAhead + longest ?? noted;
    }

    /// <summary>What is left of a time that was bought, won or given, and began at the noted moment; negative once it is over.</summary>
    /// <param name="running">Stored beside that moment: what the clock has shown of this time.</param>
    public static TimeSpan Left(DateTime noted, TimeSpan lasts, RunningTime running)
    {
        var now = DateTimeCheat.UtcNow;
        return lasts - (now - running.Begun(noted, lasts, now));
    }

    /// <summary>The game is left, perhaps for good.</summary>
    public static void NoteVisit() => Prefs.SetString(LastVisitKey, StoredText.Of(Beginning));

    /// <summary>The end of a wait. Nobody is locked out until a wrong date comes: one that is longer than it can be begins anew.</summary>
    public static DateTime Mend(DateTime end, TimeSpan longestWait)
    {
        var now = DateTimeCheat.UtcNow;
        return end - now > longestWait && now > thisVersion ? now + longestWait : end;
    }

    static DateTime Latest(DateTime one, DateTime other) => one > other ? one : other;
}
