/*
 * Switches one popup between an offer and the three outcomes of its video. OnClickWatchVideo hides
 * the window and asks BonusVideoController to play; the callbacks built by FollowUpIn open it
 * again on the page that fits the outcome. Derived windows supply the video type and OfferAgain,
 * and may name an entry point. Close ends the loop through FinishVideoLoop, whereas hiding the
 * window for a video does not.
 */
namespace Brightwin;

/// <summary>A window that offers something for a video, and comes back afterwards with a page that tells how it went.</summary>
public abstract class WatchVideoWindow : FrameSkipper
{
    public enum Page { Offer, Collect, Incomplete, NotAvailable }

    public SceneObject mainGroup, bonusVideoIncomplete, bonusVideoNotAvailable;
    public SceneObject? bonusVideoCollect;
    public SceneObject closeButton;
    public Label notAvailableText;

    protected abstract VideoAdType AdType { get; }

    protected virtual VideoAdEntryPoint EntryPoint => VideoAdEntryPoint.NotSet;

    public static void Show<T>(Page page) where T : WatchVideoWindow => ConnectionlessPopupManager.EnableWindow<T>()?.TurnTo(page);

    protected static void ShowAgain<T>() where T : WatchVideoWindow => ConnectionlessPopupManager.EnableWindow<T>()?.SetRewatch(true);

    /// <summary>
    /// The window is looked up when an outcome arrives, not when this is called, so follow-ups can
    /// be made before the window exists.
    /// </summary>
    internal static VideoFollowUp FollowUpIn<T>(Action completed) where T : WatchVideoWindow =>
        new(completed, Interrupted: () => Show<T>(Page.Incomplete), NotAvailable: () => Show<T>(Page.NotAvailable));

    public void TurnTo(Page page)
    {
        mainGroup.SetActive(page == Page.Offer);
        bonusVideoCollect?.SetActive(page == Page.Collect);
        bonusVideoIncomplete.SetActive(page == Page.Incomplete);
        bonusVideoNotAvailable.SetActive(page == Page.NotAvailable);
        notAvailableText.text = Localization.Localize(Network.IsReachable ? "video_bonus_videoUnavailable" : "no_internet");
        // Without it the Collect page is left through its own button, so a reward isn't closed
        // away unclaimed.
        closeButton.SetActive(page != Page.Collect);
    }

    /// <summary>Makes the same offer once more, if it is wanted.</summary>
    public void SetRewatch(bool rewatch)
    {
        if (rewatch) TurnTo(Page.Offer);
    }

    /// <summary>Brings the window back after another has taken its place.</summary>
    protected abstract void OfferAgain();

    protected void Close()
    {
        Object.SetActive(false);
        BonusVideoController.Instance?.FinishVideoLoop();
    }

    protected void OnClickWatchVideo()
    {
        Object.SetActive(false);
        // Offline no play is tried; whichever answer the popup gives, the offer comes back.
        if (Network.IsReachable) BonusVideoController.Instance?.TryToPlayAd(AdType, EntryPoint);
        else NoConnectionPopup.ShowPopup("RewardedVideoAdPopup", Localization.Localize("no_internet"), _ => OfferAgain());
    }
}
