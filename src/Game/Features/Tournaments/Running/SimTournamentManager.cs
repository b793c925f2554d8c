using System.Collections;

namespace Brightwin;

/// <summary>
/// Keeps one tournament running for each definition, cycle after cycle. Once a second it lets the fields that the player sees
/// catch up, finishes a tournament whose time is up and starts the next.
/// </summary>
public sealed class SimTournamentManager : MonoSingleton<SimTournamentManager>
{
    public const string TournamentExpired = "TournamentExpired", MachinesChanged = "OnTournamentMachinesChanged";

    const string prefkey = "SimTournamentData";
    const float SecondsBetweenTicks = 1;

    readonly List<SimTournament> activeTourneysList = [];

    /// <summary>A machine belongs to the first tournament that has claimed it.</summary>
    readonly Dictionary<string, SimTournament> activeTourneys = [];

    /// <summary>What needs further frames to catch up; the clock waits for it.</summary>
    IEnumerator? catchingUp;

    bool initialized;
    float timeToUpdate = SecondsBetweenTicks;

    /// <summary>So many of the coming ticks look for a definition that has no running tournament.</summary>
    int defsToCheck;

    public SimTournamentManager() => Definitions = new(OnDefinitionsChanged);

    /// <summary>Tournaments since the last prize; the more, the sooner simulated players give up.</summary>
    public static int tourneyBoost => TournamentForm.Current.boost;

    public static int currentTourneyDifficulty => TournamentForm.Current.difficulty;

    /// <summary>A screen shows all tournaments, so all of them keep up with the present, from the next frame on.</summary>
    public bool UpdateTournamentsRapidly
    {
        get;
        set
        {
            field = value;
            if (value) timeToUpdate = 0;
        }
    }

    /// <summary>How often the clock has ticked.</summary>
    public int TimesUpdated { get; private set; }

    public TournamentDefinitions Definitions { get; }

    public static void setCurrentTourneyDifficulty(int newDiff) => TournamentForm.Current.SetDifficulty(newDiff);

    public IReadOnlyList<SimTournament> getTournamentList() => activeTourneysList;

    /// <summary>None runs and none is to come, as for a player of a low level.</summary>
    public bool HasNone => initialized && activeTourneysList.Count == 0 && Definitions.tourneyDefs.Count == 0;

    public SimTournament? getTournamentForMachine(string machineName) => activeTourneys.GetValueOrDefault(machineName);

    /// <summary>In seconds; 0 for a name that isn't defined.</summary>
    public int GetDurationByName(string name)
    {
        foreach (var definition in Definitions.tourneyDefs)
            if (definition.name == name) return definition.durationSeconds;
        return 0;
    }

    /// <summary>Resumes the stored tournaments and asks for the definitions, once.</summary>
    public void init()
    {
        if (initialized) return;
        initialized = true;
        foreach (var stored in ReadStored()) Run(stored);
        Definitions.Request();
    }

    /// <summary>Counts a round of the player for the tournament of its machine.</summary>
    internal void playRound(SlotMachine machine, decimal spent, decimal won)
    {
        if (getTournamentForMachine(machine.levelName) is not { } tourney) return;
        tourney.highestPlayerBet = Math.Max(tourney.highestPlayerBet, SimBot.BetOf(machine, SlotsEngine.betLevelSelection));
        tourney.playerScore += won;
        if (tourney.firstPlayed == DateTime.MinValue) tourney.firstPlayed = Time.UtcNow;
        tourney.lastMachinePlayed = machine.levelName;
        tourney.incPrize(spent);
        if (spent > 0) tourney.playerPaidSpin(spent);
        StoreNow();
    }

