/*
 * Assembles the pictures of a costume ball and a hotel lobby from layered forms, looked up by key
 * and built when the stored function is called. Simple objects are written inline in the table,
 * while longer ones have a method. Human figures start from a Person whose Bodies are spread into
 * the array, and masks, caps or jewellery follow so that they lie on top. Trunk serves both as a
 * picture of its own and as the bellhop's luggage, so a change to it shows in both.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A masked ball, and a grand hotel.</summary>
static class HighSocietyPictures
{
    /// <summary>
    /// These colours are shared between pictures, so changing one recolours several. Black is a
    /// dark violet tint and Ivory a warm off-white, not the pure values.
    /// </summary>
    const string Purple = "#7A28C8", Crimson = "#D01846", Oxblood = "#A01828", Bottle = "#147048", Black = "#26202E", Ivory = "#FBF4E6";

    /// <summary>
    /// Several entries turn copies about a pivot that other forms must share. The fan's ribs run
    /// from -56 to 56 degrees about (50, 80), where its boss sits; the test for an even rib
    /// compares with 0 because -3 % 2 is -1 in C#. On the lift dial, floor 2 is lit and stands at 2
    /// * 25 = 50 degrees, the same angle as the hand, so lighting another floor means turning the
    /// hand as well.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["maskedlady"] = MaskedLady,
        ["balljester"] = Jester,
        ["gondola"] = Gondola,
        ["lacefan"] = () =>
        [
            .. from rib in Enumerable.Range(-4, 9)
               select Gloss(Path("M50 80 L41 27 C43 18 57 18 59 27Z").Turned(rib * 14, 50, 80), rib % 2 == 0 ? Crimson : "#FF6A94", 3),
            Flat(Tube("M14 50 C34 24 66 24 86 50", 3), "#FFE08A"),
            .. from rib in Enumerable.Range(-2, 5) select Gold(Box(48, 54, 4, 34, 2).Turned(rib * 28, 50, 80), 2),
            Gloss(Oval(50, 80, 5), Purple, 4),
        ],
        ["glassgoblet"] = () =>
        [
            Gloss(Box(46, 52, 8, 38).With(Path("M24 97 C28 88 44 88 50 82 C56 88 72 88 76 97Z")), "#4AD0F0", 4),
            Gold(Tube("M46 60 C30 56 30 72 40 70 M46 80 C36 82 34 74 40 70", 3).Mirrored().With(Oval(50, 69, 7)), 3),
            Gloss(Path("M20 6 L80 6 C82 38 68 56 50 58 C32 56 18 38 20 6Z"), "#A8E8FF", 8),
            Gloss(Path("M25 20 L75 20 C74 40 64 51 50 53 C36 51 26 40 25 20Z"), Crimson, 12, false),
            Gold(Box(18, 3, 64, 6, 3), 2),
        ],
        ["blankmask"] = () =>
        [
            Gloss(Tube("M20 38 C4 42 14 62 4 78", 5).Mirrored(), Crimson, 3),
            Gloss(Path("M50 3 C76 3 86 22 84 46 C82 72 66 97 50 97 C34 97 18 72 16 46 C14 22 24 3 50 3Z"), Ivory, 20),
            Flat(Path("M24 42 C30 33 40 35 45 45 C38 51 28 50 24 42Z").Mirrored(), Black),
            Matte(Path("M50 44 L56 64 L50 67 L44 64Z"), "#E8DCC8", 3, false),
            Gold(Path("M39 78 C44 73 48 74 50 75.5 C52 74 56 73 61 78 C56 85 44 85 39 78Z").With(Star(50, 19, 8, 3, 4)), 2, false),
        ],
        ["ballinvitation"] = () =>
        [
            Matte(Box(3, 20, 94, 64, 4), Ivory, 4),
            Matte(Path("M4 21 L96 21 L50 60Z"), "#F0DCB0", 3),
            Gold(Tube(Box(5, 22, 90, 60, 3), 3), 2, false),
            Gloss(Star(50, 57, 16, 13.5f, 10).Softened(2), Crimson, 5),
            Gold(Star(50, 57, 9, 4, 5), 2, false),
        ],
        ["bellhop"] = () =>
        [
            .. new Person { Hat = Hat.Pillbox, Clothes = Clothes.Uniform, Coat = "#C81E30", Mood = Mood.Laughing, Hair = "#B8581E" }.Bodies().Placed(44, 48, 104),
            .. Trunk().Placed(82, 84, 40),
            Gloss(Box(70, 56, 26, 15, 3), Bottle, 4),
            Gold(Box(80, 56, 6, 15), 2, false),
        ],
        ["countess"] = Countess,
        ["roomkey"] = () =>
        [
            Gloss(Path("M34 22 L66 14 L98 32 L72 56Z").Softened(6), Oxblood, 6),
            Gold(Tube("M64 26 L76 26 L69 43", 3.6f), 1, false),
            Gold(Tube(Oval(27, 27, 17), 10).With(Tube("M33 43 L55 92 M52 86 L68 79 M46 73 L59 67", 10)), 5),
            Silver(Tube(Oval(44, 22, 8), 3), 2),
        ],
        ["deskbell"] = () =>
        [
            Gold(Box(46, 20, 8, 16).With(Oval(50, 19, 12, 5)), 3),
            Gold(Path("M11 76 C10 18 90 18 89 76Z"), 24),
            Gloss(Box(3, 75, 94, 16, 7), Black, 6),
            Gloss(Tube("M22 26 L14 16 M12 40 L3 34", 3.6f).Mirrored(), "#FFF0A8", 2),
        ],
        ["steamertrunk"] = Trunk,
        ["roomdoor"] = () =>
        [
            Gloss(Box(3, 0, 94, 100, 3), "#8A2A1E", 4),
            Matte(Box(15, 44, 27, 46, 2).Mirrored().With(Box(15, 9, 70, 27, 2)), "#A8402A", 3),
            Gold(Oval(50, 22, 18, 11), 3),
            Flat(Tube("M45 19 C45 13 56 13 56 19 C56 22 50 22 50 25", 2.6f).With(Oval(50, 29.5f, 1.7f)), "#4A1408"),
            Gold(Oval(88, 58, 6), 5),
        ],
        ["liftdial"] = () =>
        [
            Gold(Path("M1 80 C-2 6 102 6 99 80Z").With(Box(0, 76, 100, 10, 3)), 5),
            Matte(Path("M9 76 C8 16 92 16 91 76Z"), Bottle, 4),
            .. from floor in Enumerable.Range(-3, 7) select Gloss(Oval(50, 40, 4.2f).Turned(floor * 25, 50, 73), floor == 2 ? "#FF4A2A" : Ivory, 3, false),
            Gold(Path("M50 44 L55 73 L45 73Z").Turned(50, 50, 73).With(Oval(50, 73, 8)), 3),
        ],
    };

    /// <summary>
    /// The feathers are listed from the outer pairs inwards, so the middle one lies on top, and the
    /// person then covers their roots. The mask is drawn as a left half; its eye hole is cut before
    /// Mirrored, which gives both halves a hole for the eyes to show through. The crimson stone
    /// covers the join at x 50.
    /// </summary>
    static Form[] MaskedLady() =>
    [
        .. from feather in new[] { (-52, Purple), (52, Purple), (-26, Crimson), (26, Crimson), (0, "#22B8C8") }
           select Gloss(Path("M50 44 C36 26 40 6 50 -6 C60 6 64 26 50 44Z").Turned(feather.Item1, 50, 44), feather.Item2, 6),
        .. new Person { Haircut = Haircut.Curly, Hair = Black, Clothes = Clothes.Gown, Coat = Purple, Lips = Crimson, Iris = "#2A9A5A" }.Bodies().Placed(50, 56, 90),
        Gold(Path("M50 45 C42 39 30 42 20 35 C20 54 30 64 42 62 L50 57Z").Without(Oval(42, 52.5f, 5.6f, 4.8f)).Mirrored(), 3),
        Gloss(Oval(50, 43, 3.4f, 4.6f), Crimson, 3),
    ];

    /// <summary>
    /// The bald haircut leaves no hair to stick out around the cap. The three horns meet near y 38
    /// to 42, where the gold band drawn after them hides their lower edges. The bells sit on the
    /// horn tips: one is mirrored for the outer pair, and the one at (52, 5) is added after
    /// mirroring so that it stays single.
    /// </summary>
    static Form[] Jester() =>
    [
        .. new Person { Haircut = Haircut.Bald, Coat = Purple, Mood = Mood.Laughing, Complexion = "#FAD8BC" }.Bodies().Placed(50, 56, 88),
        Gloss(Path("M26 78 L14 92 L34 89 L38 100 L50 90 L62 100 L66 89 L86 92 L74 78 L50 82Z"), "#FFC414", 3),
        Gloss(Path("M38 38 C36 20 42 8 52 5 C58 14 64 24 62 38Z"), "#1AA85A", 7),
        Gloss(Path("M50 38 C42 12 12 6 6 36 C16 26 26 30 29 42Z"), Purple, 7),
        Gloss(Path("M50 38 C58 12 88 6 94 36 C84 26 74 30 71 42Z"), Crimson, 7),
        Gold(Tube("M29 41 C40 35 60 35 71 41", 6).With(Oval(7, 39, 6).Mirrored(), Oval(52, 5, 5.5f)), 4),
    ];

    /// <summary>
    /// The hull follows the seat and the striped post because it hides their lower ends: the seat
    /// reaches y 68, while the hull's rim passes 64 at the middle. The wave comes last and covers
    /// the keel at 84.
    /// </summary>
    static Form[] Gondola() =>
    [
        .. Gloss(Box(68, 8, 8, 66, 2), Ivory, 3).Patterned(Pattern.Stripes, Crimson, 10),
        Gold(Oval(72, 8, 6), 4),
        Gloss(Path("M30 68 L30 44 C32 32 56 32 58 44 L58 68Z"), Crimson, 6),
        Gold(Tube("M28 46 C30 28 58 28 60 46", 4), 2),
        Gloss(Path("M5 30 C10 56 24 64 50 64 C76 64 90 58 97 40 C98 70 80 84 50 84 C18 84 3 68 5 30Z"), Black, 6),
        Gold(Tube("M8 46 C16 66 30 68 50 68 C72 68 86 64 94 52", 2.6f), 1, false),
        Silver(Path("M2 16 C12 12 18 20 16 26 L10 27 L16 31 L10 34 L16 38 L9 44 L3 42Z"), 2),
        Gloss(Tube("M6 87 C14 79 20 93 28 86 C36 79 42 93 50 86 C58 79 64 93 72 86 C80 79 86 93 94 86", 8), "#2AB4E8", 4),
    ];

    /// <summary>
    /// The figure keeps the size Bodies gives it, without Placed, so the fur and the eyeglass are
    /// positioned against that. The fur is mirrored, but the ring and its handle are not, which
    /// leaves the glass at one eye.
    /// </summary>
    static Form[] Countess() =>
    [
        .. new Person
        {
            // Trim uses the same ivory as the fur tufts added below, so the two should change
            // together.
            Haircut = Haircut.Curly, Hair = "#D8D4E4", Clothes = Clothes.Gown, Coat = Bottle, Trim = Ivory, Lips = Crimson, Hat = Hat.Tiara, HatColour = Crimson,
        }.Bodies(),
        Matte(Oval(16, 92, 11).With(Oval(24, 81, 10), Oval(27, 96, 9)).Mirrored(), Ivory, 6),
        Gold(Tube(Oval(60, 46, 8.6f), 2.2f).With(Tube("M68 50 C74 62 72 72 66 80", 1.2f)), 1, false),
    ];

    /// <summary>
    /// The handle comes first so that the case, starting at y 22, covers its ends at 24. The paper
    /// label is turned by -14 degrees, and its two lines are written already sloping by 2 in 8,
    /// about 14 degrees, so a new angle means new line coordinates. The star shares its centre (41,
    /// 69) with the round label.
    /// </summary>
    static Form[] Trunk() =>
    [
        Gloss(Tube("M36 24 C36 8 64 8 64 24", 6), "#5A3014", 3),
        Gloss(Box(3, 22, 94, 68, 7), "#C87A34", 8),
        Matte(Box(18, 22, 9, 68).Mirrored(), "#5A3014", 2),
        Gold(Box(3, 40, 94, 4).With(Box(43, 36, 14, 16, 3), Box(2, 78, 13, 13, 4).Mirrored(), Box(2, 21, 13, 12, 4).Mirrored()), 2),
        Matte(Oval(41, 69, 10), "#2A9AD8", 2, false),
        Matte(Box(53, 62, 17, 16, 1).Turned(-14, 60, 70), Ivory, 2, false),
        Flat(Star(41, 69, 6.5f, 2.8f, 5), "#FFE05A"),
        Flat(Tube("M57 68 L65 66 M58 73 L66 71", 2), Crimson),
    ];
}
