/*
 * Composes the three jackpot symbols from shared pieces: coins, a pot in the jackpot's colour, and
 * an optional treasure on top. Each table entry calls Symbol, which picks how many coins to show,
 * stacks Money, treasure and Pot from back to front, and sets the result on a rayed disc. Pot and
 * Money are public so that other pictures can build the same pot at another fullness.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The pots of gold that stand for the three jackpots on every machine.</summary>
static class JackpotPictures
{
    public const string Red = "#E8101E", Blue = "#1E6CF0", Purple = "#A028E8";

    /// <summary>
    /// PictureBook is asked only when an entry is called, so filling this table needs no other
    /// picture to be ready.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["jackpot_standard"] = () => Symbol(Red, []),
        ["jackpot_mega"] = () => Symbol(Blue, PictureBook.Open("gem").Placed(50, 22, 40)),
        ["jackpot_epic"] = () => Symbol(Purple, PictureBook.Open("crown").Placed(50, 20, 46)),
    };

    public static Form[] Pot(string colour) =>
    [
        Matte(Box(24, 86, 13, 12, 5).With(Box(63, 86, 13, 12, 5)), colour, 4),
        Gloss(Oval(50, 68, 39, 27), colour, 18),
        Gloss(Box(13, 42, 74, 11, 5.5f), colour, 5),
    ];

    /// <summary>Coins that rise over the pot's rim, the higher the fuller it is, from 0 to 4.</summary>
    public static Form[] Money(int fullness)
    {
        (float X, float Y, int From)[] coins =
        [
            (50, 15, 4), (38, 23, 4), (62, 23, 3), (50, 26, 3), (29, 33, 2), (71, 33, 2), (42, 32, 1), (58, 33, 1),
            (23, 42, 1), (77, 42, 1), (36, 41, 0), (64, 41, 0), (50, 40, 0),
        ];
        // Each level keeps the coins of those below it: 0 shows 3 coins, 1 shows 7, 2 shows 9, 3
        // shows 11 and 4 all 13. A negative fullness shows none.
        var shown = coins.Where(coin => coin.From <= fullness).ToList();
        // Circles of 10 lie behind coins of 9 by 8, so a dark edge is left around the whole heap.
        var heap = new SKPath().With([.. shown.Select(coin => Oval(coin.X, coin.Y, 10))]);
        return [Matte(heap, "#B86A08", 2), .. shown.Select(coin => Gloss(Oval(coin.X, coin.Y, 9, 8), "#FFC81A", 4, false))];
    }

    static Form[] Symbol(string colour, Form[] onTop)
    {
        var rays = Star(50, 50, 51, 39, 14).Softened(2);
        // A treasure on top lowers the heap to level 2, whose highest coin is centred at 32, which
        // leaves room above. The pot comes after the coins so that its rim hides their lower
        // edges.
        Form[] pot = [.. Money(onTop.Length == 0 ? 4 : 2), .. onTop, .. Pot(colour), Gold(Star(50, 69, 13, 6, 5).Softened(1.5f), 4)];
        return [Gold(rays, 4), Matte(Oval(50, 50, 38), "#2A0A4A", 6, false), .. pot.Placed(50, 45, 80)];
    }
}
