/*
 * Holds a pixie and the small things around her as a table of named drawing functions. There are
 * no local helpers: an entry writes out its coordinates and calls on Person, Faces and Things for
 * the figure, the eyes and the jewel. Invoking a function builds the whole list of forms, ordered
 * from back to front, and no state is kept between calls.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The pixie and the small things around her toadstools.</summary>
static class PixieRingPictures
{
    /// <summary>
    /// Wings are written once for the left and doubled by Mirrored: the dragonfly's upper wing,
    /// centred at x = 25 and tilted by 18, gains a partner at 75 leaning the other way. They are
    /// listed before the body so that it covers their roots. In "ringthimble" the jewel is placed
    /// at (50, 77), the middle of the pink band, which runs from x 18 to 82 and y 68 to 86, so the
    /// two move together. "ringpouch" puts its star before the bag, so that only the rays above the
    /// mouth show.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["ringpixie"] = () =>
        [
            Gloss(Oval(20, 34, 15, 28, -32).With(Oval(17, 68, 11, 19, 50)).Mirrored(), "#6AF0E8", 8),
            .. new Person { Haircut = Haircut.Bun, Hair = "#F03AB0", Iris = "#14A08A", Lips = "#E0286A", Clothes = Clothes.Gown, Coat = "#4AC02A", Hat = Hat.Tiara, HatColour = "#FFD83A" }.Bodies().Placed(50, 54, 90),
            Gold(Tube("M74 96 L86 62", 3.4f).With(Star(87, 55, 13, 5.5f, 5)), 3),
            Flat(Star(94, 32, 6, 2, 4).With(Star(86, 12, 7, 2, 4), Star(10, 8, 5, 1.6f, 4)), "#FFF6A0"),
        ],
        ["ringdragonfly"] = () =>
        [
            Gloss(Oval(25, 30, 25, 10, 18).Mirrored(), "#8AF4F0", 6),
            Gloss(Oval(28, 52, 22, 9, -18).Mirrored(), "#FFA0E0", 6),
            .. Gloss(Tube("M50 44 C50 66 48 82 58 94", 10), "#1E7AF0", 5).Patterned(Pattern.Bands, "#A8F03A", 9),
            Gloss(Oval(50, 38, 9, 15), "#14B86A", 7),
            Gloss(Oval(50, 17, 13, 11), "#14B86A", 7),
            .. Faces.Eyes(50, 16, 30),
        ],
        ["ringbluebell"] = () =>
        [
            Gloss(Tube("M16 96 C6 40 30 -4 62 14", 6), "#3AB02A", 3),
            Gloss(Oval(30, 84, 20, 7, -34), "#5AD03A", 4),
            Gold(Tube("M64 60 L66 82", 3).With(Oval(66, 84, 6)), 3),
            Gloss(Path("M62 14 C84 14 82 46 98 68 L82 64 L76 76 L64 66 L52 77 L46 65 L30 70 C44 46 40 16 62 14Z").Softened(2), "#4A5AF8", 12),
            Gloss(Star(62, 16, 13, 6, 5), "#3AB02A", 3),
        ],
        ["ringdewdrop"] = () =>
        [
            Gloss(Path("M2 72 C24 52 70 54 98 66 C78 100 26 104 2 72Z"), "#3AB02A", 8),
            Gloss(Path("M50 3 C60 24 78 40 78 58 C78 92 22 92 22 58 C22 40 40 24 50 3Z"), "#2AD8F8", 20),
            Flat(Star(40, 46, 12, 3, 4), "#FFFFFF"),
        ],
        ["ringthimble"] = () =>
        [
            .. Gloss(Path("M22 78 L28 26 C30 -2 70 -2 72 26 L78 78Z"), "#FFC02A", 14).Patterned(Pattern.Dots, "#B8700A", 8),
            Gloss(Box(18, 68, 64, 18, 3), "#E8289A", 5),
            Gold(Box(13, 84, 74, 11, 5), 4),
            .. Things.Jewel("#3AF0D8", 6).Placed(50, 77, 20),
        ],
        ["ringtoadstool"] = () =>
        [
            Matte(Path("M40 48 L60 48 C60 70 68 84 66 96 L34 96 C32 84 40 70 40 48Z"), "#E0FFF4", 8),
            .. Gloss(Path("M3 54 C6 -10 94 -10 97 54 C70 62 30 62 3 54Z"), "#E828B0", 16).Patterned(Pattern.Dots, "#9AFFF0", 20),
        ],
        ["ringpouch"] = () =>
        [
            Gloss(Star(50, 20, 26, 10, 8), "#FFE45A", 4),
            Gloss(Path("M38 40 L28 24 L72 24 L62 40 C100 60 92 96 50 96 C8 96 0 60 38 40Z").Softened(3), "#8A34E8", 15),
            Gold(Box(34, 36, 32, 8, 4), 3),
            Gold(Star(50, 64, 15, 6.5f, 5), 3),
        ],
    };
}
