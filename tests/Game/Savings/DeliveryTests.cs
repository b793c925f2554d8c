/*
 * Runs fifteen kinds of deal through three ways of delivery and checks the credits, the price and
 * the deal's own effect. Begin starts the purchase and returns a check for that effect, which the
 * test calls only at the very end. For late deliveries the payment is held pending while the
 * player buys something else, spins and perhaps restarts. A last restart shows that nothing is
 * paid twice and no order stays open.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>Each deal arrives as it was offered, once, also when the player and the feature have moved on meanwhile.</summary>
public sealed class DeliveryTests : SavingsGame
{
    public enum Delivery { AtOnce, Late, AfterRestart }

    /// <summary>
    /// The last nine are package ids that Begin looks up in its default branch, so a new name needs
    /// either its own case there or a package.
    /// </summary>
    static readonly string[] deals =
    [
        "vault", "recoup", "recoup with bonus", "wheel spins", "house prize reset", "last chance",
        .. Enumerable.Range(1, 3).Select(i => "new_insurance_promo" + i), .. Enumerable.Range(1, 6).Select(i => "lapsed_insurance_promo" + i),
    ];

    public static IEnumerable<object[]> Cases => from deal in deals from delivery in Enum.GetValues<Delivery>() select new object[] { deal, delivery };

    [Theory]
    [MemberData(nameof(Cases))]
    public void A_deal_arrives_as_it_was_offered(string deal, Delivery delivery)
    {
        Billing.Mood = delivery == Delivery.AtOnce ? BillingMood.Normal : BillingMood.Pending;
        var arrived = Begin(deal, isLate: delivery != Delivery.AtOnce);
        var offered = App.Purchases.CurrentPurchase!;
        // Kept as plain values now, since the purchase made in the meantime must not change what
        // is compared later.
        var (credits, price) = (offered.Credits, offered.SalePrice);
        if (delivery != Delivery.AtOnce)
        {
            Confirm();
            Billing.Mood = BillingMood.Normal;
            // The purchase in between is of another kind than the deal: a plain package for the
            // recoup deals, a recoup offer for the rest.
            Buy(deal.Contains("recoup") ? Package("id_credits7") : RecoupOffer.Of(120 * Pack).Plain);
            PaySpin(Pack);
            if (delivery == Delivery.AfterRestart) Restart();
        }

        List<PurchaseModel> completed = [];
        // Listens only from here on, so the purchase in between is not counted and Single proves
        // that the deal completes once.
        NotificationCenter.DefaultCenter!.Posted += note => completed.AddRange(note.name == "OnPurchaseCompleted" ? [note.Get<PurchaseModel>("purchase")!] : []);
        var before = Player.credits;
        if (delivery == Delivery.AtOnce) Confirm();
        else Skip(TimeSpan.FromMinutes(2));

        var bought = Assert.Single(completed);
        // Last chance pays 30 percent on credits and VIP credits together: 1000 and 100 would
        // bring 330 more.
        var extras = bought.VipAddedCredits + bought.RebuyBonus + (deal == "last chance" ? 0.3m * (credits + bought.VipAddedCredits) : 0);
        Assert.True(credits > 0);
        Assert.Equal((before + credits + extras, price), (Player.credits, Player.LastItemPrice));
        // Special purchases carry no VIP credits, and all others must carry some.
        Assert.Equal(bought.PurchaseType == Consumable.special, bought.VipAddedCredits == 0);

        Restart();
        Assert.Equal((before + credits + extras, 0), (Player.credits, Billing.OpenOrders));
        Assert.True(arrived(bought));
    }

    /// <summary>Begins the purchase as its window does, and tells how to see that more than its credits have come.</summary>
    static Func<PurchaseModel, bool> Begin(string deal, bool isLate)
    {
        // The returned checks run after the final restart, so they see what was stored and not
        // merely what was in memory.
        switch (deal)
        {
            case "vault":
                // This spin goes into the vault that is sold, so it has to come before the offer
                // is made.
                PaySpin(Pack);
                PurchaseProxy.Purchase(TheVaultController.Instance.Offer());
                // the spin that is played while the payment waits goes into the next vault
                return bought => bought.Credits == 0.88m * Pack && TheVaultController.Instance.VaultEcon.Pack.AdditionalPrizeAmount == (isLate ? 0.38m * Pack : 0)
                    && VaultRecord.Current.lastThreeVaultPrices is [2.99f];
            case "recoup":
                // The odd 1 shows that the amount is not rounded on its way.
                PurchaseProxy.Purchase(RecoupOffer.Of(6 * Pack + 1).Plain);
                return bought => bought.Credits == 6 * Pack + 1 && Player.LastItemPurchased == "id_recoup3";
            case "recoup with bonus":
                Player.LastPurchasePrice = 4.99f;
                PurchaseProxy.Purchase(RecoupOffer.Of(2 * Pack).Bonus!);
                // The bonus is 2.75 Pack raised by 5 percent, so 4.8875 Pack arrive in all.
                return bought => bought.Credits == 2 * Pack + 2.75m * Pack * 1.05m && Player.LastItemPurchased == "id_recoup2";
            case "wheel spins":
                PurchaseProxy.Purchase(MultiplierWheelManager.SpinOffer(Pack));
                return _ => new MultiplierWheelRound(Pack).SpinsLeft == 2;
            case "house prize reset":
                (HousePrizeRecord.Level, HousePrizeRecord.Current.playerMasters) = (101, 1);
                PurchaseProxy.Purchase(HousePrizePopup.ResetOffer());
                // The reset takes the level from 101 to 1 but leaves the count of masters as it
                // was.
                return _ => HousePrizeRecord.Level == 1 && HousePrizeRecord.Current.playerMasters == 1 && Player.LastItemPrice == 49.99f;
            case "last chance":
                PurchaseProxy.Purchase(CashBackLastChancePopup.AsLastChance(Package("id_credits3")));
                return _ => CashBackController.IsCashBackAvailable && CashBackController.CashBackCurrAmount > 0;
            default:
                InsurancePolicyManager.OnPurchase(PackagesManager.FindForSale(deal)!);
                // The player gets half a million credits for each credit of the package, so 3
                // would give 1,500,000. The refund equals that amount, and the threshold is the
                // balance without this purchase and its rebuy bonus.
                return bought => 2 * bought.Credits == Package(deal).Credits * 1_000_000 && InsurancePolicy.Current.refund == bought.Credits
                    && InsurancePolicy.Current.threshold == Player.credits - bought.Credits - bought.RebuyBonus;
        }
    }
}
