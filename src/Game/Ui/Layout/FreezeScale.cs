using System.Numerics;

namespace Brightwin;

/// <summary>Brings a picture of any size into the room that its object had at first, in its own proportion.</summary>
public class FreezeScale : Component
{
    /// <summary>The room; taken from the object unless it is set by hand.</summary>
    public Vector3 cachedScale;

    public bool manualScale;
    public bool fitInLimits = true;

    protected override void OnEnable() => Rescale();

    public void Rescale()
    {
        var now = Object.LocalScale;
        if (!manualScale) cachedScale = now;
        if (!fitInLimits || now.X == 0 || now.Y == 0) return;

        Object.LocalScale = now.X >= now.Y
            ? new(cachedScale.X, cachedScale.X * now.Y / now.X, cachedScale.Z)
            : new(cachedScale.Y * now.X / now.Y, cachedScale.Y, cachedScale.Z);
    }
}
