namespace Brightwin;

/// <summary>
/// The light behind a special symbol, the sparks before it, and its caption once more, which moves. Under the caption lies
/// the one in the symbol's picture: it must stay covered.
/// </summary>
public sealed class SpecialSymbolLook : Component
{
    /// <summary>From the lower edge of a symbol to the middle of its caption's picture, in pixels.</summary>
    public const float TextMiddle = 44;

    /// <summary>Lights are painted at half their size.</summary>
    public const int LightScale = 2;

    const string Text = "-text", TextGlow = "-text-glow", SymbolGlow = "-symbol-glow";

    /// <summary>A second copy of the symbol, which flashes, and a light in its shape.</summary>
    public Sprite? symbolSprite, symbolSpriteGlow;

    /// <summary>All that lies behind the symbol.</summary>
    public SceneObject? lights;

    /// <summary>The plate with the symbol's word.</summary>
    public SceneObject textRoot;
    public Sprite textSprite, textGlowSprite, textShadowSprite;

    /// <summary>What takes the symbol's colour.</summary>
    public Renderer[] glows = [];

    Sprite symbol;
    ReelSymbol? cell;

    public string symbolName { get; private set; } = "";

    static LevelDefinition Level => LevelManager.CurrentLevel;

    /// <summary>Whether a copy on top holds the symbol in its place while the reel moves on behind it.</summary>
    bool IsHeld => cell is { Mode: ReelSymbol.ReelSymbolMode.INSTRIP } && WinBoxes.Instance?.GetWinBoxHighlighter(cell.reelPosX, cell.reelPosY) is { locked: true };

    bool IsMoving => ReelsManager.Instance is { } manager && manager.reels[cell!.reelPosX].currentReelState != Reel.ReelState.idle;

    protected override void OnCreate() => cell = Object.GetAbove<ReelSymbol>();

    /// <summary>Whether the machine's art has anything of this look for a symbol.</summary>
    public static bool IsKnown(string symbol) => BoardSpace.HasSymbol(symbol + SymbolGlow) || BoardSpace.HasSymbol(symbol + Text);

    /// <summary>Shows what the machine's art has for the symbol.</summary>
    /// <param name="withText">Whether its word moves.</param>
    public void Show(Sprite of, Color color, bool withText)
    {
        (symbol, symbolName) = (of, of.sprite);
        Object.LocalScale = new(Level.PictureScale);
        if (symbolSprite != null) (symbolSprite.atlas, symbolSprite.sprite) = (symbol.atlas, symbol.sprite);
        if (symbolSpriteGlow != null) ShowPart(symbolSpriteGlow, symbolName + SymbolGlow, LightScale);
        ShowPart(textSprite, symbolName + Text);
        ShowPart(textGlowSprite, symbolName + TextGlow, LightScale);
        ShowPart(textShadowSprite, symbolName + TextGlow, LightScale);
        textRoot.LocalPosition = new(0, TextMiddle - symbol.Size.Y / Level.PictureScale / 2, 0);
        foreach (var glow in glows) MachineTint.Paint(glow, color);
        textRoot.SetActive(withText && BoardSpace.HasSymbol(symbolName + Text));
        Object.SetActive(true);
    }

    // the light stays under a box, but not in an empty cell. From under a held symbol it would peek out as the reel is drawn back
    // and lands, and so would the flash
    void ShowLights()
    {
        var isHeld = IsHeld;
        lights?.SetActive(symbol is { Enabled: true, sprite: not "" } && !Level.disableSpecialSymbolFXGlow && !(isHeld && IsMoving));
        if (symbolSprite != null) symbolSprite.Enabled = !isHeld;
    }

    // already in the frame in which the reel lands
    protected override void OnEnable() => OnLateUpdate();

    /// <summary>Shows a picture of the machine's art at its own size, or nothing where there is none of that name.</summary>
    public static void ShowPart(Sprite part, string name, float scale = 1)
    {
        part.atlas = ReelSymbolAtlases.Get().CorrectAtlas(name);
        part.sprite = part.atlas.Has(name) ? name : "";
        if (part.sprite == "") return;
        part.MakePixelPerfect();
        part.Size *= scale;
    }

    // the word goes with a symbol that is hidden under a box, blinks, whirls or is dimmed
    protected override void OnLateUpdate()
    {
        ShowLights();
        var isSeen = symbol is { Enabled: true, Object.ActiveSelf: true, Object.LocalRotation.Z: 0 };
        (textSprite.Enabled, textGlowSprite.Enabled, textShadowSprite.Enabled) = (isSeen, isSeen, isSeen);
        textSprite.color = symbol.color;
    }
}
