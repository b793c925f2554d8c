using static Brightwin.SocialAction;

namespace Brightwin;

/// <summary>
/// The client of the social server. What is cached is answered at once; anything else is asked for, and the end of each
/// request is announced with "success", "status" and "request". Nothing is repeated.
/// </summary>
public sealed class SocialManager : MonoSingletonSelfGenerating<SocialManager>, IFeature
{
    public const string OnProfileResponse = "OnProfileResponse", OnFollowsResponse = "OnFollowsResponse", OnWallPostResponse = "OnWallPostResponse",
        OnBlockedResponse = "OnBlockedResponse", OnOnlineResponse = "OnOnlineResponse", OnDonationsResponse = "OnDonationsResponse",
        OnNewPlayerGiftsResponse = "OnNewPlayerGiftsResponse";

    const string KEY_PROFILE_CONNECTED = "PP_PROFILE_CONNECTED", Me = PlayerMember.Me;

    static readonly TimeSpan TimeBetweenUpdateProfile = TimeSpan.FromMinutes(5);

    readonly MemberCache members = new();
    readonly List<SocialRequest> pending = [];

    /// <summary>The player's latest wish about each follow and block that is under way.</summary>
    readonly Dictionary<(SocialObject Kind, string MemberId), bool> wishes = [];

    /// <summary>By the wall's owner, a look for the post whose answer was lost; his page tells whether it has arrived.</summary>
    readonly Dictionary<string, Action> lostPosts = [];

    List<PlayerMember>? onlinePlayers;
    DateTime lastUpdateOnlinePlayers;
    int serializerRequest;

    /// <summary>Counts the answered changes: a page that was asked for before one of them may not show it, and is asked for anew.</summary>
    int changes;

    /// <summary>The id under which the others know the player; empty until the server has told.</summary>
    public static string MemberId => Instance.MyProfile?.myMemberId ?? "";

    public bool IsAvailable => App.Configuration?.gameConfig.socialEnabled == true && !App.Player.IsTroll;

    public PlayerProfile? MyProfile => members.Own;

    /// <summary>False once the player has changed something among others, or after five minutes.</summary>
    public bool IsMyProfileCurrent => MyProfile is { } own && IsCurrent(own);

    /// <summary>Null when the list is older than five minutes, or has never come.</summary>
    public List<PlayerMember>? KnownOnlinePlayers =>
        IsAvailable && IsFresh(lastUpdateOnlinePlayers) ? onlinePlayers?.FindAll(member => IsVisiblePlayer(member.MemberId)) : null;

    public ProfileStats stats => field ??= new();

    public int OnlineMembersCount { get; private set; }

    /// <summary>The newcomers of the latest reply about gifts to them.</summary>
    public List<PlayerMember> RewardablePlayers { get; private set; } = [];

    /// <summary>Shows the player as this device knows him.</summary>
    public static void SetPlayerProperties(PlayerMember member)
    {
        var own = ProfilesManager.PROFILES.MyProfile;
        (member.name, member.fbid, member.Avatar) = (own.Name, own.FacebookId, own.UseFacebook ? AvatarManager.FB_INDEX : own.AvatarId);
        member.vip = own.VipLevel;
    }

    /// <summary>No id and the player's own both mean "me".</summary>
    public static string IdOf(string? memberId) => string.IsNullOrEmpty(memberId) || memberId == App.Player.id ? Me : memberId;

    public PlayerMember? GetCachedMember(string? memberId) => members.Find(IdOf(memberId));

    public PlayerMember AddPlayerMember(JsonDictionary memberData) => members.Add(memberData);

    public PlayerProfile? GetCachedProfile(string memberId) => GetCachedMember(memberId) as PlayerProfile;

    /// <summary>A list of a reply, without those whom the player can't see; null when the reply has none.</summary>
    public List<T>? GetProcessedMemberList<T>(JsonDictionary reply, string key) where T : PlayerMember, new() => members.Listed<T>(reply, key);

    public bool IsVisiblePlayer(string memberId) => MyProfile?.IsVisible(memberId) ?? true;

    /// <summary>For lists that came before the player blocked somebody, or he blocked the player.</summary>
    internal static bool IsVisible(Profile player) => Instance.IsVisiblePlayer(Json.TextOf(player.ServerId));

    public bool IsBlockedPlayer(string memberId) => MyProfile?.IsBlockedMember(memberId) ?? false;

