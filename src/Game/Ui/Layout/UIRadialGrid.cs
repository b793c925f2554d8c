using System.Numerics;

namespace Brightwin;

/// <summary>Turns each of its children one step further about an axis: the slices of a wheel, rays.</summary>
public sealed class UIRadialGrid : Component
{
    /// <summary>Shares a whole turn out among the children.</summary>
    public bool perfectCircle;

    public bool includeInactive = true;
    public float degrees = 25;
    public AXIS axis = AXIS.Z;

    /// <summary>Also moves each child on by <see cref="positionOffset"/>, in the world.</summary>
    public bool usePositionOffset;

    public Vector3 positionOffset;

    /// <summary>Lays out in the next frame.</summary>
    public bool repositionNow = true;

    public enum AXIS { X, Y, Z }

    /// <summary>The first child is turned by one step already.</summary>
    public void Reposition()
    {
        repositionNow = false;
        var children = Object.Children;
        var counted = children.Count(Counts);
        if (counted == 0) return;
        if (perfectCircle) degrees = 360f / counted;

        var step = degrees * axis switch { AXIS.X => Vector3.UnitX, AXIS.Y => Vector3.UnitY, _ => Vector3.UnitZ };
        var placed = 0;
        for (var i = 0; i < children.Count; i++)
        {
            if (!Counts(children[i])) continue;
            children[i].LocalRotation = step * ++placed;
            if (usePositionOffset) children[i].Position = Object.Position + positionOffset * (i + children.Count / 2f);
        }
    }

    protected override void OnUpdate()
    {
        if (repositionNow) Reposition();
    }

    bool Counts(SceneObject child) => includeInactive || child.ActiveSelf;
}
