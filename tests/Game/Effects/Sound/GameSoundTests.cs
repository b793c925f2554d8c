/*
 * Checks which music and effects SlotsSoundManager plays in the lobby and on a machine, and how
 * the player's switches, hidden objects and scene changes silence them. Most tests open a game
 * whose only sounds are the named ones, enter or leave a machine and then compare the current song
 * or the number of sounds playing. The music and sound state is shared through static members, so
 * each test disposes its game. Some tests need only a World and a mixer, and tell sounds apart by
 * their length.
 */
namespace Brightwin.Tests;

public class GameSoundTests
{
    /// <summary>
    /// The tones are registered before the lobby opens, because its music is looked up on entry.
    /// Sounds not named here do not exist for the test.
    /// </summary>
    static TestGame Open(params string[] names)
    {
        var game = new TestGame();
        Resources.Sources.Add(new Tones(["lobbyMusic", .. names]));
        return game.InLobby();
    }

    /// <summary>
    /// The machine is chosen and announced before its scene loads, so that the scene finds its
    /// level and sounds; the three steps let it start.
    /// </summary>
    static void Enter(TestGame game, string machine)
    {
        Assert.True(LevelManager.Instance!.SetCurrentLevel(machine, true));
        NotificationCenter.Post("OnLevelLoadingSoon");
        KSGWrapper.LoadLevel("Generic_Game");
        game.Step(3);
    }

    static void Leave(TestGame game)
    {
        KSGWrapper.LoadLevel("Generic_MainMenu");
        game.Step(3);
    }

    static string Song => SlotsSoundManager.GetCurrentSong()?.Name ?? "";

    [Fact]
    public void Each_scene_has_its_music()
    {
        using var game = Open("Knight/backgroundMusic", "ReelsOne/reelStopSound");
        Assert.Equal("lobbyMusic", Song);

        Enter(game, "Knight");
        Assert.Equal("Knight/backgroundMusic", Song);
        Enter(game, "ReelsOne");
        // ReelsOne has no background music among the tones, so the lobby's or the last machine's
        // song must not carry on.
        Assert.Equal("", Song);
        Leave(game);
        Assert.Equal("lobbyMusic", Song);

        var position = SoundMixer.Current!.Music.Position;
        KSGWrapper.LoadLevel("Generic_MainMenu");
        game.Step(3);
        // Loading the menu again while in it must let the song run on; a restart would put the
        // position back.
        Assert.True(SoundMixer.Current.Music.Position > position);
        Assert.DoesNotContain(game.Troubles, trouble => trouble.Contains("sound", StringComparison.OrdinalIgnoreCase));
    }

    [Theory]
    [InlineData("betRaised", 1, 0)]
    [InlineData("betLowered", 0, 1)]
    public void A_changed_bet_is_heard(string sound, int afterPlus, int afterMinus)
    {
        using var game = Open(sound);
        // The level gives several bets, which leaves room for a step up and then one down.
        Economy.setLevel(10);
        Enter(game, "Knight");
        int HeardAfter(Action press)
        {
            // Three seconds let earlier sounds die away, so the difference counts only what the
            // press started.
            game.Run(3);
            var before = game.World.Speaker.Playing;
            press();
            return game.World.Speaker.Playing - before;
        }

        // The tuple is evaluated from left to right: plus is pressed before minus, so there is a
        // higher bet to come down from.
        Assert.Equal((afterPlus, afterMinus), (HeardAfter(BetControls.Instance!.BetPlusButton), HeardAfter(BetControls.Instance.BetMinusButton)));
    }

    [Fact]
    public void The_players_switches_silence_sound_and_music()
    {
        using var game = Open("Knight/backgroundMusic", "Knight/freeSpinsMusic");
        var mixer = SoundMixer.Current!;
        // Music that is switched off before entering is still chosen and runs at volume 0, which
        // lets the switch bring it back at once.
        Prefs.SetInt("MusicEnabled", 0);
        Enter(game, "Knight");
        Assert.Equal(("Knight/backgroundMusic", 0), (Song, mixer.Music.Volume));

        Tell("OnMusicOnOffToggled", true);
        Tell("OnSoundOnOffToggled", false);
        // Turning sound off silences the effects and the speaker but leaves the music's own volume
        // at 1.
        Assert.Equal((1, 0, 0), (mixer.Music.Volume, mixer.Effects.Volume, game.World.Speaker.Volume));
        Tell("OnSoundOnOffToggled", true);
        Assert.Equal((1, 1), (mixer.Effects.Volume, game.World.Speaker.Volume));

        SlotsSoundManager.StopMusic();
        Tell("OnSoundTurnOn", false);
        Assert.Equal("", Song);
        Tell("OnSoundTurnOn", true);
        // With no song playing, turning sound on starts the machine's music again.
        Assert.Equal("Knight/backgroundMusic", Song);

        // a streak keeps its own
        SlotsSoundManager.PlayMachineSoundImmediately(MachineSoundNormalType.freeSpinsMusic, loop: true);
        Tell("OnSoundTurnOn", true);
        // A song that is already playing is left alone, so the same notice does not replace the
        // free spins music.
        Assert.Equal("Knight/freeSpinsMusic", Song);

        static void Tell(string name, bool on) => NotificationCenter.Post(name, null, new() { ["state"] = on });
    }

