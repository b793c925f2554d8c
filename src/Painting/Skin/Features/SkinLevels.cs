/*
 * Supplies prize stars, the gift, the mystery box and the sevens and cards that go with it. Stars,
 * box and sevens are pictures made of forms or opened by name, while the cards are painted on a
 * canvas of 200 by 280. Both sides of the card go through Card, so their frames match.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What levels bring: large stars, the secret gift, and the mystery box with its sevens and cards.</summary>
static class SkinLevels
{
    /// <summary>
    /// Shared by the full and the empty seven, which keeps their contours the same. Both lay it
    /// over a copy fattened by 8, and what shows of the copy is the border.
    /// </summary>
    const string SevenOutline = "M14 8 L88 8 L88 26 C68 46 58 66 56 94 L28 94 C32 66 44 48 60 30 L30 30 L28 38 L14 38Z";

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("big_star_mega", 360, () => TreasurePictures.PrizeStar("#FF4AA8")),
        SkinSprite.Picture("big_star_major", 360, "star"),
        SkinSprite.Picture("big_star_minor", 360, () => TreasurePictures.PrizeStar("#1E9AFF")),
        SkinSprite.Picture("big_star_mini", 360, () => TreasurePictures.PrizeStar("#2FD04A")),
        SkinSprite.Picture("gift_large", 400, "gift"),
        SkinSprite.Picture("mystery_box", 320, MysteryBox),
        SkinSprite.Picture("mystery_seven", 240, () => [Gold(Path(SevenOutline).Fattened(8), 4), Gloss(Path(SevenOutline), "#F01A30", 8, false)]),
        SkinSprite.Picture("mystery_seven_empty", 240, () => [Matte(Path(SevenOutline).Fattened(8), "#6A54A0", 3), Matte(Path(SevenOutline), "#1C1034", 3, false)]),
        new("mystery_card_back", 200, 280, CardBack),
        new("mystery_card_face", 200, 280, canvas => Card(canvas, "#FFC81A")),
    ];

    /// <summary>
    /// The lid starts at 12 and ends at 36, overlapping the box that begins at 30, so no gap shows
    /// between them. It is also wider by 6 on either side.
    /// </summary>
    static Form[] MysteryBox() =>
    [
        Gold(Box(10, 30, 80, 66, 7), 4),
        Gloss(Box(15, 35, 70, 56, 4), "#7A2AE0", 10),
        Gold(Box(4, 12, 92, 24, 7), 4),
        Gloss(Box(9, 17, 82, 14, 4), "#A850FF", 5, false),
        Gold(Lettering.Write("?", 60).Fitted(50, 64, 34, 44).Fattened(2), 4),
        Gold(Star(25, 50, 7, 2.5f, 4).With(Star(75, 78, 7, 2.5f, 4)), 1.5f),
    ];

    /// <summary>
    /// The inner plate starts at 15 against 4 for the gold, which leaves a golden frame 11 wide.
    /// </summary>
    static void Card(SKCanvas canvas, string colour)
    {
        Glaze.Fill(canvas, Box(4, 4, 192, 272, 22), Finish.Metal, Ramp.Gold, 6);
        Glaze.Fill(canvas, Box(15, 15, 170, 250, 13), Finish.Gloss, Ramp.Of(colour), 18);
    }

    static void CardBack(SKCanvas canvas)
    {
        // The card must come first, since its plate would cover the question mark.
        Card(canvas, "#7A2AE0");
        canvas.Picture([Gold(Lettering.Write("?", 60).Fitted(50, 50, 70, 88).Fattened(3), 6)], 100, 140, 160);
    }
}
