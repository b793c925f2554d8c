/*
 * Checks where the back key and the back action lead, and that leaving the game keeps the player's
 * progress. Keys and clicks go through a TestGame, while steps back are posted to the
 * NotificationCenter and followed by way of the NavigationTracker, whose Screens list the visited
 * places, newest first. The tests of saving dispose one game and start another on the same folder,
 * so the second reads what the first wrote.
 */
namespace Brightwin.Tests;

public sealed class BackKeyTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    static bool IsQuestionOpen => Find.One<QuitConfirmPopup>() != null;

    [Fact]
    public void The_back_key_asks_before_leaving_and_the_player_is_saved()
    {
        using (var game = new TestGame(folder).InLobby())
        {
            game.Key(Keys.Escape);
            game.RunUntil(() => IsQuestionOpen, "the question");

            // while it is open, the key does nothing
            game.Key(Keys.Escape);
            Assert.True(IsQuestionOpen);

            game.Click("StayButton");
            game.RunUntil(() => !IsQuestionOpen, "the end of the question");
            Assert.False(game.World.QuitAsked);

            // No save is asked for here, so the 600 + 1234 = 1834 after the restart shows that the
            // credits were saved on the way out.
            game.Player.AddCredits(1234, "Reel");
            game.Key(Keys.Escape);
            game.RunUntil(() => IsQuestionOpen, "the question");
            game.Click("LeaveButton");
            Assert.True(game.World.QuitAsked);
        }

        using var again = new TestGame(folder);
        Assert.Equal(1834, again.Player.credits);
    }

    [Fact]
    public void Closing_the_window_saves_what_no_one_has_saved()
    {
        // Disposing the game stands for closing the window. It follows directly on the gain of 50,
        // so the save has to happen during the closing itself.
        using (var game = new TestGame(folder).InLobby()) game.Player.AddCredits(50, "Reel");

        using var again = new TestGame(folder);
        Assert.Equal(650, again.Player.credits);
        Assert.NotEqual("unknown", again.Player.Properties.LastSeenDateString);
    }

    [Fact]
    public void In_a_machine_the_back_key_leads_to_the_lobby()
    {
        using var game = new TestGame().InLobby();
        KSGWrapper.LoadLevel("Generic_Game");
        game.Step(3);

        // In a machine the key must load the lobby, where in the lobby it would open the question
        // about leaving.
        game.Key(Keys.Escape);

        game.RunUntil(() => GameLevelLoadLogic.InLobby, "the lobby");
    }

    [Fact]
    public void Steps_back_lead_to_the_machine_before_and_then_to_the_lobby()
    {
        using var game = new TestGame().InLobby();
        game.TapMachine("Knight");
        game.WaitFor(Game.SCENE_LOADED);
        MachineStateManager_03.LaunchMachineFromAnyScene("Age1");
        game.WaitFor(Game.SCENE_LOADED);
        // the way back from a page ends in the machine below it, however often
        for (var page = 0; page < 2; page++)
        {
            NavigationTracker.Instance!.AddScreen(ScreenType.Profile, "1", ProfileTab.Profile);
            NotificationCenter.Post(NavigationTracker.OnExecuteBackAction);
            NotificationCenter.Post("OnClosePlayerProfile");
        }
        // Age1 was launched from within Knight, so Knight lies below it. The lobby has no entry of
        // its own, and the two profile pages are gone again.
        Assert.Equal(["Age1", "Knight"], NavigationTracker.Instance!.Screens.Select(s => s.data));

        NotificationCenter.Post(NavigationTracker.OnExecuteBackAction);
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Equal(("Knight", false), (SlotMachine.Current.levelName, NavigationTracker.isLoadingScene));

        // The step back from Knight, the last machine in the history, already leads to the lobby,
        // and BackToLobby asks for it again before it has loaded. Were it loaded twice, the lobby
        // found below would be replaced, which the check of Destroyed would catch.
        NotificationCenter.Post(NavigationTracker.OnExecuteBackAction);
        NavigationTracker.Instance!.BackToLobby();
        game.WaitFor(Game.SCENE_LOADED);
        Assert.True(GameLevelLoadLogic.InLobby);
        var lobby = MachineStateManager_03.Instance!;
        game.Run(1);
        Assert.False(lobby.Destroyed);
    }

    [Fact]
    public void The_history_holds_each_place_once_and_can_forget_profiles()
    {
        using var game = new TestGame();
        var tracker = NavigationTracker.Instance!;
        tracker.AddScreen(ScreenType.GameScene, "X", ProfileTab.Profile);
        tracker.AddScreen(ScreenType.Profile, "1", ProfileTab.Profile);
        Assert.Equal(2, tracker.Screens.Count());
        // The same profile on another tab is no new place, so the count stays at 2. Without the
        // profile, Y and X remain, newest first.
        tracker.AddScreen(ScreenType.Profile, "1", ProfileTab.Friends);
        Assert.Equal(2, tracker.Screens.Count());
        tracker.AddScreen(ScreenType.GameScene, "Y", ProfileTab.Profile);

        tracker.ClearProfileScreen();

        Assert.Equal(["Y", "X"], tracker.Screens.Select(s => s.data));
    }
}
