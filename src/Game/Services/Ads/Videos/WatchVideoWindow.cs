namespace Brightwin;

/// <summary>A window that offers something for a video, and comes back afterwards with a page that tells how it went.</summary>
public abstract class WatchVideoWindow : Component
{
    public enum Page { Offer, Collect, Incomplete, NotAvailable }

    public SceneObject mainGroup, bonusVideoIncomplete, bonusVideoNotAvailable;
    public SceneObject? bonusVideoCollect;
    public SceneObject closeButton;

    protected abstract VideoAdType AdType { get; }

    protected virtual VideoAdEntryPoint EntryPoint => VideoAdEntryPoint.NotSet;

    public static void Show<T>(Page page) where T : WatchVideoWindow => UGUIWindowManager.Instance?.ShowUGUIMonolith<T>()?.TurnTo(page);

    internal static VideoFollowUp FollowUpIn<T>(Action completed) where T : WatchVideoWindow =>
        new(completed, Interrupted: () => Show<T>(Page.Incomplete), NotAvailable: () => Show<T>(Page.NotAvailable));

    public void TurnTo(Page page)
    {
        mainGroup.SetActive(page == Page.Offer);
        bonusVideoCollect?.SetActive(page == Page.Collect);
        bonusVideoIncomplete.SetActive(page == Page.Incomplete);
        bonusVideoNotAvailable.SetActive(page == Page.NotAvailable);
        closeButton.SetActive(page != Page.Collect);
    }

    protected void Close()
    {
        Object.SetActive(false);
        BonusVideoController.Instance?.FinishVideoLoop();
    }

    protected void OnClickWatchVideo()
    {
        Object.SetActive(false);
        BonusVideoController.Instance?.TryToPlayAd(AdType, EntryPoint);
    }
}
