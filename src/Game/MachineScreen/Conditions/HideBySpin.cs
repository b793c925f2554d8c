namespace Brightwin;

/// <summary>Hides its object when a spin has ended, and shows it again with the next one if wanted.</summary>
public sealed class HideOnSpinFinished : Component
{
    public HideType hideType;
    public bool onSpinEnd = true, onSpinEndEarly;
    public float fadeTime = 1, delay;
    public bool showOnSpinStart;

    /// <summary>Leaves it hidden while spins follow each other by themselves.</summary>
    public bool hideDuringAutoSpin;

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    protected override void OnStart() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);

    void OnSpinStarted()
    {
        if (showOnSpinStart) Show();
        if (hideDuringAutoSpin && ButtonAutoSpin.Instance is { autoSpinActive: true }) Hide();
    }

    void OnSpinEnded()
    {
        if (!onSpinEnd && !onSpinEndEarly) return;
        CancelCalls();
        CallLater(nameof(Hide), delay);
    }

    void SetVisible(bool visible) => Visibility.Set(Object, Object, hideType, visible, fadeTime);
}

/// <summary>Hides its object as soon as the reels turn. Whoever wants it back shows it.</summary>
public sealed class HideOnSpinStart : Component
{
    public HideType hideType;
    public float fadeTime = 1;

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    protected override void OnStart() => NotificationCenter.Observe(this, News.OnSpinStarted);

    void OnSpinStarted() => Hide();

    void SetVisible(bool visible) => Visibility.Set(Object, Object, hideType, visible, fadeTime);
}

/// <summary>Shows or hides something with the first spin, and makes sure of it with each further one.</summary>
public sealed class HideOrShowBasedOnSpinState : Component
{
    public enum ShowOrHide { Show, Hide }

    /// <summary>Empty = its own object.</summary>
    public SceneObject? whoToHide;
    public HideType hideType;
    public ShowOrHide whenSpinning;
    public float fadeTime = 1, delay;

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);

    void OnSpinStarted() => Follow();

    void OnSpinEnded() => Follow();

    void Follow()
    {
        CancelCalls();
        CallLater(whenSpinning == ShowOrHide.Hide ? nameof(Hide) : nameof(Show), delay);
    }

    void SetVisible(bool visible)
    {
        var target = whoToHide == null ? Object : whoToHide;
        Visibility.Set(target, target, hideType, visible, fadeTime);
    }
}
