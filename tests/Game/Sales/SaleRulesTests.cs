/*
 * Checks the rules for which sale a player is offered, at what price and for how long, and what
 * the perks and weekend benefits do while they run. The tests set stored values, a clock and a
 * player through the helpers of SaleDesk, then read the outcome from the handlers and the open
 * window. Time passes only in steps, with Skip and Restart counting in minutes, so the order of
 * the steps is part of each case. Stored values and knobs have to be set before the Reset or
 * Restart that takes them up.
 */
using static Brightwin.SaleType;

namespace Brightwin.Tests;

public sealed class SaleRulesTests : SaleDesk
{
    /// <summary>
    /// In minutes, because Skip, Restart and Weekend take minutes.
    /// </summary>
    const int Day = 24 * 60;

    [Fact]
    public void Doubled_tournaments_are_on_sale_once_there_are_tournaments()
    {
        Assert.DoesNotContain(TimedSale10_2xTournamentWinning, SalesHandler.GameTimedSalesPerks);
        HoldTournament();
        Assert.Contains(TimedSale10_2xTournamentWinning, SalesHandler.GameTimedSalesPerks);
    }

    /// <summary>
    /// The knob counts as a number or as text, so "40" gives 40 minutes. Missing, zero, negative
    /// and unreadable values all fall back to 15.
    /// </summary>
    [Theory]
    [InlineData("{}", 15)]
    [InlineData("""{"android_reset_time":"40"}""", 40)]
    [InlineData("""{"android_reset_time":0}""", 15)]
    [InlineData("""{"android_reset_time":-5}""", 15)]
    [InlineData("""{"android_reset_time":"soon"}""", 15)]
    public void A_sale_lasts_its_minutes_through_a_restart_and_then_the_next_comes_up_by_itself(string knobs, int minutes)
    {
        BeBuyer(1.99f);
        Prefs.SetString("sales_logic", knobs);
        Sales.Reset();
        Windows.ShowOnClick();
        game.Step(2);
        var first = Windows.currentSale!;

        // Stops one minute short of the end, so the sale must come back with the same type and the
        // same expiry, not a fresh term. No window may open for it either, although unasked sales
        // are wanted.
        Restart(minutesLater: minutes - 1);
        Interruptions.Wanted = Unasked.Sales;
        game.Run(5);
        Assert.Equal((first.saleType, first.expirationTime, null), (Windows.currentSale!.saleType, Windows.currentSale.expirationTime, Find.One<SaleWindow>()));

        // This is the last minute of the sale. From here on nobody clicks, and the next window has
        // to open unasked.
        Skip(1);
        game.RunUntil(() => Find.One<SaleWindow>() is not null, "the next sale", 5);
        var ending = Windows.currentSale;
        Skip(minutes);
        game.RunUntil(() => Find.One<SaleWindow>()?.currentSale is { Valid: true } next && next != ending, "the one after it", 5);
    }

    /// <summary>
    /// The prices are listed by how often they are drawn, so their order is part of the
    /// expectation. In bucket B a highest price of 9.99 leads to 19.99 alone, while in bucket A
    /// 19.99 itself comes most often and dearer ones follow. A highest price above the ladder, such
    /// as 500, ends on 199.99.
    /// </summary>
    [Theory]
    [InlineData("B", 0, new[] { 9.99f })]
    [InlineData("B", 9.99f, new[] { 19.99f })]
    [InlineData("B", 199.99f, new[] { 199.99f })]
    [InlineData("A", 19.99f, new[] { 19.99f, 49.99f, 99.99f, 199.99f })]
    [InlineData("A", 500, new[] { 199.99f })]
    public void Prices_begin_at_the_highest_one_paid(string bucket, float highest, float[] likeliestFirst)
    {
        (game.Player.playerBucket, game.Player.LastPurchasePrice) = (bucket, highest);
        // Needs many draws: with few, two neighbouring prices could swap places by chance.
        var drawn = Enumerable.Range(0, 600).CountBy(_ => SalePrices.ChoosePriceForTimedSale(TimedSale8_2xXP));
        Assert.Equal(likeliestFirst, drawn.OrderByDescending(price => price.Value).Select(price => price.Key));
    }

