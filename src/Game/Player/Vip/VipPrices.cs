namespace Brightwin;

/// <summary>The VIP points that a price earns, for the buyer and for each of his friends. A price above the last bracket takes that one.</summary>
public static class VipPrices
{
    const float Block = 999.99f;

    static readonly IReadOnlyList<(float UpTo, int Points)> earned =
    [
        (0.99f, 90), (1.99f, 180), (2.99f, 272), (3.99f, 363), (4.99f, 455), (5.99f, 546), (6.99f, 638), (7.99f, 730),
        (8.99f, 822), (9.99f, 915), (14.99f, 1376), (19.99f, 1840), (24.99f, 2301), (29.99f, 2762), (34.99f, 3224),
        (39.99f, 3685), (49.99f, 4610), (59.99f, 5533), (69.99f, 6456), (74.99f, 6918), (79.99f, 7379), (89.99f, 8301),
        (99.99f, 9225), (119.99f, 11075), (149.99f, 13850), (199.99f, 18500),
    ];

    static readonly IReadOnlyList<(float UpTo, int Points)> gifted =
    [
        (1.99f, 1), (4.99f, 2), (6.99f, 3), (8.99f, 4), (9.99f, 5), (14.99f, 7), (24.99f, 9), (29.99f, 12), (34.99f, 13),
        (39.99f, 15), (49.99f, 18), (59.99f, 21), (69.99f, 25), (74.99f, 28), (79.99f, 30), (89.99f, 32), (99.99f, 35),
        (119.99f, 36), (149.99f, 37), (199.99f, 41), (299.99f, 43), (499.99f, 47), (999.99f, 53),
    ];

    public static int CalculateVIPPointsFromPrice(float price) => Bracket(earned, price);

    public static int VipGiftingPointsFromPrice(float price) => Bracket(gifted, price);

    /// <summary>The points for a sum of purchases whose single prices aren't known.</summary>
    public static int CalculateTotalVipPointsFromPrice(float totalPurchase)
    {
        if (totalPurchase <= Block) return CalculateVIPPointsFromPrice(totalPurchase);
        var blocks = Math.Floor(totalPurchase / Block);
        var points = blocks * CalculateVIPPointsFromPrice(Block) + CalculateVIPPointsFromPrice(totalPurchase % Block);
        return (int)Math.Min(points, int.MaxValue);
    }

    static int Bracket(IReadOnlyList<(float UpTo, int Points)> brackets, float price) =>
        brackets.FirstOrDefault(bracket => price <= bracket.UpTo, brackets[^1]).Points;
}
