using System.Numerics;

namespace Brightwin;

/// <summary>Puts the last line of its object's grid into the middle when it isn't full.</summary>
public sealed class CenterLastLine : Component
{
    protected override void OnCreate()
    {
        if (Get<UIGrid>() is { } grid) grid.onReposition.Add(() => Center(grid));
    }

    static void Center(UIGrid grid)
    {
        var entries = grid.Object.Children.Where(child => child.ActiveSelf && !child.Doomed).ToList();
        var left = grid.maxPerLine < 1 || entries.Count < grid.maxPerLine ? 0 : entries.Count % grid.maxPerLine;
        if (left == 0) return;
        var way = new Vector3((grid.maxPerLine - left) * grid.cellWidth / 2, 0, 0);
        foreach (var entry in entries[^left..]) entry.LocalPosition += way;
    }
}
