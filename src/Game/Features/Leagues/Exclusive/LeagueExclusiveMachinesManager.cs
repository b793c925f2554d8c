using static Brightwin.MachineStateManager_03;

namespace Brightwin;

/// <summary>Which machines are for members of a club, and which of them is featured. What a delivery leaves out stays as it was.</summary>
public sealed class LeagueExclusiveEvent : GameEventV2
{
    public bool IconEnabled { get; private set; }

    /// <summary>How long each machine is featured.</summary>
    public int Days { get; private set; } = 14;

    public List<string> LeagueExclusiveMachines { get; private set; } = [];

    /// <summary>When each machine's days begin.</summary>
    public OrderedDictionary<string, DateTime> HighlightSchedule { get; } = [];

    /// <summary>Empty for none. It is worked out when its schedule arrives.</summary>
    public string HighlightedMachine { get; private set; } = "";

    public void UpdateData(GameEventV2 delivered)
    {
        (timeStart, timeEnd, timeExpire) = (delivered.timeStart, delivered.timeEnd, delivered.timeExpire);
        (id, serverTimestamp, machineName) = (delivered.id, delivered.serverTimestamp, delivered.machineName);
        var data = delivered.Data.getData();
        IconEnabled = data.Flag("icon-enabled") ?? IconEnabled;
        Days = data.Whole("days") ?? Days;
        if (data.ContainsKey("machines")) LeagueExclusiveMachines = [.. data.Listed<string>("machines")];
        if (data.Part("machines_highlight") is not { } schedule) return;

        HighlightSchedule.Clear();
        foreach (var (machine, sent) in schedule)
            if (StoredText.TryDate(Json.TextOf(sent), out var start)) HighlightSchedule[machine] = start;
        HighlightedMachine = GetHighlightedMachine();
    }

    /// <summary>Of those whose days have begun and not ended, the one that began first.</summary>
    public string GetHighlightedMachine()
    {
        var now = DateTimeCheat.UtcNow;
        return HighlightSchedule.Where(entry => entry.Value <= now && (now - entry.Value).TotalDays <= Days).OrderBy(entry => entry.Value).Select(entry => entry.Key).FirstOrDefault("");
    }
}

/// <summary>Keeps the event of the club machines, and tells the lobby what the league makes of each machine.</summary>
public sealed class LeagueExclusiveMachinesManager : MonoSingleton<LeagueExclusiveMachinesManager>
{
    const string EVENT_NAME = "LeagueExclusiveMachines";

    readonly LeagueExclusiveEvent ourEvent = new();
    List<string>? builtIn;
    string lastEventMachines = "";

    /// <summary>An event has been read; it is kept, also once it has ended.</summary>
    public bool IsEventDataLoaded { get; private set; }

    public bool EventFinished => !IsEventDataLoaded || ourEvent.getPhase() == GameEventV2.Phase.Ended;

    public bool EventRunningOrNotConcluded => IsEventDataLoaded && ourEvent.getPhase() == GameEventV2.Phase.Running;

    public static bool IsAvailable => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.LEAGUE_EXCLUSIVE);

    /// <summary>The machines that the game begins with have it too: their tiles aren't drawn anew when the event names the same ones.</summary>
    public static bool ShowIcon => Instance is { IsEventDataLoaded: false } or { ourEvent.IconEnabled: true };

    /// <summary>The lobby puts the machine of a running club event in front.</summary>
    internal static bool HasEventInFront() =>
        LeaguesManager.LeagueEventMachineHighlight && LeaguesManager.IsAvailable && LeaguesManager.DAO.HasClub && LeaguesManager.EVENTS_API.CurrentEvents.Exists(one => !one.IsComplete);

    public static bool IsMachineLeagueExclusive(string machineName) => Instance?.ClubMachines.Contains(machineName) == true;

    public static bool IsMachineHighlighted(string machineName) => machineName != "" && Instance?.ourEvent.HighlightedMachine == machineName;

    public static bool IsForMembers(string machineName) => IsMachineLeagueExclusive(machineName) || IsMachineHighlighted(machineName);

    /// <summary>It is for members, and the player is none.</summary>
    public static bool IsClosedToPlayer(string machineName) => IsForMembers(machineName) && !LeaguesRecord.Current.IsInClub;

    internal static bool ClosesMachine(LevelDefinition level) => IsClosedToPlayer(level.levelName);

    /// <summary>Until an event has come, as at a first start without the server or in a new week, those that the game begins with.</summary>
    List<string> ClubMachines => IsEventDataLoaded || !IsAvailable ? ourEvent.LeagueExclusiveMachines
        : builtIn ??= [.. (Json.Deserialize(Resources.Load<string>("data/calendar") ?? "{}") as Dictionary<string, object?> ?? []).Listed<string>("club_machines")];

    internal static MachineButtonState? OfTheLeague(LevelDefinition level) =>
        LeaguesManager.IsLeagueEventActiveForMachine(level.levelName) ? MachineButtonState.leagueEventActive
        : IsMachineHighlighted(level.levelName) ? MachineButtonState.leagueExclusiveHighlighted
        : IsMachineLeagueExclusive(level.levelName) ? MachineButtonState.leagueExclusiveNormal
        : null;

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, GameEventsManager.DataReceived, News.OnDataReady, News.OnLevelUp, "OnDataUpdate");

    static void RefreshMachineButtons() => MachineStateManager_03.Instance?.OnCheckMachineButtonStates();

    void OnGameEventDataReceived()
    {
        if (ReadEvent() is { } delivered) KSGLogger.Log("League Exclusive Event updated: \n" + PrettyPrint.printJSON(delivered.Data.getData()));
    }

    // the feed may have brought the event before the feature was open, or in an earlier run
    void OnDataReady() => ReadEvent();

    void OnLevelUp() => ReadEvent();

    GameEventV2? ReadEvent()
    {
        if (GameEventsManager.Instance?.getEvent(EVENT_NAME) is not { } delivered || !IsAvailable) return null;
        ourEvent.UpdateData(delivered);
        IsEventDataLoaded = true;
        RefreshMachineButtons();
        return delivered;
    }

    void OnDataUpdate()
    {
        var machines = string.Join(' ', LeaguesManager.EVENTS_API.CurrentEvents.Select(one => one.Machine).Where(LeaguesManager.IsLeagueEventActiveForMachine));
        if (machines != lastEventMachines) RefreshMachineButtons();
        lastEventMachines = machines;
    }
}
