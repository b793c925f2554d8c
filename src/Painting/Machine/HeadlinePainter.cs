using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints the words of a celebration in the manner of a machine's title.</summary>
static class HeadlinePainter
{
    public const int Width = 1500, Height = 360, LowHeight = 216;

    /// <param name="face">Colour of the letters, such as "#E8101E".</param>
    public static SKBitmap Paint(string words, string face, int height = Height) =>
        LogoPainter.Paint(new() { title = words, face = face, letters = LetterStyle.Round }, Width, height, twoRows: false);
}
