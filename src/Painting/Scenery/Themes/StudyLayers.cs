using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What those who work at a desk or a bench look at: a chart, blinds, a belt of blanks.</summary>
static class StudyLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["rhumbs"] = Rhumbs,
        ["coast"] = Coast,
        ["blinds"] = Blinds,
        ["belt"] = Belt,
    };

    // the lines of a chart that run out from a point; numbers: x, y
    static void Rhumbs(SceneryLine line)
    {
        float x = line.Number(0, 0.5f) * line.Width, y = line.Y(1, 0.5f);
        for (var i = 0; i < 16; i++) line.Fill(Box(x - 2400, y - 1, 4800, 2).Turned(i * 11.25f, x, y), Ink.Solid(line.Colour.Faded(0.35f)));
    }

    // an island on a chart; numbers: x, y, radius; colours: land, shallows
    static void Coast(SceneryLine line)
    {
        float x = line.Number(0, 0.5f) * line.Width, y = line.Y(1, 0.5f), radius = line.Y(2, 0.2f);
        var land = Polygon([.. Enumerable.Range(0, 26).Select(i =>
        {
            var (angle, reach) = (MathF.Tau * i / 26, radius * line.Between(0.68f, 1.1f));
            return (x + reach * MathF.Cos(angle), y + reach * MathF.Sin(angle));
        })]).Softened(22);
        foreach (var width in new[] { 90, 56, 26 }) line.Fill(land, Ink.Line(line.Second(colour => colour).Faded(0.3f), width));
        line.Lit(land, line.Colour);
        line.Fill(land, Ink.Line(line.Colour.Darker(0.65f), 4));
    }

    // number: how far down they hang
    static void Blinds(SceneryLine line)
    {
        var foot = line.Y(0, 1);
        for (var y = 0f; y < foot; y += 62) line.Fill(Box(0, y, line.Width, 24), Ink.Down(y, y + 24, line.Colour.Lighter(0.3f), line.Colour, line.Colour.Darker(0.5f)));
        line.OnBothSides(() => line.Fill(Box(250, 0, 5, foot), Ink.Solid(line.Colour.Darker(0.4f))));
    }

    // number: its height; colours: belt, then what lies on it
    static void Belt(SceneryLine line)
    {
        var y = line.Y(0, 0.7f);
        line.Lit(Box(0, y, line.Width, 46), line.Colour);
        for (var i = 0; i * 78 < line.Width + 78; i++)
        {
            line.Lit(Oval(i * 78 + 20, y + 23, 16), line.Colour.Lighter(0.45f));
            var metal = line.Colours[1 + i % (line.Colours.Length - 1)];
            for (var level = 0; level <= i * 5 % 4; level++)
            {
                line.Lit(Box(i * 78, y - 14 - level * 14, 58, 13, 5), metal);
                line.Fill(Box(i * 78, y - 14 - level * 14, 58, 13, 5), Ink.Line(metal.Darker(0.6f), 1.5f));
            }
        }
    }
}
