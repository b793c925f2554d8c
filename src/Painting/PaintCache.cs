using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Brightwin.Painting;

/// <summary>
/// Keeps what was painted in a folder, by name, description and version of the painter. Work runs on other threads;
/// games that ask for the same thing at once share one painting. Nobody disposes a result: another game may use it.
/// </summary>
public sealed class PaintCache
{
    // changes with every change of the painter's code
    static readonly string version = typeof(PaintCache).Module.ModuleVersionId.ToString("N")[..12];

    static readonly TimeSpan kept = TimeSpan.FromDays(2);

    readonly string folder;
    readonly ConcurrentDictionary<string, Lazy<Task>> running = new();
    readonly SemaphoreSlim hands = new(Math.Max(1, Environment.ProcessorCount - 1));

    public PaintCache(string folder)
    {
        this.folder = Path.Combine(folder, version);
        RemoveOldVersions(folder);
    }

    /// <summary>The atlas from disk, or painted now and stored.</summary>
    /// <param name="name">What it is, for the file's name.</param>
    /// <param name="description">All that its looks depend on.</param>
    public Task<PaintedAtlas> Atlas(string name, string description, Func<PaintedAtlas> paint) => Get(name, description, ".atlas", PaintFile.ReadAtlas, () =>
    {
        using var atlas = paint();
        return PaintFile.Write(atlas);
    });

    /// <summary>The sound from disk, or made now and stored.</summary>
    public Task<PaintedSound> Sound(string name, string description, Func<PaintedSound> make) =>
        Get(name, description, ".sound", PaintFile.ReadSound, () => PaintFile.Write(make()));

    Task<T> Get<T>(string name, string description, string kind, Func<byte[], T> read, Func<byte[]> paint)
    {
        var sum = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(description)))[..16];
        var file = Path.Combine(folder, $"{name}-{sum}{kind}");
        return (Task<T>)running.GetOrAdd(file, _ => new(() => Task.Run(async () =>
        {
            await hands.WaitAsync();
            try
            {
                return Read(file, read) ?? Store(file, paint(), read);
            }
            finally
            {
                hands.Release();
                running.TryRemove(file, out var _);
            }
        }))).Value;
    }

    static T? Read<T>(string file, Func<byte[], T> read)
    {
        if (!File.Exists(file)) return default;
        try
        {
            return read(File.ReadAllBytes(file));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warn($"{file} is painted again: {e.Message}");
            return default;
        }
    }

    // The result is read back from the stored bytes: the first run then shows exactly what later runs will show.
    static T Store<T>(string file, byte[] bytes, Func<byte[], T> read)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var unfinished = $"{file}.{Guid.NewGuid():N}";
            File.WriteAllBytes(unfinished, bytes);
            File.Move(unfinished, file, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{file} cannot be stored and will be painted at every start: {e.Message}");
        }
        return read(bytes);
    }

    // another program may still use a version that was painted into lately
    static bool IsOutdated(string folder) =>
        Path.GetFileName(folder) is { Length: 12 } name && name != version && name.All(char.IsAsciiHexDigit) && DateTime.UtcNow - Directory.GetLastWriteTimeUtc(folder) > kept;

    static void RemoveOldVersions(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var old in Directory.GetDirectories(folder).Where(IsOutdated))
        {
            try
            {
                Directory.Delete(old, true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"{old} holds pictures of an older version and cannot be removed: {e.Message}");
            }
        }
    }
}
