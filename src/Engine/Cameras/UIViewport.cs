using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Keeps a camera's area between two corner objects that another camera shows.</summary>
public class UIViewport : Component
{
    /// <summary>The camera that shows the corners.</summary>
    public Camera? sourceCamera;

    public SceneObject? topLeft;

    public SceneObject? bottomRight;

    /// <summary>Size of the camera when its area fills the whole screen.</summary>
    public float fullSize = 1;

    /// <summary>Takes the size from the area's width instead of its height.</summary>
    public bool sizeByWidth;

    protected override void OnLateUpdate()
    {
        if (sourceCamera == null || topLeft == null || bottomRight == null || Get<Camera>() is not { } camera) return;

        var first = sourceCamera.WorldToScreen(topLeft.Position);
        var last = sourceCamera.WorldToScreen(bottomRight.Position);
        var area = new Vector4(first.X / Screen.Width, last.Y / Screen.Height, (last.X - first.X) / Screen.Width, (first.Y - last.Y) / Screen.Height);
        camera.rect = area;
        camera.orthographicSize = fullSize * (sizeByWidth ? area.Z : area.W);
    }
}
