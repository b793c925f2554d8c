/*
 * Runs the lobby of the shipped game: the state and order of the machine buttons, the strip that
 * scrolls them, locked and announced machines, and the way into a machine. MachineStateManager_03
 * holds the buttons and decides their states, MachineButtonSliderController arranges and moves
 * them, and LevelManager supplies the catalogue. The lobby works through its buttons bit by bit,
 * so the tests let the game run after a change before they look. TapMachine starts the loading,
 * and levelIsLoading tells whether it is still under way.
 */
using System.Numerics;
using static Brightwin.MachineStateManager_03;

namespace Brightwin.Tests;

public sealed class LobbyTests : IDisposable
{
    readonly TestGame game = new TestGame(variant: GameVariant.Shipped).InLobby();

    /// <summary>
    /// Read anew at each use, because a change of scene can replace the instance; the same goes for
    /// Strip.
    /// </summary>
    static MachineStateManager_03 Lobby => MachineStateManager_03.Instance!;

    static MachineButtonSliderController Strip => MachineButtonSliderController.Instance!;

    /// <summary>Five of the machines, and all special buttons.</summary>
    IEnumerable<string> InOrder => Strip.gridObject.Object.Children
        .Where(child => child.ActiveSelf)
        .Select(child => child.Get<MachineDisplayRoot_03>()?.MachineName ?? child.Name)
        .Where(name => name is "ReelsOne" or "WaysOne" or "Knight" or "ZidazirSevens" or "Age1" || !Lobby.MachineButtons.ContainsKey(name) && !name.Contains("Adventure"));

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A coming or recent release decides before the level does. One that lies 4,000 days back no
    /// longer counts as new, so the level of 9 locks the machine again.
    /// </summary>
    [Theory]
    [InlineData("", 1, MachineButtonState.available)]
    [InlineData("", 9, MachineButtonState.lockedLevel)]
    [InlineData("1.5", 9, MachineButtonState.comingSoon)]
    [InlineData("-3", 9, MachineButtonState.newmachine)]
    [InlineData("-4000", 9, MachineButtonState.lockedLevel)]
    public void A_release_counts_more_than_the_players_level(string daysUntilRelease, int unlockLevel, MachineButtonState state)
    {
        var level = new LevelDefinition { unlockLevel = unlockLevel };
        // The date is written without its time and so means midnight. One and a half days ahead
        // still leaves at least half a day, whatever the hour.
        if (daysUntilRelease != "") level.releaseDate = DateTimeCheat.UtcNow.AddDays(double.Parse(daysUntilRelease)).ToString("M/d/yy");
        level.SetupTimeDate();

        Assert.Equal(state, StateFor(level));
    }

    [Fact]
    public void Machines_stand_by_state_then_favourites_then_in_the_catalogues_order()
    {
        // States and places change gradually, and four seconds are enough for the whole strip.
        const float secondsForAllButtons = 4;
        game.Run(secondsForAllButtons);
        // At level 1 the locked ZidazirSevens and Age1 stand before the machines that are open.
        Assert.Equal(["ZidazirSevens", "Age1", "ReelsOne", "WaysOne", "Knight"], InOrder);

        Lobby.MachineButtons["Knight"].Object.FindBelow("Favorite")!.Send("OnClick");
        // Level 2 opens ZidazirSevens, which joins the open ones. Knight, as a favourite, leads
        // these but stays behind the locked Age1.
        game.Player.level = 2;
        NotificationCenter.Post("OnDataReady");
        game.Run(secondsForAllButtons);
        Assert.Equal(["Age1", "Knight", "ZidazirSevens", "ReelsOne", "WaysOne"], InOrder);

        Lobby.MachineButtons["Knight"].Object.FindBelow("Favorite")!.Send("OnClick");
        game.Run(secondsForAllButtons);
        Assert.Equal(["Age1", "ZidazirSevens", "ReelsOne", "WaysOne", "Knight"], InOrder);

        // Special buttons sort by their names and come before the machines.
        foreach (var special in new[] { "2_Review", "0_Jackpots" }) _ = new SceneObject(special, Strip.gridObject.Object);
        Strip.RefreshSlider();
        game.Run(secondsForAllButtons);
        Assert.Equal(["0_Jackpots", "2_Review", "Age1"], InOrder.Take(3));
        Assert.Empty(game.Troubles);
    }