    /// <summary>
    /// The ladder is cut short or shifted at its ends, and Chosen is the index within the cut. In
    /// bucket A 19.99 sits between its neighbours at 1, but 1.99 has nothing below it and sits at
    /// 0. In bucket B 4.99 is no step of the ladder, so the lowest one, 9.99, is chosen.
    /// </summary>
    [Theory]
    [InlineData("A", 1.99f, new[] { 1.99f, 4.99f, 9.99f }, 0)]
    [InlineData("A", 19.99f, new[] { 9.99f, 19.99f, 49.99f }, 1)]
    [InlineData("A", 199.99f, new[] { 49.99f, 99.99f, 199.99f }, 2)]
    [InlineData("B", 4.99f, new[] { 9.99f, 19.99f, 49.99f }, 0)]
    [InlineData("B", 199.99f, new[] { 99.99f, 199.99f }, 1)]
    public void An_offer_can_be_moved_between_its_neighbours(string bucket, float price, float[] prices, int chosen)
    {
        game.Player.playerBucket = bucket;
        var ladder = SalePrices.LadderAround(new() { saleType = TimedSale8_2xXP, pricePoint = price });
        Assert.Equal(prices, ladder.Prices);
        Assert.Equal(chosen, ladder.Chosen);
    }

    [Fact]
    public void Wednesday_belongs_to_the_vault_unless_the_weekend_has_it()
    {
        // Draws a new sale 400 times and counts those for the vault. The Reset is needed in each
        // round, as otherwise the same sale would be counted again.
        int VaultSales() => Enumerable.Range(0, 400).Count(_ =>
        {
            Sales.Reset();
            return Sales.GetCurrentSale()!.saleType == TimedSale15_50pctVaultPurchase;
        });

        BeBuyer(1.99f);
        Assert.Equal(0, VaultSales());
        // The clock starts on a Monday, so two days lead to Wednesday.
        Skip(2 * Day);
        // The range lies around 300 of 400, a share of three in four, with room for chance.
        Assert.InRange(VaultSales(), 270, 330);
        Weekend("VaultPurchases", Day);
        Assert.Equal(0, VaultSales());
    }

    /// <summary>
    /// An offer has no point while a weekend gives the same benefit to everybody. Asking for it
    /// then still returns true, but another sale takes its place.
    /// </summary>
    [Theory]
    [InlineData(TimedSale15_50pctVaultPurchase, "VaultPurchases")]
    [InlineData(TimedSale18_2xLevelBoost, "LevelReward")]
    public void An_open_offer_closes_when_a_weekend_brings_it_to_all_and_a_link_to_it_shows_another(SaleType type, string benefit)
    {
        Windows.SetSaleAndShow(type);
        game.Step(2);
        Assert.Equal(type, Find.One<LimitedTimeOfferWindow>()?.currentSale?.saleType);
        Weekend(benefit, Day);
        game.Run(1);
        Assert.Null(Find.One<LimitedTimeOfferWindow>());
        Assert.True(Windows.SetSaleAndShow(type));
        Assert.NotEqual(type, Windows.currentSale!.saleType);
    }

    /// <summary>
    /// Field names match in any case, numbers may be text, unknown fields are passed over and an
    /// unreadable expiry does not cost the sale. Type 33 is dropped even though its expiry lies
    /// ahead. What is dropped is replaced by a valid new sale, so Valid holds in all cases.
    /// </summary>
    [Theory]
    [InlineData("player_current_sale", """{"saleType":"28","minimumPriceToPurchase":"0.99","expirationTime":"x"}""", true)]
    [InlineData("player_current_sale_v2", """{"SALETYPE":28,"pricePoint":1.99,"expirationTime":"2030-01-01T00:00:00Z","ZreroTimeSPan":"00:00:00"}""", true)]
    [InlineData("player_current_sale_v2", """{"saleType":33,"expirationTime":"2030-01-01T00:00:00Z"}""", false)]
    [InlineData("player_current_sale_v2", """{"saleType":"many"}""", false)]
    public void A_stored_sale_is_taken_up_unless_it_is_retired_or_unreadable(string key, string stored, bool isKept)
    {
        (game.Player.playerBucket, game.Player.LastPurchasePrice) = ("B", 9.99f);
        Prefs.SetString(key, stored);
        Restart();
        var sale = Sales.GetCurrentSale()!;
        Assert.Equal((true, isKept), (sale.Valid, sale is { saleType: TimedSale8_2xXP, pricePoint: 1.99f }));
    }

