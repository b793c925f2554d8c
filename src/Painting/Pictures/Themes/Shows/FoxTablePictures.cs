/*
 * Builds a deck of cards, the fox who deals them and his chip, all looked up by name. Number lays
 * out the cards with only a rank and a sign, and Court those with an animal portrait; both start
 * from Card and take sign and colour from a Suit. The dealer holds two cards made by Number and
 * shrunk to fit his hands.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A fox who deals, and his deck with woodland animals for a court.</summary>
static class FoxTablePictures
{
    /// <summary>
    /// Ranks 2 to 10 take the suits in turn: club, heart, spade, diamond, then club again. The
    /// dealer's ace and jack use the plain layout, so they don't match the portraits of the same
    /// ranks.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["dealerfox"] = () =>
        [
            .. new Beast { Fur = "#F0741A", Pale = "#FFF6E8", Ears = Ears.Pointed, Snout = Snout.Dog, Markings = Markings.Cheeks, Iris = "#3A9A3A" }.Dressed(Clothes.Suit, "#7A1428", "#FFC83A"),
            Gloss(Path("M24 27 C38 20 62 20 76 27 L84 38 C66 32 34 32 16 38Z"), "#18B860", 4), Matte(Tube("M25 26 C38 19 62 19 75 26", 3.6f), "#FFF6E8", 2),
            .. Number("A", Spade).Placed(76, 82, 36, turn: -8), .. Number("J", Heart).Placed(87, 83, 36, turn: 18),
        ],
        ["foxcardace"] = () => Court("A", Spade, "#E8861A", new Beast { Fur = "#8A4A1E", Ears = Ears.Sideways, Snout = Snout.Dog, Horns = Horns.Antlers }.Bodies()),
        ["foxcardjack"] = () => Court("J", Heart, "#FFD86A",
            new Beast { Fur = "#9A98A8", Pale = "#FFFFFF", Ears = Ears.Pointed, Snout = Snout.Dog, Markings = Markings.Mask }.Dressed(Clothes.Scarf, "#1E8A4A", "#E8242A", Hat.Feathered)),
        ["foxcardqueen"] = () => Court("Q", Diamond, "#C8A8F0",
            new Beast { Fur = "#F0E4DC", Pale = "#FFC8D0", Ears = Ears.Long, Snout = Snout.Mouse, Iris = "#3A7AD0" }.Dressed(Clothes.Gown, "#C8287A", "#FFC83A", Hat.Tiara)),
        ["foxcardking"] = () => Court("K", Club, "#9AD0F8", new Beast { Fur = "#7A4A24", Snout = Snout.Dog }.Dressed(Clothes.Robe, "#C8141E", "#FFFFFF", Hat.Crown)),
        ["foxcard2"] = () => Number("2", Club),
        ["foxcard3"] = () => Number("3", Heart),
        ["foxcard4"] = () => Number("4", Spade),
        ["foxcard5"] = () => Number("5", Diamond),
        ["foxcard6"] = () => Number("6", Club),
        ["foxcard7"] = () => Number("7", Heart),
        ["foxcard8"] = () => Number("8", Spade),
        ["foxcard9"] = () => Number("9", Diamond),
        ["foxcard10"] = () => Number("10", Club),
        ["foxchip"] = () =>
        [
            Gloss(Oval(50, 50, 48), "#F0F0F0", 8), .. Enumerable.Range(0, 8).Select(i => Flat(Box(44, 4, 12, 8, 1).Turned(i * 45), "#505050")), Gloss(Oval(50, 50, 35), "#D8D8D8", 3),
        ],
    };

    /// <summary>
    /// Like the other suits this is a property, so each read builds a new Suit with its own path.
    /// </summary>
    static Suit Heart => new(Path("M50 94 C10 62 2 44 4 30 C8 6 40 2 50 28 C60 2 92 6 96 30 C98 44 90 62 50 94Z"), "#E0141E");

    static Suit Diamond => new(Path("M50 0 L90 50 L50 100 L10 50Z"), "#E8500A");

    static Suit Spade => new(Path("M50 2 C10 34 2 48 5 60 C10 80 36 82 46 66 L38 96 L62 96 L54 66 C64 82 90 80 95 60 C98 48 90 34 50 2Z"), "#20203A");

    /// <summary>
    /// Only the left lobe is mirrored; the top lobe and the stem already sit on the middle line.
    /// </summary>
    static Suit Club => new(Oval(50, 26, 22).With(Oval(25, 60, 22).Mirrored(), Path("M50 36 L62 97 L38 97Z")), "#0E5A30");

    /// <summary>
    /// Runs from -5 to 105, taller than the usual 0 to 100, to give a card's upright shape.
    /// </summary>
    static Form Card => Matte(Box(5, -5, 90, 110, 9), "#FFFAEC", 3);

    /// <summary>
    /// Fitted brings any rank into the same 70 by 54 space, so "10" needs no layout of its own. The
    /// sign begins at 65, below the rank's end at 59.
    /// </summary>
    static Form[] Number(string rank, Suit suit) =>
    [
        Card, Gloss(Lettering.Write(rank, 60, LetterStyle.Slab, 2).Fitted(50, 32, 70, 54), suit.Colour, 3, false), Gloss(suit.Sign.Fitted(50, 82, 36, 34), suit.Colour, 7, false),
    ];

    /// <summary>
    /// The cream corner comes after the animal, so ears or antlers can't run behind the rank. It is
    /// centred at (26, 18), the very point where the rank is fitted; move the two together.
    /// </summary>
    static Form[] Court(string rank, Suit suit, string ground, Form[] animal) =>
    [
        Card, Gloss(Box(10, 0, 80, 100, 6), ground, 3, false), .. animal.Placed(55, 64, 72), Matte(Box(7, -3, 38, 42, 8), "#FFFAEC", 2, false),
        Gloss(Lettering.Write(rank, 40, LetterStyle.Slab).Fitted(26, 18, 32, 34), suit.Colour, 2, false), Gloss(suit.Sign.Fitted(76, 13, 18, 18), suit.Colour, 4, false),
    ];

    sealed record Suit(SKPath Sign, string Colour);
}
