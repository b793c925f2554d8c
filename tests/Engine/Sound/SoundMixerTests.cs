/*
 * Checks the mixer's music, its places with their song lists, and its effects with caps, ducking,
 * stored variations and panning. The clips are silent and differ in name and length, so the tests
 * read volumes, pitches and positions from the voices instead of listening. Time passes in steps
 * of the World, and the lengths of clips are chosen so that a sound ends, or surely doesn't,
 * within the steps that are run.
 */
namespace Brightwin.Tests;

public class SoundMixerTests
{
    /// <summary>
    /// At 1000 samples a second the array length is the duration in milliseconds.
    /// </summary>
    static Waveform Tone(string name, float seconds = 1) => new(new short[(int)(seconds * 1000)], rate: 1000, name: name);

    static SoundMixer Mixer() => new SceneObject("mixer").Add<SoundMixer>();

    static void Run(World world, float seconds)
    {
        // Rounded, because a product just below a whole number would lose a frame when cut off:
        // 1.2 seconds must give 12 frames.
        for (var frames = (int)MathF.Round(seconds * 10); frames > 0; frames--) world.Step(0.1f);
    }

    [Fact]
    public void One_song_fades_into_the_next_or_is_cut_off()
    {
        using var world = new World();
        var mixer = Mixer();
        var ended = new List<string>();
        mixer.Music.CrossDuration = 2;
        var first = mixer.Music.Play(Tone("first", 60), false, () => ended.Add("first"));
        Assert.Equal(1, first.Volume);
        world.Step(0.1f);

        var second = mixer.Music.Play(Tone("second", 4), false, () => ended.Add("second"));
        mixer.Music.Volume = 0.5f;
        Run(world, 1);
        Assert.Equal("second", mixer.Music.CurrentSong!.Name);
        // Halfway through the cross-fade of 2 seconds each song is at half of the channel's 0.5.
        Assert.Equal((0.25f, 0.25f), (MathF.Round(first.Volume, 3), MathF.Round(second.Volume, 3)));
        Run(world, 1.2f);
        Assert.Equal((false, 0.5f), (first.IsPlaying, second.Volume));

        Run(world, 2);
        // The second song of 4 seconds has had 4.2 by now. The first was faded out before its end,
        // and its callback isn't called.
        Assert.Equal(["second"], ended);
        Assert.Null(mixer.Music.CurrentSong);

        first = mixer.Music.Play(Tone("first"), true);
        mixer.Music.Play(Tone("second"), true, cut: true);
        Assert.False(first.IsPlaying);
    }

    [Fact]
    public void A_place_plays_its_songs_in_turn_until_another_place_has_some()
    {
        using var world = new World();
        world.Scenes.Source = name => SceneObject.Store(name);
        var mixer = Mixer();
        mixer.connections = [new() { levelName = "town", songs = [Tone("a"), Tone("b")] }, new() { levelName = "wood", songs = [Tone("c", 9)] }];
        string Playing() => mixer.Music.CurrentSong?.Name ?? "";

        // Tracks count from 0, so 1 is "b"; when it ends after a second, the list goes round to
        // "a".
        mixer.PlayConnection("town", track: 1);
        Assert.Equal("b", Playing());
        Run(world, 1.5f);
        Assert.Equal("a", Playing());
        // A place without a connection leaves the present song alone.
        mixer.PlayConnection("nowhere");
        Assert.Equal("a", Playing());

        world.Scenes.Load("wood");
        world.Step(0.1f);
        Assert.Equal("c", Playing());
        mixer.IgnoreLevelLoad = true;
        world.Scenes.Load("town");
        // Longer than the 9 seconds of "c", which must start over and not give way to the town's
        // songs.
        Run(world, 12);
        Assert.Equal("c", Playing());

        mixer.ReplaceConnection(new() { levelName = "town", songs = [Tone("d", 9)] });
        mixer.PlayConnection("town", sync: true);
        // The song before it is about 12 seconds along, which is 3 into its second round of 9;
        // with sync the new one starts there and not at 0.
        Assert.InRange(mixer.Music.Position, 2, 4);
        mixer.Music.Stop();
        Assert.Equal("", Playing());
    }

