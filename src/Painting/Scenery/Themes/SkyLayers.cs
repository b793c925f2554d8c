/*
 * Paints the sky and what is in it, from a plain gradient to sun, clouds, beams of light and
 * flying animals. All maps words to painters that depend on nothing but the SceneryLine. Sun and
 * Moon get their place from Disc, while Bats and Birds hand a wing outline to Flock, which spreads
 * copies without overlap. Glows are laid down with Shine or ShineAll before the bodies they
 * surround.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What hangs above the land: colours of the day, sun, stars, clouds, light.</summary>
static class SkyLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["sky"] = line => line.FillAll(Ink.Down(0, line.Height, line.Colours)),
        ["sun"] = Sun,
        ["moon"] = Moon,
        ["stars"] = Stars,
        ["clouds"] = Clouds,
        ["rays"] = Rays,
        ["shafts"] = Shafts,
        ["bokeh"] = Bokeh,
        ["mist"] = Mist,
        ["bats"] = Bats,
        ["birds"] = Birds,
    };

    // numbers: x, y, radius
    static void Sun(SceneryLine line)
    {
        var (x, y, radius) = Disc(line, 0.5f, 0.4f, 0.1f);
        // The halo reaches 4.5 times the radius and comes before the disc, which stays clear on
        // top of it.
        line.ShineAll(Ink.Round(x, y, radius * 4.5f, line.Colour.Faded(0.75f), line.Colour.Faded(0.25f), line.Colour.Faded(0)));
        line.Fill(Shapes.Oval(x, y, radius), Ink.Round(x, y, radius, SKColors.White, SKColors.White, line.Colour.Lighter(0.4f)));
    }

    static void Moon(SceneryLine line)
    {
        var (x, y, radius) = Disc(line, 0.8f, 0.2f, 0.08f);
        line.ShineAll(Ink.Round(x, y, radius * 5, line.Colour.Faded(0.5f), line.Colour.Faded(0.12f), line.Colour.Faded(0)));
        // The gradient's middle sits up and to the left, so the far side darkens. 1.7 radii are
        // enough, since the farthest point of the rim is about 1.57 away.
        line.Fill(Shapes.Oval(x, y, radius), Ink.Round(x - radius * 0.4f, y - radius * 0.4f, radius * 1.7f, line.Colour.Lighter(0.8f), line.Colour, line.Colour.Darker(0.25f)));
        // Places and sizes are shares of the radius, so the spots grow with the moon and stay
        // within its rim.
        foreach (var (dx, dy, size) in new[] { (-0.35f, -0.1f, 0.2f), (0.3f, 0.3f, 0.26f), (0.25f, -0.4f, 0.13f), (-0.2f, 0.48f, 0.12f) })
            line.Fill(Shapes.Oval(x + dx * radius, y + dy * radius, size * radius), Ink.Solid(line.Colour.Darker(0.18f).Faded(0.5f), radius * 0.03f));
    }

    /// <summary>In a narrow scene it stays whole beside the reels: all that a large one showed there was a pale wall. Upright ones have it behind them.</summary>
    static (float X, float Y, float Radius) Disc(SceneryLine line, float x, float y, float radius)
    {
        (x, y, radius) = (line.Number(0, x), line.Number(1, y) * line.Height, line.Number(2, radius) * line.Height);
        // y and radius are already in the scene's measure here, but x is still a share. Upright
        // scenes take it across the full width; others let Across and SizedDisc fit place and
        // size.
        return line.IsUpright ? (x * line.Width, y, radius) : (line.Across(x), y, line.SizedDisc(radius));
    }

    static void Stars(SceneryLine line)
    {
        for (var i = 0; i < line.Count(80); i++)
        {
            // Stars keep to the upper 55 hundredths of the scene.
            float x = line.Between(0, line.Width), y = line.Between(0, line.Height * 0.55f), size = line.Between(0.8f, 3);
            var colour = line.Colour.Faded(line.Between(0.3f, 0.95f));
            // Every fifth star is blurred, and every ninth gets four thin rays.
            line.Fill(Shapes.Oval(x, y, size), Ink.Solid(colour, i % 5 == 0 ? 1.5f : 0));
            if (i % 9 == 0) line.Fill(Shapes.Star(x, y, size * 5, size * 0.5f, 4, 0), Ink.Solid(colour));
        }
    }

    // numbers: height of the row, size
    static void Clouds(SceneryLine line)
    {
        var size = line.Number(1, 0.1f) * line.Height;
        for (var i = 0; i < 9; i++)
        {
            // Nine clouds over eight gaps put the first and last around the scene's edges, so the
            // row has no visible end.
            var x = (i + line.Between(-0.3f, 0.3f)) / 8 * line.Width;
            var y = line.Number(0, 0.25f) * line.Height + line.Between(-0.6f, 0.6f) * size;
            var scale = size * line.Between(0.6f, 1.2f);
            // This flat oval is the base that ties the puffs together.
            var puffs = Shapes.Oval(x, y, scale * 1.9f, scale * 0.34f);
            for (var j = 0; j < 7; j++)
            {
                var along = (j - 3) / 3f;
                // The middle puff has about 0.62 of the scale and the outer ones 0.26, which makes
                // a heap that falls off at both sides.
                var radius = scale * (0.62f - 0.36f * Math.Abs(along)) * line.Between(0.8f, 1.15f);
                // All puffs become one path that is filled once. Filled one by one, the half clear
                // paint would show where they overlap.
                puffs = puffs.With(Shapes.Oval(x + along * scale * 1.35f, y - radius * 0.55f, radius));
            }
            var paint = Ink.Down(y - scale, y + scale * 0.5f, line.Colour.Lighter(0.5f).Faded(0.9f), line.Colour.Faded(0.6f), line.Colour.Faded(0.06f));
            // The blur follows the cloud's size, so small ones keep their shape.
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, scale * 0.045f);
            line.Fill(puffs, paint);
        }
    }

    static void Rays(SceneryLine line)
    {
        float x = line.Number(0, 0.5f) * line.Width, y = line.Number(1, 0.5f) * line.Height;
        const int count = 22;
        // Each of the 22 wedges fills half of its 16.4 degrees, so rays and gaps are equally wide.
        var fan = Shapes.Build(path =>
        {
            for (var i = 0; i < count; i++)
            {
                var angle = i * MathF.Tau / count;
                path.MoveTo(x, y);
                path.LineTo(x + MathF.Cos(angle) * line.Width * 1.2f, y + MathF.Sin(angle) * line.Width * 1.2f);
                path.LineTo(x + MathF.Cos(angle + MathF.PI / count) * line.Width * 1.2f, y + MathF.Sin(angle + MathF.PI / count) * line.Width * 1.2f);
                path.Close();
            }
        });
        // The light is gone at 0.66 of the width, well before the wedges end at 1.2, so their ends
        // are not seen.
        line.Shine(fan, Ink.Round(x, y, line.Width * 0.66f, line.Colour.Faded(0.45f), line.Colour.Faded(0.18f), line.Colour.Faded(0)));
        line.ShineAll(Ink.Round(x, y, line.Width * 0.45f, line.Colour.Faded(0.5f), line.Colour.Faded(0)));
    }

    static void Shafts(SceneryLine line)
    {
        for (var i = 0; i < 10; i++)
        {
            float x = line.Between(-0.1f, 1) * line.Width, breadth = line.Between(0.025f, 0.10f) * line.Width, lean = 0.15f * line.Width;
            // A shaft widens from 0.6 to 2.2 times breadth on its way down and leans to the right
            // by 0.15 of the width.
            var shaft = Shapes.Polygon((x, -10), (x + breadth * 0.6f, -10), (x + breadth * 2.2f + lean, line.Height), (x + lean, line.Height));
            // It fades out at 0.92 of the height, before the shape ends.
            var paint = Ink.Down(0, line.Height * 0.92f, line.Colour.Faded(line.Between(0.16f, 0.38f)), line.Colour.Faded(0));
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12);
            line.Shine(shaft, paint);
        }
    }

    static void Bokeh(SceneryLine line)
    {
        for (var i = 0; i < line.Count(40); i++)
        {
            var radius = line.Between(0.004f, 0.034f) * line.Height;
            float x = line.Between(0, line.Width), y = line.Between(0, line.Height), strength = line.Between(0.08f, 0.34f);
            // The rim is a little stronger than the middle, as in a light out of focus.
            line.Shine(Shapes.Oval(x, y, radius), Ink.Round(x, y, radius, line.Colour.Faded(strength * 0.7f), line.Colour.Faded(strength * 0.8f), line.Colour.Faded(strength)));
        }
    }

    // numbers: height of its middle, thickness
    static void Mist(SceneryLine line)
    {
        float y = line.Number(0, 0.8f) * line.Height, thick = line.Number(1, 0.1f) * line.Height;
        // The whole scene is filled, but the paint is clear at both ends of the gradient, so just
        // a band around y shows.
        line.FillAll(Ink.Down(y - thick, y + thick, line.Colour.Faded(0), line.Colour.Faded(0.55f), line.Colour.Faded(0)));
    }

    static void Bats(SceneryLine line)
    {
        // The half left of 0 is written out, and Mirrored(0) supplies the other side. Flock turns
        // about 0, 0, so the outline must stay around that point.
        var wing = Shapes.Path("M0 0 C-4 -6 -8 -6 -10 -4 C-9 -1 -8 1 -7 2 C-5 0 -2 1 0 3.5Z");
        Flock(line, 10, wing.Mirrored(0), tilt: 0, line.Colour, lowest: 0.55f, smallest: 0.012f, largest: 0.035f);
    }

    static void Birds(SceneryLine line)
    {
        // Spans 20 units like the bats, so sizes mean the same in Flock. The thickness belongs to
        // the outline and scales with it.
        var wings = Shapes.Tube("M-10 -3 C-6 -7 -2 -5 0 0 C2 -5 6 -7 10 -3", 1.8f);
        Flock(line, 8, wings, tilt: 14, line.Colour.Faded(0.8f), lowest: 0.34f, smallest: 0.010f, largest: 0.022f);
    }

    /// <summary>Each is seen whole: half of one is only a hook, and two in one place are a tangle.</summary>
    static void Flock(SceneryLine line, int usual, SKPath wings, float tilt, SKColor colour, float lowest, float smallest, float largest)
    {
        // clear of the bar at the screen's top, which takes less of a tall one
        var highest = line.IsUpright ? 0.06f : 0.11f;
        // Bounds of those already painted, against which each new one is tested.
        var taken = new List<SKRect>();
        // Count gives the number of tries: one that finds no place is left out and not tried
        // again, so fewer may appear.
        for (var i = 0; i < line.Count(usual); i++)
        {
            // Dividing by 6 turns the share into a scale for outlines 20 units wide: in a scene
            // 1080 high, 0.024 gives 4.32, about 86 across.
            float x = line.Beside(i, 0.2f), y = line.Between(highest, lowest) * line.Height, size = line.Between(smallest, largest) * line.Height / 6;
            // Scaling and turning come before the move, while the outline still lies around 0, 0;
            // afterwards they would shift its place too.
            var one = wings.Scaled(size, size).Turned(line.Between(-tilt, tilt), 0, 0);
            // InSky gets a little more than half the width as room. Subtracting MidX centres the
            // bounds on its answer, as a turned outline need not lie evenly around 0.
            one = one.Moved(line.InSky(x, one.Bounds.Width * 0.6f) - one.Bounds.MidX, y);
            // Must be asked after the move, as it needs the final bounds. Those skipped are not
            // added to taken and so keep no room from later ones.
            if (line.IsBehindReels(one.Bounds.Bottom) || taken.Exists(one.Bounds.IntersectsWith)) continue;
            taken.Add(one.Bounds);
            line.Fill(one, Ink.Solid(colour));
        }
    }
}
