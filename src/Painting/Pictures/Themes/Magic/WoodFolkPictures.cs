using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The gnome sweethearts and their neighbours on the forest floor.</summary>
static class WoodFolkPictures
{
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["gnomelad"] = () =>
        [
            .. new Person { Beard = Beard.Short, Hair = "#C8641E", Mood = Mood.Laughing, Coat = "#2A8A34", Hat = Hat.Pointed, HatColour = "#E0201A" }.Bodies().Placed(50, 55, 90),
            .. Acorn().Placed(84, 62, 36, turn: 18),
        ],
        ["gnomelass"] = () =>
        [
            .. new Person { Haircut = Haircut.Braids, Hair = "#FFD04A", Lips = "#E0305A", Clothes = Clothes.Gown, Coat = "#E8488A", Hat = Hat.Pointed, HatColour = "#2A6AE0" }.Bodies().Placed(50, 55, 90),
            .. Things.Blossom("#FFFFFF", "#FFC814", 8).Placed(16, 60, 32),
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
        ["gnomeleaf"] = () => [Matte(Oval(50, 46, 22, 38, 30), "#A8843A", 8), Flat(Tube("M25 90 L64 20", 2.6f), "#5A3A14")],
        ["gnomecone"] = () => [.. Matte(Path("M50 90 C10 52 26 12 50 12 C74 12 90 52 50 90Z"), "#9A7040", 9).Patterned(Pattern.Scales, "#4A3014", 10)],
        ["gnomesnail"] = () =>
        [
            Matte(Tube("M86 74 L30 74 C22 72 22 60 22 52", 12).With(Tube("M20 50 L15 38 M25 50 L29 38", 3)), "#B8A878", 5),
            Matte(Oval(56, 52, 22), "#A8783A", 11),
            Flat(Tube("M56 52 C62 50 60 42 53 44 C42 48 48 66 60 63 C72 58 70 42 62 37", 2.2f), "#4A3014"),
        ],
    };

    static Form[] Acorn() =>
    [
    Gloss(Path("M22 42 L78 42 C82 72 66 88 50 98 C34 88 18 72 22 42Z"), "#E8A02A", 14),
    Matte(Tube("M50 20 C50 10 54 6 60 4", 7), "#6A3A14", 3),
    .. Matte(Path("M12 48 C10 4 90 4 88 48Z"), "#8A4E1E", 8).Patterned(Pattern.Scales, "#5A2E0E", 10),
    ];
}
