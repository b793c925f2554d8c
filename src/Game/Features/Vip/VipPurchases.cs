namespace Brightwin;

/// <summary>What a purchase means to a VIP: points, and credits on top of the bought ones.</summary>
public static class VipPurchases
{
    /// <summary>His sale reminds him that there is a first time.</summary>
    public static bool IsNonBuyerWithReminderSale => SalesHandler.Instance is { IsNonPurchaseSaleActive: true };

    /// <summary>The credits that <see cref="ProcessPurchase"/> would add to a package: at the level that its own points reach.</summary>
    internal static decimal ExtraOn(PurchaseModel package) => VipHandler.Extra(package, VipHandler.GetVIPLevelAfterPurchase(package.SalePrice));

    /// <summary>Comes before the price is added to the player's total, which tells a first purchase from the others.</summary>
    public static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!VipHandler.EarnsVip(purchase.PurchaseType)) return;

        VipGifts.Current.AddVipGift(VipPrices.VipGiftingPointsFromPrice(purchase.SalePrice), purchase);
        purchase.VipContribution = VipHandler.PointsOfPurchase(purchase.SalePrice, purchase.PerksOffered);
        VipHandler.AddVipPoints(purchase.VipContribution);
        purchase.VipLevel = VipHandler.GetVIPLevelWith(purchase.PerksOffered);
        purchase.VipAddedCredits = VipHandler.Extra(purchase, purchase.VipLevel);
        purchase.VipApplied = true;
        Wallet.Pay(purchase.VipAddedCredits, PurchasesHandler.Source, showIn: Wallet.ShownByCaller);
        if (purchase.FirstOffered || VipHandler.IsFirstQualifyingPurchase) purchase.AddInstruction(PurchaseCommands.Track_200_Percent_Sale);
    }
}
