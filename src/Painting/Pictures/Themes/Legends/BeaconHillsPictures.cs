/*
 * Builds small vector pictures as arrays of forms, looked up by name through All. A caller fetches
 * a function and runs it, and only then are the shapes made, so each call builds its own array.
 * The class keeps no changing state: it combines shapes and finishes from Form and Shapes with
 * ready-made figures from Person, Beast and Things. Coordinates are laid out on a square of
 * roughly 100 units with y growing downwards, and forms are listed from back to front.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Signal fires over the heather, and who lives between them.</summary>
static class BeaconHillsPictures
{
    /// <summary>
    /// Order inside a list is depth: the cow's horns come before the Beast so that the head covers
    /// their roots, and the fringe comes after it so that it hangs over the brow. Patterned yields
    /// several forms and needs the spread, while a bare Gloss or Matte is a single element. Shapes
    /// such as the thistle leaves are drawn only left of x = 50, and Mirrored completes them.
    /// Writing a key twice would not throw, because the indexer form of the initializer just keeps
    /// the later function.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["blazingbeacon"] = () =>
        [
            .. Things.Flames().Placed(50, 34, 74),
            Matte(Tube("M50 72 L50 96 M50 78 L30 97 M50 78 L70 97", 7), "#6A3A1A", 3),
            Gloss(Path("M20 50 L80 50 L68 76 L32 76Z"), "#FF7A0A", 6),
            Steel(Tube("M17 44 L32 76 L68 76 L83 44 M20 52 L80 52 M39 46 L44 76 M61 46 L56 76", 4.6f), 2),
        ],
        ["hillpiper"] = () =>
        [
            Matte(Tube("M74 80 L74 8 M78 80 L87 18 M82 82 L97 34", 4.4f), "#3A2014", 2),
            Silver(Box(70, 3, 8, 7, 2).With(Box(83, 14, 8, 7, 2), Box(92, 30, 8, 7, 2)), 2),
            .. new Person { Hair = "#D8581A", Beard = Beard.Short, Hat = Hat.Beret, HatColour = "#1C3A9A", Clothes = Clothes.Uniform, Coat = "#14603A", Trim = "#E8281E", Iris = "#2A8A5A" }.Bodies().Placed(42, 50, 96),
            Matte(Tube("M46 64 L66 80", 3.6f), "#3A2014", 2),
            .. Matte(Oval(74, 84, 23, 14, -15), "#D8202E", 8).Patterned(Pattern.Checks, "#14503A", 7),
        ],
        ["highlandcow"] = () =>
        [
            Gloss(Path("M30 34 C8 34 0 20 4 3 C10 18 18 22 34 22Z").Mirrored(), "#FFF0D0", 4),
            .. new Beast { Fur = "#D8701E", Pale = "#F8C8A8", Ears = Ears.Sideways, Snout = Snout.Cow }.Bodies().Placed(50, 54, 94),
            Matte(Path("M22 50 C16 8 84 8 78 50 L72 40 L68 50 L61 39 L56 54 L50 41 L44 55 L39 39 L32 49 L28 40Z"), "#F08A2A", 8),
        ],
        ["hillthistle"] = () =>
        [
            Matte(Tube("M50 60 L50 97", 6), "#2A8A4A", 3),
            Gloss(Path("M48 94 L30 94 L32 87 L16 84 L21 77 L4 62 L24 64 L26 58 L36 70 L41 67Z").Mirrored(), "#2AA85A", 4),
            .. Gloss(Path("M38 42 L16 14 L30 18 L30 5 L41 13 L50 1 L59 13 L70 5 L70 18 L84 14 L62 42Z"), "#C83AE8", 7).Patterned(Pattern.Planks, "#E88AFF", 7),
            .. Gloss(Oval(50, 53, 19, 18), "#3AB85A", 10).Patterned(Pattern.Scales, "#14703A", 9),
        ],
        ["roundtower"] = () =>
        [
            Matte(Oval(50, 92, 46, 8), "#8A3AA8", 5),
            .. Matte(Path("M32 30 L68 30 L74 92 L26 92Z"), "#B8AEA0", 10).Patterned(Pattern.Bricks, "#7A7068", 9),
            Gloss(Path("M25 33 L50 1 L75 33Z"), "#3A5A9A", 6),
            Flat(Path("M45 54 C44 38 56 38 55 54Z"), "#FFD23A"),
            Matte(Path("M41 92 C38 64 62 64 59 92Z"), "#7A2A14", 3),
        ],
        ["hilltarge"] = () =>
        [
            Silver(Tube("M10 90 L90 10", 6).Mirrored(), 3),
            Gold(Tube("M8 76 L24 92", 5).Mirrored(), 2),
            .. Gloss(Oval(50, 50, 36), "#1C4AB8", 10).Patterned(Pattern.Checks, "#14804A", 12),
            Gold(Tube(Oval(50, 50, 35), 5), 2),
            Gold(Star(50, 50, 17, 10, 8), 5),
        ],
        ["signalhorn"] = () =>
        [
            Flat(Tube("M18 40 C30 4 66 2 80 30", 4), "#D8202E"),
            Gloss(Path("M4 22 C14 62 50 62 70 26 L96 48 C66 98 4 84 4 22Z"), "#F8E4B8", 10),
            Gold(Oval(83, 37, 19, 8, 40), 3),
            Flat(Oval(84, 36, 13, 4, 40), "#4A2008"),
            Gold(Tube("M39 55 L36 76 M14 42 L8 50", 5), 2),
        ],
    };
}
