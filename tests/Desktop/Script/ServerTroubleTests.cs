/*
 * Runs the game against a TroubledServer with a bad reply, against no server, and against one that
 * keeps its reply back. The first two cases share the script in Play, which spins once, restarts
 * and expects the progress to be there. The slow server needs a loop of its own, as the scripted
 * steps would wait for the reply. Data goes to a temporary folder for the length of a test.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Whatever the game server does, the player plays on and keeps what is theirs.</summary>
public sealed class ServerTroubleTests : IDisposable
{
    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    HostSetup Setup => Paintings.Setup with { DataFolder = place.Path };

    /// <summary>
    /// The first string names the trouble in the failure message, the second is sent as it stands.
    /// "Half a reply" announces 500 bytes of body, but the cut to 300 characters counts the headers
    /// too, so the connection closes too early.
    /// </summary>
    public static TheoryData<string, string> Answers => new()
    {
        { "nothing", "" },
        { "an error", "HTTP/1.1 500 Oh\r\nContent-Length: 0\r\nConnection: close\r\n\r\n" },
        { "no HTTP", "knock knock" },
        { "another site", TroubledServer.Ok("<html>Log in to the hotel's network</html>") },
        { "half a reply", TroubledServer.Ok(new string(' ', 500))[..300] },
        { "values of wrong kinds", TroubledServer.Ok("""{"meta":{"versions":[1]},"srv_time":"noon","knobs":7,"user":{"id":{},"level":"high","credits":[5],"experience_bind":-9,"vip_points":"x","awards":{"a":1},"notices":[null,3]}}""") },
        { "absurd values", TroubledServer.Ok("""{"meta":{"versions":{}},"user":{"id":"1","level":-5,"credits":-1e300,"awards":[{"id":"1","kind":"credits","amount":-600},{"id":"2","kind":"credits","amount":"NaN"}]}}""") },
    };

    [Theory]
    [MemberData(nameof(Answers))]
    public void The_game_plays_on_when_the_server_answers(string what, string answer)
    {
        using var server = new TroubledServer(answer);
        using var run = new DriveRun(Setup, host => BrightwinGame.Start(host.World, server.Address));

        Play(run, what);
    }

    [Fact]
    public void The_game_plays_on_without_a_server()
    {
        using var run = new DriveRun(Setup, host => BrightwinGame.Start(host.World, TestBench.NoServer));

        Play(run, "not at all");
    }

    static void Play(DriveRun run, string what)
    {
        // The huge experience makes the spin raise the level, by one step: after the restart it
        // must be 2.
        run.Play([
            "allow-error WebException",
            "wait OnLobbyLoadingComplete 20",
            "expect player.credits == Economy.initialCredits",
            "click MachineDisplayRoot_WaysOne",
            "wait OnReelsInitialized 20",
            // the server's answer to the change of scene may raise a level too
            "sleep 1",
            "set player.experience 999999999999",
            "play-on",
            "restart",
            "wait OnLobbyLoadingComplete 20",
            "expect PlayStatistics.Current.PaidSpins == 1",
            "expect player.level == 2",
        ]);

        Assert.True(run.Failures.Count == 0, $"The server answered {what}: {string.Join('\n', run.Failures)}");
    }

    [Fact]
    public void Nobody_waits_for_a_slow_server()
    {
        // The server holds its replies back until SetResult is called.
        var patience = new TaskCompletionSource();
        using var server = new TroubledServer(TroubledServer.Ok("""{"meta":{"versions":{}},"user":{"id":"77"}}"""), patience.Task);
        using var host = new GameHost(Setup);
        host.Open(it => BrightwinGame.Start(it.World, server.Address));
        var lobbyStands = false;
        // Once set, the flag stays set, whatever is posted later.
        NotificationCenter.DefaultCenter!.Posted += note => lobbyStands |= note.name == "OnLobbyLoadingComplete";

        // the host's own steps wait for all requests
        void Step(int frames)
        {
            for (; frames > 0; frames--)
            {
                Resources.Arrived.Wait();
                host.World.Step(GameHost.Frame);
            }
        }
        Step(60 * 8);
        Assert.True(lobbyStands);
        Assert.Equal(Player.Unregistered, App.Player.id);
        // Shows that the lobby came up while a reply was still outstanding.
        Assert.True(OpenRequests.Count > 0);

        // The order matters: release the reply, wait until it has arrived, then step so that the
        // game can take it in.
        patience.SetResult();
        OpenRequests.Wait();
        Step(2);
        Assert.Equal("77", App.Player.id);
    }
}
