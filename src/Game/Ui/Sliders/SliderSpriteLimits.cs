using System.Numerics;

namespace Brightwin;

/// <summary>Stretches a sprite with the slider of its object, between two lengths.</summary>
public class SliderSpriteLimits : Component
{
    public Sprite sprite;

    /// <summary>The sprite's length at 0 and at 1.</summary>
    public Vector2 limits = new(0, 1);

    Slider? slider;

    protected override void OnCreate()
    {
        slider = Get<Slider>();
        if (slider != null) slider.OnChange.Add(Follow);
    }

    protected override void OnDestroy()
    {
        if (slider != null) slider.OnChange.Remove(Follow);
    }

    public float SpriteLengthFromPercent(float percent) => limits.X + (limits.Y - limits.X) * percent;

    public float SpriteLenghtFromValue(float length) => (length - limits.X) / (limits.Y - limits.X);

    void Follow()
    {
        if (slider == null) return;
        var length = SpriteLengthFromPercent(slider.value);
        var scale = sprite.Object.LocalScale;
        sprite.Object.LocalScale = slider.direction == SliderDirection.Horizontal ? scale with { X = length } : scale with { Y = length };
    }
}
