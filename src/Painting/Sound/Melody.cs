namespace Brightwin.Painting;

/// <summary>A note of a melody: where in its part it begins and how long it is held, in half beats, and its height above the key.</summary>
readonly record struct SungNote(int Bar, int Half, int Held, int Height);

/// <summary>
/// Eight bars that are remembered: a first bar comes back again and again, another one answers it, and every fourth rests on a
/// long note. On its strong beats a melody sings notes of the chord.
/// </summary>
static class Melody
{
    public const int Bars = 8;

    // the hook, its answer, and the long note
    static readonly int[] plan = [0, 1, 0, 2, 0, 1, 1, 2];

    public static List<SungNote> Compose(Random chance, ToneScale scale, int[] chords, TuneStyle style)
    {
        var begins = chance.Next(2, 6);
        (int Half, int Climb)[][] ideas = [Idea(chance, style), Idea(chance, style), [(0, chance.Next(-1, 2))]];
        var notes = new List<SungNote>();
        var place = begins;
        for (var bar = 0; bar < Bars; bar++)
        {
            var chord = chords[bar % chords.Length];
            if (plan[bar] == 0) place = begins;
            var idea = ideas[plan[bar]];
            for (var i = 0; i < idea.Length; i++)
            {
                var (half, climb) = idea[i];
                var held = (i + 1 < idea.Length ? idea[i + 1].Half : style.Length) - half;
                place = Turn(place + climb, scale);
                var height = scale.Step(place);
                // a note in passing may rub against the chord, one that is stressed or held may not
                if (half % (style.Length / 2) == 0 || held > 1)
                {
                    height = scale.Nearest(chord, height);
                    // it would stand still where it means to move on
                    if (climb != 0 && notes.Count > 0 && height == notes[^1].Height) height = scale.Next(chord, height, climb > 0 ? 1 : -1);
                    place = Enumerable.Range(-2, 16).MinBy(step => Math.Abs(scale.Step(step) - height));
                }
                notes.Add(new(bar, half, held, height));
            }
        }
        return notes;
    }

    /// <summary>When the notes of a bar begin, and by how many steps each lies above the one before.</summary>
    static (int Half, int Climb)[] Idea(Random chance, TuneStyle style)
    {
        // one leap gives it a face, the rest goes in steps
        var leap = chance.Next(1, 4);
        return [.. Enumerable.Range(0, style.Length)
            .Where(half => half % (style.Length / 2) == 0 || chance.NextDouble() >= style.Rests)
            .Select((half, i) => (half, i == 0 ? 0 : (chance.Next(2) * 2 - 1) * (i == leap ? chance.Next(2, 4) : 1)))];
    }

    /// <summary>At the ends of its range a melody turns back.</summary>
    static int Turn(int place, ToneScale scale)
    {
        var highest = scale.Steps.Length + 2;
        return place > highest ? 2 * highest - place : Math.Abs(place);
    }
}
