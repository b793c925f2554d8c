/*
 * Builds a home-made rocket and the gear around it, each picture made on demand by the function
 * stored under its key in All. Hull is the shape that entries share: patchedrocket fills it with
 * metal, while rocketplan only traces its outline, so a change to it alters both. Flames,
 * shoulders and the dog come from Things, Person and Beast and are slotted in among local shapes,
 * where later forms cover earlier ones.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A rocket made in a shed, its dog and its ground control.</summary>
static class BackyardRocketPictures
{
    /// <summary>
    /// The rocket's flames and body are flattened into one list before Placed, so both take the
    /// same 35 degree turn. The dog sits between the bowl's flat back and its rim and highlight,
    /// which makes it look enclosed. The plan fits the hull first and strokes it afterwards, so the
    /// line stays 2.6 wide. Each wheel sector is a wedge of about 60 degrees cut from a disc and
    /// turned by i * 60, so i = 2 stands at 120. Six colours close the circle; another number would
    /// need another wedge and step.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["patchedrocket"] = () => new Form[][]
        {
            Things.Flames().Placed(50, 88, 38, turn: 180),
            [
                Gloss(Path("M36 52 C22 58 16 70 17 84 L38 72Z").Mirrored(), "#F0481A", 5),
                Silver(Hull(), 12),
                Gloss(Hull().Within(Box(0, -10, 100, 31)), "#F0481A", 8),
                Matte(Box(50, 53, 15, 14, 1).Turned(10, 57, 60), "#2AB8A8", 2),
                Matte(Box(32, 60, 17, 6, 1).Turned(-24, 40, 63), "#FFD27A", 2),
                Flat(Oval(53, 56, 1).With(Oval(62, 58, 1), Oval(52, 63, 1), Oval(61, 65, 1)), "#14303A"),
                Gold(Oval(50, 37, 12), 3),
                Gloss(Oval(50, 37, 8.5f), "#3AA8FF", 7),
            ],
        }.SelectMany(part => part).Placed(50, 50, 112, turn: 35),
        ["fishbowldog"] = () =>
        [
            .. Person.Shoulders(Clothes.Shirt, "#FF7A1A", "#FFFFFF", "#C87A34"),
            Flat(Oval(50, 44, 43), "#7ACCF0"),
            .. new Beast { Fur = "#F0B060", Second = "#7A3A14", Pale = "#FFFFFF", Ears = Ears.Floppy, Snout = Snout.Dog, Markings = Markings.Blaze, Mood = Mood.Laughing }.Bodies().Placed(50, 44, 76),
            Gloss(Tube(Oval(50, 44, 42), 3), "#D8F4FF", 2),
            Flat(Tube("M18 32 C22 20 30 13 40 10", 3.4f), "#FFFFFF"),
            Silver(Box(26, 80, 48, 9, 4), 3),
        ],
        ["rocketfuel"] = () =>
        [
            Silver(Box(14, 8, 16, 20, 3).Turned(-35, 22, 18), 3),
            Gloss(Path("M16 34 L38 12 L84 12 L84 96 L16 96Z").Softened(6).Without(Box(46, 19, 30, 9, 4)), "#E8281E", 9),
            Gloss(Oval(50, 63, 24), "#FFE23A", 5),
            .. Things.Flames().Placed(50, 62, 38),
        ],
        ["walkietalkie"] = () =>
        [
            Steel(Tube("M36 30 L36 4", 6), 3),
            Flat(Tube("M50 6 C54 10 54 14 50 18 M59 2 C66 9 66 15 59 22", 3), "#7AF0FF"),
            Gloss(Box(24, 26, 52, 72, 9), "#FFC81A", 9),
            Gloss(Box(32, 34, 36, 18, 3), "#3AE07A", 4),
            Flat(Tube("M35 44 L42 44 L46 38 L52 49 L56 44 L65 44", 2), "#0A4A22"),
            Flat(Tube("M35 72 L65 72 M35 80 L65 80 M35 88 L65 88", 3.6f), "#4A2A08"),
            Gloss(Oval(39, 61, 4.6f), "#E8281E", 4),
            Gloss(Oval(61, 61, 4.6f), "#2A6AE8", 4),
        ],
        ["rocketplan"] = () =>
        [
            .. Matte(Box(10, 12, 80, 76, 2), "#1C62D8", 4).Patterned(Pattern.Checks, "#2A74E8", 10),
            Flat(Tube(Hull().With(Path("M36 52 L20 80 L38 72Z").Mirrored()).Fitted(52, 50, 44, 62), 2.6f).With(Tube(Oval(52, 42, 5), 2.2f)), "#FFFFFF"),
            Gloss(Box(2, 6, 15, 88, 7), "#6AA8F8", 6),
            Gloss(Tube("M94 46 L72 88", 8), "#FFB41A", 4),
            Matte(Path("M68 86 L76 90 L67 99Z"), "#F8E0B8", 2),
        ],
        ["countdownwheel"] = () =>
        [
            Silver(Oval(50, 50, 48), 5),
            .. ((string[])["#F8281E", "#FFD21A", "#1C6AE8", "#22C040", "#A830FF", "#FF7A14"]).Select((colour, i) =>
                Gloss(Oval(50, 50, 41).Within(Polygon((50, 50), (15.4f, -10), (84.6f, -10)).Turned(i * 60)), colour, 4)),
            Gold(Star(50, 50, 17, 8, 5), 4),
        ],
        ["launchramp"] = () =>
        [
            Matte(Tube("M8 98 L72 8 M50 40 L58 98 M68 16 L88 98 M30 70 L82 72 M54 70 L74 42", 5), "#A8703A", 3),
            Matte(Box(0, 94, 100, 6, 2), "#6A4424", 2),
        ],
    };

    /// <summary>
    /// Symmetrical about x = 50, which lets the mirrored fins meet both flanks evenly. The red nose
    /// is this outline cut off at y 21, and the patches and porthole are set by its coordinates, so
    /// they have to follow if it moves.
    /// </summary>
    static SkiaSharp.SKPath Hull() => Path("M50 2 C70 20 72 50 63 75 L37 75 C28 50 30 20 50 2Z");
}
