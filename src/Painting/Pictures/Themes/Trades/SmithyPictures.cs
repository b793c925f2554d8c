/*
 * Draws a smith, his tools and his fire as named lists of forms, built when their function is
 * called. Forms are painted in list order, which is how a hand closes over a handle or glowing
 * metal lies on an anvil. The hammer is drawn once, upright, and is used both alone and in the
 * smith's hand, where only position, size and turn differ.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The smith and the tools of his forge.</summary>
static class SmithyPictures
{
    /// <summary>
    /// The smith's arm and fist come after the hammer so that they cover its handle; listed
    /// earlier, the hammer would float in front. The arm repeats the colour given as his
    /// complexion, so change both together. In the tongs, both arms pass through 56, 42, and the
    /// gold rivet drawn last at 56, 43 hides the crossing. The horseshoe lists three nail holes for
    /// the left side and mirrors them to the right.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["forgesmith"] = () =>
        [
            .. Things.Flames().Placed(56, 44, 96),
            .. new Person { Haircut = Haircut.Bald, Hair = "#3A2014", Beard = Beard.Short, Complexion = "#E8A070", Mood = Mood.Laughing, Coat = "#E8E0D0", Trim = "#E8E0D0" }.Bodies().Placed(56, 56, 88),
            Matte(Path("M38 86 L74 86 L78 100 L34 100Z").With(Tube("M40 86 L38 78 M72 86 L74 78", 4)), "#7A3A14", 3),
            Matte(Path("M36 36 C40 25 72 25 76 36 L76 42 C64 36 48 36 36 42Z"), "#C8201A", 3),
            .. Hammer().Placed(19, 34, 62, turn: -10),
            Matte(Tube("M24 96 C10 88 14 72 22 60", 13).With(Oval(22, 54, 9)), "#E8A070", 6),
        ],
        ["forgehammer"] = () => Hammer().Placed(50, 50, 100, turn: 30),
        ["forgeanvil"] = () =>
        [
            Flat(Star(56, 26, 30, 9, 9), "#FFD83A"),
            Matte(Box(26, 82, 56, 16, 3), "#8A4A1E", 4),
            Steel(Path("M1 36 L98 34 L98 46 C82 48 70 52 68 62 C68 72 76 76 84 78 L84 85 L24 85 L24 78 C34 76 42 72 42 62 C38 52 14 54 1 36Z"), 8),
            Gloss(Box(36, 24, 48, 11, 4), "#FF6A0A", 5),
            Flat(Box(42, 27, 30, 4, 2), "#FFF6C8"),
        ],
        ["forgehorseshoe"] = () =>
        [
            Gloss(Tube("M26 12 C4 50 20 86 50 86 C80 86 96 50 74 12", 21).With(Box(12, 3, 28, 13, 4).Mirrored()), "#FF5A0A", 9),
            Flat(Tube("M23 22 C10 54 24 86 50 86 C76 86 90 54 77 22", 7), "#FFC83A"),
            Flat(Oval(20, 34, 2.8f).With(Oval(19, 54, 2.8f), Oval(29, 75, 2.8f)).Mirrored(), "#5A1404"),
        ],
        ["forgebellows"] = () =>
        [
            .. Things.Cloud("#DCF0FF").Placed(9, 50, 25),
            Gold(Path("M14 46 L36 41 L36 59 L14 54Z"), 3),
            Gloss(Path("M32 50 L72 18 L66 27 L78 33 L68 41 L81 50 L68 59 L78 67 L66 73 L72 82Z"), "#D8482A", 6),
            Flat(Tube("M36 50 L66 27 M36 50 L68 41 M36 50 L68 59 M36 50 L66 73", 2.4f), "#6A1810"),
            Matte(Tube("M30 46 L74 14", 12).With(Tube("M30 54 L74 86", 12)), "#D89248", 5),
            Gloss(Tube("M74 14 L95 3", 8).With(Tube("M74 86 L95 97", 8)), "#1E7AD8", 4),
            Steel(Oval(34, 50, 8, 11), 5),
        ],
        ["forgetongs"] = () =>
        [
            Steel(Tube("M12 92 L56 42 C56 26 58 18 68 12", 8), 4),
            Steel(Tube("M34 97 L56 42 C70 46 80 44 88 36", 8), 4),
            Gloss(Tube("M12 92 L28 74 M34 97 L43 75", 11), "#1E7AD8", 4),
            Gloss(Box(66, 10, 27, 25, 6).Turned(40, 79, 23), "#FF8A0A", 9),
            Gold(Oval(56, 43, 6), 4),
        ],
        ["forgefire"] = () =>
        [
            .. Things.Flames().Placed(50, 38, 80),
            .. Matte(Box(8, 64, 84, 32, 4), "#B8402A", 5).Patterned(Pattern.Bricks, "#5A1A10", 11),
        ],
    };

    /// <summary>
    /// The handle starts at y 20, inside the head that spans y 4 to 36, so the head drawn over it
    /// hides the joint. The steel band is centred on the head and reaches 2 beyond it above and
    /// below.
    /// </summary>
    static Form[] Hammer() =>
    [
        Matte(Tube("M50 20 L50 96", 11), "#B8742E", 4),
        Silver(Box(18, 4, 64, 32, 5), 7),
        Steel(Box(42, 2, 16, 36, 3), 3),
    ];
}
