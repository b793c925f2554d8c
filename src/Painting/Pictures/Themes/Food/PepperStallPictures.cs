/*
 * Builds pepper pictures, made when a function from All is called, with shapes listed from back to
 * front. Peppers with a simple body go through Pod, which fills an outline and sets a stalk on it;
 * others are written out in the table. Pod returns a plain array, so an entry can add creases
 * after it, as the lantern pepper does, or scale whole pods into a crate.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Peppers from mild to fiery, and what they are sold in.</summary>
static class PepperStallPictures
{
    /// <summary>
    /// The chilli's hat is three shapes turned by the same 8 degrees about the same point (60, 20),
    /// which keeps brim, crown and zigzag together. In the crate, five pods stand at x 18 to 82,
    /// alternating between y 40 and 32 and between red and green, and fan from -34 to 34 degrees.
    /// The boards come later to hide their tips; they are 14 high and 17 apart, so 3 units of the
    /// dark box show between them.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["grinningchilli"] = () =>
        [
            Gloss(Path("M34 26 C44 16 78 16 84 34 C92 66 62 98 8 94 C2 92 4 88 9 86 C32 76 32 52 34 26Z"), "#F01818", 20),
            .. Faces.Face(59, 52, 38, Mood.Laughing),
            Matte(Path("M44 22 C44 -4 70 -4 74 22Z").Turned(8, 60, 20), "#F4C048", 8),
            Matte(Path("M18 14 C34 24 84 24 100 14 C100 36 18 36 18 14Z").Turned(8, 60, 20), "#F4C048", 6),
            Flat(Tube("M27 24 L34 28 L42 24 L50 29 L59 25 L68 29 L76 24 L84 28 L91 24", 2.4f).Turned(8, 60, 20), "#14903A"),
        ],
        ["chilliseven"] = () =>
        [
            Gloss(Path("M66 20 C76 8 96 14 90 32 C74 50 58 70 44 96 C38 100 34 96 35 90 C36 62 50 40 66 20Z"), "#E40E14", 14),
            Gloss(Path("M20 12 C40 4 62 14 84 10 C96 12 94 26 84 29 C62 38 40 32 20 36 C8 34 8 16 20 12Z"), "#FA2418", 14),
            Gloss(Tube("M14 24 C4 26 3 36 7 44", 6).With(Path("M24 9 L20 18 L27 24 L20 30 L24 39 C4 40 4 8 24 9Z")), "#3AB01E", 6),
        ],
        ["bellpepper"] = () =>
        [
            Gloss(Oval(28, 52, 22, 36, -6).Mirrored(), "#34A01C", 18),
            Gloss(Oval(50, 56, 21, 38), "#52C828", 18),
            Gloss(Tube("M50 20 C50 10 54 6 61 5", 9).With(Oval(50, 20, 14, 6)), "#1E7018", 5),
        ],
        ["bananapepper"] = () => Pod("M50 14 C66 2 94 18 88 40 C78 74 40 96 6 92 C2 88 6 84 10 82 C34 66 34 34 50 14Z", "#FFD21E", 72, 15, 28),
        ["lanternpepper"] = () =>
        [
            .. Pod("M48 26 C58 14 76 16 80 30 C94 38 90 54 80 58 C78 72 66 72 62 82 C60 92 52 96 42 99 C44 88 38 80 30 76 C18 74 18 62 20 56 C6 46 10 28 24 28 C30 16 42 18 48 26Z", "#FF6A0A", 49, 21, 0),
            Flat(Tube("M50 34 C44 50 56 60 48 84 M66 30 C78 42 64 52 70 64 M32 34 C22 44 36 54 30 66", 2.6f), "#B8340A"),
            Flat(Tube("M40 34 C34 44 42 52 38 62", 3), "#FFC88A"),
        ],
        ["purplepepper"] = () => Pod("M22 22 C34 6 62 10 66 30 C70 56 76 72 96 86 C96 96 14 96 18 40Z", "#9A1ED0", 40, 16, -16),
        ["salsapot"] = () =>
        [
            .. Things.Flames().Placed(50, 26, 56),
            Gloss(Tube("M20 46 C0 42 0 68 18 68", 7).Mirrored(), "#B04A1E", 4),
            Gloss(Path("M22 36 L78 36 C100 62 86 96 66 97 L34 97 C14 96 0 62 22 36Z"), "#D8682A", 20),
            Gloss(Box(16, 30, 68, 12, 6), "#14A8A0", 5),
            Gloss(Lettering.Write("?", 100, LetterStyle.Slab).Fitted(50, 69, 40, 42), "#FFF4C8", 4),
        ],
        ["peppercrate"] = () =>
        [
            .. Enumerable.Range(0, 5).SelectMany(i => Pod(Plump, i % 2 == 0 ? "#F01818" : "#7AD028", 50, 18, 0).Placed(18 + i * 16, 40 - i % 2 * 8, 40, i * 17 - 34)),
            Matte(Box(6, 48, 88, 48, 2), "#6A3A16", 3),
            .. Enumerable.Range(0, 3).Select(i => Matte(Box(2, 48 + i * 17, 96, 14, 2), "#D89A52", 3)),
        ],
    };

    /// <summary>
    /// Starts at (50, 16), close to the stalk position (50, 18) that the crate passes to Pod.
    /// </summary>
    const string Plump = "M50 16 C84 10 84 60 50 98 C16 60 16 10 50 16Z";

    /// <summary>
    /// The stalk is built around the origin, turned there and moved last; moved first, it would
    /// swing away from the fruit when turned about (0, 0). Only the star is flattened to half
    /// height, to look like a calyx seen from the side, while the stem keeps its shape. The stalk's
    /// position is not worked out from the outline, so a new outline needs its own.
    /// </summary>
    static Form[] Pod(string outline, string colour, float stalkX, float stalkY, float turn) =>
    [
        Gloss(Path(outline), colour, 22),
        Gloss(Tube("M0 0 C0 -7 2 -11 8 -12", 7).With(Star(0, 0, 19, 10, 6).Scaled(1, 0.5f)).Turned(turn, 0, 0).Moved(stalkX, stalkY), "#2E9A20", 5),
    ];
}
