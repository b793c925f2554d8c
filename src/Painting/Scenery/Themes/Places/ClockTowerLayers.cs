/*
 * Paints the dial of a tower and the wheels behind it. All gives a painter for each layer name,
 * and a painter takes from its SceneryLine the numbers, the colours and the canvas. Shapes go
 * straight to that canvas from back to front, so the order of the fills decides what covers what.
 * Clockwork runs inside OnBothSides and so gives one set of places only. No state is kept between
 * calls.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Behind the dial of a clock tower.</summary>
static class ClockTowerLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["towerdial"] = TowerDial,
        ["clockwork"] = line => line.OnBothSides(() => Clockwork(line)),
    };

    // numbers: x, y, radius; colours: glass, iron
    static void TowerDial(SceneryLine line)
    {
        var (x, y, radius) = (line.Number(0, 0.5f) * line.Width, line.Y(1, 0.5f), line.Y(2, 0.6f));
        var (glass, iron) = (line.Colour, line.Second(colour => colour.Darker(0.85f)));
        line.Glow(x, y, radius * 1.7f, glass.Faded(0.6f));
        line.Fill(Oval(x, y, radius), Ink.Round(x, y, radius, glass.Lighter(0.75f), glass.Lighter(0.35f), glass));
        // enamel in the middle, and lead between the panes
        var dark = Oval(x, y, radius * 0.68f).Plus(Enumerable.Range(0, 12).Select(i => Box(x - 4, y - radius, 8, radius * 0.34f).Turned(i * 30 + 15, x, y)));
        // The bars stand at 15, 45, 75 degrees and so on, halfway between the hours. They reach in
        // to 0.66 of the radius, under the edge of the 0.68 disc, so no gap shows.
        line.Fill(dark, Ink.Solid(iron.Faded(0.75f)));
        // The index is the hour's place, 30 degrees a step: XII at 0 stays on top, III at 3 turns
        // by 90.
        string[] hours = ["XII", "I", "II", "III", "IIII", "V", "VI", "VII", "VIII", "IX", "X", "XI"];
        foreach (var (i, hour) in hours.Index())
            line.Fill(Lettering.Write(hour, radius * 0.2f, LetterStyle.Slab).Fitted(x, y - radius * 0.83f, radius * 0.26f, radius * 0.16f).Turned(i * 30, x, y), Ink.Solid(iron));
        // Marks lie 6 degrees apart, so each fifth one falls on an hour and is 12 wide instead of
        // 5.
        for (var i = 0; i < 60; i++) line.Fill(Box(x - (i % 5 == 0 ? 6 : 2.5f), y - radius * 0.98f, i % 5 == 0 ? 12 : 5, radius * 0.05f).Turned(i * 6, x, y), Ink.Solid(iron));
        // Length and breadth are shares of the radius. Both hands are drawn upright, widest at
        // 0.72 of their length, and then turned about the centre.
        foreach (var (length, breadth, turn) in new[] { (0.56f, 0.075f, -52f), (0.78f, 0.05f, 0) })
            line.Fill(Polygon((x - radius * breadth / 2, y + radius * 0.14f), (x + radius * breadth / 2, y + radius * 0.14f), (x + radius * breadth, y - radius * length * 0.72f), (x, y - radius * length), (x - radius * breadth, y - radius * length * 0.72f)).Turned(turn, x, y), Ink.Solid(iron));
        Glaze.Fill(line.Canvas, Oval(x, y, radius * 1.09f).Without(Oval(x, y, radius)), Finish.Metal, Ramp.Of(iron.Lighter(0.3f)), 16);
        // The boss comes last, to cover the place where the hands cross.
        Glaze.Fill(line.Canvas, Oval(x, y, radius * 0.08f), Finish.Metal, Ramp.Gold, 20);
    }

    // wheels that mesh at the sides; the colours take turns
    static void Clockwork(SceneryLine line)
    {
        // Each row holds x, y, radius, teeth and turn. The second and third wheels stand about 332
        // apart, less than their tooth tips reach together (183 + 156), so the teeth overlap;
        // moving or resizing one wheel alone breaks this.
        foreach (var (i, (x, y, radius, teeth, turn)) in new[] { (300f, 905f, 118f, 16, 4f), (96, 470, 176, 22, 0), (130, 800, 150, 20, 5), (300, 650, 84, 12, 8), (60, 170, 130, 18, 3), (262, 236, 82, 12, 9) }.Index())
        {
            var wheel = Oval(x, y, radius * 0.9f).With([.. Enumerable.Range(0, teeth).Select(tooth => Polygon((x - radius * 0.075f, y - radius * 0.85f), (x - radius * 0.045f, y - radius * 1.04f), (x + radius * 0.045f, y - radius * 1.04f), (x + radius * 0.075f, y - radius * 0.85f)).Turned(turn + tooth * 360f / teeth, x, y))]);
            // These are the gaps that get cut out, not the arms. Three bars through the centre, 60
            // degrees apart, leave six arms.
            var spokes = Oval(x, y, radius * 0.68f).Without(Patterns.Joined(Enumerable.Range(0, 3).Select(spoke => Box(x - radius * 0.07f, y - radius, radius * 0.14f, 2 * radius).Turned(turn + spoke * 60, x, y)))).Without(Oval(x, y, radius * 0.26f));
            var body = wheel.Without(spokes).Without(Oval(x, y, radius * 0.1f));
            line.Fill(body.Moved(8, 14), Ink.Solid(SKColors.Black.Faded(0.55f), 12));
            Glaze.Fill(line.Canvas, body, Finish.Metal, Ramp.Of(line.InTurn(i)), 9);
            Glaze.Fill(line.Canvas, Oval(x, y, radius * 0.1f), Finish.Metal, Ramp.Steel, 9);
        }
    }
}
