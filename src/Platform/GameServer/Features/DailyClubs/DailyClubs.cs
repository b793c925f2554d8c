using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>One daily club on one day.</summary>
/// <param name="Points">By member id.</param>
sealed record ClubDay(int Club, Dictionary<int, int> Points)
{
    public int Score => Points.Values.Sum();

    /// <summary>From 1; 0 for a member without points.</summary>
    public int RankOf(int member) => Points.GetValueOrDefault(member) is > 0 and var own ? 1 + Points.Values.Count(other => other > own) : 0;
}

/// <summary>The daily clubs: everybody is in one, and they are ranked anew at each midnight. Simulated members score all day long.</summary>
public sealed class DailyClubs : ServerFeature
{
    const int Count = 30, SimulatedOfAClub = 12, Places = 20, MostPointsADay = 20_000, MostSimulatedPoints = 1500;

    static readonly IReadOnlyList<string> qualities = ["Early", "Golden", "Midnight", "Lucky", "Velvet", "Roaring"], kinds = ["Owls", "Aces", "Comets", "Foxes", "Bells"];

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
        """
        CREATE TABLE daily_members (member INTEGER PRIMARY KEY, club INTEGER NOT NULL);
        INSERT INTO daily_members SELECT member, club FROM daily_seats;
        DROP TABLE daily_seats;
        """,
        "ALTER TABLE daily_members ADD COLUMN parcel TEXT NOT NULL DEFAULT ''",
    ];

    /// <summary>Points of a day to come are set aside, or he would begin it with them. They are his again if it comes before he has earned others.</summary>
    protected internal override void MendTimes() =>
        Database.Run("UPDATE OR REPLACE daily_points SET day = -day WHERE day > $1; UPDATE OR IGNORE daily_points SET day = -day WHERE -day BETWEEN $1 - 1 AND $1", Today);

    internal static string NameOf(int club) => $"{qualities[club % qualities.Count]} {kinds[club / qualities.Count]}";

    /// <summary>The name under which the game asks for a club.</summary>
    internal static string PublicIdOf(int club) => (club + 1).ToString(CultureInfo.InvariantCulture);

    /// <summary>The club that a field of the request names.</summary>
    internal static int ClubIn(ServerRequest request, string key) => request.Whole(key, 1, Count) - 1;

    internal List<Member> SimulatedOf(int club) => [.. Simulated.Skip(club * SimulatedOfAClub).Take(SimulatedOfAClub)];

    internal int VacanciesOf(int club) => Math.Max(Places - MembersOf(club).Count, 0);

    internal List<Member> MembersOf(int club) =>
    [
        .. SimulatedOf(club),
        .. Server.Feature<Population>().FindAll(Database.Read("SELECT member FROM daily_members WHERE club = $1", row => row.GetInt32(0), club)),
    ];

    /// <summary>All clubs, the best first.</summary>
    internal List<ClubDay> Table(int day) => [.. Enumerable.Range(0, Count).Select(club => Scored(club, day)).OrderByDescending(club => club.Score)];

    /// <summary>Seats a newcomer in the emptiest club.</summary>
    internal int ClubOf(int member)
    {
        if (KnownClubOf(member) is { } known) return known;
        var emptiest = Enumerable.Range(0, Count).MinBy(club => MembersOf(club).Count);
        Database.Run("INSERT INTO daily_members (member, club) VALUES ($1, $2)", member, emptiest);
        return emptiest;
    }

    /// <summary>False when the club is full. What he has earned today stays with the club that he leaves.</summary>
    internal bool Join(int member, int club)
    {
        if (ClubOf(member) == club) return true;
        return VacanciesOf(club) > 0 && Database.Run("UPDATE daily_members SET club = $2 WHERE member = $1", member, club) > 0;
    }

    /// <summary>How his club and he in it stood yesterday; nothing for one without a club.</summary>
    internal void AddStanding(Member member, JsonObject membership)
    {
        if (KnownClubOf(member.Id) is not { } club) return;
        var yesterday = Table(Today - 1);
        var place = yesterday.FindIndex(day => day.Club == club);
        (membership["club_name"], membership["club_public_id"]) = (NameOf(club), PublicIdOf(club));
        (membership["club_previous_rank"], membership["member_previous_rank"]) = (place + 1, yesterday[place].RankOf(member.Id));
    }

    /// <param name="parcel">The game's name for these points: when it has missed the answer it sends them again. Without one they always count.</param>
    internal void Contribute(int member, int points, string parcel)
    {
        var club = ClubOf(member);
        if (parcel != "" && Database.Run("UPDATE daily_members SET parcel = $2 WHERE member = $1 AND parcel <> $2", member, parcel) == 0) return;
        var earned = Database.Read("SELECT points FROM daily_points WHERE day = $1 AND member = $2", row => row.GetInt32(0), Today, member).Sum();
        Database.Run("INSERT INTO daily_points (day, club, member, points) VALUES ($1, $2, $3, $4) ON CONFLICT DO UPDATE SET points = points + $4",
            Today, club, member, Math.Min(points, MostPointsADay - earned));
        Database.Run("DELETE FROM daily_points WHERE day < $1", Today - 1);
    }

    int? KnownClubOf(int member)
    {
        var simulated = Simulated.FindIndex(one => one.Id == member);
        if (simulated >= 0) return simulated / SimulatedOfAClub;
        return Database.Read("SELECT club FROM daily_members WHERE member = $1", row => (int?)row.GetInt32(0), member).FirstOrDefault();
    }

    internal ClubDay Scored(int club, int day)
    {
        var dice = Server.Dice($"daily clubs/{club}/{day}");
        var played = day < Today ? 1 : Now.TimeOfDay.TotalDays;
        var points = SimulatedOf(club).ToDictionary(member => member.Id, _ => (int)(dice.Next(MostSimulatedPoints) * played));
        foreach (var (member, earned) in Database.Read("SELECT member, points FROM daily_points WHERE day = $1 AND club = $2", row => (row.GetInt32(0), row.GetInt32(1)), day, club))
            points[member] = earned;
        return new(club, points);
    }
}
