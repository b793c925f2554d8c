/*
 * Paints one hostess in two moods, as a bust in a round golden frame.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The hostess of the house, who brings its messages: glad for most, startled when something has failed.</summary>
static class SkinHostess
{
    const int Size = 480;

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("hostess_glad", Size, () => Hostess(Mood.Laughing)),
        SkinSprite.Picture("hostess_startled", Size, () => Hostess(Mood.Surprised)),
    ];

    /// <summary>
    /// The figure is cut to the round frame joined with the whole upper half of the square. So the
    /// clothes end at the circle below, while hair and tiara may rise beyond it above.
    /// </summary>
    static Form[] Hostess(Mood mood) =>
    [
        Gold(Oval(50, 50, 49), 3),
        Gloss(Oval(50, 50, 44.5f), "#1C8AE0", 10),
        .. new Person { Haircut = Haircut.Long, Hair = "#F4C84A", Lips = "#D8204A", Clothes = Clothes.Gown, Coat = "#E01A38", Hat = Hat.Tiara, Mood = mood }
            .Bodies().Placed(50, 52, 96)
            .Select(body => body with { Shape = body.Shape.Within(Oval(50, 50, 45).With(Box(0, 0, 100, 50))) }),
    ];
}
