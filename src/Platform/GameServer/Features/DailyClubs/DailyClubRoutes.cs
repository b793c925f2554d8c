using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Takes a player's points, tells him how the daily clubs stand today and stood yesterday, and lets him join another.</summary>
sealed class DailyClubRoutes : ServerFeature
{
    const int TopClubs = 10;

    DailyClubs Clubs => Server.Feature<DailyClubs>();

    Walls Walls => Server.Feature<Walls>();

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("PUT", "/api/clubs/*", Sync);
        routes.Add("GET", "/api/clubs/*", request => request.Fields.ContainsKey("club_id") ? Visit(request) : Standings(request));
        routes.Add("GET", "/api/clubs/*/wall_posts", request => OnWall(request, _ => { }));
        routes.Add("POST", "/api/clubs/*/wall_posts", request => OnWall(request, player =>
        {
            var (club, message) = (Clubs.ClubOf(player.Id), Server.Feature<Censor>().MessageIn(request, Walls.LongestPost));
            Walls.PostInGroup(WallOf(club), Clubs.SimulatedOf(club), player, message);
        }));
    }

    /// <summary>Below the ids of all members.</summary>
    static int WallOf(int club) => -1 - club;

    static string IdOf(int club) => club.ToString(CultureInfo.InvariantCulture);

    static JsonObject Turned(string why) => new() { ["success"] = false, ["errors"] = new JsonArray(why) };

    Member Asking(ServerRequest request, string id)
    {
        request.MustBeFrom(id);
        return Server.Feature<Population>().Of(request.Player);
    }

    JsonObject Sync(ServerRequest request)
    {
        var player = Asking(request, request.Path[2]);
        // the day that has ended counts for the club in which he spent it
        var bonuses = Server.Feature<DailyBonuses>().Of(player.Id);
        if (request.Fields.ContainsKey("join_club_id") && !Clubs.Join(player.Id, ClubIn(request, "join_club_id"))) return Turned("This club is full.");
        if (request.Fields.ContainsKey("contribution"))
            Clubs.Contribute(player.Id, request.Whole("contribution", 1, int.MaxValue), request.Fields.ContainsKey("known") ? request.Whole("known", 0, int.MaxValue) : int.MaxValue);

        var reply = Describe(Clubs.ClubOf(player.Id), player);
        reply["club_posts"] = new JsonArray([.. Posts(player).Reverse()]);
        (reply["rank_bonus"], reply["previous_rank_bonus"]) = (bonuses.Rank, bonuses.FormerRank);
        reply["reward_multiplier"] = Clubs.RewardMultiplier;
        reply["ranked_on"] = Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        reply["server_epoch"] = (long)(Now - DateTime.UnixEpoch).TotalSeconds;
        var own = reply["members"]!.AsArray().Single(member => (bool)member!["me"]!)!;
        (own["mvp_bonus"], own["previous_mvp_bonus"]) = (bonuses.Mvp, bonuses.FormerMvp);
        return reply;
    }

    JsonObject Visit(ServerRequest request) => Describe(ClubIn(request, "club_id"), Asking(request, request.Path[2]));

    JsonObject Standings(ServerRequest request)
    {
        var player = Asking(request, request.Path[2]);
        var (club, today, yesterday) = (Clubs.ClubOf(player.Id), Clubs.Table(Clubs.Today), Clubs.Table(Clubs.Today - 1));
        return new()
        {
            ["success"] = true,
            ["leaderboard_rank"] = DailyClubs.RankOf(club, today),
            ["previous_leaderboard_rank"] = DailyClubs.RankOf(club, yesterday),
            ["leaderboard_top"] = Rows(today.Take(TopClubs), "score"),
            ["previous_leaderboard_top"] = Rows(yesterday.Take(TopClubs), "previous_score"),
            ["leaderboard"] = Rows(today, "score"),
            ["previous_leaderboard"] = Rows(yesterday, "previous_score"),
        };

        static JsonArray Rows(IEnumerable<ClubDay> table, string score) =>
            [.. table.Select(day => new JsonObject { ["public_id"] = IdOf(day.Club), ["name"] = DailyClubs.NameOf(day.Club), [score] = day.Score })];
    }

    /// <summary>A club's wall is for its members.</summary>
    JsonObject OnWall(ServerRequest request, Action<Member> write)
    {
        var player = Asking(request, request.Text("user_id", 20));
        if (request.IdInPath(2) != Clubs.ClubOf(player.Id)) return Turned("You aren't in this club.");
        write(player);
        return new() { ["success"] = true, ["club_posts"] = new JsonArray([.. Posts(player)]) };
    }

    /// <summary>What the player may read on his club's wall, the newest first.</summary>
    IEnumerable<JsonNode> Posts(Member player)
    {
        var (club, graph, everybody) = (Clubs.ClubOf(player.Id), Server.Feature<SocialGraph>(), Server.Feature<Population>());
        return Walls.Of(WallOf(club), Clubs.SimulatedOf(club)).Where(post => graph.AreOnTerms(player.Id, post.Poster)).Select(post => new JsonObject
        {
            ["poster"] = SocialRoutes.IdFor(player, post.Poster),
            ["name"] = everybody.Find(post.Poster)?.Name,
            ["message"] = post.Message,
            ["timestamp"] = post.Timestamp,
        });
    }

    JsonObject Describe(int club, Member player)
    {
        var (members, today, yesterday) = (Clubs.MembersOf(club), Clubs.Table(Clubs.Today), Clubs.Table(Clubs.Today - 1));
        var (now, before) = (today.Single(day => day.Club == club), yesterday.Single(day => day.Club == club));
        return new()
        {
            ["success"] = true,
            ["public_id"] = IdOf(club),
            ["name"] = DailyClubs.NameOf(club),
            ["score"] = now.Score,
            ["previous_score"] = before.Score,
            ["leaderboard_rank"] = DailyClubs.RankOf(club, today),
            ["previous_leaderboard_rank"] = DailyClubs.RankOf(club, yesterday),
            ["vacancies"] = Math.Max(0, DailyClubs.Seats - members.Count),
            ["members_count"] = members.Count,
            ["members"] = new JsonArray([.. members.Select(Entry)]),
        };

        JsonObject Entry(Member member)
        {
            var entry = SocialRoutes.Describe(member, player);
            (entry["contribution"], entry["previous_contribution"]) = (now.Points.GetValueOrDefault(member.Id), before.Points.GetValueOrDefault(member.Id));
            if (member.Id == player.Id) entry["previous_rank"] = before.RankOf(player.Id);
            return entry;
        }
    }

    static int ClubIn(ServerRequest request, string key) => request.Whole(key, 0, DailyClubs.Count - 1);
}
