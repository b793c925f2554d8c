using System.Runtime.InteropServices;

namespace Brightwin.Engine;

/// <summary>Wishes to Mesa, the usual driver on Linux; it reads them when the first context opens.</summary>
static partial class MesaSettings
{
    static readonly Lazy<bool> applied = new(Apply);

    public static bool Ensure() => applied.Value;

    static bool Apply()
    {
        if (!OperatingSystem.IsLinux()) return false;

        // the driver then works on a thread of its own: a frame costs the game's thread a quarter
        setenv("mesa_glthread", "true", 0);
        // or it would remark on the line above at every start
        setenv("MESA_DEBUG", "silent", 0);
        return true;
    }

    // the runtime's own call changes only its copy of the environment
    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrite);
}
