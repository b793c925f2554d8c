namespace Brightwin;

/// <summary>Puts goals into words.</summary>
public static class SlotsDailyGoalsHelper
{
    public static string getTaskLocalization(GoalInfo goal) => string.Format(Localization.Localize(goal.identifier), ValueText(goal), MachineName(goal));

    public static string getButtonLocalization(GoalInfo goal) => goal.NamesMachine ? MachineName(goal) : Localization.Localize(goal.Kind.ButtonKey);

    static string ValueText(GoalInfo goal) => (goal.Kind.Measure, goal.currentGoalValue) switch
    {
        (GoalMeasure.Place, 1) => Ordinal.GetOrdinalFormat(1),
        (GoalMeasure.Place, var place) => $"{Ordinal.GetOrdinalFormat((int)place)} {Localization.Localize("or_better_lower")}",
        (GoalMeasure.Amount, var amount) when GameVariant.Current.useMetricDisplay => MetricSystem.Abbreviate(amount, maxValueWithoutAbbr: 1000),
        (_, var value) => value.ToString(Game.numberFormatInt),
    };

    static string MachineName(GoalInfo goal) => goal.NamesMachine ? LevelManager.getLevelDefinition(goal.machine, false)?.displayName ?? goal.machine : "";
}
