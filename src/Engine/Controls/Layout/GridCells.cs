using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Fills lines from left to right, or columns from top to bottom.</summary>
public enum GridArrangement { Horizontal, Vertical }

public enum GridCenter { None, Horizontal, Vertical, Both }

/// <summary>Puts objects into cells of one size, line by line.</summary>
public sealed class GridCells(GridArrangement arrangement, int maxPerLine, float width, float height)
{
    int lastInLine, lastLine;

    public void Place(IEnumerable<SceneObject> entries)
    {
        var (inLine, line) = (0, 0);
        foreach (var entry in entries)
        {
            var (x, y) = arrangement == GridArrangement.Horizontal ? (inLine, line) : (line, inLine);
            entry.LocalPosition = new(x * width, -y * height, entry.LocalPosition.Z);
            (lastInLine, lastLine) = (Math.Max(lastInLine, inLine), Math.Max(lastLine, line));
            if (++inLine < maxPerLine || maxPerLine <= 0) continue;
            (inLine, line) = (0, line + 1);
        }
    }

    /// <summary>Moves entries by half of the block that was placed.</summary>
    public void Center(GridCenter along, IEnumerable<SceneObject> entries)
    {
        if (along == GridCenter.None) return;

        var (x, y) = arrangement == GridArrangement.Horizontal ? (lastInLine, lastLine) : (lastLine, lastInLine);
        var offset = new Vector3(
            along == GridCenter.Vertical ? 0 : x * width * 0.5f,
            along == GridCenter.Horizontal ? 0 : -y * height * 0.5f,
            0);
        foreach (var entry in entries) entry.LocalPosition -= offset;
    }
}
