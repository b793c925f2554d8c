namespace Brightwin;

/// <summary>Lights the background while the reels spin, and lets it flash after a spin that pays.</summary>
public sealed class Wild2XHighlightBG : BaseMachineBackgroundAnimationEffects
{
    /// <summary>The flash is so many times slower than the light.</summary>
    const float FlashSlowness = 3;

    public Panel highlightPanel, darkPanel;

    /// <summary>Change of alpha in each fixed step.</summary>
    public float highlightIncreaseSpeed = 10;

    public float darkenPanelAlpha = 0.8f;

    bool show, showDark, darkAlphaUp;

    protected override void OnSlotsEngine_SpinStarted(Notification notification) => (show, showDark) = (true, false);

    protected override void OnSlotsEngine_SpinEnded(Notification notification)
    {
        if (SlotMachine.Current.finalCreditPayout > 0) showDark = darkAlphaUp = true;
        else if (ButtonAutoSpin.Instance is not { autoSpinActive: true }) show = showDark = false;
    }

    /// <summary>Auto-spin keeps the light on from one lost spin to the next; when none follows, it goes out.</summary>
    protected override void OnAutoSpinEnd(Notification notification)
    {
        if (SlotMachine.Current.finalCreditPayout == 0 && !SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING)) show = false;
    }

    protected override void OnFixedStep()
    {
        highlightPanel.alpha += show ? highlightIncreaseSpeed : -highlightIncreaseSpeed;
        if (!showDark)
        {
            darkPanel.alpha -= highlightIncreaseSpeed;
            return;
        }

        var step = highlightIncreaseSpeed / FlashSlowness;
        darkPanel.alpha = Math.Min(darkenPanelAlpha, darkPanel.alpha + (darkAlphaUp ? step : -step));
        darkAlphaUp = darkAlphaUp ? darkPanel.alpha < darkenPanelAlpha : darkPanel.alpha <= 0;
    }
}
