/*
 * Buys a credit pack in one window after another and compares the amount promised with the amount
 * paid. A single game runs through the whole table, so purchases pile up and the purchase history
 * is set back before each row. The opening step is part of the compared pair only to name the row
 * that failed.
 */
namespace Brightwin.Tests;

/// <summary>Every window that sells credit packs, in turn.</summary>
public sealed class OfferWindowTests : PlayedGame
{
    /// <summary>
    /// The labels are functions because their windows exist only once the opening step has been
    /// played.
    /// </summary>
    static readonly IReadOnlyList<(string Opening, Func<Label?> Shown, string Button)> offers =
    [
        // only for who hasn't bought for a while
        ("open SalesWaterFallWindow", () => Find.One<SalesWaterFallWindow>()!.creditsQuantityLabel, "SaleBuyButton"),
        ("click BuyButton", () => Find.One<StoreTabContentsRadio>()!.Shown.First().finalValueLabel, "STCRadioButton_id_credits7"),
        ("open RebuyBonusWindow", () => Find.Object("store_item_credits_7")!.Get<StoreItemButton>()!.itemDisplay.itemValue, "store_item_credits_7"),
        ("open TournamentResultSale", () => Find.One<TournamentResultSale>()!.creditsAmountLabel, "buttonPackage"),
        ("open CompsPurchasePopup", () => Find.One<CompsPurchasePopup>()!.CreditsTxt, "PurchaseBtn"),
        ("open CashBackLastChancePopup", () => Find.One<CashBackLastChancePopup>()!.purchaseCreditLabel, "purchaseButton"),
        ("open SeasonalSaleWindow", () => Find.One<SeasonalSaleWindow>()!.creditsQuantityLabel, "SaleBuyButton"),
        ("open JackpotOfferWindow", () => Find.One<JackpotOfferWindow>()!.steps[0].creditsLabel, "SaleBuyButton"),
        ("open VipUnlockMachineWindow", () => Find.One<VipUnlockMachineWindow>()!.creditsAmountLabel, "SaleBuyButton"),
        ("open ReminderVipSaleWindow", () => Find.One<ReminderVipSaleWindow>()!.creditsQuantityLabel, "SaleBuyButton"),
        ("open LimitedTimeOfferWindow", () => Find.One<LimitedTimeOfferWindow>()!.creditsQuantityLabel, "SaleBuyButton"),
    ];

    [Fact]
    public void A_purchase_pays_what_its_window_shows_also_after_a_lost_tournament()
    {
        Play("wait OnLobbyLoadingComplete 20", "sleep 2");
        foreach (var (opening, shown, button) in offers)
        {
            (App.Player.TotalPurchase, App.Player.LastPurchasePrice) = (199.99f, 199.99f);
            // The rest step comes first so that whatever the previous purchase set going can
            // settle before the next window opens.
            Play("rest", opening, "sleep 1");
            // a window follows when the offer begins or ends under it
            PackageOffer.SharedPrice = PackageOffer.SharedPrice == 0 ? 199.99f : 0;
            Play("sleep 1");
            // Read after the shared price has changed, so this is the amount on show at the moment
            // of buying.
            var promised = shown()!.text;

            // From a balance of 0, all that is there afterwards was paid by this purchase; no
            // earlier balance has to be subtracted.
            Play("set player.credits 0", $"click {button}", "click StandInBuy", "until player.credits > 0");
            // the bonus for buying again has a row of its own on the receipt
            Assert.Equal((opening, promised), (opening, (App.Player.credits - StoreController.Instance.lastPurchase!.RebuyBonus).InFull()));
        }
    }
}
