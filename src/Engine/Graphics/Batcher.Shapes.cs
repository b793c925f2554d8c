using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brightwin.Engine;

public sealed unsafe partial class Batcher
{
    /// <summary>A picture over a rectangle of its own space, which the matrix places in the world.</summary>
    public void Quad(Picture? picture, in Matrix4x4 world, in Extent local, in Corners colors, Material? material = null)
    {
        picture ??= material?.GetPicture("_MainTex") ?? Picture.Blank;
        Piece(picture.Sheet, world, local, new(picture.U0, picture.V1, picture.U1, picture.V0), colors, material);
    }

    /// <summary>A part of a picture over a rectangle; texture coordinates run from 0 to 1 over the picture, from its left lower corner.</summary>
    public void Quad(Picture? picture, in Matrix4x4 world, in Extent local, in Extent part, in Corners colors, Material? material = null)
    {
        picture ??= material?.GetPicture("_MainTex") ?? Picture.Blank;
        Piece(picture.Sheet, world, local, PartOf(picture, part), colors, material);
    }

    /// <summary>A picture in plain pixels or world units, unturned.</summary>
    public void Quad(Picture? picture, in Extent place, in Corners colors, Material? material = null) =>
        Quad(picture, Matrix4x4.Identity, place, colors, material);

    static Extent PartOf(Picture picture, in Extent part)
    {
        var (width, height) = (picture.U1 - picture.U0, picture.V1 - picture.V0);
        return new(picture.U0 + part.Left * width, picture.V1 - part.Bottom * height, picture.U0 + part.Right * width, picture.V1 - part.Top * height);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void Piece(PixelSheet sheet, in Matrix4x4 world, in Extent local, in Extent uv, in Corners colors, Material? material)
    {
        if (hidden || textures.Of(sheet) is not { } texture) return;

        Piece(texture, world, local, uv, colors, material);
    }

    internal void Piece(GpuTexture texture, in Matrix4x4 world, in Extent local, in Extent uv, in Corners colors, Material? material)
    {
        var origin = new Vector4(world.M41, world.M42, world.M43, 0);
        var right = new Vector4(world.M11, world.M12, world.M13, 0);
        var up = new Vector4(world.M21, world.M22, world.M23, 0);
        var low = origin + up * local.Bottom;
        var high = origin + up * local.Top;
        var (near, far) = (right * local.Left, right * local.Right);
        var (a, b, c, d) = (high + near, high + far, low + far, low + near);

        var smallest = Vector4.Min(Vector4.Min(a, b), Vector4.Min(c, d));
        var largest = Vector4.Max(Vector4.Max(a, b), Vector4.Max(c, d));
        var area = new Vector4(smallest.X, smallest.Y, -largest.X, -largest.Y);
        // the driver would prepare a call for it as well
        if (!Vector4.LessThanAll(area, edges)) return;

        var additive = material is { Additive: true };
        if (material is { IsPlain: true }) material = null;
        var corners = Open(texture, material, area).Add();
        var keep = additive ? 0xffffffu : uint.MaxValue;
        corners[0] = new(a.AsVector3(), uv.Left, uv.Top, colors.TopLeft & keep);
        corners[1] = new(b.AsVector3(), uv.Right, uv.Top, colors.TopRight & keep);
        corners[2] = new(c.AsVector3(), uv.Right, uv.Bottom, colors.BottomRight & keep);
        corners[3] = new(d.AsVector3(), uv.Left, uv.Bottom, colors.BottomLeft & keep);
    }

    /// <summary>Free triangles, three corners each; texture coordinates run from 0 to 1 over the whole sheet, downwards.</summary>
    public void Triangles(Picture? picture, in Matrix4x4 world, ReadOnlySpan<Vertex> corners, Material? material = null)
    {
        picture ??= material?.GetPicture("_MainTex") ?? Picture.Blank;
        if (hidden || corners.Length < 3 || textures.Of(picture.Sheet) is not { } texture) return;

        var keep = material is { Additive: true } ? 0xffffffu : uint.MaxValue;
        if (material is { IsPlain: true }) material = null;
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            var a = Place(corners[i], world, keep);
            var b = Place(corners[i + 1], world, keep);
            var c = Place(corners[i + 2], world, keep);
            var smallest = Vector3.Min(a.Position, Vector3.Min(b.Position, c.Position));
            var largest = Vector3.Max(a.Position, Vector3.Max(b.Position, c.Position));

            // a quad with two equal corners: triangles share the calls of sprites
            var quad = Open(texture, material, new(smallest.X, smallest.Y, -largest.X, -largest.Y)).Add();
            (quad[0], quad[1], quad[2], quad[3]) = (a, b, c, c);
        }
    }

