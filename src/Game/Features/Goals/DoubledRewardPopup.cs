namespace Brightwin;

/// <summary>A window that pays a reward with a flight of coins, and offers twice as much for a video.</summary>
public abstract class DoubledRewardPopup : Component
{
    const float SecondsBeforeCount = 0.3f;

    public TickUpLabel rewardTickUpLabel;
    public SceneObject doubleCoinsGroup, collectGroup, coinStartPos;
    public Button CollectRewardButton, CollectSingleButton, DoubleRewardButton, closeButton;

    /// <summary>Tells the end of an earlier flight that the window has moved on.</summary>
    int showings;

    /// <summary>The buttons are dark then.</summary>
    bool isAnswered
    {
        get;
        set => CollectRewardButton.interactable = CollectSingleButton.interactable = DoubleRewardButton.interactable = closeButton.interactable = !(field = value);
    }

    public virtual void ClosePopup()
    {
        Wallet.ShowBalance();
        Object.SetActive(false);
    }

    /// <param name="isVideoWatched">The amount then counts up to its double.</param>
    protected void Setup(decimal baseReward, bool isVideoWatched, bool offersVideo)
    {
        isAnswered = false;
        showings++;
        rewardTickUpLabel.ShowAtOnce(baseReward);
        if (isVideoWatched) rewardTickUpLabel.TickTo(2 * baseReward, Game.numberFormatInt, SecondsBeforeCount, TickOptions.TickUpOnly);
        OfferVideo(offersVideo);
        closeButton.Object.SetActive(!isVideoWatched);
    }

    protected void OfferVideo(bool offers)
    {
        doubleCoinsGroup.SetActive(offers);
        collectGroup.SetActive(!offers);
    }

    /// <summary>Pays without telling the displays; the bank is in view by then.</summary>
    protected abstract void Reward();

    /// <summary>False when no video can be had any more; the reward is then collected as it is.</summary>
    protected abstract bool PlayVideo();

    protected void OnDoubleClicked()
    {
        if (isAnswered) return;
        if (PlayVideo()) isAnswered = true;
        else RewardAndClose();
    }

    protected void RewardAndClose()
    {
        if (isAnswered) return;
        isAnswered = true;
        var showing = showings;

        CoinsEffects.Instance.ShowBank();
        Reward();
        CoinsEffects.Instance.PlayEffect(coinStartPos, null, hideBank: true, finished: () =>
        {
            if (this != null && Running && showing == showings) ClosePopup();
            else Wallet.ShowBalance();
        });
    }
}
