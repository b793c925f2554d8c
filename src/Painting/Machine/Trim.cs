/*
 * Describes the repeating ornament of a machine's frame as a ground colour, a step along the band
 * and a function that builds the n-th piece. Of chooses these by frame style and takes the colours
 * from the art, with Tile and Bramble building the more involved pieces. Pieces are drawn around 0
 * 0, and many use their number to vary colour, turn or shape.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A frame that is one piece again and again on a coloured ground between two metal edges.</summary>
/// <param name="Piece">The n-th piece, around 0 0, with the band running along x and 34 broad.</param>
sealed record Trim(string Ground, float Step, Func<int, Form[]> Piece)
{
    const string White = "#FFFAF0", Black = "#1C1820";

    /// <summary>
    /// Only the styles listed here are trims; any other ends in an ArgumentException, so a new one
    /// needs its own case.
    /// </summary>
    public static Trim Of(MachineArt art)
    {
        var metal = Ramp.Named(art.frame);
        var deep = art.dark.Lighter(0.12f);
        Form Metal(SKPath shape, float bevel = 3) => new(shape, Finish.Metal, metal, bevel);
        // Counts back from the last rank colour through at most four. Of six colours, pieces 0 to
        // 3 take places 5, 4, 3 and 2, and piece 4 starts again at 5. The number must not be
        // negative.
        string InTurn(int i) => art.rankColours[^(1 + i % Math.Min(4, art.rankColours.Length))];

        // Step and shape depend on each other. In Film, pieces 15 apart carry boxes 16 wide that
        // run together, and each third is only 11, which leaves a gap of 4 between pictures. Keys
        // leaves out two black keys of seven, as on a piano. Shards turns piece 0 by -45, piece 1
        // by 2 and piece 2 by -41, which looks irregular but is the same each time. Garland hangs
        // a ball on each fourth piece and divides by 4 so that its colours advance one by one.
        return art.frameStyle switch
        {
            FrameStyle.Checks => new(White, 28, _ => [Flat(Box(-14, -14, 14, 14).With(Box(0, 0, 14, 14)), art.face.Darker(0.3f))]),
            FrameStyle.Harlequin => new(deep, 42, i => [Gloss(Polygon((-21, 0), (0, -16), (21, 0), (0, 16)), InTurn(i), 5), Metal(Oval(21, 0, 4))]),
            FrameStyle.Tiles => new(deep, 33, i => Tile(i % 2 == 0 ? White : art.face, i % 2 == 0 ? metal.Own.Darker(0.2f).ToString() : White)),
            FrameStyle.Scales => new(deep, 21, i => [Metal(Oval(0, 0, 19, 17), 5), Gloss(Oval(-2, 0, 13, 12), i % 2 == 0 ? art.face : art.accent, 8, false)]),
            FrameStyle.Waves => new("#12589A", 40, _ => [Gloss(Path("M-21 13 C-12 12 -12 -14 6 -13 C16 -12 17 0 9 1 C9 -5 2 -5 2 2 C3 10 12 13 21 13Z"), "#D0F4FF", 3, false)]),
            FrameStyle.Pennants => new(White, 32, i => [Gloss(Polygon((-15, -14), (15, -14), (0, 16)), InTurn(i), 3)]),
            FrameStyle.Keys => new(Black, 18, i => [Matte(Box(-8.5f, -14, 17, 28, 2), White, 2), .. i % 7 is 0 or 3 ? [] : new[] { Gloss(Box(-14, -14, 10, 17, 1.5f), Black, 2) }]),
            FrameStyle.Film => new(Black, 15, i => [Flat(Box(-3, -12, 6, 4).With(Box(-3, 8, 6, 4)), White), Flat(Box(-7.5f, -5, i % 3 == 2 ? 11 : 16, 10), art.accent)]),
            FrameStyle.Rails => new(deep, 26, _ => [Matte(Box(-6, -20, 12, 40, 2), "#A8703A", 3), Flat(Box(-20, -11, 34, 5).With(Box(-20, 6, 34, 5)), "#DCE4F0")]),
            FrameStyle.Truss => new(deep, 52, _ => [Matte(Tube("M-26 11 L0 -11 L26 11", 7), art.face, 2), Metal(Oval(0, -11, 5)), Metal(Oval(-26, 11, 5))]),
            FrameStyle.Honeycomb => new(deep, 34, i => [Matte(Star(0, 0, 20, 20, 3), "#FFE8A0", 3), Gloss(Star(0, 0, 14, 14, 3), i % 3 == 0 ? "#D8700A" : art.face, 8, false)]),
            FrameStyle.Shards => new(deep, 22, i => [Gloss(Polygon((-24, 0), (-8, -9), (24, 0), (-8, 9)).Turned(i * 47 % 90 - 45, 0, 0), i % 3 == 0 ? art.face : art.accent.Lighter(0.4f), 6)]),
            FrameStyle.Runes => new(deep, 38, i => [new(Box(-17, -17, 34, 34, 6), Finish.Matte, Ramp.Of(metal.Own.Darker(0.55f)), 4), Flat(Tube(runes[i % runes.Length], 3), InTurn(i).Lighter(0.3f))]),
            FrameStyle.Bones => new(art.face.Darker(0.5f), 62, _ => [Matte(Box(-22, -6, 44, 12).With(Oval(-22, -6, 8), Oval(-22, 6, 8), Oval(22, -6, 8), Oval(22, 6, 8)), "#F4EAD0", 5)]),
            FrameStyle.Thorns => new(deep, 60, _ => Bramble(art.face.Darker(0.25f), "#9A5AD0")),
            FrameStyle.Garland => new("#0A3A1E", 20, i => [Matte(Star(0, 0, 23, 11, 11, i * 13), i % 2 == 0 ? "#1A7A3A" : "#2E9A4A", 4), .. i % 4 > 0 ? [] : new[] { Gloss(Oval(-17, 0, 11), InTurn(i / 4), 10) }]),
            FrameStyle.Laurel => new(art.face.Darker(0.3f), 22, _ => [.. new[] { -26, 26 }.Select(turn => Gold(Path("M-14 0 C-8 -9 8 -8 16 0 C8 8 -8 9 -14 0Z").Turned(turn, -14, 0), 4))]),
            _ => throw new ArgumentException($"The frame {art.frameStyle} is no trim", nameof(art)),
        };
    }

    /// <summary>
    /// Strokes, drawn with a width of 3 and centred on 0 0 to fit the stone of 34. Pieces go
    /// through them in turn and start over, so entries can be added freely.
    /// </summary>
    static readonly string[] runes =
    [
        "M-8 7 L0 -9 L8 7Z M0 2 L0 2.5", "M5 -8 C-11 -10 -11 10 5 8 M5 0 L5.5 0", "M-9 -4 Q-4 -10 0 -4 T9 -4 M-9 6 Q-4 0 0 6 T9 6", "M0 -10 L8 0 L0 10 L-8 0Z",
        "M-7 -9 L7 -9 L-7 9 L7 9Z",
    ];

    /// <summary>
    /// The second star is turned by 45 degrees, which makes eight points of two times four. At 31
    /// wide in a step of 33, a tile leaves a joint of 2.
    /// </summary>
    static Form[] Tile(string glaze, string pattern) => [Matte(Box(-15.5f, -15, 31, 30, 3), glaze, 2), Flat(Star(0, 0, 13, 5, 4).With(Star(0, 0, 9, 4, 4, 45)), pattern)];

    static Form[] Bramble(string one, string other)
    {
        // The wave runs from -30 to 30 and begins and ends at height 0 with the same slope, so
        // pieces join without a kink at the step of 60 that Thorns uses. Change both together.
        var shoot = Tube("M-30 0 C-20 -14 -10 -14 0 0 C10 14 20 14 30 0", 6).With(Polygon((-20, -10), (-13, -25), (-10, -10)), Polygon((10, 10), (17, 25), (20, 10)));
        // The mirrored shoot lies below the other, which makes the two seem to twine.
        return [Matte(shoot.Scaled(1, -1), other, 3), Matte(shoot, one, 3)];
    }
}