    [Fact]
    public void Only_so_many_effects_of_one_cap_sound_at_once()
    {
        using var world = new World();
        var mixer = Mixer();
        var (plain, rare, free) = (Tone("plain"), Tone("rare"), Tone("free"));
        mixer.stored.groups = [new() { cap = 1, clips = [rare] }, new() { cap = 0, clips = [free] }, new() { clips = [plain] }];

        var playing = Enumerable.Range(0, 4).Select(_ => mixer.Effects.PlayCapped(plain, "UI")).ToArray();
        // A group that sets no cap lets three sound, and the fourth request gets null.
        Assert.Equal([true, true, true, false], playing.Select(voice => voice is not null));
        Assert.NotNull(mixer.Effects.PlayCapped(plain, "respin"));
        // Each cap name is counted by itself, but different clips under one name count together:
        // the plain one already fills the cap of 1 for the rare one.
        Assert.Null(mixer.Effects.PlayCapped(rare, "respin"));
        Assert.NotNull(mixer.Effects.PlayCapped(free, "UI"));
        // A cap of 0 sets no limit, but the sounds get softer as they pile up. One is already
        // playing under "UI" when these three begin.
        Assert.Equal([1 / 2f, 1 / 3f, 1 / 4f], Enumerable.Range(0, 3).Select(_ => mixer.Effects.PlayCapped(free, "cell")!.Volume));
        Assert.Null(mixer.Effects.PlayCapped(plain, ""));
        Assert.Null(mixer.Effects.PlayCapped(null, "other"));

        playing[0]!.Stop();
        playing[1]!.Stop();
        Assert.NotNull(mixer.Effects.PlayCapped(plain, "UI"));
        // Outlasts the clips of one second, so the refusals below come from the pause and the
        // switch, not from a full cap.
        Run(world, 1.2f);
        world.Speaker.Paused = true;
        Assert.Null(mixer.Effects.PlayCapped(plain, "UI"));
        world.Speaker.Paused = false;
        mixer.Effects.IsOn = false;
        Assert.Null(mixer.Effects.PlayCapped(plain, "UI"));
    }

    [Fact]
    public void Effects_take_what_is_left_out_from_their_channel_and_end_with_their_object()
    {
        using var world = new World();
        var effects = Mixer().Effects;
        (effects.Volume, effects.Pitch) = (0.5f, 2);
        var ended = new List<string>();
        // Stopping the others from inside the callback must work while the engine is still ending
        // this voice.
        var bell = effects.Play(Tone("bell"), ended: () =>
        {
            ended.Add("bell");
            effects.StopAll();
        })!;
        var loud = effects.Play(Tone("loud", 9), volume: 0.8f, pitch: 1, ended: () => ended.Add("loud"))!;
        Assert.Equal((0.5f, 2, 0.8f, 1), (bell.Volume, bell.Pitch, loud.Volume, loud.Pitch));
        // Reaches the bell, which was given no volume, and leaves the loud one at its own.
        effects.Volume = 0;
        Assert.Equal((0, 0.8f), (bell.Volume, loud.Volume));
        // At pitch 2 the bell lasts half a second; its callback then ends the loud one, which has
        // 9 seconds.
        Run(world, 0.7f);
        Assert.False(loud.IsPlaying);

        var holder = new SceneObject("holder");
        var hum = effects.PlayLoop(Tone("hum"), holder, ended: () => ended.Add("hum"))!;
        var brief = effects.PlayLoop(Tone("brief"), null, longest: 3)!;
        // Both clips last one second, so it is the loop that keeps them going. At 2.5 seconds the
        // longest time of 3 isn't reached, and 0.7 later it is.
        Run(world, 2.5f);
        Assert.True(hum.IsPlaying && brief.IsPlaying);
        holder.DestroyNow();
        Run(world, 0.7f);
        Assert.False(hum.IsPlaying || brief.IsPlaying);
        Assert.Equal(["bell", "loud", "hum"], ended);
    }

