using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What the game knows of the player's membership, his club and other clubs, and the requests that keep it fresh.</summary>
public sealed partial class LeaguesDataController
{
    public const int ShortestQuery = 2;

    readonly GuildMember dummyProfile = new() { GuildMemberId = GuildMember.None, GuildServerId = GuildMember.None };
    readonly Guilds knownGuilds = [], rankedGuilds = [], rankedGuildsInTier = [], eligibleGuilds = [], myGuildInvites = [];
    readonly GuildMembers knownMembers = [];
    int searchedTier;

    /// <summary>The player's membership id, once the server has told it.</summary>
    public int MyId { get; private set; } = GuildMember.None;

    public GuildMember MyProfile => GetGuildMember(MyId) ?? dummyProfile;

    /// <summary>Null also while <see cref="IsClubLoading"/>.</summary>
    public Guild? MyGuild => GetGuild(MyProfile.GuildServerId);

    /// <summary>The player's own record says that he is in a club.</summary>
    public bool HasClub => MyProfile.GuildServerId > 0;

    /// <summary>Nothing may be concluded from a missing club now: his record or his club's is on its way.</summary>
    public bool IsClubLoading => MyProfile == dummyProfile || (HasClub && MyGuild is null);

    public LeagueSeason LastSeason => field ??= new(this);

    public List<Guild> GuildsToJoin => [.. eligibleGuilds.Values];

    public List<Guild> GuildsInvited => [.. myGuildInvites.Values];

    public List<Guild> GuildsInMyTier => [.. rankedGuilds.Values];

    public List<Guild> GuildsInSearchedTier => [.. rankedGuildsInTier.Values];

    /// <summary>The club that the clubs screen last showed as the player's; with the two roles it tells that screen what has changed since.</summary>
    public int Pref_GuildId
    {
        get => LeaguesRecord.Current.guildId;
        set => LeaguesRecord.Keep(ref LeaguesRecord.Current.guildId, value);
    }

    public bool PrefSaysIsInGuild => Pref_GuildId >= 0;

    public bool IsMaster
    {
        get => LeaguesRecord.Current.isMaster == 1;
        set => LeaguesRecord.Keep(ref LeaguesRecord.Current.isMaster, value ? 1 : 0);
    }

    public bool IsOfficer
    {
        get => LeaguesRecord.Current.isOfficer == 1;
        set => LeaguesRecord.Keep(ref LeaguesRecord.Current.isOfficer, value ? 1 : 0);
    }

    public bool Pref_HasSeenProRenewal
    {
        get => LeaguesRecord.Current.sawProRenewal == 1;
        set => LeaguesRecord.Keep(ref LeaguesRecord.Current.sawProRenewal, value ? 1 : 0);
    }

    /// <summary>The lines after the last one that was seen; all when that is no longer among them.</summary>
    public int UnreadChatLines => MyGuild is { chat: var chat } ? chat.Count - 1 - chat.LastIndexOf(LeaguesRecord.Current.lastMessageSeen) : 0;

    static LeaguesServerController API => LeaguesManager.API;

    public Guild? GetGuild(int id) =>
        knownGuilds.GetValueOrDefault(id) ?? rankedGuilds.GetValueOrDefault(id) ?? rankedGuildsInTier.GetValueOrDefault(id) ?? myGuildInvites.GetValueOrDefault(id);

    public GuildMember? GetGuildMember(int id) => knownMembers.GetValueOrDefault(id);

    public List<Guild> GetKnownGuildsByName(string query) => [.. knownGuilds.Values.Where(club => club.Name.StartsWith(query, StringComparison.OrdinalIgnoreCase))];

    public void RemoveGuildInviteById(int club)
    {
        myGuildInvites.RemoveKnownGuild(club);
        LeaguesNotifyController.Notify(LeaguesNotifyType.OnDataUpdate);
    }

    public void MarkChatSeen()
    {
        if (MyGuild is { chat: [.., var last] }) LeaguesRecord.Keep(ref LeaguesRecord.Current.lastMessageSeen, last);
    }

    /// <summary>Tells the server the player's VIP level and which rewards have arrived; the reply brings his record and new rewards.</summary>
    /// <param name="force">Also before the server has told his membership id.</param>
    public void UpdateMyProfileInfo(bool force = false)
    {
        if ((MyId == GuildMember.None && !force) || !Handover.IsSafe()) return;
        API.UpdateUserInfo(new()
        {
            ["name"] = MyProfile.name,
            ["avatar"] = MyProfile.avatarId,
            ["fbid"] = MyProfile.FacebookId ?? "",
            ["first_rew"] = HasCollectedFirstGuildReward,
            ["received_season"] = LeaguesRecord.Current.receivedSeason,
            ["received_reward"] = LeaguesRecord.Current.receivedReward,
        });
    }

    /// <summary>Asks for a club with its members, and answers with what is known of it now.</summary>
    public Guild? GetGuildAndMembers(int id)
    {
        API.GetOtherGuild(id, reply => ShowClub(TakeClub(reply)));
        return GetGuild(id);
    }

