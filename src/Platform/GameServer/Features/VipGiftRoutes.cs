/*
 * Trades gifts of points in a single POST: it books what the player sent, deletes the waiting
 * gifts that he confirms, then lists those now due. A sent gift is left at once for real friends,
 * while up to three simulated friends get an answer timed for later. Waiting rows stay until their
 * ids come back in "received", so a lost reply costs no gift.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Gifts of VIP points between friends. Three of the simulated ones answer a gift with one of their own.</summary>
public sealed class VipGiftRoutes : ServerFeature
{
    const int MostAtOnce = 100, LongestKey = 40, LargestGift = 53;

    /// <summary>
    /// Send pairs these with friends by position, and MendTimes takes the last as the longest, so
    /// they must stay in rising order.
    /// </summary>
    static readonly IReadOnlyList<TimeSpan> answersAfter = [TimeSpan.FromMinutes(2), TimeSpan.FromHours(1), TimeSpan.FromHours(8)];

    /// <summary>What the packages that the friends buy send.</summary>
    static readonly IReadOnlyList<int> answers = [1, 2, 2, 5, 9];

    /// <summary>
    /// Rows in vip_gifts_sent serve twice: the primary key spots a repeated gift, and their count
    /// numbers the player's gifts for the dice.
    /// </summary>
    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE vip_gifts_sent (
            player TEXT NOT NULL REFERENCES players(id), key TEXT NOT NULL, points INTEGER NOT NULL, PRIMARY KEY (player, key));
        CREATE TABLE vip_gifts_waiting (
            player TEXT NOT NULL REFERENCES players(id), id TEXT NOT NULL, friend TEXT NOT NULL, points INTEGER NOT NULL, due INTEGER NOT NULL,
            PRIMARY KEY (player, id));
        """,
    ];

    protected internal override void MendTimes() => BringBack("vip_gifts_waiting", "due", Now.Ticks, answersAfter[^1].Ticks);

    protected internal override void AddRoutes(RouteTable routes) => routes.Add("POST", "/api/vip_gifts", Exchange);

    JsonObject Exchange(ServerRequest request)
    {
        var player = request.Player.Id;
        var friends = Server.Feature<SocialGraph>().Friends(Server.Feature<Population>().Of(request.Player));
        var sent = request.Object("sent");
        if (sent.Count > MostAtOnce || request.Fields["received"] is not JsonArray { Count: <= MostAtOnce } received)
            throw new Refusal($"\"sent\" and the list \"received\" must hold at most {MostAtOnce} gifts each.");

        // Gifts are booked as they are checked; a bad one further on still undoes them all,
        // because the server answers inside one transaction.
        foreach (var (key, amount) in sent)
        {
            if (key.Length > LongestKey || amount is not JsonValue value || !value.TryGetValue<int>(out var points) || points is < 1 or > LargestGift)
                throw new Refusal($"\"sent\" must hold from 1 to {LargestGift} points under keys of at most {LongestKey} letters.");
            Send(player, key, points, friends);
        }
        foreach (var id in received)
        {
            if (id is not JsonValue value || !value.TryGetValue<string>(out var text)) throw new Refusal("\"received\" must hold texts.");
            // An id that is unknown, already deleted or waiting for another player matches no row
            // and passes quietly.
            Database.Run("DELETE FROM vip_gifts_waiting WHERE player = $1 AND id = $2", player, text);
        }

        // Gifts due at the same tick come in the order they were left. The limit equals what one
        // "received" may confirm, so any further ones follow once these are gone.
        var due = Database.Read(
            "SELECT id, friend, points FROM vip_gifts_waiting WHERE player = $1 AND due <= $2 ORDER BY due, rowid LIMIT $3",
            row => new JsonObject { ["id"] = row.GetString(0), ["m_id"] = row.GetString(1), ["vip_points_gifted"] = row.GetInt32(2) },
            player, Now.Ticks, MostAtOnce);
        // a gift may arrive when its sender is a friend no more
        var senders = Server.Feature<Population>().FindAll(due.Select(gift => int.Parse((string)gift["m_id"]!, CultureInfo.InvariantCulture)));
        return new() { ["friends"] = new JsonArray([.. friends.UnionBy(senders, member => member.Id).Select(Describe)]), ["gifts"] = new JsonArray([.. due]) };
    }

    /// <summary>A gift that comes again under its key counts once.</summary>
    void Send(string player, string key, int points, List<Member> friends)
    {
        if (Database.Run("INSERT OR IGNORE INTO vip_gifts_sent (player, key, points) VALUES ($1, $2, $3)", player, key, points) == 0) return;

        // The count includes the row just inserted, so a player's first gift rolls as number 1.
        var number = Database.Read("SELECT COUNT(*) FROM vip_gifts_sent WHERE player = $1", row => row.GetInt32(0), player)[0];
        var dice = Server.Dice($"vip gifts/{player}/{number}");
        // Two senders may use the same key, so the sender's id stands in front of it to keep both
        // gifts.
        foreach (var friend in friends.Where(friend => !friend.IsSimulated)) Leave(friend.IdText, $"{player}/{key}", player, points, Now);
        // Zip ends with the shorter side: two simulated friends answer after 2 minutes and 1 hour,
        // and a fourth never does.
        foreach (var (friend, delay) in friends.Where(friend => friend.IsSimulated).Zip(answersAfter))
            Leave(player, $"{key}/{friend.IdText}", friend.IdText, answers[dice.Next(answers.Count)], Now + delay);
    }

    void Leave(string receiver, string id, string sender, int points, DateTime due) =>
        Database.Run("INSERT OR IGNORE INTO vip_gifts_waiting (player, id, friend, points, due) VALUES ($1, $2, $3, $4, $5)",
            receiver, id, sender, points, due.Ticks);

    static JsonObject Describe(Member friend) => new() { ["m_id"] = friend.IdText, ["name"] = friend.Name, ["avatar"] = friend.Avatar };
}
