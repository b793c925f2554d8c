/*
 * Draws the symbols of a classic reel machine, looked up by name. Sevens in every colour go
 * through Seven and the bar symbols through Bars, while the flames behind the burning seven and
 * the fireball reuse one outline at shrinking sizes.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Sevens, bars and bells: what a classic three-reel machine pays on.</summary>
static class SevensPictures
{
    public const string Figure = "M14 12 L88 12 L88 31 C70 49 60 68 58 91 L29 91 C31 68 43 49 57 37 L33 37 L33 47 L14 47 Z";
    /// <summary>
    /// Scaled shrinks this towards the origin, so each smaller flame is moved back to the middle:
    /// at 0.80, 50 becomes 40 and needs a move of 10; at 0.58 it becomes 29 and needs 21.
    /// </summary>
    public const string Blaze = "M48 0 C52 12 66 16 70 28 C74 22 74 14 71 7 C88 16 92 30 88 42 C94 40 96 34 96 28 C104 48 100 72 86 86 C74 98 28 100 15 87 C0 73 -3 50 6 32 C6 42 9 46 14 48 C10 32 16 18 28 10 C27 20 30 26 35 28 C35 16 42 10 48 0Z";

    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["seven"] = () => Seven("#EE1122"),
        ["blueseven"] = () => Seven("#1C5CF0"),
        ["flameseven"] = () =>
        [
            Gloss(Path(Blaze), "#FF5A08", 12),
            Gloss(Path(Blaze).Scaled(0.80f, 0.80f).Moved(10, 17), "#FFB414", 10, false),
            Gloss(Path(Blaze).Scaled(0.58f, 0.58f).Moved(21, 34), "#FFF08A", 10, false),
            .. Seven("#EE1122", 0.80f),
        ],
        ["bar"] = () => Bars(42, ("#1250C8", 29)),
        ["doublebar"] = () => Bars(38, ("#0E8A48", 9), ("#0E8A48", 52)),
        ["triplebar"] = () => Bars(30, ("#C8102E", 3), ("#C8102E", 35.5f), ("#C8102E", 68)),
        ["bell"] = () =>
        [
            Gold(Oval(50, 12, 7), 6),
            Gold(Oval(50, 86, 9), 8),
            Gold(Path("M50 12 C34 14 28 30 27 46 C26 60 21 67 12 75 L88 75 C79 67 74 60 73 46 C72 30 66 14 50 12Z"), 18),
            Gold(Box(8, 71, 84, 10, 5), 5),
            Gloss(Box(28, 50, 44, 7, 3), "#E01525", 3, false),
        ],
        ["fireball"] = () =>
        [
            Gloss(Path(Blaze), "#FF4A08", 12),
            Gloss(Path(Blaze).Scaled(0.78f, 0.78f).Moved(11, 18), "#FFB414", 10, false),
            Gold(Oval(50, 60, 31), 6),
            Gloss(Oval(50, 60, 25.5f), "#C8102A", 9),
            Silver(Lettering.Write("2X", 34, LetterStyle.Race).Centred(50, 60, 40, 27), 3),
        ],
    };

    static Form[] Seven(string colour, float scale = 1)
    {
        // Scaling about (50, 62) keeps that point still, so at 0.80 the figure runs from 22 to
        // about 85, low in the flames.
        var figure = Path(Figure).Changed(SKMatrix.CreateScale(scale, scale, 50, 62));
        // The gold border shrinks with the figure, from 9 to 7.2 at 0.80.
        return [Gold(figure.Fattened(9 * scale), 4), Gloss(figure, colour, 8, false)];
    }

    /// <summary>
    /// Every bar is a gold plate, a coloured panel and the word, all placed from its top edge. The
    /// caller must space the tops: three bars of 30 at 3, 35.5 and 68 leave gaps of 2.5 and end at
    /// 98. The height must exceed 9, which the panel's margins take up.
    /// </summary>
    static Form[] Bars(float height, params (string Colour, float Top)[] bars) => bars.SelectMany(bar => new[]
    {
        Gold(Box(3, bar.Top, 94, height, 8), 4),
        Gloss(Box(8, bar.Top + 4.5f, 84, height - 9, 5), bar.Colour, 6, false),
        new Form(Lettering.Write("BAR", 24, LetterStyle.Round, 3).Fitted(50, bar.Top + height / 2, 68, height * 0.53f), Finish.Metal, Ramp.Three("#FFFFFF", "#F4F6FF", "#8A96B8"), 2, false),
    }).ToArray();
}
