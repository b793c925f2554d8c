/*
 * Answers the game's requests to fetch donations, to make them and to thank for them, with the
 * totals kept by DonationBook. Sync confirms what the game has received, then reports what still
 * waits along with the people and limits to show. Donate checks the numbered shares, takes those
 * that are new and fit the monthly limit, and remembers the last number taken in donation_marks.
 * Thank sends a message to donors through the Inbox and notes the parcel in donation_thanks, so a
 * repeat sends nothing.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using static Brightwin.Platform.DonationBook;

namespace Brightwin.Platform;

/// <summary>
/// Donations of winnings. A game numbers the shares that it sends, and the server those that it hands out: whatever is sent
/// again after a lost answer counts once.
/// </summary>
public sealed class DonationRoutes : ServerFeature
{
    const int TopVipLevel = 100, MostOnline = 24, MostSuggested = 5, MostShares = 100, MostThanked = 500, LongestId = 11, LongestBook = 40;
    const int LongestMessage = 150;

    /// <summary>A share is credits divided by the size of a pack, which needn't come out even.</summary>
    const decimal Rounding = 0.000_000_001m;

    /// <summary>
    /// The index is the VIP level. From level 11 on, BaseLimit gives the level itself, up to 100.
    /// </summary>
    static readonly IReadOnlyList<decimal> firstLimits = [0, 0.1m, 0.25m, 0.5m, 0.75m, 1, 1.5m, 2.5m, 5, 7.5m, 10];

    /// <summary>
    /// Must rise by level and begin at 0, since BaseLimit takes the last step that isn't above the
    /// level: level 12 gets the step from 10, so 1 pack.
    /// </summary>
    static readonly IReadOnlyList<(int FromLevel, decimal Packs)> limitsOfVersion3 =
        [(0, 0), (1, 0.1m), (2, 0.25m), (3, 0.5m), (6, 0.75m), (10, 1), (15, 1.5m), (25, 2), (35, 5), (45, 7.5m), (55, 10), (75, 20), (100, 50)];

    Population Everybody => Server.Feature<Population>();

    SocialGraph Graph => Server.Feature<SocialGraph>();

    DonationBook Book => Server.Feature<DonationBook>();

    /// <summary>
    /// In donation_marks, "taken" is the highest share number already dealt with. Each book of a
    /// donor has its own numbering for each receiver.
    /// </summary>
    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE donation_marks (
            donor INTEGER NOT NULL, book TEXT NOT NULL, receiver INTEGER NOT NULL, taken INTEGER NOT NULL, PRIMARY KEY (donor, book, receiver));
        """,
        "CREATE TABLE donation_thanks (member INTEGER NOT NULL, parcel TEXT NOT NULL, PRIMARY KEY (member, parcel));",
    ];

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/donations/*", Sync);
        routes.Add("PUT", "/api/donations/*", Donate);
        routes.Add("POST", "/api/profiles/*/mass_message", Thank);
    }

    Member Asking(ServerRequest request)
    {
        // Path[2] is the part of the address that the star in the routes stands for.
        request.MustBeFrom(request.Path[2]);
        return Everybody.Of(request.Player);
    }

    /// <summary>
    /// A request without a version gets the same older limits as one that names version 2.
    /// </summary>
    static bool IsVersion3(ServerRequest request) => request.Fields.ContainsKey("version") && request.Whole("version", 2, 3) == 3;

    static decimal BaseLimit(int vipLevel, bool version3) => version3
        ? limitsOfVersion3.Last(step => step.FromLevel <= vipLevel).Packs
        : vipLevel < firstLimits.Count ? firstLimits[vipLevel] : Math.Min(vipLevel, TopVipLevel);

    static decimal MonthlyLimit(ServerRequest request, Member donor, Member receiver)
    {
        var level = request.Fields.ContainsKey("boost_lvl") ? request.Whole("boost_lvl", 0, int.MaxValue) : donor.VipLevel;
        // In version 3 a receiver of a lower level can take less, by one percent per level: from
        // level 50 to level 20 it is 7.5 * 0.7 = 5.25 packs. The cap of 1 means that a higher
        // level brings no more than the base limit.
        return IsVersion3(request) ? BaseLimit(level, true) * Math.Min((receiver.VipLevel - level + 100m) / 100, 1) : BaseLimit(level, false);
    }

    JsonObject Sync(ServerRequest request)
    {
        var player = Asking(request);
        // Has to run before the totals are read, because it may add simulated donations that
        // belong in them.
        var waiting = Book.WaitingFor(player, request.Whole("received", 0, int.MaxValue));
        var (given, received) = (Book.GivenThisMonth(player.Id), Book.Received(player.Id));
        var club = Reachable(Server.Feature<LeagueClubs>().MatesOf(player.Id));
        var donors = Reachable(Everybody.FindAll(Book.BestDonors(player.Id).Select(total => total.Key)));
        var online = Everybody.Online(player, MostOnline);
        // Evaluated lazily, so the totals of further candidates are no longer read once five
        // without a donation this month are found.
        var suggested = club.Union(online).Where(member => Book.Received(member.Id, thisMonth: true).Count == 0).Take(MostSuggested);
        // Donors of waiting donations are added without the check on terms, so that each entry
        // under "uncollected" comes with its profile.
        var named = club.Union(donors).Union(online).Union(Everybody.FindAll(waiting.Select(one => one.Donor).Distinct()));
        var levels = Enumerable.Range(1, TopVipLevel);
        // Waiting donations are summed per donor, while "last" is the highest id among them, which
        // the game can name as "received" next time; it is null when nothing waits. "economy"
        // lists the limits of levels 1 to 100, in version 3 as bare texts whose position tells the
        // level.
        return new()
        {
            ["success"] = true,
            ["club"] = Totals(club.Select(member => member.Id)),
            ["donors"] = Totals(donors.Select(member => member.Id)),
            ["online"] = Totals(online.Select(member => member.Id)),
            ["given"] = Totals(given.Keys),
            ["suggested"] = new JsonArray([.. suggested.Select(member => (JsonNode)member.Id)]),
            ["memberships"] = new JsonArray([.. named.Select(Server.Feature<ProfileRoutes>().Describe)]),
            ["uncollected"] = new JsonArray([.. waiting.GroupBy(one => one.Donor)
                .Select(ones => Record(ones.Key, received.GetValueOrDefault(ones.Key), ones.Sum(one => one.Packs)))]),
            ["last"] = waiting.LastOrDefault()?.Id,
            ["economy"] = IsVersion3(request)
                ? new JsonArray([.. levels.Select(level => (JsonNode)Text(BaseLimit(level, true)))])
                : new JsonArray([.. levels.Select(level => new JsonObject { ["vip"] = level, ["max_d"] = Text(BaseLimit(level, false)) })]),
        };

        List<Member> Reachable(List<Member> members) => members.FindAll(member => Graph.AreOnTerms(player.Id, member.Id));

        // The total here is what the player has given this month, whereas under "uncollected" it
        // is what he has received in all months.
        JsonArray Totals(IEnumerable<int> ids) => [.. ids.Select(id => Record(id, given.GetValueOrDefault(id), 0))];
    }

    /// <summary>Takes the shares in their order for as long as they fit. "taken" tells the game which are its own again.</summary>
    JsonObject Donate(ServerRequest request)
    {
        var player = Asking(request);
        var (receiverId, book, shares) = (request.Whole("m_id", 1, int.MaxValue), request.Text("book", LongestBook), SharesIn(request));
        // Without a mark this is 0, and since shares are numbered from 1, all of them are then
        // new.
        var taken = Database.Read("SELECT taken FROM donation_marks WHERE donor = $1 AND book = $2 AND receiver = $3",
            row => row.GetInt32(0), player.Id, book, receiverId).FirstOrDefault();
        // Read before anything is added, so that the reply can give the new total as before plus
        // added.
        var (before, added) = (Book.GivenThisMonth(player.Id).GetValueOrDefault(receiverId), 0m);

        // For support, the player himself or somebody not on terms with him, nothing is taken and
        // no mark is written.
        if (Everybody.Find(receiverId) is { IsSupport: false } receiver && receiver.Id != player.Id && Graph.AreOnTerms(player.Id, receiver.Id))
        {
            // With a limit of 0.5 and 0.3 given before, there is room for 0.2: of the shares 0.1,
            // 0.1 and 0.05 the first two are taken.
            var room = MonthlyLimit(request, player, receiver) + Rounding - before;
            // TakeWhile must stay lazy, because its test reads the sum that the loop body raises;
            // a list made beforehand would compare each share alone with the room. It stops at the
            // first share that doesn't fit, so the numbers up to "taken" are settled without gaps.
            foreach (var (number, packs) in shares.Where(share => share.Key > taken).TakeWhile(share => added + share.Value <= room))
                (taken, added) = (number, added + packs);
            // When every share was counted before, adding 0 would still queue an empty donation
            // for the receiver.
            if (added > 0) Book.Add(player.Id, receiver, added);
            Database.Run("INSERT OR REPLACE INTO donation_marks (donor, book, receiver, taken) VALUES ($1, $2, $3, $4)",
                player.Id, book, receiverId, taken);
        }

        // A repeat of shares that were all counted adds nothing and still succeeds.
        var success = taken >= shares.Keys.Last();
        var reply = new JsonObject { ["success"] = success, ["m_id"] = receiverId, ["taken"] = taken, ["donation"] = Record(receiverId, before + added, added) };
        if (!success) reply["errors"] = new JsonArray("This player can't take more donations from you this month.");
        return reply;
    }

    /// <summary>
    /// Gives the shares sorted by number, which the loop in Donate depends on, and never an empty
    /// set, since Donate asks for the last key.
    /// </summary>
    static SortedDictionary<int, decimal> SharesIn(ServerRequest request)
    {
        SortedDictionary<int, decimal> shares = [];
        foreach (var (key, value) in request.Object("shares"))
        {
            // Only plain digits pass as a number. "1" and "01" are the same number, so the second
            // one fails at TryAdd and the request is refused.
            if (!int.TryParse(key, NumberStyles.None, CultureInfo.InvariantCulture, out var number) || number < 1 || shares.Count == MostShares
                || !decimal.TryParse(value?.ToString(), NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var packs) || packs is <= 0 or > TopVipLevel
                || !shares.TryAdd(number, packs))
                throw new Refusal($"\"shares\" must hold at most {MostShares} amounts above 0 under their numbers.");
        }
        if (shares.Count == 0 || Math.Abs(shares.Values.Sum() - request.Amount("amount", TopVipLevel * MostShares)) > Rounding)
            throw new Refusal("\"amount\" must be the sum of the shares.");
        return shares;
    }

    /// <summary>One message for many, but only for those who have donated to the player.</summary>
    JsonObject Thank(ServerRequest request)
    {
        var player = Asking(request);
        var message = Server.Feature<Censor>().MessageIn(request, LongestMessage);
        // An id has at most ten digits, which with its comma makes 11 characters for each of the
        // 500.
        var named = request.Text("m_ids", MostThanked * LongestId).Split(',');
        var parcel = request.Text("parcel", LongestBook, required: false);
        const string note = "INSERT OR IGNORE INTO donation_thanks (member, parcel) VALUES ($1, $2)";
        // The insert changes no row when the parcel is already noted, which means that its
        // messages have gone out. Without a parcel a repeat can't be recognised.
        if (parcel != "" && Database.Run(note, player.Id, parcel) == 0) return new() { ["success"] = true };
        // Goes through the donors rather than the ids sent, so strangers are passed over and an id
        // named twice brings one message.
        foreach (var donor in Everybody.FindAll(Book.Received(player.Id).Keys))
            if (named.Contains(donor.IdText) && Graph.AreOnTerms(player.Id, donor.Id)) Server.Feature<Inbox>().Send(player.Id, donor.Id, message);
        return new() { ["success"] = true };
    }

    static JsonObject Record(int member, decimal total, decimal donation) => new() { ["m_id"] = member, ["total"] = Text(total), ["donation"] = Text(donation) };
}
