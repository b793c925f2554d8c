/*
 * Draws a fixed-width picture of a game's pay lines, or of its ways when the art has no lines.
 * HeightOf and Paint make the same choice between the two, and both take their measures from
 * SpreadOf or WayCellOf, so the drawing fits the bitmap only as long as they share these. Boards
 * puts a number beside each small board, while Ways joins neighbouring reels by threads and writes
 * the product of their heights. Cell paints the squares of both.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints small boards, one for each pay line with the cells that it crosses, or how many ways lead over the reels.</summary>
public static class PayLinesPainter
{
    public const int Width = 1450;

    /// <summary>Smaller numbers could not be read.</summary>
    const float LeastDigitRoom = 23;

    /// <summary>
    /// MostHeight limits the whole picture and not one board: SpreadOf and WayCellOf shrink their
    /// cells until all rows, gaps and the sum fit into it.
    /// </summary>
    const float MostHeight = 640, LargestCell = 112, Gap = 18, LargestWayCell = 118, WayGap = 70, SumHeight = 130, SumWidth = 240;

    /// <summary>Those in which LinesManager draws the lines over the reels.</summary>
    static readonly string[] colours = ["#FFD03A", "#FF4A5A", "#3AC0FF", "#5AE86A", "#FF8A2A", "#C87AFF", "#FF6AC0", "#3AE8D0", "#F0F06A"];

    /// <summary>How the boards are spread over the picture.</summary>
    readonly record struct Spread(int Columns, int Rows, float Cell, float NumberRoom);

    /// <summary>Height of the picture in pixels.</summary>
    public static int HeightOf(PayLinesArt art)
    {
        if (art.lines.Length == 0) return (int)(art.rows * WayCellOf(art) + SumHeight);
        var spread = SpreadOf(art);
        // Each row of boards brings its own Gap. Twenty lines on five reels of three rows get 4
        // rows of cells of 45.2, so 4 * (135.6 + 18) = 614.4, rounded up to 615.
        return (int)MathF.Ceiling(spread.Rows * (spread.Cell * art.rows + Gap));
    }

    public static SKBitmap Paint(PayLinesArt art) => Easel.Paint(Width, HeightOf(art), canvas =>
    {
        if (art.lines.Length == 0) Ways(canvas, art);
        else Boards(canvas, art);
    });

    // the number of columns with the largest cells
    static Spread SpreadOf(PayLinesArt art) => Enumerable.Range(1, art.lines.Length).Select(columns =>
    {
        // Rounds up, so that a last row that is only partly filled counts: 20 lines in 3 columns
        // need 7 rows.
        var rows = (art.lines.Length + columns - 1) / columns;
        var isNumbered = art.lines.Length > 1;
        var leastNumberRoom = LeastDigitRoom * Math.Max(2, art.lines.Length.ToString().Length);
        // the number before a board takes as much room as one of its cells, or more where these are small
        var width = Width / (float)columns - Gap;
        // The smaller value fits in both cases, number room as wide as a cell or held at its
        // least. With 5 columns and 5 reels the width is 272, which gives 272 / 6 = 45.3 and (272
        // - 46) / 5 = 45.2, so the cell is 45.2 and the number keeps 46.
        var across = isNumbered ? Math.Min(width / (art.reels + 1), (width - leastNumberRoom) / art.reels) : width / art.reels;
        var down = (MostHeight / rows - Gap) / art.rows;
        var cell = Math.Min(LargestCell, Math.Min(across, down));
        return new Spread(columns, rows, cell, isNumbered ? Math.Max(cell, leastNumberRoom) : 0);
    }).MaxBy(spread => spread.Cell);

    /// <summary>
    /// Needs at least one line, as SpreadOf has no columns to choose from otherwise. A single line
    /// gets no number, for its numberRoom is 0.
    /// </summary>
    static void Boards(SKCanvas canvas, PayLinesArt art)
    {
        var (columns, _, cell, numberRoom) = SpreadOf(art);
        var step = Width / (float)columns;
        var digitSize = numberRoom > 0 ? DigitSize(art.lines.Length, numberRoom * 0.76f, Math.Max(cell, 2 * LeastDigitRoom) * 0.52f) : 0;
        for (var i = 0; i < art.lines.Length; i++)
        {
            // A last row with fewer boards is centred: of 7 lines in 3 columns, the seventh has i
            // / columns * columns = 6 and stands alone in its row.
            var inRow = Math.Min(columns, art.lines.Length - i / columns * columns);
            var left = (Width - inRow * step) / 2 + i % columns * step + (step - cell * art.reels - numberRoom) / 2;
            var top = i / columns * (cell * art.rows + Gap) + Gap / 2;
            // as on the reels, the colour goes by the line's number
            var number = i + 1;
            var colour = Tint.Of(colours[number % colours.Length]);
            if (numberRoom > 0)
                canvas.Sign(Lettering.Write(number.ToString(), digitSize).Centred(left + numberRoom * 0.42f, top + cell * art.rows / 2), SKColors.Black.Faded(0.7f), 1.6f);
            Board(canvas, art, art.lines[i], left + numberRoom, top, cell, colour);
        }
    }

    /// <summary>The size in which each number up to the last fits.</summary>
    static float DigitSize(int last, float width, float height) => Enumerable.Range(1, last).Min(number =>
    {
        // Measures at one size and scales in proportion, so the value tried does not limit the
        // result. Taking the smallest over all numbers gives every board digits of one size.
        const float tried = 60;
        var bounds = Lettering.Write(number.ToString(), tried).TightBounds;
        return tried * Math.Min(width / bounds.Width, height / bounds.Height);
    });

    static void Board(SKCanvas canvas, PayLinesArt art, string line, float left, float top, float cell, SKColor colour)
    {
        var crossed = art.CellsOf(line);
        canvas.Panel(new(left - 4, top - 4, left + cell * art.reels + 4, top + cell * art.rows + 4), cell * 0.22f, "#160830", "#281050", rim: 2, shadow: 2);
        for (var reel = 0; reel < art.reels; reel++)
            for (var row = 0; row < art.heights[reel]; row++)
                Cell(canvas, left + reel * cell, top + (row + art.Drop(reel)) * cell, cell, crossed.Contains((reel, row)) ? colour : null);

        // The points keep the order of the line's text, and the path stays open. Drop moves them
        // just as it moves the cells: with heights 3 and 5, the short reel starts one row lower.
        SKPoint[] points = [.. crossed.Select(at => new SKPoint(left + (at.Reel + 0.5f) * cell, top + (at.Row + art.Drop(at.Reel) + 0.5f) * cell))];
        using var way = Shapes.Build(path => path.AddPoly(points, false));
        using var around = Ink.Line(SKColors.Black.Faded(0.55f), cell * 0.17f);
        using var thread = Ink.Line(SKColors.White, cell * 0.09f);
        // The broad dark stroke must come first, for the thin white one lies on top and keeps it
        // as an outline.
        canvas.DrawPath(way, around);
        canvas.DrawPath(way, thread);
    }

    /// <summary>
    /// The box leaves 5% free on each side, so callers can set cells edge to edge. Without a colour
    /// the cell is painted dark, as one that the line misses.
    /// </summary>
    internal static void Cell(SKCanvas canvas, float left, float top, float size, SKColor? lit)
    {
        var box = Shapes.Box(left + size * 0.05f, top + size * 0.05f, size * 0.9f, size * 0.9f, size * 0.17f);
        if (lit is { } colour)
        {
            Glaze.Fill(canvas, box, Finish.Gloss, Ramp.Of(colour), size * 0.16f);
            return;
        }
        using var dark = Ink.Down(top, top + size, Tint.Of("#4A2A80"), Tint.Of("#38206A"));
        canvas.DrawPath(box, dark);
    }

    /// <summary>
    /// The tightest of three limits. Five reels of three rows allow 170 by height and 172 by width,
    /// so the cap of 118 holds and the picture is 3 * 118 + 130 = 484 high.
    /// </summary>
    static float WayCellOf(PayLinesArt art) =>
        Math.Min(LargestWayCell, Math.Min((MostHeight - SumHeight) / art.rows, (Width - SumWidth) / art.reels - WayGap));

    static void Ways(SKCanvas canvas, PayLinesArt art)
    {
        var ways = art.heights.Aggregate(1L, (product, height) => product * height);
        var cell = WayCellOf(art);
        var step = cell + WayGap;
        var left = (Width - art.reels * step - SumWidth) / 2;
        var height = art.rows * cell;
        var sumLine = height + SumHeight * 0.55f;
        var edge = SKColors.Black.Faded(0.7f);

        // The threads go first, so that the cells cover their ends.
        Threads(canvas, art, left, cell);
        for (var reel = 0; reel < art.reels; reel++)
        {
            var x = left + reel * step;
            for (var row = 0; row < art.heights[reel]; row++) Cell(canvas, x, (row + art.Drop(reel)) * cell, cell, Tint.Of(colours[reel % colours.Length]));
            canvas.Sign(art.heights[reel].ToString(), x + cell / 2, sumLine, 60, 64, edge, 3);
            canvas.Sign(reel < art.reels - 1 ? "×" : "=", x + cell + WayGap / 2, sumLine, 34, 34, edge, 2.4f);
        }
        // The last reel's gap already holds the "=", so the sum stands in the SumWidth after it,
        // moved right by a quarter of WayGap to stay clear of the sign.
        var middleOfSum = left + art.reels * step + (SumWidth + WayGap / 2) / 2;
        canvas.Sign(ways.ToString(), middleOfSum, sumLine, SumWidth - WayGap / 2, 92, edge, 4);
        canvas.Picture(PictureBook.Open("star"), middleOfSum, height / 2f, 230);
    }

    // from every cell to every cell of the next reel
    static void Threads(SKCanvas canvas, PayLinesArt art, float left, float cell)
    {
        // Repeats the placing of the cells in Ways; a change to the step or the drop there must be
        // made here too.
        SKPoint Middle(int reel, int row) => new(left + reel * (cell + WayGap) + cell / 2, (row + art.Drop(reel) + 0.5f) * cell);

        using var thread = Ink.Line(SKColors.White.Faded(0.55f), 4);
        for (var reel = 0; reel < art.reels - 1; reel++)
            for (var from = 0; from < art.heights[reel]; from++)
                for (var to = 0; to < art.heights[reel + 1]; to++)
                    canvas.DrawLine(Middle(reel, from), Middle(reel + 1, to), thread);
    }
}
