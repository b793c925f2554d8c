/*
 * Draws square icons from SVG outlines and returns them as PNG bytes. Each static property
 * describes one icon as two ground colours and a list of shapes, and ToPng paints it in layers:
 * ground and rays, the shapes in list order, then the rim. All coordinates are in units of a
 * square of 100, which one scaling of the canvas turns into pixels.
 */
using SkiaSharp;

namespace Brightwin.Platform;

/// <summary>The icon of a pretend game: shapes in a square of 100, the farthest first, before rays and in a gold rim.</summary>
sealed record GameIcon(uint Middle, uint Edge, params IReadOnlyList<GameIcon.Shape> Shapes)
{
    const int Pixels = 256, Rays = 12;
    const float Side = 100, Corner = 20, Rim = 4;
    /// <summary>
    /// Colours are 0xAARRGGBB, as SKColor takes them; the leading FF makes them opaque.
    /// </summary>
    const uint White = 0xFFFFFFFF, Paper = 0xFFDCD8E8, Red = 0xFFFF5050, DarkRed = 0xFFA00818, Slate = 0xFF4A4468, Ink = 0xFF14102A;

    /// <summary>
    /// Each ball is a disc, a pale disc and a dark mark. The largest ball overlaps the other two,
    /// so it has to stay last.
    /// </summary>
    public static GameIcon Bingo => new(0xFF58D0FF, 0xFF1636A8,
        new(Disc(29, 34, 19), 0xFFFFE860, 0xFFE07A08, Casts: true), new(Disc(27, 32, 10), White, Paper), new("M23 28l4-3h3v14h-4V30l-3 1z", Slate, Ink),
        new(Disc(72, 36, 18), 0xFF7AF070, 0xFF0A7A2A, Casts: true), new(Disc(74, 34, 10), White, Paper), new("M74 27h5v8h2v3h-2v3h-4v-3h-7v-3zM75 35v-4l-3 4z", Slate, Ink),
        new(Disc(50, 62, 27), Red, DarkRed, Casts: true), new(Disc(50, 61, 17), White, Paper), new("M41 51H59V55L51 72H44L52 56H41z", Slate, Ink));

    public static GameIcon Solitaire => new(0xFF6AE880, 0xFF0B5E34,
        new("M12 26L50 15L66 70L28 81z", White, Paper, Casts: true), new("M31 29Q47 37 46 46C45 52 39 52 37 49L42 57L33 60L34 50C32 55 25 55 23 49Q21 42 31 29z", Slate, Ink),
        new("M48 22L88 30L77 87L37 79z", White, Paper, Casts: true), new("M59 71Q44 55 48 46C51 39 62 40 63 48C68 41 78 45 77 53Q75 63 59 71z", Red, DarkRed));

    /// <summary>
    /// Only the whole gem and not its facets casts a shadow, or the facets would darken each other.
    /// </summary>
    public static GameIcon Gems => new(0xFFFF7AD0, 0xFF6A1090,
        new("M30 24H70L88 44L50 86L12 44z", 0xFF6AE0FF, 0xFF1450D8, Casts: true), new("M30 24L36 44H12zM70 24L88 44H64z", 0xFFB8F4FF, 0xFF48B8F8),
        new("M50 24L64 44H36z", White, 0xFFA8ECFF), new("M36 44H64L50 86z", 0xFF9AECFF, 0xFF2A8AF0), new("M64 44H88L50 86z", 0xFF2A7AE8, 0xFF0C2E98),
        new("M74 11l3 10 10 3-10 3-3 10-3-10-10-3 10-3zM22 62l2 7 7 2-7 2-2 7-2-7-7-2 7-2z", White, 0xFFFFF0A8));

    /// <param name="Casts">It throws a shadow on what lies behind it.</param>
    public sealed record Shape(string Outline, uint Top, uint Bottom, bool Casts = false);

    public byte[] ToPng()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Pixels, Pixels));
        var canvas = surface.Canvas;
        // 256 / 100 = 2.56 pixels to a unit. This must precede the clip and all drawing, which
        // count in units.
        canvas.Scale(Pixels / Side);
        using var tile = new SKRoundRect(new(0, 0, Side, Side), Corner);
        canvas.ClipRoundRect(tile, antialias: true);
        DrawGround(canvas);
        foreach (var shape in Shapes) Draw(canvas, shape);

        using var gold = Downwards(tile.Rect, 0xFFFFF0A8, 0xFFC87808);
        // The stroke is centred on the tile's edge and the clip cuts off its outer half, so a
        // width of 8 leaves a rim of 4.
        using var rim = new SKPaint { Shader = gold, IsAntialias = true, IsStroke = true, StrokeWidth = 2 * Rim };
        canvas.DrawRoundRect(tile, rim);
        using var image = surface.Snapshot();
        using var png = image.Encode();
        return png.ToArray();
    }

    /// <summary>
    /// Two half circles, since an SVG arc that ends where it starts draws nothing. Disc(50, 62, 27)
    /// starts at 23 62, goes 54 to the right and comes back.
    /// </summary>
    static string Disc(int x, int y, int radius) => $"M{x - radius} {y}a{radius} {radius} 0 0 0 {2 * radius} 0a{radius} {radius} 0 0 0 -{2 * radius} 0z";

    static SKShader Downwards(SKRect over, uint top, uint bottom) =>
        SKShader.CreateLinearGradient(new(0, over.Top), new(0, over.Bottom), [new SKColor(top), new SKColor(bottom)], SKShaderTileMode.Clamp);

    static void Draw(SKCanvas canvas, Shape shape)
    {
        using var outline = SKPath.ParseSvgPathData(shape.Outline);
        // With even-odd filling, an outline inside another becomes a hole whichever way it runs.
        outline.FillType = SKPathFillType.EvenOdd;
        // Tight bounds follow the curve and not its control points, so the gradient spans just the
        // visible shape.
        using var shade = Downwards(outline.TightBounds, shape.Top, shape.Bottom);
        using var shadow = shape.Casts ? SKImageFilter.CreateDropShadow(0, 2, 2, 2, new SKColor(Ink).WithAlpha(180)) : null;
        using var paint = new SKPaint { Shader = shade, ImageFilter = shadow, IsAntialias = true };
        canvas.DrawPath(outline, paint);
    }

    void DrawGround(SKCanvas canvas)
    {
        // 360 / 12 gives a step of 30 degrees, of which a ray fills 15.
        const float middle = Side / 2, step = 360f / Rays;
        using var shade = SKShader.CreateRadialGradient(new(middle, middle), 0.7f * Side, [new SKColor(Middle), new SKColor(Edge)], SKShaderTileMode.Clamp);
        using var ground = new SKPaint { Shader = shade };
        using var light = new SKPaint { Color = SKColors.White.WithAlpha(40), IsAntialias = true };
        canvas.DrawPaint(ground);
        // The arcs have a radius of 100 around the middle, while a corner is about 71 away, so the
        // rays' ends lie outside the tile.
        for (var ray = 0; ray < Rays; ray++) canvas.DrawArc(new(-middle, -middle, Side + middle, Side + middle), ray * step, step / 2, useCenter: true, light);
    }
}