    public Guild? GetMembersAndUpdateMyGuild() => HasClub ? GetGuildAndMembers(MyProfile.GuildServerId) : null;

    public void UpdateEligibleGuildsToJoin()
    {
        if (HasClub) return;
        API.GetEligibleGuildsToJoin(reply =>
        {
            eligibleGuilds.Refill(reply.Listed("guilds"));
            knownGuilds.Update(reply.Listed("guilds"));
        });
    }

    public void UpdateMyGuildInvites()
    {
        if (HasClub || MyId == GuildMember.None) return;
        var answered = answeredInvites;
        API.GetMyGuildInvites(reply =>
        {
            // an older list would bring back the one that he has just answered
            if (answered == answeredInvites) TakeList(myGuildInvites, reply);
        });
    }

    public void GetGuildsInMyTier()
    {
        if (HasClub) API.GetGuildsInMyTier(reply => TakeList(rankedGuilds, reply));
    }

    /// <param name="callBack">Runs when the request has ended, also without a table, unless another tier has been asked for since.</param>
    public void RequestGuildsByTier(int tier, Action? callBack)
    {
        searchedTier = tier;
        Reply? answer = null;
        API.GetGuildsInThisTier(tier, reply => answer = reply).Finally(_ =>
        {
            if (tier != searchedTier) return;
            TakeList(rankedGuildsInTier, answer ?? []);
            if (IsAlive(callBack)) callBack!();
        });
    }

    /// <summary>Asks the server, and answers with the matches that are known now; null for a query that is too short.</summary>
    public List<Guild>? GetGuildsByName(string? query)
    {
        if (query is not { Length: >= ShortestQuery }) return null;
        API.GetGuildsByName(query, reply => knownGuilds.Update(reply.Listed("guilds")));
        return GetKnownGuildsByName(query);
    }

    public void GetEvents()
    {
        if (MyId != GuildMember.None) API.GetEvents();
    }

    public void GetGuildChat()
    {
        if (MyGuild is { } club) API.GetGuildChat(club.chat.Count, reply => TakeChat(club, reply));
    }

    public void GetGuildLog()
    {
        if (MyGuild is not { } club) return;
        API.GetGuildLog(reply =>
        {
            if (IsNews("log", reply)) club.MergeLog(reply.Listed<string>("log"));
        });
    }

    /// <summary>
    /// Asks for all that the screens show: of the player's club, or of those that he could join. Another tier's table is
    /// forgotten, and asked for when it shows: it may be last season's.
    /// </summary>
    internal void RefreshAll()
    {
        rankedGuildsInTier.Clear();
        GetMembersAndUpdateMyGuild();
        GetGuildChat();
        GetGuildLog();
        GetGuildsInMyTier();
        if (HasClub) GetEvents();
        UpdateEligibleGuildsToJoin();
        UpdateMyGuildInvites();
    }

    /// <summary>Takes in a reply's club, with its members and those who ask to join if the reply has them.</summary>
    internal Guild? TakeClub(Reply reply)
    {
        if (reply.Part("guild") is not { } sent || sent.Whole("id") is not { } id || IsBeingChanged(id) || !IsNews(About(id), reply)) return null;
        var rankBefore = GetGuild(id)?.rank;
        knownGuilds.Update([sent]);
        var club = knownGuilds[id];
        // else the race track would go on to show the old one beside it
        if (club == MyGuild && rankBefore is { } before && before != club.rank) GetGuildsInMyTier();
        if (reply.ContainsKey("memberships"))
        {
            // the player's own record comes as "myself", which is never older
            knownMembers.Update(reply.Listed("memberships"), excludeId: MyId);
            club.MergeMembers(GuildMembers.Of(reply.Listed("memberships")), MyId);
        }
        if (reply.ContainsKey("invites")) club.MergeInvites(reply.Listed("invites"));
        knownMembers.UpdateMembers(club.pendingRequests);
        if (club == MyGuild) NoteMyClub(club);
        return club;
    }

    /// <summary>A screen may be gone by the time its answer comes.</summary>
    static bool IsAlive(Delegate? callback) => callback is { Target: not Component { Destroyed: true } };

    /// <summary>A club is looked up among the known ones first, so those learn what the list says.</summary>
    void TakeList(Guilds list, Reply reply)
    {
        list.Refill(reply.Listed("guilds"));
        foreach (var (id, club) in list)
            if (!IsBeingChanged(id) && !IsOvertaken(About(id), reply)) knownGuilds.GetValueOrDefault(id)?.Merge(club);
    }

    void TakeChat(Guild club, Reply reply)
    {
        if (IsNews("chat", reply)) club.MergeChat(reply.Listed<string>("chat"));
    }

    void ShowClub(Guild? club)
    {
        if (club is null) return;
        LeaguesNotifyController.Notify(club == MyGuild ? LeaguesNotifyType.OnMyGuildUpdate : LeaguesNotifyType.OnGuildListUpdate);
        LeaguesNotifyController.Notify(LeaguesNotifyType.OnDataUpdate);
    }
}
