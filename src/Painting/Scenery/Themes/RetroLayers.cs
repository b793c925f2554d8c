/*
 * Paints two separate retro layers: a striped neon sun and a bank counter with a golden grille.
 * All maps their words to the painters, and Counter runs through OnBothSides, so its parts are
 * laid out from the left edge to about the middle. Neither layer leaves anything for the other.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A neon sunset, and a bank's counter.</summary>
static class RetroLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["stripedsun"] = StripedSun,
        ["tellercounter"] = line => line.OnBothSides(() => Counter(line)),
    };

    // numbers: x, y, radius; colours from its top down
    static void StripedSun(SceneryLine line)
    {
        var (x, y, radius) = (line.Number(0, 0.5f) * line.Width, line.Y(1, 0.5f), line.Y(2, 0.2f));
        // The stripes start 0.2 of the radius above the middle and thicken downwards, from 0.02 to
        // 0.098 of the radius.
        var gaps = Enumerable.Range(0, 7).Select(i => Box(x - radius, y + radius * (i * 0.17f - 0.2f), 2 * radius, radius * (0.02f + i * 0.013f)));
        line.Glow(x, y, radius * 2, line.Second(colour => colour).Faded(0.6f));
        // The stripes are real holes, so the glow and whatever was painted before show through
        // them.
        line.Fill(Oval(x, y, radius).Without(Patterns.Joined(gaps)), Ink.Down(y - radius, y + radius, line.Colours));
    }

    // numbers: its top, the height of its grille; colours: marble, wood
    static void Counter(SceneryLine line)
    {
        var (top, grille, wood) = (line.Y(0, 0.68f), line.Y(1, 0.39f), line.Second(colour => colour.Darker(0.5f)));
        // The knob's middle at x + 5.5 is that of the 11 wide bar, and it joins the bar into one
        // shape before the metal is laid on.
        for (var x = 30; x < line.Width / 2; x += 62)
            Glaze.Fill(line.Canvas, Box(x, top - grille, 11, grille).With(Oval(x + 5.5f, top - grille - 8, 13)), Finish.Metal, Ramp.Gold, 5);
        Glaze.Fill(line.Canvas, Box(-10, top - grille + 40, line.Width / 2 + 20, 14), Finish.Metal, Ramp.Gold, 5);

        line.Fill(Box(0, top, line.Width / 2, line.Height), Ink.Down(top, line.Height, wood.Darker(0.4f), wood, wood.Darker(0.3f)));
        for (var x = 30; x < line.Width / 2; x += 230) Glaze.Fill(line.Canvas, Box(x, top + 80, 190, 200, 8), Finish.Matte, Ramp.Of(wood), 12);
        // It reaches 60 below the top while the marble slab covers 46, so a soft strip of shadow
        // stays visible beneath it.
        line.Fill(Box(0, top + 40, line.Width / 2, 20), Ink.Solid(SKColors.Black.Faded(0.5f), 10));
        Glaze.Fill(line.Canvas, Box(-20, top, line.Width + 40, 46, 6), Finish.Gloss, Ramp.Of(line.Colour), 10);
    }
}
