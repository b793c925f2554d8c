/*
 * Supplies the castle pictures by name, each as a function that builds its forms when called. The
 * knight and goblet are written out inside All, while the dragon, shield and sword have their own
 * methods. Shield and Dragon are handed over as method groups, and Sword takes an angle so that
 * one upright drawing can serve both crossed blades.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The castle: a knight, his arms, and what he came for.</summary>
static class CastlePictures
{
    /// <summary>
    /// In the goblet the rim is an oval ring cut with Without, listed after the wine. The wine
    /// reaches 34 units from the centre and the ring's hole only 31, so the gold covers the wine's
    /// edge and leaves no gap.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["knight"] = () =>
        [
            Gloss(Path("M48 18 C42 2 60 -6 76 2 C94 12 100 34 93 56 C88 48 84 46 80 46 C82 36 76 26 66 23 C58 21 52 22 48 18Z"), "#E01830", 8),
            Matte(Tube("M56 12 C70 10 82 20 88 38 M60 18 C70 19 78 26 82 38", 1.8f), "#8A0A1C", 1, false),
            Silver(Path("M50 14 C72 14 80 30 80 50 L78 70 C76 84 64 94 50 97 C36 94 24 84 22 70 L20 50 C20 30 28 14 50 14Z"), 14),
            Steel(Path("M20 44 L80 44 L82 62 C70 70 60 72 54 88 L46 88 C40 72 30 70 18 62Z"), 6),
            Flat(Path("M25 50 L46 53 L46 59 L27 56Z").Mirrored(), "#0A1020"),
            Gold(Path("M50 10 L55 18 L55 96 L50 99 L45 96 L45 18Z"), 3),
            Gold(Tube("M20 44 C36 40 64 40 80 44", 4.5f), 2),
            Flat(Oval(34, 72, 1.7f).With(Oval(39, 77, 1.7f), Oval(34, 80, 1.7f), Oval(40, 84, 1.5f)).Mirrored(), "#0A1020"),
            Gold(Oval(23, 47, 4).Mirrored(), 3),
        ],
        ["dragon"] = Dragon,
        ["shield"] = Shield,
        ["swords"] = () => [.. Sword(40), .. Sword(-40)],
        ["goblet"] = () =>
        [
            Gold(Path("M42 56 L58 56 L56 76 L44 76Z"), 4),
            Gold(Path("M26 92 C26 80 40 76 50 76 C60 76 74 80 74 92Z"), 6),
            Gold(Path("M16 14 L84 14 C84 44 70 60 50 60 C30 60 16 44 16 14Z"), 16),
            Gloss(Oval(50, 15, 34, 8), "#8A1030", 3),
            Gold(Oval(50, 15, 36, 10).Without(Oval(50, 15.5f, 31, 6.6f)), 2, false),
            Gloss(Oval(50, 39, 8, 9), "#E8102A", 6),
            Gloss(Oval(30, 35, 5, 6).Mirrored(), "#1C8CF0", 4),
            Gold(Oval(50, 66, 9, 4), 3),
        ],
    };

    /// <summary>
    /// Draws the sword upright, then swings every part by the same angle about (50, 52) so that the
    /// parts stay joined; the with expression replaces only the shape. The tip starts at y = -8, 60
    /// units above the pivot, and at 40 degrees it ends near y = 6, inside the square.
    /// </summary>
    static Form[] Sword(float turn) => new[]
    {
        Silver(Path("M50 -8 L56 4 L55 70 L45 70 L44 4Z"), 4),
        Flat(Tube("M50 6 L50 66", 1.2f), "#5A6A8A"),
        Gold(Box(31, 68, 38, 7, 3.5f), 3),
        Matte(Box(46, 74, 8, 18, 2), "#8A1A2A", 3),
        Gold(Tube("M46 79 L54 77 M46 84 L54 82 M46 89 L54 87", 1.3f), 1, false),
        Gold(Oval(50, 95, 6), 4),
    }.Select(body => body with { Shape = body.Shape.Turned(turn, 50, 52) }).ToArray();

    /// <summary>
    /// Two opposite quarters are painted red over the blue field, clipped to it so they cannot
    /// spill onto the rim. They meet at x = 50 and y = 49, under the 9-unit gold cross.
    /// </summary>
    static Form[] Shield()
    {
        // Drawn whole as the gold rim after field is derived from it, so Scaled and Moved must
        // leave this path unchanged.
        var plate = Path("M50 4 C62 12 78 14 92 12 C94 50 84 80 50 97 C16 80 6 50 8 12 C22 14 38 12 50 4Z");
        // Scaling pulls the centre from 50 to 41, and the move by 9 brings it back. The top edge
        // goes from y = 4 to about 12.3, which leaves roughly 8 units of rim.
        var field = plate.Scaled(0.82f, 0.82f).Moved(9, 9);
        return
        [
            Gold(plate, 6),
            Gloss(field, "#1650D0", 9),
            Gloss(field.Within(Box(50, 0, 50, 49)).With(field.Within(Box(0, 49, 50, 51))), "#D0142C", 7, false),
            Gold(field.Within(Box(45.5f, 0, 9, 100).With(Box(0, 44, 100, 9))), 3, false),
            Gold(Oval(50, 48.5f, 15), 5),
            Gloss(Star(50, 49, 10.5f, 5, 5).Softened(1), "#D0142C", 3),
        ];
    }

    /// <summary>
    /// Paired parts are given for the left side only and mirrored. The brows follow the eyes so
    /// that they cut across the upper lids. Horns and fangs call the Form constructor directly
    /// because they take a ramp instead of a colour string.
    /// </summary>
    static Form[] Dragon() =>
    [
        Gloss(Path("M24 40 C8 34 0 40 -2 52 L9 50 L4 64 L17 58 L16 72 L30 60Z").Mirrored(), "#E0402A", 5),
        new(Path("M34 24 C26 16 22 6 25 -3 C12 4 8 20 18 34Z").Mirrored(), Finish.Gloss, Ramp.Ivory, 5),
        Gloss(Path("M50 12 C64 12 78 20 82 34 C85 46 78 54 72 60 C70 70 70 78 66 86 C62 95 56 97 50 97 C44 97 38 95 34 86 C30 78 30 70 28 60 C22 54 15 46 18 34 C22 20 36 12 50 12Z"), "#2EA83C", 18),
        Gloss(Path("M50 56 C60 56 66 64 66 76 C66 90 58 95 50 95 C42 95 34 90 34 76 C34 64 40 56 50 56Z"), "#5CCB4A", 10, false),
        Gloss(Path("M50 4 L56 18 L50 30 L44 18Z").With(Path("M50 26 L55 38 L50 50 L45 38Z")), "#E0402A", 4),
        Gloss(Path("M22 41 C28 33 40 36 45 48 C38 53 27 51 22 41Z").Mirrored(), "#FFE01A", 4),
        Flat(Oval(35, 44, 2.2f, 5.2f, -12).Mirrored(), "#1A0A04"),
        Gloss(Path("M17 35 C26 26 42 31 48 45 L44 46 C38 37 28 35 18 41Z").Mirrored(), "#1A7A2A", 3),
        Flat(Oval(42, 69, 2.6f, 4, 24).Mirrored(), "#0E3A12"),
        Flat(Tube("M34 82 C42 88 58 88 66 82", 2), "#0E3A12"),
        new(Path("M37 83 L43 85.5 L39.5 95Z").Mirrored(), Finish.Gloss, Ramp.Ivory, 2),
    ];
}
