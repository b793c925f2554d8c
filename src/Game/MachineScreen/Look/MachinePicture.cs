namespace Brightwin;

/// <summary>Gives its texture one of the pictures that every machine has.</summary>
public sealed class MachinePicture : Component
{
    /// <summary>"hero", "logo", "title", "tile" or "BG".</summary>
    public string kind = "hero";

    protected override void OnEnable() => Get<Texture>()!.picture = $"{LevelManager.CurrentLevel.levelName}_{kind}";
}
