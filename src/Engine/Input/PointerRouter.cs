using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Tells the objects under the pointer what it does, by messages.</summary>
sealed class PointerRouter
{
    const float DoubleClickSeconds = 0.3f;

    readonly PointerState state = Pointer.State;
    SceneObject? hovered, grabbed, clicked;
    ScrollPanel? scroller;
    Vector2 start, dragged, holdersPlace;
    double clickedAt = double.NegativeInfinity;
    bool isClick, moved, lifted;

    public void BeginFrame()
    {
        state.Pressed = state.Released = false;
        if (state.Touch is not { } touch) return;

        // a tap that began and ended within one frame still shows its end in the next
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled) state.Touch = null;
        else state.Touch = touch with { Phase = lifted ? TouchPhase.Ended : TouchPhase.Stationary, Delta = Vector2.Zero };
        lifted = false;
    }

    public void EndFrame()
    {
        Drag();
        // what comes and goes under a resting pointer is noticed now and then
        if (!moved && World.Current.Frame % 8 != 0) return;

        moved = false;
        Look();
        Hover();
    }

    public void Move(Vector2 to)
    {
        if (state.Held) dragged += to - state.Position;
        state.Position = to;
        moved = true;
    }

    public void Press(Vector2 at)
    {
        Cancel();
        Move(at);
        Look();
        Hover();
        (state.Held, state.Pressed, state.KeepsDrag, state.LastTouch) = (true, true, false, at);
        state.Touch = new(0, TouchPhase.Began, at, Vector2.Zero);
        (start, dragged, scroller) = (at, Vector2.Zero, null);
        grabbed = Pointer.Over;
        // the tap that stops a rolling list is no click
        isClick = !StopRolling();
        var isMisplaced = Pointer.IsMeantForAnother(grabbed, at);
        var target = isMisplaced ? null : Live(grabbed);
        state.Holder = target;
        if (target != null) holdersPlace = PlaceOf(target);
        // the second tap on a button that has opened a line leaves that ready to write in
        if (!isMisplaced) Pointer.Selected = target;
        if (target != null) state.Tell(target, "OnPress", true);
    }

    public void Release(Vector2 at)
    {
        if (!state.Held) return;

        Move(at);
        Drag();
        (state.Held, state.Released, state.LastTouch) = (false, true, at);
        Lift();
        Look();
        var target = Pointer.Holder;
        state.Holder = null;
        if (scroller != null) scroller.EndDrag();
        if (target != null) state.Tell(target, "OnPress", false);
        if (target != null && isClick && (Live(Pointer.Over) == target || HasMovedAway(target))) Click(target);
        // its press has already closed what it stands in, as when the line written in before ends with it
        else if (target is { Active: false }) state.LastClick = (target, state.Position, World.Current.Seen);
        Hover();
    }

    /// <summary>Whether a pressed target has slid from under the finger, as when a list makes room; it was tapped all the same.</summary>
    bool HasMovedAway(SceneObject target)
    {
        var way = PlaceOf(target) - holdersPlace;
        return way != Vector2.Zero && Live(HitTest.At(state.Position + way, out _)?.Object) == target;
    }

    Vector2 PlaceOf(SceneObject target)
    {
        var seen = state.Camera == null ? default : state.Camera.WorldToScreen(target.Position);
        return new(seen.X, seen.Y);
    }

    /// <summary>Ends a press whose release went to another window.</summary>
    public void Cancel()
    {
        isClick = false;
        Release(state.Position);
    }

    public void Wheel(float steps)
    {
        Look();
        var target = Pointer.Over;
        if (target == null) return;

        target.Send("OnScroll", steps);
        if (target != null && target.GetAbove<ScrollPanel>() is { } panel) panel.Wheel(steps);
    }

    void Lift()
    {
        if (state.Touch is not { } touch) return;
        if (touch.Phase == TouchPhase.Began) lifted = true;
        else state.Touch = touch with { Phase = TouchPhase.Ended, Position = state.Position };
    }

    void Click(SceneObject target)
    {
        var now = World.Current.RealNow;
        var isSecond = clicked == target && now - clickedAt <= DoubleClickSeconds;
        (clicked, clickedAt) = (target, isSecond ? double.NegativeInfinity : now);
        state.LastClick = (target, state.Position, World.Current.Seen);
        var hears = Messages.Hears(target, "OnClick") || Messages.Hears(target, "OnPress");
        state.Tell(target, "OnClick");
        if (hears) state.Tapped?.Invoke(target);
        if (isSecond && target != null) state.Tell(target, "OnDoubleClick");
    }

    void Drag()
    {
        if (!state.Held || dragged == Vector2.Zero) return;

        var way = dragged;
        dragged = Vector2.Zero;
        state.LastTouch = state.Position;
        if (state.Touch is { Phase: not TouchPhase.Began } touch) state.Touch = touch with { Phase = TouchPhase.Moved, Position = state.Position, Delta = way };
        var target = Pointer.Holder;
        if (target != null) target.Send("OnDrag", way);
        if (scroller == null) scroller = FindScroller();
        if (scroller != null) scroller.Drag();
    }

    // the first panel around the target that can follow the way of the drag, else the nearest one
    ScrollPanel? FindScroller()
    {
        var way = state.Position - start;
        if (way.Length() <= Pointer.DragThreshold || grabbed == null) return null;
        if (state.KeepsDrag)
        {
            isClick = false;
            return null;
        }

        ScrollPanel? nearest = null;
        for (var at = grabbed; at != null; at = at.Parent)
        {
            if (at.Get<ScrollPanel>() is not { Running: true } panel) continue;
            nearest ??= panel;
            if (!panel.Follows(way)) continue;
            nearest = panel;
            break;
        }
        if (nearest is null) return null;

        isClick = false;
        nearest.BeginDrag();
        return nearest;
    }

    bool StopRolling()
    {
        var stopped = false;
        for (var at = grabbed; at != null; at = at.Parent)
            if (at.Get<ScrollPanel>() is { } panel) stopped |= panel.Stop();
        return stopped;
    }

    void Look()
    {
        var hit = HitTest.At(state.Position, out var camera);
        state.Over = hit?.Object;
        if (camera is not null && !state.Held) state.Camera = camera;
    }

    // a held button keeps all others from lighting up
    void Hover()
    {
        var now = Live(Pointer.Over);
        if (state.Held && now != Pointer.Holder) now = null;
        if (now == hovered) return;

        var before = hovered;
        hovered = now;
        if (before != null) before.Send("OnHover", false);
        if (now != null && hovered == now) now.Send("OnHover", true);
    }

    /// <summary>The target itself, or nothing when it is switched off: it still covers what is behind.</summary>
    public static SceneObject? Live(SceneObject? target)
    {
        if (target == null || !target.Active) return null;

        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Control { Usable: false }) return null;
        for (SceneObject? at = target; at is not null; at = at.Parent)
            if (at.Get<Panel>() is { interactable: false }) return null;
        return target;
    }
}
