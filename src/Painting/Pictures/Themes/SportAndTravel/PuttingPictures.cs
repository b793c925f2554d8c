/*
 * Builds crazy-golf pictures as arrays of Form, listed from back to front and reached by name
 * through All. The numbered balls and flags come from Ball and Flag, which take a colour and a
 * number and get the lettering's outline from Figures. The obstacles are drawn in place, and Pit
 * holds the outline that the layers of the sand trap share.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The balls, flags and obstacles of a crazy golf course.</summary>
static class PuttingPictures
{
    /// <summary>
    /// The number in a key and the number passed to Ball or Flag are independent, so they must be
    /// kept in step by hand. In puttsand the sand is the pit cut by a copy of itself moved down 6,
    /// which leaves a dark strip along the upper edge that reads as depth. The rake follows the
    /// sand because it lies on top.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["puttball1"] = () => Ball("#FFFFFF", 1),
        ["puttball2"] = () => Ball("#FFE02A", 2),
        ["puttball3"] = () => Ball("#7AE8FF", 3),
        ["puttball4"] = () => Ball("#FF9AD0", 4),
        ["puttball5"] = () => Ball("#FFA02A", 5),
        ["puttball6"] = () => Ball("#A8F04A", 6),
        ["puttball7"] = () => Ball("#C8A0FF", 7),
        ["puttball8"] = () => Ball("#FF6A5A", 8),
        ["puttball9"] = () => Ball("#FFC814", 9),
        ["puttflag2"] = () => Flag("#1E7AE8", 2),
        ["puttflag3"] = () => Flag("#8A2AD8", 3),
        ["puttflag4"] = () => Flag("#FF6A0A", 4),
        ["puttflag5"] = () => Flag("#E0102A", 5),
        ["puttsand"] = () =>
        [
            Matte(Path(Pit).Fattened(7), "#4AB83A", 3),
            Flat(Path(Pit), "#9A7434"),
            Matte(Path(Pit).Within(Path(Pit).Moved(0, 6)), "#F4DC9C", 2, false),
            Flat(Tube("M20 66 Q34 60 48 68 M22 73 Q35 67 48 75 M58 72 Q70 66 82 68", 1.4f), "#C8A460"),
            Matte(Tube("M56 60 L82 18", 4), "#B8702A", 2),
            Matte(Tube("M44 53 L68 66 M44 53 L41 59 M52 57 L49 63 M60 62 L57 68 M68 66 L65 72", 3), "#E8301E", 1.5f),
        ],
        ["puttwhale"] = () =>
        [
            Gloss(Tube("M44 30 L44 14 M44 16 Q36 2 26 12 M44 16 Q52 2 62 12", 4), "#A8ECFF", 2),
            Gloss(Path("M3 94 C0 50 16 28 44 28 C68 28 72 56 82 58 C86 54 84 46 76 36 C84 34 88 38 90 42 C92 36 96 33 100 34 C100 64 94 94 70 94Z"), "#2A86F0", 16),
            Matte(Path("M12 94 C10 62 50 62 50 94Z").Fattened(6), "#FFFFFF", 2),
            Flat(Path("M12 95 C10 62 50 62 50 95Z"), "#5A0E24"),
            Matte(Path("M22 86 L40 86 L46 99 L14 99Z"), "#FF6A8A", 3),
            .. Faces.Eye(24, 50, 7), .. Faces.Eye(44, 50, 7),
        ],
        ["putthero"] = () =>
        [
            Gloss(Oval(50, 78, 49, 20), "#3AC83A", 7),
            Flat(Oval(66, 80, 22, 9), "#0A2410"),
            Silver(Tube("M74 80 L74 4", 4), 2),
            Gloss(Path("M76 3 L100 15 L76 28Z"), "#FF6A0A", 4),
            .. Gloss(Oval(36, 50, 31), "#FFFFFF", 18).Patterned(Pattern.Dots, "#D4DCE8", 8),
            .. Faces.Face(38, 50, 38, Mood.Surprised),
        ],
        ["puttcastle"] = () =>
        [
            .. Matte(Path("M12 96 L12 36 L34 36 L34 50 L66 50 L66 36 L88 36 L88 96Z"), "#FFF0D8", 5).Patterned(Pattern.Bricks, "#E0B890", 11),
            Gloss(Path("M6 38 L23 4 L40 38Z").Mirrored(), "#E8286A", 6),
            Flat(Path("M38 96 L38 78 C38 62 62 62 62 78 L62 96Z"), "#2A1838"),
            Gloss(Oval(23, 54, 5, 8).Mirrored(), "#2A9AF0", 3),
        ],
    };

    /// <summary>
    /// The grass rim, the dark hollow and the sand all start from this outline, so reshaping it
    /// keeps them in register.
    /// </summary>
    const string Pit = "M6 64 C4 46 26 40 44 44 C62 36 96 42 95 60 C94 78 74 80 60 82 C36 90 8 82 6 64Z";

    /// <summary>
    /// Fitted brings the number to a space of 50 by 54 around the middle, whatever width its digits
    /// have. The dots are a darker shade of the ball's own colour.
    /// </summary>
    static Form[] Ball(string colour, int score) =>
    [
    .. Gloss(Oval(50, 50, 46), colour, 22).Patterned(Pattern.Dots, colour.Darker(0.16f), 10),
    Flat(Figures(score.ToString()).Fitted(50, 50, 50, 54), "#14203A"),
    ];

    /// <summary>
    /// The factor is joined to an X, so 2 reads as 2X. The lettering is fitted around (54, 38), on
    /// the cloth to the right of the pole, and must come after the cloth to be seen.
    /// </summary>
    static Form[] Flag(string colour, int factor) =>
    [
    Gloss(Oval(24, 90, 22, 8), "#7AE04A", 4),
    Silver(Tube("M12 90 L12 5", 6), 3),
    Gloss(Path("M15 8 C40 0 66 16 98 8 L92 38 L98 68 C66 76 40 60 15 68Z"), colour, 8),
    Flat(Figures(factor + "X").Fitted(54, 38, 64, 42), "#FFFFFF"),
    ];

    /// <summary>
    /// The size of 60 is only a starting value, since both callers resize the outline with Fitted.
    /// </summary>
    static SkiaSharp.SKPath Figures(string text) => Lettering.Write(text, 60);
}
