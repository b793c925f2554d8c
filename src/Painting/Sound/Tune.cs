using System.Globalization;

namespace Brightwin.Painting;

/// <summary>Composes a loop of music from its words: scale, key, beats a minute, lead instrument, the number that picks the melody, and a style.</summary>
sealed class Tune
{
    static readonly IReadOnlyDictionary<string, (int[] Steps, int[] Chords)> scales = new Dictionary<string, (int[] Steps, int[] Chords)>
    {
        ["major"] = ([0, 2, 4, 5, 7, 9, 11], [0, 5, 3, 4]),
        ["minor"] = ([0, 2, 3, 5, 7, 8, 10], [0, 5, 2, 6]),
        ["dorian"] = ([0, 2, 3, 5, 7, 9, 10], [0, 3, 0, 6]),
        ["lydian"] = ([0, 2, 4, 6, 7, 9, 11], [0, 1, 4, 5]),
        ["phrygian"] = ([0, 1, 4, 5, 7, 8, 10], [0, 1, 0, 6]),
        ["mixolydian"] = ([0, 2, 4, 5, 7, 9, 10], [0, 6, 3, 0]),
        ["harmonic"] = ([0, 2, 3, 5, 7, 8, 11], [0, 3, 4, 0]),
        ["blues"] = ([0, 3, 5, 7, 10], [0, 2, 0, 3]),
        ["eastern"] = ([0, 2, 3, 7, 8], [0, 0, 4, 3]),
        ["pentatonic"] = ([0, 2, 4, 7, 9], [0, 3, 2, 4]),
    };

