using System.Diagnostics;
using System.Text.Json;
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>The program as a player starts it: a process of its own, a window, the real clock and a mouse.</summary>
public sealed class RealWindowTests : IDisposable
{
    static readonly string[] waysOn = ["collect", "close", "ok"];

    readonly TemporaryFolder data = new();

    record Place(string Name, int X, int Y);

    record Sight(string Window, bool AtRest, decimal Spins, Place[] Machines, Place? SpinButton, Place[] Taps);

    public void Dispose() => data.Dispose();

    [OnVirtualScreen]
    public void ANewPlayerClicksIntoAMachineAndSpins()
    {
        using var screen = new VirtualScreen();
        // a HUP is ignored by whatever nohup has started, and so by the game of a test run in the background
        using var game = screen.Start("env", "--default-signal=HUP", "dotnet", "exec", typeof(CommandTable).Assembly.Location, "play", "--data", data.Path, "--seed", "1", "--tell");
        using var watchdog = new System.Threading.Timer(_ => game.Kill(), null, TestBench.Patience, Timeout.InfiniteTimeSpan);
        try
        {
            PlayOneSpin(screen, game);
            Assert.InRange(screen.Colours, 10_000, int.MaxValue);

            // what a terminal sends when somebody closes it, to which nothing can be written any more
            VirtualScreen.AskToEnd(game, "HUP");
            game.StandardOutput.ReadToEnd();
            game.WaitForExit();
            Assert.Equal(0, game.ExitCode);
            Assert.DoesNotContain(new SettingsStore(data.Path).GetString("pp_paid_spins"), new[] { "", "0" });
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }
    }

    static void PlayOneSpin(VirtualScreen screen, Process game)
    {
        var (last, steady, told) = (default(Place), 0, "");
        while (true)
        {
            told = game.StandardOutput.ReadLine() ?? throw new IOException($"The game ended or hung. Last it told: {told}");
            Assert.StartsWith("{\"window\"", told);
            var sight = JsonSerializer.Deserialize<Sight>(told, JsonSerializerOptions.Web)!;
            if (sight is { Spins: > 0, AtRest: true }) return;

            // what has stood still for a while has finished moving in, and isn't what the last click has just sent away
            var next = Choose(sight);
            (last, steady) = (next, next == last ? steady + 1 : 0);
            if (next is not null && steady % 4 == 1) screen.Click(next.X, next.Y);
        }
    }

    static Place? Choose(Sight sight) => sight switch
    {
        { Window: not "" } => sight.Taps.FirstOrDefault(tap => waysOn.Any(word => tap.Name.Contains(word, StringComparison.OrdinalIgnoreCase))),
        { AtRest: true } => sight.SpinButton ?? sight.Machines.FirstOrDefault(machine => machine.Name == "Knight"),
        _ => null,
    };
}
