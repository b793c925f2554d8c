/*
 * Lists the pictures for several side games, most of them by name from the picture book and a few
 * painted here. Arrows and Track draw straight on the canvas in its own pixels, so their numbers
 * hold only for the sizes given in the list.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The games beside the reels: a chest, ramp wheels, a pinwheel, a dealer's chips, a snail race and a quiz wheel.</summary>
[OfMachines]
static class SkinBonusGames
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("spade_doubloon", 140, "digdoubloon"),
        SkinSprite.Picture("spade_chest_shut", 240, "chest_closed"),
        SkinSprite.Picture("spade_chest_open", 240, "chest"),
        SkinSprite.Picture("ramp_skater", 160, "airskater"),
        new("prize_tile", 200, 100, canvas => Glaze.Fill(canvas, Box(2, 2, 196, 96, 12), Finish.Gloss, Ramp.Of("#E8E8E8"), 9)),
        new("ramp_arrows", 150, 54, Arrows),
        SkinSprite.Picture("kite_pinwheel", 260, "dunepinwheel"),
        SkinSprite.Picture("kite_streamers", 290, "kitestreamers"),
        SkinSprite.Picture("dealer_chip", 112, "foxchip"),
        SkinSprite.Picture("race_snail_player", 300, "racingsnail"),
        SkinSprite.Picture("race_snail_rival", 300, "rivalsnail"),
        SkinSprite.Picture("race_snail_winner", 300, "grinningsnail"),
        SkinSprite.Picture("race_rosette", 220, "racerosette"),
        new("race_track", 872, 716, Track),
        SkinSprite.Picture("dial_coin", 120, "quizdial"),
        new("dial_ball", 228, 228, canvas => Glaze.Fill(canvas, Oval(114, 114, 108), Finish.Gloss, Ramp.Of("#3A4478"), 60)),
    ];

    static void Arrows(SKCanvas canvas)
    {
        // The arrow is drawn around x = 0 and reaches 20 to either side, so these places fill 10
        // to 140 of the 150.
        foreach (var x in new[] { 30, 75, 120 })
            Glaze.Fill(canvas, Path("M0 4 L20 26 L8 26 L8 50 L-8 50 L-8 26 L-20 26Z").Moved(x, 0), Finish.Metal, Ramp.Gold, 3);
    }

    // a ring of earth with a chalk line between its lanes, and the finish near the top of its left side
    static void Track(SKCanvas canvas)
    {
        // This one line, the middle of the track, serves the grass, the earth and the chalk, so
        // the three keep together when it is moved.
        var middle = Box(40, 40, 792, 636, 30);
        // The grass is wider than the earth laid over it, 74 against 60, and stays visible as a
        // border on both sides.
        Glaze.Fill(canvas, Tube(middle, 74), Finish.Matte, Ramp.Of("#3A8A22"), 4);
        Glaze.Fill(canvas, Tube(middle, 60), Finish.Matte, Ramp.Of("#C8905A"), 4);

        using var dashes = SKPathEffect.CreateDash([18, 16], 0);
        using var chalk = new SKPaint { IsAntialias = true, Color = Tint.Of("#FFF6E0"), Style = SKPaintStyle.Stroke, StrokeWidth = 3, PathEffect = dashes };
        canvas.DrawPath(middle, chalk);
        // Three rows of five: square 7 is column 2, row 1, at (34, 108). With an odd number of
        // columns the colours swap from row to row; an even number would give stripes. Five times
        // 12 spans x = 10 to 70, the width of the earth around x = 40.
        for (var square = 0; square < 15; square++)
        {
            using var paint = new SKPaint { Color = square % 2 == 0 ? SKColors.White : Tint.Of("#20202C") };
            canvas.DrawRect(10 + square % 5 * 12, 96 + square / 5 * 12, 12, 12, paint);
        }
    }
}
