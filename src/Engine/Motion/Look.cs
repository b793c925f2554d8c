namespace Brightwin.Engine;

/// <summary>Alpha and colour of an object, whatever it carries: a widget, a panel or both.</summary>
public static class Look
{
    public static float Alpha(SceneObject of) =>
        of.Get<Widget>() is { } widget ? widget.alpha : of.Get<Panel>() is { } panel ? panel.alpha : 1;

    public static void SetAlpha(SceneObject of, float alpha)
    {
        if (of.Get<Widget>() is { } widget) widget.alpha = alpha;
        if (of.Get<Panel>() is { } panel) panel.alpha = alpha;
    }

    /// <summary>Length in the world of one unit around the object. A widget's own scale is its size and does not count.</summary>
    public static float Unit(SceneObject of)
    {
        var above = of.Parent == null ? 1 : MathF.Abs(of.Parent.Scale.Y);
        return of.Get<Widget>() is null ? above * MathF.Abs(of.LocalScale.Y) : above;
    }

    public static Color Color(SceneObject of) => of.Get<Widget>() is { } widget ? widget.color : Engine.Color.White;

    public static void SetColor(SceneObject of, Color color)
    {
        if (of.Get<Widget>() is { } widget) widget.color = color;
    }
}

/// <summary>Tweens that fade an object or give it another colour.</summary>
public static class LookTweens
{
    /// <summary>Fades the widget and the panel of the object.</summary>
    public static Tween FadeTo(this SceneObject it, float alpha, float seconds) =>
        new ValueTween<SceneObject, float>(it, seconds, Look.Alpha, Look.SetAlpha, alpha, Mix.Floats);

    public static Tween ColorTo(this SceneObject it, Color color, float seconds) =>
        new ValueTween<SceneObject, Color>(it, seconds, Look.Color, Look.SetColor, color, Color.Lerp);
}
