using System.Numerics;

namespace Brightwin;

/// <summary>Takes the local scale of another object, and if wanted its way from where that one started.</summary>
public class ConstrainScale : Component
{
    public SceneObject? constrainTo;
    public float factor = 1;
    public bool matchPositionOffset;

    Vector3 targetOriginalPosition;

    protected override void OnStart()
    {
        UpdateScale();
        if (constrainTo != null) targetOriginalPosition = constrainTo.LocalPosition;
    }

    protected override void OnLateUpdate() => UpdateScale();

    public void UpdateScale()
    {
        if (constrainTo == null) return;
        Object.LocalScale = constrainTo.LocalScale * factor;
        if (matchPositionOffset) Object.LocalPosition = constrainTo.LocalPosition - targetOriginalPosition;
    }
}

/// <summary>Takes the local turn of another object.</summary>
public class ConstrainRotation : Component
{
    public SceneObject? constrainTo;

    protected override void OnStart() => UpdateRotation();

    protected override void OnLateUpdate() => UpdateRotation();

    public void UpdateRotation()
    {
        if (constrainTo != null) Object.LocalRotation = constrainTo.LocalRotation;
    }
}

/// <summary>Shrinks as another object grows, so that it keeps its size below that one.</summary>
public class ConstrainInverseScale : Component
{
    public SceneObject? constrainTo;
    public Vector3 originalScale = Vector3.One;

    protected override void OnLateUpdate()
    {
        if (constrainTo == null) return;
        var scale = constrainTo.LocalScale;
        // an object scaled to nothing is not seen anyway
        if (scale.X != 0 && scale.Y != 0 && scale.Z != 0) Object.LocalScale = originalScale / scale;
    }
}

/// <summary>Takes single coordinates of another object.</summary>
public class MatchPosition : Component
{
    public SceneObject? target;
    public bool isLocal, x, y, z;

    protected override void OnUpdate()
    {
        if (target == null) return;
        if (isLocal) Object.LocalPosition = Mix(Object.LocalPosition, target.LocalPosition);
        else Object.Position = Mix(Object.Position, target.Position);
    }

    Vector3 Mix(Vector3 own, Vector3 other) => new(x ? other.X : own.X, y ? other.Y : own.Y, z ? other.Z : own.Z);
}

/// <summary>Holds single coordinates of its object where they were at first.</summary>
public class FreezeLocalPosition : Component
{
    public bool freezeX, freezeY, freezeZ;

    Vector3 start;

    protected override void OnCreate() => start = Object.LocalPosition;

    protected override void OnLateUpdate()
    {
        var now = Object.LocalPosition;
        Object.LocalPosition = new(freezeX ? start.X : now.X, freezeY ? start.Y : now.Y, freezeZ ? start.Z : now.Z);
    }
}
