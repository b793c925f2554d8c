using System.Globalization;
using System.Numerics;

namespace Brightwin;

/// <summary>Small help with places, and vectors and colours as logs write them.</summary>
public static class VectorText
{
    public static Vector3 SetX(this Vector3 place, float x) => place with { X = x };

    public static Vector3 SetY(this Vector3 place, float y) => place with { Y = y };

    public static Vector3 SetZ(this Vector3 place, float z) => place with { Z = z };

    /// <summary>Reads two to four numbers in brackets, such as (1.0, 2.0, 3.0); what is missing is 0.</summary>
    public static Vector4 Parse(string text)
    {
        var parts = Array.ConvertAll(text[1..^1].Split(','), part => float.Parse(part, CultureInfo.InvariantCulture));
        return new(parts[0], parts[1], parts.ElementAtOrDefault(2), parts.ElementAtOrDefault(3));
    }

    /// <summary>Reads a colour written as RGBA(1.000, 0.500, 0.000, 1.000).</summary>
    public static Color ParseColor(string text)
    {
        var parts = Parse(text[text.IndexOf('(')..]);
        return new(parts.X, parts.Y, parts.Z, parts.W);
    }
}
