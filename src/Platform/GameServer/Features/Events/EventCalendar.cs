using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>One event of the calendar. It runs from its start to its end and is told of until it expires.</summary>
sealed record CalendarEvent(int Id, string Type, string Name, DateTime Start, DateTime End)
{
    public DateTime Expire { get; init; } = End;

    public string Machine { get; init; } = "";

    /// <summary>Players below this level don't hear of it.</summary>
    public int Level { get; init; }

    public JsonObject Data { get; init; } = [];
}

/// <summary>
/// What is on in any week, worked out from the week's number. Weeks begin on Monday, in UTC. Only the machine of a release event
/// is kept: the next version of the game may have more of them, and the players' progress belongs to that one.
/// </summary>
sealed class EventCalendar : ServerFeature
{
    public const string ReleaseType = "ReleaseEvent", ResultType = "ReleaseEventResult";

    const int DaysOfWeek = 7, IdsOfWeek = 10, WeekendLevel = 9, SpinQuotaLevel = 13;
    const int Tuesday = 1, Friday = 4, Sunday = 6;

    static readonly DateTime firstMonday = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    enum Kind { Release = 1, SpinQuota, Weekend, ClubMachines }

    /// <summary>The built-in machines that any player of the event's level may enter, in the catalogue's order.</summary>
    public List<string> OpenMachines => field ??=
    [
        .. Content.MachineOrder()
            .Except(Names("club_machines"))
            .Where(IsOpenToAll),
    ];

    protected internal override string[] Tables => ["CREATE TABLE release_machines (event INTEGER PRIMARY KEY, machine TEXT NOT NULL)"];

    ContentFolder Content => Server.Content ?? ContentFolder.Own;

    JsonNode Plan => field ??= JsonNode.Parse(File.ReadAllText(Content.File("data/calendar", ".json")!))!;

    /// <summary>The events that have begun and not expired.</summary>
    public IEnumerable<CalendarEvent> At(DateTime now)
    {
        var week = WeekOf(now);
        CalendarEvent[] all = [Release(week), SpinQuota(week), Weekend(week), ClubMachines(week)];
        return all.Where(one => one.Start <= now && now < one.Expire);
    }

    public CalendarEvent ReleaseAt(DateTime now) => Release(WeekOf(now));

    /// <summary>The release event of this id, if one has begun by now.</summary>
    public CalendarEvent? FindRelease(int id, DateTime now) =>
        id % IdsOfWeek == (int)Kind.Release && id / IdsOfWeek <= WeekOf(now) ? Release(id / IdsOfWeek) : null;

    public void HoldReleaseOn(string machine) => Keep(WeekOf(Now), machine);

    /// <summary>Earlier versions kept no machines, but each player's record names that of the latest event in which he took part.</summary>
    protected internal override void Seed() => Database.Run(
        """
        INSERT OR IGNORE INTO release_machines (event, machine)
        SELECT MAX(event), record ->> 'release_event_name' FROM release_progress JOIN players ON id = player
        WHERE json_valid(record) AND record ->> 'release_event_name' <> '' GROUP BY player
        """);

    static int WeekOf(DateTime time) => Math.Max((time - firstMonday).Days / DaysOfWeek, 0);

    static DateTime Day(int week, int day) => firstMonday.AddDays(week * DaysOfWeek + day);

    static int IdOf(int week, Kind kind) => week * IdsOfWeek + (int)kind;

    static string InTurn(List<string> all, int week) => all[week % all.Count];

    CalendarEvent Release(int week) => new(IdOf(week, Kind.Release), ReleaseType, "Release event", Day(week, 0), Day(week, Sunday))
    {
        Expire = Day(week, DaysOfWeek),
        Machine = KeptMachine(week) ?? Keep(week, InTurn(OpenMachines, week)),
    };

    /// <summary>The one that was told of, unless it can't be played any more.</summary>
    string? KeptMachine(int week) => Database
        .Read("SELECT machine FROM release_machines WHERE event = $1", row => row.GetString(0), IdOf(week, Kind.Release))
        .Find(OpenMachines.Contains);

    string Keep(int week, string machine)
    {
        Database.Run("INSERT OR REPLACE INTO release_machines (event, machine) VALUES ($1, $2)", IdOf(week, Kind.Release), machine);
        return machine;
    }

    CalendarEvent SpinQuota(int week)
    {
        var quota = Plan["spin_quota"]!;
        var buckets = new JsonObject { ["A"] = quota.DeepClone(), ["B"] = quota.DeepClone() };
        return new(IdOf(week, Kind.SpinQuota), "SpinQuota", "Spin Quota", Day(week, Tuesday), Day(week, Friday))
        {
            Level = SpinQuotaLevel,
            Data = new() { ["economy"] = new JsonObject { ["android"] = buckets } },
        };
    }

    CalendarEvent Weekend(int week) => new(IdOf(week, Kind.Weekend), "WeekendBenefit", "Weekend benefit", Day(week, Friday), Day(week, DaysOfWeek))
    {
        Level = WeekendLevel,
        Data = new() { ["benefit_perk"] = InTurn(Names("weekend_benefits"), week) },
    };

    CalendarEvent ClubMachines(int week)
    {
        var monday = Day(week, 0);
        var highlighted = InTurn(Names("club_machines"), week);
        return new(IdOf(week, Kind.ClubMachines), "LeagueExclusiveMachines", "Club machines", monday, Day(week, DaysOfWeek))
        {
            Data = new()
            {
                ["icon-enabled"] = true,
                ["days"] = DaysOfWeek,
                ["machines"] = Plan["club_machines"]!.DeepClone(),
                ["machines_highlight"] = new JsonObject { [highlighted] = monday.ToString("u", CultureInfo.InvariantCulture) },
            },
        };
    }

    List<string> Names(string key) => [.. Plan[key]!.AsArray().Select(name => (string)name!)];

    bool IsOpenToAll(string machine)
    {
        var path = "machines/" + machine;
        return Content.Find(path) is not null
            && Content.FieldOf(path, "downloadOnly") != "true"
            && Content.FieldOf(path, "adventureLock") != "true"
            && Content.FieldOf(path, "vipReqLevel") is null or "0"
            && Content.FieldOf(path, "machineType") != "AdsJackpot";
    }
}
