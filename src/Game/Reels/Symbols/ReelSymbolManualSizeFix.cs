namespace Brightwin;

/// <summary>Gives a symbol's picture outside the reels the size that it has on them.</summary>
public class ReelSymbolManualSizeFix : Component
{
    public Sprite? sprite;

    public bool includeSymbolScale = true;

    protected override void OnStart() => SetSpriteScale();

    public void SetSpriteScale()
    {
        if (sprite == null) sprite = Get<Sprite>();
        if (sprite == null) return;
        sprite.MakePixelPerfect();
        if (GameLevelLoadLogic.InGame && includeSymbolScale) sprite.Size *= LevelManager.CurrentLevel.symbolScale;
    }
}
