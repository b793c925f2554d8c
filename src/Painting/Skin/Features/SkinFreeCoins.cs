/*
 * Composes the signs for bonuses and an empty purse from layered forms, listed from the back to
 * the front. Four pictures have a method of their own, handed to SkinSprite.Picture, while the
 * moth is asked for by name. The wheel alone is computed, from its wedge count and its colours;
 * the rest is fixed geometry.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The signs of the bonuses: wheel, stopwatch and video; and the purse that needs them.</summary>
static class SkinFreeCoins
{
    /// <summary>
    /// The wedge drawn in Wheel is 36 degrees wide, 18 to either side of the top, which is 360 /
    /// 10. Another count needs another wedge path, or gaps and overlaps appear.
    /// </summary>
    const int Wedges = 10;

    /// <summary>
    /// Taken in turn around the wheel, so wedge 7 gets colour 2. Ten wedges make two full rounds of
    /// the five, and the last wedge differs from the first beside it.
    /// </summary>
    static readonly IReadOnlyList<string> wedgeColours = ["#F81828", "#FFC81A", "#22C040", "#1E8AF8", "#A830FF"];

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("bonus_wheel", 280, Wheel),
        SkinSprite.Picture("free_time_watch", 320, Stopwatch),
        SkinSprite.Picture("bonus_video", 280, Video),
        SkinSprite.Picture("empty_purse", 320, EmptyPurse),
        SkinSprite.Picture("purse_moth", 120, "moonmoth"),
    ];

    /// <summary>
    /// The order gives the depth: the far side of the clasp, the dark inside, the bag, its patch,
    /// and last the near side of the clasp, which hides the seam.
    /// </summary>
    static Form[] EmptyPurse() =>
    [
        Gold(Tube("M12 44 C16 10 84 10 88 44", 7).With(Oval(50, 14, 7)), 3),
        Matte(Path("M13 45 C19 16 81 16 87 45 C76 58 24 58 13 45Z"), "#3A0A24", 5, false),
        Gloss(Path("M10 45 C-4 74 10 97 50 97 C90 97 104 74 90 45 C76 59 24 59 10 45Z"), "#E0246A", 16),
        Gloss(Box(60, 70, 19, 17, 3).Turned(-10, 70, 78), "#FFB03A", 3),
        Gold(Tube("M10 45 C24 59 76 59 90 45", 7).With(Oval(50, 58, 7)), 3),
    ];

    /// <summary>
    /// One wedge at the top is turned about (50, 52), the middle of the wheel. The pointer comes
    /// last, to lie over rim and wedges.
    /// </summary>
    static Form[] Wheel() =>
    [
        Gold(Oval(50, 52, 46), 5),
        .. Enumerable.Range(0, Wedges).Select(i =>
            Matte(Path("M50 52 L38.3 15.9 A38 38 0 0 1 61.7 15.9Z").Turned(i * 360f / Wedges, 50, 52), wedgeColours[i % wedgeColours.Count], 2, false)),
        Gold(Oval(50, 52, 11), 5),
        Gloss(Oval(50, 52, 6), "#E01A38", 4),
        Gloss(Polygon((41, 2), (59, 2), (50, 24)).Softened(2), "#E01A38", 4),
    ];

    /// <summary>
    /// The green sector covers two thirds of the dial, from twelve to eight o'clock, and the red
    /// hand runs along its end.
    /// </summary>
    static Form[] Stopwatch() =>
    [
        Gold(Box(45, 8, 10, 12, 1).With(Box(38, 2, 24, 9, 4)), 3),
        Gold(Box(44, 9, 12, 12, 3).Turned(42, 50, 57), 3),
        Gold(Oval(50, 57, 41), 6),
        Gloss(Oval(50, 57, 33), "#F4F0FF", 6),
        Matte(Path("M50 57 L50 27 A30 30 0 1 1 24 72Z"), "#2FC84A", 2, false),
        Gloss(Tube("M50 57 L29 69", 5), "#E01A38", 2),
        Gold(Oval(50, 57, 6), 3),
    ];

    static Form[] Video() =>
    [
        Gold(Box(4, 14, 88, 62, 11), 4),
        Gloss(Box(10, 20, 76, 50, 7), "#1E6AE0", 8),
        Gloss(Polygon((38, 30), (64, 45), (38, 60)).Softened(3), "#FFFFFF", 4),
        Gold(Oval(78, 76, 20), 5),
        Gold(Star(78, 76, 13, 6, 5), 3),
    ];
}
