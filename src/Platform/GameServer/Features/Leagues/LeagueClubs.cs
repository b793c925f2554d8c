using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Brightwin.Platform;

enum ClubRole { Member, CoLeader, Leader }

/// <summary>What a club's leaders can change.</summary>
sealed record ClubCard(string Name, string Motto, int Avatar, bool IsPrivate, int VipNeeded);

/// <summary>A club of the league.</summary>
/// <param name="Coins">All that its members have contributed.</param>
/// <param name="EventLevel">Its level when the season began, which holds for the season's events.</param>
sealed record LeagueClub(int Id, ClubCard Card, int Tier, decimal Coins, int EventLevel, decimal TotalCoins, long TotalPoints, int Seasons)
{
    /// <summary>What players read: a club's new tier is known when the results of the last season are out.</summary>
    public int ShownTier { get; init; } = Tier;

    public int Level => LeagueRules.LevelWith(Coins);

    public int Places => LeagueRules.MembersAt(Level);
}

/// <summary>A member's time in a club. It is kept to the end of the season in which he left, for his points stay with the club.</summary>
/// <param name="Points">What a real player has earned in this season.</param>
sealed record Seat(long Id, int Club, int Member, ClubRole Role, long Since, long? Until, decimal Points, decimal Coins, bool IsMvp)
{
    public bool IsSimulated => Member >= Population.FirstSimulatedId;

    public bool IsTaken => Until is null;
}

