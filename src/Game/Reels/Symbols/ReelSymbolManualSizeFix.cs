namespace Brightwin;

/// <summary>Gives a symbol's sprite that stands beside the reels the size that it has on them.</summary>
public sealed class ReelSymbolManualSizeFix : Component
{
    /// <summary>Left out, it is the one on the same object.</summary>
    public Sprite? sprite;

    /// <summary>Whether the picture takes the machine's symbol scale.</summary>
    public bool includeSymbolScale = true;

    protected override void OnStart() => SetSpriteScale();

    public void SetSpriteScale()
    {
        if ((sprite ??= Get<Sprite>()) is not { } symbol) return;
        symbol.MakePixelPerfect();
        if (GameLevelLoadLogic.InGame && includeSymbolScale) symbol.Size *= LevelManager.CurrentLevel.PictureScale;
    }
}
