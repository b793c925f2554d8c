/*
 * Stores letters between members and shows them as headlines or as one conversation. Everything
 * written goes through Send, which other features use too, and everything shown is read by
 * Letters, which hides letters that aren't due yet. A gift is open until Claim marks it or it
 * expires; opening the conversation marks it as fetched, after which it no longer expires.
 * IsExpired and IsOpen derive these states from the two flags and the time, so nothing has to run
 * when a gift runs out.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>
/// Private messages, some with a gift. A gift stays unclaimed until its receiver says that he has been paid, so that no
/// lost answer loses it; one that he has never fetched expires.
/// </summary>
public sealed class Inbox : ServerFeature
{
    const int LongestMessage = 150, MostShown = 100, SizeLimit = 25;
    const string Columns = "sender, receiver, time, message, gift, value, claimed, fetched";

    static readonly TimeSpan answersAfter = TimeSpan.FromSeconds(20), giftsLast = TimeSpan.FromDays(30);

    /// <param name="Time">
    /// In ticks; it tells the letters of one sender to one receiver apart, and a newer one from those read. So it goes on
    /// from the latest letter when the clock has been put back.
    /// </param>
    sealed record Letter(int Sender, int Receiver, long Time, string Message, string Gift, string Value, bool Claimed, bool Fetched);

    Population Everybody => Server.Feature<Population>();

    SocialGraph Graph => Server.Feature<SocialGraph>();

    /// <summary>
    /// "due" says when a letter may be seen and "time" identifies and sorts it. They differ after
    /// the clock has been put back or when two letters collide.
    /// </summary>
    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE letters (
            sender INTEGER NOT NULL, receiver INTEGER NOT NULL, time INTEGER NOT NULL, due INTEGER NOT NULL, message TEXT NOT NULL,
            gift TEXT NOT NULL, value TEXT NOT NULL, claimed INTEGER NOT NULL, fetched INTEGER NOT NULL, PRIMARY KEY (sender, receiver, time));
        CREATE INDEX letters_by_receiver ON letters (receiver);
        """,
    ];

    /// <summary>
    /// Only "due" is named, since "time" is part of the key by which the game claims a letter. An
    /// answer may rightly be due 20 seconds ahead.
    /// </summary>
    protected internal override void MendTimes() => BringBack("letters", "due", Now.Ticks, answersAfter.Ticks);

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/profiles/*/inbox", request => request.Fields.ContainsKey("m_id") ? Conversation(Owner(request), Other(request)) : Headlines(Owner(request)));
        routes.Add("POST", "/api/profiles/*/inbox", Write);
        routes.Add("POST", "/api/profiles/*/inbox/claims", Claim);
    }

    /// <param name="gift">"credits", "chances", "vip_points", "no_ads", "vault", or "perk" with the value {"perk": type, "value": minutes}.</param>
    public void Send(int sender, int receiver, string message, string gift = "", string value = "", TimeSpan delay = default)
    {
        var due = (Now + delay).Ticks;
        // Letters not yet due are left out, so a pending answer doesn't push the next letter
        // behind it. COALESCE gives 0 for an empty table.
        var latest = Database.Read("SELECT COALESCE(MAX(time), 0) FROM letters WHERE due <= $1", row => row.GetInt64(0), Now.Ticks)[0];
        // If the latest letter is from 10:00 and the clock now says 9:00, the new one gets the
        // tick after 10:00 but is due at 9:00, so it shows at once and still sorts last. Adding
        // the delay keeps a later answer behind the letter it follows.
        var time = Math.Max(due, latest + delay.Ticks + 1);
        // A letter without a gift is stored as claimed, so it never counts as open or expired.
        const string write = """
            INSERT OR IGNORE INTO letters (sender, receiver, time, due, message, gift, value, claimed, fetched)
            VALUES ($1, $2, $3, $4, $5, $6, $7, $8, 0)
            """;
        while (Database.Run(write, sender, receiver, time, due, message, gift, value, gift == "") == 0) time++;
    }

    Member Owner(ServerRequest request)
    {
        request.MustBeFrom(request.Path[2]);
        return Everybody.Of(request.Player);
    }

    Member Other(ServerRequest request) => Everybody.Find(request.Whole("m_id", 0, int.MaxValue)) ?? throw new Refusal("\"m_id\" names nobody.");

    /// <summary>The latest letter of each conversation, unless a gift that the player hasn't seen lies behind it.</summary>
    JsonObject Headlines(Member player)
    {
        // Letters come oldest first, so the last of a group is its newest. Talks whose headline is
        // an open gift go to the top, then the newest, and only then is the list cut to 100.
        var headlines = Letters(player)
            .GroupBy(letter => letter.Sender == player.Id ? letter.Receiver : letter.Sender)
            .Where(talk => Graph.AreOnTerms(player.Id, talk.Key))
            .Select(talk => (Other: talk.Key, Letter: talk.LastOrDefault(letter => letter.Receiver == player.Id && IsOpen(letter) && !letter.Fetched) ?? talk.Last()))
            .OrderByDescending(headline => IsOpen(headline.Letter)).ThenByDescending(headline => headline.Letter.Time)
            .Take(MostShown)
            .Select(headline => new JsonObject
            {
                ["profile"] = Server.Feature<ProfileRoutes>().Describe(Everybody.Find(headline.Other)!),
                ["message"] = Describe(headline.Letter),
            });
        return new() { ["headlines"] = new JsonArray([.. headlines]), ["limit"] = SizeLimit };
    }

    JsonObject Conversation(Member player, Member other)
    {
        var talk = Letters(player).FindAll(letter => (letter.Sender == player.Id ? letter.Receiver : letter.Sender) == other.Id);
        // Letters due more than 30 days ago are left alone, because marking an expired gift as
        // fetched would open it again. What the player himself wrote isn't touched.
        Database.Run("UPDATE letters SET fetched = 1 WHERE sender = $1 AND receiver = $2 AND due BETWEEN $3 AND $4", other.Id, player.Id, (Now - giftsLast).Ticks, Now.Ticks);
        var gifts = talk.FindAll(letter => letter.Gift != "");
        // Gifts are listed apart from messages, and an open one is shown however old it is: of 130
        // gifts, the last 100 appear and any open ones among the first 30.
        return new()
        {
            ["m_id"] = other.Id,
            ["messages"] = new JsonArray([.. talk.Except(gifts).TakeLast(MostShown).Select(Describe)]),
            ["awards"] = new JsonArray([.. gifts.Where((gift, index) => IsOpen(gift) || index >= gifts.Count - MostShown).Select(Describe)]),
        };
    }

    JsonObject Write(ServerRequest request)
    {
        var (player, other) = (Owner(request), Other(request));
        var message = Server.Feature<Censor>().MessageIn(request, LongestMessage);
        if (other.Id == player.Id || !Graph.AreOnTerms(player.Id, other.Id))
            return new() { ["success"] = false, ["errors"] = new JsonArray("This player doesn't accept messages from you.") };

        Send(player.Id, other.Id, message);
        // The answer is stored right away but due in 20 seconds, so the conversation returned
        // below doesn't contain it yet.
        if (other.IsSimulated) Send(other.Id, player.Id, SmallTalk.Answer(Server.Dice($"letters/{other.Id}/{Now.Ticks}")), delay: answersAfter);
        return Conversation(player, other);
    }

    JsonObject Claim(ServerRequest request)
    {
        var (player, sender) = (Owner(request), Other(request));
        // Reads the format that Describe writes, down to the tick. RoundtripKind keeps the time in
        // UTC; converted to local time, its ticks would match no letter.
        if (!DateTime.TryParseExact(request.Text("time", 40), "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time))
            throw new Refusal("\"time\" must be that of a message.");
        // The row matches whether or not it was claimed before, so a repeat after a lost answer
        // succeeds too.
        var found = Database.Run("UPDATE letters SET claimed = 1 WHERE sender = $1 AND receiver = $2 AND time = $3", sender.Id, player.Id, time.Ticks);
        return new() { ["success"] = found > 0 };
    }

    /// <summary>
    /// The row numbers used here follow the order of Columns, so both must change together.
    /// </summary>
    List<Letter> Letters(Member player) => Database.Read(
        $"SELECT {Columns} FROM letters WHERE (sender = $1 OR receiver = $1) AND due <= $2 ORDER BY time, rowid",
        row => new Letter(row.GetInt32(0), row.GetInt32(1), row.GetInt64(2), row.GetString(3), row.GetString(4), row.GetString(5), row.GetBoolean(6), row.GetBoolean(7)),
        player.Id, Now.Ticks);

    bool IsExpired(Letter letter) => !letter.Claimed && !letter.Fetched && letter.Time < (Now - giftsLast).Ticks;

    bool IsOpen(Letter letter) => !letter.Claimed && !IsExpired(letter);

    /// <summary>
    /// "claimed" is also true for an expired gift and for a letter without one; it means that there
    /// is nothing left to claim.
    /// </summary>
    JsonObject Describe(Letter letter) => new()
    {
        ["sndr"] = letter.Sender,
        ["msg"] = letter.Message,
        ["time"] = new DateTime(letter.Time, DateTimeKind.Utc).ToString("O", CultureInfo.InvariantCulture),
        ["gift"] = letter.Gift,
        ["value"] = letter.Value,
        ["claimed"] = !IsOpen(letter),
        ["expired"] = IsExpired(letter),
    };
}
