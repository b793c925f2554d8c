/*
 * Lays pictures out in a grid, up to 16 on a sheet, and saves each sheet as a PNG. Draw cuts the
 * list into groups and names the files; DrawSheet shrinks a group's pictures to one width, places
 * them with their captions on an off-screen display and saves that.
 */
using System.Numerics;
using SkiaSharp;

namespace Brightwin.Desktop;

/// <summary>Puts small copies of many pictures side by side, each over its name.</summary>
static class ContactSheets
{
    const int Columns = 4, Rows = 4, CellWidth = 480, Gap = 6, Caption = 30;

    static readonly TextLook captionLook = new(Color.White, Color.White);

    /// <summary>Writes sheet-1.png and as many more as it takes; answers the files.</summary>
    public static List<string> Draw(IReadOnlyList<string> pictures, string folder)
    {
        var sheets = new List<string>();
        foreach (var some in pictures.Chunk(Columns * Rows))
        {
            // The count is read before the new name is added, so numbering starts at 1: 35
            // pictures give sheets 1 to 3 with 16, 16 and 3 of them.
            sheets.Add(Path.Combine(folder, $"sheet-{sheets.Count + 1}.png"));
            DrawSheet(some, sheets[^1]);
        }
        return sheets;
    }

    static void DrawSheet(string[] files, string sheet)
    {
        var pictures = Array.ConvertAll(files, Shrunk);
        // The first picture sets the row height for the whole sheet, so the pictures of a sheet
        // should share their proportions.
        var (stepX, stepY) = (CellWidth + Gap, pictures[0].Height + Caption);
        // The division rounds up: 5 files make (5 + 3) / 4 = 2 rows.
        using var display = Display.OffScreen(Columns * stepX + Gap, (files.Length + Columns - 1) / Columns * stepY + Gap);
        display.Batcher.Clear(new Color(0.1f, 0.1f, 0.12f));

        for (var i = 0; i < files.Length; i++)
        {
            // Heights grow upward, so rows are counted down from the display's top. Picture 5
            // stands in column 1 of row 1, with left = 6 + 486 = 492.
            var (left, top) = (Gap + i % Columns * stepX, display.Height - Gap - i / Columns * stepY);
            var bottom = top - pictures[i].Height;
            display.Batcher.Quad(pictures[i], new Extent(left, bottom, left + CellWidth, top), Color.White);
            var place = Matrix4x4.CreateScale(Caption * 0.6f) * Matrix4x4.CreateTranslation(left + CellWidth / 2f, bottom - Caption / 2f, 0);
            display.Text.Draw(new TextLayout { Text = Path.GetFileNameWithoutExtension(files[i]), Size = 1 }, place, captionLook);
        }
        display.SavePng(sheet);
    }

    static Picture Shrunk(string file)
    {
        using var whole = SKBitmap.Decode(file);
        // Keeps the proportions, so 1280x720 becomes 480x270; a very flat picture still gets one
        // row of pixels.
        var size = new SKImageInfo(CellWidth, Math.Max(1, CellWidth * whole.Height / whole.Width));
        using var small = whole.Resize(size, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return Picture.FromBitmap(small, file);
    }
}
