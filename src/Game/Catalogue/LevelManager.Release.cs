namespace Brightwin;

/// <summary>Which machines are open, new or still to come.</summary>
public sealed partial class LevelManager
{
    /// <summary>Days before its release from which on a machine is shown.</summary>
    public const int DaysBeforeReleaseIsShown = 2;

    public static int NewMachineDays => Instance is { } catalogue ? catalogue.newMachineDays : 14;

    public static bool IsMachineTrulyAvailable(string machineName) =>
        Instance is { } catalogue && catalogue.EasyMachines.TryGetValue(machineName, out var level) && IsMachineTrulyAvailable(level);

    public static bool IsMachineTrulyAvailable(LevelDefinition level) => level.IsAvailableRightNow && MachineLoader.MachineLoaded(level);

    public static bool isMachineComingsoon(string machineName) => getLevelDefinition(machineName, true) is { } level && isMachineComingsoon(level);

    public static bool isMachineComingsoon(LevelDefinition level) =>
        level.isTimedRelease && (level.releaseDateTime - DateTimeCheat.UtcNow).TotalDays is > 0 and <= DaysBeforeReleaseIsShown;

    public static bool isMachineNew(string machineName) => getLevelDefinition(machineName, true) is { } level && isMachineNew(level);

    public static bool isMachineNew(LevelDefinition level) =>
        level.isTimedRelease && (DateTimeCheat.UtcNow - level.releaseDateTime).TotalDays is >= 0 and var days && days <= NewMachineDays;

    public static bool isMachineExpired(string machineName) => getLevelDefinition(machineName, true) is { } level && isMachineExpired(level);

    /// <summary>Whether a machine of limited time has had its last day, by the player's own clock.</summary>
    public static bool isMachineExpired(LevelDefinition level) => level.isLimitedTime && DateTimeCheat.Now >= level.expirationDateTime;

    /// <summary>The machines of the lobby that can be played at once, in its order.</summary>
    public List<LevelDefinition> GetTruelyAvailableMachines() => [.. levels.Where(IsMachineTrulyAvailable)];

    /// <summary>How many machines of the lobby are open to the player, fetched or not.</summary>
    public int CountUnlockedNonSpecialMachines()
    {
        var count = levels.Count(level => level.IsAvailableRightNow);
        D.Log(DFilters.dev.NA, DFilters.s.LEVEL_MANAGER, D.vLog, null, "Available Normal Machines ", count);
        return count;
    }

    public static bool StillHaveLockedMachinesByLevel() => Instance?.EasyMachines.Values.Any(level => level.unlockLevel > App.Player.level) == true;

    public static bool StillHaveVipLockedMachines() => VipLockedMachines.Length > 0;

    /// <summary>Name of the machine that opens at exactly that level, or null.</summary>
    public static string? getNewlyUnlockedMachine(int playerLevel) => FirstInLobby(level => level.unlockLevel == playerLevel)?.levelName;

    /// <summary>Name of the first machine in the lobby that is still closed at that level, or null.</summary>
    public static string? getNextToBeUnlockedMachine(int playerLevel) => FirstInLobby(level => level.unlockLevel > playerLevel)?.levelName;

    public static string? GetRandomVipLockedMachineName() =>
        VipLockedMachines is { Length: > 0 } locked ? locked[Chance.Range(0, locked.Length)].levelName : null;

    static LevelDefinition[] VipLockedMachines => Instance?.levels.Where(level => level.IsVipLocked).ToArray() ?? [];

    static LevelDefinition? FirstInLobby(Predicate<LevelDefinition> test) => Instance is { } catalogue ? Array.Find(catalogue.levels, test) : null;
}
