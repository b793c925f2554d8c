using System.Collections;

namespace Brightwin;

/// <summary>Counts an amount up from a start value; a lower target shows at once.</summary>
public class CountUpLabel : Component
{
    static readonly PerGame<Event> counting = new(() => new Event());

    public bool countUpOnEnable = true;

    /// <summary>Shows the target value anew, or counts to it, whenever the label is enabled.</summary>
    public bool resetOnEnable = true;

    /// <summary>The label written; empty = the one on the object.</summary>
    public Label? uiLabel;

    public float countDuration = 2;
    public float startDelay;
    public decimal startValue;
    public decimal targetValue;
    public string prefixString = "";
    public string suffixString = "";

    public Event onCountUpComplete = new();

    /// <summary>Raised whenever any of these labels begins to count.</summary>
    public static Event OnCountUp => counting.Value;

    /// <summary>The value from which the next count starts.</summary>
    public decimal mStartValue
    {
        get => startValue;
        set => startValue = value;
    }

    protected override void OnEnable()
    {
        if (!resetOnEnable) return;
        if (countUpOnEnable) SetText(targetValue);
        else UpdateCoinLabel(startValue = targetValue);
    }

    protected override void OnDisable() => StopAllRoutines();

    /// <summary>Counts from the start value; a hidden label does so when it is shown.</summary>
    public void SetText(decimal val)
    {
        targetValue = val;
        if (!Object.Active)
        {
            UpdateCoinLabel(val);
            return;
        }
        StopAllRoutines();
        if (Enabled) StartRoutine(WaitThenCountUp(val));
    }

    public void SetText(decimal target, decimal countFromValue)
    {
        if (Object.Active)
        {
            UpdateCoinLabel(countFromValue);
            startValue = countFromValue;
        }
        SetText(target);
    }

    public void UpdateCoinLabel(decimal value)
    {
        if (uiLabel == null) uiLabel = Object.GetOrAdd<Label>();
        uiLabel.ShowAmount(value, prefix: prefixString, suffix: suffixString);
    }

    IEnumerator WaitThenCountUp(decimal val)
    {
        // the target must not show before the count
        if (startDelay > 0 && startValue < val) UpdateCoinLabel(startValue);
        yield return Wait.Seconds(startDelay);
        StartActualCountUp(val);
    }

    public void StartActualCountUp(decimal target)
    {
        if (Object.Active) StartRoutine(CountUp(target));
        else Log.Error($"{Object.Path} is not active but was told to start counting.");
        OnCountUp.Raise(this);
    }

    IEnumerator CountUp(decimal target)
    {
        var rate = countDuration > 0 ? (target - startValue) / (decimal)countDuration : 0;
        while (rate > 0 && startValue < target)
        {
            startValue = Math.Min(startValue + rate * (decimal)Time.Delta, target);
            UpdateCoinLabel(startValue);
            yield return null;
        }
        startValue = target;
        UpdateCoinLabel(target);
        onCountUpComplete.Raise(this);
    }
}
