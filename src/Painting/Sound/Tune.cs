using System.Globalization;

namespace Brightwin.Painting;

/// <summary>The music of a machine by its words: scale, key, beats a minute, lead instrument, the number that picks the melody, and a style.</summary>
sealed class Tune
{
    static readonly string[] keys = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];

    readonly string description;
    readonly int root;

    public Tune(string description, double faster = 1)
    {
        var words = description.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 5) words = [.. words, "pop"];
        if (words.Length != 6 || !ToneScale.ByName.TryGetValue(words[0], out var scale) || !keys.Contains(words[1]) || !Lead.Names.Contains(words[3])
            || !TuneStyle.ByName.TryGetValue(words[5], out var style))
        {
            throw new FormatException($"'{description}' is no music: expected scale ({string.Join(", ", ToneScale.ByName.Keys)}), key, beats a minute, "
                + $"lead ({string.Join(", ", Lead.Names)}), a number and a style ({string.Join(", ", TuneStyle.ByName.Keys)})");
        }
        (this.description, Scale, Style) = (description, scale, style);
        var key = Array.IndexOf(keys, words[1]);
        root = key > 7 ? 48 + key : 60 + key;
        Beat = 60 / (double.Parse(words[2], CultureInfo.InvariantCulture) * faster);
        Lead = new(words[3]);

        var chance = new Random(int.Parse(words[4], CultureInfo.InvariantCulture));
        var first = chance.Next(scale.Progressions.Length);
        var second = (first + 1 + chance.Next(scale.Progressions.Length - 1)) % scale.Progressions.Length;
        Theme = new(scale.Progressions[first], Melody.Compose(chance, scale, scale.Progressions[first], style));
        Answer = new(scale.Progressions[second], Melody.Compose(chance, scale, scale.Progressions[second], style));
    }

    public ToneScale Scale { get; }

    public TuneStyle Style { get; }

    public Lead Lead { get; }

    /// <summary>Length of a beat in seconds.</summary>
    public double Beat { get; }

    /// <summary>What the machine is known by, and what comes in between.</summary>
    public TunePart Theme { get; }

    public TunePart Answer { get; }

    public Tune Faster(double factor) => new(description, factor);

    /// <summary>The note that many steps up the scale from the key.</summary>
    public double Note(int step) => root + Scale.Step(step);

    /// <summary>The notes of the key's chord upwards, three to an octave.</summary>
    public double Chord(int part) => ChordOn(0, part);

    /// <summary>The notes of the chord on any place of the harmony, three to an octave.</summary>
    public double ChordOn(int place, int part) => root + Scale.Chord(place, part);

    public double NoteOf(SungNote note) => root + note.Height;
}

/// <summary>Eight bars of a tune: the chords that go round, and the melody over them.</summary>
sealed record TunePart(int[] Chords, List<SungNote> Melody);
