using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>How the last season has ended for the player and his club. It is stored until the screen that tells it has paid.</summary>
public sealed class LeagueSeason(LeaguesDataController player)
{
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

    /// <summary>The player may have changed his club since.</summary>
    public bool IsOfMyClub => Club is null || Club.ServerId == player.MyProfile.GuildServerId;

    /// <summary>The club whose result it is, as the final table has it.</summary>
    public Guild? Club => ClubRanking.ElementAtOrDefault(Rank - 1);

    public List<Guild> ClubRanking { get; private set; } = [.. StoredList(Record.seasonRanks).Select(LeagueJson.Read<Guild>)];

    /// <summary>The best first.</summary>
    public GuildMembers Mvps { get; } = GuildMembers.Of(StoredList(Record.seasonMvps));

    /// <summary>The days of a higher VIP status that wait for the player as one of them; null when he is none.</summary>
    public decimal? MyMvpDays => Mvps.GetValueOrDefault(player.MyId) is { mvp: true, mvpReward: >= 0 and var days } ? days : null;

    static LeaguesRecord Record => LeaguesRecord.Current;

    /// <summary>The player has seen that his club has another league now.</summary>
    public void ForgetNewTier()
    {
        LeaguesRecord.Keep(ref Record.promoted, false);
        LeaguesRecord.Keep(ref Record.demoted, false);
    }

    /// <summary>Hands out what he has earned as one of the best in seasons that he didn't see end.</summary>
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
    }

    /// <summary>The prizes of the best players have been handed out.</summary>
    public void ClearMvps()
    {
        Mvps.Clear();
        LeaguesRecord.Keep(ref Record.seasonMvps, "");
    }

    internal void Take(Reply reply)
    {
        var (record, rewards) = (Record, reply.Part("season_rewards"));
        var season = rewards?.Whole("season") ?? 0;
        // without its number it could never be confirmed, and would be paid with each reply
        if (rewards is not null && season <= record.receivedSeason) return;
        if (rewards is not null)
        {
            record.receivedSeason = season;
            Handover.Note();
            record.seasonReward += rewards.Number("reward") ?? 0;
            record.earlierMvpDays += MyMvpDays ?? 0;
            record.promoted = rewards.Flag("promoted") ?? record.promoted;
            record.demoted = rewards.Flag("demoted") ?? record.demoted;
            record.lastRank = rewards.Whole("last_rank") ?? record.lastRank;
            record.lastTier = rewards.Whole("last_tier") ?? record.lastTier;
            record.Save();
        }
        if (reply.TryGetValue("mvp_ranks", out var mvps))
        {
            Mvps.Refill(reply.Listed("mvp_ranks"));
            LeaguesRecord.Keep(ref record.seasonMvps, Json.Serialize(mvps));
        }
        if (!reply.TryGetValue("season_ranks", out var ranks)) return;
        ClubRanking = [.. reply.Listed("season_ranks").Select(LeagueJson.Read<Guild>)];
        LeaguesRecord.Keep(ref record.seasonRanks, Json.Serialize(ranks));
        LeaguesManager.OnGuildStatusChanged(LeaguesManager.GuildStateChange.seasonRollover);
    }

    static IEnumerable<Reply> StoredList(string json) => (Json.Deserialize(json) as List<object?> ?? []).OfType<Reply>();
}
