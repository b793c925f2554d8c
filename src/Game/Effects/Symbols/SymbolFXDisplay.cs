using System.Numerics;

namespace Brightwin;

/// <summary>Shows the scene of an animated symbol in place of a cell's picture, until the cell is hidden or changes.</summary>
public sealed class SymbolFXDisplay : Component
{
    public ReelSymbol reelSymbol;
    public Texture displayRenderer;

    SymbolFXRenderToTexture? shown;

    /// <summary>The symbol that plays; "" for none.</summary>
    public string currentSymbol { get; private set; } = "";

    /// <summary>A symbol that has no scene keeps its picture.</summary>
    public void SetSymbol(string symbol)
    {
        if (symbol == currentSymbol) return;
        Clear();
        if (!Running || SymbolFXRenderManager.Instance is not { } manager || !manager.HasSymbolFX(symbol)) return;

        (shown, currentSymbol) = (manager.GetSymbolFXRenderToTexture(symbol)!, symbol);
        manager.AddRenderCount(shown);
        var level = LevelManager.CurrentLevel;
        displayRenderer.Size = new Vector2(level.symbolWidth, level.symbolHeight) * level.PictureScale * shown.symbolFXDefinition.renderScale;
        (displayRenderer.Enabled, reelSymbol.sprite.Enabled) = (true, false);
    }

    public void Clear()
    {
        if (shown is null) return;
        SymbolFXRenderManager.Instance?.RemoveRenderCount(shown);
        (shown, currentSymbol) = (null, "");
        if (!displayRenderer.Destroyed) (displayRenderer.Enabled, reelSymbol.sprite.Enabled) = (false, true);
    }

    protected override void OnCreate() => reelSymbol.OnSymbolChanged.Add(OnSymbolChanged);

    // the staff can switch the scenes off, or give them other pictures
    protected override void OnLateUpdate()
    {
        if (shown is null) return;
        if (SymbolFXRenderManager.isEnabled) displayRenderer.mainTexture = shown.renderTexture;
        else Clear();
    }

    protected override void OnDisable() => Clear();

    void OnSymbolChanged()
    {
        if (reelSymbol.sprite.sprite != currentSymbol) Clear();
    }
}
