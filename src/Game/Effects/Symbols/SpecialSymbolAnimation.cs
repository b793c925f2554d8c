namespace Brightwin;

/// <summary>Gives wilds, scatters, bonus and jackpot symbols on the reels a glow in their colour, and a flash as they land.</summary>
public sealed class SpecialSymbolAnimation : Component
{
    static readonly Color jackpotGlow = new(0.8f, 0.8f, 0.5f), bonusGlow = new(1, 0.1f, 0.1f), scatterGlow = new(1, 0.8f, 0.5f), wildGlow = new(1, 0.7f, 0.5f);

    public ReelSymbol reelSymbol;

    /// <summary>Made when the cell first shows such a symbol.</summary>
    public Template<SpecialSymbolLook> template;

    SpecialSymbolLook? look;

    static LevelDefinition Level => LevelManager.CurrentLevel;

    /// <summary>The colour in which a symbol glows; none for one that doesn't.</summary>
    public static Color? GetSymbolColor(string symbol)
    {
        if (SlotsEngine.Instance.machine.IsLineSymbol(symbol)) return null;
        foreach (var own in Level.specialSymbolColors)
            if (own.symbolName == symbol) return own.color;

        return symbol switch
        {
            SlotMachine.SYMBOL_JACKPOT => jackpotGlow,
            SlotMachine.SYMBOL_FREESPIN or "sp" => bonusGlow,
            SlotMachine.SYMBOL_SCATTER => scatterGlow,
            SlotMachine.SYMBOL_WILD => wildGlow,
            _ => symbol == SlotMachine.SYMBOL_MINIGAME || SlotMachine.IsJackpotSymbol(symbol) ? Color.White : null,
        };
    }

    protected override void OnCreate()
    {
        if (Level.specialSymbolFX) reelSymbol.OnSymbolChanged.Add(OnSymbolChanged);
    }

    void OnSymbolChanged()
    {
        look?.Object.SetActive(false);

        // the light of a hidden cell would reach into the window
        var isSeen = reelSymbol.reelPosY >= 0 && reelSymbol.reelPosY < SlotsEngine.Instance.machine.ReelHeight(reelSymbol.reelPosX);
        if (!isSeen || GetSymbolColor(reelSymbol.sprite.sprite) is not { } color) return;
        look ??= template.Copy(Object);
        look.Show(reelSymbol.sprite, color);
    }
}

/// <summary>The light behind a special symbol and the sparks before it.</summary>
public sealed class SpecialSymbolLook : Component
{
    /// <summary>A second copy of the symbol, which flashes.</summary>
    public Sprite symbolSprite;

    /// <summary>What lies behind the symbol.</summary>
    public SceneObject symbolSpriteGlow;

    /// <summary>What takes the symbol's colour.</summary>
    public Renderer[] glows = [];

    public void Show(Sprite symbol, Color color)
    {
        var level = LevelManager.CurrentLevel;
        Object.LocalScale = new(level.symbolScale);
        (symbolSprite.atlas, symbolSprite.sprite) = (symbol.atlas, symbol.sprite);
        foreach (var glow in glows) MachineTint.Paint(glow, color);
        symbolSpriteGlow.SetActive(!level.disableSpecialSymbolFXGlow);
        Object.SetActive(true);
    }
}
