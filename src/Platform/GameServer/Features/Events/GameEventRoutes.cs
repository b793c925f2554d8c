/*
 * Serves the game's event feed and takes a player's reports on a release event. EventCalendar
 * decides what is on and finds events by id, while ReleaseStandings stores progress and ranks it;
 * nothing but the FollowsCalendar switch is held here. Feed lists events, Open hands out the
 * current release event, and Update sorts a PUT into restart, receipt or progress. All replies
 * that describe an event are built by RecordOf.
 */
using System.Net;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Tells the game what the calendar has on, and takes the player's progress in the release event.</summary>
public sealed class GameEventRoutes : ServerFeature
{
    const int ProtocolVersion = 5, LongestName = 100, LongestId = 20;
    const decimal MostWinnings = 1e24m;

    /// <summary>While it is off nothing is on, whatever the day.</summary>
    public bool FollowsCalendar { get; set; } = true;

    EventCalendar Calendar => Server.Feature<EventCalendar>();

    ReleaseStandings Standings => Server.Feature<ReleaseStandings>();

    /// <summary>For scripts: this week's release event is on that machine, whatever else the catalogue has.</summary>
    public void HoldReleaseOn(string machine) => Calendar.HoldReleaseOn(machine);

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/game_events", Feed);
        routes.Add("POST", "/api/game_events", Open);
        routes.Add("PUT", "/api/game_events/*", Update);
    }

    static long Seconds(DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    /// <summary>
    /// Both bounds are the same, so no version but 5 gets through.
    /// </summary>
    static void CheckVersion(ServerRequest request) => request.Whole("v", ProtocolVersion, ProtocolVersion);

    JsonObject Feed(ServerRequest request)
    {
        CheckVersion(request);
        var (player, now) = (request.Player, Now);
        // The level counts for calendar events only; a prize still owed is told of at any level.
        // With the calendar off, late results are left out as well.
        var events = FollowsCalendar ? Calendar.At(now).Where(one => player.Level >= one.Level).Concat(LateResults(player)) : [];
        return new()
        {
            ["success"] = true,
            ["srv_time"] = Seconds(now),
            ["game_events"] = new JsonArray([.. events.Select(one => RecordOf(one, player, now))]),
        };
    }

    /// <summary>A prize waits for a player who has missed the day of the results.</summary>
    IEnumerable<CalendarEvent> LateResults(ServerPlayer player) =>
        Standings.Uncollected(player).Select(release => release with { Type = EventCalendar.ResultType, Expire = Now.AddDays(1) });

    /// <summary>The calendar alone opens events: a client gets the one that runs on its machine, or none.</summary>
    JsonObject Open(ServerRequest request)
    {
        CheckVersion(request);
        request.MustBeFrom(request.Text("user_id", LongestId));
        if (request.Text("event_name", LongestName) != EventCalendar.ReleaseType) throw new Refusal("Only a release event can be asked for.");
        var release = Calendar.ReleaseAt(Now);
        // ReleaseAt gives the week's event up to Monday, so this also holds on Sunday, when the
        // event has ended but not expired.
        var isOn = request.Text("machineName", LongestName) == release.Machine && FollowsCalendar;
        return isOn ? Answer(release, request.Player) : new() { ["success"] = false };
    }

    JsonObject Update(ServerRequest request)
    {
        CheckVersion(request);
        request.MustBeFrom(request.Text("user_id", LongestId));
        // Restart has to come before the lookup, because it answers an id that is no release event
        // with success, where the lookup refuses with 404. FindRelease also finds past events,
        // which a late receipt needs.
        if (request.Flag("reset")) return Restart(request.IdInPath(2), request.Player);
        var release = Calendar.FindRelease(request.IdInPath(2), Now) ?? throw new Refusal(HttpStatusCode.NotFound, "There is no such event.");
        return request.Flag("reward_collected") ? TakeReceipt(release, request.Player) : TakeProgress(release, request);
    }

    /// <summary>Only release events keep any progress here.</summary>
    JsonObject Restart(int id, ServerPlayer player)
    {
        Server.MustServeStaff();
        if (Calendar.FindRelease(id, Now) is not { } release) return new() { ["success"] = true };
        // Level 0 takes the player out of the ranking. After the event's end Report writes
        // nothing, and the answer shows the standings unchanged.
        Standings.Report(release, player, level: 0, winnings: 0);
        return Answer(release, player);
    }

    JsonObject TakeReceipt(CalendarEvent release, ServerPlayer player)
    {
        // Ranks can still change until the end, so no prize is final before it. A second receipt
        // just sets the same mark again.
        if (Now < release.End) throw new Refusal("The event has not ended.");
        Standings.Settle(release, player);
        return new() { ["success"] = true };
    }

    JsonObject TakeProgress(CalendarEvent release, ServerRequest request)
    {
        var level = request.Whole("myFortuneLevel", 0, ReleaseStandings.TopLevel);
        var winnings = request.Amount("myTotalWinnings", MostWinnings);
        // Between End and Expire a report is answered with the final standings but not stored, as
        // Report ignores it; from Expire on it fails.
        if (Now >= release.Expire) return new() { ["success"] = false };

        Standings.Report(release, request.Player, level, winnings);
        return Answer(release, request.Player);
    }

    JsonObject Answer(CalendarEvent one, ServerPlayer player)
    {
        var reply = RecordOf(one, player, Now);
        reply["success"] = true;
        return reply;
    }

    /// <summary>
    /// Times are seconds from now, so an event that began 90 seconds ago has a start of -90. Both
    /// moments are cut to whole seconds before the subtraction, so srv_time plus start gives the
    /// exact second of the start. The data goes out as a text holding JSON, not as a nested object.
    /// </summary>
    JsonObject RecordOf(CalendarEvent one, ServerPlayer player, DateTime now) => new()
    {
        ["id"] = one.Id,
        ["type"] = one.Type,
        ["name"] = one.Name,
        ["timestamp"] = one.Id,
        ["start"] = Seconds(one.Start) - Seconds(now),
        ["end"] = Seconds(one.End) - Seconds(now),
        ["expire"] = Seconds(one.Expire) - Seconds(now),
        ["enable"] = true,
        ["machine"] = one.Machine,
        ["data"] = (one.Type is EventCalendar.ReleaseType or EventCalendar.ResultType ? Standings.For(one, player) : one.Data).ToJsonString(),
    };
}
