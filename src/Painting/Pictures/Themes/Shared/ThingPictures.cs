/*
 * Offers everyday objects by name, mostly by handing colours to the shared builders in Things and
 * otherwise by stacking forms from back to front.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Everyday things that fit many themes.</summary>
static class ThingPictures
{
    /// <summary>
    /// Patterned yields several forms, hence the spread before it. In the rain cloud only the outer
    /// drop is mirrored, which makes three drops with the one in the middle, and the face comes
    /// last to lie on the cloud.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["cartwheel"] = () => Things.Wheel("#6A4A3A", "#C88A44", 10),
        ["daisy"] = () => Things.Blossom("#FFFFFF", "#FFC414", 11),
        ["potion"] = () => Things.Bottle("#3AD84A"),
        ["raincloud"] = () => [Gloss(Oval(50, 88, 4, 7).With(Oval(28, 82, 4, 7).Mirrored()), "#3AA8F8", 4), .. Things.Cloud("#B8C4E0").Placed(50, 42, 100), .. Faces.Face(52, 46, 30, Mood.Sleepy)],
        ["toadstool"] = () =>
        [
            Matte(Path("M38 50 L62 50 C62 70 68 82 68 92 C60 98 40 98 32 92 C32 82 38 70 38 50Z"), "#F8ECD0", 10),
            .. Gloss(Path("M3 54 C4 -10 96 -10 97 54 C76 64 24 64 3 54Z"), "#E8202A", 20).Patterned(Pattern.Dots, "#FFF4E0", 24),
        ],
        ["barrel"] = () =>
        [
            Matte(Path("M22 5 L78 5 C92 32 92 68 78 95 L22 95 C8 68 8 32 22 5Z"), "#B06A2A", 22),
            Flat(Tube("M36 6 C29 32 29 68 36 94 M50 6 L50 94", 1.4f).Mirrored(), "#5A300E"),
            Steel(Box(13, 20, 74, 8, 3).With(Box(13, 72, 74, 8, 3)), 3),
        ],
    };
}
