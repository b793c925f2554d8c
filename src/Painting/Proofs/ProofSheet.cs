/*
 * Paints the given pictures in parallel, works out where each one goes, and then draws them with
 * their names on a single bitmap. Layout comes before drawing because the sheet's height is only
 * known once the last row is placed.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Pictures in rows with their names below, to be looked at.</summary>
static class ProofSheet
{
    const int Width = 1920, Gap = 10, NameHeight = 26;

    /// <summary>Paints all pictures, side by side in time as well.</summary>
    public static SKBitmap Paint(IEnumerable<(string Name, Func<SKBitmap> Paint)> pictures, SKColor ground)
    {
        // Functions may run at the same time, so they must not change shared objects; AsOrdered
        // keeps the results in the order given.
        var painted = pictures.AsParallel().AsOrdered().Select(one => (one.Name, Picture: one.Paint())).ToArray();
        var places = new List<SKPointI>();
        int x = Gap, y = Gap, row = 0;
        foreach (var (_, picture) in painted)
        {
            // Starts a new row below the tallest picture of the last. With pictures 304 wide, six
            // fit and the seventh wraps.
            if (x + picture.Width > Width) (x, y, row) = (Gap, y + row + NameHeight + Gap, 0);
            places.Add(new(x, y));
            x += picture.Width + Gap;
            row = Math.Max(row, picture.Height);
        }
        return Easel.Paint(Width, y + row + NameHeight + Gap, canvas =>
        {
            canvas.Clear(ground);
            using var font = new SKFont(Fonts.Medium, 17);
            using var ink = Ink.Solid(ground.Green > 140 ? SKColors.Black : SKColors.White);
            foreach (var ((name, picture), place) in painted.Zip(places))
            {
                canvas.DrawBitmap(picture, place.X, place.Y, SKSamplingOptions.Default);
                var room = SKRect.Create(place.X, place.Y + picture.Height, picture.Width, NameHeight);
                canvas.Clipped(Shapes.Build(path => path.AddRect(room)), () => canvas.DrawText(name, room.Left, room.Bottom - 7, SKTextAlign.Left, font, ink));
                // The sheet owns the bitmaps it asked for and frees each once drawn.
                picture.Dispose();
            }
        });
    }
}
