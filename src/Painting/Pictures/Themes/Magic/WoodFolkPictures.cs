/*
 * Builds the pictures of the gnome couple and their forest neighbours, by name and when asked. The
 * two gnomes are described once each and turned into forms by every picture that shows them, so
 * they look the same alone and together. The acorn is likewise shared, as a picture of its own and
 * as something held. The cone is the one picture that is computed, row by row, from a list of
 * counts.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The gnome sweethearts and their neighbours on the forest floor.</summary>
static class WoodFolkPictures
{
    /// <summary>
    /// Within a cone row, a scale's offset is (i - (scales - 1) / 2) * 20, which centres the row:
    /// four scales lie at -30, -10, 10 and 30, three at -20, 0 and 20. The division must stay in
    /// floating point, for whole numbers would turn 1.5 into 1 and push the row of four 10 units to
    /// the right. Rows start at 9 and step by 15, so the fifth is moved down by 69. The couple's
    /// heart is borrowed from the treasure pictures and changes with them.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["gnomelad"] = () =>
        [
            .. Lad.Bodies().Placed(50, 55, 90),
            .. Acorn().Placed(84, 62, 36, turn: 18),
        ],
        ["gnomelass"] = () =>
        [
            .. Lass.Bodies().Placed(50, 55, 90),
            .. Things.Blossom("#FFFFFF", "#FFC814", 8).Placed(16, 60, 32),
        ],
        ["gnomecouple"] = () =>
        [
            .. Lass.Bodies().Placed(29, 60, 72),
            .. Lad.Bodies().Placed(71, 60, 72),
            Gloss(TreasurePictures.Heart().Fitted(50, 17, 25, 26), "#F0284A", 6),
        ],
        ["gnomeacorn"] = Acorn,
        ["gnomesquirrel"] = () =>
        [
            Gloss(Path("M52 96 C96 98 104 56 88 40 C108 16 70 -8 58 18 C52 40 72 52 52 96Z"), "#F08A2A", 12),
            Matte(Oval(38, 80, 25, 19), "#D85A14", 10),
            .. new Beast { Fur = "#E0661A", Ears = Ears.Pointed, Snout = Snout.Mouse, Markings = Markings.Cheeks }.Bodies().Placed(38, 40, 76),
            .. Acorn().Placed(38, 84, 30),
        ],
        ["gnomedormouse"] = () =>
        [
            Gloss(Star(50, 56, 50, 32, 9).Softened(2), "#D8301E", 6),
            .. new Beast { Fur = "#E8B060", Ears = Ears.Wide, Snout = Snout.Mouse, Mood = Mood.Sleepy }.Bodies().Placed(50, 50, 86),
        ],
        ["gnomeberries"] = () =>
        [
            Matte(Tube("M16 56 C14 -8 86 -8 84 56", 7), "#A8642A", 3),
            Gloss(Oval(30, 48, 12).With(Oval(62, 34, 12)), "#3A4AD8", 9),
            Gloss(Oval(42, 34, 12).With(Oval(72, 48, 12)), "#E8143A", 9),
            Gloss(Oval(51, 49, 12), "#8A2AC8", 9),
            .. Matte(Path("M10 56 L90 56 L78 95 L22 95Z").Softened(4), "#E0A04A", 7).Patterned(Pattern.Checks, "#A8642A", 10),
            Gloss(Oval(84, 58, 14, 7, 30), "#3AA82A", 3),
        ],
        ["gnomestump"] = () =>
        [
            Steel(Box(66, 4, 11, 22, 2), 3),
            .. Matte(Path("M22 34 L78 34 C78 70 82 84 97 96 L3 96 C18 84 22 70 22 34Z"), "#9A5A26", 9).Patterned(Pattern.Planks, "#5A3010", 12),
            .. Gloss(Path("M6 42 C12 2 88 2 94 42Z"), "#E0201A", 11).Patterned(Pattern.Dots, "#FFF4E0", 16),
            Gloss(Path("M30 96 L30 72 C30 54 56 54 56 72 L56 96Z"), "#1E9A6A", 5),
            Gloss(Oval(67, 58, 8), "#FFE05A", 4),
            Gold(Oval(50, 80, 2.6f), 2),
        ],
        ["gnomeleaf"] = () =>
        [
            Matte(Tube("M50 66 C50 82 54 90 60 98", 5), "#8A2A14", 2),
            Gloss(Path("M50 2 L40 22 L28 14 L30 36 L4 30 L14 48 L2 60 L28 66 L26 78 L50 72Z").Mirrored().Softened(3), "#E8261A", 9),
            Flat(Tube("M50 14 L50 72 M50 66 L30 48 L14 38 M50 66 L24 64", 2.2f).Mirrored(), "#FFC04A"),
        ],
        ["gnomecone"] = () =>
        [
            Matte(Tube("M50 16 L56 1", 6), "#4A2A10", 2),
            Matte(Path("M24 16 C40 8 60 8 76 16 C86 46 66 80 50 92 C34 80 14 46 24 16Z"), "#4A2A10", 4),
            .. ConeRows.SelectMany((scales, row) => Enumerable.Range(0, scales).SelectMany(i => ConeScale((i - (scales - 1) / 2f) * 20, 9 + row * 15))),
        ],
        ["gnomesnail"] = () =>
        [
            Matte(Tube("M94 86 L30 86 C18 84 18 66 18 56", 17).With(Tube("M14 54 L9 26 M22 54 L28 28", 4)), "#F4C860", 7),
            Gloss(Oval(61, 47, 35), "#8A4AE0", 16),
            Flat(Tube("M61 47 C70 44 67 32 56 35 C39 41 48 69 67 64 C86 56 83 32 70 24", 4), "#FFE08A"),
            .. Faces.Eye(9, 24, 7), .. Faces.Eye(29, 25, 7), .. Faces.Mouth(20, 66, 18),
        ],
    };

    /// <summary>
    /// Each read makes a new person, so a picture that altered one would not affect the others.
    /// </summary>
    static Person Lad => new Person { Beard = Beard.Short, Hair = "#C8641E", Mood = Mood.Laughing, Coat = "#2A8A34", Hat = Hat.Pointed, HatColour = "#E0201A" };

    /// <summary>
    /// In the couple she is listed first, so he lies over her where they meet; their centres, 29
    /// and 71, are equally far from the middle.
    /// </summary>
    static Person Lass => new Person { Haircut = Haircut.Braids, Hair = "#FFD04A", Lips = "#E0305A", Clothes = Clothes.Gown, Coat = "#E8488A", Hat = Hat.Pointed, HatColour = "#2A6AE0" };

    /// <summary>Open scales in each row of a cone, from its stalk to the tip.</summary>
    static int[] ConeRows => [3, 4, 3, 2, 1];

    /// <summary>
    /// Drawn around x 50, so an offset of 0 puts the scale on the cone's axis. It is about 24 units
    /// high while rows step by 15, so each row covers the tips of the one above. The light rim gets
    /// the same offset as the scale and must move with it.
    /// </summary>
    static Form[] ConeScale(float x, float y) =>
    [
        Matte(Path("M36 12 C36 0 64 0 64 12 L50 27Z").Moved(x, y), "#9A5A2A", 5),
        Flat(Tube("M40 8 C44 4 56 4 60 8", 2.4f).Moved(x, y), "#FFD08A"),
    ];

    /// <summary>
    /// The cap has to come last, because it hides two joins. It reaches down to y 48 over the nut's
    /// flat top at 42, and its crown rises to about y 15, above the foot of the stalk at 20. The
    /// cap is also wider than the nut, 12 to 88 against 22 to 78.
    /// </summary>
    static Form[] Acorn() =>
    [
    Gloss(Path("M22 42 L78 42 C82 72 66 88 50 98 C34 88 18 72 22 42Z"), "#E8A02A", 14),
    Matte(Tube("M50 20 C50 10 54 6 60 4", 7), "#6A3A14", 3),
    .. Matte(Path("M12 48 C10 4 90 4 88 48Z"), "#8A4E1E", 8).Patterned(Pattern.Scales, "#5A2E0E", 10),
    ];
}
