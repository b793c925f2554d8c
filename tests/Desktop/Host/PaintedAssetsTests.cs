/*
 * Checks which pictures, atlases and sounds a host built from Paintings.Setup hands out, when they
 * are ready and when they are given back. Each test opens a GameHost of its own before it touches
 * Resources, Screen or the scene managers, which are all reached statically. Tests that change the
 * scene or the window let the host run on before they look, and judge by IsReady or by the width
 * of the picture on show.
 */
using System.Runtime.CompilerServices;
using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class PaintedAssetsTests
{
    [Fact]
    public void The_game_finds_a_machines_art_under_its_own_paths()
    {
        using var host = new GameHost(Paintings.Setup);
        host.Open(Beginning.Of("gallery"));
        Resources.GameRoot = "game/Brightwin/";

        // The full path and the bare name must lead to one and the same atlas, not to two copies
        // of it.
        var symbols = Resources.Load<Atlas>("game/Brightwin/Knight_symbols")!;
        Assert.Same(symbols, Resources.Load<Atlas>("Knight_symbols"));
        Assert.All(["wi", "wi BLUR", "blank"], name => Assert.True(symbols.Has(name)));
        Assert.False(symbols.Has("zz"));
        var (lit, dark) = (Sprites.Find("bulb_on"), Sprites.Find("bulb_off"));
        Assert.False(dark.IsReady);
        // Only "10" and "bulb_on" are begun, yet "wi" and "bulb_off" are checked below: beginning
        // one sprite has to make others ready along with it.
        LateAssets.Begin(symbols.Find("10")!);
        LateAssets.Begin(lit);
        Resources.Arrived.Wait();
        Assert.True(symbols.Find("wi")!.IsReady && dark.IsReady);

        Assert.Equal((1920, 1080), Size("game/Brightwin/Knight_BG"));
        Assert.Equal((480, 560), Size("Knight_tile"));
        Assert.Equal((128, 128), Size("icon_rocket"));
        // An unknown machine and an unknown variant of a known one both give null, not some other
        // picture.
        Assert.Null(Resources.Load<Picture>("Nobody_BG"));
        Assert.Null(Resources.Load<Picture>("Knight_BG@wide"));
        Assert.All(["Knight", "Knight_title"], name => Assert.True(Resources.Load<Atlas>("logos")!.Has(name)));

        Assert.NotNull(Resources.Load<Waveform>("sounds/buttonClick"));
        Assert.NotNull(Resources.Load<Waveform>("sounds/Knight/reelStopSound"));
        // A sound is looked up just where it is asked for: "buttonClick" exists one folder up and
        // must not stand in here.
        Assert.Null(Resources.Load<Waveform>("sounds/Knight/buttonClick"));
    }

    [Fact]
    public void What_is_left_gives_its_pictures_and_sounds_back()
    {
        using var host = new GameHost(Paintings.Setup);
        Screens.Open(host, "lobby", null);
        (bool, bool, bool) Held(string machine) => (
            Resources.Load<Picture>(machine + "_BG@small")!.IsReady,
            Resources.Load<Atlas>(machine + "_symbols")!.Find("wi")!.IsReady,
            Resources.Load<Waveform>($"sounds/{machine}/backgroundMusic")!.IsReady);
        // Takes one way between scenes, lets the host run, and checks that the lobby's tile is
        // ready exactly while the lobby is open.
        void Go(Action way)
        {
            way();
            host.Run(3);
            Assert.Equal(GameLevelLoadLogic.InLobby, Resources.Load<Picture>("Knight_tile@small")!.IsReady);
        }

        Go(() => MachineStateManager_03.Instance!.ClickAMachine("Knight"));
        Assert.Equal((true, true, true), Held("Knight"));
        Go(() => InGameLoadLevel.LoadNewMachineFromMachine("WaysOne"));
        Assert.Equal(((false, false, false), (true, true, true)), (Held("Knight"), Held("WaysOne")));
        // Taken while WaysOne is still open, since afterwards Instance would no longer lead to the
        // reels that are to be collected.
        var leftScene = WeakReels();
        Go(() => KSGWrapper.LoadLevel("Generic_MainMenu"));
        Assert.Equal((false, false, false), Held("WaysOne"));
        // A weak reference dies only when the collector runs, so without this call the check would
        // depend on chance.
        GC.Collect();
        Assert.False(leftScene.IsAlive, "something still holds the machine");
        Go(() => MachineStateManager_03.Instance!.ClickAMachine("Knight"));
        Assert.Equal((true, true, true), Held("Knight"));
    }

    [Fact]
    public void A_machines_scenery_follows_the_shape_of_the_window()
    {
        using var host = new GameHost(Paintings.Setup);
        Screens.Open(host, "machine:Knight", null);
        var texture = Find.Tagged("ReelBG")!.Get<Texture>()!;
        // The picture at the opening size, kept to see whether it is given back once another takes
        // its place.
        var usual = texture.mainTexture!;

        // A window of 1024 x 768 gets a picture 1440 wide, so width alone doesn't decide. The last
        // size leads back to the 1280 picture, which must then be ready again.
        foreach (var (width, height, painted) in new[] { (1024, 768, 1440), (2560, 1080, 2560), (1920, 1080, 1920), (1280, 720, 1280) })
        {
            Screen.Resize(width, height);
            host.Run(2);
            Assert.Equal((painted, true, painted == 1280), (texture.mainTexture!.Width, texture.mainTexture.IsReady, usual.IsReady));
        }
    }

    [Fact]
    public void The_lobby_has_large_pictures_in_large_windows_only()
    {
        using var host = new GameHost(Paintings.Setup);
        Screens.Open(host, "lobby", null);
        var tile = MachineStateManager_03.Instance!.MachineButtons["Knight"].Object.GetAllBelow<ScreenPicture>().Single().Get<Texture>()!;
        // The first size comes again at the end, to show that the tile also goes back from 480 to
        // 240.
        foreach (var (width, height, painted) in new[] { (1280, 720, 240), (1920, 1080, 480), (1280, 720, 240) })
        {
            Screen.Resize(width, height);
            host.Run(1);
            Assert.Equal(painted, tile.mainTexture!.Width);
        }
    }

    [Fact]
    public void What_the_game_plays_has_a_sound()
    {
        using var host = new GameHost(Paintings.Setup);
        host.Open(Beginning.Of("gallery"));

        var game = Resources.Load<Template<SlotsSounds>>("sounds/SlotsSounds_Brightwin")!.Value;
        var (rewards, wins, reels, controls, general) = (game.rewards, game.wins, game.reels, game.controls, game.general);
        Assert.DoesNotContain(null, new[]
        {
            rewards.getStar, rewards.getWild, rewards.freeSpinsStartSound, wins.bigWinCountUp, wins.flashingWinSound, wins.collectWinSound,
            reels.nudge, reels.expandingWild, reels.spinLongerAnticipation, reels.spinLongerAnticipationLoop,
            controls.autoSpinStart, controls.autoSpinStop, controls.betRaised, controls.betLowered,
            general.popupOpen, general.popupClose, general.buttonClick, general.buttonBackClick,
        });
        Assert.All([wins.tinyWinSound, wins.smallWinSound, wins.midWinSound, wins.bigWinSound, reels.scatterStop.sounds, reels.bonusStop.sounds], Assert.NotEmpty);

        // The first list is asked of each set, the second of the machines' own sets only:
        // "Default" may lack music and free spin sounds.
        MachineSoundNormalType[] ofAll = [MachineSoundNormalType.spinButtonSound, MachineSoundNormalType.reelStopSound, MachineSoundNormalType.symbolLocked, MachineSoundNormalType.respin];
        MachineSoundNormalType[] own = [MachineSoundNormalType.backgroundMusic, MachineSoundNormalType.freeSpinsMusic, MachineSoundNormalType.freeSpinsStartSound, MachineSoundNormalType.freespinsStart];
        foreach (var machine in Resources.LoadAll<LevelDefinition>("machines").Select(level => level.levelName).Append("Default"))
        {
            var set = Resources.Load<MachineSoundSet>("sounds/ReelSoundSet_" + machine)!;
            Assert.All(machine == "Default" ? ofAll : [.. ofAll, .. own], type => Assert.NotNull(set.GetClip(type)));
            Assert.NotEmpty(set.spinningSounds);
            Assert.DoesNotContain(null, set.spinningSounds);
        }
    }

    /// <summary>
    /// Kept out of line so that no strong reference to the reels lingers in the calling test, which
    /// would keep them alive through the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference WeakReels() => new(ReelsManager.Instance);

    /// <summary>
    /// A missing picture gives (0, 0), so the comparison fails with both sizes shown instead of a
    /// null reference.
    /// </summary>
    static (int, int) Size(string path) => Resources.Load<Picture>(path) is { } picture ? (picture.Width, picture.Height) : default;
}
