namespace Brightwin;

/// <summary>What the game keeps of the league from one run to the next.</summary>
sealed class LeaguesRecord : StoredRecord<LeaguesRecord>
{
    /// <summary>Club and roles as the clubs screen last showed them.</summary>
    [Stored("guild_id")] public int guildId = GuildMember.None;
    [Stored("is_master")] public int isMaster;
    [Stored("is_officer")] public int isOfficer;

    [Stored("saw_pro_renew")] public int sawProRenewal;
    [Stored("leagues_last_message_seen")] public string lastMessageSeen = "";

    [Stored("leagues_first_reward_taken")] public bool firstRewardTaken;

    /// <summary>The membership of which the next three fields tell.</summary>
    [Stored("leagues_member")] public int member = GuildMember.None;

    /// <summary>The club whose joining has been counted.</summary>
    [Stored("leagues_joined_club")] public int joinedClub = GuildMember.None;

    /// <summary>The last season's result and the last event reward that have arrived. The server sends each until it is told so.</summary>
    [Stored("leagues_received_season")] public int receivedSeason;
    [Stored("leagues_received_reward")] public int receivedReward;

    [Stored("leagues_season_reward")] public decimal seasonReward;
    [Stored("leagues_season_promoted")] public bool promoted;
    [Stored("leagues_season_demoted")] public bool demoted;
    [Stored("leagues_season_rank")] public int lastRank = -1;
    [Stored("leagues_season_tier")] public int lastTier = -1;

    /// <summary>The final table and the club's best members, as the server's JSON.</summary>
    [Stored("leagues_season_ranks")] public string seasonRanks = "";
    [Stored("leagues_season_mvps")] public string seasonMvps = "";

    /// <summary>The results of the seasons after it that the player hasn't been told of, as the server's JSON.</summary>
    [Stored("leagues_later_seasons")] public List<string> laterSeasons = [];

    /// <summary>Days of the boost from seasons whose result an earlier version has replaced by the next one's.</summary>
    [Stored("leagues_earlier_mvp_days")] public decimal earlierMvpDays;

    [Stored("leagues_unsent_shares")] public List<LeagueShare> unsentShares = [];

    [Stored("leagues_open_deals")] public List<LeagueDeal> openDeals = [];
    [Stored("leagues_unconfirmed_purchases")] public List<LeaguePurchase> unconfirmedPurchases = [];

    /// <summary>The confirmed pro passes. Only the server counts their days, and it may lose its records.</summary>
    [Stored("leagues_passes")] public List<LeaguePurchase> passes = [];

    /// <summary>The server's day whose pro coins were paid last; for the same reason.</summary>
    [Stored("leagues_pro_coins_day")] public int proCoinsDay;

    /// <summary>What a round has counted that is being replayed. Its points stay, and the replay adds those for what it wins beyond that.</summary>
    [Stored("leagues_given_up")] public decimal givenUp;

    /// <summary>Until the league has answered, what it said last holds.</summary>
    public bool IsInClub => joinedClub != GuildMember.None;

    /// <summary>Changes the record and saves it.</summary>
    public static void Change(Action<LeaguesRecord> change)
    {
        change(Current);
        Current.Save();
    }

    /// <summary>Changes one field, and saves when it was another.</summary>
    public static void Keep<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Current.Save();
    }
}