    [Fact]
    public void Some_sounds_push_others_back_while_they_play()
    {
        using var world = new World();
        var mixer = Mixer();
        var (fanfare, chime) = (Tone("fanfare", 2), Tone("chime", 9));
        mixer.stored.groups = [new() { ducks = DuckingSetting.DuckMusic, duckVolume = 0.25f, clips = [fanfare] }];
        var song = mixer.Music.Play(Tone("song", 60), true);
        var other = mixer.Effects.Play(chime)!;
        // how loud and how high a voice is just now, its own volume aside
        static (float, float) Heard(Voice voice) => (MathF.Round(voice.ChannelVolume, 2), voice.ChannelPitch);

        mixer.Effects.PlayCapped(fanfare, "win");
        Run(world, 0.1f);
        // The music is caught on its way down: ducking fades and doesn't jump.
        Assert.InRange(song.ChannelVolume, 0.26f, 0.5f);
        Run(world, 0.2f);
        Assert.Equal(((0.25f, 1), (1, 1)), (Heard(song), Heard(other)));
        Run(world, 2);
        // The fanfare ended at 2 seconds, and the music is on its way back up.
        Assert.InRange(song.ChannelVolume, 0.3f, 0.9f);
        Run(world, 0.8f);
        Assert.Equal((1, 1), Heard(song));

        var horn = mixer.Effects.Play(Tone("horn", 9), delay: 0.5f, ducking: new(DuckingSetting.DuckAll, 0, 0.5f))!;
        // The horn hasn't begun, and until it does it pushes nothing back.
        Run(world, 0.4f);
        Assert.Equal((1, 1), Heard(song));
        mixer.Volume = 0.5f;
        Run(world, 1);
        // The horn isn't ducked by itself: it has just the mixer's 0.5, while the others have 0
        // and half the pitch.
        Assert.Equal(((0, 0.5f), (0, 0.5f), (0.5f, 1)), (Heard(song), Heard(other), Heard(horn)));
        // A sound that starts during the ducking is held back from its first moment.
        Assert.Equal(0, Heard(mixer.Effects.Play(chime)!).Item1);
    }

    [Fact]
    public void Stored_effects_are_found_by_name_and_vary()
    {
        using var world = new World();
        var effects = Mixer().Effects;
        var (clip, other) = (Tone("clip"), Tone("other"));
        effects.Stored.Save(clip, "clicks");
        // Varying a clip that isn't stored must not store it, as Find shows below.
        effects.Stored.Vary(other, 9, 0, 0);
        Assert.Equal((clip, null, clip), (effects.Stored.Find("clip"), effects.Stored.Find("other"), effects.Stored.FindGroup("clicks")!.clips.Single()));

        effects.Stored.Vary(clip, 0.5f, 0.1f, 0.2f);
        var voices = Enumerable.Range(0, 50).Select(_ => effects.Play(clip, volume: 0.5f)!).ToList();
        // The stored 0.5, give or take 0.1, times the given 0.5 is 0.2 to 0.3; the pitch is 1 give
        // or take 0.2. The limits leave a little room for rounding.
        Assert.All(voices, voice => Assert.True(voice is { Volume: > 0.19f and < 0.31f, Pitch: > 0.79f and < 1.21f }));
        Assert.True(voices.Select(voice => voice.Pitch).Distinct().Count() > 10);
        effects.Stored.Clear();
        Assert.Null(effects.Stored.Find("clip"));
    }

    [Fact]
    public void Effects_come_from_their_place_and_play_on_a_given_source()
    {
        using var world = new World();
        var mixer = Mixer();
        new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>().orthographicSize = 1;
        float PanAt(float x) => mixer.Effects.Play(Tone("step"), position: new(x, 0, 1))!.Pan;
        Assert.True((PanAt(-99), PanAt(0), PanAt(99)) is (-1, 0, 1));
        Assert.InRange(PanAt(0.5f), 0.1f, 0.9f);

        var source = new SceneObject("source").Add<AudioSource>();
        var first = source.Take(mixer.Effects.Play(Tone("first"), volume: 0.5f))!;
        // Null stands for a sound that wasn't played, and the present one goes on.
        Assert.Null(source.Take(null));
        Assert.True(first.IsPlaying);
        var second = source.Take(mixer.Effects.Play(Tone("second"), volume: 0.8f))!;
        source.volume = 0.4f;
        // The source's volume replaces the voice's own: 0.4, not 0.4 times 0.8.
        Assert.Equal((false, true, 0.4f), (first.IsPlaying, second.IsPlaying, second.Volume));
        source.Object.SetActive(false);
        Assert.False(second.IsPlaying);
    }
}
