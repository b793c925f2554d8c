/*
 * Fills in the hooks of NiceWidget for two looks. The window takes its bevel, gradient and label
 * style from theme settings, while the trough puts one sprite of the current theme on both plate
 * and overlay. In both, UpdateOverlay themes the overlay if there is one, then lets the base go
 * on.
 */
using static Brightwin.GameColorTheme;

namespace Brightwin;

/// <summary>The themed background of a window.</summary>
public class NiceWindow : NiceWidget
{
    protected override Sprite? GetBackground() => MakeBackground(3, 500, 400);

    public override void OnSizeChange()
    {
        base.OnSizeChange();
        // behind everything on the window that takes taps itself
        var collider = FitCollider();
        collider.center = collider.center with { Z = 2 };
    }

    protected override void UpdateOverlay()
    {
        if (Overlay is { } overlay) SetOverlayTheme(overlay, GameColorThemeSettings.WindowBevelOverlay);
        base.UpdateOverlay();
    }

    public override void UpdateColorTheme()
    {
        if (background is { } back) Apply(back, GameColorThemeSettings.WindowGradientTop, gradient: GameColorThemeSettings.WindowGradientBottom);
        if (label != null) Apply(label, GameColorThemeSettings.Window);
    }
}

/// <summary>A themed hollow for lists and values.</summary>
public class NiceTrough : NiceWidget
{
    /// <summary>No theme colours a trough's plate, and the common one is white.</summary>
    protected override Sprite? GetBackground()
    {
        // Read before MakeBackground, which may add this child: a plate that was there beforehand
        // keeps its own sprite.
        var hasOwn = Object.Child("Background") != null;
        var plate = MakeBackground(5, 470, 220);
        if (!hasOwn && plate != null && currentGameColorTheme is { } theme) plate.sprite = theme.troughSpriteName;
        return plate;
    }

    protected override void UpdateOverlay()
    {
        // This lands in the override below, which doesn't read the setting it is given.
        if (Overlay is { } overlay) SetOverlayTheme(overlay, GameColorThemeSettings.None);
        base.UpdateOverlay();
    }

    protected override void SetOverlayTheme(Sprite overlay, GameColorThemeSettings setting)
    {
        // Without a current theme the overlay keeps its sprite, but is still stretched and placed.
        if (currentGameColorTheme is { } theme) overlay.sprite = theme.troughSpriteName;
        StretchOverBackground(overlay).pixelOffsets = new() { left = 8, right = 8, top = 8, bottom = 8 };
        overlay.Object.LocalPosition = new(0, 0.5f * scaleComp, 0);
        Apply(overlay, GameColorThemeSettings.None);
    }
}
