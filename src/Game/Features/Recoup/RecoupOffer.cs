namespace Brightwin;

/// <summary>What it costs to buy back the losses of a visit to a machine: alone, or with a credit pack on top.</summary>
public static class RecoupOffer
{
    const float COMPARE_PRIZE_BASE = 1.99f, COMPARE_PRIZE_BASE_HIGH = 199.99f;

    const string Good = "recoup";

    /// <summary>A purchase's "ExtraInfo", for its report.</summary>
    const string BonusDeclined = "recoup_bonus_declined", BonusTaken = "recoup_bonus_taken";

    public static decimal Losses => SlotsEngine.Instance.totalMachineSessionLosses - SlotsEngine.Instance.totalMachineSessionLossesBeforeRecoup;

    public static bool IsOrdered => App.Purchases.IsOrdered(Good);

    public static bool IsWorthOffering(decimal losses) =>
        losses > WithVipShare(PackAt(COMPARE_PRIZE_BASE)) && losses < 2 * WithVipShare(PackAt(COMPARE_PRIZE_BASE_HIGH));

    /// <summary>Each purchase carries its own amount. There is a second one for a player who has paid more before than the first costs.</summary>
    public static (PurchaseModel Plain, PurchaseModel? Bonus) Of(decimal losses)
    {
        var packages = PackagesManager.GetRecoupYourLossesPackages();
        var plain = Priced(packages.FindLast(package => losses > NominalCredits(package)) ?? packages[0], losses);
        var afforded = Math.Min(App.Player.LastPurchasePrice, packages.Max(package => package.Price));
        if (plain.SalePrice >= afforded) return (plain, null);

        var pack = PackAt(afforded);
        if (packages.Find(package => package.Price == pack.SalePrice) is not { } samePrice) return (plain, null);
        var bonus = Priced(samePrice, losses + WithVipShare(pack, VipHandler.GetVIPLevelAfterPurchase(pack.SalePrice)));
        (plain.ExtraInfo, bonus.ExtraInfo) = (BonusDeclined, BonusTaken);
        return (plain, bonus);
    }

    /// <summary>The least losses that a package is asked for.</summary>
    public static decimal NominalCredits(Package package) =>
        Math.Round(CreditPacks.First * (decimal)((1 + VipHandler.GetPurchasePercentWithoutFirst()) * package.Quantity));

    /// <summary>Whoever has more only because he has bought it may still have lost.</summary>
    internal static void CountPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (SlotsEngine.Exists) SlotsEngine.Instance.broughtCredits += App.Player.credits - purchase.PrePurchaseUserInfo.total_credits;
    }

    internal static void AddRecoup(PurchaseModel purchase, Dictionary<string, object?> facts)
    {
        if (!purchase.ContainsInstruction(PurchaseCommands.Recoup_Purchased)) return;
        facts["Recoup Bonus Offered"] = StoredText.Of(purchase.ExtraInfo is BonusDeclined or BonusTaken);
        facts["Recoup Bonus Taken"] = StoredText.Of(purchase.ExtraInfo == BonusTaken);
    }

    static PurchaseModel PackAt(float price) => StoreController.GetPackageList_NearestToPrice(Consumable.credits, price, 1, nearestHigher: true)[0];

    static decimal WithVipShare(PurchaseModel pack, int level = VipHandler.Own) =>
        pack.Credits + VipHandler.GetAdditionalAmountByAmount(pack.Credits, considerFirstPurchase: false, level);

    static PurchaseModel Priced(Package package, decimal credits)
    {
        var purchase = new PurchaseModel(package) { Good = Good, TrackerPurchasePoint = TrackerPurchasePoints.Recoup_Your_Losses };
        purchase.AddReward(PackagesManager.CREDITS, credits);
        return purchase;
    }
}

/// <summary>Grants the credits of a recoup offer; losses then count from nothing again.</summary>
public sealed class RecoupYourLossesPurchaseHandler : SpecialPurchaseHandler
{
    public override string PackageId => "slots_recoup1";

    public override bool CanHandlePurchase(string internalId) =>
        PackagesManager.GetRecoupYourLossesPackages().Exists(package => package.Id == internalId);

    public override void HandlePurchase(PurchaseModel purchase)
    {
        // the record of what was offered may have been lost
        if (purchase.Credits <= 0) purchase.AddReward(PackagesManager.CREDITS, RecoupOffer.NominalCredits(PackagesManager.GetPackageById(purchase.InternalId)!));
        purchase.AddInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus);
        purchase.AddInstruction(PurchaseCommands.Recoup_Purchased);
        Wallet.Pay(purchase.Credits, CreditSource.Untracked("Recoup"), showIn: Wallet.ShownByCaller);
        SlotsEngine.Instance.totalMachineSessionLossesBeforeRecoup = SlotsEngine.Instance.totalMachineSessionLosses;
    }
}
