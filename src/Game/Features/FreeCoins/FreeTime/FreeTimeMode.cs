namespace Brightwin;

public enum FreeTimeState
{
    UNAVAILABLE,

    /// <summary>The next spin begins a run.</summary>
    READY,

    READY_RUNNING,

    /// <summary>Paid spins are counted towards the next run.</summary>
    READY_LOCKED,

    /// <summary>The run is over, and its total is yet to be shown.</summary>
    COLLECT,

    /// <summary>The run waits for the end of a round of free spins.</summary>
    PAUSED,
}

/// <summary>A run that another feature has given, with a length and a bet of its own.</summary>
/// <param name="prevState">Comes back when the run has been collected.</param>
public sealed record FreeTimeGrant(int Seconds, decimal BetMultiplier, FreeTimeState prevState);

/// <summary>Where free time stands in one kind of play. Normal play and the adventure have one each.</summary>
public sealed class FreeTimeMode
{
    readonly string prefix;

    public FreeTimeState currentState;
    public DateTime nextAvailable, retriggerExpireTime;
    public DateTime? retriggerSeenAhead;

    /// <summary>The length of the window that ends at <see cref="retriggerExpireTime"/>: what the server says later is for the next one.</summary>
    public float retriggerSeconds;

    public int retriggerSpinsCount, retriggeredCount, freeTimeSpinsCount;
    public decimal currentFreeWinnings;
    public FreeTimeGrant? grant;

    /// <summary>Played seconds that the run has left.</summary>
    public float secondsLeft;

    /// <summary>False after a start of the game and on the way between machines, until the next spin.</summary>
    public bool isCounting;

    /// <summary>Loads what is stored under the keys that begin so.</summary>
    public FreeTimeMode(string prefix)
    {
        this.prefix = prefix;
        currentState = (FreeTimeState)Prefs.GetInt(Key("current_state"));
        if (!Enum.IsDefined(currentState)) currentState = FreeTimeState.UNAVAILABLE;
        nextAvailable = StoredDate("next_available");
        retriggerExpireTime = StoredDate("retrigger_expire");
        retriggerSeconds = Prefs.GetFloat(Key("retrigger_seconds"), FreeTimeBonusEconomy.Current.RetriggerTimeSeconds);
        retriggerSpinsCount = Prefs.GetInt(Key("retrigger_spins"));
        retriggeredCount = Prefs.GetInt(Key("retrigger_count"));
        freeTimeSpinsCount = Prefs.GetInt(Key("freetime_spins"));
        currentFreeWinnings = StoredText.TryDecimal(Prefs.GetString(Key("winnings_amount")), out var won) ? won : 0;
        secondsLeft = Prefs.GetInt(SecondsKey);
    }

    public int TimeLeft => (int)MathF.Ceiling(Math.Max(secondsLeft, 0));

    public bool IsInRun => currentState is FreeTimeState.READY_RUNNING or FreeTimeState.PAUSED;

    string SecondsKey => prefix + "free_time_seconds_left";

    /// <summary>Notes all of it in the settings, which whoever saves next brings to the disk.</summary>
    public void Store()
    {
        Prefs.SetInt(Key("current_state"), (int)currentState);
        Prefs.SetString(Key("next_available"), StoredText.Of(nextAvailable));
        Prefs.SetString(Key("retrigger_expire"), StoredText.Of(retriggerExpireTime));
        Prefs.SetFloat(Key("retrigger_seconds"), retriggerSeconds);
        Prefs.SetInt(Key("retrigger_spins"), retriggerSpinsCount);
        Prefs.SetInt(Key("retrigger_count"), retriggeredCount);
        Prefs.SetInt(Key("freetime_spins"), freeTimeSpinsCount);
        Prefs.SetString(Key("winnings_amount"), StoredText.Of(currentFreeWinnings));
        Prefs.SetInt(SecondsKey, TimeLeft);
    }

    public void Save()
    {
        Store();
        PrefsSerializationManager.SavePlayerPrefs();
    }

    string Key(string name) => $"{prefix}freetime_{name}";

    /// <summary>None lies as far ahead as can be; one that can't be read is long past.</summary>
    DateTime StoredDate(string name) =>
        !Prefs.HasKey(Key(name)) ? DateTime.MaxValue : StoredText.TryDate(Prefs.GetString(Key(name)), out var date) ? date : DateTime.MinValue;
}
