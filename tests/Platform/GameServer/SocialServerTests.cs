/*
 * Runs a GameServer in the test process and talks to it over HTTP as players would. Its clock
 * reads the field now, so a test lets days pass, or turns time back, by setting that field. The
 * constructor registers ann and bob, and xUnit makes a new instance for each test, so tests share
 * no server. Requests go through Send, which turns a short route and a JsonObject into a call; Ask
 * adds the demand that the status is 200, while the test of nonsense uses Send itself because
 * refusals are fine there.
 */
using System.Text;
using System.Text.Json.Nodes;
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class SocialServerTests : IDisposable
{
    /// <summary>
    /// Has no braces, so that further fields can be appended before Parse adds them; the
    /// apostrophes become quotes there.
    /// </summary>
    const string Looks = "'name':'N','hometown':'H','avatar':1,'level':1,'vip':1,'abl':0,'big_win':'0','use_fb':true";

    readonly HttpClient http = new();
    readonly GameServer server;
    readonly Player ann, bob;
    /// <summary>
    /// The server's clock is a closure over this field, so an assignment counts from the next
    /// request on.
    /// </summary>
    DateTime now = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    public SocialServerTests()
    {
        server = new("", new GameServerTests.LaterVersion()) { Clock = () => now, FirstSeed = 7 };
        (ann, bob) = (Register(), Register());
    }

    /// <summary>
    /// An empty Secret makes Send leave out the Authorization header, which is how Register can ask
    /// before it has an account.
    /// </summary>
    sealed record Player(int Id, string Secret, string Support = "", string LinkCode = "");

    public void Dispose()
    {
        http.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// Each request must first succeed as it stands, which proves that its fields are the right
    /// ones. Then one field at a time is replaced by each piece of nonsense. All run on the same
    /// server, so later requests meet whatever the earlier ones left behind.
    /// </summary>
    [Fact]
    public void No_nonsense_in_a_field_makes_the_server_fail()
    {
        var social = $"'user_id':'{ann.Id}','membership_id':'{bob.Id}'";
        (string Route, string Fields)[] requests =
        [
            ("GET profiles", $"'id':'{ann.Id}','m_id':{bob.Id}"),
            ("PUT profiles/@", Looks + ",'fbid':'a'"),
            ("GET profiles/@/online", "'frnds':'friendA'"),
            ("GET profiles/@/inbox", $"'m_id':{bob.Id}"),
            ("POST profiles/@/inbox", $"'m_id':{bob.Id},'message':'Hi'"),
            ("POST profiles/@/inbox/claims", "'m_id':1,'time':'2026-06-15T12:00:00.0000000Z'"),
            ("POST profiles/@/mass_message", $"'m_ids':'{bob.Id}','message':'Hi'"),
            ("PUT social/profile", social + ",'balance':'5'"),
            ("GET social/profile", social),
            ("GET social/donations", social),
            ("POST social/follows", social),
            ("POST social/wall_posts", social + ",'message':'Hi'"),
            ("DELETE social/wall_posts/5", social),
            ("GET social/new_player_gifts", social),
            ("POST social/donations", social + ",'source':'new_gift'"),
            ("GET donations/@", "'received':0,'version':3,'boost_lvl':2"),
            ("PUT donations/@", $"'m_id':{bob.Id},'amount':'0.01','book':'b','shares':{{'1':'0.01'}},'version':3,'boost_lvl':2"),
            ("GET prizes/@", "'frnds':'friendA','received':'1'"),
            ("POST prizes/@", "'frnd':'friendA'"),
            ("POST vip_gifts", "'sent':{'a':1},'received':['a']"),
            ("PUT clubs/@", "'contribution':5"),
            ("PUT clubs/@", "'join_club_id':'1'"),
            ("GET clubs/@", "'club_id':'2'"),
            ("POST clubs/1/wall_posts", $"'user_id':'{ann.Id}','message':'Hi'"),
            ("POST social/blocks", social),
            ("DELETE social/blocks/1", social),
        ];
        // JSON values with apostrophes for quotes. Among them are the largest int, a number just
        // below the largest decimal, one beyond the range of a double, wrong kinds of value, a
        // zero character and 5000 digits.
        string[] nonsense = ["null", "''", "'me'", "-1", "0", "1", "0.5", "2147483647", "7.9e28", "1e400", "[[]]", "{'1':{}}", "',\\u0000%'", $"'{new string('9', 5000)}'"];

        foreach (var (route, fields) in requests)
        {
            Assert.True(Send(ann, route, fields).Status == 200, route);
            // Pairs every field with every nonsense: a request with two fields is sent 2 * 14 = 28
            // times.
            foreach (var (key, value) in Parse(fields).SelectMany(field => nonsense, (field, value) => (field.Key, value)))
            {
                // Parsed anew each time, so that the other fields are sound and a failure points
                // to this one.
                var spoilt = Parse(fields);
                spoilt[key] = JsonNode.Parse(value.Replace('\'', '"'));
                // A refusal in the 400s is as good as a success, but its body must be a JSON
                // object too, or Send throws.
                Assert.True(Send(ann, route, spoilt).Status < 500, $"{route} with {key} = {value}");
            }
        }
    }

    [Fact]
    public void A_prize_reaches_the_owner_of_an_account_whoever_else_names_it()
    {
        var cleo = Register();
        // SignIn returns the account that the server acknowledges. Cleo gets an empty one both for
        // friendA and for the account that bob already holds, and her attempt doesn't take it from
        // him.
        Assert.Equal(["bob", "", "", "bob"], new[] { SignIn(bob, "bob"), SignIn(cleo, "friendA"), SignIn(cleo, "bob"), SignIn(bob, "bob") }.AsEnumerable());
        // one that is sent again at once had its answer lost
        Assert.Equal([true, true], new[] { SendPrize(), SendPrize() }.AsEnumerable());
        Assert.Empty(Prizes(cleo));

        // Both sends reported success, yet a single prize has arrived: the repeat was recognized
        // and not added.
        var prize = Assert.Single(Prizes(bob))!;
        Assert.Equal(ann.Id, (int)prize["sndr"]!["m_id"]!);
        // Cleo reports bob's prize as received. It must stay, since only its owner's report may
        // remove it, as bob's own does next.
        Prizes(cleo, received: $"{prize["id"]}");
        Assert.Single(Prizes(bob));
        Assert.Empty(Prizes(bob, received: $"{prize["id"]}"));

        // restored progress takes the account along to the device that is played on
        Ask(bob, "PUT users/@", "'user':{'level':1,'credits':'5'},'bucket':'A','device_properties':{}");
        now = now.AddDays(7);
        Ask(cleo, "POST imports", $"'user_id':'{cleo.Id}','support_id':'{bob.Support}','link_code':'{bob.LinkCode}'");
        // After the import both devices are acknowledged as bob. The tuple is evaluated from left
        // to right, so the prize is sent after both sign-ins, and the next line finds it with cleo
        // alone.
        Assert.Equal(("bob", "bob", true), (SignIn(cleo, "bob"), SignIn(bob, "bob"), SendPrize()));
        Assert.Equal((1, 0), (Prizes(cleo).Count, Prizes(bob).Count));
        // After seven days another prize was accepted; an hour after that one the next is refused.
        now = now.AddHours(1);
        Assert.False(SendPrize());

        string SignIn(Player player, string account) => (string)Ask(player, "PUT profiles/@", $"{Looks},'fbid':'{account}'")["profile"]!["fbid"]!;
        bool SendPrize() => (bool)Ask(ann, "POST prizes/@", "'frnd':'bob'")["success"]!;
        JsonArray Prizes(Player player, string received = "") => Ask(player, "GET prizes/@", $"'frnds':'','received':'{received}'")["prizes"]!.AsArray();
    }

    /// <summary>
    /// Ann fetches her gift on day 29 and bob his on day 31, so the limit lies between. Hers stays
    /// open on day 31 because she has seen it; his is expired and counts as claimed, and asking
    /// again doesn't revive it.
    /// </summary>
    [Fact]
    public void Only_a_gift_that_was_never_fetched_expires()
    {
        foreach (var player in (Player[])[ann, bob]) server.Feature<Inbox>().Send(Population.SupportId, player.Id, "", "credits", "500");
        now = now.AddDays(29);
        Assert.Equal((false, false), Gift(ann));
        now = now.AddDays(2);
        Assert.Equal([(false, false), (true, true), (true, true)], new[] { ann, bob, bob }.Select(Gift));

        (bool Expired, bool Claimed) Gift(Player player)
        {
            var gift = Ask(player, "GET profiles/@/inbox", "'m_id':1")["awards"]![0]!;
            return ((bool)gift["expired"]!, (bool)gift["claimed"]!);
        }
    }

    [Fact]
    public void After_a_clock_that_was_ahead_what_is_written_is_still_the_latest()
    {
        var friend = server.Feature<Population>().Simulated(5).Id;
        // Returns the times of the messages rather than their texts, since it is the order and the
        // stability of the times that are tested.
        string[] Talk() => [.. Ask(ann, "GET profiles/@/inbox", $"'m_id':{friend}")["messages"]!.AsArray().Select(letter => (string)letter!["time"]!)];
        JsonArray Wall() => Ask(ann, "GET social/profile", $"'user_id':'{ann.Id}','membership_id':'me'")["wall_posts"]!.AsArray();

        now = now.AddDays(300);
        Write("Hello from afar");
        now = now.AddMinutes(3);
        var (read, posts) = (Talk(), Wall().Count);

        // Leaves the clock three minutes after the start, far behind the times already written.
        now = now.AddDays(-300);
        Write("Hello again");
        // At first just ann's own message has been added; three minutes later there is one more.
        Assert.Equal(read.Length + 1, Talk().Length);
        now = now.AddMinutes(3);
        var all = Talk();
        // What was read before must still come first with unchanged times, so the new messages
        // sort behind those from the future.
        Assert.Equal((read.Length + 2, true), (all.Length, all[..read.Length].SequenceEqual(read)));
        // The wall has its newest post first: ann's is second, below the one that came after it.
        Assert.Equal((posts + 2, "Hello again"), (Wall().Count, (string)Wall()[1]!["message"]!));

        void Write(string text)
        {
            Ask(ann, "POST profiles/@/inbox", $"'m_id':{friend},'message':'{text}'");
            Ask(ann, "POST social/wall_posts", $"'user_id':'{ann.Id}','membership_id':'me','message':'{text}'");
            Ask(ann, "POST social/wall_posts", $"'user_id':'{ann.Id}','membership_id':'{friend}','message':'{text}'");
        }
    }

    [Fact]
    public void Vip_points_pass_between_friends_until_one_blocks_the_other()
    {
        Relate(ann, "follows", bob);
        Assert.Empty(PointsAfter("'a':2"));
        Relate(bob, "follows", ann);
        // Gift a was sent while only ann followed bob. Sending it again once both follow doesn't
        // deliver it late, so the 5 of gift b is all that arrives.
        Assert.Equal([5], PointsAfter("'a':2,'b':5"));

        Relate(bob, "blocks", ann);
        // The list needn't be empty, because bob has never reported the 5 points as received.
        Assert.DoesNotContain(9, PointsAfter("'c':9"));

        void Relate(Player player, string how, Player other) => Ask(player, "POST social/" + how, $"'user_id':'{player.Id}','membership_id':'{other.Id}'");

        List<int> PointsAfter(string sent)
        {
            Ask(ann, "POST vip_gifts", $"'sent':{{{sent}}},'received':[]");
            return [.. Ask(bob, "POST vip_gifts", "'sent':{},'received':[]")["gifts"]!.AsArray().Select(gift => (int)gift!["vip_points_gifted"]!)];
        }
    }

    /// <summary>Its player closed the game before it had heard of it, and would meet himself.</summary>
    [Fact]
    public void An_account_is_shown_to_others_once_it_is_played()
    {
        Assert.Equal((false, false), IsBobShownTo(ann));
        Ask(bob, "PUT users/@", "'user':{'level':1,'credits':'5'},'bucket':'A','device_properties':{}");
        // The second look is that of a newly registered player, not of ann, who has looked before.
        Assert.Equal((true, true), IsBobShownTo(Register()));

        (bool Online, bool Newcomer) IsBobShownTo(Player player) => (IsIn(player, "online", "online"), IsIn(player, "new_player_gifts", "rewardable_players"));
        bool IsIn(Player player, string route, string list) =>
            Ask(player, "GET social/" + route, $"'user_id':'{player.Id}','membership_id':'me'")[list]!.ToJsonString().Contains($"{bob.Id}");
    }

    /// <summary>
    /// Turns 'id':5 into {"id":5}. Every apostrophe becomes a quote, so no value can contain one.
    /// </summary>
    static JsonObject Parse(string fields) => JsonNode.Parse($"{{{fields.Replace('\'', '"')}}}")!.AsObject();

    Player Register()
    {
        var user = Ask(new(0, ""), "POST users", "'device':'d','bucket':'A','device_properties':{}")["user"]!;
        return new(int.Parse((string)user["id"]!), (string)user["secret"]!, (string)user["support"]!, (string)user["link_code"]!);
    }

    JsonObject Ask(Player player, string route, string fields = "")
    {
        var (status, reply) = Send(player, route, fields);
        Assert.True(status == 200, $"{route}: {reply}");
        return reply;
    }

    (int Status, JsonObject Reply) Send(Player player, string route, string fields) => Send(player, route, Parse(fields));

    /// <param name="route">"@" stands for the player's id.</param>
    (int Status, JsonObject Reply) Send(Player player, string route, JsonObject fields)
    {
        var (method, address) = (route.Split(' ')[0], $"{server.Address}/api/{route.Split(' ')[1].Replace("@", $"{player.Id}")}");
        var hasBody = method is "POST" or "PUT";
        // GET and DELETE carry their fields in the query: null becomes an empty text, and a list
        // or an object its JSON.
        if (!hasBody) address += "?" + string.Join('&', fields.Select(field => $"{field.Key}={Uri.EscapeDataString($"{field.Value}")}"));
        using var request = new HttpRequestMessage(new(method), address);
        if (hasBody) request.Content = new StringContent(fields.ToJsonString(), Encoding.UTF8, "application/json");
        if (player.Secret != "") request.Headers.Authorization = new("Bearer", player.Secret);
        using var response = http.Send(request);
        return ((int)response.StatusCode, JsonNode.Parse(response.Content.ReadAsStream())!.AsObject());
    }
}
