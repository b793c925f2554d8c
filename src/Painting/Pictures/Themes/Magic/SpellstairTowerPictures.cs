/*
 * Builds the pictures of the sorceress and her tower as layered arrays of forms, looked up by name
 * and made when the stored function is called. Three small builders supply the parts that recur: a
 * spark, an arrow and a flight of stairs. Pictures spread these into their own lists, placing,
 * flipping or turning them on the way, so a change to a builder shows in each picture that uses
 * it.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A sorceress, and what lives on the stairs of her tower.</summary>
static class SpellstairTowerPictures
{
    /// <summary>
    /// The up and down signs share their parts but not their treatment: the stair is flipped as a
    /// group, while the arrow is turned by itself afterwards. The gate nests wall, frame and
    /// glowing opening, each narrower than the one before, so their order keeps the outer ones
    /// visible as borders. The bat's fangs follow its face for the same reason, to lie over the
    /// mouth.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["sparksorceress"] = () =>
        [
            .. new Person { Hat = Hat.Pointed, HatColour = Amethyst, Haircut = Haircut.Long, Hair = "#FF7A3A", Clothes = Clothes.Gown, Coat = Amethyst, Trim = Pink, Iris = "#8A3AD8", Lips = "#E0207A" }.Bodies().Placed(44, 52, 94),
            Matte(Oval(82, 80, 9, 6, -24), "#F6BE92", 4), .. Spark().Placed(83, 58, 32), .. Spark().Placed(88, 30, 20), .. Spark().Placed(76, 12, 14),
        ],
        ["spellspark"] = () => Spark(),
        ["towergargoyle"] = () =>
        [
            Matte(Path("M44 70 L6 76 C14 66 12 58 2 52 C12 46 12 36 6 12 C22 24 34 36 44 46Z").Mirrored(), "#6A6A98", 5),
            Matte(Box(20, 84, 60, 14, 2), Sandstone, 4), Matte(Oval(50, 72, 22, 16).With(Oval(34, 85, 9, 6), Oval(66, 85, 9, 6)), "#9098B8", 8),
            .. new Beast { Fur = "#9EA8C8", Pale = "#C8D0E8", Ears = Ears.Pointed, Horns = Horns.Goat, Snout = Snout.Monkey, Iris = "#FF2A9A", Mood = Mood.Fierce }.Bodies().Placed(50, 40, 76),
        ],
        ["seeingball"] = () =>
        [
            Gold(Path("M30 72 L70 72 L68 84 L82 97 L18 97 L32 84Z"), 5), Gloss(Oval(50, 42, 39), "#3A8AF8", 28),
            Flat(Tube("M26 50 C22 20 72 16 72 44 C72 64 42 66 42 48", 3.4f), "#B8E8FF"), .. Spark().Placed(53, 43, 30), Gold(Tube("M36 80 C22 76 16 68 15 58", 5).Mirrored(), 3),
        ],
        ["spellscroll"] = () =>
        [
            Matte(Box(20, 14, 60, 72), "#FFE8B8", 5), Flat(Tube(Star(50, 46, 15, 6, 5), 2).With(Tube(Oval(50, 46, 18), 2), Tube("M28 71 L56 71", 2.4f)), Amethyst),
            Gold(Tube("M8 13 L92 13 M8 87 L92 87", 7), 3), Matte(Box(15, 5, 70, 16, 6).With(Box(15, 79, 70, 16, 6)), "#F0C880", 7), Gloss(Star(74, 72, 13, 10, 10), "#E0207A", 5),
        ],
        ["towerbat"] = () =>
        [
            Gloss(Path("M44 66 C38 60 30 64 27 76 C22 66 14 66 8 72 C10 60 6 56 0 54 C4 34 14 22 28 18 C28 34 36 42 46 44Z").Mirrored(), "#D83AB0", 6),
            Matte(Oval(50, 68, 13, 18), "#6A5AC8", 9), Matte(Oval(50, 44, 20, 18).With(Polygon((32, 40), (32, 12), (48, 30)).Mirrored()), "#7A6AD8", 10),
            .. Faces.Face(50, 46, 28), Gloss(Polygon((43, 54), (45, 62), (48, 55)).Mirrored(), "#FFFFFF", 1),
        ],
        ["stairup"] = () =>
        [
            .. Stair("#1EA85A"), Gold(Arrow(), 4),
        ],
        ["stairdown"] = () =>
        [
            .. Stair("#C8242A").Flipped(), Silver(Arrow().Turned(180, 50, 42), 4),
        ],
        ["towergate"] = () =>
        [
            Matte(Path("M8 97 L8 6 L22 6 L22 16 L36 16 L36 6 L50 6 L50 97Z").Mirrored(), Sandstone, 5),
            Gloss(Path("M22 97 L22 56 C22 36 38 28 50 22 C62 28 78 36 78 56 L78 97Z"), Amethyst, 4), Gloss(Path("M29 97 L29 57 C29 42 40 36 50 31 C60 36 71 42 71 57 L71 97Z"), "#5AD8FF", 16),
            .. Spark().Placed(50, 58, 34),
        ],
    };

    /// <summary>
    /// Pink also colours the large star of the spark, so changing it reaches the pictures that hold
    /// one, not just the sorceress's trim.
    /// </summary>
    const string Amethyst = "#8A32D8", Pink = "#FF5AC0", Sandstone = "#E0B478";

    /// <summary>
    /// The gold star is turned 45 degrees so that its points show in the gaps of the longer pink
    /// one above it. The pink points reach 52 units from the middle, 2 beyond the canvas edge on
    /// each side.
    /// </summary>
    static Form[] Spark() => [Gold(Star(50, 50, 40, 14, 4, -45), 4), Gloss(Star(50, 50, 52, 16, 4), Pink, 8), Gloss(Oval(50, 50, 9), "#FFFFFF", 6, false)];

    /// <summary>
    /// Spans y 12 to 72, so its middle is y 42, and the down sign turns it about (50, 42) to keep
    /// it in the same place: the tip at 12 goes to 72 and the foot at 72 to 12.
    /// </summary>
    static SkiaSharp.SKPath Arrow() => Path("M50 12 L76 42 L60 42 L60 72 L40 72 L40 42 L24 42Z");

    /// <summary>
    /// Four treads climb by 14 units each, at y 74, 60, 46 and 32. The plate runs from 4 to 96 both
    /// ways, so flipping the group leaves its outline where it was and turns only the stair.
    /// </summary>
    static Form[] Stair(string ground) =>
        [Gloss(Box(4, 4, 92, 92, 16), ground, 8), Matte(Path("M12 90 L12 74 L32 74 L32 60 L52 60 L52 46 L70 46 L70 32 L88 32 L88 90Z"), "#4A2A6A", 3)];
}
