using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Groups of equal symbols that touch by a side, on a board of five by five. A group is one bit a cell, row after row.</summary>
public static class Clusters
{
    public const int Side = 5, Cells = Side * Side;

    /// <summary>Cells of the smallest cluster that pays.</summary>
    public const int Smallest = 6;

    const uint Board = (1u << Cells) - 1;
    const uint FirstReel = 0b00001_00001_00001_00001_00001;
    const uint LastReel = FirstReel << (Side - 1);

    /// <summary>Finds those that are large enough to pay, in the order of their first cells, and answers how many there are.</summary>
    /// <param name="board">Symbol numbers, reel after reel.</param>
    public static int Find(ReadOnlySpan<byte> board, Span<uint> found)
    {
        Span<uint> cellsOfSymbol = stackalloc uint[byte.MaxValue + 1];
        for (var cell = 0; cell < Cells; cell++) cellsOfSymbol[board[OnBoard(cell)]] |= 1u << cell;

        var count = 0;

        for (var left = Board; left != 0;)
        {
            var start = BitOperations.TrailingZeroCount(left);
            var cluster = Grow(1u << start, cellsOfSymbol[board[OnBoard(start)]]);
            left &= ~cluster;
            if (Size(cluster) >= Smallest) found[count++] = cluster;
        }

        return count;
    }

    public static int Size(uint cluster) => BitOperations.PopCount(cluster);

    /// <summary>The cells of a cluster that lie on so many reels from the left.</summary>
    public static uint OnFirstReels(uint cluster, int reels) => cluster & (FirstReel * ((1u << reels) - 1));

    public static (int Row, int Reel) FirstCell(uint cluster) => Math.DivRem(BitOperations.TrailingZeroCount(cluster), Side);

    public static void Mark(uint cluster, bool[,] marks)
    {
        for (; cluster != 0; cluster &= cluster - 1)
        {
            var (row, reel) = FirstCell(cluster);
            marks[reel, row] = true;
        }
    }

    static int OnBoard(int cell) => cell % Side * Side + cell / Side;

    static uint Grow(uint cluster, uint within)
    {
        while (true)
        {
            var beside = ((cluster & ~FirstReel) >> 1) | ((cluster & ~LastReel) << 1) | (cluster >> Side) | (cluster << Side);
            var grown = cluster | (beside & within);
            if (grown == cluster) return cluster;
            cluster = grown;
        }
    }
}
