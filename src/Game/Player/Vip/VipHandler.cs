using static Brightwin.VipEconomy;

namespace Brightwin;

/// <summary>
/// The player's VIP level and its benefits. The level is never stored: it follows from the points, and a status boost lifts it
/// to the next tier. Benefits and locks go by the lifted level, bars and progress by the earned one.
/// </summary>
public static class VipHandler
{
    /// <summary>In place of points or of a level: the player's own.</summary>
    public const int Own = -1;

    const float FirstPurchaseShare = 2, Percent = 100;

    /// <summary>Told how many, and the earned level before.</summary>
    internal static readonly StepTable<int, int> pointsAdded = new("VIP points are added");

    public static int TotalPlayerPoints => App.Player.VipPonts;

    /// <summary>The player's level without a status boost.</summary>
    public static int EarnedLevel => GetVIPLevel(ignoreLTOs: true);

    /// <summary>The highest level that points can reach.</summary>
    public static int GetMaxVIPLevel => LevelStarts(currentVersion).Count;

    public static bool IsStatusBoostLTOActive => Perks.IsOn(SaleType.TimedSale13_VipStatusBoost);

    /// <summary>One that is ordered and still to be paid has the bonus already.</summary>
    public static bool IsFirstQualifyingPurchase =>
        App.Player.TotalPurchase <= 0 && !App.Purchases.Awaited.Exists(static one => one is { IsOrdered: true, FirstOffered: true });

    /// <summary>All that decides what a purchase would bring a VIP. Whoever shows that writes it anew when this changes.</summary>
    public static object Standing => (TotalPlayerPoints, IsStatusBoostLTOActive, IsFirstQualifyingPurchase, Perks.IsOn(SaleType.TimedSale6_VipFastTrack));

    public static int GetVIPLevel(int fromPoints = Own, bool ignoreLTOs = false)
    {
        var level = VipProgress.Of(fromPoints == Own ? TotalPlayerPoints : fromPoints).Level;
        return ignoreLTOs ? level : GetVIPLevelBoosted(level);
    }

    public static int GetVIPLevelBoosted(int level) => IsStatusBoostLTOActive ? VipTiers.GetNextHighestTierLevel(level) : level;

    /// <summary>What a level grants; the player's own is the lifted one.</summary>
    public static VipLevel BenefitsOf(int level = Own) => Levels[Math.Max(level == Own ? GetVIPLevel() : level, 1) - 1];

    /// <summary>The share of a package's credits that comes on top of them; 0.1 is a tenth.</summary>
    public static float GetPurchasePercentByLevel(int level = Own) => IsFirstQualifyingPurchase ? FirstPurchaseShare : GetPurchasePercentWithoutFirst(level);

    public static float GetPurchasePercentWithoutFirst(int level = Own) => BenefitsOf(level).purchase_pct / Percent;

    public static float GetVIPPercentBonus(int level = Own) => BenefitsOf(level).vip_pct / Percent;

    public static float GetLoginBonusPercentByLevel(int level = Own) => BenefitsOf(level).login_pct / Percent;

    public static decimal GetAdditionalAmountByAmount(decimal amount, bool considerFirstPurchase = true, int level = Own) =>
        amount * (decimal)(considerFirstPurchase ? GetPurchasePercentByLevel(level) : GetPurchasePercentWithoutFirst(level));

    /// <summary>The player's points after a purchase at this price, which may itself bring the boost or the fast track.</summary>
    public static int HypothesizeTotalVIPPointsFromPurchase(float salePrice, params IReadOnlyList<SaleType> perks) =>
        PlayerPointsPlus(PointsOfPurchase(salePrice, perks));

    /// <summary>The points alone.</summary>
    /// <param name="perks">What comes with the purchase, or ran when it was offered.</param>
    public static int PointsOfPurchase(float salePrice, IReadOnlyList<SaleType>? perks = null)
    {
        var plain = VipPrices.CalculateVIPPointsFromPrice(salePrice);
        var points = plain + (int)MathF.Round(plain * GetVIPPercentBonus(GetVIPLevelWith(perks ?? [])));
        return perks?.Contains(SaleType.TimedSale6_VipFastTrack) == true || Perks.IsOn(SaleType.TimedSale6_VipFastTrack) ? 2 * points : points;
    }

    /// <summary>The player's level if these perks run, too.</summary>
    public static int GetVIPLevelWith(IReadOnlyList<SaleType> perks) =>
        perks.Contains(SaleType.TimedSale13_VipStatusBoost) ? VipTiers.GetNextHighestTierLevel(EarnedLevel) : GetVIPLevel();

    public static int GetVIPLevelAfterPurchase(float salePrice, params IReadOnlyList<SaleType> perks)
    {
        var earned = GetVIPLevel(HypothesizeTotalVIPPointsFromPurchase(salePrice, perks), ignoreLTOs: true);
        return perks.Contains(SaleType.TimedSale13_VipStatusBoost) ? VipTiers.GetNextHighestTierLevel(earned) : GetVIPLevelBoosted(earned);
    }

    /// <summary>The caller saves the player.</summary>
    public static void AddVipPoints(int points)
    {
        var before = EarnedLevel;
        App.Player.VipPonts = PlayerPointsPlus(points);
        pointsAdded.Run(points, before);
    }

    public static bool EarnsVip(Consumable kind) =>
        kind is Consumable.credits or Consumable.sale or Consumable.subscription
            or Consumable.special or Consumable.special_ticket_01 or Consumable.special_ticket_02;

    /// <summary>The share of its credits that was offered on top.</summary>
    internal static decimal ShareOf(PurchaseModel purchase) =>
        purchase.ContainsInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus) ? 0
        : (decimal)(purchase.FirstOffered ? FirstPurchaseShare : GetPurchasePercentWithoutFirst(purchase.VipLevelOffered));

    static int PlayerPointsPlus(int points) => (int)Math.Min((long)TotalPlayerPoints + points, int.MaxValue);
}
