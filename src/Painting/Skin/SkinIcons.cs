/*
 * Describes the small signs of the skin: white glyphs, gold arrows, dots and badges. All pairs
 * each name and size with a drawing action, which runs only when SkinSprite.Paint calls it, on a
 * canvas scaled so that coordinates here stay in sprite pixels. The prefix glyph_ keeps these
 * signs apart from the icon_ medals that SkinMedals makes of some of the same glyphs.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Glyphs of the icon typeface as white signs ("glyph_trophy"), arrows and dots.</summary>
static class SkinIcons
{
    static readonly string[] glyphs =
    [
        "play", "pause", "stop", "xmark", "check", "plus", "minus", "gear", "house", "bars", "volume-high", "volume-xmark", "music", "arrow-left", "arrow-right",
        "chevron-left", "chevron-right", "info", "question", "lock", "gift", "star", "heart", "clock", "cart-shopping", "users", "share", "envelope", "trophy", "rotate-right", "video", "download", "wifi",
    ];

    public static IEnumerable<SkinSprite> All =>
    [
        .. glyphs.Select(glyph => new SkinSprite("glyph_" + glyph, 72, 72, canvas => canvas.Sign(IconShapes.Of(glyph, 36, 35, 54), SkinParts.Contour, 2.6f))),
        Arrow("arrow_right", 0), Arrow("arrow_down", 90), Arrow("arrow_left", 180), Arrow("arrow_up", 270),
        new("dot_full", 36, 36, canvas => Dot(canvas, "#FFC81A")),
        new("dot_empty", 36, 36, canvas => Dot(canvas, "#4A3470")),
        new("badge_red", 64, 66, canvas => canvas.Button(new(3, 2, 61, 60), 29, "#F01A30", Ramp.Silver)),
        new("badge_burst", 152, 152, canvas => canvas.Picture(
        [
            Form.Gold(Shapes.Star(50, 50, 50, 41, 14).Softened(2), 5),
            Form.Gloss(Shapes.Star(50, 50, 42, 34, 14).Softened(2), "#F01A30", 8, false),
        ], 76, 76, 146)),
        new("badge_level", 120, 120, canvas => canvas.Picture([Form.Gold(Shapes.Oval(50, 50, 48), 7), Form.Gloss(Shapes.Oval(50, 50, 36), "#D8102A", 10)], 60, 60, 116)),
    ];

    /// <summary>
    /// One shape, pointing right on the 100 by 100 grid of pictures, serves each direction: a turn
    /// of 90 makes it point down, so positive angles run clockwise.
    /// </summary>
    static SkinSprite Arrow(string name, float turn) => SkinSprite.Picture(name, 112, () =>
    [
        Form.Gold(Shapes.Path("M22 4 L86 50 L22 96 L22 68 L40 50 L22 32Z").Softened(6).Turned(turn), 10),
    ]);

    static void Dot(SKCanvas canvas, string colour)
    {
        // Only a ring of 2.5 stays in view, as the oval of radius 13.5 covers the rest.
        using (var around = Ink.Solid(SkinParts.Contour)) canvas.DrawCircle(18, 18, 16, around);
        Glaze.Fill(canvas, Shapes.Oval(18, 18, 13.5f), Finish.Gloss, Ramp.Of(colour), 10);
    }
}
