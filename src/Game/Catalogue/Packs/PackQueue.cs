namespace Brightwin;

/// <summary>Fetches packs one at a time, in the order asked, and holds them for the rest of the run. Everybody who asks is answered.</summary>
sealed class PackQueue
{
    readonly Dictionary<PackAddress, ContentPack> loaded = [];
    readonly List<(PackAddress Address, Answer Answer)> waiting = [];

    PackRequest? running;

    public PackQueue() => PackCache.UpdateCurrentVersion();

    /// <summary>Gets the pack, or none and the reason.</summary>
    public delegate void Answer(ContentPack? pack, string error);

    /// <summary>The pack that is being fetched, and how far it has come.</summary>
    public (PackAddress Address, float Progress)? Current => running is null ? null : (waiting[0].Address, running.Progress);

    /// <summary>The pack, if it is loaded or kept; nothing is fetched for it.</summary>
    public ContentPack? Get(PackAddress address)
    {
        if (loaded.TryGetValue(address, out var known)) return known;
        return PackCache.Open(address) is { } kept ? loaded[address] = kept : null;
    }

    public bool IsFetching(PackAddress address) => waiting.Exists(order => order.Address == address);

    /// <summary>One that needn't be fetched is answered at once.</summary>
    public void Fetch(PackAddress address, Answer answer)
    {
        if (Get(address) is { } pack)
        {
            answer(pack, "");
            return;
        }
        waiting.Add((address, answer));
        StartNext();
    }

    void StartNext()
    {
        if (running is null && waiting.Count > 0) NetworkThreadingHandler.Launch(running = new(waiting[0].Address, Finish));
    }

    void Finish(PackRequest request)
    {
        var address = waiting[0].Address;
        if (request.Pack is { } pack) loaded[address] = pack;
        var answered = waiting.FindAll(order => order.Address == address);
        waiting.RemoveAll(order => order.Address == address);
        running = null;
        StartNext();

        foreach (var (_, answer) in answered)
        {
            try
            {
                answer(request.Pack, request.Error);
            }
            catch (Exception e)
            {
                Log.Exception(e, "the receiver of " + address.Path);
            }
        }
    }
}
