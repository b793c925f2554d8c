using System.Numerics;

namespace Brightwin;

/// <summary>Turns an upright object of the scene towards a camera.</summary>
public class AlwaysAlignToCamera : Component
{
    /// <summary>Empty = the camera that draws the object.</summary>
    public Camera? camera;

    /// <summary>Faces the picture's plane instead of the camera itself.</summary>
    public bool alignToCameraPlane;

    /// <summary>The way that is up for the object.</summary>
    public Vector3 upwards = Vector3.UnitY;

    protected override void OnLateUpdate()
    {
        if (camera == null) camera = Camera.Of(Object.Layer);
        if (camera == null) return;

        var forward = alignToCameraPlane ? camera.Forward : Object.Position - camera.Object.Position;
        if (forward.X == 0 && forward.Z == 0) return;
        var yaw = MathF.Atan2(forward.X, forward.Z);
        var tilt = MathF.Atan2(-Vector3.Dot(upwards, new(MathF.Cos(yaw), 0, -MathF.Sin(yaw))), upwards.Y);
        Object.Rotation = new Vector3(0, yaw, tilt) * 180 / MathF.PI;
    }
}
