/*
 * Paints a wall of pigeonholes and a heap of letters. Pigeonholes first fills every hole, through
 * Parcel or Letters or not at all, and only then lays shelves, uprights and labels over the
 * contents. LetterHeap stands alone and piles envelopes upwards. The first colour is the wood of
 * the wall, and its papers are picked from those after it, while the heap goes through the colours
 * from the first. Between decides the contents and the scatter.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A post office.</summary>
static class PostLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["pigeonholes"] = Pigeonholes,
        ["letterheap"] = LetterHeap,
    };

    // numbers: top and foot; colours: wood, then envelopes and parcels
    static void Pigeonholes(SceneryLine line)
    {
        const float width = 152, height = 124;
        var (top, foot) = (line.Y(0, 0.05f), line.Y(1, 0.72f));
        line.Fill(Box(0, 0, line.Width, foot), Ink.Solid(line.Colour.Darker(0.72f)));
        // Holes keep their height of 124, so the count is rounded: a span of 724 gives 5.84 and so
        // 6 rows. The last shelf can lie up to 62 away from the foot.
        var rows = (int)MathF.Round((foot - top) / height);
        for (var row = 0; row < rows; row++)
        {
            // This start puts an upright on the middle of the picture: a width of 1920 gives -104,
            // and seven steps later 960. The loops for uprights and labels repeat it and must
            // change with it.
            for (var x = (line.Width / 2) % width - width; x < line.Width; x += width)
            {
                var y = top + row * height;
                line.Fill(Box(x + 8, y + 8, width - 16, height - 16), Ink.Down(y, y + height, SKColors.Black.Faded(0.7f), line.Colour.Darker(0.5f)));
                // The second draw is made only if the first gives no parcel. With even draws that
                // is 24 parcels in a hundred holes, about 65 with letters and 11 empty.
                if (line.Between(0, 1) < 0.24f) Parcel(line, x + width / 2, y + height - 10, line.Between(76, 96));
                else if (line.Between(0, 1) < 0.86f) Letters(line, x + 16, y + height - 10, width - 32);
            }
        }
        var shelf = Ramp.Of(line.Colour);
        // One shelf more than there are rows, to close the lowest one. The contents end 2 units
        // above a shelf's upper edge.
        for (var row = 0; row <= rows; row++) Glaze.Fill(line.Canvas, Box(-20, top + row * height - 8, line.Width + 40, 17, 4), Finish.Matte, shelf, 6);
        for (var x = (line.Width / 2) % width - width; x < line.Width; x += width) Glaze.Fill(line.Canvas, Box(x - 8, top - 8, 17, foot - top, 4), Finish.Matte, shelf, 6);
        // The labels sit on the shelf above each hole, so they must follow the shelves, and the
        // lowest shelf gets none.
        for (var row = 0; row < rows; row++)
            for (var x = (line.Width / 2) % width - width; x < line.Width; x += width) Glaze.Fill(line.Canvas, Box(x + width / 2 - 20, top + row * height - 8, 40, 15, 4), Finish.Metal, Ramp.Gold, 4);
        Glaze.Fill(line.Canvas, Box(-20, -20, line.Width + 40, top + 18, 6), Finish.Gloss, shelf, 14);
    }

    // some lie flat, and before them one or two stand, with flap and seal
    static void Letters(SceneryLine line, float x, float foot, float room)
    {
        // Index 0 is the wood and is left out. With four colours the draw runs from 0 to 3 and the
        // cast cuts it down, giving 1, 2 or 3.
        SKColor Paper() => line.InTurn(1 + (int)line.Between(0, line.Colours.Length - 1));

        var high = foot;
        // The counter is a fraction: 2.5 gives three letters, at 2.5, 1.5 and 0.5.
        for (var i = line.Between(2, 7); i > 0; i--)
        {
            var paper = Paper();
            // The step up by 9 happens inside the first argument, so the ink after it already uses
            // the new height. The shift of up to 14 fits in the 16 taken off the breadth.
            line.Fill(Box(x + line.Between(0, 14), high -= 9, room - 16, 8, 2), Ink.Down(high, high + 8, paper.Lighter(0.3f), paper.Darker(0.3f)));
        }
        // An envelope is 74 wide but may start 56 before the end, so it can stick out by 18; the
        // upright painted later covers that.
        for (var at = x + line.Between(4, 20); at < x + room - 56; at += line.Between(36, 70))
        {
            var (paper, lean) = (Paper(), line.Between(-12, 12));
            line.Canvas.Save();
            // Turning about the middle of the lower edge lets the envelope lean and still stand on
            // the shelf. Restore must follow, or the tilt would carry over to everything after it.
            line.Canvas.RotateDegrees(lean, at + 36, foot);
            line.Canvas.At(at, foot - 50, 0.74f, () => line.Canvas.Draw(
            [
                Form.Matte(Box(0, 0, 100, 66, 3), paper.ToString(), 4),
                Form.Flat(Tube("M3 4 L50 40 L97 4", 3), paper.Darker(0.4f).ToString()),
                Form.Gloss(Oval(50, 40, 11), "#E8203A", 5),
            ], SKColors.Black.Faded(0.7f), 2, 1));
            line.Canvas.Restore();
        }
    }

    static void Parcel(SceneryLine line, float x, float foot, float size)
    {
        var paper = line.InTurn(1 + (int)line.Between(0, line.Colours.Length - 1));
        // At the largest size, 96, the parcel is about 115 wide and 77 high, which fits the
        // opening of 136 by 108.
        line.Lit(Box(x - size * 0.6f, foot - size * 0.8f, size * 1.2f, size * 0.8f, 4), paper.Darker(0.1f));
        line.Fill(Box(x - 5, foot - size * 0.8f, 10, size * 0.8f).With(Box(x - size * 0.6f, foot - size * 0.45f, size * 1.2f, 9)), Ink.Solid(Tint.Of("#D8203A")));
        line.Lit(Path($"M{x} {foot - size * 0.8f} c-10 -22 -34 -16 -26 -2 c4 8 18 8 26 2Z").Mirrored(x), Tint.Of("#E8304A"));
    }

    // letters in a heap; numbers: x, foot, size; the colours take turns
    static void LetterHeap(SceneryLine line)
    {
        var (x, foot, size) = (line.Across(line.Number(0, 0.1f)), line.Y(1, 0.96f), line.Y(2, 0.3f) * line.Room);
        line.Fill(Oval(x, foot, size * 0.85f, size * 0.1f), Ink.Solid(SKColors.Black.Faded(0.5f), 12));
        for (var i = 0; i < 26; i++)
        {
            // Later letters lie higher and cover the earlier ones. The spread shrinks with the
            // height, from 0.7 of the size at the bottom to about 0.16 at the top.
            var up = i / 26f;
            var (at, y) = (x + line.Between(-0.7f, 0.7f) * size * (1 - up * 0.8f), foot - size * (0.06f + 0.5f * up));
            var paper = line.InTurn(i);
            line.Canvas.Save();
            line.Canvas.RotateDegrees(line.Between(-32, 32), at, y);
            // The offsets are half of the envelope's breadth and height, so it turns about its own
            // middle.
            line.Canvas.At(at - size * 0.2f, y - size * 0.13f, size * 0.4f / 100, () => line.Canvas.Draw(
            [
                Form.Matte(Box(0, 0, 100, 66, 3), paper.ToString(), 4),
                Form.Flat(Tube("M3 4 L50 40 L97 4", 2.4f), paper.Darker(0.4f).ToString()),
                Form.Gloss(Oval(50, 40, 10), "#E8203A", 5),
            ], SKColors.Black.Faded(0.6f), 2, 1));
            line.Canvas.Restore();
        }
    }
}
