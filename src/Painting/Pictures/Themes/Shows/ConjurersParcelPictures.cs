/*
 * Draws a magician's shop: the conjurer himself, wrapped parcels and the toys around them, all
 * looked up by name. Parcel builds every present, and entries that need a smaller one pass its
 * forms through Placed. Forms are listed from back to front, which is how hands come to hold
 * things and goods come to stand behind glass.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A conjurer, and the presents in his shop window.</summary>
static class ConjurersParcelPictures
{
    /// <summary>
    /// The rabbit sits in the hat by order alone: the back of the brim, the animal, the front of
    /// the hat over its body, and last the paws over the brim. The globe's snow is the overlap of a
    /// circle of 37 and a wide oval, so it follows the glass below and has a gentle mound, topping
    /// out at 62, above. The shop's goods precede the window bar so that they stand behind it. Its
    /// eight awning stripes are 12 wide, start at 2 and end at 98.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["parcelconjurer"] = () =>
        [
            .. new Person { Hat = Hat.Top, HatColour = "#1A6A48", Beard = Beard.Moustache, Hair = "#F0F0F0", Clothes = Clothes.Suit, Coat = Cranberry, Mood = Mood.Laughing }.Bodies().Placed(42, 50, 94),
            Gold(Star(77, 70, 28, 14, 10), 2, false), .. Parcel("#2A8AF0").Placed(77, 70, 42, turn: 10), Matte(Oval(72, 91, 10, 5), "#FFFFFF", 4),
        ],
        ["glowingparcel"] = () =>
        [
            Gloss(Star(50, 50, 53, 34, 12), "#FFE88A", 3, false), .. Parcel(Cranberry).Placed(50, 48, 80),
        ],
        ["greenparcel"] = () => Parcel("#1EA860"),
        ["blueparcel"] = () => Parcel("#2A7AF0"),
        ["hatrabbit"] = () =>
        [
            Gloss(Oval(50, 66, 42, 10), "#3A2A5A", 5),
            .. new Beast { Fur = "#FFFFFF", Pale = "#FFC8D8", Ears = Ears.Long, Snout = Snout.Mouse, Iris = "#C83A6A" }.Bodies().Placed(50, 39, 68),
            Gloss(Path("M24 70 L76 70 L80 96 C64 101 36 101 20 96Z"), "#3A2A5A", 8), Gloss(Path("M24 74 L76 74 L78 85 L22 85Z"), Cranberry, 3),
            Gloss(Tube("M10 66 C24 77 76 77 90 66", 6), "#4A3A72", 3), Matte(Oval(30, 68, 7, 6).Mirrored(), "#FFFFFF", 4), Gold(Star(12, 34, 11, 4, 4).Mirrored(), 2),
        ],
        ["snowglobe"] = () =>
        [
            Gloss(Oval(50, 42, 40), "#4A9AF0", 22), Matte(Oval(50, 42, 37).Within(Oval(50, 88, 50, 26)), "#FFFFFF", 5, false),
            Gloss(Path("M50 14 L62 34 L57 34 L68 50 L61 50 L72 66 L28 66 L39 50 L32 50 L43 34 L38 34Z"), "#148A48", 5), Gold(Star(50, 14, 7, 3, 5), 2),
            Flat(Oval(24, 34, 2.4f).With(Oval(74, 28, 2.4f), Oval(80, 48, 2), Oval(20, 52, 2), Oval(34, 20, 2), Oval(52, 46, 2)), "#FFFFFF"),
            Gloss(Path("M24 76 L76 76 L86 97 L14 97Z"), Cranberry, 6), Gold(Box(20, 73, 60, 7, 3), 3),
        ],
        ["musicbox"] = () =>
        [
            Gloss(Polygon((18, 14), (78, 14), (82, 60), (14, 60)), "#9A3A1E", 4), Gloss(Polygon((24, 20), (72, 20), (75, 58), (21, 58)), "#8AD8E8", 6),
            Matte(Tube("M46 46 L45 62 M50 46 L58 54 M48 32 C38 28 38 18 46 14 M48 32 C58 28 58 18 50 14", 3), "#F6BE92", 2),
            Gloss(Path("M44 30 L52 30 L52 39 L66 46 C56 51 40 51 30 46 L44 39Z"), "#FF6AA8", 4), Matte(Oval(48, 24, 5.5f), "#F6BE92", 4),
            Gold(Tube("M84 78 L94 78 L94 66", 4), 2), Gloss(Box(8, 60, 80, 34, 4), Cranberry, 7), Gold(Box(6, 58, 84, 7, 3), 3), Gold(Star(48, 79, 11, 5, 6), 2),
        ],
        ["conjurerswand"] = () =>
        [
            Gloss(Tube("M12 90 L62 40", 12), "#4A3A82", 5), Gloss(Tube("M12 90 L22 80", 12.5f), "#FFFFFF", 5),
            Gloss(Tube("M50 52 C30 50 34 34 16 34 M52 52 C56 72 72 64 76 84", 5), Cranberry, 3),
            Gold(Star(68, 32, 31, 14, 5, -72), 8), Gloss(Star(28, 14, 11, 4, 4).With(Star(89, 70, 9, 3.4f, 4)), "#8AE8FF", 2),
        ],
        ["parcelshop"] = () =>
        [
            Matte(Box(6, 14, 88, 84), "#14563A", 3), Flat(Box(13, 30, 74, 56), "#FFD88A"),
            .. Parcel(Cranberry).Placed(32, 70, 32), .. Parcel("#2A7AF0").Placed(66, 73, 26), Gold(Star(66, 48, 9, 4, 5), 2),
            Matte(Box(49, 30, 2.4f, 56).With(Box(8, 85, 84, 5)), "#14563A", 1),
            .. Enumerable.Range(0, 8).Select(stripe => Matte(Box(2 + 12 * stripe, 14, 12, 22, 5), stripe % 2 == 0 ? Cranberry : "#FFF4E0", 3)),
            Matte(Box(0, 9, 100, 9, 4.5f), "#FFFFFF", 4),
        ],
    };

    /// <summary>
    /// Shared by the conjurer's coat, two of the parcels, the hat's band, the wand's ribbon, the
    /// awning and more, so a change recolours the whole set.
    /// </summary>
    const string Cranberry = "#C81840";

    /// <summary>
    /// The lid is 6 wider than the box on each side and overlaps it by 4, so no gap opens between
    /// them. One ribbon runs over both. Only the left loop of the bow is drawn and then mirrored,
    /// and the knot comes last to cover the point at (50, 28) where the loops meet.
    /// </summary>
    static Form[] Parcel(string paper) =>
    [
        Gloss(Box(14, 42, 72, 54, 4), paper, 10), Gloss(Box(8, 28, 84, 18, 4), paper, 6), Gold(Box(42, 28, 16, 68), 3),
        Gold(Tube("M50 28 C30 -6 4 22 50 28", 8).Mirrored(), 4), Gold(Oval(50, 27, 8), 5),
    ];
}
