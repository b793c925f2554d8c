namespace Brightwin.Engine;

/// <summary>A screen of widgets that stands before a camera and always shows its whole reference area. Below another canvas or a root it only sets the order.</summary>
public sealed class Canvas : Component
{
    const float ReferenceWidth = 1920, ReferenceHeight = 1080;

    /// <summary>The camera that shows it; empty = the one that draws its layer.</summary>
    public Camera? camera;

    public float planeDistance = 100;

    /// <summary>Greater ones lie in front.</summary>
    public int sortingOrder;

    /// <summary>Whether its widgets hear the pointer.</summary>
    public bool raycaster = true;

    protected override void OnEnable() => Stand();

    protected override void OnLateUpdate() => Stand();

    void Stand()
    {
        if (Object.Parent is { } above && (above.GetAbove<Canvas>() is not null || above.GetAbove<UIRoot>() is not null)) return;
        if (camera == null) camera = Camera.Showing(Object);
        if (camera == null) return;

        var seen = camera.SizeAt(planeDistance);
        var scale = Math.Min(seen.X / ReferenceWidth, seen.Y / ReferenceHeight);
        Object.Position = camera.Object.Position + camera.Forward * planeDistance;
        Object.Rotation = camera.Object.Rotation;
        Object.LocalScale = new(Object.Parent is { Scale.X: > 0 } parent ? scale / parent.Scale.X : scale);
    }
}
