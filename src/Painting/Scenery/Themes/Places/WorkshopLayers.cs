/*
 * Paints a workshop: a framed cork board with notes, pins and a thread, and a bench with drawers.
 * All maps the words to NoteBoard and WorkBench; NoteBoard places twelve papers and has Note draw
 * them in a square of 100 units. Everything is painted from back to front, so shadows come before
 * what casts them, and frame and bench top come last or nearly so.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A workshop: the board on which all that is to do is pinned, and the bench.</summary>
static class WorkshopLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["noteboard"] = NoteBoard,
        ["workbench"] = WorkBench,
    };

    // numbers: left edge, top, foot; colours: cork, frame, then the notes
    static void NoteBoard(SceneryLine line)
    {
        // left is the margin on both sides, so the board ends at Width - left.
        var (left, top, foot) = (line.Number(0, 0.2f) * line.Width, line.Y(1, 0.08f), line.Y(2, 0.7f));
        var cork = Box(left, top, line.Width - 2 * left, foot - top, 6);
        line.Fill(cork.Fattened(70).Moved(6, 12), Ink.Solid(SKColors.Black.Faded(0.5f), 14));
        line.Fill(cork, Ink.Down(top, foot, line.Colour.Lighter(0.1f), line.Colour.Darker(0.15f)));
        // Specks are placed by their centres, so without the clip those at the rim would stick
        // out.
        line.Canvas.Clipped(cork, () =>
        {
            for (var i = 0; i < 900; i++) line.Fill(Oval(line.Between(left, line.Width - left), line.Between(top, foot), line.Between(1.5f, 4)), Ink.Solid(line.Colour.Darker(i % 3 == 0 ? 0.5f : 0.25f).Faded(0.4f)));
        });

        // the middle stays free: somebody writes there
        var pins = new List<SKPoint>();
        // Four columns by three rows, numbered along the rows.
        for (var i = 0; i < 12; i++)
        {
            var (column, row) = (i % 4, i / 4);
            // The columns lie in pairs at either side, and nothing stands between 0.185 and 0.815.
            var (x, y, size) = (line.Across(column switch { 0 => 0.09f, 1 => 0.185f, 2 => 0.815f, _ => 0.91f }), top + (row + 0.5f) * (foot - top) / 3, (foot - top) * 0.27f * line.Room);
            // The remainder is taken before the 2 is added, which skips cork and frame: with seven
            // colours, note 4 gives 2 + 12 % 5, colour 4. Exactly two colours would divide by
            // zero.
            Note(line, x + line.Between(-8, 8), y + line.Between(-12, 12), size, line.InTurn(2 + i * 3 % (line.Colours.Length - 2)), i);
            // These four lead from the upper left to the lower right. 0.42 above the middle is
            // where Note puts its pin, at 8 of 100, leaving out the small shift and the turn.
            if (i is 0 or 5 or 6 or 11) pins.Add(new(x, y - size * 0.42f));
        }
        // Painted after the notes, so the thread runs over them; the line is left open.
        line.Fill(Build(path => path.AddPoly([.. pins], false)), Ink.Line(Tint.Of("#E8203A"), 4));
        // Taking the cork out of its widened shape leaves a ring 44 broad, which lies over the
        // inner part of the shadow.
        Glaze.Fill(line.Canvas, cork.Fattened(44, SKStrokeJoin.Miter).Without(cork), Finish.Gloss, Ramp.Of(line.Second(colour => colour.Darker(0.5f))), 12);
    }

    static void Note(SceneryLine line, float x, float y, float size, SKColor paper, int number)
    {
        line.Canvas.Save();
        line.Canvas.RotateDegrees(line.Between(-9, 9), x, y);
        // Scaling by size / 100 lets all that follows be written in a square of 100 around x and
        // y.
        line.Canvas.At(x - size / 2, y - size / 2, size / 100, () =>
        {
            line.Fill(Box(4, 8, 96, 98), Ink.Solid(SKColors.Black.Faded(0.4f), 4));
            line.Fill(Path("M0 0 L100 0 L100 80 L80 100 L0 100Z"), Ink.Down(0, 100, paper.Lighter(0.25f), paper));
            // The paper's lower right corner is cut off; this darker triangle is the part folded
            // back.
            line.Fill(Polygon((100, 80), (80, 80), (80, 100)), Ink.Solid(paper.Darker(0.25f)));
            // The number picks what is on the paper: a tick for 0, 3, 6, a star for 1, 4, 7, and
            // otherwise three lines of writing, the last one shorter.
            if (number % 3 == 0) line.Fill(Path("M24 54 L44 74 L80 28"), Ink.Line(Tint.Of("#18A03A"), 13));
            else if (number % 3 == 1) line.Fill(Star(50, 54, 30, 13, 5).Softened(3), Ink.Solid(Tint.Of("#F0903A")));
            else foreach (var at in new[] { 30, 48, 66 }) line.Fill(Box(16, at, at == 66 ? 40 : 68, 6, 3), Ink.Solid(paper.Darker(0.55f)));
            line.Lit(Oval(50, 8, 9), Tint.Of(number % 2 == 0 ? "#E8203A" : "#2A7AF0"));
        });
        line.Canvas.Restore();
    }

    // number: its top
    static void WorkBench(SceneryLine line)
    {
        var (top, wood) = (line.Y(0, 0.8f), Ramp.Of(line.Colour));
        line.Fill(Box(0, top, line.Width, line.Height), Ink.Down(top, line.Height, line.Colour.Darker(0.75f), line.Colour.Darker(0.55f)));
        // Fronts are 290 wide and 30 apart; the handle starts at 100 and is 90 wide, which centres
        // it.
        for (var x = 30f; x < line.Width; x += 320)
        {
            Glaze.Fill(line.Canvas, Box(x, top + 70, 290, 190, 8), Finish.Matte, Ramp.Of(line.Colour.Darker(0.2f)), 10);
            Glaze.Fill(line.Canvas, Box(x + 100, top + 100, 90, 18, 9), Finish.Metal, Ramp.Gold, 7);
        }
        Glaze.Fill(line.Canvas, Box(-20, top, line.Width + 40, 58, 6), Finish.Matte, wood, 12);
        // Grain, kept between 8 and 50 so that it stays on the 58 high top board, which must be
        // painted before it.
        for (var i = 0; i < 40; i++)
        {
            var (x, y) = (line.Between(0, line.Width), top + line.Between(8, 50));
            line.Fill(Box(x, y, line.Between(60, 260), 2), Ink.Solid(line.Colour.Darker(0.5f).Faded(0.5f)));
        }
    }
}
