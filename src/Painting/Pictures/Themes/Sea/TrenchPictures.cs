/*
 * Builds the glowing creatures and objects of the deep sea, each as an array of Form values made
 * when the function stored under its name is called. The pictures are all written inline, and the
 * one piece they keep outside is the eel's spine, which is stroked twice. Forms are listed from
 * back to front, with patterns laid on a body before the eyes or markings that must stay visible
 * above them.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What glows in the black water of the deep sea.</summary>
static class TrenchPictures
{
    /// <summary>
    /// Patterned yields several forms from one, so its result is spread into the array, and the
    /// body it decorates must not be listed again. The bell's two rivets at x = 20 and 40 become
    /// four through Mirrored, which adds those at 80 and 60. The angler's teeth must follow its
    /// dark mouth, and its lure comes last to cover the tip of the stalk at (14, 18).
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["trencheel"] = () =>
        [
            Gloss(Tube(EelBack, 30), "#F03AB0", 5),
            Gloss(Tube(EelBack, 20), "#14B8C8", 9),
            Flat(Tube("M80 42 L68 50 L62 46 L50 56 L40 54 L26 64 L24 76 L40 86 L52 84 L66 90", 3), "#F4FF5A"),
            Gloss(Oval(38, 23, 33, 20, -8), "#1ED0D8", 13),
            .. Faces.Eye(32, 16, 7.5f, "#E8A010"),
            Flat(Path("M7 27 C18 32 32 32 42 27 C36 40 14 40 7 27Z"), "#5A0A3A"),
            Gloss(Path("M10 42 L2 56 L9 55 L5 68 L18 51 L11 52 L17 42Z"), "#F4FF5A", 2),
        ],
        ["trenchangler"] = () =>
        [
            Gloss(Path("M74 58 L98 36 L94 60 L98 84Z"), "#F03A9A", 5),
            Gloss(Tube("M48 32 C46 4 20 2 14 18", 3.6f), "#A86AF0", 2),
            Gloss(Oval(48, 61, 36, 33), "#7A34D8", 16),
            Flat(Path("M13 60 C28 68 46 66 56 58 C56 86 24 92 13 60Z"), "#2A0630"),
            Flat(Path("M16 62 L21 73 L25 65 L31 76 L35 66 L41 75 L45 64 L50 70 L53 60 C40 66 28 66 16 62Z"), "#FFFFFF"),
            .. Faces.Eye(44, 46, 9, "#28A01E"),
            Gloss(Oval(68, 68, 11, 6, 30), "#F03A9A", 3),
            Gloss(Star(13, 21, 13, 8, 9), "#F4FF5A", 5),
        ],
        ["trenchsquid"] = () =>
        [
            Gloss(Tube("M36 64 C30 84 12 72 8 90 M44 66 C44 84 30 84 32 96", 7).Mirrored(), "#FF6AB0", 3),
            Gloss(Path("M50 2 L80 28 L20 28Z").Softened(3), "#FFB01E", 5),
            .. Gloss(Path("M50 4 C70 22 72 48 68 68 L32 68 C28 48 30 22 50 4Z"), "#F0287A", 12).Patterned(Pattern.Dots, "#FFC0E0", 11),
            .. Faces.Eyes(50, 58, 42),
        ],
        ["trenchnautilus"] = () =>
        [
            Gloss(Tube("M30 68 C18 62 12 68 4 62 M30 74 C20 76 14 82 4 78 M34 80 C26 88 20 92 12 94", 5.5f), "#8AF02A", 3),
            Gloss(Oval(36, 72, 18, 15), "#5AC82A", 7),
            .. Gloss(Path("M24 54 C10 18 50 -4 80 14 C110 40 96 90 52 92 C54 70 44 56 24 54Z"), "#FFE4B0", 15).Patterned(Pattern.Stripes, "#F07A14", 14),
            Flat(Tube("M60 46 C66 42 62 34 55 36 C42 42 50 60 64 58 C82 54 80 26 60 22", 3), "#7A2A0A"),
            .. Faces.Eye(36, 70, 6),
        ],
        ["trenchbell"] = () =>
        [
            Steel(Tube(Oval(50, 11, 7), 5), 2),
            Gloss(Path("M14 86 C14 50 20 18 50 18 C80 18 86 50 86 86Z"), "#FFA814", 15),
            Steel(Box(8, 82, 84, 13, 4), 4),
            Gold(Oval(50, 52, 22), 4),
            Gloss(Oval(50, 52, 16), "#2AE0F0", 10),
            Flat(Oval(20, 88, 2.2f).With(Oval(40, 88, 2.2f)).Mirrored(), "#1A2030"),
        ],
        ["trenchjelly"] = () =>
        [
            Gloss(Tube("M20 60 C10 74 28 82 18 96 M40 62 C32 76 48 84 40 97", 5).Mirrored(), "#FF8AE0", 2),
            Gloss(Path("M5 62 C0 -12 100 -12 95 62 C86 72 78 64 72 66 C62 74 56 66 50 68 C44 66 38 74 28 66 C22 64 14 72 5 62Z"), "#2A5AF0", 18),
            Flat(Oval(28, 22, 4).With(Oval(43, 14, 3)).Mirrored(), "#9AF8FF"),
        ],
        ["trenchstar"] = () => [.. Gloss(Star(50, 52, 50, 23, 5).Softened(5), "#7AE01E", 14).Patterned(Pattern.Dots, "#F4FFB0", 10), .. Faces.Face(50, 48, 32)],
        ["trenchspeck"] = () => [Gloss(Oval(42, 76, 11).With(Oval(60, 46, 7), Oval(46, 17, 5)), "#124060", 5)],
    };

    /// <summary>
    /// The eel's spine, stroked at width 30 and then 20, which leaves a pink border of 5 on both
    /// sides of the blue. The yellow zigzag along the back has points of its own, so bending this
    /// curve means redrawing it.
    /// </summary>
    const string EelBack = "M50 22 C92 14 94 46 56 52 C14 56 10 88 48 85 C62 84 72 88 84 80";
}
