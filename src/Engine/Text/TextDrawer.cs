/*
 * Turns a laid-out text into textured pieces for the batcher. Draw first lets Fit choose one
 * raster from the matrix and from where the text was last drawn, then sends up to three passes
 * over the same signs: shadow, outline, face. Each pass looks up a sign's image in the atlas by a
 * key of rounded sizes, so equal signs share one image. Positions stay in the text's units until
 * the batcher applies the matrix, and only resting, upright texts are moved to whole pixels.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>Draws laid-out texts, sharp at any size of the window.</summary>
public sealed class TextDrawer
{
    const float LargestSize = 220;

    readonly Batcher batcher;
    readonly GlyphAtlas atlas;

    internal TextDrawer(GL gl, TextureStore textures, Batcher batcher)
    {
        this.batcher = batcher;
        atlas = new(gl, textures);
        batcher.Sending += atlas.Send;
    }

    /// <summary>Signs painted anew since the display opened.</summary>
    public int PaintedSigns => atlas.Painted;

    /// <summary>Draws a text with its pivot at the matrix's origin.</summary>
    public void Draw(TextLayout text, in Matrix4x4 world, in TextLook look, Material? material = null)
    {
        var signs = text.Signs;
        if (signs.IsEmpty || look.Alpha <= 0 || batcher.IsHidden) return;

        // Called once for all passes, because Fit also records the size and place: a second call
        // in the same drawing would take a moving text for a resting one.
        var raster = Fit(text, world);
        if (raster.Size <= 0) return;

        // Later passes cover earlier ones, so the order must stay shadow, outline, face.
        var pass = new Pass { Raster = raster, World = world, Material = material, Alpha = look.Alpha };
        if (look.ShadowColor.A > 0 && (look.ShadowOffset != Vector2.Zero || look.ShadowSoftness > 0))
        {
            // The shadow is widened by the outline too, so that it matches the outlined shape and
            // not just the bare signs.
            var shadow = pass with { Offset = look.ShadowOffset, Outline = look.OutlineWidth, Blur = look.ShadowSoftness };
            DrawPlain(signs, shadow, look.ShadowColor);
        }
        if (look.OutlineColor.A > 0 && look.OutlineWidth > 0)
            DrawPlain(signs, pass with { Outline = look.OutlineWidth }, look.OutlineColor);

        DrawFace(text, signs, pass, look);
    }

    internal void BeginFrame() => atlas.Trim();

    internal void Free() => atlas.Dispose();

    struct Pass
    {
        public Raster Raster;
        public Matrix4x4 World;
        public Vector2 Offset;
        public float Outline, Blur, Alpha;
        public Material? Material;
    }

    /// <summary>The pixel size to paint at, pixels for each unit, and whether signs go to whole pixels, counted from the origin's place.</summary>
    readonly record struct Raster(float Size, float Scale, bool Snap, Vector2 Origin);

    /// <summary>
    /// Compares this drawing with the last one, kept in the text, and stores the new values for the
    /// next. A text drawn for the first time has DrawnSize 0 and counts as resting.
    /// </summary>
    Raster Fit(TextLayout text, in Matrix4x4 world)
    {
        var start = batcher.ToPixels(world.Translation);
        var right = batcher.ToPixels(Vector3.Transform(Vector3.UnitX, world)) - start;
        var up = batcher.ToPixels(Vector3.Transform(Vector3.UnitY, world)) - start;
        var scale = MathF.Sqrt(up.X * up.X + up.Y * up.Y);
        var size = text.PrintedSize * scale;
        // Written as a negation so that NaN is turned away too; the default raster has size 0, at
        // which Draw stops.
        if (!(size > 0.5f) || float.IsInfinity(size)) return default;

        var origin = new Vector2(start.X, start.Y);
        var upright = batcher.IsFlat && right.X > 0 && up.Y > 0 && Math.Abs(right.Y) + Math.Abs(up.X) < 0.001f * scale;
        var steady = text.DrawnSize == 0 || Math.Abs(text.DrawnSize - size) < 0.01f;
        var still = text.DrawnSize == 0 || Vector2.DistanceSquared(text.DrawnAt, origin) < 0.0001f;
        (text.DrawnSize, text.DrawnAt) = (size, origin);

        // a growing text would need new signs in each frame: it borrows them from the next of a few sizes
        var painted = steady ? size : MathF.Pow(2, MathF.Ceiling(MathF.Log2(size) * 3) / 3);
        // Sizes go up to the next quarter pixel, with 0.1 of a quarter forgiven: a resting 50.02
        // stays 50. A growing 50 goes to the next third of a doubling, 50.8, and is painted at 51.
        painted = Math.Min(LargestSize, MathF.Ceiling(painted * 4 - 0.1f) / 4);
        // Whole pixels make sense only if one image pixel lands on one screen pixel: no movement,
        // rotation or sideways stretch, and no size cut off at the largest one.
        var snap = steady && still && upright && size < LargestSize && Math.Abs(right.X / scale - 1) < 0.01f;
        // Without snapping, the scale follows the painted size, so an image painted at 51 for a
        // text of 50 pixels is drawn 50/51 as large.
        return new(painted, snap ? scale : painted / text.PrintedSize, snap, origin);
    }

    /// <summary>
    /// One colour for all signs, even those with a colour of their own, as shadow and outline
    /// ignore marks.
    /// </summary>
    void DrawPlain(ReadOnlySpan<PlacedSign> signs, in Pass pass, Color color)
    {
        Corners corners = color.Fade(pass.Alpha);
        foreach (ref readonly var sign in signs)
            if (!sign.Space) Draw(sign, pass, corners);
    }

    void DrawFace(TextLayout text, ReadOnlySpan<PlacedSign> signs, in Pass pass, in TextLook look)
    {
        var alpha = look.Alpha;
        var blended = look.Top != look.Bottom;
        Corners whole = look.Top.Fade(alpha);
        foreach (ref readonly var sign in signs)
        {
            if (sign.Space) continue;

            if (sign.HasColor)
            {
                // A marked colour replaces the blend but still fades with the alpha of the top
                // colour.
                Draw(sign, pass, (sign.Color * look.MarkTint).Fade(alpha * look.Top.A));
            }
            else if (blended)
            {
                // Height of a capital in the text's units, for this sign's own size, so that
                // larger and smaller signs each run through the whole blend.
                var capital = text.Font.CapHeight * text.PrintedSize * sign.Size;
                var blend = new Blend(look.Top.Fade(alpha), look.Bottom.Fade(alpha), look.Way, -text.Pivot.X * text.Measured.X, text.Measured.X, capital);
                Draw(sign, pass, whole, blend);
            }
            else
            {
                Draw(sign, pass, whole);
            }
        }
    }

    /// <summary>Colours from the base line up to the height of a capital, and over the width of the text.</summary>
    readonly record struct Blend(Color Top, Color Bottom, Vector2 Way, float Left, float Width, float Height)
    {
        public Corners Over(in Extent place, float baseLine)
        {
            // 0 is the base line and 1 the top of a capital; parts below the base line give
            // negative values.
            var (low, high) = ((place.Bottom - baseLine) / Height, (place.Top - baseLine) / Height);
            if (Way.X == 0) return Corners.Vertical(At(0, high), At(0, low));

            var (left, right) = ((place.Left - Left) / Width, (place.Right - Left) / Width);
            return new(At(left, high).Pack(), At(right, high).Pack(), At(left, low).Pack(), At(right, low).Pack());
        }

        /// <summary>
        /// The share of the top colour, measured from the middle. With Way (0, 1) it equals y; with
        /// (-1, 0) it is 1 - x, which puts the top colour at the left.
        /// </summary>
        Color At(float x, float y) => Color.Lerp(Bottom, Top, 0.5f + (x - 0.5f) * Way.X + (y - 0.5f) * Way.Y);
    }

    void Draw(in PlacedSign sign, in Pass pass, in Corners colors, in Blend blend = default)
    {
        ref readonly var raster = ref pass.Raster;
        var (x, y) = (sign.X + pass.Offset.X, sign.Y + pass.Offset.Y);
        byte shift = 0;
        if (raster.Snap)
        {
            // small signs may start at any quarter of a pixel, or their distances would look uneven
            var penX = raster.Origin.X + x * raster.Scale;
            // Adding an eighth rounds to the nearest quarter: pen 10.4 gives pixel 10 with shift
            // 2, pen 10.9 gives pixel 11 with shift 0. Larger signs go to the nearest whole pixel
            // and keep shift 0.
            var wholeX = raster.Size < 32 ? MathF.Floor(penX + 0.125f) : MathF.Round(penX);
            if (raster.Size < 32) shift = (byte)Math.Clamp((int)((penX + 0.125f - wholeX) * 4), 0, 3);
            x = (wholeX - raster.Origin.X) / raster.Scale;
            // The base line is rounded at every size, and both coordinates return to text units
            // because the matrix is still to be applied.
            y = (MathF.Round(raster.Origin.Y + y * raster.Scale) - raster.Origin.Y) / raster.Scale;
        }

        var key = new GlyphKey(
            sign.Face.Id, sign.Glyph, Quarters(raster.Size * sign.Size),
            Quarters(pass.Outline * raster.Scale), Quarters(pass.Blur * raster.Scale), shift, sign.Italic);
        ref readonly var image = ref atlas.Find(key, sign.Face);
        if (image.Page is null) return;

        var pixel = 1 / raster.Scale;
        var left = x + image.X * pixel;
        var top = y + image.Top * pixel;
        var place = new Extent(left, top - image.Height * pixel, left + image.Width * pixel, top);
        // A blend left at its default has height 0 and means that the given colours hold.
        var shown = blend.Height > 0 ? blend.Over(place, y) : colors;
        batcher.Piece(image.Page, pass.World, place, new(image.U0, image.V1, image.U1, image.V0), shown, pass.Material);
    }

    /// <summary>
    /// Pixels in steps of a quarter, 12.5 becoming 50, so that nearly equal sizes meet in the same
    /// atlas key.
    /// </summary>
    static ushort Quarters(float pixels) => (ushort)Math.Clamp((int)MathF.Round(pixels * 4), 0, ushort.MaxValue);
}
