namespace Brightwin;

/// <summary>A word that pops up over the reels for each respin, and fades by itself.</summary>
public sealed class WildReSpinPopup : Component
{
    public SceneObject effectRoot;

    /// <summary>The part that plays again for each further respin; without it everything does.</summary>
    public SceneObject? animGroup;

    bool hideGroup;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinCancelled);

    public void ShowEffect()
    {
        hideGroup = false;
        (animGroup ?? effectRoot).SetActive(false);
        effectRoot.SetActive(true);
        animGroup?.SetActive(true);
    }

    public void HideEffect()
    {
        hideGroup = true;
        DisableGroup();
    }

    /// <summary>Makes ready for the next streak, once this one is over. The end of an animation may call it.</summary>
    public void DisableGroup()
    {
        if (!hideGroup) return;
        effectRoot.SetActive(false);
        animGroup?.SetActive(true);
    }

    // it was read over turning reels, and would cover what they win
    void OnSpinCancelled() => HideEffect();
}
