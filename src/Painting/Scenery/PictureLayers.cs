using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Pictures of the picture book as parts of a scene.</summary>
static class PictureLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["picture"] = Picture,
    };

    // a picture by name, then x, y and size in shares of the height, and its turn
    static void Picture(SceneryLine line)
    {
        float size = line.Number(2, 0.2f) * line.Height, x = line.Number(0, 0.1f) * line.Width, y = line.Number(1, 0.85f) * line.Height;
        line.Fill(Shapes.Oval(x, y + size * 0.46f, size * 0.52f, size * 0.09f), Ink.Solid(SKColors.Black.Faded(0.45f), size * 0.04f));
        line.Canvas.Save();
        line.Canvas.RotateDegrees(line.Number(3, 0), x, y);
        line.Canvas.At(x - size / 2, y - size / 2, size / 100, () => line.Canvas.Draw(PictureBook.Open(line.Word), SKColors.Black.Faded(0.85f), 2.2f));
        line.Canvas.Restore();
    }
}
