/*
 * Draws a gold coin seen at a slant, and heaps of such coins for six store amounts. Coin is the
 * one place where a coin is painted: Lying puts a single one on its own canvas, and Amount repeats
 * it to build stacks. The constants for radius, depth and thickness shape the coin, its milling
 * and the shadows below the stacks, so they hang together. The table of amounts is read by All for
 * the number of sprites and by Amount for their contents. Painting runs from the back to the
 * front, and later strokes cover earlier ones.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Coins that lie flat: the large one of celebrations, and the six amounts of the store.</summary>
static class SkinCoins
{
    /// <summary>
    /// The heaps must fit this square after scaling. In the last amount the stack of 22 coins at y
    /// -106 has its top face at -106 - 21 * 12 = -358, its rim 20 higher; times 0.58 and moved down
    /// by 236.8, that ends about 18 below the upper edge.
    /// </summary>
    const int AmountSize = 320;
    /// <summary>
    /// Step is one more than Thickness, so a stacked coin leaves a thin line of the face below it
    /// in view. Radius and Depth are the half axes of the face.
    /// </summary>
    const float Radius = 56, Depth = 20, Thickness = 11, Step = 12;

    /// <summary>The stacks of each amount, from the back to the front: place of the foot and number of coins.</summary>
    static readonly (float Scale, (float X, float Y, int Coins)[] Stacks)[] amounts =
    [
        (1.25f, [(30, -20, 3), (-34, 8, 1)]),
        (1.15f, [(-48, -26, 6), (56, -14, 4), (-6, 14, 2)]),
        (0.95f, [(0, -44, 10), (-92, -16, 6), (92, -12, 5), (-2, 16, 3)]),
        (0.8f, [(-56, -56, 13), (58, -52, 11), (-122, -12, 6), (124, -8, 7), (0, 12, 7), (-74, 34, 1)]),
        (0.68f, [(0, -84, 19), (-108, -58, 14), (108, -54, 15), (-160, -6, 7), (160, -2, 8), (-54, 10, 9), (58, 16, 7), (-4, 52, 2)]),
        (0.58f, [(-56, -110, 20), (58, -106, 22), (-160, -70, 16), (160, -66, 18), (0, -40, 17), (-204, -4, 8), (204, 0, 9),
            (-104, 6, 11), (104, 10, 12), (0, 44, 7), (-128, 60, 2), (130, 62, 3)]),
    ];

    /// <summary>
    /// The names count from one and the table from zero: credits_1 paints amounts[0]. A row added
    /// to the table gives a further sprite and alias by itself.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        Lying("stackable_large", 2),
        Lying("Sprite_coinLayingFlat", 1),
        .. amounts.Select((amount, i) => new SkinSprite($"credits_{i + 1}", AmountSize, AmountSize, canvas => Amount(canvas, i))
        {
            Aliases = [$"sprite_store_credits_{i + 1}_gold"],
        }),
    ];

    /// <summary>One coin to build stacks of.</summary>
    public static SkinSprite Lying(string name, int scale) =>
        new(name, 120 * scale, 58 * scale, canvas => canvas.At(0, 0, scale, () => Coin(canvas, 60, 23)));

    /// <summary>
    /// The point (x, y) is the middle of the upper face, not of the whole coin. The body reaches
    /// from y - 20 to y + 31, which is why Lying places it at 23 on a canvas 58 high.
    /// </summary>
    public static void Coin(SKCanvas canvas, float x, float y)
    {
        // Face, band and lowered face are joined into one outline, so the side has no seams.
        var edge = Oval(x, y, Radius, Depth).With(Box(x - Radius, y, 2 * Radius, Thickness), Oval(x, y + Thickness, Radius, Depth));
        using (var around = Ink.Rim(Tint.Of("#5A2400"), 1.3f)) canvas.DrawPath(edge, around);
        using (var side = Ink.Across(x - Radius, 0, x + Radius, 0, Tint.Of("#C87408"), Tint.Of("#FFF2A8"), Tint.Of("#FFC21E"), Tint.Of("#A85A00")))
            canvas.DrawPath(edge, side);
        Milling(canvas, x, y);
        // The face comes after side and milling, to cover the upper half of the side.
        Glaze.Fill(canvas, Oval(x, y, Radius, Depth), Finish.Metal, Ramp.Gold, 5);

        using var stamp = Ink.Line(Tint.Of("#9A5A00").Faded(0.7f), 1.6f);
        canvas.DrawOval(x, y, 43, 14.5f, stamp);
        // Squeezing the star by 20 / 56 lays it flat on the face, in the same slant as the oval.
        var star = Star(0, 0, 33, 15, 5).Changed(SKMatrix.CreateScaleTranslation(1, Depth / Radius, x, y));
        canvas.DrawPath(star, stamp);
        using var shine = Ink.Solid(Tint.Of("#FFF6C0").Faded(0.85f));
        canvas.DrawPath(star, shine);
    }

    static void Milling(SKCanvas canvas, float x, float y)
    {
        const int grooves = 22;
        using var groove = Ink.Line(Tint.Of("#7A3A00").Faded(0.3f), 1.3f);
        for (var i = 1; i < grooves; i++)
        {
            // The angles run from just above 0 to just below pi, where the sine is positive, so
            // the grooves stand on the near half only and crowd towards the sides. Number 11 of 22
            // stands in the middle, from y + 20 to y + 30.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / grooves);
            canvas.DrawLine(x + cos * Radius, y + sin * Depth, x + cos * Radius, y + sin * Depth + Thickness - 1, groove);
        }
    }

    static void Amount(SKCanvas canvas, int size) => canvas.At(AmountSize / 2f, AmountSize * 0.74f, amounts[size].Scale, () =>
    {
        using var shadow = Ink.Solid(SKColors.Black.Faded(0.4f), 5);
        // The order of the table matters here: a stack and its shadow cover those before it.
        foreach (var (x, y, coins) in amounts[size].Stacks)
        {
            canvas.DrawOval(x + 2, y + Thickness + 4, Radius + 5, Depth + 2, shadow);
            // The coins rise from the foot, so that the upper ones cover the lower. The sine
            // shifts a coin by at most 3 sideways, and as it depends on x and i alone, the heap
            // looks the same at each painting.
            for (var i = 0; i < coins; i++) Coin(canvas, x + MathF.Sin(i * 2.3f + x) * 3, y - i * Step);
        }
        // Sparkles wait until the stacks are done, or a nearer stack could hide them. They sit 6
        // above the middle of the top face, on the first, third, fifth stack and so on.
        foreach (var (x, y, coins) in amounts[size].Stacks.Where((_, i) => i % 2 == 0)) LogoPainter.Sparkle(canvas, x - 36, y - coins * Step + 6, 26);
    });
}
