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

    public static int TotalPlayerPoints => App.Player.VipPonts;

    /// <summary>The player's level without a status boost.</summary>
    public static int EarnedLevel => GetVIPLevel(ignoreLTOs: true);

    /// <summary>The highest level that points can reach.</summary>
    public static int GetMaxVIPLevel => LevelStarts(currentVersion).Count;

    public static bool IsStatusBoostLTOActive => IsActive(SaleType.TimedSale13_VipStatusBoost);

    public static bool IsFirstQualifyingPurchase => App.Player.TotalPurchase <= 0;

    /// <summary>His sale reminds him that there is a first time.</summary>
    public static bool IsNonBuyerWithReminderSale => SalesHandler.Instance is { IsNonPurchaseSaleActive: true };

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
    public static int HypothesizeTotalVIPPointsFromPurchase(float salePrice, SaleType saleType = SaleType.normal_sale) =>
        PlayerPointsPlus(PointsFor(salePrice, saleType));

    /// <summary>The points alone.</summary>
    public static int PointsOfPurchase(float salePrice) => PointsFor(salePrice, SaleType.normal_sale);

    public static int GetVIPLevelAfterPurchase(float salePrice, SaleType saleType = SaleType.normal_sale)
    {
        var earned = GetVIPLevel(HypothesizeTotalVIPPointsFromPurchase(salePrice, saleType), ignoreLTOs: true);
        return saleType == SaleType.TimedSale13_VipStatusBoost ? VipTiers.GetNextHighestTierLevel(earned) : GetVIPLevelBoosted(earned);
    }

    /// <summary>The caller saves the player.</summary>
    public static void AddVipPoints(int points)
    {
        var before = EarnedLevel;
        App.Player.VipPonts = PlayerPointsPlus(points);
        ChallengeTracker.Instance.VIPPointsEarned(points);
        if (EarnedLevel > before) ChallengeTracker.Instance.VIPLeveledUp(EarnedLevel);
        MachineStateManager_03.Instance?.OnCheckMachineButtonStates();
    }

    /// <summary>The credits that <see cref="ProcessPurchase"/> would add to a package: at the level that its own points reach.</summary>
    internal static decimal ExtraOn(PurchaseModel package) => Extra(package, GetVIPLevelAfterPurchase(package.SalePrice));

    /// <summary>Comes before the price is added to the player's total, which tells a first purchase from the others.</summary>
    public static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!EarnsVip(purchase.PurchaseType)) return;

        VipGifts.Current.AddVipGift(VipPrices.VipGiftingPointsFromPrice(purchase.SalePrice), purchase);
        purchase.VipContribution = PointsFor(purchase.SalePrice, SaleType.normal_sale);
        AddVipPoints(purchase.VipContribution);
        purchase.VipLevel = GetVIPLevel();
        purchase.VipAddedCredits = Extra(purchase, purchase.VipLevel);
        purchase.VipApplied = true;
        PurchasesHandler.RewardPlayer(Consumable.credits, purchase.VipAddedCredits);
        if (IsFirstQualifyingPurchase) purchase.AddInstruction(PurchaseCommands.Track_200_Percent_Sale);
    }

    public static bool EarnsVip(Consumable kind) =>
        kind is Consumable.credits or Consumable.sale or Consumable.subscription
            or Consumable.special or Consumable.special_ticket_01 or Consumable.special_ticket_02;

    static decimal Extra(PurchaseModel purchase, int level) =>
        purchase.ContainsInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus) ? 0 : GetAdditionalAmountByAmount(purchase.Credits, level: level);

    static int PointsFor(float price, SaleType saleType)
    {
        var level = saleType == SaleType.TimedSale13_VipStatusBoost ? VipTiers.GetNextHighestTierLevel(GetVIPLevel()) : Own;
        var plain = VipPrices.CalculateVIPPointsFromPrice(price);
        var points = plain + (int)MathF.Round(plain * GetVIPPercentBonus(level));
        return saleType == SaleType.TimedSale6_VipFastTrack || IsActive(SaleType.TimedSale6_VipFastTrack) ? 2 * points : points;
    }

    static int PlayerPointsPlus(int points) => (int)Math.Min((long)TotalPlayerPoints + points, int.MaxValue);

    // there is no handler while the game quits
    static bool IsActive(SaleType perk) => TimedSalesHandler.Instance is { } perks && perks.IsTimedSaleActive(perk);
}
