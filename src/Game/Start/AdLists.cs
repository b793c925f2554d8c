namespace Brightwin;

/// <summary>What no ad interrupts, and what the player gets for a video.</summary>
static class AdLists
{
    public static void Fill()
    {
        InterstitialAdsManager.blockingScreens.Fill(
            InterstitialAdsManager.IsStoreOpen,
            InterstitialAdsManager.IsSupportOpen,
            ReviewPromptWindow.IsShown,
            BonusWheelWindowV2.IsShown);

        VideoRewards.Add(VideoAdType.rewardedVideo, WatchVideoWindow.FollowUpIn<WatchVideoPopup>(VideoCoins.Earn));
        VideoRewards.Add(VideoAdType.adControl, new(AdsControlPopup.CountVideo));
        VideoRewards.Add(VideoAdType.rewardedVideoSpins, WatchVideoWindow.FollowUpIn<WatchVideoSpinsPopup>(WatchVideoSpinsPopup.Earn));
        VideoRewards.Add(VideoAdType.dailyGoalsReward, DailyGoalsRewardCollectPopup.FollowUp);
        VideoRewards.Add(VideoAdType.ftuxMissions, FtuxMissionsRewardCollectPopup.FollowUp);
        VideoRewards.Add(VideoAdType.doubleLevelUpCoinsReward, new(PlayerLevelUpPopup.DoubleCoins, PlayerLevelUpPopup.ResumeAfterVideo, PlayerLevelUpPopup.ResumeAfterVideo));
        VideoRewards.Add(VideoAdType.freePowerPlay, WatchVideoWindow.FollowUpIn<WatchVideoPowerPlayPopup>(WatchVideoPowerPlayPopup.Earn));
    }
}
