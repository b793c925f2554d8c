using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Runs a game in its window by the real clock, until the player or the game ends it.</summary>
public static class WindowLoop
{
    const int MinimisedPause = 50;

    public static void Run(GameHost host, Display display)
    {
        var world = host.World;
        var last = Stopwatch.GetTimestamp();
        while (!world.QuitAsked && !world.CloseAsked)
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
        host.Close();
    }
}
