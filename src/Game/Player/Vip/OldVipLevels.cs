namespace Brightwin;

/// <summary>A level of the scheme before there were VIP points: it went by what the player had spent.</summary>
public sealed record OldVipLevel(int dollars_required, int bonus, int club_points);

/// <summary>Tells the level that a sum of purchases had then.</summary>
public static class OldVipLevels
{
    const string FreeItemKey = "player_got_free_item";
    const float PriceOfFreeItem = 1.99f;

    static readonly IReadOnlyList<OldVipLevel> oldVIPBonuses =
    [
        new(15, 20, 10), new(40, 30, 15), new(65, 40, 20), new(100, 50, 25), new(135, 55, 35), new(185, 60, 45),
        new(250, 65, 55), new(325, 70, 65), new(400, 80, 75), new(500, 90, 100), new(600, 100, 125), new(700, 110, 150),
        new(800, 120, 175), new(900, 130, 200), new(1000, 140, 225), new(1250, 160, 275), new(1500, 180, 325),
        new(1750, 200, 375), new(2000, 220, 425), new(2500, 250, 500), new(3000, 300, 575), new(3500, 350, 650),
        new(4000, 400, 725), new(4500, 450, 800), new(5500, 500, 1000),
    ];

    public static IReadOnlyList<OldVipLevel> GetOldVipValues() => oldVIPBonuses;

    /// <summary>0 below the first. An item that was given away counts as bought.</summary>
    public static int GetVIPLevelOld(float playerTotalPurchased)
    {
        var spent = MathF.Ceiling(playerTotalPurchased + (Prefs.GetInt(FreeItemKey) >= 1 ? PriceOfFreeItem : 0));
        return oldVIPBonuses.Count(level => level.dollars_required <= spent);
    }
}
