using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brightwin.Desktop;

/// <summary>Runs a game in its window by the real clock, until the player, the game or the system ends it.</summary>
public static class WindowLoop
{
    const int MinimisedPause = 50;

    public static void Run(GameHost host, Display display)
    {
        var world = host.World;
        var ending = new CancellationTokenSource();
        // logging out, or Ctrl+C in the terminal, closes the game as its window would; a second request is obeyed at once
        void End(PosixSignalContext signal)
        {
            signal.Cancel = !ending.IsCancellationRequested;
            ending.Cancel();
        }
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);

        var last = Stopwatch.GetTimestamp();
        while (!world.QuitAsked && !world.CloseAsked && !ending.IsCancellationRequested)
        {
            display.ReadInput(world.Input);
            if (world.Paused && world.Input.IsEmpty)
            {
                Thread.Sleep(MinimisedPause);
                last = Stopwatch.GetTimestamp();
                continue;
            }
            var now = Stopwatch.GetTimestamp();
            host.Step((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            display.Present();
        }
    }
}
