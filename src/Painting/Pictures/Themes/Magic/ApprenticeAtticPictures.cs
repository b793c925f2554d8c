/*
 * Builds magical attic pictures from simple shapes, on demand, through a table of named functions.
 * Invoking an entry assembles its list of forms from literal coordinates, from shared builders
 * such as Person, Faces and Things, or from the local hat helper. The hat is the only part used by
 * two entries: one sets it on a child's head and the other shows it alone. Lists run from what
 * lies behind to what lies in front, so moving a line can hide a detail.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A child's first spells, and the things in the attic that they have got into.</summary>
static class ApprenticeAtticPictures
{
    /// <summary>
    /// Where Mirrored is called decides what gets doubled. In "attictoad" it sits inside With, so
    /// only the bump at x = 30 gains a twin at 70 and the body stays single; the two eyes are then
    /// placed at those same centres. In "atticbox" the gold strip covers x 13 to 22 and its twin 78
    /// to 87, flush with the chest's sides at 13 and 87. "atticwindow" cuts its crescent moon with
    /// Without, and lists the crossbars last so that they pass over the sky.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["atticapprentice"] = () =>
        [
            .. new Person { Haircut = Haircut.Wild, Hair = "#F07A1A", Mood = Mood.Laughing, Iris = "#2A9A4A", Clothes = Clothes.Scarf, Coat = "#24389A", Trim = "#FF8A1A" }.Bodies().Placed(48, 60, 80),
            .. Hat().Placed(48, 26, 84, turn: -9),
            Matte(Tube("M78 96 L88 62", 4), "#6A3A1A", 2),
            Gold(Star(89, 56, 12, 5, 5), 3),
        ],
        ["attichat"] = () => Hat().Placed(50, 44, 104),
        ["attictoad"] = () =>
        [
            Gloss(Oval(17, 76, 14, 17, -20).Mirrored(), "#3A9424", 9),
            Gloss(Oval(50, 60, 38, 31).With(Oval(30, 29, 15).Mirrored()), "#62C02E", 16),
            Matte(Oval(50, 77, 22, 13), "#F8F0A8", 8, false),
            Gloss(Oval(30, 92, 13, 5).Mirrored(), "#4AA828", 4),
            .. Faces.Eye(30, 28, 10, "#C8600E"),
            .. Faces.Eye(70, 28, 10, "#C8600E"),
            Flat(Tube("M22 52 C36 66 64 66 78 52", 3.4f), "#1E4410"),
            Gold(Path("M40 22 L37 4 L45 11 L50 1 L55 11 L63 4 L60 22Z"), 3),
        ],
        ["atticbook"] = () =>
        [
            .. Things.Wings("#F4F6FF").Placed(50, 38, 96),
            Gloss(Path("M50 50 L10 40 L12 84 L50 94Z").Mirrored(), "#C8202E", 4),
            Matte(Path("M50 48 C40 36 26 34 16 36 L17 78 C28 76 42 79 50 88Z").Mirrored(), "#FFF0C8", 7),
            Flat(Tube("M23 47 L43 53 M23 56 L43 62 M23 65 L37 69 M50 49 L50 86", 2), "#24389A"),
            Gold(Star(67, 60, 12, 5, 5), 3),
        ],
        ["atticquill"] = () =>
        [
            Gloss(Path("M18 62 L52 62 C62 72 64 96 54 96 L16 96 C6 96 8 72 18 62Z"), "#2444D0", 12),
            Gloss(Path("M40 46 C40 18 68 2 98 2 C96 16 90 22 80 26 L88 28 C82 38 72 42 62 42 L68 46 C58 52 48 50 40 46Z"), "#FF7A1A", 8),
            Matte(Tube("M34 60 C44 36 62 20 86 8", 2.6f), "#FFF0C8", 1),
            Gold(Box(20, 55, 30, 10, 3), 3),
            Matte(Box(21, 74, 28, 14, 2), "#FFF0C8", 2),
        ],
        ["atticcandle"] = () =>
        [
            Gold(Tube(Oval(82, 76, 10), 5), 3),
            Gold(Oval(46, 88, 38, 10), 5),
            Matte(Box(31, 38, 30, 50, 4), "#B060E8", 9),
            Matte(Path("M30 38 L62 38 L62 58 C56 62 56 50 51 50 C48 68 41 66 41 50 C36 48 36 56 30 54Z"), "#E8C8FF", 4),
            .. Things.Flames().Placed(46, 19, 38),
        ],
        ["atticbox"] = () =>
        [
            Flat(Tube("M6 30 L1 44 M11 14 L4 20", 3).Mirrored(), "#FFE83A"),
            Gloss(Box(13, 40, 74, 56, 5), "#1E4AD8", 9),
            Flat(Path("M14 42 L86 42 L88 26 L14 36Z"), "#FFF08A"),
            Gloss(Box(8, 16, 84, 19, 5).Turned(-8, 50, 30), "#FF7A14", 6),
            Gold(Box(13, 40, 9, 56, 2).Mirrored(), 3),
            Gold(Tube("M40 59 C40 46 61 46 61 58 C61 67 50 66 50 75", 7).With(Oval(50, 87, 4.4f)), 3),
        ],
        ["atticwindow"] = () =>
        [
            Matte(Oval(50, 50, 49), "#9A5A28", 5),
            Gloss(Oval(50, 50, 40), "#1C2C9A", 6),
            Gloss(Oval(36, 34, 15).Without(Oval(43, 29, 13)), "#FFF0A8", 4),
            Flat(Star(68, 32, 6, 2, 4).With(Star(32, 68, 4, 1.4f, 4), Star(68, 66, 5, 1.6f, 4)), "#FFFFFF"),
            Matte(Tube("M50 10 L50 90 M10 50 L90 50", 4), "#B8763A", 2),
        ],
    };

    /// <summary>
    /// The orange band ends with the same lower curve as the cone, from (76, 66) back to (24, 66),
    /// so a change to one needs the same change to the other or the cone shows below the band. The
    /// brim comes first so that the cone stands on it. The third star hangs at (88, 39), by the
    /// drooping tip at (88, 36).
    /// </summary>
    static Form[] Hat() =>
    [
        Gloss(Oval(50, 68, 49, 12), "#24389A", 6),
        Gloss(Path("M24 66 C32 46 36 20 58 18 C72 17 82 24 88 36 C78 30 70 30 67 34 C68 46 72 56 76 66 C60 72 40 72 24 66Z"), "#3450D8", 10),
        Gloss(Path("M27 58 C42 64 58 64 73 58 L76 66 C60 72 40 72 24 66Z"), "#FF8A1A", 3),
        Gold(Star(48, 44, 8, 3.4f, 5).With(Star(60, 29, 4.6f, 2, 5), Star(88, 39, 6, 2.6f, 5)), 2),
    ];
}
