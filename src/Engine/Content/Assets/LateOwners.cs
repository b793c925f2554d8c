namespace Brightwin.Engine;

/// <summary>
/// All late assets of a game by their owners. Pictures that nobody looks at give their memory back: those of the scene before as
/// soon as the next one stands, any other after half a minute.
/// </summary>
sealed class LateOwners
{
    const float SecondsBetweenLooks = 0.5f;

    // what a scene has shown before gets more time than what it has not, and a scene that stands for the first time may still surprise
    const float SecondsUntilAFirstLook = 0.05f, SecondsForOthers = 0.04f, SecondsInANewScene = 1, SecondsForItsOwn = 5;

    readonly World world;
    readonly Dictionary<string, List<LateAsset>> owned = [];
    readonly HashSet<string> kept = [LateAssets.Passing];
    readonly Dictionary<string, HashSet<LateSheet>> shownLast = [];
    double lastLook, nextLook;

    // also one that came beside the scene before, as the first lobby comes beside its loader
    string latestScene;

    public LateOwners(World world)
    {
        this.world = world;
        latestScene = world.Scenes.Current;
        world.FrameOver += LookNowAndThen;
        world.Scenes.Loaded += scene =>
        {
            latestScene = scene.Name;
            if (scene.Mode == SceneMode.Single) DoubtAll(shownLast.GetValueOrDefault(scene.Name));
        };
    }

    /// <summary>What has memory, or will have it soon, and isn't kept.</summary>
    IEnumerable<LateSheet> Watched =>
        owned.Where(owner => !kept.Contains(owner.Key)).SelectMany(static owner => owner.Value).OfType<LateSheet>().Where(static sheet => sheet.IsBegun);

    static bool IsSceneHidden => Camera.All.Count > 0 && Camera.Main is null;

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

    public void GoOver(string scene)
    {
        shownLast[latestScene] = [.. Watched.Where(static sheet => sheet.TakeSeen() || sheet.SecondsLeft > LateSheet.SecondsKept - SecondsBetweenLooks)];
        foreach (var sheet in shownLast.GetValueOrDefault(scene) ?? []) sheet.Begin();
    }

    /// <summary>Another scene stands. What it doesn't show soon isn't needed any more.</summary>
    void DoubtAll(HashSet<LateSheet>? own)
    {
        foreach (var sheet in Watched)
        {
            sheet.TakeSeen();
            sheet.SecondsLeft = own is null ? SecondsInANewScene : own.Contains(sheet) ? SecondsForItsOwn : SecondsForOthers;
        }
        (lastLook, nextLook) = (world.RealNow, world.RealNow + SecondsUntilAFirstLook);
    }

    void LookNowAndThen()
    {
        if (world.RealNow < nextLook) return;
        // while something fills the screen, the scene behind it keeps its pictures: it will be seen again all at once
        if (IsSceneHidden)
        {
            (lastLook, nextLook) = (world.RealNow, world.RealNow + SecondsBetweenLooks);
            return;
        }
        var passed = (float)(world.RealNow - lastLook);
        (lastLook, nextLook) = (world.RealNow, world.RealNow + SecondsBetweenLooks);
        // as long as something is missing, the screen may wait for it with all that is there
        var isWaiting = Resources.IsWaiting;
        foreach (var sheet in Watched)
        {
            if (sheet.TakeSeen()) sheet.SecondsLeft = LateSheet.SecondsKept;
            else if (!isWaiting || sheet.SecondsLeft <= SecondsForOthers) sheet.SecondsLeft -= passed;
            if (sheet.SecondsLeft <= 0) sheet.Release();
        }
    }
}
