/*
 * Reckons what a challenge asks of each of its machines, and what a finished spin adds to such a
 * task. SetGoalWithEcon draws a single target for the whole challenge, looks up each machine's
 * figures and turns the target into a goal by the machine's goalType, which has to be set before
 * the call. AsksTooMuch runs the same reckoning again to judge goals that are already stored.
 * AdventureMeasuring counts its sampled spins with GetTaskProgress too, so a change to what counts
 * there also shifts the figures that goals are scaled by.
 */
using System.Text;
using static System.FormattableString;
using static Brightwin.AdventureModeEconomy;
using static Brightwin.AdventureModeEconomy.ChallengeGoalType;
using MathTable = System.Collections.Generic.IReadOnlyDictionary<Brightwin.MachineType, Brightwin.AdventureMathTypeData>;

namespace Brightwin;

/// <summary>Turns the target of a challenge into a goal on each machine, and a spin into progress towards it.</summary>
public static class AdventureGoals
{
    const decimal Million = 1_000_000;

    /// <summary>Draws one target near the base and scales it to each machine. The answer tells staff how it was reckoned.</summary>
    public static string SetGoalWithEcon(this AdventureChallenge challenge, float baseTarget, MathTable table)
    {
        // With a range of 0 the target is exactly the base, so free time and fixed spins don't
        // vary. SPIN, SPIN1 and SPIN2 share the last case.
        var (range, kind) = challenge.subType switch
        {
            ChallengeSubType.DRAIN => (randomDrainRange, "DrainVar"),
            ChallengeSubType.SOURCE => (0, "Source Goal"),
            ChallengeSubType.FIXEDSPIN => (0, "SpinVar"),
            _ => (randomSpinRange, "SpinVar"),
        };
        // Drawn once, before the loop, so that all machines of the challenge share one target. A
        // spin base of 40 with a range of 0.15 gives 34 to 46.
        var target = (decimal)baseTarget * (decimal)(1 + Chance.Range(-range, range));
        var trace = new StringBuilder();
        if (challenge.subType != ChallengeSubType.SOURCE) trace.Append(Invariant($"{kind}: {baseTarget}\nRandomized "));
        trace.Append(Invariant($"{kind}: {target}\n"));

        foreach (var (index, machine) in challenge.machines.Index())
        {
            var (type, figures) = FiguresOf(machine, table);
            // A task without a kind is only logged; it still gets the bare target as its goal.
            if (machine.goalType == NONE) KSGLogger.LogError("challengeGoalType not defined");
            machine.goal = GoalOf(machine, target, figures);
            trace.Append(Invariant($"\nMachine {index + 1}: \nname: {machine.name}\nmathType: {type}\ngoalType: {machine.goalType} {machine.symbol}\n"));
            trace.Append(Invariant($"{Formula(machine, target, figures)}Final (rounded) Goal: {machine.goal}\n"));
        }
        return trace.ToString();
    }

    /// <summary>Its goals were drawn when challenges asked for more than any draw near this base would today.</summary>
    public static bool AsksTooMuch(this AdventureChallenge challenge, float baseTarget, MathTable table)
    {
        // The wider drain range serves all kinds here, so a goal drawn from this base with these
        // figures can't exceed the limit. A spin base of 40 is judged by 50, though a draw reaches
        // only 46.
        var highest = (decimal)baseTarget * (decimal)(1 + randomDrainRange);
        return Array.Exists(challenge.machines, machine => machine.goal > GoalOf(machine, highest, FiguresOf(machine, table).Figures));
    }

    /// <summary>Whole numbers from 1, and fives from 10 on.</summary>
    public static decimal SpeicalRoundSpinGoal(decimal goal) => RoundTo(goal < 10 ? 1 : 5, goal);

    /// <summary>
    /// Whole millions and at least one: 2,500,000 becomes 3,000,000, and 300,000 becomes 1,000,000.
    /// </summary>
    public static decimal SpecialRoundDrainGoal(decimal goal) => RoundTo(Million, goal);

    /// <summary>What the spin that has just ended adds to a task.</summary>
    public static decimal GetTaskProgress(SlotMachine machine, ChallengeGoalType goalType, string symbol = "") => goalType switch
    {
        SPIN_X_TIMES => 1,
        COLLECT_X_SYMBOLS => machine.GetResultsSymbolCount(symbol),
        COLLECT_X_WINNING_SYMBOLS => machine.GetWinningSymbolCount(symbol),
        GET_X_FIVE_OF_A_KIND => machine.fullWinningLines.Count,
        SPIN_X_FREE_SPINS when machine.respinsCountAsFree == RespinCounting.Everywhere => machine.spinType == SpinType.RESPIN ? 1 : 0,
        SPIN_X_FREE_SPINS => machine.freespinsGained,
        WIN_X => machine.finalCreditPayout,
        WIN_X_DURING_FREE_SPINS when machine.spinType != SpinType.NORMAL && !machine.HasWonSpins => machine.totalFreespinPayout,
        _ => 0,
    };

