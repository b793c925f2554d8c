/*
 * Describes the pictures of prizes, currencies, locks, badges and tickets. Most are arrays of Form
 * on a grid of 100 by 100, listed from back to front, which SkinSprite.Picture centres and scales:
 * at size 144 the grid becomes about 123 wide, and the rest is room for the contour. The arrays
 * are built only when a sprite is painted. Stack and Pile work differently, setting single coins
 * in sprite pixels.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Coins, gems, medals, locks, drinks: small pictures of things to win, own or miss.</summary>
static class SkinPrizes
{
    /// <summary>
    /// The tier goes in lower case into the sprite's name, as in medal_mini, and in capitals onto
    /// the medal.
    /// </summary>
    static readonly (string Tier, string Colour)[] tiers = [("mini", "#18B04A"), ("minor", "#1E7AF0"), ("major", "#9A3AF0"), ("grand", "#E01A38")];

    /// <summary>
    /// Order matters: SkinSheet.Of adds up the pixels and starts a new sheet when the total passes
    /// a multiple of 32768. Gift brings it to 20736 and coin to 41472, so they part, while
    /// chest_open at 72448 and star at 93184 share a sheet. Where a picture is given as a string,
    /// it names a page of PictureBook, and the strings after it are aliases. An alias must not
    /// repeat another name on its sheet, as SkinSheet.Paint adds it to a dictionary that throws on
    /// duplicates.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        // neighbours share a sheet, and these are in the lobby
        SkinSprite.Picture("gift", 144, "gift"),
        SkinSprite.Picture("coin", 144, "coin", "sprite_face_credits_gold", "sprite_face_credits_goldChips", "icon-coin-clip", "icon_GoldChipShadow"),
        SkinSprite.Picture("chest_open", 176, "chest", "chest"),
        SkinSprite.Picture("star", 144, "star", "icon_xpStar", "icon-starpartial", "wedge_major"),
        SkinSprite.Picture("star_pink", 144, () => TreasurePictures.PrizeStar("#FF4AA8"), "icon_xpStar_Pink", "icon_starpartial_pink", "wedge_mega"),
        SkinSprite.Picture("lock", 120, () => Lock("M28 50 L28 32 C28 2 72 2 72 32 L72 50")),
        SkinSprite.Picture("lock_vip", 120, () => [.. Lock("M28 50 L28 32 C28 2 72 2 72 32 L72 50", "#8A2AE8")[..3], Silver(Lettering.Write("VIP", 40).Fitted(50, 69, 50, 22), 2)]),
        SkinSprite.Picture("heart_empty", 96, () => [Silver(TreasurePictures.Heart().Without(TreasurePictures.Heart().Changed(SKMatrix.CreateScale(0.72f, 0.72f, 50, 46))), 5)]),
        .. new[] { "gem", "ruby", "emerald", "amethyst", "crown", "cash", "bell", "seven", "cherry", "chest_closed", "silvercoin", "bluechip" }.Select(name => SkinSprite.Picture(name, 144, name)),
        SkinSprite.Picture("treasure_closed", 480, "chest_closed"),
        SkinSprite.Picture("treasure_open", 480, "chest"),
        SkinSprite.Picture("chip", 144, "chip", "sprite_face_credits_chips"),
        SkinSprite.Picture("cash_face", 144, "cash", "sprite_face_credits_cash"),
        SkinSprite.Picture("gift_vip", 144, "gift", "icon_VIPGift_small", "icon-secretgift-clip"),
        SkinSprite.Picture("level_star", 360, "star"),
        SkinSprite.Picture("star_blue", 144, () => TreasurePictures.PrizeStar("#1E9AFF"), "icon_xpStar_blue", "icon_starpartial_blue", "wedge_minor"),
        SkinSprite.Picture("star_green", 144, () => TreasurePictures.PrizeStar("#2FD04A"), "icon_xpStar_green", "icon_starpartial_green", "wedge_mini"),
        SkinSprite.Picture("star_empty", 144, () => [Matte(Star(50, 54, 49, 24, 5).Softened(7), "#8A70B8", 10), Matte(Star(50, 54, 36, 17.5f, 5).Softened(5), "#2E1A58", 4, false)]),
        SkinCoins.Lying("stackable", 1),
        new("coin_stack", 160, 176, canvas => Stack(canvas, 80, 134, 9)),
        new("coin_pile", 280, 190, Pile),
        SkinSprite.Picture("heart_full", 96, "heart"),
        SkinSprite.Picture("check", 96, Check),
        SkinSprite.Picture("cross", 96, () => [Gloss(Tube("M20 20 L80 80", 22).With(Tube("M80 20 L20 80", 22)), "#F02238", 9)]),
        SkinSprite.Picture("lock_open", 120, () => Lock("M28 50 L28 28 C28 0 72 0 72 26 L72 30")),
        SkinSprite.Picture("vip_badge", 144, VipBadge, "icon_VIP", "icon-vip-clip", "icon-vip_tiny"),
        SkinSprite.Picture("vip_boost", 144, () => [.. VipBadge(), Gloss(Path("M78 46 L102 72 L88 72 L88 98 L68 98 L68 72 L54 72Z"), "#2FD04A", 5)], "icon-vipstatusboost_small", "icon-statusboost-clip"),
        SkinSprite.Picture("perk", 144, () => PictureBook.Medal(IconShapes.Of("bolt", 50, 50, 48), "#7A30D8"), "btn_perks_small", "icon-perk-clip"),
        .. tiers.Select(tier => SkinSprite.Picture("medal_" + tier.Tier, 176, () => Medal(tier.Tier, tier.Colour))),
        SkinSprite.Picture("league_icon", 256, () => [.. PictureBook.Open("shield")[..2], Gold(IconShapes.Of("trophy", 50, 48, 50), 4)]),
        SkinSprite.Picture("league_event", 120, () => PictureBook.Medal(IconShapes.Of("trophy", 50, 50, 46), "#1E7AF0")),
        SkinSprite.Picture("adventure_flag", 128, () =>
        [
            Gold(Box(14, 0, 8, 100, 3), 3),
            Gloss(Path("M22 8 C44 -2 58 18 96 8 L84 34 L96 62 C58 70 44 50 22 60Z"), "#F02A40", 8),
            Gold(Star(54, 35, 17, 8, 5).Softened(2), 4),
        ]),
        SkinSprite.Picture("ticket", 128, () => Ticket("#FFB81A")),
        SkinSprite.Picture("ticket_blue", 128, () => Ticket("#1E9AFF")),
        .. Enumerable.Range(0, 6).Select(i => SkinSprite.Picture("drink" + i, 144, () => SkinDrinks.Drink(i))),
        SkinSprite.Picture("drink_cover", 192, SkinDrinks.Cover),
    ];

    /// <summary>
    /// The two strokes meet at 40, 78 and are joined into one shape, so the tick is shaded as a
    /// whole.
    /// </summary>
    public static Form[] Check() => [Gloss(Tube("M14 52 L40 78", 21).With(Tube("M40 78 L88 22", 21)), "#2FD04A", 9)];

    /// <summary>
    /// The shackle comes first so that the body, which begins at 42, hides its lower ends. In
    /// lock_open the right leg stops at 30 and leaves a gap. The keyhole has to stay last and
    /// fourth, because lock_vip takes the first three forms and puts its lettering in the keyhole's
    /// place.
    /// </summary>
    static Form[] Lock(string shackle, string colour = "#F8B010") =>
    [
        Silver(Tube(shackle, 13), 5),
        Gold(Box(12, 42, 76, 54, 13), 6),
        Gloss(Box(18, 48, 64, 42, 8), colour, 8, false),
        Flat(Oval(50, 64, 7).With(Polygon((47, 66), (53, 66), (56, 82), (44, 82))), "#2A1002"),
    ];

    static Form[] VipBadge() =>
    [
        Gold(Star(50, 52, 50, 41, 12, 0).Softened(4), 6),
        Gloss(Oval(50, 52, 37), "#8A2AE8", 10),
        Gold(Path("M30 32 L28 12 L40 22 L50 6 L60 22 L72 12 L70 32Z"), 4),
        new(Lettering.Write("VIP", 40).Fitted(50, 55, 52, 24), Finish.Metal, Ramp.Three("#FFFFFF", "#FFF3C0", "#E8A83A"), 3),
    ];

    static Form[] Medal(string tier, string colour) =>
    [
        Gloss(Path("M22 54 L8 96 L27 89 L40 100 L50 70Z").Mirrored(), colour, 5),
        Gold(Star(50, 44, 46, 41, 16, 0).Softened(3), 5),
        Gloss(Oval(50, 44, 34), colour, 10),
        new(Lettering.Write(tier.ToUpperInvariant(), 30).Fitted(50, 44, 60, 19), Finish.Metal, Ramp.Three("#FFFFFF", "#FFF3C0", "#E8A83A"), 2),
    ];

    static Form[] Ticket(string colour)
    {
        var paper = Box(2, 24, 96, 54, 6).Without(Oval(2, 51, 9).With(Oval(98, 51, 9)));
        // The parts are laid out upright and tilted together at the end, 14 degrees anticlockwise,
        // so their coordinates stay easy to change.
        return new[]
        {
            Gloss(paper, colour, 5),
            Matte(Box(17, 32, 66, 38, 4).Without(Box(19.5f, 34.5f, 61, 33, 3)), "#8A4A08", 1, false),
            Gloss(Star(50, 52, 15, 7, 5).Softened(1.5f), "#FFFFFF", 4),
        }.Select(body => body with { Shape = body.Shape.Turned(-14) }).ToArray();
    }

    static void Stack(SKCanvas canvas, float x, float foot, int coins)
    {
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.5f), 5)) canvas.DrawOval(x + 3, foot + 10, 62, 17, shadow);
        for (var i = 0; i < coins; i++)
        {
            // The offset comes from the coin's index and not from chance, so each painting gives
            // the same stack: 0, then about 2.2, then about -3.
            var wobble = MathF.Sin(i * 2.3f) * 3;
            SkinCoins.Coin(canvas, x + wobble, foot - i * 13);
        }
    }

    static void Pile(SKCanvas canvas)
    {
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.5f), 6)) canvas.DrawOval(142, 168, 128, 15, shadow);
        // The rows run from the back to the front, with 1, 2, 3, 4 and 4 coins, so that nearer
        // coins cover those behind them. New coins belong in the row that fits their height.
        foreach (var (x, y) in new[] { (138f, 52f), (102f, 74f), (172f, 76f), (78f, 102f), (136f, 98f), (194f, 104f), (64f, 126f), (110f, 122f), (160f, 124f), (206f, 128f), (70f, 146f), (120f, 148f), (170f, 148f), (212f, 146f) })
            SkinCoins.Coin(canvas, x, y);
    }
}