    [Fact]
    public void A_machines_own_sounds_replace_the_games_only_while_it_is_played()
    {
        using var game = Open("getWild", "expandingWild", "scatterStop0", "Knight/wildSoundOverride", "Knight/scatterSoundOverride0", "Knight/scatterSoundOverride1", "Age1/expandingWildOverride");
        string[] Sounds() => [SlotsSoundManager.rewards.getWild!.Name, SlotsSoundManager.reels.expandingWild!.Name, SlotsSoundManager.reels.scatterStop.sounds[0].Name];
        Assert.Equal(["getWild", "expandingWild", "scatterStop0"], Sounds());

        Enter(game, "Knight");
        // Knight brings its own wild and scatter sounds but none for the expanding wild, which
        // keeps the game's.
        Assert.Equal(["Knight/wildSoundOverride", "expandingWild", "Knight/scatterSoundOverride0"], Sounds());
        Enter(game, "Age1");
        Assert.Equal(["getWild", "Age1/expandingWildOverride", "Knight/scatterSoundOverride0"], Sounds());
        Leave(game);
        Assert.Equal(["getWild", "expandingWild", "Knight/scatterSoundOverride0"], Sounds());
    }

    [Fact]
    public void Scatters_climb_from_reel_to_reel_and_from_left_to_right()
    {
        using var game = Open("Knight/scatterSoundOverride0", "Knight/scatterSoundOverride1", "Knight/scatterSoundOverride2", "betRaised");
        Enter(game, "Knight");
        var heard = new List<string>();
        foreach (var reel in new[] { 0, 1, 3, 4, -1 })
        {
            var voice = SlotsSoundManager.reels.scatterStop.PlayNext("UI", reel)!;
            // The last character of the name is the sound's place in the sequence, so an entry
            // reads as step and pan.
            heard.Add($"{voice.Sound.Name[^1]} at {voice.Pan}");
            SlotsSoundManager.StopSFX();
            // The reset comes after the last reel, so the next scatter begins at sound 0 again.
            if (reel == 4) SlotsSoundManager.ResetSoundSequences();
        }
        // Reels 0 to 4 spread evenly from -1 to 1, and reel -1 is heard in the centre. There are
        // only three sounds, so the fourth scatter repeats the last one.
        Assert.Equal(["0 at -1", "1 at -0.5", "2 at 0.5", "2 at 1", "0 at 0"], heard);
    }

