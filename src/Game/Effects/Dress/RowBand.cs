namespace Brightwin;

/// <summary>A mark that lies along a row, from one of its cells to the right edge of the board.</summary>
public sealed class RowBand : Component
{
    /// <summary>Stretched over those cells.</summary>
    public StretchingPlate band;

    /// <summary>Shows the mark anew; from a reel beyond the last one there is nothing to show.</summary>
    public void Show(int firstReel, int row)
    {
        Object.SetActive(false);
        var cells = SlotMachine.Current.numberOfReels - firstReel;
        if (cells <= 0) return;

        var cell = BoardSpace.Cell;
        Object.StayOver(firstReel, row);
        band.Fit(cell with { X = cell.X * cells });
        band.Object.LocalPosition = new(cell.X * (cells - 1) / 2, 0, 0);
        Object.SetActive(true);
    }
}

/// <summary>One mark of a kind for each row, made when it is first needed.</summary>
public sealed class RowBands : Component
{
    public Template<RowBand> template;

    readonly Dictionary<int, RowBand> rows = [];

    public void Show(int firstReel, int row)
    {
        if (!rows.TryGetValue(row, out var mark)) rows[row] = mark = template.Copy(Object);
        mark.Show(firstReel, row);
    }

    public void HideAll()
    {
        foreach (var mark in rows.Values) mark.Object.SetActive(false);
    }
}
