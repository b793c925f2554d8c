using System.Collections;

namespace Brightwin;

/// <summary>In which directions a label runs to its target; the other way it jumps.</summary>
public enum TickOptions { TickTo, TickUpOnly, TickDownOnly, Instant }

/// <summary>Shows an amount that runs to its target.</summary>
public class TickUpLabel : Component
{
    const decimal ShortDistance = 100;
    const float ShortFactor = 0.25f;
    const float LeastDuration = 0.1f;

    /// <summary>The label written; empty = the one on or below the object.</summary>
    public Label? label;

    /// <summary>Seconds of a tick; short distances take a quarter of it.</summary>
    public float countDuration = 2;

    public string format = Game.numberFormatInt;

    public string prefix = "";

    /// <summary>Seconds before the next tick; used up by it.</summary>
    public float delay;

    public TickOptions tickOptions = TickOptions.TickUpOnly;

    /// <summary>Shows 1.5M instead of 1,500,000.</summary>
    public bool useMetricDisplay;

    /// <summary>Goes on with a tick that was cut off or never began when the label is shown.</summary>
    public bool StartTickingOnEnable = true;

    /// <summary>A downward tick never shows less than 0.</summary>
    public bool clampDown = true;

    /// <summary>Called in each frame of a two-way tick.</summary>
    public Action? onTickTo { get; set; }

    /// <summary>Called in each frame of an upward tick.</summary>
    public Action? onTickUp { get; set; }

    public Action? onComplete { get; set; }

    public decimal currentValue { get; private set; }

    public decimal targetValue { get; private set; }

    public float CountUpStartTime { get; private set; }

    public float CountUpEndTime { get; private set; }

    public float Duration
    {
        get => countDuration;
        set => countDuration = value;
    }

    public Label Label
    {
        get
        {
            if (label == null) label = Object.GetBelow<Label>(withInactive: true) ?? Object.Add<Label>();
            return label;
        }
    }

    /// <summary>Seconds that a tick takes from the value shown now.</summary>
    public float ScaledTickDuration =>
        Math.Max(countDuration * (Math.Abs(targetValue - currentValue) < ShortDistance ? ShortFactor : 1), LeastDuration);

    /// <summary>Planned seconds of the running tick with its delay; 0 when none runs.</summary>
    public float GetCountUpTimeLeft() => CountUpEndTime - CountUpStartTime;

    public void TickTo(decimal toValue, string numberFormat = Game.numberFormatInt, TickOptions options = TickOptions.TickUpOnly)
    {
        targetValue = options == TickOptions.TickDownOnly && clampDown ? Math.Max(toValue, 0) : toValue;
        format = numberFormat;
        tickOptions = options;
        StartTickTo();
    }

    public void TickTo(decimal toValue, string numberFormat, float startDelay, TickOptions options)
    {
        delay = startDelay;
        TickTo(toValue, numberFormat, options);
    }

    public void TickTo(decimal toValue, decimal fromValue, string numberFormat, float startDelay, TickOptions options)
    {
        currentValue = fromValue;
        format = numberFormat;
        UpdateLabel();
        TickTo(toValue, numberFormat, startDelay, options);
    }

    /// <summary>Takes over another label's number, and reaches its target together with it.</summary>
    public void GoOnFrom(TickUpLabel other)
    {
        TickTo(other.currentValue, options: TickOptions.Instant);
        var usual = countDuration;
        if (other.CountUpEndTime > Time.Now) countDuration = other.CountUpEndTime - Time.Now;
        TickTo(other.targetValue);
        countDuration = usual;
    }

    /// <summary>Shows a value at once. A running tick goes on from there.</summary>
    public void SetText(decimal setValue, string numberFormat = Game.numberFormatInt)
    {
        // a label at rest must not run back to its old target when it is shown again
        if (currentValue == targetValue) targetValue = setValue;
        currentValue = setValue;
        format = numberFormat;
        UpdateLabel();
    }

    /// <summary>Shows a value at once and stays there, even while hidden.</summary>
    public void ShowAtOnce(decimal value, string numberFormat = Game.numberFormatInt)
    {
        TickTo(value, numberFormat, TickOptions.Instant);
        SetText(value, numberFormat);
    }

    public void SetText(string text) => Label.text = text;

    protected override void OnEnable()
    {
        if (currentValue != targetValue && StartTickingOnEnable) StartTickTo();
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        CountUpStartTime = CountUpEndTime = 0;
    }

    void StartTickTo()
    {
        if (!Object.Active) return;

        switch (tickOptions)
        {
            case TickOptions.Instant:
                currentValue = targetValue;
                UpdateLabel();
                break;
            case TickOptions.TickTo or TickOptions.TickUpOnly or TickOptions.TickDownOnly:
                StopAllRoutines();
                StartRoutine(Tick());
                break;
            default:
                Log.Error($"{Object.Path}: TickOptions {tickOptions} not implemented yet.");
                break;
        }
    }

    IEnumerator Tick()
    {
        CountUpStartTime = Time.Now;
        CountUpEndTime = CountUpStartTime + delay + ScaledTickDuration;
        if (delay > 0) yield return Wait.Seconds(delay);

        var rate = Math.Abs(targetValue - currentValue) / (decimal)ScaledTickDuration;
        while (IsOnTheWay)
        {
            var step = rate * (decimal)Time.Delta;
            currentValue = currentValue < targetValue ? Math.Min(currentValue + step, targetValue) : Math.Max(currentValue - step, targetValue);
            UpdateLabel();
            yield return null;
            if (tickOptions == TickOptions.TickTo) onTickTo?.Invoke();
            if (tickOptions == TickOptions.TickUpOnly) onTickUp?.Invoke();
        }

        currentValue = targetValue;
        delay = CountUpStartTime = CountUpEndTime = 0;
        UpdateLabel();
        onComplete?.Invoke();
    }

    bool IsOnTheWay => tickOptions switch
    {
        TickOptions.TickUpOnly => currentValue < targetValue,
        TickOptions.TickDownOnly => currentValue > targetValue,
        _ => currentValue != targetValue,
    };

    void UpdateLabel()
    {
        if (useMetricDisplay) Label.text = prefix + MetricSystem.Abbreviate(currentValue, maxValueWithoutAbbr: 1000);
        else Label.ShowAmount(currentValue, format, prefix);
    }
}
