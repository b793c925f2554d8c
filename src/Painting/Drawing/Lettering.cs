/*
 * Turns text into one outline, starting from the glyphs of the bold face. Write goes letter by
 * letter: StyleFor swaps styles that would make a letter unreadable, Styled reshapes the glyph
 * near the origin, and only then is it moved to its place on the line. Wedge and Slab go on
 * through Serifs, which finds the ends of stems by cutting thin strips out of the letter and
 * measuring their Pieces. Race, Narrow and Wide change the whole text at the end. The baseline is
 * y = 0 and y grows downwards, so letters stand mostly at negative y.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The display faces of titles and of the letters on the reels.</summary>
public enum LetterStyle { Round, Bubble, Wedge, Slab, Race, Narrow, Wide, Bounce, Stencil, Chisel }

/// <summary>Makes display faces out of one bold text face: fattened, softened, leaned, or with serifs on its stems.</summary>
static class Lettering
{
    public static SKPath Write(string text, float size, LetterStyle style = LetterStyle.Round, float spacing = 0)
    {
        using var font = new SKFont(Fonts.Bold, size) { Hinting = SKFontHinting.None };
        // The gap after a letter: at size 100 it is 11 for Wedge and Slab, 7 for Bubble and
        // Bounce, and 5.5 otherwise, plus the spacing. A blank gets none of it, only its 0.32 of
        // the size.
        var air = size * (style is LetterStyle.Wedge or LetterStyle.Slab ? 0.11f : style is LetterStyle.Bubble or LetterStyle.Bounce ? 0.07f : 0.055f) + spacing;
        var words = new SKPath();
        var x = 0f;
        foreach (var letter in text)
        {
            if (letter == ' ')
            {
                x += size * 0.32f;
                continue;
            }
            var glyph = font.GetGlyph(letter);
            var outline = Styled(font.GetGlyphPath(glyph) ?? new SKPath(), size, StyleFor(letter, style)).Moved(x, 0);
            // Asks for the style of the whole text, so a 9 or an apostrophe, which StyleFor makes
            // Round, bounces too. Tilt and shift come from the character code, so equal letters
            // bounce alike: 'A' is 65, which gives -7 degrees and 0.04 of the size downwards.
            if (style == LetterStyle.Bounce) outline = outline.Turned(letter % 2 == 0 ? 7 : -7, x + size * 0.3f, -size * 0.35f).Moved(0, (letter % 3 - 1) * size * 0.04f);
            words = words.IsEmpty ? outline : words.With(outline);
            x += font.GetGlyphWidths([glyph])[0] + air;
        }
        // These work from the origin, so gaps change along with letters: in Narrow an advance of
        // 100 becomes 72. The negative skew leans Race to the right, as a point 100 above the
        // baseline moves by 22.
        return style switch
        {
            LetterStyle.Race => words.Changed(SKMatrix.CreateSkew(-0.22f, 0)),
            LetterStyle.Narrow => words.Scaled(0.72f, 1.08f),
            LetterStyle.Wide => words.Scaled(1.22f, 0.9f),
            _ => words,
        };
    }

    // With serifs an apostrophe reads as an I; blown up, a 9 closes to an 8; cut through, a G reads as a C.
    static LetterStyle StyleFor(char letter, LetterStyle style) => (letter, style) switch
    {
        ('\'', _) or ('9', LetterStyle.Bubble or LetterStyle.Bounce or LetterStyle.Stencil) => LetterStyle.Round,
        ('G', LetterStyle.Stencil) => LetterStyle.Chisel,
        _ => style,
    };

    /// <summary>
    /// The stencil's cut is placed relative to the baseline, at size 100 from y = -27 to -22, and
    /// spans x from -100 to 200. That covers a letter only while it is still near the origin,
    /// before Write moves it.
    /// </summary>
    static SKPath Styled(SKPath letter, float size, LetterStyle style) => style switch
    {
        LetterStyle.Chisel => letter.Fattened(size * 0.07f, SKStrokeJoin.Bevel),
        LetterStyle.Stencil => letter.Fattened(size * 0.06f, SKStrokeJoin.Miter).Without(Shapes.Box(-size, -size * 0.27f, size * 3, size * 0.05f)),
        LetterStyle.Bubble or LetterStyle.Bounce => letter.Softened(size * 0.10f).Fattened(size * 0.09f),
        LetterStyle.Wedge or LetterStyle.Slab => Serifs(letter.Fattened(size * 0.012f, SKStrokeJoin.Miter), size, style),
        _ => letter.Fattened(size * 0.05f),
    };

    /// <summary>
    /// Cuts a strip of 0.03 of the size off the bottom and then the top, and puts a serif on each
    /// piece that passes for the end of a stem. The strips are cut from the plain letter, not from
    /// the dressed one, so serifs already added are not measured as feet.
    /// </summary>
    static SKPath Serifs(SKPath letter, float size, LetterStyle style)
    {
        var bounds = letter.TightBounds;
        var stem = size * 0.17f;
        var dressed = letter;
        foreach (var top in new[] { false, true })
        {
            var edge = top ? bounds.Top : bounds.Bottom;
            var band = Shapes.Box(bounds.Left - 1, top ? edge : edge - size * 0.03f, bounds.Width + 2, size * 0.03f);
            foreach (var foot in Pieces(letter.Within(band)))
            {
                // At size 100 a foot has to be 10.2 to 29.75 wide and fill at least 2.6 of the
                // strip's height of 3, which leaves out long bars and slight touches.
                var isStem = foot.Width >= stem * 0.6f && foot.Width <= stem * 1.75f && foot.Height >= size * 0.026f;
                if (isStem && !IsBowl(letter, foot, top, size)) dressed = dressed.With(Serif(foot, edge, top ? 1 : -1, size, style));
            }
        }
        return dressed;
    }

    /// <summary>
    /// The sign of inwards leads from the edge into the letter: 1 at the top, -1 at the bottom.
    /// </summary>
    static SKPath Serif(SKRect foot, float edge, int inwards, float size, LetterStyle style)
    {
        var reach = size * (style == LetterStyle.Slab ? 0.075f : 0.085f);
        var left = foot.Left - reach;
        var right = foot.Right + reach;
        if (style == LetterStyle.Slab)
        {
            var thick = size * 0.095f;
            return Shapes.Box(left, Math.Min(edge, edge + inwards * thick), right - left, thick);
        }
        // The wedge narrows to slightly less than the foot's width, 1.5 less on each side at size
        // 100, so its inner end lies within a straight stem.
        var inner = edge + inwards * size * 0.17f;
        var bend = edge + inwards * size * 0.034f;
        return Shapes.Build(path =>
        {
            path.MoveTo(left, edge);
            path.QuadTo(foot.Left + size * 0.01f, bend, foot.Left + size * 0.015f, inner);
            path.LineTo(foot.Right - size * 0.015f, inner);
            path.QuadTo(foot.Right - size * 0.01f, bend, right, edge);
            path.Close();
        });
    }

    // A stem keeps its width a little further in; the bowl of an O, Q, S or J grows.
    static bool IsBowl(SKPath letter, SKRect foot, bool top, float size)
    {
        // Measures a second thin strip, at size 100 5.5 in from the edge, and takes the piece
        // beneath the foot's middle. A foot 20 wide counts as a bowl if that piece is wider than
        // 23.2; with no piece there it counts as a stem.
        var y = top ? foot.Top + size * 0.055f : foot.Bottom - size * 0.055f;
        var line = Shapes.Box(foot.Left - size, y - size * 0.006f, foot.Width + 2 * size, size * 0.012f);
        foreach (var piece in Pieces(letter.Within(line)))
            if (piece.Left < foot.MidX && piece.Right > foot.MidX) return piece.Width > foot.Width * 1.16f;
        return false;
    }

    /// <summary>
    /// The bounding box of each contour, holes included. Control points count as well, so the box
    /// of a curve may be larger than the curve.
    /// </summary>
    static List<SKRect> Pieces(SKPath shape)
    {
        var pieces = new List<SKRect>();
        using var steps = shape.CreateRawIterator();
        var points = new SKPoint[4];
        SKPathVerb verb;
        while ((verb = steps.Next(points)) != SKPathVerb.Done)
        {
            // A Move opens a new box, and the verbs after it widen the last one, so pieces[^1]
            // needs the Move that begins a contour.
            if (verb == SKPathVerb.Move) pieces.Add(new(points[0].X, points[0].Y, points[0].X, points[0].Y));
            var count = verb switch
            {
                SKPathVerb.Line => 2,
                SKPathVerb.Quad or SKPathVerb.Conic => 3,
                SKPathVerb.Cubic => 4,
                _ => 0,
            };
            for (var i = 0; i < count; i++)
            {
                var piece = pieces[^1];
                pieces[^1] = new(
                    Math.Min(piece.Left, points[i].X), Math.Min(piece.Top, points[i].Y),
                    Math.Max(piece.Right, points[i].X), Math.Max(piece.Bottom, points[i].Y));
            }
        }
        return pieces;
    }
}
