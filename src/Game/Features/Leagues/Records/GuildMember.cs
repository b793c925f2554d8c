namespace Brightwin;

/// <summary>A player as the league knows him. Coins count first credit packs, times are Unix seconds.</summary>
public sealed class GuildMember : EncodableModel
{
    /// <summary>For an id or a pro level: there is none.</summary>
    public const int None = -1;

    [EncodeToSource("name")] public string name = "";
    [EncodeToSource("avatar")] public int avatarId;
    [EncodeToSource("vip")] public int vipLevel;

    /// <summary>Earned for his club in this season, with the bonus of his pro pass.</summary>
    [EncodeToSource("points")] public decimal leaguePoints;

    [EncodeToSource("leader")] public bool GuildMaster;
    [EncodeToSource("co_leader")] public bool Officer;

    /// <summary>Also the id of his profile.</summary>
    [EncodeToSource("id")] public int GuildMemberId;

    [EncodeToSource("fbid")] public string? FacebookId;
    [EncodeToSource("contributed_at")] public int contributedAt;
    [EncodeToSource("coins")] public string? leagueCoins;

    /// <summary>What he has won for his club's events in this season.</summary>
    [EncodeToSource("event_coins")] public string? eventCoins;

    [EncodeToSource("guild_id")] public int GuildServerId;

    /// <summary>The club that he has asked to join.</summary>
    [EncodeToSource("pending")] public int PendingGuildRequestId;

    [EncodeToSource("donations_enabled")] public bool donationsEnabled;
    [EncodeToSource("mvp")] public bool mvp;

    /// <summary>Days of a higher VIP status.</summary>
    [EncodeToSource("mvp_rew")] public decimal mvpReward;

    [EncodeToSource("use_fb")] public bool UseFacebook;
    [EncodeToSource("pro_active")] public bool isProMembershipActive;
    [EncodeToSource("pro_coll_day")] public bool hasCollectedProRewardToday;

    /// <summary>The server's day on which he last collected his pro coins.</summary>
    [EncodeToSource("pro_last_day")] public int lastProRewardDay;

    [EncodeToSource("pro_expire_at")] public int proMembershipExpireTimestamp;
    [EncodeToSource("pro_level")] public int proMembershipLevel = None;

    public decimal GetLeagueCoins => LeagueJson.Amount(leagueCoins);

    public decimal GetEventCoins => LeagueJson.Amount(eventCoins);

    public DateTime GetContributedAt => JsonDictionary.ConvertToUTC(contributedAt);

    public DateTime GetProMembershipExpireTime => JsonDictionary.ConvertToUTC(proMembershipExpireTimestamp);

    public bool IsLeaderOrCoLeader => GuildMaster || Officer;

    public static GuildMember Create(string name, int avatarId, int vipLevel, decimal leaguePoints) =>
        new() { name = name, avatarId = avatarId, vipLevel = vipLevel, leaguePoints = leaguePoints };

    public override string ToString() => $"[GuildMember: {Json.Serialize(Encode(TemplateModel.Server))}]";
}
