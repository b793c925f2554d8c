using Fields = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

public enum ContributionCondition { LEVEL_UP, PURCHASE_PACKAGE, BONUS_COLLECT, FLUSH_OR_BETTER, BIG_WIN }

/// <summary>
/// The client of the daily clubs, which the server ranks anew each day. The end of each request is announced with "success",
/// and with "error" when the server gave a reason. Points that didn't reach it go with the next sync.
/// </summary>
public sealed class ClubManager : MonoSingletonSelfGenerating<ClubManager>
{
    public const string OnClubSyncResponse = "OnClubSyncResponse", OnClubClubInfoResponse = "OnClubClubInfoResponse",
        OnClubLeaderboardResponse = "OnClubLeaderboardResponse", OnClubWallPostResponse = "OnClubWallPostResponse";

    /// <summary>The points of a collected bonus, of a level and of a big win as texts, for the screens that name them.</summary>
    internal static string PointsOfBonus() => Json.TextOf(ClubPointsEarned_CollectBonus);

    internal static string PointsOfLevel() => Json.TextOf(ClubPointsEarned_LevelUp);

    internal static string PointsOfBigWin() => Json.TextOf(ClubPointsEarned_BigWin);

    public const int ClubPointsEarned_CollectBonus = 10, ClubPointsEarned_LevelUp = 50, ClubPointsEarned_BigWin = 100, ClubPointsEarned_PurchaseMultiplier = 50;

    const string ClubsUrl = "/api/clubs/";
    const int UsualUnlockLevel = 12;

    static readonly TimeSpan staysFresh = TimeSpan.FromMinutes(5), usualAnswer = TimeSpan.FromSeconds(20);
    static readonly IReadOnlyList<string> traceColours = ["#9191FF", "#00ff00", "#ffffaa", "#0050cc", "#cc00ff"];

    DateTime syncTime, contributedOn;
    bool synching, isContributing;

    readonly LatestReply toldOfClub = new(), toldOfVisited = new(), toldOfWall = new(), toldOfBest = new();

