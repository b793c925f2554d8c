/*
 * Paints a stone viaduct with a row of lit coaches on it. All has the one word, whose painter
 * Viaduct cuts the arches out of a solid block, lays a ledge on top and calls Coach along the
 * track. Heights in Coach are measured upwards from that track.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A railway across a valley.</summary>
static class RailwayLayers
{
    const float Span = 160, Carriage = 240;

    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>> { ["viaduct"] = Viaduct };

    // number: height of the track; colours: stone, carriages, their windows
    static void Viaduct(SceneryLine line)
    {
        var track = line.Y(0, 0.6f);
        var bridge = Box(-20, track, line.Width + 40, line.Height);
        // The opening is 120 wide with corners of 60, which makes a round arch and leaves piers of
        // 40. Twice the scene's height pushes the lower corners out of sight.
        for (var x = 0f; x < line.Width; x += Span) bridge = bridge.Without(Box(x + 20, track + 50, Span - 40, line.Height * 2, Span / 2 - 20));
        line.Fill(bridge, Ink.Down(track, line.Height, line.Colour, line.Colour.Darker(0.6f)));
        line.Lit(Box(-20, track, line.Width + 40, 18), line.Colour.Lighter(0.2f));
        // Starting at -110 lets a coach run in from beyond the left edge.
        for (var x = -110f; x < line.Width; x += Carriage) Coach(line, x, track);
    }

    static void Coach(SceneryLine line, float x, float track)
    {
        // The wheels touch the track and come first, so that the body, which ends 20 above it,
        // hides their tops.
        foreach (var axle in new[] { 30, 62, 168, 200 }) line.Lit(Oval(x + axle, track - 13, 13), new SKColor(0x20, 0x24, 0x38));
        line.Lit(Box(x, track - 104, Carriage - 10, 84, 8), line.InTurn(1));
        line.Lit(Box(x - 3, track - 118, Carriage - 4, 22, 11), new SKColor(0xB8, 0xC4, 0xE0));

        // Four windows fit, at 16, 69, 122 and 175 from the coach's left end.
        for (var window = x + 16; window < x + Carriage - 40; window += 53)
        {
            line.Glow(window + 19, track - 68, 70, line.InTurn(2).WithAlpha(90));
            line.Fill(Box(window, track - 86, 38, 36, 6), Ink.Solid(line.InTurn(2)));
        }
    }
}
