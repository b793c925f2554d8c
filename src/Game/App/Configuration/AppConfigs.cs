namespace Brightwin;

/// <summary>The configuration of this game: one component on the app's template that names all its parts.</summary>
public sealed class AppConfigs : Component
{
    public ApplicationConfig appConfig;
    public GameConfig gameConfig;
    public StoreConfig storeConfig;
    public FeatureLockerConfig featureLockerConfig;

    /// <summary>The colours that go with these settings; the game itself loads its theme by name.</summary>
    public GameColorTheme? colorThemeConfig;
}
