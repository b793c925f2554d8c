namespace Brightwin;

/// <summary>The times that outcome control keeps in the settings.</summary>
static class StoredTimes
{
    /// <summary>One that can't be read counts as long ago.</summary>
    public static DateTime StoredTime(string key) => StoredText.TryDate(Prefs.GetString(key), out var time) ? time : DateTime.MinValue;

    public static void Store(string key, DateTime time) => Prefs.SetString(key, StoredText.Of(time));

    public static void StoreIfMissing(string key, DateTime time)
    {
        if (!Prefs.HasKey(key)) Store(key, time);
    }
}
