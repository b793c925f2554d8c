namespace Brightwin;

/// <summary>Shows by the look of the spin button what a tap will do: spin, stop the reels, or end auto-spin.</summary>
public sealed class SpinButtonFace : Component
{
    public Sprite face;

    /// <summary>Tells how to start auto-spin while there is nothing to stop.</summary>
    public SceneObject hint;

    protected override void OnStart() => NotificationCenter.Observe(this, "OnSpinStateChanged", "OnAutoSpinStart", "OnAutoSpinEnd");

    void OnSpinStateChanged() => Show(ButtonAutoSpin.Instance is { autoSpinActive: true });

    void OnAutoSpinStart() => Show(true);

    void OnAutoSpinEnd() => Show(false);

    void Show(bool auto)
    {
        // as long as the button's text says so
        var turning = ReelsManager.Instance?.GetLastReelState() is Reel.ReelState.spinning or Reel.ReelState.stopping;
        face.sprite = auto ? "button_spin_auto" : turning ? "button_spin_stop" : "button_spin";
        hint.SetActive(!turning);
    }
}
