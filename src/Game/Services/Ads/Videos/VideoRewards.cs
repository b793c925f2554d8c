namespace Brightwin;

/// <summary>What follows a video of one type.</summary>
/// <param name="Completed">It was watched to its end: grant the reward, and store what the player has yet to collect.</param>
/// <param name="Interrupted">It was cut short or broke down.</param>
/// <param name="NotAvailable">None could begin.</param>
public sealed record VideoFollowUp(Action Completed, Action? Interrupted = null, Action? NotAvailable = null);

/// <summary>A feature that pays for a video has its line here, and plays it with <see cref="BonusVideoController.TryToPlayAd"/>.</summary>
static class VideoRewards
{
    static readonly IReadOnlyDictionary<VideoAdType, VideoFollowUp> followUps = new Dictionary<VideoAdType, VideoFollowUp>
    {
        [VideoAdType.rewardedVideo] = WatchVideoWindow.FollowUpIn<WatchVideoPopup>(VideoCoins.Earn),
        [VideoAdType.adControl] = new(AdsControlPopup.CountVideo),
        [VideoAdType.rewardedVideoSpins] = WatchVideoWindow.FollowUpIn<WatchVideoSpinsPopup>(WatchVideoSpinsPopup.Earn),
        [VideoAdType.dailyGoalsReward] = DailyGoalsRewardCollectPopup.FollowUp,
        [VideoAdType.ftuxMissions] = FtuxMissionsRewardCollectPopup.FollowUp,
        [VideoAdType.doubleLevelUpCoinsReward] = new(PlayerLevelUpPopup.DoubleCoins, PlayerLevelUpPopup.ResumeAfterVideo, PlayerLevelUpPopup.ResumeAfterVideo),
        [VideoAdType.freePowerPlay] = WatchVideoWindow.FollowUpIn<WatchVideoPowerPlayPopup>(WatchVideoPowerPlayPopup.Earn),
    };

    public static VideoFollowUp Of(VideoAdType type) =>
        followUps.GetValueOrDefault(type) ?? throw new ArgumentException($"Expected a line for {type} in {nameof(VideoRewards)}.");
}
