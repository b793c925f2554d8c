namespace Brightwin;

/// <summary>Gives its texture the background of the current machine.</summary>
public sealed class SetTextureBasedOnLevel : Component
{
    protected override void OnCreate()
    {
        var level = LevelManager.CurrentLevel;
        if (SlotsResources.Load<Picture>(level.backgroundSetName) is { } background) Get<Texture>()!.mainTexture = background;
        else Log.Error($"Did not load {level.displayName}'s background texture ({level.backgroundSetName})");
    }
}
