/*
 * Colours one object from the theme, depending on the components that Apply finds. A label is
 * coloured alone; another widget is coloured and may get the theme's plate, and a button follows
 * unless the plate step failed. That step remembers the last name it set, and a border from the
 * theme also sets the offsets of the object's Stretch.
 */
using static Brightwin.GameColorTheme;

namespace Brightwin;

/// <summary>Gives the label, widget or button on its object the colours of the game's theme.</summary>
public sealed class ApplyGameColorTheme : ThemedColors
{
    /// <summary>Takes the theme's plate too.</summary>
    public bool setSprite;

    /// <summary>The plate that it took last: one that others have put in its place since stays.</summary>
    string lastSpriteUsed = "";

    protected override void Apply(GameColorTheme theme)
    {
        // A label is a widget too, so it has to be tried first, or it would be treated as a plain
        // one.
        if (Get<Label>() is { } label)
        {
            ApplyToLabel(theme, label);
            return;
        }
        if (Get<Widget>() is { } widget && !ApplyToWidget(theme, widget)) return;
        if (Get<Button>() is { } button) ApplyToButtonComponent(button);
    }

    void ApplyToLabel(GameColorTheme theme, Label label)
    {
        var text = theme.GetTextColorSetting(applyColor);
        var rest = Scaled(text.color, colorMultiply, label.alpha);
        if (!preserveFontEffectDistance) label.effectDistance = text.effectDistance;
        if (!preserveMaxFontSize) label.maxFontSize = text.maxFontScale;
        label.effect = text.effect;
        label.effectColor = text.effectColor * colorMultiply;
        if (gradientColor == GameColorThemeSettings.None) label.color = rest * colorMultiply;
        else SetGradient(label, rest, theme.GetTextEffectColor(gradientColor, effect: false));
    }

    /// <summary>False when the theme's plate can't be shown.</summary>
    bool ApplyToWidget(GameColorTheme theme, Widget widget)
    {
        var rest = Scaled(theme.GetColor(applyColor), colorMultiply, widget.alpha);
        if (gradientColor == GameColorThemeSettings.None) widget.color = rest;
        else SetGradient(widget, rest, theme.GetColor(gradientColor));
        if (!setSprite) return true;
        if (widget is Sprite sprite) return SetPlate(theme, sprite);
        // The colour is already set here; false only keeps Apply from going on to the button.
        Log.Error("No sprite!!!");
        return false;
    }

    bool SetPlate(GameColorTheme theme, Sprite sprite)
    {
        var (name, border, shown) = theme.PlateOf(applyColor);
        if (name != "" && name != lastSpriteUsed) sprite.sprite = lastSpriteUsed = name;
        sprite.fillCenter = border is null;
        // No border means a filled plate with nothing to fit. With one, a missing Stretch or
        // container gives false, though name and fill may have changed by then.
        if (border is null) return true;
        if (Get<Stretch>() is not { } stretch || stretch.widgetContainer == null) return false;

        sprite.Enabled = shown;
        stretch.style = StretchStyle.Both;
        stretch.pixelOffsets = new() { left = border.left, right = border.right, top = border.top, bottom = border.bottom };
        Object.LocalPosition = border.positionOffset * sprite.borderSizeMultiplier;
        return true;
    }

    public void ApplyToButtonComponent(Button button)
    {
        if (CurrentTheme is not { } theme) return;
        // A button without a default colour counts as white; when applyColor is None, this colour
        // is the base instead of the theme's.
        var had = button.defaultColor ?? Color.White;
        var rest = Scaled(applyColor == GameColorThemeSettings.None ? had : theme.GetColor(applyColor), colorMultiply, had.A);
        button.defaultColor = rest;
        // Halves the colour but keeps alpha: (0.8, 0.6, 0.4, 1) becomes (0.4, 0.3, 0.2, 1).
        button.disabledColor = new(rest.R / 2, rest.G / 2, rest.B / 2, rest.A);
        button.hover = rest * 1.25f;
        button.pressed = rest * 1.5f;
    }
}
