using System.Globalization;

namespace Brightwin.Machines;

/// <summary>A reel of which only the numbers of its symbols are fixed, and not their order.</summary>
/// <param name="weights">Each code with its number of stops: "bl 9, 1b 10".</param>
sealed class ZidazirReel(string weights)
{
    /// <summary>A newly shuffled strip, its codes with blanks between.</summary>
    public string generate()
    {
        string[] strip =
        [
            .. from weight in weights.Split(", ")
               let words = weight.Split(' ')
               from code in Enumerable.Repeat(words[0], int.Parse(words[1], CultureInfo.InvariantCulture))
               select code,
        ];

        for (var stop = strip.Length - 1; stop >= 0; stop--) Swap(strip, stop, RandomSet.singleInRange(0, stop));
        PartNeighbours(strip);
        return string.Join(' ', strip);
    }

    // one pass only, so a few equal neighbours may remain
    static void PartNeighbours(string[] strip)
    {
        for (var stop = 0; stop < strip.Length; stop++)
        {
            var next = (stop + 1) % strip.Length;
            if (strip[stop] != strip[next]) continue;
            var other = Array.FindIndex(strip, next + 1, code => code != strip[next]);
            if (other >= 0) Swap(strip, next, other);
        }
    }

    static void Swap(string[] strip, int one, int other) => (strip[one], strip[other]) = (strip[other], strip[one]);
}
