using Fields = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

public enum ContributionCondition { LEVEL_UP, PURCHASE_PACKAGE, BONUS_COLLECT, FLUSH_OR_BETTER, BIG_WIN }

/// <summary>
/// The client of the daily clubs, which the server ranks anew each day. The end of each request is announced with "success";
/// points that didn't reach the server go with the next sync.
/// </summary>
public sealed class ClubManager : MonoSingletonSelfGenerating<ClubManager>
{
    public const string OnClubSyncResponse = "OnClubSyncResponse", OnClubLeaderboardResponse = "OnClubLeaderboardResponse", OnClubWallPostResponse = "OnClubWallPostResponse";

    public const int ClubPointsEarned_CollectBonus = 10, ClubPointsEarned_LevelUp = 50, ClubPointsEarned_BigWin = 100, ClubPointsEarned_PurchaseMultiplier = 50;

    const string ClubsUrl = "/api/clubs/";
    const int UsualUnlockLevel = 12;

    static readonly TimeSpan staysFresh = TimeSpan.FromMinutes(5), usualAnswer = TimeSpan.FromSeconds(20);
    static readonly IReadOnlyList<string> traceColours = ["#9191FF", "#00ff00", "#ffffaa", "#0050cc", "#cc00ff"];

    DateTime syncTime;
    TimeSpan serverOffsetTime;
    bool synching, responseSuccessSync, isContributing;

