/*
 * Paints mine timbers, rails and a road running into the distance. Each method draws one side
 * only, and its entry in All wraps it in OnBothSides to get the other, so shapes here are laid out
 * from the left edge.
 */
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What vehicles run on, and through.</summary>
static class TrackLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["pitprops"] = line => line.OnBothSides(() => PitProps(line)),
        ["minerails"] = line => line.OnBothSides(() => Rails(line)),
        ["racelanes"] = line => line.OnBothSides(() => Lane(line)),
    };

    // frames of timber, each farther one smaller and darker
    static void PitProps(SceneryLine line)
    {
        // Farthest frame first, so nearer ones cover it. Depth 2 gives x 290, top 280 and
        // thickness 36, against 20, 110 and 64 for the nearest.
        for (var depth = 2; depth >= 0; depth--)
        {
            float x = 20 + depth * 135, top = 110 + depth * 85, thick = 64 - depth * 14;
            var wood = line.Colour.Darker(depth * 0.25f);
            line.Lit(Polygon((x, top + 190), (x + 190, top), (x + 190 + thick, top), (x, top + 190 + thick)), wood.Darker(0.15f));
            line.Lit(Box(x, top, thick, line.Height - top - depth * 95), wood);
            line.Lit(Box(x - 30, top - 10, line.Width / 2, thick), wood);
        }
    }

    // number: horizon; colours: rails, sleepers
    static void Rails(SceneryLine line)
    {
        float far = line.Y(0, 0.7f), deep = line.Height - far;
        // Paired with Restore below, so that the squeeze does not carry over to what is painted
        // next.
        line.Canvas.Save();
        // the tracks of both sides would cross in a narrow scene
        line.Canvas.Scale(Math.Min(1, line.Width / 1240), 1);
        // The gaps between sleepers widen towards the viewer: near runs 0.05, 0.1125, 0.19 and so
        // on.
        for (var near = 0.05f; near < 1; near = near * 1.25f + 0.05f)
            line.Lit(Box(470 - near * 640, far + near * deep, 130 + near * 400, 8 + near * 24), line.Second(colour => colour.Darker(0.5f)));

        line.Lit(Polygon((490, far), (497, far), (-90, line.Height), (-125, line.Height)), line.Colour);
        line.Lit(Polygon((570, far), (577, far), (300, line.Height), (270, line.Height)), line.Colour);
        line.Canvas.Restore();
    }

    // number: horizon; colours: asphalt, markings
    static void Lane(SceneryLine line)
    {
        float horizon = line.Y(0, 0.6f), middle = line.Width / 2;
        // One unit past the middle, so the halves overlap without a seam.
        line.Fill(Box(0, horizon, middle + 1, line.Height), Ink.Down(horizon, line.Height, line.Colour.Darker(0.5f), line.Colour));
        foreach (var foot in new[] { -1900f, -600, 160 })
        {
            // Each marking narrows to the vanishing point, and its foot is 7% of the way to the
            // middle.
            var marking = Polygon((middle, horizon), (foot, line.Height), (foot + (middle - foot) * 0.07f, line.Height));
            line.Fill(marking, Ink.Solid(line.Second(colour => colour.Lighter(0.8f))));
        }
    }
}
