/*
 * Makes pictures of a jeweller's bench: cut stones, rings, a tiara, a loupe and the jeweller. All
 * gives a function for each name, and invoking it builds the forms from back to front. Most gems
 * come from Things.Jewel, set over gold drawn here, while the stepped emerald is computed by
 * StepCut.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A jeweller and what lies on his bench.</summary>
static class JewellerPictures
{
    const string Emerald = "#10C068", Ruby = "#F0143C";

    /// <summary>
    /// Each cherry's gem, at size 43, sits on a gold disc 50 across, which leaves a thin setting
    /// around it. The tray's middle ring comes last and largest, so it stands in front.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["benchemeralds"] = () => [.. StepCut().Placed(27, 50, 78, -14), .. StepCut().Placed(73, 52, 78, 14)],
        ["benchtiara"] = Tiara,
        ["benchrubycherries"] = () =>
        [
            Gold(Tube("M52 10 Q30 26 26 56 M52 10 Q72 26 74 54", 5), 3),
            Gold(Path("M52 12 C62 -4 86 -2 96 14 C80 28 62 26 52 12Z")),
            Gloss(Path("M60 12 C68 4 80 4 88 14 C78 20 68 20 60 12Z"), Emerald, 4, false),
            Gold(Oval(74, 68, 25).With(Oval(26, 73, 25))),
            .. Things.Jewel(Ruby, 10).Placed(74, 68, 43),
            .. Things.Jewel(Ruby, 10).Placed(26, 73, 43),
        ],
        ["benchloupe"] = () =>
        [
            Gloss(Tube("M64 64 L92 92", 13), "#3A2418", 6),
            Gold(Oval(40, 40, 37), 5),
            Gloss(Oval(40, 40, 31), "#BFE8F0", 14, false),
            .. Things.Jewel("#E8F6FF", 8).Placed(40, 41, 44),
        ],
        ["benchjeweller"] = () =>
        [
            .. new Person { Haircut = Haircut.Short, Hair = "#C8CCD8", Beard = Beard.Moustache, Clothes = Clothes.Suit, Coat = "#0E8A54", Trim = Ruby }.Bodies(),
            Gold(Oval(60, 46, 11.5f), 4),
            Gloss(Oval(60, 46, 8), "#BFE8F0", 5, false),
            Flat(Star(57, 43, 5, 1.4f, 4, 0), "#FFFFFF"),
            .. Things.Jewel(Emerald, 8).Placed(84, 80, 34),
        ],
        ["benchringtray"] = () =>
        [
            Gold(Polygon((12, 44), (88, 44), (100, 92), (0, 92)).Softened(4), 3),
            Matte(Polygon((15, 48), (85, 48), (94, 88), (6, 88)), "#6A0A34", 8, false),
            .. Ring(Ruby).Placed(24, 58, 42),
            .. Ring("#2A6AF0").Placed(76, 58, 42),
            .. Ring(Emerald).Placed(50, 62, 50),
        ],
    };

    /// <summary>
    /// The stone follows the band so that it covers the band's top.
    /// </summary>
    static Form[] Ring(string stone) => [Gold(Tube(Oval(50, 66, 26), 9)), .. Things.Jewel(stone, 6).Placed(50, 26, 50)];

    /// <summary>An emerald in steps, in its setting.</summary>
    static Form[] StepCut()
    {
        // Gives the outline of one step; a larger inset gives a smaller step.
        SkiaSharp.SKPath Step(float inset)
        {
            // An inset of 16 gives left 32, top 16 and corner 8; -4 gives 12, -4 and 18. Halving
            // the inset keeps some corner on the inner steps.
            var (left, top, corner) = (16 + inset, inset, 16 - inset * 0.5f);
            // Just the left half is listed; ending at 50.1 makes the halves overlap, so no seam
            // shows.
            return Polygon((left + corner, top), (50.1f, top), (50.1f, 100 - top), (left + corner, 100 - top), (left, 100 - top - corner), (left, top + corner)).Mirrored();
        }
        // Steps go from largest to smallest, or the outer ones would bury the inner. The diagonal
        // clip lightens the upper left.
        return
        [
            Silver(Step(-4)),
            Gloss(Step(1), Emerald.Darker(0.35f), 3),
            Flat(Step(1).Within(Polygon((0, -10), (96, -10), (4, 110), (0, 110))), Emerald.Lighter(0.35f)),
            Flat(Step(8), Emerald.Darker(0.12f)),
            Gloss(Step(16), "#2AE888", 5, false),
            Flat(Star(36, 24, 17, 2.5f, 4, 0), "#FFFFFF"),
        ];
    }

    static Form[] Tiara()
    {
        // A left half again, carried past the middle to 50.1 to close the seam.
        var points = Path("M2 74 L0 40 L16 54 L22 24 L36 42 L50 6 L50.1 66Z").Mirrored();
        // The middle pearl is added after Mirrored, so it appears once. For i from -2 to 2 the
        // small stones sit at x 14 to 86, and i * i * 1.2 drops the outer ones by 4.8 to follow
        // the band's curve.
        return
        [
            Gold(points, 6),
            Gold(Path("M0 68 C28 56 72 56 100 68 L96 88 C70 76 30 76 4 88Z"), 5),
            Gloss(Oval(1, 38, 6).With(Oval(22, 22, 6.5f)).Mirrored().With(Oval(50, 6, 7)), "#FFF4F8", 6),
            .. Things.Jewel(Emerald, 6).Placed(50, 42, 32),
            .. new[] { 25f, 75f }.SelectMany(x => Things.Jewel(Ruby, 4).Placed(x, 49, 17)),
            .. Enumerable.Range(-2, 5).SelectMany(i => Things.Jewel("#D8F0FF", 6).Placed(50 + i * 18, 69 + i * i * 1.2f, 13)),
        ];
    }
}
