using System.Numerics;

namespace Brightwin;

/// <summary>Shows other objects when it starts.</summary>
public sealed class ActivateGameObjectOnStartup : Component
{
    public SceneObject[] activateGameObject = [];

    protected override void OnStart() => activateGameObject.SetActiveAll(true);
}

/// <summary>Hides its object, or another one, when it first wakes or when it starts.</summary>
public sealed class DisableOnAwake : Component
{
    public Moment doWhen;

    /// <summary>Empty = its own object.</summary>
    public SceneObject? otherObject;

    public enum Moment { OnAwake, OnStart }

    protected override void OnCreate() => HideAt(Moment.OnAwake);

    protected override void OnStart() => HideAt(Moment.OnStart);

    void HideAt(Moment now)
    {
        if (now == doWhen) (otherObject == null ? Object : otherObject).SetActive(false);
    }
}

/// <summary>Takes other objects along: they come a frame after its own, and go with it.</summary>
public sealed class DisablePartner : Component
{
    public SceneObject[] partnersToDisable = [];
    public bool enablePartner = true, disablePartner = true;

    bool reset;

    protected override void OnUpdate()
    {
        if (!reset && enablePartner) partnersToDisable.SetActiveAll(true);
        reset = true;
    }

    protected override void OnDisable()
    {
        if (disablePartner) partnersToDisable.SetActiveAll(false);
        reset = false;
    }
}

/// <summary>Switches other objects with its own, or the other way round.</summary>
public sealed class ActivePartners : Component
{
    /// <summary>Whether they follow when the object is shown, and when it is hidden.</summary>
    public bool enable = true, disable = true;

    public SceneObject[] partners = [];
    public bool useOppositeStates;

    public void ActivatePartners(bool active) => partners.SetActiveAll(active != useOppositeStates);

    protected override void OnEnable()
    {
        if (enable) ActivatePartners(true);
    }

    protected override void OnDisable()
    {
        if (disable) ActivatePartners(false);
    }
}

/// <summary>Hides its object, or the one above, when the last of its children has gone.</summary>
public sealed class DeactivateWhenAllChildrenAreInactive : Component
{
    public DeactivateChoice deactivateWhat = DeactivateChoice.Parent;

    /// <summary>Children that don't count.</summary>
    public SceneObject[] exceptions = [];

    public enum DeactivateChoice { Self, Parent }

    protected override void OnUpdate()
    {
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].ActiveSelf && !exceptions.Contains(children[i])) return;
        (deactivateWhat == DeactivateChoice.Self ? Object : Object.Parent)?.SetActive(false);
    }
}

/// <summary>Has another object stand one way while its own shows, and another way while it doesn't.</summary>
public sealed class ToggleOtherTransformWhenActive : Component
{
    public SceneObject transformToEffect;
    public SavedTransformData enabled = new(), disabled = new();

    /// <summary>Of the place it changes only the depth.</summary>
    public bool onlyEffectZPos;

    /// <summary>Place, turn and scale below the parent.</summary>
    public sealed class SavedTransformData
    {
        public Vector3 position, rotation, scale = Vector3.One;
    }

    protected override void OnEnable() => Apply(enabled);

    protected override void OnDisable() => Apply(disabled);

    void Apply(SavedTransformData pose)
    {
        if (transformToEffect == null) return;
        transformToEffect.LocalPosition = onlyEffectZPos ? transformToEffect.LocalPosition with { Z = pose.position.Z } : pose.position;
        transformToEffect.LocalRotation = pose.rotation;
        transformToEffect.LocalScale = pose.scale;
    }
}
