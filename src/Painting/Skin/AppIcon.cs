using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The picture by which the desktop knows the game; src/Desktop/Brightwin.ico holds it in all sizes.</summary>
public static class AppIcon
{
    const int Size = 256;

    public static SKBitmap Paint() => SkinSprite.Picture("app_icon", Size, () =>
    [
        Gold(Box(3, 3, 94, 94, 22), 6),
        Gloss(Box(9, 9, 82, 82, 17), "#6A1FC0", 9),
        .. PictureBook.Open("coin").Placed(50, 50, 76),
    ]).Paint().Picture;
}
