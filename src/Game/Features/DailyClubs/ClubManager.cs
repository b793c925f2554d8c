using Fields = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

public enum ContributionCondition { LEVEL_UP, PURCHASE_PACKAGE, BONUS_COLLECT, FLUSH_OR_BETTER, BIG_WIN }

/// <summary>The client of the daily clubs, which the server ranks anew each day. Each reply is announced with "success".</summary>
public sealed class ClubManager : MonoSingletonSelfGenerating<ClubManager>
{
    public const string OnClubSyncResponse = "OnClubSyncResponse", OnClubLeaderboardResponse = "OnClubLeaderboardResponse",
        OnClubWallPostResponse = "OnClubWallPostResponse";

    public const int ClubPointsEarned_CollectBonus = 10, ClubPointsEarned_LevelUp = 50, ClubPointsEarned_BigWin = 100, ClubPointsEarned_PurchaseMultiplier = 50;

    const string ClubsUrl = "/api/clubs/";
    const int MostTraced = 999, UsualUnlockLevel = 12;

    static readonly TimeSpan staysFresh = TimeSpan.FromMinutes(5);
    static readonly IReadOnlyList<string> traceColours = ["#9191FF", "#00ff00", "#ffffaa", "#0050cc", "#cc00ff"];

    DateTime syncTime;
    TimeSpan serverOffsetTime;
    bool responseSuccessSync;

    /// <summary>Counts the clubs that the player has joined: a reply that was asked for in a former one is of no use.</summary>
    int joins;

