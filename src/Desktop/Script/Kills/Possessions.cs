using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>What a player would miss at his next start: his <see cref="Holdings"/>, and how far he has come, each with its name.</summary>
static class Possessions
{
    /// <summary>Whatever a player works on over several spins has its word here.</summary>
    public static string[] Now() =>
    [
        .. Holdings.Now().ToString().Split(' '),
        $"experience={Holdings.Text(App.Player.experience)}",
        $"club-points={ClubManager.Instance.userClubInfo?.userMemberInfo?.contribution}",
        $"waiting-spins={SlotsEngine.Instance.BonusSpinsToCome + App.Player.AdsSpins}",
        $"tournament-scores={Holdings.Text(SimTournamentManager.Instance?.getTournamentList().Sum(one => one.playerScore) ?? 0)}",
        $"mission={FtuxMissionStatus.Current.MissionIndex}",
        $"daily-goal={DailyGoalsManager.Instance.Day?.GoalInPlay?.tier}",
        .. Tasks,
        $"open-orders={StandIn.Of<BillingStandIn>().OpenOrders}",
    ];

    /// <summary>Those of daily goals, missions and achievements.</summary>
    static IEnumerable<string> Tasks => ChallengeTracker.Instance.Tasks.Select(task => $"{task.subject}-{task.target:0}={Holdings.Text(task.progress)}");
}
