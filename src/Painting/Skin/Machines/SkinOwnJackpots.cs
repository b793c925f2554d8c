/*
 * Lists the jackpot pictures of three games and, in a second class, the pictures of a crab-fishing
 * game. Most are opened by name. Chart and Seabed are painted here in layers from the back
 * forwards, through a Fill that also disposes of the ink.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What marks the jackpots of the hive, the belfry and the fiesta.</summary>
[OfMachines]
static class SkinOwnJackpots
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("honey_cell", 80, "darkcell"),
        SkinSprite.Picture("honey_cell_empty", 200, "emptycell"),
        SkinSprite.Picture("belfry_bell", 160, "greatbell"),
        SkinSprite.Picture("fiesta_flower", 120, "paperflower"),
        SkinSprite.Picture("fiesta_pinata", 300, "donkeypinata"),
    ];
}

/// <summary>The crab fisher's sticker and prize pick.</summary>
[OfMachines]
static class SkinCrabCove
{
    /// <summary>
    /// The curves of the chart and seabed are written out for 700 by 400, so changing these
    /// constants alone would leave the drawings at their old size.
    /// </summary>
    const int Width = 700, Height = 400;

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("cove_sticker", 160, "covesticker"),
        SkinSprite.Picture("cove_trawler", 280, "covetrawler"),
        SkinSprite.Picture("cove_trap", 280, "crabtrap"),
        SkinSprite.Picture("cove_crab", 240, "kingcrab"),
        SkinSprite.Picture("cove_helm", 200, "covehelm"),
        SkinSprite.Picture("cove_buoy", 200, "covebuoy"),
        new("cove_chart", Width, Height, Chart),
        new("cove_seabed", Width, Height, Seabed),
    ];

    static void Chart(SKCanvas canvas)
    {
        // Coasts and islands are joined into one shape, so that shallows and beach can be made by
        // fattening it and don't overlap where two pieces lie close.
        var land = Path("M0 0 L300 0 C280 30 200 20 150 44 C90 60 60 50 50 130 C40 190 90 230 130 280 C170 330 230 330 250 400 L0 400Z")
            .With(Path("M700 400 L450 400 C470 340 540 350 560 290 C590 240 660 260 700 220Z"), Path("M340 90 C370 50 430 60 430 100 C420 150 330 150 340 90Z"), Oval(680, 10, 80, 50));
        Fill(canvas, Box(0, 0, Width, Height), Ink.Down(0, Height, Tint.Of("#1A6AB8"), Tint.Of("#1EA0C8")));
        // One number places both an upright and a level line. It runs to the longer side, so level
        // lines from 410 on fall below the picture.
        for (var at = 50; at < Width; at += 60) Fill(canvas, Box(at, 0, 1, Height).With(Box(0, at, Width, 1)), Ink.Solid(SKColors.White.Faded(0.2f)));
        // From wide to narrow: blurred shallows reach 36 beyond the land, the beach 12, and the
        // land covers the rest. In another order the wider shapes would hide the narrower.
        Fill(canvas, land.Fattened(36), Ink.Solid(Tint.Of("#7AE0F0").Faded(0.6f), 8));
        Fill(canvas, land.Fattened(12), Ink.Solid(Tint.Of("#F4E0A0")));
        Fill(canvas, land, Ink.Down(0, Height, Tint.Of("#E8F4F4"), Tint.Of("#6AB060"), Tint.Of("#4A9A4A")));
        // The small pictures come last, over land and sea, at places picked to suit the coast
        // above.
        canvas.Picture(PictureBook.Open("covehelm"), 628, 338, 84);
        canvas.Picture(PictureBook.Open("covetrawler"), 210, 250, 70);
        canvas.Picture(PictureBook.Open("stripedlighthouse"), 70, 320, 96);
        canvas.Picture(PictureBook.Open("kingcrab"), 385, 100, 50);
    }

    static void Seabed(SKCanvas canvas)
    {
        Fill(canvas, Box(0, 0, Width, Height), Ink.Down(0, Height, Tint.Of("#1E8AB8"), Tint.Of("#0E4A80"), Tint.Of("#0A2A56")));
        // Sunbeams lean to the right and widen from 40 at the top to 90 at the bottom, fading to
        // nothing on the way.
        for (var x = 20; x < Width; x += 130) Fill(canvas, Polygon((x, 0), (x + 40, 0), (x + 150, Height), (x + 60, Height)), Ink.Down(0, Height, SKColors.White.Faded(0.16f), SKColors.White.Faded(0)));
        // Three drifts of sand, at y = 104, 226 and 348. Their colour is gone at y + 56, before
        // the shape's straight lower edge at y + 60, so that edge doesn't show.
        for (var y = 104; y < Height; y += 122) Fill(canvas, Path($"M0 {y + 6} C160 {y - 14} 260 {y + 16} 400 {y} C520 {y - 12} 600 {y + 10} 700 {y - 4} L700 {y + 60} L0 {y + 60}Z"), Ink.Down(y - 10, y + 56, Tint.Of("#D8C088").Faded(0.5f), Tint.Of("#D8C088").Faded(0)));
    }

    /// <summary>
    /// Disposes of the ink after drawing; an ink kept for a second call would no longer be usable.
    /// </summary>
    static void Fill(SKCanvas canvas, SKPath shape, SKPaint ink)
    {
        using (ink) canvas.DrawPath(shape, ink);
    }
}
