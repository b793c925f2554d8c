/*
 * Supplies the pictures for a pioneer trail: the wagon, its scout and ox, and gear and scenery
 * along the way. All maps a name to a function that composes the forms afresh when invoked, with
 * no helper methods of its own. People, animals and wheels come from the shared Person, Beast and
 * Things types, and the recipes add their own details behind or in front of them. List order is
 * painting order, back to front.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Pioneers on the trail, and what they take along.</summary>
static class WagonTrailPictures
{
    /// <summary>
    /// The wagon's wheels differ in size but share the ground: 76 + 44 / 2 and 80 + 36 / 2 both
    /// give 98. Patterned yields several forms, so its result needs the spread. The banjo is drawn
    /// upright, from y -18 to 104, then placed and turned as a whole; it starts with new[] because
    /// a bare collection expression has no type on which to call Placed. The sagebush repeats one
    /// sprig of five leaves at five angles, 32 degrees apart, about (50, 66) near its base.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["trailwagon"] = () =>
        [
            Matte(Tube("M84 68 L100 74", 4), "#6A3A1A", 2),
            Matte(Path("M12 56 L2 18 C14 8 22 14 30 14 C42 10 56 10 68 14 C76 14 84 8 96 18 L86 56Z"), "#FAF0D8", 14),
            Flat(Tube("M30 15 L33 55 M49 12 L49 55 M68 15 L65 55", 1.8f), "#B89C6C"),
            Matte(Oval(88, 34, 4, 15, 14), "#4A2A18", 2, false),
            .. Matte(Path("M6 52 L92 52 L86 74 L12 74Z"), "#2A7A9A", 4).Patterned(Pattern.Planks, "#1A5068", 8),
            .. Things.Wheel("#6A3A1A", "#E0481E", 10).Placed(27, 76, 44),
            .. Things.Wheel("#6A3A1A", "#E0481E", 8).Placed(73, 80, 36),
        ],
        ["trailscout"] = () =>
        [
            .. new Person
            {
                // Properties not set here keep Person's own defaults. The feather and the other
                // extras after Bodies() are painted over the figure and use its unplaced
                // coordinates, so placing the figure elsewhere would mean moving them too.
                Hat = Hat.Cowboy, HatColour = "#E0C898", Clothes = Clothes.Scarf, Coat = "#A86A30", Trim = "#1E8A8A", Haircut = Haircut.Braids,
                Hair = "#B8421A", Iris = "#3A8A4A", Lips = "#D0484A",
            }.Bodies(),
            Gloss(Oval(72, 8, 14, 4, -50), "#E0301E", 3),
            Gold(Path("M58 94 L90 66 L99 79 L62 100Z"), 4),
            Gloss(Oval(94, 72, 4, 9, -35), "#8ADCF8", 3),
        ],
        ["trailox"] = () =>
        [
            Matte(Path("M0 56 C20 48 80 48 100 56 L98 70 L2 70Z"), "#C8944A", 5),
            Steel(Tube("M18 52 C14 108 86 108 82 52", 5), 3),
            .. new Beast { Fur = "#B0501E", Pale = "#FAE8D4", Ears = Ears.Sideways, Snout = Snout.Cow, Horns = Horns.Bull, Markings = Markings.Blaze }.Bodies().Placed(50, 46, 96),
        ],
        ["trailbanjo"] = () => new[]
        {
            Matte(Box(44.5f, -6, 11, 64), "#6A3414", 3),
            Gold(Box(36, -14, 28, 3.4f, 2).With(Box(36, -8, 28, 3.4f, 2)), 2),
            Gloss(Box(41, -18, 18, 17, 5), "#B0401E", 4),
            Silver(Star(50, 76, 31, 28, 16), 4),
            Matte(Oval(50, 76, 24), "#FFF0CC", 6),
            Matte(Box(41, 82, 18, 4, 1).With(Box(45, 94, 10, 10, 2)), "#6A3414", 2),
            Flat(Tube("M47 -4 L46 96 M50 -4 L50 96 M53 -4 L54 96", 0.9f), "#B8945A"),
        }.Placed(50, 52, 94, turn: -40),
        ["trailcoffee"] = () =>
        [
            Matte(Tube("M10 24 C2 16 18 12 10 2", 4), "#F4F4FA", 2),
            Gloss(Tube("M68 36 C98 30 98 76 74 76", 7), "#22304A", 3),
            Gloss(Path("M28 74 L4 30 L16 30 L34 50Z"), "#2A6AC8", 5),
            .. Gloss(Path("M32 28 L68 28 L80 94 L20 94Z").Softened(3), "#2A6AC8", 14).Patterned(Pattern.Dots, "#B8D8FA", 12),
            Gloss(Path("M30 28 C32 12 68 12 70 28Z"), "#F0F4FA", 6),
            Gold(Oval(50, 12, 5.5f), 4),
        ],
        ["trailsign"] = () =>
        [
            Gloss(Star(50, 42, 46, 34, 14), "#FFB428", 8),
            Matte(Box(44, 8, 12, 88, 2), "#6A3A1A", 4),
            Matte(Path("M8 22 L76 22 L97 40 L76 58 L8 58 L14 40Z"), "#B0481E", 5),
            Matte(Lettering.Write("WEST", 24, LetterStyle.Slab, 3).Fitted(48, 40, 60, 22), "#FFF4D8", 2),
        ],
        ["sagebush"] = () =>
        [
            Matte(Star(50, 50, 50, 36, 13).Softened(4), "#5E7A52", 12),
            Flat(Tube("M50 92 L50 30 M50 80 L26 44 M50 80 L74 44", 2.4f), "#4A3420"),
            .. new[] { -64, -32, 0, 32, 64 }.Select(turn =>
                Matte(Oval(50, 16, 4.5f, 11).With(Oval(42, 34, 4, 10, -35).Mirrored(), Oval(44, 50, 3.4f, 8, -35).Mirrored()).Turned(turn, 50, 66), "#A8C496", 3)),
            Flat(Oval(50, 8, 3).With(Oval(20, 20, 3).Mirrored()), "#F4D850"),
        ],
    };
}
