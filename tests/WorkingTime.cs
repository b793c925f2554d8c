using System.Diagnostics;
using System.Globalization;

namespace Brightwin.Tests;

/// <summary>How long this thread has run on a core; a busy machine doesn't count. Systems that can't say give the clock.</summary>
static class WorkingTime
{
    const string Scheduler = "/proc/thread-self/schedstat";

    public static TimeSpan Now => File.Exists(Scheduler)
        ? TimeSpan.FromMicroseconds(long.Parse(File.ReadAllText(Scheduler).Split(' ')[0], CultureInfo.InvariantCulture) / 1000d)
        : Stopwatch.GetElapsedTime(0);
}
