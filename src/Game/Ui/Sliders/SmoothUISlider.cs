namespace Brightwin;

/// <summary>Lets a bar slide to its value, and before that fill up as often as it was asked to.</summary>
public class SmoothUISlider : Component
{
    /// <summary>Seconds for a full bar.</summary>
    public float sliderTime = 2;

    /// <summary>Seconds of the shortest slide.</summary>
    public float minimumTime = 1;

    public SliderParticleEffect? sliderParticleEffect;

    /// <summary>Hears "OnMaxUpReached" and "OnProgressTweenComplete".</summary>
    public SceneObject? sendMaxUpCallBackTo;

    /// <summary>The bar never shows less.</summary>
    public float minSliderValue = 0.001f;

    /// <summary>Tells of each slide, for whoever looks for a bar that stands wrong.</summary>
    public bool debug;

    float target, previousSliderValue, sliderTimeTotal;
    int maxUpTimes;

    /// <summary>The value that the bar shows at this moment.</summary>
    public float sliderTween { get; set; }

    /// <summary>The value that the bar goes to.</summary>
    public float sliderValue
    {
        get => target;
        set
        {
            target = value;
            if (Object.Active && (target > previousSliderValue || maxUpTimes >= 1)) Slide();
            else SetSlider(target);
        }
    }

    /// <summary>Slides to a value after filling up some times.</summary>
    public void SetSliderValue(float toValue, int maxUps = 0, SceneObject? receiver = null)
    {
        maxUpTimes = maxUps;
        if (receiver != null) sendMaxUpCallBackTo = receiver;
        sliderValue = toValue;
    }

    /// <summary>Seconds of the slide that was started last.</summary>
    public float GetSliderTimeTotal() => sliderTimeTotal;

    /// <summary>Shows a value at once.</summary>
    public void SetSlider(float value)
    {
        previousSliderValue = sliderTween = value;
        Show();
        StopEffect();
    }

    // no end message and no jump to the target
    protected override void OnDisable() => this.StopTweens();

    void Slide()
    {
        if (debug) Log.Error($"StartTweeningSlider ---------> slider up (toValue: {target}, maxUpTimes: {maxUpTimes})");
        var way = new Sequence(this);
        for (var i = 0; i < maxUpTimes; i++)
            way.Add(Part(1, i == 0 ? Math.Max(Math.Abs(1 - target) * sliderTime, minimumTime) : sliderTime).Then(OnMaxUpReached));
        way.Add(Part(target, Math.Max(Math.Abs(target - previousSliderValue) * sliderTime, minimumTime)));
        way.Then(OnTweenComplete);
        sliderTimeTotal = way.Length;
        maxUpTimes = 0;
    }

    Tween Part(float to, float seconds) =>
        Tweens.Value(() => sliderTween, to, seconds, value => sliderTween = value).Ease(Ease.Linear).AtStart(StartEffect).EachStep(Show);

    void Show()
    {
        if (Get<Slider>() is { } slider) slider.value = Math.Max(sliderTween, minSliderValue);
    }

    void OnMaxUpReached()
    {
        if (debug) Log.Error("OnMaxUpReached!");
        Tell("OnMaxUpReached");
        StopEffect();
        previousSliderValue = sliderTween = 0;
    }

    void OnTweenComplete()
    {
        if (debug) Log.Error($"OnTweenComplete - final tween complete... mSliderValue: {sliderTween} / {target}\n{Object.Path}");
        SetSlider(target);
        Tell("OnProgressTweenComplete");
    }

    void Tell(string message)
    {
        if (sendMaxUpCallBackTo != null && sendMaxUpCallBackTo != Object) sendMaxUpCallBackTo.Send(message);
    }

    void StartEffect()
    {
        if (sliderParticleEffect != null) sliderParticleEffect.StartEffect();
    }

    void StopEffect()
    {
        if (sliderParticleEffect != null) sliderParticleEffect.StopEffect();
    }
}
