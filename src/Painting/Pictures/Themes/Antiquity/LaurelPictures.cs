/*
 * Builds named pictures as back-to-front arrays of forms, some drawn from raw paths and some
 * assembled from Person and Beast figures. Hero and Shield serve both as entries of their own and
 * as parts of the tall figure, so an edit to either shows in both places. Spinner gives three
 * figures one build with different hair and gowns. Everything is made when an entry's function is
 * called.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The crested hero, his fates and his foe.</summary>
static class LaurelPictures
{
    /// <summary>
    /// Hero and Shield are stored as method references, so they too run only on demand. The tall
    /// picture uses a grid about 100 wide and 300 high: limbs, skirt and breastplate come first,
    /// then the hero's head over the collar, and the shield last in front of the body. The third
    /// spinner is larger and listed after the other two, so she stands before them.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["laurelhero"] = Hero,
        ["laureltallhero"] = () =>
        [
            .. Matte(Box(2, 2, 96, 296, 8), "#D8641E", 5).Patterned(Pattern.Zigzag, "#B84A10", 22),
            Gold(Tube("M88 280 L88 40", 4).With(Path("M88 6 L96 42 L80 42Z")), 3),
            Matte(Tube("M38 200 L33 262 M62 200 L67 262", 18), "#E8A070", 6),
            Gold(Tube("M35 236 L33 264 M65 236 L67 264", 20), 6),
            .. Matte(Path("M24 164 L76 164 L84 212 L16 212Z"), "#FFF0D0", 6).Patterned(Pattern.Stripes, "#C8201A", 14),
            Gold(Path("M14 108 L86 108 L76 170 L24 170Z").Softened(6), 14),
            .. Hero().Placed(50, 68, 100),
            .. Shield().Placed(44, 152, 78),
        ],
        ["laurelshield"] = Shield,
        ["laurelspinners"] = () =>
        [
            .. Spinner("#E8E8F0", "#5A2A8A").Placed(24, 38, 58),
            .. Spinner("#2A1810", "#14786A").Placed(76, 38, 58),
            .. Spinner("#E8A02A", "#FFF0D0").Placed(50, 60, 74),
            Gold(Tube("M4 72 C26 100 74 100 96 72", 4), 2),
        ],
        ["laurelminotaur"] = () =>
        [
            .. new Beast { Fur = "#5A3428", Pale = "#E0A888", Iris = "#E0201A", Ears = Ears.Sideways, Snout = Snout.Cow, Horns = Horns.Bull, Mood = Mood.Fierce }.Dressed(Clothes.Armour, "#B8742E", "#C8201A"),
            Gold(Tube(Oval(50, 73, 7), 3), 2),
        ],
        ["laurellyre"] = () =>
        [
            Flat(Tube("M38 20 L42 76 M46 20 L47 76", 2).Mirrored(), "#FFF6D8"),
            Gold(Tube("M14 8 C36 10 10 44 20 64 C26 78 40 82 50 82", 10).Mirrored(), 5),
            Matte(Tube("M18 21 L82 21", 7), "#7A3410", 3),
            .. Gloss(Oval(50, 82, 26, 15), "#14988A", 9).Patterned(Pattern.Honeycomb, "#0A5A50", 10),
        ],
        ["laurelthread"] = () =>
        [
            Matte(Tube("M24 96 L76 4", 7), "#7A3410", 3),
            .. Gloss(Oval(50, 50, 28, 34, 30), "#FFC81E", 16).Patterned(Pattern.Stripes, "#C8840A", 6),
            Gloss(Oval(32, 82, 18, 6, 30), "#C8201A", 4),
            Gold(Tube("M76 54 C98 60 70 78 94 92", 3.4f), 2),
        ],
        ["laurelvase"] = () =>
        [
            Gloss(Tube("M38 16 C10 10 12 34 24 42", 6).Mirrored(), "#241410", 3),
            Gloss(Path(Vase), "#E8701E", 14),
            .. Matte(Path(Vase).Within(Box(0, 42, 100, 22)), "#241410", 2, false).Patterned(Pattern.Zigzag, "#FFE8C0", 11),
            Gloss(Box(30, 2, 40, 8, 3).With(Box(32, 90, 36, 8, 3)), "#241410", 3),
        ],
        ["laurelwreath"] = () =>
        [
            .. Enumerable.Range(0, 6).Select(i => Gloss(Oval(41, 86, 13, 6, 28).With(Oval(41, 76, 11, 5, -24)).Turned(i * 26, 50, 48).Mirrored(), i % 2 == 0 ? "#4AB82A" : "#2A8A2A", 4)),
            Gold(Star(50, 46, 22, 10, 8), 5),
        ],
    };

    /// <summary>
    /// The outline is used twice, once as the body and once cut to the band from y 42 to 64, so the
    /// patterned strip follows the curve of the sides.
    /// </summary>
    const string Vase = "M38 6 L62 6 C58 30 86 30 82 54 C80 74 62 80 58 94 L42 94 C38 80 20 74 18 54 C14 30 42 30 38 6Z";

    /// <summary>
    /// Order matters here: the crest goes behind the head, and the gold helmet goes over the face,
    /// its path leaving the eyes and mouth open.
    /// </summary>
    static Form[] Hero() =>
    [
    .. Gloss(Path("M20 34 C12 -8 88 -8 80 34Z"), "#D8141E", 6).Patterned(Pattern.Planks, "#8A0A10", 7),
    .. new Person { Complexion = "#E8A070", Hair = "#2A1810", Beard = Beard.Short, Mood = Mood.Stern, Clothes = Clothes.Armour, Coat = "#E0A030", Trim = "#C8201A" }.Bodies().Placed(50, 57, 86),
    Gold(Path("M26 68 C18 4 82 4 74 68 L65 74 L67 44 L53 42 L50 55 L47 42 L33 44 L35 74Z"), 5),
    ];

    /// <summary>
    /// The discs share one centre and shrink from radius 48 to 38, leaving a gold rim 10 wide.
    /// </summary>
    static Form[] Shield() => [Gold(Oval(50, 50, 48), 6), Gloss(Oval(50, 50, 38), "#241410", 9), Gold(Star(50, 50, 33, 11, 12), 3), Gloss(Oval(50, 50, 9), "#D8141E", 6)];

    /// <summary>
    /// Only hair and gown vary; haircut and lips are fixed for all three.
    /// </summary>
    static Form[] Spinner(string hair, string gown) =>
    new Person { Haircut = Haircut.Bun, Hair = hair, Lips = "#C82840", Clothes = Clothes.Gown, Coat = gown }.Bodies();
}
