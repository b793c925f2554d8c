namespace Brightwin;

/// <summary>What a package gives this player. Every window that sells one shows these numbers, and the purchase pays them by the same sum.</summary>
/// <param name="Credits">The package's own, and what an offer puts on top of them.</param>
/// <param name="Extra">What his VIP level adds.</param>
public readonly record struct PackageOffer(decimal Credits, decimal Extra)
{
    /// <summary>What features add, each to what those before it have left.</summary>
    internal static readonly LineTable<Func<PurchaseModel, PackageOffer, PackageOffer>> extras = new("credits on top of a package");

    static readonly PerGame<float> sharedPrice = new(0);

    /// <summary>The price at which a window showed that share last: it may stand there for a moment longer than the offer, and is paid then.</summary>
    static readonly PerGame<float> shownPrice = new(0);

    /// <summary>After a lost tournament the next pack that is ordered at this price comes with the share of offers, whichever window sells it; 0 = none does.</summary>
    public static ref float SharedPrice => ref sharedPrice.Value;

    /// <summary>All that decides what packages give. Whoever shows that writes it anew when this changes.</summary>
    public static object Standing => (VipHandler.Standing, SharedPrice);

    public decimal Total => Credits + Extra;

    public decimal Percent => Credits == 0 ? 0 : 100 * Extra / Credits;

    /// <summary>What its purchase would give if it began now.</summary>
    /// <param name="isNext">False for one that comes after the player's next purchase, and so can't be his first.</param>
    public static PackageOffer Of(PurchaseModel package, bool isNext = true)
    {
        // the package itself may be ordered already, with what was noted then
        var purchase = package.Copy();
        Note(purchase, []);
        purchase.FirstOffered &= isNext;
        if (purchase.ShareOffered) shownPrice.Value = purchase.SalePrice;
        else if (shownPrice.Value == purchase.SalePrice) shownPrice.Value = 0;
        return extras.Lines.Aggregate(new PackageOffer(purchase.Credits, 0), (offer, add) => add(purchase, offer));
    }

    /// <summary>Notes the same for a purchase that begins. What has ended since its window was last written still counts.</summary>
    internal static void NoteOrder(PurchaseModel purchase)
    {
        Note(purchase, Perks.OfPurchases());
        purchase.ShareOffered |= HasShare(purchase, shownPrice.Value);
    }

    /// <summary>An order takes the share with it, however late it is paid. One that has failed, or that the player has cancelled, leaves it to the next.</summary>
    internal static void TakeShare(PurchasesHandler handler, PurchaseModel order)
    {
        if (!order.ShareOffered || !(order.IsGranted || App.Purchases.Awaited.Contains(order))) return;
        if (SharedPrice == order.SalePrice) SharedPrice = 0;
        if (shownPrice.Value == order.SalePrice) shownPrice.Value = 0;
    }

    /// <summary>Writes into a purchase what decides its credits, so that they are paid as shown however late the money comes.</summary>
    /// <param name="perks">Those that the player may still count on, though they have just ended.</param>
    static void Note(PurchaseModel purchase, List<SaleType> perks)
    {
        purchase.PerksOffered = perks;
        purchase.FirstOffered = VipHandler.IsFirstQualifyingPurchase;
        purchase.VipLevelOffered = VipHandler.GetVIPLevelAfterPurchase(purchase.SalePrice, [purchase.SaleType, .. perks]);
        purchase.ShareOffered = HasShare(purchase, SharedPrice);
    }

    static bool HasShare(PurchaseModel purchase, float price) =>
        price > 0 && purchase.SalePrice == price && PurchasesHandler.DeterminePackageType(purchase.InternalId) == Consumable.credits;

    /// <summary>Pays what one of the extras adds to a purchase.</summary>
    internal static void Pay(PurchaseModel purchase, Func<PurchaseModel, PackageOffer, PackageOffer> add)
    {
        var before = new PackageOffer(purchase.Credits, purchase.VipAddedCredits);
        var after = add(purchase, before);
        if (after == before) return;
        purchase.AddReward(PackagesManager.CREDITS, after.Credits - before.Credits);
        purchase.VipAddedCredits = after.Extra;
        Wallet.Pay(after.Total - before.Total, PurchasesHandler.Source, showIn: Wallet.ShownByCaller);
    }
}
