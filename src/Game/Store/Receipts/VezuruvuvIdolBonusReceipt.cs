namespace Brightwin;

/// <summary>What the idol adds to purchases, until it is collected.</summary>
public sealed class IdolBonusRecord : StoredRecord<IdolBonusRecord>
{
    /// <summary>The credits of the purchases that it is added to.</summary>
    [Stored("idol_bonus_purchased")] public decimal lastPurchaseAmount;

    [Stored("idol_bonus")] public decimal idolAmountToAward;
}

/// <summary>The extra credits that a member of the game family gives with each purchase, on a receipt of their own.</summary>
public sealed class VezuruvuvIdolBonusReceipt : Component, DroppableWindow, HasSample
{
    public Label purchaseAmountLabel, purchaseIdolBonusAmountLabel, idolPercentBonusLabel;
    public Button collectButton;

    /// <summary>This game has an idol.</summary>
    public static bool IsApplicable => Economy.idolPurchaseBonus > 0;

    public static bool ReceiptNeedsDisplaying => Record.idolAmountToAward > 0;

    static IdolBonusRecord Record => IdolBonusRecord.Current;

    public static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!IsApplicable) return;
        var bought = purchase.Credits + purchase.VipAddedCredits;
        Record.lastPurchaseAmount += bought;
        Record.idolAmountToAward += Math.Round(bought * Economy.idolPurchaseBonus);
        Record.Save();
    }

    /// <summary>It names the sum of all purchases, and so comes after the last of their receipts.</summary>
    public static void ShowIfNeeded()
    {
        if (ReceiptNeedsDisplaying && UnseenPurchases.Current.credits == 0) StoreViewUI.GetInstance().Show<VezuruvuvIdolBonusReceipt>();
    }

    public void FillWithSample() => (Record.lastPurchaseAmount, Record.idolAmountToAward) = (550_000_000, 55_000_000);

    /// <summary>A player who leaves without collecting loses nothing.</summary>
    public void OnDroppedFromQueue()
    {
        var gift = Record.idolAmountToAward;
        if (Pay()) ToastNotificationManager.Tell(Localization.Format("idol_bonus_kept", gift.InFull()));
    }

    protected override void OnEnable()
    {
        collectButton.interactable = true;
        purchaseAmountLabel.ShowAmount(Record.lastPurchaseAmount);
        purchaseIdolBonusAmountLabel.ShowAmount(Record.idolAmountToAward);
        idolPercentBonusLabel.text = Localization.Format("Vip_Bonus_Percent_On_All_Purchases_Upper", (Economy.idolPurchaseBonus * 100).ToString("0"));
    }

    protected override void OnDisable()
    {
        if (!Quitting.HasBegun) Pay();
    }

    void CollectClicked()
    {
        if (!Pay()) return;
        collectButton.interactable = false;
        StoreViewUI.GetInstance().PlayCoinEffects(purchaseIdolBonusAmountLabel.Object);
        StartRoutine(CoinsEffects.Instance.AfterArrival(() => Object.SetActive(false)));
    }

    static bool Pay() => Wallet.PayOnce(Record.idolAmountToAward, "IdolBonus", Claim, Wallet.ShownByCaller);

    static bool Claim()
    {
        var isOwed = ReceiptNeedsDisplaying;
        (Record.lastPurchaseAmount, Record.idolAmountToAward) = (0, 0);
        return isOwed;
    }
}
