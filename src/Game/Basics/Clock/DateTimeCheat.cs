namespace Brightwin;

/// <summary>The game clock, which every rule of the game asks for the time. Staff can put it forward on test devices.</summary>
public static class DateTimeCheat
{
    const string ShiftKey = "DebugTimeDateCheat";
    const int SecondsOfDay = 86_400;

    static readonly PerGame<int?> shift = new((int?)null);

    public static DateTime UtcNow => Time.UtcNow.AddSeconds(Seconds);

    public static DateTime Now => Time.UtcNow.ToLocalTime().AddSeconds(Seconds);

    /// <summary>Midnight of the local date, put forward like the other times.</summary>
    public static DateTime Today => Time.UtcNow.ToLocalTime().Date.AddSeconds(Seconds);

    /// <summary>The shift in effect: none on players' devices.</summary>
    public static int Seconds => AdjustedSeconds != 0 && CompanyDevices.CompanyDevice ? AdjustedSeconds : 0;

    /// <summary>The stored shift, on any device.</summary>
    public static int AdjustedSeconds => shift.Value ??= Prefs.GetInt(ShiftKey);

    public static DateTime GetSimulatedDateTime() => Time.UtcNow.ToLocalTime().AddSeconds(AdjustedSeconds);

    /// <summary>The shifted date as a text for the staff.</summary>
    public static string GetSimulatedDate() => GetSimulatedDateTime().ToString("g");

    public static DateTime GetSimulatedUTCDateTime() => Time.UtcNow.AddSeconds(AdjustedSeconds);

    /// <param name="notify">Tells all features that the time has changed.</param>
    public static void AddSecondsStatic(int seconds, bool notify)
    {
        shift.Value = (int)Math.Clamp((long)AdjustedSeconds + seconds, int.MinValue, int.MaxValue);
        Prefs.SetInt(ShiftKey, AdjustedSeconds);
        PrefsSerializationManager.SavePlayerPrefs();
        if (notify) NotificationCenter.Post(News.OnDataReady);
    }

    public static void AddDaysStatic(int days, bool notify) => AddSecondsStatic(days * SecondsOfDay, notify);

    public static void ResetDateStatic()
    {
        shift.Value = 0;
        Prefs.DeleteKey(ShiftKey);
        PrefsSerializationManager.SavePlayerPrefs();
        NotificationCenter.Post(News.OnDataReady);
    }
}