    [Fact]
    public void A_locked_machine_says_when_it_opens_and_then_opens()
    {
        var button = Lobby.MachineButtons["Age1"];
        var banner = button.Object.FindBelow("bannerRoot")!;
        game.TapMachine("Age1");
        Assert.True(banner.Active);
        Assert.Equal("3", banner.GetBelow<MachineLevelLocked>()!.levelLabel.text);
        game.Run(3);
        // The second tap starts the banner's time again: it is still there 6 seconds after the
        // first tap and goes between 3 and 4 seconds after the second.
        game.TapMachine("Age1");
        game.Run(3);
        Assert.True(banner.Active);
        game.Run(1);
        Assert.False(banner.Active || Lobby.levelIsLoading);

        game.Player.level = 3;
        NotificationCenter.Post("OnDataReady");
        // The new level doesn't unlock the button at once, as the lobby takes its buttons in turn.
        game.RunUntil(() => button.currentState != MachineButtonState.lockedLevel, "the lobby comes to the machine");
        Assert.False(button.c_leftLockSquare.Active);
        game.TapMachine("Age1");
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Equal("Age1", LevelManager.currentLevelName);
    }

    [Fact]
    public void A_machine_for_all_VIPs_names_their_level()
    {
        var button = Lobby.MachineButtons["Age1"];
        // The state is forced here, so the test depends on no VIP level of the catalogue. The
        // banner is the one for locked levels, with another word and number.
        button.updateButtonDisplay(MachineButtonState.vipLocked);
        button.Object.SendDown("OnLockedClicked");

        var banner = button.Object.FindBelow("bannerRoot")!;
        Assert.True(banner.Active);
        Assert.Equal(("VIP", "3"), (banner.FindBelow("kindLabel")!.Get<Label>()!.text, banner.GetBelow<MachineLevelLocked>()!.levelLabel.text));
    }

    [Fact]
    public void A_machine_that_fails_to_open_leaves_the_way_free()
    {
        // Placed first so that it answers before the other sources: Knight then gets an atlas
        // without symbols, and its opening fails.
        Resources.Sources.Insert(0, new EmptyAtlas());

        game.TapMachine("Knight");
        Assert.True(Lobby.levelIsLoading);
        game.Step(3);
        // The failure has to release the lobby and take away its overlay, or no other machine
        // could be opened.
        Assert.False(Lobby.levelIsLoading);
        Assert.False(LaunchMachineFromAnyScene("Knight"));
        Assert.Equal(0, SlotsEngine.Instance.GetOverlayCount());

        game.TapMachine("WaysOne");
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Equal("WaysOne", LevelManager.currentLevelName);
    }

    [Fact]
    public void The_information_about_one_machine_cant_replace_another_that_opens()
    {
        game.TapMachine("Knight");
        // The click comes while Knight is loading, and WaysOne must not take its place.
        Lobby.MachineButtons["WaysOne"].Object.FindBelow("b_infoButton")!.Send("OnClick");
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Equal("Knight", LevelManager.currentLevelName);
    }

    [Fact]
    public void A_machine_that_the_catalogue_hides_leaves_the_lobby_and_comes_back()
    {
        game.Run(1);
        // Hands the catalogue a reply in the server's form. It names Knight and the jackpot's
        // level together, so that both are hidden and shown alike.
        void Show(bool enabled) => LevelManager.Instance!.requestResponse("", new()
        {
            ["success"] = true,
            ["machines"] = new[] { "Knight", BrightwinJackpotManager.LevelName }
                .Select(object? (name) => new Dictionary<string, object?> { ["name"] = name, ["enabled"] = enabled }).ToList(),
        });
        Show(false);
        game.RunUntil(() => !Lobby.MachineButtons.ContainsKey("Knight"), "the button shrinks away");
        Show(true);
        game.RunUntil(() => Lobby.MachineButtons.TryGetValue("Knight", out var button) && button.currentState != MachineButtonState.uninitialized, "the button is back");
        game.Run(1);
        Assert.True(Lobby.MachineButtons["Knight"].Object.ActiveSelf);

        // also when it hasn't quite left
        Show(false);
        // Too short for the button to shrink away, so the machine returns while its old button is
        // still leaving.
        game.Run(0.1f);
        Show(true);
        game.Run(2);
        Assert.True(Lobby.MachineButtons["Knight"].Object.ActiveSelf);
        // The jackpot's level stays out of the strip even when the catalogue enables it.
        Assert.False(Lobby.MachineButtons[BrightwinJackpotManager.LevelName].Object.ActiveSelf);
        Assert.Empty(game.Troubles);
    }

