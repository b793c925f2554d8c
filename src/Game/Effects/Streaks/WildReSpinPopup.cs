namespace Brightwin;

/// <summary>A word that pops up over the reels for each respin, and fades by itself.</summary>
public sealed class WildReSpinPopup : Component
{
    /// <summary>Plays whenever it is shown.</summary>
    public SceneObject effectRoot;

    public void ShowEffect()
    {
        HideEffect();
        effectRoot.SetActive(true);
    }

    public void HideEffect() => effectRoot.SetActive(false);
}
