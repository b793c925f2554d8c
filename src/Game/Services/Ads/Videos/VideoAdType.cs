/*
 * Names the kinds of video and the places that offer them: VideoRewards finds what follows a video
 * by its type, while VideoCoins stores the entry point with the credits, so changed names or
 * numbers can alter what a stored point means.
 */
namespace Brightwin;

/// <summary>What a video is watched for.</summary>
public enum VideoAdType
{
    rewardedVideo,
    adControl,
    rewardedVideoSpins,
    dailyGoalsReward,
    ftuxMissions,
    doubleLevelUpCoinsReward,
    freePowerPlay,
}

/// <summary>Where a video was offered. Each has a <see cref="MaxVideoAdTag"/> of its name.</summary>
public enum VideoAdEntryPoint
{
    /// <summary>
    /// Zero, so a point that was given no value reads as this.
    /// </summary>
    NotSet,
    Rewarded_Ad_OOC_FTUX,
    Rewarded_Ad_OOC_Whale,
    Rewarded_Ad_OOC_Purchaser,
    Rewarded_Ad_OOC_Non_Purchaser,
    Rewarded_Ad_OOC_Video_Ad,
    Rewarded_Ad_FREE_Gameplay_Button,
    FREE_Button_Lobby_Video_Ad_Reward,
    Rewarded_Ad_Gameplay_Button,
    Rewarded_Ad_Bonus_Menu_Button,
    Rewarded_Ad_Adventure_Button,
    Rewarded_Ad_Brightwin_Jackpot_Spins,
    Rewarded_Ad_Lobby_Leave_Store,
    Rewarded_Ad_Gameplay_Leave_Store,
    Rewarded_Ad_Adventure_Leave_Store,
    Rewarded_Ad_Fantasy_Map_Leave_Store,
    Rewarded_Ad_Daily_Goals_Button,
    Rewarded_Ad_Level_Up_Button,
    Rewarded_Ad_Activate_Power_Play,
    Rewarded_Ad_Machine_Popup_Button,
}
