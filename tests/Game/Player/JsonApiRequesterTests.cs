/*
 * Checks how JsonApiRequester carries values to a server, hands back replies and chooses the host,
 * with a local GameServer that has an echo route added. A request goes out and its reply comes
 * back only as the world is stepped, so a test asks first, lets Exchange run and then looks at
 * what Hear has put into replies. OpenRequests.AreHeld keeps answers back in the tests where the
 * moment of delivery matters.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class JsonApiRequesterTests : IDisposable
{
    readonly World world = new();
    readonly GameServer server = new(more: new Echo());
    readonly JsonApiRequester api;
    readonly List<(string Url, Dictionary<string, object?>? Reply)> replies = [];

    public JsonApiRequesterTests() => api = new(server.Address);

    sealed class Echo : ServerFeature
    {
        protected override void AddRoutes(RouteTable routes)
        {
            // The fields are cloned because a JSON node can have only one parent, and here they
            // move from the request into the reply.
            foreach (var method in new[] { "GET", "POST", "PUT", "DELETE" })
                routes.AddOpen(method, "/api/echo", request => new() { ["method"] = method, ["fields"] = request.Fields.DeepClone() });
        }
    }

    /// <summary>Asks in the midst of three frames, as the game does.</summary>
    sealed class Sender : Component
    {
        public Action<int> Send = _ => { };
        int sent;

        protected override void OnUpdate()
        {
            // Sends 1, 2 and 3 in the first three updates and is silent afterwards.
            if (sent < 3) Send(++sent);
        }
    }

    public void Dispose()
    {
        world.Dispose();
        server.Dispose();
    }

    void Hear(string url, Dictionary<string, object?>? reply) => replies.Add((url, reply));

    /// <summary>Sends what waits, lets the server answer and delivers.</summary>
    void Exchange()
    {
        world.Step();
        OpenRequests.Wait();
        world.Step();
    }

    [Fact]
    public void Each_method_carries_its_values()
    {
        var values = new Dictionary<string, object?> { ["a b"] = "x&y=#+ é", ["list"] = new List<object?> { 1, "two" } };
        // Values in a query are form-encoded, so a space becomes "+". A list is first written as
        // JSON, which is why GET hands it back as one string while POST keeps it an array.
        const string query = "a+b=x%26y%3D%23%2B+%C3%A9&list=%5B1%2C%22two%22%5D";
        api.DoGet("/api/echo", Hear, getParams: values);
        api.DoPost("/api/echo", values, Hear);
        // Added after DoPost but before anything is sent; the echoed POST has no "late", so the
        // body is fixed at the time of the call.
        values["late"] = true;
        api.DoPut("/api/echo", new Dictionary<string, int> { ["n"] = 1 }, Hear);
        api.DoDelete("/api/echo", Hear, deleteParams: new() { ["id"] = 7 });
        Exchange();

        // Replies may come in any order, so they are told apart by method; a method answered twice
        // would throw here.
        var byMethod = replies.ToDictionary(reply => (string)reply.Reply!["method"]!);
        Assert.Equal(4, byMethod.Count);
        Assert.Equal("""{"a b":"x&y=#+ \u00e9","list":"[1,\"two\"]"}""", Json.Serialize(byMethod["GET"].Reply!["fields"]));
        Assert.Equal($"{server.Address}/api/echo?{query}", byMethod["GET"].Url);
        Assert.Equal("""{"a b":"x&y=#+ \u00e9","list":[1,"two"]}""", Json.Serialize(byMethod["POST"].Reply!["fields"]));
        Assert.Equal("""{"n":1}""", Json.Serialize(byMethod["PUT"].Reply!["fields"]));
        Assert.Equal("""{"id":"7"}""", Json.Serialize(byMethod["DELETE"].Reply!["fields"]));
        // No handler may stay in the scene once its reply is delivered.
        Assert.Null(Find.One<NetworkThreadingHandler>());
    }

    /// <summary>
    /// The failing and the slow server each leave one WebException line in the log; a garbled body
    /// leaves none, yet the caller gets null in all three cases.
    /// </summary>
    [Theory]
    [InlineData(ServerMood.Failing, 1)]
    [InlineData(ServerMood.Garbage, 0)]
    [InlineData(ServerMood.Slow, 1)]
    public void Every_failure_is_a_missing_reply(ServerMood mood, int logged)
    {
        server.Mood = mood;
        // The slow server never answers by itself, so only the request's own timeout of 1 can end
        // the wait.
        server.Delay = Timeout.InfiniteTimeSpan;
        // only by the real clock does a request time out
        if (mood == ServerMood.Slow) world.Epoch = null;
        api.DoPost("/api/echo", new Dictionary<string, int>(), Hear, timeout: 1);
        Exchange();
        Assert.Null(Assert.Single(replies).Reply);
        Assert.Equal(logged, Log.Lines.Count(line => line.Text.Contains("DoPost(). url:" + server.Address + "/api/echo WebException: ")));
    }

    [Fact]
    public void Without_a_server_the_reply_is_missing()
    {
        new JsonApiRequester(TestBench.NoServer).DoGet("/api/echo", Hear);
        Exchange();
        Assert.Null(Assert.Single(replies).Reply);
    }

    [Fact]
    public void Replies_that_come_together_are_heard_in_the_order_of_their_requests()
    {
        OpenRequests.AreHeld = true;
        new SceneObject("sender").Add<Sender>().Send = number => api.DoPut("/api/echo", new Dictionary<string, int> { ["n"] = number }, Hear);
        // Each round lets the sender ask once more, so three held requests are waiting when the
        // hold ends and a single step delivers them together.
        for (var i = 0; i < 3; i++) Exchange();
        Assert.Empty(replies);
        OpenRequests.AreHeld = false;
        world.Step();
        Assert.Equal(["""{"n":1}""", """{"n":2}""", """{"n":3}"""], replies.Select(reply => Json.Serialize(reply.Reply!["fields"])));
    }

    [Fact]
    public void A_change_of_the_scene_calls_off_only_those_that_ask_for_it()
    {
        // no reply may come before the scene changes
        OpenRequests.AreHeld = true;
        world.Scenes.Source = name => SceneObject.Store(name);
        api.DoGet("/api/echo", Hear, destroy: true, getParams: new() { ["q"] = "off" });
        api.DoGet("/api/echo", Hear, getParams: new() { ["q"] = "on" });
        world.Step();
        // The scene is changed while both answers are held; the request with destroy: true goes
        // with the old scene, and only "on" is heard.
        world.Scenes.Load("next");
        Exchange();
        OpenRequests.AreHeld = false;
        world.Step();
        Assert.Equal("""{"q":"on"}""", Json.Serialize(Assert.Single(replies).Reply!["fields"]));
    }

    /// <summary>
    /// Buckets A and B lead to shards 1 and 2, but only for league paths on the public host; other
    /// paths and local servers keep their address.
    /// </summary>
    [Theory]
    [InlineData("https://api.brightwin.example", "A", "/api/league/1", "https://api-leagues-1.brightwin.example/api/league/1")]
    [InlineData("https://api.brightwin.example", "B", "/api/league/1", "https://api-leagues-2.brightwin.example/api/league/1")]
    [InlineData("https://api.brightwin.example", "A", "/api/users", "https://api.brightwin.example/api/users")]
    [InlineData("http://127.0.0.1:5000", "A", "/api/league", "http://127.0.0.1:5000/api/league")]
    [InlineData("http://localhost:5000", "A", "/api/league", "http://localhost:5000/api/league")]
    public void League_paths_go_to_the_players_shard(string host, string bucket, string path, string expected)
    {
        App.Player.playerBucket = bucket;
        new JsonApiRequester(host).DoGet(path, null);
        Assert.Equal(expected, Find.One<NetworkThreadingHandler>()!.Request_!.url);
    }
}
