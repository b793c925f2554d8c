/*
 * Turns one symbol into a bitmap, one square wide and as many squares high as it has rows. Paint
 * draws it at double size in units of 100 to a square, leaving letters to RankPainter, tall
 * pictures to Tall and plain ones to OnPlate, and adds the caption last. The result is then shrunk
 * onto the final bitmap with its shadow, over a glow if it is a captioned symbol of one row.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints what stands on the reels: letters in the machine's face, pictures, and special symbols with a caption.</summary>
static class SymbolPainter
{
    const float Contour = 2.8f;

    public static SKBitmap Paint(MachineArt art, SymbolArt symbol, int size)
    {
        var height = size * symbol.Rows;
        if (symbol.IsBlank) return Easel.Empty(size, height);
        var ink = Tint.Of(art.dark).Darker(0.35f);

        // twice the size, then down: the bodies' light is computed for each pixel and wants smooth edges
        using var large = Easel.Paint(size * 2, height * 2, canvas =>
        {
            // From here on a square measures 100 whatever the size: for 200 pixels the bitmap is
            // 400 wide and the scale 4.
            canvas.Scale(size * 2 / 100f);
            if (symbol.IsRank) RankPainter.Paint(canvas, art, symbol.Picture, ink);
            else if (symbol.Rows > 1) Tall(canvas, art, symbol, ink);
            else if (symbol.Caption == "") canvas.At(5.5f, 4.5f, 0.89f, () => canvas.Draw(OnPlate(art, symbol), ink, Contour));
            else canvas.At(12, 3.5f, 0.76f, () => canvas.Draw(PictureBook.Open(symbol.Picture), ink, Contour));

            // The caption belongs to the lowest square, so three rows move it down by 200.
            if (symbol.Caption != "")
                canvas.At(2.5f, 1 + (symbol.Rows - 1) * 100, 0.95f, () => Banners.Paint(canvas, art, symbol.Caption, symbol.CaptionColour, ink));
        });
        return Easel.Paint(size, height, canvas =>
        {
            // Tall symbols are left out, as they have a glow of their own inside the plate.
            if (symbol is { Caption: not "", Rows: 1 })
            {
                var accent = Tint.Of(art.accent);
                using var glow = Ink.Round(size / 2f, size * 0.44f, size * 0.46f, accent.Lighter(0.4f).Faded(0.85f), accent.Faded(0.4f), accent.Faded(0));
                canvas.DrawRect(0, 0, size, size, glow);
            }
            using var shadow = Ink.DropShadow(size * 0.012f, size * 0.028f, size * 0.018f, 0.6f);
            // the library keeps what a filter has drawn for as long as the filter lives
            using var filter = shadow.ImageFilter;
            canvas.Put(large, new(0, 0, size, height), shadow);
        });
    }

    static Form[] OnPlate(MachineArt art, SymbolArt symbol)
    {
        var picture = PictureBook.Open(symbol.Picture);
        if (art.plate == PlateShape.None) return picture;

        // the picture reaches over the rim, or it would be too small to read
        const float overlap = 1.24f;
        var plate = Plates.Of(art.plate, PlateColour(art, symbol), Ramp.Named(art.frame), art.platePattern);
        // The picture never goes below 80: a room of 70 gives 86.8, but one of 60 would give 74.4
        // and is raised.
        return [.. plate.Placed(50, 49, 103), .. picture.Placed(50, 50, Math.Max(80, Plates.Room(art.plate) * overlap))];
    }

    static string PlateColour(MachineArt art, SymbolArt symbol)
    {
        // The colour follows the place among all symbols that are no ranks, blanks included.
        // Adding or moving an entry in the art therefore recolours the plates after it.
        var place = SymbolArt.Of(art).Where(other => !other.IsRank).TakeWhile(other => other.Codes[0] != symbol.Codes[0]).Count();
        return art.plateColours[place % art.plateColours.Length];
    }

    static void Tall(SKCanvas canvas, MachineArt art, SymbolArt symbol, SKColor ink)
    {
        var height = symbol.Rows * 100;
        var plate = Plates.Of(Shapes.Box(5, 5, 90, height - 12, 12), Shapes.Box(9, 9, 82, height - 20, 9), PlateColour(art, symbol), Ramp.Named(art.frame), art.platePattern);
        canvas.Draw(plate, ink, Contour * 0.84f);
        // Keeps the glow within the plate's second form, so its order of forms matters here. The
        // glow goes between plate and picture.
        canvas.Clipped(plate[1].Shape, () =>
        {
            using var glow = Ink.Round(50, height * 0.45f, height * 0.4f, Tint.Of(art.accent).Faded(0.75f), Tint.Of(art.accent).Faded(0));
            canvas.DrawPaint(glow);
        });
        // A caption takes more room at the foot, so the picture ends 26 above the bottom instead
        // of 16.
        var room = new SKRect(7, 14, 93, height - (symbol.Caption == "" ? 16 : 26));
        canvas.Draw(PictureBook.Open(symbol.Picture).FittedInto(room), ink, Contour * 0.84f);
    }
}
