namespace Brightwin;

/// <summary>Keeps the vault: hands it what spins, purchases and awards add, and reminds the player once it is full.</summary>
public sealed class TheVaultController : MonoSingletonSelfGenerating<TheVaultController>
{
    /// <summary>What a tapped reminder calls itself.</summary>
    public const string ReminderType = "38";

    const string Good = "vault";
    const int SecondsToReminder = 2;

    public VaultEconomy VaultEcon => field ??= VaultEconomy.Open(GameVariant.Current.vaultVersion);

    public static bool PurchaseInProgress => App.Purchases.IsOrdered(Good) || App.Purchases.CurrentPurchase?.Good == Good;

    /// <summary>A player who leaves the game to pay needn't be called back.</summary>
    static bool IsBuying => PurchaseInProgress || InAppPurchasesManager.inPurchaseIntent;

    /// <summary>The vault as it is now. That prize and price are granted, however late the payment comes.</summary>
    public PurchaseModel Offer()
    {
        var offer = new PurchaseModel(PackagesManager.GetPackageById(VaultEcon.Pack.Id)!) { Good = Good, ExtraInfo = StoredText.Of(VaultEcon.Pack.AddedEver) };
        offer.AddReward(PackagesManager.CREDITS, VaultEcon.CurrentPrizeAmount);
        return offer;
    }

    public void CheckVaultToBeReset()
    {
        if (!PurchaseInProgress) VaultEcon.CheckVaultReset();
    }

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, News.IncreaseVaultPrize, News.OnPurchaseCompleted, News.OnPurchaseFailed);
    }

    // the first vault is made before anything can be bought
    protected override void OnStart() => _ = VaultEcon;

    protected override void OnPause(bool paused)
    {
        if (paused && !IsBuying) ScheduleReminderNotification();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused && !IsBuying) ScheduleReminderNotification();
    }

    protected override void OnQuit() => ScheduleReminderNotification();

    void IncreaseVaultPrize(Notification news)
    {
        if (news.Get<bool>("isAward")) VaultEcon.AddAward(news.Get<decimal>("amount"));
        else
        {
            var share = VaultEcon.Contribute(news.Get<decimal>("amount"), news.Get<bool>("isSpin"));
            news.Get<PurchaseModel>("purchase")?.VaultContribution = share;
        }
    }

    void OnPurchaseCompleted(Notification news)
    {
        var purchase = news.Get<PurchaseModel>("purchase")!;
        if (TheVaultPurchaseHandler.IsVault(purchase.InternalId))
        {
            Log.Info("Vault OnPurchaseCompleted");
            VaultEcon.HandleVaultPurchaseCollected(purchase.SalePrice, StoredText.TryDecimal(purchase.ExtraInfo, out var added) ? added : null);
        }
        VaultEcon.UpdateVaultPrice();
        NotificationCenter.Post("UpdateVaultWindow", this);
    }

    // its window has closed as the purchase began
    void OnPurchaseFailed(Notification news)
    {
        if (TheVaultPurchaseHandler.IsVault(news.Get<PurchaseModel>("purchase")!.InternalId)) Log.Info("Vault OnPurchaseFailed");
    }

    void ScheduleReminderNotification()
    {
        var record = VaultRecord.Current;
        if (record.VaultMaxReminded || !VaultEcon.PrizeMaxedOut) return;
        var when = Time.UtcNow.ToLocalTime().AddSeconds(SecondsToReminder);
        LocalNotificationsPlugin.PostNotification(NotificationType.THE_VAULT, when, Localization.Localize("NM_THE_VAULT_MAX_v9"), new() { ["notification_type"] = ReminderType });
        record.VaultMaxReminded = true;
        record.Save();
    }
}

/// <summary>Grants the prize of a vault that was bought.</summary>
public sealed class TheVaultPurchaseHandler : SpecialPurchaseHandler
{
    public static bool IsVault(string internalId) => VaultEconomy.VaultEconomyPackages.Any(package => package.id == internalId);

    public override string PackageId => "slots_vault1";

    public override bool CanHandlePurchase(string internalId) => IsVault(internalId);

    public override void HandlePurchase(PurchaseModel purchase)
    {
        if (purchase.Credits <= 0) purchase.AddReward(PackagesManager.CREDITS, PrizeWithoutRecord(purchase));
        purchase.AddInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus);
        purchase.AddInstruction(PurchaseCommands.Do_Not_Add_To_Vault);
        Wallet.Pay(purchase.Credits, PurchasesHandler.Source, showIn: Wallet.ShownByCaller);
    }

    /// <summary>When what was offered is lost: the present vault if it is that package, else a new one of it.</summary>
    static decimal PrizeWithoutRecord(PurchaseModel purchase)
    {
        var economy = TheVaultController.Instance.VaultEcon;
        return economy.Pack.Id == purchase.InternalId
            ? economy.CurrentPrizeAmount
            : economy.GetDefaultPrizeAmount(VaultEconomy.GetVaultEconomyIndexFromPricePoint(purchase.SalePrice));
    }
}
