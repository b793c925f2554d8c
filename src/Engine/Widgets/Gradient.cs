using System.Numerics;

namespace Brightwin.Engine;

public enum E_Check { Yes, No }

/// <summary>The way in which a two-colour gradient runs.</summary>
public enum E_Direction { Vertical, Horizontal, Rotate45, Rotate135 }

static class Gradient
{
    public static Corners Corners(Color main, Color second, E_Direction direction)
    {
        var (a, b) = (main.Pack(), second.Pack());
        return direction switch
        {
            E_Direction.Vertical => new(b, b, a, a),
            E_Direction.Horizontal => new(b, a, b, a),
            E_Direction.Rotate45 => new(Middle(main, second), b, a, Middle(main, second)),
            _ => new(b, Middle(main, second), Middle(main, second), a),
        };
    }

    /// <summary>The way from the main colour to the second one, for what is drawn sign by sign.</summary>
    public static Vector2 Way(E_Direction direction) => direction switch
    {
        E_Direction.Vertical => new(0, 1),
        E_Direction.Horizontal => new(-1, 0),
        E_Direction.Rotate45 => new(0.5f, 0.5f),
        _ => new(-0.5f, 0.5f),
    };

    // half way between the colours as they are stored, in 8 bits a channel
    static uint Middle(Color a, Color b) => new Color(Middle(a.R, b.R), Middle(a.G, b.G), Middle(a.B, b.B), Middle(a.A, b.A)).Pack();

    static float Middle(float a, float b) => (int)((Whole(a) + Whole(b)) / 2f) / 255f;

    static int Whole(float part) => (int)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
