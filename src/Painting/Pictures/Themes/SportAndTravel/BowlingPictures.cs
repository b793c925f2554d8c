/*
 * Builds bowling pictures as arrays of Form, listed from back to front and reached by name through
 * All. Pin, Ball and PinSeven draw the basic subjects, and the entries colour them or combine them
 * with Placed.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Pins and balls.</summary>
static class BowlingPictures
{
    /// <summary>
    /// crownedpin stretches the pin unevenly, so it rewrites each Shape and keeps the rest of the
    /// form. The pin's middle moves from 50 to 50 * 1.45 - 29 = 43.5, which is where the face and
    /// the crown are centred.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["lanepin"] = Pin,
        ["crownedpin"] = () =>
        [
            .. Ball("#14B8B8").Placed(79, 78, 42),
            Gloss(Path("M32 44 C14 60 6 80 4 96 L72 96 C72 76 66 58 54 44Z"), "#E8343A", 10),
            .. Pin().Select(body => body with { Shape = body.Shape.Scaled(1.45f, 0.86f).Moved(-29, 13) }),
            .. Faces.Face(43.5f, 68, 34, Mood.Laughing),
            Gold(Polygon((29, 22), (24, 3), (35, 11), (43.5f, 0), (52, 11), (63, 3), (58, 22))),
            Gloss(Oval(43.5f, 15, 3.2f), "#14B8B8", 3),
        ],
        ["strikeseven"] = () => PinSeven("#EE1C28", "#FFFFFF"),
        ["spareseven"] = () => PinSeven("#FFFFFF", "#C4CCDC"),
        ["splitseven"] = () => PinSeven("#1C5CF0", "#9AD0FF"),
        ["tealball"] = () => Ball("#10A8B0"),
        ["coralball"] = () => Ball("#FF5A4A"),
        ["violetball"] = () => Ball("#7A2AD8"),
        ["strikeball"] = () =>
        [
            Gloss(Star(50, 50, 52, 36, 12), "#FF4A2A", 5),
            .. Pin().Placed(20, 26, 50, -35),
            .. Pin().Placed(80, 26, 50, 35),
            .. Ball("#F4B010").Placed(50, 57, 80),
        ],
    };

    static Form[] Pin()
    {
        var outline = Path("M50 2 C62 2 62 16 58 26 C55 38 69 48 69 66 C69 80 63 90 60 98 L40 98 C37 90 31 80 31 66 C31 48 45 38 42 26 C38 16 38 2 50 2Z");
        // The bands are full-width boxes cut to the outline, so they follow the neck's curve.
        return [Gloss(outline, "#FAFAFF", 12), Flat(outline.Within(Box(0, 25, 100, 4).With(Box(0, 32, 100, 4))), "#E8202A")];
    }

    /// <summary>
    /// Swirl and finger holes take their shades from the colour passed in. The swirl is clipped at
    /// radius 46, which leaves a rim of 2 inside the ball's 48.
    /// </summary>
    static Form[] Ball(string colour) =>
    [
        Gloss(Oval(50, 50, 48), colour, 40),
        Flat(Tube("M8 60 C24 40 30 84 56 74 C74 66 76 86 84 76", 4).Within(Oval(50, 50, 46)), colour.Lighter(0.3f)),
        Flat(Oval(48, 18, 5.5f).With(Oval(64, 21, 5.5f), Oval(53, 35, 6.5f)), colour.Darker(0.8f)),
    ];

    static Form[] PinSeven(string colour, string stripe)
    {
        // The rim, the face and the stripes all derive from this one path, so they stay aligned.
        // The fattened silver copy must come first, or it would cover the numeral.
        var figure = Path("M12 10 L88 10 L88 28 C68 48 58 68 56 93 L24 93 C28 68 42 48 56 34 L12 34Z").Softened(6);
        return
        [
            Silver(figure.Fattened(9)),
            Gloss(figure, colour, 8, false),
            Flat(figure.Within(Box(0, 58, 100, 4).With(Box(0, 66, 100, 4))), stripe),
            .. Pin().Placed(80, 72, 52, 14),
        ];
    }
}