    internal static void CountTournamentSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.sampling || machine.spinType == SpinType.TOURNAMENT || machine.countsWithRound) return;
        Instance?.playRound(machine, machine.spinType == SpinType.NORMAL ? machine.currentPlayPrice : 0, machine.finalCreditPayout);
    }

    internal static void CountTournamentRound(SlotMachine machine, decimal total) => Instance?.playRound(machine, 0, total);

    /// <summary>With a restored progress somebody else takes part, from the beginning.</summary>
    internal static void ForgetPlayer(ServerHandler server, Player player)
    {
        foreach (var tourney in Instance?.activeTourneysList ?? []) tourney.ForgetPlayer();
        Instance?.StoreNow();
    }

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, nameof(OnMachinesCreated), nameof(OnServerSync));
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate()
    {
        timeToUpdate -= Time.Delta;
        if (catchingUp is null)
        {
            if (timeToUpdate > 0 || !initialized) return;
            timeToUpdate = SecondsBetweenTicks;
            // only those that the player has seen lately can tell
            if (activeTourneysList.Exists(static one => one.detectTimeCheat())) DropAll();
            TimesUpdated++;
            LeaveMachineToEvent();
            if (UpdateTournamentsRapidly) catchingUp = PerformTournamentCalculations();
            else if (GameLevelLoadLogic.InGame) catchingUp = getTournamentForMachine(LevelManager.currentLevelName)?.CatchUp();
        }

        if (catchingUp?.MoveNext() == true) return;
        catchingUp = null;
        if (activeTourneysList.Find(static one => one.getSecondsLeft() < 0) is { } over) Finish(over);
        if (defsToCheck > 0) StartNext();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) return;
        StoreNow();
        TournamentReminder.ScheduleReminderNotification(activeTourneysList);
    }

    protected override void OnQuit() => StoreNow();

    /// <summary>Brings all of them up to the present, one after the other.</summary>
    IEnumerator PerformTournamentCalculations()
    {
        foreach (var tourney in activeTourneysList.ToArray())
            for (var rest = tourney.CatchUp(); rest.MoveNext();) yield return null;
    }

    void OnMachinesCreated() => init();

    void OnServerSync()
    {
        if (initialized) Definitions.Request();
    }

    void OnSceneLoaded(LoadedScene scene)
    {
        if (!initialized) return;
        // the machine's tournament catches up before the player sees it
        timeToUpdate = 0;
        TournamentPrizes.PayAll();
        StoreNow();
    }

    void OnDefinitionsChanged()
    {
        foreach (var definition in Definitions.tourneyDefs) activeTourneysList.ForEach(definition.updateTourney);
        // a later version may deal the machines anew: until its end a tournament keeps those on which it has begun
        foreach (var tourney in activeTourneysList)
            tourney.machineList = [.. tourney.machineList.Union(activeTourneys.Keys).Where(machine => activeTourneys.GetValueOrDefault(machine, tourney) == tourney)];
        defsToCheck = Definitions.tourneyDefs.Count;
    }

    /// <summary>Tournaments begin before the server has told of a release event. Who plays at its machine already stays in his.</summary>
    void LeaveMachineToEvent()
    {
        foreach (var machine in activeTourneys.Keys)
        {
            if (SimTournament.MayUse(machine) || (GameLevelLoadLogic.InGame && machine == LevelManager.currentLevelName)) continue;
            activeTourneys.Remove(machine);
            NotificationCenter.Post(MachinesChanged, this);
        }
    }

    /// <summary>The device's clock was put back: all begin anew, by the new time.</summary>
    void DropAll()
    {
        activeTourneys.Clear();
        activeTourneysList.Clear();
        defsToCheck = Definitions.tourneyDefs.Count;
        UISimTournamentHandler.Instance?.StartNewTournament();
    }

    void Run(SimTournament tourney)
    {
        activeTourneysList.Add(tourney);
        foreach (var machine in tourney.machineList) activeTourneys.TryAdd(machine, tourney);
        if (getTournamentForMachine(LevelManager.currentLevelName) == tourney) UISimTournamentHandler.Instance?.StartNewTournament();
    }

    void StartNext()
    {
        defsToCheck--;
        var idle = Definitions.tourneyDefs.FirstOrDefault(definition => !activeTourneysList.Exists(one => one.name == definition.name));
        if (idle is null) return;
        Run(idle.createTourney());
        // an open list has its place free until it has caught up
        if (UpdateTournamentsRapidly) timeToUpdate = 0;
    }

    /// <summary>Its leaving the list and all that its result sets off reach the disk together, so that it never ends twice.</summary>
    void Finish(SimTournament tourney)
    {
        using var write = Prefs.InOneWrite();
        foreach (var (machine, held) in activeTourneys)
            if (held == tourney || tourney.machineList.Contains(machine)) activeTourneys.Remove(machine);
        activeTourneysList.Remove(tourney);
        defsToCheck++;
        TournamentEnd.Settle(tourney, GetDurationByName(tourney.name));
        Write();
    }

    void StoreNow()
    {
        if (activeTourneysList.Count > 0) Write();
    }

    void Write()
    {
        var now = Time.UtcNow;
        var perkLeft = TimedSalesHandler.Instance?.GetRemainingTimeForLTO(TournamentPrizes.DoublingPerk) ?? TimeSpan.Zero;
        foreach (var tourney in activeTourneysList) tourney.prizeDoubledFromPerk |= perkLeft > TimeSpan.Zero && now + perkLeft > tourney.timeEnd;
        Prefs.SetString(prefkey, Json.Serialize(new List<object?> { activeTourneysList.ConvertAll(one => one.serialize()) }));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    static List<SimTournament> ReadStored() => TournamentValues.Readable(
        (Json.Deserialize(Prefs.GetString(prefkey, "[[]]")) as List<object?>)?.FirstOrDefault(),
        "stored tournaments",
        entry => new SimTournament(TournamentValues.Fields(entry)) { resumed = true });
}
