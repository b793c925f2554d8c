namespace Brightwin;

/// <summary>Gives wilds, scatters, bonus and jackpot symbols a glow in their colour, and lets the plate with their word jump as they land.</summary>
public sealed class SpecialSymbolAnimation : Component
{
    static readonly Color jackpotGlow = new(0.8f, 0.8f, 0.5f), bonusGlow = new(1, 0.1f, 0.1f), scatterGlow = new(1, 0.8f, 0.5f), wildGlow = new(1, 0.7f, 0.5f);

    public ReelSymbol reelSymbol;

    /// <summary>Made when the cell first shows such a symbol.</summary>
    public Template<SpecialSymbolLook> template;

    SpecialSymbolLook? look;

    static LevelDefinition Level => LevelManager.CurrentLevel;

    static ReelsManager? Reels => ReelsManager.Instance;

    /// <summary>The colour in which a special symbol glows.</summary>
    public static Color GetSymbolColor(string symbol) => Level.GetSpecialSymbolColor(symbol, symbol switch
    {
        SlotMachine.SYMBOL_JACKPOT => jackpotGlow,
        SlotMachine.SYMBOL_FREESPIN or "sp" => bonusGlow,
        SlotMachine.SYMBOL_SCATTER => scatterGlow,
        SlotMachine.SYMBOL_WILD => wildGlow,
        _ => Color.White,
    });

    protected override void OnCreate()
    {
        if (Level.specialSymbolFX) reelSymbol.OnSymbolChanged.Add(OnSymbolChanged);
    }

    void OnSymbolChanged()
    {
        var symbol = reelSymbol.sprite.sprite;
        // while reels still turn, a box sets the symbol anew that lies in it already
        if (look is { Running: true } && look.symbolName == symbol && Reels is { isPreHighlighting: true }) return;
        look?.Object.SetActive(false);

        // the light of a hidden cell would reach into the window
        var machine = SlotMachine.Current;
        var isSeen = reelSymbol.reelPosY >= 0 && reelSymbol.reelPosY < machine.ReelHeight(reelSymbol.reelPosX);
        if (!isSeen || machine.IsLineSymbol(symbol) || !SpecialSymbolLook.IsKnown(symbol)) return;
        if (look is null)
        {
            look = template.Copy(Object);
            look.Object.SetLayer(Object.Layer);
        }
        var wordMoves = Reels?.currentmachineReelsHandler.ShowsWordOf(symbol) != false && !LargeSymbol.Covers(reelSymbol.reelPosX, reelSymbol.reelPosY);
        look.Show(reelSymbol.sprite, GetSymbolColor(symbol), wordMoves);
    }
}

/// <summary>Gives the particles on its object the colour of the special symbol that its cell shows.</summary>
public sealed class SpecialSymbolParticleColor : Component
{
    ReelSymbol? reelSymbol;

    protected override void OnCreate()
    {
        if (!LevelManager.CurrentLevel.specialSymbolFX) return;
        reelSymbol = Object.GetAbove<ReelSymbol>();
        reelSymbol?.OnSymbolChanged.Add(OnSymbolChanged);
    }

    // the first change may have made these particles
    protected override void OnEnable() => OnSymbolChanged();

    protected override void OnDestroy() => reelSymbol?.OnSymbolChanged.Remove(OnSymbolChanged);

    void OnSymbolChanged()
    {
        if (reelSymbol != null) MachineTint.Paint(Get<ParticleSystem>()!, SpecialSymbolAnimation.GetSymbolColor(reelSymbol.sprite.sprite));
    }
}
