namespace Brightwin;

/// <summary>Gives the material of its object's renderer another colour.</summary>
public class TweenColorMaterial : WidgetTween
{
    public Color from = Color.White;
    public Color to = new(1, 0.92f, 0.016f);

    /// <summary>Changes everything that shows the same material.</summary>
    public bool useSharedMaterial;

    /// <summary>Sets the named colour of the material as well.</summary>
    public bool setProperty;

    public string propertyName = "_TintColor";

    Renderer? renderer;

    /// <summary>Starts a plain colour tween of the object's widget.</summary>
    public static TweenColor Begin(SceneObject on, float seconds, Color color) => TweenColor.Begin(on, seconds, color);

    protected override void Show(float part)
    {
        if (renderer == null) renderer = Get<Renderer>();
        if (renderer == null || (useSharedMaterial ? renderer.SharedMaterial : renderer.OwnMaterial) is not { } material) return;

        var color = Color.Lerp(from, to, part);
        material.SetColor("_Color", color);
        if (setProperty) material.SetColor(propertyName, color);
    }
}

/// <summary>Gives the upper and lower part of a label and its outline other colours.</summary>
public class TweenColorEasyFont : WidgetTween
{
    static readonly Color yellow = new(1, 0.92f, 0.016f);

    public bool tweenTopColor;
    public Color topFrom = Color.White, topTo = yellow;
    public bool tweenBottomColor = true;
    public Color bottomFrom = Color.White, bottomTo = yellow;
    public bool tweenOutline;
    public Color outlineFrom = Color.White, outlineTo = yellow;

    Label? label;

    protected override void OnCreate()
    {
        label = Get<Label>();
        if (label != null) return;
        Log.Error($"{Object.Path}: TweenColorEasyFont finds no label.");
        Enabled = false;
    }

    protected override void Show(float part)
    {
        if (label == null) return;
        if (tweenTopColor) label.color01 = Color.Lerp(topFrom, topTo, part);
        if (tweenBottomColor) label.color = Color.Lerp(bottomFrom, bottomTo, part);
        if (tweenOutline) label.effectColor = Color.Lerp(outlineFrom, outlineTo, part);
    }
}
