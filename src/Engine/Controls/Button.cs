namespace Brightwin.Engine;

/// <summary>Something to tap. It shows by four colours whether it rests, lies under the pointer, is held or is switched off.</summary>
public class Button : Control
{
    const float FadeSeconds = 0.15f;

    Tween? fade;
    bool over, held, looksOff;

    public Event OnClick = new();

    /// <summary>The object whose widget takes the colours; empty = the first one on or below the button.</summary>
    public SceneObject? tweenTarget;

    /// <summary>Empty = the colour that the widget has at first.</summary>
    public Color? defaultColor;

    /// <summary>Empty = a little brighter.</summary>
    public Color? hover;

    /// <summary>Empty = darker.</summary>
    public Color? pressed;

    /// <summary>Empty = dark and grey.</summary>
    public Color? disabledColor;

    /// <summary>Lets the button give way under the finger.</summary>
    public bool addScale = true;

    /// <summary>Lets the game's skin choose the colours for hovering and pressing.</summary>
    public bool getColorFromWebGL = true;

    protected override void OnCreate()
    {
        NeedCollider();
        if (addScale) Object.GetOrAdd<ButtonScale>();
        Additions.ApplyTo(this);
        Initialize();
    }

    protected virtual void Initialize()
    {
        if (tweenTarget == null) tweenTarget = Object.GetBelow<Widget>(withInactive: true)?.Object;
    }

    protected override void OnEnable()
    {
        // it may have been switched while it was hidden
        if (!interactable || looksOff) UpdateColor(interactable, true);
    }

    protected override void OnDisable()
    {
        if (!over && !held) return;

        over = held = false;
        UpdateColor(interactable, true);
    }

    protected override void OnUsableChange() => UpdateColor(interactable, false);

    /// <summary>Fades to the colour of the present state, or takes it at once.</summary>
    public virtual void UpdateColor(bool shouldBeEnabled, bool immediate)
    {
        if (tweenTarget == null || tweenTarget.Get<Widget>() is not { } widget) return;

        fade?.Stop();
        looksOff = !shouldBeEnabled;
        // read late, when theme and window have coloured the widget
        defaultColor ??= widget.color;
        var color = ColorNow(shouldBeEnabled);
        if (immediate) widget.color = color;
        else fade = tweenTarget.ColorTo(color, FadeSeconds).InRealTime();
    }

    Color ColorNow(bool isEnabled)
    {
        var rest = defaultColor ?? Color.White;
        if (!isEnabled) return disabledColor ?? rest.Shade(0.5f);
        if (held) return pressed ?? rest.Shade(0.75f);
        return over ? hover ?? rest.Shade(1.1f) : rest;
    }

    void OnHover(bool isOver)
    {
        over = isOver;
        UpdateColor(interactable, false);
    }

    void OnPress(bool isHeld)
    {
        held = isHeld;
        UpdateColor(interactable, false);
    }
}
