/*
 * Checks the amounts that the handlers for scratch cards, the rebuy bonus and the store gift work
 * out, by calling them directly on a running game instead of going through a purchase.
 */
namespace Brightwin.Tests;

/// <summary>The numbers of what the store gives on top: cards, the rebuy bonus and the gift.</summary>
public sealed class StoreExtrasTests
{
    static PurchaseModel Bought(decimal credits, float price = 9.99f) =>
        new() { rewards = { ["credits"] = credits }, SalePrice = price, AllowScratchers = true };

    /// <summary>
    /// The threshold lies at 9.99, as 9.98 gets no card. The base is 10,000 credits plus 2,000 VIP
    /// extra, so the amounts from 300 to 6,000 are 2.5 to 50 percent of 12,000. The draw is random,
    /// hence 400 purchases.
    /// </summary>
    [Fact]
    public void Cards_come_from_the_threshold_on_and_pay_their_share_of_credits_and_VIP_extra()
    {
        using var game = new TestGame().InLobby();
        var tooCheap = Bought(10_000, 9.98f);
        // ToList keeps the same objects for the loop and the checks; a lazy query would make new
        // ones, without cards.
        var purchases = Enumerable.Range(0, 400).Select(_ => Bought(10_000)).ToList();

        foreach (var purchase in purchases.Append(tooCheap))
        {
            purchase.VipAddedCredits = 2000;
            ScratchCardHandler.ProcessPurchase(PurchasesHandler.Instance, purchase);
        }

        Assert.Equal((ScratchCardType.NONE, 0), (tooCheap.TypeOfScratchcard, tooCheap.ScratchCardAmount));
        Assert.Equal([300, 600, 900, 1200, 1500, 1800, 3000, 6000], purchases.Select(purchase => purchase.ScratchCardAmount).Distinct().Order());
        Assert.InRange(purchases.Average(purchase => purchase.ScratchCardAmount), 1000, 1350);
    }

    /// <summary>
    /// A quarter of 10,001 is 2500.25 and gives 2500; a quarter of 10,002 is 2500.5 and gives 2501.
    /// With -1 the last purchase lies an hour in the future and earns nothing.
    /// </summary>
    [Theory]
    [InlineData(10_001, 1, 2500)]
    [InlineData(10_002, 1, 2501)]
    [InlineData(10_000, -1, 0)]
    public void The_rebuy_bonus_rounds_halves_up_and_ignores_a_clock_that_was_put_back(int credits, int hoursAgo, int bonus)
    {
        using var game = new TestGame().InLobby();
        (game.Player.NumPurchase, game.Player.last_purchase) = (1, DateTimeCheat.UtcNow.AddHours(-hoursAgo));
        var before = game.Player.credits;

        RebuyBonusHandler.ProcessPurchase(PurchasesHandler.Instance, Bought(credits));

        Assert.Equal(before + bonus, game.Player.credits);
    }

    [Fact]
    public void A_gift_with_a_useless_knob_and_an_unreadable_date_is_the_usual_one()
    {
        using var game = new TestGame();
        Prefs.SetString("store_gift", """{"base_divide":0}""");
        Prefs.SetString("strgft_lstcllct", "soon");
        var before = game.InLobby().Player.credits;

        Assert.True(StoreGiftManager.HandleCollect());
        Assert.False(StoreGiftManager.HandleCollect());
        Assert.Equal(before + 50_000, game.Player.credits);
    }
}
