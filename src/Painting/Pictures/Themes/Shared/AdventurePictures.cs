/*
 * Builds the travellers, landmarks and plants of the adventure as arrays of Form values, found by
 * name and made anew on each call. Several pictures are assembled from smaller ones: Tower, Peak,
 * Tree and Chart each return a complete picture, which an entry uses as it is or sets at another
 * position and size with Placed. An edit to such a part therefore shows in all the pictures that
 * use it. The knight also borrows a shield from PictureBook by name. Forms run from back to front,
 * so distant parts are listed before near ones.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The adventure: those who travel through it, and what stands in its land.</summary>
static class AdventurePictures
{
    /// <summary>
    /// Shared colours. Window also tints the flag on the towers, and Wood serves for trunks, doors,
    /// beams and the wizard's staff, so a change reaches further than the names suggest.
    /// </summary>
    const string Stone = "#D8D4E4", Wood = "#8A5428", Window = "#FFD84A";

    /// <summary>
    /// The shield is looked up when the knight is drawn, not while this dictionary is filled, and
    /// its name must match an entry in PictureBook. The castle's wall stands between its back and
    /// front towers, and its seven battlements, 9.2 apart from x = 20, reach down to y = 65 to
    /// overlap the wall's top at 64. The field's 13 ears a row are joined into one form, spaced 5.5
    /// apart at the back and 7 in front. The pine's tiers rise and narrow: the first spans x = 14
    /// to 86, the third 30 to 70.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["wayfarer"] = () =>
        [
            .. new Person { Haircut = Haircut.Braids, Hair = "#E0601A", Hat = Hat.Feathered, HatColour = "#1E9A48", Clothes = Clothes.Scarf, Coat = "#1E7A48", Trim = "#E8202E", Iris = "#1E8A4A", Lips = "#D8404A" }.Bodies(),
            .. Chart().Placed(78, 80, 44, turn: 12),
        ],
        ["waywizard"] = () =>
        [
            Matte(Tube("M90 30 L90 100", 5), Wood, 2),
            .. new Person { Haircut = Haircut.Long, Hair = "#F0F0F8", Beard = Beard.Long, Hat = Hat.Pointed, Clothes = Clothes.Robe, Coat = "#5A2AD0", Mood = Mood.Laughing }.Bodies().Placed(48, 53, 92),
            .. Things.Jewel("#2AD8F8", 6).Placed(90, 24, 22),
        ],
        ["wayknight"] = () =>
        [
            .. new Person { Complexion = "#B87848", Hair = "#2A1A14", Beard = Beard.Short, Hat = Hat.Horned, HatColour = "#B8C4D8", Clothes = Clothes.Armour, Coat = "#D0142C", Iris = "#5A3010", Mood = Mood.Laughing }.Bodies(),
            .. PictureBook.Open("shield").Placed(80, 80, 40, turn: 10),
        ],
        ["waychart"] = Chart,
        ["waycastle"] = () =>
        [
            Matte(Oval(50, 90, 50, 10), "#4A9A2E", 6),
            .. Tower("#E0283A").Placed(50, 36, 74), .. Tower("#2A62E0").Placed(31, 48, 56), .. Tower("#2A62E0").Placed(69, 48, 56),
            Matte(Box(14, 64, 72, 28).With([.. Enumerable.Range(0, 7).Select(i => Box(20 + i * 9.2f, 59, 5, 6))]), Stone, 3),
            Gloss(Path("M41 92 L41 79 C41 68 59 68 59 79 L59 92Z"), Wood, 3), Flat(Tube("M50 72 L50 92", 0.8f), "#3A1A08"),
            .. Tower("#E0283A").Placed(13, 66, 56), .. Tower("#E0283A").Placed(87, 66, 56),
        ],
        ["waytower"] = () => Tower("#8A2AE0"),
        ["waycottage"] = () =>
        [
            Matte(Box(66, 18, 11, 26), "#A8584A", 2), Matte(Box(16, 50, 68, 42, 2), "#FFF0D0", 4),
            Flat(Tube("M17 52 L17 91 M83 52 L83 91 M52 54 L52 91", 2.6f), Wood),
            Gloss(Path("M4 58 C14 46 20 32 24 24 L76 24 C80 32 86 46 96 58Z"), "#E0502A", 7),
            Flat(Tube("M17 46 L83 46 M23 35 L77 35", 1), "#9A2A14"),
            Gloss(Path("M26 92 L26 73 C26 62 43 62 43 73 L43 92Z"), "#2A62C8", 3), Gloss(Box(59, 66, 17, 15, 2), Window, 2), Flat(Tube("M67.5 66 L67.5 81 M59 73.5 L76 73.5", 1.4f), Wood),
        ],
        ["waymountain"] = () => [.. Peak().Placed(26, 66, 54), .. Peak().Placed(77, 68, 48), .. Peak().Placed(52, 54, 84)],
        ["waylake"] = () =>
        [
            Matte(Pond().Fattened(5), "#E8D090", 2), Gloss(Pond(), "#2AA8F0", 3, false),
            Flat(Tube("M22 48 L34 48 M48 42 L62 42 M40 58 L50 58", 1.1f), "#D8F6FF"),
            Gloss(Oval(70, 57, 6, 3).With(Oval(80, 51, 4.5f, 2.3f)), "#3AB83A", 2), .. Things.Blossom("#FF8AC0", "#FFE83A").Placed(70, 55, 6),
            Matte(Tube("M10 50 L8 34 M13 50 L14 31 M16 50 L19 37", 1.2f), "#2E8A2A", 1), Matte(Oval(8, 34, 1.4f, 3.4f).With(Oval(14, 31, 1.4f, 3.4f)), Wood, 1),
        ],
        ["wayfield"] = () =>
        [
            Matte(Path("M14 28 L90 28 L99 72 L1 72Z").Softened(4), "#A8703A", 3),
            .. Enumerable.Range(0, 4).Select(row => Gloss(new SkiaSharp.SKPath().With([.. Enumerable.Range(0, 13).Select(i => Oval(51 + (i - 6) * (5.5f + row * 0.5f), 31 + row * 11, 3.8f, 6.5f))]), "#F8C42A", 3)),
        ],
        ["wayoak"] = () => Tree("#2EA02E", "#6AD034", "#E8202E"),
        ["wayblossom"] = () => Tree("#F06AB0", "#FFA8D4", "#FFFFFF"),
        ["waymaple"] = () => Tree("#E8641A", "#FFA82A", "#FFE05A"),
        ["waypine"] = () =>
        [
            Matte(Box(45, 80, 10, 18, 2), Wood, 3),
            .. Enumerable.Range(0, 3).Select(i => Gloss(Polygon((50, 36 - i * 18), (86 - i * 8, 86 - i * 21), (14 + i * 8, 86 - i * 21)).Softened(5), "#127A42".Lighter(i * 0.07f), 8)),
        ],
        ["waybush"] = () =>
        [
            Gloss(Oval(50, 62, 26, 24).With(Oval(26, 74, 20, 17).Mirrored(), Box(26, 70, 48, 21)), "#2E9A34", 12),
            Gloss(Oval(34, 68, 4).With(Oval(54, 54, 4), Oval(70, 74, 4), Oval(50, 78, 4)), "#E8205A", 3),
        ],
        ["wayrocks"] = () =>
        [
            Matte(Path("M14 88 L20 54 L42 38 L64 50 L72 88Z").Softened(6), "#A0A4BC", 10), Matte(Path("M56 92 L62 70 L82 66 L94 92Z").Softened(5), "#8A90AC", 7),
        ],
        ["wayflowers"] = () =>
        [
            Matte(Tube("M50 92 L50 46 M46 92 L24 62 M54 92 L76 66", 4).With(Oval(36, 88, 14, 5, 20).Mirrored()), "#2E9A34", 2),
            .. Things.Blossom("#FFFFFF", "#FFB414").Placed(50, 40, 36), .. Things.Blossom("#FF5A9A", "#FFE83A").Placed(22, 58, 30), .. Things.Blossom("#8A6AF8", "#FFE83A").Placed(78, 62, 30),
        ],
        ["waysheep"] = () =>
        [
            Matte(Tube("M30 72 L30 90 M56 72 L56 90", 6), "#3A3048", 2),
            Matte(Oval(44, 60, 28, 18).With([.. Enumerable.Range(0, 9).Select(i => Oval(44 + 26 * MathF.Cos(i * 0.7f), 60 + 16 * MathF.Sin(i * 0.7f), 10))]), "#FFFFFF", 10),
            Matte(Oval(79, 54, 12, 15, -20).With(Oval(66, 45, 8, 4, -20)), "#3A3048", 6), .. Faces.Eye(81, 50, 4),
        ],
    };

    /// <summary>
    /// Returns a new outline on each call. The lake asks for it twice, once fattened by 5 to form
    /// the sandy shore and once as it is for the water, so the two keep the same shape.
    /// </summary>
    static SkiaSharp.SKPath Pond() => Path("M8 52 C6 38 26 34 40 34 C54 28 74 30 86 38 C100 48 94 64 74 68 C60 72 50 66 38 68 C22 70 10 64 8 52Z");

    /// <summary>
    /// The darker middle panel is what makes the sheet look folded, and its corners sit one unit
    /// inside the sheet's top and bottom edges at x = 36 and 64. The dots lead from the lower left
    /// towards the red cross centred on (75, 39). It is a picture by itself and is also shown small
    /// beside the wayfarer.
    /// </summary>
    static Form[] Chart() =>
    [
        Matte(Path("M6 20 L36 12 L64 20 L94 12 L94 80 L64 88 L36 80 L6 88Z"), "#FFE8B0", 5),
        Flat(Path("M36 13 L64 21 L64 87 L36 79Z"), "#EACB88"),
        Gloss(Path("M12 46 L22 28 L32 46Z"), "#3AA84A", 3, false),
        Flat(Oval(18, 72, 3).With(Oval(29, 65, 3), Oval(41, 64, 3), Oval(53, 66, 3), Oval(62, 57, 3)), "#7A4418"),
        Gloss(Tube("M66 30 L84 48 M84 30 L66 48", 7), "#E8142A", 3),
    ];

    /// <summary>
    /// Only the roof's colour varies. The roof comes after the pole and the wall because it covers
    /// both joins: the pole ends at y = 14, below the roof's tip at 10, and the wall begins at 44,
    /// above the eaves at 46.
    /// </summary>
    static Form[] Tower(string roof) =>
    [
        Flat(Tube("M50 0 L50 14", 1.4f), "#3A2A1A"), Gloss(Path("M51 0 L66 4 L51 9Z"), Window, 2),
        Matte(Path("M36 44 L64 44 L67 98 L33 98Z"), Stone, 9), Flat(Tube("M37 76 L47 76 M52 86 L64 86 M40 92 L50 92", 1), "#8A86A4"),
        Gloss(Path("M50 10 C54 26 62 38 72 46 C58 51 42 51 28 46 C38 38 46 26 50 10Z"), roof, 8),
        Gloss(Path("M45 70 L45 60 C45 53 55 53 55 60 L55 70Z"), Window, 2),
    ];

    /// <summary>
    /// The shaded side follows the right-hand ridge slightly inside the outline, so a change to one
    /// needs the other. The snow comes last and starts from the same summit at (52, 4), covering
    /// the top of the shadow.
    /// </summary>
    static Form[] Peak() =>
    [
        Matte(Path("M0 96 L26 48 L34 52 L52 4 L72 44 L78 42 L100 96 C70 102 30 102 0 96Z"), "#8A8CB8", 5),
        Flat(Path("M52 6 L72 45 L78 43 L99 95 L62 99 L68 72 L54 52Z"), "#666A9C"),
        Matte(Path("M52 4 L69 38 L60 34 L55 46 L47 35 L38 41Z"), "#FFFFFF", 3, false),
    ];

    /// <summary>
    /// One shape serves the oak, the blossom tree and the maple, which differ only in these three
    /// colours. The crown follows the trunk to hide its top at y = 56. Just the lower side oval is
    /// mirrored, while the lighter patch stays on the left, so the tree looks lit from there.
    /// </summary>
    static Form[] Tree(string leaves, string light, string fruit) =>
    [
        Matte(Path("M43 56 L57 56 C56 80 58 90 66 97 L34 97 C42 90 44 80 43 56Z"), Wood, 5),
        Gloss(Oval(50, 28, 27, 24).With(Oval(28, 48, 21, 19).Mirrored(), Oval(50, 56, 22, 17)), leaves, 14),
        Gloss(Oval(42, 26, 15, 12).With(Oval(28, 43, 11, 9)), light, 8, false),
        Gloss(Oval(62, 30, 3.2f).With(Oval(74, 50, 3.2f), Oval(50, 54, 3.2f), Oval(26, 56, 3.2f)), fruit, 3, false),
    ];
}
