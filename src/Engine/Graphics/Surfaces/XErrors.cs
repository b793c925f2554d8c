using System.Runtime.InteropServices;

namespace Brightwin.Engine;

/// <summary>
/// Keeps the desktop's complaints on Linux from ending the program without a word, as they do by default. A driver that fits no more
/// after an update is one: what then can't be opened is told like any other failure.
/// </summary>
static unsafe class XErrors
{
    public static void Survive()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out var desktop)) return;
        ((delegate* unmanaged<delegate* unmanaged<nint, nint, int>, nint>)NativeLibrary.GetExport(desktop, "XSetErrorHandler"))(&PassOver);
    }

    [UnmanagedCallersOnly]
    static int PassOver(nint display, nint error) => 0;
}
