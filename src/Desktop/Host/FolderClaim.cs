using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Brightwin.Desktop;

/// <summary>Keeps other games out of a data folder, until it is disposed or its process ends.</summary>
sealed partial class FolderClaim : IDisposable
{
    const int Exclusive = 2, AtOnce = 4, Release = 8;

    readonly SafeFileHandle? folder;
    readonly FileStream mark;

    /// <summary>Throws an <see cref="IOException"/> when another game has the folder.</summary>
    public FolderClaim(string dataFolder)
    {
        folder = LockItself(dataFolder);
        try
        {
            mark = LockMark(MarkIn(dataFolder));
        }
        catch
        {
            folder?.Dispose();
            throw;
        }
    }

    public static string MarkIn(string dataFolder) => Path.Combine(dataFolder, "in-use");

    public void Dispose()
    {
        mark.Dispose();
        if (folder is null) return;
        // closing isn't enough while another program is being started: for a moment that one has a copy
        if (!folder.IsInvalid) flock(folder, Release);
        folder.Dispose();
    }

    /// <summary>The mark can be deleted while it is locked, but on Windows; the folder with the player's progress hardly is.</summary>
    static SafeFileHandle? LockItself(string dataFolder)
    {
        if (OperatingSystem.IsWindows()) return null;
        // a browser that the game opens must not take the lock over
        var (closeInOthers, isTaken) = OperatingSystem.IsMacOS() ? (0x1000000, 35) : (0x80000, 11);
        var handle = new SafeFileHandle(open(dataFolder, closeInOthers), ownsHandle: true);
        // the disk of another machine may know no such lock: then the mark has to do
        if (handle.IsInvalid || flock(handle, Exclusive | AtOnce) == 0 || Marshal.GetLastPInvokeError() != isTaken) return handle;
        handle.Dispose();
        throw new IOException($"{dataFolder} is locked.");
    }

    // reading suffices for that, and is mostly allowed even when somebody else has made the file
    static FileStream LockMark(string mark)
    {
        try
        {
            return new(mark, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception e) when (e is UnauthorizedAccessException or FileNotFoundException or DirectoryNotFoundException)
        {
            // a folder, a link that leads nowhere, or left behind by a game that another user has started
            SafeFile.SetAside(mark, e.Message);
            return new(mark, FileMode.CreateNew, FileAccess.ReadWrite, FileShare.None);
        }
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int open(string path, int flags);

    [LibraryImport("libc", SetLastError = true)]
    private static partial int flock(SafeFileHandle file, int operation);
}
