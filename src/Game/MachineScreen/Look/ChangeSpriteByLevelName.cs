namespace Brightwin;

/// <summary>Shows another sprite on single machines.</summary>
public sealed class ChangeSpriteByLevelName : Component
{
    public List<SpriteNameOverride> spriteNameOverrides = [];

    public Sprite sprite;

    protected override void OnCreate()
    {
        var mine = spriteNameOverrides.FindLast(one => one.levelName.Equals(LevelManager.currentLevelName, StringComparison.OrdinalIgnoreCase));
        if (mine is not null) sprite.sprite = mine.spriteName;
    }
}

/// <summary>The sprite that one machine has in place of the usual one.</summary>
public sealed class SpriteNameOverride
{
    public string levelName = "LevelName";

    [Names("sprite")]
    public string spriteName = "sprite_alternate";
}
