/*
 * Checks how scene names are resolved, how the overlay covers a change and what hangs on the scene
 * that is loaded. GameLevelLoadLogic keeps the current and the last name in static members, which
 * the tests read or set themselves. Tests of the whole flow use a TestGame and step it; the others
 * need only a World.
 */
namespace Brightwin.Tests;

public sealed class SceneFlowTests
{
    /// <summary>
    /// A name with another prefix leads to the generic scene of the same kind, and an unknown one
    /// to the main menu.
    /// </summary>
    [Theory]
    [InlineData("Generic_Game", "Generic_Game")]
    [InlineData("Brightwin_Game", "Generic_Game")]
    [InlineData("Brightwin_MainMenu", "Generic_MainMenu")]
    [InlineData("NoSuchScene", "Generic_MainMenu")]
    public void Any_name_leads_somewhere(string asked, string scene)
    {
        using var game = new TestGame();

        KSGWrapper.LoadLevel(asked);
        // The names change as soon as the load is asked for, while the world follows only with the
        // next step.
        Assert.Equal((scene, "Generic_Bootstrap"), (GameLevelLoadLogic.LoadedLevel, GameLevelLoadLogic.LastLoadedLevel));

        game.Step();
        Assert.Equal(scene, game.World.Scenes.Current);
        game.Step();
        Assert.Contains($"Generic_Bootstrap -> {scene}, ", LoadTimer.Instance.GetLoadTimeInfo());
    }

    [Fact]
    public void A_scene_changes_under_its_overlay_and_back()
    {
        using var game = new TestGame().InLobby();
        game.RunUntil(() => TransitionUI.Instance != null, "overlay");
        var overlay = TransitionUI.Instance!;

        game.TapMachine("Knight");
        game.Step(3);
        // The overlay already covers everything while the lobby is still loaded, so the change
        // beneath is never seen.
        Assert.True(overlay.IsActivated && overlay.menuToGameTransition.Active && overlay.camera.Running);
        Assert.True(GameLevelLoadLogic.InLobby);

        game.WaitFor(Game.SCENE_LOADED);
        Assert.True(GameLevelLoadLogic.InGame);
        Assert.True(overlay.menuToGameTransition.Active);
        // When the scene is there the overlay is released, but its transition plays on and keeps
        // its camera until it ends.
        Assert.False(overlay.IsActivated);

        game.RunUntil(() => !overlay.menuToGameTransition.Active, "end of the transition");
        Assert.False(overlay.camera.Running);

        NavigationTracker.Instance!.BackToLobby();
        // The same overlay object is used for the way back, so it has to survive both scene
        // changes.
        Assert.True(overlay.gameToMenuTransition.Active);
        game.RunUntil(() => GameLevelLoadLogic.InLobby && !overlay.gameToMenuTransition.Active, "the lobby");
        Assert.NotNull(MachineStateManager_03.Instance);
        Assert.Null(Find.One<MainSceneLoaderWindow>());
        Assert.Empty(game.Troubles);
    }

    [Fact]
    public void Nothing_spins_behind_the_scenes_that_lie_over_the_game()
    {
        using var world = new World();
        bool Held(string target)
        {
            GameLevelLoadLogic.Execute(target);
            GameLevelLoadLogic.ExecuteAfter(target);
            return SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY);
        }

        // The calls run in this order and build on each other: two overlay scenes follow directly,
        // then the main menu lifts the hold. The count must end at 0, so the second scene may not
        // leave an overlay behind.
        Assert.Equal([true, true, false, false], new[] { "ClubsScene", "ScrapbookScene", "Generic_MainMenu", "Leagues_Scene" }.Select(Held));
        Assert.Equal(0, SlotsEngine.Instance.GetOverlayCount());
    }

    /// <summary>
    /// The current scene is also recognised by a longer name, such as a game with an addition,
    /// while the previous one is not. Upper and lower case matter for both.
    /// </summary>
    [Theory]
    [InlineData("Generic_Bootstrap", Game.GameScenes.mainMenu, Game.GameScenes.mainMenu)]
    [InlineData("Leagues_Scene", Game.GameScenes.clubs, Game.GameScenes.clubs)]
    [InlineData("Generic_Game_BrightwinJackpot", Game.GameScenes.game, Game.GameScenes.unknown)]
    [InlineData("generic_game", Game.GameScenes.unknown, Game.GameScenes.unknown)]
    [InlineData("", Game.GameScenes.unknown, Game.GameScenes.unknown)]
    public void Scenes_belong_to_groups(string scene, Game.GameScenes now, Game.GameScenes before)
    {
        using var world = new World();
        (GameLevelLoadLogic.LoadedLevel, GameLevelLoadLogic.LastLoadedLevel) = (scene, scene);

        Assert.Equal((now, before), (GameLevelLoadLogic.GetCurrentLoadedScene(), GameLevelLoadLogic.GetPreviousLoadedScene()));
    }

    [Theory]
    [InlineData(59, true)]
    [InlineData(61, false)]
    public void A_promotion_opens_a_machine_for_sixty_days(int daysAgo, bool open)
    {
        using var world = new World();
        Prefs.SetString("promo_unlocked_scenes", Json.Serialize(new Dictionary<string, object?> { ["Knight"] = StoredText.Of(DateTimeCheat.UtcNow.AddDays(-daysAgo)) }));

        Assert.Equal((open, false), (ShowSceneManager.IsTemporaryUnlockScene("Knight"), ShowSceneManager.IsTemporaryUnlockScene("Panda")));
        // Asking also tidies up: after 61 days the entry is gone from the stored text, after 59 it
        // is still there.
        Assert.Equal(open, Prefs.GetString("promo_unlocked_scenes").Contains("Knight"));
    }

    [Fact]
    public void What_closed_screens_leave_behind_goes_at_most_every_few_seconds()
    {
        using var game = new TestGame();
        var cleaner = ResourceCleaner.Instance!;
        bool Releases()
        {
            cleaner.Release();
            // Cleaning begins within the call, so the flag is read before any step; three steps
            // later it must have ended.
            var begun = cleaner.executing;
            game.Step(3);
            return begun && !cleaner.executing;
        }

        // The left call runs first. The second follows too soon, does not begin, and so gives
        // false although nothing is running any more.
        Assert.Equal((true, false), (Releases(), Releases()));
        game.Run(6);
        Assert.True(Releases());
    }
}
