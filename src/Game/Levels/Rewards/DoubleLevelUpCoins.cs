using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>The offer of a video for twice a level's coins. While it can be made, the plain reward is the half.</summary>
public sealed class DoubleLevelUpCoins : StoredRecord<DoubleLevelUpCoins>
{
    const int UsualLimit = 10;

    /// <summary>Never starts anew: beyond the limit the offer is over for good.</summary>
    [Stored("lup_video_watched")] public int videosWatched;

    /// <summary>The level whose video was watched last.</summary>
    [Stored("lup_video_level")] public int doubledLevel;

    int watchingFor;

    bool IsEligibleForDoubleCoins =>
        GameVariant.Current.doubleCoinsVideo
        && App.Knobs?.GetDoubleLevelUpCoinsKnobs() is { } knobs && knobs.getBool("en") && videosWatched < knobs.getInt("dl", UsualLimit)
        && BonusVideoController.VideoReady;

    /// <summary>The reward as its window offers it now.</summary>
    public LevelUpReward Offer(LevelUpReward reward) =>
        reward.levelUpRewardType == LevelUpRewardType.FREE_COINS && reward.level != doubledLevel && IsEligibleForDoubleCoins
            ? reward with { amount = reward.amount / 2, isDoubleCoinsEligible = true }
            : reward;

    /// <summary>The reward that was offered by halves.</summary>
    public static LevelUpReward Whole(LevelUpReward offered) =>
        offered.isDoubleCoinsEligible ? offered with { amount = 2 * offered.amount, isDoubleCoinsEligible = false } : offered;

    public void PlayVideo(int level)
    {
        watchingFor = level;
        BonusVideoController.Instance?.TryToPlayAd(VideoAdType.doubleLevelUpCoinsReward, VideoAdEntryPoint.Rewarded_Ad_Level_Up_Button);
    }

    public void Earn()
    {
        videosWatched++;
        doubledLevel = watchingFor;
    }

    /// <summary>Another progress may reach the same level, and has seen no video for it. The caller saves.</summary>
    public void Forget(int level)
    {
        if (doubledLevel == level) doubledLevel = 0;
    }
}
