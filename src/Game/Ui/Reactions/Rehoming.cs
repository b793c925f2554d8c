using System.Numerics;

namespace Brightwin;

/// <summary>Takes its object out of its parent when it first wakes; it stays where it is seen.</summary>
public sealed class UnparentOnAwake : Component
{
    public UnparentType unparentType;

    public enum UnparentType { UnparentToRoot, MoveUpOneLevel }

    protected override void OnCreate() => Object.SetParent(unparentType == UnparentType.MoveUpOneLevel ? Object.Parent?.Parent : null, Pose.World);
}

/// <summary>How a child stands after it has been moved.</summary>
public sealed class ChildTransform
{
    public Vector3 Position, Rotation, Scale = Vector3.One;
}

/// <summary>Hands its children over to another object, or to the windows, when it starts.</summary>
public sealed class OnAwakeMoveChildrenToElsewhere : Component
{
    public SceneObject? elsewhereParent;

    /// <summary>Without a parent they go to the windows, else to the top level.</summary>
    public bool elsewhereIsMonolith = true;

    public bool destroyThisAfterMove = true;

    /// <summary>Empty = all.</summary>
    public List<SceneObject> children = [];

    public List<ChildTransform> childTransforms = [];

    /// <summary>1 on each axis on which a child keeps its own value.</summary>
    public Vector3 preservePos, preserveRot, preserveScale;

    protected override void OnStart()
    {
        var home = elsewhereParent == null && elsewhereIsMonolith ? ConnectionlessPopupManager.Instance?.Object : elsewhereParent;
        if (children.Count == 0) children = [.. Object.Children];
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] == null) continue;
            children[i].SetParent(home, Pose.Local);
            if (home != null) children[i].SetLayer(home.Layer);
            ApplyTransform(children[i], childTransforms.ElementAtOrDefault(i) ?? new());
        }
        if (destroyThisAfterMove) Object.Destroy();
    }

    void ApplyTransform(SceneObject child, ChildTransform wanted)
    {
        child.LocalPosition = Vector3.Lerp(wanted.Position, child.LocalPosition, preservePos);
        child.LocalRotation = Vector3.Lerp(wanted.Rotation, child.LocalRotation, preserveRot);
        child.LocalScale = Vector3.Lerp(wanted.Scale, child.LocalScale, preserveScale);
    }
}
