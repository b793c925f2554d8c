using System.Numerics;

namespace Brightwin;

/// <summary>Turns an upright object of the scene towards a camera.</summary>
public class AlwaysAlignToCamera : Component
{
    /// <summary>Empty = the camera that draws the object.</summary>
    public Camera? camera;

    /// <summary>Faces the picture's plane instead of the camera itself.</summary>
    public bool alignToCameraPlane;

    protected override void OnLateUpdate()
    {
        if (camera == null) camera = Camera.Of(Object.Layer);
        if (camera == null) return;

        var forward = alignToCameraPlane ? camera.Forward : Object.Position - camera.Object.Position;
        if (forward.X == 0 && forward.Z == 0) return;
        Object.Rotation = new Vector3(0, MathF.Atan2(forward.X, forward.Z) * 180 / MathF.PI, 0);
    }
}
