namespace Brightwin;

/// <summary>Writes the balance into its label whenever it is shown.</summary>
public sealed class TextCreditDisplay : Component
{
    public Label label;

    protected override void OnEnable() => label.ShowAmount(App.Player.credits, Game.numberFormatInt);
}

/// <summary>Tells of credits gained for as long as its tweens take.</summary>
public sealed class CreditsGainMessage : HideSelfAfterTweens
{
    public Label label;
    public Label? extraMessage;

    public void SetValue(decimal credits) => label.ShowAmount(credits, Game.numberFormatInt);

    public void SetExtraMessage(string text)
    {
        if (extraMessage != null) extraMessage.text = text;
    }

    public override void HideSelf()
    {
        close();
        SetExtraMessage("");
    }
}
