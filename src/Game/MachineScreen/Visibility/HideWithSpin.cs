/*
 * Three behaviours answer the start or end of a spin by showing or hiding an object through the
 * shared SetVisible extension, where fadeTime counts only for HideByFadeAlpha. The notification
 * names equal those of the private handlers, so a rename must change both. Delayed changes go
 * through CallLater, also by name, after CancelCalls has dropped the pending ones.
 */
namespace Brightwin;

/// <summary>Hides its object after a spin.</summary>
public sealed class HideOnSpinFinished : Component
{
    public HideType hideType;
    public bool onSpinEnd = true;
    public bool onSpinEndEarly;
    public float fadeTime = 1;
    public float delay;
    public bool showOnSpinStart;
    public bool hideDuringAutoSpin;

    public void Show() => Object.SetVisible(true, hideType, fadeTime);

    public void Hide() => Object.SetVisible(false, hideType, fadeTime);

    protected override void OnStart() => NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded");

    void OnSpinStarted()
    {
        if (showOnSpinStart) Show();
        // Comes after Show, so that during auto-spin the hiding has the last word when both flags
        // are set.
        if (hideDuringAutoSpin && ButtonAutoSpin.Instance is { autoSpinActive: true }) Hide();
    }

    void OnSpinEnded()
    {
        // Either flag is enough, and both lead to the same delayed Hide.
        if (!onSpinEnd && !onSpinEndEarly) return;
        CancelCalls();
        CallLater(nameof(Hide), delay);
    }
}

/// <summary>Hides its object for good when a spin starts.</summary>
public sealed class HideOnSpinStart : Component
{
    public HideType hideType;
    public float fadeTime = 1;

    public void Show() => Object.SetVisible(true, hideType, fadeTime);

    public void Hide() => Object.SetVisible(false, hideType, fadeTime);

    protected override void OnStart() => NotificationCenter.Observe(this, "OnSpinStarted");

    void OnSpinStarted() => Hide();
}

/// <summary>Shows or hides an object with the first spin; the end of a spin changes nothing about that.</summary>
public sealed class HideOrShowBasedOnSpinState : Component
{
    /// <summary>Empty = its own object.</summary>
    public SceneObject? whoToHide;

    public HideType hideType;
    public ShowOrHide whenSpinning;
    public float fadeTime = 1;
    public float delay;

    public enum ShowOrHide { Show, Hide }

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded");

    void OnSpinStarted() => Apply();

    void OnSpinEnded() => Apply();

    void Apply()
    {
        // Start and end ask for the same change, so an early end restarts the wait: with a delay
        // of 2 and a spin of 1.5 seconds, it comes 3.5 seconds after the start.
        CancelCalls();
        CallLater(whenSpinning == ShowOrHide.Hide ? nameof(Hide) : nameof(Show), delay);
    }

    void SetVisible(bool visible) => (whoToHide == null ? Object : whoToHide).SetVisible(visible, hideType, fadeTime);
}
