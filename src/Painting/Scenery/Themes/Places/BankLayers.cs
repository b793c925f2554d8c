/*
 * Draws the interior of a bank as separate layers, looked up by word: the hall, a vault door and a
 * group of money bags. The hall is painted from the back wall over windows and columns to the
 * cornice, and leaves its columns to a helper. Door and bags are built around one point and one
 * size, and their pieces are stacked so that later ones hide the joins of earlier ones.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The hall of an old bank.</summary>
static class BankLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["marblehall"] = MarbleHall,
        ["strongroom"] = StrongRoom,
        ["moneybags"] = MoneyBags,
    };

    // number: the floor; colours: marble, what falls in through the windows
    static void MarbleHall(SceneryLine line)
    {
        // Heights in the hall are partly fixed: windows start at 190 and end at floor - 250, so
        // the floor has to lie well below 440 for a window to be left.
        const int bays = 6;
        var (floor, step, light) = (line.Y(0, 0.8f), line.Width / bays, line.Second(_ => Tint.Of("#FFE8B0")));
        line.FillAll(Ink.Down(0, floor, line.Colour.Darker(0.55f), line.Colour.Darker(0.2f)));
        for (var bay = 0; bay < bays; bay++)
        {
            var middle = (bay + 0.5f) * step;
            // A radius of 84, half the width of 168, rounds the top into an arch. The box is
            // longer than needed, and the cut at floor - 250 gives it a flat sill.
            var pane = Box(middle - 84, 190, 168, 700, 84).Within(Box(0, 0, line.Width, floor - 250));
            line.Glow(middle, 380, 330, light.Faded(0.5f));
            line.Fill(pane, Ink.Down(190, floor - 250, light.Lighter(0.5f), light, light.Darker(0.25f)));
            // The upright bar is floor - 440 high because it starts at 190 and has to end at the
            // sill, at floor - 250.
            line.Fill(Tube(pane, 16).Plus(Box(middle - 4, 190, 8, floor - 440), Box(middle - 84, 300, 168, 8), Box(middle - 84, 430, 168, 8)), Ink.Solid(line.Colour.Darker(0.65f)));
        }
        // One more column than bays: they stand on the borders between windows, and the first and
        // last are centred on the scene's edges, half outside.
        for (var bay = 0; bay <= bays; bay++) Column(line, bay * step, floor);

        line.Fill(Box(0, 0, line.Width, 122), Ink.Down(0, 122, line.Colour.Darker(0.3f), line.Colour.Lighter(0.12f)));
        for (var x = 12f; x < line.Width; x += 40) line.Lit(Box(x, 92, 24, 22, 2), line.Colour.Lighter(0.25f));
        // The lower bar covers 118 to 132 and so hides the gap between the cornice, which ends at
        // 122, and the capitals, which begin at 128.
        foreach (var y in new[] { 66, 118 }) Glaze.Fill(line.Canvas, Box(-20, y, line.Width + 40, 14), Finish.Metal, Ramp.Gold, 6);
    }

    /// <summary>
    /// Paints shadow, shaft, veins, capital and base in this order, since capital and base overlap
    /// the ends of the shaft.
    /// </summary>
    static void Column(SceneryLine line, float x, float floor)
    {
        const float half = 46;
        var shaft = Box(x - half, 150, 2 * half, floor - 150);
        // As wide as the shaft plus 26 on the right, so only that strip stays visible as a shadow
        // once the shaft is painted.
        line.Fill(Box(x - half, 150, 2 * half + 26, floor - 150), Ink.Solid(SKColors.Black.Faded(0.45f), 14));
        line.Fill(shaft, Ink.Across(x - half, 0, x + half, 0, line.Colour.Darker(0.35f), line.Colour.Lighter(0.5f), line.Colour.Lighter(0.1f), line.Colour.Darker(0.6f)));
        // Veins run from edge to edge and may end up to 90 higher or lower than they began; the
        // clip keeps those near the ends, and the width of their strokes, on the shaft.
        line.Canvas.Clipped(shaft, () =>
        {
            for (var i = 0; i < 9; i++)
            {
                float y = line.Between(170, floor), lean = line.Between(-90, 90);
                line.Fill(Path($"M{x - half} {y} C{x - 20} {y + lean * 0.2f} {x + 10} {y + lean * 0.9f} {x + half} {y + lean}"), Ink.Line(SKColors.White.Faded(0.3f), line.Between(1, 3)));
            }
        });
        Glaze.Fill(line.Canvas, Path($"M{x - half - 22} 128 L{x + half + 22} 128 L{x + half + 22} 146 C{x + half + 16} 168 {x + half} 166 {x + half} 192 L{x - half} 192 C{x - half} 166 {x - half - 16} 168 {x - half - 22} 146Z"), Finish.Metal, Ramp.Gold, 9);
        foreach (var side in new[] { -1, 1 }) Glaze.Fill(line.Canvas, Oval(x + side * (half + 8), 162, 17), Finish.Metal, Ramp.Gold, 9);
        Glaze.Fill(line.Canvas, Box(x - half - 12, floor - 44, 2 * half + 24, 44, 5), Finish.Metal, Ramp.Gold, 8);
    }

    // a round door of steel in the wall; numbers: x, y, radius; colours: steel, fittings
    static void StrongRoom(SceneryLine line)
    {
        var (x, y, radius) = (line.Across(line.Number(0, 0.12f)), line.Y(1, 0.5f), line.Y(2, 0.2f) * line.Room);
        var (steel, brass) = (Ramp.Of(line.Colour), Ramp.Of(line.Second(_ => Ramp.Gold.Own)));
        // Takes a piece drawn at the top of the door and returns copies turned about its centre:
        // 16 bolts stand 22.5 degrees apart, and 8 bars start at 22.5 and follow every 45.
        SKPath[] Around(int count, float turn, SKPath piece) => [.. Enumerable.Range(0, count).Select(i => piece.Turned(turn + i * 360f / count, x, y))];

        line.Fill(Oval(x + 8, y + 14, radius * 1.2f), Ink.Solid(SKColors.Black.Faded(0.6f), 22));
        Glaze.Fill(line.Canvas, Oval(x, y, radius * 1.18f), Finish.Metal, Ramp.Of(line.Colour.Darker(0.4f)), radius * 0.09f);
        // At 1.09 radii the bolts sit midway on the rim, between the door's edge at 1 and the
        // frame's at 1.18.
        foreach (var bolt in Around(16, 0, Oval(x, y - radius * 1.09f, radius * 0.035f))) Glaze.Fill(line.Canvas, bolt, Finish.Metal, brass, radius * 0.03f);
        Glaze.Fill(line.Canvas, Oval(x, y, radius), Finish.Metal, steel, radius * 0.12f);
        Glaze.Fill(line.Canvas, Oval(x, y, radius * 0.76f).Without(Oval(x, y, radius * 0.7f)), Finish.Metal, brass, 4);
        // The bars span 0.95 to 0.61 radii, just clear of the wheel's handles, which end at 0.6.
        // They come after the brass ring at 0.7 to 0.76 and cross over it.
        foreach (var bar in Around(8, 22.5f, Box(x - radius * 0.05f, y - radius * 0.95f, radius * 0.1f, radius * 0.34f, 5))) Glaze.Fill(line.Canvas, bar, Finish.Metal, steel, 7);
        // The ring is hollowed before the spokes are joined; the other way round, the hole would
        // cut them away. They reach from the centre past the rim at 0.46 and so stick out as
        // handles.
        var wheel = Oval(x, y, radius * 0.46f).Without(Oval(x, y, radius * 0.38f)).With(Around(6, 0, Box(x - radius * 0.035f, y - radius * 0.6f, radius * 0.07f, radius * 0.6f, 6)));
        line.Fill(wheel.Moved(6, 9), Ink.Solid(SKColors.Black.Faded(0.5f), 6));
        Glaze.Fill(line.Canvas, wheel, Finish.Metal, brass, radius * 0.04f);
        Glaze.Fill(line.Canvas, Oval(x, y, radius * 0.13f), Finish.Metal, brass, radius * 0.1f);
    }

    // numbers: x, foot, size; colours: sackcloth, what is printed on it
    static void MoneyBags(SceneryLine line)
    {
        var (x, foot, size) = (line.Across(line.Number(0, 0.1f)), line.Y(1, 0.95f), line.Y(2, 0.2f) * line.Room);
        // Turned into text because Form.Flat is given its colour as text.
        var print = line.Second(colour => colour.Darker(0.6f)).ToString();
        line.Fill(Oval(x, foot, size * 1.1f, size * 0.1f), Ink.Solid(SKColors.Black.Faded(0.6f), size * 0.06f));
        // Offset and scale in shares of the size. The full-sized bag comes last and stands in
        // front of the two beside it.
        foreach (var (aside, scale) in new[] { (-0.52f, 0.86f), (0.56f, 0.8f), (0, 1f) })
        {
            // The bag is drawn in units of 100 with its foot near 100, so it is moved up by its
            // whole height to stand on the foot. With size 200, the left bag is 172 wide and
            // starts 190 left of x.
            line.Canvas.At(x + aside * size - size * scale / 2, foot - size * scale, size * scale / 100, () => line.Canvas.Draw(
            [
                new(Path("M36 22 C26 10 34 2 42 7 C46 1 54 1 58 7 C66 2 74 10 64 22Z"), Finish.Matte, Ramp.Of(line.Colour), 6),
                new(Path("M36 26 L64 26 C84 44 100 66 94 86 C92 102 8 102 6 86 C0 66 16 44 36 26Z"), Finish.Matte, Ramp.Of(line.Colour), 18),
                Form.Gold(Box(32, 20, 36, 8, 4), 3),
                Form.Flat(Star(50, 67, 19, 8.4f, 5), print),
            ], SKColors.Black.Faded(0.8f), 2.2f, 1.2f));
        }
    }
}
