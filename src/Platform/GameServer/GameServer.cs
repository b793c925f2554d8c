using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>How the server behaves; the odd ways serve tests and scripts.</summary>
public enum ServerMood { Normal, Slow, Failing, Garbage, Gone }

/// <summary>
/// The game server: JSON over HTTP on the loopback address, its records in the data folder.
/// Unless its host gives it a clock, a seed and a time limit, it answers the same on every run.
/// README.md beside this file lists what it takes and gives, and how a feature joins it.
/// </summary>
public sealed class GameServer : IDisposable
{
    /// <summary>The game asks for something every minute. After a longer pause the clock may have been put forward.</summary>
    static readonly TimeSpan longestPause = TimeSpan.FromHours(1);

    readonly RouteTable routes = new();
    readonly HttpDoor door;

    /// <summary>Whether the clock was put back while the server was off can't be known.</summary>
    DateTime lastRequest = DateTime.MaxValue;

    /// <summary>How far the clock is behind the latest request ever, when it was last put back or forward.</summary>
    TimeSpan behind;
    DateTime latestNoted;

    /// <summary>Starts serving at once; the records are opened by the first request.</summary>
    /// <param name="dataFolder">Where the records are kept; without one they end with the server.</param>
    /// <param name="more">Features beside those that the server finds by itself.</param>
    public GameServer(string dataFolder = "", params ServerFeature[] more)
    {
        Features = [.. FindFeatures(), .. more];
        Database = new(dataFolder, () => ServerTables.Prepare(this));
        foreach (var feature in Features)
        {
            feature.Server = this;
            feature.AddRoutes(routes);
        }
        door = new(this);
    }

    /// <summary>The base address that the client is configured with, without a slash at its end.</summary>
    public string Address => door.Address;

    public ServerMood Mood { get; set; }

    /// <summary>How long a slow server takes for each answer.</summary>
    public TimeSpan Delay { get; set; } = TimeSpan.FromSeconds(3);

    /// <summary>How long a client may take to send its request.</summary>
    public TimeSpan TimeForARequest
    {
        get => door.TimeForARequest;
        set => door.TimeForARequest = value;
    }

    /// <summary>Tells the time in UTC.</summary>
    public Func<DateTime> Clock { get; init; } = () => World.FirstDay;

    /// <summary>
    /// The time to note for something that lasts from now on: noted by a clock that is behind, it would be over as soon as that
    /// is put right.
    /// </summary>
    internal DateTime Beginning => Clock() + behind;

    /// <summary>What a new database takes as the seed of its world.</summary>
    public long FirstSeed { get; init; }

    /// <summary>What packs are made of; without one the program's own content.</summary>
    public ContentFolder? Content { get; init; }

    /// <summary>The host sets them to suit the game.</summary>
    public GameFigures Figures { get; set; } = new(FirstPack: 200_000_000, JackpotUnit: 2_500, ClubMultiplier: 1, WelcomeCredits: 500);

    /// <summary>Remote configuration by section; every answer to a player carries it.</summary>
    public JsonObject Knobs { get; set; } = [];

    /// <summary>Lets the maker's own devices restore progress without a link code; empty = nobody.</summary>
    public string CompanyDeviceCode { get; set; } = "";

    /// <summary>Only a server that runs for staff takes resets and samples.</summary>
    public bool ServesStaff { get; set; }

    public ServerPlayers Players => Feature<ServerPlayers>();

    internal void MustServeStaff()
    {
        if (!ServesStaff) throw new Refusal(HttpStatusCode.Forbidden, "This is for staff only.");
    }

    public int RequestCount => door.RequestCount;

    internal IReadOnlyList<ServerFeature> Features { get; }

    internal ServerDatabase Database { get; }

    public T Feature<T>() where T : ServerFeature => Features.OfType<T>().Single();

    /// <summary>Chance that falls the same whenever this world is asked about the same topic, such as "clubs/7/week 23".</summary>
    public Random Dice(string topic)
    {
        var seed = Database.Read("SELECT seed FROM world", row => row.GetInt64(0))[0];
        var mixed = SHA256.HashData([.. BitConverter.GetBytes(seed), .. Encoding.UTF8.GetBytes(topic)]);
        return new(BitConverter.ToInt32(mixed));
    }

    public void Dispose()
    {
        door.Dispose();
        Database.Dispose();
    }

    /// <summary>Answers in one transaction: a refusal or a failure leaves the records as they were.</summary>
    internal ServerReply Answer(ServerRequest request)
    {
        var route = routes.Find(request.Method, request.Path);
        if (Clock() < lastRequest || Clock() - lastRequest > longestPause) Database.Do(MendTimes);
        lastRequest = Clock();
        return Database.Do(() =>
        {
            // others came first: the client has told the player by now that this failed, and goes by what it hears later
            request.GivenUp.ThrowIfCancellationRequested();
            NoteTime();
            if (!route.IsOpen) request.Player = Players.Holding(request.Secret) ?? throw Refusal.NotThePlayer();
            return route.Answer(request);
        });
    }

    void MendTimes()
    {
        var latest = Database.Read("SELECT ticks FROM latest_request", row => new DateTime(row.GetInt64(0), DateTimeKind.Utc)).FirstOrDefault();
        behind = latest > Clock() ? latest - Clock() : TimeSpan.Zero;
        // a clock that shows years ago has lost its time
        if (Clock() < World.FirstDay.AddYears(-1)) return;
        foreach (var feature in Features) feature.MendTimes();
    }

    /// <summary>Every few minutes is enough.</summary>
    void NoteTime()
    {
        if (Beginning - latestNoted < TimeSpan.FromMinutes(5)) return;
        latestNoted = Beginning;
        Database.Run("DELETE FROM latest_request; INSERT INTO latest_request (ticks) VALUES ($1)", latestNoted.Ticks);
    }

    static IEnumerable<ServerFeature> FindFeatures() => typeof(GameServer).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(ServerFeature)) && !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (ServerFeature)Activator.CreateInstance(type)!);
}
