using System.Numerics;

namespace Brightwin;

/// <summary>One symbol on show: in a strip, in a win box or on a page of the pay table.</summary>
public partial class ReelSymbol : Component
{
    public enum ReelSymbolMode { NONE, INSTRIP, INWINBOX, INPAYTABLE }

    const float ShadowMargin = 98;

    /// <summary>Where the cell is used.</summary>
    public ReelSymbolMode Mode;

    /// <summary>Raised after every change of the picture.</summary>
    public Event OnSymbolChanged = new();

    public Sprite sprite;

    /// <summary>Frame of the three symbols that pay best.</summary>
    public Template<ReelSymbolFrame>? reelSymbolFramePrefab;

    /// <summary>Whether the picture takes the machine's symbol scale.</summary>
    public bool includeSymbolScale = true;

    /// <summary>A cell of the pay table is never faded or dimmed, and has the same size on every board.</summary>
    public bool IsInPayTablePage;

    /// <summary>The part that a win box scales.</summary>
    public SceneObject scaleToWinBox;

    /// <summary>Keeps pay lines off the symbol; shown by the win boxes.</summary>
    public SceneObject? lineStencilMask;

    /// <summary>Shadow or glow behind a highlighted symbol; shown by the win boxes.</summary>
    public Sprite? winBoxShadow;

    public ReelSymbolFrame? reelSymbolFrame { get; private set; }

    public SymbolBackground? symbolBackground { get; private set; }

    public SymbolDecoration? symbolDecoration { get; private set; }

    /// <summary>The strip's tile behind the cell.</summary>
    public Sprite? backgroundTile { get; private set; }

    public int reelPosX { get; private set; }

    /// <summary>Row of the cell; -1 is the hidden one above the window.</summary>
    public int reelPosY { get; private set; }

    static LevelDefinition Level => LevelManager.CurrentLevel;

    /// <summary>Whether a code stands for an empty place.</summary>
    public static bool IsBlank(string code) => code is "bl" or "bl BLUR";

    protected override void OnCreate()
    {
        if (reelSymbolFramePrefab is not null && (GameLevelLoadLogic.InLobby || Level.useSymbolRankFrames))
        {
            reelSymbolFrame = reelSymbolFramePrefab.Copy(Object);
            reelSymbolFrame.Object.SetActive(false);
        }
        lineStencilMask?.SetActive(false);
        winBoxShadow?.Object.SetActive(false);

        symbolBackground = Level.SymbolBackground?.Copy(Object);
        symbolBackground?.Init(this);
        symbolDecoration = Level.SymbolDecoration?.Copy(Object);
        symbolDecoration?.Init(this);
    }

    protected override void OnStart()
    {
        var size = new Vector2(Level.symbolWidth, Level.symbolHeight) * Level.symbolScale;
        if (winBoxShadow != null) winBoxShadow.Size = size + new Vector2(ShadowMargin);
        if (lineStencilMask != null) lineStencilMask.LocalScale = new(size, 1);
        if (reelSymbolFrame != null && !IsInPayTablePage) reelSymbolFrame.Object.LocalScale = new(Level.symbolScale, Level.symbolScale, 1);
    }

    public void SetupReelPos(int reel, int position) => (reelPosX, reelPosY) = (reel, position);

    public void SetSprite(string spriteName, bool ChangeDeco, bool ChangeBG) => SetSprite(spriteName, sprite.depth, ChangeDeco, ChangeBG);

    /// <summary>Shows a symbol by its code.</summary>
    public void SetSprite(string spriteName, int depth, bool ChangeDeco, bool ChangeBG)
    {
        sprite.atlas = ReelSymbolAtlases.Get().CorrectAtlas(spriteName);
        sprite.sprite = spriteName;
        sprite.depth = depth;
        if (!IsBlank(spriteName))
        {
            sprite.MakePixelPerfect();
            if (GameLevelLoadLogic.InGame && includeSymbolScale && !IsInPayTablePage) sprite.Size *= Level.PictureScale;
        }

        ShowRank(spriteName);
        sprite.color = IsInPayTablePage ? SymbolTint.Plain(spriteName) : SymbolTint.Of(spriteName, SlotMachine.Current);
        if (ChangeDeco && symbolDecoration != null) symbolDecoration.SetDecoration(spriteName, depth + 1);
        if (ChangeBG && symbolBackground != null) symbolBackground.SetBackground(spriteName, depth);
        OnSymbolChanged.Raise();
    }

    void ShowRank(string code)
    {
        if (reelSymbolFrame == null) return;
        var rank = GetSymbolRank(code);
        reelSymbolFrame.Object.SetActive(rank < 4);
        if (rank < 4) reelSymbolFrame.SetFrame(rank);
    }

    /// <summary>1 for the line symbol that pays best, then 2 and 3; all others have 99.</summary>
    public int GetSymbolRank(string symbol)
    {
        var all = SlotMachine.Current.lineSymbols;
        for (var rank = 1; rank <= 3 && rank <= all.Count; rank++)
            if (all[^rank] == symbol) return rank;
        return 99;
    }
}
