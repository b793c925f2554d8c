using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Lets its object trail after its place below the parent whenever the parent moves.</summary>
public class LaggingPosition : Component
{
    /// <summary>How fast it catches up on each axis: part of the way in a second.</summary>
    public Vector3 speed = new(10);

    public bool ignoreTimeScale;

    Vector3 place, shown;

    protected override void OnEnable()
    {
        place = Object.LocalPosition;
        shown = Object.Position;
    }

    protected override void OnDisable() => Object.LocalPosition = place;

    protected override void OnLateUpdate()
    {
        var target = Object.Parent == null ? place : Object.Parent.ToWorld(place);
        var delta = ignoreTimeScale ? Time.RealDelta : Time.Delta;
        shown += (target - shown) * Vector3.Min(speed * delta, Vector3.One);
        Object.Position = shown;
    }
}
