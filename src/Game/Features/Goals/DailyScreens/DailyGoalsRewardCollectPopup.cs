namespace Brightwin;

/// <summary>Pays the claimed reward of a goal. For a video it closes, and comes back with the double.</summary>
public sealed class DailyGoalsRewardCollectPopup : DoubledRewardPopup, HasSample
{
    int shownGoal;

    public static VideoFollowUp FollowUp => new(Double, DailyGoalsBonusVideoIncompletePopup.Show, OfferSingle);

    static GoalClaim Claim => GoalClaim.Current;

    public static void ShowRewardVideo() =>
        BonusVideoController.Instance?.TryToPlayAd(VideoAdType.dailyGoalsReward, VideoAdEntryPoint.Rewarded_Ad_Daily_Goals_Button);

    public void FillWithSample() => Claim.reward = CreditPacks.First / 50;

    protected override void OnEnable()
    {
        shownGoal = Claim.challengeId;
        if (Claim.reward > 0) Setup(Claim.reward, Claim.isVideoWatched, DailyGoalsManager.Instance.IsEligibleForVideo);
        else Object.SetActive(false);
    }

    // the double is paid for a whole video only, so it is on offer while one can be had
    protected override void OnUpdate()
    {
        // nothing changes any more while the coins of a collected one fly
        if (Claim.reward <= 0) return;
        // the next day may have ended over the window, too, with a goal reached: its reward has taken this one's place
        if (Claim.challengeId != shownGoal) OnEnable();
        OfferVideo(DailyGoalsManager.Instance.IsEligibleForVideo);
    }

    protected override void Reward() => DailyGoalsManager.Instance.CollectReward();

    protected override bool PlayVideo()
    {
        if (!DailyGoalsManager.Instance.IsEligibleForVideo) return false;
        ClosePopup();
        ShowRewardVideo();
        return true;
    }

    static void OfferSingle() => ConnectionlessPopupManager.EnableWindow<DailyGoalsRewardCollectPopup>();

    static void Double()
    {
        Claim.isVideoWatched = true;
        Claim.Save();
        if (ConnectionlessPopupManager.EnableWindow<DailyGoalsRewardCollectPopup>() is { Running: true } open) open.OnEnable();
    }
}

/// <summary>Offers once more the video that was to double a goal's reward.</summary>
public sealed class DailyGoalsBonusVideoIncompletePopup : Component
{
    public static void Show() => ConnectionlessPopupManager.EnableWindow<DailyGoalsBonusVideoIncompletePopup>();

    void WatchAgain()
    {
        Object.SetActive(false);
        if (GoalClaim.Current.reward > 0) DailyGoalsRewardCollectPopup.ShowRewardVideo();
    }
}
