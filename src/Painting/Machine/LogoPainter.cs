/*
 * Turns a title into a picture of thick, arched letters. Lay writes and bends the outline, Within
 * shrinks it if its surroundings would not fit, and Paint then draws glow, depth, rim and face
 * from back to front. Both steps also hand on the size called letter, from which nearly all widths
 * are taken, so that rim, depth and shine keep their proportions at each picture size.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints a title as thick letters in a metal rim, bent to an arc.</summary>
static class LogoPainter
{
    public static SKBitmap Paint(MachineArt art, int width, int height, bool twoRows) => Easel.Paint(width, height, canvas =>
    {
        var metal = Ramp.Named(art.frame);
        var ink = Tint.Of(art.dark).Darker(0.45f);
        // Arguments are evaluated from left to right: Lay has set letter before Within reads it
        // and perhaps makes it smaller.
        var title = Within(Lay(art, width, height, twoRows, out var letter), width, height, ref letter);
        var rim = title.Fattened(letter * 0.16f);
        // Together with the rim this reaches 0.26 of a letter beyond the title; Within reckons
        // with the same 0.26 and has to change along with it.
        var around = rim.Fattened(letter * 0.10f);

        using (var glow = Ink.Solid(Tint.Of(art.accent).Faded(0.8f), letter * 0.1f)) canvas.DrawPath(around, glow);
        Extrude(canvas, around, ink, letter * 0.13f);
        Extrude(canvas, rim, metal.Dark, letter * 0.08f);
        Glaze.Fill(canvas, rim, Finish.Metal, metal, letter * 0.055f);
        using (var line = Ink.Line(ink.Faded(0.86f), letter * 0.04f)) canvas.DrawPath(title, line);
        Glaze.Fill(canvas, title, Finish.Gloss, Ramp.Of(art.face), letter * 0.09f);
        // Lift paints without a shape of its own and needs this clip, or it would light the whole
        // picture.
        canvas.Clipped(title, () =>
        {
            Lift(canvas, title, Tint.Of(art.face), Tint.Of(art.accent));
            Sheen(canvas, title, letter);
        });

        var bounds = rim.Bounds;
        if (twoRows) return;
        Sparkle(canvas, bounds.Left + letter * 0.2f, bounds.Top + letter * 0.25f, letter * 0.30f);
        Sparkle(canvas, bounds.Right - letter * 0.3f, bounds.Top + letter * 0.35f, letter * 0.36f);
    });

    public static void Sparkle(SKCanvas canvas, float x, float y, float radius)
    {
        using (var glow = Ink.Round(x, y, radius * 0.8f, SKColors.White.Faded(0.8f), SKColors.White.Faded(0))) canvas.DrawCircle(x, y, radius * 0.8f, glow);
        using var white = Ink.Solid(SKColors.White);
        canvas.DrawPath(Shapes.Star(x, y, radius, radius * 0.11f, 4, 0), white);
    }

    static SKPath Lay(MachineArt art, int width, int height, bool twoRows, out float letter)
    {
        // A title of one word stays a single row even when two are asked for.
        var rows = twoRows ? Split(art.title) : [art.title];
        var rowPaths = rows.Select(row => Lettering.Write(row, 100, art.letters, 2)).ToArray();
        if (rows.Length == 2)
        {
            // a short row may stand larger, which fills the tile better
            var widest = rowPaths.Max(row => row.TightBounds.Width);
            // Rows 300 and 250 wide both end at 300, for 1.2 is allowed; one of 200 would need 1.5
            // and stops at 1.35, which is 270.
            rowPaths = [.. rowPaths.Select(row => Stretch(row, Math.Min(1.35f, widest / row.TightBounds.Width)))];
            var first = rowPaths[0].TightBounds;
            var second = rowPaths[1].TightBounds;
            // The rows are placed by their stretched bounds, 13 above and 13 below the zero line:
            // a gap of 26 before scaling.
            rowPaths = [rowPaths[0].Moved(-first.MidX, -first.Bottom - 13), rowPaths[1].Moved(-second.MidX, -second.Top + 13)];
        }
        var title = rowPaths.Aggregate((all, row) => all.With(row));
        var bounds = title.TightBounds;
        // The shares below 1 leave room for rim, glow and depth, and for the ends, which the bend
        // makes higher.
        var scale = Math.Min(width * 0.91f / (bounds.Width + 30), height * 0.74f / bounds.Height);
        letter = 72 * scale;
        var half = bounds.Width * scale / 2;
        var arc = twoRows ? 0.14f : 0.34f;
        return title
            .Moved(-bounds.MidX, -bounds.MidY)
            .Scaled(scale, scale)
            .Bent(point =>
            {
                // 0 in the middle and 1 at both ends. In a single row the height is thus
                // multiplied by 0.847 in the middle and 1.187 at the ends, while the middle rises
                // by 0.02 of the picture's height and the ends sink by 0.03.
                var aside = point.X / half * (point.X / half);
                return new(point.X, point.Y * (1 - arc * 0.45f + arc * aside) + height * 0.05f * (aside - 0.4f));
            })
            .Moved(width / 2f, height / 2f - letter * 0.05f);
    }

    /// <summary>Shrinks a title whose rim, depth or glow would leave the picture, as they do with a short word.</summary>
    static SKPath Within(SKPath title, int width, int height, ref float letter)
    {
        // Adds up what Paint draws around the title: 0.26 for rim and contour, 0.25 for the glow
        // on each side, and 0.13 below for the depth.
        var whole = title.Fattened(letter * 0.26f).Bounds;
        whole.Inflate(letter * 0.25f, letter * 0.25f);
        whole.Bottom += letter * 0.13f;
        if (whole.Left >= 0 && whole.Top >= 0 && whole.Right <= width && whole.Bottom <= height) return title;

        // The scale stays 1 when the whole would fit but only lies too far to one side.
        var scale = Math.Min(1, Math.Min(width / whole.Width, height / whole.Height));
        letter *= scale;
        // Scaling happens around 0 0, so the title goes there first and then back as near to its
        // old place as fits. In a height of 170, a whole 160 high with its middle at 92 may lie
        // from 80 to 90 and comes to 90.
        return title
            .Moved(-whole.MidX, -whole.MidY)
            .Scaled(scale, scale)
            .Moved(
                Math.Clamp(whole.MidX, whole.Width * scale / 2, width - whole.Width * scale / 2),
                Math.Clamp(whole.MidY, whole.Height * scale / 2, height - whole.Height * scale / 2));
    }

    static SKPath Stretch(SKPath row, float scale) => row.Scaled(scale, scale);

    static string[] Split(string title)
    {
        var words = title.Split(' ');
        if (words.Length < 2) return [title];
        // Cuts where the two rows differ least in length; on a tie MinBy keeps the first. "BOOK OF
        // GOLD" differs by 3 at both cuts and becomes "BOOK" and "OF GOLD".
        var cut = Enumerable.Range(1, words.Length - 1)
            .MinBy(i => Math.Abs(string.Join(' ', words.Take(i)).Length - string.Join(' ', words.Skip(i)).Length));
        return [string.Join(' ', words.Take(cut)), string.Join(' ', words.Skip(cut))];
    }

    static void Extrude(SKCanvas canvas, SKPath shape, SKColor colour, float depth)
    {
        using var paint = Ink.Solid(colour);
        // Copies one step lower each make the depth: 8.3 gives nine, moved by 0 to 8.
        for (var i = 0; i < depth; i++) canvas.DrawPath(shape.Moved(0, i), paint);
    }

    /// <summary>Lights the letters, the more the darker their colour: a deep red would sink into its own contour.</summary>
    static void Lift(SKCanvas canvas, SKPath title, SKColor face, SKColor accent)
    {
        // The weights follow how bright the eye finds each channel. "#E8101E" gives about 0.68;
        // white gives 0 and is left as it is.
        var darkness = 1 - (0.3f * face.Red + 0.59f * face.Green + 0.11f * face.Blue) / 255;
        using var light = Ink.Down(title.Bounds.Top, title.Bounds.Bottom, accent.Lighter(0.4f).Faded(darkness * 0.75f), face.Faded(darkness), face.Faded(darkness));
        // Screen can only lighten what is already there.
        light.BlendMode = SKBlendMode.Screen;
        canvas.DrawPaint(light);
    }

    static void Sheen(SKCanvas canvas, SKPath title, float letter)
    {
        var bounds = title.Bounds;
        using var light = Ink.Down(bounds.Top, bounds.MidY, SKColors.White.Faded(0.34f), SKColors.White.Faded(0.05f));
        // Only a title lower than 1.7 letters gets the sheen, since a single curve across the
        // middle suits one row. Its lower edge sags from 0.05 of a letter above the middle at the
        // sides to 0.035 below it in the centre.
        if (bounds.Height < letter * 1.7f)
            canvas.DrawPath(Shapes.Build(path =>
            {
                path.MoveTo(bounds.Left, bounds.Top);
                path.LineTo(bounds.Right, bounds.Top);
                path.LineTo(bounds.Right, bounds.MidY - letter * 0.05f);
                path.QuadTo(bounds.MidX, bounds.MidY + letter * 0.12f, bounds.Left, bounds.MidY - letter * 0.05f);
                path.Close();
            }), light);
    }
}
