using System.Collections;

namespace Brightwin;

/// <summary>Moves a slider over some seconds and tells when it has arrived.</summary>
public sealed class TweenSlider : Component
{
    const float LeastWhileHidden = 0.01f;

    public Slider slider;

    public Event OnTweenComplete = new();

    /// <summary>A hidden slider takes its value at once and tells nobody.</summary>
    public void DoTweenSlider(float start, float final, float seconds)
    {
        if (Object.Active) StartRoutine(Slide(start, final, seconds));
        else slider.value = Math.Max(final, LeastWhileHidden);
    }

    IEnumerator Slide(float start, float final, float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += Time.Delta)
        {
            slider.value = start + (final - start) * passed / seconds;
            yield return null;
        }
        slider.value = final;
        OnTweenComplete.Raise();
    }
}
