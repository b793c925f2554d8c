namespace Brightwin;

/// <summary>Shows the amount of the latest win, or a short text.</summary>
public sealed class LastWinLabel : Component
{
    public enum TextAlignment { Left, Center, Right }

    /// <summary>The label that shows the text; without one that of its own object.</summary>
    public Label? lastWinLabel;

    /// <summary>Shows an amount; nothing for 0 or less.</summary>
    public void UpdateLastWin(decimal val, string prefix, string suffix) =>
        Show(val > 0 ? prefix + val.ToString(Game.numberFormatInt) + suffix : "");

    /// <param name="hideDescLabel">Takes away the caption beside the amount.</param>
    public void UpdateLastWinText(string text, TextAlignment align, bool hideDescLabel) => Show(text);

    void Show(string text)
    {
        if (lastWinLabel == null) lastWinLabel = Get<Label>();
        if (lastWinLabel != null) lastWinLabel.text = text;
    }
}
