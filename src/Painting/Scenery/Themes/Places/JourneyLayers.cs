/*
 * Paints a winding road, a pot of treasure and a floor of coins as named layers. HighRoad and
 * CoinFloor both run a counter from far to near and derive place and size from it, so what is
 * painted later is larger and covers what lies behind. TreasurePot instead puts ready pictures
 * into a square of 100 units and scales that to its size. Between scatters pebbles and coins, and
 * the SceneryLine is all that the painters are given.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The road of the adventure, and the cave that has the treasure.</summary>
static class JourneyLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["highroad"] = HighRoad,
        ["treasurepot"] = TreasurePot,
        ["coinfloor"] = CoinFloor,
    };

    // it winds from the hills to the front; numbers: where it begins; colours: its dust, its stones
    static void HighRoad(SceneryLine line)
    {
        const int steps = 90;
        var horizon = line.Y(0, 0.5f);
        (float X, float Y, float Half) At(int step)
        {
            // The power crowds the steps towards the horizon: halfway, at step 45, near is only
            // 0.35.
            var near = MathF.Pow(step / (float)steps, 1.5f);
            // The swing grows from 0.06 to 0.42 of the width and the half breadth from 8 to 126.
            // The road ends at 1.04 of the height, below the picture's edge.
            return (line.Width * (0.5f + MathF.Sin(step / (float)steps * 7.6f + 0.7f) * (0.06f + 0.36f * near)), float.Lerp(horizon, line.Height * 1.04f, near), 8 + 118 * near);
        }
        // Down the left edge and back up the right one; without Reverse the outline would cross
        // itself. The factor changes the breadth and leaves the bends where they are.
        SKPath Road(float wider) => Polygon(
        [
            .. Enumerable.Range(0, steps + 1).Select(step => (At(step).X - At(step).Half * wider, At(step).Y)),
            .. Enumerable.Range(0, steps + 1).Reverse().Select(step => (At(step).X + At(step).Half * wider, At(step).Y)),
        ]);
        // The wider, darker road must come first, as only its rim may show beside the real one.
        line.Fill(Road(1.22f).Moved(0, 5), Ink.Solid(line.Colour.Darker(0.6f).Faded(0.6f)));
        line.Fill(Road(1), Ink.Down(horizon, line.Height, line.Colour.Lighter(0.35f), line.Colour, line.Colour.Darker(0.12f)));
        // The first steps are left out: at step 6 the half breadth is about 10 and a pebble is
        // already less than one unit in radius.
        for (var step = 6; step < steps; step++)
        {
            var (x, y, half) = At(step);
            for (var i = 0; i < 3; i++)
                line.Fill(Oval(x + line.Between(-0.85f, 0.85f) * half, y + line.Between(-4, 4), half * 0.09f, half * 0.045f), Ink.Solid(line.Colour.Darker(line.Between(0.1f, 0.35f)).Faded(0.7f)));
            // Steps 8, 12 and so on up to 88 get a pair of stones, at 1.12 of the half breadth,
            // between the road's edge and the end of the dark rim.
            if (step % 4 != 0) continue;
            foreach (var side in new[] { -1.12f, 1.12f }) line.Lit(Oval(x + side * half, y, half * 0.16f, half * 0.12f), line.Second(_ => Tint.Of("#D8D8E0")));
        }
    }

    // numbers: x, foot, size; colours: the pot, its jewels
    static void TreasurePot(SceneryLine line)
    {
        var (x, foot, size) = (line.Across(line.Number(0, 0.1f)), line.Y(1, 0.9f), line.Y(2, 0.3f) * line.Room);
        line.Fill(Oval(x, foot, size * 0.55f, size * 0.08f), Ink.Solid(SKColors.Black.Faded(0.6f), size * 0.04f));
        line.Glow(x, foot - size * 0.7f, size * 0.95f, Tint.Of("#FFC02A").Faded(0.85f));
        // Later forms cover earlier ones: the money, then the pot, then the star on its belly. The
        // picture's lower edge lies 0.02 of the size below the foot, within the shadow.
        line.Canvas.At(x - size / 2, foot - size * 0.98f, size / 100, () => line.Canvas.Draw(
            [.. JackpotPictures.Money(4), .. JackpotPictures.Pot(line.Colour.ToString()), Form.Gold(Star(50, 69, 15, 7, 5).Softened(1.5f), 4)], SKColors.Black.Faded(0.85f), 1.8f, 0.9f));
        // Each glint has its offset across, its height above the foot and its radius, all as
        // shares of the size.
        foreach (var (dx, dy, star) in new[] { (-0.2f, 0.84f, 0.11f), (0.22f, 0.74f, 0.08f), (0.05f, 0.94f, 0.07f) })
            line.Fill(Star(x + dx * size, foot - dy * size, size * star, size * star * 0.16f, 4, 0), Ink.Solid(SKColors.White));
    }

    // number: where the heaps begin; the colours are those of the jewels among the coins
    static void CoinFloor(SceneryLine line)
    {
        var top = line.Y(0, 0.84f);
        for (var i = 0; i < 620; i++)
        {
            var near = i / 620f;
            var x = line.Between(-20, line.Width + 20);
            // Zero in the middle and one at either edge. The far coins therefore begin 130 lower
            // in the middle than at the edges, which heaps them up at the sides.
            var side = MathF.Abs(x / line.Width * 2 - 1);
            var (y, radius) = (float.Lerp(top + 130 * (1 - side * side), line.Height + 10, near), 17 + 15 * near);
            // Numbers 7, 30, 53 and so on become jewels in place of coins.
            if (i % 23 == 7)
            {
                line.Canvas.At(x - radius, y - radius * 1.6f, radius * 2 / 100, () => line.Canvas.Draw(Things.Jewel(line.InTurn(i).ToString(), 8), SKColors.Black.Faded(0.7f), 3));
                continue;
            }
            // The dark oval 4 units lower shows below the face as the coin's thickness.
            line.Fill(Oval(x, y + 4, radius, radius * 0.52f), Ink.Solid(Tint.Of("#7A4204")));
            line.Fill(Oval(x, y, radius, radius * 0.52f), Ink.Across(x - radius, y, x + radius, y, Tint.Of("#FFF0A0"), Tint.Of("#FFC01E"), Tint.Of("#C87808")));
            line.Fill(Oval(x, y, radius * 0.7f, radius * 0.34f), Ink.Line(Tint.Of("#B06A08"), 1.6f));
        }
    }
}
