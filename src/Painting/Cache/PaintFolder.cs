using System.Runtime.InteropServices;

namespace Brightwin.Painting;

/// <summary>
/// The cache's files. Programs of any version may share the folder: a name always means the same content, a file appears whole,
/// and only a full folder loses any, those first that nobody has used for longest.
/// </summary>
/// <param name="shipped">Holds what was painted before the program was handed out; it is only read.</param>
sealed class PaintFolder(string folder, long limit, string shipped)
{
    public const string Atlas = ".atlas", Sound = ".sound", Sums = ".sums";

    // a file's date tells its last use this exactly
    static readonly TimeSpan datePrecision = TimeSpan.FromHours(1);

    readonly Lock trimming = new();

    /// <summary>What may be written before the folder is measured again.</summary>
    long allowance;

    /// <summary>What the reader makes of the file; null when it is missing or damaged.</summary>
    public T? Read<T>(string name, Func<ReadOnlySpan<byte>, T?> read) where T : class => ReadAll(name, read).FirstOrDefault();

    /// <summary>What the reader makes of the player's own file and of the one that came with the program, as far as there are any.</summary>
    public IEnumerable<T> ReadAll<T>(string name, Func<ReadOnlySpan<byte>, T?> read) where T : class =>
        new[] { folder, shipped }.Select(place => Read(Path.Combine(place, name), read, place == folder)).OfType<T>();

    static T? Read<T>(string file, Func<ReadOnlySpan<byte>, T?> read, bool noteUse) where T : class
    {
        if (!File.Exists(file)) return null;
        try
        {
            if (noteUse && DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > datePrecision) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return Open(file, read);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warn($"{file} is painted again: {e.Message}");
            return null;
        }
    }

    // a machine's files are megabytes that are needed for a moment: in the managed heap they would lie until it is collected
    static unsafe T? Open<T>(string file, Func<ReadOnlySpan<byte>, T?> read) where T : class
    {
        using var stream = File.OpenRead(file);
        var length = checked((int)stream.Length);
        var bytes = NativeMemory.Alloc((nuint)length);
        try
        {
            stream.ReadExactly(new(bytes, length));
            return read(new(bytes, length));
        }
        finally
        {
            NativeMemory.Free(bytes);
        }
    }

    /// <summary>Stores the bytes if it can.</summary>
    public void Write(string name, ReadOnlySpan<byte> bytes)
    {
        var file = Path.Combine(folder, name);
        try
        {
            Directory.CreateDirectory(folder);
            var unfinished = $"{file}.{Guid.NewGuid():N}";
            try
            {
                File.WriteAllBytes(unfinished, bytes);
                File.Move(unfinished, file, true);
            }
            finally
            {
                // on a full disk a part of it would take the room that the player's progress needs
                File.Delete(unfinished);
            }
            MakeRoom(bytes.Length);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{folder} could not take {name}, which may be painted at every start: {e.Message}");
        }
    }

    /// <summary>Adds a line to a file that may be lost without harm.</summary>
    public void Append(string name, string line)
    {
        try
        {
            Directory.CreateDirectory(folder);
            lock (trimming) File.AppendAllText(Path.Combine(folder, name), line);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{folder} could not take {name}, which makes starts slower: {e.Message}");
        }
    }

    void MakeRoom(int written)
    {
        lock (trimming)
        {
            allowance -= written;
            if (allowance >= 0) return;

            allowance = limit / 16;
            var room = limit - allowance;
            var paintings = new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories)
                .Where(file => (file.Name.Contains(Atlas) || file.Name.Contains(Sound) || file.Name.Contains(Sums)) && file.Exists);
            foreach (var file in paintings.OrderByDescending(file => file.LastWriteTimeUtc))
            {
                room -= file.Length;
                if (room < 0) file.Delete();
            }
        }
    }
}
