namespace Brightwin;

/// <summary>Keeps a fire before the hand of a figure that moves.</summary>
public sealed class MagicShowFollowFire : Component
{
    const float Depth = -1;

    /// <summary>The part of the figure that is followed.</summary>
    public SceneObject m_fireBone;

    public SceneObject m_fireTransform;

    protected override void OnLateUpdate() => m_fireTransform.Position = m_fireBone.Position with { Z = Depth };
}
