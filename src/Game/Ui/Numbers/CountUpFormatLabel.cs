using System.Collections;

namespace Brightwin;

/// <summary>Brings an amount to its target with an ease, in a number format of its own.</summary>
public class CountUpFormatLabel : Component
{
    public bool countUpOnEnable = true;

    /// <summary>The label written; empty = the one on the object.</summary>
    public Label? uiLabel;

    public float countDuration = 2;
    public float startDelay;
    public decimal startValue;
    public decimal targetValue;
    public string prefixString = "";
    public string formatString = "";
    public string suffixString = "";
    public Ease ease = Ease.ExpoInOut;

    /// <summary>The value that the running count shows.</summary>
    public float mStartValue { get; private set; }

    protected override void OnEnable()
    {
        if (countUpOnEnable) SetText(targetValue);
        else UpdateCoinLabel(targetValue);
    }

    protected override void OnDisable() => StopCount();

    /// <summary>Counts from the start value after the delay.</summary>
    public void SetText(decimal val)
    {
        StopCount();
        targetValue = val;
        if (Object.Active) StartRoutine(WaitThenCount(val));
        else UpdateCoinLabel(val);
    }

    public void SetText(decimal target, decimal newStartValue)
    {
        startValue = newStartValue;
        UpdateCoinLabel(newStartValue);
        SetText(target);
    }

    public void UpdateCoinLabel(decimal value)
    {
        if (uiLabel == null) uiLabel = Object.GetOrAdd<Label>();
        uiLabel.ShowAmount(value, formatString, prefixString, suffixString);
    }

    IEnumerator WaitThenCount(decimal val)
    {
        yield return Wait.Seconds(startDelay);
        LabelScoreCounter(val);
    }

    public void LabelScoreCounter(decimal target) =>
        Tweens.Value((float)startValue, (float)target, countDuration, Show).Ease(ease).For(this).Then(() => UpdateCoinLabel(target));

    void Show(float value)
    {
        mStartValue = value;
        UpdateCoinLabel((decimal)value);
    }

    // two counts on one label would flicker between their values
    void StopCount()
    {
        StopAllRoutines();
        this.StopTweens();
    }
}
