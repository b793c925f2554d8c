namespace Brightwin;

public sealed partial class StoreController
{
    /// <summary>The message that the credits are used up shows, and the packages come after it.</summary>
    public bool ShowBuyWindowAfterOOC { get; set; }

    /// <param name="specialMode">What else the store opens with, see <see cref="StoreViewUI"/>.</param>
    public static void ShowBuyWindow(Consumable tab = Consumable.credits, string specialMode = "") => StoreViewUI.GetInstance().OpenStore(tab, specialMode);

    /// <summary>Tells in the store that the credits are used up, and then offers its packages.</summary>
    public static void ShowOutOfCreditsMessage()
    {
        Instance.ShowBuyWindowAfterOOC = true;
        StoreViewUI.GetInstance().ShowOutOfCredits();
    }

    /// <summary>False when no such message has gone before.</summary>
    public bool ResumeAfterOutOfCredits()
    {
        if (!ShowBuyWindowAfterOOC) return false;
        ShowBuyWindowAfterOOC = false;
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Adventure_OOC_store_popup;
        ShowBuyWindow();
        return true;
    }

    /// <summary>Lets the balance slide in, over an object or where it usually is.</summary>
    public static void ShowCoinEffectsBank(SceneObject? position = null) => CoinsEffects.Instance.ShowBank(position);

    /// <summary>Whether a purchase can begin. Without a connection the store closes, and comes back after the window that says so.</summary>
    public static bool EnsureConnection()
    {
        var isConnected = Network.IsReachable && App.ApiRequester is { Reachable: true };
        StoreViewUI.Instance?.MarkNoConnection(!isConnected);
        if (isConnected) return true;
        StoreViewUI.Instance?.CloseStore();
        NoConnectionPopup.ShowPopup(nameof(StoreViewUI), Localization.Localize("no_internet"), ShowStoreCallback);
        return false;
    }

    /// <summary>Brings the packages in line with the player, if the store has been loaded. What he has chosen stays.</summary>
    public static void UpdateStore() => StoreViewUI.Instance?.RefreshTabs(keepsSelection: true);

    internal static void RefreshPackages(PurchasesHandler handler, PurchaseModel purchase) => UpdateStore();

    /// <summary>Credits that the player has just been given: a receipt tells of them at once if he awaits them, else in its turn.</summary>
    internal static void TellOfAward(decimal credits, bool isAwaited)
    {
        UnseenPurchases.Current.Add(credits, isPaid: false);
        Tell(credits, () => StoreViewUI.GetInstance().ShowReceipts([new(Consumable.credits, credits, AwardController.PictureScale, ReceiptType.AWARD)]), isAwaited);
    }

    internal static void DisplayReceipts(PurchasesHandler handler, PurchaseModel purchase)
    {
        // a membership is confirmed by the server, and the player may have paid for spins since
        var gain = Math.Max(0, App.Player.credits - purchase.PrePurchaseUserInfo.total_credits);
        UnseenPurchases.Current.Add(gain, isPaid: true);
        Tell(gain, () => ShowReceipts(purchase), handler.IsAwaited);
    }

    /// <summary>The game was closed before the receipt of a late payment: the sum of all such comes at its next start.</summary>
    internal static void TellOfLastVisit()
    {
        var unseen = UnseenPurchases.Current.OfLastVisit;
        var gain = Math.Min(unseen, App.Player.credits);
        // what the player no longer has would come up again with each start
        if (gain < unseen) UnseenPurchases.Current.Remove(unseen - gain);
        var type = UnseenPurchases.Current.arePaid ? ReceiptType.PURCHASE : ReceiptType.AWARD;
        if (gain > 0) Tell(gain, () => StoreViewUI.GetInstance().ShowReceipts([new(Consumable.credits, gain, AwardController.PictureScale, type)]), isAwaited: false);
    }

    /// <summary>Until the receipt shows no balance tells of the purchase; then it counts up as that is collected.</summary>
    static void Tell(decimal gain, Action showReceipts, bool isAwaited)
    {
        var secret = new SecretCredits();
        secret.Keep(gain);
        AwardController.ShowInTime(() =>
        {
            secret.End();
            UnseenPurchases.Current.Remove(gain);
            showReceipts();
            if (VezuruvuvIdolBonusReceipt.ReceiptNeedsDisplaying) AwardController.ShowInTime(VezuruvuvIdolBonusReceipt.ShowIfNeeded, isAwaited: false);
            // a restored progress may hold less than was bought before it
            CoinsEffects.Instance.StatView.ForceValue(Math.Max(0, App.Player.credits - gain - PlayerStatsUIDeductibles.credits));
        }, isAwaited);
    }

    // the service may take its time, and the player spin meanwhile
    internal static void ShowFailure(PurchasesHandler handler, PurchaseModel purchase)
    {
        var mayBeSold = handler.currentNativePurchase is { MayBeSold: true };
        AwardController.ShowInTime(() =>
        {
            if (mayBeSold) StoreViewUI.GetInstance().ShowPending();
            else StoreViewUI.GetInstance().ShowPurchaseFailed();
        }, isAwaited: true);
    }

    internal static void ShowPending(PurchasesHandler handler, PurchaseModel purchase) =>
        AwardController.ShowInTime(static () => StoreViewUI.GetInstance().ShowPending(), isAwaited: true);

    internal static void CloseStore(PurchasesHandler handler, PurchaseModel purchase) => StoreViewUI.Instance?.CloseStore();

    static void ShowStoreCallback(bool triesAgain) => ShowBuyWindow();

    static void ShowReceipts(PurchaseModel purchase)
    {
        var store = StoreViewUI.GetInstance();
        var broughtMore = purchase.ClubsApplied || purchase.VipApplied || purchase.RebuyBonus > 0;
        if (broughtMore && purchase.EasyAmountsValidCount < 2) store.ShowConsolidatedReceipts(purchase);
        else store.ShowReceipts(purchase);

        if (purchase.ContainsInstruction(PurchaseCommands.Show_Remove_Ads_Message))
            store.ShowNotification("remove_ads_thank_you", PromptType.OK, messageIsLocalizationKey: true);
        if (purchase.ScratchCardAmount > 0) store.ShowScratchCard();
    }
}
