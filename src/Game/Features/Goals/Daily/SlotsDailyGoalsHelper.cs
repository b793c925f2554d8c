using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Puts goals into words.</summary>
public static partial class SlotsDailyGoalsHelper
{
    const string StillLoading = "goal_facebook_loading";

    public static string getTaskLocalization(GoalInfo goal)
    {
        var key = TextKey(goal);
        var text = (goal.currentGoalValue == 1 ? Localization.TextOrNone(key + "_singular") : null) ?? Localization.Localize(key);
        return string.Format(text, ValueText(goal), MachineName(goal));
    }

    public static string getButtonLocalization(GoalInfo goal) => goal.NamesMachine ? MachineName(goal) : Localization.Localize(goal.Kind.ButtonKey);

    /// <summary>It can't be put into words yet.</summary>
    public static bool IsStillLoading(GoalInfo goal) => TextKey(goal) == StillLoading;

    static string ValueText(GoalInfo goal) => (goal.Kind.Measure, goal.currentGoalValue) switch
    {
        (GoalMeasure.Place, 1) => Ordinal.GetOrdinalFormat(1),
        (GoalMeasure.Place, var place) => $"{Ordinal.GetOrdinalFormat((int)place)} {Localization.Localize("or_better_lower")}",
        (GoalMeasure.Amount, var amount) when GameVariant.Current.useMetricDisplay => MetricSystem.Abbreviate(amount, maxValueWithoutAbbr: 1000),
        (_, var level) when goal.Kind.Type == ChallengeType.RecordPlayerLevel => StoredText.Of(level),
        (_, var value) => value.InFull(),
    };

    /// <summary>The social network takes a moment before a player can sign in. What he was asked for then stands, also when he has done it.</summary>
    static string TextKey(GoalInfo goal)
    {
        if (goal.Kind.Type != ChallengeType.FacebookTask) return goal.identifier;
        if (goal.localization == "" && FacebookPlugin.TaskAvailable(FBTasks.TASK_LOGIN)) goal.localization = "goal_facebook_connect";
        return goal.localization == "" ? StillLoading : goal.localization;
    }

    static string MachineName(GoalInfo goal) => goal.NamesMachine ? getMachineDisplayName(goal.machine) : "";

    /// <summary>A machine without a name is called by its key, in single words.</summary>
    static string getMachineDisplayName(string machine)
    {
        var level = LevelManager.getLevelDefinition(machine, false);
        if (level is null) Log.Warn($"SlotsDailyGoalsHelper.getMachineDisplayName() - Couldn't find level {machine}. Returning best default name we can regex.");
        return level?.displayName is { Length: > 0 } name ? name : CapitalWithinWord().Replace(machine, " $1");
    }

    [GeneratedRegex(@"(\B[A-Z])")]
    private static partial Regex CapitalWithinWord();
}
