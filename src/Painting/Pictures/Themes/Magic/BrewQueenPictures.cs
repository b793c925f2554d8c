/*
 * Composes potion pictures from a few shared parts: a queen, a cauldron, a drop and a round token.
 * The table maps each name to a function that builds the picture when invoked. The helpers draw
 * their parts at full size on the 100 by 100 field, and the entries shrink and move them with
 * Placed, so an edit to a helper shows in each picture that uses it. One green runs through the
 * brew, the drops and the bottle.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The queen of potions, and what goes into them.</summary>
static class BrewQueenPictures
{
    /// <summary>
    /// "tallbrewqueen" is laid out on a field three times as high, its backing reaching y = 298,
    /// and sets the queen above the cauldron. "mandrake" lists its leaves from the outermost turn
    /// to 0, so the upright one lies on top, and only that one takes the brighter green. "alembic"
    /// clips its liquid with Within, leaving a level surface at y = 44 and a margin of 5 inside the
    /// glass. Its Skip(1) drops the first form of the bottle, and so depends on the order in which
    /// Things.Bottle lists them.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["brewqueen"] = () =>
        [
            Gloss(Path("M50 62 L14 52 L8 22 L32 38Z").Mirrored(), "#8A1A9A", 5),
            .. Queen().Placed(50, 40, 80),
            Matte(Tube("M66 78 L88 40", 4.4f), "#C08A48", 2), Matte(Oval(80, 55, 5.5f), "#F6BE92", 4),
            Gloss(Oval(30, 73, 8).With(Oval(46, 75, 9, 6), Oval(68, 74, 9, 7), Oval(18, 62, 3.6f)), Poison, 5),
            Gloss(Path("M20 80 L80 80 C90 106 10 106 20 80Z"), "#4A4A66", 10), Silver(Box(15, 76, 70, 7, 3.5f), 3),
        ],
        ["brewcauldron"] = Cauldron,
        ["tallbrewqueen"] = () =>
        [
            .. Matte(Box(2, 2, 96, 296, 8), "#5A2A7A", 5).Patterned(Pattern.Bricks, "#3A1656", 18),
            Gloss(Path("M50 112 L6 96 L2 52 L32 76Z").Mirrored(), "#8A1A9A", 6),
            Gloss(Path("M18 104 L82 104 C78 128 82 160 94 196 L6 196 C18 160 22 128 18 104Z"), "#D81E9A", 12),
            Gloss(Tube("M50 118 L50 196", 12), "#5AE82A", 4), Gold(Oval(50, 130, 4).With(Oval(50, 148, 4), Oval(50, 166, 4)), 2),
            .. Queen().Placed(50, 62, 98),
            Matte(Tube("M74 196 L90 112", 6), "#C08A48", 3), Matte(Oval(85, 140, 8), "#F6BE92", 5),
            .. Cauldron().Placed(50, 238, 98),
        ],
        ["mandrake"] = () =>
        [
            .. new[] { -52, 52, -24, 24, 0 }.Select(turn => Gloss(Oval(50, 17, 8, 19).Turned(turn, 50, 38), turn == 0 ? Poison : "#2EA83A", 6)),
            Matte(Tube("M30 62 C16 62 12 54 8 46 M42 82 C38 92 30 92 24 97", 7).Mirrored(), "#D8A060", 3),
            Matte(Path("M50 32 C80 32 78 62 66 82 C60 90 40 90 34 82 C22 62 20 32 50 32Z"), "#E8B878", 16),
            .. Faces.Eyes(50, 52, 38, Mood.Surprised, "#8A1A9A"), .. Faces.Mouth(50, 72, 36, Mood.Surprised),
        ],
        ["firenewt"] = () =>
        [
            Gloss(Tube("M50 36 L30 30 L22 18 M54 38 L70 48 L84 44 M40 60 L22 54 L12 58 M44 64 L56 72 L68 68", 7).With(Star(21, 16, 9, 4, 4), Star(86, 43, 9, 4, 4), Star(10, 58, 9, 4, 4), Star(70, 67, 9, 4, 4)).Softened(1), "#E8580E", 3),
            Gloss(Path("M50 24 L70 32 C62 48 52 58 48 70 C46 86 70 92 90 80 C78 104 28 102 29 70 C30 52 44 40 50 24Z").With(Oval(63, 21, 19, 16, 20)), "#FF7A14", 10),
            Flat(Oval(50, 45, 4).With(Oval(42, 58, 4), Oval(38, 73, 3.6f), Oval(45, 87, 3), Oval(60, 92, 2.2f)), "#6A148A"),
            .. Faces.Eye(55, 11, 7), .. Faces.Eye(75, 17, 7), .. Faces.Mouth(62, 27, 18),
        ],
        ["alembic"] = () =>
        [
            Gold(Tube("M18 70 L10 97 M50 70 L58 97", 4), 2),
            .. Things.Flames().Placed(34, 88, 22),
            Gloss(Oval(34, 50, 28).With(Tube("M34 28 C34 2 70 4 82 50", 11)), "#C8E8F8", 6),
            Gloss(Oval(34, 50, 23).Within(Box(0, 44, 100, 50)), "#F028B0", 12, false),
            Flat(Oval(26, 56, 3).With(Oval(42, 52, 2.2f), Oval(36, 36, 2.6f)), "#FFB0E8"),
            .. Things.Bottle(Poison).Skip(1).Placed(83, 80, 40),
        ],
        ["herbmortar"] = () =>
        [
            Gold(Tube("M52 52 L80 12", 12).With(Oval(82, 11, 10)), 6),
            Gloss(Oval(24, 34, 7, 19, -32).With(Oval(40, 30, 7, 20, -4)), "#3AB83A", 5),
            Gloss(Oval(54, 43, 7).With(Oval(68, 45, 6)), "#F028B0", 5),
            Gloss(Path("M12 52 L88 52 C88 72 76 82 66 86 L74 97 L26 97 L34 86 C24 82 12 72 12 52Z"), "#8A92B8", 14),
            Silver(Box(7, 46, 86, 10, 5), 4), Gold(Star(50, 72, 10, 4.4f, 5), 2),
        ],
        ["brewdrop"] = () => Drop(Poison),
        ["onedrop"] = () => Token(Drop(Poison).Placed(50, 50, 70)),
        ["twodrops"] = () => Token([.. Drop(Poison).Placed(32, 50, 50), .. Drop(Poison).Placed(68, 50, 50)]),
        ["threedrops"] = () => Token([.. Drop(Poison).Placed(50, 30, 43), .. Drop(Poison).Placed(32, 62, 43), .. Drop(Poison).Placed(68, 62, 43)]),
    };

    /// <summary>
    /// Both queen entries place this same figure, at sizes 80 and 98, and add the arms, collar and
    /// stirring stick themselves.
    /// </summary>
    static Form[] Queen() =>
        new Person { Hat = Hat.Crown, HatColour = "#5AE82A", Haircut = Haircut.Long, Hair = "#2A1640", Clothes = Clothes.Gown, Coat = "#D81E9A", Trim = "#5AE82A", Iris = "#2AB83A", Lips = "#B8106A" }.Bodies();

    /// <summary>
    /// The order carries the effect: the rim, at y 34 to 44, covers the lower part of the bubbles,
    /// and the final drip starts at the rim's top edge and runs down over it. Mirrored comes after
    /// With, so the leg and the ring handle are both doubled.
    /// </summary>
    static Form[] Cauldron() =>
    [
        .. Things.Flames("#FF3AB0", "#FFB0E8").Placed(50, 82, 38),
        Steel(Tube("M28 78 L20 94", 8).With(Tube(Oval(11, 52, 7), 3.6f)).Mirrored(), 3),
        Gloss(Oval(50, 58, 38, 28), "#4A4A66", 20),
        Gloss(Oval(32, 30, 13).With(Oval(54, 26, 16), Oval(72, 32, 11), Oval(24, 9, 5), Oval(76, 10, 7)), Poison, 9),
        Silver(Box(10, 34, 80, 10, 5), 4),
        Gloss(Path("M26 34 L44 34 L44 46 C44 52 38 52 38 46 C38 62 28 62 28 48Z"), Poison, 4),
    ];

    /// <summary>
    /// Shared so that brew, drops, bottle and the middle mandrake leaf stay the same green.
    /// </summary>
    const string Poison = "#6AF02A";

    /// <summary>
    /// The lower curve's control points lie at y = 108, but the curve itself only reaches (66 + 3 ×
    /// 108 + 3 × 108 + 66) / 8 = 97.5, so the drop stays within the field.
    /// </summary>
    static Form[] Drop(string colour) => [Gloss(Path("M50 0 C60 24 84 42 84 66 C84 108 16 108 16 66 C16 42 40 24 50 0Z"), colour, 22)];

    /// <summary>
    /// The disc of radius 44 over one of 50 leaves a gold rim 6 wide. The drops are laid on as
    /// given, so callers must already have placed them inside the disc; they use sizes 70, 50 and
    /// 43 for one, two and three.
    /// </summary>
    static Form[] Token(Form[] drops) => [Gold(Oval(50, 50, 50), 4), Gloss(Oval(50, 50, 44), "#7A1478", 8), .. drops];
}