    public static bool IsUnlocked => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.CLUBS, UsualUnlockLevel);

    public ClubRewards Rewards { get; } = new();

    public ClubInfo? userClubInfo { get; private set; }

    /// <summary>The other club that the player has looked at last.</summary>
    public ClubInfo? visitedClubInfo { get; private set; }

    /// <summary>The player's points of today, as far as the game knows them.</summary>
    public decimal LocalClubContribution { get; private set; }

    public int clubPrevLeaderboardRank { get; private set; }

    public List<ClubStat> leaderboard { get; private set; } = [];

    public List<ClubStat> leaderboardPrev { get; private set; } = [];

    public ClubStat? LeaderboardUserClubStat { get; private set; }

    public ClubStat? LeaderboardPrevUserClubStat { get; private set; }

    /// <summary>What a staff device has earned; it sends none of it.</summary>
    public Queue<string> DebugTraceClubPoints { get; } = [];

    public int newClubChatMessages => userClubInfo?.wallPosts.Count(post => post.timestamp > ClubLedger.Current.wallReadAt && !post.me) ?? 0;

    /// <summary>What waits for the player: rewards and unread posts.</summary>
    public int numRewards => ClubLedger.Current.lastRanked is null ? 0 : Rewards.Count + newClubChatMessages;

    public TimeSpan clubDayCountdown => TimeSpan.FromDays(1) - (DateTimeCheat.UtcNow + serverOffsetTime).TimeOfDay;

    static string OwnAddress => ClubsUrl + App.Player.id;

    /// <summary>Null until the player is registered.</summary>
    static JsonApiRequester? Server => ServerSecret.MustRegister ? null : App.ApiRequester;

    public void contribute(int contribution, ContributionCondition condition)
    {
        if (!IsUnlocked) return;
        if (CompanyDevices.CompanyDevice)
        {
            var before = StoredText.Of(userClubInfo?.userMemberInfo?.contribution ?? 0);
            DebugTraceClubPoints.Enqueue($"<color={traceColours[(int)condition]}>+ {contribution} {condition}</color> onto {before}");
            if (DebugTraceClubPoints.Count > MostTraced) DebugTraceClubPoints.Dequeue();
        }
        LocalClubContribution += contribution;
        sync(force: false, CompanyDevices.CompanyDevice ? 0 : contribution);
    }

    /// <param name="force">Asks even when the latest answer is younger than five minutes.</param>
    public void sync(bool force, int contribution = 0)
    {
        if (!IsUnlocked) return;
        if (!force && contribution == 0 && responseSuccessSync && DateTimeCheat.UtcNow - syncTime < staysFresh)
        {
            Announce(OnClubSyncResponse, true);
            return;
        }
        (syncTime, responseSuccessSync) = (DateTimeCheat.UtcNow, false);
        var joinsBefore = joins;
        Server?.DoPut(OwnAddress, contribution > 0 ? new Fields { ["contribution"] = contribution } : [], (_, reply) =>
        {
            if (joins == joinsBefore) onRequestResponse(new(reply));
        });
    }

    public void JoinClub(string publicId)
    {
        if (publicId == "" || publicId == userClubInfo?.publicId) return;
        Server?.DoPut(OwnAddress, new Fields { ["join_club_id"] = publicId }, (_, fields) =>
        {
            var reply = new JsonDictionary(fields);
            if (reply.getBool("success")) (ClubLedger.Current.lastRanked, joins) = (null, joins + 1);
            onRequestResponse(reply);
        });
    }

    public void GetLeaderboards() => Server?.DoGet(OwnAddress, Taking(OnClubLeaderboardResponse, onLeaderboardRequestResponse));

    public void GetClubInformation(string publicId)
    {
        if (publicId == "") return;
        Server?.DoGet(OwnAddress, Taking(OnClubSyncResponse, reply => (visitedClubInfo = new(reply)) is not null), getParams: new() { ["club_id"] = publicId });
    }

    public void ClubWallPost(string clubPublicId, string message)
    {
        if (clubPublicId == "" || Server is not { } server) return;
        server.DoPost(WallAddress(clubPublicId), new Fields { ["user_id"] = App.Player.id, ["message"] = message }, Taking(OnClubWallPostResponse, TakeWall));
        LeaguesTracker.AddToChatMessageCount();
    }

    public void GetClubWallPosts(string clubPublicId)
    {
        if (clubPublicId != "") Server?.DoGet(WallAddress(clubPublicId), Taking(OnClubWallPostResponse, TakeWall), getParams: new() { ["user_id"] = App.Player.id });
    }

    public void ClearNewClubPosts()
    {
        if (userClubInfo is not { wallPosts.Count: > 0 }) return;
        ClubLedger.Current.wallReadAt = (int)JsonDictionary.TotalSeconds(DateTimeCheat.UtcNow);
        ClubLedger.Current.Save();
    }

    protected override void OnCreate() => Object.Keep();

    static string WallAddress(string clubPublicId) => $"{ClubsUrl}{Uri.EscapeDataString(clubPublicId)}/wall_posts";

    static void Announce(string name, bool success) => NotificationCenter.Post(name, null, new() { ["success"] = success });

    /// <param name="take">Gets a successful reply, and answers whether it was of use.</param>
    static Action<string, Fields?> Taking(string announcement, Func<JsonDictionary, bool> take) =>
        (_, reply) => Announce(announcement, reply?.GetValueOrDefault("success") is true && take(new(reply)));

    void onRequestResponse(JsonDictionary reply)
    {
        var success = reply.getBool("success");
        var outcome = new Fields { ["success"] = success };
        if (success) TakeOwnClub(reply);
        else if (reply.getList("errors") is [string error, ..]) outcome["error"] = error;
        NotificationCenter.Post(OnClubSyncResponse, null, outcome);
    }

    void TakeOwnClub(JsonDictionary reply)
    {
        DateTime? rankedOn = StoredText.TryDate(reply.getString("ranked_on"), out var day) ? day : null;
        // yesterday's reply has been overtaken by today's
        if (rankedOn < ClubLedger.Current.lastRanked) return;

        var club = userClubInfo = new(reply);
        (responseSuccessSync, clubPrevLeaderboardRank) = (true, reply.getInt("previous_leaderboard_rank"));
        if (reply.Contains("server_epoch")) serverOffsetTime = reply.getEpochInUTC("server_epoch") - DateTimeCheat.UtcNow;
        if (club.userMemberInfo is { } own)
        {
            SocialManager.SetPlayerProperties(own);
            LocalClubContribution = Math.Max(LocalClubContribution, own.contribution);
            if (own.prevRank == 0) own.prevRank = club.topPrevoiusDay.IndexOf(own) + 1;
        }
        if (Rewards.Take(reply, club, rankedOn) is > 0 and var days) TrackRollover(club, (float)days);
    }

    bool onLeaderboardRequestResponse(JsonDictionary reply)
    {
        if (userClubInfo is not { } club) return false;
        (club.rank, clubPrevLeaderboardRank) = (reply.getInt("leaderboard_rank"), reply.getInt("previous_leaderboard_rank"));
        (leaderboard, leaderboardPrev) = (Top("", club.rank), Top("previous_", clubPrevLeaderboardRank));
        LeaderboardUserClubStat = Own("", club.rank) ?? LeaderboardUserClubStat;
        LeaderboardPrevUserClubStat = Own("previous_", clubPrevLeaderboardRank) ?? LeaderboardPrevUserClubStat;
        return true;

        List<ClubStat> Top(string when, int ownRank) => [.. reply.getRecords(when + "leaderboard_top").Select((entry, index) => Row(entry, when, index + 1, ownRank))];

        ClubStat? Own(string when, int rank) =>
            reply.getRecords(when + "leaderboard").FirstOrDefault(entry => entry.getString("public_id") == club.publicId) is { } own ? Row(own, when, rank, rank) : null;

        ClubStat Row(JsonDictionary entry, string when, int rank, int ownRank) =>
            new(entry.getString("public_id")!, rank, entry.getString("name")!, entry.getDecimal(when + "score"), rank == ownRank, Rewards.getClubRankReward(rank));
    }

    bool TakeWall(JsonDictionary reply)
    {
        if (reply.Contains("club_posts")) userClubInfo?.wallPosts = SocialManager.Instance.GetProcessedMemberList<ClubWallPost>(reply, "club_posts");
        return true;
    }

    void TrackRollover(ClubInfo club, float days)
    {
        var (ledger, own) = (ClubLedger.Current, club.userMemberInfo?.prevContribution ?? 0);
        ledger.highestContribution = Math.Max(ledger.highestContribution, own);
        ledger.averageContribution = (ledger.averageContribution * ledger.totalDays + own) / (ledger.totalDays + days);
        ledger.totalDays += days;
        ledger.Save();
        App.Tracker.track("Club Rollover", new()
        {
            ["Club Name"] = club.name,
            ["Participated Members"] = club.members.Count(member => member.prevContribution > 0),
            ["User Contributed"] = own > 0,
            ["Total Club Points by User"] = club.prevScore,
            ["Highest Points Contributed"] = ledger.highestContribution,
            ["Average User Contribution"] = ledger.averageContribution,
            ["Club Rank"] = clubPrevLeaderboardRank,
            ["User Rank"] = club.userMemberInfo?.prevRank ?? 0,
            ["User Name"] = App.Player.Properties.profile_name,
            ["Active in the past 7 days"] = days <= 7,
            ["Active in the past 3 days"] = days <= 3,
            ["Active in the past 1 days"] = days <= 1,
            ["date"] = StoredText.Of(DateTimeCheat.UtcNow),
        });
    }
}
