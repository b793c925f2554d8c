/*
 * Starting up, it looks for a button above its object and a fill sprite below it, then derives the
 * button's pressed and hover colours from the colour of that fill. The button keeps its own
 * colours unless it has getColorFromWebGL set and a sprite named like FillSprite is found.
 */
namespace Brightwin;

/// <summary>Takes the colours for hovering and pressing from the fill of a themed button.</summary>
public class ButtonColorMultiplierWebGL : Component
{
    const string FillSprite = "sliced_btn_fill_bg";
    const float PressedFactor = 0.75f, HoverFactor = 1.25f;

    public bool setCustomHoverColor;
    public Color customHoverColor = new(0.6f, 1, 0.2f);

    public Color currentHoverColor { get; private set; }

    public Color currentPressedColor { get; private set; }

    public Color regularButtonColor { get; private set; }

    protected override void OnStart()
    {
        if (Object.GetAbove<Button>() is not { getColorFromWebGL: true } button) return;
        if (Object.GetAllBelow<Sprite>().Find(sprite => sprite.sprite == FillSprite) is not { } fill) return;
        // Has to come before Setup, which copies this value into the button's default colour.
        regularButtonColor = fill.color;
        Setup(button, fill);
    }

    public void Setup(Button button, Sprite sprite)
    {
        currentPressedColor = Opaque(sprite.color.Shade(PressedFactor));
        currentHoverColor = setCustomHoverColor ? sprite.color : Opaque(sprite.color.Shade(HoverFactor));
        button.pressed = currentPressedColor;
        button.hover = setCustomHoverColor ? customHoverColor : currentHoverColor;
        button.defaultColor = regularButtonColor;
    }

    /// <summary>
    /// A half-transparent fill still gives solid colours; customHoverColor doesn't pass through
    /// here and keeps its own alpha.
    /// </summary>
    static Color Opaque(Color color) => color with { A = 1 };
}
