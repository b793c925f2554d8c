using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Brings its object from the place, turn and scale of one object to those of another, even while these move.</summary>
public class TweenTransform : WidgetTween
{
    /// <summary>Where it starts; none = where the object stands when the movement begins.</summary>
    public SceneObject? from;

    public SceneObject? to;

    /// <summary>Makes the object a child of the end object at the end.</summary>
    public bool parentWhenFinished;

    (Vector3 Position, Vector3 Rotation, Vector3 Scale) own;
    bool ownKnown;

    protected override void OnDisable()
    {
        base.OnDisable();
        ownKnown = false;
    }

    protected override void Show(float part)
    {
        if (to == null) return;
        if (!ownKnown) own = (Object.Position, Object.LocalRotation, Object.LocalScale);
        ownKnown = true;

        var start = from == null ? own : (Position: from.Position, Rotation: from.LocalRotation, Scale: from.LocalScale);
        Object.Position = Mix.Vectors(start.Position, to.Position, part);
        Object.LocalRotation = Mix.ShortTurns(start.Rotation, to.LocalRotation, part);
        Object.LocalScale = Mix.Vectors(start.Scale, to.LocalScale, part);
        if (parentWhenFinished && part == 1) Object.SetParent(to, Pose.World);
    }

    public static TweenTransform Begin(SceneObject on, float seconds, SceneObject to)
    {
        var tween = Prepare<TweenTransform>(on, seconds);
        (tween.from, tween.to) = (null, to);
        tween.Begin();
        return tween;
    }
}
