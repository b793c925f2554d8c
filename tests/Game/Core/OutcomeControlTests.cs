/*
 * Checks how a spin's wish is chosen and how boards are redrawn until one meets it. Wish returns
 * the kind of steering, the lower and upper end of the wanted payout, and a number of redraws. It
 * also uses up counters in static classes such as SlotsRNGGod and OwedWins, so the order of calls
 * within a test matters. Other tests force a wish and count the draws, or spin for a tournament
 * opponent. The constructor sets a player of level 20 with 1000 credits, for whom nothing is
 * steered until a test arranges it.
 */
namespace Brightwin.Tests;

public sealed class OutcomeControlTests : IDisposable
{
    readonly World world = new();
    readonly TestMachine machine = new();

    /// <summary>
    /// The 1 at the end tells this from a spin that isn't considered for steering, which has −1
    /// there.
    /// </summary>
    static readonly (SpinControl, decimal, decimal, int) nothing = (SpinControl.NATURAL, 0, 0, 1);
    static readonly (SpinControl, decimal, decimal, int) hit = (SpinControl.DESIRE_HIT, 0, 0, 1);

    public OutcomeControlTests()
    {
        Economy.setLevel(1);
        Be(level: 20, credits: 1000);
    }

    public void Dispose() => world.Dispose();

    static void Be(int level, decimal credits) => (App.Player.level, App.Player.credits) = (level, credits);

    static (SpinControl, decimal, decimal, int) Aim(decimal low, decimal high, int redraws) => (SpinControl.TARGET_RANGE, low, high, redraws);

    [Fact]
    public void New_players_are_helped_and_never_run_dry()
    {
        // a spin costs 3 credits
        Be(3, 1199);
        Assert.Equal(hit, machine.Wish());
        Be(3, 1200);
        Assert.Equal(nothing, machine.Wish());
        Be(3, 2);
        // With 2 credits the next spin can't be paid, so a payout range is asked for instead of a
        // mere hit. In the three cases here the upper end is 3000 times the bet level of 1, 2 and
        // 50, and the redraws are 1000 times the lower end, which falls from 9 to 3 as the bet
        // rises.
        Assert.Equal(Aim(9, 3000, 9000), machine.Wish());

        SlotsEngine.Instance.AdjustBetLevel(2);
        Assert.Equal(Aim(6, 6000, 6000), machine.Wish());
        SlotsEngine.Instance.AdjustBetLevel(50);
        Assert.Equal(Aim(3, 150_000, 3000), machine.Wish());

        Be(9, 100);
        SlotsEngine.Instance.AdjustBetLevel(1);
        // At level 9 help is left to chance, about two wishes in five, hence a range around 800 of
        // 2000.
        Assert.InRange(Enumerable.Range(0, 2000).Count(_ => machine.Wish() == hit), 700, 900);
        Be(13, 100);
        Assert.Equal(nothing, machine.Wish());
        SlotsRNGGod.extraFTUXSpins = 2;
        // The tuple is filled from left to right, so the counter is read after the wish has taken
        // one, although that wish steers nothing.
        Assert.Equal((nothing, 1), (machine.Wish(), SlotsRNGGod.extraFTUXSpins));
    }

    /// <summary>Otherwise a newcomer, or anybody on a lucky day, would grow rich by it.</summary>
    [Fact]
    public void The_shipped_game_saves_who_has_staked_all_with_a_modest_win()
    {
        using var shipped = new World();
        GameVariant.Choose(GameVariant.Shipped);
        var spun = new TestMachine();
        SlotsEngine.Instance.AdjustBetLevel(10_000_000);

        foreach (var (level, boosts) in new[] { (3, 0), (20, 1) })
        {
            // A first board that pays 60,000,000 is kept as it came. Once a board of 0 has been
            // refused, the same 60,000,000 is passed over too, and 1,250,000 ends the search,
            // which the retry count shows by falling to −1.
            foreach (decimal[] payouts in new[] { [60_000_000m], new[] { 0, 60_000_000, 1_250_000m } })
            {
                Be(level, 0);
                SlotsRNGGod.boostedSpins = boosts;
                Assert.Equal(SpinControl.TARGET_RANGE, spun.Wish().Item1);
                foreach (var payout in payouts)
                {
                    Assert.True(spun.wish.rngRetriesLeft >= 0);
                    spun.wish.Judge(payout, false);
                }
                Assert.Equal(-1, spun.wish.rngRetriesLeft);
            }
        }
    }

