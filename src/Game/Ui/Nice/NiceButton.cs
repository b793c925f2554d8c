/*
 * Ties the plate of a themed widget to a Button component, which uses it as its tween target.
 * Setup runs through the base class, which asks for the plate, sizes it and colours it by style;
 * the label follows after that. A colour set by hand drops the style.
 */
using static Brightwin.GameColorTheme;

namespace Brightwin;

/// <summary>A themed button in one of a few styles.</summary>
public class NiceButton : NiceWidget
{
    public enum ButtonStyle { None, Default, Secondary, Important, Subtle }

    public ButtonStyle buttonStyle = ButtonStyle.Default;

    Button Button => Object.GetOrAdd<Button>();

    protected override Sprite? GetBackground()
    {
        // A missing plate is found or made once and then remembered in the button; if that fails
        // it stays null.
        if (Button.tweenTarget == null) Button.tweenTarget = MakeBackground(10, 180, 80)?.Object;
        return Button.tweenTarget?.Get<Sprite>();
    }

    public override void InitNiceWidget()
    {
        base.InitNiceWidget();
        // With the label on, this colours the widget again, so that a label just found or made is
        // themed too.
        ToggleLabel(useLabel);
    }

    public override void OnSizeChange()
    {
        base.OnSizeChange();
        FitCollider();
    }

    protected override void UpdateOverlay()
    {
        // A loaded theme overrides the field; without one the widget's own value stays.
        useBevelOverlay = currentGameColorTheme?.useButtonBevelOverlay ?? useBevelOverlay;
        base.UpdateOverlay();
    }

    public override void UpdateColorTheme()
    {
        ApplyColorTheme(buttonStyle switch
        {
            ButtonStyle.Default => GameColorThemeSettings.ButtonDefault,
            ButtonStyle.Secondary => GameColorThemeSettings.ButtonSecondary,
            ButtonStyle.Important => GameColorThemeSettings.ButtonImportant,
            ButtonStyle.Subtle => GameColorThemeSettings.Window,
            _ => GameColorThemeSettings.None,
        });
        background?.Get<ApplyGameColorTheme>()?.ApplyToButtonComponent(Button);
    }

    public override void SetColor(Color color)
    {
        // Without a style, a later theme update no longer brings back the style's colours.
        buttonStyle = ButtonStyle.None;
        (Button.defaultColor, Button.disabledColor, Button.hover) = (color, color * 0.8f, color * 1.2f);
        base.SetColor(color);
    }

    /// <summary>Makes the present colour brighter or darker, and keeps that.</summary>
    public void SetColor_Multiply(float factor)
    {
        if (background is { color: var now }) SetColor(now.Shade(factor));
    }
}
