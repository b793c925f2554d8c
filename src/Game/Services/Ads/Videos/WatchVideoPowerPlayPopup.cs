namespace Brightwin;

/// <summary>Offers a power play of the league for a video. The league begins it when it hears <see cref="News.OnFreePowerPlayWatched"/>.</summary>
public sealed class WatchVideoPowerPlayPopup : WatchVideoWindow
{
    protected override VideoAdType AdType => VideoAdType.freePowerPlay;

    protected override VideoAdEntryPoint EntryPoint => VideoAdEntryPoint.Rewarded_Ad_Activate_Power_Play;

    public static void Offer() => Show<WatchVideoPowerPlayPopup>(Page.Offer);

    protected override void OfferAgain() => ShowAgain<WatchVideoPowerPlayPopup>();

    internal static void Earn()
    {
        NotificationCenter.Post(News.OnFreePowerPlayWatched, BonusVideoController.Instance);
        BonusVideoController.Instance?.FinishVideoLoop();
    }
}

/// <summary>A button that offers the power play, and rests while there is no video.</summary>
public sealed class WatchVideoPowerPlayButton : FrameSkipper
{
    public Button button;

    protected override void UpdateLogic() => button.interactable = BonusVideoController.VideoReady;

    void OnClick() => WatchVideoPowerPlayPopup.Offer();
}
