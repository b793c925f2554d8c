namespace Brightwin;

/// <summary>Gives the widget on its object a picture that all machines of the present type share.</summary>
public sealed class LoadMachineTypeAtlasSprite : Component
{
    public enum WidgetType { Sprite, Texture }

    public WidgetType widgetType;

    /// <summary>Where a sprite is looked up.</summary>
    public string atlasName = "";
    public string spriteName = "";

    protected override void OnStart()
    {
        if (widgetType == WidgetType.Texture)
        {
            if (Get<Texture>() is { } texture && MachineTypeAssetsManager.GetMachineTypeAsset<Picture>(spriteName) is { } picture) texture.mainTexture = picture;
        }
        else if (Get<Sprite>() is { } sprite && MachineTypeAssetsManager.GetMachineTypeAsset<Atlas>(atlasName) is { } atlas) (sprite.atlas, sprite.sprite) = (atlas, spriteName);
    }
}
