/*
 * Composes the lobby card of a machine from back to front. Paint lays a metal card on its shadow,
 * then, clipped to the inside of the rim, the scene, a glow, a dark ground, up to two friends and
 * the hero, and finally the title outside the clip. Friends picks the side pictures for both Paint
 * and Pictures, so the list of needed pictures matches what is drawn.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints the machine's card for the lobby: its hero before its scene, two friends beside, the title below.</summary>
static class TilePainter
{
    public static SKBitmap Paint(MachineArt art, int width, int height) => Easel.Paint(width, height, canvas =>
    {
        // Whole numbers, so the multiplication has to come first: 900 gives 1600, while 16 / 9
        // alone would be 1.
        using var background = Scenery.Paint(art.scene, height * 16 / 9, height);
        var metal = Ramp.Named(art.frame);
        var dark = Tint.Of(art.dark);
        var rim = width * 0.022f;
        var card = Shapes.Box(8, 5, width - 16, height - 18, width * 0.07f);
        var inside = Shapes.Box(8 + rim, 5 + rim, width - 16 - 2 * rim, height - 18 - 2 * rim, width * 0.07f - rim * 0.7f);

        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.68f), 5)) canvas.DrawPath(card.Moved(0, 6), shadow);
        Glaze.Fill(canvas, card, Finish.Metal, metal, rim * 0.6f);
        canvas.Clipped(inside, () =>
        {
            var shown = inside.Bounds;
            // Makes the scene 12% higher than the opening. It starts 4% above the top, which
            // leaves 8% over at the bottom.
            var scale = shown.Height / background.Height * 1.12f;
            canvas.Put(background, SKRect.Create(shown.MidX - background.Width * scale / 2, shown.Top - shown.Height * 0.04f, background.Width * scale, background.Height * scale));
            using (var glow = Ink.Round(width / 2f, height * 0.36f, width * 0.5f, SKColors.White.Faded(0.62f), Tint.Of(art.accent).Faded(0.3f), SKColors.White.Faded(0)))
                canvas.DrawRect(0, 0, width, height, glow);
            using (var ground = Ink.Down(height * 0.5f, height, dark.Faded(0), dark.Darker(0.3f).Faded(0.85f))) canvas.DrawRect(0, 0, width, height, ground);

            var friends = Friends(art);
            var size = Math.Min(width * 0.62f, height * 0.58f);
            // A machine may have one friend or none, and then the places stay empty. Both are
            // drawn before the hero, who overlaps them.
            if (friends.Length > 0) Stand(canvas, friends[0], width * 0.22f, height * 0.37f, size * 0.72f, -10, dark);
            if (friends.Length > 1) Stand(canvas, friends[1], width * 0.78f, height * 0.37f, size * 0.72f, 10, dark);
            Stand(canvas, art.hero, width * 0.5f, height * 0.345f, size, 0, dark);
            using var edge = Ink.Line(SKColors.Black.Faded(0.55f), 5, 1.5f);
            canvas.DrawPath(inside, edge);
        });
        var titleHeight = (int)(height * 0.44f);
        // Painted at twice its size and shrunk by Put, for smooth edges.
        using var title = LogoPainter.Paint(art, width * 2, titleHeight * 2, true);
        canvas.Put(title, SKRect.Create(0, height - titleHeight - 10, width, titleHeight));
    });

    /// <summary>The pictures that the card shows.</summary>
    public static IEnumerable<string> Pictures(MachineArt art) => Friends(art).Append(art.hero);

    // the best-paid pictures have the highest numbers; sevens and bars without one stand last in the list
    static string[] Friends(MachineArt art) => SymbolArt.Own(art)
        .Where(symbol => (IsNumbered(symbol) || IsSevenOrBar(symbol)) && !symbol.IsRank && !symbol.IsBlank && symbol.Picture != art.hero)
        .Reverse()
        .OrderByDescending(symbol => IsNumbered(symbol) ? int.Parse(symbol.Codes[0]) : 0)
        .Select(symbol => symbol.Picture)
        .Take(2)
        .ToArray();

    /// <summary>
    /// Friends calls int.Parse only on codes that pass this test.
    /// </summary>
    static bool IsNumbered(SymbolArt symbol) => int.TryParse(symbol.Codes[0], out _);

    /// <summary>
    /// Exactly two characters, the second being 7 or b. Unless such a code is a number, Friends
    /// sorts it as 0; the sort is stable and follows a Reverse, so among equals the last in the
    /// list wins.
    /// </summary>
    static bool IsSevenOrBar(SymbolArt symbol) => symbol.Codes[0] is [_, '7' or 'b'];

    internal static void Stand(SKCanvas canvas, string picture, float x, float y, float size, float turn, SKColor dark)
    {
        // larger than it is shown, for smooth edges
        var pixels = (int)(size * 1.75f);
        // The picture fills 86% of the bitmap with a margin of 7% around it. Shown at 1.16 times
        // the size, it comes out at 0.86 * 1.16, very nearly the size asked for.
        using var large = Easel.Paint(pixels, pixels, inner => inner.At(pixels * 0.07f, pixels * 0.07f, pixels * 0.0086f, () => inner.Draw(PictureBook.Open(picture), dark.Darker(0.4f), 2.8f)));
        using var shadow = Ink.DropShadow(2, 6, 6, 0.7f);
        using var filter = shadow.ImageFilter;
        // Save and Restore keep the turn around x and y from reaching what is drawn next.
        canvas.Save();
        canvas.RotateDegrees(turn, x, y);
        canvas.Put(large, SKRect.Create(x - size * 0.58f, y - size * 0.58f, size * 1.16f, size * 1.16f), shadow);
        canvas.Restore();
    }
}
