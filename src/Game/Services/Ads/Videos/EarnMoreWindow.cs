/*
 * Shows one of three button faces while a video is sought through SponsorPayPlugin. A click
 * switches to the loading face and starts waitForFetch, which subscribes watchVideoCallback and
 * then waits for its answer; success hands over to BonusVideoController. Redraw runs on opening,
 * on resuming and when a video has finished: it brings the ready face back and keeps a wait that
 * is still running from showing the disabled one. The caller's context is static, so it can be set
 * before the window opens, and OnDisable uses it to decide on an interstitial.
 */
using System.Collections;

namespace Brightwin;

/// <summary>Asks the offer wall for a video. Its button has three faces: ready, waiting, and none to be had.</summary>
public sealed class EarnMoreWindow : Component
{
    const float SecondsOfFetching = 5, SecondsToAnswer = 5;

    static readonly PerGame<Context> callerContext = new(Context.None);

    bool watchedVideoWhileThisWasLastOpen, showNoVideosAvailable = true;

    public SceneObject videoButton_enabled, videoButton_loading, videoButton_disabled;
    public SceneObject? closeButton;

    /// <summary>Who has opened the window.</summary>
    public enum Context { None, OutOfCredits }

    public static bool VideosAvailable => AdsManager.Instance.VideoEnabled();

    public static void SetContext(Context context) => callerContext.Value = context;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnVideoFinished");

    protected override void OnEnable() => Redraw();

    protected override void OnPause(bool paused)
    {
        if (!paused) Redraw();
    }

    /// <summary>A player who is out of credits and leaves without a video sees an ad in its place.</summary>
    protected override void OnDisable()
    {
        if (watchedVideoWhileThisWasLastOpen || callerContext.Value == Context.None) return;
        // Cleared before the ad is shown, so one call of SetContext leads to one interstitial at
        // most; the next needs a new call.
        callerContext.Value = Context.None;
        ApplovinMaxPlugin.Instance?.ShowInterstitial(InterstitialContext.OnOutOfCredits, MaxInterstitialTag.None);
    }

    void OnVideoFinished()
    {
        NotificationCenter.Post(News.UpdatePlayerStats, this);
        Redraw();
    }

    void Redraw()
    {
        showNoVideosAvailable = false;
        Show(videoButton_enabled);
    }

    void videoClicked()
    {
        watchedVideoWhileThisWasLastOpen = showNoVideosAvailable = true;
        Show(videoButton_loading);
        StartRoutine(waitForFetch(SponsorPayPlugin.Fetching()));
    }

    /// <summary>
    /// With a fetch under way at the click, the subscription comes after 5 seconds and the wait
    /// ends after 10; otherwise they come at once and after 5.
    /// </summary>
    IEnumerator waitForFetch(bool fetching)
    {
        Log.Info($"SponsorPayPlugin.OffersAvailable: {SponsorPayPlugin.OffersAvailable}");
        if (fetching) yield return Wait.Seconds(SecondsOfFetching);
        SponsorPayPlugin.Instance?.SubscribeToDownload(watchVideoCallback);
        yield return Wait.Seconds(SecondsToAnswer);
        noVideosAvailable();
    }

    void watchVideoCallback(bool success)
    {
        // A failure changes nothing here: the wait in waitForFetch runs on and settles the face.
        if (success) BonusVideoController.Instance?.TryToPlayAd(VideoAdType.rewardedVideo);
    }

    void noVideosAvailable()
    {
        StopAllRoutines();
        // False once Redraw has run since the click, so a late end of the wait leaves the ready
        // face alone.
        if (showNoVideosAvailable) Show(videoButton_disabled);
    }

    /// <summary>While an answer is awaited the window can't be closed.</summary>
    void Show(SceneObject face)
    {
        foreach (var one in new[] { videoButton_enabled, videoButton_loading, videoButton_disabled }) one.SetActive(one == face);
        closeButton?.SetActive(face != videoButton_loading);
    }

    void Close() => Object.SetActive(false);
}
