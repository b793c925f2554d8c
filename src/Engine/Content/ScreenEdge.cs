using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Keeps an object at its edge of the screen where the screen shows more than the reference area.</summary>
public sealed class ScreenEdge : Component
{
    const float ReferenceWidth = 1920, ReferenceHeight = 1080;

    /// <summary>-1 for left and bottom, 1 for right and top.</summary>
    public Vector2 side;

    Vector2 moved;

    /// <summary>What the screen shows beyond the reference area on each side, in its units.</summary>
    static Vector2 Beyond
    {
        get
        {
            var height = Math.Max(ReferenceHeight, ReferenceWidth / Screen.Aspect);
            return new Vector2(height * Screen.Aspect - ReferenceWidth, height - ReferenceHeight) / 2;
        }
    }

    protected override void OnEnable() => Follow();

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        var wanted = Beyond * side;
        if (wanted == moved) return;
        Object.LocalPosition += new Vector3(wanted - moved, 0);
        moved = wanted;
    }
}
