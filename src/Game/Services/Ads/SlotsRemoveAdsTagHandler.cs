/*
 * Switches two groups of objects against each other by what AdsManager says of the player. The
 * tagged group is gathered once at creation; enabling, pausing and each observed event then lead
 * to CheckActive, which asks afresh and keeps no answer.
 */
namespace Brightwin;

/// <summary>Shows what is tagged "AdsState" below it while a purchase would free the player from ads, and else its overlays.</summary>
public sealed class SlotsRemoveAdsTagHandler : Component
{
    const string Tag = "AdsState";

    List<SceneObject> RemoveAdsObjects = [];

    public List<SceneObject> OverlayObjects = [];

    protected override void OnCreate()
    {
        RemoveAdsObjects = [.. Tagged(Object)];
        NotificationCenter.Observe(this, News.OnDataReady, News.OnLevelUp, News.OnPurchaseCompleted);
    }

    protected override void OnEnable() => CheckActive();

    protected override void OnPause(bool paused) => CheckActive();

    void OnDataReady() => CheckActive();

    void OnLevelUp() => CheckActive();

    void OnPurchaseCompleted() => CheckActive();

    void CheckActive()
    {
        // With ads control enabled, only having purchased counts; otherwise AdsManager's own rule
        // decides.
        var getsAds = AdsManager.Instance.AdsControlEnabled() ? !AdsManager.PlayerIsPurchaser() : AdsManager.PlayerShouldSeeAds();
        foreach (var tagged in RemoveAdsObjects) tagged.SetActive(getsAds);
        foreach (var overlay in OverlayObjects) overlay.SetActive(!getsAds);
    }

    /// <summary>
    /// The search stops at a tagged object, so tagged ones below it aren't listed separately.
    /// </summary>
    static IEnumerable<SceneObject> Tagged(SceneObject place) =>
        place.Tag == Tag ? [place] : place.Children.SelectMany(Tagged);
}
