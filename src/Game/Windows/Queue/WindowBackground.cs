namespace Brightwin;

/// <summary>Darkens the screen behind a window. It fades by itself, or by the clips "PlayIn" and "PlayOut" when it has an animator.</summary>
public sealed class WindowBackground : Component
{
    const float FadeSeconds = 0.15f;

    /// <summary>Name of the clip with which an animator ends.</summary>
    const string Gone = "done";

    /// <summary>How dense it gets.</summary>
    public float fullAlpha = 0.75f;

    bool leaving;

    /// <summary>Comes up. One that is up already stays as it is, also from one window to the next.</summary>
    public void Show()
    {
        if (Object.Active && !leaving) return;

        leaving = false;
        Object.StopTweens();
        Object.SetActive(true);
        if (Get<Animator>() is { } vignette) vignette.SetTrigger("PlayIn");
        else Object.FadeTo(fullAlpha, FadeSeconds);
    }

    public void FadeOut()
    {
        if (!Object.Active || leaving) return;

        leaving = true;
        Object.StopTweens();
        if (Get<Animator>() is { } vignette) vignette.SetTrigger("PlayOut");
        else Object.FadeTo(0, FadeSeconds).Then(HideNow);
    }

    public void HideNow()
    {
        leaving = false;
        Object.StopTweens();
        if (Get<Widget>() is { } shade && Get<Animator>() is null) shade.alpha = 0;
        Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (leaving && Get<Animator>() is { CurrentState: Gone }) HideNow();
    }
}
