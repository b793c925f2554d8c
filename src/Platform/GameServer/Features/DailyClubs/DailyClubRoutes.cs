/*
 * Answers the game's requests about daily clubs: syncing a player, looking at one club, listing
 * all, and reading or writing a wall. Each handler gets its player through Sender first, then
 * reads clubs, bonuses and posts from other features and builds JSON. Sync depends on its order:
 * bonuses, then joining, then points, then the reply. Describe builds the reply for one club, in
 * full for Sync and shorter for Visit; List shares AddTables with it, and both wall routes share
 * OwnClubInPath and Posts.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Takes a player's points, and tells how the daily clubs stand today and stood yesterday, and what their members write.</summary>
sealed class DailyClubRoutes : ServerFeature
{
    const int RowsOfATop = 10, LongestParcel = 40;

    DailyClubs Clubs => Server.Feature<DailyClubs>();

    /// <summary>
    /// What the star stands for differs: in the first two routes it is the player's id, in the wall
    /// routes the public id of a club, whose player comes in "user_id".
    /// </summary>
    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("PUT", "/api/clubs/*", Sync);
        routes.Add("GET", "/api/clubs/*", request => request.Fields.ContainsKey("club_id") ? Visit(request) : List(request));
        routes.Add("GET", "/api/clubs/*/wall_posts", ReadWall);
        routes.Add("POST", "/api/clubs/*/wall_posts", Post);
    }

    JsonObject Sync(ServerRequest request)
    {
        var player = Sender(request, request.Path[2]);
        var yesterday = Clubs.Table(Clubs.Today - 1);
        // yesterday's bonuses come from the club that he was in
        var bonuses = Server.Feature<DailyBonuses>().Of(player.Id, yesterday);
        // A full club ends the request here, so points sent along with it are not contributed.
        if (request.Fields.ContainsKey("join_club_id") && !Clubs.Join(player.Id, DailyClubs.ClubIn(request, "join_club_id")))
            return new() { ["success"] = false, ["errors"] = new JsonArray("This club is full.") };
        if (request.Fields.ContainsKey("contribution"))
            Clubs.Contribute(player.Id, request.Whole("contribution", 1, int.MaxValue), request.Text("parcel", LongestParcel, required: false));

        // The club is asked for again, since the player may just have joined another; the reply
        // then describes the new one.
        var reply = Describe(Clubs.ClubOf(player.Id), player, yesterday, bonuses);
        (reply["rank_bonus"], reply["previous_rank_bonus"]) = (bonuses.Rank, bonuses.FormerRank);
        // The bonuses have this factor in them already: DailyBonuses multiplies when it adds a
        // day, so the best club brings 50,000 times it.
        reply["reward_multiplier"] = Server.Figures.ClubMultiplier;
        reply["ranked_on"] = Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        return reply;
    }

    JsonObject Visit(ServerRequest request) =>
        Describe(DailyClubs.ClubIn(request, "club_id"), Sender(request, request.Path[2]), Clubs.Table(Clubs.Today - 1));

    JsonObject List(ServerRequest request)
    {
        var club = Clubs.ClubOf(Sender(request, request.Path[2]).Id);
        // Each table is fetched once for both places and rows, so a club at place 3 is also the
        // third row.
        var (today, yesterday) = (Clubs.Table(Clubs.Today), Clubs.Table(Clubs.Today - 1));
        var reply = new JsonObject { ["success"] = true, ["leaderboard_rank"] = PlaceOf(club, today), ["previous_leaderboard_rank"] = PlaceOf(club, yesterday) };
        AddTables(reply, today, yesterday);
        return reply;
    }

    /// <summary>Clubs score all the time, so the tables come with the club's own place and points, or they would contradict these.</summary>
    static void AddTables(JsonObject reply, List<ClubDay> today, List<ClubDay> yesterday)
    {
        reply["leaderboard_top"] = Rows(today.Take(RowsOfATop), "score");
        reply["previous_leaderboard_top"] = Rows(yesterday.Take(RowsOfATop), "previous_score");
        reply["leaderboard"] = Rows(today, "score");
        reply["previous_leaderboard"] = Rows(yesterday, "previous_score");

        static JsonArray Rows(IEnumerable<ClubDay> clubs, string score) => [.. clubs.Select(day =>
            new JsonObject { ["public_id"] = DailyClubs.PublicIdOf(day.Club), ["name"] = DailyClubs.NameOf(day.Club), [score] = day.Score })];
    }

    JsonObject ReadWall(ServerRequest request)
    {
        var player = Sender(request, request.Text("user_id", 20));
        return new() { ["success"] = true, ["club_posts"] = Posts(OwnClubInPath(request, player), player) };
    }

    JsonObject Post(ServerRequest request)
    {
        var player = Sender(request, request.Text("user_id", 20));
        var club = OwnClubInPath(request, player);
        // Membership has been checked by now, so a stranger is refused before his message is read.
        Server.Feature<Walls>().PostInClub(player, club, Clubs.SimulatedOf(club), Server.Feature<Censor>().MessageIn(request, Walls.LongestPost));
        // The answer is the whole wall, in the same order as a plain read gives it.
        return ReadWall(request);
    }

    /// <summary>
    /// The id is only checked against the request; the member comes from the request's own player.
    /// </summary>
    Member Sender(ServerRequest request, string id)
    {
        request.MustBeFrom(id);
        return Server.Feature<Population>().Of(request.Player);
    }

    /// <summary>A club's wall is for its members.</summary>
    int OwnClubInPath(ServerRequest request, Member player) =>
        Clubs.ClubOf(player.Id) is var own && request.Path[2] == DailyClubs.PublicIdOf(own) ? own : throw new Refusal("You are no member of this club.");

    /// <summary>
    /// A list counts from 0, so index 2 is place 3; a club missing from the table has index -1 and
    /// gets place 0.
    /// </summary>
    static int PlaceOf(int club, List<ClubDay> table) => 1 + table.FindIndex(day => day.Club == club);

    /// <param name="bonuses">Those of the player, whose own club this is.</param>
    JsonObject Describe(int club, Member player, List<ClubDay> yesterday, DailyTotals? bonuses = null)
    {
        var (today, members) = (Clubs.Table(Clubs.Today), Clubs.MembersOf(club));
        // Single throws unless the club is in each table exactly once, so a table needs a row even
        // for a club without points.
        var (now, before) = (today.Single(day => day.Club == club), yesterday.Single(day => day.Club == club));
        var reply = new JsonObject
        {
            ["success"] = true,
            ["public_id"] = DailyClubs.PublicIdOf(club),
            ["name"] = DailyClubs.NameOf(club),
            ["score"] = now.Score,
            ["previous_score"] = before.Score,
            ["leaderboard_rank"] = PlaceOf(club, today),
            ["previous_leaderboard_rank"] = PlaceOf(club, yesterday),
            ["members_count"] = members.Count,
            ["vacancies"] = Clubs.VacanciesOf(club),
            ["members"] = new JsonArray([.. members.Select(Entry)]),
        };
        // Visit passes no bonuses and ends here, without posts and tables.
        if (bonuses is null) return reply;
        // the game turns this list round, but not that of the wall alone
        reply["club_posts"] = new JsonArray([.. Posts(club, player).Reverse().Select(post => post!.DeepClone())]);
        AddTables(reply, today, yesterday);
        return reply;

        JsonObject Entry(Member member)
        {
            var entry = SocialRoutes.Describe(member, player);
            (entry["contribution"], entry["previous_contribution"]) = (now.Points.GetValueOrDefault(member.Id), before.Points.GetValueOrDefault(member.Id));
            // Only the player's own entry goes on to rank and bonuses, and only in the reply to
            // Sync.
            if (member.Id != player.Id || bonuses is null) return entry;
            entry["previous_rank"] = before.RankOf(player.Id);
            (entry["mvp_bonus"], entry["previous_mvp_bonus"]) = (bonuses.Mvp, bonuses.FormerMvp);
            return entry;
        }
    }

    /// <summary>
    /// Leaves out posts whose poster isn't on terms with the reader; a poster who can't be found
    /// has a null name. A JSON node can have only one parent, so whoever moves these posts into
    /// another array must clone them, as Describe does.
    /// </summary>
    JsonArray Posts(int club, Member player) => [.. Server.Feature<Walls>().OfClub(club, Clubs.SimulatedOf(club))
        .Where(post => Server.Feature<SocialGraph>().AreOnTerms(player.Id, post.Poster)).Select(post => new JsonObject
    {
        ["poster"] = SocialRoutes.IdFor(player, post.Poster),
        ["name"] = Server.Feature<Population>().Find(post.Poster)?.Name,
        ["message"] = post.Message,
        ["timestamp"] = post.Timestamp,
    })];
}
