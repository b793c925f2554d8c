using System.Diagnostics;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>How the server behaves; the odd ways serve tests and scripts.</summary>
public enum ServerMood { Normal, Slow, Failing, Garbage, Gone }

/// <summary>
/// The game server: JSON over HTTP on the loopback address, its records in the data folder.
/// README.md beside this file lists what it takes and gives.
/// </summary>
public sealed class GameServer : IDisposable
{
    /// <summary>Largest body taken, in bytes.</summary>
    public const int LargestBody = 512 * 1024;

    const int TriesForAPort = 50;

    readonly HttpListener listener;
    readonly RouteTable routes = new();
    readonly CancellationTokenSource ended = new();
    readonly Lazy<ServerDatabase> database;

    /// <summary>Starts serving at once; the records are opened by the first request.</summary>
    /// <param name="dataFolder">Where the records are kept; without one they end with the server.</param>
    /// <param name="port">0 takes any free port.</param>
    public GameServer(string dataFolder = "", int port = 0)
    {
        database = new(() => new ServerDatabase(dataFolder));
        Players = new(database);
        new UserRoutes(this).AddTo(routes);
        listener = Listen(port, out var address);
        Address = address;
        _ = Task.Run(Accept);
    }

    /// <summary>The base address that the client is configured with, without a slash at its end.</summary>
    public string Address { get; }

    public ServerMood Mood { get; set; }

    /// <summary>How long a slow server takes for each answer.</summary>
    public TimeSpan Delay { get; set; } = TimeSpan.FromSeconds(3);

    /// <summary>Tells the time in UTC; a host that owns the game's time gives its own.</summary>
    public Func<DateTime> Clock { get; init; } = () => DateTime.UtcNow;

    /// <summary>Remote configuration by section; every answer to a player carries it.</summary>
    public JsonObject Knobs { get; set; } = [];

    /// <summary>Lets the maker's own devices restore progress without a link code; empty = nobody.</summary>
    public string CompanyDeviceCode { get; set; } = "";

    public ServerPlayers Players { get; }

    /// <summary>Where features add their own routes.</summary>
    public RouteTable Routes => routes;

    public int RequestCount { get; private set; }

    public void Dispose()
    {
        if (ended.IsCancellationRequested) return;
        ended.Cancel();
        listener.Close();
        if (database.IsValueCreated) database.Value.Dispose();
    }

    static HttpListener Listen(int port, out string address)
    {
        for (var attempt = 1; ; attempt++)
        {
            var chosen = port != 0 ? port : Random.Shared.Next(49152, 65536);
            address = $"http://127.0.0.1:{chosen}";
            var made = new HttpListener { IgnoreWriteExceptions = true };
            made.Prefixes.Add(address + "/");
            try
            {
                made.Start();
                return made;
            }
            catch (HttpListenerException) when (port == 0 && attempt < TriesForAPort)
            {
                made.Close();
            }
        }
    }

    async Task Accept()
    {
        while (!ended.IsCancellationRequested)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync();
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                if (ended.IsCancellationRequested) return;
                Log.Exception(e, "game server");
                continue;
            }
            RequestCount++;
            _ = Task.Run(() => Serve(context));
        }
    }

    async Task Serve(HttpListenerContext context)
    {
        try
        {
            if (Mood == ServerMood.Slow) await Task.Delay(Delay, ended.Token);
            if (Mood == ServerMood.Gone)
            {
                context.Response.Abort();
                return;
            }
            var (status, text) = Mood switch
            {
                ServerMood.Failing => (500, """{"error":"The server is failing on purpose."}"""),
                ServerMood.Garbage => (200, "<html>{\"meta\":{\"versions\":[}}"),
                _ => await Answer(context.Request),
            };
            await Send(context.Response, status, text);
        }
        catch (Exception e) when (e is OperationCanceledException or ObjectDisposedException or HttpListenerException or IOException)
        {
            // the client or the whole game went away while it was waiting
            Log.Info($"game server: a request ended early ({e.GetType().Name})");
        }
    }

    async Task<(int Status, string Text)> Answer(HttpListenerRequest http)
    {
        var started = Stopwatch.GetTimestamp();
        var path = http.RawUrl?.Split('?')[0] ?? "/";
        try
        {
            var request = await ServerRequest.Read(http, path);
            var reply = routes.Find(request.Method, request.Path)(request);
            Log.Info($"game server: {http.HttpMethod} {path} took {Stopwatch.GetElapsedTime(started).TotalMilliseconds:0.0} ms");
            return (200, reply.ToJsonString());
        }
        catch (Refusal refusal)
        {
            Log.Info($"game server: {http.HttpMethod} {path} refused: {refusal.Message}");
            return (refusal.Status, new JsonObject { ["error"] = refusal.Message }.ToJsonString());
        }
        catch (Exception e) when (e is not (OperationCanceledException or ObjectDisposedException))
        {
            Log.Exception(e, $"game server: {http.HttpMethod} {path}");
            return (500, """{"error":"The server failed."}""");
        }
    }

    static async Task Send(HttpListenerResponse response, int status, string text)
    {
        var body = Encoding.UTF8.GetBytes(text);
        response.StatusCode = status;
        response.ContentType = "application/json; charset=utf-8";
        response.ContentLength64 = body.Length;
        await response.OutputStream.WriteAsync(body);
        response.Close();
    }
}
