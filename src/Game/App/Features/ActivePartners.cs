namespace Brightwin;

/// <summary>Shows and hides other objects together with its own.</summary>
public sealed class ActivePartners : Component
{
    public bool enable = true;
    public bool disable = true;
    public SceneObject[] partners = [];

    /// <summary>The partners are shown while the own object is hidden.</summary>
    public bool useOppositeStates;

    protected override void OnEnable()
    {
        if (enable) ActivatePartners(true);
    }

    protected override void OnDisable()
    {
        if (disable) ActivatePartners(false);
    }

    public void ActivatePartners(bool active)
    {
        foreach (var partner in partners)
            if (partner != null) partner.SetActive(active != useOppositeStates);
    }
}
