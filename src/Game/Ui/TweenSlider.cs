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
        var passed = 0f;
        // at least one frame: whoever hears of the end may begin anew
        do
        {
            slider.value = seconds > 0 ? start + (final - start) * passed / seconds : final;
            yield return null;
            passed += Time.Delta;
        }
        while (passed < seconds);
        slider.value = final;
        OnTweenComplete.Raise();
    }
}
