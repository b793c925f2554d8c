namespace Brightwin;

/// <summary>
/// Keeps the game server's events. It asks for them at the start, with each scene and when one has ended, tells the
/// features by <see cref="DataReceived"/>, and carries their progress back.
/// </summary>
public sealed class GameEventsManager : MonoSingleton<GameEventsManager>
{
    public const string DataReceived = "OnGameEventDataReceived", PutResponse = "OnGameEventDataPutResponse";

    const string prefkey = "GameEventsDataV2", Route = "/api/game_events", Platform = "a", VersionString = "5";
    const float SecondsBeforeStart = 2.4f, SecondsBetweenChecks = 1;

    readonly List<GameEventV2> eventList = [];
    ServerOffset serverOffset;
    bool initialized, synching, waitsForServer;
    int uninitializedTickets;
    Dictionary<string, object?>? lastEventsResponse;

    /// <summary>The device's clock, put right by the server's.</summary>
    public DateTime ServerTime => Time.UtcNow + serverOffset.Ahead;

    public IReadOnlyList<GameEventV2> getActiveEvents() => eventList;

    /// <summary>The first event of a type that is switched on and has its pack, in whatever phase unless one is named.</summary>
    public GameEventV2? getEvent(string type, GameEventV2.Phase? phase = null)
    {
        foreach (var one in eventList)
        {
            if (one.type != type || phase is not null && one.getPhase() != phase) continue;
            if (one.masterEnable && one.isDownloaded) return one;
            if (Logger.GameEvents) Log.Warn($"Didn't return {one} because... ge.masterEnable={one.masterEnable} or ge.isDownloaded={one.isDownloaded}");
        }
        return null;
    }

    /// <summary>What goes on from an earlier start, before the server has told of it again. A clock that was ahead may have left one that is yet to come.</summary>
    public static GameEventV2? RunningEvent(string type) => Instance?.getEvent(type, GameEventV2.Phase.Running);

    /// <summary>Asks the server to open an event.</summary>
    public void PostUpdate(string eventName, Dictionary<string, object?> data)
    {
        data["event_name"] = eventName;
        var (request, asked) = (LatestReply.Ask(), Time.UtcNow);
        App.ApiRequester?.DoPost(Route, Signed(data), (_, answer) => OnUpdateReply(request, asked, answer));
    }

    /// <param name="taken">Called when the server has it, before the features hear of its answer.</param>
    public void PutUpdate(int eventId, Dictionary<string, object?> data, Action? taken = null)
    {
        var (request, asked) = (LatestReply.Ask(), Time.UtcNow);
        App.ApiRequester?.DoPut($"{Route}/{eventId}", Signed(data), (_, answer) => OnUpdateReply(request, asked, answer, taken));
    }

    /// <summary>Grants the currency of events.</summary>
    public void allEventsPlusTickets(int amount)
    {
        if (initialized) NotificationCenter.Post("OnAddEventCurrency", this, new() { ["extraCurrency"] = amount });
        else uninitializedTickets += amount;
    }

    /// <summary>The server's last reply as it came.</summary>
    public string GetLastEventsResponseDebug => lastEventsResponse is { } reply ? PrettyPrint.printJSON(reply) : "no response ever";

    /// <summary>For staff: forgets what is stored of the events, and asks for them anew.</summary>
    public void resetData()
    {
        eventList.Clear();
        Prefs.DeleteKey(prefkey);
        RequestFeed();
    }

    /// <summary>For staff: the server and the features forget what the player has reached in the events.</summary>
    public void restartAllEvents()
    {
        foreach (var one in eventList) PutUpdate(one.id, new() { ["user_id"] = App.Player.id, ["reset"] = true });
        NotificationCenter.Post(News.OnResetHack, this);
    }

    /// <summary>For staff: the features put the player just before their next goal.</summary>
    public void almostCompleteAllEvents() => NotificationCenter.Post(News.OnAlmostCompleteHack, this);

    protected override void InitMonoSingleton()
    {
        // the lobby's first look at the machines counts on them, and so does a player without the server
        LoadStored();
        World.Current.Scenes.Loaded += OnSceneLoaded;
        World.Current.Closing += storeData;
        NotificationCenter.Observe(this, News.OnServerSync);
        CallLater(nameof(init), SecondsBeforeStart);
    }

    protected override void OnDestroy()
    {
        World.Current.Scenes.Loaded -= OnSceneLoaded;
        World.Current.Closing -= storeData;
    }

    protected override void OnPause(bool paused)
    {
        if (paused) storeData();
    }

    static Dictionary<string, object?> Signed(Dictionary<string, object?> data) => new(data) { ["p"] = Platform, ["v"] = VersionString };

    void init()
    {
        initialized = true;
        if (uninitializedTickets > 0) allEventsPlusTickets(uninitializedTickets);
        uninitializedTickets = 0;
        synching = true;
        RequestFeed();
        CallLater(nameof(CheckPhases), SecondsBetweenChecks, SecondsBetweenChecks);
    }

