using System.Globalization;
using System.Text.Json.Nodes;
using static Brightwin.Platform.LeagueRules;

namespace Brightwin.Platform;

/// <summary>A club's daily events: what players win for them, those that are bought, and the rewards of their stages.</summary>
sealed class ClubEventRoutes : LeagueFeature
{
    const decimal LargestWin = 1_000_000_000;
    const int BestPlayers = 3;

    /// <summary>The least that a club has of an event that it has bought.</summary>
    const int LeastTime = 3 * Hour;

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE league_event_shares (
            club INTEGER NOT NULL REFERENCES league_clubs(id) ON DELETE CASCADE, day INTEGER NOT NULL, slot INTEGER NOT NULL, member INTEGER NOT NULL,
            coins TEXT NOT NULL, rewarded INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (club, day, slot, member));
        CREATE TABLE league_events_bought (club INTEGER NOT NULL REFERENCES league_clubs(id) ON DELETE CASCADE, day INTEGER NOT NULL);
        CREATE TABLE league_event_rewards (
            id INTEGER PRIMARY KEY AUTOINCREMENT, member INTEGER NOT NULL, machine TEXT NOT NULL, stage INTEGER NOT NULL, coins TEXT NOT NULL, at INTEGER NOT NULL);
        """,
    ];

    protected internal override void AddRoutes(RouteTable routes)
    {
        Add(routes, "GET", "events", request => List(request.Me));
        Add(routes, "POST", "events", Buy);
        Add(routes, "PUT", "events/*", Contribute);
    }

    /// <summary>What real players have won for a club's events in this season.</summary>
    public ILookup<(int Day, int Slot), (int Member, decimal Coins)> SharesOf(int club) => Database.Read(
        "SELECT day, slot, member, coins FROM league_event_shares WHERE club = $1",
        row => (Event: (row.GetInt32(0), row.GetInt32(1)), Share: (row.GetInt32(2), row.GetDecimal(3))), club).ToLookup(row => row.Event, row => row.Share);

    /// <summary>The day of each event that a club has bought in this season.</summary>
    public int[] BoughtBy(int club) => [.. Database.Read("SELECT day FROM league_events_bought WHERE club = $1", row => row.GetInt32(0), club)];

    /// <summary>A player gets each complete stage of the events that he has won something for.</summary>
    /// <param name="score">Of his club; null for the present one.</param>
    public void GrantRewards(int member, ClubScore? score = null)
    {
        if (Clubs.SeatOf(member) is not { } seat) return;
        score ??= Scores.Of(Clubs.Get(seat.Club), Seconds);
        var rewarded = Database.Read(
            "SELECT day, slot, rewarded FROM league_event_shares WHERE club = $1 AND member = $2",
            row => ((row.GetInt32(0), row.GetInt32(1)), row.GetInt32(2)), seat.Club, member).ToDictionary();
        foreach (var one in score.Events)
        {
            if (!rewarded.TryGetValue((one.Day, one.Slot), out var had) || had >= one.Stage) continue;
            for (var stage = had; stage < one.Stage; stage++)
            {
                Database.Run("INSERT INTO league_event_rewards (id, member, machine, stage, coins, at) VALUES ($1, $2, $3, $4, $5, $6)",
                    NextNumber("league_event_rewards"), member, MachineOf(seat.Club, one), stage + 1, StageAt(one.Level, stage).Coins, Math.Min(Seconds, StartOfDay(one.Day + 1) - 1));
            }
            Database.Run("UPDATE league_event_shares SET rewarded = $5 WHERE club = $1 AND day = $2 AND slot = $3 AND member = $4",
                seat.Club, one.Day, one.Slot, member, one.Stage);
        }
    }

    /// <summary>Adds the rewards that the player's game hasn't confirmed.</summary>
    public void AddRewards(int member, JsonObject reply)
    {
        GrantRewards(member);
        var rewards = Database.Read("SELECT id, machine, stage, coins, at FROM league_event_rewards WHERE member = $1 ORDER BY id", row => new JsonObject
        {
            ["id"] = row.GetInt32(0),
            ["machine"] = row.GetString(1),
            ["stage"] = row.GetInt32(2),
            ["coins_multiple"] = Text(row.GetDecimal(3)),
            ["date"] = row.GetInt64(4),
        }, member);
        if (rewards.Count > 0) reply["event_rewards"] = new JsonArray([.. rewards]);
    }

    public void ConfirmRewards(int member, int upToId) => Database.Run("DELETE FROM league_event_rewards WHERE member = $1 AND id <= $2", member, upToId);

    /// <summary>The season that ends keeps its events, those that were bought among them: a clock that was ahead may have ended it.</summary>
    public void ClearBefore(int season) =>
        Database.Run("DELETE FROM league_event_shares WHERE day < $1; DELETE FROM league_events_bought WHERE day < $1", FirstDayOf(season));

    static int IdOf(ClubEventState one) => one.Day * EventsOfADay + one.Slot;

    string MachineOf(int club, ClubEventState one)
    {
        var machines = Server.Feature<EventCalendar>().OpenMachines.ToArray();
        Server.Dice($"league events/{club}/{one.Day}").Shuffle(machines);
        return machines[one.Slot % machines.Length];
    }

    List<ClubEventState> TodaysOf(int club) => Scores.Of(Clubs.Get(club), Seconds).Events.FindAll(one => one.Day == Today);

    /// <summary>What was complete when a member came pays him nothing, or he could go from club to club and collect it.</summary>
    int StagesBefore(Seat seat, ClubEventState one) =>
        DayOf(seat.Since) < one.Day ? 0 : Scores.Of(Clubs.Get(seat.Club), seat.Since).Events.Find(then => IdOf(then) == IdOf(one))!.Stage;

    JsonObject Describe(int club, ClubEventState one) => new()
    {
        ["id"] = IdOf(one),
        ["current"] = true,
        ["machine"] = MachineOf(club, one),
        ["paid"] = one.Slot >= FreeEvents,
        ["level"] = one.Level,
        ["coins"] = Text(Math.Min(one.Coins, StageAt(one.Level, Stages - 1).Requirement)),
        ["stage"] = one.Stage,
        ["mvps"] = new JsonObject(one.Shares.Where(share => share.Value > 0).OrderByDescending(share => share.Value).Take(BestPlayers).Select(DescribeShare)),
    };

    KeyValuePair<string, JsonNode?> DescribeShare(KeyValuePair<int, decimal> share)
    {
        var looks = People.Find(share.Key)!;
        return new(share.Key.ToString(CultureInfo.InvariantCulture), new JsonObject
        {
            ["name"] = looks.Name,
            ["avatar"] = looks.Avatar,
            ["fbid"] = looks.UsesNetworkPicture ? looks.NetworkId : "",
            ["coins"] = Text(share.Value),
        });
    }

    JsonObject List(int member) => Memberships.WithRewards(member, new()
    {
        ["events"] = Clubs.SeatOf(member) is { } seat ? TodaysOf(seat.Club).Select(one => Describe(seat.Club, one)).ToJson() : [],
        ["active"] = EventsOfADay,
    });

    /// <summary>
    /// An event that finds the day full begins on the next that has room, and the reply says so. It also takes a place on the next
    /// day where that is near, and on the one that it is once a clock that is behind has been put right.
    /// </summary>
    JsonObject Buy(LeagueRequest request)
    {
        if (!Memberships.IsNewPurchase(request)) return List(request.Me);
        var seat = request.MySeat ?? throw LeagueRefusal.Forbidden();
        var bought = BoughtBy(seat.Club);
        int NextWithRoom(int day) => FreeEvents + bought.Count(day) < EventsOfADay ? day : NextWithRoom(day + 1);
        var days = new[] { Today, DayOf(Seconds + LeastTime), DayOf(Beginning + LeastTime) }.Select(NextWithRoom).Distinct().ToList();
        foreach (var day in days) Database.Run("INSERT INTO league_events_bought (club, day) VALUES ($1, $2)", seat.Club, day);
        Talk.Note(seat.Club, seat.Member, "added an event.");
        var reply = List(request.Me);
        reply["begins_later"] = days[0] > Today;
        return reply;
    }

    /// <summary>A win for yesterday's event counts nothing, and is answered with today's.</summary>
    JsonObject Contribute(LeagueRequest request)
    {
        var (id, coins) = (request.Http.IdInPath(IdPlace), request.Http.Amount("coins", LargestWin));
        var seat = request.MySeat ?? throw LeagueRefusal.Forbidden();
        if (TodaysOf(seat.Club).Find(one => IdOf(one) == id) is not { } before) return List(seat.Member);

        if (before.Stage < Stages && coins > 0 && Memberships.IsNewShare(request))
        {
            Database.Run(
                """
                INSERT INTO league_event_shares (club, day, slot, member, coins, rewarded) VALUES ($1, $2, $3, $4, $5, $6)
                ON CONFLICT DO UPDATE SET coins = $5
                """,
                seat.Club, before.Day, before.Slot, seat.Member, before.Shares.GetValueOrDefault(seat.Member) + coins, StagesBefore(seat, before));
        }
        var reply = new JsonObject { ["event"] = Describe(seat.Club, TodaysOf(seat.Club)[before.Slot]) };
        AddRewards(seat.Member, reply);
        return reply;
    }
}
