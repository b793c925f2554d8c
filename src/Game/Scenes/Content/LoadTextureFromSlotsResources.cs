namespace Brightwin;

/// <summary>Shows a picture of this game's own, which is called like the game with something after it.</summary>
public sealed class LoadTextureFromSlotsResources : Component
{
    /// <summary>What follows the game's name, such as "_logo".</summary>
    public string textureName = "";

    /// <summary>Without one, the texture on this object.</summary>
    public Texture? attachTextureToTarget;

    protected override void OnCreate()
    {
        if ((attachTextureToTarget ?? Get<Texture>()) is { } target) target.mainTexture = SlotsResources.Load<Picture>(App.GamePathName + textureName);
    }
}
