using System.Collections.Concurrent;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>
/// Keeps what was painted, each under the checksum of its recipe. Work runs on other threads; games that ask for the same
/// thing at once share one painting, and each gets a copy of its own to dispose.
/// </summary>
public sealed class PaintCache
{
    /// <summary>Has room for the machines that a player comes back to.</summary>
    public const long UsualLimit = 1L << 30;

    readonly PaintFolder files;
    readonly KnownSums sums;
    readonly ConcurrentDictionary<string, Task> running = new();
    readonly ConcurrentStack<Task> waiting = new();
    readonly SemaphoreSlim hands = new(Math.Max(1, Environment.ProcessorCount - 1));

    /// <param name="limit">Bytes that the folder may hold.</param>
    /// <param name="shipped">Where paintings lie that came with the program; none = beside it.</param>
    public PaintCache(string folder, long limit = UsualLimit, string? shipped = null) =>
        sums = new(files = new(folder, limit, shipped ?? Path.Combine(ShippedFiles.Folder, "paintings")));

    /// <summary>Raised on any thread after each new painting.</summary>
    public event Action? Painted;

    /// <summary>The atlas from disk, or painted now and stored.</summary>
    /// <param name="name">What it is, for the file's name.</param>
    /// <param name="wish">What the caller asks of the painter: to the same program, the same wish is the same recipe.</param>
    /// <param name="recipe">All that its looks depend on.</param>
    public Task<StoredAtlas> Atlas(string name, string wish, Func<string> recipe, Func<PaintedAtlas> paint) => Get(name, wish, recipe, PaintFolder.Atlas, PaintFile.ReadAtlas, () =>
    {
        using var atlas = paint();
        return PaintFile.Write(atlas);
    });

    /// <summary>The sound from disk, or made now and stored.</summary>
    public Task<Waveform> Sound(string name, string wish, Func<string> recipe, Func<PaintedSound> make) =>
        Get(name, wish, recipe, PaintFolder.Sound, PaintFile.ReadSound, () =>
        {
            using var sound = make();
            return PaintFile.Write(sound);
        });

    // What is new is read back from its bytes: the first run then shows exactly what later runs will show.
    Task<T> Get<T>(string name, string wish, Func<string> recipe, string kind, Func<ReadOnlySpan<byte>, T> read, Func<SKData> paint) where T : class => Task.Run(async () =>
    {
        var file = $"{name}-{sums.Of($"{kind} {name} {wish}", () => recipe() + PaintFile.Form)}{kind}";
        while (true)
        {
            if (files.Read(file, read) is { } stored) return stored;
            var own = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            var first = running.GetOrAdd(file, own.Task);
            if (first != own.Task)
            {
                await first;
                continue;
            }
            try
            {
                return await InTurn(() => Fetch(file, read, paint));
            }
            finally
            {
                running.TryRemove(file, out _);
                own.SetResult();
            }
        }
    });

    T Fetch<T>(string file, Func<ReadOnlySpan<byte>, T> read, Func<SKData> paint) where T : class
    {
        // while it waited for its turn, another game or program may have painted it
        if (files.Read(file, read) is { } stored) return stored;
        using var painted = paint();
        files.Write(file, painted.AsSpan());
        return read(painted.AsSpan());
    }

    /// <summary>The latest wish goes first: what the player looks at now doesn't wait for all that he has scrolled past.</summary>
    async Task<T> InTurn<T>(Func<T> work)
    {
        var own = new Task<T>(work);
        waiting.Push(own);
        await hands.WaitAsync();
        if (waiting.TryPop(out var latest)) latest.RunSynchronously();
        // it would hold megabytes of blurred pictures until the next collection
        SKGraphics.PurgeAllCaches();
        hands.Release();
        Painted?.Invoke();
        return await own;
    }
}
