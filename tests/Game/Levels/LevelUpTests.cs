/*
 * Gains two levels in the machine scene, closes the game and opens another on the same folder,
 * which must know the level and its three bets. Credits stay at 600, because a gained level leaves
 * its reward pending instead of paying it at once.
 */
namespace Brightwin.Tests;

public sealed class LevelUpTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_level_gained_in_the_machine_scene_survives_a_restart_with_its_bets()
    {
        using (var game = new TestGame(folder).InLobby())
        {
            KSGWrapper.LoadLevel("Generic_Game");
            game.RunUntil(() => PlayerScore.Instance is not null, "the machine scene");
            for (var i = 0; i < 2; i++)
            {
                game.Player.experience += Economy.xpNeeded;
                PlayerScore.Instance!.CheckForLevelUp();
            }
            game.Step(2);
        }

        using var again = new TestGame(folder);
        Assert.Equal((3, 3, 600m), (again.Player.level, Economy.getBetCount(), again.Player.credits));
        Assert.Equal("Credit", Localization.instance!.CurrencySingular);
    }
}
