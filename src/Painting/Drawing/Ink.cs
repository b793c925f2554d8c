/*
 * Builds the paints that shapes are drawn with, as fills, strokes, gradients and a shadow filter.
 * Line starts from Solid and turns it into a stroke, Rim doubles the width of a Line, and Down is
 * Across along a vertical line. No paint is kept or shared here: a call returns a new one, which
 * the caller may change further and has to dispose of.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The paints in use: solid, blurred, outlines and gradients.</summary>
static class Ink
{
    public static SKPaint Solid(SKColor colour, float blur = 0) => new()
    {
        IsAntialias = true,
        Color = colour,
        MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
    };

    public static SKPaint Line(SKColor colour, float width, float blur = 0)
    {
        var paint = Solid(colour, blur);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.StrokeCap = SKStrokeCap.Round;
        return paint;
    }

    /// <summary>A rim around a shape that is then painted over its inner half. Filling as well would close the shape's holes.</summary>
    public static SKPaint Rim(SKColor colour, float width) => Line(colour, width * 2);

    public static SKPaint Down(float top, float bottom, params SKColor[] colours) => Across(0, top, 0, bottom, colours);

    /// <summary>
    /// Without positions the colours spread evenly, so three of them sit at 0, 0.5 and 1; beyond
    /// the ends Clamp continues the end colours.
    /// </summary>
    public static SKPaint Across(float x0, float y0, float x1, float y1, params SKColor[] colours) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(new(x0, y0), new(x1, y1), colours, null, SKShaderTileMode.Clamp),
    };

    public static SKPaint Round(float x, float y, float radius, params SKColor[] colours) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateRadialGradient(new(x, y), radius, colours, null, SKShaderTileMode.Clamp),
    };

    /// <summary>
    /// The filter draws the source as well as its shadow, moved by x and y.
    /// </summary>
    public static SKPaint DropShadow(float x, float y, float blur, float opacity) => new()
    {
        ImageFilter = SKImageFilter.CreateDropShadow(x, y, blur, blur, SKColors.Black.Faded(opacity)),
    };
}
