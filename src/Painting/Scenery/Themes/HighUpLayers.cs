/*
 * Paints a round tower with an outside stair, steel scaffolding at both sides and a rope walk
 * across the whole scene. Each painter works alone from its scene line and draws nothing by
 * chance, so that both sides of the steelwork match exactly. Most measures are fixed units of a
 * scene 1080 high, and back parts come before those that cover their ends.
 */
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What is built high above the ground.</summary>
static class HighUpLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["spiraltower"] = SpiralTower,
        ["steelwork"] = line => line.OnBothSides(() => Steelwork(line)),
        ["treewalk"] = Treewalk,
    };

    // colours: girders, rivets
    static void Steelwork(SceneryLine line)
    {
        const float storey = 330, outer = 30, inner = 290, breadth = 36;
        for (var y = -110f; y < line.Height; y += storey)
        {
            // Braces run between the middles of the uprights, which with the beams hide their
            // ends. All numbers are whole, so no decimal separator gets into the path.
            line.Lit(Tube($"M{outer + 18} {y} L{inner + 18} {y + storey} M{inner + 18} {y} L{outer + 18} {y + storey}", 9), line.Colour.Darker(0.35f));
            line.Lit(Box(-10, y, inner + 130, breadth), line.Colour);
        }
        foreach (var x in new[] { outer, inner })
        {
            line.Lit(Box(x, -10, breadth, line.Height + 20), line.Colour);
            for (var y = 10f; y < line.Height; y += 44) line.Lit(Oval(x + breadth / 2, y, 5), line.Second(colour => colour.Lighter(0.4f)));
        }
    }

    // number: its height; colours: planks, ropes
    static void Treewalk(SceneryLine line)
    {
        const float step = 40, rail = 80, sag = 60;
        var rope = line.Second(colour => colour.Lighter(0.4f));
        for (var x = 0f; x < line.Width; x += step)
        {
            line.Fill(Box(x + 16, HeightAt(x) - rail, 4, rail), Ink.Solid(rope));
            line.Fill(Polygon((x, HeightAt(x) - rail), (x + step, HeightAt(x + step) - rail), (x + step, HeightAt(x + step) - rail + 8), (x, HeightAt(x) - rail + 8)), Ink.Solid(rope));
            line.Lit(Box(x, HeightAt(x), step - 4, 20, 4), line.Colour);
        }

        // Three bays: from 432 the walk sags to 492 in the middle of each and is back up at every
        // third of the width. Planks, posts and ropes all ask here, so the pieces of rope join.
        float HeightAt(float x) => line.Y(0, 0.4f) + sag * MathF.Abs(MathF.Sin(x / line.Width * 3 * MathF.PI));
    }

    // numbers: x, its eaves, its foot, both of which may lie outside; colours: wall, roof and stair
    static void SpiralTower(SceneryLine line)
    {
        const float half = 120, course = 45, turn = 270;
        var (x, eaves, foot) = (line.Number(0, 0.1f) * line.Width, line.Y(1, 0.3f), line.Y(2, 0.9f));
        var (wall, trim) = (line.Colour, line.Second(colour => colour.Darker(0.5f)));
        line.Fill(Box(x - half, eaves, 2 * half, foot - eaves), Ink.Across(x - half, 0, x + half, 0, wall.Darker(0.2f), wall.Lighter(0.15f), wall.Darker(0.5f)));

        // Courses lie on multiples of 45 from the top of the scene, not from the eaves: eaves at
        // 324 give a first one at 360. That keeps y / course whole for the odd and even test
        // below.
        for (var y = MathF.Ceiling(eaves / course) * course; y < foot; y += course)
        {
            line.Fill(Box(x - half, y, 2 * half, 3), Ink.Solid(wall.Darker(0.5f).Faded(0.5f)));
            for (var joint = x - half + (y / course % 2 == 0 ? 30 : 60); joint < x + half; joint += 60)
                line.Fill(Box(joint, y, 3, Math.Min(course, foot - y)), Ink.Solid(wall.Darker(0.5f).Faded(0.4f)));
        }

        // One turn holds its window and eight steps within 266 of its 270, so a turn that wouldn't
        // fit above the foot is left out.
        for (var y = MathF.Ceiling(eaves / turn) * turn; y < foot - turn; y += turn)
        {
            // Only the window goes where upright reels would hide it; the stair runs on.
            if (!line.IsBehindReels(y + 58))
            {
                line.Lit(Box(x - 30, y + 10, 60, 96, 28), trim);
                line.Fill(Box(x - 21, y + 19, 42, 78, 20), Ink.Solid(Tint.Of("#FFB8E8")));
            }
            for (var step = 0; step < 8; step++) line.Lit(Box(x - half - 16 + step * 32, y + 236 - step * 17, 48, 30, 4), trim);
        }

        line.Lit(Polygon((x - half - 30, eaves + 6), (x, eaves - 220), (x + half + 30, eaves + 6)), trim);
        // The box ends 70 below the foot, and the cut there takes away its lower round corners.
        line.Lit(Box(x - 62, foot - 150, 124, 220, 60).Within(Box(0, 0, line.Width, foot)), trim);
    }
}
