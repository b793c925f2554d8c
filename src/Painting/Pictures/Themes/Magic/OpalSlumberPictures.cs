/*
 * Pictures things from a dream, in pastel shapes looked up by name and built when the found
 * function is invoked. Crescents are made by cutting one oval out of another, and rings of pearls
 * or wool by repeating an oval round a centre. A small helper makes the opal's patches of colour,
 * and three named colours recur from picture to picture.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What drifts through a dream.</summary>
static class OpalSlumberPictures
{
    /// <summary>
    /// The opal's border has 14 pearls: the first is the oval that With is called on, so the range
    /// starts at 1 and gives the other 13. They stand 360 / 14, about 25.7 degrees, apart; the
    /// divisor is a float, which keeps the fraction. The sheep's nine curls step by 0.7 radians
    /// round an ellipse centred on (42, 52): curl 0 lies at (71, 52), and the last, at 5.6, leaves
    /// a gap of about 0.68 to the full circle, so the ring looks even.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["crescentsleeper"] = () =>
        [
            Gloss(Oval(50, 50, 48).Without(Oval(66, 34, 40)), "#FFE27A", 12), Gloss(Oval(62, 66, 28, 13, -8), Lilac, 9), Flat(Star(64, 66, 5, 2, 5).With(Star(78, 63, 4, 1.6f, 5)), "#FFFFFF"),
            .. new Person { Hat = Hat.Nightcap, HatColour = "#3A9AF0", Trim = "#FFFFFF", Mood = Mood.Sleepy, Haircut = Haircut.Curly, Hair = "#C8702A", Coat = Lilac }.Bodies().Placed(46, 40, 62, turn: -20),
            Gloss(Star(84, 22, 12, 5, 5), Mint, 3), Gloss(Star(70, 7, 6, 2.6f, 5), Rose, 2),
        ],
        ["dreamopal"] = () =>
        [
            Gloss(Oval(50, 7, 7.6f).With([.. Enumerable.Range(1, 13).Select(pearl => Oval(50, 7, 7.6f).Turned(pearl * 360 / 14f))]), "#FFF4FC", 5), Silver(Oval(50, 50, 39, 41), 5),
            Gloss(Oval(50, 50, 33, 35), "#F4D8FF", 22),
            Fleck(Rose, (24, 38), (40, 22), (46, 40), (32, 50)), Fleck("#5AD8F8", (48, 20), (66, 24), (64, 40), (52, 40)),
            Fleck(Mint, (70, 34), (80, 48), (72, 58), (62, 48)), Fleck("#FFE07A", (44, 46), (58, 46), (60, 60), (46, 62)),
            Fleck("#7AF0D0", (22, 52), (38, 54), (40, 68), (28, 70)), Fleck(Lilac, (44, 68), (58, 66), (56, 80), (42, 80)),
            Fleck(Rose, (64, 64), (76, 62), (68, 76), (62, 76)), Flat(Star(37, 31, 13, 2.8f, 4).With(Star(66, 60, 7, 1.6f, 4)), "#FFFFFF"),
        ],
        ["dreamsheep"] = () =>
        [
            Matte(Tube("M30 70 L18 88 M42 74 L36 92 M62 72 L70 90", 7), "#6A5A9A", 3),
            Matte(Oval(42, 52, 30, 22).With([.. Enumerable.Range(0, 9).Select(curl => Oval(42 + 29 * MathF.Cos(curl * 0.7f), 52 + 21 * MathF.Sin(curl * 0.7f), 12))]), "#FFF4FC", 10),
            Matte(Oval(72, 46, 18, 21).With(Oval(52, 38, 10, 5, -24), Oval(91, 38, 9, 5, 24)), "#F0B8C8", 9), Matte(Oval(64, 26, 9).With(Oval(74, 22, 9), Oval(82, 27, 8)), "#FFF4FC", 6),
            .. Faces.Face(72, 48, 26, Mood.Sleepy), Gold(Star(16, 14, 11, 4.6f, 5), 2),
        ],
        ["moonmoth"] = () =>
        [
            Gloss(Path("M48 48 C24 46 14 64 28 74 C32 82 26 90 22 97 C38 92 46 74 49 58Z").Mirrored(), "#4AD8B8", 7),
            Gloss(Path("M48 34 C34 16 14 12 2 18 C4 44 22 58 48 52Z").Mirrored(), Mint, 10), Gloss(Tube("M47 33 C34 17 14 13 3 18", 4).Mirrored(), Lilac, 2),
            Gold(Oval(24, 35, 8).Without(Oval(28, 33, 6)).Mirrored(), 2), Gloss(Oval(33, 63, 4.4f).Mirrored(), Rose, 3),
            Gold(Oval(42, 14, 3.4f, 10, -28).Mirrored(), 2), Matte(Oval(50, 48, 6, 20).With(Oval(50, 28, 7)), "#FFF8F0", 5),
        ],
        ["dreampillow"] = () =>
        [
            Gold(Oval(8, 20, 6).With(Oval(8, 82, 6)).Mirrored(), 4), Gloss(Path("M8 20 C34 26 66 26 92 20 C86 40 86 62 92 82 C66 76 34 76 8 82 C14 62 14 40 8 20Z").Fattened(6), Rose, 20),
            Gold(Oval(46, 51, 17).Without(Oval(54, 46, 14)), 3), Gloss(Star(64, 46, 9, 4, 5), "#FFFFFF", 2),
        ],
        ["dreamcocoa"] = () =>
        [
            Matte(Tube("M34 28 C24 18 42 14 34 4 M54 28 C44 18 62 14 54 4", 4.4f), "#F0E8FF", 2), Gloss(Tube(Oval(78, 62, 14, 15), 8), "#5AA8F8", 4),
            Gloss(Path("M10 40 L78 40 L76 80 C74 102 14 102 12 80Z"), "#5AA8F8", 14), Gloss(Oval(44, 40, 34, 9), "#E8F4FF", 3), Gloss(Oval(44, 41, 28, 6), "#8A4A24", 3, false), Gold(Star(44, 71, 15, 6.4f, 5), 3),
        ],
        ["dreamcatcher"] = () =>
        [
            Gloss(Path("M24 44 C6 44 -2 62 2 84 C16 80 28 66 29 48Z").Mirrored(), Mint, 6), Flat(Tube("M25 48 C16 56 9 66 5 79", 2).Mirrored(), "#FFFFFF"),
            Gloss(Path("M43 66 C34 76 38 94 50 100 C62 94 66 76 57 66Z"), Rose, 6), Gloss(Oval(50, 38, 33), "#4A1EA8", 10),
            Flat(Tube(Star(50, 38, 31, 13, 8), 2), "#FFFFFF"), Gold(Tube(Oval(50, 38, 32), 7.5f), 3), Gloss(Star(50, 38, 13, 6, 5), "#FFE27A", 4), Gloss(Oval(22, 54, 5).Mirrored(), Rose, 3),
        ],
    };

    /// <summary>
    /// Corners must be given in order round the edge, as they are joined in turn. They are set
    /// closer together than the patch will look, since Softened rounds them and Fattened then
    /// widens the shape by 6; this lets neighbours such as the yellow and lilac patches, about 6
    /// apart, meet without a gap.
    /// </summary>
    static Form Fleck(string colour, params (float X, float Y)[] corners) => Gloss(Polygon(corners).Softened(4).Fattened(6), colour, 5, false);

    /// <summary>
    /// Each is used in at least three pictures, so a new shade has to suit them all, including the
    /// opal, where the three lie close together.
    /// </summary>
    const string Lilac = "#A87AF8", Mint = "#8AF0C8", Rose = "#FF8AC8";
}
