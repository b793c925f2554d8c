/*
 * Provides the pictures for a detective story: the inspector, the clues, some stolen goods and a
 * line of suspects. All maps a name to a function returning the forms, which are painted in list
 * order from back to front. The suspects are almost entirely settings on the shared Person type,
 * while the clues are drawn here shape by shape. Lens serves twice, as a clue and in the
 * inspector's hand. Tilted clues are first drawn upright and then turned as one group, which keeps
 * their details aligned.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>An inspector, his clues and his suspects.</summary>
static class DetectivePictures
{
    /// <summary>
    /// Red runs through the whole set, from the wax seal and the telephone to several suspects'
    /// clothes, so changing it affects many pictures. Trench is the inspector's coat.
    /// </summary>
    const string Red = "#D81828", Trench = "#D0A05A";

    /// <summary>
    /// Entries that end in .Bodies without parentheses create their Person once, when this table is
    /// built, and reuse it on every call; those with a lambda create one per call. The swindler
    /// needs the lambda because Placed must run on the result. The inspector's head is set to
    /// Ears.None since his long ears are drawn by hand beneath it, and his hat shares the head's
    /// centre (50, 47), so move them together. The telephone's eight holes turn from 170 to 436
    /// degrees in steps of 38, leaving a gap of 94 degrees in the dial.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["inspectorbasset"] = () =>
        [
            .. Person.Shoulders(Clothes.Suit, Trench, Red, "#FFFFFF"),
            Matte(Path("M28 26 C10 28 4 60 8 82 C12 94 26 90 26 76 C26 58 26 42 32 28Z").Mirrored(), "#6A3414", 8),
            .. new Beast { Fur = "#C8803A", Pale = "#FFF4E4", Ears = Ears.None, Snout = Snout.Dog, Markings = Markings.Blaze, Iris = "#6A3414" }.Bodies().Placed(50, 47, 76),
            Matte(Oval(42, 67, 8, 10).Mirrored(), "#FFF4E4", 6),
            Gloss(Oval(50, 60, 7, 5), "#241820", 4),
            .. Hats.Of(Hat.Fedora, "#6A625E", Red).Placed(50, 47, 94),
            .. Lens().Flipped().Placed(82, 78, 42, turn: -70),
        ],
        ["clueglove"] = () => new[]
        {
            Gloss(Box(28, 40, 46, 40, 10).With(Tube("M33 46 L29 16 M45 44 L44 7 M57 44 L59 9 M68 48 L74 22 M32 68 L13 48", 12)), "#A040E0", 7),
            Flat(Tube("M42 52 L43 68 M51 51 L51 68 M60 52 L59 68", 1.8f), "#4A1478"),
            Gloss(Path("M30 76 L72 76 L78 97 L24 97Z"), "#FFF4E4", 5),
            Gold(Oval(62, 86, 4), 2),
        }.Placed(52, 50, 98, turn: 12),
        ["cluekey"] = () => new[]
        {
            Gold(Box(44, 34, 12, 72, 4).With(Box(52, 76, 22, 9, 2), Box(52, 92, 22, 9, 2), Box(38, 42, 24, 7, 3)), 4),
            Gold(Oval(50, 6, 14).With(Oval(34, 24, 14).Mirrored(), Oval(50, 24, 16)), 6),
            Gloss(Oval(50, 19, 10), "#18B868", 7),
        }.Placed(52, 52, 100, turn: -42),
        ["clueletter"] = () => new[]
        {
            Matte(Box(4, 20, 92, 62, 4), "#FFF0CC", 4),
            Flat(Tube("M6 80 L40 50", 1.6f).Mirrored(), "#B08A4A"),
            Matte(Path("M5 21 L95 21 L50 60Z"), "#F2D8A0", 3),
            Gloss(Star(50, 57, 17, 14, 9).Softened(3), Red, 5),
            Flat(Lettering.Write("?", 100, LetterStyle.Slab).Fitted(50, 57, 16, 18), "#FFD8C8"),
        }.Placed(50, 50, 98, turn: -12),
        ["cluefootprint"] = () =>
        [
            Gloss(Star(50, 50, 48, 41, 7).Softened(12), "#2A9AE0", 7),
            .. new[]
            {
                Matte(Path("M50 2 C72 2 76 36 66 62 L37 62 C26 36 30 2 50 2Z").With(Path("M37 69 L65 69 C68 104 34 104 37 69Z")), "#3A2820", 4),
                Flat(Tube("M41 20 L51 14 L61 20 M39 32 L51 26 L63 32 M40 44 L51 38 L63 44 M42 55 L51 50 L61 55 M44 80 L58 80", 3), "#C8A878"),
            }.Placed(50, 50, 88, turn: 24),
        ],
        ["cluelens"] = Lens,
        ["cluewatch"] = () =>
        [
            Gold(Tube("M54 6 C78 -4 98 10 94 36", 3).With(Tube(Oval(48, 8, 6), 3), Box(42, 12, 12, 10, 2)), 2),
            Gold(Oval(48, 58, 40), 7),
            Gloss(Oval(48, 58, 32), "#FFF8E8", 5),
            .. Enumerable.Range(0, 12).Select(i => Flat(Box(47, 29, 2.4f, i % 3 == 0 ? 8 : 4).Turned(i * 30, 48, 58), "#3A2820")),
            Flat(Tube("M48 58 L37 45 M48 58 L64 40", 3.6f).With(Oval(48, 58, 4)), Red),
        ],
        ["redtelephone"] = () =>
        [
            Gloss(Path("M30 34 L70 34 C76 52 90 62 90 92 L10 92 C10 62 24 52 30 34Z"), Red, 12),
            Gloss(Tube("M16 28 C28 10 72 10 84 28", 14).With(Oval(15, 34, 14, 9, -20).Mirrored()), Red, 7),
            Gloss(Oval(50, 64, 21), "#FFF4E4", 4),
            .. Enumerable.Range(0, 8).Select(i => Flat(Oval(50, 50, 3.6f).Turned(i * 38 + 170, 50, 64), "#3A2820")),
            Gold(Oval(50, 64, 6), 3),
        ],
        ["streetlamp"] = () =>
        [
            Matte(Box(48, 22, 4, 76).With(Box(45, 84, 10, 16, 2), Box(41, 28, 18, 2)), "#2A2624", 1),
            Gloss(Path("M41 8 L59 8 L55 23 L45 23Z"), "#FFD060", 3),
            Matte(Path("M38 9 L50 0 L62 9Z"), "#2A2624", 1),
        ],
        ["stolenpainting"] = () =>
        [
            Gold(Box(0, 8, 100, 84, 5), 9),
            Matte(Box(14, 22, 72, 56), "#5AB4E8", 2),
            Flat(Oval(68, 36, 8), "#FFF0A0"),
            Flat(Path("M14 62 L34 38 L50 56 L62 46 L86 66 L86 78 L14 78Z"), "#4A5AA0"),
            Flat(Path("M14 68 C34 58 58 66 86 62 L86 78 L14 78Z"), "#3A9A3A"),
        ],
        ["stolenbust"] = () =>
        [
            .. new Person { Complexion = "#F4F2EC", Haircut = Haircut.Curly, Hair = "#E4E0D8", Iris = "#A8A498", Clothes = Clothes.Robe, Coat = "#E8E4DC", Trim = "#D0CABC" }.Bodies().Placed(50, 42, 84),
            Gloss(Box(20, 82, 60, 16, 3), "#3A3440", 5),
        ],
        ["suspectculprit"] = new Person { Haircut = Haircut.Long, Hair = "#C8381A", Lips = Red, Clothes = Clothes.Gown, Coat = "#18884A", Hat = Hat.Beret }.Bodies,
        ["suspectdunnit"] = new Person { Complexion = "#B87848", Haircut = Haircut.Curly, Hair = "#241820", Mood = Mood.Surprised, Coat = "#E8A018", Trim = "#FFFFFF" }.Bodies,
        ["suspectswindell"] = () => new Person { Hair = "#241820", Beard = Beard.Moustache, Clothes = Clothes.Suit, Coat = "#5A2888", Hat = Hat.Top, Trim = Red }.Bodies().Placed(50, 53, 92),
        ["suspecttowne"] = new Person { Hair = "#E0B040", Mood = Mood.Laughing, Clothes = Clothes.Scarf, Coat = "#8A4A24", Trim = "#FFFFFF", Hat = Hat.Goggles }.Bodies,
        ["suspectlarceny"] = new Person { Haircut = Haircut.Bun, Hair = "#D8D8E8", HasGlasses = true, Clothes = Clothes.Robe, Coat = "#D8508A", Trim = "#FFFFFF" }.Bodies,
        ["suspectbye"] = new Person { Complexion = "#D89A68", Hair = "#4A2A14", Mood = Mood.Sleepy, Clothes = Clothes.Uniform, Coat = Red, Hat = Hat.Pillbox }.Bodies,
        ["suspectsteele"] = new Person { Haircut = Haircut.Bald, Hair = "#3A3440", Beard = Beard.Short, Mood = Mood.Stern, Coat = "#2A4A8A", Trim = "#C8D0E0" }.Bodies,
    };

    /// <summary>
    /// The handle starts about 36.8 from the lens's centre, just inside the rim's radius of 37, and
    /// the collar, 17 thick against the handle's 15, wraps the join. Glass of radius 29 leaves a
    /// gold ring 8 wide. The inspector's copy is flipped before it is placed and turned, so the
    /// drawing must make sense in mirror image too.
    /// </summary>
    static Form[] Lens() =>
    [
        Gloss(Tube("M66 66 L90 90", 15), "#A8281E", 6),
        Gold(Oval(40, 40, 37).With(Tube("M62 62 L70 70", 17)), 5),
        Gloss(Oval(40, 40, 29), "#9AE4FF", 16),
        Flat(Tube("M21 38 C22 28 28 22 38 20", 4), "#FFFFFF"),
    ];
}
