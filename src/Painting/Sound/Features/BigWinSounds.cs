/*
 * Paints the music for big wins and rewards out of short bars and closing chords. All maps each
 * name to a function, so nothing is painted until that function is called. March lays one Bar per
 * chord and ends on a Chord, Drive lays its bars on a looping tape with no ending, and Hit is a
 * single Chord. Bar and Chord only add voices to the tape they are given; their callers then add
 * the room and set the level.
 */
using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>The music of celebrations, each piece as long as its window.</summary>
static class BigWinSounds
{
    /// <summary>
    /// In seconds. A bar has four beats and so lasts 0.8.
    /// </summary>
    const double Beat = 0.2;

    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["bigWinMediumSound0"] = () => March(60, [0, 5, 7]),
        ["bigWinSmallSound0"] = () => March(62, [0, 8, 10, 7]),
        ["bigWinCountUp"] = Drive,
        ["bigWinTier"] = () => Hit(67, 1.1),
        ["bigWinSound0"] = () => Hit(60, 1.8),
        ["fiveOfAKind"] = () => SoundEffects.Run([72, 76, 79, 84, 88, 91, 96], 0.065),
        ["cashBack"] = () => SoundEffects.Run([96, 100, 103, 108, 103, 108], 0.05, 0.6f),
    };

    /// <summary>
    /// Semitones above the root: a major chord with its octave.
    /// </summary>
    static IEnumerable<int> Major => [0, 4, 7, 12];

    /// <summary>A bar on each of these chords, and a last one that rings out.</summary>
    static PaintedSound March(double root, int[] chords)
    {
        const double lastChord = 1.6;
        // The bars end where the last chord begins: three chords take 2.4 seconds, and with the
        // 1.6 that ring out the tape is 4 seconds long.
        var end = chords.Length * 4 * Beat;
        var tape = new Tape(end + lastChord);
        for (var bar = 0; bar < chords.Length; bar++) Bar(tape, bar * 4 * Beat, root + chords[bar]);
        return Chord(tape, end, root + 12, lastChord).Room(0.24f).Finish(0.8f, 1.2f);
    }

    /// <summary>Goes round for as long as a win counts up.</summary>
    static PaintedSound Drive()
    {
        int[] chords = [60, 65, 62, 67];
        // The tape is exactly four bars long, 3.2 seconds, so the first bar follows the last
        // without a gap.
        var tape = new Tape(chords.Length * 4 * Beat) { Loop = true };
        for (var bar = 0; bar < chords.Length; bar++) Bar(tape, bar * 4 * Beat, chords[bar]);
        return tape.Room(0.18f).Finish(0.62f, 1.2f);
    }

    static PaintedSound Hit(double root, double length) => Chord(new Tape(length), 0, root, length).Room(0.26f).Finish(0.85f, 1.2f);

    /// <summary>Brass calls over drums and bass, and coins ring up the chord.</summary>
    static void Bar(Tape tape, double at, double root)
    {
        // Start and length in beats. The last call ends at beat 3.7, just before the next bar's
        // brass comes in.
        foreach (var (beat, beats) in new[] { (0, 1.3), (1.5, 0.4), (2, 1.7) })
            foreach (var note in Major) tape.Add(at + beat * Beat, beats * Beat, Brass(Pitch(root + note), beats * Beat), 0.13f, (note - 6) * 0.06f);

        for (var beat = 0; beat < 4; beat++)
        {
            // The bass lies two octaves below the root and goes up a fifth on every second beat.
            tape.Add(at + beat * Beat, Beat, Bass(Pitch(root - 24 + beat % 2 * 7)), 0.3f);
            tape.Add(at + beat * Beat, 0.3, beat % 2 == 0 ? Kick : Noise(tape.Chance, 24, 0.7f), 0.42f);
        }
        // Eight bells, 0.1 seconds apart, climb two octaves and fill the bar.
        foreach (var (i, note) in Major.Concat(Major.Select(note => note + 12)).Index())
            tape.Add(at + i * Beat / 2, 0.4, Bell(Pitch(root + 12 + note), 10), 0.2f, i % 2 * 0.9f - 0.45f);
    }

    /// <summary>All brass at once with drum and cymbal, and glitter after it.</summary>
    static Tape Chord(Tape tape, double at, double root, double length)
    {
        var held = length * 0.6;
        // The remainder keeps its sign in C#, so -12 gives -2 and the lowest note goes furthest
        // left, to -0.6, while 7 and 12 stand in the middle.
        foreach (var note in Major.Append(-12).Append(16)) tape.Add(at, held, Brass(Pitch(root + note), held), 0.16f, (note % 5 - 2) * 0.15f);
        tape.Add(at, 0.5, Kick, 0.7f).Add(at, length, Noise(tape.Chance, 4, 0.9f), 0.2f);
        // Bells start only while the brass is held: at a length of 1.6 that is 0.96 seconds, so 14
        // of them, the last at 0.91.
        for (var i = 0; i * 0.07 < held; i++) tape.Add(at + i * 0.07, 0.5, Bell(Pitch(root + 24 + Major.ElementAt(i % 4)), 9), 0.16f, i % 2 * 1.2f - 0.6f);
        return tape;
    }
}