    public bool IsBlockingMe(string memberId) => MyProfile?.IsBlockingMe(memberId) ?? false;

    /// <summary>A profile younger than five minutes, or null while it is asked for.</summary>
    public PlayerProfile? GetPlayerProfile(string? memberId)
    {
        var id = IdOf(memberId);
        if (GetCachedProfile(id) is { } known && IsCurrent(known))
        {
            if (known.me) LoadLocalPlayerProperties(known);
            return known;
        }
        if (id != Me) NewSocialRequest(GET, SocialObject.profile, id);
        else NewSocialRequest(Prefs.HasKey(KEY_PROFILE_CONNECTED) ? UPDATE : CREATE, SocialObject.profile, Me, LocalData());
        return null;
    }

    /// <summary>A profile of any age, for its donations; null while it is asked for.</summary>
    public PlayerProfile? GetDonations(string? memberId)
    {
        var id = IdOf(memberId);
        if (GetCachedProfile(id) is { } known) return known;
        NewSocialRequest(GET, SocialObject.donations, id);
        return null;
    }

    /// <summary>A list younger than five minutes, or null while it is asked for.</summary>
    public List<PlayerMember>? OnlinePlayer()
    {
        if (KnownOnlinePlayers is { } known) return known;
        NewSocialRequest(GET, SocialObject.online, Me);
        return null;
    }

    public void FollowMember(string memberId) => Wish(SocialObject.follows, memberId, true);

    public void UnfollowMember(string memberId) => Wish(SocialObject.follows, memberId, false);

    public void BlockMember(string memberId)
    {
        Donations25Manager.EndDonatingTo(memberId);
        NewPlayerGiftsManager.Instance?.LeaveOut(memberId);
        Wish(SocialObject.blocks, memberId, true);
    }

    public void UnblockMember(string memberId) => Wish(SocialObject.blocks, memberId, false);

    /// <summary>False when it isn't sent.</summary>
    /// <param name="answered">Is told whether the post stands on the wall.</param>
    public bool WallPost(string memberId, string message, Action<bool>? answered = null)
    {
        var before = TimesWritten();
        if (!NewSocialRequest(UPDATE, SocialObject.wall_posts, memberId, new() { ["message"] = message }, success =>
        {
            if (success) answered?.Invoke(true);
            else lostPosts[IdOf(memberId)] = () => answered?.Invoke(TimesWritten() > before);
        })) return false;
        ProfileStats.PostsMade.Calculate(1);
        return true;

        int TimesWritten() => GetCachedProfile(memberId)?.WallPosts.Count(post => post.me && post.message == message) ?? 0;
    }

    /// <summary>Friends in the player's own profile; none while that isn't known.</summary>
    [FeatureAction]
    public int FriendsCount() => MyProfile?.friends.Count ?? 0;

    public void DeleteWallPost(string memberId, int timestamp)
    {
        NewSocialRequest(DELETE, SocialObject.wall_posts, memberId, new() { ["timestamp"] = timestamp });
        HideDeletedPosts();
    }

    /// <summary>A reply that was asked for before a deletion still has the post.</summary>
    void HideDeletedPosts()
    {
        foreach (var deletion in pending.Where(request => request is { socialObject: SocialObject.wall_posts, action: DELETE }))
            GetCachedProfile(deletion.MemberId)?.WallPosts.RemoveAll(post => post.timestamp == deletion.Timestamp);
    }

    /// <summary>Somebody has been given something, so his page isn't any more as it was.</summary>
    public void ExpectNewDonors(string memberId)
    {
        changes++;
        GetCachedProfile(IdOf(memberId))?.needToUpdate = true;
    }

    public bool SendDonation(string memberId, decimal amount, string source) =>
        NewSocialRequest(UPDATE, SocialObject.donations, memberId, new() { ["amount"] = StoredText.Of(amount), ["source"] = source });

    /// <summary>For staff: nobody has given the player anything.</summary>
    public void QAHACKResetDonationsReceived() => ResetPlayer(["donations_received"]);

    /// <param name="fields">What the server is to forget of the player; without them, all his figures.</param>
    public void ResetPlayer(List<string>? fields = null) =>
        NewSocialRequest(UPDATE, SocialObject.reset, Me, fields is null ? new() { ["brightwin"] = 1 } : new() { ["brightwin"] = 1, ["fields"] = fields });

