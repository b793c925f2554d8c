using System.Numerics;

namespace Brightwin;

/// <summary>Stretches a sprite with the slider of its object, between two lengths.</summary>
public class SliderSpriteLimits : Component
{
    public Sprite sprite;

    /// <summary>The sprite's length at 0 and at 1.</summary>
    public Vector2 limits = new(0, 1);

    /// <summary>Other lengths for some games; the last one that names the running game counts.</summary>
    public List<SpecificGameSettings> specificSettings = [];

    Slider? slider;

    /// <summary>Lengths for some games.</summary>
    public sealed class SpecificGameSettings
    {
        public Vector2 limits = new(0, 1);
        public List<GlobalGameNames.GameNames> gameNames = [];
    }

    protected override void OnCreate()
    {
        limits = specificSettings.FindLast(one => one.gameNames.Contains(App.game))?.limits ?? limits;
        slider = Get<Slider>();
        if (slider != null) slider.OnChange.Add(Follow);
    }

    protected override void OnDestroy()
    {
        if (slider != null) slider.OnChange.Remove(Follow);
    }

    public float SpriteLengthFromPercent(float percent) => limits.X + (limits.Y - limits.X) * percent;

    /// <summary>The way back: the slider's value at that length.</summary>
    public float SpriteLenghtFromValue(float length) => (length - limits.X) / (limits.Y - limits.X);

    void Follow()
    {
        if (slider == null) return;
        var length = SpriteLengthFromPercent(slider.value);
        var scale = sprite.Object.LocalScale;
        sprite.Object.LocalScale = slider.direction == SliderDirection.Horizontal ? scale with { X = length } : scale with { Y = length };
    }
}
