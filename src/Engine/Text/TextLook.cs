using System.Numerics;

namespace Brightwin.Engine;

/// <summary>The effects that labels name.</summary>
public enum TextEffect
{
    None,
    Shadow,
    Outline,

    /// <summary>An outline drawn in all eight directions: a little fuller.</summary>
    Outline8,
}

/// <summary>Colours and edges of a text; lengths are in the text's own units.</summary>
public record struct TextLook(Color Top, Color Bottom)
{
    public TextLook(Color color) : this(color, color) { }

    /// <summary>Where the top colour lies: (0, 1) above, (-1, 0) to the left.</summary>
    public Vector2 Way { get; set; } = Vector2.UnitY;

    public Color OutlineColor { get; set; }

    public float OutlineWidth { get; set; }

    public Color ShadowColor { get; set; }

    public Vector2 ShadowOffset { get; set; }

    /// <summary>How far the shadow blurs; with no offset it is a glow.</summary>
    public float ShadowSoftness { get; set; }

    /// <summary>Multiplies the colours that are written in the text itself.</summary>
    public Color MarkTint { get; set; } = Color.White;

    /// <summary>Multiplies every colour's alpha.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>This look with one of the labels' effects.</summary>
    public readonly TextLook With(TextEffect effect, Color color, float distance) => effect switch
    {
        TextEffect.Shadow => this with { ShadowColor = color, ShadowOffset = new(distance, -distance) },
        TextEffect.Outline => this with { OutlineColor = color, OutlineWidth = distance },
        TextEffect.Outline8 => this with { OutlineColor = color, OutlineWidth = distance * 1.2f },
        _ => this,
    };
}
