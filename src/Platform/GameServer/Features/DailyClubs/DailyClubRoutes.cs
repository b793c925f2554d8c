using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The daily clubs' scores, leaderboards and walls. A club's public id is its number.</summary>
sealed class DailyClubRoutes : ServerFeature
{
    const int TopPlaces = 10, LongestPost = 150, MostPosts = 50;

    DailyClubs Clubs => Server.Feature<DailyClubs>();

    Population Everybody => Server.Feature<Population>();

    int Seconds => (int)(Now - DateTime.UnixEpoch).TotalSeconds;

    protected internal override string[] Tables =>
        ["CREATE TABLE daily_posts (id INTEGER PRIMARY KEY, club INTEGER NOT NULL, poster INTEGER NOT NULL, time INTEGER NOT NULL, message TEXT NOT NULL);"];

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("PUT", "/api/clubs/*", Sync);
        routes.Add("GET", "/api/clubs/*", Look);
        routes.Add("GET", "/api/clubs/*/wall_posts", Wall);
        routes.Add("POST", "/api/clubs/*/wall_posts", Wall);
    }

    JsonObject Sync(ServerRequest request)
    {
        request.MustBeFrom(request.Path[2]);
        var player = Everybody.Of(request.Player);
        if (request.Fields.ContainsKey("join_club_id") && !Clubs.Join(player.Id, request.Whole("join_club_id", 0, DailyClubs.Count - 1))) return Refused("This club is full.");
        if (request.Fields.ContainsKey("contribution")) Clubs.Contribute(player.Id, request.Whole("contribution", 1, int.MaxValue));

        var seat = Clubs.SeatOf(player.Id);
        var reply = Describe(seat.Club, player);
        reply["club_posts"] = new JsonArray([.. Enumerable.Reverse(Posts(seat.Club, player))]);
        reply["rank_bonus"] = Credits(seat.RankBonus);
        reply["previous_rank_bonus"] = Credits(seat.FormerRankBonus);
        reply["reward_multiplier"] = Clubs.RewardMultiplier;
        reply["ranked_on"] = Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        reply["server_epoch"] = Seconds;
        return reply;
    }

    /// <summary>Another club, or the leaderboards.</summary>
    JsonObject Look(ServerRequest request)
    {
        request.MustBeFrom(request.Path[2]);
        var player = Everybody.Of(request.Player);
        if (request.Fields.ContainsKey("club_id")) return Describe(request.Whole("club_id", 0, DailyClubs.Count - 1), player);

        var own = Clubs.SeatOf(player.Id).Club;
        var reply = new JsonObject { ["success"] = true };
        foreach (var (when, table) in new[] { ("", Clubs.Table(Clubs.Today)), ("previous_", Clubs.Table(Clubs.Today - 1)) })
        {
            reply[when + "leaderboard_rank"] = 1 + table.FindIndex(day => day.Club == own);
            reply[when + "leaderboard_top"] = Rows(table.Take(TopPlaces), when);
            reply[when + "leaderboard"] = Rows(table, when);
        }
        return reply;

        static JsonArray Rows(IEnumerable<ClubDay> table, string when) =>
            [.. table.Select(day => new JsonObject { ["public_id"] = $"{day.Club}", ["name"] = DailyClubs.NameOf(day.Club), [when + "score"] = day.Score })];
    }

    JsonObject Wall(ServerRequest request)
    {
        request.MustBeFrom(request.Text("user_id", 20));
        var (player, club) = (Everybody.Of(request.Player), request.IdInPath(2));
        if (Clubs.SeatOf(player.Id).Club != club) return Refused("Only members get to a club's wall.");
        if (request.Method == "POST")
        {
            Database.Run("INSERT INTO daily_posts (club, poster, time, message) VALUES ($1, $2, $3, $4)",
                club, player.Id, Seconds, Server.Feature<Censor>().MessageIn(request, LongestPost));
            Database.Run("DELETE FROM daily_posts WHERE club = $1 AND id NOT IN (SELECT id FROM daily_posts WHERE club = $1 ORDER BY id DESC LIMIT $2)", club, MostPosts);
        }
        return new() { ["success"] = true, ["club_posts"] = new JsonArray([.. Posts(club, player)]) };
    }

    JsonObject Describe(int club, Member player)
    {
        var (today, yesterday, members) = (Clubs.Table(Clubs.Today), Clubs.Table(Clubs.Today - 1), Clubs.MembersOf(club));
        var (now, before) = (today.Single(day => day.Club == club), yesterday.Single(day => day.Club == club));
        return new()
        {
            ["success"] = true,
            ["name"] = DailyClubs.NameOf(club),
            ["public_id"] = $"{club}",
            ["score"] = now.Score,
            ["previous_score"] = before.Score,
            ["leaderboard_rank"] = 1 + today.IndexOf(now),
            ["previous_leaderboard_rank"] = 1 + yesterday.IndexOf(before),
            ["vacancies"] = Math.Max(DailyClubs.Seats - members.Count, 0),
            ["members_count"] = members.Count,
            ["members"] = new JsonArray([.. members.Select(Entry)]),
        };

        JsonObject Entry(Member member)
        {
            var entry = SocialRoutes.Describe(member, player);
            (entry["contribution"], entry["previous_contribution"]) = (now.Points.GetValueOrDefault(member.Id), before.Points.GetValueOrDefault(member.Id));
            if (member.Id != player.Id) return entry;
            var seat = Clubs.SeatOf(player.Id);
            (entry["mvp_bonus"], entry["previous_mvp_bonus"], entry["previous_rank"]) = (Credits(seat.MvpBonus), Credits(seat.FormerMvpBonus), before.RankOf(player.Id));
            return entry;
        }
    }

    /// <summary>The oldest first.</summary>
    List<JsonObject> Posts(int club, Member player) =>
    [
        .. Database.Read("SELECT poster, time, message FROM daily_posts WHERE club = $1 ORDER BY id",
                row => (Poster: row.GetInt32(0), Time: row.GetInt32(1), Message: row.GetString(2)), club)
            .Where(post => Server.Feature<SocialGraph>().AreOnTerms(player.Id, post.Poster))
            .Select(post => new JsonObject
            {
                ["poster"] = SocialRoutes.IdFor(player, post.Poster),
                ["name"] = Everybody.Find(post.Poster)?.Name,
                ["message"] = post.Message,
                ["timestamp"] = post.Time,
            }),
    ];

    string Credits(int reward) => ((decimal)reward * Clubs.RewardMultiplier).ToString(CultureInfo.InvariantCulture);

    static JsonObject Refused(string why) => new() { ["success"] = false, ["errors"] = new JsonArray(why) };
}
