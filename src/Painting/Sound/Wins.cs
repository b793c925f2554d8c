using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>What a win sounds like, in the key of the music and on the instrument that leads it.</summary>
static class Wins
{
    const double Beat = 0.2;

    /// <summary>Notes of the key's chord one after the other.</summary>
    /// <param name="parts">See <see cref="Tune.Chord"/>.</param>
    /// <param name="step">Seconds between two notes; a negative place is a rest.</param>
    public static PaintedSound Jingle(Tune tune, int[] parts, double step, double level, double ring = 0.8) => SoundEffects.Short(parts.Length * step + ring, tape =>
    {
        for (var i = 0; i < parts.Length; i++)
            if (parts[i] >= 0) Ring(tape, tune, i * step, tune.Chord(parts[i]), ring, i);
        return tape.Room(0.2f);
    }, level);

    /// <summary>Notes one after the other, given as steps of the scale.</summary>
    public static PaintedSound Steps(Tune tune, int[] steps, double step, double level, double ring = 0.8) => SoundEffects.Short(steps.Length * step + ring, tape =>
    {
        for (var i = 0; i < steps.Length; i++) Ring(tape, tune, i * step, tune.Note(steps[i]), ring, i);
        return tape.Room(0.2f);
    }, level);

    /// <summary>The first bar of the machine's theme, hurried, and the chord that it leads to.</summary>
    public static PaintedSound Hook(Tune tune, double level)
    {
        const double half = 0.1, rest = 1.5;
        var end = tune.Style.Length * half;
        return SoundEffects.Short(end + rest, tape =>
        {
            foreach (var note in tune.Theme.Melody.Where(note => note.Bar == 0)) Ring(tape, tune, note.Half * half, tune.NoteOf(note) + 12, Math.Max(0.3, note.Held * half), note.Half);
            return Chord(tape, tune, end, 0, rest * 0.5, 0.6f).Room(0.24f);
        }, level);
    }

    /// <summary>A run up the chord, brass, and glitter; each size once more and higher.</summary>
    public static PaintedSound Fanfare(Tune tune, int size, double level) => SoundEffects.Short(1.9 + size * 0.55, tape =>
    {
        const double step = 0.085;
        for (var i = 0; i < size * 6; i++) Ring(tape, tune, i * step, tune.Chord(i % 6 + i / 6 + 2), 0.7, i);
        return Chord(tape, tune, size * 6 * step, size - 1, 0.95, 1).Room(0.26f);
    }, level);

    /// <summary>A bar on each of these chords, and a last one that rings out.</summary>
    public static PaintedSound March(Tune tune, int[] chords, double level)
    {
        const double lastChord = 1.6;
        var end = chords.Length * 4 * Beat;
        var tape = new Tape(end + lastChord);
        for (var bar = 0; bar < chords.Length; bar++) Bar(tape, tune, bar * 4 * Beat, chords[bar]);
        return Chord(tape, tune, end, 1, lastChord * 0.6, 1.3f).Room(0.24f).Finish(level, 1.2f);
    }

    /// <summary>Goes round for as long as a win counts up, on the chords of the machine's theme.</summary>
    public static PaintedSound Drive(Tune tune, double level)
    {
        var chords = tune.Theme.Chords;
        var tape = new Tape(chords.Length * 4 * Beat) { Loop = true };
        for (var bar = 0; bar < chords.Length; bar++) Bar(tape, tune, bar * 4 * Beat, chords[bar]);
        return tape.Room(0.18f).Finish(level, 1.2f);
    }

    public static PaintedSound Hit(Tune tune, int parts, double length, double level) =>
        Chord(new(length), tune, 0, parts, length * 0.6, 1.3f).Room(0.26f).Finish(level, 1.2f);

    static void Ring(Tape tape, Tune tune, double at, double note, double ring, int i)
    {
        var side = (i % 3 - 1) * 0.4f;
        using var sung = tune.Lead.Play(note, Math.Min(ring, 0.32), tape.Chance);
        tape.Lay(at, sung, 2.2f, side);
        tape.Add(at, ring, Bell(Pitch(note + 12), 7), 0.16f, -side);
        tape.Add(at, ring * 0.8, Pluck(tape.Chance, Pitch(note - 12), 0.6f), 0.25f);
    }

    /// <summary>Brass calls over drums and bass, and coins ring up the chord.</summary>
    static void Bar(Tape tape, Tune tune, double at, int chord)
    {
        foreach (var (beat, beats) in new[] { (0, 1.3), (1.5, 0.4), (2, 1.7) })
            for (var part = 0; part < 4; part++)
                tape.Add(at + beat * Beat, beats * Beat, Brass(Pitch(tune.ChordOn(chord, part)), beats * Beat), 0.13f, (part - 1.5f) * 0.24f);

        for (var beat = 0; beat < 4; beat++)
        {
            tape.Add(at + beat * Beat, Beat, Bass(Pitch(tune.ChordOn(chord, beat % 2 * 2) - 24)), 0.3f);
            tape.Add(at + beat * Beat, 0.3, beat % 2 == 0 ? Kick : Noise(tape.Chance, 24, 0.7f), 0.42f);
        }
        for (var i = 0; i < 8; i++)
            tape.Add(at + i * Beat / 2, 0.4, Bell(Pitch(tune.ChordOn(chord, i % 4 + 3 + i / 4)), 10), 0.2f, i % 2 * 0.9f - 0.45f);
    }

    /// <summary>All brass at once with drum and cymbal, and glitter after it.</summary>
    /// <param name="higher">By how many notes of the chord it is turned up.</param>
    static Tape Chord(Tape tape, Tune tune, double at, int higher, double held, float drums)
    {
        for (var part = 0; part < 5; part++)
            tape.Add(at, held, Brass(Pitch(tune.Chord(part + higher)), held), 0.16f, (part - 2) * 0.2f);
        tape.Add(at, held, Brass(Pitch(tune.Chord(0) - 12), held), 0.16f);
        tape.Add(at, 0.5, Kick, 0.55f * drums).Add(at, held * 1.6, Noise(tape.Chance, 4, 0.9f), 0.14f * drums);
        for (var i = 0; i * 0.07 < held; i++) tape.Add(at + i * 0.07, 0.5, Bell(Pitch(tune.Chord(i % 4 + 6)), 9), 0.16f, i % 2 * 1.2f - 0.6f);
        return tape;
    }
}