    [Fact]
    public void An_announced_machine_counts_down_and_opens_when_its_time_has_come()
    {
        var level = LevelManager.getLevelDefinition("Knight", true)!;
        level.releaseDate = DateTimeCheat.UtcNow.AddDays(2).ToString("M/d/yy");
        level.SetupTimeDate();
        // The lobby doesn't notice the changed date by itself here, so it is told to check the
        // states again.
        Lobby.OnCheckMachineButtonStates();
        game.Run(0.5f);
        game.TapMachine("Knight");
        game.Run(0.5f);

        var clock = ConnectionlessPopupManager.GetWindow<MachineComingSoonWindow>()!;
        Assert.True(clock.Running);
        // The release is at midnight two days on, which is 24 to 48 hours away. Days aren't shown
        // apart but counted as hours.
        Assert.Matches(@"^(2|3|4)\d:\d\d:\d\d$", clock.timerLabel.text);
        // The extra half second keeps the reading at 09 although a little time passes before it is
        // compared.
        clock.InitTimer(DateTimeCheat.UtcNow.Add(new(125, 3, 9)).AddMilliseconds(500));
        Assert.Equal("125:03:09", clock.timerLabel.text);
        clock.InitTimer(DateTimeCheat.UtcNow);
        Assert.Equal("ready", clock.timerLabel.text);

        level.releaseDate = DateTimeCheat.UtcNow.AddDays(-1).ToString("M/d/yy");
        level.SetupTimeDate();
        clock.Object.SetActive(false);
        // No check of the states is asked for this time: the tap itself must see that the release
        // has passed.
        game.TapMachine("Knight");
        Assert.True(Lobby.levelIsLoading);
    }

    // enough tiles to scroll, however many machines there are
    void SpreadMachines()
    {
        game.Run(2);
        // The copies go straight into the grid and not into the lobby's list of buttons. They
        // therefore take up room without being sorted or given a state of their own.
        for (var i = 0; i < 30; i++) Lobby.machineDisplayPrefab.Copy(Strip.gridObject.Object).MachineName = "Knight";
        Strip.gridObject.Reposition();
        // Copying shifts the strip's extent, so each test starts from the left end.
        Strip.setToLeftmostMachine();
        game.Run(0.1f);
    }

    [Fact]
    public void Steps_count_columns_end_at_both_ends_and_leave_no_empty_edge()
    {
        SpreadMachines();
        Assert.True(!Strip.HasMoreLeft && Strip.HasMoreRight);

        // Starts two columns in, so that the measured slide isn't shortened by the left end.
        Strip.SlideRight(2);
        game.Run(2);
        var before = Strip.draggablePanel.Middle.X;
        Strip.SlideRight(3);
        game.Run(2);
        // A column is 280 wide, so three of them are 840.
        Assert.Equal(3 * 280, Strip.draggablePanel.Middle.X - before, tolerance: 2);

        Strip.SlideRight(999);
        game.Run(2);
        Assert.True(Strip.HasMoreLeft && !Strip.HasMoreRight);

        LoseColumn();

        // The count is negative for the left, and 999 is more columns than there are, so the strip
        // must stop at its end.
        Strip.SlideLeft(-999);
        game.Run(2);
        Assert.True(!Strip.HasMoreLeft && Strip.HasMoreRight);

        // This time the column is lost while the strip is still sliding towards it.
        Strip.SlideRight(999);
        game.Run(0.1f);
        LoseColumn();

        void LoseColumn()
        {
            // Takes as many tiles from the end as one column holds.
            foreach (var tile in Strip.gridObject.Object.Children.Where(tile => tile.ActiveSelf).TakeLast(Strip.gridObject.maxPerLine).ToList()) tile.Destroy();
            Strip.RefreshSlider();
            game.Run(3);
            // False means there was nothing to pull back: the strip has already closed the gap on
            // its own.
            Assert.False(Strip.draggablePanel.RestrictWithinBounds(instant: true));
        }
    }

    [Fact]
    public void A_turned_screen_gets_other_rows_that_fill_its_width()
    {
        SpreadMachines();
        // what the strip shows is as wide as the screen, which is two units high
        void Check(int rows)
        {
            game.Run(0.5f);
            // Rows are counted by the different heights of the visible tiles.
            Assert.Equal(rows, Strip.gridObject.Object.Children.Where(tile => tile.ActiveSelf).DistinctBy(tile => tile.LocalPosition.Y).Count());
            // The clip is in the strip's own units, hence the scale. At 1920 by 1080 the width
            // comes to about 3.56, and at 1080 by 1920 to 1.125.
            Assert.Equal(2 * Screen.Aspect, Strip.draggablePanel.Panel!.clip.Z * Strip.Object.Scale.X, tolerance: 0.001f);
        }
        Check(2);
        Screen.Resize(1080, 1920);
        Check(4);
        Screen.Resize(1920, 1080);
        Check(2);
    }

    [Fact]
    public void Of_the_machines_asked_for_while_the_lobby_is_away_the_first_comes_to_the_middle_afterwards()
    {
        SpreadMachines();
        var tiles = Strip.gridObject.Object.Children;
        LobbyCameraManager.Instance!.SetCameraActive(false);
        // Requests made while the lobby is away are put off. The first is kept, and the second
        // doesn't replace it.
        Strip.centerOnMachine(tiles[14]);
        Strip.centerOnMachine(tiles[22]);
        game.Run(1);
        Assert.False(Strip.HasMoreLeft);

        LobbyCameraManager.Instance.SetCameraActive(true);
        game.Run(2);
        Assert.Equal(0, tiles[14].Position.X, tolerance: 0.01);
    }

