using static Brightwin.GameColorTheme;

namespace Brightwin;

/// <summary>Base of what gives its object the colours of the game's theme: once when it is made, and once more later if wanted.</summary>
public abstract class ThemedColors : Component
{
    public GameColorThemeSettings applyColor;
    public float colorMultiply = 1;

    /// <summary>Leaves the transparency as it is.</summary>
    public bool preserveAlpha;

    public bool preserveMaxFontSize;
    public bool preserveFontEffectDistance;

    /// <summary>Applies the theme once more when the object is shown again.</summary>
    public bool doOnceOnEnable;

    /// <summary>The other colour of a gradient; none = no gradient.</summary>
    public GameColorThemeSettings gradientColor;

    public float gradientColorMultiply = 1;

    protected static GameColorTheme? CurrentTheme => currentGameColorTheme;

    protected override void OnCreate() => ApplyColorTheme();

    protected override void OnEnable()
    {
        if (!doOnceOnEnable) return;
        doOnceOnEnable = false;
        ApplyColorTheme();
    }

    public void ApplyColorTheme()
    {
        if (!Enabled) return;
        if (CurrentTheme is not { } theme) Log.Warn($"No current color theme for {Name} in game {App.GamePathName}");
        else if (applyColor != GameColorThemeSettings.None) Apply(theme);
    }

    protected abstract void Apply(GameColorTheme theme);

    protected void SetGradient(Widget widget, Color rest, Color other)
    {
        var main = Scaled(other, gradientColorMultiply, widget.alpha);
        widget.BeGradient = E_Check.Yes;
        widget.color01 = rest;
        widget.color = main;
    }

    protected Color Scaled(Color color, float factor, float alphaNow) => color.Shade(factor) with { A = preserveAlpha ? alphaNow : color.A };
}
