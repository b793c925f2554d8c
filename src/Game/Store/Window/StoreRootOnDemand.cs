namespace Brightwin;

/// <summary>Loads the store in the layout that the server has chosen, and keeps it through all scenes.</summary>
public sealed class StoreRootOnDemand : MonoSingletonSelfGenerating<StoreRootOnDemand>
{
    public static bool UseOldStore => App.Knobs?.useNewStore != true;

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
