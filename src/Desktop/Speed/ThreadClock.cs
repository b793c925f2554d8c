using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brightwin.Desktop;

/// <summary>Milliseconds that the present thread has worked. Elsewhere than on Linux it counts real time, waiting included.</summary>
static partial class ThreadClock
{
    const int ThisThread = 3;

    public static double Now
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
            clock_gettime(ThisThread, out var time);
            return time.Seconds * 1000.0 + time.Nanoseconds / 1e6;
        }
    }

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out Reading time);

    struct Reading
    {
        public long Seconds, Nanoseconds;
    }
}
