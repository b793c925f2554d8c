namespace Brightwin;

/// <summary>Gives its texture the background of the current machine, and that of its feature while one runs.</summary>
public sealed class SetTextureBasedOnLevel : Component
{
    Picture? background, featureBackground;

    public bool hasFeatureBackground => featureBackground is not null;

    protected override void OnCreate()
    {
        var level = LevelManager.CurrentLevel;
        background = SlotsResources.Load<Picture>(level.backgroundSetName);
        if (background is null) Log.Error($"Did not load {level.displayName}'s background texture ({level.backgroundSetName})");
        Show(background);

        featureBackground = SlotsResources.Load<Picture>(level.backgroundSetName + "_Feature");
        if (featureBackground is null) return;
        LateAssets.Begin(featureBackground);
        NotificationCenter.Observe(this, "OnSpinEnded");
    }

    void OnSpinEnded() => Show(SlotsEngine.Instance.machine.showsFeatureBackground ? featureBackground : background);

    void Show(Picture? picture)
    {
        if (picture is not null) Get<Texture>()!.mainTexture = picture;
    }
}
