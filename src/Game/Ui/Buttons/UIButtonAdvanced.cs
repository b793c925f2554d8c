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
