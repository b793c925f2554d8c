using System.Diagnostics;

namespace Brightwin.Engine;

/// <summary>Keeps frames apart on monitors that are faster than the game, without adding up small delays.</summary>
sealed class FramePacer
{
    long due;

    public void Wait(double seconds)
    {
        var length = (long)(seconds * Stopwatch.Frequency);
        var now = Stopwatch.GetTimestamp();
        // the monitor's own pace counts when it is only a little faster
        var left = due - length / 20 - now;
        if (left > 0) SDL.SDL3.SDL_DelayPrecise((ulong)(left * 1e9 / Stopwatch.Frequency));

        now = Stopwatch.GetTimestamp();
        due = Math.Max(due, now - length / 2) + length;
    }
}
