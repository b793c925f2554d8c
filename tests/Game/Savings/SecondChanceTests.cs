/*
 * Checks the offers that give a player something back: the multiplier wheel, the purchase that
 * recoups losses, insurance and weekly cash back. Each test sets the player, the knobs or a stored
 * record, lets time pass with Skip, and compares exact credits or package names. Where a claim
 * must pay only once, it is made twice; where it must be saved, Restart comes before the balance
 * is read.
 */
namespace Brightwin.Tests;

public sealed class SecondChanceTests : SavingsGame
{
    const string TwoPrices = """{"2.99": 1, "199.99": 80}""";

    /// <summary>
    /// The price steps up with the prize: with the built-in table 0.4 packs cost 1.99 and 0.5 packs
    /// 4.99, and at 76 packs the wheel is no longer available. A knob with a single price, or one
    /// that is no table, gives the same 1.99 as an empty one.
    /// </summary>
    [Theory]
    [InlineData("{}", 0.4, 1.99f)]
    [InlineData("{}", 0.5, 4.99f)]
    [InlineData("{}", 75, 199.99f)]
    [InlineData("{}", 76, null)]
    [InlineData(TwoPrices, 0.9, 2.99f)]
    [InlineData(TwoPrices, 79, 199.99f)]
    [InlineData("""{"2.99": 1}""", 0.4, 1.99f)]
    [InlineData("7", 0.4, 1.99f)]
    public void Wheel_spins_cost_more_for_a_greater_prize(string knob, decimal packs, float? price)
    {
        SetKnob("mult_wheel_prices", knob);
        // No prize opens the wheel before the level is set to 5, so the order of these lines
        // matters.
        Assert.False(MultiplierWheelManager.Instance.IsAvailable(packs * Pack));
        Player.level = 5;
        Assert.Equal(price, MultiplierWheelManager.Instance.IsAvailable(packs * Pack) ? MultiplierWheelPrices.PricePoint(packs * Pack) : null);
    }

    /// <summary>
    /// A wedge counts once however often it is hit. Wedges 0 to 6 together make 10, and the round
    /// is not done yet; the last row goes on to 50, so golden 6 brings another factor of 5. The
    /// second row is done although wedges 2 to 6 never came up, so the number of spins ends a round
    /// too.
    /// </summary>
    [Theory]
    [InlineData("113", 2.56, false)]
    [InlineData("00000000001", 1.25, true)]
    [InlineData("0123456", 10, false)]
    [InlineData("000012345666", 50, true)]
    public void Each_wedge_multiplies_once_within_ten_spins_and_all_lead_to_one_golden_spin(string wedges, decimal multiplier, bool isDone)
    {
        MultiplierWheelRecord.Current.spinsLeft = 12;
        var round = new MultiplierWheelRound(100);
        foreach (var wedge in wedges) round.Spin(wedge - '0', golden: 6);
        Assert.Equal((100 * multiplier, isDone), (round.TotalPrize, round.IsDone));
        // The stored stock of spins falls by what the round reports as performed, not by the
        // number of calls to Spin.
        Assert.Equal(12 - round.SpinsPerformed, MultiplierWheelRecord.Current.spinsLeft);
    }

    [Fact]
    public void Prizes_take_turns_on_the_wheel_and_come_back_also_when_it_never_shows()
    {
        game.InLobby().Player.level = 5;
        List<decimal> returned = [];
        foreach (var prize in new[] { 1, 2, 3 }) MultiplierWheelManager.Instance.ShowPopup(prize, (total, _) => returned.Add(total));
        // Clearing takes one wheel away unseen, so only two are left to close in the loop, yet all
        // three prizes return in their order.
        OtherWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        for (var i = 0; i < 2; i++)
        {
            game.RunUntil(() => Find.One<MultiplierWheelPopup>() != null, "the wheel");
            game.Click("closeButton");
        }
        Assert.Equal([1, 2, 3], returned);
    }

    [Theory]
    [InlineData("led away")]
    [InlineData("closed")]
    [InlineData("killed")]
    public void The_golden_spin_is_paid_also_to_who_is_led_away_from_it_and_when_the_game_ends(string end)
    {
        // Level and stock of spins must be there before the popup opens, since the wheel needs
        // both.
        game.InLobby().Player.level = 5;
        MultiplierWheelRecord.Current.spinsLeft = MultiplierWheelRound.WHEEL_WEDGE_NUM;
        var before = Player.credits;
        MultiplierWheelManager.Instance.ShowPopup(100, (total, _) => Player.credits += total - 100);
        // Landing on each wedge once leaves only the golden spin open, which every one of the
        // three ends must still pay.
        for (var wedge = 0; wedge < MultiplierWheelRound.WHEEL_WEDGE_NUM; wedge++) MultiplierWheelManager.Instance.Round!.Spin(wedge, golden: 5);
        game.Step();

        if (end == "killed") Prefs.Store.Abandon();
        if (end == "led away")
        {
            OtherWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        }
        else
        {
            Restart();
            game.InLobby();
        }
        // The callback adds the total less the prize of 100, so 3900 stands for a total of 4000,
        // forty times the prize. Player is looked up anew here and so belongs to the restarted
        // game.
        Assert.Equal(3900, Player.credits - before);
    }

