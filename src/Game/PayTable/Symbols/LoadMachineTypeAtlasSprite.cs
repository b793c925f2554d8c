namespace Brightwin;

/// <summary>Shows a picture that all machines of the present type share.</summary>
public sealed class LoadMachineTypeAtlasSprite : Component
{
    public enum Kind { Sprite, Texture }

    /// <summary>The widget on the object that shows the picture.</summary>
    public Kind widgetType;

    /// <summary>Where a sprite is found.</summary>
    public string atlasName = "";

    public string spriteName = "";

    protected override void OnStart()
    {
        if (widgetType == Kind.Texture)
        {
            if (Get<Texture>() is { } texture && MachineTypeAssetsManager.GetMachineTypeAsset<Picture>(spriteName) is { } picture) texture.mainTexture = picture;
        }
        else if (Get<Sprite>() is { } sprite && MachineTypeAssetsManager.GetMachineTypeAsset<Atlas>(atlasName) is { } atlas)
        {
            (sprite.atlas, sprite.sprite) = (atlas, spriteName);
        }
    }
}
