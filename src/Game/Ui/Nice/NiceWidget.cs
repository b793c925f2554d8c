using System.Numerics;
using static Brightwin.GameColorTheme;

namespace Brightwin;

/// <summary>
/// A plate in the colours of the game's theme, with a bevel over it and a label if wanted. After a change of its size,
/// style or colour the caller has it drawn anew.
/// </summary>
public abstract class NiceWidget : Component
{
    const string DefaultLabelText = "Button";
    const float LabelDrop = 2, LabelNearer = 10;

    /// <summary>Size of the plate; 1 x 1 = the size that it has.</summary>
    public Vector2 size = Vector2.One;

    /// <summary>Factor by which the whole widget was enlarged: borders and bevels keep their thickness.</summary>
    public float scaleComp = 1;

    public bool useBevelOverlay = true;
    public bool useLabel;
    public Label? label;

    /// <summary>The widget was set up before, here or in the template that it is a copy of.</summary>
    public bool initializedInEditor;

    Sprite? plate, bevel;

    public Sprite? background
    {
        get
        {
            if (plate == null) plate = GetBackground();
            return plate;
        }
    }

    public float ScaleComp => scaleComp;

    public float InverseScaleComp => 1 / scaleComp;

    protected abstract Sprite? GetBackground();

    protected override void OnCreate() => InitNiceWidget();

    public virtual void InitNiceWidget()
    {
        if (background is not { } back)
        {
            Log.Error($"{Object.Path}: Error, no background found, not supported (yet)");
            return;
        }
        if (size == Vector2.One) size = back.Size;
        if (scaleComp != 1 && MathF.Abs(Object.LocalScale.X - 1) > 0.0001f)
        {
            scaleComp = Object.LocalScale.X;
            Object.LocalScale = Vector3.One;
        }
        OnSizeChange();
        UpdateColorTheme();
        if (!initializedInEditor) OnCreated();
        initializedInEditor = true;
    }

    /// <summary>Called once in the widget's life, however often it is set up.</summary>
    protected virtual void OnCreated() { }

    public virtual void OnSizeChange()
    {
        if (background is not { } back) return;
        TryRemoveOverlayParent();
        back.Object.LocalPosition = new(0, 0, back.Object.LocalPosition.Z);
        back.Object.LocalScale = new(size, 0);
        back.borderSizeMultiplier = scaleComp;
        UpdateOverlay();
        LeaveHolder(label);
    }

    /// <summary>A bevel that came in a holder moves out of it with all beside it, so that nothing scales it twice.</summary>
    protected virtual void TryRemoveOverlayParent()
    {
        if (LeaveHolder(bevel)) bevel!.Size = size;
    }

    bool LeaveHolder(Widget? part)
    {
        if (part == null || part.Object.Parent is not { } holder || holder == Object || holder.Parent is not { } outer) return false;
        foreach (var held in holder.Children.ToArray()) held.SetParent(outer, Pose.Local);
        holder.Destroy();
        return true;
    }

    /// <summary>Makes the area that takes taps a little larger than the plate.</summary>
    protected BoxCollider FitCollider()
    {
        var collider = Object.GetOrAdd<BoxCollider>();
        collider.center = new(0, 0, collider.center.Z);
        collider.size = new(size.X + 4, size.Y + 4, collider.size.Z);
        return collider;
    }

    protected Sprite? Overlay
    {
        get
        {
            if (!useBevelOverlay || background is not { } back) return null;
            if (bevel != null) return bevel;

            var over = Object.Child("Overlay") ?? new SceneObject("Overlay", Object);
            bevel = over.GetBelow<Sprite>(withInactive: true) ?? over.Add<Sprite>();
            (bevel.type, bevel.fillCenter, bevel.atlas, bevel.depth) = (SpriteKind.Sliced, false, back.atlas, back.depth + 2);
            SetOverlayTheme(bevel, GameColorThemeSettings.ButtonBevelOverlay);
            return bevel;
        }
    }

    protected virtual void UpdateOverlay()
    {
        if (bevel != null) bevel.Object.SetActive(useBevelOverlay);
        if (Overlay is not { } over) return;
        over.borderSizeMultiplier = scaleComp;
        over.Get<ApplyGameColorTheme>()?.ApplyColorTheme();
    }

    protected virtual void SetOverlayTheme(Sprite overlay, GameColorThemeSettings setting)
    {
        StretchOverBackground(overlay);
        Apply(overlay, setting, setSprite: true);
    }

    protected Stretch StretchOverBackground(Sprite overlay)
    {
        var stretch = overlay.Object.GetOrAdd<Stretch>();
        (stretch.widgetContainer, stretch.style) = (background, StretchStyle.Both);
        return stretch;
    }

    public virtual void UpdateColorTheme() { }

    /// <summary>Gives plate and label the colours of a setting.</summary>
    public void ApplyColorTheme(GameColorThemeSettings setting)
    {
        if (background is { } back) Apply(back, setting);
        if (label != null) Apply(label, setting);
    }

    protected static ApplyGameColorTheme Apply(
        Widget widget, GameColorThemeSettings setting, bool setSprite = false, GameColorThemeSettings gradient = GameColorThemeSettings.None)
    {
        var theme = widget.Object.GetOrAdd<ApplyGameColorTheme>();
        (theme.applyColor, theme.gradientColor, theme.setSprite) = (setting, gradient, setSprite);
        theme.ApplyColorTheme();
        return theme;
    }

    /// <summary>Takes a colour of its own in place of the theme's.</summary>
    public virtual void SetColor(Color color)
    {
        if (background is not { } back) return;
        Apply(back, GameColorThemeSettings.None);
        back.color = color;
    }

    /// <summary>Shows the label, made when there is none, or hides it.</summary>
    public void ToggleLabel(bool on)
    {
        useLabel = on;
        if (label == null) label = Object.Child("Label")?.Get<Label>() ?? Object.GetBelow<Label>(withInactive: true);
        if (on && label == null) MakeLabel();
        if (label != null) label.Object.SetActive(on);
        if (on) UpdateColorTheme();
    }

    void MakeLabel()
    {
        if (Resources.Load<Template<Label>>("prefabs/DefaultLabel") is not { } template) return;
        label = template.Copy(Object);
        label.Object.Name = "Label";
        label.text = DefaultLabelText;
        label.Object.LocalPosition -= new Vector3(0, LabelDrop * scaleComp, LabelNearer);
    }

    protected Sprite? MakeBackground(int depth, float width, float height)
    {
        if (Object.Child("Background")?.Get<Sprite>() is { } own) return own;
        if (Resources.Load<Template<Sprite>>("prefabs/DefaultBackgroundSprite") is not { } template)
        {
            Log.Error($"{Object.Path}: Unable to make default sprite.");
            return null;
        }
        var made = template.Copy(Object);
        made.Object.Name = "Background";
        made.depth = depth;
        made.Size = new(width, height);
        return made;
    }
}
