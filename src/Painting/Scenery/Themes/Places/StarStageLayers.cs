/*
 * Paints a stage for celebrating: a pleated cloth with strings of glowing stars, and round steps
 * edged with lamps. All maps the two words to their painters, which share no state beyond the
 * SceneryLine they draw on. Both take their first number as the stage's height with the same
 * default of 0.76, so cloth and steps meet when these agree.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The stage on which players are celebrated.</summary>
static class StarStageLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["starcurtain"] = StarCurtain,
        ["podium"] = Podium,
    };

    // strings of stars before a cloth; number: the stage; colours: cloth, then the stars
    static void StarCurtain(SceneryLine line)
    {
        var foot = line.Y(0, 0.76f);
        // Folds are 76 wide but 74 apart; the overlap of 2 hides the seams.
        for (var x = 0f; x < line.Width; x += 74) line.Fill(Box(x, 0, 76, foot), Ink.Across(x, 0, x + 76, 0, line.Colour.Darker(0.6f), line.Colour, line.Colour.Lighter(0.12f), line.Colour.Darker(0.45f)));
        line.Fill(Box(0, 0, line.Width, foot), Ink.Down(0, foot, SKColors.Black.Faded(0.35f), SKColors.Black.Faded(0), SKColors.Black.Faded(0.3f)));
        var number = 0;
        for (var x = 24f; x < line.Width; x += 62, number++)
        {
            line.Fill(Box(x - 1, 0, 2, foot - line.Between(20, 130)), Ink.Solid(SKColors.White.Faded(0.4f)));
            // The gap is drawn anew after each star, so neighbouring strings don't form rows.
            for (var y = line.Between(20, 90); y < foot - 60; y += line.Between(84, 122))
            {
                // Colour 0 is the cloth and is skipped: with five colours, string 3 at y 100 gives
                // 1 + 103 % 4, colour 4. At least two colours are needed, or the remainder divides
                // by zero.
                var (size, colour) = (line.Between(13, 27), line.InTurn(1 + (number + (int)y) % (line.Colours.Length - 1)));
                line.Glow(x, y, size * 2.6f, colour.Faded(0.75f));
                Glaze.Fill(line.Canvas, Star(x, y, size, size * 0.48f, 5).Softened(2), Finish.Gloss, Ramp.Of(colour), size * 0.3f);
            }
        }
    }

    // steps with lamps on their edges; number: the uppermost; colours: carpet, lamps
    static void Podium(SceneryLine line)
    {
        const int steps = 4;
        var (top, lamps) = (line.Y(0, 0.76f), line.Second(_ => Tint.Of("#FFD84A")));
        // The uppermost step comes first; each later one lies 62 lower and is wider, and its tread
        // covers the foot of the one before.
        for (var step = 0; step < steps; step++)
        {
            var (y, half, high) = (top + step * 62, line.Width * (0.44f + step * 0.08f), 62f);
            line.Fill(Oval(line.Width / 2, y + 12, half, 26), Ink.Solid(line.Colour.Lighter(0.12f)));
            // The arc runs along the near side of the tread's oval, so the front joins it without
            // a gap.
            line.Fill(Path($"M{line.Width / 2 - half} {y + 12} A{half} 26 0 0 0 {line.Width / 2 + half} {y + 12} L{line.Width / 2 + half} {y + 12 + high} L{line.Width / 2 - half} {y + 12 + high}Z"), Ink.Down(y + 10, y + 90, line.Colour, line.Colour.Darker(0.55f)));
            for (var i = -22; i <= 22; i++)
            {
                // Dividing by 22.5 keeps share within 0.978, so the root stays above zero and the
                // lamps stop short of the corners.
                var share = i / 22.5f;
                // This follows the same oval as the tread, 14 below its near edge.
                var (x, lampY) = (line.Width / 2 + half * share, y + 26 + 26 * MathF.Sqrt(1 - share * share));
                line.Glow(x, lampY, 32, lamps.Faded(0.7f));
                line.Fill(Oval(x, lampY, 8), Ink.Round(x - 2, lampY - 2, 9, SKColors.White, lamps.Lighter(0.4f), lamps));
            }
        }
    }
}
