/*
 * Paints a fireplace, hanging pennants and a shelf of cups, each as a layer that All finds by
 * name. The painters share nothing but the SceneryLine they are given, and build each object from
 * its shadow or back up to its front. Pennants and TrophyShelf run inside OnBothSides and use
 * fixed distances across, while Fireplace scales all its parts by one size.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What a club collects around its fireplace.</summary>
static class ClubroomLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["fireplace"] = Fireplace,
        ["pennants"] = line => line.OnBothSides(() => Pennants(line)),
        ["trophyshelf"] = line => line.OnBothSides(() => TrophyShelf(line)),
    };

    // numbers: x, foot, size; colours: stone, fire
    static void Fireplace(SceneryLine line)
    {
        var (x, foot, size) = (line.Across(line.Number(0, 0.5f)), line.Y(1, 0.78f), line.Y(2, 0.45f));
        var (stone, fire) = (Ramp.Of(line.Colour), line.Second(_ => Tint.Of("#FF8A1A")));
        // The rounded box reaches 0.38 of the size below the foot, and Within cuts it off at the
        // foot. So the upper corners stay round and the lower ones are square.
        var opening = Box(x - size * 0.42f, foot - size * 0.62f, size * 0.84f, size, size * 0.3f).Within(Box(x - size, foot - size, size * 2, size));
        Glaze.Fill(line.Canvas, Box(x - size * 0.66f, foot - size, size * 1.32f, size, 8).Without(opening), Finish.Matte, stone, 16);
        line.Fill(Patterns.On(Box(x - size * 0.66f, foot - size, size * 1.32f, size).Without(opening), Pattern.Bricks, size * 0.16f), Ink.Solid(line.Colour.Darker(0.6f).Faded(0.4f)));
        line.Fill(opening, Ink.Down(foot - size * 0.6f, foot, Tint.Of("#1A0604"), fire.Darker(0.7f)));
        // The clip keeps the glow, the flames and the ends of the tilted logs from spilling over
        // the stone.
        line.Canvas.Clipped(opening, () =>
        {
            line.Glow(x, foot - size * 0.1f, size * 0.6f, fire);
            // A hundred units of the flame picture span 0.6 of the size, centred on x.
            line.Canvas.At(x - size * 0.3f, foot - size * 0.56f, size * 0.6f / 100, () => line.Canvas.Draw(Things.Flames(), SKColors.Black.Faded(0.3f), 1));
            foreach (var turn in new[] { -8, 9 }) Glaze.Fill(line.Canvas, Box(x - size * 0.3f, foot - size * 0.1f, size * 0.6f, size * 0.08f, size * 0.04f).Turned(turn, x, foot - size * 0.05f), Finish.Matte, Ramp.Of("#6A3A1A"), 8);
        });
        // The mantel reaches down to 0.97 of the size and so overlaps the top of the surround,
        // which hides the joint.
        Glaze.Fill(line.Canvas, Box(x - size * 0.76f, foot - size * 1.08f, size * 1.52f, size * 0.11f, 6), Finish.Gloss, stone, 12);
        // This glow comes after the stone and the mantel so that the firelight falls on them.
        line.Glow(x, foot, size * 1.3f, fire.Faded(0.45f));
    }

    // they hang from a rail at the sides; number: their top; the colours take turns
    static void Pennants(SceneryLine line)
    {
        var top = line.Y(0, 0.1f);
        // The loop below counts to four, so it needs four signs here.
        string[] signs = ["star", "crown", "heart", "bolt"];
        for (var i = 0; i < 4; i++)
        {
            // The middles are 70, 198, 326 and 454, and the lengths 270, 244, 218 and 192: each
            // pennant is shorter than the one before.
            var (x, high, colour) = (70 + i * 128f, 270 - i * 26f, line.InTurn(i));
            var cloth = Polygon((x - 54, top), (x + 54, top), (x + 54, top + high * 0.72f), (x, top + high), (x - 54, top + high * 0.72f));
            line.Fill(cloth.Moved(8, 10), Ink.Solid(SKColors.Black.Faded(0.45f), 8));
            line.Fill(cloth, Ink.Across(x - 54, 0, x + 54, 0, colour.Darker(0.3f), colour.Lighter(0.2f), colour, colour.Darker(0.35f)));
            // Taking the deeper inset from the shallower leaves a border 5 wide that follows the
            // cloth's outline.
            line.Fill(Patterns.Inset(cloth, 9).Without(Patterns.Inset(cloth, 14)), Ink.Solid(Tint.Of("#FFE08A")));
            Glaze.Fill(line.Canvas, IconShapes.Of(signs[i], x, top + high * 0.42f, 58), Finish.Metal, Ramp.Gold, 5);
            // Each piece of rail is 132 wide but the pennants are 128 apart, so the pieces overlap
            // by 4 and look like one rail. It also covers the cloth's upper edge.
            Glaze.Fill(line.Canvas, Box(x - 66, top - 9, 132, 18, 9), Finish.Metal, Ramp.Gold, 8);
        }
    }

    // number: its height; colours: wood
    static void TrophyShelf(SceneryLine line)
    {
        var y = line.Y(0, 0.5f);
        foreach (var (glyph, x, size) in new[] { ("trophy", 70f, 104f), ("medal", 176, 84), ("trophy", 282, 92), ("award", 386, 80) })
        {
            // Raising each glyph by half its own size lets cups of different sizes stand on the
            // same line, the top of the shelf at y.
            var cup = IconShapes.Of(glyph, x, y - size / 2, size);
            line.Fill(cup.Moved(6, 6), Ink.Solid(SKColors.Black.Faded(0.5f), 6));
            // The silver cup is known by its place: if 282 changes in the table, it must change
            // here too, or that cup turns gold.
            Glaze.Fill(line.Canvas, cup, Finish.Metal, x == 282 ? Ramp.Silver : Ramp.Gold, 9);
        }
        line.Fill(Box(-20, y + 14, 470, 30), Ink.Solid(SKColors.Black.Faded(0.45f), 10));
        // The board starts at -20 so that its left end lies outside the picture.
        Glaze.Fill(line.Canvas, Box(-20, y, 470, 24, 5), Finish.Gloss, Ramp.Of(line.Colour), 8);
    }
}
