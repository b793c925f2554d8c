/*
 * Checks the ways into a slot machine and the cases in which the way stays shut. A tap in the
 * lobby, the start in the machine played last, a jump from machine to machine and a choice made
 * during a spin end in LevelManager's current level, and the tests compare that with the running
 * SlotMachine, the loaded symbols and the "LastLevelPlayed" preference. xUnit builds a new
 * instance for each test case, so each begins in the lobby of a game of its own, and Dispose ends
 * that game before the next one.
 */
namespace Brightwin.Tests;

public sealed class EntryTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();

    static LevelManager Catalogue => LevelManager.Instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_tap_in_the_lobby_opens_the_machine()
    {
        game.TapMachine("ReelsOne");
        // The second tap follows before the first has led anywhere and must be ignored: the
        // machine that opens below is ReelsOne.
        game.TapMachine("Knight");
        game.Step(3);
        Assert.True(TransitionUI.Instance!.menuToGameTransition.Active);

        game.WaitFor(Game.SCENE_LOADED);
        var machine = SlotMachine.Current;
        Assert.Equal(("Generic_Game", "ReelsOne", MachineType.ReelsOne), (game.World.Scenes.Current, machine.levelName, machine.type));
        Assert.Equal("ReelsOne", Prefs.GetString("LastLevelPlayed"));
        Assert.True(ReelSymbolAtlases.Get().symbolsAtlas.Has(machine.allSymbols[0]));
        Assert.Empty(game.Troubles);
    }

    [Theory]
    [InlineData("WaysOne")]
    [InlineData(LevelManager.JackpotMode)]
    public void A_game_can_begin_in_the_machine_played_last(string machine)
    {
        Prefs.SetString("LastLevelPlayed", machine);
        Catalogue.StartRoutine(Catalogue.LoadLastLevelImmediately());
        game.RunUntil(() => GameLevelLoadLogic.InGame, "the machine");
        Assert.Equal(machine, LevelManager.currentLevelName);
    }

    [Fact]
    public void A_game_doesnt_begin_in_a_closed_machine_that_the_player_has_only_read_about()
    {
        // With false as its second argument the choice must not count as a visit, so the start
        // that follows finds nothing to enter and the game is still in the lobby after the run.
        Catalogue.SetCurrentLevel("Age1", false);
        Catalogue.StartRoutine(Catalogue.LoadLastLevelImmediately());
        game.Run(5);
        Assert.True(GameLevelLoadLogic.InLobby);
    }

    [Fact]
    public void No_spin_starts_while_the_screen_goes_over()
    {
        Assert.True(Catalogue.SetCurrentLevel("Knight", true));
        game.Run(0.5f);
        Catalogue.StartTransitionToLevel();
        // Read after the transition has begun, so that the comparison below covers just the press
        // of the spin button. A further choice is refused in this state as well, and Knight stays
        // the current level.
        var credits = game.Player.credits;

        SlotsEngine.Instance.PlayerPressSpinButton();
        Assert.True(SlotsEngine.Instance.IsIdle);
        Assert.Equal(credits, game.Player.credits);
        Assert.False(Catalogue.SetCurrentLevel("Age1", true));
        Assert.Equal("Knight", LevelManager.currentLevelName);
    }

    [Fact]
    public void A_machine_that_cant_be_entered_changes_nothing()
    {
        Catalogue.SetCurrentLevel("Knight", true);
        // Put in front of the other sources, this one answers first and hands out a blank atlas
        // for Age1. The choice then has to fail as a whole: name, preference, machine and symbols
        // all stay Knight's.
        Resources.Sources.Insert(0, new EmptyAtlas());

        Assert.False(Catalogue.SetCurrentLevel("Age1", true));
        Assert.Equal(("Knight", "Knight"), (LevelManager.currentLevelName, Prefs.GetString("LastLevelPlayed")));
        Assert.Equal(MachineType.Knight, SlotMachine.Current.type);
        Assert.Equal("Knight_symbols", ReelSymbolAtlases.Get().symbolsAtlas.Shown.Name);
    }

    [Theory]
    [InlineData(0, 0, 15, true)]
    [InlineData(100, 15, 0, false)]
    [InlineData(100, 14, 14, false)]
    public void A_first_visit_brings_boosted_spins(int won, int left, int then, bool bonus)
    {
        // Earlier winnings mark the machine as known. Without them firstVisitSpins rises from 0 to
        // the 15 of boostedSpins and the bonus flag is set. With them a full 15 is dropped to 0,
        // while 14 is left as it was.
        if (won > 0) game.Player.Properties.AddWinningToMachine("Knight", won);
        (SlotsRNGGod.boostedSpins, SlotsRNGGod.firstVisitSpins) = (15, left);

        Catalogue.SetCurrentLevel("Knight", true);
        Assert.Equal((15, then, bonus), (SlotsRNGGod.boostedSpins, SlotsRNGGod.firstVisitSpins, LevelManager.wasNewMachineBonus));
    }

    [Fact]
    public void From_machine_to_machine_without_the_lobby()
    {
        game.TapMachine("Knight");
        game.WaitFor(Game.SCENE_LOADED);
        game.Run(1);

        InGameLoadLevel.LoadNewMachineFromMachine("Age1");
        game.WaitFor(Game.SCENE_LOADED);
        game.Run(1);
        Assert.Equal((MachineType.Age1, "Age1", 0), (SlotMachine.Current.type, Prefs.GetString("LastLevelPlayed"), SlotsEngine.Instance.GetOverlayCount()));
        Assert.True(GameLevelLoadLogic.InGame);

        // A free spin that still waits belongs to this machine, so the second jump must not even
        // start the transition.
        SlotMachine.Current.InsertToken(SpinType.FREESPIN, 1, 1);
        InGameLoadLevel.LoadNewMachineFromMachine("Knight");
        Assert.False(LevelManager.transitionStarted);
    }

    [Fact]
    public void Of_two_machines_that_are_chosen_during_a_spin_the_last_one_is_entered()
    {
        game.TapMachine("Knight");
        game.WaitFor(Game.SCENE_LOADED);
        game.RunUntil(() => ReelsManager.Instance is { IsInitialized: true }, "the reels");
        game.Run(1);

        SlotsEngine.Instance.PlayerPressSpinButton();
        game.Run(0.3f);
        // Both choices fall into a running spin. Neither takes effect at once, as the next check
        // shows, and when the scene loads the later one has replaced the earlier.
        foreach (var machine in new[] { "Age1", "WaysOne" }) MachineLoader.Instance.TryLoadingMachine(machine);
        Assert.Equal("Knight", LevelManager.currentLevelName);
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Equal("WaysOne", LevelManager.currentLevelName);
    }

    sealed class EmptyAtlas : AssetSource
    {
        public override object? Load(Type type, string path) => type == typeof(Atlas) && path == "Age1_symbols" ? new Atlas(path) : null;
    }
}
