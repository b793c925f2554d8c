namespace Brightwin;

/// <summary>Shows the variant of a sprite that belongs to the game's colour theme, where there is one.</summary>
public sealed class SetSpriteToGameColorThemeSuffix : Component
{
    public Sprite sprite;
    public string baseSpriteName = "";

    public void Refresh()
    {
        var themed = baseSpriteName + GameColorTheme.currentGameColorTheme?.GetSpriteSuffix();
        if (Sprites.Has(themed)) sprite.sprite = themed;
        else if (Sprites.Has(baseSpriteName)) sprite.sprite = baseSpriteName;
        else Log.Error($"Sprites: '{themed}' & '{baseSpriteName}' not found in any atlas. Not a problem, but please fix {Object.Path}");
    }

    protected override void OnStart() => Refresh();
}

/// <summary>Switches its sprite off when no atlas has the picture.</summary>
public sealed class HideIfSpriteDoesNotExist : Component
{
    protected override void OnStart()
    {
        if (Get<Sprite>() is { } shown && !Sprites.Has(shown.sprite)) shown.Enabled = false;
    }
}
