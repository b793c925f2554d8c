/*
 * Paints whole wheels in two sizes and single wedges in five colours. Disc lays the wedges and
 * their gold seams, and Rim adds the ring with its lamps over the disc's edge, so it has to follow
 * Disc. Disc and Slice both take their outline from Wedge, whose angles are in degrees, with -90
 * pointing up. The measures in Disc and Rim are fractions of the radius, so they scale with it.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Pictures of a wheel and of single wedges, for buttons and lists.</summary>
static class SkinWheels
{
    /// <summary>
    /// Used in turn and begun again when they run out: twelve wedges take each colour twice, eight
    /// repeat the first two. A count that leaves one over, such as seven, would put the first
    /// colour beside itself.
    /// </summary>
    static readonly string[] slices = ["#E8101E", "#FFB81A", "#18A8F0", "#8A2AD8", "#22B83A", "#FF6A1A"];

    public static IEnumerable<SkinSprite> All =>
    [
        new("wheel_disc", 640, 640, canvas => Disc(canvas, 320, 300, 12)),
        new("icon_wheel_small", 144, 144, canvas =>
        {
            Disc(canvas, 72, 60, 8);
            Rim(canvas, 72, 60);
            canvas.Picture(PictureBook.Open("star"), 72, 72, 52);
        }) { Aliases = ["icon-starJackpot-clip", "wheel_icon"] },
        Slice("wheel_megaSlice", "#FF4AA8"),
        Slice("wheel_majorSlice", "#FFB81A"),
        Slice("wheel_minor", "#1E9AFF"),
        Slice("wheel_Mini", "#2FD04A"),
        Slice("wheel_slice_white", "#F0F0F0"),
    ];

    static void Disc(SKCanvas canvas, float middle, float radius, int count)
    {
        // The start is set back by half a wedge so that the first one is centred at the top: of
        // twelve, it runs from -105 to -75 degrees.
        for (var i = 0; i < count; i++)
            Glaze.Fill(canvas, Wedge(middle, middle, radius * 0.94f, i * 360f / count - 90 - 180f / count, 360f / count), Finish.Gloss, Ramp.Of(slices[i % slices.Length]), radius * 0.045f);
        // The seams wait for a loop of their own, because a wedge painted later would cover half
        // of the seam beside it.
        using var seam = Ink.Line(Ramp.Gold.Own, radius * 0.014f);
        for (var i = 0; i < count; i++)
        {
            // Half a step on from a wedge's middle is its edge: with twelve, the first seam lies
            // at 15 - 90 = -75 degrees, where the first wedge ends.
            var angle = (i + 0.5f) * MathF.Tau / count - MathF.PI / 2;
            canvas.DrawLine(middle, middle, middle + MathF.Cos(angle) * radius * 0.94f, middle + MathF.Sin(angle) * radius * 0.94f, seam);
        }
    }

    static void Rim(SKCanvas canvas, float middle, float radius)
    {
        // The ring reaches in to 0.9 of the radius and the wedges out to 0.94, so it hides their
        // ends.
        var ring = Shapes.Oval(middle, middle, radius * 1.04f).Without(Shapes.Oval(middle, middle, radius * 0.9f));
        using (var inner = Ink.Line(SKColors.Black.Faded(0.5f), radius * 0.05f, radius * 0.02f)) canvas.DrawCircle(middle, middle + radius * 0.012f, radius * 0.885f, inner);
        using (var around = Ink.Rim(SkinParts.Contour, radius * 0.009f + 0.8f)) canvas.DrawPath(ring, around);
        Glaze.Fill(canvas, ring, Finish.Metal, Ramp.Gold, radius * 0.05f);
        const int lamps = 24;
        for (var i = 0; i < lamps; i++)
        {
            // Lamps stand 15 degrees apart. Their number must be even, or two of one colour would
            // meet where the circle closes.
            var angle = i * MathF.Tau / lamps;
            float x = middle + MathF.Cos(angle) * radius * 0.97f, y = middle + MathF.Sin(angle) * radius * 0.97f;
            var colour = Tint.Of(i % 2 == 0 ? "#FFF0A0" : "#FF5A3A");
            using (var glow = Ink.Round(x, y, radius * 0.055f, colour.Faded(0.7f), colour.Faded(0))) canvas.DrawCircle(x, y, radius * 0.055f, glow);
            using var lamp = Ink.Round(x - radius * 0.006f, y - radius * 0.008f, radius * 0.03f, SKColors.White, colour);
            canvas.DrawCircle(x, y, radius * 0.026f, lamp);
        }
    }

    // one twelfth of a wheel, its tip at the bottom
    static SkinSprite Slice(string name, string colour) => new(name, 164, 300, canvas =>
    {
        // Thirty degrees about straight up. At radius 290 the wedge is about 150 wide, which
        // leaves some 7 at either side of the 164.
        Glaze.Fill(canvas, Wedge(82, 296, 290, -105, 30), Finish.Gloss, Ramp.Of(colour), 12);
        using var seam = Ink.Line(Ramp.Gold.Own, 4);
        canvas.DrawPath(Wedge(82, 296, 290, -105, 30), seam);
    });

    static SKPath Wedge(float x, float y, float radius, float from, float sweep) => Shapes.Build(path =>
    {
        // Since the arc is told not to start a new contour, it is joined to the tip by a line, and
        // closing adds the other side.
        path.MoveTo(x, y);
        path.ArcTo(new SKRect(x - radius, y - radius, x + radius, y + radius), from, sweep, false);
        path.Close();
    });
}
