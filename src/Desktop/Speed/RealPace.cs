using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Runs the game by the real clock, drawn and no faster than on a monitor, and takes the time since the program began.</summary>
sealed class RealPace(Display display)
{
    // the game is not told of longer stalls: on a busy machine it would give up waiting for what is only slow
    const float LongestFrame = 0.1f;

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
        return MathF.Min(length, LongestFrame);
    }

    public static double SinceProgramBegan()
    {
        using var own = Process.GetCurrentProcess();
        return (DateTime.Now - own.StartTime).TotalMilliseconds;
    }
}