    /// <summary>Never in a sample, which has no features.</summary>
    public static bool IsUnlocked =>
        FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.CLUBS) && FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.CLUBS, UsualUnlockLevel);

    /// <summary>The latest sync has brought the player's club, and every request since was answered: the server may have done one whose reply was lost.</summary>
    public bool responseSuccessSync { get; private set; }

    public ClubRewards Rewards { get; } = new();

    public ClubLeaderboards Leaderboards { get; } = new();

    public ClubInfo? userClubInfo { get; private set; }

    /// <summary>The social network's id of the player's own entry in his club.</summary>
    public string ServerUserFbid => userClubInfo?.userMemberInfo?.fbid ?? "";

    /// <summary>The club that he has last looked at.</summary>
    public ClubInfo? visitedClubInfo { get; private set; }

    /// <summary>The player's points of today, as far as the game knows them.</summary>
    public decimal LocalClubContribution
    {
        get => contributedOn == ClubDay ? field : 0;
        private set => (field, contributedOn) = (value, ClubDay);
    }

    /// <summary>What a staff device has earned; it sends none of it.</summary>
    public StaffTrace DebugTraceClubPoints { get; } = new(most: 999);

    /// <summary>The clubs are ranked anew when it ends.</summary>
    public static DateTime ClubDay => ServerHandler.serverTime.Date;

    public static TimeSpan clubDayCountdown => ClubDay.AddDays(1) - ServerHandler.serverTime;

    /// <summary>What waits for the player in his club: rewards and new posts.</summary>
    public int numRewards => ClubLedger.Current.lastRanked is null ? 0 : Rewards.numRewards + NewClubPosts(userClubInfo);

    /// <summary>The posts of others since the wall was last read.</summary>
    public static int NewClubPosts(ClubInfo? club) => club?.wallPosts.Count(post => post.timestamp > ClubLedger.Current.wallReadAt && !post.me) ?? 0;

    public static void ClearNewClubPosts(ClubInfo club)
    {
        if (club.wallPosts.Count == 0) return;
        // by the server's clock, which may not be this device's
        ClubLedger.Current.wallReadAt = club.wallPosts.Max(post => post.timestamp);
        ClubLedger.Current.Save();
    }

    public void contribute(int contribution, ContributionCondition condition)
    {
        if (!IsUnlocked) return;
        var before = StoredText.Of(userClubInfo?.userMemberInfo?.contribution ?? 0);
        DebugTraceClubPoints.Add($"<color={traceColours[(int)condition]}>+ {contribution} {condition}</color> onto {before}");
        LocalClubContribution += contribution;
        sync(force: false, CompanyDevices.CompanyDevice ? 0 : contribution);
    }

    /// <param name="force">Asks even when the latest answer is younger than five minutes.</param>
    public void sync(bool force, int contribution = 0)
    {
        if (!IsUnlocked) return;
        var ledger = ClubLedger.Current;
        if (contribution > 0)
        {
            ledger.unsentContribution += contribution;
            ledger.Save();
        }
        if (ServerSecret.MustRegister) return;
        if (synching && DateTimeCheat.UtcNow - syncTime < usualAnswer) Log.Warn("club data sync within 20 seconds of prev sync");
        if (!force && ledger.unsentContribution == 0 && responseSuccessSync && DateTimeCheat.UtcNow - syncTime < staysFresh)
        {
            Announce(OnClubSyncResponse, new(new() { ["success"] = true }));
            return;
        }
        (syncTime, synching, responseSuccessSync) = (DateTimeCheat.UtcNow, true, false);

        // only one request carries points: of two, it couldn't be told which the server has counted; and his first points
        // wait until the game knows how the club stood without them, or their milestone would count as an old one
        var isNew = ledger.lastRanked is null;
        var sent = isContributing || isNew ? 0 : ledger.PackPoints();
        isContributing |= sent > 0;
        var request = LatestReply.Ask();
        if (sent == 0) App.ApiRequester?.DoPut(ClubsUrl + App.Player.id, new Fields(), (_, reply) => onSyncedWithServer(request, isNew, new(reply)));
        else App.ApiRequester?.DoPut(ClubsUrl + App.Player.id, new Fields { ["contribution"] = sent, ["parcel"] = ledger.parcel },
            (_, reply) => onContributedWithServer(request, sent, new(reply)));
    }

    /// <summary>Asks for the tables alone; they also come with each reply about his own club.</summary>
    public void GetLeaderboards()
    {
        var request = LatestReply.Ask();
        if (!ServerSecret.MustRegister) App.ApiRequester?.DoGet(ClubsUrl + App.Player.id, (_, reply) => onLeaderboardRequestResponse(request, new(reply)));
    }

    /// <summary>Asks for another club, with its members.</summary>
    public void GetClubInformation(string publicId)
    {
        if (ServerSecret.MustRegister || publicId == "") return;
        var request = LatestReply.Ask();
        App.ApiRequester?.DoGet(ClubsUrl + App.Player.id, (_, reply) => onClubRequestResponse(request, new(reply)), getParams: new() { ["club_id"] = publicId });
    }

    /// <param name="joined">Is told whether the server has let him in.</param>
    public void JoinClub(string publicId, Action<bool>? joined = null)
    {
        if (ServerSecret.MustRegister || publicId == "" || publicId == userClubInfo?.publicId) return;
        var request = LatestReply.Ask();
        App.ApiRequester?.DoPut(ClubsUrl + App.Player.id, new Fields { ["join_club_id"] = publicId }, (_, fields) =>
        {
            var reply = new JsonDictionary(fields);
            onRequestResponse(request, reply);
            joined?.Invoke(reply.getBool("success"));
        });
    }

    /// <param name="sent">Is told whether the post stands on the wall; at once when it can't be sent. When the answer is lost, the wall tells.</param>
    public void ClubWallPost(string clubPublicId, string message, Action<bool>? sent = null)
    {
        if (ServerSecret.MustRegister || clubPublicId == "")
        {
            sent?.Invoke(false);
            return;
        }
        var (request, before) = (LatestReply.Ask(), TimesWritten());
        App.ApiRequester?.DoPost(WallOf(clubPublicId), new Fields { ["user_id"] = App.Player.id, ["message"] = message }, (_, fields) =>
        {
            var reply = new JsonDictionary(fields);
            if (reply.getBool("success")) sent?.Invoke(true);
            else GetClubWallPosts(clubPublicId, () => sent?.Invoke(TimesWritten() > before));
            onClubWallPostResponse(request, clubPublicId, reply);
        });
        LeaguesTracker.AddToChatMessageCount();

        int TimesWritten() => userClubInfo?.wallPosts.Count(post => post.me && post.message == message) ?? 0;
    }

    public void GetClubWallPosts(string clubPublicId, Action? answered = null)
    {
        if (ServerSecret.MustRegister || clubPublicId == "")
        {
            answered?.Invoke();
            return;
        }
        var request = LatestReply.Ask();
        App.ApiRequester?.DoGet(WallOf(clubPublicId), (_, reply) =>
        {
            onClubWallPostResponse(request, clubPublicId, new(reply));
            answered?.Invoke();
        }, getParams: new() { ["user_id"] = App.Player.id });
    }

    protected override void OnCreate() => Object.Keep();

    static string WallOf(string clubPublicId) => $"{ClubsUrl}{clubPublicId}/wall_posts";

    static void Announce(string name, JsonDictionary reply)
    {
        var data = new Fields { ["success"] = reply.getBool("success") };
        if (reply.getList("errors") is [string error, ..]) data["error"] = error;
        NotificationCenter.Post(name, null, data);
    }

    void onSyncedWithServer(int request, bool wasNew, JsonDictionary reply)
    {
        onRequestResponse(request, reply);
        if (wasNew && ClubLedger.Current is { lastRanked: not null, unsentContribution: > 0 }) sync(force: true);
    }

    void onContributedWithServer(int request, int sent, JsonDictionary reply)
    {
        isContributing = false;
        var success = reply.getBool("success");
        if (success) ClubLedger.Current.NoteArrival(sent);
        onRequestResponse(request, reply);
        if (success && ClubLedger.Current.unsentContribution > 0) sync(force: true);
    }

    void onRequestResponse(int request, JsonDictionary reply)
    {
        synching = false;
        responseSuccessSync &= reply.Contains("success");
        if (reply.getBool("success") && toldOfClub.Takes(request)) TakeOwnClub(request, reply);
        Announce(OnClubSyncResponse, reply);
    }

    void onClubRequestResponse(int request, JsonDictionary reply)
    {
        if (reply.getBool("success") && toldOfVisited.Takes(request)) visitedClubInfo = new(reply, isUserClub: false);
        Announce(OnClubSyncResponse, reply);
        Announce(OnClubClubInfoResponse, reply);
    }

    void onLeaderboardRequestResponse(int request, JsonDictionary reply)
    {
        // without a club of his own there is nothing to compare
        if (userClubInfo is not { } club) reply = new();
        else if (reply.getBool("success") && toldOfBest.Takes(request))
        {
            club.rank = reply.getInt("leaderboard_rank");
            Leaderboards.Take(reply, club.publicId, Rewards.getClubRankReward);
        }
        Announce(OnClubLeaderboardResponse, reply);
    }

    void onClubWallPostResponse(int request, string clubPublicId, JsonDictionary reply)
    {
        responseSuccessSync &= reply.Contains("success");
        // he may have joined another club meanwhile
        if (reply.getBool("success") && userClubInfo?.publicId == clubPublicId && toldOfWall.Takes(request)) userClubInfo.TakePosts(reply);
        Announce(OnClubWallPostResponse, reply);
    }

    void TakeOwnClub(int request, JsonDictionary reply)
    {
        DateTime? rankedOn = StoredText.TryDate(reply.getString("ranked_on"), out var day) ? day : null;
        var (ledger, clubId) = (ClubLedger.Current, reply.getString("public_id")!);
        // in another club he begins as a new member, also when the answer to his joining was lost; and so he does when a day
        // to come was noted while the clock was wrong, or he would wait until it comes
        var isElsewhere = ledger.clubId != "" && ledger.clubId != clubId;
        if (isElsewhere) ledger.ForgetClub();
        if (isElsewhere || ledger.lastRanked > ServerHandler.serverTime.AddHours(1)) (ledger.lastRanked, LocalClubContribution) = (null, 0);
        // yesterday's reply has been overtaken by today's
        if (rankedOn < ledger.lastRanked) return;
        ledger.clubId = clubId;

        var (before, club) = (userClubInfo, userClubInfo = new(reply));
        if (!toldOfWall.Takes(request) && before?.publicId == clubId) club.KeepPosts(before);
        responseSuccessSync = true;
        if (club.userMemberInfo is { } own) SocialManager.SetPlayerProperties(own);
        var (days, contribution) = (Rewards.Take(reply, club, rankedOn), club.userMemberInfo?.contribution ?? 0);
        Leaderboards.Take(reply, club.publicId, Rewards.getClubRankReward);
        LocalClubContribution = Math.Max(LocalClubContribution, contribution);
        if (days > 0) TrackRollover(club, (float)days);
    }

    static void TrackRollover(ClubInfo club, float days)
    {
        var (ledger, own) = (ClubLedger.Current, club.userMemberInfo?.prevContribution ?? 0);
        ledger.highestContribution = Math.Max(ledger.highestContribution, own);
        ledger.averageContribution = (ledger.averageContribution * ledger.totalDays + own) / (ledger.totalDays + days);
        ledger.totalDays += days;
        ledger.Save();
        App.Tracker.track(Events.CLUB_ROLLOVER, new()
        {
            ["Club Name"] = club.name,
            ["Participated Members"] = club.members.Count(member => member.prevContribution > 0),
            ["User Contributed"] = own > 0,
            ["Total Club Points by User"] = club.prevScore,
            ["Highest Points Contributed"] = ledger.highestContribution,
            ["Average User Contribution"] = ledger.averageContribution,
            ["Club Rank"] = club.prevRank,
            ["User Rank"] = club.userMemberInfo?.prevRank ?? 0,
            ["User Name"] = OwnProfileRecord.Current.profile_name,
            ["Active in the past 7 days"] = days <= 7,
            ["Active in the past 3 days"] = days <= 3,
            ["Active in the past 1 days"] = days <= 1,
            ["date"] = StoredText.Of(DateTimeCheat.UtcNow),
        });
    }
}
