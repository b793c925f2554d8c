namespace Brightwin.Machines;

/// <summary>One strip of a factory game: how many stops each symbol has on it, and their order where that is fixed.</summary>
public sealed class ZidazirReel
{
    public List<ZidazirSymbol> symbols { get; } = [];

    /// <summary>The stops of each of the <see cref="symbols"/>.</summary>
    public List<int> counts { get; } = [];

    public int totalCount { get; private set; }

    /// <summary>The strip that was shuffled last.</summary>
    public List<ZidazirSymbol> reel { get; } = [];

    /// <summary>The fixed strip. The counts needn't agree with it: the calculated return goes by them, the draw by the strip.</summary>
    public string[]? finalReel { get; private set; }

    public void add(ZidazirSymbol symbol, int count)
    {
        symbols.Add(symbol);
        counts.Add(count);
        totalCount += count;
    }

    public void inc(ZidazirSymbol symbol)
    {
        var index = symbols.IndexOf(symbol);
        if (index < 0) add(symbol, 1);
        else Change(index, 1);
    }

    public void dec(ZidazirSymbol symbol)
    {
        var index = symbols.IndexOf(symbol);
        if (index >= 0 && counts[index] > 0) Change(index, -1);
    }

    public int count(ZidazirSymbol symbol)
    {
        var index = symbols.IndexOf(symbol);
        return index < 0 ? 0 : counts[index];
    }

    public void finalize(string[] strip) => finalReel = strip;

    /// <summary>The fixed strip, or else a newly shuffled one.</summary>
    public string[] generate()
    {
        if (finalReel is not null) return finalReel;

        reel.Clear();
        foreach (var (index, symbol) in symbols.Index()) reel.AddRange(Enumerable.Repeat(symbol, counts[index]));
        for (var stop = reel.Count - 1; stop >= 0; stop--) Swap(stop, RandomSet.singleInRange(0, stop));
        PartNeighbours();
        return [.. reel.Select(symbol => symbol.symbol)];
    }

    // one pass only, so a few equal neighbours may remain
    void PartNeighbours()
    {
        for (var stop = 0; stop < reel.Count; stop++)
        {
            var next = (stop + 1) % reel.Count;
            if (reel[stop] != reel[next]) continue;
            var other = reel.FindIndex(next + 1, symbol => symbol != reel[next]);
            if (other >= 0) Swap(next, other);
        }
    }

    void Change(int index, int by)
    {
        counts[index] += by;
        totalCount += by;
    }

    void Swap(int one, int other) => (reel[one], reel[other]) = (reel[other], reel[one]);
}
