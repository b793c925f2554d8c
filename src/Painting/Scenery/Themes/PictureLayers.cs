using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Pictures of the picture book as parts of a scene.</summary>
static class PictureLayers
{
    /// <summary>A contour grows with its picture only so far, or a house would be drawn with a bolder pen than the symbols before it.</summary>
    const float ThickestContour = 4.5f;

    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["picture"] = Picture,
        ["aloft"] = Aloft,
        ["scatter"] = Scatter,
        ["silhouette"] = Silhouette,
    };

    // a picture by name, then how many, the heights between which they lie beside the reels, and their size
    static void Scatter(SceneryLine line)
    {
        var picture = PictureBook.Open(line.Word);
        for (var i = 0; i < line.Count(8); i++)
        {
            var y = float.Lerp(line.Y(1, 0.75f), line.Y(2, 0.95f), i / (float)line.Count(8));
            var placed = picture.Placed(line.Beside(i, 0.17f), y, line.Sized(line.Y(3, 0.12f) * line.Between(0.65f, 1)), line.Between(-14, 14));
            if (line.IsBehindReels(y)) continue;
            line.Canvas.Draw(placed, SKColors.Black.Faded(0.7f), contour: 2 * line.Room, seam: 1.5f * line.Room);
        }
    }

    // a picture or a glyph by name, in one colour as if far away; then x, y and size
    static void Silhouette(SceneryLine line)
    {
        var shape = PictureBook.Has(line.Word)
            ? new SKPath().With([.. PictureBook.Open(line.Word).Select(body => body.Shape)])
            : IconShapes.Of(line.Word, 50, 50, 100);
        var (x, y, size) = (line.Across(line.Number(0, 0.1f)), line.Y(1, 0.6f), line.Y(2, 0.3f));
        // what gets smaller stays on its ground
        y += shape.Fitted(x, y, size, size).TightBounds.Height * (1 - line.Room) / 2;
        if (line.IsBehindReels(y)) return;
        line.Lit(shape.Fitted(x, y, size * line.Room, size * line.Room), line.Colour);
    }

    // a picture by name that stands on the ground, then x, y and size in shares of the height, and its turn
    static void Picture(SceneryLine line)
    {
        const float foot = 0.46f;
        var (x, size) = (line.Across(line.Number(0, 0.1f)), line.Y(2, 0.2f));
        var ground = line.Y(1, 0.85f) + size * foot;
        size = line.Sized(size);
        if (line.IsBehindReels(ground - size * foot)) return;
        ground = line.BelowReels(ground, size);
        line.Fill(Shapes.Oval(x, ground, size * 0.52f, size * 0.09f), Ink.Solid(SKColors.Black.Faded(0.45f), size * 0.04f));
        Draw(line, x, ground - size * foot, size);
    }

    // the same for what flies, floats or hangs: it has no shadow below it
    static void Aloft(SceneryLine line) => Draw(line, line.Across(line.Number(0, 0.1f)), line.Aloft(line.Y(1, 0.85f)), line.Sized(line.Y(2, 0.2f)));

    static void Draw(SceneryLine line, float x, float y, float size)
    {
        var contour = Math.Min(2.2f, ThickestContour * 100 / size);
        line.Canvas.Save();
        line.Canvas.RotateDegrees(line.Number(3, 0), x, y);
        line.Canvas.At(x - size / 2, y - size / 2, size / 100, () => line.Canvas.Draw(PictureBook.Open(line.Word), SKColors.Black.Faded(0.85f), contour, contour * 0.68f));
        line.Canvas.Restore();
    }
}
