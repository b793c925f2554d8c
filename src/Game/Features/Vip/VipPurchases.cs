namespace Brightwin;

/// <summary>What a purchase means to a VIP: points, and credits on top of the bought ones.</summary>
public static class VipPurchases
{
    /// <summary>His sale reminds him that there is a first time.</summary>
    public static bool IsNonBuyerWithReminderSale => SalesHandler.Instance is { IsNonPurchaseSaleActive: true };

    internal static PackageOffer AddBonus(PurchaseModel purchase, PackageOffer offer) => offer with { Extra = offer.Extra + offer.Credits * VipHandler.ShareOf(purchase) };

    /// <summary>Comes before the price is added to the player's total, which tells a first purchase from the others.</summary>
    public static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!VipHandler.EarnsVip(purchase.PurchaseType)) return;

        VipGifts.Current.AddVipGift(VipPrices.VipGiftingPointsFromPrice(purchase.SalePrice), purchase);
        purchase.VipContribution = VipHandler.PointsOfPurchase(purchase.SalePrice, purchase.PerksOffered);
        VipHandler.AddVipPoints(purchase.VipContribution);
        purchase.VipLevel = VipHandler.GetVIPLevelWith(purchase.PerksOffered);
        // nobody knows any more what was offered
        if (purchase.VipLevelOffered == 0) (purchase.VipLevelOffered, purchase.FirstOffered) = (purchase.VipLevel, purchase.FirstOffered || VipHandler.IsFirstQualifyingPurchase);
        purchase.VipApplied = true;
        PackageOffer.Pay(purchase, AddBonus);
        if (purchase.FirstOffered) purchase.AddInstruction(PurchaseCommands.Track_200_Percent_Sale);
    }
}
