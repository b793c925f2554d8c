using System.Numerics;

namespace Brightwin;

/// <summary>What moves and packs the cells: the symbols that slide in during a nudge, and the wheels of two machines.</summary>
public sealed partial class Reel2DSymbolsStrip
{
    readonly List<ReelSymbol> scrollingSymbols = [];
    readonly Dictionary<(int Index, string Code), string> names = [];

    /// <summary>Makes cells for a nudge ahead of time.</summary>
    public void PoolSymbols(int count)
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

        var position = offset + way + (way > 0 ? Machine.numberOfRows : -1);
        var beyond = (Machine.numberOfRows + 3) / 2f;
        for (var i = 0; i < scrollingSymbols.Count; i++, position += way)
        {
            var cell = scrollingSymbols[i];
            cell.Object.SetActive(i < count);
            if (i >= count) continue;
            cell.SetSprite(Machine.GetSymbol(reel.reelNumber, position), true, true);
            cell.Object.LocalPosition = new Vector3(0, -Level.symbolSpacing * (beyond + i) * way, 0) + reel.foregroundOffset;
        }
    }

    /// <summary>Packs the cells of a wheel whose blanks ("04") are half as high as its prizes.</summary>
    public void RepositionDazizozavOreru2Symbol()
    {
        var spacing = Level.symbolSpacing;
        Pack((a, b) => (Height(a) + Height(b)) / 2, symbols[Middle].Object.LocalPosition.Y);

        float Height(ReelSymbol cell) => cell.Object.Name.Contains("04") ? spacing / 2 : spacing;
    }

    /// <summary>Moves the cells of a wheel closer together.</summary>
    public void RepositionZozodaVazerSymbol() => Pack((_, _) => Level.symbolSpacing * 0.6f, 0);

    int Middle => symbols.Length / 2;

    void Pack(Func<ReelSymbol, ReelSymbol, float> distance, float middle)
    {
        Put(symbols[Middle], middle);
        var (up, down) = (0f, 0f);
        for (var i = Middle - 1; i >= 0; i--) Put(symbols[i], up += distance(symbols[i], symbols[i + 1]));
        for (var i = Middle + 1; i < symbols.Length; i++) Put(symbols[i], down -= distance(symbols[i], symbols[i - 1]));
    }

    static void Put(ReelSymbol cell, float y) => cell.Object.LocalPosition = cell.Object.LocalPosition with { Y = y };

    // a spin names every cell anew: the same few names come again and again
    string CellName(int index, string code)
    {
        if (names.TryGetValue((index, code), out var known)) return known;
        return names[(index, code)] = $"s{index}_{code}";
    }
}