    /// <summary>
    /// Repeats the factors of GoalOf as text for the trace, so a change to one has to be made in
    /// both. The credit formulas leave out the multiplication by CreditPacks.First.
    /// </summary>
    static string Formula(AdventureChallenge.AdventureMachine machine, decimal target, AdventureMathTypeData figures) => machine.goalType switch
    {
        SPIN_X_TIMES => Invariant($"formula: Randomized SpinVar {target}\n"),
        COLLECT_X_SYMBOLS or COLLECT_X_WINNING_SYMBOLS =>
            Invariant($"formula: Randomized SpinVar {target} * SymbolOccurrenceOf {machine.symbol}: {figures.GetSymbolOccurrence(machine.symbol)}\n"),
        GET_X_FIVE_OF_A_KIND => Invariant($"formula: Randomized SpinVar {target} * fiveOfAKind per spin {figures.fiveOfAKindChance}\n"),
        SPIN_X_FREE_SPINS => Invariant($"formula: Randomized SpinVar {target} * triggerFreeSpins: {figures.triggerFreeSpins} * freeSpinQty {figures.freeSpinQty}\n"),
        WIN_X => Invariant($"formula: Randomized DrainVar {target} * normalRTP {figures.normalRTP} / (1 - normalRTP) {1 - figures.normalRTP}\n"),
        WIN_X_DURING_FREE_SPINS => Invariant($"formula: Randomized DrainVar {target} * freeSpinRTP {figures.freeSpinRTP} / (1 - normalRTP) {1 - figures.normalRTP}\n"),
        FREE_TIME => Invariant($"formula: Source Goal {target}\n"),
        _ => "",
    };

    /// <summary>A machine that hasn't been measured counts as an average one.</summary>
    static (MachineType? Type, AdventureMathTypeData Figures) FiguresOf(AdventureChallenge.AdventureMachine machine, MathTable table)
    {
        // Without a level definition the type is null, and the defaults of AdventureMathTypeData
        // apply. Their symbol chances are 0, so a task to collect symbols then gets the smallest
        // goal, 1.
        var type = LevelManager.getLevelDefinition(machine.name, false)?.machineType;
        return (type, (type is { } known ? table.GetValueOrDefault(known) : null) ?? new());
    }

    /// <summary>A target of credits is what the player may expect to lose meanwhile.</summary>
    static decimal GoalOf(AdventureChallenge.AdventureMachine machine, decimal target, AdventureMathTypeData figures)
    {
        // At a normalRTP of 0.95 a player who loses 1 credit has been paid 0.95 / 0.05 = 19 on the
        // way, and at a freeSpinRTP of 0.3 free spins paid 0.3 / 0.05 = 6 of them. normalRTP has
        // to stay below 1, since dividing a decimal by zero throws.
        var factor = machine.goalType switch
        {
            COLLECT_X_SYMBOLS or COLLECT_X_WINNING_SYMBOLS => (decimal)figures.GetSymbolOccurrence(machine.symbol),
            GET_X_FIVE_OF_A_KIND => (decimal)figures.fiveOfAKindChance,
            SPIN_X_FREE_SPINS => (decimal)figures.triggerFreeSpins * figures.freeSpinQty,
            WIN_X => (decimal)figures.normalRTP / (1 - (decimal)figures.normalRTP),
            WIN_X_DURING_FREE_SPINS => (decimal)figures.freeSpinRTP / (1 - (decimal)figures.normalRTP),
            _ => 1,
        };
        // Credit targets are counted in first credit packs, hence the multiplication by
        // CreditPacks.First. Seconds of free time stay unrounded.
        return machine.goalType switch
        {
            NONE or FREE_TIME => target,
            WIN_X or WIN_X_DURING_FREE_SPINS => SpecialRoundDrainGoal(target * factor * CreditPacks.First),
            _ => SpeicalRoundSpinGoal(target * factor),
        };
    }

    /// <summary>
    /// Halves go up: 12.5 in steps of 5 is 2.5 steps, so 3, which gives 15. The lower bound of one
    /// step keeps a tiny or zero product from becoming a goal of 0.
    /// </summary>
    static decimal RoundTo(decimal step, decimal value) => step * Math.Max(Math.Round(value / step, MidpointRounding.AwayFromZero), 1);
}