    [Fact]
    public void An_owed_big_win_comes_once_when_its_spins_have_passed()
    {
        (OwedWins.engagementBigWin, OwedWins.engagementBigWinSpins) = (true, 3);
        // The count of 3 includes the current spin: two wishes pass, the third carries the win,
        // and the fourth is free of it.
        Assert.Equal([nothing, nothing, Aim(12, 12_000, 1000), nothing], Enumerable.Range(0, 4).Select(_ => machine.Wish()));

        OwedWins.engagement10XFreespin = true;
        machine.InsertToken(SpinType.FREESPIN, 1, 5);
        Assert.Equal(Aim(15, 3000, 1000), machine.Wish(SpinType.FREESPIN));
        new TestMachine().Wish(SpinType.FREESPIN);
        Assert.False(OwedWins.engagement10XFreespin);
    }

    [Fact]
    public void A_machine_knows_whether_it_has_won_too_seldom()
    {
        (machine.hitrateAvg, machine.freespinHitrate, machine.spinLineLevel) = (0.5m, 4, 3);
        var history = machine.hitrates;
        for (var spin = 0; spin < 9; spin++) history.hitrateAdd(true);
        // Nine hits of nine still give no verdict; with the tenth spin, 9 hits of 10 stand against
        // an average of 0.5.
        Assert.Equal(SpinControl.NATURAL, history.hitrateNext());
        history.hitrateAdd(false);
        Assert.Equal(SpinControl.DESIRE_MISS, history.hitrateNext());
        // the hits fall out of sight after 35 spins
        for (var spin = 0; spin < 34; spin++) history.hitrateAdd(false);
        Assert.Equal(SpinControl.DESIRE_HIT, history.hitrateNext());
        machine.spinLineLevel = 2;
        Assert.Equal(SpinControl.NATURAL, history.hitrateNext());

        for (var spin = 0; spin < 30; spin++) history.advanceHistories();
        Assert.True(history.isLowFreespin());
        for (var hit = 0; hit < 3; hit++) history.hitFreespin();
        for (var spin = 0; spin < 5; spin++) history.advanceHistories();
        // The three hits still count after five advances and are gone after the sixth, where the
        // verdict swings from high to low.
        Assert.True(history.isHighFreespin() && !history.isLowFreespin());
        history.advanceHistories();
        Assert.True(history.isLowFreespin());
    }

