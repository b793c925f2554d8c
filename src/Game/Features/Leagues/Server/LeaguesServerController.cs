using static Brightwin.LeaguesServerController.RequestType;
using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>How a request to the league has ended.</summary>
public enum LeagueOutcome
{
    Accepted,

    /// <summary>The server has done it, but its reply only told the game to forget what it knows of clubs.</summary>
    Flushed,

    Refused,

    /// <summary>Nobody knows whether the server has done it.</summary>
    Unanswered,
}

/// <summary>A request that is under way.</summary>
public sealed class LeagueCall
{
    Action<LeagueOutcome>? ended;

    /// <summary>Runs however the request ends: after its completion, and before the screens are told.</summary>
    public LeagueCall Finally(Action<LeagueOutcome> action)
    {
        ended += action;
        return this;
    }

    internal void End(LeagueOutcome outcome) => ended?.Invoke(outcome);
}

/// <summary>
/// Sends the league's requests. They run side by side, and none is given up when the scene changes. A reply that is accepted
/// passes the data filter, then goes to the request's completion, and then the screens hear of what it held.
/// </summary>
public sealed class LeaguesServerController(Action<Reply> dataFilter)
{
    const string api_ns = "/api/league";

    /// <summary>What the screens hear for each section of a reply, in this order.</summary>
    static readonly IReadOnlyList<(string Section, LeaguesNotifyType News)> newsOf =
    [
        ("myself", LeaguesNotifyType.OnMyProfileUpdate),
        ("guild", LeaguesNotifyType.OnMyGuildUpdate),
        ("chat", LeaguesNotifyType.OnMyGuildChatUpdate),
        ("log", LeaguesNotifyType.OnMyGuildLogsUpdate),
        ("events", LeaguesNotifyType.OnLeagueEventUpdate),
        ("event", LeaguesNotifyType.OnLeagueEventUpdate),
        ("event_rewards", LeaguesNotifyType.OnLeagueEventUpdate),
        ("event_rewards", LeaguesNotifyType.OnLeagueEventRewardsUpdate),
        ("guilds", LeaguesNotifyType.OnGuildListUpdate),
        ("memberships", LeaguesNotifyType.OnGuildMembersUpdate),
        ("membership", LeaguesNotifyType.OnGuildMembersUpdate),
    ];

    public enum RequestType { POST, PUT, GET, DELETE }

    static int MyId => LeaguesManager.DAO.MyId;

    static int MyClub => LeaguesManager.DAO.MyProfile.GuildServerId;

    public LeagueCall InitialRequest(Action<Reply> done) => DoRequest(GET, "/clubs/", AsPlayer([]), done);

    /// <param name="parcel">What is sent again under it counts once.</param>
    public LeagueCall ContributePoints(int points, string parcel, Action<Reply> done) =>
        ToMyClub(POST, "/points/", new() { ["points"] = points, ["parcel"] = parcel }, done);

    public LeagueCall ContributeCoins(decimal coins, Action<Reply> done) => ToMyClub(POST, "/coins/", new() { ["coins"] = StoredText.Of(coins) }, done);

    public LeagueCall UpdateUserInfo(Reply profile) => DoRequest(PUT, $"/memberships/{MyId}", AsPlayer(profile));

    public LeagueCall UpdateGuildInfo(Guild myGuild) => ToMyClub(PUT, "", new() { ["guild"] = myGuild.Encode(TemplateModel.Server) });

    public LeagueCall PromoteMember(int member) => ToMyClub(POST, "/co_leaders/", new() { ["co_leader_membership_id"] = member });

    public LeagueCall DemoteMember(int member) => ToMyClub(DELETE, "/co_leaders/", new() { ["co_leader_membership_id"] = member });

    public LeagueCall RemoveGuildMember(int member) => ToMyClub(DELETE, "/members/", new() { ["membership_id_to_remove"] = member });

    public LeagueCall AcceptInviteRequest(int request) => DoRequest(POST, $"/invites/{request}/accept/", AsMember([]));

    public LeagueCall RejectInviteRequest(int request) => DoRequest(POST, $"/invites/{request}/reject/", AsMember([]));

    /// <summary>Its completion tells the screens itself.</summary>
    public LeagueCall GetOtherGuild(int club, Action<Reply> done) =>
        DoRequest(GET, $"/clubs/{club}", MyId == GuildMember.None ? AsPlayer([]) : AsMember([]), done, doPostUpdate: false);

    public LeagueCall JoinGuild(int club, Action<Reply> done) => DoRequest(POST, $"/clubs/{club}/join/", AsPlayer([]), done);

    public LeagueCall JoinPrivateGuild(int club, Action<Reply> done) => DoRequest(POST, "/invites/", AsPlayer(new() { ["guild_id"] = club }), done);

    public LeagueCall CreateGuild(Guild club, Action<Reply> done) => DoRequest(POST, "/clubs/", AsPlayer(new() { ["guild"] = club.Encode(TemplateModel.Server) }), done);

    public LeagueCall GetEligibleGuildsToJoin(Action<Reply> done) => DoRequest(GET, "/clubs/open/", AsPlayer([]), done);

    public LeagueCall GetMyGuildInvites(Action<Reply> done) => DoRequest(GET, $"/memberships/{MyId}/invites/", [], done);

