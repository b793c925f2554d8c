using System.Runtime.InteropServices;

namespace Brightwin.Desktop;

/// <summary>The memory that the drawing library and the graphics driver take from the C library.</summary>
static unsafe class NativeHeap
{
    const int TrimThreshold = -1, MappingThreshold = -3, LargeBlock = 512 << 10, Reserve = 8 << 20;

    /// <summary>
    /// Lets freed pictures go back to the system. The usual C library of Linux would keep them, for each thread apart. What
    /// the driver takes and frees in each frame stays, or each frame would fetch it from the system again.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var found)) return;
        var setOption = (delegate* unmanaged<int, int, int>)found;
        setOption(MappingThreshold, LargeBlock);
        setOption(TrimThreshold, Reserve);
    }
}
