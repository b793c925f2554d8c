/*
 * Climbs the achievement ladder, either by completing tasks through ChallengeTracker or by
 * adopting a level from the server, and checks where the ladder then stands. The game is opened on
 * a temporary folder, so that a test can close it and open the next one on the same stored
 * progress.
 */
namespace Brightwin.Tests;

public sealed class AchievementTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    TestGame game;

    public AchievementTests() => game = new(folder);

    static AchievementLevelingManager Ladder => AchievementLevelingManager.Instance!;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Every_level_can_be_passed_without_a_house_prize_and_the_top_has_no_tasks()
    {
        for (var level = 0; level < 51; level++)
        {
            Assert.Equal(level, Ladder.CurrentLevelIndex);
            Assert.InRange(Ladder.GetDefinitionForIndex(level + 1).tasks.Count, 1, 4);
            Assert.DoesNotContain(Ladder.LevelInProgress.tasks, task => task.TaskType == ChallengeType.RecordHousePrizeLevel);
            // The list is fetched once for the whole loop. Completing its last task moves the
            // ladder up, after which LevelInProgress stands for the next level.
            foreach (var task in Ladder.LevelInProgress.tasks) ChallengeTracker.Instance.CompleteChallenge(task.taskId);
        }

        Assert.Equal((51, 51, "0/0"), (Ladder.CurrentLevelIndex, Ladder.LevelInProgressIndex, Ladder.GetProgress()));
    }

    [Fact]
    public void The_server_can_only_raise_the_level_and_not_beyond_the_ladder()
    {
        // The cases build on one another: 4 is held against 1 and -3, and 900 is cut down to 51,
        // the top.
        foreach (var (told, held) in new[] { (4, 4), (1, 4), (-3, 4), (900, 51) })
        {
            Ladder.AdoptLevel(told);
            Assert.Equal(held, Ladder.CurrentLevelIndex);
        }
    }

    [Fact]
    public void The_open_list_follows_a_level_that_the_server_knows()
    {
        game.InLobby();
        AchievementLevelUIHandler.ShowFlyout(FlyoutPoint.Lobby);
        game.Run(1);
        Ladder.AdoptLevel(4);
        game.Run(1);
        Assert.Equal(Ladder.GetLevelNameForIndex(5), Find.One<AchievementTaskList>()!.NextLevelName.text);
    }

    [Fact]
    public void A_task_that_the_tracker_has_lost_is_not_taken_for_done()
    {
        var (done, lost) = (Ladder.LevelInProgress.tasks[0], Ladder.LevelInProgress.tasks[1]);
        ChallengeTracker.Instance.CompleteChallenge(done.taskId);
        ChallengeTracker.Instance.removeChallenge(lost.taskId);
        game.Dispose();

        game = new(folder);
        // The first level has two tasks: the completed one was kept, and the lost one is open
        // again and can still be met by a win.
        Assert.Equal("1/2", Ladder.GetProgress());
        ChallengeTracker.Instance.Won(lost.TargetValue);
        Assert.Equal(1, Ladder.CurrentLevelIndex);
    }
}
