using System.Globalization;

namespace Brightwin;

/// <summary>A colour by hue, saturation, brightness and alpha, each from 0 to 1.</summary>
public readonly record struct HSBColor(float h, float s, float b, float a = 1)
{
    public static HSBColor FromColor(Color color)
    {
        var most = Math.Max(color.R, Math.Max(color.G, color.B));
        var range = most - Math.Min(color.R, Math.Min(color.G, color.B));
        if (most <= 0) return new(0, 0, 0, color.A);
        if (range == 0) return new(0, 0, most, color.A);
        var sixth = most == color.R ? (color.G - color.B) / range : most == color.G ? 2 + (color.B - color.R) / range : 4 + (color.R - color.G) / range;
        return new(Wrap(sixth / 6), range / most, most, color.A);
    }

    public Color ToColor()
    {
        var sixth = Wrap(h) * 6;
        var (brightness, saturation) = (b, s);
        float Channel(float offset)
        {
            var at = (offset + sixth) % 6;
            return Math.Clamp(brightness - brightness * saturation * Math.Clamp(Math.Min(at, 4 - at), 0, 1), 0, 1);
        }
        return new(Channel(5), Channel(3), Channel(1), a);
    }

    /// <summary>Part of the way from one colour to another, the hue on its shorter way round. Grey and black take the other's hue.</summary>
    public static HSBColor Lerp(HSBColor a, HSBColor b, float t)
    {
        var (from, to) = (a.h, b.h);
        if (a.b == 0 || a.s == 0) from = to;
        else if (b.b == 0 || b.s == 0) to = from;
        var way = to - from;
        way -= MathF.Round(way);
        return new(Wrap(from + way * t), float.Lerp(a.s, b.s, t), float.Lerp(a.b, b.b, t), float.Lerp(a.a, b.a, t));
    }

    /// <summary>Turns the hue and multiplies saturation and brightness.</summary>
    public static Color ChangeHSB(Color color, float hue = 0, float saturation = 1, float brightness = 1)
    {
        var was = FromColor(color);
        return new HSBColor(Wrap(was.h + hue), was.s * saturation, was.b * brightness, was.a).ToColor();
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"H:{h} S:{s} B:{b}");

    static float Wrap(float hue) => hue - MathF.Floor(hue);
}
