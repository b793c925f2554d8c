/*
 * Checks how the colour theme of the running game is carried over to labels, buttons and sprites.
 * Each test changes the shared theme object first, then builds an object that is switched off,
 * adds the widget and the component that applies the theme, and switches it on; the colours are
 * taken at that moment. Dress does this for ApplyGameColorTheme, while the canvas tests build
 * their objects by hand for ApplyGameColorThemeUGUI.
 */
using static Brightwin.GameColorTheme;

namespace Brightwin.Tests;

public sealed class ColorThemeTests : IDisposable
{
    readonly TestGame game = new();
    /// <summary>
    /// Field initializers run in the order they are written, so the game stands before its theme is
    /// read.
    /// </summary>
    readonly GameColorTheme theme = currentGameColorTheme!;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Returns the themed widget. The components in beside and the changes made by more are in
    /// place before the object is switched on, since the theme is applied then.
    /// </summary>
    static T Dress<T>(GameColorThemeSettings setting, Action<ApplyGameColorTheme>? more = null, params Component[] beside) where T : Component, new()
    {
        var thing = new SceneObject("thing");
        thing.SetActive(false);
        var dressed = thing.Add<T>();
        foreach (var one in beside) thing.Add(one);
        var apply = thing.Add<ApplyGameColorTheme>();
        apply.applyColor = setting;
        more?.Invoke(apply);
        thing.SetActive(true);
        return dressed;
    }

    [Fact]
    public void Labels_take_the_text_of_their_setting()
    {
        theme.titleText.color = Color.White;
        var label = Dress<Label>(GameColorThemeSettings.TitleText, a => a.colorMultiply = 0.5f);

        // The colour parts are multiplied twice, 1 * 0.5 * 0.5 = 0.25, but the alpha once.
        Assert.Equal(new Color(0.25f, 0.25f, 0.25f, 0.5f), label.color);
        Assert.Equal((theme.titleText.effect, theme.titleText.maxFontScale), (label.effect, label.maxFontSize));
    }

    [Fact]
    public void Buttons_get_a_colour_for_each_state()
    {
        theme.buttonDefault = new(0.4f, 0.4f, 0.4f);
        var button = Dress<Button>(GameColorThemeSettings.ButtonDefault);

        Assert.Equal(new Color(0.4f, 0.4f, 0.4f), button.defaultColor);
        Assert.Equal(new Color(0.2f, 0.2f, 0.2f), button.disabledColor);
        // Hover multiplies all four parts by 1.25 and the pressed state the alpha by 1.5; values
        // above 1 are not cut off.
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f, 1.25f), button.hover);
        Assert.Equal(1.5f, button.pressed!.Value.A);
    }

    [Fact]
    public void Buttons_on_a_canvas_are_paler_and_keep_their_transparency()
    {
        theme.buttonDefault = new(0.4f, 0.4f, 0.4f);
        var thing = new SceneObject("thing");
        thing.SetActive(false);
        var button = thing.Add<Button>();
        thing.Add<Sprite>();
        thing.Add<ApplyGameColorThemeUGUI>().applyColor = GameColorThemeSettings.ButtonDefault;
        thing.SetActive(true);

        // The states are 0.875, 1.25 and 0.75 times the 0.4 of the theme, rounded because the
        // products are floats. Unlike above, the alpha of the hover colour stays 1.
        Assert.Equal([0.4f, 0.35f, 0.5f, 0.3f], new[] { button.defaultColor, button.disabledColor, button.hover, button.pressed }.Select(color => MathF.Round(color!.Value.R, 3)));
        Assert.Equal(1, button.hover!.Value.A);
    }

    [Fact]
    public void Texts_on_a_canvas_may_run_from_one_colour_to_another()
    {
        var thing = new SceneObject("thing");
        thing.SetActive(false);
        var label = thing.Add<Label>();
        var apply = thing.Add<ApplyGameColorThemeUGUI>();
        (apply.applyColor, apply.gradientColor) = (GameColorThemeSettings.WindowGradientTop, GameColorThemeSettings.WindowGradientBottom);
        thing.SetActive(true);

        // The colour of applyColor lands in color01 and that of gradientColor in color.
        Assert.Equal((E_Check.Yes, theme.windowTop, theme.windowBottom), (label.BeGradient, label.color01, label.color));
    }

    [Fact]
    public void An_overlay_that_the_theme_leaves_out_stays_hidden()
    {
        theme.useButtonBevelOverlay = false;
        var plate = new SceneObject("plate").Add<Sprite>();

        var overlay = Dress<Sprite>(GameColorThemeSettings.ButtonBevelOverlay, a => a.setSprite = true, new Stretch { widgetContainer = plate });

        // The sprite is still assigned although the overlay is disabled.
        Assert.Equal((theme.buttonBevelOverlaySprite, false, false), (overlay.sprite, overlay.Enabled, overlay.fillCenter));
    }
}
