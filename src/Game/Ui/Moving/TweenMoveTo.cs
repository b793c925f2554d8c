using System.Numerics;

namespace Brightwin;

/// <summary>Moves its object straight from waypoint to waypoint, at an even pace.</summary>
public sealed class TweenMoveTo : Component
{
    public SceneObject[] path = [];
    public bool useLocalPosition;
    public float time = 1, delay;
    public LoopType loopType;

    /// <summary>Rounds; -1 = for ever.</summary>
    public int iterations = -1;

    /// <summary>Sets off whenever the object is shown.</summary>
    public bool onEnable = true;

    public bool disableAfterComplete = true;

    Vector3 startingPosition;

    public void MoveTo()
    {
        // read late: a window that opens is still growing when it is made
        var points = Array.ConvertAll(path, point => useLocalPosition ? point.LocalPosition : point.Position);
        var move = useLocalPosition ? Object.MoveLocalAlong(points, time, smooth: false) : Object.MoveAlong(points, time, smooth: false);
        move.Ease(Ease.Linear).Delay(delay).Loop(iterations, loopType).Then(Arrive);
    }

    protected override void OnEnable()
    {
        Object.StopTweens();
        startingPosition = Object.LocalPosition;
        if (onEnable) MoveTo();
    }

    protected override void OnDisable()
    {
        Object.StopTweens();
        Object.LocalPosition = startingPosition;
    }

    void Arrive()
    {
        if (disableAfterComplete) Object.SetActive(false);
    }
}
