namespace Brightwin;

/// <summary>One symbol that shines: its picture in a bright light, between rays and a glow in its shape.</summary>
public sealed class SpecialSymbolHighlightEffect : Component
{
    const string OutwardsFadeOut = "OutwardsFadeOut", Top = "-top", Underglow = "-underglow";

    public Sprite symbolSpriteTop, symbolSpriteUnderglow;

    /// <summary>Sends the rays out.</summary>
    public Animator? lightraysAnimator;

    /// <summary>What takes the symbol's colour.</summary>
    public Renderer[] glows = [];

    public void Play(string symbol)
    {
        var level = LevelManager.CurrentLevel;
        foreach (var glow in glows) MachineTint.Paint(glow, level.GetSpecialSymbolColor(symbol, level.machineLevelColor));
        // only special symbols have a light of their own
        SpecialSymbolLook.ShowPart(symbolSpriteTop, BoardSpace.HasSymbol(symbol + Top) ? symbol + Top : symbol, level.PictureScale);
        SpecialSymbolLook.ShowPart(symbolSpriteUnderglow, symbol + Underglow, level.PictureScale * SpecialSymbolLook.LightScale);
        Object.SetActive(true);
        lightraysAnimator?.SetTrigger(OutwardsFadeOut);
    }
}
