using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Puts goals into words.</summary>
public static partial class SlotsDailyGoalsHelper
{
    public static string getTaskLocalization(GoalInfo goal)
    {
        var key = TextKey(goal);
        var text = (goal.currentGoalValue == 1 ? Localization.TextOrNone(key + "_singular") : null) ?? Localization.Localize(key);
        return string.Format(text, ValueText(goal), MachineName(goal));
    }

    public static string getButtonLocalization(GoalInfo goal) => goal.NamesMachine ? MachineName(goal) : Localization.Localize(goal.Kind.ButtonKey);

    static string ValueText(GoalInfo goal) => (goal.Kind.Measure, goal.currentGoalValue) switch
    {
        (GoalMeasure.Place, 1) => Ordinal.GetOrdinalFormat(1),
        (GoalMeasure.Place, var place) => $"{Ordinal.GetOrdinalFormat((int)place)} {Localization.Localize("or_better_lower")}",
        (GoalMeasure.Amount, var amount) when GameVariant.Current.useMetricDisplay => MetricSystem.Abbreviate(amount, maxValueWithoutAbbr: 1000),
        (_, var level) when goal.Kind.Type == ChallengeType.RecordPlayerLevel => StoredText.Of(level),
        (_, var value) => value.ToString(Game.numberFormatInt),
    };

    // the social network takes a moment before a player can sign in
    static string TextKey(GoalInfo goal) =>
        goal.Kind.Type == ChallengeType.FacebookTask && !FacebookPlugin.TaskAvailable(FBTasks.TASK_LOGIN) ? "goal_facebook_loading" : goal.identifier;

    static string MachineName(GoalInfo goal) => goal.NamesMachine ? getMachineDisplayName(goal.machine) : "";

    /// <summary>A machine without a name is called by its key, in single words.</summary>
    static string getMachineDisplayName(string machine) =>
        LevelManager.getLevelDefinition(machine, false)?.displayName is { Length: > 0 } name ? name : CapitalWithinWord().Replace(machine, " $1");

    [GeneratedRegex(@"(\B[A-Z])")]
    private static partial Regex CapitalWithinWord();
}
