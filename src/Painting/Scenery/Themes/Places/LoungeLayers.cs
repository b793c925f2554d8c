/*
 * Paints the parts of a lounge: panelled walls, a chandelier, an armchair, ropes on posts and a
 * carpet, each found in All by its name. Large surfaces are laid out in canvas units. The
 * chandelier and the armchair are drawn in a square of 100 units that Canvas.At moves and scales,
 * and much of them is given for the left half only and mirrored about 50. In each painter the
 * later fills cover the earlier ones, and several joints depend on that.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Where members sit: panelled walls, chandeliers, armchairs, a rope before the door.</summary>
static class LoungeLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["panelling"] = Panelling,
        ["chandelier"] = Chandelier,
        ["armchair"] = Armchair,
        ["velvetrope"] = line => line.OnBothSides(() => VelvetRope(line)),
        ["carpet"] = Carpet,
    };

    // number: the floor; colours: wall, mouldings
    static void Panelling(SceneryLine line)
    {
        const int panels = 7;
        var (floor, step, moulding) = (line.Y(0, 0.74f), line.Width / panels, Ramp.Of(line.Second(colour => colour.Lighter(0.3f))));
        line.Fill(Box(0, 0, line.Width, floor), Ink.Down(0, floor, line.Colour.Darker(0.45f), line.Colour, line.Colour.Darker(0.25f)));
        // x is a sum of rounded steps and may end a hair below the width; the margin of 1 keeps
        // that from starting an eighth bay.
        for (var x = 0f; x < line.Width - 1; x += step)
        {
            // An upper and a lower panel for each bay. The upper one needs a floor well below 320,
            // or its height falls to nothing or less.
            foreach (var (top, bottom) in new[] { (70f, floor - 250), (floor - 210, floor - 60) })
            {
                // 46 is left free on both sides, which leaves room for the frame of 14 and for
                // half of the pilaster.
                var panel = Box(x + 46, top, step - 92, bottom - top, 10);
                line.Fill(panel, Ink.Down(top, bottom, line.Colour.Lighter(0.1f), line.Colour.Darker(0.2f)));
                line.Fill(Patterns.On(panel, Pattern.Honeycomb, 54), Ink.Line(moulding.Own.Faded(0.16f), 2));
                // The frame is the fattened panel less the panel itself, so it lies outside and
                // does not narrow the panel.
                Glaze.Fill(line.Canvas, panel.Fattened(14).Without(panel), Finish.Metal, moulding, 6);
            }
            // The pilaster straddles the line between two bays, 17 to each side; at x = 0 its left
            // half is outside the picture.
            line.Lit(Box(x - 17, 0, 34, floor), line.Colour.Lighter(0.06f));
            foreach (var flute in new[] { -9, 0, 9 }) line.Fill(Box(x + flute - 1.5f, 60, 3, floor - 130), Ink.Solid(moulding.Own.Faded(0.5f)));
        }
        // The rails run across all bays and come after the pilasters to cover them. The middle one
        // fills the space between the upper and lower frames, and the last one rests on the
        // skirting.
        foreach (var (y, height) in new[] { (28f, 26f), (floor - 236, 16), (floor - 46, 20) }) Glaze.Fill(line.Canvas, Box(-20, y, line.Width + 40, height), Finish.Metal, moulding, 9);
        line.Fill(Box(0, floor - 26, line.Width, 26), Ink.Solid(line.Colour.Darker(0.6f)));
    }

    // numbers: x, y, size; colours: metal, light
    static void Chandelier(SceneryLine line)
    {
        var (x, y, size) = (line.Across(line.Number(0, 0.5f)), line.Y(1, 0.24f), line.Y(2, 0.4f) * line.Room);
        var (metal, light) = (Ramp.Of(line.Colour), line.Second(_ => Tint.Of("#FFDCA0")));
        (float X, float Y)[] cups = [(4, 52), (21, 57), (38, 60), (24, 27), (37, 30)];
        // The pieces share one metal and differ in shape and bevel.
        Form Metal(SKPath shape, float bevel = 2) => new(shape, Finish.Metal, metal, bevel);

        line.Glow(x, y, size * 1.1f, light.Faded(0.28f));
        // From here to the end of the block 50 is the middle. The five cups are those of the left
        // half, and Mirrored makes ten of them.
        line.Canvas.At(x - size / 2, y - size / 2, size / 100, () =>
        {
            // The rod starts at -120, far above the square. The arms come before the body, which
            // hides their roots, and the cups come last, over the feet of the candles. The arm to
            // the cup at (4, 52) leaves the body at (50, 60), dips, and rises to the cup from
            // below.
            line.Canvas.Draw(
            [
                Metal(Box(49, -120, 2, 124), 1),
                .. cups.Select(cup => Metal(Tube($"M50 {cup.Y + 8} C{50 - (50 - cup.X) * 0.4f} {cup.Y + 20} {cup.X} {cup.Y + 18} {cup.X} {cup.Y}", 2).Mirrored(), 1)),
                Metal(Path("M50 2 C58 8 57 16 53 20 C62 28 61 38 53 42 C62 50 62 66 50 80 C38 66 38 50 47 42 C39 38 38 28 47 20 C43 16 42 8 50 2Z"), 5),
                .. cups.SelectMany(cup => new[] { Form.Gloss(Box(cup.X - 1.3f, cup.Y - 11, 2.6f, 11).Mirrored(), "#FFF8E8", 1), Metal(Oval(cup.X, cup.Y, 4.4f, 1.7f).Mirrored(), 1) }),
            ], SKColors.Black.Faded(0.8f), 0.7f, 0.3f);

            // strings of glass from cup to cup, a drop below each
            foreach (var (from, to) in new[] { (cups[0], cups[1]), (cups[1], cups[2]), (cups[2], (X: 62f, Y: 60f)), (cups[3], cups[4]), (cups[4], (X: 63f, Y: 30f)) })
            {
                // The strings that end at 62 and 63 cross the middle to the mirrored places of the
                // cups at 38 and 37.
                var middle = (from.X + to.X) / 2;
                // The curve goes only half the way to its control point: between two cups at 60 it
                // runs from 61 down to 69.5, not to 78.
                var chain = Path($"M{from.X} {from.Y + 1} Q{middle} {Math.Max(from.Y, to.Y) + 18} {to.X} {to.Y + 1}");
                line.Fill(Patterns.Joined(Patterns.Along(chain, 2.1f).Select(bead => Oval(bead.At.X, bead.At.Y, 0.85f))).Mirrored(), Ink.Solid(light.Lighter(0.75f)));
            }
            // The added place at (50, 78) hangs a drop from the body's tip at 80.
            foreach (var cup in cups.Append((X: 50f, Y: 78f)))
                line.Lit(Polygon((cup.X, cup.Y + 2), (cup.X + 2.2f, cup.Y + 7), (cup.X, cup.Y + 12), (cup.X - 2.2f, cup.Y + 7)).Mirrored(), light.Lighter(0.6f));
        });
        foreach (var cup in cups)
        {
            foreach (var side in new[] { -1, 1 })
            {
                // The flames are painted outside the scaled block, so their places are turned into
                // canvas units here. With size 400, the cup at (4, 52) gives 184 left of x and 50
                // above y. The 14.5 sets the flame just over the candle, which ends 11 above the
                // cup.
                float flameX = x + side * (50 - cup.X) * size / 100, flameY = y + (cup.Y - 14.5f - 50) * size / 100;
                line.Glow(flameX, flameY, size * 0.13f, light.Faded(0.9f));
                line.Fill(Oval(flameX, flameY, size * 0.012f, size * 0.03f), Ink.Solid(light.Lighter(0.75f)));
            }
        }
    }

    // numbers: x, foot, size; colours: leather, studs
    static void Armchair(SceneryLine line)
    {
        var (x, foot, size) = (line.Across(line.Number(0, 0.1f)), line.Y(1, 0.95f), line.Y(2, 0.36f) * line.Room);
        var (leather, studs) = (line.Colour, Ramp.Of(line.Second(_ => Ramp.Gold.Own)));
        // A shade of 0 keeps the leather's own colour; more makes the part darker, as for the base
        // under the seat.
        Form Leather(SKPath shape, float bevel, float shade = 0) => new(shape, Finish.Gloss, Ramp.Of(leather.Darker(shade)), bevel);
        var back = Path("M16 62 C10 30 14 4 34 5 C42 0 58 0 66 5 C86 4 90 30 84 62Z");

        line.Fill(Oval(x, foot, size * 0.6f, size * 0.08f), Ink.Solid(SKColors.Black.Faded(0.6f), size * 0.04f));
        // The order builds the chair from back to front: feet, back, base, seat, arms. The buttons
        // stand in rows of 4, 3 and 4, each centred on 50: 27.5 to 72.5, then 35 to 65. Studs
        // along the back stop at 56, where the seat begins.
        line.Canvas.At(x - size / 2, foot - size, size / 100, () => line.Canvas.Draw(
        [
            new(Polygon((14, 90), (22, 90), (20, 100), (16, 100)).Mirrored(), Finish.Metal, studs, 2),
            Leather(back, 10),
            .. from row in Enumerable.Range(0, 3)
               from column in Enumerable.Range(0, 4 - row % 2)
               select Form.Flat(Oval(50 + (column - (3 - row % 2) / 2f) * 15, 16 + row * 13, 1.5f), leather.Darker(0.7f).ToString()),
            .. Patterns.Along(Patterns.Inset(back, 3), 5).Where(stud => stud.At.Y < 56).Select(stud => new Form(Oval(stud.At.X, stud.At.Y, 1.1f), Finish.Metal, studs, 0.8f, false)),
            Leather(Box(22, 74, 56, 18, 4), 5, 0.25f),
            Leather(Box(20, 56, 60, 21, 8), 9),
            Leather(Path("M2 50 C2 38 24 36 25 50 L25 93 L4 93Z").Mirrored(), 8, 0.1f),
            .. Enumerable.Range(0, 7).Select(i => new Form(Oval(14, 54 + i * 5.6f, 1.1f).Mirrored(), Finish.Metal, studs, 0.8f, false)),
        ], SKColors.Black.Faded(0.85f), 1.5f, 0.8f));
    }

    // number: the posts' foot; colours: rope, posts
    static void VelvetRope(SceneryLine line)
    {
        var (foot, high, posts) = (line.Y(0, 0.95f), line.Height * 0.25f, Ramp.Of(line.Second(_ => Ramp.Gold.Own)));
        // The first rope comes in from outside the picture, and both end at 150; the ends must
        // agree with the places of the posts below.
        foreach (var (from, to) in new[] { (-120f, 150f), (150, 440) })
        {
            // The rope hangs from 0.84 of the post's height, and its lowest point is at 0.52,
            // halfway to the control point.
            var rope = Path($"M{from} {foot - high * 0.84f} Q{(from + to) / 2} {foot - high * 0.2f} {to} {foot - high * 0.84f}");
            Glaze.Fill(line.Canvas, Tube(rope, 24), Finish.Gloss, Ramp.Of(line.Colour), 11);
        }
        // The posts come after the ropes to cover the joint at 150.
        foreach (var x in new[] { 150f, 440 })
        {
            line.Fill(Oval(x, foot, 62, 12), Ink.Solid(SKColors.Black.Faded(0.5f), 7));
            // Shaft and base are joined into one shape so that the bevel follows the outline of
            // both and no seam shows.
            Glaze.Fill(line.Canvas, Box(x - 8, foot - high, 16, high).With(Path($"M{x - 50} {foot} Q{x - 46} {foot - 18} {x - 10} {foot - 22} L{x + 10} {foot - 22} Q{x + 46} {foot - 18} {x + 50} {foot}Z")), Finish.Metal, posts, 8);
            Glaze.Fill(line.Canvas, Oval(x, foot - high, 19), Finish.Metal, posts, 16);
            Glaze.Fill(line.Canvas, Box(x - 15, foot - high * 0.88f, 30, 15, 5), Finish.Metal, posts, 6);
        }
    }

    // number: where it begins; colours: carpet, its borders
    static void Carpet(SceneryLine line)
    {
        var (far, middle, border) = (line.Y(0, 0.74f), line.Width / 2, line.Second(_ => Ramp.Gold.Own));
        // The inset counts three times at the near end, where the carpet is 1040 wide against 380
        // at the far end. So the border between 8 and 16 is 8 wide far off and 24 in front.
        SKPath Strip(float inside) => Polygon((middle - 190 + inside, far), (middle + 190 - inside, far), (middle + 520 - inside * 3, line.Height), (middle - 520 + inside * 3, line.Height));
        line.Fill(Strip(0), Ink.Down(far, line.Height, line.Colour.Darker(0.5f), line.Colour));
        line.Fill(Strip(8).Without(Strip(16)), Ink.Solid(border));
    }
}
