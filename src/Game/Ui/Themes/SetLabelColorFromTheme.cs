namespace Brightwin;

/// <summary>Gives a label of the machine's screen its machine's colours: one to the text, one to its outline or shadow.</summary>
public sealed class SetLabelColorFromTheme : Component
{
    public bool applyFontColor = true;
    public ColorTheme fontColor = ColorTheme.ButtonColor;
    public float fontColorMultiply = 1;

    public bool applyEffectColor = true;
    public ColorTheme effectColor = ColorTheme.BackgroundColor;
    public float effectColorMultiply = 1;

    protected override void OnCreate()
    {
        if (GameLevelLoadLogic.InLobby || Get<Label>() is not { } label) return;
        if (applyFontColor) label.color = ColorOf(fontColor, fontColorMultiply);
        if (applyEffectColor) label.effectColor = ColorOf(effectColor, effectColorMultiply);
    }

    static Color ColorOf(ColorTheme theme, float factor)
    {
        var color = theme is ColorTheme.ButtonColor or ColorTheme.ReelColor ? SetColorFromMachineTheme.ColorOf(theme) : SetColorFromMachineTheme.Unknown;
        return color.Shade(factor) with { A = 1 };
    }
}
