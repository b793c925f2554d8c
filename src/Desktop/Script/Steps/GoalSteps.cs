/*
 * Ends the goal in play by passing its challenge id to the challenge tracker, or returns a message
 * when no uncompleted goal exists.
 */
namespace Brightwin.Desktop;

/// <summary>Steps for missions, daily goals and achievement levels.</summary>
static class GoalSteps
{
    [Step("complete-goal", "completes the daily goal in play, whatever it asks for")]
    static string? CompleteGoal(DriveRun run, string rest)
    {
        if (DailyGoalsManager.Instance.Day?.GoalInPlay is not { completed: false } goal) return "no goal is in play";
        ChallengeTracker.Instance.CompleteChallenge(goal.challengeId);
        return null;
    }
}
