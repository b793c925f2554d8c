/*
 * Supplies titles and symbols for three jackpots, and a pot with separate layers of money, jewels
 * and stars. The layers go through Layer, which gives them the same origin and scale, so one can
 * be laid on another without shifting. The five steps run from 0 to 4, and a higher step shows
 * more jewels and stars.
 */
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The titles of the three jackpots, their symbols, and the pot that shows a jackpot level.</summary>
static class SkinJackpots
{
    /// <summary>
    /// Layer scales by 2.32, so a hundred units take 232 of these pixels, with 3 left before and 5
    /// after.
    /// </summary>
    const int PotSize = 240;

    /// <summary>
    /// The order is that of appearance: step 0 shows the first ruby alone, step 2 adds gem and
    /// emerald, step 4 shows the five.
    /// </summary>
    static readonly (string Picture, float X, float Y)[] jewels =
        [("ruby", 16, 90), ("gem", 84, 90), ("emerald", 33, 92), ("amethyst", 67, 92), ("ruby", 50, 91)];

    /// <summary>
    /// The numbers in the names count from zero, but jewels and stars are place + 1, so
    /// jackpot_stars_0 has one star.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        Title("standard", "JACKPOT", JackpotPictures.Red),
        Title("mega", "MEGA JACKPOT", JackpotPictures.Blue),
        Title("epic", "EPIC JACKPOT", JackpotPictures.Purple),
        SkinSprite.Picture("jackpot_symbol_standard", PotSize, "jackpot_standard"),
        SkinSprite.Picture("jackpot_symbol_mega", PotSize, "jackpot_mega"),
        SkinSprite.Picture("jackpot_symbol_epic", PotSize, "jackpot_epic"),
        Layer("jackpot_pot", () => JackpotPictures.Pot("#E4E4EC")),
        .. Enumerable.Range(0, 5).SelectMany(place => new[]
        {
            Layer("jackpot_money_" + place, () => JackpotPictures.Money(place)),
            Layer("jackpot_jewels_" + place, () => [.. jewels.Take(place + 1).SelectMany(jewel => PictureBook.Open(jewel.Picture).Placed(jewel.X, jewel.Y, 17))]),
            Layer("jackpot_stars_" + place, () => Stars(place + 1)),
        }),
    ];

    /// <summary>Keeps its place in the square, so that the layers of a pot lie true on each other.</summary>
    static SkinSprite Layer(string name, Func<Form[]> bodies) =>
        new(name, PotSize, PotSize, canvas => canvas.At(3, 3, 2.32f, () => canvas.Draw(bodies(), Tint.Of("#1A0434"), 2)));

    /// <summary>
    /// The row stays centred on 50 whatever the count: three stars stand at 36.5, 50 and 63.5, five
    /// reach from 23 to 77.
    /// </summary>
    static Form[] Stars(int count) =>
        [.. Enumerable.Range(0, count).Select(i => Form.Gold(Star(50 + (i - (count - 1) / 2f) * 13.5f, 69, 7.5f, 3.6f, 5).Softened(1), 2.5f))];

    static SkinSprite Title(string tier, string words, string colour) => new("jackpot_title_" + tier, 390, 66, canvas =>
    {
        canvas.Panel(new(3, 3, 387, 63), 28, colour, colour, rim: 4, shadow: 0);
        // The letters are fitted around (195, 33), the middle of the panel, so the short and the
        // long titles are centred alike.
        var letters = Lettering.Write(words, 44).Fitted(195, 33, 330, 34);
        canvas.Draw([new(letters, Finish.Metal, Ramp.Three("#FFFFFF", "#FFF3C0", "#F0B848"), 2)], Tint.Of(colour).Darker(0.7f), 5);
    });
}
