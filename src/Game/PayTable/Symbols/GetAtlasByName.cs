namespace Brightwin;

/// <summary>Shows a symbol of the present machine on its object's sprite.</summary>
public class GetAtlasByName : Component
{
    public string spriteName = "";

    public int depth = 10;

    protected Sprite? sprite => field ??= Get<Sprite>();

    protected override void OnEnable() => SetSprite();

    public virtual void SetSprite() => Show(spriteName, depth);

    protected void Show(string symbol, int atDepth)
    {
        if (spriteName == "" || sprite == null) return;
        sprite.atlas = ReelSymbolAtlases.Get().CorrectAtlas(symbol);
        sprite.sprite = symbol;
        sprite.depth = atDepth;
    }
}

/// <summary>Finds the atlas of the ground behind a symbol, which some machines change in free spins.</summary>
public sealed class GetSymbolFXBGBySpriteName : GetAtlasByName
{
    public override void SetSprite() => Show(SlotMachine.Current.SymbolGround(spriteName), 0);
}
