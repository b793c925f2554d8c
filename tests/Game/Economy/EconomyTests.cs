/*
 * Checks the bet ladder, the experience needs, the multiplier wheel and the level bonus that
 * Economy derives from the player's level, the machine, the balance and server settings. Economy
 * is static, so each test gets a fresh World and disposes it afterwards. The usual path is to put
 * settings in Prefs or on the player, call setLevel or a recalculation, then read the whole ladder
 * through getBetCount and getBet.
 */
namespace Brightwin.Tests;

public sealed class EconomyTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    static decimal[] Ladder => [.. Enumerable.Range(0, Economy.getBetCount()).Select(Economy.getBet)];

    /// <summary>
    /// The knob is written as JSON text and not as a number, which lets a case send something
    /// unreadable such as "x".
    /// </summary>
    static void TellMaxBet(string knob) => Prefs.SetString("gameplay", $$"""{"maxbet":"{{knob}}"}""");

    [Theory]
    [InlineData(0, 1, 100, 2, false)]
    [InlineData(4, 4, 750, 3, false)]
    [InlineData(5, 5, 1_250, 4, true)]
    [InlineData(9, 9, 3_250, 6, true)]
    [InlineData(24, 24, 18_250, 11, false)]
    [InlineData(49, 49, 68_250, 11, false)]
    [InlineData(74, 74, 143_250, 11, false)]
    [InlineData(99, 99, 243_250, 11, false)]
    [InlineData(101, 101, 253_250, 11, false)]
    [InlineData(150, 150, 498_250, 11, false)]
    public void A_level_has_its_need_and_its_bets(int asked, int reached, int need, int bets, bool unlocked)
    {
        Economy.setLevel(asked);
        // Level 0 is raised to 1, and that row expects incMaxBet to be true although its last
        // column says false, because of the asked == 0 term.
        Assert.Equal((reached, need, bets, asked == 0 || unlocked), (Economy.currentLevel, Economy.xpNeeded, Economy.getBetCount(), Economy.incMaxBet));
    }

    [Fact]
    public void Bets_are_multiples_of_the_machines_price_and_any_index_is_safe()
    {
        SlotsEngine.Instance.SetMachine(MachineType.Knight, FactoryMode.RizOdodorav, 1_000);
        world.Step();
        world.Step();
        // Before any setLevel index 5 yields 1,000. Once level 1 has its two bets, an index below
        // the ladder gives the first bet and one beyond it the last.
        Assert.Equal(1_000, Economy.getBet(5));
        Economy.setLevel(5);
        Economy.setLevel(1);
        Assert.Equal([1_000m, 2_000m, 1_000m, 2_000m], new[] { 0, 1, -3, 99 }.Select(Economy.getBet));
    }

    [Theory]
    [InlineData(19, "1000", "1 2 3 5 10 15 20 30 50 75 100 300 500 750 1000")]
    [InlineData(19, "150", "1 2 3 5 10 15 20 30 50 75 100 300")]
    [InlineData(19, "50", "1 2 3 5 10 15 20 30 50")]
    [InlineData(19, "10", "1 2 3 5 10 15 20 30 50 75 100")]
    [InlineData(19, "x", "1 2 3 5 10 15 20 30 50 75 100")]
    [InlineData(5, "1000", "1 2 3 5")]
    public void The_server_may_cut_or_extend_the_ladder(int level, string knob, string ladder)
    {
        Economy.setLevel(level);
        TellMaxBet(knob);
        Economy.UpdateMaxBet();
        // The second call must leave the ladder as the first one made it.
        Economy.UpdateMaxBet();
        Assert.Equal(ladder, string.Join(' ', Ladder));
    }

    [Theory]
    [InlineData("40")]
    [InlineData("100")]
    [InlineData("1000")]
    public void Whatever_top_the_server_asks_for_a_level_takes_no_bet_away_and_announces_only_a_higher_top(string knob)
    {
        TellMaxBet(knob);
        Economy.setLevel(1);
        for (var level = 2; level <= 20; level++)
        {
            var before = Ladder;
            Economy.setLevel(level);
            // Bets present before the level-up must all still be there, so a player never loses
            // the bet he was using; new ones may only be added in ascending order.
            Assert.Empty(before.Except(Ladder));
            Assert.Equal(Ladder.Order(), Ladder);
            Assert.Equal(Ladder[^1] > before[^1], Economy.incMaxBet);
        }
    }

    [Theory]
    [InlineData(1_234_567, "24000 33000 37000 55000 120000 300000 550000 1200000")]
    [InlineData(50, "1 2 5 12 22 50 33000")]
    [InlineData(0.5, "1 3 33000")]
    public void Where_bets_follow_the_balance_they_are_shares_of_it_and_the_selected_one(double credits, string bets)
    {
        SlotsEngine.Instance.SetMachine(MachineType.ThreeReelWays, FactoryMode.RizOdodorav, 1);
        SlotsEngine.Instance.AdjustBetLevel(33_000);
        (Economy.usingPercentageBets, App.Player.credits) = (true, (decimal)credits * SlotMachine.Current.betBaseMult);
        Economy.recalcPercentageBets();
        Assert.Equal(bets.Split(' ').Select(decimal.Parse).Order(), Ladder);
    }

    [Fact]
    public void Where_bets_follow_the_balance_the_player_finds_back_to_the_bet_of_his_last_spin()
    {
        var engine = SlotsEngine.Instance;
        engine.SetMachine(MachineType.ThreeReelWays, FactoryMode.RizOdodorav, 1);
        (Economy.usingPercentageBets, App.Player.credits) = (true, 1_234_567 * SlotMachine.Current.betBaseMult);
        // With this balance the neighbours are 24,000, 33,000 and 37,000. If 33,000 dropped out of
        // the ladder after the step down, the step up would end on 37,000.
        engine.SelectForPlayer(33_000);
        engine.DecrementBet(autoadjust: true);
        Assert.Equal(24_000, SlotsEngine.SelectedBet);
        engine.IncrementBet(autoadjust: true);
        Assert.Equal(33_000, SlotsEngine.SelectedBet);
    }

    [Theory]
    [InlineData(7, "7 10 50 100 250")]
    [InlineData(12, "10 50 100 250 500")]
    [InlineData(-1, "1 2")]
    public void Staff_may_force_the_bets_of_a_tier(int tier, string ladder)
    {
        CompanyDevices.AdmitThisDevice();
        Economy.setLevel(1);
        Economy.currentBetTier = tier;
        Economy.onMachineLeveling();
        Assert.Equal(ladder, string.Join(' ', Ladder));
    }

    [Fact]
    public void Multipliers_without_a_weight_each_give_way_to_the_built_in_wheel()
    {
        // Three multipliers with two weights do not match, so the spin uses the built-in wheel of
        // 20 fields with 10 as its highest.
        Economy.initMultiplierWheelValues([2, 3, 4], [1, 0]);
        Economy.spinMultiplierWheel();
        var wheel = Economy.multiplierWheel.ToArray();
        Assert.Equal((20, 10m), (wheel.Length, wheel.Max()));

        Economy.initMultiplierWheelValues([2, 3], [1, 0]);
        // Matching lists alone do not replace a wheel that already exists;
        // constructMultiplierWheel has to be called for the new values to count.
        Economy.spinMultiplierWheel();
        Assert.Equal(wheel, Economy.multiplierWheel);
        Economy.constructMultiplierWheel();
        // The 3 has weight 0, so repeated spins must all land on the 2.
        for (var spin = 0; spin < 20; spin++)
        {
            Economy.spinMultiplierWheel();
            Assert.Equal(2, Economy.multiplierWheel[Economy.multiplierWheelResultIndex]);
        }
    }

    [Fact]
    public void The_curve_version_is_stored_and_the_level_bonus_follows_it()
    {
        Economy.setLevel(3);
        // The bonus is 52,500 on curve 1 and a tenth of it, 5,250, on curve 2, without another
        // setLevel in between.
        Assert.Equal((1, 20_000_000 * 0.002625m), (Economy.LevelCurveEcon, Economy.levelCreditBonus));
        Economy.LevelCurveEcon = 2;
        Assert.Equal((2, 20_000_000 * 0.0002625m), (Prefs.GetInt("LevelCurveEcon"), Economy.levelCreditBonus));
    }
}
