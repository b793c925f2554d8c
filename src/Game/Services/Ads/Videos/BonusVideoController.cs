using System.Collections;

namespace Brightwin;

/// <summary>The one gate through which features play a video for a reward.</summary>
public sealed class BonusVideoController : MonoSingleton<BonusVideoController>
{
    /// <summary>What follows a video, by its type; AdLists has them.</summary>
    internal static readonly KindTable<VideoAdType, VideoFollowUp> followUps = new("what follows a video");

    public const string OnVideoResponse = "OnVideoResponse";

    const float SecondsBeforeWindow = 0.2f;

    VideoFollowUp? followUp;
    Routine? waitingOffer;
    bool purchaseFail;

    /// <summary>From the start of a video until what follows it.</summary>
    public bool currentlyWatchingAd { get; private set; }

    /// <summary>Where credits were offered for a video last.</summary>
    public VideoAdEntryPoint curPoint { get; private set; }

    public static bool VideoReady => Network.IsReachable && ApplovinMaxPlugin.Instance?.IsVideoAvailable() == true;

    /// <summary>Whether this player may be offered credits for a video.</summary>
    public static bool CanDisplayWindow => AdsManager.Instance is { getVideoConfig: var config } ads && ads.VideoEnabled()
        && (AdsManager.PlayerShouldSeeAds() || (config.PayEnabled && PurchaseHistory.IsEnoughLapsedDaysFromLastPurchase(config.RewardedVideoLapsedDays)));

    static VideoAdEntryPoint LeaveStorePoint => GameLevelLoadLogic.GetCurrentLoadedScene() switch
    {
        Game.GameScenes.game when LevelManager.IsChallengeRunning => VideoAdEntryPoint.Rewarded_Ad_Adventure_Leave_Store,
        Game.GameScenes.game => VideoAdEntryPoint.Rewarded_Ad_Gameplay_Leave_Store,
        Game.GameScenes.adventure => VideoAdEntryPoint.Rewarded_Ad_Fantasy_Map_Leave_Store,
        _ => VideoAdEntryPoint.Rewarded_Ad_Lobby_Leave_Store,
    };

    /// <summary>True when a video has begun. A second call while one runs does nothing.</summary>
    /// <param name="entryPoint">A video for credits needs none: it has that of their offer.</param>
    public bool TryToPlayAd(VideoAdType adType, VideoAdEntryPoint entryPoint = VideoAdEntryPoint.NotSet)
    {
        if (currentlyWatchingAd) return false;

        followUp = followUps.Of(adType);
        if (adType == VideoAdType.rewardedVideo)
        {
            NoteEntry(entryPoint);
            entryPoint = curPoint;
        }
        VideoCoins.Current.Promise();
        currentlyWatchingAd = ApplovinMaxPlugin.Instance?.ShowVideo(GetAdTag(entryPoint)) == true;
        if (!currentlyWatchingAd) StartRoutine(Soon(followUp.NotAvailable));
        return currentlyWatchingAd;
    }

    /// <summary>Offers credits for a video to a player who taps for that. <see cref="News.VideoAdsResolved"/> tells when he has closed the offer.</summary>
    public void OpenWatchVideoPopup(VideoAdEntryPoint entryPoint)
    {
        NoteEntry(entryPoint);
        WatchVideoPopup.Offer();
    }

    /// <summary>Makes the same offer unasked: it waits for its turn behind all that the player is being told.</summary>
    public void OfferWatchVideoPopup(VideoAdEntryPoint entryPoint)
    {
        NoteEntry(entryPoint);
        waitingOffer = StartRoutine(DisplayWatchVideo());
    }

    /// <summary>Takes back an offer that still waits for its turn.</summary>
    public void WithdrawOffer()
    {
        StopRoutine(waitingOffer);
        UGUIWindowManager.Instance?.Withdraw<WatchVideoPopup>();
    }

    /// <summary>
    /// Whether a video is offered after this closing of the store: to a player who has seen it and bought nothing. One who is
    /// out of credits has his offers from that flow.
    /// </summary>
    public static bool OffersVideoAfter(Notification storeClose) =>
        storeClose.Get<bool>("wasVisited") && storeClose.Get<PurchaseModel>("lastPurchase") is null && AdsManager.Instance.PostStoreVideoAdEnabled && CanDisplayWindow && VideoReady
        && !(OOCFlow.Showing && OOCFlow.Instance!.usesOOCV2);

    public void FinishVideoLoop() => NotificationCenter.Post(News.VideoAdsResolved, this);

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, News.OnStoreClose, News.OnPurchaseFailed, News.OnPurchaseCompleted, News.OnDataReady);
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnStart() => ApplovinMaxPlugin.Instance?.SetIncentivizedVideoCallback(AdPlayed);

    void NoteEntry(VideoAdEntryPoint entryPoint)
    {
        if (entryPoint != VideoAdEntryPoint.NotSet) curPoint = entryPoint;
    }

    MaxVideoAdTag GetAdTag(VideoAdEntryPoint entryPoint)
    {
        if (purchaseFail && entryPoint is VideoAdEntryPoint.Rewarded_Ad_Gameplay_Leave_Store or VideoAdEntryPoint.Rewarded_Ad_Adventure_Leave_Store)
        {
            purchaseFail = false;
            return MaxVideoAdTag.rewarded_purchase_fail;
        }
        return entryPoint == VideoAdEntryPoint.NotSet ? MaxVideoAdTag.none : Enum.Parse<MaxVideoAdTag>(entryPoint.ToString());
    }

    void AdPlayed(bool result)
    {
        if (!currentlyWatchingAd) return;

        currentlyWatchingAd = false;
        NotificationCenter.Post(OnVideoResponse, this, new() { ["success"] = result });
        if (!result)
        {
            StartRoutine(Soon(followUp!.Interrupted));
            return;
        }

        // at once, so that closing the game right after the video loses nothing
        using var write = Prefs.InOneWrite();
        VideoCoins.Current.TotalVideosWatched++;
        followUp!.Completed();
        App.Player.SaveState(true);
    }

    static IEnumerator DisplayWatchVideo()
    {
        while (ConsolationAwardPopup.showing) yield return null;
        yield return Soon(WatchVideoPopup.Offer);
    }

    static IEnumerator Soon(Action? show)
    {
        yield return Wait.Seconds(SecondsBeforeWindow);
        show?.Invoke();
    }

    void OnPurchaseFailed() => purchaseFail = true;

    // he may have left the store for another window and bought there; one who is out of credits keeps his offers until he has some
    void OnPurchaseCompleted()
    {
        if (!OOCFlow.Showing) WithdrawOffer();
    }

    void OnStoreClose(Notification note)
    {
        if (OffersVideoAfter(note)) OfferWatchVideoPopup(OOCFlow.Showing ? OOCFlow.Instance!.GetVideoAdTracking : LeaveStorePoint);
    }

    // nobody is offered on another screen what was to help him on the last one
    void OnSceneLoaded(LoadedScene scene) => StopRoutine(waitingOffer);

    // a reward whose window a restart or a change of scene has taken away
    void OnDataReady()
    {
        if (VideoCoins.Current.uncollected <= 0 || LevelManager.transitionStarted) return;
        if (curPoint == VideoAdEntryPoint.NotSet) NoteEntry(VideoCoins.Current.point);
        WatchVideoPopup.Offer();
    }
}
