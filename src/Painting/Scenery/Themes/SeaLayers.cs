/*
 * Paints life and light under water: fish, kelp, coral, bubbles, and ripples on the ground. All
 * maps words to painters that stand alone and take just a SceneryLine. Most of them loop up to
 * Count, draw place and size from Between or Beside, build an outline and fill it. Coral differs
 * in growing its outline by recursion before giving it thickness.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What grows and swims under water.</summary>
static class SeaLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["shoal"] = Shoal,
        ["kelp"] = Kelp,
        ["coral"] = Coral,
        ["bubbles"] = Bubbles,
        ["ripples"] = Ripples,
    };

    static void Shoal(SceneryLine line)
    {
        for (var i = 0; i < line.Count(20); i++)
        {
            float size = line.Between(0.010f, 0.028f) * line.Height, x = line.Between(0, line.Width), y = line.Between(0.16f, 0.7f) * line.Height;
            // This is the side of the tail, so a fish with 1 looks to the left.
            var heading = i % 2 == 0 ? 1 : -1;
            // The tail starts at 0.7 of the size, within the body, so the two join into one
            // outline.
            var fish = Shapes.Oval(x, y, size, size * 0.42f).With(Shapes.Polygon((x + heading * size * 0.7f, y), (x + heading * size * 1.5f, y - size * 0.45f), (x + heading * size * 1.5f, y + size * 0.45f)));
            line.Fill(fish, Ink.Solid(line.Colour.Faded(0.6f), 1.5f));
        }
    }

    static void Kelp(SceneryLine line)
    {
        for (var i = 0; i < line.Count(14); i++)
        {
            float x = line.Beside(i, 0.17f), high = line.Between(0.3f, 0.75f) * line.Height, sway = line.Between(0, 6);
            var colour = (i % 3) switch { 0 => line.Colour.Lighter(0.2f), 1 => line.Colour, _ => line.Colour.Darker(0.25f) };
            // The swing grows with the height: none at the foot, which stays rooted at x, and at
            // most 24 at the tip.
            float Middle(float up) => x + MathF.Sin(up * 7 + sway) * 24 * up;
            // Half the width, from 20 at the foot to about 4 at the tip, with bulges of up to 7 on
            // the way.
            float Half(float up) => 16 * (1 - up) + 4 + 7 * MathF.Abs(MathF.Sin(up * 22));
            var leaf = Shapes.Build(path =>
            {
                path.MoveTo(x, line.Height + 10);
                // Up the left edge, then down the right one, so the outline closes without
                // crossing. 40f keeps the division from cutting to whole numbers.
                for (var j = 0; j <= 40; j++) path.LineTo(Middle(j / 40f) - Half(j / 40f), line.Height - j / 40f * high);
                for (var j = 40; j >= 0; j--) path.LineTo(Middle(j / 40f) + Half(j / 40f), line.Height - j / 40f * high);
                path.Close();
            });
            line.Fill(leaf.Softened(8), Ink.Across(x - 24, 0, x + 24, 0, colour.Lighter(0.28f), colour, colour.Darker(0.45f)));
        }
    }

    static void Coral(SceneryLine line)
    {
        for (var i = 0; i < line.Count(8); i++)
        {
            float x = line.Beside(i, 0.19f), size = line.Between(0.13f, 0.26f) * line.Height;
            var colour = line.Colours[i % line.Colours.Length];
            // It starts a little below the scene and grows upwards, as y counts down and -PI / 2
            // points up.
            var twigs = Shapes.Build(path => Branch(path, x, line.Height * 1.01f, -MathF.PI / 2, size * 0.42f, 3));
            // Adds one twig, then two shorter ones from its end until left is 0. Starting with 3
            // gives 1 + 2 + 4 + 8 = 15 twigs, and each further level about doubles that.
            void Branch(SKPathBuilder path, float fromX, float fromY, float angle, float length, int left)
            {
                float toX = fromX + MathF.Cos(angle) * length, toY = fromY + MathF.Sin(angle) * length;
                path.MoveTo(fromX, fromY);
                path.LineTo(toX, toY);
                if (left == 0) return;
                // The two twigs bend to opposite sides by different amounts, so the coral is not
                // symmetrical.
                Branch(path, toX, toY, angle - line.Between(0.3f, 0.7f), length * 0.74f, left - 1);
                Branch(path, toX, toY, angle + line.Between(0.3f, 0.7f), length * 0.74f, left - 1);
            }
            var body = Shapes.Tube(twigs, size * 0.12f);
            // Simplify merges the overlapping twigs, so that the glaze follows the outer outline;
            // if it returns null, the unmerged body is used.
            Glaze.Fill(line.Canvas, body.Simplify() ?? body, Finish.Gloss, Ramp.Of(colour), size * 0.07f);
        }
    }

    static void Bubbles(SceneryLine line)
    {
        for (var i = 0; i < line.Count(50); i++)
        {
            float radius = line.Between(4, 24), x = line.Between(0, line.Width), y = line.Between(0, line.Height);
            // Nearly clear in the middle and denser at the rim, which makes it look hollow.
            line.Fill(Shapes.Oval(x, y, radius), Ink.Round(x, y, radius, line.Colour.Faded(0.03f), line.Colour.Faded(0.12f), line.Colour.Faded(0.6f)));
            line.Fill(Shapes.Oval(x - radius * 0.4f, y - radius * 0.45f, radius * 0.22f, radius * 0.16f), Ink.Solid(SKColors.White.Faded(0.8f)));
        }
    }

    // light that waves throw on the ground
    static void Ripples(SceneryLine line)
    {
        for (var i = 0; i < 26; i++)
        {
            // Starting up to a tenth left of the scene lets some ripples run in over the edge.
            float x = line.Between(-0.1f, 1) * line.Width, y = line.Between(0.86f, 0.99f) * line.Height, length = line.Between(0.05f, 0.14f) * line.Width;
            var ripple = Shapes.Build(path =>
            {
                path.MoveTo(x, y);
                // One handle pulls up and the other down, which bends the line into a flat wave.
                path.CubicTo(x + length * 0.3f, y - 14, x + length * 0.6f, y + 12, x + length, y - 3);
            });
            line.Fill(ripple, Ink.Line(line.Colour.Faded(0.35f), line.Between(2, 5), 2));
        }
    }
}
