/*
 * Supplies the vault as separate body, bolts, door and handle, a vault sign in four states, and
 * signs for savings. Around places repeated pieces in a ring for bolts, door and handle. Handle
 * serves twice, as a piece of its own and, made smaller, within Sign. Both classes compose forms
 * from the back to the front and borrow coins from PictureBook.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The vault in the pieces that move when it opens, and as a sign that fills.</summary>
static class SkinVault
{
    /// <summary>
    /// Bolts also sets the studs on the door and its fine ticks, four to a stud, so bolts and studs
    /// stay in line.
    /// </summary>
    const int Bolts = 12, Spokes = 6;

    /// <summary>
    /// The states run from 1 to 4, the range that Sign can take.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Large("vault_body", 720, Body),
        SkinSprite.Large("vault_bolts", 560, () => [.. Around(Bolts, turn => Silver(Box(46.5f, 0, 7, 22, 2).Turned(turn), 3))]),
        SkinSprite.Large("vault_door", 520, Door),
        SkinSprite.Large("vault_handle", 320, Handle),
        .. Enumerable.Range(1, 4).Select(state => SkinSprite.Picture("graphic_Vault_state" + state, 180, () => Sign(state))),
    ];

    /// <summary>
    /// The turns start at 0 and stop one step short of a full circle: 12 pieces stand at 0, 30 and
    /// so on to 330. The piece must apply the turn itself, and is therefore drawn at the top of the
    /// square.
    /// </summary>
    static IEnumerable<Form> Around(int count, Func<float, Form> piece) => Enumerable.Range(0, count).Select(i => piece(360f / count * i));

    /// <summary>
    /// The opening is centred on y 48.5, the middle of the case without its feet, which reaches
    /// from 2 to 95.
    /// </summary>
    static Form[] Body() =>
    [
        Steel(Box(10, 90, 16, 10, 2).With(Box(74, 90, 16, 10, 2)), 2),
        Gold(Box(0, 2, 100, 93, 9), 2),
        Gloss(Box(3, 5, 94, 87, 6.5f), "#1C56C8", 4),
        .. new (float X, float Y)[] { (10, 12), (90, 12), (10, 85), (90, 85) }.Select(corner => Gold(Star(corner.X, corner.Y, 5, 2.4f, 4).Softened(0.5f), 1.5f)),
        Gold(Oval(50, 48.5f, 41), 2),
        Steel(Oval(50, 48.5f, 38), 3),
        Matte(Oval(50, 48.5f, 32), "#4A1E08", 8),
    ];

    /// <summary>
    /// The studs sit 43.5 from the middle, halfway between the gold ring at 38 and the silver edge
    /// at 49. The 48 ticks stand 7.5 degrees apart, inside the red disc.
    /// </summary>
    static Form[] Door() =>
    [
        Silver(Oval(50, 50, 49), 4),
        Gold(Oval(50, 50, 38), 2),
        Gloss(Oval(50, 50, 35), "#C8142E", 9),
        .. Around(Bolts, turn => Gold(Oval(50, 6.5f, 2.6f).Turned(turn), 2)),
        .. Around(4 * Bolts, turn => Flat(Box(49.7f, 17.5f, 0.6f, 3).Turned(turn), "#FFE9A0")),
    ];

    /// <summary>
    /// A spoke runs from its knob to the middle of the square. Ring and hub come later and cover
    /// the spokes where they cross.
    /// </summary>
    static Form[] Handle() =>
    [
        .. Around(Spokes, turn => Gold(Box(46.5f, 8, 7, 42, 3).With(Oval(50, 8, 7)).Turned(turn), 3.5f)),
        Gold(Oval(50, 50, 33).Without(Oval(50, 50, 25)), 4),
        Gold(Oval(50, 50, 16), 4),
        Gloss(Oval(50, 50, 10.5f), "#18C860", 6),
    ];

    /// <summary>Ever more coins gather around it, and at last the door can't hold them.</summary>
    static Form[] Sign(int state)
    {
        (float X, float Y)[] coins = [(14, 85), (86, 85), (30, 88), (70, 88), (11, 68), (89, 68), (50, 88), (32, 11), (68, 11), (50, 9)];
        // The states show 0, 2, 7 and 10 coins, taken from the start of the list, so its order
        // decides which appear first; the three on top come only in state 4, when the door turns
        // green. A state outside 1 to 4 fails at the lookup of the count.
        return
        [
            Gold(Box(8, 10, 84, 82, 12), 4),
            Gloss(Box(13, 15, 74, 72, 8), "#1C56C8", 6),
            Silver(Oval(50, 51, 30), 4),
            Gloss(Oval(50, 51, 23), state == 4 ? "#18B04A" : "#C8142E", 7),
            .. Handle().Placed(50, 51, 44),
            .. coins.Take(new[] { 0, 2, 7, 10 }[state - 1]).SelectMany(at => PictureBook.Open("coin").Placed(at.X, at.Y, 24)),
        ];
    }
}

/// <summary>The signs of house prize, insurance and cash back.</summary>
static class SkinSavings
{
    /// <summary>
    /// The three signs differ in size, but their forms use the same square of about a hundred
    /// units.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("house_prize", 300, House),
        SkinSprite.Picture("insurance_umbrella", 400, Umbrella),
        SkinSprite.Picture("cash_back", 360, CashBack),
    ];

    /// <summary>
    /// Pillars and wall are listed before base and gable, which cover their ends: the pillars run
    /// from 40 to 84, the base starts at 82 and the gable reaches down to 44.
    /// </summary>
    static Form[] House() =>
    [
        Gloss(Box(14, 40, 72, 46), "#7A2AE0", 5),
        .. new[] { 13, 28, 62, 77 }.Select(x => Gloss(Box(x, 40, 10, 44, 2), "#FFF2DC", 4)),
        Gloss(Path("M41 86 L41 60 A9 9 0 0 1 59 60 L59 86Z"), "#FFC81A", 4),
        Gold(Box(8, 82, 84, 8, 2).With(Box(2, 89, 96, 8, 2)), 3),
        Gold(Polygon((50, 3), (99, 37), (99, 44), (1, 44), (1, 37)).Softened(2), 3),
        Gloss(Polygon((50, 11), (86, 36), (14, 36)), "#E01A38", 4),
        Gold(Star(50, 26, 9, 4, 5), 2),
    ];

    static Form[] Umbrella()
    {
        // The lower edge has four scallops, each 24 wide. The outline is kept because the pale
        // panels are cut from it.
        var canopy = Path("M2 46 A48 40 0 0 1 98 46 Q86 37 74 46 Q62 37 50 46 Q38 37 26 46 Q14 37 2 46Z");
        // The pale panels are drawn roughly and too large, then cut to the canopy, so they end in
        // exactly the same scallops. The stick comes first and vanishes behind the cloth.
        return
        [
            Gold(Tube("M50 3 L50 80", 4), 2),
            Gloss(canopy, "#E8183C", 10),
            Gloss(canopy.Within(Path("M50 5 Q28 16 26 48 L50 48Z").With(Path("M50 5 Q72 16 74 48 L100 48 L100 0Z"))), "#FFF2DC", 8),
            .. new (float X, float Y)[] { (36, 68), (64, 68), (22, 84), (78, 84), (50, 82) }.SelectMany(at => PictureBook.Open("coin").Placed(at.X, at.Y, 31)),
        ];
    }

    /// <summary>
    /// The arrowhead sits at the start of the arc, at (22, 22), and points against the clockwise
    /// way it is drawn, so the arrow turns back. Cash and coin lie over it.
    /// </summary>
    static Form[] CashBack() =>
    [
        Gloss(Tube("M22 22 A40 40 0 1 1 12 62", 11).With(Polygon((8, 6), (38, 34), (3, 41))), "#FF9A1A", 5),
        .. PictureBook.Open("cash").Placed(52, 50, 58),
        .. PictureBook.Open("coin").Placed(68, 68, 30),
    ];
}
