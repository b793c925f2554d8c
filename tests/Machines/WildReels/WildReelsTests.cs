/*
 * Plays spins on slot machines and checks the board, the pay and the tokens that are left. Spin
 * takes a machine through one turn: it sets the stops, spends a token, runs the reels, lets the
 * caller change the board and hands over to Finish for the payout. Tests of a single step insert
 * their own tokens or call the machine's methods directly. Debug switches, the player and the
 * variant are reached through static members, so a test sets them before the spins that need them.
 * WildReels and Count reduce a board to a short text or a number that can be compared.
 */
using Brightwin.Machines;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public sealed class WildReelsTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so each case has its own world. Field
    /// initializers run before the constructor's body, so the world stands before the random source
    /// is seeded.
    /// </summary>
    readonly World world = new();

    /// <summary>
    /// A fixed seed lets the tests that count random outcomes meet the same draws in every run.
    /// </summary>
    public WildReelsTests() => RandomSet.Seed(7);

    public void Dispose() => world.Dispose();

    /// <summary>Plays the next spin, or else a paid one, to its payout.</summary>
    static void Spin(SlotMachine machine, int[]? stops = null, decimal bet = 1, Action? change = null)
    {
        // Stops are forced only when the caller gives them; with null the reels are drawn by
        // chance, as the meteor test needs.
        machine.sampling = true;
        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (stops is not null, stops ?? []);
        // A token that waits is spent first, and then the bet given here has no effect. Only a
        // machine without tokens gets a paid spin at that bet.
        if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, bet, 1);
        machine.RunMachineReelsSpinning();
        // The change comes when the reels have run but before Finish, so it alters the board that
        // is paid. The retally is left out without a change, so that the machine's own count is
        // what gets tested.
        change?.Invoke();
        if (change is not null) machine.RetallyAfterMod();
        Finish(machine);
    }

    /// <summary>
    /// One letter for each reel, from the left: 'w' only if every row holds "wi". Thus "-ww--" says
    /// that reels 1 and 2, counted from 0, are wild from top to bottom, while a single other symbol
    /// gives '-'.
    /// </summary>
    static string WildReels(SlotMachine machine) => string.Concat(Enumerable.Range(0, 5).Select(reel =>
        Enumerable.Range(0, machine.numberOfRows).All(row => machine.slotResults[reel, row] == "wi") ? 'w' : '-'));

    static int Count(bool[,] marks) => ReelsManager.CellsOf(marks).Count();

    [Fact]
    public void Each_new_wild_grows_and_gives_one_respin()
    {
        var machine = new RadizevazSlotMachine();
        // Two reels grow in this spin, yet the machine owes one respin and not two.
        Spin(machine, [0, 20, 6, 0, 0]);
        Assert.Equal(("-ww--", 1, 1), (WildReels(machine), machine.GetTokenCount(SpinType.RESPIN), machine.rowToExpandFrom[1]));
        Assert.True(machine.finalCreditPayout > 0);

        // The held reels are told to stop at 0 but keep their old place, so stops[1] is still 20.
        // Reel 3 is new, which earns another respin.
        Spin(machine, [0, 0, 0, 14, 0]);
        Assert.Equal(("-www-", SpinType.RESPIN, 20), (WildReels(machine), machine.NextToken(), machine.stops[1]));
        // This respin brings no new wild, so it is the last. The grown reels stand until it is
        // over and are gone in the paid spin after it.
        Spin(machine, [0, 0, 0, 0, 0]);
        Assert.Equal(("-www-", SpinType.NONE), (WildReels(machine), machine.NextToken()));
        Spin(machine, [0, 0, 0, 0, 0]);
        Assert.Equal("-----", WildReels(machine));
    }

    [Fact]
    public void Grown_wilds_stay_through_free_spins_but_not_through_their_replay()
    {
        var machine = new RadizevazSlotMachine();
        // Free spins are forced from here on, but the spin that grows a reel does not start them;
        // they come with its respin.
        SlotsEngine.Instance.debugForceFreespin = true;
        Spin(machine, [0, 20, 0, 0, 0]);
        Assert.False(machine.freespinFeatureTriggered);
        Spin(machine, [0, 0, 0, 0, 0]);
        Assert.Equal(10, machine.GetTokenCount(SpinType.FREESPIN));

        // Reel 2 grows in the first free spin and the loop plays the other nine. That no token is
        // left after 1 + 9 spins shows that growing gave no respin here.
        Spin(machine, [0, 0, 6, 0, 0]);
        for (var spin = 1; spin < 10; spin++) Spin(machine, [0, 0, 0, 0, 0]);
        Assert.Equal(("--w--", SpinType.NONE), (WildReels(machine), machine.NextToken()));

        machine.RetryFreespins();
        Spin(machine, [0, 0, 0, 0, 0]);
        Assert.Equal("-----", WildReels(machine));
    }

    [Theory]
    [InlineData(false, "-www-")]
    [InlineData(true, "-----")]
    public void A_new_player_without_credits_gets_three_wild_reels_unless_a_loss_is_forced(bool forceLoss, string reels)
    {
        var machine = new RadizevazSlotMachine();
        App.Player.credits = 0;
        SlotsEngine.Instance.debugForceLoss = forceLoss;

        // Each of the thirty rounds must agree, so help that came only now and then would fail.
        for (var spin = 0; spin < 30; spin++)
        {
            machine.Show(SpinType.NORMAL).RunMachineReelsStopped();
            Assert.Equal(reels, WildReels(machine));
        }
    }

    /// <summary>
    /// Credits of 1199 get help and 1200 do not, so the limit lies between them. Level 9 still gets
    /// it, but in four spins of ten instead of each one.
    /// </summary>
    [Theory]
    [InlineData(6, 1199, true, 1)]
    [InlineData(9, 1199, true, 0.4)]
    [InlineData(6, 1200, true, 0)]
    [InlineData(6, 1199, false, 0)]
    public void A_poor_new_player_is_wished_a_hit_by_his_level_where_the_variant_helps(int level, int credits, bool helps, double share)
    {
        const int spins = 1000;
        (App.Player.level, App.Player.credits) = (level, credits);
        GameVariant.Current.growingWildsHelpNewPlayers = helps;
        var machine = new RadizevazSlotMachine();
        var wishes = 0;

        for (var spin = 0; spin < spins; spin++)
        {
            machine.InsertToken(SpinType.BONUS, 1, 1);
            // Cleared before the spin, so that the text read afterwards is not left over from the
            // spin before.
            machine.wish.lastSpinControl = "";
            machine.RunMachineReelsSpinning();
            if (machine.wish.lastSpinControl != "NATURAL") wishes++;
        }

        // A share of 0.4 may come out as 350 to 450 wishes in 1000 spins. Chance alone strays by
        // about 15, so the tolerance is some three times that.
        Assert.Equal(share, (double)wishes / spins, tolerance: 0.05);
    }

    /// <summary>
    /// The same three leading wilds, followed by two symbols that do not match, pay 20, 10 or 15
    /// depending on the machine.
    /// </summary>
    [Theory]
    [InlineData(MachineType.Vuzivezoz, "wi wi wi 05 07", 20)]
    [InlineData(MachineType.Vuzivezoz, "wi wi wi wi 09", 75)]
    [InlineData(MachineType.Vuzivezoz, "wi 05 wi wi 05", 50)]
    [InlineData(MachineType.ZaroVare, "wi wi wi 03 07", 10)]
    [InlineData(MachineType.ZaroVare, "wi wi s1 03 03", 2)]
    [InlineData(MachineType.Volcano, "wi wi wi 03 07", 15)]
    [InlineData(MachineType.Volcano, "wi wi wi wi wi", 200)]
    public void Wilds_that_begin_a_line_pay_by_the_machines_rule(MachineType type, string top, int pay)
    {
        var machine = SlotMachine.CreateMachine(type).Show(SpinType.NORMAL, top);
        // The line whose greatest row is 0 runs along the top, which is the row that the case
        // describes.
        Assert.Equal(pay, machine.lineCreditValues[Array.FindIndex(machine.lineStrings, line => line.Max() == 0)]);
    }

    /// <summary>
    /// The times go by reel. On Rozu the bonus symbols on reels 0 and 1 make reel 2 take 11 instead
    /// of 1, and the third symbol there gives 8 spins. Where the second symbol falls on the last
    /// reel, no reel is left to slow.
    /// </summary>
    [Theory]
    [InlineData(MachineType.Vuzivezoz, "bo 03 bo 03 bo", "1 1 1 1 9", 6)]
    [InlineData(MachineType.ZaroVare, "03 04 bo 03 bo", "1 1 1 1 1", 0)]
    [InlineData(MachineType.ZaroVare, "bo 04 bo 03 bo", "1 1 1 1 9", 10)]
    [InlineData(MachineType.Rozu, "bo bo bo 03 04", "1 1 11 1 1", 8)]
    [InlineData(MachineType.VuzazEradaz, "bo bo 05 03 04", "1 1 1 1 1", 0)]
    [InlineData(MachineType.VuzazEradaz, "bo bo bo bo bo", "1 1 1 1 13", 14)]
    [InlineData(MachineType.Volcano, "bo 04 bo 03 bo", "1 1 1 1 11", 7)]
    public void Bonus_symbols_slow_the_next_bonus_reel_and_give_their_spins(MachineType type, string top, string times, int spins)
    {
        var machine = SlotMachine.CreateMachine(type);
        // The lower rows are filled with symbols that are not "bo", so the top row alone decides
        // the count.
        machine.Show(SpinType.NORMAL, [top, .. Enumerable.Repeat("06 07 08 09 10", machine.numberOfRows - 1)]);
        Assert.Equal((times, spins), (string.Join(' ', machine.Times()), machine.freespinsGained));
    }

    [Theory]
    [InlineData(MachineType.VuzazEradaz, "05 wi 06 wi 07")]
    [InlineData(MachineType.Agora, "10 05 06 07 08")]
    [InlineData(MachineType.DodezeDeravi, "10 05 06 07 08")]
    public void A_jackpot_symbol_that_wins_nothing_breaks_no_full_reel_that_has_won_a_respin(MachineType type, string row)
    {
        SlotsEngine.Instance.debugGuaranteeJackpotSymbols = true;
        var machine = SlotMachine.CreateMachine(type);
        machine.Show(SpinType.NORMAL, [.. Enumerable.Repeat(row, machine.numberOfRows)]);
        // The jackpot symbols must be placed before the reels are evaluated, for only then could
        // one break a full reel. The check that follows makes sure that at least one is really on
        // the board.
        for (var draw = 0; draw < 5; draw++) machine.RunJackpotSystem();
        Assert.True(machine.GetResultsSymbolCount("js") > 0);

        machine.RunMachineReelsStopped();
        Assert.Equal(SpinType.RESPIN, machine.NextToken());
    }

    [Fact]
    public void Announced_reels_come_at_the_same_bet_only()
    {
        var machine = new TelegraphSlotMachine();
        var bet = SlotsEngine.betLevelSelection;
        int[] plain = [0, 0, 0, 0, 0];
        // Uses the same letters as WildReels, so that what is announced can be compared directly
        // with what comes.
        string Announced() => string.Concat(Enumerable.Range(0, 5).Select(reel => machine.IsWildNext(reel) ? 'w' : '-'));
        var announcements = 0;

        for (var spin = 0; spin < 600; spin++)
        {
            Spin(machine, plain, bet);
            // The right side of the || runs only if something is announced, so just real
            // announcements are counted. The first of them is followed by a doubled bet, the
            // second by the same bet, and so on in turn.
            var announced = Announced();
            // nor does another bet bring reels where none are announced
            var changes = announced == "-----" || announcements++ % 2 == 0;
            Spin(machine, plain, changes ? 2 * bet : bet);
            Assert.Equal(changes ? "-----" : announced, WildReels(machine));
            Assert.Equal(!changes, machine.ShowTelegraph());
        }

        // Without enough announcements the loop would prove little. At 41 of them, 21 were met
        // with another bet and 20 with the same one.
        Assert.True(announcements > 40);
        machine.InsertToken(SpinType.FREESPIN, bet, 1);
        Spin(machine, plain);
        Assert.Equal(2, WildReels(machine).Count(reel => reel == 'w'));
    }

    /// <summary>
    /// The reels all stop at 0. The tests rely on this bringing no token symbols, so that only
    /// those placed with SetSymbol are counted.
    /// </summary>
    static readonly int[] noTokens = [0, 0, 0, 0, 0];

    [Fact]
    public void Three_tokens_make_a_reel_wild_for_three_spins()
    {
        var machine = new ZaroVareSlotMachine();
        Spin(machine, noTokens, change: () => machine.SetSymbol(1, 0, "s2"));
        Spin(machine, noTokens, change: () => machine.SetSymbol(1, 0, "s2"));
        // The second s2 fills the reel and the count ends at 3. The four spins that follow show it
        // wild three times and then plain again.
        Assert.Equal([0, 3, 0, 0, 0], machine.wildReelTokens);

        foreach (var reels in new[] { "-w---", "-w---", "-w---", "-----" })
        {
            Spin(machine, noTokens);
            Assert.Equal(reels, WildReels(machine));
        }
    }

    [Fact]
    public void Tokens_belong_to_the_bet_that_has_paid_for_them()
    {
        var machine = new ZaroVareSlotMachine();
        Spin(machine, noTokens, change: () => machine.SetSymbol(1, 0, "s3"));
        // This token waits, so the next Spin plays at 1000 and not at its default bet of 1. The
        // reel filled at bet 1 stays plain there, and the count starts from nothing.
        machine.InsertToken(SpinType.NORMAL, 1000, 1);
        Spin(machine, noTokens, change: () => machine.SetSymbol(2, 0, "s1"));
        Assert.Equal(("-----", "0 0 1 0 0"), (WildReels(machine), string.Join(' ', machine.wildReelTokens)));

        // Back at bet 1 the full reel turns wild. A negative count tells the wild spins still to
        // come: one of three is played, so it is -2.
        Spin(machine, noTokens);
        Assert.Equal(("-w---", "0 -2 0 0 0"), (WildReels(machine), string.Join(' ', machine.wildReelTokens)));
    }

    [Fact]
    public void Free_spins_and_their_replay_begin_at_two_tokens_and_outlast_a_wild_reel()
    {
        var machine = new ZaroVareSlotMachine();
        Spin(machine, noTokens, change: () =>
        {
            machine.SetSymbol(3, 0, "s3");
            machine.AddFreespinScatter();
        });

        // The first round plays the free spins and the second their replay, set up by
        // RetryFreespins at the end of the round before.
        for (var round = 0; round < 2; round++)
        {
            Assert.Equal([2, 2, 2, 2, 2], machine.wildReelTokens);
            var played = 0;
            while (machine.NextToken() == SpinType.FREESPIN)
            {
                Spin(machine, noTokens, change: () =>
                {
                    // another bet is told while the reels turn
                    machine.TakeCountersOf(1000);
                    // Two tokens and one more fill reel 0 in the ninth spin, so it is wild in
                    // spins 10, 11 and 12. The free spins go on until it is done, which makes 12.
                    if (++played == 9) machine.SetSymbol(0, 0, "s1");
                });
            }

            Assert.Equal(12, played);
            // The paid bet's own counters come back untouched: reel 3 is still full from the spin
            // that won the free spins.
            machine.TakeCountersOf(machine.spinBetLevel);
            Assert.Equal([0, 0, 0, 3, 0], machine.wildReelTokens);
            machine.RetryFreespins();
        }
    }

    [Fact]
    public void Meteors_fall_on_lost_spins_and_on_odd_free_spins_where_wilds_stay()
    {
        var machine = new RozuSlotMachine();
        var droppedOn = new SortedSet<int>();

        for (var spin = 0; spin < 30_000; spin++)
        {
            // The locked cells are copied before the spin, because the spin itself changes the
            // locks.
            var (held, hadWon) = (ReelsManager.CellsOf(machine.symbolsLocked).ToList(), false);
            // The callback changes nothing; it reads whether the spin has won before Finish runs.
            Spin(machine, change: () => hadWon = machine.lineCreditValues.Sum() > 0 || machine.freespinFeatureTriggered);
            // Numbers the free spins from 1 to 8: with 7 tokens left it is the first, with none
            // the last. A paid spin is 0.
            var place = machine.spinType == SpinType.FREESPIN ? 8 - machine.GetTokenCount(SpinType.FREESPIN) : 0;
            if (machine.beeWildsTriggered) droppedOn.Add(place);

            Assert.False(place == 0 && hadWon && machine.beeWildsTriggered);
            Assert.All(held, cell => Assert.Equal("wi", machine.slotResults[cell.column, cell.row]));
            // Each wild on the board is held for the next spin, except in a paid spin and after
            // the last free spin, when nothing may stay locked.
            Assert.Equal(place is 0 or 8 ? 0 : machine.numWildSymbols, Count(machine.symbolsLocked));
            Assert.False(machine.HasSymbolInReel("wi", 0));
        }

        Assert.Equal([0, 3, 5, 7], droppedOn);
    }

    [Theory]
    [InlineData(SpinType.NORMAL, 1)]
    [InlineData(SpinType.FREESPIN, 3)]
    [InlineData(SpinType.FREESPIN, 1, 2)]
    [InlineData(SpinType.TOURNAMENT, 0)]
    public void Two_full_stacks_are_held_for_their_spins_and_win_no_more_meanwhile(SpinType type, int spins, int skipped = 0)
    {
        // The case that skips two tokens drops them after the stacks have landed, so that just one
        // of the three held spins is left to play.
        var machine = new VuzazEradazSlotMachine();
        machine.InsertToken(type, 1, 1);
        Spin(machine, [0, 5, 0, 5, 0]);
        while (skipped-- > 0) machine.DropToken();

        for (var spin = 0; spin < spins; spin++)
        {
            Assert.Equal(type == SpinType.FREESPIN, machine.freeGameRespin);
            // Reels 1 and 3 are told to stop elsewhere but must stay wild, and no bonus symbol may
            // count meanwhile.
            Spin(machine, [0, 30, 0, 30, 0]);
            Assert.Equal(("-w-w-", 0), (WildReels(machine), machine.numFreespinSymbols));
        }

        Assert.Equal((SpinType.NONE, 0, false), (machine.NextToken(), Count(machine.symbolsLocked), machine.freeGameRespin));
    }

    [Fact]
    public void An_eruption_and_its_stickers_outlast_the_board_that_has_set_it_off_when_that_is_drawn_again()
    {
        var drawnAgain = 0;

        for (var seed = 1u; seed <= 500; seed++)
        {
            // A seed whose first draw sets off no eruption has nothing to compare and is passed
            // over.
            if (Draw(seed, again: false) is not { minigameFeatureTriggered: true } first) continue;
            var last = Draw(seed, again: true);
            Assert.Equal((true, first.volcanoFeatureDuration), (last.minigameFeatureTriggered, last.volcanoFeatureDuration));
            Assert.Equal(first.symbolStickers, last.symbolStickers);
            if (last.wish.lastSpinRetried) drawnAgain++;
        }
        // At least one board must really have been drawn again, or the comparisons would only show
        // that equal seeds give equal spins.
        Assert.True(drawnAgain > 0);

        static VolcanoSlotMachine Draw(uint seed, bool again)
        {
            var machine = new VolcanoSlotMachine { sampling = true, sampleWithFTUX = again };
            machine.InsertToken(SpinType.NORMAL, 1, 1);
            // Seeded after the machine is built and has its token, so both draws enter the spin at
            // the same point of the random sequence.
            RandomSet.Seed(seed);
            machine.RunMachineReelsSpinning();
            return machine;
        }
    }

    [Fact]
    public void An_eruption_waits_for_free_spins_and_ends_with_a_higher_bet()
    {
        // The eruption is won at bet 2 and must have at least 4 spins left. Two are used up below,
        // so something remains for the higher bet to end.
        var machine = new VolcanoSlotMachine();
        int[] plain = [0, 0, 5, 0, 0];
        SlotsEngine.Instance.debugForceMinigame = true;
        while (machine.volcanoFeatureDuration < 4) Spin(machine, plain, bet: 2);
        SlotsEngine.Instance.debugForceMinigame = false;
        var left = machine.volcanoFeatureDuration;

        var thrown = 0;
        Spin(machine, plain, bet: 1, change: () =>
        {
            // one would cover a symbol that wins the free spins
            machine.wildSymbols[0, 0] = machine.wildSymbols[0, 1] = machine.wildSymbols[0, 2] = true;
            thrown = Count(machine.wildSymbols);
            machine.AddFreespinScatter();
        });
        // The wilds thrown over reel 0 give way to the bonus symbols but are not lost: all 3 bonus
        // symbols show, and the number of wilds is the one counted before.
        Assert.Equal((7, 3, thrown), (machine.GetTokenCount(SpinType.FREESPIN), machine.GetResultsSymbolCount("bo"), machine.numWildSymbols));

        while (machine.NextToken() == SpinType.FREESPIN)
        {
            Spin(machine, plain);
            Assert.True(machine.numWildSymbols > 0 && machine.numWildSymbols == Count(machine.wildSymbols));
        }

        Spin(machine, plain, bet: 2);
        // The spin at bet 1 and this one at bet 2 each took one away, while the free spins between
        // them took none: 4 would now be 2.
        Assert.Equal(left - 2, machine.volcanoFeatureDuration);
        Spin(machine, plain, bet: 3);
        Assert.Equal((0, 0), (machine.volcanoFeatureDuration, machine.numWildSymbols));
    }
}
