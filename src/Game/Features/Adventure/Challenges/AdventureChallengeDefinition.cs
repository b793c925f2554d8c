using static Brightwin.AdventureModeEconomy;
using static Brightwin.AdventureModeEconomy.ChallengeGoalType;
using MathTable = System.Collections.Generic.IReadOnlyDictionary<Brightwin.MachineType, Brightwin.AdventureMathTypeData>;

namespace Brightwin;

/// <summary>One challenge as the designer has set it: its kind, and the machines on which it can be met.</summary>
public sealed class AdventureChallengeDefinition
{
    /// <summary>Its place in the set, from 1.</summary>
    public int challengeID = 1;

    public AdventureModeEconomy.ChallengeType type = AdventureModeEconomy.ChallengeType.TASK;
    public ChallengeSubType subType;

    /// <summary>The first one is the machine that a NEW_MACHINE challenge introduces.</summary>
    public AdventureMachineDefinition[] machines = [];

    public AdventureChallengeDefinition() { }

    public AdventureChallengeDefinition(int id, AdventureModeEconomy.ChallengeType type, int machineSlots, ChallengeSubType subType) =>
        (challengeID, this.type, this.subType, machines) = (id, type, subType, [.. Enumerable.Range(0, machineSlots).Select(_ => new AdventureMachineDefinition())]);

    public enum Status { COMPLETED, CURRENT, LOCKED }

    public Status status => StatusOf(challengeID);

    public static Status StatusOf(int challenge) => (challenge - AdventureModeManager.CurrentChallengeId) switch
    {
        < 0 => Status.COMPLETED,
        0 => Status.CURRENT,
        _ => Status.LOCKED,
    };

    /// <summary>Name of the machine that it introduces, or null.</summary>
    public string? Introduces => type == AdventureModeEconomy.ChallengeType.NEW_MACHINE ? machines.FirstOrDefault()?.name : null;
}

/// <summary>A machine that a challenge offers, and the task on it.</summary>
public sealed class AdventureMachineDefinition
{
    public static readonly IReadOnlyList<string> symbols = ["wi", "bo", "10", "09", "08", "07"];

    public string name = "";
    public ChallengeGoalType goalType;

    /// <summary>What a task of collecting counts.</summary>
    public string symbol = "";

    /// <summary>Draws a task that the machine can fulfil. One without figures gets a task that any machine can.</summary>
    public void PickChallengeGoal(ChallengeSubType subType, MathTable table)
    {
        var figures = LevelManager.getLevelDefinition(name, false) is { } level ? table.GetValueOrDefault(level.machineType) : null;
        var seen = symbols.Where(code => figures?.GetSymbolOccurrence(code) > 0).ToArray();
        var possible = Array.FindAll(GoalsOf(subType), goal => goal switch
        {
            SPIN_X_FREE_SPINS or WIN_X_DURING_FREE_SPINS => figures?.freeSpinQty > 0,
            GET_X_FIVE_OF_A_KIND => figures?.fiveOfAKindChance > 0,
            COLLECT_X_SYMBOLS => seen.Length > 0,
            _ => true,
        });
        goalType = possible.Length == 0 ? SPIN_X_TIMES : possible[Chance.Range(0, possible.Length)];
        symbol = goalType == COLLECT_X_SYMBOLS ? seen[Chance.Range(0, seen.Length)] : "";
    }

    static ChallengeGoalType[] GoalsOf(ChallengeSubType subType) => subType switch
    {
        ChallengeSubType.DRAIN => [WIN_X, WIN_X_DURING_FREE_SPINS],
        ChallengeSubType.SOURCE => [FREE_TIME],
        ChallengeSubType.SPIN1 => [SPIN_X_TIMES, COLLECT_X_SYMBOLS],
        ChallengeSubType.SPIN2 => [GET_X_FIVE_OF_A_KIND, SPIN_X_FREE_SPINS],
        ChallengeSubType.FIXEDSPIN => [SPIN_X_FREE_SPINS],
        _ => [SPIN_X_TIMES, COLLECT_X_SYMBOLS, GET_X_FIVE_OF_A_KIND, SPIN_X_FREE_SPINS],
    };
}
