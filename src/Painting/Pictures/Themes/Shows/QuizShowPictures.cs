/*
 * Provides the pictures of a television quiz, from host and camera to prizes and word captions, as
 * functions that build layered forms when called. Microphone is used twice, alone and in front of
 * the host, at different sizes and tilts. Word turns a text and a colour into a caption band,
 * leaving the rest of the square free. The remaining entries are mostly short enough to stand
 * inline.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A television studio with its host and prizes.</summary>
static class QuizShowPictures
{
    /// <summary>
    /// The dial's wedge is 41.4 wide at 50 from the centre, which is 45 degrees, so eight of them
    /// fill the circle exactly; a different count needs a new wedge as well as a new step. Eight is
    /// even, so the two colours still alternate where the circle closes. The host's microphone is
    /// listed after the person to appear in front.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["quizhost"] = () =>
        [
            Gloss(Star(50, 50, 52, 40, 14), "#FFD02A", 6),
            .. new Person { Clothes = Clothes.Suit, Coat = "#F02A9A", Trim = "#2A7AF0", Hair = "#3A2418", Complexion = "#E8A070", Mood = Mood.Laughing }.Bodies(),
            .. Microphone().Placed(82, 76, 48, turn: -10),
        ],
        ["quizmicrophone"] = () => Microphone().Placed(50, 50, 108, turn: 28),
        ["quizcamera"] = () =>
        [
            Steel(Tube("M46 62 L26 97 M46 62 L46 97 M46 62 L66 97", 5), 2), Gloss(Box(12, 8, 30, 16, 3), "#2A2A48", 4), Gloss(Oval(54, 17, 6), "#FF2A2A", 5),
            Silver(Box(64, 32, 16, 22, 2), 4), Gloss(Path("M76 34 L98 22 L98 64 L76 52Z"), "#2A2A48", 5), Gloss(Box(6, 20, 62, 46, 6), "#14B8E8", 9),
            Matte(Lettering.Write("TV", 30, LetterStyle.Wide).Fitted(37, 43, 42, 24), "#FFFFFF", 2),
        ],
        ["quizcar"] = () =>
        [
            Gloss(Path("M2 76 C0 60 8 54 20 52 C28 32 40 30 54 30 C68 30 74 42 80 52 C94 54 100 62 98 76Z"), "#F0242A", 10),
            Gloss(Path("M28 53 C34 38 42 36 49 36 L49 53Z M54 36 C64 36 68 44 73 53 L54 53Z"), "#B8ECFF", 3), Silver(Box(0, 70, 100, 7, 3), 3), Gloss(Oval(93, 62, 4, 5), "#FFF0A0", 3),
            Matte(Oval(25, 77, 13).Mirrored(), "#20202C", 5), Silver(Oval(25, 77, 7).Mirrored(), 4),
            Gold(Path("M50 26 C36 2 20 12 28 26 C34 32 44 30 50 26Z").Mirrored(), 5), Gold(Oval(50, 25, 6), 4),
        ],
        ["quizbuzzer"] = () =>
        [
            Gloss(Tube("M50 4 L50 16 M18 14 L26 24 M82 14 L74 24", 6), "#FFE02A", 3), Gloss(Path("M18 64 C16 14 84 14 82 64Z"), "#28D048", 20),
            Silver(Box(11, 60, 78, 12, 5), 5), Gloss(Path("M9 71 L91 71 L97 94 L3 94Z").Softened(3), "#8A3AE8", 6), Gloss(Oval(28, 83, 4).Mirrored().With(Oval(50, 83, 4)), "#FFE02A", 3),
        ],
        ["quizmirrorball"] = MirrorBall,
        ["quizscreen"] = () =>
        [
            Silver(Tube("M50 18 L34 2", 3).Mirrored(), 1), Gloss(Box(3, 16, 94, 74, 12), "#FF8A14", 9), Gloss(Box(11, 24, 78, 56, 12), "#2A1AA8", 5),
            Gold(Lettering.Write("?", 60, LetterStyle.Bubble).Fitted(50, 49, 34, 42), 4), Flat(Star(24, 40, 7, 2.6f, 4).Mirrored(), "#7AE8FF"),
        ],
        ["quizwildword"] = () => Word("WILD", "#F02A9A"),
        ["quizbonusword"] = () => Word("BONUS", "#14A83A"),
        ["quizdial"] = () =>
        [
            Gold(Oval(50, 50, 49), 6), .. Enumerable.Range(0, 8).Select(i => Gloss(Oval(50, 50, 38).Within(Path("M50 50 L29.3 0 L70.7 0Z")).Turned(i * 45), i % 2 == 0 ? "#F02A9A" : "#FFF6E0", 2, false)),
            Gold(Oval(50, 50, 13), 6),
        ],
        ["quizplate"] = () => [Gloss(Box(0, 0, 100, 100, 9), "#1830A8", 5)],
        ["quizfreeplate"] = () => [Gloss(Box(0, 0, 100, 100, 9), "#8A1478", 5)],
        ["quizdoor"] = () => [Silver(Box(-4, -2, 108, 104, 8), 4), Gloss(Box(2, 4, 96, 92, 5), "#F02A9A", 8), Silver(Star(50, 52, 36, 15, 5), 5)],
    };

    /// <summary>
    /// The grille lines are straight strokes clipped to a circle of radius 20, one less than the
    /// head, so they stop short of its edge. The head is drawn after the handle and covers its top,
    /// and the box then wraps the handle below.
    /// </summary>
    static Form[] Microphone() =>
    [
        Gloss(Path("M39 40 L61 40 L56 98 L44 98Z").Softened(3), "#3A3A68", 7), Silver(Oval(50, 23, 21), 14),
        Flat(Tube("M33 15 L67 15 M30 24 L70 24 M42 5 L42 42 M58 5 L58 42", 1.2f).Within(Oval(50, 23, 20)), "#5A6488"),
        Gloss(Box(32, 46, 36, 22, 3), "#F02A9A", 4), Flat(Star(50, 57.6f, 9, 3.8f, 5), "#FFFFFF"),
    ];

    /// <summary>
    /// Lays a grid of facets over a silver ball and colours them by arithmetic rather than at
    /// random, so the pattern is the same on each call.
    /// </summary>
    static Form[] MirrorBall()
    {
        // The index is taken modulo the length, so colours can be added or removed as long as one
        // remains.
        string[] glints = ["#FFFFFF", "#9AD0FF", "#D8E4F8", "#FF9AD8", "#7A90D8"];
        // Cells are 11.4 wide at steps of 13, leaving gaps of 1.6. Clipping to the circle empties
        // the four corner cells, which are dropped, and the modulo 3 test skips more so that
        // silver shows through. Row 1, column 1 gives 3 and is skipped; row 1, column 2 gives 5,
        // is kept, and takes colour (3 + 4) % 5 = 2.
        return
        [
            Silver(Oval(50, 50, 47), 30),
            .. from row in Enumerable.Range(0, 7)
               from column in Enumerable.Range(0, 7)
               let facet = Box(5 + column * 13, 5 + row * 13, 11.4f, 11.4f).Within(Oval(50, 50, 45))
               where !facet.IsEmpty && (row + column * 2) % 3 != 0
               select Flat(facet, glints[(row * 3 + column * column) % glints.Length]),
            Flat(Star(26, 24, 20, 3, 4), "#FFFFFF"),
        ];
    }

    /// <summary>A caption in the lower part of the square.</summary>
    static Form[] Word(string word, string colour) =>
        [Gloss(Box(-6, 74, 112, 32, 12), colour, 5), Matte(Lettering.Write(word, 30, LetterStyle.Wide, 2).Fitted(50, 90, 94, 21), "#FFFFFF", 2)];
}
