namespace Brightwin;

/// <summary>Times that stand by themselves in the settings, apart from any record.</summary>
static class StoredTimes
{
    /// <summary>One that can't be read counts as long ago.</summary>
    /// <param name="longestWait">How far ahead it can lie; nothing for a moment that has passed.</param>
    public static DateTime StoredTime(string key, TimeSpan longestWait = default)
    {
        if (!StoredText.TryDate(Prefs.GetString(key), out var stored)) return DateTime.MinValue;
        var time = Moments.Mend(stored, longestWait);
        if (time != stored) Store(key, time);
        return time;
    }

    public static void Store(string key, DateTime time) => Prefs.SetString(key, StoredText.Of(time));

    public static void StoreIfMissing(string key, DateTime time)
    {
        if (!Prefs.HasKey(key)) Store(key, time);
    }
}
