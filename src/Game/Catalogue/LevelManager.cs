namespace Brightwin;

/// <summary>
/// The catalogue of the machines. It outlives the scenes, knows which machine is being played, and leads into the next one.
/// </summary>
public sealed partial class LevelManager : Component
{
    public const string MachinesFolder = "machines/";

    const string LastPlayedKey = "LastLevelPlayed", LastPlayedTimeKey = "LastLevelPlayedTime";

    /// <summary>The one machine that isn't entered from its tile, and whose scene has a name of its own.</summary>
    public const string JackpotMode = "BrightwinJackpot";

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Names of the machines in their order. Each has its file in "machines".</summary>
    public string[] order = [];

    /// <summary>All machines in their order; in the running game those that the lobby shows.</summary>
    public LevelDefinition[] levels = [];

    /// <summary>Days for which a machine counts as new.</summary>
    public int newMachineDays = 14;

    /// <summary>The kinds of games within a machine.</summary>
    public enum MiniGame { None, Stairway, Catch, Hunt, Match, Wheel, Scratch, Tap, Luck }

    /// <summary>What there is once in a running game.</summary>
    sealed class State
    {
        public LevelManager? catalogue;
        public LevelDefinition? current, last;
        public string previous = "";
        public bool newMachineBonus;
        public string? challengeMachine;
        public Action? rebuilt;
    }

    /// <summary>The catalogue, made from its template when there is none; nothing when that is missing.</summary>
    public static LevelManager? Instance
    {
        get
        {
            if (state.Value.catalogue != null) return state.Value.catalogue;
            if (Find.One<LevelManager>() is { } living) return state.Value.catalogue = living;
            if (GetLevelManagerPrefab() is { } template) return state.Value.catalogue = template.Copy();
            D.LogClientError($"Error: Could not find LevelManager_{App.GamePathName} prefab in /Resources. This is not good.");
            return null;
        }
    }

    public static Template<LevelManager>? GetLevelManagerPrefab() => SlotsResources.Load<Template<LevelManager>>("LevelManager_" + App.GamePathName);

    /// <summary>The machine that is being played, or was last.</summary>
    public static LevelDefinition CurrentLevel
    {
        get => state.Value.current ??= GetDefaultLevel();
        set => state.Value.current = value;
    }

    public static string currentLevelName => CurrentLevel.levelName;

    public static string currentmachineTypeName => CurrentLevel.machineType.ToString();

    /// <summary>The machine entered last since the game began, or null. One that was only looked at doesn't count.</summary>
    public static LevelDefinition? LastLevel => state.Value.last;

    /// <summary>Name of the machine that is played for a challenge; null at all other times.</summary>
    public static ref string? ChallengeMachine => ref state.Value.challengeMachine;

    /// <summary>A machine is played for a challenge of the adventure. Many offers and side games keep out meanwhile.</summary>
    public static bool IsChallengeRunning => ChallengeMachine is not null;

    /// <summary>What the current machine is mathematically: its type, or which of its machines the factory is.</summary>
    public static string GetMachineOrZidazirFactoryModeName() =>
        CurrentLevel.machineType == MachineType.ZidazirFactory ? CurrentLevel.factoryMode.ToString() : currentmachineTypeName;

    /// <summary>The colour that a machine gives its surroundings.</summary>
    public Color getMachineColor(string machineName) => GetLevelDefinition(machineName).reelsBG;

    /// <summary>The bright colour of a machine, by its place in the lobby.</summary>
    public Color getMachineColor(int index) => levels[index].machineLevelColor;

    /// <summary>The machine that the player last left for the lobby.</summary>
    public static string previousLevelPlayed
    {
        get => state.Value.previous;
        set => state.Value.previous = value;
    }

    public static DateTime lastLevelPlayedDate => StoredTimes.StoredTime(LastPlayedTimeKey);

    public static LevelDefinition GetDefaultLevel() => Instance?.LoadLastPlayedLevel() ?? new();

    /// <summary>The machine of the player's last visit, else the first one that is open to all.</summary>
    public LevelDefinition LoadLastPlayedLevel() => Prefs.GetString(LastPlayedKey) is { Length: > 0 } name ? Played(name) : FirstOpen;

    /// <summary>The machine of that name, also one that isn't entered from the lobby's shelves; else the first one that is open to all.</summary>
    LevelDefinition Played(string name) => AllMachines.Find(level => level.levelName == name && !level.showInLobby) ?? GetLevelDefinition(name);

    public void SaveLastPlayedLevel()
    {
        Prefs.SetString(LastPlayedKey, currentLevelName);
        Prefs.SetString("amp_prop_lmp", currentLevelName);
        Prefs.SetString(LastPlayedTimeKey, StoredText.Of(DateTimeCheat.UtcNow));
    }

    protected override void OnCreate()
    {
        if (state.Value.catalogue is { } other && other != null && other != this)
        {
            Object.Destroy();
            return;
        }
        state.Value.catalogue = this;
        Object.Keep();
        levels = [.. levels, .. order.Select(LoadMachine).OfType<LevelDefinition>()];
        ReadGameplaySettings();
        RebuildLevelsList();
        RequestUpdateToLevelDef();
        App.Player.Properties.MoveMachineTotals(levels.Select(level => level.levelName));
    }

    static LevelDefinition? LoadMachine(string name)
    {
        var level = Resources.Load<LevelDefinition>(MachinesFolder + name);
        if (level is null) Log.Error($"The catalogue lists {name}, but there is no file {MachinesFolder}{name}.xml; the machine is left out.");
        return level;
    }

    void ReadGameplaySettings()
    {
        var gameplay = KnobsModel.Of("gameplay");
        if (gameplay.Contains("n_mch_day")) newMachineDays = gameplay.getInt("n_mch_day");
    }
}