    /// <summary>False when nothing is sent: the player isn't registered, social life is off, or the same request is under way.</summary>
    public bool NewSocialRequest(SocialAction action, SocialObject sobject, string? memberId, Dictionary<string, object?>? requestParams = null, Action<bool>? answered = null)
    {
        if (ServerSecret.MustRegister || App.ApiRequester is not { } server) return false;
        var request = new SocialRequest(action, sobject, IdOf(memberId), requestParams ?? []);
        request.RequestParams.TryAdd("user_id", App.Player.id);
        request.RequestParams.TryAdd("membership_id", request.MemberId);
        if (request.ShouldSerializeRequest) request.Serialize(++serializerRequest);
        if (sobject == SocialObject.profile) request.RequestParams["fields"] = FieldsOf(request.MemberId);
        if (!AllowRequest(request)) return false;

        pending.Add(request);
        var changesBefore = changes;
        request.Execute(server, (_, reply) =>
        {
            answered?.Invoke(reply?.GetValueOrDefault("success") is true);
            OnRequestResponse(request, new(reply), isCurrent: changes == changesBefore);
        });
        return true;
    }

    protected override void OnCreate()
    {
        Object.Keep();
        FD.RegisterManager(this);
        NotificationCenter.Observe(this, ServerHandler.ONSERVERIMPORTRESPONDED, ProfileServerController.PROFILE_UPDATE_NOTIFICATION);
    }

    // by then the server has the player's name
    void OnMyProfileUpdateRecieved()
    {
        if (MyProfile is { } own && own.myMemberId != App.Player.id) ClearData();
        GetPlayerProfile(Me);
    }

    void OnServerImportResponded()
    {
        Prefs.DeleteKey(KEY_PROFILE_CONNECTED);
        PrefsSerializationManager.SavePlayerPrefs();
        ClearData();
    }

    void ClearData()
    {
        members.Clear();
        stats.ClearStats();
    }

    static bool IsCurrent(PlayerProfile profile) => !profile.needToUpdate && IsFresh(profile.LastUpdate);

    static bool IsFresh(DateTime updated) => (DateTimeCheat.UtcNow - updated).Duration() < TimeBetweenUpdateProfile;

    List<string> FieldsOf(string memberId) => !IsAvailable ? []
        : memberId == Me ? ["followers", "following", "wall_posts", "donations", "blocked", "blockers"]
        : ["followers", "following", "wall_posts", "donations"];

    bool AllowRequest(SocialRequest request) =>
        request.socialObject == SocialObject.reset || ((IsAvailable || request.socialObject == SocialObject.profile) && !pending.Exists(request.Repeats));

    // all else travels with the profile client alone, so that two requests can't undo each other; and this balance may belong to a
    // progress that the server has just replaced
    static Dictionary<string, object?> LocalData() => ServerHandler.IsImporting ? [] : new() { ["balance"] = StoredText.Whole(Math.Max(App.Player.Properties.best_balance, App.Player.credits)) };

    internal static void LoadLocalPlayerProperties(PlayerProfile own)
    {
        var player = App.Player;
        SetPlayerProperties(own);
        own.Location = OwnProfileRecord.Current.profile_location;
        own.biggestWin = Math.Max(own.biggestWin, PlayStatistics.Current.biggest_win);
        // a payment is told by its receipt
        if (PlayerStatsUIDeductibles.credits == 0) own.bestBalance = Math.Max(own.bestBalance, Math.Max(player.Properties.best_balance, player.credits));
        (own.level, own.experience, own.currentBalance, own.vipPoints) = (player.level, player.experience, player.credits, player.VipPonts);
    }

    /// <summary>Shows a follow or block at once. Only one request about it is under way; the latest wish follows when that has ended.</summary>
    void Wish(SocialObject kind, string memberId, bool wanted)
    {
        if (MyProfile is null) return;
        if (!wishes.ContainsKey((kind, memberId)) && !NewSocialRequest(wanted ? UPDATE : DELETE, kind, memberId)) return;
        wishes[(kind, memberId)] = wanted;
        Mark(kind, memberId, wanted);
    }

    void Mark(SocialObject kind, string memberId, bool on)
    {
        if (MyProfile is not { } own) return;
        var relation = own.RelationTo(memberId);
        if (kind == SocialObject.blocks)
        {
            if (on && !relation.IBlocked) own.PutLast(memberId);
            relation.IBlocked = on;
            return;
        }
        relation.IFollow = on;
        GetCachedProfile(memberId)?.RelationTo(Me).IsFollowingMe = on;
    }

