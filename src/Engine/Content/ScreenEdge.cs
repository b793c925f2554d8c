using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Keeps an object at its edge of the screen where the screen shows more than the reference area. <see cref="Screen.Resize"/> moves it.</summary>
public sealed class ScreenEdge : Component
{
    /// <summary>What every screen shows, whatever its shape.</summary>
    public static readonly Vector2 Reference = new(1920, 1080);

    /// <summary>-1 for left and bottom, 1 for right and top.</summary>
    public Vector2 side;

    Vector2 moved;

    /// <summary>What the screen shows, in its units.</summary>
    public static Vector2 Shown => new Vector2(Screen.Aspect, 1) * Math.Max(Reference.Y, Reference.X / Screen.Aspect);

    /// <summary>What it shows beyond the reference area on each side.</summary>
    static Vector2 Beyond => (Shown - Reference) / 2;

    protected override void OnEnable() => Follow();

    internal void Follow()
    {
        var wanted = Beyond * side;
        if (wanted == moved) return;
        Object.LocalPosition += new Vector3(wanted - moved, 0);
        moved = wanted;
    }
}
