/*
 * Starts a whole game, lets it walk from its first scene into the lobby, and checks that the
 * loading windows are gone and the log has no warnings.
 */
namespace Brightwin.Tests;

public sealed class StartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("brightwin-test-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_game_leads_from_its_first_scene_into_the_lobby()
    {
        using var game = new TestGame();
        // InLobby is already true here, so the arrival is proved below by finding a PlainLobby.
        Assert.Equal(("Generic_Bootstrap", true), (GameLevelLoadLogic.LoadedLevel, GameLevelLoadLogic.InLobby));

        game.InLobby();

        Assert.True(MainSceneLoaderWindow.hasLoadedMainMenuOnce);
        Assert.Null(Find.One<BootScreen>());
        Assert.Null(Find.One<MainSceneLoaderWindow>());
        Assert.NotNull(Find.One<PlainLobby>());
        Assert.Equal("600", Find.One<PlainLobby>()!.credits.text);
        Assert.Empty(Log.Lines.Where(l => l.Kind >= LogKind.Warning).Select(l => l.Text));
    }
}
