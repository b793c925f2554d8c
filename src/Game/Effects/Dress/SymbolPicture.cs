namespace Brightwin;

/// <summary>Lets the sprite on its object show one of the machine's symbols, at the sprite's own size.</summary>
public sealed class SymbolPicture : Component
{
    public string symbol = SlotMachine.SYMBOL_WILD;

    protected override void OnEnable()
    {
        var sprite = Get<Sprite>()!;
        (sprite.atlas, sprite.sprite) = (ReelSymbolAtlases.Get().CorrectAtlas(symbol), symbol);
    }
}