    /// <summary>
    /// Both limits are themselves excluded: 20,000,000 and 6,000,000,000 get no offer, one credit
    /// inside either limit does. Of is called for the excluded losses too and must cope with them.
    /// </summary>
    [Theory]
    [InlineData(20_000_000, null)]
    [InlineData(20_000_001, "id_recoup1")]
    [InlineData(120_000_000, "id_recoup2")]
    [InlineData(5_999_999_999, "id_recoup13")]
    [InlineData(6_000_000_000, null)]
    public void Losses_between_the_smallest_pack_and_twice_the_largest_can_be_bought_back(long losses, string? package)
    {
        Assert.Equal(package, RecoupOffer.IsWorthOffering(losses) ? RecoupOffer.Of(losses).Plain.InternalId : null);
        Assert.Null(RecoupOffer.Of(losses).Bonus);
    }

    /// <summary>
    /// Someone who never bought gets the new deals, rising at 16 and by 30 days. A former buyer's
    /// deal goes by the last price and the days: after 199.99 it is the sixth at 11 days but the
    /// first at 60.
    /// </summary>
    [Theory]
    [InlineData(0, 9.9, null)]
    [InlineData(0, 15.9, "new_insurance_promo1")]
    [InlineData(0, 16, "new_insurance_promo2")]
    [InlineData(0, 30, "new_insurance_promo3")]
    [InlineData(4.99f, 9.9, null)]
    [InlineData(4.99f, 10, "lapsed_insurance_promo2")]
    [InlineData(19.99f, 14, "lapsed_insurance_promo3")]
    [InlineData(199.99f, 11, "lapsed_insurance_promo6")]
    [InlineData(199.99f, 60, "lapsed_insurance_promo1")]
    public void The_insurance_deal_follows_the_days_without_a_purchase(float lastPrice, double days, string? deal)
    {
        (Player.NumPurchase, Player.LastItemPrice) = (lastPrice > 0 ? 1 : 0, lastPrice);
        // Both dates are set alike, so a row holds whichever of them the terms count from.
        Player.created_at = Player.last_purchase = DateTimeCheat.UtcNow.AddDays(-days);
        Assert.Equal(deal, new InsuranceTerms().DetermineUserCreditSceme(Player)?.Id);
    }

    [Theory]
    [InlineData("""{"Enabled": true, "ExtraChipPayout": 50}""", 23, 167, 25_000_000)]
    [InlineData("""{"Enabled": false}""", 1, 1, 50_000_000)]
    [InlineData("""{"Enabled": true, "DaysPromo1": "soon"}""", 1, 1, 50_000_000)]
    [InlineData("""{"Enabled": true}""", 25, 1, 0)]
    [InlineData("""{"Enabled": true}""", 1, 169, 0)]
    public void A_policy_pays_once_for_credits_lost_within_a_day_and_claimed_within_a_week(string knob, int hoursToLoss, int hoursToClaim, int paid)
    {
        SetKnob("insurance", knob);
        InsurancePolicyManager.OnPurchase(PackagesManager.FindForSale("new_insurance_promo1")!);
        Confirm();
        // with all that it brings, a pack that is bought meanwhile needn't be lost as well
        var bought = -Player.credits;
        // Subtracting the balance before and adding the one after leaves in bought just what the
        // pack brought.
        Buy(Package("id_credits1"));
        bought += Player.credits;
        Skip(TimeSpan.FromHours(hoursToLoss));
        // The first balance is one credit too high to count as lost, which the check at the start
        // of the second turn proves. The second balance, bought plus 600, is the highest that
        // makes the policy pay.
        foreach (var balance in new[] { bought + 601, bought + 600 })
        {
            Assert.False(InsurancePolicy.Current.IsPayable);
            Player.SetCredits(balance);
            InsurancePolicyManager.JudgeBalance(null!, null!);
        }

        Skip(TimeSpan.FromHours(hoursToClaim));
        // The left call runs first and may pay; the second must be refused even then.
        Assert.Equal((paid > 0, false), (InsurancePolicyManager.Redeem(), InsurancePolicyManager.Redeem()));
        Restart();
        Assert.Equal(bought + 600 + paid, Player.credits);
    }

    [Theory]
    [InlineData(1, 20, 55)]
    [InlineData(8, 55, 0)]
    [InlineData(15, 0, 0)]
    public void Cash_back_waits_a_week_and_what_is_bought_meanwhile_counts_for_the_next(int daysAfterFriday, int millionsCounted, int millionsLeft)
    {
        Buy(Package("id_credits1"));
        CashBackController.CollectCashBackAmount(CashBackController.CashBackCurrAmount);
        Assert.False(CashBackController.IsCashBackAvailable);
        // From Wednesday noon, 37 hours lead to one in the morning on Friday, so the second pack
        // falls into the new week.
        Skip(TimeSpan.FromHours(37));
        Restart();
        Buy(Package("id_credits2"));

        Skip(TimeSpan.FromDays(daysAfterFriday));
        // At this level 20 million counted pay 1 million, a twentieth. On the eighth day only the
        // 55 million of the last week count, and the unclaimed 20 million are gone.
        Player.VipPonts = VipEconomy.Levels[14].req_points;
        var before = Player.credits;
        CashBackController.CollectCashBackAmount(CashBackController.CashBackCurrAmount);
        // A second claim at once must add nothing, or the difference below would be too large.
        CashBackController.CollectCashBackAmount(CashBackController.CashBackCurrAmount);
        Restart();
        Assert.Equal((millionsCounted * 50_000, millionsLeft * 1_000_000), (Player.credits - before, CashBackRecord.Current.cashBackCredits));
        Assert.Equal(DayOfWeek.Friday, CashBackRecord.Current.cashBackCollectTime?.DayOfWeek);
    }
}
