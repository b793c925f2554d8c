/*
 * Builds a ring sector from a grid of four arcs and draws it as triangles. Draw compares the
 * values that the shape depends on with those of the last one and calls Shape only when something
 * differs. Shape sets the radius and picture height of each arc, lets FillRow place the corners
 * along it, and joins neighbouring arcs. The shape has diameter 1 and is scaled by the object's
 * matrix.
 */
using System.Numerics;

namespace Brightwin.Engine;

/// <summary>
/// Bends a picture into a sector of the circle that the widget fills: its upper edge lies on the arc, and its borders keep
/// their width at any angle. The sector points upwards.
/// </summary>
public sealed class SectorSprite : Sprite
{
    const float DegreesPerPiece = 7.5f;
    const int Rows = 4;

    Vertex[] triangles = [];
    object? shapedPicture;
    (float Degrees, float Hole, float Pixel, uint Color, float U, float V) shapedFor;

    public float degrees = 30;

    /// <summary>The part of the radius that stays open in the middle.</summary>
    public float hole;

    protected internal override void Draw(DrawPass pass)
    {
        var diameter = MathF.Abs(Size.Y);
        if (color.A <= 0 || diameter == 0 || Picture is not { } picture) return;

        // The third value is one border pixel as a part of the diameter: 0.005 for a diameter of
        // 200 and a multiplier of 1. Shape and FillRow read it from shapedFor, which must
        // therefore be set before they run.
        var wanted = (degrees, hole, borderSizeMultiplier / diameter, color.Fade(pass.Alpha).Pack(), picture.U0, picture.V0);
        if (wanted != shapedFor || picture != shapedPicture)
        {
            (shapedFor, shapedPicture) = (wanted, picture);
            Shape(picture);
        }
        pass.Batcher.Triangles(picture, Object.Matrix, triangles, SharedMaterial);
    }

    void Shape(Picture picture)
    {
        // 30 degrees give 4 pieces and 7 columns; the cap at 360 keeps the stack buffer at 204
        // corners or fewer.
        var pieces = Math.Max(1, (int)MathF.Ceiling(Math.Min(degrees, 360) / DegreesPerPiece));
        var columns = pieces + 3;
        Span<Vertex> grid = stackalloc Vertex[Rows * columns];
        var (borders, pixel) = (picture.Borders, shapedFor.Pixel);
        ReadOnlySpan<float> radii = [hole / 2, hole / 2 + borders.Bottom * pixel, 0.5f - borders.Top * pixel, 0.5f];
        ReadOnlySpan<float> heights = [0, borders.Bottom / (float)picture.Height, 1 - borders.Top / (float)picture.Height, 1];
        for (var row = 0; row < Rows; row++) FillRow(grid.Slice(row * columns, columns), picture, radii[row], heights[row]);

        // The length must fit exactly, because Draw hands over the whole array.
        var needed = (Rows - 1) * (columns - 1) * 6;
        if (triangles.Length != needed) triangles = new Vertex[needed];
        ReadOnlySpan<int> steps = [0, 1, columns + 1, 0, columns + 1, columns];
        var next = 0;
        for (var row = 0; row < Rows - 1; row++)
            for (var column = 0; column < columns - 1; column++)
                foreach (var step in steps) triangles[next++] = grid[row * columns + column + step];
    }

    /// <summary>The corners along one arc: the left edge, the stretched middle, the right edge.</summary>
    void FillRow(Span<Vertex> corners, Picture picture, float radius, float height)
    {
        var half = float.DegreesToRadians(Math.Min(degrees, 360)) / 2;
        var side = picture.Borders.Left;
        // The angle that a border takes up grows towards the middle, so that its width stays the
        // same. With a width of 0.05 it is about 5.7 degrees at radius 0.5 and 30 at radius 0.1,
        // where a sector of 30 degrees caps it at its half, 15. The inner cap keeps Asin within
        // its range, and radius 0 avoids the division.
        var border = radius > 0 ? Math.Min(MathF.Asin(Math.Min(side * shapedFor.Pixel / radius, 1)), half) : half;
        var margin = side / (float)picture.Width;
        var pieces = corners.Length - 3;

        corners[0] = Corner(-half, 0);
        for (var i = 0; i <= pieces; i++)
            corners[i + 1] = Corner(float.Lerp(border - half, half - border, i / (float)pieces), float.Lerp(margin, 1 - margin, i / (float)pieces));
        corners[^1] = Corner(half, 1);

        Vertex Corner(float angle, float across) => new(
            new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0) * radius,
            float.Lerp(picture.U0, picture.U1, across), float.Lerp(picture.V1, picture.V0, height), shapedFor.Color);
    }
}
