/*
 * Draws a cinema seen from behind its audience, as layers looked up by word: the lit screen, rows
 * of seats and the projector's beam. The screen puts its markings inside a clip of its own
 * outline. The seats are painted row by row from far to near, growing and brightening, so nearer
 * rows cover the lower parts of farther ones. The beam is two soft shapes laid over whatever is
 * already there.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A small cinema, from its last row.</summary>
static class CinemaLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["screen"] = Canvas,
        ["cinemaseats"] = Seats,
        ["projector"] = Projector,
    };

    // numbers: left edge, top, foot; colour: its light
    static void Canvas(SceneryLine line)
    {
        var (left, top, foot) = (line.Number(0, 0.2f) * line.Width, line.Y(1, 0.1f), line.Y(2, 0.62f));
        // The left margin is repeated on the right, so it must stay below half the width: 0.2 of a
        // width of 1000 gives a screen from 200 to 800.
        var canvas = Box(left, top, line.Width - 2 * left, foot - top, 14);
        line.Glow(line.Width / 2, (top + foot) / 2, line.Width * 0.55f, line.Colour.Faded(0.7f));
        // Painted before the screen, which leaves just a dark border around it.
        line.Fill(canvas.Fattened(40), Ink.Solid(Tint.Of("#0A0610")));
        line.Fill(canvas, Ink.Round(line.Width / 2, (top + foot) / 2, line.Width * 0.42f, line.Colour.Darker(0.35f), line.Colour, line.Colour.Lighter(0.35f)));
        line.Canvas.Clipped(canvas, () =>
        {
            // the leader of a film, with its count
            float x = line.Width / 2, y = (top + foot) / 2, radius = (foot - top) * 0.4f;
            // These shapes are stroked, not filled. The horizontal bar is as wide as the scene and
            // runs past the screen, where the clip ends it; the circle, at 0.4 of the screen's
            // height, fits inside.
            line.Fill(Box(left, y - 2, line.Width, 4).Plus(Box(x - 2, top, 4, foot - top), Oval(x, y, radius), Oval(x, y, radius * 0.84f)), Ink.Line(Tint.Of("#1A2438").Faded(0.7f), 5));
            line.Fill(Lettering.Write("3", radius).Fitted(x, y, radius, radius * 1.1f), Ink.Solid(Tint.Of("#1A2438")));
        });
    }

    // number: the top of the farthest row; colours: plush, wood
    static void Seats(SceneryLine line)
    {
        const int rows = 4;
        var top = line.Y(0, 0.66f);
        for (var row = 0; row < rows; row++)
        {
            // The power spaces the rows wider as they come nearer: with a top of 660 in a height
            // of 1000 they lie at about 660, 721, 804 and 900, while the seats widen from 96 to
            // 222.
            var (y, breadth) = (float.Lerp(top, line.Height * 0.9f, MathF.Pow(row / (rows - 1f), 1.25f)), 96 + row * 42f);
            // Goes from 0.45 to 0.06 over four rows; a fifth would make the amount negative, so
            // the factor depends on the number of rows.
            var plush = line.Colour.Darker(0.45f - row * 0.13f);
            // Hides the lower part of the row behind, before this row's seats are drawn over it.
            line.Fill(Box(0, y + breadth * 0.7f, line.Width, line.Height), Ink.Solid(plush.Darker(0.8f)));
            // Odd rows start half a seat further left, so their seats stand in the gaps of the row
            // before. Twelve seats left of the middle reach the left edge at usual widths; those
            // wholly outside are skipped below.
            for (var x = line.Width / 2 - breadth * (12 + row % 2 * 0.5f); x < line.Width; x += breadth)
            {
                if (x < -breadth) continue;
                var back = Path($"M{x + breadth * 0.05f} {y + breadth} L{x + breadth * 0.05f} {y + breadth * 0.24f} Q{x + breadth * 0.08f} {y} {x + breadth * 0.3f} {y} L{x + breadth * 0.7f} {y} Q{x + breadth * 0.92f} {y} {x + breadth * 0.95f} {y + breadth * 0.24f} L{x + breadth * 0.95f} {y + breadth}Z");
                Glaze.Fill(line.Canvas, back, Finish.Gloss, Ramp.Of(plush), breadth * 0.12f);
                // Straddles the seat's left edge and, drawn after the back, covers the joint with
                // the neighbour before it.
                Glaze.Fill(line.Canvas, Box(x - breadth * 0.07f, y + breadth * 0.5f, breadth * 0.14f, breadth * 0.6f, 8), Finish.Matte, Ramp.Of(line.Second(_ => Tint.Of("#4A2414")).Darker(0.4f - row * 0.12f)), 6);
            }
        }
    }

    // the beam that crosses the room; colour: its light
    static void Projector(SceneryLine line)
    {
        // Middle, half width and strength: the narrower beam lies inside the wider one, which
        // makes the core brighter than the edges.
        foreach (var (from, half, strength) in new[] { (0.5f, 0.44f, 0.2f), (0.5f, 0.26f, 0.16f) })
        {
            var beam = Ink.Down(0, line.Height, line.Colour.Faded(strength), line.Colour.Faded(strength * 0.15f));
            beam.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 20);
            // The beam is wide near the top and narrows to 60 at 1.3 heights, below the scene, so
            // its source seems to lie behind the viewer.
            line.Shine(Polygon((line.Width * (from - half), line.Height * 0.1f), (line.Width * (from + half), line.Height * 0.1f), (line.Width * from + 30, line.Height * 1.3f), (line.Width * from - 30, line.Height * 1.3f)), beam);
        }
    }
}
