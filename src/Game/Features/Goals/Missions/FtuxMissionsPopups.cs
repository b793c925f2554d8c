namespace Brightwin;

/// <summary>Pays a mission's reward. The double is paid as its video begins; afterwards the window only shows it arriving.</summary>
public sealed class FtuxMissionsRewardCollectPopup : DoubledRewardPopup, HasSample, HasEnd
{
    const int AfterVideoPriority = 999;

    /// <summary>The single reward of the mission whose video was begun last.</summary>
    static readonly PerGame<decimal> baseReward = new(0);

    bool isVideoWatched;

    /// <summary>Once it shows, the reward has yet to arrive.</summary>
    public bool IsOver => !Running && !isVideoWatched && !FtuxMissionsManager.IsRewardOwed;

    /// <summary>The double is paid by then, so it is shown as well when no video could begin.</summary>
    public static VideoFollowUp FollowUp => new(ShowDoubled, OfferVideoAgain, ShowDoubled);

    static FtuxMissionsRewardCollectPopup? Window => ConnectionlessPopupManager.GetWindow<FtuxMissionsRewardCollectPopup>();

    public static void ShowRewardVideo() => BonusVideoController.Instance?.TryToPlayAd(VideoAdType.ftuxMissions);

    public void FillWithSample() => (baseReward.Value, isVideoWatched) = (FtuxMissionsData.GoalSet[2].Reward, true);

    public override void ClosePopup()
    {
        base.ClosePopup();
        FtuxMissionsManager.Instance?.CheckMissionComplete();
    }

    protected override void OnEnable()
    {
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        if (isVideoWatched) Setup(baseReward.Value, isVideoWatched, offersVideo: false);
        else Setup(FtuxMissionsManager.CurrentMission.Reward, isVideoWatched, BonusVideoController.VideoReady);
    }

    protected override void OnDisable() => isVideoWatched = false;

    // a video may be ready only now; once offered, the double is paid in any case
    protected override void OnUpdate()
    {
        if (!isVideoWatched && FtuxMissionsManager.IsRewardOwed && BonusVideoController.VideoReady) OfferVideo(true);
    }

    protected override void Reward()
    {
        var bank = CoinsEffects.Instance.StatView;
        if (isVideoWatched) bank.ForceValue(Math.Max(bank.tickUpLabel.targetValue - 2 * baseReward.Value, 0));
        else FtuxMissionsManager.Instance?.CollectReward(isBonusCoinsReward: false);
    }

    protected override bool PlayVideo()
    {
        baseReward.Value = FtuxMissionsManager.CurrentMission.Reward;
        FtuxMissionsManager.Instance?.CollectReward(isBonusCoinsReward: true);
        ShowRewardVideo();
        return true;
    }

    static void ShowDoubled()
    {
        if (Window is not { } window) return;
        window.isVideoWatched = true;
        if (window.Running) window.OnEnable();
        else ConnectionlessPopupManager.EnableWindow<FtuxMissionsRewardCollectPopup>(AfterVideoPriority);
    }

    static void OfferVideoAgain()
    {
        Window?.Object.SetActive(false);
        ConnectionlessPopupManager.EnableWindow<FtuxMissionsBonusVideoIncompletePopup>(priority: 0);
    }
}

/// <summary>Offers once more the video of a mission's doubled reward, which stays paid either way.</summary>
public sealed class FtuxMissionsBonusVideoIncompletePopup : Component
{
    void WatchAgain()
    {
        Object.SetActive(false);
        FtuxMissionsRewardCollectPopup.ShowRewardVideo();
    }

    void OnClick_Close()
    {
        Object.SetActive(false);
        Wallet.ShowBalance();
        FtuxMissionsManager.Instance?.CheckMissionComplete();
    }
}

/// <summary>Tells that the missions are over and, where the player has them, leads on to the daily goals.</summary>
public sealed class FtuxMissionsCompletePopup : FrameSkipper
{
    public Label description, buttonText;

    static bool LeadsOn => DailyGoalsManager.FeatureCanBeShown;

    protected override void OnEnable()
    {
        FtuxMissionStatus.OwesLastWord = false;
        UpdateLogic();
    }

    // the server may open or close the goals meanwhile
    protected override void UpdateLogic()
    {
        description.text = Localization.Localize(LeadsOn ? "ftux_missions_complete_desc" : "ftux_missions_complete_desc_no_daily_goals");
        buttonText.text = Localization.Localize(LeadsOn ? "show_me_upper" : "ok_upper");
    }

    void OnClick_ShowMe()
    {
        if (LeadsOn) DailyGoalsPopup.Show();
        Object.SetActive(false);
    }
}
