using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Takes a player's points, and tells him how his daily club stands today and stood yesterday.</summary>
sealed class DailyClubRoutes : ServerFeature
{
    DailyClubs Clubs => Server.Feature<DailyClubs>();

    protected internal override void AddRoutes(RouteTable routes) => routes.Add("PUT", "/api/clubs/*", Sync);

    JsonObject Sync(ServerRequest request)
    {
        request.MustBeFrom(request.Path[2]);
        var player = Server.Feature<Population>().Of(request.Player);
        if (request.Fields.ContainsKey("contribution")) Clubs.Contribute(player.Id, request.Whole("contribution", 1, int.MaxValue));

        var (club, yesterday) = (Clubs.ClubOf(player.Id), Clubs.Table(Clubs.Today - 1));
        var (now, before) = (Clubs.Scored(club, Clubs.Today), yesterday.Single(day => day.Club == club));
        return new()
        {
            ["success"] = true,
            ["name"] = DailyClubs.NameOf(club),
            ["score"] = now.Score,
            ["previous_score"] = before.Score,
            ["previous_leaderboard_rank"] = 1 + yesterday.IndexOf(before),
            ["members"] = new JsonArray([.. Clubs.MembersOf(club).Select(Entry)]),
            ["reward_multiplier"] = Clubs.RewardMultiplier,
            ["ranked_on"] = Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture),
        };

        JsonObject Entry(Member member)
        {
            var entry = SocialRoutes.Describe(member, player);
            (entry["contribution"], entry["previous_contribution"]) = (now.Points.GetValueOrDefault(member.Id), before.Points.GetValueOrDefault(member.Id));
            if (member.Id == player.Id) entry["previous_rank"] = before.RankOf(player.Id);
            return entry;
        }
    }
}
