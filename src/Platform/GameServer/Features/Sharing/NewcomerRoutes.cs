/*
 * Chooses the newcomers that a player may give to and books his gifts. Each row of
 * newcomers_offered begins as an open offer, with "gifted" null, and gets the time of the gift
 * once Give has used it. Offer shows nothing while any gift is younger than the period, and
 * otherwise lets Choose fill up and store the open offers. Give accepts only a newcomer with an
 * open row, so an offer must have been made first, and passes the gift to DonationBook.
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Offers a player three newcomers a period, the real ones first. Each can get one gift from him, which arrives as a donation.</summary>
public sealed class NewcomerRoutes : ServerFeature
{
    const int Offered = 3, HighestLevel = 11, Candidates = 100;
    const decimal PacksOfAGift = 0.05m;

    /// <summary>Shorter than the game's own period, which begins a little before the gifts are sent.</summary>
    static readonly TimeSpan period = TimeSpan.FromDays(3);

    Population Everybody => Server.Feature<Population>();

    SocialRoutes Social => Server.Feature<SocialRoutes>();

    /// <summary>
    /// The key allows one row per pair. Rows with a gift are kept for good, which is how a newcomer
    /// gets only one gift from the same giver.
    /// </summary>
    protected internal override string[] Tables =>
        ["CREATE TABLE newcomers_offered (giver INTEGER NOT NULL, newcomer INTEGER NOT NULL, gifted INTEGER, PRIMARY KEY (giver, newcomer));"];

    /// <summary>
    /// A gift time in the future would count as younger than the period and hold back new offers
    /// until long after it.
    /// </summary>
    protected internal override void MendTimes() => BringBack("newcomers_offered", "gifted", Now.Ticks);

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/social/new_player_gifts", Offer);
        routes.Add("POST", "/api/social/donations", Give);
    }

    JsonObject Offer(ServerRequest request)
    {
        var player = Social.MembersOf(request).Player;
        var gifted = Database.Read("SELECT newcomer, gifted FROM newcomers_offered WHERE giver = $1 AND gifted IS NOT NULL",
            row => (row.GetInt32(0), new DateTime(row.GetInt64(1))), player.Id).ToDictionary();
        // The first gift already empties the offer, but the other open rows remain, so Give still
        // accepts gifts to those newcomers.
        var offer = gifted.Values.Any(time => Now - time < period) ? [] : Choose(player, gifted);

        var reply = Social.Outcome(true);
        reply["rewardable_players"] = new JsonArray([.. offer.Select(member => (JsonNode)member.IdText)]);
        reply["related_memberships"] = new JsonArray([.. offer.Select(member => SocialRoutes.Describe(member, player))]);
        return reply;
    }

    /// <summary>An offer stands until it is used, for the game may be showing it.</summary>
    List<Member> Choose(Member player, Dictionary<int, DateTime> gifted)
    {
        var standing = Database.Read("SELECT newcomer FROM newcomers_offered WHERE giver = $1 AND gifted IS NULL ORDER BY rowid", row => row.GetInt32(0), player.Id);
        var real = Everybody.FindAll(Database.Read("SELECT id FROM players ORDER BY seen DESC LIMIT $1", row => row.GetInt32(0), Candidates));
        // The topic changes only with the number of gifts given, and the lowest levels come first.
        var simulated = Everybody.Some($"newcomers/{player.Id}/{gifted.Count}", Candidates).OrderBy(member => member.Level);
        // The order of the three sources is their priority, and DistinctBy keeps the first
        // occurrence. If one offer is still open, two newcomers join it. Standing offers pass the
        // same filter, so one who is no longer on terms with the player drops out.
        var offer = Everybody.FindAll(standing).Concat(real.Where(member => member.Level <= HighestLevel)).Concat(simulated).DistinctBy(member => member.Id)
            .Where(member => member.Id != player.Id && !gifted.ContainsKey(member.Id) && Everybody.IsPlayed(member) && Server.Feature<SocialGraph>().AreOnTerms(player.Id, member.Id))
            .Take(Offered).ToList();
        // The open rows must go first, or inserting a standing newcomer again would break the
        // primary key. Inserting in the order of the offer lets "ORDER BY rowid" bring back the
        // same order next time.
        Database.Run("DELETE FROM newcomers_offered WHERE giver = $1 AND gifted IS NULL", player.Id);
        foreach (var member in offer) Database.Run("INSERT INTO newcomers_offered (giver, newcomer, gifted) VALUES ($1, $2, NULL)", player.Id, member.Id);
        return offer;
    }

    /// <summary>The gift costs its giver nothing, so its size is the server's to say, whatever amount is sent.</summary>
    JsonObject Give(ServerRequest request)
    {
        var (player, newcomer) = Social.MembersOf(request);
        if (request.Text("source", 20) != "new_gift") throw new Refusal("\"source\" must be \"new_gift\".");
        // The update tests and uses up the offer in one statement: it changes no row if the
        // newcomer wasn't offered or already has his gift. It stands last so that a refused gift
        // leaves the offer open.
        if (newcomer is null || !Server.Feature<SocialGraph>().AreOnTerms(player.Id, newcomer.Id)
            || Database.Run("UPDATE newcomers_offered SET gifted = $3 WHERE giver = $1 AND newcomer = $2 AND gifted IS NULL", player.Id, newcomer.Id, Now.Ticks) == 0)
            return Social.Outcome(false);

        // No monthly limit is tested for a gift, but it counts in the month's total and so leaves
        // less room for donations to the same member.
        Server.Feature<DonationBook>().Add(player.Id, newcomer, PacksOfAGift);
        return Social.Outcome(true);
    }
}
