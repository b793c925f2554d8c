/*
 * Paints growing boards, a beam and an arrow for dividing them, and a lightning bolt. Boards, beam
 * and arrow are forms in small units, enlarged two or three times by the canvas; Bolt works in
 * pixels.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What stands on and beside boards that grow or fuse, and the lightning of a storm.</summary>
[OfMachines]
static class SkinGrowingBoards
{
    public static IEnumerable<SkinSprite> All =>
    [
        .. new[] { 5, 6, 7 }.Select(rows => new SkinSprite("bellows_" + rows, 300, 300, canvas => canvas.At(0, 0, 3, () => canvas.Draw(Board(rows), SKColors.Black, 1)))),
        SkinSprite.Picture("bellows_mystery", 256, "mystery()"),
        new("divider_beam", 800, 28, canvas => canvas.At(0, 0, 2, () => canvas.Draw([Gloss(Box(1, 1, 398, 12, 5), "#B8782E", 5)], SKColors.Black, 1))),
        new("divider_arrow", 420, 56, canvas => canvas.At(0, 0, 2, () => canvas.Draw(LongArrow(), SKColors.Black, 1.5f))),
        new("storm_bolt", 240, 600, Bolt),
    ];

    /// <summary>
    /// Outer reels keep three rows and the inner ones take the number given. Columns are centred on
    /// y = 50.5: three rows start at 29.5, five at 15.5, seven at 1.5. Halving as a float matters,
    /// as whole numbers would set odd columns half a row too low.
    /// </summary>
    static Form[] Board(int middleRows) =>
    [
        .. from reel in Enumerable.Range(0, 5)
           let isOuter = reel is 0 or 4
           let rows = isOuter ? 3 : middleRows
           from row in Enumerable.Range(0, rows)
           select Gloss(Box(3 + reel * 19, 50.5f + (row - rows / 2f) * 14, 18, 13, 2), isOuter ? "#FFF6E0" : "#FFC83A", 3),
    ];

    /// <summary>
    /// Feathers, shaft, head: the head comes last to cover the shaft's end.
    /// </summary>
    static Form[] LongArrow() =>
    [
        Gloss(Path("M2 3 L30 3 L44 14 L30 25 L2 25 L12 14Z"), "#E0242A", 5),
        Gloss(Box(8, 11.5f, 180, 5, 2), "#FFE9B0", 2),
        Silver(Path("M178 3 L208 14 L178 25 L184 14Z")),
    ];

    static void Bolt(SKCanvas canvas)
    {
        // The two later strokes begin at corners of the main one, (140, 150) and (90, 260), so
        // they look like branches. Move them together.
        var course = Path("M130 0 L100 90 L140 150 L90 260 L135 320 L95 440 L120 480 L100 580 M140 150 L190 220 L175 280 L205 350 M90 260 L45 330 L60 390");
        using var glow = Ink.Line(Tint.Of("#7AA8FF"), 24, 10);
        canvas.DrawPath(course, glow);
        using var core = Ink.Solid(SKColors.White);
        canvas.DrawPath(Tube(course, 7), core);
    }
}
