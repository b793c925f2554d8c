namespace Brightwin.Tests;

/// <summary>The back key is for what the player saw as he pressed it, not for what has come or gone until he let go.</summary>
public sealed class BackKeyMeantTests : PlayedGame
{
    [Fact]
    public void The_back_key_closes_and_leaves_nothing_that_it_wasnt_meant_for()
    {
        Play("wait OnLobbyLoadingComplete 20", "enter Knight");

        Escape(meanwhile: "open SettingsWindow");
        Play("expect SettingsWindow.Running == true");

        Escape(meanwhile: "click CloseButton");
        Play("expect SettingsWindow.Running != true", "sleep 2", "expect GameLevelLoadLogic.InGame == true");

        Escape(meanwhile: "sleep 0.1");
        Play("wait OnCurrentSceneDetected");
        Assert.True(GameLevelLoadLogic.InLobby);
    }

    void Escape(string meanwhile)
    {
        run.Host.World.Input.Add(new(InputKind.KeyPressed, Code: Keys.Escape));
        run.Host.Step();
        Play(meanwhile);
        run.Host.World.Input.Add(new(InputKind.KeyReleased, Code: Keys.Escape));
        run.Host.Step();
        Play("sleep 0.5");
    }
}
