namespace Brightwin;

/// <summary>Dims the reels while wins are on show, and for a feature in which only held symbols count.</summary>
public class ReelsDarkenerPanel : Component
{
    public TweenAlpha darkGridPanel;
    public TweenAlpha darkWholePanel;

    public float wholeStrength = 0.4f;

    /// <summary>Staff may change it at any time.</summary>
    static float Strength => WinBoxes.Instance?.unhighlightedDarkenStrength ?? 0;

    protected override void OnStart()
    {
        Clear(darkGridPanel, Strength);
        Clear(darkWholePanel, wholeStrength);
    }

    // clear is the end of the tween, so that the first dimming fades in as well
    static void Clear(TweenAlpha tween, float strength)
    {
        tween.from = strength;
        tween.Play(false);
        tween.Reset();
        tween.Enabled = false;
    }

    /// <summary>Dims the reels, or with true clears them.</summary>
    public void Play(bool forward)
    {
        if (ReelsManager.Instance?.currentmachineReelsHandler is { DarkensReelsForWins: false }) return;
        if (!forward) darkGridPanel.from = Strength;
        darkGridPanel.Play(forward);
    }

    /// <summary>Dims the reels whatever wins show, or clears them again. That is at once: symbols that were held lie under it from then on.</summary>
    public void DimAll(bool dim)
    {
        if (dim) darkWholePanel.Play(false);
        else Clear(darkWholePanel, wholeStrength);
    }
}
