/*
 * Draws a hotel bar as layers looked up by word: the wall of mirrors and bottles, the counter
 * before it, and a cocktail. The back wall goes bay by bay, and a helper fills the shelves inside
 * the clip of each mirror. Frames, pillars and the top beam follow, so they cover the edges of
 * what lies behind. The shelves choose bottles from a shared list of outlines and colours from the
 * third one on.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The bar of a good hotel: bottles before a mirror, and the counter.</summary>
static class BarLayers
{
    /// <summary>
    /// Outlines about 100 wide with their feet near 200; shorter bottles begin lower down instead
    /// of ending higher up. Shelf relies on this when it sets them on the board, so a new outline
    /// should end there too.
    /// </summary>
    static readonly string[] bottles =
    [
        "M38 0 L62 0 L62 30 C62 44 84 48 84 64 L84 196 C84 204 16 204 16 196 L16 64 C16 48 38 44 38 30Z",
        "M40 0 L60 0 L60 62 C60 84 78 88 78 108 L78 196 C78 204 22 204 22 196 L22 108 C22 88 40 84 40 62Z",
        "M42 30 L58 30 L58 84 C92 92 96 130 92 160 C88 206 12 206 8 160 C4 130 8 92 42 84Z",
        "M36 50 L64 50 L64 76 L90 88 L90 196 C90 204 10 204 10 196 L10 88 L36 76Z",
    ];

    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["backbar"] = BackBar,
        ["barcounter"] = BarCounter,
        ["cocktail"] = Cocktail,
    };

    // number: its foot; colours: wood, light, then what is in the bottles
    static void BackBar(SceneryLine line)
    {
        const int bays = 5;
        var (foot, step, light) = (line.Y(0, 0.76f), line.Width / bays, line.Second(_ => Tint.Of("#FFC060")));
        line.FillAll(Ink.Down(0, foot, line.Colour.Darker(0.5f), line.Colour));
        for (var bay = 0; bay < bays; bay++)
        {
            // The 34 left free on both sides makes a gap of 68 between mirrors, which the pillar
            // of 30 and the gold frames share.
            var (left, right) = (bay * step + 34, (bay + 1) * step - 34);
            // The control point at 30 pulls the curve only halfway up from 210, so the arch peaks
            // at 120.
            var mirror = Path($"M{left} {foot} L{left} 210 Q{(left + right) / 2} 30 {right} 210 L{right} {foot}Z");
            line.Fill(mirror, Ink.Down(90, foot, Tint.Of("#16384A"), Tint.Mix(Tint.Of("#2A6A72"), light, 0.35f), light));
            line.Canvas.Clipped(mirror, () =>
            {
                foreach (var gleam in new[] { 60f, 170 }) line.Shine(Polygon((left + gleam, 0), (left + gleam + 60, 0), (left + gleam - 260, foot), (left + gleam - 320, foot)), Ink.Solid(SKColors.White.Faded(0.13f)));
                // Boards lie 30, 230 and 430 above the foot. The tallest bottle is about 158 high
                // at the largest scale, so it fits below the next board.
                for (var shelf = 0; shelf < 3; shelf++) Shelf(line, left, right, foot - 30 - shelf * 200, light);
            });
            // The mirror is taken out of its widened copy, which leaves a ring; filled whole, it
            // would cover the bottles just painted.
            Glaze.Fill(line.Canvas, mirror.Fattened(20).Without(mirror), Finish.Metal, Ramp.Gold, 8);
        }
        for (var bay = 0; bay <= bays; bay++) Glaze.Fill(line.Canvas, Box(bay * step - 15, 0, 30, foot), Finish.Gloss, Ramp.Of(line.Colour), 10);
        Glaze.Fill(line.Canvas, Box(-20, -10, line.Width + 40, 60), Finish.Gloss, Ramp.Of(line.Colour), 16);
    }

    static void Shelf(SceneryLine line, float left, float right, float y, SKColor light)
    {
        line.Shine(Box(left, y - 170, right - left, 176), Ink.Down(y - 170, y, light.Faded(0), light.Faded(0.75f)));
        // Has no step of its own: x moves on at the end of the body by the bottle's real width and
        // a gap. The last bottle may pass the right side, where the caller's clip cuts it.
        for (var x = left + line.Between(4, 16); x < right - 40;)
        {
            // The first two colours are wood and light, so bottles start at index 2. The cast
            // drops the fraction: with five colours, a draw of 1.7 gives index 3.
            var (scale, colour) = (line.Between(0.62f, 0.78f), line.InTurn(2 + (int)line.Between(0, line.Colours.Length - 2)));
            // Scaled first and moved afterwards, so the move isn't scaled too; 201 * scale lifts
            // the foot onto the board.
            var bottle = Path(bottles[(int)line.Between(0, bottles.Length)]).Scaled(scale, scale).Moved(x, y - 201 * scale);
            // Measured after the bottle is placed, so label, star and cap follow the outline that
            // was chosen.
            var (body, middle) = (bottle.Bounds, bottle.Bounds.MidX);
            // its twin in the mirror
            line.Fill(bottle.Moved(13, -9), Ink.Solid(colour.Darker(0.5f).Faded(0.45f)));
            Glaze.Fill(line.Canvas, bottle, Finish.Gloss, Ramp.Of(colour), 9);
            line.Fill(Box(body.Left + 8, body.Bottom - 56, body.Width - 16, 34, 3), Ink.Solid(Tint.Of("#FFF4D8")));
            line.Fill(Star(middle, body.Bottom - 39, 10, 5, 5), Ink.Solid(colour.Darker(0.3f)));
            Glaze.Fill(line.Canvas, Box(middle - 9, body.Top - 3, 18, 17, 3), Finish.Metal, Ramp.Gold, 4);
            x += body.Width + line.Between(5, 16);
        }
        // Comes last, so the board's front edge covers the feet of the bottles.
        line.Fill(Box(left, y, right - left, 9), Ink.Down(y, y + 9, SKColors.White, light));
    }

    // number: its top; colours: front, top
    static void BarCounter(SceneryLine line)
    {
        var (top, wood) = (line.Y(0, 0.76f), Ramp.Of(line.Colour));
        line.Fill(Box(0, top, line.Width, line.Height - top), Ink.Down(top, line.Height, line.Colour.Darker(0.55f), line.Colour, line.Colour.Darker(0.5f)));
        // Panels of 190 every 214 leave 24 of the front visible between them.
        for (var x = -20f; x < line.Width; x += 214) Glaze.Fill(line.Canvas, Box(x, top + 76, 190, 250, 12), Finish.Gloss, wood, 14);
        Glaze.Fill(line.Canvas, Box(-20, top + 44, line.Width + 40, 13, 6), Finish.Metal, Ramp.Gold, 6);
        // Spans top - 8 to top + 42 and so ends just above the gold strip, which starts at top +
        // 44.
        Glaze.Fill(line.Canvas, Box(-20, top - 8, line.Width + 40, 50, 12), Finish.Gloss, Ramp.Of(line.Second(colour => colour.Lighter(0.2f))), 14);
        Glaze.Fill(line.Canvas, Box(-20, line.Height - 74, line.Width + 40, 22, 11), Finish.Metal, Ramp.Gold, 10);
    }

    // numbers: x, foot, size; colours: drink, umbrella
    static void Cocktail(SceneryLine line)
    {
        var (x, foot, size) = (line.Across(line.Number(0, 0.1f)), line.Y(1, 0.76f), line.Y(2, 0.2f) * line.Room);
        var umbrella = line.Second(_ => Tint.Of("#FF5A8A")).ToString();
        line.Glow(x, foot - size * 0.6f, size * 0.7f, line.Colour.Faded(0.4f));
        // Units of 100 are mapped so that 50, 100 falls on x and the foot. The pieces run from
        // back to front: the umbrella comes before the glass, whose bowl covers the stick, then
        // the drink and the slice on the rim.
        line.Canvas.At(x - size / 2, foot - size, size / 100, () => line.Canvas.Draw(
        [
            Form.Matte(Box(66, -4, 2.4f, 50).Turned(24, 67, 40), "#F8E0B0", 1),
            Form.Gloss(Path("M52 8 C62 -16 100 -14 104 14 C96 8 90 8 86 13 C80 6 74 6 69 12 C63 5 57 4 52 8Z").Turned(16, 78, 4), umbrella, 5),
            Form.Gloss(Path("M4 18 L96 18 L55 62 L55 90 C70 92 76 95 76 99 L24 99 C24 95 30 92 45 90 L45 62Z"), "#D8F0FF", 4),
            Form.Gloss(Path("M15 25 L85 25 L50 58Z"), line.Colour.ToString(), 9, false),
            Form.Gloss(Oval(24, 20, 12).Without(Oval(24, 20, 4)), "#FF9A1A", 3),
        ], SKColors.Black.Faded(0.8f), 2, 1));
    }
}
