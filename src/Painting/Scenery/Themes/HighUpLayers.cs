using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What is built high above the ground.</summary>
static class HighUpLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["steelwork"] = line => line.OnBothSides(() => Steelwork(line)),
        ["treewalk"] = Treewalk,
    };

    // colours: girders, rivets
    static void Steelwork(SceneryLine line)
    {
        const float storey = 330, outer = 30, inner = 290, breadth = 36;
        for (var y = -110f; y < line.Height; y += storey)
        {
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

        float HeightAt(float x) => line.Y(0, 0.4f) + sag * MathF.Abs(MathF.Sin(x / line.Width * 3 * MathF.PI));
    }
}
