/*
 * Paints playing cards, their suits, and the felt and buttons that go with them. The suits drive
 * most of the list: each one's outline and colour make a loose suit sprite, a card face and a
 * large face. Blank lays down the bare card, and both Face and Back call it first and paint over
 * it. Large runs the same painting at double scale, so the proportions of a card are set in one
 * place.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Playing cards, their suits and their table.</summary>
[OfMachines]
static class SkinCards
{
    /// <summary>
    /// Outlines are drawn in a square of 100. The names become parts of sprite names, in lower case
    /// for suit_ and card_ but as they stand in the large faces, as in cardHeart_persp.
    /// </summary>
    static readonly (string Name, string Outline, string Colour)[] suits =
    [
        ("Heart", "M50 92 C12 62 4 44 6 30 C10 8 38 4 50 26 C62 4 90 8 94 30 C96 44 88 62 50 92Z", "#E0101E"),
        ("Diamond", "M50 4 L88 50 L50 96 L12 50Z", "#E0101E"),
        ("Spade", "M50 4 C56 26 93 42 93 62 C93 83 67 85 56 71 C57 83 61 90 68 96 L32 96 C39 90 43 83 44 71 C33 85 7 83 7 62 C7 42 44 26 50 4Z", "#1E2236"),
        ("Club", "M50 4 C67 4 75 21 65 38 C81 31 95 44 93 59 C91 77 67 81 56 67 C57 81 61 90 68 96 L32 96 C39 90 43 81 44 67 C33 81 9 77 7 59 C5 44 19 31 35 38 C25 21 33 4 50 4Z", "#1E2236"),
    ];

    public static IEnumerable<SkinSprite> All =>
    [
        .. suits.Select(suit => new SkinSprite("suit_" + suit.Name.ToLowerInvariant(), 96, 96, canvas =>
            canvas.At(8, 8, 0.8f, () => canvas.Draw([Form.Gloss(Shapes.Path(suit.Outline), suit.Colour, 14)], SKColors.White, 5))) { Aliases = ["abl-" + suit.Name] }),
        .. suits.Select(suit => new SkinSprite("card_" + suit.Name.ToLowerInvariant(), 156, 216, canvas => Face(canvas, suit.Outline, suit.Colour))
        {
            Aliases = ["doubleUp_card_" + suit.Name.ToLowerInvariant()],
        }),
        .. suits.Select(suit => Large($"card{suit.Name}_persp", canvas => Face(canvas, suit.Outline, suit.Colour))),
        Large("card_back_large", Back),
        new("felt_table", 160, 160, canvas => canvas.Panel(new(3, 3, 157, 157), 26, "#0E7A38", "#06481F", rim: 5, shadow: 0), 44, 44),
        new("felt_field", 120, 120, Field, 40, 40),
        new("button_black", 132, 108, canvas => canvas.Button(new(3, 2, 129, 101), 28, "#23263A"), 44, 44),
        new("button_ivory", 132, 108, canvas => canvas.Button(new(3, 2, 129, 101), 28, "#F4F0E6"), 44, 44),
        new("card_front", 156, 216, Blank, 30, 30),
        new("card_back", 156, 216, Back),
    ];

    /// <summary>
    /// The size is twice 156 by 216, and the scale of 2 must match it; the painting itself goes on
    /// counting in the units of the small card.
    /// </summary>
    static SkinSprite Large(string name, Action<SKCanvas> card) => new(name, 312, 432, canvas => canvas.At(0, 0, 2, () => card(canvas)));

    /// <summary>A place for bets, printed on the felt.</summary>
    static void Field(SKCanvas canvas)
    {
        var field = Shapes.Box(3, 3, 114, 114, 28);
        using (var shade = Ink.Solid(Tint.Of("#02200C").Faded(0.5f))) canvas.DrawPath(field, shade);
        using var line = Ink.Line(Tint.Of("#FFD874"), 3);
        canvas.DrawPath(field, line);
    }

    static void Blank(SKCanvas canvas)
    {
        // The card ends at 206 of 216, which leaves room below for the shadow that is moved down
        // by 4.
        var card = Shapes.Box(6, 4, 144, 202, 16);
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.55f), 3.5f)) canvas.DrawPath(card.Moved(0, 4), shadow);
        using (var paper = Ink.Down(0, 206, SKColors.White, Tint.Of("#DCE0EE"))) canvas.DrawPath(card, paper);
        using var edge = Ink.Line(Tint.Of("#8A90A8"), 1.4f);
        canvas.DrawPath(card, edge);
    }

    /// <summary>
    /// Paints a large suit in the middle and a small one in two opposite corners.
    /// </summary>
    static void Face(SKCanvas canvas, string suit, string colour)
    {
        Blank(canvas);
        var shape = Shapes.Path(suit);
        Glaze.Fill(canvas, shape.Fitted(78, 105, 82, 82), Finish.Gloss, Ramp.Of(colour), 15);
        Glaze.Fill(canvas, shape.Fitted(27, 29, 24, 24), Finish.Gloss, Ramp.Of(colour), 5);
        // The card's middle is 78, 105, so the corner at 27, 29 turned by half a circle lands at
        // 156 - 27 = 129 and 210 - 29 = 181. Moving one corner means moving the other by the same
        // rule.
        Glaze.Fill(canvas, shape.Turned(180).Fitted(129, 181, 24, 24), Finish.Gloss, Ramp.Of(colour), 5);
    }

    static void Back(SKCanvas canvas)
    {
        Blank(canvas);
        // It has the same box as the paper and covers it, so what Blank chiefly adds here is the
        // shadow. The red field is 7 smaller on each side and leaves the gold as a rim.
        Glaze.Fill(canvas, Shapes.Box(6, 4, 144, 202, 16), Finish.Metal, Ramp.Gold, 4);
        var field = Shapes.Box(13, 11, 130, 188, 10);
        Glaze.Fill(canvas, field, Finish.Gloss, Ramp.Of("#B8102A"), 10);
        canvas.Clipped(Shapes.Box(20, 18, 116, 174, 6), () =>
        {
            using var line = Ink.Line(Tint.Of("#FFC85A").Faded(0.6f), 1.7f);
            // The lines run slantwise, 216 across for 216 down, so they must begin far left of the
            // card: the one that meets the lower left corner of the clip, 20, 192, would start at
            // -172. The clip cuts off the rest.
            for (var i = -220; i < 380; i += 15)
            {
                canvas.DrawLine(i, 0, i + 216, 216, line);
                canvas.DrawLine(i + 216, 0, i, 216, line);
            }
        });
        // It follows the edge of the clip and comes after the lattice, so it covers the cut ends
        // of the lines.
        using (var frame = Ink.Line(Tint.Of("#FFC85A"), 2)) canvas.DrawPath(Shapes.Box(20, 18, 116, 174, 6), frame);
        canvas.Picture(PictureBook.Open("star"), 78, 103, 78);
    }
}
