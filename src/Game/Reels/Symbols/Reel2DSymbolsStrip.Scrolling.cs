using System.Numerics;

namespace Brightwin;

/// <summary>The symbols that slide in during a nudge, and the names of the cells.</summary>
public sealed partial class Reel2DSymbolsStrip
{
    readonly List<ReelSymbol> scrollingSymbols = [];
    readonly Dictionary<(int Index, string Code), string> names = [];

    /// <summary>Makes cells for a nudge ahead of time.</summary>
    void PoolSymbols(int count)
    {
        while (scrollingSymbols.Count < count)
        {
            var cell = CreateCell();
            cell.Object.Name = "scrollingSymbol " + scrollingSymbols.Count;
            scrollingSymbols.Add(cell);
        }
    }

    /// <summary>Lays out the symbols that will slide into the window, beyond the end of the strip that they come from.</summary>
    /// <param name="symbolsCount">Their number; they stand below the strip, or above it when this is below 0.</param>
    /// <param name="offset">Added to the position from which they are read.</param>
    public void SetScrollingSymbols(int symbolsCount, int offset)
    {
        var way = Math.Sign(symbolsCount);
        var count = Math.Abs(symbolsCount);
        PoolSymbols(count);

        var machine = SlotMachine.Current;
        var position = offset + way + (way > 0 ? machine.numberOfRows : -1);
        var beyond = (machine.numberOfRows + 3) / 2f;
        for (var i = 0; i < scrollingSymbols.Count; i++, position += way)
        {
            var cell = scrollingSymbols[i];
            cell.Object.SetActive(i < count);
            if (i >= count) continue;
            cell.SetSprite(machine.GetSymbol(reel.reelNumber, position), true, true);
            cell.Object.LocalPosition = new Vector3(0, -Level.RowDistance * (beyond + i) * way, 0) + reel.foregroundOffset;
        }
    }

    // a spin names every cell anew: the same few names come again and again
    string CellName(int index, string code)
    {
        if (names.TryGetValue((index, code), out var known)) return known;
        return names[(index, code)] = $"s{index}_{code}";
    }
}
