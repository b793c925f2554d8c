namespace Brightwin;

/// <summary>The effect over a symbol that is held.</summary>
public sealed class ReelSymbolLockEffect : Component
{
    /// <summary>Left out, somebody gives the effect with <see cref="Create"/>.</summary>
    public Template? lockEffectPrefab;

    /// <summary>Carries the effect; left out, it is this object.</summary>
    public SceneObject? lockEffectRoot;

    SceneObject? lockEffectInstance;
    List<WidgetTween> movements = [];
    List<TextureScrollUV> synchronizeUVs = [];

    protected override void OnCreate()
    {
        if (lockEffectPrefab is { } effect) Create(effect);
    }

    public void Create(Template effect)
    {
        lockEffectInstance = effect.Copy(lockEffectRoot ?? Object);
        movements = lockEffectInstance.GetAllBelow<WidgetTween>(withInactive: true);
        synchronizeUVs = lockEffectInstance.GetAllBelow<TextureScrollUV>(withInactive: true);
        lockEffectInstance.SetActive(false);
    }

    public void ShowLocked(bool isLocked) => lockEffectInstance?.SetActive(isLocked);

    /// <summary>Lets the effect begin anew, so that those of several symbols run in step.</summary>
    public void SynchronizeEffect()
    {
        foreach (var movement in movements) movement.Replay();
        foreach (var scroll in synchronizeUVs) scroll.SynchronizeUVs();
    }
}
