using System.Numerics;

namespace Brightwin;

/// <summary>Pins its object to a side of the screen, a panel, a widget or any other rectangle.</summary>
public class UIAnchor : Component
{
    const float FirstAnchorDelay = 0.3f;

    /// <summary>The camera whose area counts without another container; empty = the one that draws the object.</summary>
    public Camera? uiCamera;

    public Widget? widgetContainer;

    /// <summary>A panel's clip area, or the screen when it clips nothing.</summary>
    public Panel? panelContainer;

    /// <summary>A rectangle from the object's place, its left upper corner, as large as its scale.</summary>
    public SceneObject? transformObject;

    public Side side = Side.Center;

    /// <summary>Parts of the container's width and height.</summary>
    public Vector2 relativeOffset;

    public bool pixelPerfect;

    /// <summary>Pixels of the screen, or the container's units.</summary>
    public Vector2 pixelOffset;

    /// <summary>Anchors shortly after each enabling and when the screen changes, not in every frame.</summary>
    public bool runOnce;

    /// <summary>Keeps the local z that the object had when the lock was set.</summary>
    public bool lockZ;

    public AnchorLimits limits = new();

    /// <summary>Takes the camera above the object when the object does not belong to the given one.</summary>
    public bool ForceParentCamera;

    bool wasLockZ;
    float lockedZPosition;
    UIRoot? root;
    Animation? animation;

    /// <summary>Called after each anchoring.</summary>
    public event Action? onAnchor;

    protected override void OnCreate()
    {
        animation = Get<Animation>();
        if (root == null) FindRoot();
    }

    protected override void OnEnable() => CallLater(nameof(Anchor), FirstAnchorDelay);

    protected override void OnStart()
    {
        if (lockZ) RecordLock();
        if (uiCamera == null) uiCamera = Camera.Of(Object.Layer);
        if (ForceParentCamera && !IsBelow(uiCamera)) uiCamera = Object.GetAbove<Camera>();
        if (!runOnce) Anchor();
    }

    protected override void OnUpdate()
    {
        if (!runOnce) Anchor();
    }

    protected override void OnDestroy()
    {
        if (root != null) root.OnScaleChange.Remove(Anchor);
    }

    /// <summary>Anchors an object that hasn't been shown yet.</summary>
    public void InactiveInitialize()
    {
        OnCreate();
        OnStart();
        Anchor();
    }

    /// <summary>Anchors now.</summary>
    public void Anchor()
    {
        if (!Enabled) return;
        if (root == null) FindRoot();
        if (animation is { Enabled: true, IsPlaying: true }) return;
        if (lockZ != wasLockZ) RecordLock();

        if (FindPlace() is not { } world) return;
        var local = Object.Parent == null ? world : Object.Parent.ToLocal(world);
        if (lockZ) local.Z = lockedZPosition;
        if (limits.enabled)
        {
            local.X = Math.Clamp(local.X, limits.minimum.X, limits.maximum.X);
            local.Y = Math.Clamp(local.Y, limits.minimum.Y, limits.maximum.Y);
        }
        Object.Place(local);
        onAnchor?.Invoke();
    }

    void FindRoot()
    {
        root = Object.GetAbove<UIRoot>();
        if (root != null) root.OnScaleChange.Add(Anchor);
    }

    void RecordLock()
    {
        lockedZPosition = Object.LocalPosition.Z;
        wasLockZ = lockZ;
    }

    bool IsBelow(Camera? camera)
    {
        for (SceneObject? at = Object; at != null; at = at.Parent)
            if (camera != null && at == camera.Object) return true;
        return false;
    }

    Vector3? FindPlace()
    {
        if (IsOther(panelContainer)) return InSpaceOf(panelContainer!.Object, AreaOf(panelContainer));
        if (IsOther(widgetContainer)) return InSpaceOf(widgetContainer!.Object.Parent, AreaOf(widgetContainer));
        if (transformObject != null) return InSpaceOf(transformObject.Parent, AreaOf(transformObject));
        if (uiCamera == null) return null;

        var point = PointIn(uiCamera.PixelRect, uiCamera.orthographic);
        return uiCamera.ScreenToWorld(new(point, uiCamera.WorldToScreen(Object.Position).Z));
    }

    // a content file that names no container leaves the object's own widget here
    bool IsOther(Component? container) => container != null && container.Object != Object;

    Vector2 PointIn(Extent area, bool canRound)
    {
        var point = area.PointOf(side) + new Vector2(area.Width, area.Height) * relativeOffset + pixelOffset;
        return pixelPerfect && canRound ? point.Round() : point;
    }

    Vector3 InSpaceOf(SceneObject? space, Extent area)
    {
        var point = new Vector3(PointIn(area, true), 0);
        return (space == null ? point : space.ToWorld(point)) with { Z = Object.Position.Z };
    }

    Extent AreaOf(Panel panel)
    {
        if (panel.Clips) return Moved(Extent.Around(new(panel.clip.X, panel.clip.Y), new(panel.clip.Z, panel.clip.W)));
        var unit = root == null ? 1 : root.activeHeight / Screen.Height;
        return Extent.Around(Vector2.Zero, new Vector2(Screen.Width, Screen.Height) * unit);
    }

    Extent AreaOf(Widget widget)
    {
        var place = widget.Object.LocalPosition;
        var scale = widget.Object.LocalScale;
        var size = new Vector2(scale.X, scale.Y) * widget.relativeSize;
        var left = place.X + widget.pivotOffset.X * size.X;
        var bottom = place.Y + (widget.pivotOffset.Y - 1) * size.Y;
        return Moved(new(left, bottom, left + size.X, bottom + size.Y));
    }

    Extent AreaOf(SceneObject corner)
    {
        var (place, size) = (corner.LocalPosition, corner.LocalScale);
        return Moved(new(place.X, place.Y - size.Y, place.X + size.X, place.Y));
    }

    /// <summary>The offset moves these containers as well as the point in them, and so counts twice: layouts are made for that.</summary>
    Extent Moved(Extent area) =>
        new(area.Left + pixelOffset.X, area.Bottom + pixelOffset.Y, area.Right + pixelOffset.X, area.Top + pixelOffset.Y);
}

/// <summary>How far an anchored object may go from its parent's origin.</summary>
public sealed class AnchorLimits
{
    public bool enabled;
    public Vector2 minimum = new(-1920, -1080);
    public Vector2 maximum = new(1920, 1080);
}
