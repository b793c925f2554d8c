namespace Brightwin;

/// <summary>Offers spins of the jackpot mode for a video. The mode grants them when it hears <see cref="News.OnVideoSpinsWatched"/>.</summary>
public sealed class WatchVideoSpinsPopup : WatchVideoWindow, HasSample
{
    static readonly PerGame<int> spinsPerVideo = new(0);
    static readonly PerGame<Func<bool>> mayOffer = new(() => () => true);

    public Label plus_spins_text, earned_spins_text;

    protected override VideoAdType AdType => VideoAdType.rewardedVideoSpins;

    protected override VideoAdEntryPoint EntryPoint => VideoAdEntryPoint.Rewarded_Ad_Brightwin_Jackpot_Spins;

    /// <param name="canEarnMoreSpins">Asked again before the offer is made once more.</param>
    public static void Offer(int spins, Func<bool> canEarnMoreSpins)
    {
        (spinsPerVideo.Value, mayOffer.Value) = (spins, canEarnMoreSpins);
        Show<WatchVideoSpinsPopup>(Page.Offer);
    }

    /// <summary>Not to a player who has had his videos of the day meanwhile, or holds all the spins that he may.</summary>
    protected override void OfferAgain()
    {
        if (mayOffer.Value()) ShowAgain<WatchVideoSpinsPopup>();
        else BonusVideoController.Instance?.FinishVideoLoop();
    }

    public void FillWithSample() => spinsPerVideo.Value = 5;

    /// <summary>How an offer names its spins.</summary>
    public static string TextOf(int spins) => Localization.Format(spins == 1 ? "play_one_spin_upper" : "play_x_spins_upper", spins);

    internal static void Earn()
    {
        NotificationCenter.Post(News.OnVideoSpinsWatched, BonusVideoController.Instance);
        Show<WatchVideoSpinsPopup>(Page.Collect);
    }

    protected override void OnEnable() => OnLocalize();

    /// <summary>Lets the spin button show the spins that have come.</summary>
    void CollectSpins()
    {
        NotificationCenter.Post(News.collectRewardedVideoSpins, this);
        Close();
    }

    void OnLocalize() => plus_spins_text.text = earned_spins_text.text = TextOf(spinsPerVideo.Value);
}
