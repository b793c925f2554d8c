/*
 * Checks the painted sounds and tunes by measuring their samples, not by comparing them with
 * stored ones. Check holds the rules for any one sound: its peak, loudness, centring and the join
 * from its end to its start. CheckAll makes many sounds in parallel and then puts each through
 * Check. The other tests ask about loudness between sounds, the notes of a Tune and what packing
 * costs; those on machines share the tunes field, which is read once.
 */
using Brightwin.Painting;

namespace Brightwin.Tests;

public class SoundTests
{
    const int Highest = 29_000;

    static readonly string[] tunes = [.. ArtFiles.Machines.Select(machine => ArtFiles.Read(machine).music)];

    [Fact]
    public void Every_sound_of_the_game_is_in_balance_and_never_clicks() => CheckAll(SoundBook.Common, SoundBook.Make);

    /// <summary>Each sound on another machine, so that together they are heard in many keys and on all instruments.</summary>
    [Fact]
    public void So_is_every_sound_of_the_machines()
    {
        var names = SoundBook.OfMachines.Where(name => !name.EndsWith("Music")).ToList();
        // Goes through the tunes in steps of 7, starting over at their end: with 20 tunes, the
        // sound at index 3 would take tune 1.
        CheckAll(names, name => SoundBook.Make(tunes[names.IndexOf(name) * 7 % tunes.Length], name));
    }

    /// <summary>
    /// The fourth word of the music names its instrument, as brass in "major C 160 brass 1", so one
    /// tune stands for each instrument.
    /// </summary>
    [Fact]
    public void Wins_get_louder_with_their_size_on_every_instrument() => Parallel.ForEach(tunes.DistinctBy(music => music.Split(' ')[3]), music =>
    {
        string[] sizes = ["getWild", "tinyWinSound0", "smallWinSound0", "midWinSound0", "bigWinSound0"];
        var levels = sizes.Select(name => Loudness.Of(SoundBook.Make(music, name)).Loudest).ToList();
        Assert.All(levels.Zip(levels.Skip(1)), pair => Assert.True(pair.Second - pair.First is > 1.9 and < 3.1, $"{music}: {string.Join(", ", levels)}"));
    });

    [Fact]
    public void A_short_sound_ends_in_silence_though_its_echo_goes_on() =>
        Assert.Equal([0, 0], SoundBook.Make(tunes[0], "betRaised").Samples[^2..].ToArray());

    [Fact]
    public void Tunes_play_for_three_quarters_of_a_minute_and_are_all_as_loud() => Parallel.ForEach(tunes, music =>
    {
        var arrangement = new Arrangement(new(music));
        Assert.InRange(arrangement.Seconds, 45, 90);
        var start = arrangement.Play(bars: 4);
        Assert.InRange(Loudness.Of(start).Whole, -22.5, -21.5);
        Check(music, start);
    });

    [Fact]
    public void Melodies_fit_their_chords()
    {
        foreach (var music in tunes)
        {
            var tune = new Tune(music);
            foreach (var part in new[] { tune.Theme, tune.Answer })
            {
                var chords = part.Chords.Select(root => Enumerable.Range(0, 3).Select(i => tune.ChordOn(root, i)).ToArray()).ToArray();
                // a third and a fifth, whatever the scale
                Assert.All(chords, chord => Assert.True((chord[1] - chord[0], chord[2] - chord[0]) is (3 or 4, 6 or 7), music));
                // With a style Length of 8, notes whose Half is 0 or 4 are stressed; those between
                // may leave the chord.
                var stressed = part.Melody.FindAll(note => note.Half % (tune.Style.Length / 2) == 0);
                Assert.True(stressed.Count >= Melody.Bars);
                // A distance of 12 or -12 is the same note in another octave. The chords start
                // over when the melody has more bars than chords.
                Assert.All(stressed, note => Assert.Contains(chords[note.Bar % chords.Length], of => (of - tune.NoteOf(note)) % 12 == 0));
            }
        }
    }

    [Fact]
    public void Every_style_can_be_played() =>
        Assert.All(TuneStyle.ByName.Keys, style => Check(style, new Arrangement(new($"major C 200 synth 1 {style}")).Play(bars: 1)));

    [Fact]
    public void Packed_music_sounds_the_same()
    {
        using var sound = SoundBook.Make("major C 160 brass 1", "backgroundMusic");
        var packed = PackedSamples.Pack(sound.Samples, sound.Channels);
        Assert.True(packed.Bytes.Length < sound.Samples.Length * sizeof(short) / 3.7);

        // Room for one frame more than a page: the first frame of the next page or, after the last
        // page, of the sound itself.
        var page = new short[(PackedSamples.PageLength + 1) * sound.Channels];
        var (power, error) = (0.0, 0.0);
        for (var number = 0; number * PackedSamples.PageLength < packed.Length; number++)
        {
            packed.Read(number, page);
            var start = number * PackedSamples.PageLength * sound.Channels;
            for (var i = 0; i < page.Length; i++)
            {
                double sample = sound.Samples[(start + i) % sound.Samples.Length];
                (power, error) = (power + sample * sample, error + Math.Pow(sample - page[i], 2));
                // In the last page the two samples past the end are still compared, with the first
                // two of the sound; the rest of the buffer is left out.
                if (start + i == sound.Samples.Length + 1) break;
            }
        }
        // 30 dB means that the sound has a thousand times the power of the error.
        Assert.True(10 * Math.Log10(power / error) > 30, $"{10 * Math.Log10(power / error)} dB above its noise");
    }

    static void CheckAll(IEnumerable<string> names, Func<string, PaintedSound> make) =>
        Assert.All(names.AsParallel().Select(name => (name, Sound: make(name))).ToList(), made => Check(made.name, made.Sound));

    /// <summary>What is too loud, or is cut off, is heard as a fault whatever it plays.</summary>
    static void Check(string name, PaintedSound sound)
    {
        var samples = sound.Samples.ToArray();
        // As a short, -32768 would overflow in Math.Abs; as an int it becomes 32768 and fails the
        // limit.
        Assert.True(samples.Max(sample => Math.Abs((int)sample)) < Highest, $"{name} is too loud");
        Assert.True(Loudness.Of(sound).Loudest is > -30 and < -11, $"{name} has {Loudness.Of(sound).Loudest}");
        Assert.True(Math.Abs(samples.Average(sample => (double)sample)) < 260, $"{name} isn't centred");

        // round and round, the step from its end to its start is no greater than those within; else it begins and ends in silence
        var widest = 0;
        // The samples of two channels alternate, so each is compared with the one two places
        // before it.
        for (var i = 2; i < samples.Length; i++) widest = Math.Max(widest, Math.Abs(samples[i] - samples[i - 2]));
        var seam = Math.Max(Math.Abs(samples[0] - samples[^2]), Math.Abs(samples[1] - samples[^1]));
        // A widest inner step of 4000 allows a seam of 2000 at most.
        Assert.True(seam <= widest / 2, $"{name} clicks at its seam: {seam} of {widest}");
    }
}
