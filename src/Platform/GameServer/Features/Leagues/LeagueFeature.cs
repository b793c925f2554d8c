using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>One share of the league on the server. Its routes are all answered in the same frame: see <see cref="Answer"/>.</summary>
public abstract class LeagueFeature : ServerFeature
{
    /// <summary>Where a club's, membership's, request's or event's id stands in a path.</summary>
    private protected const int IdPlace = 3;

    private protected long Seconds => (Now - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    /// <summary>For what lasts from now on.</summary>
    private protected long Beginning => (Server.Beginning - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    private protected int Today => LeagueRules.DayOf(Seconds);

    private protected Population People => Server.Feature<Population>();

    private protected LeagueClubs Clubs => Server.Feature<LeagueClubs>();

    private protected ClubScores Scores => Server.Feature<ClubScores>();

    private protected ClubTalk Talk => Server.Feature<ClubTalk>();

    private protected ClubJoining Joining => Server.Feature<ClubJoining>();

    private protected ClubEventRoutes Events => Server.Feature<ClubEventRoutes>();

    private protected LeagueMemberships Memberships => Server.Feature<LeagueMemberships>();

    private protected LeagueSeasons Seasons => Server.Feature<LeagueSeasons>();

    private protected void Add(RouteTable routes, string method, string path, Func<LeagueRequest, JsonObject> answer) =>
        routes.Add(method, "/api/league/" + path, request => Answer(request, answer));

    /// <summary>Brings the league up to the present, answers, and tells the player how he stands afterwards.</summary>
    JsonObject Answer(ServerRequest http, Func<LeagueRequest, JsonObject> answer)
    {
        var me = Memberships.Enrol(http.Player);
        Seasons.CatchUp();
        Server.Feature<ClubLife>().CatchUp(me);
        try
        {
            var reply = Database.Do(() =>
            {
                var request = new LeagueRequest(http, me, Clubs);
                Memberships.NoteVipLevel(request);
                return answer(request);
            });
            reply["success"] = true;
            Memberships.AddStanding(me, reply);
            return reply;
        }
        catch (LeagueRefusal refusal)
        {
            var reply = new JsonObject { ["success"] = false, ["errors"] = new JsonArray(refusal.Message) };
            if (refusal.Club is { } club) reply["guild"] = club;
            return reply;
        }
    }
}

/// <summary>A well-formed request that the league's rules don't allow. The game shows the reason to the player, but for the two that it knows.</summary>
sealed class LeagueRefusal(string reason, int? club = null) : Exception(reason)
{
    /// <summary>The club that the player's copy is wrong about.</summary>
    public int? Club => club;

    public static LeagueRefusal Forbidden() => new("Forbidden");
}

/// <summary>A request to the league. Who asks follows from the secret alone; an id that the request gives for him must be his.</summary>
sealed class LeagueRequest
{
    const int LongestId = 20;

    readonly LeagueClubs clubs;

    public LeagueRequest(ServerRequest http, int me, LeagueClubs clubs)
    {
        (Http, Me, this.clubs) = (http, me, clubs);
        if (http.Fields.ContainsKey("user_id")) http.MustBeFrom(http.Text("user_id", LongestId));
        if (http.Fields.ContainsKey("membership_id")) MustBe(Id("membership_id"));
    }

    public ServerRequest Http { get; }

    /// <summary>The member id of who asks.</summary>
    public int Me { get; }

    /// <summary>Null while he is in no club.</summary>
    public Seat? MySeat => clubs.SeatOf(Me);

    public int Id(string key) => Http.Whole(key, -1, int.MaxValue);

    public void MustBe(int member)
    {
        if (member != Me) throw LeagueRefusal.Forbidden();
    }

    /// <summary>His seat, which must be in this club and have at least this role.</summary>
    public Seat SeatIn(int club, ClubRole least = ClubRole.Member) =>
        MySeat is { } seat && seat.Club == club && seat.Role >= least ? seat : throw LeagueRefusal.Forbidden();
}
