using System.Collections;

namespace Brightwin;

/// <summary>Offers credits for a video.</summary>
public sealed class WatchVideoPopup : WatchVideoWindow
{
    public Label EarnCoinsLabel;

    protected override VideoAdType AdType => VideoAdType.rewardedVideo;

    /// <summary>Credits that wait come first. A window that shows already stays as it is.</summary>
    internal static void Offer()
    {
        if (Find.One<WatchVideoPopup>() is { Running: true }) return;
        Show<WatchVideoPopup>(VideoCoins.Current.uncollected > 0 ? Page.Collect : Page.Offer);
    }

    /// <summary>Once the credits are collected. The server may have switched videos off meanwhile.</summary>
    internal void OfferNext()
    {
        if (AdsManager.Instance.getVideoConfig.Enabled) SetRewatch(true);
        else Close();
    }

    protected override void OfferAgain() => ShowAgain<WatchVideoPopup>();

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic() => EarnCoinsLabel.ShowAmount(AdsManager.GetVideoAdRewardValue);
}

/// <summary>The page on which the credits of a video are collected; the offer follows it again.</summary>
public sealed class BonusVideoCollect : Component
{
    const int CountingSteps = 100;
    const float SecondsAfterCounting = 1.5f;

    public Label goldToEarnText;
    public Button collectButton;
    public SceneObject coinsStartPos;

    /// <summary>Takes the amount's place when that has gone.</summary>
    public SceneObject collectedMark;

    protected override void OnEnable()
    {
        collectButton.interactable = true;
        ShowCollected(false);
        OnUpdate();
    }

    // another video may add to what waits here
    protected override void OnUpdate()
    {
        if (collectButton.interactable) goldToEarnText.ShowAmount(VideoCoins.Current.uncollected, prefix: "+");
    }

    void Collect()
    {
        if (!collectButton.interactable) return;
        collectButton.interactable = false;

        var reward = VideoCoins.Current.uncollected;
        CoinsEffects.Instance.ShowBank();
        VideoCoins.Current.CollectAdReward();
        CoinsEffects.Instance.PlayEffect(coinsStartPos, null, hideBank: true);
        StartRoutine(CountDown(reward));
    }

    IEnumerator CountDown(decimal reward)
    {
        for (var left = CountingSteps - 1; left >= 0 && reward > 0; left--)
        {
            goldToEarnText.ShowAmount(reward * left / CountingSteps);
            yield return Wait.FixedStep;
        }
        ShowCollected(true);
        yield return Wait.Seconds(SecondsAfterCounting);
        Object.GetAbove<WatchVideoPopup>()!.OfferNext();
    }

    void ShowCollected(bool isCollected)
    {
        goldToEarnText.Object.SetActive(!isCollected);
        collectedMark.SetActive(isCollected);
    }
}
