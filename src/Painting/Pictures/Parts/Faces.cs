/*
 * Draws eyes and mouths that show a mood, for animals, people and things alike. Eyes and Mouth
 * work in a square of 100 and only at the end place the result at the point and width asked for;
 * Face combines the two, with the mouth half as wide as the eyes.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>
/// Smiling is the zero value, so a Beast or Person without a mood smiles.
/// </summary>
enum Mood { Smiling, Laughing, Stern, Fierce, Surprised, Sleepy }

/// <summary>Parts that animals and people have in common; with them any thing gets a face.</summary>
static class Faces
{
    const string Line = "#3A1410";

    /// <summary>
    /// Works straight at the given place and size. With radius 10 the iris has radius 6 and sits
    /// 1.2 right and 1 down, which keeps it inside the white without clipping.
    /// </summary>
    public static Form[] Eye(float x, float y, float radius, string iris = "#222233") =>
    [
        Gloss(Oval(x, y, radius), "#F4F8FF", radius * 0.7f),
        Flat(Oval(x + radius * 0.12f, y + radius * 0.1f, radius * 0.6f), iris),
        Flat(Oval(x - radius * 0.15f, y - radius * 0.2f, radius * 0.24f), "#FFFFFF"),
    ];

    /// <summary>Eyes and mouth around that point, about that wide.</summary>
    public static Form[] Face(float x, float y, float width, Mood mood = Mood.Smiling) =>
        [.. Eyes(x, y - width * 0.15f, width, mood), .. Mouth(x, y + width * 0.28f, width * 0.5f, mood)];

    /// <summary>A pair with brows around that point.</summary>
    public static Form[] Eyes(float x, float y, float width, Mood mood = Mood.Smiling, string iris = "#4A2A14", string brows = Line)
    {
        var white = Oval(25, 50, 16, 19);
        // Lowers a slanting lid towards the nose: above the eye's middle, at 25, it cuts at 38,
        // where the open eye would reach up to 31.
        if (mood is Mood.Stern or Mood.Fierce) white = white.Within(Polygon((0, 29), (50, 47), (50, 80), (0, 80)));
        var brow = mood switch
        {
            Mood.Stern or Mood.Fierce => "M6 26 L42 41",
            Mood.Surprised => "M10 22 C16 12 28 10 37 16",
            _ => "M7 27 C16 19 29 18 39 23",
        };
        // Iris and pupil are clipped to the white, so a lowered lid covers them too. The glints
        // are placed singly at 24 and 68, both 4 left of their pupils; mirrored, the second would
        // fall on the other side.
        Form[] eyes = mood == Mood.Sleepy
            ? [Flat(Tube("M10 50 C18 62 32 62 40 50", 6).Mirrored(), Line)]
            :
            [
                Flat(white.Fattened(5).Mirrored(), Line),
                Flat(white.Mirrored(), "#FFFFFF"),
                Flat(white.Within(Oval(28, 53, 11.5f, 13)).Mirrored(), iris),
                Flat(white.Within(Oval(28, 53, 6.5f, 7.5f)).Mirrored(), "#120808"),
                Flat(Oval(24, 48, 3.8f).With(Oval(68, 48, 3.8f)), "#FFFFFF"),
            ];
        return eyes.Append(Flat(Tube(brow, 7).Mirrored(), brows)).Placed(x, y, width);
    }

    public static Form[] Mouth(float x, float y, float width, Mood mood = Mood.Smiling)
    {
        var open = Path("M4 34 C30 42 70 42 96 34 C92 96 8 96 4 34Z");
        // Sleepy has no mouth of its own and gets the smile. When laughing, tongue and teeth are
        // clipped to the open mouth.
        Form[] mouth = mood switch
        {
            Mood.Laughing => [Flat(open, "#5A0A14"), Flat(open.Within(Oval(50, 84, 28, 20)), "#F0506A"), Flat(open.Within(Box(14, 0, 72, 51)), "#FFFFFF")],
            Mood.Fierce => [Flat(Path("M6 66 C10 26 90 26 94 66 C70 76 30 76 6 66Z"), "#5A0A14"), Flat(Path("M18 46 L38 38 L30 74Z").Mirrored(), "#FFFFFF")],
            Mood.Surprised => [Flat(Oval(50, 54, 20, 26), "#5A0A14")],
            Mood.Stern => [Flat(Tube("M18 54 C38 44 62 44 82 54", 11), Line)],
            _ => [Flat(Tube("M8 38 C30 66 70 66 92 38", 11), Line)],
        };
        return mouth.Placed(x, y, width);
    }
}