    static readonly string[] keys = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];
    static readonly string[] leads = ["brass", "bell", "pluck", "flute", "drum", "organ", "accordion", "fiddle", "marimba", "synth", "whistle", "banjo"];

    readonly string description;
    readonly int[] steps;
    readonly int[] chords;
    readonly int root;
    readonly double beat;
    readonly string lead;
    readonly int seed;
    readonly TuneStyle style;

    public Tune(string description, double faster = 1)
    {
        var words = description.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 5) words = [.. words, "pop"];
        if (words.Length != 6 || !scales.TryGetValue(words[0], out var scale) || !keys.Contains(words[1]) || !leads.Contains(words[3])
            || !TuneStyle.ByName.TryGetValue(words[5], out style!))
        {
            throw new FormatException($"'{description}' is no music: expected scale ({string.Join(", ", scales.Keys)}), key, beats a minute, "
                + $"lead ({string.Join(", ", leads)}), a number and a style ({string.Join(", ", TuneStyle.ByName.Keys)})");
        }
        this.description = description;
        (steps, chords) = scale;
        var key = Array.IndexOf(keys, words[1]);
        root = key > 7 ? 48 + key : 60 + key;
        beat = 60 / (double.Parse(words[2], CultureInfo.InvariantCulture) * faster);
        lead = words[3];
        seed = int.Parse(words[4], CultureInfo.InvariantCulture);
    }

    public Tune Faster(double factor) => new(description, factor);

    /// <summary>The note that many steps up the scale from the key.</summary>
    public double Note(int step)
    {
        var octave = (int)Math.Floor(step / (double)steps.Length);
        return root + steps[step - octave * steps.Length] + 12 * octave;
    }

    public PaintedSound Compose(int bars = 8)
    {
        var tape = new Tape(At(bars, 0)) { Loop = true };
        var chance = new Random(seed);
        var (theme, answer) = (Melody(chance), Melody(chance));
        for (var bar = 0; bar < bars; bar++)
        {
            var chord = chords[bar % chords.Length];
            Accompany(tape, bar, chord);
            Drum(tape, bar, bar == bars - 1);
            // the fourth bar leaves room, the next two answer the theme
            if (bar % 4 != 3 || bar == bars - 1) Sing(tape, bar, chord, bar % 8 is 4 or 5 ? answer : theme);
        }
        // it never rests, so it stays below all that the player does
        return tape.Room(0.16f).Finish(0.36f, 1.1f);
    }

    /// <summary>When that half beat of a bar begins.</summary>
    double At(int bar, int half) => ((bar * style.Length + half) * 0.5 + half % 2 * style.Swing) * beat;

    /// <summary>A step of the scale for each half beat, or none.</summary>
    int?[] Melody(Random chance)
    {
        var step = 4;
        return [.. Enumerable.Range(0, style.Length).Select(i =>
        {
            step = Math.Clamp(step + chance.Next(-2, 3), 0, 9);
            return i % (style.Length / 2) != 0 && chance.NextDouble() < style.Rests ? (int?)null : step;
        })];
    }

    void Accompany(Tape tape, int bar, int chord)
    {
        int[] triad = [0, 2, 4];
        var held = At(1, 0) + 0.25;
        foreach (var step in style.HasPad ? triad : [])
            tape.Add(At(bar, 0), held, Voices.Pad(Voices.Pitch(Note(chord + step)), held), 0.055f, step * 0.25f - 0.5f);
        for (var i = 0; i < style.Length; i++)
        {
            var (bass, strings) = (style.Bass[i], style.Strings[i]);
            if (bass != '.') tape.Add(At(bar, i), 0.5, Voices.Bass(Voices.Pitch(Note(chord + bass - '0') - 24)), i % 2 == 0 ? 0.34f : 0.18f);

            var (struck, length, gain) = strings switch { '.' => ([], 0, 0), 'c' => (triad, 0.28, 0.12f), _ => (new[] { strings - '0' }, 0.9, 0.17f) };
            foreach (var step in struck)
                tape.Add(At(bar, i), length, Voices.Pluck(tape.Chance, Voices.Pitch(Note(chord + step)), 0.45f, 0.994f), gain, i % 2 * 0.8f - 0.4f);
        }
    }

    void Drum(Tape tape, int bar, bool isLast)
    {
        for (var i = 0; i < style.Length; i++)
        {
            var at = At(bar, i);
            void Hit(string pattern, double length, Tone voice, float gain, float pan = 0)
            {
                if (pattern[i] != '.') tape.Add(at, length, voice, pattern[i] == 'X' ? gain : gain * 0.6f, pan);
            }
            Hit(style.Cymbal, 0.07, Voices.Noise(tape.Chance, i % 2 == 0 ? 70 : 45, 0.97f), 0.08f, 0.3f);
            Hit(style.Kick, 0.3, Voices.Kick, 0.5f);
            Hit(style.Snare, 0.2, Voices.Noise(tape.Chance, 24, 0.85f), 0.13f);
            Hit(style.Snare, 0.12, time => Voices.Fade(-30 * time) * Voices.Wave(190 * time), 0.2f);
            if (lead == "drum") tape.Add(at, 0.35, Voices.Tom(i % 4 == 3 ? 130 : i % 2 == 0 ? 82 : 104), i % 4 == 0 ? 0.42f : 0.2f, i % 2 * 0.6f - 0.3f);
        }
        if (!isLast || !style.Kick.Contains('X')) return;
        for (var i = 0; i < 4; i++) tape.Add(At(bar, style.Length - 2) + i * 0.25 * beat, 0.3, Voices.Tom(190 - i * 26), 0.3f, i * 0.3f - 0.45f);
    }

    void Sing(Tape tape, int bar, int chord, int?[] melody)
    {
        for (var i = 0; i < melody.Length; i++)
        {
            if (melody[i] is not { } step || (bar % 4 == 2 && i >= melody.Length - 2)) continue;
            if (bar % 2 == 1 && i >= melody.Length / 2) step--;
            if (i == 0) step += chord % 2;
            // a note is held through the rests after it
            var held = (1 + melody.Skip(i + 1).TakeWhile(next => next is null).Count()) * beat * 0.48;
            var (voice, length, gain) = Lead(Voices.Pitch(Note(step) + 12), held, tape.Chance);
            tape.Add(At(bar, i), length, voice, gain, 0.15f);
        }
    }

    (Tone Voice, double Length, float Gain) Lead(double pitch, double held, SteadyNoise chance) => lead switch
    {
        "bell" => (Voices.Bell(pitch, 4), 1.1, 0.2f),
        "brass" => (Voices.Brass(pitch / 2, held), held, 0.17f),
        "flute" or "drum" => (Voices.Flute(pitch, held, chance), held, 0.12f),
        "organ" => (Voices.Held(pitch / 2, held, 0.01, 0.002, 1, 0.8f, 0.3f, 0.5f, 0, 0.2f), held, 0.1f),
        "accordion" => (Voices.Held(pitch / 2, held, 0.03, 0.008, 0.7f, 0.6f, 0.6f, 0.35f, 0.3f, 0.2f, 0.15f), held, 0.11f),
        "fiddle" => (Voices.Held(pitch, held, 0.08, 0.004, 1, 0.5f, 0.33f, 0.25f, 0.2f, 0.14f), held, 0.11f),
        "synth" => (Voices.Held(pitch, held, 0.004, 0.006, 1, 0, 0.33f, 0, 0.2f, 0, 0.14f), held, 0.11f),
        "whistle" => (Voices.Held(pitch * 2, held, 0.04, 0.001, 1, 0.04f), held, 0.1f),
        "marimba" => (Voices.Mallet(pitch), 0.6, 0.3f),
        "banjo" => (Voices.Pluck(chance, pitch, 1, 0.985f), 0.5, 0.22f),
        _ => (Voices.Pluck(chance, pitch, 0.8f, 0.997f), 1.1, 0.2f),
    };
}
