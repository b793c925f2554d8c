namespace Brightwin;

/// <summary>The videos that the player has watched, and the credits that they have earned until he collects them.</summary>
public sealed class VideoCoins : StoredRecord<VideoCoins>
{
    [Stored("pp_total_videos_watched")] public int TotalVideosWatched;
    [Stored("video_coins_uncollected")] public decimal uncollected;
    [Stored("video_coins_source")] public string source = "";

    /// <summary>Where their video was offered. The same offer follows them, also after a restart.</summary>
    [Stored("video_coins_point")] public VideoAdEntryPoint point;

    /// <summary>For credits whose source has got lost.</summary>
    const string AnyVideo = "Video Ad Reward";

    /// <summary>What the video pays that plays now: the server may change that before its end.</summary>
    decimal promised;

    internal void Promise() => promised = AdsManager.GetVideoAdRewardValue;

    internal static void Earn()
    {
        Current.uncollected += Current.promised;
        Current.point = BonusVideoController.Instance!.curPoint;
        Current.source = GameLevelLoadLogic.InAdventureMap
            ? "Leave Store Fantasy Map Video Ad Reward"
            : AdReports.InWords(Current.point);
        WatchVideoWindow.Show<WatchVideoPopup>(WatchVideoWindow.Page.Collect);
    }

    public void CollectAdReward()
    {
        if (uncollected <= 0) return;
        OOCFlow.CountVideo(uncollected);
        Wallet.Pay(uncollected, source == "" ? AnyVideo : source, claim: () => uncollected = 0);
    }
}
