namespace Brightwin;

/// <summary>Fades the reels with all that belongs to them.</summary>
public sealed partial class ReelsManager
{
    public Panel? reelsBackgroundPanel;
    public Panel? highlightersPanel;

    SceneObject? reelsBorder;

    /// <summary>Fades the reels in or out.</summary>
    public void Fade(bool state, float duration)
    {
        var alpha = state ? 1 : 0;
        if (reelsBackgroundPanel != null) TweenAlpha.Begin(reelsBackgroundPanel.Object, duration, alpha);
        TweenAlpha.Begin(symbolsPanel.Object, duration, alpha);
        // the boxes stay active, for a spin may end while the reels are hidden
        if (highlightersPanel != null) highlightersPanel.alpha = alpha;
        if (LinesManager.Instance is { linesRoot: { } lines }) lines.SetActive(state);
        if (WinBoxes.Instance is { darkenBG: { } darkener }) darkener.Object.SetActive(state);
        FadeBorder(alpha, duration);
    }

    /// <summary>A feature in which only some symbols counted is over: the others are as bright again.</summary>
    public void BrightenSymbols()
    {
        foreach (var cell in reels.SelectMany(reel => reel.GetSymbolStrip().getSymbols()))
        {
            cell.sprite.color = SymbolTint.Plain(cell.sprite.sprite);
            cell.symbolBackground?.SetAlpha(1);
        }
    }

    void FadeBorder(float alpha, float duration)
    {
        if (reelsBorder == null) reelsBorder = Find.Tagged("ReelBorder");
        if (reelsBorder != null) TweenAlpha.Begin(reelsBorder, duration, alpha);
        else Log.Error("ReelsBorder Renderer was not found. Is it not tagged as 'ReelBorder'?");
    }
}
