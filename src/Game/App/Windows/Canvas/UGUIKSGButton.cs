namespace Brightwin;

/// <summary>A button that recolours further graphics when it is switched on or off.</summary>
public sealed class UGUIKSGButton : Button
{
    public List<AdditionalTargets> otherComponents = [];

    protected override void Initialize()
    {
        base.Initialize();
        foreach (var target in otherComponents)
            if (target.graphicGo.Get<Widget>() is { } graphic) target.defaultColor = graphic.color;
    }

    public override void UpdateColor(bool shouldBeEnabled, bool immediate)
    {
        base.UpdateColor(shouldBeEnabled, immediate);
        foreach (var target in otherComponents)
            if (target.graphicGo.Get<Widget>() is { } graphic) graphic.color = shouldBeEnabled ? target.defaultColor : target.disabledColor;
    }

    /// <summary>A graphic with its two colours.</summary>
    public sealed class AdditionalTargets
    {
        public SceneObject graphicGo;
        public Color defaultColor = Color.White;
        public Color disabledColor = new(0.5f, 0.5f, 0.5f);
    }
}