    void OnRequestResponse(SocialRequest request, JsonDictionary reply, bool isCurrent)
    {
        pending.Remove(request);
        var success = reply.getBool("success");
        if (success && !isCurrent && request.AsksForPage && NewSocialRequest(request.action, request.socialObject, request.MemberId, request.MemberId == Me ? LocalData() : null)) return;
        if (success) ProcessRequest(request, reply, isCurrent);
        if (request is { action: UPDATE or DELETE, socialObject: SocialObject.follows or SocialObject.blocks or SocialObject.wall_posts }) Settle(request, success);
        foreach (var ((kind, memberId), wanted) in wishes) Mark(kind, memberId, wanted);
        HideDeletedPosts();
        if (request.socialObject == SocialObject.profile && lostPosts.Remove(request.MemberId, out var lookForPost)) lookForPost();
        else if (lostPosts.ContainsKey(request.MemberId)) GetPlayerProfile(request.MemberId);

        var status = success ? SRequestStatus.Success : reply.Contains("success") ? SRequestStatus.InvalidRequest : SRequestStatus.NoReachable;
        NotificationCenter.Post(request.Announcement, this, new() { ["success"] = success, ["status"] = status, ["request"] = request });
        // a newer wish about the same member is on its way, and speaks for itself
        if (status != SRequestStatus.NoReachable || wishes.ContainsKey((request.socialObject, request.MemberId))) return;
        if (request.socialObject is SocialObject.follows or SocialObject.blocks)
            UIPlayerProfileHandler.TellOfLostChange(() => Wish(request.socialObject, request.MemberId, request.action == UPDATE));
        else if (request is { socialObject: SocialObject.wall_posts, action: DELETE })
            UIPlayerProfileHandler.TellOfLostChange(() => DeleteWallPost(request.MemberId, request.Timestamp));
    }

    /// <summary>A change has been answered: what it touches is stale, and a mark that the server didn't take is taken back.</summary>
    void Settle(SocialRequest request, bool success)
    {
        changes++;
        foreach (var profile in members.Profiles)
            if (request.socialObject == SocialObject.blocks || profile.me || profile.MemberId == request.MemberId) profile.needToUpdate = true;

        if (success && request.socialObject == SocialObject.blocks) ClubManager.Instance.sync(force: true);
        if (!wishes.Remove((request.socialObject, request.MemberId), out var wanted)) return;
        var sent = request.action == UPDATE;
        Mark(request.socialObject, request.MemberId, success ? sent : !sent);
        if (wanted != sent) Wish(request.socialObject, request.MemberId, wanted);
    }

    void ProcessRequest(SocialRequest request, JsonDictionary reply, bool isCurrent)
    {
        serializerRequest = reply.getInt("ser", serializerRequest);
        switch (request.socialObject)
        {
            case SocialObject.new_player_gifts:
                members.CachePlayerMembers(reply);
                RewardablePlayers = [.. (reply.getList("rewardable_players") ?? []).Select(id => members.Find(Json.TextOf(id))).OfType<PlayerMember>()];
                break;
            case SocialObject.online when members.Listed<PlayerMember>(reply, "online") is { } online:
                (onlinePlayers, OnlineMembersCount, lastUpdateOnlinePlayers) = (online, reply.getInt("count", online.Count), DateTimeCheat.UtcNow);
                break;
            case SocialObject.reset: MyProfile?.needToUpdate = true; break;
            case SocialObject.blocks when isCurrent: UpdatePlayerProfile(Me, reply); break;
            case SocialObject.donations when request.AsksForPage: UpdatePlayerProfile(request.MemberId, reply); break;
            case SocialObject.donations: ExpectNewDonors(request.MemberId); break;
            case SocialObject.profile:
                UpdatePlayerProfile(request.MemberId, reply);
                Prefs.SetInt(KEY_PROFILE_CONNECTED, 2);
                break;
        }
    }

    void UpdatePlayerProfile(string memberId, JsonDictionary reply)
    {
        var profile = members.Update(memberId, reply);
        if (!profile.me) return;
        LoadLocalPlayerProperties(profile);
        stats.UpdatePlayerStats(profile);
    }
}
