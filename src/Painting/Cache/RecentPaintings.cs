using System.Collections.Concurrent;

namespace Brightwin.Painting;

/// <summary>What was read from the disk lately. A process that runs hundreds of games needs the same paintings again and again.</summary>
/// <param name="room">Bytes that it may take, more or less; 0 = it keeps nothing, as one game has its own.</param>
sealed class RecentPaintings(long room)
{
    readonly ConcurrentDictionary<string, object> kept = new();
    long taken;

    public bool KeepsAny => room > 0;

    public T? Find<T>(string file) where T : class => kept.GetValueOrDefault(file) as T;

    public void Keep(string file, object painting, int size)
    {
        if (!kept.TryAdd(file, painting) || Interlocked.Add(ref taken, size) <= room) return;
        // what most games need is back soon
        kept.Clear();
        Interlocked.Exchange(ref taken, 0);
    }
}
