namespace Brightwin;

/// <summary>The lists that lobby and features work with, and the ways to find a machine.</summary>
public sealed partial class LevelManager
{
    readonly Dictionary<string, LevelDefinition> easyMachines = [];

    /// <summary>Called after the lists have been built anew.</summary>
    public static event Action onRebuildLevelList
    {
        add => state.Value.rebuilt += value;
        remove => state.Value.rebuilt -= value;
    }

    /// <summary>Every machine of the game, shown or not, in the designer's order.</summary>
    public List<LevelDefinition> AllMachines { get; } = [];

    /// <summary>The machines that the lobby shows, by name; of two with one name the first.</summary>
    public IReadOnlyDictionary<string, LevelDefinition> EasyMachines
    {
        get
        {
            if (easyMachines.Count == 0) RebuildLevelsList();
            return easyMachines;
        }
    }

    /// <summary>Lists the machines that are out by now.</summary>
    public void RebuildLevelsList()
    {
        if (AllMachines.Count == 0) AllMachines.AddRange(levels);
        foreach (var level in AllMachines) level.SetupTimeDate();
        levels = [.. AllMachines.Where(level => level is { showInLobby: true, enabled: true, isVersionOK: true })];

        easyMachines.Clear();
        foreach (var level in levels) easyMachines.TryAdd(level.levelName, level);
        state.Value.rebuilt?.Invoke();
    }

    /// <summary>Lets the lists be built anew at their next use, for time may have brought another machine.</summary>
    public static void ClearCachedLevels()
    {
        if (state.Value.catalogue != null) state.Value.catalogue!.easyMachines.Clear();
    }

    /// <summary>Stands in where no machine is known.</summary>
    LevelDefinition FirstOpen => Array.Find(levels, static level => level.unlockLevel <= 1) ?? levels[0];

    /// <summary>The machine of that name, else the first one that is open to all.</summary>
    public LevelDefinition GetLevelDefinition(string levelName)
    {
        if (EasyMachines.TryGetValue(levelName, out var level)) return level;
        Log.Warn("Could not find level " + levelName);
        return FirstOpen;
    }

    /// <summary>The machine of that name, hidden ones included, or null.</summary>
    /// <param name="error">Logs a name that nothing has.</param>
    public static LevelDefinition? getLevelDefinition(string levelName, bool error)
    {
        if (levelName == "" || Instance is not { } catalogue) return null;
        if (catalogue.EasyMachines.TryGetValue(levelName, out var level)) return level;
        level = FindLevelDefInArray(levelName, catalogue.AllMachines);
        if (level is null && error) Log.Warn("LevelManager.getLevelDefinition(). Couldn't find level " + levelName);
        return level;
    }

    public static LevelDefinition? FindLevelDefInArray(string levelName, IEnumerable<LevelDefinition> list) => list.FirstOrDefault(level => level.levelName == levelName);

    public bool ContainsLevel(string levelName) => IndexOfMachineWithName(levelName) >= 0;

    /// <summary>Place in the list of all machines, or -1.</summary>
    public int IndexOfMachineWithName(string name) => AllMachines.FindIndex(level => level.levelName == name);

    /// <summary>Place in the lobby; 0 for an unknown machine.</summary>
    public int GetLevelIndex(string levelName)
    {
        var index = Array.FindIndex(levels, level => level.levelName == levelName);
        if (index < 0) D.LogClientError("Could not find level " + levelName);
        return Math.Max(index, 0);
    }

    /// <summary>Puts another definition in the place of the machine of that name; an unknown one takes the first place.</summary>
    public void SetLevelDefinition(LevelDefinition? definition)
    {
        if (definition is null) D.LogClientError("Null level definition set sent");
        else levels[GetLevelIndex(definition.levelName)] = definition;
    }

    public void AddLevelToArray(LevelDefinition definition)
    {
        if (!levels.Contains(definition)) levels = [.. levels, definition];
    }

    /// <summary>Writes the lobby's list into the log.</summary>
    public void PrintOutAllLevels()
    {
        foreach (var (index, level) in levels.Index()) D.LogClientError($"level[{index}].levelName is {level.levelName}");
    }
}
