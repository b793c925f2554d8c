/*
 * Produces pictures of sunken marble, pottery, shells and crystal, found by key and drawn only
 * when the returned function is invoked. King configures a Person and turns its output into an
 * array the map can place, and Shard draws one crystal that the map repeats in two colours and
 * three positions. Everything else is composed directly in the map. Each list runs from the back
 * of the picture to the front.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A sunken city: its marble king and what the sea has kept.</summary>
static class DrownedColonnadePictures
{
    /// <summary>
    /// The king's hand is a separate oval painted after the trident and the figure, so that it
    /// appears to grip the shaft. The mosaic's border has 20 tiles at 18 degrees, which closes the
    /// circle at 360, and the even count keeps the two colours alternating across the join. The
    /// temple's columns start at x 12, 33.6, 55.2 and 76.8 and run from y 38 to 84; the roof
    /// reaches 39 and the steps begin at 82, so both overlap the column ends. The outer crystals
    /// precede the middle one, and the gold stand hides the feet.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["marbleking"] = () =>
        [
            Gold(Tube("M85 98 L85 8 M74 10 L74 24 C74 36 96 36 96 24 L96 10", 4.4f).Plus(Star(85, 8, 8, 4, 3), Star(74, 11, 6, 3, 3), Star(96, 11, 6, 3, 3)), 2),
            .. King().Placed(43, 52, 96), Matte(Oval(84, 74, 7, 8), "#E4ECE4", 5),
        ],
        ["dolphinmosaic"] = () =>
        [
            Gold(Oval(50, 50, 49), 4), Matte(Oval(50, 50, 44), "#F0E4C0", 4),
            .. Enumerable.Range(0, 20).Select(tile => Flat(Box(45, 8, 10, 8).Turned(tile * 18), tile % 2 == 0 ? "#C8482A" : "#14887A")),
            Gloss(Path("M40 30 C40 20 34 14 30 12 C44 10 52 18 56 26Z").With(Path("M20 66 C12 70 8 78 8 84 L22 78 L34 88 C34 78 30 70 26 66Z")), "#1458B8", 4),
            Gloss(Path("M19 72 C14 42 34 22 58 24 C74 25 82 34 84 44 L95 52 C94 58 84 56 76 55 C54 52 38 52 27 74Z"), "#2A8AE8", 11),
            Flat(Path("M92 54 C76 50 52 38 30 62 C46 50 62 53 78 55Z"), "#D8F4FF"), Gloss(Path("M54 48 C52 58 48 62 44 66 C56 66 62 58 64 50Z"), "#1458B8", 3), .. Faces.Eye(73, 39, 4),
        ],
        ["sunkenamphora"] = () =>
        [
            Matte(Tube("M40 16 C14 10 14 32 28 40", 5).Mirrored(), "#C85A22", 3),
            Gloss(Path("M34 3 L66 3 L66 9 L60 12 L60 24 C92 36 80 70 58 88 L66 97 L34 97 L42 88 C20 70 8 36 40 24 L40 12 L34 9Z"), "#E8782A", 16),
            Flat(Path("M22 44 L78 44 L75 62 L25 62Z"), "#2A1A18"),
            Flat(Tube("M27 58 L27 49 L36 49 L36 57 L45 57 L45 49 L55 49 L55 57 L64 57 L64 49 L73 49 L73 58 M36 74 L64 74", 2.6f), "#FFD878"),
        ],
        ["sunkenconch"] = () =>
        [
            Gloss(Path("M8 12 L30 14 L14 34Z").Softened(2), "#F8D8B0", 4), Gloss(Oval(28, 30, 20, 11, -45), "#F0B888", 7),
            Gloss(Path("M14 52 L6 48 L20 42 L24 32 L32 32 L38 20 L44 24 L54 10 L58 22 C84 34 86 66 96 94 C66 86 28 86 14 52Z").Softened(1.5f), "#FFE4C0", 15),
            Flat(Tube("M22 52 L48 28 M28 64 L40 52", 3), "#D8884A"), Gloss(Path("M56 30 C86 24 96 56 94 92 C66 84 38 60 56 30Z"), "#FF8AA0", 9),
            Gloss(Path("M62 42 C78 42 86 64 88 83 C72 72 58 58 62 42Z"), "#C8305A", 5, false),
        ],
        ["sunkencrystal"] = () =>
        [
            .. Shard("#7A5AE8").Placed(25, 60, 62, turn: -28), .. Shard("#7A5AE8").Placed(75, 60, 62, turn: 28), .. Shard("#3AE0F0").Placed(50, 45, 90),
            Gold(Path("M22 80 L78 80 L70 90 L80 98 L20 98 L30 90Z"), 4), Flat(Star(42, 26, 11, 2, 4), "#FFFFFF"),
        ],
        ["sunkentemple"] = () =>
        [
            Flat(Box(14, 36, 72, 50), "#FFD24A"),
            .. Enumerable.Range(0, 4).Select(column => Matte(Box(12 + column * 21.6f, 38, 11, 46, 1), "#F0F4E8", 5)),
            Matte(Path("M50 4 L97 30 L97 39 L3 39 L3 30Z"), "#F0F4E8", 4), Gloss(Path("M50 12 L82 30 L18 30Z"), "#14A080", 3), Gold(Oval(50, 23, 5), 3),
            Matte(Box(7, 82, 86, 8, 1).Plus(Box(1, 89, 98, 8, 1)), "#C8D8C8", 3), Gloss(Tube("M8 92 C0 76 16 70 8 54 M92 92 C100 76 84 72 92 58", 4), "#2AC84A", 2),
        ],
        ["sunkenstar"] = () => [Gold(Star(50, 54, 52, 25, 5).Softened(2), 6), Gloss(Star(50, 54, 38, 18, 5).Softened(1), "#FFE23A", 10, false), Gloss(Oval(50, 54, 9), "#F4FFFA", 8)],
        ["sunkencolumn"] = () =>
        [
            Matte(Box(43, 10, 14, 84), "#9AD0B8", 6, false), Flat(Tube("M46 14 L46 90 M50 14 L50 90 M54 14 L54 90", 0.8f), "#5A9A84"),
            Matte(Box(38, 3, 24, 7, 1).Plus(Oval(39, 10, 4).Mirrored()).With(Box(39, 92, 22, 7, 2)), "#B8E0C8", 3, false),
            Gloss(Tube("M42 88 C60 80 60 74 50 70 M43 60 C56 54 60 48 56 42", 1.8f), "#1A8A4A", 1, false),
        ],
    };

    /// <summary>
    /// The figure is returned unplaced, and the caller scales it and shifts it left to leave room
    /// for the trident. Spreading the person's forms into a new array gives the Form[] that the
    /// signature asks for.
    /// </summary>
    static Form[] King() =>
    [
        .. new Person
        {
            // This skin colour is repeated as a literal for the separate hand in the map, so
            // change both together or the hand will no longer match the face.
            Complexion = "#E4ECE4", Hair = "#B8D8CC", Haircut = Haircut.Long, Beard = Beard.Long, Mood = Mood.Stern, Iris = "#14B890",
            Clothes = Clothes.Robe, Coat = "#14987A", Hat = Hat.Crown, HatColour = "#E8B83A",
        }.Bodies(),
    ];

    /// <summary>
    /// The second path covers the left part of the crystal in a tint derived from the same colour,
    /// so one argument sets both tones. Its points lie slightly inside the outline, at y 3 against
    /// 0 and x 32 against 30, leaving a thin edge of the base colour visible.
    /// </summary>
    static Form[] Shard(string colour) =>
    [
        Gloss(Path("M50 0 L70 22 L64 98 L36 98 L30 22Z"), colour, 3), Flat(Path("M50 3 L50 96 L38 96 L32 23Z"), colour.Lighter(0.4f)),
    ];
}
