using System.Numerics;

namespace Brightwin.Engine;

public enum TableDirection { Down, Up }

/// <summary>Lays out children of different sizes in rows and columns, from the table's origin to the right.</summary>
public class UITable : Component
{
    /// <summary>0 = all in one row.</summary>
    public int columns;

    public TableDirection direction;

    /// <summary>Room on each side of a child.</summary>
    public Vector2 padding;

    /// <summary>Orders the children by name.</summary>
    public bool sorted;

    public bool hideInactive = true;

    /// <summary>Lays out at the next late update.</summary>
    public bool repositionNow;

    /// <summary>Leaves no empty edge in the panel around the table.</summary>
    public bool keepWithinPanel;

    /// <summary>Raised after every layout.</summary>
    public Event onReposition = new();

    protected override void OnStart() => repositionNow = true;

    protected override void OnLateUpdate()
    {
        if (!repositionNow) return;

        repositionNow = false;
        Reposition();
    }

    /// <summary>Lays out now.</summary>
    public void Reposition()
    {
        var entries = Object.Children.Where(c => !hideInactive || c.ActiveSelf);
        if (sorted) entries = entries.Order(Comparer<SceneObject>.Create(UIGrid.ByName));
        Place(entries.Select(c => (Child: c, Area: WidgetArea.Of(c, Object) ?? default)).ToList());
        OnPlaced();
        KeepInView();
        onReposition.Raise();
    }

    /// <summary>The children stand in their rows; the panel around them hasn't heard of it yet.</summary>
    protected virtual void OnPlaced() { }

    void Place(List<(SceneObject Child, Extent Area)> entries)
    {
        var perRow = columns > 0 ? columns : Math.Max(entries.Count, 1);
        var widths = new float[perRow];
        for (var i = 0; i < entries.Count; i++) widths[i % perRow] = Math.Max(widths[i % perRow], entries[i].Area.Width);

        var y = 0f;
        foreach (var row in entries.Chunk(perRow))
        {
            var height = row.Max(e => e.Area.Height);
            var middle = direction == TableDirection.Down ? y - padding.Y - height / 2 : y + padding.Y + height / 2;
            var x = 0f;
            for (var column = 0; column < row.Length; column++)
            {
                var (child, area) = row[column];
                child.LocalPosition += new Vector3(x + padding.X - area.Left, middle - area.Centre.Y, 0);
                x += widths[column] + 2 * padding.X;
            }
            y += direction == TableDirection.Down ? -height - 2 * padding.Y : height + 2 * padding.Y;
        }
    }

    void KeepInView()
    {
        if (Object.GetAbove<ScrollPanel>() is { } scroller)
        {
            scroller.UpdateScrollBars(true);
            if (keepWithinPanel) scroller.RestrictWithinBounds(instant: true);
        }
        else if (keepWithinPanel && Object.GetAbove<Panel>() is { } panel) panel.Constrain(Object);
    }
}
