namespace Brightwin;

/// <summary>Loads the store in the layout that the server has chosen, and keeps it through all scenes.</summary>
public sealed class StoreRootOnDemand : MonoSingletonSelfGenerating<StoreRootOnDemand>
{
    // for as long as the game runs: the store that stands doesn't follow a later choice
    static readonly PerGame<bool> usesOldStore = new(() => App.Knobs?.useNewStore != true);

    public static bool UseOldStore => usesOldStore.Value;

    public StoreViewUI Store { get; private set; } = null!;

    protected override void OnCreate()
    {
        Object.Keep();
        var root = Resources.Load<Template>(UseOldStore ? "prefabs/StoreRoot" : "prefabs/StoreRootNew")!.Copy();
        root.Name = "Store (instanced)";
        root.Keep();
        Store = root.Get<StoreViewUI>()!;
    }
}
