namespace Brightwin;

/// <summary>The colours that every machine has, but for the second: that of its background is a picture's.</summary>
public enum ColorTheme { ButtonColor = 0, BackgroundColor = 1, ReelColor = 2, MachineLevelColor = 3, SpinButtonColor = 4 }

/// <summary>Gives its widget, mesh or camera a colour of the current machine.</summary>
public sealed class SetColorFromMachineTheme : Component
{
    public ColorTheme colorTheme;
    public float colorMultiply = 1;
    public bool preserveAlpha;

    /// <summary>Also gives the button one or two steps above all its colours.</summary>
    public bool applyToParentButton;

    /// <summary>Takes the colour again whenever the widget is shown.</summary>
    public bool onEnable;

    /// <summary>Stands loudly where a machine has no such colour.</summary>
    internal static Color Unknown => new(1, 0, 1);

    public static Color ColorOf(ColorTheme theme) => theme switch
    {
        ColorTheme.ButtonColor => LevelManager.CurrentLevel.buttons ?? LevelManager.CurrentLevel.machineLevelColor,
        ColorTheme.ReelColor => LevelManager.CurrentLevel.reelsBG,
        ColorTheme.MachineLevelColor => LevelManager.CurrentLevel.machineLevelColor,
        ColorTheme.SpinButtonColor => LevelManager.CurrentLevel.spinButtonColor,
        _ => Unknown,
    };

    public void SetColor()
    {
        var color = ColorOf(colorTheme);
        var widget = Get<Widget>();
        if (preserveAlpha && widget != null) color.A = widget.alpha;

        var shown = color * new Color(colorMultiply, colorMultiply, colorMultiply);
        if (widget != null) widget.color = shown;
        if (Get<MeshRenderer>() is { } mesh) mesh.color = shown;
        if (Get<Camera>() is { } camera) camera.background = shown;
        if (applyToParentButton && (Object.Parent?.Get<Button>() ?? Object.Parent?.Parent?.Get<Button>()) is { } button) Dress(button, color);
    }

    protected override void OnCreate()
    {
        if (Enabled) SetColor();
    }

    protected override void OnEnable()
    {
        if (onEnable) SetColor();
    }

    static void Dress(Button button, Color color)
    {
        button.defaultColor = color;
        button.disabledColor = HSBColor.ChangeHSB(color, saturation: 0.9f, brightness: 0.6f);
        button.hover = HSBColor.ChangeHSB(color, saturation: 1.5f, brightness: 1.5f);
        button.pressed = HSBColor.ChangeHSB(color, hue: 0.05f, saturation: 1.5f, brightness: 1.5f);
    }
}

/// <summary>Lets a colour tween begin or end with a colour of the current machine.</summary>
public sealed class SetTweenColorToColorTheme : Component
{
    public TweenColor tween;
    public FromOrTo fromOrTo;
    public ColorTheme colorToUse;
    public bool preserveAlpha;

    public enum FromOrTo { From, To }

    protected override void OnCreate()
    {
        ref var end = ref fromOrTo == FromOrTo.From ? ref tween.from : ref tween.to;
        // a tween knows no spin buttons
        var color = colorToUse == ColorTheme.SpinButtonColor ? SetColorFromMachineTheme.Unknown : SetColorFromMachineTheme.ColorOf(colorToUse);
        end = preserveAlpha ? color with { A = end.A } : color;
    }
}
