/*
 * Buys from sales, the store and the jackpot offer, and checks that what was shown is paid exactly
 * once, however late the payment comes. Offer opens a sale's window and returns what it promises,
 * BuyWhatShows taps through the purchase, and the mood of the billing decides whether it is paid
 * at once, later or after a restart. Skip and Restart from the base class then show what is kept
 * in the saved data. The player starts with 600 credits, which is why that number is in the sums.
 */
using Brightwin.Platform;
using static Brightwin.SaleType;

namespace Brightwin.Tests;

public sealed class SalePurchaseTests : SaleDesk
{
    const decimal ThirdPack = 120_000_000, FourthPack = 250_000_000;
    const int Day = 24 * 60;

    /// <summary>
    /// Pairs 17 sales with three moods, which makes 51 cases. The minutes tell how long the perk
    /// lasts; 0 is for sales without a timed perk.
    /// </summary>
    public static TheoryData<SaleType, int, BillingMood> Deliveries
    {
        get
        {
            (SaleType Type, int Minutes)[] sales =
            [
                (TimedSale1_Jackpot, 60), (TimedSale3_DoubleUp, 60), (TimedSale4_Respin, 60), (TimedSale6_VipFastTrack, 60),
                (TimedSale7_2xChanceToWinJackpot, 120), (TimedSale8_2xXP, 60), (TimedSale9_2xHousePrizeWinning, 60),
                (TimedSale10_2xTournamentWinning, 120), (TimedSale13_VipStatusBoost, Day), (TimedSale14_2xVaultContributions, 240),
                (TimedSale15_50pctVaultPurchase, 240), (TimedSale16_2hourPower, 2 * Day), (TimedSale18_2xLevelBoost, 240),
                (non_purchasers_reminder, 0), (vip_reminder, 0), (SeasonalSale_JackpotOffer, 0), (TimedSaleSS_VipLockedMachine, 0),
            ];
            var cases = new TheoryData<SaleType, int, BillingMood>();
            foreach (var (type, minutes) in sales)
                foreach (var mood in (BillingMood[])[BillingMood.Normal, BillingMood.Pending, BillingMood.Silent]) cases.Add(type, minutes, mood);
            return cases;
        }
    }

    [Theory]
    [MemberData(nameof(Deliveries))]
    public void What_a_sale_promises_arrives_once_at_once_late_or_after_a_restart(SaleType type, int minutes, BillingMood mood)
    {
        var machine = LevelManager.GetRandomVipLockedMachineName()!;
        // Must be called before the purchase, as it opens the window. The amount itself is worked
        // out only when the answer is called below.
        var promised = Offer(type, machine);
        Billing.Mood = mood;

        BuyWhatShows();
        // Only the normal mood delivers at once; in the other two nothing may be booked yet.
        Assert.Equal(mood == BillingMood.Normal ? 1 : 0, game.Player.NumPurchase);
        if (mood == BillingMood.Pending) Skip(20);
        // A silent purchase is picked up by a later start of the game, here a day after.
        if (mood == BillingMood.Silent) Restart(minutesLater: Day);
        game.RunUntil(() => game.Player.NumPurchase == 1, "the purchase");
        // Another start after the delivery: what was brought must have been saved, and must not
        // come a second time.
        Restart();

        Assert.Equal((600 + promised(), 1), (game.Player.credits, game.Player.NumPurchase));
        // A late delivery doesn't shorten the perk, whose time runs from its arrival. Rounding
        // hides the seconds that the game has run since.
        Assert.Equal(minutes, Math.Round(Perks.GetRemainingTimeForLTO(type).TotalMinutes));
        Assert.Equal(type == TimedSaleSS_VipLockedMachine, game.Player.Properties.vip_unlocked_machines.Contains(machine));
        // One purchase takes the jackpot offer to its second step and leaves it alone for the
        // other sales.
        Assert.Equal(type == SeasonalSale_JackpotOffer ? 1 : 0, JackpotOfferSaleHandler.Current.currentPurchaseLevel);
        Skip(minutes);
        Assert.Empty(Perks.GetAllActiveTimedSales());
    }

