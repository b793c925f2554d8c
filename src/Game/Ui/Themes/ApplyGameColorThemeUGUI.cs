/*
 * Colours its object with the theme that ThemedColors hands to Apply, which takes one of three
 * paths: button, text or plain graphic. Each path mixes its colour with Scaled, so preserveAlpha
 * decides which alpha remains. A text with a gradient leaves its own path for Paint and then takes
 * its colours from GetColor, not from its text setting.
 */
namespace Brightwin;

/// <summary>Gives what stands on a canvas the theme's colours: those of buttons are paler, and texts keep their size.</summary>
public sealed class ApplyGameColorThemeUGUI : ThemedColors
{
    public E_Direction gradientDirection;

    public ApplyGameColorThemeUGUI() => preserveMaxFontSize = true;

    protected override void Apply(GameColorTheme theme)
    {
        // A Label is a Widget too, so it has to be tested before the plain graphic.
        if (Get<Button>() is { } button) Dress(button, theme.GetColor(applyColor));
        else if (Get<Label>() is { } label) Write(label, theme);
        else if (Get<Widget>() is { } graphic) Paint(graphic, theme);
    }

    void Dress(Button button, Color color)
    {
        var target = button.tweenTarget == null ? button.Object.GetBelow<Widget>(withInactive: true) : button.tweenTarget.Get<Widget>();
        // Without a widget there is no alpha to keep, and the theme's own is used.
        var rest = Scaled(color, colorMultiply, target?.alpha ?? color.A);
        var bright = rest * colorMultiply;
        // half way to white, and then half way to black
        static float Faded(float part) => (part + 1) / 4;
        button.defaultColor = rest;
        // A part of 0.6 becomes 1.6 / 4 = 0.4; parts from 0 to 1 end between 0.25 and 0.5.
        button.disabledColor = new(Faded(bright.R), Faded(bright.G), Faded(bright.B), rest.A);
        button.hover = (bright * 1.25f) with { A = rest.A };
        button.pressed = (bright * 0.75f) with { A = rest.A };
        button.UpdateColor(button.interactable, immediate: true);
    }

    void Paint(Widget graphic, GameColorTheme theme)
    {
        var rest = Scaled(theme.GetColor(applyColor), colorMultiply, graphic.alpha);
        graphic.GradientDir = gradientDirection;
        if (gradientColor == GameColorTheme.GameColorThemeSettings.None) graphic.color = rest;
        else SetGradient(graphic, rest, theme.GetColor(gradientColor));
    }

    void Write(Label label, GameColorTheme theme)
    {
        var text = theme.GetTextColorSetting(applyColor);
        if (gradientColor == GameColorTheme.GameColorThemeSettings.None) label.color = Scaled(text.color, colorMultiply, label.alpha) * colorMultiply;
        else Paint(label, theme);
        if (!preserveMaxFontSize) label.maxFontSize = text.maxFontScale;
        // A theme without an effect leaves the label's present one alone.
        if (text.effect == TextEffect.None) return;
        label.effect = text.effect == TextEffect.Shadow ? TextEffect.Shadow : TextEffect.Outline;
        if (!preserveFontEffectDistance) label.effectDistance = text.effectDistance;
        label.effectColor = text.effectColor * colorMultiply;
    }
}
