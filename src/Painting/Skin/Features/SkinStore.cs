/*
 * Supplies the shop's awning, cards, ticket and foil, and a set of signs. The fittings are painted
 * straight on a canvas, in pixels, with the sizes given in All; the signs are lists of forms, from
 * the back to the front. Awning, Card and Foil rely on the canvas or a clip to cut off what is
 * drawn too far, so a change of size in All must be followed in the method that paints it.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The store's fittings: awning, package cards, scratch cards and signs.</summary>
static class SkinStore
{
    /// <summary>
    /// The awning is two stripes wide, one red and one cream, the shortest piece that can repeat.
    /// </summary>
    const int Stripe = 120;

    public static IEnumerable<SkinSprite> All =>
    [
        new("store_awning", 2 * Stripe, 170, Awning),
        Card("store_card", "#8A48E8", "#2C0E66"),
        Card("store_card_popular", "#2A9AF8", "#0A2A7A"),
        Card("store_card_best", "#F8405A", "#62082A"),
        new("store_ticket", 200, 200, Ticket, 64, 64),
        new("store_foil", 456, 170, Foil),
        SkinSprite.Picture("store_gift", 256, "gift"),
        SkinSprite.Picture("store_scratch_card", 160, ScratchCard),
        SkinSprite.Picture("store_rebuy", 256, Rebuy),
        SkinSprite.Picture("store_no_ads", 280, NoAds),
        SkinSprite.Picture("store_double_jackpot", 320, DoubleJackpot),
        SkinSprite.Picture("idol_purchase_bonus", 320, Idol),
    ];

    /// <summary>A golden head with a crown of feathers, and a gem on its brow.</summary>
    static Form[] Idol() =>
    [
        Gloss(Path("M50 2 L62 24 L78 8 L80 34 L98 28 L86 56 L14 56 L2 28 L20 34 L22 8 L38 24Z").Softened(3), "#18A86A", 8),
        Gold(Box(22, 28, 56, 68, 16), 12),
        Gold(Box(12, 46, 14, 26, 6).With(Box(74, 46, 14, 26, 6)), 5),
        Gloss(Oval(38, 54, 8).With(Oval(62, 54, 8)), "#1E3AC8", 4),
        Gold(Path("M50 52 L59 72 L41 72Z").Softened(3), 4),
        Gloss(Box(34, 78, 32, 10, 4), "#7A1020", 3),
        Gloss(Path("M50 32 L57 39 L50 46 L43 39Z"), "#F01A40", 4),
    ];

    /// <summary>Two stripes with their scallops; they repeat sideways.</summary>
    static void Awning(SKCanvas canvas)
    {
        // The stripes at -1 and 2 lie outside the canvas. They are drawn for the shadows and hems
        // that reach over the border, so that the left and right edges meet when the picture
        // repeats.
        for (var i = -1; i <= 2; i++)
        {
            // In C# -1 % 2 is -1, not 0, so stripe -1 is cream like stripe 1, as the repeat needs.
            var (left, cloth) = (i * Stripe, Tint.Of(i % 2 == 0 ? "#E8183C" : "#FFF2DC"));
            // The oval hangs 44 below the box's end at 110, so the scallop ends at 154, where the
            // gradient of the cloth ends too.
            var flap = Box(left, -10, Stripe, 120).With(Oval(left + Stripe / 2f, 110, Stripe / 2f, 44));
            // Painted before its own flap but after the one to the left, the shadow falls on that
            // neighbour.
            using (var shadow = Ink.Solid(SKColors.Black.Faded(0.5f), 4)) canvas.DrawPath(flap.Moved(0, 7), shadow);
            using (var fill = Ink.Down(0, 154, cloth.Darker(0.5f), cloth.Darker(0.1f), cloth.Lighter(0.15f), cloth.Darker(0.3f))) canvas.DrawPath(flap, fill);
            // The hem is a half ellipse 116 wide, and its radius of 58 is half a Stripe less 2. A
            // new Stripe needs a new radius here.
            Glaze.Fill(canvas, Tube($"M{left + 2} 110 A58 42 0 0 0 {left + Stripe - 2} 110", 6), Finish.Metal, Ramp.Gold, 3);
        }
        // The rod runs from -40 to 280, so its ends stay out of sight, and it comes last to cover
        // where the hems meet.
        Glaze.Fill(canvas, Box(-40, 100, 2 * Stripe + 80, 11), Finish.Metal, Ramp.Gold, 5);
    }

    static SkinSprite Card(string name, string top, string bottom) => new(name, 290, 590, canvas =>
    {
        // The panel leaves a margin within the 290 by 590 canvas for what falls outside it.
        var place = new SKRect(6, 5, 284, 580);
        canvas.Panel(place, 30, top, bottom, rim: 7, shadow: 5);
        // The clip lies 8 inside the panel, just past the rim of 7, and its corner radius of 22 is
        // the panel's 30 less 8. It keeps rays and shelf off the rim.
        canvas.Clipped(SkinParts.Box(place, 8, 22), () =>
        {
            // Steps of 24 degrees give 15 rays. A ray is about 11 degrees wide, so the gaps are
            // slightly wider than the rays, and the ink fades out before their far ends.
            using (var rays = Ink.Round(145, 190, 230, SKColors.White.Faded(0.34f), SKColors.White.Faded(0)))
                for (var turn = 0; turn < 360; turn += 24) canvas.DrawPath(Polygon((145, 190), (445, 160), (445, 220)).Turned(turn, 145, 190), rays);
            using (var light = Ink.Round(145, 190, 140, Tint.Of("#FFF0B0").Faded(0.7f), Tint.Of("#FFD84A").Faded(0))) canvas.DrawRect(place, light);
            // The shelf runs on to 588, below the panel's end, and the clip trims it. The golden
            // bar painted next, from 314 to 320, hides its upper edge.
            using (var shelf = Ink.Down(318, 580, SKColors.Black.Faded(0.5f), SKColors.Black.Faded(0.15f))) canvas.DrawRect(0, 318, 290, 270, shelf);
            Glaze.Fill(canvas, Box(0, 314, 290, 6), Finish.Metal, Ramp.Gold, 3);
        });
    });

    /// <summary>White, to be tinted.</summary>
    static void Ticket(SKCanvas canvas)
    {
        var paper = Box(4, 4, 192, 192, 30);
        using (var fill = Ink.Down(0, 200, SKColors.White, Tint.Of("#8A8A8A"))) canvas.DrawPath(paper, fill);
        using var line = Ink.Line(SKColors.Black.Faded(0.3f), 2);
        // The line runs 18 inside the paper's edge on the four sides.
        canvas.DrawPath(Box(22, 22, 156, 156, 16), line);
    }

    static void Foil(SKCanvas canvas)
    {
        var sheet = Box(0, 0, 456, 170, 18);
        var (dull, bright) = (Tint.Of("#8E9AB4"), Tint.Of("#F4F8FF"));
        using (var silver = Ink.Across(0, 0, 456, 170, dull, bright, dull.Lighter(0.3f), bright, dull)) canvas.DrawPath(sheet, silver);
        // Stars at the border are only partly on the sheet, such as the one at x 456, and the clip
        // cuts them along its rounded outline.
        canvas.Clipped(sheet, () =>
        {
            using var stamp = Ink.Solid(Tint.Of("#5A6688").Faded(0.3f));
            // Odd rows start at 28, about half the spacing of 57, so their stars stand between
            // those of the rows above and below.
            for (var row = 0; row < 4; row++)
                for (var x = row % 2 * 28; x < 480; x += 57) canvas.DrawPath(Star(x, 20 + row * 44, 15, 7, 5), stamp);
        });
    }

    /// <summary>
    /// The parts are laid out upright and turned by the same angle at the end, which keeps the
    /// coordinates plain and the card in one piece.
    /// </summary>
    static Form[] ScratchCard() =>
    [
        .. new[]
        {
            Gold(Box(2, 18, 96, 64, 9), 3),
            Gloss(Box(6, 22, 88, 56, 6), "#18B04A", 6, false),
            Matte(Box(13, 36, 74, 34, 4), "#FFF2C8", 1),
            Gloss(Star(27, 54, 12, 6, 5).With(Star(50, 54, 12, 6, 5)), "#F8A010", 3),
            Silver(Path("M60 36 L87 36 L87 70 L54 70 L63 60 L56 54 L65 46Z"), 2),
        }.Select(body => body with { Shape = body.Shape.Turned(-10) }),
    ];

    /// <summary>
    /// The arrowheads are half a turn apart about (50, 51), the middle of the coin: the tip at (84,
    /// 4) answers to the one at (16, 98). Move one and the other must follow.
    /// </summary>
    static Form[] Rebuy() =>
    [
        Gloss(Tube("M12 58 A39 39 0 0 1 74 20", 12).With(Polygon((62, 32), (84, 4), (93, 38))), "#2FD04A", 5),
        Gloss(Tube("M88 46 A39 39 0 0 1 26 82", 12).With(Polygon((38, 70), (16, 98), (7, 64))), "#2FD04A", 5),
        Gold(Oval(50, 51, 27), 6),
        Gloss(Oval(50, 51, 21), "#E01A38", 7),
        Gold(Box(46, 38, 8, 26, 2).With(Box(37, 47, 26, 8, 2)), 3),
    ];

    /// <summary>
    /// The pale disc reaches to 42, under the ring that begins at 39, so no gap opens between them.
    /// Ring and bar are one shape without a seam, listed last to cross out the letters.
    /// </summary>
    static Form[] NoAds() =>
    [
        Gloss(Oval(50, 50, 42), "#F4F0FF", 12),
        Matte(Lettering.Write("ADS", 40).Fitted(50, 50, 64, 28), "#2A1650", 2, false),
        Gloss(Oval(50, 50, 48).Without(Oval(50, 50, 39)).With(Box(6, 47, 88, 6).Turned(-45)), "#E8102A", 5),
    ];

    static Form[] DoubleJackpot() =>
    [
        Gold(Star(50, 50, 50, 41, 14).Softened(2), 5),
        Gloss(Oval(50, 50, 37), "#E01A38", 10),
        Gold(Lettering.Write("x2", 40).Fitted(50, 50, 52, 38), 3),
    ];
}
