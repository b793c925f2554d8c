using System.Diagnostics;

namespace Brightwin.Engine;

/// <summary>
/// Whole files that outlive a crash: it leaves either the old content or the new, never a part. What can't be used is set
/// aside and never written over, for it may be good, or of use to whoever mends it.
/// </summary>
public static class SafeFile
{
    static readonly TimeSpan longestScan = TimeSpan.FromSeconds(1);

    public static void Write(string path, ReadOnlySpan<byte> content) => Put(WriteTemporary(path, content), path);

    /// <summary>What the reader makes of the content; null when there is no file, or when it had to be set aside.</summary>
    /// <param name="path">Empty in a game that keeps no files.</param>
    /// <param name="read">Throws a <see cref="FormatException"/> or an <see cref="OverflowException"/> for a damaged file.</param>
    /// <param name="isVital">A file that can't be opened now is left where it is, and the failure is the caller's.</param>
    public static T? Read<T>(string path, Func<byte[], T> read, bool isVital = false) where T : class
    {
        if (path == "") return null;
        try
        {
            return Directory.Exists(path) ? throw new FormatException("It is a folder.") : read(File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (Exception e) when (e is FormatException or OverflowException || (!isVital && e is IOException or UnauthorizedAccessException))
        {
            SetAside(path, e.Message);
            return null;
        }
    }

    /// <summary>Moves a file or folder out of the way, which needs no right to read it and no room on the disk.</summary>
    public static void SetAside(string path, string reason)
    {
        var aside = path + ".damaged";
        for (var i = 2; Path.Exists(aside); i++) aside = $"{path}.damaged{i}";
        try
        {
            // in spite of its name this moves files, too
            Directory.Move(path, aside);
            Log.Warn($"{path} can't be used and now lies in {Path.GetFileName(aside)}: {reason}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} can't be used and can't be moved: {reason} {e.Message}");
        }
    }

    /// <summary>Makes the folder if it is missing, also in the place of a link that leads nowhere.</summary>
    public static void MakeFolder(string path)
    {
        if (!Directory.Exists(path) && new FileInfo(path).LinkTarget is not null) SetAside(path, "It leads nowhere.");
        Directory.CreateDirectory(path);
    }

    internal static string TemporaryOf(string path) => path + ".new";

    /// <summary>The first half of a write: the content is safe on the disk beside the target, under the name returned.</summary>
    internal static string WriteTemporary(string path, ReadOnlySpan<byte> content, bool secret = false)
    {
        MakeFolder(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var temporary = TemporaryOf(path);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (secret && !OperatingSystem.IsWindows())
        {
            File.Delete(temporary);
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        using var file = new FileStream(temporary, options);
        file.Write(content);
        file.Flush(flushToDisk: true);
        return temporary;
    }

    /// <summary>The second half: the file takes the place of whatever stands there.</summary>
    internal static void Put(string file, string path)
    {
        if (Directory.Exists(path)) SetAside(path, "A file belongs there.");
        Insist(() => File.Move(file, path, overwrite: true));
    }

    /// <summary>Windows refuses to replace a file that another program, such as a virus scanner, has open just now.</summary>
    static void Insist(Action move)
    {
        var patience = Stopwatch.StartNew();
        while (true)
        {
            try
            {
                move();
                return;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException && OperatingSystem.IsWindows() && patience.Elapsed < longestScan)
            {
                Thread.Sleep(20);
            }
        }
    }
}
