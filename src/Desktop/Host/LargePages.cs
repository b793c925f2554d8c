using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightwin.Desktop;

/// <summary>Lets Linux back the managed heap with large pages. Those that a start takes afresh are otherwise 20,000 small ones, a tenth of its work.</summary>
static unsafe partial class LargePages
{
    const int PageSize = 2 << 20, Wanted = 14;

    /// <param name="bytes">How much the heap will grow from here on.</param>
    public static void AskFor(long bytes)
    {
        if (!OperatingSystem.IsLinux()) return;
        // the heap grows upwards from its youngest object; a system that declines goes on as usual
        var youngest = new object();
        var place = *(nint*)Unsafe.AsPointer(ref youngest);
        madvise(place / PageSize * PageSize, (nint)bytes, Wanted);
    }

    [LibraryImport("libc")]
    private static partial int madvise(nint place, nint length, int advice);
}