    static Vertex Place(Vertex corner, in Matrix4x4 world, uint keep)
    {
        corner.Position = Vector3.Transform(corner.Position, world);
        corner.Color &= keep;
        return corner;
    }

    /// <summary>
    /// Stretches the middle of a picture and keeps its borders. The pixel is the size of one picture pixel in the
    /// space of the rectangle.
    /// </summary>
    public void Sliced(Picture picture, in Matrix4x4 world, in Extent local, Vector2 pixel, in Corners colors, bool centre = true, Material? material = null)
    {
        var borders = picture.Borders;
        if (borders.None)
        {
            Quad(picture, world, local, colors, material);
            return;
        }

        var (width, height) = (local.Width, local.Height);
        var (left, right) = Squeeze(borders.Left * pixel.X, borders.Right * pixel.X, width);
        var (bottom, top) = Squeeze(borders.Bottom * pixel.Y, borders.Top * pixel.Y, height);
        ReadOnlySpan<float> xs = [0, left / width, 1 - right / width, 1];
        ReadOnlySpan<float> ys = [0, bottom / height, 1 - top / height, 1];
        ReadOnlySpan<float> us = [0, borders.Left / (float)picture.Width, 1 - borders.Right / (float)picture.Width, 1];
        ReadOnlySpan<float> vs = [0, borders.Bottom / (float)picture.Height, 1 - borders.Top / (float)picture.Height, 1];

        var middleColumn = Middle(us[1], us[2], (width - left - right) / pixel.X / picture.Width);
        var middleRow = Middle(vs[1], vs[2], (height - bottom - top) / pixel.Y / picture.Height);
        for (var row = 0; row < 3; row++)
        {
            var (low, high) = row == 1 ? middleRow : (vs[row], vs[row + 1]);
            for (var column = 0; column < 3; column++)
            {
                if (!centre && row == 1 && column == 1) continue;
                if (xs[column + 1] <= xs[column] || ys[row + 1] <= ys[row]) continue;

                var place = new Extent(xs[column], ys[row], xs[column + 1], ys[row + 1]);
                // borders are flat: a gradient runs across the middle only
                var tint = colors.Part(column == 2 ? 1 : 0, row == 2 ? 1 : 0, column == 0 ? 0 : 1, row == 0 ? 0 : 1);
                Cut(picture, world, local, place, column == 1 ? new(middleColumn.From, low, middleColumn.To, high) : new(us[column], low, us[column + 1], high), tint, material);
            }
        }
    }

    // a middle that is left with a pixel or two would show the picture's smallest copy, which has run into its surroundings
    static (float From, float To) Middle(float from, float to, float shown)
    {
        var spare = Math.Max(0, to - from - shown * 1.5f) / 2;
        return (from + spare, to - spare);
    }

    static (float First, float Last) Squeeze(float first, float last, float room)
    {
        var wanted = first + last;
        return wanted <= room || wanted == 0 ? (first, last) : (first * room / wanted, last * room / wanted);
    }

    /// <summary>Repeats a picture from the left upper corner, cutting the last ones.</summary>
    public void Tiled(Picture picture, in Matrix4x4 world, in Extent local, Vector2 pixel, in Corners colors, Material? material = null)
    {
        var across = local.Width / (picture.Width * pixel.X);
        var down = local.Height / (picture.Height * pixel.Y);
        if (!(across > 0 && down > 0) || across * down > 100000) return;

        for (var row = 0; row < down; row++)
        {
            for (var column = 0; column < across; column++)
            {
                var (width, height) = (Math.Min(1, across - column), Math.Min(1, down - row));
                var place = new Extent(column / across, 1 - (row + height) / down, (column + width) / across, 1 - row / down);
                Cut(picture, world, local, place, new(0, 1 - height, width, 1), colors.Part(place.Left, place.Bottom, place.Right, place.Top), material);
            }
        }
    }

    /// <summary>A fraction of the rectangle with the fraction of the picture that belongs there.</summary>
    void Cut(Picture picture, in Matrix4x4 world, in Extent local, in Extent place, in Extent part, in Corners colors, Material? material)
    {
        var (width, height) = (local.Width, local.Height);
        var area = new Extent(
            local.Left + place.Left * width, local.Bottom + place.Bottom * height,
            local.Left + place.Right * width, local.Bottom + place.Top * height);
        Piece(picture.Sheet, world, area, PartOf(picture, part), colors, material);
    }
}
