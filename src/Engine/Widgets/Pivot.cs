using System.Numerics;

namespace Brightwin.Engine;

/// <summary>The points of a rectangle that can lie at an object's place.</summary>
public enum Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public static class Pivots
{
    /// <summary>The point as parts of width and height, from (0, 0) at the left lower corner.</summary>
    public static Vector2 Place(this Pivot pivot) => new((int)pivot % 3 / 2f, 1 - (int)pivot / 3 / 2f);
}
