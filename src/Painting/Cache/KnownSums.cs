using System.Collections.Concurrent;
using System.Text;

namespace Brightwin.Painting;

/// <summary>
/// Remembers what the recipes of this build came to. Working one out reads the painter's source and draws the outlines of all
/// pictures in it, which would cost each start more than the paintings themselves.
/// </summary>
sealed class KnownSums(PaintFolder files)
{
    /// <summary>Another build may paint the same wish in another way, so each has a file of its own.</summary>
    static readonly string file = $"recipes-{typeof(KnownSums).Module.ModuleVersionId:N}{PaintFolder.Sums}";

    // one line for each: the checksums of wish and recipe
    readonly Lazy<ConcurrentDictionary<string, string>> known = new(() => new(files.ReadAll(file, Parse).SelectMany(lines => lines).DistinctBy(line => line.Key)));

    /// <param name="wish">All that the caller gives the painter.</param>
    /// <param name="recipe">All that the looks depend on; the same for the same wish as long as the program is the same.</param>
    public string Of(string wish, Func<string> recipe)
    {
        var key = Checksum.Of(wish);
        if (known.Value.TryGetValue(key, out var sum)) return sum;

        sum = known.Value[key] = Checksum.Of(recipe());
        files.Append(file, $"{key} {sum}\n");
        return sum;
    }

    // a line that was cut short, or that two programs wrote at once, is worked out again
    static Dictionary<string, string> Parse(ReadOnlySpan<byte> bytes) => new(
        from line in Encoding.ASCII.GetString(bytes).Split('\n')
        where line.Length == 2 * Checksum.Letters + 1 && line[Checksum.Letters] == ' ' && line.Count(char.IsAsciiHexDigitUpper) == 2 * Checksum.Letters
        group line[(Checksum.Letters + 1)..] by line[..Checksum.Letters] into lines
        select KeyValuePair.Create(lines.Key, lines.Last()));
}
