/*
 * Builds the forms of a plate: a metal outline first, then a glossy field with an optional
 * pattern. The first Of picks the outline and a field to match and hands both to the second, which
 * also takes outlines made elsewhere. Coordinates belong to a square of 100 x 100 around (50, 50),
 * though some outlines reach a little beyond it.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The outline of what a symbol stands on.</summary>
public enum PlateShape { None, Round, Square, Card, Diamond, Hexagon, Octagon, Shield, Arch, Burst, Flower, Gear, Ticket, Stamp, Leaf }

/// <summary>Plates behind symbols and badges: a lacquered field in a metal rim.</summary>
static class Plates
{
    const float Rim = 5;

    /// <summary>
    /// Most fields are the outline inset by Rim, so a Round plate of radius 49 gets a field of
    /// radius 44. Burst, Flower and Gear get a plain disc instead, which does not follow their
    /// points, petals or teeth.
    /// </summary>
    public static Form[] Of(PlateShape shape, string colour, Ramp metal, Pattern pattern = Pattern.None)
    {
        if (shape == PlateShape.None) return [];
        var outline = Outline(shape);
        var field = shape is PlateShape.Burst or PlateShape.Flower or PlateShape.Gear ? Oval(50, 50, 37.5f)
            : shape == PlateShape.Stamp ? Box(11, 11, 78, 78, 2)
            : Patterns.Inset(outline, Rim);
        return Of(outline, field, colour, metal, pattern);
    }

    /// <summary>
    /// The lighter pattern colour is worked out even for Pattern.None, so the colour has to be one
    /// that Tint.Of can read.
    /// </summary>
    public static Form[] Of(SKPath outline, SKPath field, string colour, Ramp metal, Pattern pattern = Pattern.None) =>
    [
        new(outline, Finish.Metal, metal, 4),
        .. Form.Gloss(field, colour, 6).Patterned(pattern, colour.Lighter(0.16f)),
    ];

    /// <summary>Size of the square in the middle that a picture may fill.</summary>
    public static float Room(PlateShape shape) => shape switch
    {
        PlateShape.None => 100,
        PlateShape.Diamond or PlateShape.Burst or PlateShape.Flower or PlateShape.Gear => 60,
        PlateShape.Square or PlateShape.Octagon or PlateShape.Leaf => 72,
        _ => 65,
    };

    /// <summary>
    /// Star with two equal radii gives a regular polygon of twice its points: 3 make the hexagon, 4
    /// the octagon, which 22.5 degrees turn onto a flat side. The last case draws the Leaf and
    /// would also take None, which Of returns for beforehand.
    /// </summary>
    static SKPath Outline(PlateShape shape) => shape switch
    {
        PlateShape.Round => Oval(50, 50, 49),
        PlateShape.Square => Box(2, 2, 96, 96, 14),
        PlateShape.Card => Box(9, 0, 82, 100, 8),
        PlateShape.Diamond => Polygon((50, -5), (105, 50), (50, 105), (-5, 50)).Softened(12),
        PlateShape.Hexagon => Star(50, 50, 53, 53, 3).Softened(6),
        PlateShape.Octagon => Star(50, 50, 52, 52, 4, 22.5f).Softened(3),
        PlateShape.Shield => Path("M50 0 C62 7 80 9 96 7 C99 54 88 84 50 101 C12 84 1 54 4 7 C20 9 38 7 50 0Z"),
        PlateShape.Arch => Path("M6 99 L6 44 C6 16 28 1 50 1 C72 1 94 16 94 44 L94 99Z"),
        PlateShape.Burst => Star(50, 50, 53, 42, 14).Softened(2),
        PlateShape.Flower => Oval(50, 50, 42).With(Around(12, Oval(50, 11, 11))),
        PlateShape.Gear => Oval(50, 50, 43).With(Around(12, Box(43, -1, 14, 14, 2))),
        PlateShape.Ticket => Box(0, 7, 100, 86, 5).Without(Oval(-2, 50, 10).Mirrored()),
        PlateShape.Stamp => Box(2, 2, 96, 96).Without(Patterns.Joined(Patterns.Along(Box(2, 2, 96, 96), 12).Select(at => Oval(at.At.X, at.At.Y, 3.4f)))),
        _ => Path("M3 3 L60 3 C84 3 97 18 97 40 L97 97 L40 97 C16 97 3 82 3 60Z").Softened(5),
    };

    /// <summary>
    /// Turned uses its default centre (50, 50), so the piece has to be drawn where the first copy
    /// belongs; 12 copies stand 30 degrees apart.
    /// </summary>
    static SKPath[] Around(int count, SKPath piece) => [.. Enumerable.Range(0, count).Select(i => piece.Turned(i * 360f / count))];
}
