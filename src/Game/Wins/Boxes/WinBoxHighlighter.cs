using System.Numerics;

namespace Brightwin;

/// <summary>
/// One box over a visible cell of the reels. It shows a copy of the winning symbol before the darkened reels, an outline
/// in the colour of the win, a glow under the symbol and an amount on it, and lights up again whenever its win has its turn.
/// </summary>
public sealed partial class WinBoxHighlighter : Component
{
    /// <summary>Added to the size of a symbol.</summary>
    const int OutlineMargin = 10;

    const float PopoutWithoutStyle = 24;

    /// <summary>The outline of the box.</summary>
    public Sprite highlightSprite;

    /// <summary>The symbol that is drawn in the box.</summary>
    public ReelSymbol topSymbolSprite;

    /// <summary>Lies over a symbol that is held for a respin, unless the machine has something of its own.</summary>
    public Template? lockEffectPrefab;

    SymbolHighlightScaleAnimation? highlightPulse;

    /// <summary>The reel's own symbol under the box, with what it lends to the box.</summary>
    ReelSymbol reelSymbol;
    Sprite? boxShadow;
    TweenColor? boxShadowTweenColor;
    Color originalBoxShadowColor;
    SceneObject? lineStencilMask;
    Vector3 originalPositon;

    public int reelPosX { get; private set; }

    public int reelPosY { get; private set; }

    /// <summary>The middle of the cell, from which things fly, also after the board has grown.</summary>
    public Vector3 flyFromPos => Object.Position;

    static LevelDefinition Level => LevelManager.CurrentLevel;

    static WinBoxes Boxes => WinBoxes.Instance!;

    /// <summary>Takes its place right after it has been made.</summary>
    public void InitializeTopSymbol(int posX, int posY, int depth)
    {
        (reelPosX, reelPosY) = (posX, posY);
        if (topSymbolSprite == null)
        {
            Log.Error("could not find ReelSymbol attached to winboxhighlighter " + Object.Name);
            return;
        }
        if (animatedReelSymbol == null) Log.Warn("could not find 'animatedReelSymbol' for winboxhighlighter");
        topSymbolSprite.Object.SetActive(false);
        topSymbolSprite.sprite.depth = depth;
        topSymbolSprite.SetupReelPos(posX, posY);
    }

    protected override void OnStart()
    {
        CreateLockEffect();
        ReelWinCycler.Instance?.onWinLineHighlighted.Add(UpdateColors);
        SetupHighlightSprite();
        SetupTextOnSymbolSettings();
        originalPositon = Object.LocalPosition;
        BorrowFromReelSymbol();

        if (Boxes.GetPreferredWinBoxFX() is { } look)
        {
            AddAnimatedEffect(look);
            SetAnimatedEffect(look);
        }
        highlightPulse = Get<SymbolHighlightScaleAnimation>();
        highlightPulse?.SetReel(reelPosX, reelPosY, currentWinBoxFXDefinition?.popoutEffectMultiplier ?? PopoutWithoutStyle);
    }

    protected override void OnDestroy() => ReelWinCycler.Instance?.onWinLineHighlighted.Remove(UpdateColors);

    void SetupHighlightSprite()
    {
        var size = new Vector2(Level.symbolWidth, Level.symbolHeight) * Level.symbolScale + new Vector2(OutlineMargin);
        (highlightSprite.sprite, highlightSprite.Size) = (Level.winBoxOutline, size);
    }

    /// <summary>The glow under the symbol and the mask that keeps pay lines off it lie with the reel's own symbol.</summary>
    void BorrowFromReelSymbol()
    {
        reelSymbol = ReelsManager.Instance!.GetSymbolObject(reelPosX, reelPosY);
        var follower = reelSymbol.scaleToWinBox.GetOrAdd<ConstrainScale>();
        (follower.constrainTo, follower.matchPositionOffset) = (Object, true);

        lineStencilMask = reelSymbol.lineStencilMask;
        lineStencilMask?.SetActive(false);
        boxShadow = reelSymbol.winBoxShadow;
        if (boxShadow == null) return;
        originalBoxShadowColor = boxShadow.color;
        boxShadowTweenColor = boxShadow.Get<TweenColor>();
        boxShadow.Object.SetActive(false);
    }

    /// <summary>Follows the bounce of the reel.</summary>
    public void SetBouncePosition(float y) => Object.LocalPosition = originalPositon + new Vector3(0, y, 0);

    public void SetFinalPosition() => Object.LocalPosition = originalPositon;
}
