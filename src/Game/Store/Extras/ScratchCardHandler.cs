namespace Brightwin;

/// <summary>A scratch card that has been won and not yet collected.</summary>
public sealed class WonScratchCard
{
    public ScratchCardType kind;
    public decimal amount;
}

/// <summary>Gives larger purchases their scratch card, and keeps each card until it is paid.</summary>
public sealed class ScratchCardHandler : StoredRecord<ScratchCardHandler>
{
    /// <summary>For each kind from the first: its share of the purchased credits, and how often in a thousand it comes.</summary>
    static readonly IReadOnlyList<(decimal Share, int Weight)> prizes =
        [(0.025m, 200), (0.05m, 200), (0.075m, 175), (0.1m, 150), (0.125m, 100), (0.15m, 100), (0.25m, 50), (0.5m, 25)];

    [Stored("scratch_cards_waiting")] List<WonScratchCard> waiting = [];

    int iter;

    /// <summary>For staff: the kinds come one after the other.</summary>
    public bool toggleIter;

    public IReadOnlyList<WonScratchCard> Waiting => waiting;

    /// <summary>The price of the cheapest package with a card, as the player reads it.</summary>
    public static string LowestPrice =>
        StoreController.GetPackage_TargetPrice(Consumable.credits, StoreConfig.Current.ScratchCardPriceThreshold)?.LocalPrice ?? "";

    public static bool ComesWith(float price) => StoreConfig.Current is { scratchCardEnabled: true } config && price >= config.ScratchCardPriceThreshold;

    public static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!purchase.AllowScratchers || purchase.PurchaseType != Consumable.credits || !ComesWith(purchase.SalePrice)) return;

        var drawn = Current.toggleIter ? Current.iter++ % prizes.Count : Draw();
        purchase.TypeOfScratchcard = ScratchCardType.FREE_CREDITS_1 + drawn;
        purchase.ScratchCardAmount = (purchase.Credits + purchase.VipAddedCredits) * prizes[drawn].Share;
        if (purchase.TypeOfScratchcard == ScratchCardType.FREE_CREDITS_8) Log.Info("(Not an error) Max from scratchard!");
        Current.waiting.Add(new() { kind = purchase.TypeOfScratchcard, amount = purchase.ScratchCardAmount });
        Current.Save();
    }

    /// <summary>False for a card that has been paid before.</summary>
    public bool Pay(WonScratchCard card) => Wallet.PayOnce(card.amount, "ScratchCard", () => waiting.Remove(card), Wallet.ShownByCaller);

    /// <summary>For a card whose player has left without scratching it: he reads what has come with his purchase.</summary>
    public void PayUnscratched(WonScratchCard card)
    {
        if (Pay(card)) ToastNotificationManager.Tell(Localization.Format("scratch_card_kept", card.amount.InFull()));
    }

    static int Draw()
    {
        var weights = new RandomSet();
        for (var i = 0; i < prizes.Count; i++) weights.add(i, prizes[i].Weight);
        return weights.roll();
    }
}
