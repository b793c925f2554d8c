using System.Collections.Immutable;

namespace Brightwin.Machines;

/// <summary>
/// A weight for every combination of stops on three reels of three rows, the last reel counting fastest. Each kind of
/// board has its share, which is spread over its combinations as evenly as whole numbers allow.
/// </summary>
public sealed class BoardWeights
{
    const int Reels = 3, Rows = 3;

    /// <summary>What a board shows; the first that fits counts.</summary>
    public enum Kind { FreeSpins, Experience, Win, Loss }

    public readonly record struct Shares(int FreeSpins, int Experience, int Win, int Loss)
    {
        public int Of(Kind kind) => kind switch { Kind.FreeSpins => FreeSpins, Kind.Experience => Experience, Kind.Win => Win, _ => Loss };
    }

    readonly int[] runningSums;

    /// <param name="given">Combinations with a weight of their own, which is taken out of their kind's share.</param>
    public BoardWeights(Kind[] boards, Shares shares, Dictionary<int, int> given)
    {
        runningSums = new int[boards.Length];

        foreach (var kind in Enumerable.Range(0, boards.Length).GroupBy(board => boards[board]))
        {
            var even = kind.Where(board => !given.ContainsKey(board)).ToList();
            var (weight, rest) = Math.DivRem(shares.Of(kind.Key) - kind.Sum(given.GetValueOrDefault), even.Count);
            for (var i = 0; i < even.Count; i++) runningSums[even[i]] = weight + (i < rest ? 1 : 0);
        }

        foreach (var (board, weight) in given) runningSums[board] = weight;
        for (var board = 1; board < boards.Length; board++) runningSums[board] += runningSums[board - 1];
    }

    public int Total => runningSums[^1];

    public int this[int board] => runningSums[board] - (board == 0 ? 0 : runningSums[board - 1]);

    public int Draw() => BoardAt(RandomSet.singleInRange(1, Total));

    /// <summary>The combination that a draw from 1 to the total stands for.</summary>
    public int BoardAt(int draw)
    {
        var found = Array.BinarySearch(runningSums, draw);
        return found < 0 ? ~found : found;
    }

    public static void SplitIntoStops(int board, ImmutableArray<ImmutableArray<string>> strips, Span<int> stops)
    {
        for (var reel = Reels - 1; reel >= 0; reel--) (board, stops[reel]) = Math.DivRem(board, strips[reel].Length);
    }

    /// <summary>The kind of every combination, where each way through the board is a line.</summary>
    public static Kind[] SortBoards(ImmutableArray<ImmutableArray<string>> strips, Func<string, string, string, bool> linePays)
    {
        var codes = strips.Select(strip => strip.Distinct().ToArray()).ToArray();
        var paying = (from a in codes[0] from b in codes[1] from c in codes[2] where linePays(a, b, c) select (a, b, c)).ToHashSet();
        var windows = strips.Select(WindowsOf).ToArray();
        return [.. from first in windows[0] from second in windows[1] from third in windows[2] select KindOf([first, second, third])];

        Kind KindOf(string[][] board)
        {
            if (board.All(reel => reel.Contains(SlotMachine.SYMBOL_FREESPIN))) return Kind.FreeSpins;
            if (board.Any(reel => reel.Contains(SlotMachine.SYMBOL_XP))) return Kind.Experience;
            return board[0].Any(a => board[1].Any(b => board[2].Any(c => paying.Contains((a, b, c))))) ? Kind.Win : Kind.Loss;
        }
    }

    static string[][] WindowsOf(ImmutableArray<string> strip) =>
        [.. Enumerable.Range(0, strip.Length).Select(stop => strip.Concat(strip).Skip(stop).Take(Rows).ToArray())];
}
