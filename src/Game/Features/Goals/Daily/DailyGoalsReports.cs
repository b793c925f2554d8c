/*
 * Gathers the facts that analytics receive about daily goals. Describe only builds a dictionary
 * for its caller, while TrackLapsedGoals also sends its event. Both read live state: Describe
 * needs the balance and claim from before the payment, TrackLapsedGoals the day before new goals
 * replace the old.
 */
namespace Brightwin;

/// <summary>What the analytics learn of the daily goals.</summary>
static class DailyGoalsReports
{
    /// <summary>What is told of a reward once it is paid; the payment clears the claim.</summary>
    public static Dictionary<string, object?> Describe(GoalClaim claim)
    {
        var facts = new Dictionary<string, object?>
        {
            ["Previous Balance"] = App.Player.credits,
            ["Amount Collected"] = claim.FinalReward,
            ["timestamp"] = StoredText.Of(Time.UtcNow),
            ["Source"] = DailyGoalsManager.Source,
            ["current_level"] = App.Player.level,
            ["vip_level"] = VipHandler.GetVIPLevel(),
            ["Tier"] = claim.tier,
        };
        if (claim.isVideoWatched) facts["Base Reward"] = claim.reward;
        facts["Rewarded Ad Daily Goals Bonus"] = claim.FinalReward - claim.reward;
        facts["Mission"] = claim.mission;
        return facts;
    }

    public static void TrackLapsedGoals(GoalDay day)
    {
        var facts = new Dictionary<string, object?> { ["TimeStart"] = StoredText.Of(day.timeExpired) };

        foreach (var (position, goal) in day.currentGoals.Index())
        {
            // A goal whose turn has not come has no task and is left out; the others keep their
            // position's number.
            if (goal.Task is not { } task) continue;
            facts[$"Task {position + 1} Type"] = task.subject.ToString();
            facts[$"Task {position + 1} Status"] = Status(task.progress, task.target);
            // Counting goals keep their value in target, with param 0; the others have target 1
            // and the value in param. So 20 spins give 20, and a bet of 5000 gives 5000.
            facts[$"Task {position + 1} Target"] = StoredText.Told(Math.Max(task.target, task.param));
        }

        // The names must follow the order of DailyGoalTier, as the index is cast to it.
        foreach (var (tier, name) in new[] { "Bronze", "Silver", "Gold" }.Index())
            facts[name + " Group Status"] = Status(day.completedGoals((DailyGoalTier)tier), GoalDay.NUM_GOALS_IN_GROUP);
        TrackerManager.Instance.track("DailyGoalsTurnover", facts);
    }

    static string Status(decimal progress, decimal target) => progress <= 0 ? "unstarted" : progress < target ? "some progress" : "finished";
}
