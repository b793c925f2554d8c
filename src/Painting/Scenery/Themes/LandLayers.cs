/*
 * Draws landforms and plants into a scene. A handler is picked from the table by its word and gets
 * a SceneryLine, which supplies numbers, colours, varying values and the canvas. It turns shares
 * of the width or height into positions, builds paths and fills them from back to front, so the
 * order of the fills decides what covers what. Varying outlines come from line.Between, so a shape
 * that is used twice has to be stored rather than computed again.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Hills, peaks, trees and rocks.</summary>
static class LandLayers
{
    /// <summary>
    /// Keys must match exactly, case included, and indexing with an absent word throws. A new layer
    /// needs an entry here to be found by its word.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["ridge"] = Ridge,
        ["peaks"] = Peaks,
        ["volcano"] = Volcano,
        ["pines"] = Pines,
        ["palms"] = Palms,
        ["ferns"] = Ferns,
        ["rocks"] = Rocks,
    };

    // numbers: height of the row, height of its waves
    static void Ridge(SceneryLine line)
    {
        // Both numbers are shares of the height: 0.8 and 0.05 in a scene 1000 high put the row at
        // 800 with waves of 50.
        float y = line.Number(0, 0.8f) * line.Height, wave = line.Number(1, 0.05f) * line.Height;
        float first = line.Between(0, 6), second = line.Between(0, 6);
        float Top(float x)
        {
            // The width holds 1.3 swings of the long wave and 3.1 of the short one. Their weights
            // add up to 1.05, so the crest stays within 1.05 waves of y.
            var at = x / line.Width * MathF.Tau;
            return y + wave * (MathF.Sin(at * 1.3f + first) * 0.7f + MathF.Sin(at * 3.1f + second) * 0.35f);
        }

        var crest = Shapes.Build(path =>
        {
            path.MoveTo(-10, Top(-10));
            // The last point falls less than 8 short of width + 10 and so still lies past the
            // right edge: a width of 1000 ends at 1008.
            for (var x = 0; x <= line.Width + 10; x += 8) path.LineTo(x, Top(x));
        });
        // The crest stays open because it is stroked on its own below. This closed copy goes on
        // from its last point, around the bottom and 10 outside the scene, so its sides and base
        // are out of view.
        var hill = Shapes.Build(path =>
        {
            path.AddPath(crest);
            path.LineTo(line.Width + 10, line.Height + 10);
            path.LineTo(-10, line.Height + 10);
            path.Close();
        });
        // The lower end is capped at the bottom edge: a row at 0.8 would end its shading at 1.02
        // heights, and the darkest tone would not be reached in view.
        line.Fill(hill, Ink.Down(y - wave, Math.Min(line.Height, y + line.Height * 0.22f), line.Colour.Lighter(0.26f), line.Colour, line.Colour.Darker(0.42f)));
        line.Canvas.Clipped(hill, () =>
        {
            // long soft shadows follow the slope and give the plain a ground
            for (var i = 0; i < 5; i++)
            {
                // With waves of 50 the copies lie 62 to 310 below the crest, 62 apart. The clip
                // holds back whatever the sideways shift or the pen's width would carry into the
                // sky.
                using var fold = Ink.Line(line.Colour.Darker(0.4f).Faded(0.16f), wave * 0.35f + 8, 14);
                line.Canvas.DrawPath(crest.Moved(line.Between(-60, 60), (i + 1) * (wave * 0.8f + 22)), fold);
            }
        });
        // Stroked after the clip has ended, so the light edge keeps its full width on both sides
        // of the crest.
        line.Fill(crest, Ink.Line(line.Colour.Lighter(0.5f).Faded(0.32f), 3.5f));
    }

    // numbers: height of their feet, height of the highest; colours: rock, and snow if there is any
    static void Peaks(SceneryLine line)
    {
        float foot = line.Number(0, 0.8f) * line.Height, high = line.Number(1, 0.3f) * line.Height;
        // Pairs of place and share of the height. The shares fall from the sides towards the
        // middle, which leaves a valley there, and the lowest peak comes last, in front of the
        // others.
        foreach (var (at, share) in new[] { (0.30f, 0.52f), (0.68f, 0.56f), (0.18f, 0.74f), (0.84f, 0.8f), (0.05f, 1f), (0.97f, 0.94f), (0.5f, 0.4f) })
        {
            var size = high * share * line.Between(0.92f, 1.08f);
            Peak(line, at * line.Width, foot, size, size * line.Between(0.78f, 0.95f));
        }
    }

    /// <summary>
    /// Fills the whole mountain in light tones, then lays a darker right side over it, bounded by a
    /// wandering spine from the tip to the base. Snow, if there is any, is cut to the same two
    /// shapes.
    /// </summary>
    static void Peak(SceneryLine line, float x, float foot, float high, float half)
    {
        const int steps = 9;
        var top = foot - high;
        // Gives the eight points between tip and base, at 1/9 to 8/9 of the way down; the polygons
        // add both ends themselves. ToList fixes the varied values: a lazy sequence would draw new
        // ones for each polygon, and the edges of whole and shade would part.
        List<(float, float)> Flank(int side, float jag) => Enumerable.Range(1, steps - 1).Select(i =>
        {
            var down = i / (float)steps;
            return (x + side * half * down + line.Between(-jag, jag), top + high * down + line.Between(-jag, jag) * 0.5f);
        }).ToList();

        var left = Flank(-1, half * 0.035f);
        var right = Flank(1, half * 0.035f);
        var drift = 0f;
        // The drift adds up from point to point, so this too must run just once. Nine steps of at
        // most 0.11 carry the spine no further than 0.99 of the half width, which keeps its foot
        // left of the right corner.
        var spine = Enumerable.Range(1, steps).Select(i => (x + (drift += line.Between(-0.05f, 0.11f) * half), top + high * (i + line.Between(-0.3f, 0.3f)) / steps)).ToList();
        // The points run down the right flank, along a base 40 below the foot, and back up the
        // left one, hence the reversal. Unreversed, the outline would cross itself.
        var whole = Shapes.Polygon([(x, top), .. right, (x + half, foot + 40), (x - half, foot + 40), .. Enumerable.Reverse(left)]);
        var shade = Shapes.Polygon([(x, top), .. right, (x + half, foot + 40), (spine[^1].Item1, foot + 40), .. Enumerable.Reverse(spine)]);
        line.Fill(whole, Ink.Down(top, foot, line.Colour.Lighter(0.34f), line.Colour.Lighter(0.08f)));
        line.Fill(shade, Ink.Down(top, foot, line.Colour.Darker(0.22f), line.Colour.Darker(0.06f)));
        // Snow needs a second colour; without this return, Colours[1] below would be out of range.
        if (line.Colours.Length < 2) return;

        var cap = new List<(float, float)> { (x - half, top - 5), (x + half, top - 5) };
        // beside upright reels only a strip of such a high peak shows, and in it a single wide tooth of snow would look like a kite
        var fineness = line.IsUpright ? 3 : 1;
        // Runs from right to left, as the cap began with its upper right corner. Even steps hang
        // down as teeth to 0.30 to 0.40 of the height, odd ones stay at 0.22. Upright, 25 points
        // instead of 9 make narrower teeth of a third of that extra depth.
        for (var i = 8 * fineness; i >= 0; i--)
            cap.Add((x + half * (i / (8f * fineness) - 0.5f), top + high * (0.22f + (i % 2 == 0 ? line.Between(0.08f, 0.18f) / fineness : 0))));
        var snow = Shapes.Polygon([.. cap]);
        // The cap is wider than the tip, so cutting it with the mountain gives the snow the very
        // same jagged flanks.
        line.Fill(whole.Within(snow), Ink.Solid(line.Colours[1]));
        line.Fill(shade.Within(snow), Ink.Solid(Tint.Mix(line.Colours[1], line.Colour, 0.42f)));
    }

    // numbers: x, height of its foot, height
    static void Volcano(SceneryLine line)
    {
        float x = line.Number(0, 0.8f) * line.Width, foot = line.Number(1, 0.84f) * line.Height, high = line.Number(2, 0.5f) * line.Height;
        var top = foot - high;
        var mouth = high * 0.13f;
        // The glow lies under smoke and cone, which are painted over it.
        line.ShineAll(Ink.Round(x, top, high * 0.9f, Tint.Of("#FFB03A").Faded(0.8f), Tint.Of("#FF5A1A").Faded(0.3f), Tint.Of("#FF5A1A").Faded(0)));
        for (var i = 0; i < 16; i++)
        {
            // Rise goes from 0 at the mouth to 1 at the last puff. With a height of 500 the mouth
            // is 65, and the puffs grow from 52 to 162 while they drift right by 170 and up by
            // 250.
            var rise = i / 15f;
            var radius = mouth * (0.8f + rise * 1.7f);
            float puffX = x + rise * high * 0.34f + line.Between(-1, 1) * mouth, puffY = top - mouth * 0.3f - rise * high * 0.5f;
            // Starts a quarter of the way from fire to smoke and is all smoke from the seventh
            // puff on, where 0.4 * 2 + 0.25 passes 1; Math.Min holds it there.
            var smoke = Tint.Mix(Tint.Of("#FF9A4A"), line.Second(colour => colour.Lighter(0.2f)), Math.Min(1, rise * 2 + 0.25f));
            var puff = Ink.Round(puffX - radius * 0.4f, puffY - radius * 0.4f, radius * 1.5f, smoke.Lighter(0.35f).Faded(0.9f - rise * 0.5f), smoke.Darker(0.3f).Faded(0.8f - rise * 0.5f));
            puff.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius * 0.14f);
            line.Fill(Shapes.Oval(puffX, puffY, radius), puff);
        }
        // Comes after the smoke, so that the rim hides the lower parts of the first puffs.
        var cone = Shapes.Build(path =>
        {
            path.MoveTo(x - mouth, top);
            path.QuadTo(x, top + mouth * 0.5f, x + mouth, top);
            path.QuadTo(x + high * 0.28f, foot - high * 0.3f, x + high * 0.95f, foot + 30);
            path.LineTo(x - high * 0.95f, foot + 30);
            path.QuadTo(x - high * 0.28f, foot - high * 0.3f, x - mouth, top);
            path.Close();
        });
        line.Fill(cone, Ink.Across(x - high * 0.7f, 0, x + high * 0.7f, 0, line.Colour.Lighter(0.25f), line.Colour, line.Colour.Darker(0.5f)));
        line.Canvas.Clipped(cone, () =>
        {
            // Lean sets the start within the mouth and the spread down the slope, length the share
            // of the height a stream covers. The clip cuts off what would leave the cone.
            foreach (var (lean, length) in new[] { (-0.34f, 0.7f), (0.05f, 0.95f), (0.4f, 0.6f), (-0.08f, 0.4f) })
            {
                var stream = Shapes.Build(path =>
                {
                    path.MoveTo(x + lean * mouth, top);
                    path.CubicTo(x + lean * high * 0.3f, top + high * 0.3f * length, x + lean * high * 0.2f, top + high * 0.5f * length, x + lean * high * 0.9f, top + high * length);
                });
                // The wide red stroke goes first; the yellow one, about a third as wide, then
                // leaves it as a glowing border.
                line.Fill(stream, Ink.Line(Tint.Of("#FF4A0A").Faded(0.6f), mouth * 0.5f, mouth * 0.2f));
                line.Fill(stream, Ink.Line(Tint.Of("#FFC83A"), mouth * 0.17f));
            }
        });
    }

    static void Pines(SceneryLine line)
    {
        for (var i = 0; i < line.Count(24); i++)
        {
            float x = line.Beside(i, 0.26f), high = line.Between(0.13f, 0.30f) * line.Height, foot = line.Between(0.94f, 1.04f) * line.Height;
            var tree = Shapes.Box(x - high * 0.02f, foot - high * 0.2f, high * 0.04f, high * 0.25f);
            // Tiers widen downwards from 0.07 to 0.21 of the height. Each is 0.27 high but starts
            // only 0.155 below the last, so they overlap, and the lowest reaches over the top of
            // the trunk.
            for (var tier = 0; tier < 5; tier++)
            {
                var half = high * (0.07f + tier * 0.035f);
                var top = foot - high + tier * high * 0.155f;
                tree = tree.With(Shapes.Polygon((x, top), (x + half, top + high * 0.27f), (x + half * 0.3f, top + high * 0.235f), (x - half * 0.3f, top + high * 0.235f), (x - half, top + high * 0.27f)));
            }
            // Trunk and tiers were joined first, so one gradient runs across the whole tree and no
            // seams show between them.
            line.Fill(tree, Ink.Across(x - high * 0.2f, foot - high, x + high * 0.2f, foot, line.Colour.Lighter(0.28f), line.Colour, line.Colour.Darker(0.5f)));
        }
    }

    static void Palms(SceneryLine line)
    {
        for (var i = 0; i < line.Count(6); i++)
        {
            float x = line.Beside(i, 0.2f), high = line.Between(0.30f, 0.54f) * line.Height, foot = line.Height * 1.04f, lean = line.Between(-0.18f, 0.18f) * high;
            float topX = x + lean, topY = foot - high;
            var palm = Shapes.Tube(Shapes.Build(path =>
            {
                path.MoveTo(x, foot);
                path.QuadTo(x, foot - high * 0.6f, topX, topY);
            }), high * 0.05f);
            for (var j = 0; j < 10; j++)
            {
                // Fans the ten fronds from just above the right to just above the left, over the
                // top: y grows downwards, so negative angles point up.
                var angle = -MathF.PI * (0.01f + j * 0.109f);
                var length = high * line.Between(0.36f, 0.46f);
                // The added 0.36 lets the tips sag. A frond to the side ends about 0.34 of its
                // length below the crown, one near the middle about 0.18 above it.
                float endX = topX + MathF.Cos(angle) * length, endY = topY + MathF.Sin(angle) * length * 0.55f + length * 0.36f;
                float middleX = (topX + endX) / 2, middleY = topY + MathF.Sin(angle) * length * 0.85f;
                palm = palm.With(Shapes.Build(path =>
                {
                    path.MoveTo(topX, topY);
                    path.QuadTo(middleX, middleY - length * 0.10f, endX, endY);
                    path.QuadTo(middleX, middleY + length * 0.14f, topX, topY + high * 0.03f);
                    path.Close();
                }));
            }
            line.Fill(palm, Ink.Down(foot - high * 1.2f, foot, line.Colour.Lighter(0.16f), line.Colour.Darker(0.3f)));
        }
    }

    static void Ferns(SceneryLine line)
    {
        for (var i = 0; i < line.Count(14); i++)
        {
            float x = line.Beside(i, 0.24f), size = line.Between(0.10f, 0.22f) * line.Height, foot = line.Height * 1.01f;
            for (var j = 0; j < 8; j++)
            {
                // Runs from -1 to 1 over the eight leaves. Outer tips end 0.4 sizes above the foot
                // and inner ones about 1.13; as all bend at 1.12, the outer leaves rise first and
                // then droop.
                var side = (j - 3.5f) / 3.5f;
                float endX = x + side * size * 1.05f, endY = foot - size * (1.15f - side * side * 0.75f);
                float bendX = x + side * size * 0.3f, bendY = foot - size * 1.12f;
                var leaf = Shapes.Build(path =>
                {
                    path.MoveTo(x, foot);
                    path.QuadTo(bendX - size * 0.04f, bendY, endX, endY);
                    path.QuadTo(bendX + size * 0.10f, bendY + size * 0.24f, x + size * 0.05f, foot);
                    path.Close();
                });
                var tone = j % 2 == 0 ? line.Colour : line.Colour.Darker(0.2f);
                line.Fill(leaf, Ink.Down(foot - size, foot, tone.Lighter(0.28f), tone.Darker(0.45f)));
            }
        }
    }

    static void Rocks(SceneryLine line)
    {
        for (var i = 0; i < line.Count(6); i++)
        {
            float x = line.Beside(i, 0.16f), size = line.Between(0.06f, 0.15f) * line.Height, foot = line.Height * line.Between(0.95f, 1.03f);
            var corners = Enumerable.Range(0, 9).Select(j =>
            {
                // Going round in steps of 40 degrees keeps the outline from crossing itself,
                // however the radius varies. The factors 1.35 and 0.8 below flatten the rock.
                var angle = j * MathF.Tau / 9;
                var radius = size * line.Between(0.78f, 1.1f);
                return (x + MathF.Cos(angle) * radius * 1.35f, foot + MathF.Sin(angle) * radius * 0.8f);
            }).ToArray();
            Glaze.Fill(line.Canvas, Shapes.Polygon(corners).Softened(size * 0.2f), Finish.Matte, Ramp.Of(line.Colour), size * 0.4f);
        }
    }
}
