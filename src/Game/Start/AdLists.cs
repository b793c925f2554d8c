/*
 * Fills two tables of the ad code: the conditions under which no interstitial may break in, and
 * what follows each kind of rewarded video. Nothing is shown or paid here; Fill only registers,
 * and the ad classes use the entries later.
 */
namespace Brightwin;

/// <summary>What no ad interrupts, and what the player gets for a video.</summary>
static class AdLists
{
    public static void Fill()
    {
        InterstitialAdsManager.blockingScreens.Fill(
            InterstitialAdsManager.IsStoreOpen,
            InterstitialAdsManager.IsSupportOpen,
            Attention.IsOnTheWay,
            InterstitialAdsManager.IsWinBeingTold,
            RoroVazezorChallengeController.IsOn,
            ReviewPromptWindow.IsShown,
            BonusWheelWindowV2.IsShown);

        BonusVideoController.followUps.Add(VideoAdType.rewardedVideo, WatchVideoWindow.FollowUpIn<WatchVideoPopup>(VideoCoins.Earn));
        BonusVideoController.followUps.Add(VideoAdType.adControl, new(AdsControlPopup.CountVideo));
        BonusVideoController.followUps.Add(VideoAdType.rewardedVideoSpins, WatchVideoWindow.FollowUpIn<WatchVideoSpinsPopup>(WatchVideoSpinsPopup.Earn));
        BonusVideoController.followUps.Add(VideoAdType.dailyGoalsReward, DailyGoalsRewardCollectPopup.FollowUp);
        BonusVideoController.followUps.Add(VideoAdType.ftuxMissions, FtuxMissionsRewardCollectPopup.FollowUp);
        // The same method stands for both remaining callbacks, so the level-up window resumes
        // alike whichever of the two is called; only the first argument doubles the coins.
        BonusVideoController.followUps.Add(VideoAdType.doubleLevelUpCoinsReward, new(PlayerLevelUpPopup.DoubleCoins, PlayerLevelUpPopup.ResumeAfterVideo, PlayerLevelUpPopup.ResumeAfterVideo));
        BonusVideoController.followUps.Add(VideoAdType.freePowerPlay, WatchVideoWindow.FollowUpIn<WatchVideoPowerPlayPopup>(WatchVideoPowerPlayPopup.Earn));
    }
}