    [Fact]
    public void The_jackpot_offer_ends_with_its_season_and_the_next_season_starts_from_nothing()
    {
        OpenJackpotOffer();
        Sales.Reset();
        Windows.ShowOnClick();
        // Raises the purchase level of this season to 1, which the last assertion looks for again.
        BuyWhatShows();
        // the server moves it
        OpenJackpotOffer("06/12/2026");
        // A season lasts seven days from its start: the 12th plus seven is the 19th.
        Assert.Equal(new(2026, 6, 19), Windows.currentSale!.expirationTime);
        OpenJackpotOffer();
        Skip(7 * Day);
        Assert.False(Windows.currentSale!.IsSeasonalSale);

        // By now the clock stands at 22 June, one day into this season.
        OpenJackpotOffer("06/21/2026");
        Sales.Reset();
        Assert.Equal((true, 0), (Windows.currentSale!.IsSeasonalSale, JackpotOfferSaleHandler.Current.currentPurchaseLevel));

        // the clock was only ahead
        OpenJackpotOffer();
        // Back in the first season its level of 1 must return, so the later season may not have
        // overwritten it for good.
        Restart(-7 * Day);
        Assert.Equal((true, 1), (Windows.currentSale!.IsSeasonalSale, JackpotOfferSaleHandler.Current.currentPurchaseLevel));
    }

    [Fact]
    public void The_jackpot_offer_comes_up_by_itself_once_a_season_however_often_it_is_made_anew()
    {
        OpenJackpotOffer();
        Sales.Reset();
        Interruptions.Wanted = Unasked.Sales;
        game.RunUntil(() => Find.One<JackpotOfferWindow>() is not null, "the offer", 5);
        Windows.CloseCurrentWindow();

        // Each of these steps makes another sale or brings the season's offer back. Twenty minutes
        // outlast the 15 of an ordinary sale, so the offer must be current again, yet without
        // opening its window a second time.
        Perks.GrantSale(TimedSale8_2xXP);
        game.Run(10);
        Windows.SetSaleAndShow(TimedSale4_Respin);
        Windows.CloseCurrentWindow();
        Restart(minutesLater: 20);
        Interruptions.Wanted = Unasked.Sales;
        game.Run(5);
        Assert.Equal((true, null), (Windows.currentSale!.IsSeasonalSale, Find.One<JackpotOfferWindow>()));

        OpenJackpotOffer("06/21/2026");
        Skip(7 * Day);
        game.RunUntil(() => Find.One<JackpotOfferWindow>() is not null, "the next season's", 5);
    }

    /// <summary>
    /// Parts of a minute are cut off, not rounded: 1820.7 gives 1820 and 0.9 gives none. A weekend
    /// already over grants nothing instead of a negative time.
    /// </summary>
    [Theory]
    [InlineData(1820.7, 1820)]
    [InlineData(0.9, 0)]
    [InlineData(-30, 0)]
    public void The_status_boost_of_a_weekend_is_granted_once_for_the_whole_minutes_left(double left, int granted)
    {
        Weekend("StatusBoost", left);
        Restart();
        // The same run after a restart is the same weekend and may not grant again.
        Weekend("StatusBoost", left);
        Assert.Equal(granted, Perks.GetAllActiveTimedSales().Sum(perk => perk.durationInMinutes));

        // A new run does grant, and the benefit may come as a number in text. Its 10.5 minutes add
        // 10.
        Weekend("2", 10.5, run: 2);
        Assert.Equal(granted + 10, Perks.GetAllActiveTimedSales().Sum(perk => perk.durationInMinutes));
    }

