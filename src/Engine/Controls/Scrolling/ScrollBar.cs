namespace Brightwin.Engine;

/// <summary>Shows which part of a content is seen, and moves it.</summary>
public class ScrollBar : Control
{
    const float ShortestGrip = 0.08f;

    SlideWay? way;
    float part, seen = 1, grabbed;

    /// <summary>The grip; at first it covers the whole way.</summary>
    public Widget? foreground;

    /// <summary>What the grip runs in.</summary>
    public Widget? track;

    public SliderDirection direction = SliderDirection.Vertical;

    /// <summary>Hides grip and track while all of the content is seen.</summary>
    public bool hideWhenUseless = true;

    /// <summary>Raised with the bar whenever it shows another place.</summary>
    public Event OnChange = new();

    /// <summary>The place in the content: 0 = left or top, 1 = right or bottom.</summary>
    public float value
    {
        get => part;
        set => Set(value, seen);
    }

    float Grip => Math.Max(seen, ShortestGrip);

    float GripStart => direction == SliderDirection.Vertical ? (1 - part) * (1 - Grip) : part * (1 - Grip);

    protected override void OnCreate()
    {
        NeedCollider();
        Show();
    }

    protected override void OnStart() => Show();

    internal void Set(float place, float size)
    {
        (place, size) = (Math.Clamp(place, 0, 1), Math.Clamp(size, 0, 1));
        if (place == part && size == seen) return;

        (part, seen) = (place, size);
        Show();
        OnChange.Raise(this);
    }

    void Show()
    {
        if (foreground == null) return;

        way ??= new(foreground, direction);
        way.Cover(GripStart, GripStart + Grip);
        foreground.Enabled = seen < 1 || !hideWhenUseless;
        if (track != null) track.Enabled = foreground.Enabled;
    }

    void OnPress(bool isHeld)
    {
        if (!isHeld || way is null) return;

        Pointer.HoldDrag();
        var place = way.UnderPointer() - GripStart;
        // a press beside the grip takes it by its middle
        grabbed = place >= 0 && place <= Grip ? place : Grip / 2;
        Follow();
    }

    void OnDrag() => Follow();

    void Follow()
    {
        if (way is null || Grip >= 1) return;

        var start = (way.UnderPointer() - grabbed) / (1 - Grip);
        value = direction == SliderDirection.Vertical ? 1 - start : start;
    }
}
