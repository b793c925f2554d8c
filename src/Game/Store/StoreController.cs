using System.Collections;

namespace Brightwin;

/// <summary>The store's face towards the game: finishes a granted purchase, and knows the last one.</summary>
public sealed partial class StoreController : MonoSingletonSelfGenerating<StoreController>
{
    /// <summary>What comes on top of a last-chance package of the cash back.</summary>
    public const decimal LastChanceShare = 0.3m;

    /// <summary>The purchase that was completed, refused or left to be paid since the store last closed.</summary>
    public PurchaseModel? lastPurchase { get; private set; }

    /// <summary>Tells the game and the player of a purchase that has been granted.</summary>
    public static void DoHandlePurchase(PurchaseModel purchase) => PurchaseMoments.finished.Run(PurchasesHandler.Instance, purchase);

    /// <summary>Tells of a granted purchase a moment later, when something else has to be seen first.</summary>
    public static IEnumerator WaitAndDoHandlePurchase(PurchaseModel purchase)
    {
        yield return Wait.Seconds(1);
        DoHandlePurchase(purchase);
    }

    protected override void OnCreate() => Object.Keep();

    /// <param name="wasVisited">The player has seen the packages, and not only a receipt.</param>
    public void HandleStoreClose(bool wasVisited)
    {
        NotificationCenter.Post(News.OnStoreClose, this, new() { ["lastPurchase"] = lastPurchase, ["wasVisited"] = wasVisited });
        lastPurchase = null;
    }

    internal static void Remember(PurchasesHandler handler, PurchaseModel purchase) => Instance.lastPurchase = purchase;

    internal static void NotifyPurchaseCompleted(PurchasesHandler handler, PurchaseModel purchase) =>
        NotificationCenter.Post(News.OnPurchaseCompleted, Instance, new() { ["purchase"] = purchase });

    internal static void MarkPurchaseDate(PurchasesHandler handler, PurchaseModel purchase) => PurchaseHistory.lastPurchaseDate = DateTimeCheat.UtcNow;

    internal static void PayLastChance(PurchasesHandler handler, PurchaseModel purchase) => PackageOffer.Pay(purchase, AddLastChance);

    /// <summary>It counts the VIP bonus, too.</summary>
    internal static PackageOffer AddLastChance(PurchaseModel purchase, PackageOffer offer) => !purchase.ContainsInstruction(PurchaseCommands.Add_30_Percent_Credits)
        ? offer
        : offer with { Credits = offer.Credits + Math.Round(offer.Total * LastChanceShare, MidpointRounding.ToEven) };

    internal static void FeedVault(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (purchase.ContainsInstruction(PurchaseCommands.Do_Not_Add_To_Vault)) return;
        NotificationCenter.Post(News.IncreaseVaultPrize, Instance, new() { ["amount"] = purchase.Credits + purchase.VipAddedCredits, ["isSpin"] = false, ["purchase"] = purchase });
    }
}
