/*
 * Builds named river pictures as arrays of forms, each made afresh when its function in All is
 * called. Depth comes only from list order, and the drawings depend on it: water is laid last to
 * hide feet and hull, and jaws, frames and tufts cover the rough ends of what lies under them.
 * Repeated parts are either computed from a range, like the queen's plumes, or drawn once in a
 * helper and placed several times, like the reed tufts. Coordinates sit on a grid of about 100 by
 * 100, with y growing downwards.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The river by day: its queen, her barge and the beasts of its banks.</summary>
static class ReedBargePictures
{
    /// <summary>
    /// The plume range starts at -4 and has nine members, so turns run from -84 to 84 in steps of
    /// 21; even plumes are turquoise and odd ones cream, since -3 % 2 is -1 and not 0. The queen's
    /// figure is bald because her wig is separate forms, one behind the face and one over the brow.
    /// The crocodile's teeth come after the lower jaw but before the upper head, which hides the
    /// roots of the top row. The harp's strings come first, so frame and sound box cover their
    /// ends.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["nilequeen"] = () =>
        [
            .. Enumerable.Range(-4, 9).Select(plume => Gloss(Oval(50, 22, 9, 22).Turned(plume * 21, 50, 50), plume % 2 == 0 ? "#1EC8C0" : "#FFF8E4", 6)),
            Gloss(Path("M50 18 C76 18 80 44 79 76 L21 76 C20 44 24 18 50 18Z"), "#1A1A30", 9),
            .. new Person { Complexion = "#D0905A", Haircut = Haircut.Bald, Hair = "#1A1A30", Lips = "#C8242A", Iris = "#14887A", Coat = "#FFF8E4" }.Bodies(),
            Gold(Path("M26 77 L40 73 C44 82 56 82 60 73 L74 77 C70 102 30 102 26 77Z"), 3), Flat(Tube("M34 80 C40 93 60 93 66 80", 4), "#14B0B0"),
            Gloss(Path("M26 38 C26 12 74 12 74 38Z"), "#1A1A30", 6), Gold(Box(25, 28, 50, 6, 2).With(Box(21, 70, 11, 7, 2).Mirrored()), 2),
            Gold(Oval(50, 24, 6, 9), 3), Gloss(Oval(50, 24, 3, 5), "#E8242A", 2, false),
        ],
        ["nilecrocodile"] = () =>
        [
            Gloss(Path("M4 60 L0 44 L10 44 L8 30 L20 32 L22 20 L34 34Z"), "#1E7A2A", 3), Flat(Path("M34 54 L92 36 L92 72 L36 74Z"), "#C8283A"),
            Gloss(Path("M6 60 L36 64 C56 72 76 70 94 68 C98 80 86 86 66 87 C50 88 44 92 42 97 L4 97Z"), "#9AC83A", 9),
            Matte(Path("M52 69 L56 60 L61 70 L67 61 L72 70 L78 60 L83 69 L89 60 L92 68Z").With(Path("M50 52 L57 59 L60 50 L68 56 L71 46 L79 53 L82 42 L90 49 L93 38Z")), "#FFFFFF", 1),
            Gloss(Path("M4 74 C2 46 14 34 26 32 C28 14 50 14 52 32 C64 32 74 28 80 24 C88 14 102 26 96 40 C76 48 56 52 36 64 C28 74 14 80 4 74Z"), "#38A83A", 12),
            .. Faces.Eye(39, 31, 8.4f, "#E8A80A"), Flat(Oval(88, 27, 2.4f).With(Oval(18, 52, 3), Oval(26, 58, 2), Oval(14, 62, 2), Oval(62, 40, 2)), "#145A22"),
        ],
        ["nilehippo"] = () =>
        [
            Gloss(Oval(25, 13, 9, 11).Mirrored(), "#8A72B8", 5), Flat(Oval(25, 13, 4, 6).Mirrored(), "#F8A0B8"), Gloss(Oval(50, 38, 30, 28), "#9A82C8", 18),
            Gloss(Oval(50, 77, 31, 17), "#B8385A", 6), Gloss(Path("M50 44 C62 38 92 40 90 62 C88 80 64 74 50 76 C36 74 12 80 10 62 C8 40 38 38 50 44Z"), "#BCA4E0", 15),
            Matte(Box(31, 74, 9, 11, 3).Mirrored(), "#FFFFFF", 2), Flat(Oval(34, 54, 4.4f, 6, -20).Mirrored(), "#4A3470"), .. Faces.Eyes(50, 30, 40),
            Gloss(Path("M2 88 C14 80 22 92 34 89 C44 86 54 94 66 89 C78 84 88 82 98 88 L92 98 L8 98Z"), "#1EC0D0", 5),
        ],
        ["nileibis"] = () =>
        [
            Gloss(Oval(50, 50, 45), "#F0903A", 10), Matte(Tube("M38 66 L36 96 M48 66 L54 80 L48 96", 3.4f), "#2A2230", 2),
            Gloss(Path("M26 42 C12 48 4 62 2 74 L30 66Z"), "#2A2230", 4), Gloss(Tube("M56 50 C70 42 50 28 58 16", 8).Plus(Oval(62, 14, 10, 8)), "#2A2A40", 4),
            Gloss(Oval(41, 54, 26, 17, -14), "#FFFFFF", 12), Flat(Tube("M24 60 C36 64 48 60 52 50", 1.8f), "#A8B0C8"),
            Gloss(Path("M69 9 C86 12 96 28 96 46 C90 30 82 22 68 19Z"), "#D8242A", 2), .. Faces.Eye(62, 13, 3.8f),
        ],
        ["nileharp"] = () =>
        [
            Flat(Tube("M33 16 L33 84 M43 16 L43 78 M53 20 L53 64 M63 22 L63 50 M73 22 L73 36", 2), "#8A4A14"),
            Gloss(Path("M80 16 L97 22 L48 96 L20 96 L22 84Z"), "#1A62C8", 8), Flat(Tube("M84 26 L78 30 L80 38 L72 40 L73 50 L65 51 L66 61 L58 62 L58 72 L50 73 L49 83 L40 84", 2.6f), "#FFD84A"),
            Gold(Tube("M22 14 C46 0 60 26 92 16", 10), 4), Gold(Tube("M22 14 L22 90", 10), 4), Gold(Box(10, 87, 46, 11, 5), 4),
            Gloss(Path("M22 18 C10 12 8 6 10 0 L17 5 L22 -3 L27 5 L34 0 C36 6 34 12 22 18Z"), "#14B8A8", 4),
        ],
        ["reedbarge"] = () =>
        [
            Matte(Tube("M48 74 L48 4", 3), "#8A5222", 2), Gloss(Path("M22 10 L76 6 C86 24 84 44 78 58 L24 60 C32 44 30 26 22 10Z"), "#FFFFFF", 9),
            Flat(Tube("M31 25 L79 22 M32 44 L80 42", 7), "#14B8B8"), Matte(Tube("M18 10 L80 5 M20 60 L82 58", 3), "#8A5222", 2),
            Gloss(Path("M2 46 L12 44 C14 72 86 72 88 44 L98 46 C98 100 2 100 2 46Z"), "#E0B840", 8),
            Flat(Tube("M20 66 L15 74 M36 70 L33 83 M64 70 L67 83 M80 66 L85 74", 3), "#14887A"),
            Gloss(Path("M4 88 C16 80 24 90 36 86 C48 82 54 90 66 86 C78 82 88 82 96 88 L90 96 L10 96Z"), "#1EC0D0", 4),
        ],
        ["nilereeds"] = () =>
        [
            Gloss(Tube("M48 99 C46 70 36 56 24 42 M50 99 L52 24 M53 99 C56 76 68 62 78 50", 2.4f), "#4A9A2A", 1),
            .. Tuft().Placed(18, 34, 36, turn: -32), .. Tuft().Placed(83, 42, 34, turn: 34), .. Tuft().Placed(52, 17, 40),
        ],
    };

    /// <summary>
    /// Draws one tuft on its own full grid, fanning upwards from a foot at (50, 90), so that
    /// callers can shrink and tilt it. The foot has to overlap a stalk: at size 40 around (52, 17)
    /// it lands near y 33, below the middle stalk's tip at 24, so no gap shows. Moving the foot or
    /// a stalk's end means checking the three placements in All again.
    /// </summary>
    static Form[] Tuft() =>
    [
        Gloss(Path("M50 90 L4 34 C24 4 76 4 96 34Z"), "#8AD03A", 10), Flat(Tube("M50 84 L24 26 M50 84 L42 18 M50 84 L58 18 M50 84 L76 26", 2.4f), "#3A8A22"),
    ];
}
