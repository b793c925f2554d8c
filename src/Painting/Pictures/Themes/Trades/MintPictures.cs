/*
 * Draws minting machinery, tools and coins as lists of forms, found by name through a dictionary
 * of functions. Each function builds its forms when called, with later forms lying over earlier
 * ones. The coin is both a picture of its own and a part that the presses, the scales and the mint
 * master shrink into place, so a change to it shows in them too. Pink metal goes through one
 * helper to keep its finish the same throughout.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The workshop of a mint.</summary>
static class MintPictures
{
    /// <summary>
    /// The green shared by the press frames, the scales' stand, the die's band and the bucket's
    /// badge; changing it recolours them together.
    /// </summary>
    const string Ledger = "#148A5A";

    /// <summary>
    /// The bucket takes its seals from this same dictionary. That works because the lookup runs
    /// when the picture is built, after the field has been set; it needs the name foilseal to stay.
    /// Its five seals land at x 22, 36, 50, 64 and 78, with y alternating between 28 and 18, and
    /// the bucket drawn afterwards hides their lower edges. In the crucible picture, pot, handle
    /// and molten metal are placed as one group so that a single turn of 38 tilts them together.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["screwpress"] = () =>
        [
            Gloss(Path("M10 92 L14 44 C16 20 84 20 86 44 L90 92 L74 92 L72 48 C70 38 30 38 28 48 L26 92Z"), Ledger, 7),
            .. Silver(Box(43, 10, 14, 42, 2), 5).Patterned(Pattern.Stripes, "#5A6884", 6),
            Rosy(Box(37, 24, 26, 14, 3), 4),
            Silver(Box(10, 8, 80, 6, 3), 3),
            Rosy(Oval(10, 11, 9.5f).Mirrored(), 8),
            Steel(Box(35, 48, 30, 9, 3), 3),
            Flat(Star(50, 72, 27, 15, 10), "#FFF2A0"),
            Gloss(Box(3, 86, 94, 12, 4), "#0C5A3C", 4),
            .. Coin().Placed(50, 72, 34),
        ],
        ["tallscrewpress"] = () =>
        [
            .. Matte(Box(2, 2, 96, 296, 8), "#3A6A58", 5).Patterned(Pattern.Bricks, "#234A3C", 18),
            Gloss(Path("M8 256 L14 74 C16 30 84 30 86 74 L92 256 L75 256 L70 84 C68 60 32 60 30 84 L25 256Z"), Ledger, 8),
            .. Silver(Box(41, 20, 18, 118, 2), 5).Patterned(Pattern.Stripes, "#5A6884", 7),
            Rosy(Box(32, 50, 36, 20, 4), 5),
            Silver(Box(12, 14, 76, 8, 4), 3), Rosy(Oval(14, 18, 11).Mirrored(), 8),
            Steel(Box(28, 134, 44, 16, 4), 4),
            Flat(Star(50, 192, 44, 26, 12), "#FFF2A0"),
            .. Coin().Placed(50, 192, 60),
            Gloss(Box(4, 236, 92, 26, 6), "#0C5A3C", 6),
        ],
        ["mintmaster"] = () =>
        [
            .. new Person { Haircut = Haircut.Wild, Hair = "#E4E4EC", Beard = Beard.Moustache, HasGlasses = true, Clothes = Clothes.Suit, Coat = "#8A2444", Trim = "#18B874" }.Bodies(),
            Gloss(Path("M24 28 C36 22 64 22 76 28 L82 37 C64 32 36 32 18 37Z"), "#22C884", 4),
            .. Coin().Placed(82, 72, 36, turn: 14),
            Matte(Oval(78, 91, 9, 7), "#F6BE92", 4),
        ],
        ["mintcrucible"] = () =>
        [
            Steel(Path("M48 82 L98 82 L93 98 L53 98Z"), 4),
            .. new Form[]
            {
                Steel(Tube("M20 52 L-16 52", 8), 3),
                Gloss(Path("M12 20 L88 20 C88 66 76 90 50 90 C24 90 12 66 12 20Z"), "#8A4A5A", 18),
                Rosy(Box(11, 46, 78, 11, 3), 4),
                Gloss(Oval(50, 20, 39, 13), "#5A2A38", 3),
                Gloss(Oval(52, 21, 33, 9), "#FFB414", 6, false),
            }.Placed(38, 38, 78, turn: 38),
            Gloss(Path("M66 30 C82 38 80 60 79 78 C90 78 92 84 74 86 C54 84 58 78 69 78 C70 60 70 48 60 38Z"), "#FFC21A", 5),
            Flat(Star(91, 64, 7, 1.8f, 4).With(Star(55, 72, 5, 1.4f, 4)), "#FFF2A0"),
        ],
        ["mintscales"] = () =>
        [
            Rosy(Box(46, 14, 8, 74, 3).With(Tube("M18 27 L82 17", 6)), 4),
            Gloss(Path("M26 98 C28 78 72 78 74 98Z").With(Oval(50, 13, 8)), Ledger, 6),
            Silver(Tube("M3 68 L18 28 L33 68 M67 56 L82 18 L97 56", 1.8f), 1),
            .. Coin().Placed(18, 60, 22),
            Steel(Box(75, 44, 14, 13, 3).With(Oval(82, 42, 3.4f)), 3),
            Rosy(Path("M0 67 L36 67 C32 84 4 84 0 67Z M64 55 L100 55 C96 72 68 72 64 55Z"), 6),
        ],
        ["mintdie"] = () =>
        [
            Steel(Path("M14 38 L86 38 L90 84 C76 100 24 100 10 84Z"), 14),
            Gloss(Path("M12 64 C28 78 72 78 88 64 L89 75 C72 89 28 89 11 75Z"), Ledger, 3),
            Silver(Oval(50, 36, 38, 30), 5),
            Rosy(Oval(50, 36, 30, 23), 4),
            Gold(Path("M33 47 L29 24 L41 33 L50 19 L59 33 L71 24 L67 47Z"), 3),
        ],
        ["foilseal"] = () => [Rosy(Star(50, 50, 50, 42, 16), 4), Gloss(Oval(50, 50, 36), "#FFE8EE", 6), Flat(Tube(Oval(50, 50, 31), 1.6f), "#D8708A")],
        ["mintbucket"] = () =>
        [
            .. Enumerable.Range(0, 5).SelectMany(i => All!["foilseal"]().Placed(22 + i * 14, 28 - i % 2 * 10, 30)),
            Silver(Path("M12 34 L88 34 L78 96 L22 96Z"), 14),
            Rosy(Box(7, 30, 86, 10, 4).With(Box(19, 88, 62, 9, 3)), 3),
            Gloss(Oval(50, 63, 16), Ledger, 6),
            Gold(Star(50, 63, 11, 5, 5), 2),
        ],
        ["mintcoin"] = Coin,
    };

    /// <summary>
    /// Calls the constructor of Form directly to pair the metal finish with the rose ramp. The
    /// bevel has no default here, so each caller must choose one to suit the size of its shape.
    /// </summary>
    static Form Rosy(SkiaSharp.SKPath shape, float bevel) => new(shape, Finish.Metal, Ramp.Rose, bevel);

    /// <summary>
    /// Nests a disc of radius 37 in one of 48, which leaves a rim 11 wide, and lays a crown inside
    /// the inner disc. Placed at size 34, the outer radius becomes about 16, just enough to cover
    /// the inner corners, at 15, of the star behind it in the small press.
    /// </summary>
    static Form[] Coin() => [Gold(Oval(50, 50, 48), 9), Gold(Oval(50, 50, 37), 3), Gloss(Path("M30 66 L25 34 L40 47 L50 27 L60 47 L75 34 L70 66Z"), "#D87808", 4)];
}
