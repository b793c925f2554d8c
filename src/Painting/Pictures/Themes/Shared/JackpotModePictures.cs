/*
 * Builds the star and gem pictures of the house jackpot as stacks of painted forms, each looked up
 * by name in one table. Every entry is a function, so filling the table draws nothing and each
 * call composes its picture anew. Forms run from back to front, and borrowed parts are resized
 * with Placed before they are spread into the stack.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The house's star and its six gems; the dearer a gem, the richer its setting.</summary>
static class JackpotModePictures
{
    /// <summary>
    /// The ruby uses one heart twice: at full size in gold, then in red at 76, so gold is left
    /// showing as a border. Its "gem" and "crown" neighbours are fetched by string, so the compiler
    /// won't notice a renamed key.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["housestar"] = () =>
        [
            Gold(Star(50, 50, 51, 41, 20).Softened(1), 4),
            Gloss(Oval(50, 50, 39), "#C80E24", 12),
            Gold(Star(50, 53, 41, 20, 5).Softened(5), 10),
            Gloss(Lettering.Write("B", 40).Fitted(50, 54, 22, 26), "#C80E24", 3, false),
        ],
        ["housetopaz"] = () => Things.Jewel("#FF8A14", 3).Placed(50, 60, 104),
        ["houseemerald"] = () => Things.Jewel("#14C850", 4).Placed(50, 50, 96),
        ["housesapphire"] = () => Things.Jewel("#1E6CF8", 6).Placed(50, 50, 92),
        ["houseamethyst"] = () => [Gold(Star(50, 53, 50, 38, 5).Softened(4), 5), .. Things.Jewel("#A838F0", 5).Placed(50, 53, 78)],
        ["houseruby"] = () =>
        [
            Gold(TreasurePictures.Heart(), 6),
            .. new[] { Gloss(TreasurePictures.Heart(), "#F0103C", 20) }.Placed(50, 50, 76),
            Gloss(Oval(13, 32, 4).With(Oval(87, 32, 4), Oval(50, 86, 4), Oval(26, 63, 4), Oval(74, 63, 4)), "#FFFFFF", 3),
        ],
        ["housediamond"] = () => [.. PictureBook.Open("gem").Placed(50, 62, 84), .. PictureBook.Open("crown").Placed(50, 19, 46)],
    };
}
