namespace Brightwin.Platform;

/// <summary>One daily club on one day.</summary>
/// <param name="Points">By member id.</param>
sealed record ClubDay(int Club, Dictionary<int, int> Points)
{
    public int Score => Points.Values.Sum();

    /// <summary>From 1; 0 for a member without points.</summary>
    public int RankOf(int member) => Points.GetValueOrDefault(member) is > 0 and var own ? 1 + Points.Values.Count(other => other > own) : 0;
}

/// <summary>A player's daily club, and his bonuses as running totals: up to yesterday, and up to the day before.</summary>
sealed record DailySeat(int Club, int Day, int RankBonus, int FormerRankBonus, int MvpBonus, int FormerMvpBonus);

/// <summary>The daily clubs: everybody is in one, and they are ranked anew at each midnight. Simulated members score all day long.</summary>
public sealed class DailyClubs : ServerFeature
{
    internal const int Count = 30, Seats = 20, MostPointsADay = 20_000;

    const int SimulatedOfAClub = 12, MostSimulatedPoints = 1500, MvpShare = 10;

    static readonly IReadOnlyList<int> rankRewards = [50_000, 25_000, 12_500, 7500, 5000, 2500, 2500, 2500, 2500, 2500];

    static readonly IReadOnlyList<string> qualities = ["Early", "Golden", "Midnight", "Lucky", "Velvet", "Roaring"], kinds = ["Owls", "Aces", "Comets", "Foxes", "Bells"];

    /// <summary>What every reward is multiplied by.</summary>
    public int RewardMultiplier { get; set; } = 1;

    internal int Today => DateOnly.FromDateTime(Now).DayNumber;

    List<Member> Simulated => field ??= Server.Feature<Population>().Some("daily clubs", Count * SimulatedOfAClub);

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE daily_seats (
            member INTEGER PRIMARY KEY, club INTEGER NOT NULL, day INTEGER NOT NULL, rank_bonus INTEGER NOT NULL, former_rank_bonus INTEGER NOT NULL,
            mvp_bonus INTEGER NOT NULL, former_mvp_bonus INTEGER NOT NULL);
        CREATE TABLE daily_points (day INTEGER NOT NULL, club INTEGER NOT NULL, member INTEGER NOT NULL, points INTEGER NOT NULL, PRIMARY KEY (day, club, member));
        """,
    ];

    internal static string NameOf(int club) => $"{qualities[club % qualities.Count]} {kinds[club / qualities.Count]}";

    internal List<Member> MembersOf(int club) =>
    [
        .. Simulated.Skip(club * SimulatedOfAClub).Take(SimulatedOfAClub),
        .. Server.Feature<Population>().FindAll(Database.Read("SELECT member FROM daily_seats WHERE club = $1", row => row.GetInt32(0), club)),
    ];

    /// <summary>All clubs, the best first.</summary>
    internal List<ClubDay> Table(int day) => [.. Enumerable.Range(0, Count).Select(club => Scored(club, day)).OrderByDescending(club => club.Score)];

    /// <summary>Seats a newcomer in the emptiest club, and adds yesterday's bonuses at the first call of a day.</summary>
    internal DailySeat SeatOf(int member)
    {
        var seat = Database.Read("SELECT club, day, rank_bonus, former_rank_bonus, mvp_bonus, former_mvp_bonus FROM daily_seats WHERE member = $1",
            row => new DailySeat(row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), row.GetInt32(3), row.GetInt32(4), row.GetInt32(5)), member).FirstOrDefault();
        if (seat is null) return Keep(member, new(Enumerable.Range(0, Count).MinBy(club => MembersOf(club).Count), Today, 0, 0, 0, 0));
        if (seat.Day >= Today) return seat;

        var table = Table(Today - 1);
        var place = table.FindIndex(club => club.Club == seat.Club);
        var (forRank, forMvp) = (rankRewards.ElementAtOrDefault(place), rankRewards.ElementAtOrDefault(table[place].RankOf(member) - 1) / MvpShare);
        return Keep(member, new(seat.Club, Today, seat.RankBonus + forRank, seat.RankBonus, seat.MvpBonus + forMvp, seat.MvpBonus));
    }

    /// <summary>False when the club is full. Points stay with the club that they were earned for.</summary>
    internal bool Join(int member, int club)
    {
        if (MembersOf(club).Count >= Seats) return false;
        Keep(member, SeatOf(member) with { Club = club });
        return true;
    }

    internal void Contribute(int member, int points)
    {
        var earned = Database.Read("SELECT points FROM daily_points WHERE day = $1 AND member = $2", row => row.GetInt32(0), Today, member).Sum();
        Database.Run("INSERT INTO daily_points VALUES ($1, $2, $3, $4) ON CONFLICT DO UPDATE SET points = points + $4",
            Today, SeatOf(member).Club, member, Math.Min(points, MostPointsADay - earned));
        Database.Run("DELETE FROM daily_points WHERE day < $1", Today - 1);
    }

    DailySeat Keep(int member, DailySeat seat)
    {
        Database.Run("INSERT OR REPLACE INTO daily_seats VALUES ($1, $2, $3, $4, $5, $6, $7)",
            member, seat.Club, seat.Day, seat.RankBonus, seat.FormerRankBonus, seat.MvpBonus, seat.FormerMvpBonus);
        return seat;
    }

    ClubDay Scored(int club, int day)
    {
        var dice = Server.Dice($"daily clubs/{club}/{day}");
        var played = day < Today ? 1 : Now.TimeOfDay.TotalDays;
        var points = Simulated.Skip(club * SimulatedOfAClub).Take(SimulatedOfAClub).ToDictionary(member => member.Id, _ => (int)(dice.Next(MostSimulatedPoints) * played));
        foreach (var (member, earned) in Database.Read("SELECT member, points FROM daily_points WHERE day = $1 AND club = $2", row => (row.GetInt32(0), row.GetInt32(1)), day, club))
            points[member] = earned;
        return new(club, points);
    }
}
