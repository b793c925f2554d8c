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
        var (count, onSecond) = (0, 0UL);
        for (var row = 0; row < rows; row++) onSecond |= pays.FamiliesOf(cells[rows + row]);

        for (var first = 0; first < rows; first++)
        {
            var begun = pays.FamiliesOf(cells[first]);
            if ((begun & onSecond) == 0) continue;

            for (var second = 0; second < rows; second++)
            {
                var families = begun & pays.FamiliesOf(cells[rows + second]);
                if (families == 0) continue;

                foreach (var (line, third) in through[first * rows + second])
                {
                    // without a branch, for nobody can guess where it would go
                    found[count] = line;
                    count += pays.MayPay(families, cells[third]) ? 1 : 0;
                }
            }
        }

        return found.AsSpan(0, count);
    }
}
