/*
 * Supplies the large event pictures, most of them composed of forms in a square of about a hundred
 * units. The lists of forms run from the back to the front, so a gold shape followed by a smaller
 * coloured one leaves a gold rim. The gem's stars are really hexagons: an inner radius of 0.866
 * times the outer one, as 43.3 to 50, puts the inner points on straight edges.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The large pictures of events, the timed challenge and the comps.</summary>
static class SkinEvents
{
    /// <summary>
    /// The drinks are numbered from zero, drink_large0 to drink_large5, and the same number picks
    /// the drink.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        .. Enumerable.Range(0, 6).Select(i => SkinSprite.Picture("drink_large" + i, 360, () => SkinDrinks.Drink(i))),
        SkinSprite.Picture("stopwatch", 360, Stopwatch),
        SkinSprite.Picture("fortune_gem", 240, FortuneGem),
        SkinSprite.Picture("trophy_large", 360, () => [Gold(IconShapes.Of("trophy", 50, 50, 92), 6), Gloss(Star(50, 34, 15, 7, 5).Softened(1.5f), "#E01A38", 4)]),
    ];

    /// <summary>
    /// The red sector spans a third of the dial, from twelve to four o'clock, and the hand lies
    /// along its end; change both together. The twelve ticks, 30 degrees apart, are merged into one
    /// shape and so form a single body.
    /// </summary>
    static Form[] Stopwatch() =>
    [
        Gold(Box(44, 6, 12, 14, 2).With(Box(37, 0, 26, 9, 4)), 3),
        Gold(Box(73, 17, 13, 11, 3).Turned(42, 79, 23), 3),
        Gold(Oval(50, 58, 41), 7),
        Gloss(Oval(50, 58, 33), "#F4F0E6", 5),
        Flat(Path("M50 58 L50 30 A28 28 0 0 1 74.2 72Z"), "#FF6A5A"),
        Flat(Enumerable.Range(0, 12).Select(hour => Box(49, 28, 2, 5, 1).Turned(hour * 30, 50, 58)).Aggregate((all, tick) => all.With(tick)), "#2A1450"),
        Gloss(Tube("M50 58 L71 70", 4.5f).With(Oval(50, 58, 5)), "#2A1450", 2, false),
    ];

    /// <summary>Its flat face carries a level.</summary>
    static Form[] FortuneGem() =>
    [
        Gold(Star(50, 50, 50, 43.3f, 6).Softened(3), 5),
        Gloss(Star(50, 50, 43, 37.2f, 6).Softened(2), "#F0348A", 12),
        Matte(Star(50, 50, 33, 28.6f, 6).Softened(2), "#8A0E62", 3, false),
    ];
}
