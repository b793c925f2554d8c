using System.Numerics;

namespace Brightwin;

/// <summary>Puts the last line of its object's grid into the middle when it isn't full.</summary>
public sealed class CenterLastLine : Component
{
    protected override void OnCreate()
    {
        if (Get<UIGrid>() is not { } grid) return;
        grid.onReposition.Add(() => Center(grid));
        // what stands above may have filled the grid already
        Center(grid);
    }

    static void Center(UIGrid grid)
    {
        var entries = grid.Object.Children.Where(child => child.ActiveSelf && !child.Doomed).ToList();
        if (grid.maxPerLine < 1 || entries.Count <= grid.maxPerLine) return;

        // a sorted grid doesn't keep the order of its children
        var bottom = entries.Min(entry => entry.LocalPosition.Y);
        var last = entries.Where(entry => entry.LocalPosition.Y < bottom + 1).ToList();
        var way = new Vector3((grid.maxPerLine - last.Count) * grid.cellWidth / 2, 0, 0);
        foreach (var entry in last) entry.LocalPosition += way;
    }
}
