using System.Numerics;

namespace Brightwin.Engine;

/// <summary>What a panel that clips shows of the things below it.</summary>
public static class Clipping
{
    /// <summary>Tells whether the panel, taken alone, shows a point of the world.</summary>
    public static bool Shows(this Panel panel, Vector3 world)
    {
        if (!panel.Clips) return true;

        var point = panel.Object.ToLocal(world);
        return panel.ClipArea.Contains(new(point.X, point.Y));
    }

    /// <summary>Tells whether all panels around an object show a point of the world.</summary>
    public static bool ShowsAt(SceneObject thing, Vector3 world)
    {
        for (SceneObject? at = thing; at != null; at = at.Parent)
            if (at.Get<Panel>() is { Running: true } panel && !panel.Shows(world)) return false;
        return true;
    }

    /// <summary>The way by which an area of the panel's space must move to leave no empty edge, or to lie inside where it is the smaller one.</summary>
    public static Vector2 ConstrainOffset(this Panel panel, Extent content)
    {
        if (!panel.Clips) return Vector2.Zero;

        var seen = panel.ClipArea;
        return new(Shift(content.Left, content.Right, seen.Left, seen.Right), Shift(content.Bottom, content.Top, seen.Bottom, seen.Top));
    }

    /// <summary>Moves an object below the panel at once so that its widgets leave no empty edge.</summary>
    public static void Constrain(this Panel panel, SceneObject content)
    {
        if (WidgetArea.Of(content, panel.Object) is not { } area) return;

        var way = panel.ConstrainOffset(area);
        if (way != Vector2.Zero) content.Position = panel.Object.ToWorld(panel.Object.ToLocal(content.Position) + new Vector3(way, 0));
    }

    static float Shift(float low, float high, float seenLow, float seenHigh)
    {
        // a larger content must cover all, a smaller one may rest anywhere inside
        if (high - low > seenHigh - seenLow) return low > seenLow ? seenLow - low : high < seenHigh ? seenHigh - high : 0;
        return low < seenLow ? seenLow - low : high > seenHigh ? seenHigh - high : 0;
    }
}
