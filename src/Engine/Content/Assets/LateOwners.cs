namespace Brightwin.Engine;

/// <summary>
/// All late assets of a game by their owners. Pictures that nobody looks at give their memory back: those of the scene before
/// soon after the next one stands, any other after half a minute.
/// </summary>
sealed class LateOwners
{
    const float SecondsBetweenLooks = 0.5f, SecondsToSettle = 1, SecondsKept = 30;

    readonly World world;
    readonly Dictionary<string, List<LateAsset>> owned = [];
    readonly HashSet<string> kept = [LateAssets.Passing];
    readonly Dictionary<string, LateSheet[]> shownLast = [];
    double nextLook;

    public LateOwners(World world)
    {
        this.world = world;
        world.FrameOver += Look;
        world.Scenes.Unloaded += scene => shownLast[scene] = [.. Watched.Where(static sheet => sheet.TakeSeen() || sheet.Unseen <= SecondsBetweenLooks)];
        world.Scenes.Loaded += _ => Doubt();
    }

    /// <summary>What has memory, or will have it soon, and isn't kept.</summary>
    IEnumerable<LateSheet> Watched =>
        owned.Where(owner => !kept.Contains(owner.Key)).SelectMany(static owner => owner.Value).OfType<LateSheet>().Where(static sheet => sheet.IsBegun);

    public void Add(LateAsset asset, string owner)
    {
        if (!owned.TryGetValue(owner, out var assets)) owned[owner] = assets = [];
        assets.Add(asset);
    }

    public void Keep(string owner) => kept.Add(owner);

    public void Release(string owner)
    {
        if (owner != LateAssets.Passing) kept.Remove(owner);
        foreach (var asset in owned.GetValueOrDefault(owner) ?? []) asset.Release();
    }

    public void BeginScene(string name)
    {
        foreach (var sheet in shownLast.GetValueOrDefault(name) ?? []) sheet.Begin();
    }

    /// <summary>Another scene stands. What it doesn't show soon isn't needed any more.</summary>
    void Doubt()
    {
        foreach (var sheet in Watched)
        {
            sheet.TakeSeen();
            sheet.Unseen = SecondsKept - SecondsToSettle;
        }
    }

    void Look()
    {
        if (world.RealNow < nextLook) return;
        nextLook = world.RealNow + SecondsBetweenLooks;
        // as long as something is missing, the screen may wait for it with all that is there
        if (Resources.IsWaiting) return;

        foreach (var sheet in Watched)
        {
            sheet.Unseen = sheet.TakeSeen() ? 0 : sheet.Unseen + SecondsBetweenLooks;
            if (sheet.Unseen >= SecondsKept) sheet.Release();
        }
    }
}
