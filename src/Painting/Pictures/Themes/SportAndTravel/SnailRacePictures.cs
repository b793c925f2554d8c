/*
 * Draws the snails, prize rosettes, snack bars and vegetables of a race, each under a name in All.
 * The entries are functions, so forms are built when a caller invokes one, and most entries just
 * pass colours, a number or a mood to a private method that holds the shared drawing. Coordinates
 * assume a square of about 100 units, and later forms cover earlier ones.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Racing snails, and the vegetable patch that they race through.</summary>
static class SnailRacePictures
{
    /// <summary>
    /// The rival and its grinning twin differ in mood alone, so change their colours and number
    /// together. The two sevens ask PictureBook for another picture by a text key with arguments,
    /// which is resolved when the entry is invoked, not when this table is built.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["racingsnail"] = () => Snail("#2A7AF0", "#F8D890", "1", Mood.Laughing),
        ["rivalsnail"] = () => Snail("#E8303A", "#B8C880", "2", Mood.Stern),
        ["grinningsnail"] = () => Snail("#E8303A", "#B8C880", "2", Mood.Laughing),
        ["racerosette"] = () => Rosette("#2A6AF0", "1"),
        ["bluerosetteseven"] = () => [.. PictureBook.Open("seven(#2A6AF0,Gold,Plump)"), .. Rosette("#E8303A", "1").Placed(78, 72, 52)],
        ["redrosetteseven"] = () => [.. PictureBook.Open("seven(#E8303A,Silver,Plump)"), .. Rosette("#28B04A", "2").Placed(78, 72, 52)],
        ["twigbar"] = () => Twig("#58C030"),
        ["twotwigs"] = () => [.. Twig("#F0A81E").Placed(50, 29, 100), .. Twig("#F0A81E").Placed(50, 71, 100)],
        ["threetwigs"] = () => [.. new[] { 18f, 50, 82 }.SelectMany(y => Twig("#E8401E").Placed(50, y, 88))],
        ["radishes"] = () => [.. Radish().Placed(32, 50, 84, turn: -14), .. Radish().Placed(67, 54, 88, turn: 14)],
        ["lettucehead"] = () =>
        [
            Gloss(Star(50, 56, 50, 42, 11).Softened(8), "#2E9A2A", 10), Gloss(Oval(31, 56, 20, 32, -16).Mirrored(), "#62C838", 12), Gloss(Oval(50, 52, 21, 30), "#A8E860", 14),
            Flat(Tube("M50 80 L50 32 M50 64 L40 50 M50 64 L60 50 M32 80 C24 68 22 56 22 44 M68 80 C76 68 78 56 78 44", 1.8f), "#E8FFC0"),
        ],
    };

    /// <summary>
    /// The eyes at (72, 15) and (90, 15) sit on the ends of the stalks, so move both together. The
    /// number is fitted into 18 by 20, whose half diagonal of about 13.5 stays inside the white
    /// disc of radius 15.
    /// </summary>
    static Form[] Snail(string shell, string skin, string number, Mood mood) =>
    [
        Gloss(Tube("M76 40 L72 16 M86 40 L90 16", 4.4f), skin, 2), Gloss(Path("M0 90 C16 76 44 80 62 70 C66 56 64 34 81 34 C100 34 98 62 92 76 C88 88 80 92 66 92Z"), skin, 9),
        Gloss(Oval(38, 52, 32, 31), "#A8602A", 20), Gloss(Tube("M14 62 C4 30 50 14 62 44 C68 64 48 80 32 72", 9), shell, 4),
        Matte(Oval(37, 52, 15), "#FFFFFF", 3), Flat(Lettering.Write(number, 30).Fitted(37, 52, 18, 20), "#20203A"),
        .. Faces.Eye(72, 15, 8), .. Faces.Eye(90, 15, 8), .. Faces.Mouth(82, 50, 17, mood), Gloss(Tube("M66 66 C74 72 86 72 94 68", 6), shell, 3),
    ];

    /// <summary>
    /// Ribbon tails come first so that the rosette covers their tops.
    /// </summary>
    static Form[] Rosette(string ribbon, string place) =>
    [
        Gloss(Path("M34 56 L20 96 L33 90 L41 100 L52 60Z").Mirrored(), ribbon, 4), Gloss(Star(50, 40, 40, 33, 16), ribbon, 7), Matte(Star(50, 40, 29, 25, 16), "#FFFFFF", 3),
        Gold(Oval(50, 40, 21), 5), Flat(Lettering.Write(place, 30).Fitted(50, 40, 22, 26), "#6A2A0A"),
    ];

    /// <summary>
    /// The pale cut end spans y 34 to 67 (50.5 plus or minus 16.5), exactly the bar's height;
    /// resize them together.
    /// </summary>
    static Form[] Twig(string leaf) =>
    [
        Gloss(Oval(86, 33, 12, 6, -40), leaf, 4), Matte(Box(2, 34, 92, 33, 10), "#8A4E22", 10), Matte(Oval(92, 50.5f, 7, 16.5f), "#F0CC88", 3), Gloss(Oval(10, 66, 10, 5, -30), leaf, 3),
        Matte(Lettering.Write("BAR", 24, LetterStyle.Round, 3).Fitted(46, 50, 60, 21), "#FFF6D8", 2),
    ];

    /// <summary>
    /// The root's tip reaches y 102, slightly past the square, and the radishes entry draws it at
    /// sizes 84 and 88.
    /// </summary>
    static Form[] Radish() =>
    [
        Gloss(Oval(50, 20, 8, 20).With(Oval(37, 25, 7, 17, -30).Mirrored()), "#3AB030", 5), Gloss(Path("M38 78 L62 78 L50 102Z"), "#FFF0F0", 3), Gloss(Oval(50, 62, 24, 23), "#E8205A", 16),
    ];
}
