namespace Brightwin;

/// <summary>What each machine is for the player, and the order in which they stand.</summary>
public sealed partial class MachineStateManager_03
{
    /// <summary>The first rule that answers gives a machine its state; LobbyRules has them.</summary>
    internal static readonly RuleTable<LevelDefinition, MachineButtonState> stateRules = new("the state of a machine's button");

    internal static readonly QuestionTable hasClubEvent = new("a machine with an event of the player's club stands in front");

    /// <summary>Of a feature's own tile: it has nothing more to offer.</summary>
    internal static readonly QuestionTable<SceneObject> goesLast = new("a tile stands behind all machines");

    readonly Dictionary<string, MachineButtonState> lastMachineButtonStates = [];

    /// <summary>What a machine is for the player. Lower values stand further left. Some of them no rule gives yet; the buttons know them all.</summary>
    public enum MachineButtonState
    {
        uninitialized = 0,

        /// <summary>The release event runs on it.</summary>
        limitedTimeEventAvailable = 1,

        /// <summary>An event is announced for it, or is over; the button then waits out of sight.</summary>
        limitedTimeEventLocked = 2,
        limitedTimeEventUnavailable = 3,

        /// <summary>An event of the player's club runs on it.</summary>
        leagueEventActive = 4,

        /// <summary>For members of a club: the machine of this week, and the others.</summary>
        leagueExclusiveHighlighted = 5,
        leagueExclusiveNormal = 6,

        /// <summary>Released a short time ago.</summary>
        newmachine = 7,

        /// <summary>Announced, with its release some days ahead.</summary>
        comingSoon = 8,

        /// <summary>Opens at a higher level of the player.</summary>
        lockedLevel = 9,

        /// <summary>Opens at a higher VIP level.</summary>
        lockedVipLevel = 10,

        /// <summary>Opens to all VIPs at once.</summary>
        vipLocked = 11,

        /// <summary>Playable, with a level of its own; and playable for all VIPs.</summary>
        availableWMachineLevel = 12,
        vipAvailable = 13,

        /// <summary>Opened by the player's VIP level, whatever his own level is.</summary>
        vipLevelAvailable = 14,

        available = 15,

        /// <summary>A machine of the adventure, which has opened it or not yet.</summary>
        adventureUnlocked = 16,
        adventureLocked = 17,
    }

    /// <summary>Whether the machines have to be put in order again.</summary>
    public bool MachineStateChanged
    {
        get => machineButtons.Values.Any(button => button.machineStateChanged);
        set
        {
            foreach (var button in machineButtons.Values) button.machineStateChanged = value;
        }
    }

    public static MachineButtonState StateFor(LevelDefinition level) => stateRules.Ask(level) ?? MachineButtonState.available;

    internal static MachineButtonState? ComingSoon(LevelDefinition level) => LevelManager.isMachineComingsoon(level) ? MachineButtonState.comingSoon : null;

    internal static MachineButtonState? NewlyReleased(LevelDefinition level) => LevelManager.isMachineNew(level) ? MachineButtonState.newmachine : null;

    internal static MachineButtonState? OfAVipLevel(LevelDefinition level) =>
        level.vipReqLevel < 1 ? null : level.IsVipLocked ? MachineButtonState.lockedVipLevel : MachineButtonState.vipLevelAvailable;

    /// <summary>Some states leave a machine in its place among the playable ones.</summary>
    static MachineButtonState SortKey(MachineButtonState state) => state switch
    {
        MachineButtonState.lockedVipLevel or MachineButtonState.vipLevelAvailable => MachineButtonState.available,
        MachineButtonState.adventureUnlocked or MachineButtonState.adventureLocked => MachineButtonState.available,
        MachineButtonState.leagueEventActive when !hasClubEvent.IsTrue() => MachineButtonState.available,
        _ => state,
    };

    public static bool StateGreaterPriorityThan(MachineButtonState one, MachineButtonState other) => one < other;

    internal static MachineButtonState? LockedByLevel(LevelDefinition level) => App.Player.level < level.unlockLevel ? MachineButtonState.lockedLevel : null;

    IEnumerable<object?> CheckMachineStates()
    {
        foreach (var pause in InBatches(machineButtons.Keys, CheckMachineState)) yield return pause;
        if (!MachineStateChanged) yield break;

        MachineStateChanged = false;
        foreach (var pause in InBatches(machineButtons.Keys, ShowOrHide)) yield return pause;
        sliderController?.RefreshSlider();
    }

    // a button may leave between two batches
    void ShowOrHide(string machineName)
    {
        if (GetAMachineForLevel(machineName) is { } button) button.Object.SetActive(IsShown(button));
    }

    // the jackpot mode has a button of its own
    static bool IsShown(MachineDisplayRoot_03 button) =>
        button.currentState != MachineButtonState.limitedTimeEventUnavailable && button.MachineName != LevelManager.JackpotMode;

    void CheckMachineState(string machineName)
    {
        if (GetAMachineForLevel(machineName) is not { } button || LevelManager.getLevelDefinition(machineName, true) is not { } level) return;
        var state = StateFor(level);
        if (lastMachineButtonStates.TryGetValue(machineName, out var last) && last == state) return;

        lastMachineButtonStates[machineName] = state;
        button.machineStateChanged = true;
        button.updateButtonDisplay(state);
    }

    /// <summary>Special buttons first, by name; machines by state, then favourites first, then in the order of the catalogue.</summary>
    int SortMachineTransforms(SceneObject a, SceneObject b)
    {
        if (goesLast.IsTrueOf(a) != goesLast.IsTrueOf(b)) return goesLast.IsTrueOf(a) ? 1 : -1;
        var (first, second) = (a.Get<MachineDisplayRoot_03>()?.MachineName, b.Get<MachineDisplayRoot_03>()?.MachineName);
        if (first is null && second is null) return string.CompareOrdinal(a.Name, b.Name);
        if (first is null || second is null) return first is null ? -1 : 1;

        if (!lastMachineButtonStates.TryGetValue(first, out var firstState) || !lastMachineButtonStates.TryGetValue(second, out var secondState))
            return string.CompareOrdinal(first, second);
        var (firstKey, secondKey) = (SortKey(firstState), SortKey(secondState));
        if (firstKey != secondKey) return StateGreaterPriorityThan(firstKey, secondKey) ? -1 : 1;

        var favorites = App.Player.Properties.favorite_machines;
        if (favorites.Contains(first) != favorites.Contains(second)) return favorites.Contains(first) ? -1 : 1;
        var catalogue = LevelManager.Instance!;
        return catalogue.IndexOfMachineWithName(first).CompareTo(catalogue.IndexOfMachineWithName(second));
    }
}
