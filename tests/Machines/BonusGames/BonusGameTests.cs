/*
 * Checks the bonus features of several slot machines, such as coin collectors, prize wheels, card
 * hands, a race and jackpot pots, by comparing payouts and counters with worked-out numbers. Most
 * tests lay a board with Show and pass the machine to Finish, which runs the reels-stopped step
 * and then the payout step and returns the credits won. Tests of random outcomes use Play, which
 * inserts a token and runs a whole sampled spin. xUnit builds a new instance for each test case,
 * so the World field, the seed, the variant, the level and the bet level are set afresh before the
 * test and the World is disposed after it.
 */
using Brightwin.Machines;
using static Brightwin.Machines.RediruzUvazaZazuzSlotMachine;

namespace Brightwin.Tests;

public sealed class BonusGameTests : IDisposable
{
    readonly World world = new();

    public BonusGameTests()
    {
        // Some tests loop until a random outcome turns up or expect certain outcomes within a
        // number of spins, so they rely on a fixed seed to take the same course on each run.
        RandomSet.Seed(27);
        GameVariant.Choose(GameVariant.Shipped);
        Economy.setLevel(1);
        SlotsEngine.Instance.AdjustBetLevel(Economy.getBet(0));
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Both steps are needed, in this order: the pot test shows that pots still hold their value
    /// after the first and change in the second.
    /// </summary>
    static decimal Finish(SlotMachine machine)
    {
        machine.RunMachineReelsStopped();
        machine.RunMachinePayout();
        return machine.finalCreditPayout;
    }

    static void Play(SlotMachine machine)
    {
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        machine.RunSampledSpin();
    }

    /// <summary>
    /// Rows run from the top and codes from the first reel. In the first case the two "sc" coins
    /// are paid as a sum because "mg" stands on the last reel; in the second the coins still get
    /// values but pay 0.
    /// </summary>
    [Theory]
    [InlineData("sc 02 03 sc mg", 2, true)]
    [InlineData("sc 02 03 sc 05", 2, false)]
    [InlineData("01 02 03 04 mg", 0, false)]
    public void Coins_pay_only_with_a_collector(string row, int coins, bool collects)
    {
        const string nothing = "01 02 03 04 05";
        var machine = new BuriedTreasureSlotMachine { sampling = true }.Show(SpinType.NORMAL, row, nothing, nothing, nothing);

        var values = machine.coinResults.Cast<decimal>().Where(credits => credits > 0).ToList();
        Assert.Equal(coins, values.Count);
        // A coin's credits divided by 40 must be one of the machine's coin values, so a coin of
        // 200 credits is looked up as 5.
        Assert.All(values, credits => Assert.Contains((int)(credits / 40), machine.coinValues));
        Assert.Equal(collects ? values.Sum() : 0, Finish(machine));
        // Cell [4, 0] is where the collector stands. In the third case it has no coins to collect
        // and must stay unmarked.
        Assert.Equal(collects, machine.scatterWinningSymbols[4, 0]);
    }

    [Fact]
    public void Coins_have_a_prize_before_the_first_spin()
    {
        var machine = new BuriedTreasureSlotMachine();
        machine.SetSymbol(0, 0, SlotMachine.SYMBOL_SCATTER);
        machine.OnEntered();
        Assert.True(machine.coinResults[0, 0] > 0);
    }

    /// <summary>
    /// Three bonus symbols are needed, but wedges are counted by reel. The second case has three
    /// symbols on two reels and wins two wedges, 3 + 20; the third covers the same two reels with
    /// two symbols and wins nothing.
    /// </summary>
    [Theory]
    [InlineData("bo 02 bo 04 bo", "01 02 03 04 05", 18, 3, 25 + 3 + 7)]
    [InlineData("bo bo 03 04 05", "01 bo 03 04 05", 0, 7, 3 + 20)]
    [InlineData("bo bo 03 04 05", "01 02 03 04 05", 0, 7, 0)]
    public void Each_bonus_reel_wins_one_wedge_and_no_round_opens(string first, string second, int lowerStop, int upperStop, int bets)
    {
        var machine = new VertRampSlotMachine { sampling = true }.Show(SpinType.NORMAL, first, second, "01 02 03 04 05", "01 02 03 04 05");
        (machine.wheelStop[0], machine.wheelStop[1]) = (lowerStop, upperStop);

        // The wedges of the first case add up to 35, so its payout must be 35 * 50 = 1750.
        Assert.Equal(bets * 50, Finish(machine));
        Assert.Equal((false, SpinType.NONE), (machine.freespinFeatureTriggered, machine.NextToken()));
    }

    /// <summary>
    /// Ways are counted by multiplying the matching symbols of the reels. In the second case the
    /// middle reel offers a wild and a plain 07, so if the wheel said 3 the payout would be 20 * (1
    /// * 3 + 1) = 80.
    /// </summary>
    [Theory]
    [InlineData("07 wi 07", "05 08 07", 2, 0)]
    [InlineData("07 wi 07", "05 07 08", 1, 1)]
    [InlineData("07 wi 08", "05 07 08", 0, 0)]
    public void A_wild_counts_as_many_symbols_as_its_wheel_says(string first, string second, int waysThroughWild, int plainWays)
    {
        var machine = new ThreeReelWaysSlotMachine { sampling = true }.Show(SpinType.NORMAL, first, second, "06 09 10");

        Assert.Equal(20 * (waysThroughWild * machine.GetWildValues()[machine.wildIndex] + plainWays), Finish(machine));
    }

    /// <summary>
    /// The best total not above 21 is taken over the hand's leading cards, with 01 as 1 or 11. For
    /// "01 05 09 03 13" the totals are 16, 15 and 18 before the last card goes over, so it stands
    /// at 18 with four cards; for "01 05 09 10 02" 16 with two cards is never beaten.
    /// </summary>
    [Theory]
    [InlineData("01 05 09 03 13", 18, 4)]
    [InlineData("01 05 09 10 02", 16, 2)]
    [InlineData("10 05 09 02 02", 15, 2)]
    [InlineData("02 02 03 02 04", 13, 5)]
    [InlineData("01 12 10 02 02", 21, 2)]
    [InlineData("01 01", 12, 2)]
    public void A_hand_stands_at_its_best(string cards, int total, int length) => Assert.Equal(new(total, length), CardHand.Of(cards.Split(' ')));

    /// <summary>
    /// In the first case the dealer has 16 and the rows reach 19, 20 and 16, so two beat him and
    /// the tie does not. In the last he has 21, which no row can beat, yet free spins are won.
    /// </summary>
    [Theory]
    [InlineData("13 06", "10 09 10 10 10", "02 03 04 05 06", 12, 0)]
    [InlineData("13 12", "10 10 10 10 10", "01 12 05 05 05", 10, 0)]
    [InlineData("13 01", "11 01 10 10 10", "07 07 07 10 10", 0, 8)]
    public void Hands_above_the_dealer_pay_his_multiplier(string dealer, string first, string second, int pays, int freeSpins)
    {
        var machine = new BeatTheDealerSlotMachine { sampling = true }.Show(SpinType.NORMAL, first, second, "10 06 10 10 10");
        // The two cards are cut out of a text such as "13 06": characters 0 and 1, then what
        // follows the space.
        machine.Deal(dealer[..2], dealer[3..]);
        // Show tallied the board before this hand was dealt, so the wins have to be worked out
        // again against it.
        machine.RetallyAfterMod();

        Assert.Equal((pays, freeSpins), ((int)Finish(machine), machine.GetTokenCount(SpinType.FREESPIN)));
        // the two cards that win free spins are shown even when they pay nothing
        Assert.Equal(freeSpins > 0 ? 2 : 0, ReelsManager.CellsOf(machine.scatterWinningSymbols).Count());
    }

    [Fact]
    public void In_free_spins_only_21_wins_and_each_win_raises_the_multiplier_until_a_replay()
    {
        const string twenty = "10 10 10 10 10", sevens = "07 07 07 10 10";
        var machine = new BeatTheDealerSlotMachine { sampling = true };

        // The query plays the four spins one after another on the same machine, so the multiplier
        // carries over: 5 * 1, then a row of 20 that pays nothing and leaves it at 2, then 5 * 2
        // and 5 * 3.
        Assert.Equal([5m, 0, 10, 15], new[] { sevens, twenty, sevens, sevens }.Select(row => Finish(machine.Show(SpinType.FREESPIN, row, twenty, twenty))));
        machine.RetryFreespins();
        Assert.Equal(1, machine.shownMultiplier);
    }

    [Fact]
    public void Runners_move_one_step_and_three_to_five_more_for_a_win_until_a_race_begins_anew()
    {
        var machine = new RacetrackSlotMachine { sampling = true, sampleWithFTUX = true };
        var (rolls, spinsOfOneWinner) = (new HashSet<int>(), 0);
        while (machine is { playerWins: false, opponentWins: false })
        {
            var before = machine.playerPosition;
            Play(machine);
            // The track ends at 180: a player at 178 who moves 1 + 4 stops at 180, not 183.
            Assert.Equal(Math.Min(before + 1 + machine.playerMoved, 180), machine.playerPosition);
            Assert.Equal((machine.finalCreditPayout > 0, machine.opponentPayout > 0), (machine.playerMoved > 0, machine.opponentMoved > 0));
            rolls.Add(machine.playerMoved);
            // The comparisons bind tighter than the inequality, so this counts spins on which
            // exactly one runner moved extra. At least one such spin shows that the two do not win
            // in step.
            if (machine.playerMoved > 0 != machine.opponentMoved > 0) spinsOfOneWinner++;
        }
        Assert.Equal([0, 3, 4, 5], rolls.Order());
        Assert.NotEqual(0, spinsOfOneWinner);
        Assert.Equal(0, machine.unpaidPrize);

        // The spin after a finished race starts from position 0 with a new prize, which holds just
        // what this spin contributed.
        Play(machine);
        Assert.Equal((machine.playerContribute, 1 + machine.playerMoved), (machine.prize, machine.playerPosition));
        // From 179 the player's single step is enough to reach the end. With the opponent placed
        // just as near, the player alone must be declared the winner.
        machine.PlaceRunners(179, 179);
        Play(machine);
        Assert.Equal((true, false), (machine.playerWins, machine.opponentWins));
    }

    /// <summary>
    /// Counting stops at the first reel without a bonus symbol. In the second case the two on the
    /// last reel are lost behind the gap on the fourth, which leaves 3.
    /// </summary>
    [Theory]
    [InlineData("bo bo 02 bo 04", "00 01 02 03 04", 0, 0)]
    [InlineData("bo bo bo 03 bo", "00 01 02 03 bo", 3, 1)]
    [InlineData("bo bo bo bo bo", "bo bo bo bo bo", 10, 2)]
    public void Bonus_symbols_count_from_the_first_reel_without_a_gap(string first, string second, int counted, int totalBets)
    {
        foreach (var type in new[] { SpinType.NORMAL, SpinType.FREESPIN })
        {
            var machine = new RediruzUvazaZazuzSlotMachine { sampling = true }.Show(type, first, second, "00 01 02 03 04", "00 01 02 03 04");
            var values = machine.fgSymbolValues.Cast<int>().Where(spins => spins > 0).ToList();
            Finish(machine);

            Assert.Equal((counted, values.Sum(), totalBets * 100m), (values.Count, machine.GetTokenCount(SpinType.FREESPIN), machine.freespinHitCreditValue));
            // In a free spin the symbols still add spins and credits, but they must not trigger
            // the feature again.
            Assert.Equal(counted > 0 && type == SpinType.NORMAL, machine.freespinFeatureTriggered);
        }
    }

    [Fact]
    public void Number_drums_stop_the_lowest_first_whenever_they_are_told_to()
    {
        var template = Resources.Load<Template<RediruzUvazaZazuzScroller>>("prefabs/BonusGames/DialScroller")!;
        // The drums are told to stop after two different waits, because the order must not depend
        // on the moment of the call.
        foreach (var framesBefore in new[] { 55, 85 })
        {
            var drums = SymbolValues.Select(_ => template.Copy(new SceneObject("cell"))).ToList();
            foreach (var (drum, value) in drums.Zip(SymbolValues)) drum.destination = value;
            foreach (var drum in drums) drum.Show();
            Run(25);
            foreach (var drum in drums) drum.StartSlow();
            Run(framesBefore);
            foreach (var drum in drums) drum.StartStop();

            var stopped = new List<int>();
            for (var frame = 0; frame < 180; frame++)
            {
                Run(1);
                // Each drum is noted in the first frame that finds it stopped. ToList completes
                // the query before the list it reads from is extended.
                stopped.AddRange(drums.Where(drum => drum.ActuralStoped).Select(drum => drum.destination).Except(stopped).ToList());
            }
            Assert.Equal(SymbolValues, stopped);
        }

        void Run(int frames)
        {
            for (var frame = 0; frame < frames; frame++) world.Step();
        }
    }

    [Fact]
    public void Only_a_board_full_of_coins_turns_the_wheels()
    {
        var machine = new RediruzUvazaZazuzSlotMachine { sampling = true };
        var prizes = new HashSet<(PrizeDisplay, decimal)>();
        for (var spin = 0; spin < 20_000; spin++)
        {
            if (machine.NextToken() == SpinType.NONE) Play(machine);
            else machine.RunSampledSpin();
            // Cells are numbered down the reels, four rows to each of five: cell 13 is reel 3, row
            // 1.
            var coins = Enumerable.Range(0, 20).Count(cell => machine.GetJPReelSymbol(cell / 4, cell % 4) == "jp");
            Assert.Equal(coins == 20, machine.wheelsHit);
            Assert.True(coins == 0 || machine.spinType == SpinType.NORMAL);
            Assert.True(machine.finalCreditPayout >= machine.jackpotCreditValue);
            prizes.Add((machine.doubleWheelPrizeDisplay, machine.jackpotCreditValue));
        }
        // The listed prizes must have come up at least once; Superset lets further ones occur
        // without requiring them.
        Assert.Superset(new HashSet<(PrizeDisplay, decimal)>
        {
            (PrizeDisplay.NOTHING, 0), (PrizeDisplay.CREDIT_VALUE, 100), (PrizeDisplay.CREDIT_VALUE, 200), (PrizeDisplay.MINI_BONUS_LABEL, 200), (PrizeDisplay.MINOR_BONUS_LABEL, 1000),
        }, prizes);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pot_pays_what_it_held_and_starts_anew_with_that_but_not_in_a_sample(bool sampling)
    {
        var before = ProgressiveJackpot.Jackpots.ToDictionary(pot => pot.Name, pot => pot.TotalValue);
        var machine = new RediruzUvazaZazuzSlotMachine { sampling = sampling }.Show(SpinType.NORMAL, [.. Enumerable.Repeat("00 01 02 03 04", 4)]);
        // The pot is drawn at random, so the feature is added again until pot 1 is the one won.
        do machine.AddFeature3();
        while (machine.wonPot != 1);

        machine.RunMachineReelsStopped();
        Assert.All(ProgressiveJackpot.Jackpots, pot => Assert.Equal(before[pot.Name], pot.TotalValue));
        machine.RunMachinePayout();
        // A sample is paid the fixed 1000 and leaves the pots alone, while a real win is paid what
        // the pot held and resets it to 1000 times the lowest bet.
        Assert.Equal(sampling ? 1000 : before[ProgressiveJackpot.Names.DW_Minor], machine.finalCreditPayout);
        if (!sampling) before[ProgressiveJackpot.Names.DW_Minor] = 1000 * Economy.getBet(0);
        Assert.All(ProgressiveJackpot.Jackpots, pot => Assert.Equal(before[pot.Name], pot.TotalValue));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(10_000)]
    public void A_won_race_outlives_its_machine_and_is_paid_once(int bet)
    {
        var machine = new RacetrackSlotMachine();
        machine.PlaceRunners(179, 0);
        machine.InsertToken(SpinType.NORMAL, bet, 1);
        machine.RunMachineReelsSpinning();
        Finish(machine);
        machine.StoreState();
        // The prize is not yet in the balance when the state is stored. The first visit must add
        // it, and the second must find nothing left to pay.
        var expected = App.Player.credits + machine.prize;
        Assert.NotEqual(0, machine.prize);

        for (var visit = 0; visit < 2; visit++)
        {
            var next = (RacetrackSlotMachine)SlotMachine.CreateMachine(MachineType.Racetrack);
            next.Discard();
            next.PayPrize();
            Assert.Equal(expected, App.Player.credits);
        }
    }
}
