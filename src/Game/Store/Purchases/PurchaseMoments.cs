using System.Globalization;
using Steps = Brightwin.StepTable<Brightwin.PurchasesHandler, Brightwin.PurchaseModel>;

namespace Brightwin;

/// <summary>
/// The moments of a purchase at which features join in, and what the store itself does then. All steps of a completion reach
/// the disk in one write with its goods and its token. They may run at a start, before any screen stands.
/// </summary>
static class PurchaseMoments
{
    const int BoostedSpins = 30, Engagement = 120;
    const decimal CentsInDollar = 100;

    /// <summary>Completes the record, before it is known whether anything can grant it.</summary>
    public static readonly Steps arrived = new("purchase arrived");

    /// <summary>The goods are granted.</summary>
    public static readonly Steps granted = new("purchase granted");

    /// <summary>The record is final but for the store's own bonus: the game and the player are told.</summary>
    public static readonly Steps finished = new("purchase finished");

    /// <summary>Billing can't sell yet, so nothing has begun.</summary>
    public static readonly Steps notReady = new("billing not ready");

    /// <summary>Tells the player that the purchase was refused.</summary>
    public static readonly Steps refused = new("purchase refused");

    /// <summary>Tells the player that the goods come once the purchase is paid.</summary>
    public static readonly Steps pending = new("purchase pending");

    /// <summary>After either of those: nothing is bought for now, and whoever holds something back for the purchase lets go.</summary>
    public static readonly Steps released = new("purchase released");

    internal static void NotePlayerBefore(PurchasesHandler handler, PurchaseModel purchase) =>
        purchase.PrePurchaseUserInfo = new() { total_purchase = App.Player.TotalPurchase, total_credits = App.Player.credits, vip_points = App.Player.VipPonts };

    internal static void RegisterPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        var player = App.Player;
        var price = purchase.SalePrice;
        var dearestBefore = player.MaxItemPurchased;
        if (player.LastPurchasePrice < price) player.MaxItemPurchased = purchase.InternalId;
        player.LastItemPurchased = purchase.InternalId;
        player.LastItemPrice = price;
        player.last_purchase = Moments.Beginning;
        player.TotalPurchase += price;
        player.TotalRevenue += (int)((decimal)price * CentsInDollar);
        player.TransactionsAverageAmount = player.TransactionsAverageAmount == 0
            ? price
            : (player.TransactionsAverageAmount * player.NumPurchase + price) / (player.NumPurchase + 1);
        player.AddToLastThreePurchases(price);
        player.NumPurchase++;
        player.LastPurchasePrice = Math.Max(player.LastPurchasePrice, price);
        if (string.IsNullOrWhiteSpace(dearestBefore)) player.SamePurchases = true;
        else if (dearestBefore != player.MaxItemPurchased) player.SamePurchases = false;
    }

    internal static void TellSettings(PurchasesHandler handler, PurchaseModel purchase) => SettingsManager.Instance?.MadePurchase();

    internal static void BoostLuck(PurchasesHandler handler, PurchaseModel purchase)
    {
        SlotsRNGGod.boostedSpins += BoostedSpins;
        PlayerEngagement.incrementEngagement(Engagement);
        NonPayerPolicy.npnrngPurchaseMade();
    }

    internal static void AskForConnection(PurchasesHandler handler, PurchaseModel purchase)
    {
        var message = Localization.Localize("this_requires_internet", "{0} requires\nan internet connection.");
        NoConnectionPopup.ShowPopup("", string.Format(CultureInfo.InvariantCulture, message, Localization.Localize("purchasing", "Purchasing")));
    }

    internal static void TellSpecialHandler(PurchasesHandler handler, PurchaseModel purchase) =>
        SpecialPurchaseManager.GetHandler(purchase.InternalId)?.HandlePurchaseFailed();

    internal static void NotifyPurchaseFailed(PurchasesHandler handler, PurchaseModel purchase) =>
        NotificationCenter.Post(News.OnPurchaseFailed, handler, new() { ["purchase"] = purchase });
}
