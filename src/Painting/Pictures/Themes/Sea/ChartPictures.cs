/*
 * Makes the pictures of a sea voyage, keyed by name and built on demand. Sails and Rose are the
 * shared builders: the ship calls the first once per mast, and the compass and the plain rose both
 * use the second. Tilted objects are drawn straight and then turned as a group, which keeps their
 * parts aligned. Later forms cover earlier ones, so hulls, waves and fittings follow what they
 * overlap.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A chartmaker's voyage: his ship, his instruments, and what he digs up.</summary>
static class ChartPictures
{
    /// <summary>
    /// Used by both the map and the helpers, so Red, for example, colours the ship's pennants and
    /// star, the captain's trim, the chest lid, the bottle's ribbon and the north point of the
    /// rose.
    /// </summary>
    const string Navy = "#1C3A8A", Sail = "#FFF6E0", Wood = "#9A5424", Red = "#D8242E";

    /// <summary>
    /// The spyglass, spade and bottle are arrays passed whole to Placed; turning their parts one by
    /// one would need a common pivot, as the captain's scroll and ribbon have at (83, 78). The
    /// spyglass runs from x -12 to 108 before it is placed. The helm needs only four spokes at 0,
    /// 45, 90 and 135 degrees, since each crosses the full wheel and carries a handle at both ends,
    /// making eight.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["threemaster"] = () =>
        [
            Matte(Tube("M24 22 L24 74 M50 5 L50 74 M74 18 L74 74 M82 70 L99 58", 2.6f), "#5A2E14", 1),
            Gloss(Path("M50 0 L68 4 L50 9Z M24 16 L37 19 L24 23Z M74 12 L87 15 L74 19Z"), Red, 2),
            Gloss(Path("M80 28 C90 40 94 52 96 59 L80 64Z"), Sail, 5),
            .. Sails(23, 26, 20),
            .. Sails(73, 22, 21),
            .. Sails(49, 11, 28),
            Flat(Star(52, 52, 9, 2.6f, 4), Red),
            Gloss(Path("M4 60 L24 62 L27 70 L74 70 L92 64 C88 80 80 88 72 92 L18 92 C10 84 6 72 4 60Z"), Wood, 8),
            Gold(Tube("M9 74 C30 79 66 79 86 74", 3.4f), 2),
            Flat(Oval(32, 83, 2.2f).With(Oval(44, 84, 2.2f), Oval(56, 84, 2.2f), Oval(68, 83, 2.2f)), "#2A1408"),
            Gloss(Path("M0 92 C8 82 14 94 24 89 C34 84 38 95 50 90 C60 85 66 95 76 89 C86 83 92 86 100 92 C90 102 10 102 0 92Z"), "#1E8AE0", 4),
        ],
        ["chartcaptain"] = () =>
        [
            .. new Person { Hat = Hat.Tricorn, Coat = Navy, Clothes = Clothes.Uniform, Hair = "#EDEDF2", Haircut = Haircut.Curly, Beard = Beard.Short, Mood = Mood.Laughing }.Bodies(),
            Gloss(Star(50, 17, 8, 3, 4), Red, 2),
            Matte(Box(76, 54, 14, 46, 5).Turned(18, 83, 78), "#F2DCA0", 5),
            Gloss(Box(75, 72, 16, 6, 2).Turned(18, 83, 78), Red, 2),
        ],
        ["chartcompass"] = () =>
        [
            Gold(Tube(Oval(50, 9, 7), 4), 2),
            Gold(Oval(50, 56, 43), 7),
            Gloss(Oval(50, 56, 35), "#FFF2D0", 6),
            .. Rose().Placed(50, 56, 68),
        ],
        ["chartrose"] = () => [Gold(Tube(Oval(50, 50, 33), 5), 2), .. Rose()],
        ["chartspyglass"] = () => new[]
        {
            Gold(Box(-8, 43, 30, 14, 3), 5),
            Gold(Box(16, 40, 32, 20, 3), 7),
            Gloss(Box(42, 35, 54, 30, 3), "#B8202E", 11),
            Gold(Box(40, 33, 8, 34, 3).With(Box(88, 30, 14, 40, 4), Box(-12, 40, 7, 20, 3)), 4),
            Gloss(Oval(102, 50, 6, 17), "#6AD8FF", 5),
            Flat(Star(68, 50, 9, 3, 4), "#FFD24A"),
        }.Placed(50, 50, 98, turn: -38),
        ["charthelm"] = () =>
        [
            .. Enumerable.Range(0, 4).Select(i => Gloss(Box(46.5f, 4, 7, 92, 3).With(Oval(50, 7, 5.5f, 7), Oval(50, 93, 5.5f, 7)).Turned(i * 45), "#C8803A", 4)),
            Gloss(Tube(Oval(50, 50, 30), 11), Wood, 5),
            Gold(Tube(Oval(50, 50, 30), 2.6f), 1, false),
            Gold(Oval(50, 50, 13), 6),
            Gloss(Oval(50, 50, 6), Navy, 4),
        ],
        ["chartchest"] = () =>
        [
            Gloss(Path("M6 48 C4 6 96 6 94 48Z"), Red, 14),
            .. Gloss(Box(8, 48, 84, 42, 4), "#A81824", 8).Patterned(Pattern.Planks, "#6A0C14", 13),
            Gold(Box(4, 43, 92, 9, 3).With(Path("M20 22 L30 18 L30 90 L20 90Z").Mirrored()), 3),
            Gold(Box(39, 40, 22, 27, 6), 5),
            Flat(Oval(50, 51, 4).With(Box(48, 52, 4, 10)), "#3A1402"),
        ],
        ["chartspade"] = () =>
        [
            Matte(Path("M2 96 C14 66 86 66 98 96Z"), "#F0C060", 10),
            .. new[]
            {
                Gloss(Box(45, 12, 10, 44, 3).With(Tube("M36 0 L64 0 C64 22 36 22 36 0Z", 7)), "#C8742A", 4),
                Steel(Path("M26 50 L74 50 C76 76 66 92 50 100 C34 92 24 76 26 50Z"), 9),
                Steel(Path("M43 42 L57 42 L55 68 L50 76 L45 68Z"), 4),
            }.Placed(54, 46, 88, turn: 24),
            Gold(Oval(80, 82, 10).With(Oval(17, 86, 8)), 4),
        ],
        ["chartbottle"] = () => new[]
        {
            Matte(Box(43, -8, 14, 16, 3), "#C88A44", 3),
            Gloss(Box(27, 32, 46, 70, 14).With(Box(41, 4, 18, 36, 3), Box(38, 3, 24, 7, 3)), "#22C88A", 12),
            Matte(Box(39, 40, 22, 54, 5), "#FFF0C0", 6),
            Gloss(Box(37, 62, 26, 7, 2), Red, 2),
        }.Placed(50, 52, 100, turn: 40),
    };

    /// <summary>
    /// Returns a narrow upper sail and a wider lower one for a single mast. For the call with
    /// middle 23, top 26 and width 20, the upper sail runs from y 26 to 44 with half-width 7.6 and
    /// the lower from 46 to 67 with half-width 10.
    /// </summary>
    static Form[] Sails(float middle, float top, float width)
    {
        // Draws one sail round x = 0 and then moves it to the mast. The right edge bows out by 7
        // while the left bends inwards by 4, so the sail looks filled from the left; the foot is
        // pulled up in the middle. Invariant formatting matters because a culture with decimal
        // commas would write 7.6 as 7,6 and corrupt the path.
        Form One(float from, float to, float half) => Gloss(
            Path(FormattableString.Invariant($"M{-half} {from} L{half} {from} Q{half + 7} {(from + to) / 2} {half + 1} {to} Q0 {to - 4} {-half - 1} {to} Q{-half + 4} {(from + to) / 2} {-half} {from}Z"))
                .Moved(middle, 0),
            Sail,
            7);
        // The seam lies 45 per cent of the way from top to 66, so a top of 11 gives 35.75. Keep
        // top below about 64, or the lower sail, which starts 2 under the seam, passes its foot at
        // 67 and flips over.
        var seam = top + (66 - top) * 0.45f;
        return [One(top, seam, width * 0.38f), One(seam + 2, 67, width / 2)];
    }

    /// <summary>
    /// The red point is laid exactly over the navy star's north arm: the tip is at 50 - 49 = 1, and
    /// its shoulders are 12 * 0.707, about 8.5, from the centre on both axes. Changing either
    /// radius of that star means recomputing this path. The diagonal star goes underneath and the
    /// gold hub covers the middle.
    /// </summary>
    static Form[] Rose() =>
    [
        Gloss(Star(50, 50, 35, 10, 4, 45), "#2A9AD8", 3),
        Gloss(Star(50, 50, 49, 12, 4), Navy, 4),
        Gloss(Path("M50 1 L58.5 41.5 L50 50 L41.5 41.5Z"), Red, 3),
        Gold(Oval(50, 50, 6.5f), 3),
    ];
}
