namespace Brightwin;

/// <summary>Times that stand by themselves in the settings, apart from any record.</summary>
static class StoredTimes
{
    const string Ahead = "_seen_ahead";

    /// <summary>When something has happened. What can't be read counts as long ago.</summary>
    public static DateTime StoredTime(string key) => StoredText.TryDate(Prefs.GetString(key), out var stored) ? Passed(key, stored) : DateTime.MinValue;

    /// <summary>When a wait ends, which can't be longer than this.</summary>
    public static DateTime StoredTime(string key, TimeSpan longestWait)
    {
        if (!StoredText.TryDate(Prefs.GetString(key), out var stored)) return DateTime.MinValue;
        var time = Moments.Mend(stored, longestWait);
        if (time != stored) Store(key, time);
        return time;
    }

    public static void Store(string key, DateTime time) => Prefs.SetString(key, StoredText.Of(time));

    /// <summary><see cref="Moments.Passed"/> for a moment under this key. When it was seen ahead stands beside it.</summary>
    public static DateTime Passed(string key, DateTime noted)
    {
        var before = SeenAhead(key);
        var seen = before;
        var passed = Moments.Passed(noted, ref seen);
        if (seen is null && before is not null) Prefs.DeleteKey(key + Ahead);
        else if (seen != before) Prefs.SetString(key + Ahead, seen!.Value.ToString("O"));
        return passed;
    }

    /// <summary>The moment as it was noted, for one that <see cref="Passed"/> has given. One that has changed since begins anew.</summary>
    public static DateTime Noted(string key, DateTime passed)
    {
        if (SeenAhead(key) is not { } seen) return passed;
        if (seen == passed && StoredText.TryDate(Prefs.GetString(key), out var noted)) return noted;
        Prefs.DeleteKey(key + Ahead);
        return passed;
    }

    /// <summary>What is known of a time that began at the moment under this key, for a player who comes from a version that has stored less.</summary>
    public static RunningTime Running(string key) =>
        SeenAhead(key) is { } seen && StoredText.TryDate(Prefs.GetString(key), out var noted) ? RunningTime.Ahead(noted, seen) : new();

    public static void StoreIfMissing(string key, DateTime time)
    {
        if (!Prefs.HasKey(key)) Store(key, time);
    }

    static DateTime? SeenAhead(string key) => StoredText.TryDate(Prefs.GetString(key + Ahead), out var seen) ? seen : null;
}
