using System.Numerics;

namespace Brightwin.Engine;

/// <summary>One sprite of an atlas in pixels of its picture; areas are x, y, width and height from the left upper corner.</summary>
public sealed record AtlasSprite(string Name, Vector4 Outer, Vector4 Inner, bool Rotated = false, float PaddingLeft = 0, float PaddingRight = 0, float PaddingTop = 0, float PaddingBottom = 0)
{
    public static AtlasSprite Of(Picture picture)
    {
        var borders = picture.Borders;
        return new(
            picture.Name,
            new(picture.X, picture.Y, picture.Width, picture.Height),
            new(picture.X + borders.Left, picture.Y + borders.Top, picture.Width - borders.Left - borders.Right, picture.Height - borders.Top - borders.Bottom));
    }

    public Picture Cut(Picture sheet) => sheet.Part(
        Name, Whole(Outer.X), Whole(Outer.Y), Whole(Outer.Z), Whole(Outer.W),
        new(
            Whole(Inner.X - Outer.X),
            Whole(Outer.Y + Outer.W - Inner.Y - Inner.W),
            Whole(Outer.X + Outer.Z - Inner.X - Inner.Z),
            Whole(Inner.Y - Outer.Y)));

    static int Whole(float value) => (int)MathF.Round(value);
}
