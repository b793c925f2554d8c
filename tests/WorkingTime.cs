using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightwin.Tests;

/// <summary>How long this thread has run on a core; a busy machine doesn't count. Elsewhere than on Linux it is the clock.</summary>
static partial class WorkingTime
{
    const int ThisThread = 3;

    /// <summary>Milliseconds of the yardstick on the idle machine that the tests' limits were set on.</summary>
    const double UsualYardstick = 3.1;

    public static TimeSpan Now => OperatingSystem.IsLinux() && clock_gettime(ThisThread, out var time) == 0
        ? TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000d)
        : Stopwatch.GetElapsedTime(0);

    /// <summary>
    /// A limit in milliseconds as it is on this machine at present: a slower processor, or one whose memory others keep busy, gets as
    /// much more as it takes longer for work that no change of the game touches.
    /// </summary>
    public static double Allow(double milliseconds)
    {
        var took = new double[9];
        for (var i = 0; i < took.Length; i++)
        {
            var began = Now;
            SortNumbers();
            took[i] = (Now - began).TotalMilliseconds;
        }
        Array.Sort(took);
        return milliseconds * Math.Max(took[took.Length / 2] / UsualYardstick, 1);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void SortNumbers()
    {
        var (numbers, next) = (new int[50_000], 1u);
        for (var i = 0; i < numbers.Length; i++) numbers[i] = (int)(next = next * 1_664_525 + 1_013_904_223);
        Array.Sort(numbers);
    }

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out Reading time);

    struct Reading
    {
        public long Seconds, Nanoseconds;
    }
}
