/*
 * Computes a height for each pixel of a mask from its distance to the edge. Distances seeds a grid
 * with squared distances, sweeps all columns and then all rows, and takes the roots; Heights bends
 * the result into a rounded slope and smooths it. One Scratch grid carries squares, distances and
 * heights in turn, each step overwriting the last, and goes to the caller in the end.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Turns a flat silhouette into the heights of a cushion: round at the rim, level further in than the bevel.</summary>
static class Relief
{
    const float Far = 1e9f;

    /// <summary>
    /// The bevel divides, so it has to be above zero. The slope is a quarter circle flattened to
    /// 0.9: with a bevel of 10, a distance of 0 gives 0, 5 gives about 7.8, and 10 or more gives 9.
    /// </summary>
    [MethodImpl(Loops.AtOnce)]
    public static Scratch Heights(SKBitmap mask, float bevel)
    {
        var width = mask.Width;
        var height = mask.Height;
        var grid = Distances(mask, bevel);
        var heights = grid.Numbers;
        for (var i = 0; i < heights.Length; i++)
        {
            var inwards = 1 - Math.Min(1, heights[i] / bevel);
            heights[i] = bevel * MathF.Sqrt(1 - inwards * inwards) * 0.9f;
        }
        // where two slopes meet there is a crease that looks like crumpled foil: smooth it
        var radius = Math.Max(1, (int)(bevel * 0.16f));
        // Three passes of a plain average come close to a Gaussian blur.
        for (var pass = 0; pass < 3; pass++) Smooth(heights, width, height, radius);
        return grid;
    }

    /// <summary>Distance of each pixel inside to the edge, exact to a part of a pixel, for the mask is anti-aliased.</summary>
    [MethodImpl(Loops.AtOnce)]
    static Scratch Distances(SKBitmap mask, float bevel)
    {
        int width = mask.Width, height = mask.Height, stride = mask.RowBytes;
        var cover = mask.GetPixelSpan();
        var grid = new Scratch(width * height);
        var squares = grid.Numbers;
        // Solid pixels start at this cap, which is just beyond the bevel, where Heights is level
        // anyway. With a bevel of 10 it is 144, so no distance exceeds 12.
        var limit = (bevel + 2) * (bevel + 2);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                // The mask needs one byte per pixel; its rows may be longer than its width, hence
                // the stride.
                var share = cover[y * stride + x] / 255f;
                var over = Math.Max(0, share - 0.5f);
                // The edge is taken to lie at half cover: a cover of 0.8 is 0.3 inside and stored
                // as 0.09, and half or less is stored as 0.
                squares[y * width + x] = share >= 0.999f ? limit : over * over;
            }
        }

        var longest = Math.Max(width, height);
        var line = new float[longest];
        var apexes = new int[longest];
        var borders = new float[longest + 1];
        // The first sweep leaves squared distances along the columns, to which the second adds
        // those along the rows. They have to stay squared until both are done.
        for (var x = 0; x < width; x++) Sweep(squares, x, width, height, line, apexes, borders);
        for (var y = 0; y < height; y++) Sweep(squares, y * width, 1, width, line, apexes, borders);
        for (var i = 0; i < squares.Length; i++) squares[i] = MathF.Sqrt(squares[i]);
        return grid;
    }

    // Lower envelope of parabolas along one row or column: the exact distance transform in linear time.
    [MethodImpl(Loops.AtOnce)]
    static void Sweep(Span<float> grid, int start, int step, int count, float[] line, int[] apexes, float[] borders)
    {
        // The results overwrite the grid, so the sweep reads from this copy.
        for (var i = 0; i < count; i++) line[i] = grid[start + i * step];
        var last = 0;
        apexes[0] = 0;
        // Parabola number n is the lowest from borders[n] to borders[n + 1], which is why borders
        // needs one entry more than apexes.
        borders[0] = -Far;
        borders[1] = Far;
        for (var i = 1; i < count; i++)
        {
            float meet;
            while (true)
            {
                var apex = apexes[last];
                // Where the two parabolas cross: a value of 0 at 0 and of 4 at 2 meet at (4 + 4 -
                // 0) / 4 = 2.
                meet = (line[i] + i * i - (line[apex] + apex * apex)) / (2f * (i - apex));
                // A crossing at or before the start of the last parabola means that it is nowhere
                // the lowest, so it is dropped and the one before it tried.
                if (meet > borders[last] || last == 0) break;
                last--;
            }
            if (meet > borders[last]) last++;
            apexes[last] = i;
            borders[last] = last == 0 ? -Far : meet;
            borders[last + 1] = Far;
        }

        var at = 0;
        for (var i = 0; i < count; i++)
        {
            while (borders[at + 1] < i) at++;
            var offset = i - apexes[at];
            grid[start + i * step] = offset * offset + line[apexes[at]];
        }
    }

    static void Smooth(Span<float> grid, int width, int height, int radius)
    {
        var line = new float[Math.Max(width, height)];
        for (var y = 0; y < height; y++) Average(grid, y * width, 1, width, radius, line);
        for (var x = 0; x < width; x++) Average(grid, x, width, height, radius, line);
    }

    /// <summary>
    /// A running mean over 2 * radius + 1 values, with the end values repeated beyond the ends. The
    /// sum moves along by adding the value that enters and taking off the one that leaves, so the
    /// cost does not grow with the radius.
    /// </summary>
    [MethodImpl(Loops.AtOnce)]
    static void Average(Span<float> grid, int start, int step, int count, int radius, float[] line)
    {
        for (var i = 0; i < count; i++) line[i] = grid[start + i * step];
        var sum = 0f;
        for (var i = -radius; i <= radius; i++) sum += line[Math.Clamp(i, 0, count - 1)];
        var share = 1f / (2 * radius + 1);
        for (var i = 0; i < count; i++)
        {
            grid[start + i * step] = sum * share;
            sum += line[Math.Min(count - 1, i + radius + 1)] - line[Math.Max(0, i - radius)];
        }
    }
}
