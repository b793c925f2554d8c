namespace Brightwin;

/// <summary>Shows the game's currency in its sprite or texture, an amount of some size or one coin; or a kind of other goods.</summary>
public sealed class VariableGameBasedSprite : Component
{
    const int LargestSize = 6;

    public VariableSpriteType iconType;

    /// <summary>Size of the amount, from 1 to 6.</summary>
    public int spriteSuffixNumber = 1;

    public bool makePixelPerfect = true;

    /// <summary>Takes its picture anew whenever it is shown, and not only the first time.</summary>
    public bool setSpriteOnEnable = true;

    /// <summary>Takes the currency's own sprites; otherwise the store's, which are named after their currency.</summary>
    public bool useCurrencyAtlas = true;

    bool isSet;

    public enum VariableSpriteType { credits, keys, eggs, powerups, flat, face }

    /// <summary>Name of the sprite of one coin, seen from the front.</summary>
    public static string FaceName => "sprite_face_credits" + GameCurrencyTheme.Current.GetCurrencySpriteSuffix();

    /// <summary>Name of the sprite of an amount; beyond the largest size, that one.</summary>
    public static string AmountName(int size) => GameCurrencyTheme.Current.GetCurrencySpriteName(Math.Clamp(size, 1, LargestSize));

    /// <summary>How goods of the store are shown; those without a picture of their own are credits.</summary>
    public static VariableSpriteType ConvertConsumableToSpriteType(Consumable goods) => goods switch
    {
        Consumable.powerups => VariableSpriteType.powerups,
        Consumable.keys => VariableSpriteType.keys,
        Consumable.eggs => VariableSpriteType.eggs,
        _ => VariableSpriteType.credits,
    };

    /// <summary>The theme's own picture of an amount, if it has any.</summary>
    public static Picture? GetTexture(VariableSpriteType kind, int size) =>
        kind == VariableSpriteType.credits && GameCurrencyTheme.Current is { currencyTextures.Count: > 0 } theme ? theme.GetCurrencyTexture(size) : null;

    public void ChangeSprite(Consumable goods, int size) => ChangeSprite(ConvertConsumableToSpriteType(goods), size);

    public void ChangeSprite(VariableSpriteType kind, int size)
    {
        isSet = true;
        (iconType, spriteSuffixNumber) = (kind, Math.Clamp(size, 1, LargestSize));
        var picture = SelectIcon(kind);
        if (Get<Sprite>() is { } sprite) sprite.sprite = picture;
        else if (Get<Texture>() is { } texture)
        {
            if (GetTexture(kind, spriteSuffixNumber) is { } own) texture.mainTexture = own;
            else texture.picture = picture;
        }
        if (makePixelPerfect) Get<Widget>()?.MakePixelPerfect();
    }

    protected override void OnEnable()
    {
        if (setSpriteOnEnable || !isSet) ChangeSprite(iconType, spriteSuffixNumber);
    }

    string SelectIcon(VariableSpriteType kind)
    {
        var suffix = GameCurrencyTheme.Current.GetCurrencySpriteSuffix();
        return kind switch
        {
            VariableSpriteType.keys => ItemDisplay.GetTextureName(Consumable.keys, spriteSuffixNumber),
            VariableSpriteType.eggs => ItemDisplay.GetTextureName(Consumable.eggs, spriteSuffixNumber),
            VariableSpriteType.powerups => ItemDisplay.GetTextureName(Consumable.powerups, spriteSuffixNumber),
            VariableSpriteType.face => FaceName,
            VariableSpriteType.flat => useCurrencyAtlas ? "stackable" : $"Sprite{(suffix == "" ? "_credit" : suffix == "_gold" ? "_coin" : suffix)}LayingFlat",
            _ => useCurrencyAtlas ? AmountName(spriteSuffixNumber) : $"sprite_store_credits_{spriteSuffixNumber}{suffix}",
        };
    }
}

/// <summary>Gives the widget of its object the colour of the game's currency.</summary>
public sealed class VariableGameBasedColor : Component
{
    protected override void OnStart()
    {
        if (Get<Widget>() is { } widget) widget.color = GameCurrencyTheme.Current.GetCurrencyColor();
    }
}

/// <summary>Makes its particles pieces of the game's currency, which fall as coins or as notes do.</summary>
public sealed class VariableGameBasedParticle : Component
{
    /// <summary>How fast pieces that fly in space turn over, in turns a second.</summary>
    static readonly System.Numerics.Vector2 tumbling = new(0.5f, 2);

    public ParticleSystem particles;
    public E_PARTICLE_TYPE particleType;
    public bool affectParticleGravity;
    public float coinGravity, cashGravity;

    /// <summary>Flat pieces, or such as fly in space and turn over.</summary>
    public enum E_PARTICLE_TYPE { _2D, _3D }

    protected override void OnCreate()
    {
        var (effect, theme) = (particles.OwnEffect, GameCurrencyTheme.Current);
        effect.sprites = [VariableGameBasedSprite.FaceName];
        var flies = particleType == E_PARTICLE_TYPE._3D;
        if (flies && effect.flip == default) effect.flip = tumbling;
        if ((flies ? theme.currencyParticleMaterial3D : theme.currencyParticleMaterial2D) is { } look) particles.SharedMaterial = look;
        if (affectParticleGravity) effect.gravity = theme.mainCurrencyType == StoreCurrencySprites.Cash ? cashGravity : coinGravity;
    }
}