    public static bool IsUnlocked => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.CLUBS, UsualUnlockLevel);

    /// <summary>Rewards and new posts that wait for the player.</summary>
    public static int numRewards => !IsUnlocked || ClubLedger.Current.lastRanked is null ? 0 : Instance.Rewards.Waiting + Instance.newClubChatMessages;

    public ClubRewards Rewards { get; } = new();

    public ClubLeaderboards Leaderboards { get; } = new();

    public ClubInfo? userClubInfo { get; private set; }

    /// <summary>The club that the player has looked at last.</summary>
    public ClubInfo? visitedClubInfo { get; private set; }

    /// <summary>The player's points of today, as far as the game knows them.</summary>
    public decimal LocalClubContribution { get; private set; }

    public int newClubChatMessages { get; private set; }

    /// <summary>Until the next midnight of the server.</summary>
    public TimeSpan clubDayCountdown => DateTimeCheat.UtcNow + serverOffsetTime is var now ? now.Date.AddDays(1) - now : default;

    /// <summary>What a staff device has earned; it sends none of it.</summary>
    public StaffTrace DebugTraceClubPoints { get; } = new(most: 999);

    /// <summary>The posts of others since the player has last read the wall.</summary>
    public static int NewClubPosts(ClubInfo club) => club.wallPosts.Count(post => !post.me && post.timestamp > ClubLedger.Current.wallReadAt);

    public static void ClearNewClubPosts(ClubInfo club)
    {
        Instance.newClubChatMessages = 0;
        if (club.wallPosts.Count == 0) return;
        ClubLedger.Current.wallReadAt = (int)JsonDictionary.TotalSeconds(DateTimeCheat.UtcNow);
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
        var sinceLast = DateTimeCheat.UtcNow - syncTime;
        if (!force && ledger.unsentContribution == 0 && responseSuccessSync && sinceLast < staysFresh)
        {
            Announce(OnClubSyncResponse, success: true);
            return;
        }
        if (synching && sinceLast < usualAnswer) Log.Info("club data sync within 20 seconds of prev sync");
        (syncTime, synching, responseSuccessSync) = (DateTimeCheat.UtcNow, true, false);

        // only one request carries points: which of two the server has counted couldn't be told
        var sent = isContributing ? 0 : ledger.unsentContribution;
        if (sent == 0) Put([], onRequestResponse);
        else Put(new() { ["contribution"] = sent, ["known"] = ledger.curr_user_contribution }, reply => onContributedWithServer(sent, reply));
        isContributing |= sent > 0;
    }

    public void GetLeaderboards() => Get("", null, reply =>
    {
        var success = reply.getBool("success") && userClubInfo is not null;
        if (success) Leaderboards.Take(reply, userClubInfo!, Rewards);
        Announce(OnClubLeaderboardResponse, success);
    });

    /// <summary>Fetches a club to look at.</summary>
    public void GetClubInformation(string publicId)
    {
        if (publicId != "") Get("", new() { ["club_id"] = publicId }, reply =>
        {
            var success = reply.getBool("success");
            if (success) visitedClubInfo = new(reply, isUserClub: false);
            Announce(OnClubSyncResponse, success);
        });
    }

    /// <summary>What is still to be collected in the former club is given up.</summary>
    public void JoinClub(string publicId)
    {
        if (publicId != "" && publicId != userClubInfo?.publicId && !ServerSecret.MustRegister) Put(new() { ["join_club_id"] = publicId }, reply =>
        {
            if (reply.getBool("success")) (ClubLedger.Current.lastRanked, LocalClubContribution) = (null, 0);
            onRequestResponse(reply);
        });
    }

    public void ClubWallPost(string clubPublicId, string message)
    {
        if (clubPublicId == "" || ServerSecret.MustRegister) return;
        App.ApiRequester?.DoPost($"{ClubsUrl}{clubPublicId}/wall_posts", new Fields { ["user_id"] = App.Player.id, ["message"] = message }, (_, reply) => onClubWallPostResponse(new(reply)));
        LeaguesTracker.AddToChatMessageCount();
    }

    public void GetClubWallPosts(string clubPublicId)
    {
        if (clubPublicId != "") Get($"{clubPublicId}/wall_posts", new() { ["user_id"] = App.Player.id }, onClubWallPostResponse);
    }

    protected override void OnCreate() => Object.Keep();

    static void Announce(string what, bool success, string? error = null)
    {
        var data = new Fields { ["success"] = success };
        if (error is not null) data["error"] = error;
        NotificationCenter.Post(what, null, data);
    }

    static void Put(Fields body, Action<JsonDictionary> answered) => App.ApiRequester?.DoPut(ClubsUrl + App.Player.id, body, (_, reply) => answered(new(reply)));

    /// <param name="path">Behind the address of the clubs; without one that of the player.</param>
    static void Get(string path, Fields? query, Action<JsonDictionary> answered)
    {
        if (!ServerSecret.MustRegister) App.ApiRequester?.DoGet(ClubsUrl + (path == "" ? App.Player.id : path), (_, reply) => answered(new(reply)), getParams: query);
    }

    void onContributedWithServer(int sent, JsonDictionary reply)
    {
        isContributing = false;
        var success = reply.getBool("success");
        if (success) ClubLedger.Current.unsentContribution -= sent;
        onRequestResponse(reply);
        if (success && ClubLedger.Current.unsentContribution > 0) sync(force: true);
    }

    void onRequestResponse(JsonDictionary reply)
    {
        synching = false;
        var success = reply.getBool("success");
        if (success) TakeOwnClub(reply);
        Announce(OnClubSyncResponse, success, success ? null : reply.getList("errors")?.FirstOrDefault() as string);
    }

    void onClubWallPostResponse(JsonDictionary reply)
    {
        var success = reply.getBool("success");
        if (success && userClubInfo is { } club) club.wallPosts = SocialManager.Instance.GetProcessedMemberList<ClubWallPost>(reply, "club_posts");
        Announce(OnClubWallPostResponse, success);
    }

    void TakeOwnClub(JsonDictionary reply)
    {
        DateTime? rankedOn = StoredText.TryDate(reply.getString("ranked_on"), out var day) ? day : null;
        // yesterday's reply has been overtaken by today's
        if (rankedOn < ClubLedger.Current.lastRanked) return;

        var club = userClubInfo = new(reply);
        responseSuccessSync = true;
        if (club.userMemberInfo is { } own) SocialManager.SetPlayerProperties(own);
        newClubChatMessages = NewClubPosts(club);
        if (reply.Contains("server_epoch")) serverOffsetTime = reply.getEpochInUTC("server_epoch") - DateTimeCheat.UtcNow;

        var days = Rewards.Take(reply, club, rankedOn);
        var contribution = club.userMemberInfo?.contribution ?? 0;
        LocalClubContribution = days > 0 ? contribution : Math.Max(LocalClubContribution, contribution);
        if (days > 0) TrackRollover(club, (float)days);
    }

    static void TrackRollover(ClubInfo club, float days)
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
            ["Club Rank"] = club.prevRank,
            ["User Rank"] = club.userMemberInfo?.prevRank ?? 0,
            ["User Name"] = App.Player.Properties.profile_name,
            ["Active in the past 7 days"] = days <= 7,
            ["Active in the past 3 days"] = days <= 3,
            ["Active in the past 1 days"] = days <= 1,
            ["date"] = StoredText.Of(DateTimeCheat.UtcNow),
        });
    }
}
