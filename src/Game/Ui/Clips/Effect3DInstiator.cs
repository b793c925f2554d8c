namespace Brightwin;

/// <summary>Shows a large effect of its own while its object is active, and lets no spin start meanwhile.</summary>
public abstract class Effect3DInstiator : Component
{
    /// <summary>The effect.</summary>
    public Template? effect3DPrefab;

    SceneObject? made;
    SpinHold? hold;

    /// <summary>The effect on show, made when it is first asked for. Null when it can't be made.</summary>
    public SceneObject? effect3DInstance
    {
        get
        {
            if (made != null || effect3DPrefab is null) return made;
            made = effect3DPrefab.Copy(EffectParent);
            OnInstantiatedEffect3D(made);
            return made;
        }
    }

    /// <summary>How staff see what holds the next spin.</summary>
    protected virtual string overlayName => nameof(Effect3DInstiator);

    /// <summary>Where the effect is made; null = beside everything else.</summary>
    protected virtual SceneObject? EffectParent => null;

    /// <summary>Runs once for each effect that was made.</summary>
    protected virtual void OnInstantiatedEffect3D(SceneObject effect) { }

    protected override void OnEnable()
    {
        SlotsEngine.Instance.HoldSpin(ref hold, overlayName);
        if (effect3DInstance is { } effect) effect.SetActive(true);
        else Log.Error($"Could not instantiate 3D effect ({Object.Name})");
    }

    protected override void OnDisable()
    {
        if (made != null) made.SetActive(false);
        CancelCalls();
        hold?.Dispose();
    }

    protected override void OnDestroy() => DestroyEffect();

    protected void DestroyEffect()
    {
        if (made != null) made.Destroy();
        made = null;
    }
}
