/*
 * Builds the pictures of the tree giant and his glade, each a list of forms from back to front
 * that is made when its function is called. The giant appears at two heights, and both versions
 * put the same crown and face over a trunk of their own. Crown and face are drawn on their own
 * canvas and then placed, so one edit changes both giants. The bark colour also links the trees to
 * the dryad's antlers and the acorn lantern.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The tree giant and those who live in his glade.</summary>
static class WalkingOakPictures
{
    /// <summary>
    /// The tall oak is the exception to the square canvas: its feet reach y 296 at a width of about
    /// 100, so whatever lays it out has to allow roughly three times the height. The honey bear's
    /// head is centred on x 46 to leave room for the pot, which is why its ears mirror about 46,
    /// taking the one at 20 to 72; moving the head means changing that number too. In the lantern
    /// the flames come after the glass but before the bark strips and cap, so they seem to burn
    /// inside.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["oakgiant"] = () =>
        [
            Matte(Tube("M32 66 C18 66 10 58 7 44 M12 56 L2 58", 8).Mirrored(), Bark, 4),
            Matte(Path("M26 26 L74 26 C74 60 74 80 88 98 L66 93 L58 100 L50 94 L42 100 L34 93 L12 98 C26 80 26 60 26 26Z"), Bark, 14),
            Flat(Tube("M31 70 C31 80 29 86 25 92 M42 86 L41 94", 1.6f).Mirrored(), "#4A2610"),
            .. Crown().Placed(50, 34, 100),
            .. OakFace().Placed(50, 62, 52),
        ],
        ["talloak"] = () =>
        [
            Matte(Tube("M40 215 C36 240 26 250 26 284 M26 284 L8 294 M26 284 L36 296", 17).With(Tube("M60 215 C72 232 76 246 72 270 M72 270 L92 278", 17)), Bark, 8),
            Matte(Tube("M28 150 C10 142 6 118 8 96 M8 116 L20 104", 10).With(Tube("M72 152 C92 162 94 184 90 204 M91 190 L80 202", 10)), Bark, 5),
            Matte(Path("M20 70 L80 70 C76 130 76 180 74 226 C60 234 40 234 26 226 C24 180 24 130 20 70Z"), Bark, 18),
            Flat(Tube("M34 170 C38 188 32 204 36 220 M64 168 C60 186 68 204 63 220", 2), "#4A2610"),
            Flat(Oval(50, 196, 9, 13), "#2A1408"),
            .. Faces.Eye(46, 195, 3.6f), .. Faces.Eye(54, 195, 3.6f),
            Gloss(Oval(50, 24, 28, 24).With(Oval(22, 44, 22).Mirrored()), "#1E8A2A", 14),
            .. Crown().Placed(50, 82, 108),
            .. OakFace().Placed(50, 124, 64),
        ],
        ["oakdryad"] = () =>
        [
            .. new Person { Haircut = Haircut.Long, Hair = "#2E9A34", Complexion = "#E8C088", Clothes = Clothes.Gown, Coat = "#8AD02A", Trim = "#FFD83A", Iris = "#1E8A4A", Lips = "#D8404A" }.Bodies(),
            Matte(Tube("M38 20 C32 12 26 10 22 1 M31 12 L34 2", 3.6f).Mirrored(), Bark, 2),
            Gloss(Oval(22, 30, 11, 5, 30).With(Oval(38, 19, 10, 4.5f, -25)).Mirrored(), "#B8E83A", 4),
            .. Things.Blossom("#FF8AC0", "#FFE83A", 5).Placed(50, 18, 20),
            .. Things.Blossom("#FFFFFF", "#FFB414", 5).Placed(74, 32, 17),
        ],
        ["honeybear"] = () =>
        [
            Matte(Oval(20, 18, 14).Mirrored(46), "#8A4A22", 7), Matte(Oval(20, 18, 7).Mirrored(46), "#D8A870", 3, false),
            Matte(Oval(46, 44, 34, 32).With(Oval(46, 58, 41, 29)), "#8A4A22", 22), Matte(Oval(46, 64, 20, 18), "#F0C890", 10, false),
            .. Faces.Eyes(46, 38, 42, Mood.Smiling, "#5A2A0A"), .. Faces.Mouth(46, 70, 22, Mood.Laughing), Gloss(Oval(46, 56, 9.5f, 6.5f), "#241820", 5),
            Gloss(Oval(78, 82, 19, 16).With(Box(65, 62, 26, 9, 4)), "#E8781A", 10),
            Gloss(Path("M64 62 L92 62 L92 72 C92 80 86 80 86 72 C84 88 76 88 76 74 C72 80 64 78 64 70Z"), "#FFD21E", 4),
        ],
        ["woodpecker"] = () =>
        [
            Matte(Box(78, 0, 22, 100, 5), Bark, 8), Flat(Oval(84, 32, 4, 7), "#2A1408"),
            Gold(Tube("M58 70 L80 66 M56 78 L80 78", 3), 2),
            Gloss(Path("M34 72 L42 100 L54 98 L54 76Z"), "#24243A", 4),
            Gloss(Oval(44, 58, 20, 27, -8), "#FFF6E8", 14),
            Gloss(Path("M34 36 C12 46 14 76 32 92 C48 76 50 50 34 36Z"), "#24243A", 8),
            Flat(Oval(28, 56, 2.6f).With(Oval(37, 60, 2.6f), Oval(28, 68, 2.6f), Oval(35, 74, 2.4f)), "#FFFFFF"),
            Gloss(Path("M56 22 L86 31 L56 36Z"), "#FFB414", 3),
            Gloss(Oval(42, 29, 18, 16), "#FFF6E8", 10),
            Gloss(Path("M58 20 C52 2 30 0 8 6 L20 12 L6 19 L20 22 L14 31 L27 28 C32 18 46 16 58 20Z"), "#E8141E", 6),
            .. Faces.Eye(46, 28, 6),
        ],
        ["acornlantern"] = () =>
        [
            Gold(Tube(Oval(50, 11, 9), 3.6f), 2),
            Gloss(Path("M20 44 L80 44 C82 72 66 90 50 100 C34 90 18 72 20 44Z"), "#FFB414", 18),
            .. Things.Flames("#FF7A14", "#FFF0A0").Placed(50, 70, 32),
            Matte(Tube("M34 48 C32 70 40 88 50 98", 2.4f).Mirrored(), Bark, 1),
            Matte(Path("M10 48 C10 10 90 10 90 48 C70 56 30 56 10 48Z"), Bark, 12),
            Flat(Tube("M22 32 L38 50 M36 24 L58 51 M54 22 L76 48", 1.5f).Mirrored(), "#4A2610"),
            Gloss(Oval(76, 16, 17, 7, -28), "#4AC02A", 5),
        ],
    };

    /// <summary>
    /// The dark grooves drawn over the bark have a colour of their own, written out in each
    /// picture, and do not follow a change made here.
    /// </summary>
    const string Bark = "#9A6030";

    /// <summary>
    /// Three layers give the leaves depth: a wide dark mass, a smaller light one low in its middle,
    /// and gold spots on top. The leaf ovals at the sides are mirrored, reaching from x 1 to 99,
    /// but the spots are listed one by one without mirroring and so lie unevenly. The face is
    /// listed after the crown in both giants, so the leaves never hide it.
    /// </summary>
    static Form[] Crown() =>
    [
        Gloss(Oval(50, 34, 22, 18).With(Oval(26, 38, 17, 14).Mirrored(), Oval(13, 48, 12, 10).Mirrored()), "#2EA02E", 12),
        Gloss(Oval(50, 47, 16, 10).With(Oval(30, 50, 13, 9).Mirrored()), "#6AD034", 8),
        Gloss(Oval(22, 38, 3.4f, 4.4f).With(Oval(62, 28, 3.4f, 4.4f), Oval(82, 46, 3.4f, 4.4f)), "#FFB414", 3),
    ];

    /// <summary>
    /// The nose comes last to cover the top edge of the beard. That edge rises to about y 54.5 in
    /// the middle, and the nose reaches down to 61, so they overlap by some 6 units; a shorter or
    /// higher nose would open a gap. The beard's points run to y 106, past the canvas, which
    /// matters when choosing a size and place for the face.
    /// </summary>
    static Form[] OakFace() =>
    [
        Matte(Path("M18 62 C30 52 70 52 82 62 L76 92 L66 84 L60 106 L50 94 L40 106 L34 84 L24 92Z"), "#7AB83A", 8),
        .. Faces.Mouth(50, 70, 42, Mood.Laughing),
        .. Faces.Eyes(50, 30, 78, Mood.Smiling, "#E8A014", "#2E6A1A"),
        Matte(Oval(50, 48, 9, 13), "#B87A40", 8),
    ];
}
