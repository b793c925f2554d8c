using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The balls, flags and obstacles of a crazy golf course.</summary>
static class PuttingPictures
{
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
            Matte(Path(Pit).Fattened(7), "#1E7A28", 3),
            .. Matte(Path(Pit), "#E0C080", 5).Patterned(Pattern.Waves, "#C09C58", 10),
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

    const string Pit = "M14 52 C12 30 38 28 50 34 C66 22 90 34 86 54 C84 74 62 70 50 72 C32 78 16 72 14 52Z";

    static Form[] Ball(string colour, int score) =>
    [
    .. Gloss(Oval(50, 50, 46), colour, 22).Patterned(Pattern.Dots, colour.Darker(0.16f), 10),
    Flat(Figures(score.ToString()).Fitted(50, 50, 50, 54), "#14203A"),
    ];

    static Form[] Flag(string colour, int factor) =>
    [
    Gloss(Oval(24, 90, 22, 8), "#7AE04A", 4),
    Silver(Tube("M12 90 L12 5", 6), 3),
    Gloss(Path("M15 8 C40 0 66 16 98 8 L92 38 L98 68 C66 76 40 60 15 68Z"), colour, 8),
    Flat(Figures(factor + "X").Fitted(54, 38, 64, 42), "#FFFFFF"),
    ];

    static SkiaSharp.SKPath Figures(string text) => Lettering.Write(text, 60);
}
