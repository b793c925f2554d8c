using System.Numerics;

namespace Brightwin;

/// <summary>Pins its object to a side of a camera's area; the offset is in pixels of the screen.</summary>
public class AnchorToCamera : Component
{
    /// <summary>Anchors only in the games of the list; in others the object stays at its parent's origin.</summary>
    public bool conditionalAnchor;

    public List<GlobalGameNames.GameNames> gamesAllowed = [];

    /// <summary>Empty = the camera that draws the object.</summary>
    public Camera? camera;

    public Side side = Side.Center;
    public bool runOnlyOnce;
    public Vector2 relativeOffset;
    public bool pixelPerfect;

    Animation? animation;
    bool canAnchor;

    protected override void OnStart()
    {
        animation = Get<Animation>();
        canAnchor = !conditionalAnchor || gamesAllowed.Contains(App.game);
        Anchor();
    }

    protected override void OnLateUpdate() => Anchor();

    void Anchor()
    {
        if (!canAnchor)
        {
            Object.LocalPosition = Vector3.Zero;
            return;
        }
        if (animation is { Enabled: true, IsPlaying: true }) return;
        if (camera == null) camera = Camera.Of(Object.Layer);
        if (camera == null) return;

        var point = camera.PixelRect.PointOf(side) + relativeOffset;
        if (pixelPerfect && camera.orthographic) point = point.Round();
        var world = camera.ScreenToWorld(new(point, camera.WorldToScreen(Object.Position).Z));
        Object.Place(Object.Parent == null ? world : Object.Parent.ToLocal(world));
        if (runOnlyOnce) Destroy();
    }
}
