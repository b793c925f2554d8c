namespace Brightwin;

/// <summary>Gives its sprite another picture on some machines.</summary>
public sealed class ChangeSpriteByLevelName : Component
{
    /// <summary>Of several entries for a machine the last one counts.</summary>
    public List<SpriteName> spriteNameOverrides = [];

    /// <summary>Empty = the one on its object.</summary>
    public Sprite? sprite;

    public sealed class SpriteName
    {
        public string levelName = "LevelName", spriteName = "sprite_alternate";
    }

    protected override void OnCreate()
    {
        var own = spriteNameOverrides.FindLast(entry => string.Equals(entry.levelName, LevelManager.currentLevelName, StringComparison.OrdinalIgnoreCase));
        if (own is not null && (sprite == null ? Get<Sprite>() : sprite) is { } shown) shown.sprite = own.spriteName;
    }
}
