using System.Collections;

namespace Brightwin;

/// <summary>Moves a slider over some seconds and tells when it has arrived.</summary>
public sealed class TweenSlider : Component
{
    const float Least = 0.01f;

    public Slider slider;

    public Event OnTweenComplete = new();

    /// <summary>A hidden slider takes its value at once and tells nobody.</summary>
    public void DoTweenSlider(float start, float final, float seconds)
    {
        if (Object.Active) StartRoutine(Slide(start, final, seconds));
        else UpdateTotalSpent(final);
    }

    /// <summary>Shows a value at once; the bar is never quite empty.</summary>
    public void UpdateTotalSpent(float value) => slider.value = Math.Max(value, Least);

    IEnumerator Slide(float start, float final, float seconds)
    {
        var passed = 0f;
        // at least one frame: whoever hears of the end may begin anew
        do
        {
            UpdateTotalSpent(seconds > 0 ? float.Lerp(start, final, passed / seconds) : final);
            yield return null;
            passed += Time.Delta;
        }
        while (passed < seconds);
        UpdateTotalSpent(final);
        OnTweenComplete.Raise();
    }
}
