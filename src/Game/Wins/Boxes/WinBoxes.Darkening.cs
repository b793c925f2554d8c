namespace Brightwin;

/// <summary>Darkens what doesn't win.</summary>
public sealed partial class WinBoxes
{
    const float DarkenSeconds = 0.3f;

    /// <summary>Lies before the reels; without one the panel on the object tagged "ReelDarkener".</summary>
    public ReelsDarkenerPanel? darkenBG;

    /// <summary>Tints the symbols instead of laying a panel over them.</summary>
    public bool cheaperDarken;

    float strength = 0.45f;

    public bool darkened { get; private set; }

    /// <summary>How dark the other symbols get, 0 to 1. A machine may have its own value.</summary>
    public float unhighlightedDarkenStrength
    {
        get => Level.UnhighlightedDarkenStrength is > 0 and var own ? own : strength;
        set => strength = value;
    }

    public void SetupReelDarkener()
    {
        if (Find.Tagged("ReelDarkener")?.Get<ReelsDarkenerPanel>() is { } tagged)
        {
            darkenBG = tagged;
            return;
        }
        if (cheaperDarken) return;
        Log.Error("The reels' darkener was not found: it should be tagged \"ReelDarkener\" or set on WinBoxes.");
        if (darkenBG == null) Log.Error("darkenBG is not set: the parent of the sprite tagged \"ReelDarkener\" needs an alpha tween.");
    }

    public void DarkenReels()
    {
        if (darkened) return;
        darkened = true;
        foreach (var box in Boxes()) box.DarkenExperience();
        if (cheaperDarken) TintSymbols(DarkenSeconds, Color.Lerp(Color.White, Color.Black, unhighlightedDarkenStrength));
        else if (darkenBG != null) darkenBG.Play(false);
    }

    public void Undarken()
    {
        if (!darkened) return;
        darkened = false;
        if (cheaperDarken) TintSymbols(0, Color.White);
        else if (darkenBG != null) darkenBG.Play(true);
    }

    static void TintSymbols(float seconds, Color color)
    {
        if (ReelsManager.Instance is not { } reels) return;
        for (var reel = 0; reel < SlotMachine.Current.numberOfReels; reel++)
            for (var row = 0; row < SlotMachine.Current.numberOfRows; row++)
                TweenColor.Begin(reels.GetSymbolObject(reel, row).sprite.Object, seconds, color);
    }
}
