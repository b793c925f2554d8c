namespace Brightwin;

/// <summary>
/// Fetches the packs of machines and machine types. Once one is there, its owner's files are loaded from it. It posts
/// "AssetLoadingProgress" with "machineName" and one of "progress", "error" and "completed".
/// </summary>
public sealed class LoadRemoteAsset : MonoSingletonSelfGenerating<LoadRemoteAsset>
{
    public const string AssetLoadingProgress = "AssetLoadingProgress";

    const string StoredKey = "player_bundles_saved";

    readonly Dictionary<string, ContentPack> loadedBundles = [];
    readonly List<string> storedAssetBundles = [];
    readonly Dictionary<PackAddress, string> names = [];

    PackQueue queue = null!;

    /// <summary>Whether the pack can be used now. One that was kept from an earlier run is opened for it.</summary>
    public bool AssetLoaded(string name, int version)
    {
        if (queue.Get(AddressOf(name, version)) is not { } pack) return false;
        Use(name, pack);
        return true;
    }

    /// <param name="done">Gets what went wrong, or null; before the others hear of it.</param>
    public void DownloadBundle(string name, int version, Action<string?> done)
    {
        var address = AddressOf(name, version);
        names[address] = name;
        queue.Fetch(address, (pack, error) =>
        {
            var isNew = pack is not null && Use(name, pack);
            if (pack is null) Prefs.SetString("dlc_error", $"{name}: {error}");
            else Remember(name);
            done(pack is null ? error : null);
            if (pack is null) Tell(name, "error", error);
            if (isNew) Tell(name, "completed", "and added");
        });
    }

    /// <summary>Whether the pack is being fetched, or waits for its turn.</summary>
    public bool IsDownloading(string name, int version) => queue.IsFetching(AddressOf(name, version));

    public ContentPack? GetBundle(string name) => loadedBundles.GetValueOrDefault(name);

    /// <summary>What the pack says of itself: null if nothing, empty without the pack.</summary>
    public string? GetMetaInfo(string machineName) => GetBundle(machineName) is { } pack ? pack.Text("DLC_Info") : "";

    /// <summary>Fetches every pack that this player has had before, as far as it is missing.</summary>
    public void ForceDownloadPreviousBundles()
    {
        foreach (var name in storedAssetBundles.ToArray())
        {
            if (LevelManager.Instance!.ContainsLevel(name)) MachineLoader.Instance.LoadMachineBundle(name);
            else if (GetBundle(name) is null && !IsDownloading(name, MachineLoader.TypePackVersion)) DownloadBundle(name, MachineLoader.TypePackVersion, _ => { });
        }
    }

    internal void Tell(string name, string what, object value) =>
        NotificationCenter.Post(AssetLoadingProgress, this, new() { ["machineName"] = name, [what] = value });

    protected override void OnCreate()
    {
        Object.Keep();
        queue = new();
        storedAssetBundles.AddRange((Json.Deserialize(Prefs.GetString(StoredKey, "[]")) as IEnumerable<object?> ?? []).Select(Json.TextOf).Distinct());
    }

    protected override void OnUpdate()
    {
        if (queue.Current is var (address, progress)) Tell(names[address], "progress", progress);
    }

    void Remember(string name)
    {
        if (storedAssetBundles.Contains(name)) return;
        storedAssetBundles.Add(name);
        Prefs.SetString(StoredKey, Json.Serialize(storedAssetBundles));
    }

    static PackAddress AddressOf(string name, int version) =>
        new($"/{SlotsResources.gameResourcesPath}v{LevelManager.DLC_Version}/{name.ToLowerInvariant()}{ContentPack.Extension}", version);

    /// <returns>False when it is in use already.</returns>
    bool Use(string name, ContentPack pack)
    {
        if (GetBundle(name) == pack) return false;
        loadedBundles[name] = pack;
        Resources.Mount(pack, name);
        KSGLogger.Log($"Pack {name}: {pack.Text("DLC_Info") ?? "No DLC Info in package"}");
        return true;
    }
}
