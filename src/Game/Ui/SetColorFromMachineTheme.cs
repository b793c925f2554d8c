namespace Brightwin;

/// <summary>The colours that every machine has.</summary>
public enum ColorTheme { ButtonColor = 0, ReelColor = 2, MachineLevelColor = 3, SpinButtonColor = 4 }

/// <summary>Gives its widget a colour of the current machine.</summary>
public sealed class SetColorFromMachineTheme : Component
{
    public ColorTheme colorTheme;
    public float colorMultiply = 1;
    public bool preserveAlpha;

    /// <summary>Takes the colour again whenever the widget is shown.</summary>
    public bool onEnable;

    public void SetColor()
    {
        if (Get<Widget>() is not { } widget) return;
        var level = LevelManager.CurrentLevel;
        var color = colorTheme switch
        {
            ColorTheme.ButtonColor => level.buttons,
            ColorTheme.ReelColor => level.reelsBG,
            ColorTheme.MachineLevelColor => level.machineLevelColor,
            _ => level.spinButtonColor,
        };
        widget.color = new(color.R * colorMultiply, color.G * colorMultiply, color.B * colorMultiply, preserveAlpha ? widget.alpha : color.A);
    }

    protected override void OnCreate()
    {
        if (Enabled) SetColor();
    }

    protected override void OnEnable()
    {
        if (onEnable) SetColor();
    }
}
