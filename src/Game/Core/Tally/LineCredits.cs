using System.Collections;

namespace Brightwin;

/// <summary>What each line of a board pays. Most boards pay on none, which their total tells without a look at each.</summary>
public sealed class LineCredits(int lines) : IReadOnlyList<decimal>
{
    readonly decimal[] credits = new decimal[lines];
    bool isClear = true;

    public decimal Total { get; private set; }

    public int Count => credits.Length;

    public decimal this[int line]
    {
        get => credits[line];
        set
        {
            if (value == 0 && isClear) return;
            Total += value - credits[line];
            credits[line] = value;
            isClear = false;
        }
    }

    public void Clear()
    {
        if (isClear) return;
        Array.Clear(credits);
        Total = 0;
        isClear = true;
    }

    public IEnumerator<decimal> GetEnumerator() => ((IEnumerable<decimal>)credits).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
