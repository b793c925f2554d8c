/*
 * Draws three backdrops for outings, reached through a table from word to handler. The flower
 * field gets its depth from one projection that its beds and blossoms share. The counter and the
 * glass hall are stacked from boxes, where later pieces cover the ends and edges of earlier ones.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Fields of flowers, a diner's counter, and the glass hall of a pier.</summary>
static class OutingLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["flowerbeds"] = FlowerBeds,
        ["dinercounter"] = DinerCounter,
        ["glasshall"] = GlassHall,
    };

    // number: horizon; the colours take turns, running into the distance
    static void FlowerBeds(SceneryLine line)
    {
        // The local At maps a bed and a nearness from 0 to 1 to the scene. At the horizon the 26
        // beds just fill the width; at the front they are 3.2 times as wide, so the outer ones run
        // out at the sides.
        const int beds = 26, blossomsInBed = 150;
        var horizon = line.Y(0, 0.6f);
        (float X, float Y) At(float bed, float near) =>
            (line.Width / 2 + (bed - beds / 2f) * line.Width / beds * (1 + 2.2f * near), float.Lerp(horizon, line.Height, near));

        line.Fill(Box(0, horizon, line.Width, line.Height), Ink.Down(horizon, line.Height, Tint.Of("#5AB83A"), Tint.Of("#1E7A28")));
        for (var bed = 0; bed < beds; bed++)
        {
            var colour = line.InTurn(bed);
            // A bed takes 0.8 of its strip, and the green below shows through the rest as a path.
            line.Fill(Polygon(At(bed, 0), At(bed + 0.8f, 0), At(bed + 0.8f, 1), At(bed, 1)), Ink.Down(horizon, line.Height, colour, colour.Darker(0.35f)));
            for (var i = 0; i < blossomsInBed; i++)
            {
                // The power crowds blossoms towards the horizon: halfway through the count, near
                // is only about 0.38. It grows with i, so nearer and larger blossoms cover farther
                // ones.
                var near = MathF.Pow(i / (float)blossomsInBed, 1.4f);
                var (x, y) = At(bed + line.Between(0, 0.8f), near);
                line.Lit(Oval(x, y, 2 + 9 * near, 3 + 12 * near), colour.Lighter(line.Between(0, 0.25f)));
            }
        }
    }

    // number: its top; colours: front, top
    static void DinerCounter(SceneryLine line)
    {
        var top = line.Y(0, 0.6f);
        line.Fill(Box(0, top, line.Width, 190), Ink.Down(top, top + 190, line.Colour.Darker(0.35f), line.Colour, line.Colour.Darker(0.15f)));
        // The lowest bar ends at 189, just within the front of 190. Bars start 20 outside the
        // scene on both sides, so their ends are out of view.
        foreach (var y in new[] { 80, 104, 176 }) Glaze.Fill(line.Canvas, Box(-20, top + y, line.Width + 40, 13), Finish.Metal, Ramp.Silver, 6);
        Glaze.Fill(line.Canvas, Box(-20, top + 14, line.Width + 40, 28), Finish.Metal, Ramp.Silver, 10);
        // Comes last because it reaches down to top + 18 and covers the upper edge of the metal
        // band, which starts at top + 14.
        Glaze.Fill(line.Canvas, Box(-20, top - 14, line.Width + 40, 32), Finish.Gloss, Ramp.Of(line.Second(colour => colour)), 8);
    }

    // number: the floor; colours: iron, bulbs
    static void GlassHall(SceneryLine line)
    {
        // upright reels would leave only the tops of higher panes in sight, on both sides of the logo
        var (bays, top) = line.IsUpright ? (4, 250) : (6, 170);
        var (floor, step, light) = (line.Y(0, 0.76f), line.Width / bays, line.Second(_ => SKColors.White));
        var wall = Box(0, 0, line.Width, floor);
        // The corner radius is half the pane's width, which makes a round arch, so a bay must be
        // wider than 52. Cutting at floor - 70 removes the rounded lower end and leaves a straight
        // sill.
        SKPath Pane(int bay) => Box(bay * step + 26, top, step - 52, line.Height, step / 2 - 26).Within(Box(0, 0, line.Width, floor - 70));

        for (var bay = 0; bay < bays; bay++)
        {
            wall = wall.Without(Pane(bay));
            // The bars are drawn before the wall, which then hides whatever of them lies outside
            // the panes.
            line.Lit(Box((bay + 0.5f) * step - 4, top, 8, floor - top).With(Box(bay * step, 330, step, 8)), line.Colour.Lighter(0.2f));
        }

        // Filled once, after all panes are cut out, so what was painted earlier stays visible
        // through them.
        Glaze.Fill(line.Canvas, wall, Finish.Matte, Ramp.Of(line.Colour), 10);
        foreach (var (at, _) in Enumerable.Range(0, bays).SelectMany(bay => Patterns.Along(Pane(bay).Fattened(24), 62)))
        {
            line.Glow(at.X, at.Y, 30, light.Faded(0.8f));
            line.Fill(Oval(at.X, at.Y, 7), Ink.Solid(light.Lighter(0.7f)));
        }
    }
}