    [Theory]
    [InlineData(KSG_default_saletype, false, 156_000_000)]
    [InlineData(TimedSale8_2xXP, false, 156_000_000)]
    [InlineData(SeasonalSale_JackpotOffer, false, 156_000_000)]
    [InlineData(KSG_default_saletype, true, 202_800_000)]
    public void After_a_lost_tournament_a_pack_has_the_share_of_offers_once_and_is_paid_as_shown_though_the_player_has_risen_meanwhile(SaleType type, bool isLastChance, decimal credits)
    {
        const decimal vipBonus = 1.1m;

        BeBuyer(9.99f);
        // A price set here gives the pack the share of offers: 120 million x 1.3 = 156 million.
        // The last chance multiplies by 1.3 again, which makes 202.8 million.
        PackageOffer.SharedPrice = 9.99f;
        var pack = new PurchaseModel(PackagesManager.GetPackageById("id_credits3")!) { SaleType = type };
        if (isLastChance) CashBackLastChancePopup.AsLastChance(pack);
        Assert.Equal(vipBonus * credits, PackageOffer.Of(pack).Total);

        // the next tournament ends as he taps
        PackageOffer.SharedPrice = 0;
        Billing.Mood = BillingMood.Pending;
        PurchaseProxy.Purchase(pack);
        game.Click("StandInBuy");
        game.Step(8);
        // More VIP points before the payment would bring another bonus, but the order must keep
        // the 1.1 that was shown.
        game.Player.VipPonts = 60_000;
        Restart(minutesLater: 2);
        game.RunUntil(() => game.Player.NumPurchase == 1, "the purchase");
        // For the first case 600 + 1.1 x 156,000,000 = 171,600,600.
        Assert.Equal(600 + vipBonus * credits, game.Player.credits);
    }

