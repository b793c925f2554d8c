namespace Brightwin;

/// <summary>A part of the effect in a box that follows what the box shows.</summary>
public abstract class WinBoxAnimatedEffectChild : Component
{
    protected WinBoxAnimatedEffect winBoxAnimatedEffect { get; private set; }

    public void Init(WinBoxAnimatedEffect effect) => winBoxAnimatedEffect = effect;

    /// <summary>The box lights up anew.</summary>
    public abstract void OnReset();
}

/// <summary>Shows only in boxes around certain symbols.</summary>
public sealed class WinBoxAnimatedEffectChildSymbolSpecific : WinBoxAnimatedEffectChild
{
    public string[] symbols = ["06", "05", "04", "03", "02", "01"];

    public override void OnReset() => Object.SetActive(symbols.Contains(winBoxAnimatedEffect.GetSymbol()));
}

/// <summary>Takes the colour of the box.</summary>
public sealed class WinBoxAnimatedEffectChildColor : WinBoxAnimatedEffectChild
{
    /// <summary>The material's property that gets the colour, where the part is no widget.</summary>
    public string shaderProperty = "_TintColor";

    /// <summary>Multiplies the colour, but not its alpha.</summary>
    public bool applyColorMult;
    public float colorMult = 1;

    public override void OnReset()
    {
        var color = winBoxAnimatedEffect.GetColor();
        if (applyColorMult) color = color.Shade(colorMult);
        if (Get<Widget>() is { } widget) widget.color = color with { A = widget.alpha };
        else Get<Renderer>()?.OwnMaterial.SetColor(shaderProperty, color);
    }
}
