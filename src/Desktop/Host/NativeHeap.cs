using System.Runtime.InteropServices;

namespace Brightwin.Desktop;

/// <summary>The memory that the drawing library and the graphics driver take from the C library.</summary>
static unsafe class NativeHeap
{
    const int MappingThreshold = -3, LargeBlock = 512 * 1024;

    /// <summary>Lets freed pictures go back to the system. The usual C library of Linux would keep them, for each thread apart.</summary>
    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, "mallopt", out var setOption))
            ((delegate* unmanaged<int, int, int>)setOption)(MappingThreshold, LargeBlock);
    }
}
