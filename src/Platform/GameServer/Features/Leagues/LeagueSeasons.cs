/*
 * Compares the stored season with the clock and, once the clock is ahead, closes the stored one.
 * CatchUp starts this; End then ranks the clubs as of the season's last second, settles their next
 * tiers, stores a result for each real member of a ranked club with players, and only then clears
 * the season and updates the clubs. A stored result waits in league_results until ConfirmResults
 * deletes it, and AddResult hands out one season at a time.
 */
using System.Text.Json.Nodes;
using static Brightwin.Platform.LeagueRules;

namespace Brightwin.Platform;

/// <summary>Opens the league when it is first asked for, and ends its seasons. Weeks in which nobody asks are not played.</summary>
sealed class LeagueSeasons : LeagueFeature
{
    /// <summary>The results come so long after the season's end.</summary>
    public const int SecondsOfCounting = 2 * Minute;

    /// <summary>The days of a higher VIP status that a club's best members get.</summary>
    static readonly IReadOnlyList<int> mvpDays = [3, 2, 1];

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE league_season (season INTEGER NOT NULL);
        CREATE TABLE league_results (member INTEGER NOT NULL, season INTEGER NOT NULL, result TEXT NOT NULL, PRIMARY KEY (member, season));
        """,
        "ALTER TABLE league_season ADD COLUMN last_ended INTEGER NOT NULL DEFAULT 0",
    ];

    protected internal override void MendTimes() => BringBack("league_season", "season", SeasonOf(Seconds));

    /// <summary>
    /// True for the first two minutes of each season, during which AddResult holds the results
    /// back.
    /// </summary>
    public bool IsRolling => Seconds < ResultsAt;

    /// <summary>When the results of the last season come out.</summary>
    long ResultsAt => StartOfSeason(SeasonOf(Seconds)) + SecondsOfCounting;

    public void CatchUp()
    {
        // The pattern below matches exactly one row, so an empty table means that the league has
        // yet to be founded. After several missed weeks End still runs once, for the stored
        // season, and the row then jumps to the present one.
        var present = SeasonOf(Seconds);
        if (Database.Read("SELECT season FROM league_season", row => row.GetInt32(0)) is not [var open])
        {
            Database.Run("INSERT INTO league_season (season) VALUES ($1)", present);
            SimulatedClubs.Found(Clubs, Server.Dice("league clubs"));
        }
        else if (open < present)
        {
            End(open);
            Database.Run("UPDATE league_season SET season = $1", present);
        }
    }

    /// <summary>Adds the oldest result that the player hasn't confirmed.</summary>
    public void AddResult(int member, JsonObject reply)
    {
        if (IsRolling) return;
        const string oldest = "SELECT season, result FROM league_results WHERE member = $1 ORDER BY season LIMIT 1";
        foreach (var (season, result) in Database.Read(oldest, row => (row.GetInt32(0), ServerDatabase.Json(row, 1)), member))
        {
            // A row without a readable result is deleted, as it would otherwise stay the oldest
            // and block those after it. Values are cloned because a JSON node can have only one
            // parent.
            if (result is null) ConfirmResults(member, season);
            foreach (var (key, value) in result ?? []) reply[key] = value!.DeepClone();
        }
    }

    /// <summary>
    /// Earlier seasons go too, not just the one named.
    /// </summary>
    public void ConfirmResults(int member, int upToSeason) => Database.Run("DELETE FROM league_results WHERE member = $1 AND season <= $2", member, upToSeason);

    /// <summary>
    /// The number shown to players can differ from the season played: if last_ended is 2900 and
    /// season 2890, the result gets 2901. The calendar sums keep using season.
    /// </summary>
    void End(int season)
    {
        // the game takes no result with a number that it has had, as after a clock that was ahead
        var number = Database.Read("UPDATE league_season SET last_ended = MAX(last_ended + 1, $1) RETURNING last_ended", row => row.GetInt32(0), season)[0];
        // One second later the time would already belong to the next season.
        var lastSecond = StartOfSeason(season + 1) - 1;
        Clubs.KeepTiersInSight();
        var tables = Enumerable.Range(TopTier, BottomTier).Select(tier => Scores.Table(tier, lastSecond)).ToList();
        var tiers = NextTiers(tables);
        var played = tables.SelectMany(table => table.Where(score => score.HasPlayer).Select(score => (table, score))).ToList();
        // KeepResults also grants the event rewards, so it must run before the events and the
        // season are cleared below.
        foreach (var (table, score) in played) KeepResults(number, score, table, tiers[score.Club.Id]);

        Events.ClearBefore(season);
        Clubs.ClearSeason();
        // Clubs with rank 0 are left as they are; NextTiers doesn't move them either. The reward
        // is reckoned from the tier just played, not from the new one.
        foreach (var score in tables.SelectMany(table => table).Where(score => score.Rank > 0))
        {
            var club = score.Club;
            Clubs.Keep(club with
            {
                Tier = tiers[club.Id],
                EventLevel = club.Level,
                TotalCoins = club.TotalCoins + SeasonReward(club.Tier, score.Rank),
                TotalPoints = club.TotalPoints + score.Points,
                Seasons = club.Seasons + 1,
            });
        }
        foreach (var (_, score) in played) Honour(score, tiers[score.Club.Id]);
        Memberships.OutdateAllCopies();
    }

    /// <summary>More clubs fall than rise, so the best simulated ones that stay fill the tier above.</summary>
    static Dictionary<int, int> NextTiers(List<List<ClubScore>> tables)
    {
        // A rise subtracts 1 because tier 1 is the top. The clamp below keeps a winner in tier 1
        // and a loser in tier 15 where they are.
        static int Move(int rank) => rank == 0 ? 0 : rank <= LastToRise ? -1 : rank >= FirstToFall ? 1 : 0;

        var tiers = tables.SelectMany(table => table).ToDictionary(score => score.Club.Id, score => Math.Clamp(score.Club.Tier + Move(score.Rank), TopTier, BottomTier));
        // With full, ranked tables, tier 1 loses 4 clubs and gains 2, so 2 places are free.
        // Filling them opens 2 in tier 2, and so on down, which is why the loop runs from the top.
        for (var tier = TopTier; tier < BottomTier; tier++)
        {
            var free = ClubsOfATable - tiers.Values.Count(next => next == tier);
            // The list starts at 0, so tables[tier] is the table of the tier below. The last test
            // leaves out clubs that already rise or fall.
            var below = tables[tier].Where(score => score is { Rank: > 0, HasPlayer: false } && tiers[score.Club.Id] == tier + 1);
            foreach (var score in below.Take(free).ToList()) tiers[score.Club.Id] = tier;
        }
        return tiers;
    }

    /// <summary>
    /// Takes the first three with points in the order of Members. The limit also keeps the place
    /// inside mvpDays in KeepResults.
    /// </summary>
    static IEnumerable<(Seat Seat, long Points)> Mvps(ClubScore score) => score.Members.Where(member => member.Points > 0).Take(mvpDays.Count);

    void KeepResults(int season, ClubScore score, List<ClubScore> table, int nextTier)
    {
        JsonObject DescribeMvp(Seat seat, int place)
        {
            var described = Memberships.Describe(seat.Member, score);
            (described["mvp"], described["mvp_rew"]) = (true, mvpDays[place]);
            return described;
        }

        var tier = score.Club.Tier;
        var result = new JsonObject
        {
            ["season_rewards"] = new JsonObject
            {
                ["season"] = season,
                ["reward"] = Text(SeasonReward(tier, score.Rank)),
                ["promoted"] = nextTier < tier,
                ["demoted"] = nextTier > tier,
                ["last_rank"] = score.Rank,
                ["last_tier"] = tier,
            },
            ["season_ranks"] = table.Where(one => one.Rank > 0).Select(ClubScores.Describe).ToJson(),
            ["mvp_ranks"] = Mvps(score).Select((member, place) => DescribeMvp(member.Seat, place)).ToJson(),
        }.ToJsonString();
        // All real members of the club get the same text; simulated ones get neither a row nor
        // event rewards.
        foreach (var (seat, _) in score.Members.Where(member => !member.Seat.IsSimulated))
        {
            Events.GrantRewards(seat.Member, score);
            Database.Run("INSERT INTO league_results (member, season, result) VALUES ($1, $2, $3)", seat.Member, season, result);
        }
    }

    /// <summary>A simulated leader makes the club's best player a co-leader.</summary>
    void Honour(ClubScore score, int nextTier)
    {
        var outlook = nextTier == score.Club.Tier ? "stays there" : $"now plays in {TierNames[nextTier - 1]}";
        var result = $"place {score.Rank} in {TierNames[score.Club.Tier - 1]}. The club {outlook}.";
        // While the results are still being counted, the note carries the time at which they come
        // out.
        Talk.Note(score.Club.Id, "Season over:", result, Math.Max(Seconds, ResultsAt));
        // Seats are read again, since those in the score were taken before the season was cleared.
        foreach (var (seat, _) in Mvps(score)) Clubs.Keep(Clubs.SeatOf(seat.Member)! with { IsMvp = true });
        var isLedBySimulated = score.Members.Any(member => member.Seat is { Role: ClubRole.Leader, IsSimulated: true });
        // Only the first of the best counts: if that one is simulated, or nobody has points, no
        // one is appointed.
        if (isLedBySimulated && Mvps(score).FirstOrDefault().Seat is { IsSimulated: false } best) Clubs.Appoint(Clubs.SeatOf(best.Member)!, ClubRole.CoLeader);
    }
}
