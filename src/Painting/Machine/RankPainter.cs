/*
 * Paints one rank letter in the style, colours and font of the machine. Paint centres the letter
 * and either hands it to Neon, which draws it as strokes of light, or builds a stack of forms for
 * the other styles. The caller scales the canvas so that the square measures 100.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>How the letters on the reels are made.</summary>
public enum RankStyle { Rimmed, Plain, Cast, Neon, Block, Plated }

/// <summary>Paints the letters 9 to A into the square of 100.</summary>
static class RankPainter
{
    public static void Paint(SKCanvas canvas, MachineArt art, string rank, SKColor ink)
    {
        // The rank must be one of SymbolArt.Ranks, or the index would be -1. Colours repeat when
        // there are fewer than ranks: with four of them, "K" at place 4 takes the first again.
        var colour = art.rankColours[Array.IndexOf(SymbolArt.Ranks, rank) % art.rankColours.Length];
        var metal = Ramp.Named(art.frame);
        var letter = Lettering.Write(rank, 96, art.letters, rank.Length > 1 ? -5 : 0).Centred(50, 50, 78, 70);
        Form[] Face(Form body) => body.Patterned(art.rankPattern, colour.Lighter(0.55f), 13);

        if (art.rankStyle == RankStyle.Neon)
        {
            Neon(canvas, letter.Fattened(3), Tint.Of(colour), ink);
            return;
        }
        // Forms are listed from back to front. Block therefore reverses its depths, laying the
        // copy moved furthest first and the face last, and Plated falls back to a card when the
        // machine has no plate.
        canvas.Draw(art.rankStyle switch
        {
            RankStyle.Plain => Face(Form.Gloss(letter.Fattened(4), colour, 10)),
            RankStyle.Cast => [new(letter.Fattened(13), Finish.Metal, metal, 6), Form.Gloss(letter.Fattened(2.5f), colour, 9)],
            RankStyle.Block =>
            [
                .. Enumerable.Range(1, 4).Reverse().Select(depth => Form.Matte(letter.Moved(depth * 1.4f - 3, depth * 1.6f - 3), colour.Darker(0.45f), 1, depth == 4)),
                .. Face(Form.Matte(letter.Moved(-3, -3), colour, 3)),
            ],
            RankStyle.Plated =>
            [
                .. Plates.Of(art.plate == PlateShape.None ? PlateShape.Card : art.plate, "#FFF4DC", metal).Placed(50, 50, 88),
                .. Face(Form.Gloss(letter, colour, 7)).Placed(50, 50, 70),
            ],
            _ => [new(letter.Fattened(9.5f), Finish.Metal, metal, 3.6f), Form.Flat(letter.Fattened(2.6f), colour.Darker(0.7f)), .. Face(Form.Gloss(letter, colour, 7, false))],
        }, ink, 2.6f);
    }

    /// <summary>
    /// Each stroke is narrower and lighter than the one before, so this order leaves a white core
    /// inside a coloured glow.
    /// </summary>
    static void Neon(SKCanvas canvas, SKPath letter, SKColor colour, SKColor ink)
    {
        using (var glass = Ink.Solid(Tint.Mix(ink, colour, 0.3f))) canvas.DrawPath(letter, glass);
        using (var glow = Ink.Line(colour, 7, 3)) canvas.DrawPath(letter, glow);
        using (var tube = Ink.Line(colour.Lighter(0.2f), 4.2f)) canvas.DrawPath(letter, tube);
        using var core = Ink.Line(colour.Lighter(0.88f), 1.6f);
        canvas.DrawPath(letter, core);
    }
}
