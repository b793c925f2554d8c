namespace Brightwin;

/// <summary>A small window with one button, which any machine can open for credits from a video.</summary>
public sealed class WatchVideosPopupStandalone : MonoSingleton<WatchVideosPopupStandalone>
{
    public Label EarnCoinsLabel;

    protected override void OnEnable() => OnUpdate();

    // the server may change it, and the video pays what it is as it begins
    protected override void OnUpdate() => EarnCoinsLabel.ShowAmount(AdsManager.GetVideoAdRewardValue);

    void Close() => Object.SetActive(false);
}

/// <summary>Plays a video for credits, and closes the window around it whether one begins or not.</summary>
public sealed class WatchVideoButton : Component
{
    void OnClick()
    {
        BonusVideoController.Instance?.TryToPlayAd(VideoAdType.rewardedVideo, VideoAdEntryPoint.Rewarded_Ad_Machine_Popup_Button);
        ConnectionlessPopupManager.GetWindow<WatchVideosPopupStandalone>()?.Object.SetActive(false);
    }
}
