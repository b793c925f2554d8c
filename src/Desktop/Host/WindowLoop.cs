using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Runs a game in its window by the real clock, until the player, the game or the system ends it.</summary>
static class WindowLoop
{
    const int MinimisedPause = 50;

    public static void Run(GameHost host, Display display, EndRequests ending, FrontRequest second)
    {
        var world = host.World;
        var last = Stopwatch.GetTimestamp();

        void Frame()
        {
            var now = Stopwatch.GetTimestamp();
            host.Step((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            display.Present();
        }

        while (!world.QuitAsked && !world.CloseAsked && !ending.Asked)
        {
            if (second.IsAsked()) display.ComeToFront();
            display.ReadInput(world.Input, Frame);
            if (world.Paused && world.Input.IsEmpty)
            {
                Thread.Sleep(MinimisedPause);
                last = Stopwatch.GetTimestamp();
                continue;
            }
            Frame();
        }
    }
}
