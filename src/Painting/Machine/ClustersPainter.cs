/*
 * Paints four small boards side by side, each with a tick or a cross beneath it. The verdicts are
 * not worked out here: they are written beside the cells in the table and have to agree with the
 * game's rule. By that table a group of six pays, a group of five does not, and two squares of
 * four that touch only at a corner do not pay either.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints for the pay table which groups of cells are clusters that pay, and which are not.</summary>
public static class ClustersPainter
{
    public const string Name = "cluster_examples";
    public const int Width = PayLinesPainter.Width, Height = 450;

    /// <summary>
    /// Rows in an example and letters in a row: with fewer, Board would index past the end.
    /// </summary>
    const int Side = 5;
    const float Cell = 62, Top = 20;

    /// <summary>One word a row; the letters are two symbols.</summary>
    static readonly (string Cells, bool Pays)[] examples =
    [
        ("..... .aa.. .aaa. ..a.. .....", true),
        ("aa... aa..b aa.bb a..bb ...bb", true),
        ("..... .aa.. .aaa. ..... .....", false),
        ("aa... aa... ..aa. ..aa. .....", false),
    ];

    public static SKBitmap Paint() => Easel.Paint(Width, Height, canvas =>
    {
        for (var i = 0; i < examples.Length; i++)
        {
            // Board i is centred in its own quarter of the width, and its verdict below uses the
            // same middle.
            var middle = (i + 0.5f) * Width / examples.Length;
            Board(canvas, examples[i].Cells.Split(' '), middle - Side * Cell / 2);
            var verdict = examples[i].Pays
                ? Form.Gloss(Shapes.Tube("M12 54 L40 80 L88 20", 20), "#3AD84A")
                : Form.Gloss(Shapes.Tube("M20 20 L80 80", 20).Mirrored(), "#F0283C");
            canvas.Picture([verdict], middle, Height - 56, 92);
        }
    });

    static void Board(SKCanvas canvas, string[] rows, float left)
    {
        canvas.Panel(new(left - 4, Top - 4, left + Side * Cell + 4, Top + Side * Cell + 4), 14, "#160830", "#281050", rim: 2, shadow: 2);
        for (var row = 0; row < Side; row++)
        {
            for (var reel = 0; reel < Side; reel++)
            {
                // A dot, like any letter but these two, gives null for a cell that is not lit.
                SKColor? lit = rows[row][reel] switch { 'a' => Tint.Of("#FFD03A"), 'b' => Tint.Of("#3AC0FF"), _ => null };
                PayLinesPainter.Cell(canvas, left + reel * Cell, Top + row * Cell, Cell, lit);
            }
        }
    }
}
