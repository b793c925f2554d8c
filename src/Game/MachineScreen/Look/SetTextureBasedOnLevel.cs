namespace Brightwin;

/// <summary>Gives its texture the background of the current machine, and that of its feature while one runs.</summary>
public sealed class SetTextureBasedOnLevel : Component
{
    public bool hasFeatureBackground { get; private set; }

    static string Background => LevelManager.CurrentLevel.backgroundSetName;

    static string FeatureBackground => Background + "_Feature";

    protected override void OnCreate()
    {
        if (!Show(Background)) Log.Error($"Did not load {LevelManager.CurrentLevel.displayName}'s background texture ({Background})");
        if (MachineScenery.Find(FeatureBackground) is not { } feature) return;
        hasFeatureBackground = true;
        LateAssets.Begin(feature);
        NotificationCenter.Observe(this, "OnSpinEnded");
    }

    void OnSpinEnded() => Show(SlotsEngine.Instance.machine.showsFeatureBackground ? FeatureBackground : Background);

    bool Show(string background) => Object.GetOrAdd<MachineScenery>().Show(background);
}
