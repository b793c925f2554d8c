/*
 * Describes the stretchable backgrounds of the skin and draws them: window plates, ribbons, bars,
 * fills, rows, frames and banners. All gives each sprite its name, size, drawing action and
 * borders, and the methods below are those actions, or make whole sprites where several differ
 * only in colour. They draw in sprite pixels with fixed coordinates, so the size in the list and
 * the numbers in a method have to change together. Layers go from back to front: shadow, contour,
 * metal, plate, then light.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Everything to stand on or lie in: windows, ribbons, bars, boxes, banners.</summary>
static class SkinPlates
{
    /// <summary>
    /// The two numbers after a drawing action are the borders left and right, then top and bottom,
    /// that keep their size when the sprite is stretched. They must reach past corners and
    /// ornaments, or these get distorted: the studs of a window plate end 43 from the left, well
    /// inside its border of 96. A border of 0, as across the scroll bar, keeps nothing fixed in
    /// that direction.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        new("window_plate", 300, 300, canvas => Window(canvas, "#7A38D0", "#34126E"), 96, 96),
        new("window_plate_blue", 300, 300, canvas => Window(canvas, "#2A7AE0", "#0C2E78"), 96, 96),
        new("window_plate_red", 300, 300, canvas => Window(canvas, "#D02A4A", "#5A0A24"), 96, 96),
        new("window_harlequin", 480, 320, Harlequin),
        new("window_inner", 120, 120, canvas => Inset(canvas, "#1E0A40", "#341868"), 40, 40),
        new("sliced_window_fill_bg", 160, 160, canvas =>
        {
            using var fill = Ink.Down(0, 160, SKColors.White, Tint.Of("#C8C8C8"));
            canvas.DrawPath(Shapes.Box(2, 2, 156, 156, 34), fill);
        }, 60, 60),
        new("button_white03_overlay", 160, 160, canvas => SkinButtons.Bevel(canvas, new(2, 2, 158, 158), 34), 60, 68),
        new("window_ribbon", 460, 124, canvas => Ribbon(canvas, "#E01A38"), 128, 40),
        new("window_ribbon_blue", 460, 124, canvas => Ribbon(canvas, "#1A6AE0"), 128, 40),
        new("bar_plate", 200, 132, canvas => Bar(canvas, true), 40, 32),
        new("bar_top", 200, 112, canvas => Bar(canvas, false), 40, 32),
        new("box_trough", 72, 46, canvas => canvas.Panel(new(2, 2, 70, 43), 20, "#0C0416", "#2C1448", rim: 2.6f, shadow: 1), 22, 21) { Aliases = ["value_box", "input_box"] },
        Fill("bar_fill", "#2FC24A", "bar_fill_green"),
        Fill("bar_fill_blue", "#18A8F0"),
        Fill("bar_fill_orange", "#FF9A1A"),
        Fill("bar_fill_purple", "#A04AF0"),
        Fill("bar_fill_red", "#F02A40"),
        Fill("bar_fill_gold", "#FFC81A"),
        Fill("bar_fill_white", "#E8E8E8"),
        new("list_row", 140, 96, canvas => Row(canvas, "#6A38B8", "#4A2090", "#9A6AE8"), 36, 36),
        new("list_row_gold", 140, 96, canvas => Row(canvas, "#F8C030", "#C87808", "#FFF0A8"), 36, 36),
        new("toast_plate", 180, 112, canvas => canvas.Panel(new(6, 4, 174, 103), 32, "#4A22A0", "#1E0A4C", rim: 4.5f, shadow: 5), 52, 48),
        new("tooltip_plate", 120, 84, canvas => canvas.Panel(new(4, 3, 116, 78), 20, "#FFF8E0", "#F0D8A0", rim: 3, shadow: 3), 34, 34),
        new("receipt_card", 220, 220, Receipt, 60, 60),
        Plate("plate_grand", "#E01A38", "#7A0618"),
        Plate("plate_major", "#9A3AF0", "#42108A"),
        Plate("plate_minor", "#1E7AF0", "#0A2E82"),
        Plate("plate_mini", "#18B04A", "#06501E"),
        Plate("plate_gold", "#FFD040", "#C87406"),
        Plate("plate_dark", "#2E1650", "#12062A"),
        new("plate_glow", 160, 160, Glow, 64, 64),
        new("plate_shade", 80, 80, canvas =>
        {
            using var shade = Ink.Solid(SKColors.Black.Faded(0.6f));
            canvas.DrawPath(Shapes.Box(1, 1, 78, 78, 20), shade);
        }, 30, 30),
        new("rank_frame", 140, 140, canvas => Frame(canvas, 140, 7, 20), 44, 44),
        new("reels_frame", 260, 260, canvas => Frame(canvas, 260, 18, 30), 84, 84),
        new("banner_yellow", 200, 92, canvas => Banner(canvas, "#FFC81A"), 50, 30),
        new("banner_red", 200, 92, canvas => Banner(canvas, "#E01A38"), 50, 30),
        new("banner_event", 240, 132, canvas => canvas.Panel(new(5, 4, 235, 124), 24, "#F0348A", "#7A0E5A", rim: 5, shadow: 4), 60, 50),
        new("league_banner", 240, 76, canvas => Banner(canvas, "#2A6FE0", 240, 76), 50, 26),
        new("scroll_bar", 24, 80, canvas => canvas.Panel(new(3, 3, 21, 77), 9, "#0C0416", "#2C1448", rim: 1.6f, shadow: 0), 0, 20),
        new("scroll_knob", 24, 60, canvas => canvas.Button(new(3, 2, 21, 55), 9, "#F8C010"), 0, 18),
        new("separator", 160, 8, canvas =>
        {
            // Both ends fade to nothing and the sprite has no borders, so the line stretches as a
            // whole and keeps its soft ends at any length.
            using var line = Ink.Across(0, 0, 160, 0, Ramp.Gold.Own.Faded(0), Ramp.Gold.Light, Ramp.Gold.Own.Faded(0));
            canvas.DrawRect(0, 2, 160, 3, line);
        }),
    ];

    /// <summary>
    /// Needs a canvas of 300 by 300. The nested boxes at insets 0, 6, 11 and 13 have radii 44, 38,
    /// 33 and 31, each 44 less its inset, so the bands of the moulding keep an even width round the
    /// corners. Whoever changes an inset has to change its radius too.
    /// </summary>
    public static void Window(SKCanvas canvas, string top, string bottom)
    {
        var place = new SKRect(10, 8, 290, 286);
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.65f), 7)) canvas.DrawPath(SkinParts.Box(place, 0, 44).Moved(0, 5), shadow);
        using (var around = Ink.Solid(SkinParts.Contour)) canvas.DrawPath(SkinParts.Box(place, -2, 46), around);
        Glaze.Fill(canvas, SkinParts.Box(place, 0, 44), Finish.Metal, Ramp.Gold, 5);
        Glaze.Fill(canvas, SkinParts.Box(place, 6, 38), Finish.Metal, Ramp.Three("#FFE28A", "#C87A10", "#4A1C00"), 3);
        using (var groove = Ink.Solid(Tint.Of(bottom).Darker(0.6f))) canvas.DrawPath(SkinParts.Box(place, 11, 33), groove);
        var plate = SkinParts.Box(place, 13, 31);
        using (var fill = Ink.Down(20, 274, Tint.Of(top), Tint.Mix(Tint.Of(top), Tint.Of(bottom), 0.55f), Tint.Of(bottom))) canvas.DrawPath(plate, fill);
        // The dark line lies on the plate's own edge and is clipped to it, so only its inner half
        // shades the plate. The thin light line sits further in, at inset 20.
        canvas.Clipped(plate, () =>
        {
            using (var depth = Ink.Line(SKColors.Black.Faded(0.5f), 14, 7)) canvas.DrawPath(plate.Moved(0, 3), depth);
            using var edge = Ink.Line(Tint.Of(top).Lighter(0.5f).Faded(0.55f), 2);
            canvas.DrawPath(SkinParts.Box(place, 20, 25), edge);
        });
        // Four studs, each 24 in from the two nearest sides of the window: 10 + 24 = 34 and 290 -
        // 24 = 266 across, 8 + 24 = 32 and 286 - 24 = 262 down.
        foreach (var x in new[] { 34f, 266f })
            foreach (var y in new[] { 32f, 262f })
                Glaze.Fill(canvas, Shapes.Star(x, y, 9, 4.6f, 4, 0).Softened(2), Finish.Metal, Ramp.Gold, 3);
    }

    /// <summary>Lies over a window's plate: light from above, and diamonds that fade towards the middle, where the texts stand.</summary>
    static void Harlequin(SKCanvas canvas)
    {
        const int width = 480, height = 320, across = 30, down = 40;
        // The diamonds are centred on a grid of 30 by 40 and reach 15 and 20 from their centres,
        // so neighbours touch only at their points and the gaps between them are diamonds of the
        // same size. The loops include both ends, which puts cut diamonds on the borders, and the
        // clip below trims them. As one path they can share a single gradient.
        var diamonds = Shapes.Build(path =>
        {
            for (var x = 0; x <= width; x += across)
                for (var y = 0; y <= height; y += down)
                    path.AddPoly([new(x, y - down / 2), new(x + across / 2, y), new(x, y + down / 2), new(x - across / 2, y)], true);
        });
        canvas.Clipped(Shapes.Box(1, 1, width - 2, height - 2, 10), () =>
        {
            using (var light = Ink.Round(width / 2, 0, 260, Tint.Of("#FF9AE8").Faded(0.2f), Tint.Of("#FF9AE8").Faded(0))) canvas.DrawRect(0, 0, width, height, light);
            // The opacity grows from 0 in the middle to 0.11 at a radius of 290. The corners are
            // about 288 away, from 240 across and 160 down, so the gradient just spans the whole
            // sprite.
            using var fading = Ink.Round(width / 2, height / 2, 290, SKColors.White.Faded(0), SKColors.White.Faded(0.008f), SKColors.White.Faded(0.05f), SKColors.White.Faded(0.11f));
            canvas.DrawPath(diamonds, fading);
        });
    }

    /// <summary>
    /// The fill is only 85 percent opaque, so the window behind shows through a little. The outline
    /// comes after the clip has ended, as its outer half would be cut off otherwise.
    /// </summary>
    static void Inset(SKCanvas canvas, string top, string bottom)
    {
        var body = Shapes.Box(2, 2, 116, 116, 24);
        using (var fill = Ink.Down(0, 120, Tint.Of(top).Faded(0.85f), Tint.Of(bottom).Faded(0.85f))) canvas.DrawPath(body, fill);
        canvas.Clipped(body, () =>
        {
            using var depth = Ink.Line(SKColors.Black.Faded(0.65f), 10, 5);
            canvas.DrawPath(body.Moved(0, 3), depth);
        });
        using var edge = Ink.Line(Tint.Of("#B88AF0").Faded(0.5f), 1.6f);
        canvas.DrawPath(body, edge);
    }

    public static void Ribbon(SKCanvas canvas, string colour)
    {
        // The tails and the small dark folds are drawn first, and the band then covers their inner
        // parts: the tails run in to 96 while the band begins at 60. The right side mirrors the
        // left about the middle, x becoming 460 - x, so 28 pairs with 432. A change on one side
        // needs its counterpart on the other.
        var dark = Ramp.Of(Tint.Of(colour).Darker(0.35f));
        canvas.Draw(
        [
            new(Shapes.Polygon((6, 36), (96, 36), (96, 112), (6, 112), (28, 74)), Finish.Gloss, dark, 6),
            new(Shapes.Polygon((454, 36), (364, 36), (364, 112), (454, 112), (432, 74)), Finish.Gloss, dark, 6),
            Form.Flat(Shapes.Polygon((62, 96), (96, 96), (96, 112)), "#3A0410"),
            Form.Flat(Shapes.Polygon((398, 96), (364, 96), (364, 112)), "#3A0410"),
        ], SkinParts.Contour, 2);
        canvas.Draw(
        [
            Form.Gold(Shapes.Box(60, 8, 340, 90, 14), 4),
            Form.Gloss(Shapes.Box(66, 14, 328, 78, 9), colour, 14, false),
        ], SkinParts.Contour, 2);
        using (var sheen = Ink.Down(16, 52, SKColors.White.Faded(0.4f), SKColors.White.Faded(0.03f))) canvas.DrawPath(Shapes.Box(72, 17, 316, 32, 8), sheen);
        using var seam = Ink.Line(Ramp.Gold.Light.Faded(0.7f), 1.6f);
        canvas.DrawPath(Shapes.Box(74, 21, 312, 64, 5), seam);
    }

    static void Bar(SKCanvas canvas, bool bottom)
    {
        var height = bottom ? 132 : 112;
        // The gold strip lies at the edge that faces the screen's middle: at 8, near the top, for
        // the bottom bar, and at 112 - 18 = 94, near the foot, for the top bar. The other measures
        // follow from this one.
        float edge = bottom ? 8 : height - 18;
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.6f), 4)) canvas.DrawRect(-10, bottom ? 6 : -10, 220, bottom ? 140 : height - 8 + 8, shadow);
        // The rectangles run from -10 to 210 on a sprite 200 wide, so no side edge comes into
        // view. The fill also reaches under the gold strip, which leaves no gap between them.
        using (var fill = Ink.Down(bottom ? 10 : 0, bottom ? height : edge, Tint.Of("#7A3CD8"), Tint.Of("#4A1E98"), Tint.Of("#22094E")))
            canvas.DrawRect(-10, bottom ? 10 : 0, 220, bottom ? height : edge + 4, fill);
        using (var light = Ink.Down(edge + (bottom ? 8 : -22), edge + (bottom ? 30 : 0), SKColors.White.Faded(bottom ? 0.25f : 0), SKColors.White.Faded(bottom ? 0 : 0.12f)))
            canvas.DrawRect(-10, edge + (bottom ? 8 : -22), 220, 22, light);
        // The strip overshoots by 40 on each side, so its shaded ends fall outside the sprite and
        // the gold can be stretched evenly.
        Glaze.Fill(canvas, Shapes.Box(-40, edge, 280, 9), Finish.Metal, Ramp.Gold, 4);
        using var line = Ink.Solid(SkinParts.Contour);
        // In both cases the lines lie directly against the strip, which is 9 high: for the bottom
        // bar they cover 6 to 8 and 17 to 19, with the gold from 8 to 17 between them.
        canvas.DrawRect(-10, bottom ? edge - 2 : edge + 9, 220, 2, line);
        canvas.DrawRect(-10, bottom ? edge + 9 : edge - 2, 220, 2, line);
    }

    /// <summary>
    /// The side borders of 18 are the margin of 1 plus the radius of 17, so the round caps keep
    /// their form while the middle stretches. With no border above or below, another height scales
    /// the caps as well.
    /// </summary>
    static SkinSprite Fill(string name, string colour, params string[] aliases) => new(name, 400, 36, canvas =>
    {
        Glaze.Fill(canvas, Shapes.Box(1, 1, 398, 34, 17), Finish.Gloss, Ramp.Of(colour), 14);
        using var sheen = Ink.Down(4, 17, SKColors.White.Faded(0.6f), SKColors.White.Faded(0.08f));
        canvas.DrawPath(Shapes.Box(10, 4, 380, 13, 6.5f), sheen);
    }, 18, 0)
    { Aliases = aliases };

    public static void Row(SKCanvas canvas, string top, string bottom, string edge)
    {
        var body = Shapes.Box(3, 2, 134, 89, 20);
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.45f), 2)) canvas.DrawPath(body.Moved(0, 3), shadow);
        using (var fill = Ink.Down(0, 92, Tint.Of(top), Tint.Of(bottom))) canvas.DrawPath(body, fill);
        // The line is 2.2 wide and its path is set in by 1.2, so its outer side ends 0.1 inside
        // the body and doesn't spill over the edge.
        using var line = Ink.Line(Tint.Of(edge).Faded(0.85f), 2.2f);
        canvas.DrawPath(Shapes.Box(4.2f, 3.2f, 131.6f, 86.6f, 19), line);
    }

    static void Receipt(SKCanvas canvas)
    {
        var card = Shapes.Box(8, 6, 204, 202, 18);
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.55f), 5)) canvas.DrawPath(card.Moved(0, 5), shadow);
        using (var paper = Ink.Down(0, 210, Tint.Of("#FFFDF4"), Tint.Of("#F4E6C4"))) canvas.DrawPath(card, paper);
        using (var edge = Ink.Line(Ramp.Gold.Own, 3)) canvas.DrawPath(card, edge);
        using var fine = Ink.Line(Tint.Of("#D0A050").Faded(0.8f), 1.5f);
        canvas.DrawPath(Shapes.Box(17, 15, 186, 184, 11), fine);
    }

    /// <summary>
    /// The sheen ends at 46, which is also the upper border, so it keeps its height when the plate
    /// grows taller; only the 16 rows between the borders are stretched.
    /// </summary>
    static SkinSprite Plate(string name, string top, string bottom) => new(name, 160, 108, canvas =>
    {
        canvas.Panel(new(5, 4, 155, 100), 22, top, bottom, rim: 5, shadow: 4);
        using var sheen = Ink.Down(12, 46, SKColors.White.Faded(0.38f), SKColors.White.Faded(0.03f));
        canvas.DrawPath(Shapes.Box(15, 12, 130, 34, 13), sheen);
    }, 48, 46);

    static void Glow(SKCanvas canvas)
    {
        var body = Shapes.Box(24, 24, 112, 112, 24);
        // Goes from the wide, soft halo to the narrow one, and the bright core comes last so that
        // it stays crisp. The widest line reaches 9 outwards from a body that is set in by 24,
        // which leaves 15 for its blur to fade before the sprite ends. The middle isn't filled.
        foreach (var (width, blur, opacity) in new[] { (18f, 11f, 0.75f), (9f, 4f, 0.9f) })
        {
            using var halo = Ink.Line(Tint.Of("#FFC81A").Faded(opacity), width, blur);
            canvas.DrawPath(body, halo);
        }
        using var core = Ink.Line(Tint.Of("#FFFBE0"), 4);
        canvas.DrawPath(body, core);
    }

    static void Frame(SKCanvas canvas, int size, float moulding, float radius)
    {
        var place = new SKRect(4, 4, size - 4, size - 4);
        // Cutting the inner box out leaves the middle transparent, so whatever the frame is laid
        // over stays visible.
        var ring = SkinParts.Box(place, 0, radius).Without(SkinParts.Box(place, moulding, radius - moulding * 0.7f));
        using (var around = Ink.Rim(SkinParts.Contour, 1.6f)) canvas.DrawPath(ring, around);
        Glaze.Fill(canvas, ring, Finish.Metal, Ramp.Gold, moulding * 0.4f);
        // A thin moulding has no room for the coloured inlay: rank_frame, with 7, ends here. For
        // reels_frame, with 18, the inlay runs from 5.4 to 12.6 and leaves gold on both sides of
        // it.
        if (moulding < 12) return;
        var inlay = SkinParts.Box(place, moulding * 0.3f, radius - moulding * 0.2f).Without(SkinParts.Box(place, moulding * 0.7f, radius - moulding * 0.5f));
        Glaze.Fill(canvas, inlay, Finish.Gloss, Ramp.Of("#7A1AC8"), 3);
    }

    /// <summary>
    /// Width and height must be those of the sprite, and the defaults fit the 200 by 92 banners, so
    /// another size has to be passed as league_banner does. The notches reach in to 24 for the gold
    /// and 32 for the colour, inside the side border of 50.
    /// </summary>
    static void Banner(SKCanvas canvas, string colour, int width = 200, int height = 92) => canvas.Draw(
    [
        Form.Gold(Shapes.Polygon((4, 5), (width - 4, 5), (width - 24, height / 2f), (width - 4, height - 6), (4, height - 6), (24, height / 2f)), 4),
        Form.Gloss(Shapes.Polygon((16, 11), (width - 16, 11), (width - 32, height / 2f), (width - 16, height - 12), (16, height - 12), (32, height / 2f)), colour, 9, false),
    ], SkinParts.Contour, 2);
}