    void LoadStored()
    {
        if (!Prefs.HasKey(prefkey)) return;
        try
        {
            foreach (var stored in Json.Deserialize(Prefs.GetString(prefkey)) as List<object?> ?? throw new FormatException("It is no list."))
                eventList.Add(GameEventV2.deserialize(stored as Dictionary<string, object?> ?? []));
        }
        catch (FormatException)
        {
            Prefs.DeleteKey(prefkey);
            Log.Warn("GameEventsManager. Sanitizing Game Events, just in case.");
        }
        DropExpired();
        eventList.ForEach(one => one.checkDownloadDLC());
    }

    void storeData()
    {
        if (!initialized) return;
        NoteEvents();
        PrefsSerializationManager.SavePlayerPrefs();
    }

    void NoteEvents() => Prefs.SetString(prefkey, Json.Serialize(eventList.ConvertAll(one => one.serialize())));

    void OnSceneLoaded(LoadedScene scene)
    {
        if (initialized && !synching) RequestFeed();
    }

    void OnServerSync()
    {
        if (waitsForServer) RequestFeed();
    }

    void CheckPhases()
    {
        var anyEnded = false;
        foreach (var one in eventList) anyEnded |= one.CurrentPhaseUpdate_isEnded();
        DropExpired();
        if (anyEnded) RequestFeed();
    }

    void DropExpired() => eventList.RemoveAll(static one => one.timeExpire < DateTimeCheat.UtcNow);

    void RequestFeed()
    {
        // the server tells nothing to a player whom it doesn't know yet
        waitsForServer = ServerSecret.MustRegister;
        var (request, asked) = (LatestReply.Ask(), Time.UtcNow);
        if (!waitsForServer) App.ApiRequester?.DoGet($"{Route}?p={Platform}&v={VersionString}", (_, answer) => OnFeedReply(request, asked, answer));
    }

    /// <param name="request">Its number among all requests.</param>
    public void OnFeedReply(int request, DateTime asked, Dictionary<string, object?>? answer)
    {
        synching = false;
        waitsForServer = answer is null;
        lastEventsResponse = answer ?? lastEventsResponse;
        if (Logger.GameEvents) Log.Warn("LATEST EVENTS RESPONSE metho " + GetLastEventsResponseDebug);
        var reply = new JsonDictionary(answer);
        if (!reply.getBool("success") || reply.getList("game_events") is not { } records) return;

        if (IsOutdated(asked))
        {
            RequestFeed();
            return;
        }
        if (long.TryParse(reply.getString("srv_time"), out var seconds) && seconds is > 0 and < uint.MaxValue)
            serverOffset.Take(DateTime.UnixEpoch.AddSeconds(seconds), asked, Time.UtcNow);
        // last week's event must not stand before this week's, nor one of next year, which a wrong clock has brought
        DropExpired();
        eventList.RemoveAll(one => one.lastTimestamp > ServerTime.AddMinutes(1));
        foreach (var record in records) updateDesc(request, record as Dictionary<string, object?> ?? []);
        // they reach the disk with the next save, or a game that is killed would begin without them
        NoteEvents();
        NotificationCenter.Post(DataReceived, this);
    }

    /// <summary>
    /// The device has slept over the reply: its times would count from now on, and its standings are of then. Or its clock was
    /// ahead when it asked, and a server that goes by the same one tells of another week's events.
    /// </summary>
    static bool IsOutdated(DateTime asked) => (Time.UtcNow - asked).Duration() > TimeSpan.FromMinutes(1);

    void OnUpdateReply(int request, DateTime asked, Dictionary<string, object?>? answer, Action? taken = null)
    {
        // with the feed after it the features tell again what was lost
        waitsForServer |= answer is null;
        if (Logger.GameEvents) Log.Warn("EVENT PUT RESPONSE : " + PrettyPrint.printJSON(answer));
        if (answer is null || !new JsonDictionary(answer).getBool("success")) return;
        taken?.Invoke();
        if (IsOutdated(asked))
        {
            RequestFeed();
            return;
        }
        if (answer.ContainsKey("id")) updateDesc(request, answer);
        NotificationCenter.Post(PutResponse, this, new(answer));
    }

    void updateDesc(int request, Dictionary<string, object?> record)
    {
        try
        {
            // read whole first, so that a bad record changes nothing of a kept event
            var read = GameEventV2.FromFeed(record, ServerTime);
            var kept = eventList.Find(one => one.id == read.id);
            if (kept is null) eventList.Add(kept = read);
            if (!kept.Told.Takes(request)) return;
            if (kept != read) kept.update(record, ServerTime);
            kept.CurrentPhaseUpdate_isEnded();
            kept.checkDownloadDLC();
        }
        catch (FormatException e)
        {
            Log.Warn($"Unable to parse Game Event {Json.Serialize(record)}: {e.Message}");
        }
    }
}
