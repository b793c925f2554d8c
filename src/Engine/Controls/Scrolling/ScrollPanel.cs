using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Lets the player move what a clipping panel shows. The panel itself moves, and its clip area the other way.</summary>
public partial class ScrollPanel : Component
{
    const float HalfALine = 20;

    Panel? panel;
    BoxCollider? ground;
    Extent? content;
    bool settingBars;

    /// <summary>How far the content follows a drag along each axis; 0 = not at all.</summary>
    public Vector3 dragScale = new(0, 1, 0);

    /// <summary>Closes an empty edge when the player lets go, and holds content that is wholly seen.</summary>
    public bool keepWithinPanel = true;

    /// <summary>Lets the content roll on after a drag.</summary>
    public bool rollsOn = true;

    /// <summary>Shows the beginning of the content at first.</summary>
    public bool resetOnStart = true;

    public ScrollBar? horizontalScrollBar;

    public ScrollBar? verticalScrollBar;

    /// <summary>Raised when the player lets go after a drag.</summary>
    public Event OnDragFinished = new();

    /// <summary>The clipping panel on the same object.</summary>
    public Panel? Panel => panel == null ? panel = Object.Get<Panel>() : panel;

    /// <summary>The middle of the visible area, in the panel's space.</summary>
    public Vector3 Middle => Panel is { } own ? new(own.clip.X, own.clip.Y, 0) : Vector3.Zero;

    /// <summary>For content with a margin that shows only while the player pulls beyond its edge.</summary>
    public Extent? Bounds { get; set; }

    /// <summary>The area of all widgets below the panel, in its space, unless it has <see cref="Bounds"/>.</summary>
    public Extent Content => content ??= Bounds ?? WidgetArea.Of(Object, Object) ?? default;

    /// <summary>Place in the content from 0 at the bottom to 1 at the top.</summary>
    public float VerticalPosition
    {
        get => 1 - ScrolledPart().Y;
        set => SetDragAmount(ScrolledPart().X, 1 - value);
    }

    /// <summary>Place in the content from 0 at the left to 1 at the right.</summary>
    public float HorizontalPosition
    {
        get => ScrolledPart().X;
        set => SetDragAmount(value, ScrolledPart().Y);
    }

    /// <summary>The first line is in view, and so whoever reads it wants to see what is added above.</summary>
    public bool ShowsBeginning => Panel is not { Clips: true } own || own.ClipArea.Top >= Content.Top - HalfALine;

    /// <summary>The last line is in view, and so whoever reads it wants to see what is added below.</summary>
    public bool ShowsEnd => Panel is not { Clips: true } own || own.ClipArea.Bottom <= Content.Bottom + HalfALine;

    protected internal override int StartRank => -1;

    protected override void OnCreate()
    {
        // without a target of its own, the panel could be held only where a row is
        if (Panel is { Clips: true } && Object.Get<BoxCollider>() is null) ground = Object.Add<BoxCollider>();
        FitGround();
    }

    protected override void OnStart()
    {
        if (horizontalScrollBar != null) horizontalScrollBar.OnChange.Add(OnBarMoved);
        if (verticalScrollBar != null) verticalScrollBar.OnChange.Add(OnBarMoved);
        if (resetOnStart && !IsSpringing) ResetPosition();
        else UpdateScrollBars(true);
    }

    protected override void OnDisable()
    {
        Stop();
        StopSpring();
        IsDragging = false;
    }

    /// <summary>Moves the content by some of the parent's units.</summary>
    public void Move(Vector3 way)
    {
        if (way == Vector3.Zero) return;

        Object.LocalPosition += way;
        if (Panel is not { Clips: true } own) return;
        var scale = Object.LocalScale;
        own.clip.X -= scale.X == 0 ? 0 : way.X / scale.X;
        own.clip.Y -= scale.Y == 0 ? 0 : way.Y / scale.Y;
        FitGround();
        UpdateScrollBars(false);
    }

    /// <summary>Shows the beginning of the content: its left and upper edge.</summary>
    public void ResetPosition() => SetDragAmount(0, 0);

    /// <summary>Shows a part of the content, along each axis that can be dragged; 0 = left and top, 1 = right and bottom.</summary>
    public void SetDragAmount(float x, float y)
    {
        StopSpring();
        Stop();
        if (Panel is not { Clips: true } own || Content is { Width: 0, Height: 0 }) return;

        var (all, seen) = (Content, own.ClipArea);
        // what fits stays at the beginning
        var left = all.Left + Math.Max(0, all.Width - seen.Width) * x;
        var top = all.Top - Math.Max(0, all.Height - seen.Height) * y;
        Move(new Vector3(dragScale.X == 0 ? 0 : seen.Left - left, dragScale.Y == 0 ? 0 : seen.Top - top, 0) * Object.LocalScale);
        UpdateScrollBars(false);
    }

    /// <summary>Closes an empty edge between content and panel, at once or by a glide. False when there is none.</summary>
    public bool RestrictWithinBounds(bool instant)
    {
        var way = EmptyEdge();
        if (way.Length() < 0.001f) return false;

        Momentum = Vector3.Zero;
        if (instant)
        {
            StopSpring();
            Move(way);
        }
        else SpringTo(Object.LocalPosition + way, ReturnStrength);
        return true;
    }

    /// <summary>Shows place and length on the scroll bars; the content is measured again when it may have changed.</summary>
    public void UpdateScrollBars(bool recalculate)
    {
        if (recalculate) content = null;
        if ((horizontalScrollBar == null && verticalScrollBar == null) || settingBars || Panel is not { Clips: true } own) return;

        settingBars = true;
        var (all, seen, part) = (Content, own.ClipArea, ScrolledPart());
        if (horizontalScrollBar != null) horizontalScrollBar.Set(part.X, all.Width <= 0 ? 1 : seen.Width / all.Width);
        if (verticalScrollBar != null) verticalScrollBar.Set(part.Y, all.Height <= 0 ? 1 : seen.Height / all.Height);
        settingBars = false;
    }

    void OnBarMoved()
    {
        if (settingBars) return;

        settingBars = true;
        var part = ScrolledPart();
        SetDragAmount(horizontalScrollBar == null ? part.X : horizontalScrollBar.value, verticalScrollBar == null ? part.Y : verticalScrollBar.value);
        settingBars = false;
    }

    void FitGround()
    {
        if (ground == null || panel == null) return;

        ground.center = new(panel.clip.X, panel.clip.Y, 0);
        ground.size = new(panel.clip.Z, panel.clip.W, 1);
    }

    /// <summary>The way in the parent's units that closes an empty edge, along the axes that can be dragged.</summary>
    /// <param name="ahead">How far the content will have moved by then.</param>
    Vector3 EmptyEdge(Vector3 ahead = default)
    {
        if (Panel is not { Clips: true } own || Content is { Width: 0, Height: 0 }) return Vector3.Zero;

        var scale = Object.LocalScale;
        var way = own.ConstrainOffset(ahead == default ? Content : Content.Moved(new(ahead.X / scale.X, ahead.Y / scale.Y)));
        return new Vector3(dragScale.X == 0 ? 0 : way.X, dragScale.Y == 0 ? 0 : way.Y, 0) * scale;
    }

    Vector2 ScrolledPart()
    {
        if (Panel is not { Clips: true } own) return Vector2.Zero;

        var (all, seen) = (Content, own.ClipArea);
        return new(Part(seen.Left - all.Left, all.Width - seen.Width), Part(all.Top - seen.Top, all.Height - seen.Height));
    }

    static float Part(float hidden, float most) => most <= 0 ? 0 : Math.Clamp(hidden / most, 0, 1);
}
