using System.Numerics;

namespace Brightwin;

/// <summary>
/// The standing symbols of a reel: a cell for each visible row and a hidden one above and below. Positions count the
/// visible rows from 0 and the hidden cell above as -1; indexes count all cells from 0.
/// </summary>
public sealed partial class Reel2DSymbolsStrip : Component
{
    /// <summary>Above all that the drums show.</summary>
    const int LowestDepth = 200, LineSymbolDepth = 5, OtherSymbolDepth = 10, TileDepth = 100;

    public SceneObject symbolsRoot;
    public SceneObject symbolBackgroundsRoot;

    ReelSymbol[] symbols = [];
    Sprite[] symbolBackgrounds = [];

    SymbolColorSet? symbolColorSet;

    /// <summary>The reel that the strip belongs to.</summary>
    public Reel reel { get; private set; }

    static LevelDefinition Level => LevelManager.CurrentLevel;

    /// <summary>Builds the cells, and the tiles behind them if the machine has any.</summary>
    public void Init(Reel parentReel)
    {
        reel = parentReel;
        symbolColorSet = Find.One<SymbolColorSet>();
        symbols = new ReelSymbol[SlotMachine.Current.numberOfRows + 2];
        var tile = Level.backgroundTilePrefab;
        if (tile is not null) symbolBackgrounds = new Sprite[symbols.Length];

        for (var index = 0; index < symbols.Length; index++)
        {
            var place = new Vector3(0, -Level.RowDistance * (index - (symbols.Length - 1) / 2f), 0);
            symbols[index] = CreateCell();
            symbols[index].SetupReelPos(reel.reelNumber, index - 1);
            symbols[index].Object.LocalPosition = place + reel.foregroundOffset;

            if (tile is null) continue;
            symbolBackgrounds[index] = CreateTile(tile, index);
            symbolBackgrounds[index].Object.LocalPosition = place + reel.backgroundOffset;
        }
    }

    ReelSymbol CreateCell() => ReelsManager.Instance!.reelSymbolPrefab.Copy(symbolsRoot);

    Sprite CreateTile(Template template, int index)
    {
        var tile = template.Copy(symbolBackgroundsRoot);
        tile.Name = "s-BG" + index;
        var sprite = tile.GetOrAdd<Sprite>();
        sprite.depth = TileDepth;
        return sprite;
    }

    /// <summary>Shows a symbol at a position, and puts the strip back in its place.</summary>
    public void SetSymbol(string spriteName, int position)
    {
        Object.LocalPosition = Vector3.Zero;
        var index = position + 1;
        var cell = symbols[index];
        cell.Object.Name = CellName(index, spriteName);
        cell.Get<AnimatedReelSymbol>()?.Forget();
        cell.SetSprite(spriteName, DepthOf(spriteName, index), true, true);

        if (symbolBackgrounds.Length == 0) return;
        var tile = symbolBackgrounds[index];
        tile.Object.LocalScale = Level.backgroundTilePrefab!.Original.LocalScale;
        if (symbolColorSet != null) tile.color = symbolColorSet.GetColor(spriteName);
        cell.SetBackground(tile);
    }

    // lower cells lie before higher ones, and what pays anywhere before what pays on lines
    static int DepthOf(string code, int index)
    {
        var row = Level.reversesSymbolDepth ? -index : index;
        var machine = SlotMachine.Current;
        var kind = machine.IsLineSymbol(code) ? LineSymbolDepth : OtherSymbolDepth;
        return row + kind + machine.numberOfReels * machine.numberOfRows + LowestDepth;
    }

    public ReelSymbol GetSymbolByIndex(int index) => symbols[index];

    public ReelSymbol[] getSymbols() => symbols;

    /// <summary>Puts another symbol into a cell, at once or with a flip.</summary>
    /// <param name="skipAnimate">Flips even when the player has stopped the reels early.</param>
    public void SwapSymbol(int pos, string to, bool animated = false, AnimatedReelSymbol.AnimatedSwapStyle animatedStyle = default, bool skipAnimate = false)
    {
        SlotsEngine.Instance.ResultIsSeen();
        var cell = symbols[pos + 1];
        if (animated)
        {
            cell.Get<AnimatedReelSymbol>()?.Play(to, animatedStyle, skipAnimate);
            return;
        }
        cell.Get<AnimatedReelSymbol>()?.Forget();
        cell.SetSprite(to, true, true);
    }

    /// <summary>Blows up the symbol of a cell, unless it is the wanted one already.</summary>
    public void ExplodeSymbol(int pos, string to)
    {
        var cell = symbols[pos + 1];
        if (cell.sprite.sprite != to) cell.Get<AnimatedReelSymbol>()?.PlayExplosion(to);
    }

    /// <summary>Takes away the cell under a lit box, where the boxes want it so.</summary>
    public void HideSymbol(int pos) => SetUnderBox(pos, false);

    public void ShowSymbol(int pos) => SetUnderBox(pos, true);

    void SetUnderBox(int pos, bool on)
    {
        if (WinBoxes.Instance is { hideBackgroundSymbolWhenHighlighting: true }) symbols[pos + 1].Object.SetActive(on);
    }

    /// <summary>Shows or hides the cells above and below the window.</summary>
    public void SetPeripherierySymbolsVisible(bool state)
    {
        symbols[0].Object.SetActive(state);
        symbols[^1].Object.SetActive(state);
        if (symbolBackgrounds.Length == 0) return;
        symbolBackgrounds[0].Object.SetActive(state);
        symbolBackgrounds[^1].Object.SetActive(state);
    }

    public void SetAlpha(float alpha)
    {
        foreach (var cell in symbols) cell.SetAlpha(alpha);
    }

    /// <summary>Tells every cell that the reel has stopped.</summary>
    public void OnShow()
    {
        foreach (var cell in symbols) cell.OnReelColunmStop();
    }
}
