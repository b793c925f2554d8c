namespace Brightwin;

/// <summary>The reward that the player has asked for and not yet got. It outlasts the day of its goal, a video and a restart.</summary>
public sealed class GoalClaim : StoredRecord<GoalClaim>
{
    /// <summary>Before any doubling; 0 = nothing is claimed.</summary>
    [Stored("dg_claim_reward")] public decimal reward;

    /// <summary>No id is given twice, so it tells goal and day.</summary>
    [Stored("dg_claim_task")] public int challengeId;

    [Stored("dg_claim_doubled")] public bool isVideoWatched;
    [Stored("dg_claim_tier")] public string tier = "";
    [Stored("dg_claim_mission")] public string mission = "";

    public decimal FinalReward => isVideoWatched ? 2 * reward : reward;

    /// <summary>Claims the reward of the goal in play, unless an earlier claim is still open.</summary>
    public void Open(GoalDay day)
    {
        if (reward > 0 || day.GoalInPlay is not { completed: true } goal) return;
        (reward, challengeId, isVideoWatched) = (goal.currentReward, goal.challengeId, false);
        tier = day.CurrentTier.ToString().ToLowerInvariant();
        mission = goal.Kind.Type == ChallengeType.PaidSpins ? "Spin" : goal.Kind.Type.ToString();
        Save();
    }

    public bool IsOf(GoalDay day) => day.GoalInPlay is { completed: true } goal && goal.challengeId == challengeId;
}
