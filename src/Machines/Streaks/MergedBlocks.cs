namespace Brightwin.Machines;

/// <summary>The rectangles of equal symbols on a board that merge: two rows by two reels, or three rows by any width from two.</summary>
public sealed class MergedBlocks(int reels, int rows)
{
    /// <summary>For each reel and row the number of its block, from 1; 0 for none.</summary>
    public int[,] Numbers { get; } = new int[reels, rows];

    /// <summary>For each cell the number of cells in its block; 1 outside the blocks.</summary>
    public int[,] Multipliers { get; } = new int[reels, rows];

    public int Count { get; private set; }

    public void Clear()
    {
        Count = 0;
        for (var reel = 0; reel < reels; reel++)
            for (var row = 0; row < rows; row++)
                (Numbers[reel, row], Multipliers[reel, row]) = (0, 1);
    }

    /// <param name="winning">A block forms only where one of the equal cells that were looked at wins.</param>
    public void Find(SymbolGrid board, bool[,] winning)
    {
        for (var reel = 0; reel < reels - 1; reel++)
            for (var row = 0; row < rows - 1; row++)
                GrowFrom(reel, row, board, winning);
    }

    void GrowFrom(int left, int top, SymbolGrid board, bool[,] winning)
    {
        var symbol = board[left, top];
        var (won, width, height) = (false, 0, rows - top);
        for (var reel = left; reel < reels; reel++)
        {
            var equal = 0;
            for (; equal < height && board[reel, top + equal] == symbol && Numbers[reel, top + equal] == 0; equal++) won |= winning[reel, top + equal];
            if (equal < 2) break;

            (width, height) = (width + 1, equal);
        }

        if (width >= 2 && won) Add(left, top, height == 2 ? 2 : width, height);
    }

    void Add(int left, int top, int width, int height)
    {
        Count++;
        for (var reel = left; reel < left + width; reel++)
            for (var row = top; row < top + height; row++)
                (Numbers[reel, row], Multipliers[reel, row]) = (Count, width * height);
    }
}
