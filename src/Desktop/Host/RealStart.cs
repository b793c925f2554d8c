using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Lets the game start by the real clock, drawn and no faster than on a monitor, and takes the time since the program began.</summary>
sealed class RealStart(Display display)
{
    long last = Stopwatch.GetTimestamp();

    /// <summary>From the start of the program to the latest frame.</summary>
    public double Milliseconds { get; private set; } = SinceProgramBegan();

    /// <summary>Shows the present frame; answers how long the next one is.</summary>
    public float NextFrame()
    {
        Screen.Draw();
        display.Present();
        var left = GameHost.Frame - Stopwatch.GetElapsedTime(last).TotalSeconds;
        if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));

        var now = Stopwatch.GetTimestamp();
        var length = (float)Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        Milliseconds = SinceProgramBegan();
        return length;
    }

    static double SinceProgramBegan() => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
}
