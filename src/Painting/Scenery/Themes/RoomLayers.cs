/*
 * Paints rooms from layers named in All: walls and floors across the scene, and furniture that
 * mostly runs through OnBothSides and is laid out from the left edge. Tiles and boards share
 * Ground and differ just in the number of rows. Shapes are usually put together first and then
 * filled or glazed as one, with shadows and light painted beforehand. Windows changes the canvas
 * around its calls and restores it afterwards.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Walls, floors, and what furnishes a room; furniture stands on both sides of the reels.</summary>
static class RoomLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["wall"] = Wall,
        ["tiles"] = line => Ground(line, 7),
        ["boards"] = line => Ground(line, 1),
        ["windows"] = Windows,
        ["shelves"] = line => line.OnBothSides(() => Shelves(line)),
        ["beams"] = line => line.OnBothSides(() => Beams(line)),
        ["pipes"] = line => line.OnBothSides(() => Pipes(line)),
        ["gears"] = Gears,
        ["lamps"] = line => line.OnBothSides(() => Lamp(line)),
        ["awning"] = Awning,
    };

    // a pattern by name; number: its size; colours: wall, pattern
    static void Wall(SceneryLine line)
    {
        line.FillAll(Ink.Down(0, line.Height, line.Colour.Darker(0.3f), line.Colour, line.Colour.Darker(0.2f)));
        // The word must name a member of Pattern, upper and lower case included, or Parse throws.
        var pattern = Patterns.Over(new(0, 0, line.Width, line.Height), Enum.Parse<Pattern>(line.Word), line.Y(0, 0.1f));
        line.Fill(pattern, Ink.Solid(line.Second(colour => colour.Darker(0.5f)).Faded(0.4f)));
    }

    // number: horizon; two colours take turns, running into the distance
    static void Ground(SceneryLine line, int rows)
    {
        // At the horizon, columns -14 to 14 span the scene exactly, as each is half of Width / 14
        // wide.
        const int columns = 14;
        var horizon = line.Y(0, 0.72f);
        (float, float) Corner(int column, int row)
        {
            // The power squeezes rows together near the horizon: of seven, the first ends at 0.044
            // of the depth and the last at 1. Without the cast the division would give 0 for all
            // but the last edge.
            var near = MathF.Pow(row / (float)rows, 1.6f);
            // Towards the lower edge the columns spread to 3.4 times their width, which makes the
            // lines run together in the distance.
            return (line.Width / 2 + column * line.Width / columns / 2 * (1 + near * 2.4f), horizon + near * (line.Height - horizon));
        }
        // This is the first of the two colours; the loop paints just every second field over it.
        line.Fill(Box(0, horizon, line.Width, line.Height), Ink.Solid(line.Colour));
        for (var row = 0; row < rows; row++)
        {
            // Odd rows start one column further left, which makes a chequerboard. With a single
            // row the fields become long boards.
            for (var column = -columns - row % 2; column < columns; column += 2)
                line.Fill(Polygon(Corner(column, row), Corner(column + 1, row), Corner(column + 1, row + 1), Corner(column, row + 1)), Ink.Solid(line.Second(colour => colour.Darker(0.18f))));
        }
        // Lies over both colours and is darkest at the horizon.
        line.Fill(Box(0, horizon, line.Width, line.Height), Ink.Down(horizon, line.Height, SKColors.Black.Faded(0.45f), SKColors.Black.Faded(0.05f), SKColors.Black.Faded(0.15f)));
    }

    static void Windows(SceneryLine line)
    {
        // In an upright scene y becomes 0.8 * y + 50, so the sill's lower edge moves from 658 to
        // 576. The restore keeps this from later layers.
        line.Canvas.Save();
        // an upright scene has them no higher than its reels, below which the sills would stick out
        if (line.IsUpright) line.Canvas.Concat(SKMatrix.CreateScaleTranslation(1, 0.8f, 0, 50));
        line.OnBothSides(() => Window(line));
        line.Canvas.Restore();
    }

    // colours: frame, what is seen outside
    static void Window(SceneryLine line)
    {
        // Corners of 110 on a width of 220 make a round arch; cutting at 640 removes the lower
        // rounding, so the pane stands straight on its sill.
        var (outside, pane) = (line.Second(_ => Tint.Of("#8AD0FF")), Box(70, 200, 220, 600, 110).Within(Box(0, 0, 400, 640)));
        line.Glow(180, 420, 380, outside.Faded(0.4f));
        line.Fill(pane, Ink.Down(200, 640, outside.Darker(0.25f), outside.Lighter(0.45f)));
        // Frame, bars and sill become one shape, so the glaze shows no seams where they cross.
        Glaze.Fill(line.Canvas, Tube(pane, 22).With(Box(174, 200, 12, 440), Box(70, 330, 220, 12), Box(70, 480, 220, 12), Box(44, 630, 272, 28, 6)), Finish.Matte, Ramp.Of(line.Colour), 7);
    }

    // colours: the boards, then what stands on them
    static void Shelves(SceneryLine line)
    {
        // Four shelves, at 300, 490, 680 and 870.
        for (var y = 300; y < 900; y += 190)
        {
            // Jars are 44 wide and at least 52 apart, so they never touch.
            for (var x = 14f; x < 290; x += line.Between(52, 70))
            {
                var high = line.Between(60, 120);
                // The neck reaches down to half the height and the body up to 0.7 of it, so the
                // two overlap and join.
                var jar = Box(x, y - high * 0.7f, 44, high * 0.7f, line.Between(4, 20)).With(Box(x + 14, y - high, 16, high * 0.5f, 3));
                Glaze.Fill(line.Canvas, jar, Finish.Gloss, Ramp.Of(line.InTurn(1 + (int)line.Between(0, line.Colours.Length - 1))), 14);
            }
            // Shadow and board follow the jars, whose feet end at the board's upper edge.
            line.Fill(Box(-10, y + 14, 350, 26), Ink.Solid(SKColors.Black.Faded(0.4f), 10));
            Glaze.Fill(line.Canvas, Box(-10, y, 356, 22, 4), Finish.Matte, Ramp.Of(line.Colour), 5);
        }
    }

    static void Beams(SceneryLine line)
    {
        // The slanting brace comes first, so that post and crossbeam cover its ends.
        foreach (var beam in new[] { Tube("M70 400 L330 130", 44), Box(40, -10, 70, line.Height + 20), Box(-10, 100, line.Width / 2 + 30, 62) })
        {
            // Painted just before its own beam, so it also falls on the beams already there.
            line.Fill(beam.Moved(6, 10), Ink.Solid(SKColors.Black.Faded(0.4f), 10));
            Glaze.Fill(line.Canvas, beam, Finish.Matte, Ramp.Of(line.Colour), 10);
        }
    }

    static void Pipes(SceneryLine line)
    {
        for (var i = 0; i < 3; i++)
        {
            float x = 50 + i * 100, bend = line.Between(0.2f, 0.7f) * line.Height, thick = line.Between(30, 52);
            // It rises from below the scene, turns right at bend, and leaves through the top 150
            // further on. Both ends lie 30 outside and stay unseen.
            var pipe = Build(path => path.AddPoly([new(x, line.Height + 30), new(x, bend), new(x + 150, bend), new(x + 150, -30)], false));
            Glaze.Fill(line.Canvas, Tube(pipe, thick), Finish.Metal, Ramp.Of(line.InTurn(i)), thick / 2);
            // A collar on the rising part, 1.4 times as wide as the pipe and in the next colour.
            Glaze.Fill(line.Canvas, Box(x - thick * 0.7f, bend + 90, thick * 1.4f, 22, 5), Finish.Metal, Ramp.Of(line.InTurn(i + 1)), 7);
        }
    }

    static void Gears(SceneryLine line)
    {
        for (var i = 0; i < line.Count(8); i++)
        {
            float x = line.Beside(i), y = (i + 0.5f) / line.Count(8) * line.Height, radius = line.Between(70, 150);
            // The circle cuts the star's tips flat into teeth, and the smaller disc fills the
            // notches up to 0.84 of the radius.
            var gear = Star(x, y, radius * 1.12f, radius * 0.74f, 12).Within(Oval(x, y, radius)).With(Oval(x, y, radius * 0.84f));
            // Five holes 72 degrees apart; 20 degrees more per gear keeps them from looking alike.
            var holes = Patterns.Joined(Enumerable.Range(0, 5).Select(j => Oval(x, y - radius * 0.46f, radius * 0.2f).Turned(j * 72 + i * 20, x, y)));
            line.Fill(gear.Without(holes).Moved(5, 9), Ink.Solid(SKColors.Black.Faded(0.45f), 8));
            // Halving i gives the same colour to two gears in a row.
            Glaze.Fill(line.Canvas, gear.Without(holes), Finish.Metal, Ramp.Of(line.InTurn(i / 2)), 8);
        }
    }

    // numbers: distance from the sides, height; colours: shade, light
    static void Lamp(SceneryLine line)
    {
        var (x, y, light) = (line.Number(0, 0.09f) * line.Width, line.Overhead(line.Y(1, 0.26f)), line.Second(_ => Tint.Of("#FFE0A0")));
        line.Shine(Polygon((x - 60, y), (x + 60, y), (x + 260, line.Height), (x - 260, line.Height)), Ink.Down(y, line.Height, light.Faded(0.5f), light.Faded(0)));
        line.Glow(x, y, 160, light.Faded(0.7f));
        line.Fill(Oval(x, y, 24), Ink.Solid(light.Lighter(0.7f)));
        // The box keeps the oval's upper half as the shade. The cord ends at y - 50, below the
        // shade's top at y - 62, so the two join.
        Glaze.Fill(line.Canvas, Oval(x, y, 74, 62).Within(Box(x - 80, y - 70, 160, 70)).With(Box(x - 3, -10, 6, y - 40)), Finish.Gloss, Ramp.Of(line.Colour), 20);
    }

    // number: its lower edge; the colours take turns
    static void Awning(SceneryLine line)
    {
        var (edge, step) = (line.Y(0, 0.17f), line.Width / 20);
        line.Fill(Box(0, 0, line.Width, edge + 70), Ink.Solid(SKColors.Black.Faded(0.4f), 24));
        // The strips begin above the scene and end half a step below edge. Their corners are half
        // their width, so edge is where the round ends begin.
        for (var i = 0; i < 20; i++)
            line.Fill(Box(i * step, -step, step, edge + step * 1.5f, step / 2), Ink.Down(0, edge + step / 2, line.InTurn(i).Darker(0.35f), line.InTurn(i).Lighter(0.1f), line.InTurn(i)));
    }
}
