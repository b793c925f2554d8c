/*
 * Lists a seal, its bucket and three small boards that differ only in which reels are wild. Board
 * paints the plain cells first and then covers the wild reels with gold.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The mint's seals, their bucket, and small boards with wild reels.</summary>
[OfMachines]
static class SkinMint
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("mint_seal", 110, "foilseal"),
        SkinSprite.Picture("mint_bucket", 180, "mintbucket"),
        SkinSprite.Picture("mint_wilds_1", 360, () => Board(2)),
        SkinSprite.Picture("mint_wilds_2", 360, () => Board(1, 3)),
        SkinSprite.Picture("mint_wilds_3", 360, () => Board(1, 2, 3)),
    ];

    /// <summary>
    /// Reels count from 0 on the left to 4. Cells run down a reel before going to the next: cell 6
    /// is reel 1, row 2, at (22.3, 50.3). The four letters of WILD suit the four rows.
    /// </summary>
    static Form[] Board(params int[] wildReels) =>
    [
        Silver(Box(0, 16, 100, 68, 4), 2),
        .. Enumerable.Range(0, 20).Select(cell => Gloss(Box(3.5f + cell / 4 * 18.8f, 19.5f + cell % 4 * 15.4f, 17.8f, 14.6f, 2), "#14664A", 2, false)),
        .. wildReels.SelectMany(reel => (Form[])
        [
            Gold(Box(3 + reel * 18.8f, 18, 18.8f, 64, 2), 2),
            .. "WILD".Select((letter, row) => Flat(Lettering.Write(letter.ToString(), 40, LetterStyle.Slab).Fitted(12.4f + reel * 18.8f, 28 + row * 14.6f, 14, 11), "#A8102A")),
        ]),
    ];
}
