namespace Brightwin.Engine;

/// <summary>Shows a value as a filled part of its foreground. With a thumb, the player can change it.</summary>
[FromContent(nameof(value))]
public class Slider : Control
{
    SlideWay? way;
    float part;
    bool created;

    /// <summary>The widget that grows with the value; a filled sprite fills instead.</summary>
    public Widget? foreground;

    public SceneObject? thumb;

    public SliderDirection direction;

    /// <summary>Number of values that the player can choose; 0 = any.</summary>
    public int steps;

    /// <summary>Raised with the new value whenever it changes.</summary>
    public Event OnChange = new();

    /// <summary>From 0 to 1.</summary>
    public float value
    {
        get => part;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == part) return;

            part = value;
            if (!created) return;
            Show();
            OnChange.Raise(part);
        }
    }

    protected override void OnCreate()
    {
        created = true;
        if (thumb != null) NeedCollider();
        Show();
    }

    // code that has added the slider names its parts only now
    protected override void OnStart() => Show();

    void Show()
    {
        if (foreground == null) return;

        way ??= new(foreground, direction);
        if (foreground is Sprite { type: SpriteKind.Filled } sprite) sprite.fill = part;
        else way.Cover(0, part);
        if (thumb != null) way.Carry(thumb, part);
    }

    void OnPress(bool isHeld)
    {
        if (!isHeld || thumb == null) return;

        Pointer.HoldDrag();
        Follow();
    }

    void OnDrag() => Follow();

    void Follow()
    {
        if (thumb == null || way is null) return;

        var wanted = Math.Clamp(way.UnderPointer(), 0, 1);
        value = steps > 1 ? MathF.Round(wanted * (steps - 1)) / (steps - 1) : wanted;
    }
}
