namespace Brightwin.Painting;

/// <summary>
/// Plays a tune: its theme, an answer and a break by turns, so that three quarters of a minute pass before it repeats. Melody,
/// chords and drums are brought into balance, whatever instruments they are.
/// </summary>
/// <param name="isFestive">For free spins: bells double the melody, and whoever rested joins in.</param>
sealed class Arrangement(Tune tune, bool isFestive = false)
{
    const double LeastSeconds = 45, Octave = 12;
    const float ChordsBelowLead = -2, DrumsBelowLead = -5;

    const string FestiveCymbal = "XxXxXxXx", FestiveKick = "X...x...";

    readonly Dictionary<(string Instrument, double Note, double Length), Scratch> played = [];
    readonly SteadyNoise chance = new(12345);
    readonly TuneStyle style = tune.Style;

    delegate void Group(Tape tape, int bar, Section section);

    /// <summary>Who plays in eight bars.</summary>
    sealed record Section(TunePart Part, bool IsBreak, bool IsDoubled);

    /// <summary>How long it plays before it repeats.</summary>
    public double Seconds => At(Order.Length * Melody.Bars, 0);

    double BarLength => At(1, 0);

    /// <param name="level">See <see cref="Levels.Music"/>.</param>
    /// <param name="bars">0 = as many as it takes.</param>
    public PaintedSound Play(double level = Levels.Music, int bars = 0)
    {
        var order = bars > 0 ? "A" : Order;
        if (bars == 0) bars = order.Length * Melody.Bars;
        var tape = new Tape(At(bars, 0)) { Loop = true };
        foreach (var (group, below) in new (Group, float)[] { (Sing, 0), (Accompany, ChordsBelowLead), (Drum, DrumsBelowLead) })
        {
            var gain = GainOf(group, below);
            for (var bar = 0; gain > 0 && bar < bars; bar++)
                group(tape.Louder(gain), bar, SectionOf(order, bar / Melody.Bars));
            // no other group has the same instruments
            foreach (var voice in played.Values) voice.Dispose();
            played.Clear();
        }
        return tape.Louder(1).Room(0.16f).FinishMusic(level);
    }

    /// <summary>Its parts: the theme, the answer, and a break that leads back to the theme.</summary>
    string Order => Math.Ceiling(LeastSeconds / BarLength / Melody.Bars) switch
    {
        <= 2 => "AB",
        3 => "ABC",
        4 => "ABAC",
        5 => "ABACB",
        _ => "ABACAB",
    };

    Section SectionOf(string order, int part) => new(order[part] == 'B' ? tune.Answer : tune.Theme, order[part] == 'C', order[part] == 'A' && part > 0);

    /// <summary>What brings the group to that level, judged by the theme.</summary>
    float GainOf(Group group, float level)
    {
        const int bars = 4;
        using var sample = new Tape(At(bars, 0)) { Loop = true };
        for (var bar = 0; bar < bars; bar++) group(sample, bar, new(tune.Theme, false, false));
        // a plucked lead would drown the others at each stroke if its pauses counted
        var loudness = sample.Loudness.Loudest;
        return loudness <= -60 ? 0 : (float)Math.Pow(10, (level - 20 - loudness) / 20);
    }

    /// <summary>When that half beat of a bar begins.</summary>
    double At(int bar, int half) => ((bar * style.Length + half) * 0.5 + half % 2 * style.Swing) * tune.Beat;

    Scratch Play(string instrument, double note, double length, Func<Tone> voice)
    {
        if (!played.TryGetValue((instrument, note, length), out var known)) played[(instrument, note, length)] = known = Tape.Record(length, voice());
        return known;
    }

    void Sing(Tape tape, int bar, Section section)
    {
        var inPart = bar % Melody.Bars;
        if (section.IsBreak && inPart < Melody.Bars / 2) return;
        var chord = section.Part.Chords[inPart % section.Part.Chords.Length];
        foreach (var note in section.Part.Melody.Where(note => note.Bar == inPart))
        {
            var accent = note.Half % (style.Length / 2) == 0 ? 1 : 0.8f;
            Sing(tape, bar, note, tune.NoteOf(note) + Octave, accent, 0.15f);
            // the second time another voice joins in below
            if (section.IsDoubled) Sing(tape, bar, note, tune.NoteOf(note) - note.Height + tune.Scale.Nearest(chord, note.Height - 4) + Octave, accent * 0.5f, -0.3f);
        }
    }

