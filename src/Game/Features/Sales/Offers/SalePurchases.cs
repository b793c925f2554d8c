using static Brightwin.TrackerPurchasePoints;

namespace Brightwin;

/// <summary>What the purchase of a perk's offer brings beside its credit pack: the perk, and a share of credits on top.</summary>
public static class SalePurchases
{
    public const int ExtraPercent = 30;

    /// <summary>What the purchase of an offer is reported under.</summary>
    public static bool IsSalePoint(TrackerPurchasePoints point) =>
        TrackingHandler.IsSale(point) || point is Adventure_respin_freespins or Adventure_sale_popup_button or Adventure_OOC_sale_popup or power_play_upsell;

    public static decimal ExtraOn(decimal credits) => Math.Round(credits * ExtraPercent / 100, MidpointRounding.ToEven);

    /// <summary>Comes once, for however many reasons.</summary>
    internal static PackageOffer AddShare(PurchaseModel purchase, PackageOffer offer) =>
        purchase.ShareOffered || BringsShare(purchase) ? offer with { Credits = offer.Credits + ExtraOn(offer.Credits) } : offer;

    /// <summary>Comes before the VIP bonus, which counts the extra credits and may itself be raised by the perk.</summary>
    internal static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        PackageOffer.Pay(purchase, AddShare);
        // one that was ordered earlier has taken its own; there may be a new offer by now
        if (handler.IsAwaited) PackageOffer.TakeShare(handler, purchase);
        if (!BringsPerk(purchase)) return;

        purchase.LTOModifier = purchase.SaleType.ToString();
        if (PurchaseProxy.CurrentPurchasePoint == Renew_Perk) PurchaseProxy.CurrentPurchasePoint = Sale_Lobby;
        if (purchase.SaleType == SaleType.TimedSaleSS_VipLockedMachine)
        {
            UnlockMachine(purchase.ExtraInfo);
            return;
        }
        TimedSalesHandler.Instance.GrantSale(purchase.SaleType, salePrice: purchase.SalePrice);
        // after the receipt: over the results of free spins it would flash up before it
        AwardController.ShowInTime(LimitedTimePerksWindow.Show, isAwaited: false);
    }

    /// <summary>The offer comes back once the player has read that its purchase failed, but for one of a cheaper pack than its own.</summary>
    internal static void HandlePurchaseFailed(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!purchase.ContainsInstruction(PurchaseCommands.Process_Sale) || SalesHandler.Instance.PurchaseIntentSale is not { } sale) return;
        if (sale.IsSeasonalSale || (sale.IsTimedSale && sale.originalPrice <= sale.pricePoint)) purchase.AddInstruction(PurchaseCommands.Show_Sale_After_Store);
    }

    static bool BringsShare(PurchaseModel purchase) => BringsPerk(purchase)
        || purchase.SaleType == SaleType.SeasonalSale_JackpotOffer || purchase.ContainsInstruction(PurchaseCommands.Tournament_Result_Sale);

    static bool BringsPerk(PurchaseModel purchase) => Sale.IsPerkByType(purchase.SaleType) || purchase.SaleType == SaleType.TimedSaleSS_VipLockedMachine;

    static void UnlockMachine(string machine)
    {
        var unlocked = App.Player.Properties.vip_unlocked_machines;
        if (!unlocked.Contains(machine)) unlocked.Add(machine);
        MachineLoader.Instance.LoadMachineBundle(machine);
        MachineStateManager_03.Instance?.OnCheckMachineButtonStates();
    }
}
