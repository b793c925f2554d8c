using System.Numerics;

namespace Brightwin.Engine;

public partial class ScrollPanel
{
    const float SlowestRoll = 4, SlowestSeen = 80, Friction = 3.5f, EdgeFriction = 18, ReturnStrength = 13, WheelStep = 140;

    Vector3 held, travelled, springTarget;
    float springStrength;
    Action? sprung;

    /// <summary>Speed at which the content rolls, in the parent's units a second.</summary>
    public Vector3 Momentum { get; set; }

    /// <summary>How far the content will still roll if nothing stops it.</summary>
    public Vector3 RollsOnBy => Momentum / Friction;

    public bool IsDragging { get; private set; }

    public bool IsSpringing => springStrength > 0;

    protected override void OnUpdate()
    {
        FitGround();
        var seconds = Time.RealDelta;
        if (seconds <= 0) return;

        if (IsDragging) MeasureSpeed(seconds);
        else if (IsSpringing) Glide(seconds);
        else if (Momentum != Vector3.Zero) Roll(seconds);
    }

    /// <summary>Lets the panel glide to a local position; a strength of 6 takes about a second, one of 3000 jumps.</summary>
    public void SpringTo(Vector3 localPosition, float strength, Action? then = null)
    {
        Momentum = Vector3.Zero;
        (springTarget, springStrength, sprung) = (localPosition, Math.Max(strength, 0.01f), then);
    }

    public void StopSpring()
    {
        springStrength = 0;
        sprung = null;
    }

    internal bool Follows(Vector2 way) => (Math.Abs(way.X) > Math.Abs(way.Y) ? Reach().X : Reach().Y) != 0;

    /// <summary>Ends the rolling, and measures the content anew. True when the rolling was fast enough to see.</summary>
    internal bool Stop()
    {
        var wasRolling = Momentum.Length() > SlowestSeen;
        Momentum = Vector3.Zero;
        content = null;
        return wasRolling;
    }

    internal void BeginDrag()
    {
        StopSpring();
        Stop();
        IsDragging = true;
        travelled = Vector3.Zero;
        held = Pointer.On(Object);
    }

    internal void Drag()
    {
        if (!IsDragging) return;

        var way = (Pointer.On(Object) - held) * Reach() * Object.LocalScale;
        var before = EmptyEdge();
        Move(way);
        // beyond the edge it follows half the way
        if (keepWithinPanel) Move(HalfOfGrowth(before, EmptyEdge()));
        travelled += way;
        held = Pointer.On(Object);
    }

    internal void EndDrag()
    {
        if (!IsDragging) return;

        IsDragging = false;
        if (!rollsOn) Momentum = Vector3.Zero;
        if (keepWithinPanel) RestrictWithinBounds(instant: false);
        OnDragFinished.Raise(this);
    }

    /// <summary>Rolls by notches of the mouse wheel, along the axis that the panel has, and no further than its end.</summary>
    internal void Wheel(float notches)
    {
        if (!Running) return;

        StopSpring();
        content = null;
        var reach = Reach();
        var way = reach.Y != 0 ? new Vector3(0, -reach.Y, 0) : new(reach.X, 0, 0);
        var rolls = RollsOnBy + way * notches * WheelStep;
        if (keepWithinPanel) rolls += EmptyEdge(rolls);
        Momentum = rolls * Friction;
    }

    void Roll(float seconds)
    {
        var isOut = keepWithinPanel && EmptyEdge().Length() > 0.001f;
        var friction = isOut ? EdgeFriction : Friction;
        var kept = MathF.Exp(-friction * seconds);
        Move(Momentum * ((1 - kept) / friction));
        Momentum *= kept;
        if (Momentum.Length() > (isOut ? SlowestSeen : SlowestRoll)) return;

        Momentum = Vector3.Zero;
        if (isOut) RestrictWithinBounds(instant: false);
    }

    void Glide(float seconds)
    {
        var left = springTarget - Object.LocalPosition;
        var part = 1 - MathF.Exp(-springStrength * seconds);
        if (left.Length() * (1 - part) > 0.5f)
        {
            Move(left * part);
            return;
        }
        var then = sprung;
        StopSpring();
        Move(left);
        then?.Invoke();
    }

    void MeasureSpeed(float seconds)
    {
        Momentum = Vector3.Lerp(Momentum, travelled / seconds, 0.5f);
        travelled = Vector3.Zero;
    }

    /// <summary>How the content follows the pointer; not at all along an axis where nothing is hidden.</summary>
    Vector3 Reach()
    {
        if (!keepWithinPanel || Panel is not { Clips: true } own) return dragScale;

        var (all, seen) = (Content, own.ClipArea);
        return dragScale * new Vector3(all.Width > seen.Width ? 1 : 0, all.Height > seen.Height ? 1 : 0, 0);
    }

    static Vector3 HalfOfGrowth(Vector3 before, Vector3 now) =>
        new(Math.Abs(now.X) > Math.Abs(before.X) ? (now.X - before.X) / 2 : 0, Math.Abs(now.Y) > Math.Abs(before.Y) ? (now.Y - before.Y) / 2 : 0, 0);
}
