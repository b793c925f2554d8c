/*
 * Draws the rogue, his tools and his night sky as named functions that return forms. Rogue gives
 * the masked head and shoulders and Dagger the blade; both are used at full size on their own or
 * placed into larger scenes. The remaining tools are written out directly in All. Pictures use a
 * square of about 100 units, except the tall rogue, which has a panel of about 300 units in
 * height.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A rogue of the rooftops, and his tools.</summary>
static class ThievesGuildPictures
{
    /// <summary>
    /// The tall rogue is stacked by depth: moon, legs, coat, then the head at size 94 over the
    /// collar, then daggers, and the hands last so that they close over the grips. The crossed
    /// daggers can be drawn at 122 because they are tilted: a tip 61 units from the centre, turned
    /// by 40 degrees, reaches only about 47 upwards, to y = 3. The smoke bomb's stripe is a box
    /// turned about the ball's own centre and clipped to the ball, which itself stays unturned.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["maskedrogue"] = () => [.. Dagger().Placed(15, 56, 66, turn: -14), .. Dagger().Placed(85, 56, 66, turn: 14), .. Rogue()],
        ["tallrogue"] = () =>
        [
            Matte(Box(2, 2, 96, 296, 8), "#3A1838", 5),
            Gloss(Oval(50, 58, 44), "#F0541E", 18), Flat(Oval(20, 42, 6).With(Oval(82, 72, 5)), "#C8380E"),
            Matte(Tube("M40 156 L30 204 M60 156 L70 204", 17), "#2A3044", 6),
            Gloss(Tube("M26 207 L36 207 M64 207 L76 207", 11), "#14141E", 4),
            Matte(Path("M24 100 L76 100 L72 164 L28 164Z").Softened(6), "#3A4258", 10),
            Gloss(Box(26, 142, 48, 10, 4), "#E8481A", 4), Gold(Box(44, 140, 12, 14, 3), 3),
            .. Rogue().Placed(50, 66, 94),
            .. Dagger().Placed(17, 132, 78, turn: -16), .. Dagger().Placed(83, 132, 78, turn: 16),
            Matte(Oval(17, 158, 8).Mirrored(), "#2A3044", 5),
            .. Matte(Path("M2 250 L18 210 L82 210 L98 250Z"), "#B8402A", 5).Patterned(Pattern.Scales, "#6A1A14", 12),
            Matte(Box(8, 250, 84, 47, 3), "#4A3848", 5), Gloss(Box(20, 258, 18, 24, 3).Mirrored(), "#FFD25A", 4),
        ],
        ["guilddagger"] = Dagger,
        ["twindaggers"] = () => [.. Dagger().Placed(50, 50, 122, turn: -40), .. Dagger().Placed(50, 50, 122, turn: 40)],
        ["grapnel"] = () =>
        [
            Matte(Tube("M50 84 C70 102 98 92 90 76 C84 66 68 76 76 88 M50 84 C34 102 8 98 6 80", 6), "#E0A850", 3),
            Silver(Tube("M50 26 C44 0 10 2 12 36", 8).With(Path("M2 30 L14 54 L24 28Z")).Mirrored(), 4),
            Silver(Box(44.5f, 12, 11, 62, 4).With(Path("M40 20 L50 -2 L60 20Z"), Tube(Oval(50, 78, 8), 5)), 5),
            Gloss(Box(41, 46, 18, 18, 3), "#E8481A", 4),
        ],
        ["smokebomb"] = () =>
        [
            Gloss(Oval(22, 30, 18).With(Oval(42, 18, 16), Oval(14, 52, 13), Oval(80, 72, 17), Oval(86, 52, 12)), "#B890E8", 12),
            Matte(Tube("M64 32 C68 18 76 22 82 14", 3.6f), "#E0A850", 2),
            Gold(Box(52, 28, 20, 14, 2).Turned(28, 62, 35), 3),
            Gloss(Oval(48, 66, 32), "#3A4258", 24),
            Gloss(Oval(48, 66, 32).Within(Box(0, 62, 100, 11).Turned(24, 48, 66)), "#E8481A", 3, false),
            Gloss(Star(85, 12, 13, 5, 8), "#FFD21E", 3),
        ],
        ["cutpurse"] = () =>
        [
            Matte(Path("M38 32 L26 8 L42 13 L50 4 L58 13 L74 8 L62 32 C86 48 92 92 50 92 C8 92 14 48 38 32Z"), "#B8481E", 18),
            Gold(Tube("M36 32 L64 32 M60 33 C72 34 76 42 80 48", 5), 2),
            Gold(Star(48, 62, 16, 7, 4), 4),
            Gold(Oval(78, 86, 13), 4), Gold(Oval(20, 90, 15, 7), 3), Gold(Oval(22, 83, 15, 7), 3),
        ],
        ["bloodmoon"] = () =>
        [
            Gloss(Oval(50, 48, 47), "#F0481E", 26),
            Flat(Oval(26, 30, 8).With(Oval(74, 26, 6), Oval(80, 50, 5)), "#C8300E"),
            Flat(Tube("M58 72 C78 72 70 52 80 46", 4.4f).With(Oval(50, 60, 13, 18), Oval(46, 38, 11, 9), Path("M35 36 L36 21 L45 30 L55 21 L57 36Z")), "#14141E"),
            Flat(Oval(42, 38, 2.4f, 1.6f).With(Oval(50, 38, 2.4f, 1.6f)), "#FFE83A"),
            Matte(Path("M0 98 L20 74 L80 74 L100 98Z"), "#3A4258", 4),
        ],
    };

    /// <summary>
    /// Adds the face cloth after the figure's own forms so that it covers the lower face and leaves
    /// the eyes free. The fold lines have to follow the cloth, or it would hide them.
    /// </summary>
    static Form[] Rogue() =>
    [
        .. new Person { Hat = Hat.Hood, HatColour = "#3A4258", Coat = "#2A3044", Clothes = Clothes.Scarf, Trim = "#E8481A", Hair = "#1A1420", Mood = Mood.Stern, Iris = "#F09A14" }.Bodies(),
        Gloss(Path("M27 55 C38 56 44 51 50 51 C56 51 62 56 73 55 C72 70 60 80 50 86 C40 80 28 70 27 55Z"), "#E8481A", 8),
        Flat(Tube("M36 63 C44 68 56 68 64 63 M41 72 C47 75 53 75 59 72", 1.3f), "#8A1E08"),
    ];

    /// <summary>
    /// Points upwards, with its tip at y = 0 and its pommel ending at 99.5, so it fills the square
    /// and a caller's size is its length. The gold guard and pommel come last to lie over the two
    /// ends of the grip.
    /// </summary>
    static Form[] Dagger() =>
    [
        Silver(Path("M50 0 C60 18 60 42 57 62 L43 62 C40 42 40 18 50 0Z"), 8),
        Gloss(Box(45.5f, 66, 9, 24, 3), "#E8481A", 4),
        Gold(Tube("M33 60 C40 68 60 68 67 60", 6).With(Oval(50, 93, 6.5f)), 3),
    ];
}
