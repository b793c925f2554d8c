namespace Brightwin;

/// <summary>The tiers of the league, the highest first.</summary>
public enum GuildTier
{
    Master_I = 1, Diamond_I, Platinum_I, Gold_I, Gold_II, Gold_III, Silver_I, Silver_II, Silver_III,
    Bronze_I, Bronze_II, Bronze_III, Bronze_IV, Bronze_V, Bronze_VI,
}

/// <summary>A club of the league. Later replies are merged into the record that is held, so whoever keeps it sees them. Coins count first credit packs.</summary>
public sealed class Guild : EncodableModel
{
    [EncodeToSource("name")] public string Name = "";
    [EncodeToSource("avatar")] public int AvatarId;
    [EncodeToSource("motto")] public string Motto = "";
    [EncodeToSource("tier")] public int tier = (int)GuildTier.Bronze_VI;
    [EncodeToSource("group")] public int group;
    [EncodeToSource("rank")] public int rank;
    [EncodeToSource("max_members")] public int maximumMembers;
    [EncodeToSource("private")] public bool InviteRequired;
    [EncodeToSource("vip_req")] public int requiredVIPLevel;
    [EncodeToSource("id")] public int ServerId;
    [EncodeToSource("member_count")] public int MemberCount;
    [EncodeToSource("points")] public decimal LeaguePoints;
    [EncodeToSource("coins")] public string? LeagueContributedCoins;
    [EncodeToSource("total_coins")] public string? TotalRewardedCoins;
    [EncodeToSource("total_points")] public decimal TotalPoints;
    [EncodeToSource("event_points")] public int EventPoints;
    [EncodeToSource("total_leagues")] public int TotalLeagues;
    [EncodeToSource("level")] public int guildLevel = 1;
    [EncodeToSource("active_members")] public int ActiveMemberCount;

    /// <summary>The leader, once a list of members has named him.</summary>
    public GuildMember? guildMaster { get; private set; }

    public GuildMembers members { get; } = [];

    public List<GuildJoinRequest> pendingRequests { get; } = [];

    /// <summary>Each line is "name:message", the oldest first.</summary>
    public List<string> chat { get; } = [];

    /// <summary>Each line is "head|rest", the oldest first.</summary>
    public List<string> log { get; } = [];

    public decimal GetLeagueContributedCoins => LeagueJson.Amount(LeagueContributedCoins);

    public decimal GetTotalRewardedCoins => LeagueJson.Amount(TotalRewardedCoins);

    public GuildLevel Level => LeaguesEconomy.GetCurrentLevel(guildLevel);

    /// <summary>At the top level the same as <see cref="Level"/>.</summary>
    public GuildLevel NextLevel => LeaguesEconomy.GetNextLevel(guildLevel);

    public bool IsAtTopLevel => Level == NextLevel;

    public bool IsFull => MemberCount >= maximumMembers;

    /// <summary>In credits: what its seasons have paid each member, on average.</summary>
    public decimal CoinsPerDay => LeaguesEconomy.GetRewardedCoinsPerDay(GetTotalRewardedCoins, TotalLeagues);

    /// <summary>The crest of a club that has chosen none.</summary>
    public static int RandomIcon => 1;

    /// <param name="master">Becomes its leader, though no member yet.</param>
    public static Guild Create(string name, int avatarId, string motto, GuildMember master, bool inviteRequired, int requiredVIPLevel)
    {
        master.GuildMaster = true;
        return new() { Name = name, AvatarId = avatarId, Motto = motto, InviteRequired = inviteRequired, requiredVIPLevel = requiredVIPLevel, guildMaster = master };
    }

    /// <summary>The coins that it takes to reach a level.</summary>
    public static decimal ProgressThisLevel(int level) => LeaguesEconomy.GuildLevels.Take(level).Sum(entry => entry.RequiredCoinSupport);

    public void AddMember(GuildMember member)
    {
        members.AddOrMerge(member.GuildMemberId, member);
        if (member.GuildMaster) guildMaster = member;
    }

    public void RemoveMember(GuildMember member) => members.Remove(member.GuildMemberId);

    public void AddInviteRequest(GuildJoinRequest request) => pendingRequests.Add(request);

    public void RemoveInvite(GuildJoinRequest request) => pendingRequests.RemoveAll(pending => pending.ServerId == request.ServerId);

    /// <summary>Those who come are the members, in their order; who was one before keeps his record.</summary>
    /// <param name="playerId">Nothing is merged into his own: it comes by itself, and this list may be older.</param>
    public void MergeMembers(GuildMembers incoming, int playerId)
    {
        var before = members.ToDictionary();
        members.Clear();
        foreach (var (id, member) in incoming)
        {
            if (before.TryGetValue(id, out var held)) members[id] = held;
            if (held is null || id != playerId) members.AddOrMerge(id, member);
        }
        guildMaster = members.Values.FirstOrDefault(member => member.GuildMaster);
    }

    public void MergeInvites(IEnumerable<Dictionary<string, object?>> requests)
    {
        pendingRequests.Clear();
        foreach (var request in requests.Select(one => new JsonDictionary(one)))
            if (request.getDictionary("membership") is { } sender) AddInviteRequest(new(LeagueJson.Read<GuildMember>(sender), this, request.getInt("id")));
    }

    public void MergeChat(IEnumerable<string> lines) => Replace(chat, lines);

    public void MergeLog(IEnumerable<string> lines) => Replace(log, lines);

    public GuildMember[] GetMembers() => [.. members.Values];

    /// <summary>By points and then by coins. The player's own points may be newer than the list that the members came with.</summary>
    public IEnumerable<GuildMember> Ranking => members.Values.OrderByDescending(member => member.leaguePoints).ThenByDescending(member => member.GetLeagueCoins);

    /// <summary>From 1; 0 for one who is no member.</summary>
    public int GetRankInGuildById(int id) => 1 + Ranking.ToList().FindIndex(member => member.GuildMemberId == id);

    /// <summary>Lets go of the members' records.</summary>
    public void Destroy()
    {
        guildMaster = null;
        members.Clear();
    }

    public override string ToString() => $"[Guild: {Json.Serialize(Encode(TemplateModel.Server))}]";

    static void Replace(List<string> held, IEnumerable<string> lines)
    {
        held.Clear();
        held.AddRange(lines);
    }
}

/// <summary>One level of a club.</summary>
/// <param name="requiredCoinSupport">The coins that it takes on top of the level before.</param>
public sealed class GuildLevel(int maximumMembers, int requiredCoinSupport)
{
    public int MaximumMembers => maximumMembers;

    public int RequiredCoinSupport => requiredCoinSupport;

    /// <summary>What the level costs, in credits.</summary>
    public decimal CoinSupportRequired => LeaguesEconomy.GetCreditsForCoinsMultiplier(RequiredCoinSupport);
}

/// <summary>A player's wish to join a club. The answer shows at once, before the server has it.</summary>
public sealed record GuildJoinRequest(GuildMember sender, Guild requestedGuild, int ServerId)
{
    public enum Status { Pending = 1, Accepted }

    public void AcceptRequest() => LeaguesManager.DAO.AcceptGuildRequest(this);

    public void RejectRequest() => LeaguesManager.DAO.RejectGuildRequest(this);
}

/// <summary>One line of a club's talk. The chat itself is kept as the server's texts.</summary>
public sealed record GuildMessage(string message, DateTime sentAt, GuildMember? sender = null);