    [Fact]
    public void Owed_spins_are_spent_whatever_comes_of_them()
    {
        SlotsRNGGod.boostedSpins = 2;
        PlayerEngagement.earlySessionSpins = 3;
        Assert.Equal(hit, machine.Wish());
        Be(20, 1);
        Assert.Equal(Aim(3, 3000, 1000), machine.Wish());
        Assert.Equal(Aim(2, 300, 1000), machine.Wish());
        // Three wishes clear two boosted and three early spins, so the counters fall side by side.
        // With 1 credit the second and third wish turn from a hit into a payout range.
        Assert.Equal((0, 0), (SlotsRNGGod.boostedSpins, PlayerEngagement.earlySessionSpins));
        Assert.Equal(nothing, machine.Wish());

        SlotsRNGGod.fifthBoostedSpins = 1000;
        // All 1000 are used up, though just about one in five steers anything.
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => machine.Wish().Wish != SpinControl.NATURAL), 150, 250);
        Assert.Equal(0, SlotsRNGGod.fifthBoostedSpins);
    }

    [Fact]
    public void Only_paid_spins_that_nothing_forces_are_steered()
    {
        SlotsRNGGod.boostedSpins = 1;
        foreach (var type in (SpinType[])[SpinType.BONUS, SpinType.RESPIN, SpinType.TOURNAMENT])
            Assert.Equal((SpinControl.NATURAL, 0, 0, -1), machine.Wish(type));

        SlotsEngine.Instance.debugForceFixed = true;
        Assert.Equal((SpinControl.NATURAL, 0, 0, -1), machine.Wish());
        Assert.Equal(1, SlotsRNGGod.boostedSpins);

        SlotsEngine.Instance.debugForceFixed = false;
        SlotsEngine.Instance.debugForceLoss = true;
        Assert.Equal((SpinControl.FORCE_LOSS, 0, 0, 1), machine.Wish());
        SlotsEngine.Instance.debugForceLoss = false;
        SlotsEngine.Instance.debugGetBigWins = true;
        Assert.Equal(Aim(12, 1_200_000, 1000), machine.Wish());
    }

    [Fact]
    public void Free_spins_of_new_players_are_kept_on_their_way_to_ten_bets()
    {
        machine.startingFreespinCount = 10;
        machine.InsertToken(SpinType.FREESPIN, 1, 4);
        machine.totalFreespinPayout = 10;
        Assert.Equal((SpinControl.NATURAL, 0, 0, -1), machine.Wish(SpinType.FREESPIN));

        // 20 of 30 credits are missing with 4 of 10 spins left
        machine.freespinRetryCount = 1;
        var (wish, low, high, redraws) = machine.Wish(SpinType.FREESPIN);
        Assert.Equal((SpinControl.TARGET_RANGE, 5.333m, 3000m, 1000), (wish, Math.Round(low, 3), high, redraws));

        Prefs.SetInt("got_retry_bonus", 1);
        // The stored flag stops the help at level 20 but not at level 1.
        Assert.Equal(SpinControl.NATURAL, machine.Wish(SpinType.FREESPIN).Wish);
        Be(1, 1000);
        Assert.Equal(SpinControl.TARGET_RANGE, machine.Wish(SpinType.FREESPIN).Wish);
        machine.totalFreespinPayout = 18;
        // Six of ten spins are over, and six tenths of 30 credits are 18, so the round no longer
        // lags.
        Assert.Equal(SpinControl.NATURAL, machine.Wish(SpinType.FREESPIN).Wish);
    }

    [Fact]
    public void A_very_high_balance_meets_bad_luck_until_outcome_control_ends()
    {
        SlotsRNGGod.negativeRNGThreshold = 10;
        SlotsRNGGod.negativeRNGPercent = 100;
        Be(20, 200_000_000);
        Assert.Equal((SpinControl.DESIRE_MISS, 0, 0, 1), machine.Wish());
        Be(20, 199_999_999);
        Assert.Equal(nothing, machine.Wish());

        App.Player.NumPurchase = 1;
        Be(20, 1_400_000_000);
        Assert.Equal(nothing, machine.Wish());
        Be(20, 200_000_000);
        Assert.Equal(SpinControl.DESIRE_MISS, machine.Wish().Wish);

        App.Player.NumPurchase = 0;
        Be(20, 1_400_000_000);
        machine.Wish();
        Be(20, 200_000_000);
        // A wish made at 1,400,000,000 without a purchase ends the bad luck, which stays away when
        // the balance is back at 200,000,000. With a purchase the same detour changed nothing.
        Assert.Equal(nothing, machine.Wish());
    }

    [Theory]
    [InlineData(SpinControl.DESIRE_MISS, "03", 2)]
    [InlineData(SpinControl.DESIRE_HIT, "03", 1)]
    [InlineData(SpinControl.DESIRE_HIT, "04 05 06 07", 2)]
    [InlineData(SpinControl.GUARANTEE_HIT, "xp", 10_000)]
    [InlineData(SpinControl.FORCE_LOSS, "03", 10_000)]
    public void A_wish_ends_with_the_first_board_that_meets_it_or_the_last(SpinControl wish, string strip, int draws)
    {
        var steered = new TestMachine(m => m.SetStrip(strip)) { Forced = wish };
        // Without payouts the long strip can't win. The strip 03 wins on each board, so a desired
        // miss costs one redraw, and a forced loss runs through all 10,000 draws.
        if (strip.Length > 2) steered.payoutData = new Dictionary<string, int[]>();
        steered.Spin();
        Assert.Equal((draws, wish.ToString(), draws > 1), (steered.Draws, steered.wish.lastSpinControl, steered.wish.lastSpinRetried));
    }

    [Fact]
    public void A_forced_loss_ends_the_search_for_a_hit()
    {
        var steered = new TestMachine(m => m.SetStrip("xp")) { Forced = SpinControl.GUARANTEE_HIT | SpinControl.FORCE_LOSS, payoutData = new Dictionary<string, int[]>() };
        steered.Spin();
        // The first board loses, which meets the loss and ends the search although the hit joined
        // with it is unmet.
        Assert.Equal(1, steered.Draws);
    }

    [Fact]
    public void An_opponent_spins_on_a_board_of_its_own()
    {
        machine.Show(SpinType.TOURNAMENT, "03 04 05 06 07", "03 04 05 06 07", "03 04 05 06 07");
        var board = machine.Row(0);
        // ToList runs the spins before the board is compared; Select on its own would have run
        // none yet.
        var won = Enumerable.Range(0, 2000).Select(_ => machine.RunOpponentTournamentSpin()).ToList();
        Assert.Equal((board, 0), (machine.Row(0), machine.GetTokenCount(SpinType.FREESPIN)));
        Assert.True(won.Distinct().Count() > 5 && won.Contains(0));

        var sure = new TestMachine(m => m.SetStrip("03"));
        sure.Show(SpinType.TOURNAMENT, "04 05 06 07 08", "04 05 06 07 08", "04 05 06 07 08");
        // The strip holds one symbol, so the sum is certain, 300, although the board on show has
        // none of it.
        Assert.Equal(3 * 50 * 2, sure.RunOpponentTournamentSpin());
    }
}
