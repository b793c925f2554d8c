namespace Brightwin;

/// <summary>Shows the balance as it was when the label appeared.</summary>
public sealed class TextCreditDisplay : Component
{
    public Label text;

    protected override void OnEnable() => text.ShowAmount(App.Player.credits);
}

/// <summary>Shows an amount that the player has gained, for as long as its own motion takes.</summary>
public sealed class CreditsGainMessage : Component
{
    public Label label;
    public Label? extraMessage;

    /// <summary>In seconds; a longer motion on or below the object makes it longer.</summary>
    public float duration = 1;

    public void SetValue(decimal amount) => label.ShowAmount(amount);

    public void SetExtraMessage(string message)
    {
        if (extraMessage != null) extraMessage.text = message;
    }

    public void close() => Object.SetActive(false);

    protected override void OnCreate() => duration = Object.GetAllBelow<WidgetTween>().Select(tween => tween.duration).Append(duration).Max();

    protected override void OnEnable()
    {
        CancelCalls();
        CallLater(nameof(HideSelf), duration);
    }

    void HideSelf()
    {
        SetExtraMessage("");
        close();
    }
}
