/*
 * Checks that credits given up for a replay return after the game was closed in the middle of it,
 * using games that share one folder.
 */
namespace Brightwin.Tests;

public sealed class ReplayedRoundTests
{
    [Fact]
    public void What_was_given_up_for_a_replay_comes_back_once_when_that_was_cut_short()
    {
        using var folder = new TemporaryFolder();
        using (var game = new TestGame(folder))
        {
            game.Player.SetCredits(900);
            ReplayedRound.Current.GiveUp(700);
            Assert.Equal(200, game.Player.credits);
        }
        // The first start brings back 200 + 700 = 900; the second proves that the 700 isn't paid
        // again.
        for (var start = 0; start < 2; start++)
        {
            using var game = new TestGame(folder);
            game.Step(5);
            Assert.Equal(900, game.Player.credits);
        }
    }
}
