/*
 * Shades a path pixel by pixel and draws the result onto the canvas. Fill works in device pixels:
 * it places the path by the canvas's matrix, paints its coverage into a mask and has Relief make
 * heights of that. Shine then derives from the heights which way each pixel faces, asks Gleam for
 * its colour and writes it over the height, so the same memory becomes the bitmap that is drawn.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>
/// Forms.Draw fills Flat bodies by itself; one that came to Glaze would be shaded like Matte.
/// </summary>
enum Finish { Gloss, Metal, Matte, Flat }

/// <summary>Fills a silhouette as a solid body, lit from the upper left.</summary>
static class Glaze
{
    public static void Fill(SKCanvas canvas, SKPath shape, Finish finish, Ramp ramp, float bevel)
    {
        var matrix = canvas.TotalMatrix;
        using var placed = new SKPath(shape);
        placed.Transform(in matrix);
        var bounds = placed.Bounds;
        // The margin makes up for the cut fractions: edges at 10.4 and 20.6 give 8 and 23.
        // Clipping spares the work for what lies off the canvas.
        var area = SKRectI.Intersect(canvas.DeviceClipBounds, new((int)bounds.Left - 2, (int)bounds.Top - 2, (int)bounds.Right + 3, (int)bounds.Bottom + 3));
        if (area.Width < 3 || area.Height < 3) return;

        // The root of the determinant is the mean scale, whatever the turn: doubling both axes
        // gives 2, so a bevel of 8 becomes 16 pixels.
        var scale = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        using var mask = Mask(placed, area);
        using var heights = Relief.Heights(mask, Math.Max(1.5f, bevel * scale));
        Shine(mask, heights.Numbers, new(bounds.Left - area.Left, bounds.Top - area.Top, bounds.Right - area.Left, bounds.Bottom - area.Top), finish, ramp);

        // Borrows the memory of the heights, so it must be drawn and disposed before they are; the
        // usings end in that order.
        using var lit = new SKBitmap();
        lit.InstallPixels(new(area.Width, area.Height, SKColorType.Bgra8888, SKAlphaType.Premul), heights.Address);
        lit.SetImmutable();
        canvas.Save();
        // The pixels are already in device space and would otherwise be moved and scaled twice.
        // The clip stays in force.
        canvas.ResetMatrix();
        canvas.DrawBitmap(lit, area.Left, area.Top, SKSamplingOptions.Default);
        canvas.Restore();
    }

    static SKBitmap Mask(SKPath shape, SKRectI area)
    {
        var mask = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(mask);
        canvas.Clear();
        canvas.Translate(-area.Left, -area.Top);
        using var paint = Ink.Solid(SKColors.White);
        canvas.DrawPath(shape, paint);
        return mask;
    }

    /// <summary>Puts the body's colours in the place of its heights: a large one would else take as much memory again.</summary>
    [MethodImpl(Loops.AtOnce)]
    static void Shine(SKBitmap mask, Span<float> heights, SKRect body, Finish finish, Ramp ramp)
    {
        int width = mask.Width, height = mask.Height;
        var cover = mask.GetPixelSpan();
        var material = new Gleam(finish, ramp);
        // Copies of this row and the one above, whose heights are overwritten by then. The row
        // below is still untouched, which holds only while rows go from top to bottom.
        float[] own = new float[width], above = new float[width];
        for (var y = 0; y < height; y++)
        {
            var row = heights.Slice(y * width, width);
            var pixels = MemoryMarshal.Cast<float, uint>(row);
            (own, above) = (above, own);
            row.CopyTo(own);
            var higher = y > 0 ? above : own;
            var lower = y < height - 1 ? heights.Slice((y + 1) * width, width) : own;
            for (var x = 0; x < width; x++)
            {
                // Rows of the mask may be padded, hence RowBytes; those of the heights are not.
                var alpha = cover[y * mask.RowBytes + x];
                if (alpha == 0)
                {
                    pixels[x] = 0;
                    continue;
                }
                // Left minus right: heights of 2 and 4 give -2, halved to -1, a surface that leans
                // 45 degrees to the left. At the rim the pixel stands in for its missing
                // neighbour.
                var slopeAcross = own[x > 0 ? x - 1 : x] - own[x < width - 1 ? x + 1 : x];
                var normal = Vector3.Normalize(new(slopeAcross * 0.5f, (higher[x] - lower[x]) * 0.5f, 1));
                var place = new Vector2((x - body.Left) / Math.Max(1, body.Width), (y - body.Top) / Math.Max(1, body.Height));
                pixels[x] = Pack(material.Colour(normal, place), alpha);
            }
        }
    }

    static uint Pack(Vector3 colour, byte alpha)
    {
        // Highlights may exceed 255, so the clamp comes before the alpha; no channel then exceeds
        // alpha, as premultiplied pixels demand.
        var scaled = Vector3.Clamp(colour, Vector3.Zero, new(255)) * (alpha / 255f);
        return (uint)alpha << 24 | (uint)scaled.X << 16 | (uint)scaled.Y << 8 | (uint)scaled.Z;
    }
}