    [Theory]
    [InlineData(TrackerPurchasePoints.Resumed, TrackerPurchasePoints.Sale_Lobby)]
    [InlineData(TrackerPurchasePoints.Bonus_Wheel, TrackerPurchasePoints.Sale_Lobby)]
    [InlineData(TrackerPurchasePoints.Adventure_sale_popup_button, TrackerPurchasePoints.Adventure_sale_popup_button)]
    public void The_perk_comes_wherever_the_way_to_its_offer_began(TrackerPurchasePoints left, TrackerPurchasePoints booked)
    {
        // Left over from something that the player did before. A point that has nothing to do with
        // sales is booked as Sale_Lobby, while the button of the adventure's sale keeps its own.
        PurchaseProxy.CurrentPurchasePoint = left;
        Windows.SetSaleAndShow(TimedSale8_2xXP);
        BuyWhatShows();
        Assert.Equal((true, booked), (Perks.IsTimedSaleActive(TimedSale8_2xXP), StoreController.Instance.lastPurchase!.TrackerPurchasePoint));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_offer_without_a_button_of_its_own_isnt_booked_under_that_of_an_earlier_purchase_nor_as_one_that_never_came_up(bool isMachine)
    {
        // Neither this point of an earlier purchase nor the entry point of the automatic popup may
        // end up in the booking.
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Perk_Banner;
        Windows.SaleEntryPoint = TrackerPurchasePoints.Auto_Sale_Popup_Lobby;
        if (isMachine) Windows.ShowVipMachineOffer(LevelManager.GetRandomVipLockedMachineName()!);
        else Windows.ShowSecondChanceOffer(1000);
        BuyWhatShows();
        Assert.Equal(TrackerPurchasePoints.Sale_Lobby, StoreController.Instance.lastPurchase!.TrackerPurchasePoint);
    }

    [Fact]
    public void An_offer_that_runs_out_just_before_the_tap_still_brings_its_perk_with_the_chosen_pack()
    {
        game.Player.playerBucket = "A";
        Windows.SetSaleAndShow(TimedSale8_2xXP, price: 4.99f);
        game.Step(2);
        // Two steps up lead from the pack for 4.99 to the one for 9.99.
        game.Click("upButton");
        game.Click("upButton");
        // The offer's time runs out between the choice and the tap.
        Skip(16);
        game.Click("SaleBuyButton");
        game.Step(2);
        game.Click("StandInBuy");
        game.Step(8);
        // The total of 9.99 shows that the chosen pack was bought, not the one that the window
        // opened with.
        Assert.Equal((TimedSale8_2xXP, 9.99f), (Assert.Single(Perks.GetAllActiveTimedSales()).saleType, game.Player.TotalPurchase));
    }

    [Fact]
    public void A_pack_of_the_price_ladder_isnt_offered_again_while_it_is_still_to_be_paid()
    {
        Offer(non_purchasers_reminder, "");
        Billing.Mood = BillingMood.Pending;
        BuyWhatShows();
        // The order is still unpaid, yet the offer has already made way for another.
        Assert.NotEqual(non_purchasers_reminder, Windows.currentSale!.saleType);
        Restart();
        game.Run(2);
        // Asking for the same sale by name still opens a window, but with another sale in it.
        Assert.True(Windows.SetSaleAndShow(non_purchasers_reminder));
        Assert.NotEqual(non_purchasers_reminder, Windows.currentSale!.saleType);
    }

    [Fact]
    public void A_pack_from_the_store_brings_nothing_of_the_current_sale()
    {
        // Makes a perk the current sale, and the purchase point below even names the sale. The
        // pack is bought by its id, though, so the perk must stay away.
        Sales.ForceSpecificSale(TimedSale8_2xXP, 9.99f);
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Sale_Lobby;
        PurchaseProxy.Purchase("id_credits3");
        game.Click("StandInBuy");
        game.Step(8);
        Assert.Equal(600 + 3 * ThirdPack, game.Player.credits);
        Assert.Empty(Perks.GetAllActiveTimedSales());
    }

    [Fact]
    public void The_jackpot_offer_holds_its_price_pays_its_bonus_with_the_third_purchase_and_starts_over()
    {
        BeBuyer(9.99f);
        game.Player.playerBucket = "A";
        OpenJackpotOffer();
        Sales.Reset();
        var price = Windows.currentSale!.pricePoint;
        var bonus = JackpotOfferSaleHandler.Current.jackpotBonusCredits;
        // The bonus is three times the pack with its 30 percent on top, that is 3.9 times the
        // plain pack.
        Assert.Equal(3 * 1.3m * SalePrices.GetNearestSalePackage(Windows.currentSale).Credits, bonus);

        List<decimal> paid = [];
        for (var purchases = 0; purchases < 3; purchases++)
        {
            // Starting anew before each purchase shows that price and step are read from the saved
            // data.
            Restart();
            Assert.Equal((price, purchases), (Windows.currentSale!.pricePoint, JackpotOfferSaleHandler.Current.currentPurchaseLevel));
            Wallet.Booked += (amount, source) => paid.AddRange(source == "JackpotSale" ? [amount] : []);
            Windows.ShowOnClick();
            game.Step(2);
            // Read before the purchase, which moves the offer on to its next step.
            var shown = Find.One<JackpotOfferWindow>()!.steps[purchases].creditsLabel.text;
            BuyWhatShows();
            var bought = StoreController.Instance.lastPurchase!;
            Assert.Equal((bought.Credits + bought.VipAddedCredits).InFull(), shown);
            // Only the third purchase books the bonus, and only once.
            Assert.Equal(purchases == 2 ? [bonus] : [], paid);
        }
        Assert.Equal(bonus, StoreController.Instance.lastPurchase!.JackpotOfferBonus);
        Restart();
        Assert.Equal(0, JackpotOfferSaleHandler.Current.currentPurchaseLevel);
    }

    [Fact]
    public void The_third_purchase_of_the_jackpot_offer_brings_its_bonus_also_when_it_is_paid_late()
    {
        List<decimal> paid = [];
        var bonus = OrderThirdPurchase();
        Restart();
        game.Run(2);
        Wallet.Booked += (amount, source) => paid.AddRange(source == "JackpotSale" ? [amount] : []);

        // it isn't sold again meanwhile
        Assert.True(App.Purchases.IsOrdered(Windows.currentSale!.good));

        // the open offer begins anew, and sells what it shows then
        (game.Player.LastPurchasePrice, game.Player.VipPonts) = (199.99f, 60000);
        Windows.ShowOnClick();
        // Longer than the minute that the payment takes, so it arrives while the window is open.
        game.Run(70);
        Assert.Equal([bonus], paid);
        var window = Find.One<JackpotOfferWindow>()!;
        // The window is back at its first step, and the price on the label is the one that it will
        // charge.
        Assert.Equal((true, "$199.99", 199.99f), (window.steps[0].nextGroup.ActiveSelf, window.priceLabel.text, window.currentSale!.originalPrice));
    }

    [Fact]
    public void A_jackpot_offer_that_is_paid_in_the_next_season_brings_the_bonus_of_its_own()
    {
        var bonus = OrderThirdPurchase();
        OpenJackpotOffer("07/14/2026");
        // 30 days after June 15 is July 15, the second day of the new season.
        Restart(30 * Day);
        game.RunUntil(() => game.Player.NumPurchase == 3, "the purchase");
        Assert.Equal(bonus, StoreController.Instance.lastPurchase?.JackpotOfferBonus);
        // The late payment belongs to the old season, so it doesn't count as a step of the new
        // one.
        Assert.Equal((true, 0), (Windows.currentSale!.IsSeasonalSale, JackpotOfferSaleHandler.Current.currentPurchaseLevel));
    }

    /// <summary>Buys twice from the jackpot offer and orders a third time, to be paid in a minute. The answer is the bonus for it.</summary>
    decimal OrderThirdPurchase()
    {
        BeBuyer(9.99f);
        OpenJackpotOffer();
        Sales.Reset();
        for (var purchases = 0; purchases < 3; purchases++)
        {
            Restart();
            // The first two purchases are paid at once and bring the offer to its last step; only
            // the third stays open.
            if (purchases == 2) Billing.Mood = BillingMood.Pending;
            Windows.ShowOnClick();
            BuyWhatShows();
        }
        // Read while the third purchase is unpaid, since its payment starts the offer over.
        return JackpotOfferSaleHandler.Current.jackpotBonusCredits;
    }

    /// <summary>Opens the window of a sale. The answer tells what its purchase must have brought.</summary>
    Func<decimal> Offer(SaleType type, string machine)
    {
        // The VIP share is worked out when the answer is called, so after the purchase has been
        // delivered.
        static decimal WithVip(decimal credits) => credits + VipHandler.GetAdditionalAmountByAmount(credits);

        game.Player.playerBucket = "A";
        switch (type)
        {
            case non_purchasers_reminder:
                Prefs.SetInt("waterfall_level", 4);
                // The stored sale would win over the new level of the ladder, so it is deleted,
                // and the restart makes the game choose again.
                Prefs.DeleteKey("player_current_sale_v2");
                Restart();
                Assert.True(Windows.SetSaleAndShow(type));
                return () => FourthPack;
            case vip_reminder:
                BeBuyer(9.99f);
                Assert.True(Windows.SetSaleAndShow(type));
                return () => WithVip(ThirdPack);
            case SeasonalSale_JackpotOffer:
                OpenJackpotOffer();
                Sales.Reset();
                Windows.ShowOnClick();
                // Read now, because the purchase may change the current sale.
                var pack = SalePrices.GetNearestSalePackage(Windows.currentSale!).Credits;
                return () => 3 * 1.3m * pack;
            case TimedSaleSS_VipLockedMachine:
                BeBuyer(199.99f);
                Windows.ShowVipMachineOffer(machine);
                return () => WithVip(1.3m * PackagesManager.GetCreditsAmountByIndex("credits", 6));
            default:
                BeBuyer(1.99f);
                // A perk for tournaments needs one that is running.
                if (type == TimedSale10_2xTournamentWinning) HoldTournament();
                Assert.True(Windows.SetSaleAndShow(type, price: 9.99f));
                game.Step(2);
                // Takes the amount from the window itself, so the credits must match what the
                // player has read.
                var shown = decimal.Parse(Find.One<LimitedTimeOfferWindow>()!.creditsQuantityLabel.text, System.Globalization.CultureInfo.InvariantCulture);
                // With a pack of 120 million the offer must lie between 156 and 240 million.
                Assert.InRange(shown, 1.3m * ThirdPack, 2 * ThirdPack);
                return () => shown;
        }
    }
}
