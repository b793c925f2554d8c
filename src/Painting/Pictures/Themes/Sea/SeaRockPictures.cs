/*
 * Builds the pictures of the lighthouse and the mermaid's rock, from fog signals to combs and
 * shells, as arrays of Form values looked up by name. The dictionary holds functions, so the work
 * is done on each call and no built picture is kept. Larger pictures have their own methods, and
 * two of these serve twice: the harp is a picture by itself and also lies in the mermaid's scene,
 * and the mirror is drawn upright and tilted by its dictionary entry. Pearl is shared by the comb,
 * the harp and the mirror. Forms run from back to front on a grid of about 100 by 100.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A lighthouse in any weather, and a mermaid's rock.</summary>
static class SeaRockPictures
{
    /// <summary>
    /// Colours used by several pictures here, so changing one recolours them together: Foam, for
    /// instance, tints the mermaid's tail and gown, the harp and the comb.
    /// </summary>
    const string Red = "#E01E24", White = "#F6F6FC", Lilac = "#B884F0", Foam = "#3AD8B8";

    /// <summary>
    /// The comb's seven pearls follow an arc, shrinking to both sides: i = 0 gives (50, 18) with
    /// radius 8.5, and i = 3 gives about (89, 43) with radius 6.7. The shell's ribs are listed from
    /// the outermost inwards so that the middle one ends on top. Its rib for 45 is shifted by -4.6,
    /// turned 42.75 degrees and lightened by 0.05, while the one for 0 is shifted by -10 and
    /// lightened by 0.5. The oval at the hinge is added after the shift, so it stays near the
    /// turning point (50, 88).
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["stripedlighthouse"] = Lighthouse,
        ["barometer"] = Barometer,
        ["lightkeeper"] = () =>
        [
            .. new Person { Hat = Hat.Fedora, HatColour = "#FFC414", Trim = "#E09A08", Coat = "#FFC414", Beard = Beard.Short, Hair = "#E4E4EC" }.Bodies(),
            Steel(Tube(Oval(85, 60, 6), 2.4f).With(Path("M74 72 L85 62 L96 72Z"), Box(73, 92, 24, 6, 2)), 2),
            Gloss(Box(75, 72, 20, 20, 3), "#FFF0A0", 6),
            Flat(Path("M85 75 C91 83 90 90 85 90 C80 90 79 83 85 75Z"), "#FF6A0A"),
        ],
        ["puffin"] = Puffin,
        ["foghorn"] = () =>
        [
            Gloss(Box(10, 60, 34, 32, 5), Red, 7),
            Steel(Box(5, 88, 44, 8, 3).With(Box(21, 46, 12, 16)), 3),
            Gold(Path("M6 38 C34 38 54 32 70 10 L70 78 C54 58 34 52 6 52Z"), 9),
            Gold(Oval(70, 44, 11, 36), 4),
            Flat(Oval(71, 44, 6.5f, 29), "#4A2406"),
            Gloss(Tube("M87 28 L96 21 M89 44 L98 44 M87 60 L96 67", 3.6f), White, 2),
        ],
        ["fogbank"] = () =>
        [
            .. Things.Cloud("#9AAAC4").Placed(44, 30, 88),
            .. Things.Cloud("#E8EEF8").Placed(52, 52, 100),
            Gloss(Tube("M8 88 L56 88 M68 88 L92 88 M24 97 L78 97", 5.5f), "#C4D0E4", 3),
            Gloss(Tube("M45 48 C45 38 62 38 62 48 C62 54 54 54 54 61", 5.5f).With(Oval(54, 70, 3.4f)), "#3A5A94", 2, false),
        ],
        ["lifering"] = () =>
        [
            Matte(Tube(Oval(50, 50, 46), 3), "#D8B070", 2),
            Gloss(Tube(Oval(50, 50, 32), 21), White, 10),
            Gloss(Tube(Oval(50, 50, 32), 21).Within(Box(38, 0, 24, 100).With(Box(0, 38, 100, 24)).Turned(45)), Red, 6, false),
        ],
        ["harpmermaid"] = Mermaid,
        ["seaharp"] = Harp,
        ["narwhal"] = Narwhal,
        ["handmirror"] = () => Mirror().Placed(50, 50, 112, turn: 28),
        ["pearlcomb"] = () =>
        [
            Gold(Tube("M16 52 L19 90 M27 52 L29 92 M38.5 52 L39.5 93 M50 52 L50 94", 5.5f).Mirrored(), 3),
            Gloss(Path("M7 58 C6 10 94 10 93 58Z"), Foam, 10),
            Gold(Box(5, 52, 90, 9, 4), 3),
            Gloss(Star(50, 39, 12, 5.5f, 5).Softened(2), "#FF6A9A", 4),
            .. from i in Enumerable.Range(-3, 7) select Pearl(50 + 41 * MathF.Sin(i * 0.42f), 54 - 36 * MathF.Cos(i * 0.42f), 8.5f - Math.Abs(i) * 0.6f),
        ],
        ["shipsbell"] = () =>
        [
            Matte(Tube("M50 76 C50 90 60 94 72 92", 5).With(Oval(75, 92, 6)), "#E8D0A0", 3),
            Matte(Box(16, 3, 68, 11, 3), "#8A5428", 4),
            Gold(Box(44, 10, 12, 12).With(Path("M50 17 C72 17 72 40 75 54 C77 66 86 68 88 78 L12 78 C14 68 23 66 25 54 C28 40 28 17 50 17Z")), 16),
            Gold(Box(9, 73, 82, 8, 4), 3),
            Flat(Tube("M50 36 L50 64 M43 42 L57 42 M38 54 C40 67 60 67 62 54", 3.2f).With(Tube(Oval(50, 33, 3), 2.2f)), "#0E5A6A"),
        ],
        ["shutshell"] = () =>
        [
            Gloss(Path("M28 74 L72 74 L76 94 L24 94Z").Softened(4), Lilac.Darker(0.2f), 5),
            .. from turn in new[] { 45, -45, 30, -30, 15, -15, 0 }
               select Gloss(Path("M50 90 L40 34 C39 16 61 16 60 34Z").Moved(0, Math.Abs(turn) * 0.12f - 10).With(Oval(50, 84, 3, 8)).Turned(turn * 0.95f, 50, 88), Lilac.Lighter(0.5f - Math.Abs(turn) / 100f), 7),
        ],
    };

    /// <summary>
    /// Makes a round pearl centred on (x, y). The radius is also the last argument of the form, so
    /// the shading value changes along with the size, and the three-colour ramp takes the place of
    /// the single colour that Gloss is given elsewhere.
    /// </summary>
    static Form Pearl(float x, float y, float radius) => new(Oval(x, y, radius), Finish.Gloss, Ramp.Three("#FFFFFF", "#F4EEFA", "#A898C8"), radius);

    /// <summary>
    /// The light beam is drawn to the left and mirrored, and comes first so that tower and lamp
    /// stand in front of it.
    /// </summary>
    static Form[] Lighthouse()
    {
        // Both painted in white and used to trim the red stripes, which are slanted bars running
        // from x = 20 to 80, well beyond the walls.
        var tower = Path("M38 34 L62 34 L70 90 L30 90Z");
        // The dark gallery spans y = 29 to 36 and has to follow the lamp and tower, because it
        // hides the gap between the lamp's foot at 31 and the tower's top at 34. The rocks come
        // last to cover the tower's base at y = 90.
        return
        [
            Matte(Path("M48 22 L0 6 L0 38Z").Mirrored(), "#FFE468", 3),
            Gloss(tower, White, 9),
            Gloss(tower.Within(Tube("M20 54 L80 40 M20 80 L80 66", 12)), Red, 5, false),
            Flat(Box(45, 76, 10, 16, 5).With(Box(47, 55, 6, 8, 3)), "#1A2440"),
            Gloss(Box(40, 15, 20, 16), "#FFF6B8", 5),
            Gloss(Path("M35 16 C40 2 60 2 65 16Z").With(Oval(50, 3, 3)), Red, 5),
            Gloss(Box(32, 29, 36, 7, 2), "#26304A", 2),
            Matte(Path("M10 99 L18 88 L32 85 L48 90 L66 84 L82 88 L90 99Z"), "#5A647C", 5),
        ];
    }

    /// <summary>
    /// The dial is centred on (50, 52), and that point is repeated in the rings, the needle's pivot
    /// and the hub, so they must move together.
    /// </summary>
    static Form[] Barometer()
    {
        // A ring with radii from 20.5 to 29.5, from which the three coloured sections are cut.
        var scale = Tube(Oval(50, 52, 25), 9);
        // Each wedge starts at or near the dial's centre and ends far outside the ring, so only
        // its two slanting sides shape the section. Neighbouring sides meet the top at x = 18 and
        // 22, and at 78 and 82, which leaves narrow gaps between the colours. The needle is drawn
        // pointing straight up and then turned 44 degrees about the centre, so a new reading needs
        // only another angle.
        return
        [
            Gloss(Oval(50, 52, 46), "#8A3A18", 8),
            Gold(Oval(50, 52, 39).With(Tube(Oval(50, 6, 5), 3)), 4),
            Matte(Oval(50, 52, 34), "#FFFAE8", 3),
            Flat(scale.Within(Polygon((50, 52), (0, 72), (0, 0), (18, 0))), "#2A8AE8"),
            Flat(scale.Within(Polygon((50, 50), (22, 0), (78, 0))), "#FFC414"),
            Flat(scale.Within(Polygon((50, 52), (100, 72), (100, 0), (82, 0))), Red),
            .. Things.Cloud("#7A8AA8").Placed(50, 71, 28),
            Gloss(Path("M50 22 L54 56 L50 62 L46 56Z").Turned(44, 50, 52), "#1A2440", 2),
            Gold(Oval(50, 52, 5), 3),
        ];
    }

    /// <summary>
    /// The bird looks to the right. The beak is painted over the edge of the white face, and the
    /// blue plate at its base repeats the beak's corners at (64, 12) and (63, 45), so a change to
    /// one needs the same change to the other.
    /// </summary>
    static Form[] Puffin() =>
    [
        Gloss(Path("M32 86 L24 98 L46 98 L42 86Z M50 86 L48 98 L70 98 L58 86Z"), "#FF7A14", 3),
        Gloss(Oval(46, 27, 26, 25).With(Path("M26 36 C14 52 16 70 4 84 C24 94 70 98 72 64 C72 52 68 44 64 38Z")), "#262A3C", 12),
        Matte(Path("M44 56 C54 52 66 52 69 58 C74 84 56 92 36 88 C44 80 46 68 44 56Z"), White, 8, false),
        Matte(Oval(51, 28, 18, 17), White, 6, false),
        Gloss(Path("M64 12 C82 12 94 24 98 34 C90 44 76 48 63 45Z"), "#FF4A14", 6),
        Matte(Path("M64 12 L72 13 C75 24 75 36 71 46 L63 45Z"), "#5A7AB0", 2, false),
        Flat(Tube("M74 14 C77 24 77 36 73 45", 3), "#FFD83A"),
        Flat(Tube("M65 33 L95 34", 1.3f), "#5A1404"),
        .. Faces.Eye(52, 24, 5.5f),
    ];

    /// <summary>
    /// The tail lies behind the person so that the gown hides where the two meet, and the harp
    /// comes last to stand in front. Harp is called afresh and then placed smaller with a turn of
    /// 8, so any edit to it shows here as well.
    /// </summary>
    static Form[] Mermaid() =>
    [
        Gloss(Tube("M30 94 C8 92 8 72 14 56", 14), Foam.Darker(0.15f), 7),
        Gloss(Path("M14 60 C0 52 -4 38 -2 26 C6 30 12 36 15 44 C18 34 24 30 32 28 C32 42 26 54 14 60Z"), Foam, 5),
        .. new Person { Haircut = Haircut.Long, Hair = "#9A4AE0", Clothes = Clothes.Gown, Coat = Foam, Trim = White, Lips = "#F0407A", Iris = "#129A8A" }.Bodies().Placed(53, 47, 104),
        Gloss(Star(35, 20, 11, 5, 5).Softened(2), "#FF7A5A", 4),
        .. Harp().Placed(82, 74, 52, turn: 8),
    ];

    /// <summary>
    /// The strings come first so that the frame covers their ends: they are 11 apart and stop lower
    /// or higher, at y = 84, 76, 62 and 50, to follow the slope of the sounding board.
    /// </summary>
    static Form[] Harp() =>
    [
        Flat(Tube("M30 16 L30 84 M41 18 L41 76 M52 24 L52 62 M63 28 L63 50", 2.2f), "#FFFFFF"),
        Gloss(Path("M24 92 L76 24 L88 30 L44 94Z"), Foam, 5),
        Gold(Tube("M18 92 L18 14 C34 -2 48 18 60 24 C70 28 76 22 84 22", 10), 5),
        Gold(Box(8, 88, 48, 10, 4), 4),
        Pearl(17, 10, 9),
    ];

    static Form[] Narwhal()
    {
        // Also trims the pale belly, an oval reaching down to y = 110 of which only the part
        // inside the body remains.
        var body = Path("M22 52 C24 34 52 30 66 48 C74 58 82 60 84 46 L92 48 C94 76 74 94 50 92 C30 90 20 72 22 52Z");
        // Used twice, for the tusk itself and to cut its rings to the narrowing shape.
        var tusk = Path("M1 1 L38 38 L27 47Z");
        // Tusk and tail flukes precede the body, which covers their roots. The flipper follows it
        // because it lies on the near side.
        return
        [
            Gloss(tusk, "#FFF2CC", 3),
            Flat(tusk.Within(Tube("M8 16 L18 12 M14 25 L26 20 M20 34 L34 28", 1.5f)), "#B8904A"),
            Gloss(Path("M88 52 C74 46 70 36 72 28 C80 30 85 34 88 39 C90 32 94 28 100 27 C102 38 98 48 88 52Z"), "#4A7AD8", 5),
            Gloss(body, "#6A9CF0", 16),
            Matte(body.Within(Oval(42, 92, 36, 18)), "#E8F2FF", 4, false),
            Flat(Oval(54, 46, 2.6f).With(Oval(61, 54, 2), Oval(69, 62, 2.4f), Oval(52, 55, 1.6f)), "#3458B0"),
            Gloss(Path("M54 70 C64 70 70 80 68 92 C58 90 52 80 54 70Z"), "#4A7AD8", 4),
            .. Faces.Eye(39, 56, 6.5f),
            Flat(Tube("M25 67 C30 73 38 73 43 69", 2), "#1A2A60"),
        ];
    }

    /// <summary>
    /// Drawn upright about x = 50. The glass, 23 by 24, is smaller than the frame's inner radius of
    /// 28, which leaves a gold border of at least 4 units. The pink stone covers the joint between
    /// frame and handle.
    /// </summary>
    static Form[] Mirror() =>
    [
        Gold(Path("M46 60 L54 60 L56 90 L44 90Z").With(Oval(50, 67, 8, 5)), 4),
        Gold(Star(50, 34, 33, 28, 14).Softened(3), 5),
        new(Oval(50, 34, 23, 24), Finish.Gloss, Ramp.Three("#FFFFFF", "#A8E4FF", "#7A6AD8"), 8),
        Flat(Tube("M38 36 L53 19 M44 43 L62 23", 3), "#FFFFFF"),
        Gloss(Oval(50, 67, 3.6f), "#FF4A8A", 3),
        Pearl(50, 92, 7),
    ];
}
