namespace Brightwin;

/// <summary>Finds the lines on which a board may pay by their first three symbols. On most boards there are none or a few.</summary>
sealed class PromisingLines
{
    readonly int rows;

    /// <summary>The lines through row a of the first reel and row b of the second, at a * rows + b, each with its cell on the third.</summary>
    readonly (int Line, int Third)[][] through;

    readonly int[] found;

    public PromisingLines(int[][] lines, int rows)
    {
        (Lines, this.rows) = (lines, rows);
        var byStart = lines.Index().ToLookup(line => line.Item[0] * rows + line.Item[1], line => (line.Index, 2 * rows + line.Item[2]));
        through = [.. Enumerable.Range(0, rows * rows).Select(start => byStart[start].ToArray())];
        found = new int[lines.Length];
    }

    public int[][] Lines { get; }

    /// <param name="families">By the number of each symbol, with which families it makes a run, as bits.</param>
    /// <param name="payForTwo">The families that need no third symbol.</param>
    public ReadOnlySpan<int> On(ReadOnlySpan<byte> cells, ReadOnlySpan<ulong> families, ulong payForTwo)
    {
        var (count, onSecond) = (0, 0UL);
        for (var row = 0; row < rows; row++) onSecond |= families[cells[rows + row]];

        for (var first = 0; first < rows; first++)
        {
            var begun = families[cells[first]];
            if ((begun & onSecond) == 0) continue;

            for (var second = 0; second < rows; second++)
            {
                var shared = begun & families[cells[rows + second]];
                if (shared == 0) continue;

                foreach (var (line, third) in through[first * rows + second])
                {
                    // without a branch, for nobody can guess where it would go
                    found[count] = line;
                    count += (shared & (families[cells[third]] | payForTwo)) != 0 ? 1 : 0;
                }
            }
        }

        return found.AsSpan(0, count);
    }
}
