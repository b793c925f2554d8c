using System.Collections.Concurrent;
using System.Collections.Immutable;
using System.Globalization;

namespace Brightwin;

/// <summary>The short texts in which machines keep their strips, lines and pays.</summary>
public abstract partial class SlotMachine
{
    /// <summary>The strips that any machine was made of. A game that is only measured makes a new one every hundred spins.</summary>
    static readonly ConcurrentDictionary<string, ImmutableArray<string>> knownStrips = new();

    /// <summary>One text a strip: its symbol codes from position 0 on, with blanks between; "ms*12" is a run of twelve.</summary>
    protected static ImmutableArray<ImmutableArray<string>> Strips(params string[] strips) =>
        [.. strips.Select(strip => knownStrips.GetOrAdd(strip, static strip => [.. strip.Split(' ').SelectMany(RunOf)]))];

    static IEnumerable<string> RunOf(string word) =>
        word.Split('*') is [var code, var count] ? Enumerable.Repeat(code, int.Parse(count, CultureInfo.InvariantCulture)) : [word];

    /// <summary>One word a line, one digit a reel: the row, from 0 at the top.</summary>
    protected static int[][] Lines(string lines) =>
        [.. lines.Split(' ').Select(line => line.Select(row => row - '0').ToArray())];

    /// <summary>Each text names symbols, then after a colon their pays for 2, 3, ... of a kind: "02 03: 0 3 10 30".</summary>
    protected static Dictionary<string, int[]> Pays(params string[] rows)
    {
        var pays = new Dictionary<string, int[]>();

        foreach (var row in rows)
        {
            var (codes, values) = (row[..row.IndexOf(':')], row[(row.IndexOf(':') + 2)..]);
            foreach (var code in codes.Split(' ')) pays.Add(code, [.. values.Split(' ').Select(value => int.Parse(value, CultureInfo.InvariantCulture))]);
        }

        return pays;
    }
}
