/*
 * Paints shaped ground from the lines of a scene: quarry steps, a quilt of fields, a cracked salt
 * pan and a circus ring. The painters share no state but the line, whose random sequence places
 * the cracks of the quarry and picks the colours of the fields. Fields and salt pan get their
 * depth from a local function that turns a grid position into a point, with rows that grow taller
 * and broader towards the viewer.
 */
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Ground that people have shaped: a quarry, fields, a circus ring.</summary>
static class GroundworkLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["terraces"] = line => line.OnBothSides(() => Terraces(line)),
        ["patchwork"] = Patchwork,
        ["circusring"] = CircusRing,
        ["saltpan"] = SaltPan,
    };

    // number: the top of the highest; colours: rock, its shade
    static void Terraces(SceneryLine line)
    {
        const float height = 112, ledge = 16;
        var shade = line.Second(colour => colour.Darker(0.3f));
        // Each step lies 112 lower and reaches 170 further in. From 0.3 of 1080 they start at 324,
        // 436 and so on to 996, seven in all. OnBothSides runs this twice, and as chance goes on,
        // the cracks on the right are no mirror image.
        for (var (top, reach) = (line.Y(0, 0.3f), 170f); top < line.Height; top += height, reach += 170)
        {
            line.Fill(Polygon((0, top), (reach, top), (reach + 40, top + height), (0, top + height)), Ink.Down(top, top + height, line.Colour, line.Colour, shade));
            for (var x = line.Between(10, 60); x < reach; x += line.Between(40, 100))
                line.Fill(Polygon((x, top), (x + line.Between(8, 26), top), (x + 14, top + line.Between(50, height))), Ink.Solid(shade.Faded(0.5f)));
            // Last, to cover the upper ends of the cracks.
            line.Fill(Box(-10, top - 4, reach + 14, ledge, 6), Ink.Solid(line.Colour.Lighter(0.7f)));
        }
    }

    // number: horizon; the fields take the colours by chance
    static void Patchwork(SceneryLine line)
    {
        const int rows = 9, fieldsToSide = 12;
        var horizon = line.Y(0, 0.5f);
        for (var row = 0; row < rows; row++)
        {
            for (var column = -fieldsToSide; column < fieldsToSide; column++)
            {
                // Neighbours ask for the same corners, so no gap opens between them.
                var field = Polygon(Corner(column, row), Corner(column + 1, row), Corner(column + 1, row + 1), Corner(column, row + 1));
                line.Lit(field, line.InTurn((int)line.Between(0, 100)));
                line.Fill(field, Ink.Line(Tint.Of("#24602A"), 2 + row * 0.7f));
            }
        }

        (float, float) Corner(int column, int row)
        {
            // The power pushes rows together at the horizon: row 3 of 9 lies only 0.15 of the way
            // down. Without the cast the division would be one of integers and give 0 until the
            // last row.
            var near = MathF.Pow((float)row / rows, 1.7f);
            return (line.Width / 2 + column * float.Lerp(90, 250, near), float.Lerp(horizon, line.Height, near));
        }
    }

    // number: horizon; colours: the salt, its cracks
    static void SaltPan(SceneryLine line)
    {
        const int rows = 10, toSide = 40;
        const float bend = 0.2f;
        var horizon = line.Y(0, 0.62f);
        var (salt, crack) = (line.Colour, line.Second(colour => colour.Darker(0.3f)));
        line.Fill(Box(-10, horizon, line.Width + 20, line.Height - horizon + 10), Ink.Down(horizon, line.Height, salt.Lighter(0.3f), salt, salt.Darker(0.16f)));
        // Row 0 can't be drawn: its upper points would raise a negative number to a broken power,
        // which is NaN.
        for (var row = 1; row <= rows; row++)
        {
            // each row of six-sided plates hangs between the points of the one behind it
            var edge = Build(path =>
            {
                path.MoveTo(At(-toSide, row));
                for (var half = 1 - toSide; half <= toSide; half++) path.LineTo(At(half, row));
                for (var half = -toSide; half <= toSide; half++)
                {
                    // A point that hangs down in this row stands up in the next, as the parity
                    // changes, so these short joints close the six-sided plates.
                    if (!PointsDown(half, row)) continue;
                    path.MoveTo(At(half, row));
                    path.LineTo(At(half, row + 1));
                }
            });
            line.Fill(edge, Ink.Line(crack.Faded(0.25f + 0.04f * row), 1 + row * 0.5f));
            line.Fill(edge.Moved(0, 1.5f + row * 0.4f), Ink.Line(salt.Lighter(0.7f).Faded(0.5f), 1 + row * 0.3f));
        }

        static bool PointsDown(int half, int row) => (half + row) % 2 == 0;

        SkiaSharp.SKPoint At(int half, int row)
        {
            // The last row comes to 1.02, and Lerp goes on beyond 1, so its lower points lie below
            // the scene.
            var near = MathF.Pow((row + (PointsDown(half, row) ? bend : -bend)) / rows, 1.7f);
            return new(line.Width / 2 + half * float.Lerp(24, 130, near), float.Lerp(horizon, line.Height, near));
        }
    }

    // number: its far edge; colours: sawdust, barrier
    static void CircusRing(SceneryLine line)
    {
        const float depth = 420, barrier = 56;
        var (x, y, reach) = (line.Width / 2, line.Y(0, 0.76f) + depth, line.Width * 0.9f);
        // Three equal ovals, each lower than the one before, leave a light rim of 12 and a barrier
        // of 56 in sight behind the ring. With 0.76 their far edges lie at 697, 709 and 765.
        line.Lit(Oval(x, y - 2 * barrier - 12, reach, depth), Tint.Of("#FFF0DC"));
        line.Lit(Oval(x, y - 2 * barrier, reach, depth), line.Second(colour => colour.Darker(0.5f)));
        line.Lit(Oval(x, y - barrier, reach, depth), line.Colour);
    }
}
