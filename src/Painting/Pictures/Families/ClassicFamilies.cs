/*
 * Builds three families of pictures, each from the settings in a Dress. PictureBook.Open takes the
 * part of the name before the bracket, finds the builder under that key in All, runs it, and then
 * calls dress.End(), so a builder must have read all its settings by the time it returns. Settings
 * of the same kind are told apart by the order in which they are read, and each call passes its
 * default. The forms are returned from back to front.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Sevens, bars and cherries in any dress.</summary>
static class ClassicFamilies
{
    enum SevenCut { Classic, Sharp, Plump, Tube }

    /// <summary>
    /// Up and Down have no outline of their own: BarOutline gives them the plain box, and Bars adds
    /// an arrow above or below the stack.
    /// </summary>
    enum BarCut { Box, Pill, Ingot, Ribbon, Up, Down }

    public static readonly IReadOnlyDictionary<string, Func<Dress, Form[]>> All = new Dictionary<string, Func<Dress, Form[]>>
    {
        ["seven"] = Seven,
        ["bars"] = Bars,
        ["cherries"] = Cherries,
    };

    // colour, pattern's colour, metal, cut, pattern, a picture at its foot
    static Form[] Seven(Dress dress)
    {
        var figure = dress.Choice(SevenCut.Classic) switch
        {
            SevenCut.Sharp => Path("M18 8 L94 8 L90 26 L52 93 L22 93 L60 32 L12 32Z"),
            SevenCut.Plump => Path("M12 12 C30 4 44 18 60 14 C70 11 78 6 88 10 C94 16 90 26 84 33 C70 50 64 66 64 82 C64 98 30 98 30 82 C32 64 44 48 56 39 C46 42 38 38 32 38 C32 52 12 52 12 40Z"),
            SevenCut.Tube => Tube("M20 19 L80 19", 21).With(Tube("M80 19 C62 40 48 62 44 85", 21)),
            _ => Path(SevensPictures.Figure),
        };
        return
        [
            new(figure.Fattened(9), Finish.Metal, dress.Metal(Ramp.Gold), 4),
            .. Gloss(figure, dress.Colour("#EE1122"), 8, false).Patterned(dress.Choice(Pattern.None), dress.Colour("#FFFFFF"), 17),
            .. dress.Picture().Placed(78, 74, 46),
        ];
    }

    // how many, colour, pattern's colour, metal, cut, pattern
    static Form[] Bars(Dress dress)
    {
        var count = (int)dress.Number(1);
        var (colour, metal, cut, pattern) = (dress.Colour("#1250C8"), dress.Metal(Ramp.Gold), dress.Choice(BarCut.Box), dress.Choice(Pattern.None));
        var second = dress.Colour(colour.Darker(0.3f));
        // Blue is not looked at, so yellow counts as pale just as white does, while #FFC83A, with
        // green at exactly 200, does not.
        var isPale = Tint.Of(colour) is { Red: > 200, Green: > 200 };
        var hasArrow = cut is BarCut.Up or BarCut.Down;
        // A bar takes its height plus a gap of 2. Three plain bars get 96 / 3 - 2 = 30 each, and
        // the stack starts at 50 - 3 * 32 / 2 = 2; one or two bars are capped at 42. With an arrow
        // only 76 is shared out, and the stack moves by 11 to make room.
        var height = Math.Min(42, (hasArrow ? 76f : 96f) / count - 2);
        var top = 50 - count * (height + 2) / 2 + (cut == BarCut.Up ? 11 : cut == BarCut.Down ? -11 : 0);
        var arrow = Polygon((50, top - 21), (76, top - 1), (24, top - 1));
        // Half a turn about the middle of the stack takes the arrow from above the bars to below
        // them. The last 1 allows for the gap that follows the final bar.
        if (cut == BarCut.Down) arrow = arrow.Turned(180, 50, top + count * (height + 2) / 2 - 1);

        IEnumerable<Form> Bar(int i)
        {
            var bar = BarOutline(cut, height).Moved(0, top + i * (height + 2));
            var word = Lettering.Write("BAR", 24, LetterStyle.Round, 3).Fitted(50, bar.TightBounds.MidY, 62, height * 0.5f);
            return
            [
                new(bar, Finish.Metal, metal, 4),
                .. Gloss(Patterns.Inset(bar, 4), colour, 6, false).Patterned(pattern, second, 11),
                isPale ? Flat(word, "#1A2A5A") : new(word, Finish.Metal, Ramp.Three("#FFFFFF", "#F4F6FF", "#8A96B8"), 2),
            ];
        }
        return [.. hasArrow ? [new Form(arrow, Finish.Metal, metal, 6)] : Array.Empty<Form>(), .. Enumerable.Range(0, count).SelectMany(Bar)];
    }

    /// <summary>
    /// The outline begins at height 0; Bar then moves it down to its row.
    /// </summary>
    static SKPath BarOutline(BarCut cut, float height) => cut switch
    {
        BarCut.Pill => Box(1, 0, 98, height, height / 2),
        BarCut.Ingot => Polygon((11, 0), (89, 0), (100, height), (0, height)).Softened(3),
        BarCut.Ribbon => Polygon((-2, 0), (102, 0), (93, height / 2), (102, height), (-2, height), (7, height / 2)),
        _ => Box(3, 0, 94, height, 7),
    };

    // how many, colour, leaf's colour, pattern's colour, pattern, a picture in front
    static Form[] Cherries(Dress dress)
    {
        (float X, float Y, float Radius)[] fruit = dress.Number(2) switch
        {
            1 => [(44, 66, 30)],
            2 => [(29, 71, 21), (71, 68, 21)],
            _ => [(22, 58, 19), (78, 58, 19), (50, 77, 21)],
        };
        var (colour, leaf, second, pattern) = (dress.Colour("#E8101E"), dress.Colour("#3DB52B"), dress.Colour("#FFFFFF"), dress.Choice(Pattern.None));
        var stalks = fruit.Select(one => Build(path =>
        {
            // Each stalk starts at the leaf's tip and ends in the middle of its fruit, which is
            // drawn later and covers that end.
            path.MoveTo(52, 14);
            path.QuadTo(one.X, 30, one.X, one.Y);
        }));
        return
        [
            Matte(Tube(Patterns.Joined(stalks), 4.5f), leaf.Darker(0.25f), 3),
            Gloss(Path("M52 14 C62 0 84 2 92 16 C78 27 62 26 52 14Z"), leaf, 5),
            .. fruit.SelectMany(one => Gloss(Oval(one.X, one.Y, one.Radius), colour, one.Radius).Patterned(pattern, second, 12)),
            .. dress.Picture().Placed(22, 24, 42),
        ];
    }
}
