namespace Brightwin;

public sealed partial class StoreController
{
    public static void ShowBuyWindow(Consumable tab = Consumable.credits) => StoreViewUI.GetInstance().OpenStore(tab);

    /// <summary>Brings the packages in line with the player, if the store has been loaded.</summary>
    public static void UpdateStore() => StoreViewUI.Instance?.RefreshTabs();

    internal static void PrepareReceipt(PurchasesHandler handler, PurchaseModel purchase) => StoreViewUI.GetInstance().UpdateUIPrePurchase();

    internal static void RefreshPackages(PurchasesHandler handler, PurchaseModel purchase) => UpdateStore();

    internal static void DisplayReceipts(PurchasesHandler handler, PurchaseModel purchase) => AwardController.ShowAfterStart(() => ShowReceipts(purchase));

    internal static void ShowFailure(PurchasesHandler handler, PurchaseModel purchase) => StoreViewUI.GetInstance().ShowPurchaseFailed();

    internal static void ShowPending(PurchasesHandler handler, PurchaseModel purchase) =>
        StoreViewUI.GetInstance().ShowNotification("purchase_pending", PromptType.OK, messageIsLocalizationKey: true);

    internal static void CloseStore(PurchasesHandler handler, PurchaseModel purchase) => StoreViewUI.Instance?.CloseStore();

    static void ShowReceipts(PurchaseModel purchase)
    {
        var store = StoreViewUI.GetInstance();
        var broughtMore = purchase.ClubsApplied || purchase.VipApplied || purchase.RebuyBonus > 0;
        if (broughtMore && purchase.EasyAmountsValidCount < 2) store.ShowConsolidatedReceipts(purchase);
        else store.ShowReceipts(purchase);

        if (purchase.ContainsInstruction(PurchaseCommands.Show_Remove_Ads_Message))
            store.ShowNotification("remove_ads_thank_you", PromptType.OK, messageIsLocalizationKey: true);
        if (purchase.ScratchCardAmount > 0) store.ShowScratchCard();
        // the balance counts up when the receipt is collected
        CoinsEffects.Instance.StatView.ForceValue(purchase.PrePurchaseUserInfo.total_credits);
    }
}
