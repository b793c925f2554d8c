/*
 * Paints landscapes, one layer for each name in All. Most methods scatter many small shapes with
 * varied sizes, stepping the foot down or following a fixed order so that later shapes stand in
 * front of earlier ones. Cave works the other way round, cutting an opening out of rock that
 * covers the whole scene. The methods share no state beyond the SceneryLine each is given.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Woods, meadows, open water and caves.</summary>
static class WildLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["trees"] = Trees,
        ["trunks"] = Trunks,
        ["leaves"] = Leaves,
        ["grass"] = Grass,
        ["flowers"] = Flowers,
        ["mesas"] = Mesas,
        ["water"] = Water,
        ["cave"] = Cave,
        ["crystals"] = Crystals,
    };

    // numbers: how many, foot, height; the colours take turns
    static void Trees(SceneryLine line)
    {
        for (var i = 0; i < line.Count(8); i++)
        {
            // Each tree stands 4 lower than the one before and so passes for a nearer one.
            float x = line.Beside(i, 0.2f), foot = line.Y(1, 0.9f) + i * 4, high = line.Y(2, 0.4f) * line.Between(0.7f, 1);
            line.Lit(Polygon((x - high * 0.05f, foot), (x - high * 0.02f, foot - high * 0.6f), (x + high * 0.02f, foot - high * 0.6f), (x + high * 0.05f, foot)), Tint.Mix(line.Colour, Tint.Of("#3A2010"), 0.8f));
            for (var j = 0; j < 16; j++)
            {
                var down = j / 15f;
                // The tufts go down from 0.88 to 0.46 of the height as their spread grows from
                // 0.06 to 0.26. For a tree 400 high that is 24 to either side at the top and 104
                // at the bottom.
                var tuft = Oval(x + line.Between(-1, 1) * high * (0.06f + 0.2f * MathF.Sqrt(down)), foot - high * (0.88f - down * 0.42f), high * line.Between(0.09f, 0.14f));
                // Halving i as a whole number gives two trees in succession the same colour. Lower
                // tufts are darker, as if shaded by the crown.
                line.Lit(tuft, line.InTurn(i / 2).Darker(down * 0.3f));
            }
        }
    }

    static void Trunks(SceneryLine line)
    {
        for (var i = 0; i < line.Count(10); i++)
        {
            float x = line.Beside(i, 0.3f), half = line.Between(14, 42), lean = line.Between(-50, 50), fork = line.Between(0.2f, 0.5f) * line.Height;
            // Straight down to 85% of the height, then twice as wide at the ground for the roots.
            var trunk = Polygon((x + lean - half * 0.7f, -10), (x + lean + half * 0.7f, -10), (x + half, line.Height * 0.85f), (x + half * 2, line.Height), (x - half * 2, line.Height), (x - half, line.Height * 0.85f));
            // The bough uses the trunk's own lean, so it goes off to the same side: with a lean of
            // 40 it leaves at x + 20 and passes the top at x + 200.
            var bough = Polygon((x + lean / 2, fork), (x + lean * 5, -10), (x + lean * 5 + half * 0.5f, -10), (x + lean / 2, fork + half * 2.5f));
            line.Fill(trunk.With(bough), Ink.Across(x - half * 2, 0, x + half * 2, 0, line.Colour.Lighter(0.16f), line.Colour, line.Colour.Darker(0.4f)));
        }
    }

    // they hang in from the top and the upper sides; the colours take turns
    static void Leaves(SceneryLine line)
    {
        for (var i = 0; i < line.Count(120); i++)
        {
            var x = line.Between(0, line.Width);
            // The sixth power keeps the middle clear and brings leaves down only near the sides:
            // the limit is 0.08 of the height in the centre, still about 0.087 halfway out, and
            // 0.5 at the edges.
            var y = line.Between(0, 0.08f + 0.42f * MathF.Pow(Math.Abs(x / line.Width * 2 - 1), 6)) * line.Height;
            var (size, turn) = (line.Between(0.7f, 1.5f), line.Between(20, 160));
            // Turned about the origin, where the stem is, and only then moved. Blade and vein
            // share one size and turn, drawn beforehand, or they would not match.
            SKPath Hung(string outline) => Path(outline).Scaled(size, size).Turned(turn, 0, 0).Moved(x, y);
            line.Lit(Hung("M0 0 C24 -34 70 -28 100 0 C70 28 24 34 0 0Z"), line.InTurn(i).Darker(line.Between(0, 0.35f)));
            line.Fill(Hung("M0 0 L88 0"), Ink.Line(line.Colour.Darker(0.5f).Faded(0.5f), 2));
        }
    }

    // numbers: foot, height
    static void Grass(SceneryLine line)
    {
        for (var i = 0; i < 420; i++)
        {
            // The foot sinks by almost 70 over the 420 blades, so later ones grow in front.
            float x = line.Between(0, line.Width), foot = line.Y(0, 0.95f) + i / 6f, high = line.Y(1, 0.1f) * line.Between(0.5f, 1);
            line.Fill(Polygon((x - 6, foot), (x + line.Between(-0.4f, 0.4f) * high, foot - high), (x + 6, foot)), Ink.Down(foot - high, foot, line.InTurn(i).Lighter(0.3f), line.InTurn(i).Darker(0.3f)));
        }
    }

    // numbers: how many, where they begin; the colours take turns
    static void Flowers(SceneryLine line)
    {
        for (var i = 0; i < line.Count(50); i++)
        {
            // The cast avoids whole-number division, which would make this 0 for every flower. It
            // runs from 0 to just under 1 and sets both place and size, from 10 to nearly 30.
            var near = i / (float)line.Count(50);
            float x = line.Beside(i, 0.24f), y = float.Lerp(line.Y(1, 0.74f), line.Height, near), size = 10 + near * 20;
            line.Fill(Box(x - 2, y, 4, size * 3), Ink.Solid(Tint.Of("#2A6A22")));
            // Turning by 17 for each flower keeps neighbours from looking alike.
            line.Lit(Star(x, y, size * 1.3f, size * 0.45f, 6, i * 17).Softened(size), line.InTurn(i / 2));
            line.Fill(Oval(x, y, size * 0.3f), Ink.Solid(Tint.Of("#FFD83A")));
        }
    }

    // numbers: foot, height
    static void Mesas(SceneryLine line)
    {
        // From the inner ones to the outer, which are taller and stand in front. The factor below
        // is 0.64 at 0.3 and 0.976 at 0.02, before the random part.
        foreach (var at in new[] { 0.3f, 0.66f, 0.16f, 0.84f, 0.02f, 0.97f })
        {
            float x = at * line.Width, foot = line.Y(0, 0.8f), high = line.Y(1, 0.36f) * (0.4f + Math.Abs(at - 0.5f) * 1.2f) * line.Between(0.8f, 1), half = line.Between(50, 110);
            var mesa = Polygon((x - half * 2.4f, foot + 40), (x - half * 1.15f, foot - high * 0.4f), (x - half, foot - high), (x + half * 0.9f, foot - high), (x + half * 1.1f, foot - high * 0.45f), (x + half * 2.4f, foot + 40)).Softened(10);
            line.Fill(mesa, Ink.Across(x - half, 0, x + half * 1.4f, 0, line.Colour.Lighter(0.2f), line.Colour, line.Colour.Darker(0.4f)));
            line.Fill(Patterns.On(mesa, Pattern.Bands, 46), Ink.Solid(line.Colour.Darker(0.5f).Faded(0.14f)));
        }
    }

    // number: horizon; colours: water, its glitter
    static void Water(SceneryLine line)
    {
        var (horizon, glitter) = (line.Y(0, 0.66f), line.Second(colour => colour.Lighter(0.7f)));
        line.Fill(Box(0, horizon, line.Width, line.Height), Ink.Down(horizon, line.Height, Tint.Mix(line.Colour, glitter, 0.45f), line.Colour, line.Colour.Darker(0.4f)));
        for (var i = 0; i < 260; i++)
        {
            // The power crowds the waves towards the horizon: a draw of 0.5 becomes about 0.29.
            // Those far off are also shorter and thinner.
            var near = MathF.Pow(line.Between(0, 1), 1.8f);
            var wave = Oval(line.Between(0, line.Width), float.Lerp(horizon + 3, line.Height, near), 14 + near * line.Between(30, 90), 1 + near * 3.5f);
            line.Fill(wave, Ink.Solid(i % 3 == 0 ? line.Colour.Darker(0.4f).Faded(0.4f) : glitter.Faded(0.42f)));
        }
    }

    // number: how far the opening reaches, 1 being the edges
    static void Cave(SceneryLine line)
    {
        const int corners = 64;
        var opening = Polygon([.. Enumerable.Range(0, corners).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            // In the upper part, where the sine is negative, every second corner is drawn inwards
            // by up to 0.26, which makes teeth of rock hang from the roof.
            var reach = line.Number(0, 1) * (line.Between(0.95f, 1.05f) - (sin < -0.3f && i % 2 == 0 ? line.Between(0.05f, 0.26f) : 0));
            // Averaging with the plain number halves the unevenness sideways. At a number of 1 the
            // opening spans about the whole width and goes from the top to 1.12 of the height, so
            // no rock closes it below.
            return (line.Width * (0.5f + cos * 0.5f * (reach + line.Number(0, 1)) / 2), line.Height * (0.56f + sin * 0.56f * reach));
        })]).Softened(8);
        // The rock extends 60 beyond the scene on all sides, which keeps its outer rim out of
        // view.
        var rock = Box(-60, -60, line.Width + 120, line.Height + 120).Without(opening);
        line.Fill(rock, Ink.Solid(SKColors.Black.Faded(0.6f), 26));
        Glaze.Fill(line.Canvas, rock, Finish.Matte, Ramp.Of(line.Colour), 30);
    }

    // numbers: how many, foot; the colours take turns
    static void Crystals(SceneryLine line)
    {
        for (var i = 0; i < line.Count(6); i++)
        {
            float x = line.Beside(i, 0.16f), foot = line.Y(1, 0.88f) + i * 8;
            line.Glow(x, foot - 70, 220, line.InTurn(i / 2).Faded(0.5f));
            // The two steep outer crystals come first, and the more upright ones stand before
            // them.
            foreach (var turn in new[] { -38, 34, -14, 10 })
            {
                // One height for both shapes below, so that the dark face fits the crystal it lies
                // on.
                var high = line.Between(90, 220);
                // Corners are given with the foot at the origin, so the turn swings the crystal
                // about its foot.
                SKPath Grown(params (float, float)[] corners) => Polygon(corners).Turned(turn, 0, 0).Moved(x, foot);
                line.Lit(Grown((-14, 0), (-24, -high * 0.8f), (0, -high), (24, -high * 0.8f), (14, 0)), line.InTurn(i / 2).Lighter(0.2f));
                line.Lit(Grown((2, 0), (0, -high), (24, -high * 0.8f), (14, 0)), line.InTurn(i / 2).Darker(0.25f));
            }
        }
    }
}
