using System.Numerics;

namespace Brightwin;

/// <summary>Lets its object fly between two named places of the screen.</summary>
public sealed class AssignFlyingPositions : Component
{
    /// <summary>Names of the places; empty = as the file has it.</summary>
    public string from = "";
    public string to = "";

    /// <summary>What flies; empty = the one on its object.</summary>
    public FlyToTarget? flyToTarget;
    public TweenPosition? tweenPos;

    SceneObject? posFrom, posTo;

    protected override void OnEnable()
    {
        var newFrom = Resolve(from, ref posFrom);
        var newTo = Resolve(to, ref posTo);
        if ((flyToTarget == null ? Get<FlyToTarget>() : flyToTarget) is { } flight) Lead(flight, newFrom, newTo);
        if ((tweenPos == null ? Get<TweenPosition>() : tweenPos) is { } tween) Lead(tween, newFrom, newTo);
    }

    /// <summary>The place, only when it has just been found: a name is looked up until then.</summary>
    static SceneObject? Resolve(string name, ref SceneObject? known)
    {
        if (name == "" || known != null) return null;
        return known = TransformPositionManager.Instance?.GetPosition(name);
    }

    void Lead(FlyToTarget flight, SceneObject? newFrom, SceneObject? newTo)
    {
        while (flight.transformPath.Count < 2) flight.transformPath.Add(Object);
        if (newFrom is not null) flight.transformPath[0] = newFrom;
        if (newTo is not null) flight.transformPath[1] = newTo;
    }

    void Lead(TweenPosition tween, SceneObject? newFrom, SceneObject? newTo)
    {
        if (newFrom is not null) Object.LocalPosition = tween.from = PlaceOf(newFrom);
        if (newTo is not null) tween.to = PlaceOf(newTo);
    }

    Vector3 PlaceOf(SceneObject place)
    {
        var local = Object.Parent == null ? place.Position : Object.Parent.ToLocal(place.Position);
        return local with { Z = Object.LocalPosition.Z };
    }
}
