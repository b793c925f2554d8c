namespace Brightwin.Painting;

/// <summary>What a tune is made of, all in semitones above its key or in places of the harmony.</summary>
/// <param name="Steps">The notes that the melody sings.</param>
/// <param name="Harmony">The seven notes of which every second one makes a chord; scales of five notes borrow theirs.</param>
/// <param name="Progressions">Ways in which four chords follow each other, by the place of their root.</param>
sealed record ToneScale(int[] Steps, int[] Harmony, int[][] Progressions)
{
    static readonly int[] major = [0, 2, 4, 5, 7, 9, 11], mixolydian = [0, 2, 4, 5, 7, 9, 10], harmonic = [0, 2, 3, 5, 7, 8, 11];
    static readonly int[][] ofMajor = [[0, 5, 3, 4], [0, 3, 0, 4], [0, 4, 5, 3], [5, 3, 0, 4]], ofHarmonic = [[0, 3, 4, 0], [0, 5, 3, 4], [0, 4, 0, 4]];

    public static readonly IReadOnlyDictionary<string, ToneScale> ByName = new Dictionary<string, ToneScale>
    {
        ["major"] = Seven(major, ofMajor),
        ["minor"] = Seven([0, 2, 3, 5, 7, 8, 10], [[0, 5, 2, 6], [0, 6, 5, 6], [0, 3, 5, 6], [0, 2, 6, 3]]),
        ["dorian"] = Seven([0, 2, 3, 5, 7, 9, 10], [[0, 3, 0, 6], [0, 6, 3, 0], [0, 2, 6, 3]]),
        ["lydian"] = Seven([0, 2, 4, 6, 7, 9, 11], [[0, 1, 4, 5], [0, 1, 0, 4], [0, 4, 1, 5]]),
        ["phrygian"] = Seven([0, 1, 4, 5, 7, 8, 10], [[0, 1, 0, 6], [0, 1, 3, 1], [0, 3, 1, 0]]),
        ["mixolydian"] = Seven(mixolydian, [[0, 6, 3, 0], [0, 3, 6, 0], [0, 4, 6, 3]]),
        ["harmonic"] = Seven(harmonic, ofHarmonic),
        ["blues"] = new([0, 3, 5, 7, 10], mixolydian, [[0, 3, 0, 4], [0, 0, 3, 0], [0, 6, 3, 0]]),
        ["eastern"] = new([0, 2, 3, 7, 8], harmonic, ofHarmonic),
        ["pentatonic"] = new([0, 2, 4, 7, 9], major, ofMajor),
    };

    static ToneScale Seven(int[] steps, int[][] progressions) => new(steps, steps, progressions);

    public int Step(int place) => At(Steps, place);

    /// <summary>The notes of the chord whose root has that place, from the root on upwards.</summary>
    public int Chord(int root, int part) => At(Harmony, root + part / 3 * 7 + part % 3 * 2);

    /// <summary>The note of the chord that is nearest to this one.</summary>
    public int Nearest(int root, int note)
    {
        for (var apart = 0; ; apart++)
        {
            if (Fits(root, note + apart)) return note + apart;
            if (Fits(root, note - apart)) return note - apart;
        }
    }

    /// <summary>The next note of the chord above this one, or below it when the way is -1.</summary>
    public int Next(int root, int note, int way)
    {
        do note += way;
        while (!Fits(root, note));
        return note;
    }

    public bool Fits(int root, int note) => Enumerable.Range(0, 3).Any(part => (Chord(root, part) - note) % 12 == 0);

    public static int At(int[] notes, int place)
    {
        var octave = (int)Math.Floor(place / (double)notes.Length);
        return notes[place - octave * notes.Length] + 12 * octave;
    }
}