    [Fact]
    public void Every_machine_has_its_line_in_the_catalogue()
    {
        var files = Resources.Folder.Paths.Where(path => path.StartsWith(LevelManager.MachinesFolder, StringComparison.Ordinal));

        // Compares both ways: a machine file without a line in the catalogue fails, and so does a
        // line without a file or one that stands twice. The catalogue is sorted by ordinal to
        // match the order of the folder's paths.
        Assert.Equal(files, LevelManager.Instance!.AllMachines.Select(level => LevelManager.MachinesFolder + level.levelName).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void The_strip_follows_drag_and_wheel_and_a_drag_opens_nothing()
    {
        SpreadMachines();
        var knight = Lobby.MachineButtons["Knight"].Object;
        var at = new Vector2(900, 300);
        game.World.Input.Add(new(InputKind.PointerMoved, at));
        game.World.Input.Add(new(InputKind.PointerPressed, at));
        game.Step();
        // Six moves of 30 in steps of their own make a drag of 180 to the left. The release must
        // then not count as a tap on the machine below.
        for (var i = 0; i < 6; i++)
        {
            game.World.Input.Add(new(InputKind.PointerMoved, at -= new Vector2(30, 0)));
            game.Step();
        }
        game.World.Input.Add(new(InputKind.PointerReleased, at));
        game.Run(2);
        Assert.True(Strip.HasMoreLeft);
        Assert.False(Lobby.levelIsLoading);

        var place = knight.Position.X;
        game.World.Input.Add(new(InputKind.Wheel, new(0, 2)));
        game.Run(1);
        Assert.NotEqual(place, knight.Position.X);
    }

    [Fact]
    public void A_new_machine_is_shown_with_the_next_one_and_leads_in()
    {
        game.TapMachine("Knight");
        game.WaitFor(Game.SCENE_LOADED);
        game.Run(1);
        game.Player.level = 2;
        // Asked for first, but the window below shows the machine of level 2, so this call hasn't
        // taken its place.
        MachineUnlockedShowNextWindow.TryShow(9);
        MachineUnlockedShowNextWindow.TryShow(2);
        game.Run(0.2f);

        var window = ConnectionlessPopupManager.GetWindow<MachineUnlockedShowNextWindow>()!;
        Assert.Equal(("ZidazirSevens_tile", "Age1_tile", "3"), (window.gameTexture.picture, window.nextGameTexture.picture, window.nextMachineLevelLabel.text));
        Assert.All(window.stage, piece => Assert.StartsWith("ZidazirSevens_", piece.Get<Texture>()!.picture));
        // The way in appears after the window has been open for a while. Two clicks on it must
        // still lead into the one machine.
        Assert.False(window.playNowButton.Active);
        game.RunUntil(() => window.playNowButton.Active, "the way in");
        window.onPlayButtonClicked();
        window.onPlayButtonClicked();
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Equal("ZidazirSevens", LevelManager.currentLevelName);
    }

    /// <summary>
    /// Gives an atlas without symbols for Knight and null for everything else, which leaves other
    /// requests to the sources behind it.
    /// </summary>
    sealed class EmptyAtlas : AssetSource
    {
        public override object? Load(Type type, string path) => type == typeof(Atlas) && path == "Knight_symbols" ? new Atlas(path) : null;
    }

    [Fact]
    public void What_only_this_game_has_finds_its_place_in_every_lobby()
    {
        // Searches the scene at each call, since the object is made anew with each lobby.
        static string? Place() => Find.Object("StageLights")?.Parent?.Name;
        Assert.Equal("Stage", Place());
        KSGWrapper.LoadLevel("Generic_Game");
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Null(Place());
        KSGWrapper.LoadLevel("Generic_MainMenu");
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Equal("Stage", Place());
    }

    [Fact]
    public void A_change_of_the_scene_ends_the_lobbys_work()
    {
        game.Run(0.5f);
        var before = InOrder.ToArray();
        game.Player.level = 99;
        // Starts the gradual update of the buttons, which the change of scene interrupts right
        // away.
        Lobby.OnCheckMachineButtonStates();
        GameLevelLoadLogic.Execute("Generic_Game");
        game.Run(0.5f);
        // With level 99 a finished update would have opened the locks. One still closed, and an
        // unchanged order, show that the work has stopped.
        Assert.Contains(Lobby.MachineButtons.Values, button => button.c_leftLockSquare.Active);
        Assert.Equal(before, InOrder);
    }
}
