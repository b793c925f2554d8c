/*
 * Draws the machines and goods of an oil field as named lists of forms. Each dictionary entry is a
 * function that assembles its picture on demand, back to front, on a square of about 100 units. A
 * single drop shape serves as spray, emblem and character, differing only in colour, size and what
 * is painted over it.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>An oil field on the day of the strike.</summary>
static class OilStrikePictures
{
    /// <summary>
    /// Four colours tie the set together, so changing one alters several pictures at once. Details
    /// meant to stand out, such as the highlight on the gusher, have their own literals.
    /// </summary>
    const string Oil = "#2A2238", Amber = "#FFA81E", Petrol = "#14A0A0", Rust = "#D0401E";

    /// <summary>
    /// In the pump, the beam is turned by 10 about the point 50, 30, where the bearing is drawn and
    /// the frame's legs meet; move one and the others must move too. The tanker's wheels are made
    /// in pairs, tyre before hub, at x 15, 38 and 83, because a hub listed first would vanish under
    /// its tyre.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["oilderrick"] = () =>
        [
            Gloss(Path("M44 40 C42 26 34 22 26 30 C14 40 2 26 14 16 C20 4 34 8 38 6 C44 -2 50 0 50 0 L50 40Z").Mirrored(), Oil, 8),
            .. Drop(Oil).Placed(12, 48, 17), .. Drop(Oil).Placed(88, 48, 17), .. Drop(Oil).Placed(22, 62, 11), .. Drop(Oil).Placed(78, 62, 11),
            Flat(Tube("M18 21 C22 13 32 14 38 13", 2.2f).Mirrored(), "#4AD8D0"),
            Gloss(Box(47, 36, 6, 58), Oil, 3),
            Gloss(Tube("M41 42 L63 58 L31 76 L74 94 M37 58 L63 58 M31 76 L69 76", 3).Mirrored(), Amber, 2),
            Gloss(Tube("M42 38 L25 94", 6).Mirrored(), Rust, 3),
            Gloss(Box(34, 33, 32, 8, 2).With(Box(14, 91, 72, 8, 2)), Amber, 3),
        ],
        ["oildrop"] = () => [.. Drop(Oil), Flat(Tube("M24 74 C28 88 44 94 58 91", 3), "#B05AF0"), .. Faces.Face(50, 62, 44, Mood.Laughing)],
        ["oilpump"] = () =>
        [
            Steel(Tube("M12 46 L12 90 M84 40 L80 72", 3.4f), 2),
            Gloss(Tube("M36 90 L50 32 L64 90 M41 70 L59 70", 6), Petrol, 3),
            Gloss(Oval(80, 76, 13), Rust, 7),
            Silver(Oval(80, 76, 4), 2),
            Gloss(Box(18, 24, 76, 11, 3).Turned(10, 50, 30), Amber, 5),
            Gloss(Path("M22 4 C4 14 0 38 8 56 L26 40 L30 16Z").Softened(3), Rust, 8),
            Silver(Oval(50, 30, 5), 3),
            Gloss(Box(2, 88, 96, 9, 3), Oil, 3),
        ],
        ["oiltanker"] = () =>
        [
            Gloss(Box(2, 64, 94, 9, 3), Oil, 3),
            Gloss(Box(24, 18, 18, 10, 3), Rust, 3),
            Gloss(Box(0, 25, 68, 41, 18), Petrol, 16),
            Silver(Box(12, 25, 5, 41).With(Box(51, 25, 5, 41)), 2),
            .. Drop(Amber).Placed(34, 45, 28),
            Gloss(Path("M69 32 L87 32 L92 50 L100 53 L100 72 L69 72Z").Softened(3), Rust, 7),
            Gloss(Path("M74 37 L84 37 L87 50 L74 50Z"), "#BCEEFF", 3),
            .. new[] { 15f, 38, 83 }.SelectMany(x => new[] { Matte(Oval(x, 76, 11), Oil, 5), Silver(Oval(x, 76, 5), 3) }),
        ],
        ["oilmanshat"] = () =>
        [
            Matte(Path("M26 66 C22 34 28 6 40 8 C46 9 46 15 50 15 C54 15 54 9 60 8 C72 6 78 34 74 66Z"), "#FFF6E4", 16),
            Gloss(Path("M25 50 C40 56 60 56 75 50 L75 66 L25 66Z"), Rust, 3),
            Matte(Path("M2 46 C10 72 90 72 98 46 C104 96 -4 96 2 46Z"), "#F4E2C0", 8),
            Gold(Star(50, 57, 11, 5, 5), 3),
        ],
        ["oilbarrel"] = () =>
        [
            Gloss(Box(18, 10, 64, 86, 8), "#1C5CC0", 18),
            Gloss(Box(18, 36, 64, 34), Amber, 8, false),
            Steel(Box(15, 32, 70, 6, 3).With(Box(15, 68, 70, 6, 3), Box(16, 91, 68, 6, 3)), 3),
            Silver(Oval(50, 12, 33, 8), 3),
            Gloss(Oval(54, 12, 22, 5).With(Tube("M62 14 L62 28 M72 14 L72 22", 6)), Oil, 3),
            .. Drop(Oil).Placed(50, 53, 26),
        ],
    };

    /// <summary>
    /// The outline starts and ends at the tip, 50, 0, and is widest from x 14 to 86 at y 64. The
    /// lower curve's control points lie at y 110, but the curve itself only reaches about 98.5, so
    /// the drop stays within the square.
    /// </summary>
    public static Form[] Drop(string colour) => [Gloss(Path("M50 0 C60 22 86 40 86 64 C86 110 14 110 14 64 C14 40 40 22 50 0Z"), colour, 22)];
}
