/*
 * Paints a shop's front: the window with its frame, tags on threads, a pile of gifts and a string
 * of lamps. All finds each by its name, and each painter works alone from its SceneryLine.
 * ShopWindow goes from the lit inside outwards to the frame, the sill and the wall below. Tags and
 * gifts are drawn in a square of 100 units, scaled and placed by small tables. InTurn shares out
 * the colours by index in all the painters but ShopWindow.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The window of a shop, seen from the street in the evening.</summary>
static class ShopLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["shopwindow"] = ShopWindow,
        ["pricetags"] = PriceTags,
        ["giftpile"] = GiftPile,
        ["fairylights"] = FairyLights,
    };

    // numbers: top and sill; colours: frame, light inside
    static void ShopWindow(SceneryLine line)
    {
        var (top, sill, light) = (line.Y(0, 0.1f), line.Y(1, 0.8f), line.Second(_ => Tint.Of("#FFD890")));
        var (frame, middle) = (Ramp.Of(line.Colour), line.Width / 2);
        line.Fill(Box(60, top, line.Width - 120, sill - top), Ink.Round(middle, sill - 200, line.Width * 0.62f, light.Darker(0.66f), light.Darker(0.6f), light.Darker(0.35f), light));
        // the back wall of the display, with its drapes
        for (var x = 60f; x < line.Width - 60; x += 58) line.Fill(Box(x, top, 30, sill - top), Ink.Across(x, 0, x + 30, 0, light.Darker(0.4f).Faded(0), light.Darker(0.5f).Faded(0.35f), light.Darker(0.4f).Faded(0)));
        // The floor of the display rises from 90 above the sill at the sides to 120 in the middle,
        // half the way to the control point.
        line.Fill(Path($"M60 {sill} L60 {sill - 90} Q{middle} {sill - 150} {line.Width - 60} {sill - 90} L{line.Width - 60} {sill}Z"), Ink.Down(sill - 130, sill, line.Colour.Lighter(0.3f), line.Colour));
        foreach (var x in new[] { -10f, line.Width * 0.335f, line.Width * 0.63f, line.Width - 70 })
        {
            // The test on x tells the two thin bars from the thick ends. It counts on a width
            // between about 1370 and 2063: below that the right end would count as thin, above it
            // the second bar as thick.
            Glaze.Fill(line.Canvas, Box(x, top - 40, x is > 0 and < 1300 ? 34 : 80, sill - top + 60, 8), Finish.Gloss, frame, 12);
        }
        // The sill follows the uprights, which run 20 below its line, and hides their ends.
        Glaze.Fill(line.Canvas, Box(-20, sill - 4, line.Width + 40, 40, 8), Finish.Gloss, frame, 14);
        Glaze.Fill(line.Canvas, Box(-20, sill + 32, line.Width + 40, 10, 4), Finish.Metal, Ramp.Gold, 5);
        line.Fill(Box(0, sill + 42, line.Width, line.Height), Ink.Down(sill + 42, line.Height, line.Colour.Darker(0.35f), line.Colour.Darker(0.65f)));
        // Panels 200 wide, with gaps of 36 between them.
        for (var x = 24f; x < line.Width; x += 236) Glaze.Fill(line.Canvas, Box(x, sill + 70, 200, 240, 10), Finish.Matte, Ramp.Of(line.Colour.Darker(0.25f)), 12);
    }

    // they hang on threads beside the middle; number: how far down; the colours take turns
    static void PriceTags(SceneryLine line)
    {
        var tag = Path("M50 0 L88 26 L88 100 C88 108 12 108 12 100 L12 26Z");
        // Each row gives the place across, a factor for the drop and the size. Rows come in pairs
        // at equal distances from the middle, and the index arithmetic below relies on that.
        foreach (var (i, (x, down, size)) in new[] { (0.10f, 1f, 1.3f), (0.90f, 1, 1.3f), (0.20f, 0.66f, 1), (0.80f, 0.66f, 1), (0.29f, 0.9f, 0.8f), (0.71f, 0.9f, 0.8f) }.Index())
        {
            var (middle, top) = (line.Across(x), line.Y(0, 0.3f) * down);
            // The thread is painted before the tilt, so it hangs straight. It runs 14 past the
            // tag's top, and the tag covers that end.
            line.Fill(Box(middle - 1.5f, 0, 3, top + 14), Ink.Solid(Tint.Of("#FFF0C0")));
            line.Canvas.Save();
            // The turn is about the point where the thread meets the tag, so they stay joined.
            // Even and odd rows lean opposite ways, which mirrors each pair.
            line.Canvas.RotateDegrees(i % 2 == 0 ? -7 : 7, middle, top);
            // 60 is half of the 100 units at a scale of 1.2, which centres the tag on its thread.
            // Dividing the index by 2 gives both tags of a pair the same colour: 0, 0, 1, 1, 2, 2.
            line.Canvas.At(middle - 60 * size, top, size * 1.2f, () => line.Canvas.Draw(
            [
                Form.Gloss(tag, line.InTurn(i / 2).ToString(), 9),
                Form.Flat(Oval(50, 20, 6), "#2A1020"),
                Form.Flat(IconShapes.Of("percent", 50, 65, 46), "#FFFFFF"),
            ], SKColors.Black.Faded(0.8f), 2, 1));
            line.Canvas.Restore();
        }
    }

    // numbers: x, foot, size; the colours take turns
    static void GiftPile(SceneryLine line)
    {
        var (x, foot, size) = (line.Across(line.Number(0, 0.1f)), line.Y(1, 0.8f), line.Y(2, 0.3f) * line.Room);
        line.Fill(Oval(x, foot, size * 0.7f, size * 0.07f), Ink.Solid(SKColors.Black.Faded(0.45f), size * 0.03f));
        // Place aside, height above the foot and breadth are shares of the size, the last value a
        // tilt in degrees. The two lower boxes come first, then the two on top of them, and the
        // small one last because it stands in front.
        foreach (var (i, (aside, up, share, turn)) in new[] { (-0.33f, 0f, 0.52f, 0f), (0.3f, 0, 0.6f, 0), (-0.3f, 0.45f, 0.42f, -4), (0.24f, 0.52f, 0.36f, 5), (-0.02f, 0, 0.34f, 0) }.Index())
        {
            var (paper, ribbon) = (line.InTurn(i), line.InTurn(i + 2).Lighter(0.35f));
            // The picture is a square with its lower edge at the given height. The second box, at
            // 0.3 with share 0.6, runs from x to 0.6 of the size to its right.
            line.Canvas.At(x + (aside - share / 2) * size, foot - (up + share) * size, share * size / 100, () => line.Canvas.Draw(
            [
                .. new[]
                {
                    Form.Gloss(Path("M50 22 C34 -8 8 -6 14 10 C18 22 38 24 50 22Z").Mirrored(), ribbon.ToString(), 6),
                    Form.Gloss(Box(8, 36, 84, 63, 4), paper.ToString(), 8),
                    Form.Gloss(Box(2, 22, 96, 20, 4), paper.Lighter(0.12f).ToString(), 6),
                    Form.Gloss(Box(41, 22, 18, 77), ribbon.ToString(), 4, false),
                }.Select(body => body with { Shape = body.Shape.Turned(turn) }),
            ], SKColors.Black.Faded(0.8f), 2.4f, 1.2f));
        }
    }

    // numbers: height, sag; the colours take turns
    static void FairyLights(SceneryLine line)
    {
        float y = line.Y(0, 0.14f), sag = line.Y(1, 0.05f);
        var cord = Build(path =>
        {
            path.MoveTo(-40, y);
            // Six equal arcs that meet at y. The control point lies twice the sag below, as the
            // curve goes only half the way to it.
            for (var i = 1; i <= 6; i++) path.QuadTo((i - 0.5f) * line.Width / 6, y + 2 * sag, i * line.Width / 6, y);
        });
        line.Fill(cord, Ink.Line(Tint.Of("#10301A"), 5));
        // Lamps follow the cord's own length, one every 42 units, and hang 12 below it. Each glow
        // is painted before its lamp, so the lamp stays bright on top.
        foreach (var (i, (at, _)) in Patterns.Along(cord, 42).Index())
        {
            line.Glow(at.X, at.Y + 12, 44, line.InTurn(i).Faded(0.8f));
            line.Fill(Oval(at.X, at.Y + 12, 7, 11), Ink.Round(at.X - 2, at.Y + 8, 12, SKColors.White, line.InTurn(i).Lighter(0.3f), line.InTurn(i)));
        }
    }
}