    [Fact]
    public void Too_many_sounds_of_one_kind_are_dropped()
    {
        using var game = Open("buttonBackClick", "Knight/spinButtonSound");
        Enter(game, "Knight");
        var sound = SlotsSoundManager.general.buttonBackClick;
        SoundMixer.Current!.Effects.Pitch = 2;

        Assert.True(SlotsSoundManager.PlaySound(sound, "UI", false));
        game.Step(1);
        Assert.True(SlotsSoundManager.PlaySound(sound, "UI", true));
        game.Step(1);
        Assert.True(SlotsSoundManager.PlaySound([sound!], "UI"));
        game.Step(1);
        // Three plays have been accepted shortly before, whichever overload was used, and the
        // fourth is refused. A different sound under another name still gets through.
        Assert.False(SlotsSoundManager.PlaySound(sound, "UI", false));
        Assert.True(SlotsSoundManager.PlaySound(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.spinButtonSound), "respin", false));
        Assert.False(SlotsSoundManager.PlaySound([], "other"));
        Assert.False(SlotsSoundManager.PlaySound((Waveform?)null, "other", true));
        // After 2.2 seconds the earlier plays no longer count and the sound is accepted again.
        game.Run(2.2f);
        Assert.True(SlotsSoundManager.PlaySound(sound, "UI", false));
    }

    [Fact]
    public void Songs_are_asked_for_by_name_and_never_undo_the_players_switch()
    {
        using var game = Open("Knight/backgroundMusic");
        var music = SlotsSoundManager.music;
        music.tracks.Add(new() { name = "Theme", music = new(new short[9000], rate: 1000, name: "theme"), volume = 0.5f });
        SlotsSoundManager.SetVolumeMusic(0);

        // An unknown name returns false and leaves the current song playing.
        Assert.False(music.PlayByName("other"));
        Assert.Equal("lobbyMusic", Song);
        Assert.True(music.PlayByName("THEME"));
        // The name is matched without regard to case. The track's volume of 0.5 is kept apart from
        // the music volume, which stays at the player's 0.
        Assert.Equal(("theme", 0.5f, 0), (Song, SoundMixer.Current!.Volume, SoundMixer.Current.Music.Volume));
        music.Stop();
        Assert.Equal("", Song);
    }

    [Fact]
    public void Windows_are_heard_as_they_come_and_go()
    {
        using var game = Open("popupOpen", "popupClose");
        // Music and leftover sounds must be gone first, since the test counts everything the
        // speaker plays.
        SlotsSoundManager.StopMusic();
        game.Run(3);
        Assert.Equal(0, game.World.Speaker.Playing);

        var window = ConnectionlessPopupManager.EnableWindow<SettingsWindow>()!;
        game.Step(2);
        Assert.Equal(1, game.World.Speaker.Playing);
        window.Object.SetActive(false);
        // The closing sound starts as the window is switched off, without a step, while the
        // opening one is still heard.
        Assert.Equal(2, game.World.Speaker.Playing);
    }

    [Fact]
    public void What_is_hidden_is_heard_no_longer()
    {
        using var world = new World();
        new SceneObject("mixer").Add<SoundMixer>();
        var coins = new SceneObject("coins");
        // The sound lasts four seconds, so silence after 0.2 can only come from hiding its object.
        coins.Add<PlaySoundOnActivate>().sound = [new Waveform(new short[4000], rate: 1000)];
        world.Step(0.1f);
        Assert.Equal(1, world.Speaker.Playing);
        coins.SetActive(false);
        world.Step(0.1f);
        Assert.Equal(0, world.Speaker.Playing);
    }

    [Theory]
    [InlineData(true, "loop end")]
    [InlineData(false, "end")]
    public void Tension_ends_with_its_own_sound(bool hasLoop, string heard)
    {
        using var world = new World();
        var mixer = new SceneObject("mixer").Add<SoundMixer>();
        // each sound has a length of its own by which it is known
        var (loop, end) = (new Waveform(new short[4000], rate: 1000), new Waveform(new short[1000], rate: 1000));
        var reels = new SlotsSounds.SoundEffectsReels { spinLongerAnticipation = end, spinLongerAnticipationLoop = hasLoop ? loop : null };
        var sounds = new List<string>();

        reels.PlaySpinLongerLoop();
        Listen();
        reels.StopSpinLongerLoop();
        // A second stop must not start the end sound again; Listen would then find two sounds
        // playing.
        reels.StopSpinLongerLoop();
        Listen();
        Assert.Equal(heard, string.Join(' ', sounds));

        // the reels are stopped before it is heard
        reels.PlaySpinLongerLoop();
        reels.StopSpinLongerLoop();
        world.Step(0.2f);
        // A loop stopped before it was heard leaves nothing to conclude, so no end sound follows.
        // Without a loop the end sound is the only sign of the tension and plays anyway.
        Assert.Equal(hasLoop ? 0 : 1, world.Speaker.Playing);
        world.Step(1);

        // another scene comes in the middle of it
        reels.PlaySpinLongerLoop();
        SlotsSoundManager.StopSFX();
        // StopSFX has already ended the tension, so this late stop must not bring its end sound
        // into the next scene.
        reels.StopSpinLongerLoop();
        world.Step(0.2f);
        Assert.Equal(0, world.Speaker.Playing);

        void Listen()
        {
            world.Step(0.1f);
            // Without a loop nothing plays during the tension, and nothing is noted.
            if (world.Speaker.Playing == 0) return;
            Assert.Equal(1, world.Speaker.Playing);
            world.Step(1);
            // The end sound lasts one second and is over by now, while the loop, four seconds
            // long, is still playing.
            sounds.Add(world.Speaker.Playing == 1 ? "loop" : "end");
        }
    }
}
