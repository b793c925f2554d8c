namespace Brightwin;

/// <summary>Finds the lines on which a board may pay by their first three symbols. On most boards there are none or a few.</summary>
sealed class PromisingLines
{
    readonly SymbolPays pays;
    readonly int rows;

    /// <summary>The lines through row a of the first reel and row b of the second, at a * rows + b, each with its cell on the third.</summary>
    readonly (int Line, int Third)[][] through;

    readonly int[] found;

    public PromisingLines(int[][] lines, int rows, SymbolPays pays)
    {
        (Lines, this.rows, this.pays) = (lines, rows, pays);
        var byStart = lines.Index().ToLookup(line => line.Item[0] * rows + line.Item[1], line => (line.Index, 2 * rows + line.Item[2]));
        through = [.. Enumerable.Range(0, rows * rows).Select(start => byStart[start].ToArray())];
        found = new int[lines.Length];
    }

    public int[][] Lines { get; }

    public ReadOnlySpan<int> On(byte[] cells)
    {
        var count = 0;

        for (var first = 0; first < rows; first++)
        {
            for (var second = 0; second < rows; second++)
            {
                var families = pays.FamiliesOf(cells[first], cells[rows + second]);
                if (families == 0) continue;

                foreach (var (line, third) in through[first * rows + second])
                    if (pays.MayPay(families, cells[third]))
                        found[count++] = line;
            }
        }

        return found.AsSpan(0, count);
    }
}
