/*
 * Lets players send prizes to friends and collect those that wait for them. Refresh deletes the
 * prizes that the game has received, suggests the next friend to send to and returns the prizes
 * that are due. Send records the time in prizes_sent and puts a prize into prizes_waiting, for the
 * friend or, if he is simulated, for the player himself. Both rely on MaySend, which derives the
 * waiting times from prizes_sent.
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>
/// Friendship prizes. A player may send one a day, and to the same friend one a week, so more friends bring more prizes.
/// A simulated friend sends one back.
/// </summary>
public sealed class PrizeRoutes : ServerFeature
{
    const int MostFriends = 100, LongestNetworkId = 40;

    /// <summary>
    /// Twenty hours rather than a full day: whoever sent at 20:00 can send again from 16:00 on the
    /// next day.
    /// </summary>
    static readonly TimeSpan betweenPrizes = TimeSpan.FromHours(20), betweenPrizesToOne = TimeSpan.FromDays(7), sendsBackAfter = TimeSpan.FromMinutes(4);

    /// <summary>A prize that is sent again so soon is the same one, whose answer was lost.</summary>
    static readonly TimeSpan answersAgainFor = TimeSpan.FromMinutes(10);

    Population Everybody => Server.Feature<Population>();

    /// <summary>
    /// One row per pair holds only the latest time, which is all that the waiting times need.
    /// </summary>
    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE prizes_sent (sender INTEGER NOT NULL, receiver INTEGER NOT NULL, time INTEGER NOT NULL, PRIMARY KEY (sender, receiver));
        CREATE TABLE prizes_waiting (id INTEGER PRIMARY KEY AUTOINCREMENT, receiver INTEGER NOT NULL, sender INTEGER NOT NULL, due INTEGER NOT NULL);
        """,
    ];

    protected internal override void MendTimes()
    {
        // With a time in the future, MaySend would refuse all friends until well after it.
        BringBack("prizes_sent", "time", Now.Ticks);
        // A prize sent back is rightly due up to four minutes ahead, so that much is passed along
        // as well.
        BringBack("prizes_waiting", "due", Now.Ticks, sendsBackAfter.Ticks);
    }

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/prizes/*", Refresh);
        routes.Add("POST", "/api/prizes/*", Send);
    }

    Member Asking(ServerRequest request)
    {
        request.MustBeFrom(request.Path[2]);
        return Everybody.Of(request.Player);
    }

    /// <summary>A prize comes with every reply until the game names its id as received.</summary>
    JsonObject Refresh(ServerRequest request)
    {
        var player = Asking(request);
        foreach (var id in request.Text("received", MostFriends * LongestNetworkId, required: false).Split(',', StringSplitOptions.RemoveEmptyEntries))
            Database.Run("DELETE FROM prizes_waiting WHERE receiver = $1 AND id = $2", player.Id, id);

        var profiles = Server.Feature<ProfileRoutes>();
        // Picks the friend whose last prize lies furthest back. One who never got any has the
        // default time, the earliest possible, and so goes first; without a suitable friend the
        // result is null and the reply says "0".
        var next = request.Text("frnds", MostFriends * LongestNetworkId).Split(',').Distinct().Take(MostFriends).Select(Everybody.OnNetwork).OfType<Member>()
            .Where(friend => MaySend(player, friend)).MinBy(friend => LastSent(player).GetValueOrDefault(friend.Id));
        // Leaves out prizes that aren't due yet. Beyond 100, the later ones follow once the game
        // has confirmed earlier ones.
        var waiting = Database.Read("SELECT id, sender FROM prizes_waiting WHERE receiver = $1 AND due <= $2 ORDER BY due LIMIT $3",
            row => (Id: row.GetInt32(0), Sender: row.GetInt32(1)), player.Id, Now.Ticks, MostFriends);
        return new()
        {
            ["success"] = true,
            ["frnd"] = next is null ? "0" : profiles.Describe(next),
            ["prizes"] = new JsonArray([.. waiting.Select(prize => new JsonObject { ["id"] = prize.Id, ["sndr"] = profiles.Describe(Everybody.Find(prize.Sender)!) })]),
        };
    }

    JsonObject Send(ServerRequest request)
    {
        var player = Asking(request);
        var friend = Everybody.OnNetwork(request.Text("frnd", LongestNetworkId));
        // Must come before MaySend, which would refuse the repeat because of the very prize that
        // it repeats.
        if (friend is not null && LastSent(player).TryGetValue(friend.Id, out var sent) && Now - sent < answersAgainFor) return new() { ["success"] = true };
        if (friend is null || !MaySend(player, friend))
            return new() { ["success"] = false, ["errors"] = new JsonArray("This friend can't get a prize from you now.") };

        Database.Run("INSERT OR REPLACE INTO prizes_sent (sender, receiver, time) VALUES ($1, $2, $3)", player.Id, friend.Id, Now.Ticks);
        // A simulated friend needs no prize, so the roles are swapped and the player gets one from
        // him four minutes later. A real friend's prize is due at once.
        var (receiver, sender, due) = friend.IsSimulated ? (player, friend, Now + sendsBackAfter) : (friend, player, Now);
        Database.Run("INSERT INTO prizes_waiting (id, receiver, sender, due) VALUES ($1, $2, $3, $4)", NextNumber("prizes_waiting"), receiver.Id, sender.Id, due.Ticks);
        return new() { ["success"] = true };
    }

    /// <summary>
    /// If A got a prize 21 hours ago and B three days ago, C may get one now, but A and B must wait
    /// until their seven days are over. A player who has sent nothing passes, as All is true for an
    /// empty set.
    /// </summary>
    bool MaySend(Member player, Member friend) =>
        friend.Id != player.Id
        && Server.Feature<SocialGraph>().AreOnTerms(player.Id, friend.Id)
        && LastSent(player).All(sent => Now - sent.Value >= (sent.Key == friend.Id ? betweenPrizesToOne : betweenPrizes));

    Dictionary<int, DateTime> LastSent(Member player) =>
        Database.Read("SELECT receiver, time FROM prizes_sent WHERE sender = $1", row => (row.GetInt32(0), new DateTime(row.GetInt64(1))), player.Id).ToDictionary();
}
