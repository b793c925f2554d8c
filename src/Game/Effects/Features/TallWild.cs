using System.Numerics;

namespace Brightwin;

/// <summary>The picture of a wild that is several cells high: the machine's "wi_ex", or else its hero above the word.</summary>
public sealed class TallWild : Component
{
    const string TallSymbol = "wi_ex";

    /// <summary>The hero is at most so many widths of the card large, and takes at most this part of its height.</summary>
    const float HeroWidths = 1.12f, HeroShare = 0.46f;

    /// <summary>The word is at most so many widths of the card large, and takes this part of the height that the hero leaves.</summary>
    const float LetterWidths = 1.8f, LetterRoom = 0.94f;

    const float DrawnHeight = 360;

    public StretchingPlate plate;
    public Sprite ownPicture;

    /// <summary>Each is drawn <see cref="DrawnHeight"/> high.</summary>
    public SceneObject hero, letters;

    /// <summary>Whether the machine's art has a tall wild.</summary>
    public static bool ContainsWiEx => BoardSpace.HasSymbol(TallSymbol);

    public void Fit(Vector2 size)
    {
        plate.Fit(size);
        ownPicture.Object.SetActive(ContainsWiEx);
        hero.SetActive(!ContainsWiEx);
        letters.SetActive(!ContainsWiEx);
        if (ContainsWiEx)
        {
            ownPicture.ShowSymbol(TallSymbol);
            ownPicture.Size = size;
        }

        var heroSize = Math.Min(size.X * HeroWidths, size.Y * HeroShare);
        var rest = size.Y - heroSize;
        Put(hero, (size.Y - heroSize) / 2, heroSize);
        Put(letters, (rest * (2 - LetterRoom) - size.Y) / 2, Math.Min(rest * LetterRoom, size.X * LetterWidths));
    }

    protected override void OnCreate()
    {
        foreach (var extra in LevelManager.CurrentLevel.machineSpecificFX) extra.Copy(Object);
    }

    static void Put(SceneObject piece, float y, float height) => (piece.LocalPosition, piece.LocalScale) = (new(0, y, 0), new(height / DrawnHeight));
}
