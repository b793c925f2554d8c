/*
 * Checks the buttons and windows that NiceWidgetGenerator makes, within a TestGame whose colour
 * theme they follow. A test generates a widget, changes its style, size, colour or hierarchy, then
 * calls UpdateColorTheme or OnSizeChange itself to carry the change over. Afterwards it compares
 * the background plate, collider, overlay and label with the theme's colours or with sizes worked
 * out from the new one.
 */
using System.Numerics;
using static Brightwin.GameColorTheme;

namespace Brightwin.Tests;

public class NiceWidgetTests
{
    [Fact]
    public void A_themed_button_follows_its_style_size_and_colour()
    {
        using var game = new TestGame();
        var button = NiceWidgetGenerator.GenerateNiceButton(new SceneObject("parent"), "Buy");
        Assert.Equal(("Button", new Vector3(0, -144, 0), "Buy"), (button.Object.Name, button.Object.LocalPosition, button.label!.text));
        var plate = button.background!;
        Assert.Equal(currentGameColorTheme!.buttonDefault, plate.color);

        button.buttonStyle = NiceButton.ButtonStyle.Subtle;
        button.size = new(300, 120);
        button.UpdateColorTheme();
        button.OnSizeChange();
        Assert.Equal(GameColorThemeSettings.Window, plate.Get<ApplyGameColorTheme>()!.applyColor);
        // The plate takes the size as its scale; the collider is larger by 4 in both directions,
        // 304 by 124.
        Assert.Equal((new Vector3(300, 120, 0), new Vector2(304, 124)), (plate.Object.LocalScale, button.Get<BoxCollider>()!.size is var s ? new Vector2(s.X, s.Y) : default));

        button.SetColor(new(1, 0.5f, 0.5f));
        var tapped = button.Get<Button>()!;
        // Disabled is the colour times 0.8 and hover times 1.2. Alpha is multiplied as well, and
        // nothing is cut off at 1, so 1.2 is expected.
        Assert.Equal((new Color(0.8f, 0.4f, 0.4f, 0.8f), new Color(1.2f, 0.6f, 0.6f, 1.2f)), (tapped.disabledColor, tapped.hover));
        // A colour of its own takes the button out of its style, so the style must read None
        // afterwards.
        Assert.Equal((NiceButton.ButtonStyle.None, new Color(1, 0.5f, 0.5f)), (button.buttonStyle, plate.color));

        var overlay = button.Object.Child("Overlay")!;
        currentGameColorTheme!.useButtonBevelOverlay = false;
        // The theme's switch for the overlay takes effect when the size is applied again.
        button.OnSizeChange();
        Assert.False(overlay.Active);
    }

    [Fact]
    public void A_themed_window_shades_from_top_to_bottom_and_lies_behind_its_buttons()
    {
        using var game = new TestGame();
        var window = NiceWidgetGenerator.GenerateNiceWindow(new SceneObject("parent"));
        var plate = window.background!;
        // The gradient keeps its upper colour in color01 and the lower one in color.
        Assert.Equal((E_Check.Yes, currentGameColorTheme!.windowTop, currentGameColorTheme!.windowBottom), (plate.BeGradient, plate.color01, plate.color));
        // The collider's centre is moved back along Z so that buttons on the window lie in front
        // of it.
        Assert.Equal(2, window.Get<BoxCollider>()!.center.Z);
        game.Step(2);
        Assert.Equal(new Vector2(506, 406), new Vector2(window.Object.Child("Overlay")!.LocalScale.X, window.Object.Child("Overlay")!.LocalScale.Y));
    }

    [Fact]
    public void A_label_leaves_its_holder_as_it_is_with_all_beside_it()
    {
        using var game = new TestGame();
        var button = NiceWidgetGenerator.GenerateNiceButton(new SceneObject("parent"), "Buy");
        var holder = new SceneObject("holder", button.Object);
        // Puts an object between button and label, which the button is expected to dissolve.
        button.label!.Object.SetParent(holder);
        button.label.Object.LocalScale = new(30, 30, 1);
        var icon = new SceneObject("icon", holder) { LocalPosition = new(-40, 0, 0) };

        button.OnSizeChange();
        game.Step();
        // The step before gives the destruction time to take effect. The label and the icon must
        // have been moved out first, or they would have gone with their holder.
        Assert.True(holder.Destroyed);
        Assert.Equal((button.Object, new Vector3(30, 30, 1)), (button.label.Object.Parent, button.label.Object.LocalScale));
        // What stood beside the label moves up too. The holder had no offset or scale of its own,
        // so the local values stay as they were.
        Assert.Equal((button.Object, new Vector3(-40, 0, 0)), (icon.Parent, icon.LocalPosition));
    }
}
