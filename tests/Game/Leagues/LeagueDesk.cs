/*
 * Sets the stage for the league tests: a game and a server that share one clock, and short steps
 * to join, found, buy, wait and restart. Open starts a game on the same folder each time, so what
 * was saved survives Restart, while LoseServer also replaces the server and its records. The clock
 * can be moved through Skip, and Poll makes the game ask the server at once.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>A rich player of level 11 in the lobby, on a Monday at noon, with a server that keeps his game's time.</summary>
public abstract class LeagueDesk : IDisposable
{
    protected const decimal Start = 1_000_000_000;

    readonly TemporaryFolder folder = new();
    /// <summary>
    /// The time at which the next game starts, and what the server's clock shows while no game is
    /// running.
    /// </summary>
    DateTime opened = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);
    World? world;

    protected LeagueDesk()
    {
        server = NewServer(seed: 7);
        Open();
        game!.Player.level = 11;
        game.Player.SetCredits(Start);
        NotificationCenter.Post("OnDataReady");
        Poll();
    }

    protected GameServer server { get; private set; }

    private protected TestGame game { get; private set; }

    protected static LeaguesDataController DAO => LeaguesManager.DAO;

    protected static LeaguesEventsController Events => LeaguesManager.EVENTS_API;

    protected static LeaguesPowerPlay PowerPlay => LeaguesManager.Instance!.PowerPlay;

    protected static decimal Pack => CreditPacks.First;

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
        folder.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Single quotes become double ones to keep the JSON in tests readable, so no value may contain
    /// an apostrophe.
    /// </summary>
    protected static Dictionary<string, object?> Parse(string json) => (Dictionary<string, object?>)Json.Deserialize(json.Replace('\'', '"'))!;

    /// <summary>
    /// Hands the reply straight to the client, past server and network, and runs no frame.
    /// </summary>
    protected static void Receive(string json) => LeaguesManager.API.Receive("", Parse(json), new());

    protected void Settle() => game.Step(12);

    protected void Poll()
    {
        LeaguesManager.ResetRefreshTime();
        Settle();
    }

    /// <summary>
    /// A negative number puts the clock back.
    /// </summary>
    protected void Skip(double minutes)
    {
        game.World.Epoch += TimeSpan.FromMinutes(minutes);
        Poll();
    }

    protected void Restart()
    {
        // Must be read before the game is disposed, or the new one would start at the old time.
        opened = game.World.UtcNow;
        game.Dispose();
        Open();
    }

    /// <summary>The server begins anew with the next start of the game.</summary>
    protected void LoseServer()
    {
        server.Dispose();
        server = NewServer(seed: 8);
        Restart();
    }

    protected void Join()
    {
        DAO.JoinGuild(DAO.GuildsToJoin.First(club => !club.InviteRequired).ServerId);
        Settle();
    }

    protected void Found()
    {
        DAO.PurchaseGuild(1, "Ours", "", inviteRequired: true, requiredVIPLevel: 0);
        Settle();
    }

    protected void Buy(Action begin)
    {
        begin();
        // The purchase window needs these frames before its button can be clicked.
        game.Step(2);
        game.Click("StandInBuy");
        Settle();
    }

    /// <summary>
    /// The clock looks the world up at each call, so one server can outlive several games.
    /// </summary>
    GameServer NewServer(int seed) => new() { Clock = () => world?.UtcNow ?? opened, FirstSeed = seed };

    void Open()
    {
        // Makes the server fall back on the opening time while the new game is being built,
        // instead of asking the world of the former one.
        world = null;
        game = new(folder, server.Address, today: opened);
        world = game.World;
        game.InLobby();
        Settle();
    }
}
