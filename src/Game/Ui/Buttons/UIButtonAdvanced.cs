namespace Brightwin;

/// <summary>A button that colours further widgets when it is switched on or off.</summary>
public class UIButtonAdvanced : Button
{
    const float FadeSeconds = 0.15f;

    public List<AdditionalTargets> otherComponents = [];

    protected override void Initialize()
    {
        base.Initialize();
        foreach (var other in otherComponents)
            if (other.tweenTarget?.Get<Widget>() is { } widget) other.defaultColor = widget.color;
    }

    public override void UpdateColor(bool shouldBeEnabled, bool immediate)
    {
        base.UpdateColor(shouldBeEnabled, immediate);
        foreach (var other in otherComponents)
            if (other.tweenTarget is { } target && target != null)
                TweenColor.Begin(target, immediate ? 0 : FadeSeconds, shouldBeEnabled ? other.defaultColor : other.disabledColor);
    }
}

/// <summary>One more widget of a button.</summary>
public sealed class AdditionalTargets
{
    public SceneObject? tweenTarget;
    public Color defaultColor = Color.White;
    public Color disabledColor = new(0.5f, 0.5f, 0.5f);
}

/// <summary>A button that colours all widgets below it when it is switched on or off.</summary>
public sealed class UGUIMultiGraphicsButton : Button
{
    const float FadeSeconds = 0.15f;

    /// <summary>Left out, those below the button.</summary>
    public Widget[] additionalGraphics = [];

    /// <summary>Leaves the labels as they are.</summary>
    public bool excludeText;

    public Color activeColor = Color.White;

    protected override void Initialize()
    {
        base.Initialize();
        disabledColor ??= new(0.6f, 0.6f, 0.6f);
        if (additionalGraphics.Length > 0) return;
        additionalGraphics = [.. Object.GetAllBelow<Widget>().Where(widget => widget.Object != Object && widget.Object != tweenTarget && !(excludeText && widget is Label))];
    }

    public override void UpdateColor(bool shouldBeEnabled, bool immediate)
    {
        base.UpdateColor(shouldBeEnabled, immediate);
        foreach (var graphic in additionalGraphics)
            if (graphic != null) TweenColor.Begin(graphic.Object, immediate ? 0 : FadeSeconds, shouldBeEnabled ? activeColor : disabledColor!.Value);
    }
}
