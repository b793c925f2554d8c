/*
 * Builds the phoenix of cold fire, its priestess and their treasures, one function for each key in
 * All, run when the picture is wanted. There are no local helper methods: entries combine their
 * own shapes with flames from Things, a figure from Person and eyes from Faces. What binds them is
 * the pair of colours at the end of the class. Symmetrical parts are given for one side and
 * mirrored, and forms are listed from back to front.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The phoenix of cold fire, and those who serve it.</summary>
static class AuroraPlumePictures
{
    /// <summary>
    /// The phoenix has five feathers a side, turned about (44, 48) in steps of 18 degrees; those
    /// below -80, at -112 and -94, are green and the others blue. The crown's shards are listed
    /// outermost first so the middle one lies on top. Their tips start at 4 + |turn| / 2, so 36
    /// gives 22 and 0 gives 4, and turn % 36 picks the paler blue for -36, 0 and 36. The silver
    /// band then hides their feet. The egg's white lines reuse the corners of its facets, so those
    /// points must move together.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["frostphoenix"] = () =>
        [
            Gloss(Tube("M50 66 C44 84 30 82 22 94 M50 66 L50 94", 5).With(Oval(20, 93, 8, 5, -40), Oval(50, 93, 5, 7)).Mirrored(), Aurora, 3),
            .. new[] { -112, -94, -76, -58, -40 }.Select(turn => Gloss(Oval(44, 24, 6.5f, 25).Turned(turn, 44, 48).Mirrored(), turn < -80 ? Aurora : "#3AB8FF", 4)),
            Gloss(Path("M48 60 C28 60 18 44 14 12 C26 30 38 32 48 40Z").Mirrored(), Cobalt, 6),
            .. Things.Flames("#3AB8FF", "#E8FFFA").Placed(49, 11, 24), Gloss(Oval(50, 25, 11).With(Oval(50, 52, 13, 23)), Cobalt, 9),
            Gloss(Oval(50, 54, 7, 14), "#C8F8FF", 5, false), Gold(Path("M42 22 C32 22 29 28 31 33 C34 30 38 30 43 31Z"), 2), .. Faces.Eye(49, 24, 4.4f, "#14A080"),
        ],
        ["aurorapriestess"] = () =>
        [
            Gloss(Star(50, 40, 44, 30, 12), Aurora, 4),
            .. new Person { Hat = Hat.Tiara, Haircut = Haircut.Long, Hair = "#E8F0FF", Complexion = "#FFD8C8", Clothes = Clothes.Robe, Coat = Cobalt, Trim = "#C8F0FF", Iris = "#14A890", Lips = "#C8508A" }.Bodies().Placed(48, 53, 94),
            .. Things.Flames("#3AB8FF", "#E8FFFA").Placed(82, 72, 34), Silver(Path("M68 86 L96 86 C94 100 70 100 68 86Z"), 4),
        ],
        ["crystalegg"] = () =>
        [
            .. Things.Flames(Aurora, "#C8FFF0").Placed(50, 48, 98), Gloss(Polygon((50, 14), (70, 26), (80, 58), (70, 86), (50, 95), (30, 86), (20, 58), (30, 26)), "#6A7AFF", 8),
            Gloss(Polygon((50, 14), (64, 52), (50, 95), (36, 52)), "#A8E8FF", 5), Flat(Tube("M20 58 L36 52 L64 52 L80 58 M30 26 L36 52 L30 86 M70 26 L64 52 L70 86", 1.2f), "#FFFFFF"),
        ],
        ["silverplume"] = () =>
        [
            Silver(Path("M18 82 C10 58 22 42 32 32 L36 44 C42 22 68 6 95 4 C94 26 88 40 78 52 L66 52 L71 60 C58 76 38 84 18 82Z"), 9),
            Gloss(Oval(68, 30, 17, 11, -45), Aurora, 5), Gloss(Oval(69, 29, 9, 6, -45), Cobalt, 5, false), Gloss(Tube("M6 96 C20 78 38 58 56 42", 4), "#3AB8FF", 2),
            Gloss(Star(20, 18, 13, 4, 4).With(Star(82, 80, 11, 3.6f, 4)), "#C8F8FF", 2),
        ],
        ["frostcrown"] = () =>
        [
            .. new[] { -36, 36, -18, 18, 0 }.Select(turn => Gloss(Polygon((50, 4 + Math.Abs(turn) / 2f), (60, 34), (55, 76), (45, 76), (40, 34)).Turned(turn, 50, 96), turn % 36 == 0 ? "#8AE0FF" : "#4A8AFF", 5)),
            Silver(Path("M16 66 C36 74 64 74 84 66 L80 88 C60 96 40 96 20 88Z"), 6), Gloss(Oval(50, 82, 9), Aurora, 7), Gloss(Oval(29, 80, 5).Mirrored(), "#9A5AF0", 4),
        ],
        ["auroraharp"] = () =>
        [
            Flat(Tube("M38 22 L40 82 M46 22 L47 84 M54 22 L53 84 M62 22 L60 82", 1.8f), Aurora),
            Gloss(Tube("M50 86 C8 84 14 50 26 34 C34 20 26 6 14 12", 10).Mirrored(), "#9A6AF8", 5), Silver(Box(22, 19, 56, 7, 3), 3),
            Silver(Path("M36 80 L64 80 L72 97 L28 97Z"), 5), Gloss(Oval(50, 88, 6), Aurora, 4), Gloss(Oval(13, 13, 7).Mirrored(), "#8AE0FF", 5),
        ],
    };

    /// <summary>
    /// Aurora appears in every picture here, while Cobalt is kept for the phoenix, the priestess's
    /// robe and the eye of the plume. Being constants, they can stand below the table that uses
    /// them without any concern for initialisation order.
    /// </summary>
    const string Aurora = "#2AE0A0", Cobalt = "#1E50E8";
}
