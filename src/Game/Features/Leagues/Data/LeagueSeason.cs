using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>
/// How a season has ended for the player and his club: the oldest that he hasn't been told of, or the last. It is stored until
/// the screens that tell it have paid, and those after it wait for their turn.
/// </summary>
public sealed class LeagueSeason(LeaguesDataController player)
{
    const string Rewards = "season_rewards", Ranks = "season_ranks", BestMembers = "mvp_ranks";
    const int Unknown = -1, MostWaiting = 5;

    /// <summary>In first credit packs. The screen that pays it sets it to 0.</summary>
    public decimal Reward
    {
        get => Record.seasonReward;
        set => LeaguesRecord.Keep(ref Record.seasonReward, value);
    }

    public bool IsPromotion => Record.promoted && IsOfMyClub;

    public bool IsDemotion => Record.demoted && IsOfMyClub;

    /// <summary>From 1; -1 when it wasn't told.</summary>
    public int Rank => Record.lastRank;

    public int Tier => Record.lastTier;

    /// <summary>Where the club went on. Seasons after it may have taken it elsewhere since.</summary>
    public int NextTier => Tier - (IsPromotion ? 1 : 0) + (IsDemotion ? 1 : 0);

    public bool HasLaterOnes => Record.laterSeasons.Count > 0;

    /// <summary>The player may have changed his club since.</summary>
    public bool IsOfMyClub => Club is null || Club.ServerId == player.MyProfile.GuildServerId;

    /// <summary>The club whose result it is, as the final table has it.</summary>
    public Guild? Club => ClubRanking.ElementAtOrDefault(Rank - 1);

    public List<Guild> ClubRanking { get; private set; } = [.. StoredList(Record.seasonRanks).Select(LeagueJson.Read<Guild>)];

    /// <summary>The best first.</summary>
    public GuildMembers Mvps { get; } = GuildMembers.Of(StoredList(Record.seasonMvps));

    /// <summary>The days of a higher VIP status that wait for the player as one of them; null when he is none.</summary>
    public decimal? MyMvpDays => Mvps.GetValueOrDefault(player.MyId) is { mvp: true, mvpReward: >= 0 and var days } ? days : null;

    /// <summary>What this season and those after it have for the player, in first credit packs.</summary>
    public static decimal Uncollected => Record.seasonReward + Record.laterSeasons.Sum(result => RewardOf(Read(result)));

    static LeaguesRecord Record => LeaguesRecord.Current;

    /// <summary>The player has seen that his club has another league now.</summary>
    public void ForgetNewTier()
    {
        LeaguesRecord.Keep(ref Record.promoted, false);
        LeaguesRecord.Keep(ref Record.demoted, false);
    }

    /// <summary>Hands out what he has earned as one of the best in seasons that an earlier version has told as one with this.</summary>
    public decimal TakeEarlierMvpDays()
    {
        var days = Record.earlierMvpDays;
        LeaguesRecord.Keep(ref Record.earlierMvpDays, 0);
        return days;
    }

    /// <summary>The result brings the player nothing, and his club's new league isn't his.</summary>
    public void DropRewards()
    {
        Reward = 0;
        TakeEarlierMvpDays();
        ClearMvps();
        ForgetNewTier();
        if (HasLaterOnes) LeaguesRecord.Change(record => record.laterSeasons.Clear());
    }

    /// <summary>The prizes of the best players have been handed out.</summary>
    public void ClearMvps()
    {
        Mvps.Clear();
        LeaguesRecord.Keep(ref Record.seasonMvps, "");
    }

    /// <summary>Turns to the season after it, if all that this one has brought is told and paid.</summary>
    public void MoveOn()
    {
        if (Reward != 0 || Mvps.Count > 0 || IsPromotion || IsDemotion || !HasLaterOnes) return;
        using var write = Prefs.InOneWrite();
        var next = Read(Record.laterSeasons[0]);
        Record.laterSeasons.RemoveAt(0);
        Begin(next);
    }

    internal void Take(Reply reply)
    {
        // without its number it could never be confirmed, and would be paid with each reply
        if (reply.Part(Rewards)?.Whole("season") is not { } season || season <= Record.receivedSeason) return;
        // the server keeps and sends it until there is room
        if (Record.laterSeasons.Count >= MostWaiting) return;
        Handover.Note();
        LeaguesRecord.Change(record =>
        {
            record.receivedSeason = season;
            record.laterSeasons.Add(Json.Serialize(reply.Where(part => part.Key is Rewards or Ranks or BestMembers).ToDictionary()));
        });
        LeaguesManager.OnGuildStatusChanged(LeaguesManager.GuildStateChange.seasonRollover);
    }

    static Reply Read(string result) => Json.Deserialize(result) as Reply ?? [];

    static decimal RewardOf(Reply result) => result.Part(Rewards)?.Number("reward") ?? 0;

    void Begin(Reply result)
    {
        var rewards = result.Part(Rewards) ?? [];
        LeaguesRecord.Change(record =>
        {
            record.seasonReward = RewardOf(result);
            (record.promoted, record.demoted) = (rewards.Flag("promoted") == true, rewards.Flag("demoted") == true);
            (record.lastRank, record.lastTier) = (rewards.Whole("last_rank") ?? Unknown, rewards.Whole("last_tier") ?? Unknown);
            (record.seasonRanks, record.seasonMvps) = (Json.Serialize(result.Listed(Ranks).ToList()), Json.Serialize(result.Listed(BestMembers).ToList()));
        });
        ClubRanking = [.. result.Listed(Ranks).Select(LeagueJson.Read<Guild>)];
        Mvps.Refill(result.Listed(BestMembers));
    }

    static IEnumerable<Reply> StoredList(string json) => (Json.Deserialize(json) as List<object?> ?? []).OfType<Reply>();
}