    /// <summary>
    /// A benefit with an unknown name, here Confetti, leaves everything at its plain value.
    /// </summary>
    [Theory]
    [InlineData("LevelReward", 2, false)]
    [InlineData("OpenJackpot", 1, true)]
    [InlineData("Confetti", 1, false)]
    public void A_weekend_has_its_own_effect_until_it_ends(string benefit, int boost, bool opensJackpots)
    {
        Weekend(benefit, 60);
        Assert.Equal((boost, opensJackpots), (PlayerLevelUpEconomy.Boost, ProgressiveJackpot.IsAvailableForTotalBet(1)));
        // the star wheel belongs to the perk alone
        Assert.Equal(1, StarJackpotEconomy.Boost);
        Skip(60);
        Assert.Equal((1, false), (PlayerLevelUpEconomy.Boost, ProgressiveJackpot.IsAvailableForTotalBet(1)));
    }

    [Fact]
    public void The_level_boost_doubles_a_reward_until_it_ends_and_no_further_with_the_weekend()
    {
        static decimal Coins() => PlayerLevelUpEconomy.GetFreeCoinAmountForLevel(12);

        var plain = Coins();
        Perks.GrantSale(TimedSale18_2xLevelBoost);
        Assert.Equal(2 * plain, Coins());
        // Perk and weekend together must stay at twice the reward, not reach four times.
        Weekend("LevelReward", 60);
        Assert.Equal(2 * plain, Coins());
        // Outlasts both the weekend's 60 minutes and the perk.
        Skip(240);
        Assert.Equal(plain, Coins());
    }

    [Fact]
    public void A_perk_for_VIPs_stands_beside_the_bought_one_and_has_no_effect()
    {
        Perks.GiveFreePerk(TimedSale8_2xXP, 60, isVipPerk: true);
        // The VIP perk shows up only when asked for with includeVipPerk; it is neither active nor
        // counted as bought.
        Assert.Equal((false, 0, 1), (Perks.IsTimedSaleActive(TimedSale8_2xXP), Perks.GetTimeSalesPurchasedCount(TimedSale8_2xXP), Perks.GetAllActiveTimedSales(includeVipPerk: true).Count));

        Perks.GrantSale(TimedSale8_2xXP, 30);
        Perks.GiveFreePerk(TimedSale8_2xXP, 90, isVipPerk: false);
        // Of 30 and 90 minutes the longer remains; they do not add up to 120.
        Assert.Equal(90, Assert.Single(Perks.GetAllActiveTimedSales()).durationInMinutes);
        Perks.UnlockAllPerks(4.99f);
        // Unlocking all does add time: 63 minutes on top of the 90 make 153.
        Assert.Equal((true, 153), (Perks.IsTimedSaleActive(TimedSale16_2hourPower), Perks.GetAllActiveTimedSales().Find(perk => perk.saleType == TimedSale8_2xXP)!.durationInMinutes));
    }

    [Fact]
    public void Another_season_sells_its_pack_at_one_price_until_its_day_is_over()
    {
        const float price = 49.99f;
        SeasonalSaleDefinition.Hold(SeasonalSale_Christmas);
        Sales.Reset();
        Sales.ForceSpecificSale(SeasonalSale_Christmas, price);
        // An ordinary sale would be over after an hour, but the seasonal one keeps its type and
        // price.
        Skip(60);
        Assert.Equal((SeasonalSale_Christmas, price), (Windows.currentSale!.saleType, Windows.currentSale.pricePoint));

        Windows.ShowOnClick();
        BuyWhatShows();
        Assert.Equal((1, price), (game.Player.NumPurchase, game.Player.LastItemPrice));
        Skip(Day);
        Assert.False(Windows.currentSale!.IsSeasonalSale);
    }

