using System.Globalization;

namespace Brightwin.Painting;

/// <summary>Composes a loop of music from five words: scale, key, beats a minute, lead instrument, and the number that picks the melody.</summary>
sealed class Tune
{
    static readonly IReadOnlyDictionary<string, (int[] Steps, int[] Chords)> scales = new Dictionary<string, (int[] Steps, int[] Chords)>
    {
        ["major"] = ([0, 2, 4, 5, 7, 9, 11], [0, 5, 3, 4]),
        ["minor"] = ([0, 2, 3, 5, 7, 8, 10], [0, 5, 2, 6]),
        ["dorian"] = ([0, 2, 3, 5, 7, 9, 10], [0, 3, 0, 6]),
        ["lydian"] = ([0, 2, 4, 6, 7, 9, 11], [0, 1, 4, 5]),
        ["phrygian"] = ([0, 1, 4, 5, 7, 8, 10], [0, 1, 0, 6]),
        ["pentatonic"] = ([0, 2, 4, 7, 9], [0, 3, 2, 4]),
    };

    static readonly string[] keys = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];
    static readonly string[] leads = ["brass", "bell", "pluck", "flute", "drum"];

    readonly string description;
    readonly int[] steps;
    readonly int[] chords;
    readonly int root;
    readonly double beat;
    readonly string lead;
    readonly int seed;

    public Tune(string description, double faster = 1)
    {
        var words = description.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != 5 || !scales.TryGetValue(words[0], out var scale) || !keys.Contains(words[1]) || !leads.Contains(words[3]))
            throw new FormatException($"'{description}' is no music: expected scale ({string.Join(", ", scales.Keys)}), key, beats a minute, lead ({string.Join(", ", leads)}) and a number");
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
        var tape = new Tape(bars * 4 * beat) { Loop = true };
        var melody = Melody();
        for (var bar = 0; bar < bars; bar++)
        {
            var chord = chords[bar % chords.Length];
            Accompany(tape, bar, chord);
            Drum(tape, bar, bar == bars - 1);
            // the third line answers shorter, the fourth leaves room
            if (bar % 4 != 3 || bar == bars - 1) Sing(tape, bar, chord, melody);
        }
        // it never rests, so it stays below all that the player does
        return tape.Room(0.16f).Finish(0.36f, 1.1f);
    }

    (double At, int Step, bool Silent)[] Melody()
    {
        var random = new Random(seed);
        var step = 4;
        return Enumerable.Range(0, 8).Select(i =>
        {
            step = Math.Clamp(step + random.Next(-2, 3), 0, 9);
            return (i * 0.5, step, i % 4 != 0 && random.NextDouble() < 0.32);
        }).ToArray();
    }

    void Accompany(Tape tape, int bar, int chord)
    {
        var start = bar * 4 * beat;
        foreach (var third in new[] { 0, 2, 4 })
            tape.Add(start, 4 * beat + 0.25, Voices.Pad(Voices.Pitch(Note(chord + third)), 4 * beat + 0.25), 0.055f, third * 0.25f - 0.5f);
        int[] arpeggio = [0, 2, 4, 2, 7, 4, 2, 4];
        for (var i = 0; i < 8; i++)
        {
            var at = start + i * 0.5 * beat;
            tape.Add(at, 0.5, Voices.Bass(Voices.Pitch(Note(chord + (i is 3 or 7 ? 4 : 0)) - 24)), i % 2 == 0 ? 0.34f : 0.18f);
            tape.Add(at, 0.9, Voices.Pluck(tape.Chance, Voices.Pitch(Note(chord + arpeggio[i])), 0.45f, 0.994f), 0.17f, i % 2 * 0.8f - 0.4f);
        }
    }

    void Drum(Tape tape, int bar, bool last)
    {
        for (var i = 0; i < 8; i++)
        {
            var at = (bar * 4 + i * 0.5) * beat;
            tape.Add(at, 0.07, Voices.Noise(tape.Chance, i % 2 == 0 ? 70 : 45, 0.97f), 0.07f, 0.3f);
            if (lead == "drum") tape.Add(at, 0.35, Voices.Tom(i % 4 == 3 ? 130 : i % 2 == 0 ? 82 : 104), i % 4 == 0 ? 0.42f : 0.2f, i % 2 * 0.6f - 0.3f);
            if (i % 4 == 0) tape.Add(at, 0.3, Voices.Kick, 0.5f);
            if (i % 4 != 2) continue;
            tape.Add(at, 0.2, Voices.Noise(tape.Chance, 24, 0.85f), 0.13f);
            tape.Add(at, 0.12, time => Voices.Fade(-30 * time) * Voices.Wave(190 * time), 0.2f);
        }
        if (!last) return;
        for (var i = 0; i < 4; i++) tape.Add((bar * 4 + 3 + i * 0.25) * beat, 0.3, Voices.Tom(190 - i * 26), 0.3f, i * 0.3f - 0.45f);
    }

    void Sing(Tape tape, int bar, int chord, (double At, int Step, bool Silent)[] melody)
    {
        for (var i = 0; i < melody.Length; i++)
        {
            var (at, step, silent) = melody[i];
            if (silent || (bar % 4 == 2 && i >= 6)) continue;
            if (bar % 2 == 1 && i > 3) step--;
            if (i == 0) step += chord % 2;
            var pitch = Voices.Pitch(Note(step) + 12);
            var (voice, length, gain) = lead switch
            {
                "bell" => (Voices.Bell(pitch, 4), 1.1, 0.2f),
                "brass" => (Voices.Brass(pitch / 2, beat * 0.48), beat * 0.5, 0.17f),
                "flute" or "drum" => (Voices.Flute(pitch, beat * 0.62, tape.Chance), beat * 0.65, 0.12f),
                _ => (Voices.Pluck(tape.Chance, pitch, 0.8f, 0.997f), 1.1, 0.2f),
            };
            tape.Add((bar * 4 + at) * beat, length, voice, gain, 0.15f);
        }
    }
}
