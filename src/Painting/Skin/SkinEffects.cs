/*
 * Paints light, shadow and particles, mostly in white so that a tint can colour them. Small
 * effects are lambdas in All; LightFrame, Rays and Spinner are methods because they loop. Soft
 * edges come from blurred lines or from gradients that end fully transparent. WinOutline is
 * shared: it takes any path, and the round win circle is drawn with it as well as the square frame
 * here.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Light and shadow for animations and particles; white ones take any tint.</summary>
static class SkinEffects
{
    public static IEnumerable<SkinSprite> All =>
    [
        new("white", 16, 16, canvas => canvas.Clear(SKColors.White)),
        new("blank", 8, 8, _ => { }),
        new("soft_shadow", 160, 160, canvas =>
        {
            // The box keeps 46 units from each edge, about three times the blur of 15, so the
            // shadow has faded out before the sprite ends.
            using var shadow = Ink.Solid(SKColors.Black.Faded(0.7f), 15);
            canvas.DrawPath(Shapes.Box(46, 46, 68, 68, 16), shadow);
        }, 76, 76),
        new("glow", 256, 256, canvas =>
        {
            // The last colour is fully transparent at 128, half the side, so the square drawn with
            // this ink shows no corners.
            using var glow = Ink.Round(128, 128, 128, SKColors.White, SKColors.White.Faded(0.55f), SKColors.White.Faded(0.2f), SKColors.White.Faded(0.05f), SKColors.White.Faded(0));
            canvas.DrawRect(0, 0, 256, 256, glow);
        }),
        new("light_frame", 160, 160, LightFrame, 64, 64),
        new("win_frame", 160, 160, canvas => WinOutline(canvas, Shapes.Box(9, 9, 142, 142, 16)), 40, 40),
        new("win_halo", 200, 200, canvas =>
        {
            using var halo = Ink.Line(SKColors.White, 16, 9);
            canvas.DrawPath(Shapes.Box(24, 24, 152, 152, 22), halo);
        }, 60, 60),
        new("spark", 96, 96, canvas => LogoPainter.Sparkle(canvas, 48, 48, 47)),
        new("flare", 256, 64, canvas => canvas.At(128, 32, 1, () =>
        {
            // Squeezes around the middle, where At has just put the origin: the circle of 127
            // becomes 28 high on each side and fits the 32 there are.
            canvas.Scale(1, 0.22f);
            using var flare = Ink.Round(0, 0, 127, SKColors.White, SKColors.White.Faded(0.4f), SKColors.White.Faded(0));
            canvas.DrawCircle(0, 0, 127, flare);
        })),
        new("ray_burst", 512, 512, Rays),
        new("ring", 256, 256, canvas =>
        {
            using (var halo = Ink.Line(SKColors.White.Faded(0.6f), 22, 8)) canvas.DrawCircle(128, 128, 104, halo);
            using var core = Ink.Line(SKColors.White, 7, 1);
            canvas.DrawCircle(128, 128, 104, core);
        }),
        new("spinner", 112, 112, Spinner),
        new("smoke", 128, 128, canvas =>
        {
            foreach (var (x, y, radius) in new[] { (52f, 58f, 40f), (80f, 66f, 36f), (62f, 82f, 34f), (70f, 46f, 30f) })
            {
                using var puff = Ink.Round(x, y, radius, SKColors.White.Faded(0.6f), SKColors.White.Faded(0));
                canvas.DrawCircle(x, y, radius, puff);
            }
        }),
        new("confetti", 32, 20, canvas =>
        {
            using var paper = Ink.Down(0, 20, SKColors.White, Tint.Of("#C8C8C8"));
            canvas.DrawPath(Shapes.Path("M2 4 C10 0 20 6 30 2 L30 16 C20 20 10 13 2 18Z"), paper);
        }),
        new("gradient_down", 16, 128, canvas =>
        {
            using var fade = Ink.Down(0, 128, SKColors.White, SKColors.White.Faded(0));
            canvas.DrawRect(0, 0, 16, 128, fade);
        }),
        new("vignette", 256, 144, canvas =>
        {
            // Squeezes a square of 256 into the height of 144, so the round gradient becomes an
            // oval that fits the sprite. The corners are 181 from the centre, just past the radius
            // of 178, and get the darkest shade.
            canvas.Scale(1, 144 / 256f);
            using var edge = Ink.Round(128, 128, 178, SKColors.Black.Faded(0.45f), SKColors.Black.Faded(0.6f), SKColors.Black.Faded(0.92f));
            canvas.DrawRect(0, 0, 256, 256, edge);
        }),
    ];

    static void LightFrame(SKCanvas canvas)
    {
        var tube = Shapes.Box(24, 24, 112, 112, 18);
        // From wide, blurred and faint to thin, sharp and opaque: the layers add up to a bright
        // core whose light falls off to both sides.
        foreach (var (width, blur, opacity) in new[] { (20f, 11f, 0.6f), (8f, 3f, 0.85f), (3f, 0.5f, 1f) })
        {
            using var light = Ink.Line(SKColors.White.Faded(opacity), width, blur);
            canvas.DrawPath(tube, light);
        }
    }

    /// <summary>A tube of light with a dark edge on both sides, which parts it from any symbol.</summary>
    public static void WinOutline(SKCanvas canvas, SKPath tube)
    {
        // The three lines follow one path at widths 13, 8 and 3, so each leaves 2.5 of the one
        // below in sight on either side; in another order the wide ones would hide the thin. The
        // path needs at least 6.5 plus some blur to the sprite's edge: the frame's box starts at
        // 9.
        using (var edge = Ink.Line(SKColors.Black.Faded(0.75f), 13, 1)) canvas.DrawPath(tube, edge);
        using (var light = Ink.Line(Tint.Of("#D8D8D8"), 8, 0.5f)) canvas.DrawPath(tube, light);
        using var core = Ink.Line(SKColors.White, 3, 0.5f);
        canvas.DrawPath(tube, core);
    }

    static void Rays(SKCanvas canvas)
    {
        const int count = 16;
        var fan = Shapes.Build(path =>
        {
            for (var i = 0; i < count; i++)
            {
                var angle = i * MathF.Tau / count;
                // Each ray has a slot of 22.5 degrees. Even ones fill 60 percent of it, 13.5
                // degrees, and odd ones 34 percent, about 7.7, so gaps remain. An even count keeps
                // wide and narrow alternating all the way round.
                var half = MathF.Tau / count * (i % 2 == 0 ? 0.30f : 0.17f);
                path.MoveTo(256, 256);
                path.LineTo(256 + MathF.Cos(angle - half) * 300, 256 + MathF.Sin(angle - half) * 300);
                path.LineTo(256 + MathF.Cos(angle + half) * 300, 256 + MathF.Sin(angle + half) * 300);
                path.Close();
            }
        });
        // The light is gone at 254, before the rays end at 300, so their straight ends never show.
        using var light = Ink.Round(256, 256, 254, SKColors.White.Faded(0.95f), SKColors.White.Faded(0.5f), SKColors.White.Faded(0.15f), SKColors.White.Faded(0));
        light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2);
        canvas.DrawPath(fan, light);
    }

    static void Spinner(SKCanvas canvas)
    {
        for (var i = 0; i < 12; i++)
        {
            var angle = i * MathF.Tau / 12;
            // The first dot has an opacity of 0.14 and a radius of 5, the last full opacity and
            // about 8.1. Dividing by 11, not 12, is what brings the last one to exactly 1.
            using var dot = Ink.Solid(SKColors.White.Faded(0.14f + 0.86f * i / 11f));
            canvas.DrawCircle(56 + MathF.Cos(angle) * 42, 56 + MathF.Sin(angle) * 42, 5 + i * 0.28f, dot);
        }
    }
}
