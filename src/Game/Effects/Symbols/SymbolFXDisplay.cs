using System.Numerics;
using static Brightwin.SymbolFXDefinition;

namespace Brightwin;

/// <summary>Shows the scene of an animated symbol in place of a cell's picture, until the cell is hidden or changes.</summary>
public sealed class SymbolFXDisplay : Component
{
    public ReelSymbol reelSymbol;

    /// <summary>For the scene, its light, and its first moment behind it.</summary>
    public Texture displayRenderer, displayRendererAdditive, displayRendererTransition;

    SymbolFXRenderToTexture? shown;

    /// <summary>The symbol that plays; "" for none.</summary>
    public string currentSymbol { get; private set; } = "";

    static Vector2 SymbolSize => new Vector2(LevelManager.CurrentLevel.symbolWidth, LevelManager.CurrentLevel.symbolHeight) * LevelManager.CurrentLevel.PictureScale;

    /// <summary>A symbol that has no scene keeps its picture. Where that is hidden, something else stands in its place.</summary>
    public void SetSymbol(string symbol)
    {
        if (symbol == currentSymbol) return;
        Clear();
        if (!Running || !reelSymbol.sprite.Enabled || SymbolFXRenderManager.Instance is not { } manager || !manager.HasSymbolFX(symbol)) return;

        (shown, currentSymbol) = (manager.GetSymbolFXRenderToTexture(symbol)!, symbol);
        manager.AddRenderCount(shown);
        var definition = shown.symbolFXDefinition;
        displayRenderer.Size = displayRendererTransition.Size = SymbolSize * definition.renderScale;
        displayRendererAdditive.Size = SymbolSize * definition.additiveRenderScale;
        displayRendererAdditive.depth = displayRenderer.depth + (definition.additiveLayer == AdditiveLayerOption.OnBottom ? -1 : 1);
        TakePictures(shown);
        Show(true);
    }

    public void Clear()
    {
        if (shown is null) return;
        SymbolFXRenderManager.Instance?.RemoveRenderCount(shown);
        if (!displayRenderer.Destroyed) Show(false);
        (shown, currentSymbol) = (null, "");
    }

    void Show(bool scene)
    {
        (displayRenderer.Enabled, reelSymbol.sprite.Enabled) = (scene, !scene);
        displayRendererAdditive.Enabled = scene && shown!.renderTextureAdditive is not null;
        displayRendererTransition.Enabled = scene && shown!.transitionTexture is not null;
    }

    protected override void OnCreate() => reelSymbol.OnSymbolChanged.Add(OnSymbolChanged);

    // the staff can switch the scenes off, or give them other pictures
    protected override void OnLateUpdate()
    {
        if (shown is null) return;
        if (!SymbolFXRenderManager.isEnabled)
        {
            Clear();
            return;
        }
        TakePictures(shown);
    }

    void TakePictures(SymbolFXRenderToTexture from)
    {
        displayRenderer.mainTexture = from.renderTexture;
        displayRendererAdditive.mainTexture = from.renderTextureAdditive;
        displayRendererTransition.mainTexture = from.transitionTexture;
    }

    protected override void OnDisable() => Clear();

    void OnSymbolChanged()
    {
        if (reelSymbol.sprite.sprite != currentSymbol) Clear();
    }
}
