/*
 * Builds a professor and his electrical apparatus, one picture for each key in All, made only when
 * its function is run. Two parts are shared: Bolt gives the lightning flash for the professor and
 * for the badge, and Horseshoe is the path text from which the magnet is made twice. Within an
 * entry the forms are listed from back to front, so stands, glass and glowing parts must keep
 * their order.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The professor and the apparatus of his laboratory.</summary>
static class CoilLabPictures
{
    /// <summary>
    /// The professor's second bolt is flipped before it is placed, and with x 88 against 12 and
    /// turn 12 against -12 the pair is symmetrical about the middle. Patterned gives several forms,
    /// so the striped coil is spread into the list. The globe's streamers all start at (50, 45),
    /// where the bright core painted last hides their joint. The socket's rim, bar and hub are
    /// joined into one path, so they are shaded as a single piece.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["coilprofessor"] = () =>
        [
            Gloss(Star(50, 36, 40, 25, 13).Softened(1), "#E4ECF8", 6),
            .. new Person { Haircut = Haircut.Wild, Hair = "#E4ECF8", Beard = Beard.Moustache, HasGlasses = true, Mood = Mood.Laughing, Clothes = Clothes.Suit, Coat = "#F4F8FF", Trim = "#D8281E" }.Bodies().Placed(50, 55, 90),
            .. Bolt().Placed(12, 58, 42, turn: -12),
            .. Bolt().Flipped().Placed(88, 58, 42, turn: 12),
        ],
        ["labcoil"] = () =>
        [
            Gloss(Tube("M26 20 L12 30 L18 36 L4 52", 4).Mirrored(), "#7AE0FF", 2),
            Matte(Box(20, 84, 60, 14, 4), "#7A2A18", 5),
            .. Gloss(Box(35, 30, 30, 56, 4), "#E8782A", 10).Patterned(Pattern.Bands, "#8A3A10", 6),
            Gold(Box(28, 78, 44, 8, 3), 3),
            Silver(Oval(50, 20, 32, 16), 12),
        ],
        ["labvalve"] = () =>
        [
            Silver(Tube("M38 84 L38 97 M50 84 L50 97 M62 84 L62 97", 4), 2),
            Gloss(Path("M28 72 C14 40 24 4 50 4 C76 4 86 40 72 72Z"), "#3AC8B8", 12),
            Flat(Oval(50, 42, 17, 24), "#FFB43A"),
            Flat(Tube("M42 70 L40 34 L46 44 L50 28 L54 44 L60 34 L58 70", 3), "#FFFBE0"),
            Gold(Box(26, 68, 48, 19, 4), 6),
        ],
        ["labswitch"] = () =>
        [
            Matte(Box(8, 62, 84, 34, 6), "#8A3018", 7),
            Gold(Box(14, 54, 18, 26, 4).With(Box(68, 54, 18, 26, 4)), 4),
            Gloss(Tube("M23 64 L66 26", 11), "#F08A3A", 4),
            Gloss(Tube("M64 28 L82 13", 13).With(Oval(84, 12, 11)), "#E0141E", 7),
            Steel(Oval(23, 64, 5), 3),
            Flat(Star(77, 48, 14, 5, 7), "#8AE8FF"),
        ],
        ["labmagnet"] = () =>
        [
            Gloss(Path(Horseshoe), "#E0141E", 10),
            Gloss(Path(Horseshoe).Within(Box(50, 0, 50, 100)), "#1E62E0", 10),
            Silver(Box(12, 62, 26, 20, 2).Mirrored(), 5),
            Gloss(Tube("M24 88 L34 96 L44 86 L56 96 L66 86 L76 94", 4), "#FFE03A", 2),
        ],
        ["labglobe"] = () =>
        [
            Gold(Path("M30 82 L70 82 L78 98 L22 98Z"), 4),
            Gloss(Oval(50, 45, 43), "#3A2AD8", 20),
            Flat(Tube("M50 45 L40 34 L42 24 L30 14 M50 45 L64 36 L64 24 L76 20 M50 45 L66 54 L76 52 L86 62 M50 45 L46 62 L54 72 L48 85 M50 45 L32 48 L24 58 L12 56", 2.6f), "#9AE8FF"),
            Gloss(Oval(50, 45, 9), "#E8FAFF", 5),
        ],
        ["labsocket"] = () => [Matte(Tube(Oval(50, 50, 36), 4).With(Tube("M50 14 L50 86", 3), Oval(50, 50, 10)), "#2A3450", 2)],
        ["labbolt"] = () => [Gloss(Star(50, 50, 48, 34, 12), "#14A04A", 8), .. Bolt().Placed(50, 48, 94)],
    };

    /// <summary>
    /// Each limb is 26 wide, x 12 to 38 and 62 to 88, and the silver tips repeat that width, so
    /// they need the same change if a limb moves. The magnet is painted whole in red, then again in
    /// blue clipped to x 50 and beyond, which puts the colour change exactly in the middle.
    /// </summary>
    const string Horseshoe = "M12 66 L12 42 C12 -9 88 -9 88 42 L88 66 L62 66 L62 42 C62 25 38 25 38 42 L38 66Z";

    /// <summary>
    /// Drawn to nearly the full height of the square, y 2 to 98, so that the size given to Placed
    /// is close to the height of the flash.
    /// </summary>
    static Form[] Bolt() => [Gloss(Path("M58 2 L20 56 L44 56 L34 98 L82 38 L56 38 L74 2Z"), "#FFD81E", 7)];
}