    void Sing(Tape tape, int bar, SungNote note, double height, float gain, float pan)
    {
        if (isFestive) tape.Lay(At(bar, note.Half), Play("bell", height + Octave, 0.9, () => Voices.Bell(Voices.Pitch(height + Octave), 6)), gain * 0.07f, -pan);
        var held = note.Held * tune.Beat * 0.48;
        if (!played.TryGetValue(("lead", height, held), out var known)) played[("lead", height, held)] = known = tune.Lead.Play(height, held, chance);
        tape.Lay(At(bar, note.Half), known, gain, pan);
    }

    void Accompany(Tape tape, int bar, Section section)
    {
        var inPart = bar % Melody.Bars;
        var chord = section.Part.Chords[inPart % section.Part.Chords.Length];
        var isAlone = section.IsBreak && inPart < Melody.Bars / 2;
        // chords stay close to each other: those on the upper places lie below the key
        var low = chord > 3 ? chord - 7 : chord;
        double[] triad = [tune.ChordOn(low, 0), tune.ChordOn(low, 1), tune.ChordOn(low, 2)];
        if (style.HasPad || isAlone)
        {
            var held = BarLength + 0.25;
            foreach (var (part, note) in triad.Index()) tape.Lay(At(bar, 0), Play("pad", note, held, () => Voices.Pad(Voices.Pitch(note), held)), 0.055f, part * 0.5f - 0.5f);
        }
        for (var i = 0; i < style.Length; i++)
        {
            var (bass, strings) = (style.Bass[i], style.Strings[i]);
            if (bass != '.' && !isAlone)
            {
                var note = Above(chord, bass) - 2 * Octave;
                var next = style.Bass.AsSpan(i + 1).IndexOfAnyExcept('.');
                var held = Math.Clamp((next < 0 ? style.Length - i : next + 1) * 0.5 * tune.Beat, 0.25, 4);
                tape.Lay(At(bar, i), Play("bass", note, held, () => Voices.Bass(Voices.Pitch(note), held)), i % 2 == 0 ? 0.34f : 0.18f);
            }

            if (strings == '.') continue;
            var isChord = strings == 'c';
            foreach (var note in isChord ? triad : [Above(low, strings)])
                tape.Lay(At(bar, i), Play("string", note, isChord ? 0.28 : 0.9, () => Voices.Pluck(chance, Voices.Pitch(note), 0.45f, 0.994f)), isChord ? 0.12f : 0.17f, i % 2 * 0.8f - 0.4f);
        }
    }

    /// <summary>So many steps of the harmony above the chord's root.</summary>
    double Above(int chord, char steps) => tune.ChordOn(chord + (steps - '0'), 0);

    void Drum(Tape tape, int bar, Section section)
    {
        var inPart = bar % Melody.Bars;
        if (section.IsBreak && inPart < Melody.Bars / 2) return;
        for (var i = 0; i < style.Length; i++)
        {
            Hit(isFestive ? FestiveCymbal : style.Cymbal, "cymbal" + i % 2, 0.07, () => Voices.Noise(chance, i % 2 == 0 ? 70 : 45, 0.97f), 0.14f, 0.3f);
            Hit(isFestive && !style.Kick.Contains('X') ? FestiveKick : style.Kick, "kick", 0.3, () => Voices.Kick, 0.5f);
            Hit(style.Snare, "snare", 0.2, () => Voices.Noise(chance, 24, 0.85f), 0.17f);
            Hit(style.Snare, "skin", 0.12, () => time => Voices.Fade(-30 * time) * Voices.Wave(190 * time), 0.2f);
            if (tune.Lead.Name == "drum") Tom(i, i % 4 == 3 ? 130 : i % 2 == 0 ? 82 : 104, i % 4 == 0 ? 0.42f : 0.2f, i % 2 * 0.6f - 0.3f);

            void Hit(string pattern, string drum, double length, Func<Tone> voice, float gain, float pan = 0)
            {
                if (pattern[i] != '.') tape.Lay(At(bar, i), Play(drum, 0, length, voice), pattern[i] == 'X' ? gain : gain * 0.6f, pan);
            }
        }
        // a roll leads on to the next part
        if (inPart != Melody.Bars - 1 || !style.Kick.Contains('X')) return;
        for (var i = 0; i < 4; i++) Tom(style.Length - 2 + i * 0.5, 190 - i * 26, 0.3f, i * 0.3f - 0.45f);

        void Tom(double half, double pitch, float gain, float pan) =>
            tape.Lay(At(bar, 0) + half * 0.5 * tune.Beat, Play("tom", pitch, 0.35, () => Voices.Tom(pitch)), gain, pan);
    }
}
