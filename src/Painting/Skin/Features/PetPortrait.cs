using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What people show of themselves on the pretend social network: their animal, which suits any name. No avatar of the game looks like it.</summary>
public static class PetPortrait
{
    static readonly IReadOnlyList<string> pets = ["hound", "rabbit", "fox", "lynx", "raccoon", "owl", "mouse", "pig", "goat", "monkey"];

    /// <summary>A PNG file.</summary>
    public static byte[] Paint(Random dice)
    {
        var pet = pets[dice.Next(pets.Count)];
        using var picture = SkinAvatars.Framed(pet, dice.Next(), () => PictureBook.Open(pet)).Paint().Picture;
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
