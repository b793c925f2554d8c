namespace Brightwin;

/// <summary>Dims the reels while wins are on show, and all of them during the respins of one machine.</summary>
public class ReelsDarkenerPanel : Component
{
    const float BeforeTheReels = 128;

    public TweenAlpha darkGridPanel;
    public TweenAlpha darkWholePanel;

    SpinType lastSpinType;

    static SlotMachine Machine => SlotsEngine.Instance.machine;

    protected override void OnStart()
    {
        var strength = WinBoxes.Instance?.unhighlightedDarkenStrength ?? 0;
        Clear(darkGridPanel, strength);
        Clear(darkWholePanel, strength * 2);
        NotificationCenter.Observe(this, "OnSlotsEngine_SpinEnded", "OnSlotsEngine_SpinStarted");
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
        if (Machine.type == MachineType.ZuveRizudozaro) return;
        darkGridPanel.Play(forward);
    }

    void OnSlotsEngine_SpinStarted()
    {
        if (Machine.type != MachineType.ZuveRizudozaro) return;
        var panel = darkWholePanel.Object;
        panel.LocalPosition = panel.LocalPosition with { Z = BeforeTheReels };

        var isRespin = Machine.spinType == SpinType.RESPIN;
        if (isRespin && Machine.NextToken() == SpinType.RESPIN) darkWholePanel.Play(false);
        else if (!isRespin && lastSpinType == SpinType.RESPIN) darkWholePanel.Play(true);
    }

    void OnSlotsEngine_SpinEnded() => lastSpinType = Machine.spinType;
}
