using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Megabytes of main memory that the program holds, shared files included.</summary>
static class Memory
{
    public static long Now => Read(process => process.WorkingSet64);

    public static long Peak => Read(process => process.PeakWorkingSet64);

    static long Read(Func<Process, long> part)
    {
        using var own = Process.GetCurrentProcess();
        return part(own) >> 20;
    }
}
