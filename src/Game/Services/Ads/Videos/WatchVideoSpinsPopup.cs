namespace Brightwin;

/// <summary>Offers spins of the jackpot mode for a video. The mode grants them when it hears "OnVideoSpinsWatched".</summary>
public sealed class WatchVideoSpinsPopup : WatchVideoWindow, HasSample
{
    static readonly PerGame<int> spinsPerVideo = new(0);

    public Label plus_spins_text, earned_spins_text;

    protected override VideoAdType AdType => VideoAdType.rewardedVideoSpins;

    protected override VideoAdEntryPoint EntryPoint => VideoAdEntryPoint.Rewarded_Ad_Brightwin_Jackpot_Spins;

    public static void Offer(int spins)
    {
        spinsPerVideo.Value = spins;
        Show<WatchVideoSpinsPopup>(Page.Offer);
    }

    public void FillWithSample() => spinsPerVideo.Value = 5;

    internal static void Earn()
    {
        NotificationCenter.Post("OnVideoSpinsWatched", BonusVideoController.Instance);
        Show<WatchVideoSpinsPopup>(Page.Collect);
    }

    protected override void OnEnable() => OnLocalize();

    void OnLocalize() => plus_spins_text.text = earned_spins_text.text = string.Format(Localization.Localize("play_x_spins_upper"), spinsPerVideo.Value);
}
