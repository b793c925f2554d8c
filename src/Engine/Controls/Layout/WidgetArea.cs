/*
 * Walks an object's tree depth first and grows one nullable rectangle, shared by reference, around
 * the corners of its enabled widgets.
 */
using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Measures the area that widgets cover.</summary>
public static class WidgetArea
{
    /// <summary>The rectangle around all visible widgets on and below an object, in the space of another one; none without widgets.</summary>
    public static Extent? Of(SceneObject root, SceneObject seenFrom)
    {
        Extent? area = null;
        Add(root, seenFrom, ref area);
        return area;
    }

    static void Add(SceneObject at, SceneObject seenFrom, ref Extent? area)
    {
        // Skips the whole subtree; for an inactive root the result stays null. Inactive parents
        // above the root don't count.
        if (!at.ActiveSelf) return;

        foreach (var component in at.Components)
            if (component is Widget { Enabled: true } widget && widget != null) Add(widget, seenFrom, ref area);
        foreach (var child in at.Children) Add(child, seenFrom, ref area);
    }

    static void Add(Widget widget, SceneObject seenFrom, ref Extent? area)
    {
        var own = widget.Area;
        // All four corners are needed, since a rotation or mirroring between the two spaces can
        // make any of them the outermost.
        ReadOnlySpan<Vector3> corners = [new(own.Left, own.Top, 0), new(own.Right, own.Top, 0), new(own.Left, own.Bottom, 0), new(own.Right, own.Bottom, 0)];
        foreach (var corner in corners)
        {
            var point = seenFrom.ToLocal(widget.Object.ToWorld(corner));
            // The first point starts an area of zero size, so the origin isn't included by
            // mistake; (2, 3) then (5, 1) gives left 2, bottom 1, right 5, top 3.
            area = area is { } known
                ? new(Math.Min(known.Left, point.X), Math.Min(known.Bottom, point.Y), Math.Max(known.Right, point.X), Math.Max(known.Top, point.Y))
                : new(point.X, point.Y, point.X, point.Y);
        }
    }
}