/// <summary>The clubs of the league, and who sits in them.</summary>
public sealed class LeagueClubs : LeagueFeature
{
    const string ClubColumns = "id, name, motto, avatar, private, vip, tier, coins, event_level, total_coins, total_points, seasons, last_tier";
    const string SeatColumns = "id, club, member, role, since, until, points, coins, mvp";

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE league_clubs (
            id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL, motto TEXT NOT NULL, avatar INTEGER NOT NULL, private INTEGER NOT NULL,
            vip INTEGER NOT NULL, tier INTEGER NOT NULL, coins TEXT NOT NULL, event_level INTEGER NOT NULL, total_coins TEXT NOT NULL,
            total_points INTEGER NOT NULL, seasons INTEGER NOT NULL);
        CREATE TABLE league_seats (
            id INTEGER PRIMARY KEY, club INTEGER NOT NULL REFERENCES league_clubs(id) ON DELETE CASCADE, member INTEGER NOT NULL,
            role INTEGER NOT NULL, since INTEGER NOT NULL, until INTEGER, points TEXT NOT NULL DEFAULT '0', coins TEXT NOT NULL,
            mvp INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX league_seats_by_club ON league_seats (club);
        CREATE UNIQUE INDEX league_seats_taken ON league_seats (member) WHERE until IS NULL;
        """,
        "ALTER TABLE league_clubs ADD COLUMN last_tier INTEGER",
    ];

    protected internal override void MendTimes()
    {
        BringBack("league_seats", "since", Seconds);
        BringBack("league_seats", "until", Seconds);
    }

    /// <summary>The others in a member's club; none when he is in no club.</summary>
    public List<Member> MatesOf(int member) =>
        SeatOf(member) is { } seat ? [.. MembersOf(seat.Club).Where(mate => mate.Member != member).Select(mate => People.Find(mate.Member)!)] : [];

    protected internal override void AddToProfile(Member member, JsonObject profile)
    {
        // a real player's profile is asked for long before the league opens for him
        if (member.IsSimulated) Seasons.CatchUp();
        profile["guild_id"] = SeatOf(member.Id)?.Club ?? -1;
        profile["llp"] = (int)Math.Min(Memberships.LifetimePointsOf(member), int.MaxValue);
    }

    internal LeagueClub? Find(int id) => Where("id = $1", id).FirstOrDefault();

    internal LeagueClub Get(int id) => Find(id) ?? throw new LeagueRefusal("This club no longer exists.");

    internal List<LeagueClub> InTier(int tier) => Where("tier = $1", tier);

    internal List<LeagueClub> All() => Where("id > $1", 0);

    internal Seat? SeatOf(int member) => Seats("member = $1 AND until IS NULL", member).FirstOrDefault();

    /// <summary>The oldest first, also those who have left in this season.</summary>
    internal List<Seat> SeatsOf(int club) => Seats("club = $1", club);

    internal List<Seat> MembersOf(int club) => Seats("club = $1 AND until IS NULL", club);

    internal bool HasRoom(LeagueClub club) => MembersOf(club.Id).Count < club.Places;

    /// <summary>The club gets an id of its own.</summary>
    internal int Found(LeagueClub club)
    {
        var card = club.Card;
        return Database.Read(
            """
            INSERT INTO league_clubs (name, motto, avatar, private, vip, tier, coins, event_level, total_coins, total_points, seasons)
            VALUES ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10, $11) RETURNING id
            """,
            row => row.GetInt32(0),
            card.Name, card.Motto, card.Avatar, card.IsPrivate, card.VipNeeded, club.Tier, club.Coins, club.EventLevel, club.TotalCoins, club.TotalPoints,
            club.Seasons)[0];
    }

    internal void Keep(LeagueClub club) => Database.Run(
        """
        UPDATE league_clubs SET name = $2, motto = $3, avatar = $4, private = $5, vip = $6, tier = $7, coins = $8, event_level = $9,
            total_coins = $10, total_points = $11, seasons = $12 WHERE id = $1
        """,
        club.Id, club.Card.Name, club.Card.Motto, club.Card.Avatar, club.Card.IsPrivate, club.Card.VipNeeded, club.Tier, club.Coins, club.EventLevel,
        club.TotalCoins, club.TotalPoints, club.Seasons);

    internal void Keep(Seat seat) => Database.Run(
        "UPDATE league_seats SET role = $2, until = $3, points = $4, coins = $5, mvp = $6 WHERE id = $1",
        seat.Id, (int)seat.Role, seat.Until, seat.Points, seat.Coins, seat.IsMvp);

    internal void AddSeat(int club, int member, ClubRole role, long since, decimal coins = 0) =>
        Database.Run("INSERT INTO league_seats (club, member, role, since, coins) VALUES ($1, $2, $3, $4, $5)", club, member, (int)role, since, coins);

    /// <summary>A leader is followed by the highest who has been there longest; the last one closes the club.</summary>
    internal void Vacate(Seat seat, string why)
    {
        if (!seat.IsSimulated) Events.GrantRewards(seat.Member);
        Keep(seat with { Until = Seconds });
        Talk.Note(seat.Club, seat.Member, why);
        var next = MembersOf(seat.Club).MaxBy(other => other.Role);
        if (next is null) Database.Run("DELETE FROM league_clubs WHERE id = $1", seat.Club);
        else if (seat.Role == ClubRole.Leader) Appoint(next, ClubRole.Leader);
    }

    internal void Appoint(Seat seat, ClubRole role)
    {
        if (seat.Role == role) return;
        Keep(seat with { Role = role });
        Talk.Note(seat.Club, seat.Member, role switch
        {
            ClubRole.Leader => "is now the leader.",
            ClubRole.CoLeader => "is now a co-leader.",
            _ => "is no longer a co-leader.",
        });
    }

    /// <summary>Adds a member's contribution to his club's coins.</summary>
    internal void Support(Seat seat, decimal coins)
    {
        var before = Get(seat.Club);
        var after = before with { Coins = before.Coins + coins };
        Keep(after);
        Keep(seat with { Coins = seat.Coins + coins });
        Talk.Note(seat.Club, seat.Member, after.Level > before.Level ? $"raised the club to level {after.Level}!" : "contributed credits.");
    }

    /// <summary>Before the clubs are moved.</summary>
    internal void KeepTiersInSight() => Database.Run("UPDATE league_clubs SET last_tier = tier");

    internal void ClearSeason()
    {
        Database.Run("DELETE FROM league_seats WHERE until IS NOT NULL");
        Database.Run("UPDATE league_seats SET points = '0', mvp = 0");
    }

    List<LeagueClub> Where(string condition, int value) => Database.Read($"SELECT {ClubColumns} FROM league_clubs WHERE {condition} ORDER BY id", ReadClub, value);

    List<Seat> Seats(string condition, int value) => Database.Read($"SELECT {SeatColumns} FROM league_seats WHERE {condition} ORDER BY id", ReadSeat, value);

    LeagueClub ReadClub(SqliteDataReader row)
    {
        var club = new LeagueClub(
            row.GetInt32(0), new(row.GetString(1), row.GetString(2), row.GetInt32(3), row.GetBoolean(4), row.GetInt32(5)),
            row.GetInt32(6), row.GetDecimal(7), row.GetInt32(8), row.GetDecimal(9), row.GetInt64(10), row.GetInt32(11));
        return Seasons.IsRolling && !row.IsDBNull(12) ? club with { ShownTier = row.GetInt32(12) } : club;
    }

    static Seat ReadSeat(SqliteDataReader row) => new(
        row.GetInt64(0), row.GetInt32(1), row.GetInt32(2), (ClubRole)row.GetInt32(3), row.GetInt64(4), row.IsDBNull(5) ? null : row.GetInt64(5),
        row.GetDecimal(6), row.GetDecimal(7), row.GetBoolean(8));
}
