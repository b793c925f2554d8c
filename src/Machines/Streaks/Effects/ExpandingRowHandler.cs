namespace Brightwin.Machines;

/// <summary>Strikes out a row from its first blank on, and sends a light along each row that has none.</summary>
public sealed class ExpandingRowHandler() : FeatureEffectHandler<ReelFXTypeExpandingRow>("ExpandingRowEffect (ReelFX)")
{
    const int NoBlank = -1;

    /// <summary>A reel has stopped: strikes out the rows that it cuts.</summary>
    /// <param name="badSymbolReels">For each row the reel of its first blank, or -1.</param>
    public void ExpandBadSymbol(int column, IReadOnlyList<int> badSymbolReels)
    {
        foreach (var row in RowsWith(column, badSymbolReels))
        {
            Play(0);
            Effect(0).rowEffects.Show(column, row);
            WinBoxes.Instance?.HideAllOnRow(row, finalClear: true);
        }
    }

    public void ExpandDashSymbol(IReadOnlyList<int> badSymbolReels)
    {
        foreach (var row in RowsWith(NoBlank, badSymbolReels))
        {
            Play(0);
            Effect(0).dashEffects.Show(0, row);
        }
    }

    static IEnumerable<int> RowsWith(int reel, IReadOnlyList<int> badSymbolReels) =>
        Enumerable.Range(0, badSymbolReels.Count).Where(row => badSymbolReels[row] == reel);
}

/// <summary>The marks of all rows.</summary>
public sealed class ReelFXTypeExpandingRow : ReelFXType
{
    public RowBands rowEffects, dashEffects;

    public override void Stop()
    {
        rowEffects.HideAll();
        dashEffects.HideAll();
        base.Stop();
    }
}