    public LeagueCall InviteToMyGuild(int member) => ToMyClub(POST, "/invites/", new() { ["invited_membership_id"] = member });

    public LeagueCall ConsumeClubInvite(int club, bool accepted, Action<Reply> done) =>
        DoRequest(POST, $"/memberships/{MyId}/invites/{(accepted ? "accept" : "reject")}", AsPlayer(new() { ["guild_id"] = club }), done);

    public LeagueCall GetGuildsByName(string query, Action<Reply> done) => DoRequest(GET, "/clubs/search/", AsPlayer(new() { ["q"] = query }), done);

    public LeagueCall GetGuildsInMyTier(Action<Reply> done) => DoRequest(GET, $"/clubs/{MyClub}/ranks/", [], done);

    public LeagueCall GetGuildsInThisTier(int tier, Action<Reply> done) => DoRequest(GET, "/clubs//ranks/", AsPlayer(new() { ["tier"] = tier }), done);

    /// <param name="receipt">A purchase that is told of again under it counts once.</param>
    public LeagueCall PurchaseProMembership(string level, string receipt) =>
        DoRequest(POST, $"/memberships/{MyId}/pro/", new() { ["level"] = level, ["receipt"] = receipt });

    public LeagueCall CollectProMembershipBonus() => DoRequest(POST, $"/memberships/{MyId}/pro/collect", []);

    public LeagueCall ResetMembership(string? fields) => DoRequest(PUT, $"/resets/{MyId}", AsPlayer(string.IsNullOrEmpty(fields) ? [] : new() { ["fields"] = fields }));

    public LeagueCall GetEvents() => DoRequest(GET, "/events/", AsMember([]));

    public LeagueCall BuyEvent(string receipt, Action<Reply> done) => DoRequest(POST, "/events/", AsMember(new() { ["receipt"] = receipt }), done);

    public LeagueCall ContributeCoinsToEvent(int id, decimal coins, string parcel, Action<Reply> done) =>
        DoRequest(PUT, $"/events/{id}", AsMember(new() { ["coins"] = StoredText.Of(coins), ["parcel"] = parcel }), done);

    /// <param name="count">The lines that the game holds.</param>
    public LeagueCall GetGuildChat(int count, Action<Reply> done) => ToMyClub(GET, "/chat/", new() { ["count"] = count }, done);

    public LeagueCall SendChat(string message, Action<Reply> done) => ToMyClub(POST, "/chat/", new() { ["message"] = message }, done);

    public LeagueCall GetGuildLog(Action<Reply> done) => ToMyClub(GET, "/log/", [], done);

    /// <summary>Deals with a reply, which is null when none has come.</summary>
    public void Receive(string url, Reply? reply, LeagueCall call, Action<Reply>? responseCallback = null, bool doPostUpdate = true)
    {
        var outcome = reply is null ? LeagueOutcome.Unanswered
            : reply.Flag("success") == false ? LeagueOutcome.Refused
            : reply.Flag("data_flush") == true ? LeagueOutcome.Flushed
            : LeagueOutcome.Accepted;
        if (Logger.Leagues) Log.Info($"LEAGUES API: {url} :: {Json.Serialize(reply)}");
        try
        {
            if (outcome >= LeagueOutcome.Refused) LeaguesErrors.HandleError(url, reply);
            else dataFilter(reply!);
            if (outcome == LeagueOutcome.Accepted) responseCallback?.Invoke(reply!);
        }
        finally
        {
            call.End(outcome);
        }
        if (outcome == LeagueOutcome.Accepted && doPostUpdate) TryPostUpdate(reply!);
    }

    /// <summary>Always with his VIP level, which a purchase or a boost may just have lifted: clubs go by it.</summary>
    static Reply AsPlayer(Reply parameters) => new(parameters) { ["user_id"] = App.Player.id, ["vip"] = VipHandler.GetVIPLevel() };

    static Reply AsMember(Reply parameters) => new(parameters) { ["membership_id"] = MyId };

    static void TryPostUpdate(Reply reply)
    {
        foreach (var (section, news) in newsOf)
            if (reply.ContainsKey(section)) LeaguesNotifyController.Notify(news);
        LeaguesNotifyController.Notify(LeaguesNotifyType.OnDataUpdate);
    }

    LeagueCall ToMyClub(RequestType type, string path, Reply parameters, Action<Reply>? done = null) => DoRequest(type, $"/clubs/{MyClub}{path}", AsMember(parameters), done);

    LeagueCall DoRequest(RequestType type, string path, Reply parameters, Action<Reply>? responseCallback = null, bool doPostUpdate = true)
    {
        var (call, server) = (new LeagueCall(), App.ApiRequester!);
        void OnReply(string url, Reply? reply) => Receive(url, reply, call, responseCallback, doPostUpdate);

        switch (type)
        {
            case POST: server.DoPost(api_ns + path, parameters, OnReply); break;
            case PUT: server.DoPut(api_ns + path, parameters, OnReply); break;
            case GET: server.DoGet(api_ns + path, OnReply, getParams: parameters); break;
            default: server.DoDelete(api_ns + path, OnReply, deleteParams: parameters); break;
        }
        return call;
    }
}