    [Fact]
    public void The_weeks_of_the_price_ladder_count_while_a_season_has_the_sale()
    {
        OpenJackpotOffer();
        // Without these two keys the restart begins the ladder's count anew, in the middle of a
        // season.
        Prefs.DeleteKey("waterfall_last_time");
        Prefs.DeleteKey("player_current_sale_v2");
        Restart();
        Assert.True(Windows.currentSale!.IsSeasonalSale);
        // Eight days hold one full week, hence level 1, and also outlast the season.
        Skip(8 * Day);
        Windows.SetSaleAndShow(non_purchasers_reminder);
        Assert.Equal(1, WaterfallSaleHandler.Current.CurrentLevel);
    }

    [Fact]
    public void A_player_without_the_ladder_is_still_invited_to_a_first_purchase_and_who_asks_in_vain_sees_what_he_can_have()
    {
        // The knob switches the ladder off, but a player who has bought nothing still gets its
        // window, with the invitation in it.
        Prefs.SetString("sales_logic", """{"waterfall_enabled":"false"}""");
        Assert.True(Windows.SetSaleAndShow(non_purchasers_reminder));
        game.Step(2);
        Assert.True(Find.One<SalesWaterFallWindow>()!.invitationGroup.Active);
        Windows.CloseCurrentWindow();

        BeBuyer(4.99f);
        Sales.Reset();
        var present = Windows.currentSale;
        Assert.True(Windows.SetSaleAndShow(non_purchasers_reminder));
        // For a buyer the request succeeds without making a new sale: it must be the very same
        // object as before.
        Assert.Same(present, Windows.currentSale);
    }

    [Fact]
    public void The_perk_for_the_jackpot_doubles_the_draws_that_win_until_it_ends()
    {
        static int Draw()
        {
            // The same seed before each draw leaves the perk as the only difference, which lowers
            // the result by exactly the 175 passed in.
            RandomSet.Seed(7);
            // The method is not public and is found by its name, so renaming it breaks this test
            // only when it runs.
            var draw = typeof(SlotMachine).GetMethod("DrawJackpot", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Static)!;
            return (int)draw.Invoke(null, [175])!;
        }

        var plain = Draw();
        Perks.GrantSale(TimedSale7_2xChanceToWinJackpot);
        Assert.Equal(plain - 175, Draw());
        Skip(120);
        Assert.Equal(plain, Draw());
    }

    [Fact]
    public void Perks_of_an_earlier_version_run_on_and_a_player_who_leaves_is_reminded_of_each_once_in_a_while()
    {
        static IEnumerable<string> Reminders() =>
            Platform.StandIn.Of<Platform.NotificationsStandIn>().Waiting.Select(note => note.message).Where(text => text.Contains("perk"));

        // The clock stands at 12:00, so the first perk has 30 minutes left and the second is
        // already over.
        Prefs.SetString("perk_ends", """{"TimedSale8_2xXP":"2026-06-15T12:30:00Z","TimedSale4_Respin":"2026-06-15T11:00:00Z"}""");
        Restart();
        Assert.Equal(TimedSale8_2xXP, Assert.Single(Perks.GetAllActiveTimedSales()).saleType);

        game.World.Pause(true);
        Assert.Equal(["You still have 30 mins left to use your perk!"], Reminders());
        game.World.Pause(false);
        game.Run(6);
        // Leaving again so soon brings no second reminder, although the perk still runs.
        game.World.Pause(true);
        Assert.Empty(Reminders());
    }

    /// <summary>
    /// Starts a weekend as the server would announce it. The run serves as its timestamp and tells
    /// one weekend from the next, and a negative minutesLeft makes one that has already ended.
    /// </summary>
    static void Weekend(string benefit, double minutesLeft, int run = 1) => WeekendBenefitController.Instance!.Initialize(new()
    {
        serverTimestamp = run,
        timeEnd = DateTimeCheat.UtcNow.AddMinutes(minutesLeft),
        eventDataJson = $$"""{"benefit_perk":"{{benefit}}"}""",
    });
}
