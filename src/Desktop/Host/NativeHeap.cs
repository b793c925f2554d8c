using System.Runtime.InteropServices;

namespace Brightwin.Desktop;

/// <summary>The memory that the drawing library and the graphics driver take from the C library.</summary>
static unsafe class NativeHeap
{
    const int TrimThreshold = -1, MappingThreshold = -3, MostHeaps = -8, LargeBlock = 512 << 10, Reserve = LargeBlock, Heaps = 2;

    // the usual C library of Linux; elsewhere there is nothing to ask
    static readonly nint library = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var found) ? found : 0;

    /// <summary>
    /// Lets freed pictures go back to the system. The C library would keep them, for each thread apart. What the driver takes
    /// and frees in each frame stays, or each frame would fetch it from the system again.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        var setOption = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (setOption == null) return;
        setOption(MappingThreshold, LargeBlock);
        setOption(TrimThreshold, Reserve);
        setOption(MostHeaps, Heaps);
    }

    /// <summary>Gives back each page that holds nothing any more.</summary>
    public static void ReturnPages()
    {
        var trim = (delegate* unmanaged<nint, int>)Find("malloc_trim");
        if (trim != null) trim(Reserve);
    }

    static nint Find(string function) => library != 0 && NativeLibrary.TryGetExport(library, function, out var found) ? found : 0;
}
