/*
 * Follows the start of the game into the lobby under different conditions: a returning player, the
 * question for consent, a slow part, a second app, a new experience curve and a server that
 * misbehaves. TestGame.InLobby drives the game until the lobby stands, so a test sets up its
 * condition before that call and checks the outcome after it. Where kept data matters, two games
 * use one folder, and the first is disposed before the second starts.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class StartTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_game_leads_from_its_first_scene_into_the_lobby()
    {
        using var game = new TestGame();
        // GameLevelLoadLogic.InLobby is true in the first scene already and so doesn't tell
        // whether the lobby has loaded. The checks below use hasLoadedMainMenuOnce and the absence
        // of the boot screen and the loader for that.
        Assert.Equal(("Generic_Bootstrap", true), (GameLevelLoadLogic.LoadedLevel, GameLevelLoadLogic.InLobby));

        game.InLobby();

        Assert.True(MainSceneLoaderWindow.hasLoadedMainMenuOnce);
        Assert.Null(Find.One<BootScreen>());
        Assert.Null(Find.One<MainSceneLoaderWindow>());
        Assert.Equal(LevelManager.Instance!.EasyMachines.Count, MachineStateManager_03.Instance!.MachineButtons.Count);
        Assert.Equal("600", Find.One<CurrencyStatView>()!.tickUpLabel.Get<Label>()!.text);
        Assert.Empty(game.Troubles);
    }

    [Fact]
    public void A_returning_player_who_leaves_the_wheel_unspun_comes_to_the_lobby()
    {
        // The spins are set once the lobby stands, and disposing the game must save them for the
        // next start.
        using (var first = new TestGame(folder).InLobby()) BonusWheelRecord.Current.wheel_spins = 2;

        using var game = new TestGame(folder);
        Assert.False(LoginManager.firstSession);
        Assert.Equal(2, BonusWheelRecord.Current.wheel_spins);

        game.InLobby();
    }

    [Fact]
    public void No_coins_lie_over_the_question_for_consent()
    {
        using var game = new TestGame(country: "DE");
        game.RunUntil(() => Find.One<GdprPopup>() != null, "the question");
        Assert.Null(Find.One<LoadingCoins>());

        Find.One<GdprPopup>()!.Object.Send("OnGdprContinueClicked");
        game.RunUntil(() => Find.One<LoadingCoins>() != null, "the coins");
        // Two different coins are tapped. Their credits may arrive late, so the test waits for 600
        // plus twice the lowest ladder bet instead of comparing at once.
        Find.One<LoadingCoins>()!.Send("Tap", 0);
        Find.One<LoadingCoins>()!.Send("Tap", 1);
        game.InLobby();
        game.RunUntil(() => game.Player.credits == 600 + 2 * Economy.lowestLadderBet, "the tapped credits");
    }

    [Fact]
    public void The_loader_waits_for_all_that_the_lobby_sets_up()
    {
        using var game = new TestGame();
        var slow = new SlowPart();
        // It has to be added before the lobby is reached, so that the loader counts it. While it
        // is incomplete the loader must stay, even after a long run, with its slider at 0.75 or
        // more; setting IsComplete lets the start go on.
        StaticSceneLoadProgress.AddInitComponent(slow);

        game.RunUntil(() => StaticSceneLoadProgress.GetProgress() > 0.6f, "the rest of the lobby");
        game.Run(10);
        Assert.False(MainSceneLoaderWindow.hasLoadedMainMenuOnce);
        Assert.True(Find.One<MainSceneLoaderWindow>()!.slider.value >= 0.75f);

        slow.IsComplete = true;
        game.InLobby();
    }

    sealed class SlowPart : SceneInitComponent
    {
        public bool IsComplete { get; set; }
    }

    [Fact]
    public void A_second_app_goes_and_starts_nothing()
    {
        using var game = new TestGame();
        var app = App.ObjectContainer;

        // The copy brings a second app into the running game. It must be destroyed within two
        // steps and leave App.ObjectContainer at the first one.
        var second = Resources.Load<Template>("SlotsApp_Brightwin")!.Copy();
        game.Step(2);

        Assert.True(second.Destroyed);
        Assert.Same(app, App.ObjectContainer);
        Assert.Single(Find.All<SlotsApp>());
    }

    /// <summary>The second curve lifts a player who has played on the first.</summary>
    [Theory]
    [InlineData(1, 1, 600)]
    [InlineData(7, 8, 410_600)]
    public void The_server_may_change_the_experience_curve(int level, int levelAfter, int creditsAfter)
    {
        using var game = new TestGame();
        game.Player.level = level;
        game.Player.experience = 5;
        var ready = 0;
        App.DataReady.Add(() => ready++);
        Prefs.SetString("gameplay", """{"lvl_c": 2}""");

        // The reply comes twice, but the step from level 7 to 8 may pay only once: 600 + 410,000 =
        // 410,600. DataReady, in contrast, has been raised twice by the end.
        NotificationCenter.Post(ServerHandler.ONSERVERRESPONDED);
        NotificationCenter.Post(ServerHandler.ONSERVERRESPONDED);

        Assert.Equal((2, levelAfter, creditsAfter), (Economy.LevelCurveEcon, game.Player.level, game.Player.credits));
        game.Run(0.6f);
        Assert.Equal((2, creditsAfter.ToString()), (ready, Prefs.GetString("player_credits")));
    }

    [Theory]
    [InlineData(ServerMood.Normal, true)]
    [InlineData(ServerMood.Slow, false)]
    [InlineData(ServerMood.Failing, false)]
    [InlineData(ServerMood.Garbage, false)]
    public void Whatever_the_server_does_the_game_begins(ServerMood mood, bool registered)
    {
        // With an endless delay a slow server gives no answer while the test runs. WaitsForServer
        // is therefore off in that case, or the test could wait without end.
        using var server = new GameServer { Mood = mood, Delay = Timeout.InfiniteTimeSpan };
        using var game = new TestGame(folder, server.Address) { WaitsForServer = mood != ServerMood.Slow };

        game.InLobby();

        // Only the normal server registers the player. In the other moods the game goes on with
        // the unregistered id and the starting 600 credits, and logs no exception.
        Assert.Equal(registered, game.Player.id != Player.Unregistered);
        Assert.Equal(600, game.Player.credits);
        Assert.DoesNotContain(Log.Lines, l => l.Kind == LogKind.Exception);
    }
}
