using System.Numerics;

namespace Brightwin;

/// <summary>Scales its object so that what has the size of the reference area just covers the screen, whatever its shape.</summary>
public sealed class FillsScreen : Component
{
    protected override void OnUpdate()
    {
        var needed = ScreenEdge.Shown / ScreenEdge.Reference;
        var scale = Math.Max(needed.X, needed.Y);
        Object.LocalScale = new Vector3(scale, scale, 1);
    }
}
