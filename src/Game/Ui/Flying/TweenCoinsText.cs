namespace Brightwin;

/// <summary>Counts an amount of coins in a label and then hides its object.</summary>
public class TweenCoinsText : Component
{
    const float RestSeconds = 0.5f;

    /// <summary>Empty = the label on the object.</summary>
    public Label? coinText;

    public bool disableAfterTween = true;

    public void Set(decimal value)
    {
        if (coinText == null) coinText = Object.GetBelow<Label>(withInactive: true);
        if (coinText != null) coinText.ShowAmount(value);
    }

    public void Tween(decimal start, decimal end, float seconds) =>
        Tweens.Value((double)start, (double)end, seconds, value => Set((decimal)value)).Ease(Ease.Linear).For(this).Then(() => OnTweenComplete(end));

    public void OnTweenComplete(decimal end)
    {
        Set(end);
        CallLater(nameof(DisableAfter), RestSeconds);
    }

    /// <summary>Ends the count where it stands; the object stays.</summary>
    public void Stop()
    {
        this.StopTweens();
        CancelCalls();
    }

    void DisableAfter()
    {
        if (disableAfterTween) Object.SetActive(false);
    }
}
