namespace Brightwin;

/// <summary>Shows the game's currency in its sprite or texture: an amount of some size, or one coin.</summary>
public sealed class VariableGameBasedSprite : Component
{
    const int LargestSize = 6;

    public VariableSpriteType iconType;

    /// <summary>Size of the amount, from 1 to 6.</summary>
    public int spriteSuffixNumber = 1;

    public bool makePixelPerfect = true;

    public enum VariableSpriteType { credits = 0, flat = 4, face = 5 }

    /// <summary>Name of the sprite of one coin, seen from the front.</summary>
    public static string FaceName => "sprite_face_credits" + GameCurrencyTheme.Current.GetCurrencySpriteSuffix();

    public void ChangeSprite(VariableSpriteType kind, int size)
    {
        (iconType, spriteSuffixNumber) = (kind, Math.Clamp(size, 1, LargestSize));
        var picture = kind switch
        {
            VariableSpriteType.flat => "stackable",
            VariableSpriteType.face => FaceName,
            _ => GameCurrencyTheme.Current.GetCurrencySpriteName(spriteSuffixNumber),
        };
        if (Get<Sprite>() is { } sprite) sprite.sprite = picture;
        else if (Get<Texture>() is { } texture) texture.picture = picture;
        if (makePixelPerfect) Get<Widget>()?.MakePixelPerfect();
    }

    protected override void OnEnable() => ChangeSprite(iconType, spriteSuffixNumber);
}

/// <summary>Makes its particles pieces of the game's currency, which fall as coins or as notes do.</summary>
public sealed class VariableGameBasedParticle : Component
{
    public ParticleSystem particles;
    public bool affectParticleGravity;
    public float coinGravity, cashGravity;

    protected override void OnCreate()
    {
        var (effect, theme) = (particles.OwnEffect, GameCurrencyTheme.Current);
        effect.sprites = [VariableGameBasedSprite.FaceName];
        if (theme.currencyParticleMaterial2D is { } look) particles.SharedMaterial = look;
        if (affectParticleGravity) effect.gravity = theme.mainCurrencyType == StoreCurrencySprites.Cash ? cashGravity : coinGravity;
    }
}
