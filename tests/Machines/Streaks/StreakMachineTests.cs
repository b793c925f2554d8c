/*
 * Tests the machines that respin, lock symbols or build streaks. Most tests lay a board with Show
 * or force the reel stops with Draw or PlayNext, let Finish end the spin, and then compare pay,
 * locks and the token that comes next. Tokens carry a round from spin to spin, so a test that lays
 * a respin by hand must first drop the token waiting for it. Each test case gets a World of its
 * own, since the test framework builds the class anew for each and disposes of it afterwards.
 */
using Brightwin.Machines;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public sealed class StreakMachineTests : IDisposable
{
    /// <summary>
    /// The first three rows hold five different symbols each and no mg, bo or wild. Sand stops a
    /// row of the pits machine at its first reel, so only the row under test can pay there.
    /// </summary>
    const string Plain = "04 05 06 07 08", Other = "05 06 07 08 09", Third = "06 07 08 09 04", Sand = "00 00 00 00 00";

    readonly World world = new();

    public void Dispose() => world.Dispose();

    static SlotsEngine Engine => SlotsEngine.Instance;

    /// <summary>
    /// The top row always brings three mg. The second row makes them six, which starts three
    /// respins, or five, which starts none.
    /// </summary>
    [Theory]
    [InlineData(SpinType.NORMAL, "04 mg mg mg 08", 3)]
    [InlineData(SpinType.NORMAL, "04 mg mg 07 08", 0)]
    [InlineData(SpinType.BONUS, "04 mg mg mg 08", 3)]
    public void Six_scatters_start_respins(SpinType type, string row, int respins)
    {
        var machine = Finish(new RuziredOredaSlotMachine().Show(type, "05 mg mg mg 09", row, Third));

        Assert.Equal((respins, respins > 0, 0m), (machine.GetTokenCount(SpinType.RESPIN), machine.minigameFeatureTriggered, machine.minigameCreditValue));
        Assert.Equal(respins > 0, machine.symbolsLocked[1, 0]);
    }

    [Fact]
    public void A_new_scatter_renews_the_respins_and_the_last_pays_all_values()
    {
        var machine = Finish(new RuziredOredaSlotMachine().Show(SpinType.NORMAL, "05 mg mg mg 09", "04 mg mg mg 08", Third));
        // Kept to show that a locked scatter holds its value through all six respins.
        var first = machine.scatterValues[1, 0];
        var left = new List<int>();

        // at stop 6 the first reel shows a scatter in its top row
        foreach (var stop in (int[])[20, 20, 6, 20, 20, 20]) left.Add(PlayNext(machine, stop, 20, 20, 20, 20).GetTokenCount(SpinType.RESPIN));

        var values = machine.scatterValues.Cast<int>().Where(value => value > 0).ToList();
        // Three respins count down to 2 and 1; the scatter of the third sets them back to 3, and
        // then they run out. It is also the seventh value, beside the six of the opening board.
        Assert.Equal([2, 1, 3, 2, 1, 0], left);
        Assert.Equal((7, first, values.Sum() * 10m), (values.Count, machine.scatterValues[1, 0], machine.finalCreditPayout));
        Assert.DoesNotContain(true, machine.symbolsLocked.Cast<bool>());
    }

    [Fact]
    public void A_full_board_ends_the_respins_with_a_thousand_bets_more()
    {
        const string full = "mg mg mg mg mg";
        // Fourteen of the fifteen cells hold mg; only the top cell of the first reel is open, and
        // stop 6 fills it. The round must then end at once, although the new scatter would
        // otherwise renew the respins.
        var machine = Finish(new RuziredOredaSlotMachine().Show(SpinType.NORMAL, "04 mg mg mg mg", full, full));

        PlayNext(machine, 6, 20, 20, 20, 20);

        Assert.Equal((SpinType.NONE, (machine.scatterValues.Cast<int>().Sum() + 1000) * 10m), (machine.NextToken(), machine.finalCreditPayout));
    }

    /// <summary>
    /// In the blocks, each group is a row and each digit a reel; 1 and 2 number the blocks and 0 is
    /// no block. A block multiplies by its cells, 4 for two by two and 9 for three by three. In the
    /// last case both sizes occur and the line pays 500 * 9, so the factors are neither added nor
    /// multiplied together. In the fourth, two 08 in a row win nothing, so their square does not
    /// merge.
    /// </summary>
    [Theory]
    [InlineData("08 08 08 08 08|08 08 08 08 08|04 05 06 07 09", "11220 11220 00000", 500 * 4)]
    [InlineData("04 wi wi wi 09|08 wi wi wi 05|06 wi wi wi 07", "01110 01110 01110", 60 * 9)]
    [InlineData("08 04 05 06 07|08 08 08 07 06|08 08 04 05 09", "00000 11000 11000", 15 * 4)]
    [InlineData("08 08 05 06 07|08 08 04 07 06|04 05 06 09 09", "00000 00000 00000", 0)]
    [InlineData("08 08 wi wi wi|08 08 wi wi wi|04 05 wi wi wi", "11222 11222 00222", 500 * 9)]
    public void Winning_symbols_of_a_free_spin_merge_and_the_largest_block_multiplies(string board, string blocks, int middleLine)
    {
        var machine = new RuziredOredaSlotMachine().Show(SpinType.FREESPIN, board.Split('|'));
        Array.Clear(machine.slotWinningSymbols);
        machine.Tally();
        Finish(machine);

        // The array is indexed by reel and then row, so it is turned here to read row by row like
        // the expected text.
        var found = Enumerable.Range(0, 3).Select(row => string.Concat(Enumerable.Range(0, 5).Select(reel => machine.oversizedBlocks[reel, row])));
        Assert.Equal((blocks, middleLine), (string.Join(' ', found), (int)machine.lineCreditValues[0]));
    }

    [Theory]
    [InlineData("04 bo 06 07 08", 0)]
    [InlineData("04 bo bo 07 08", 5)]
    [InlineData("04 bo bo bo 08", 10)]
    public void Two_bonus_symbols_already_add_free_spins(string row, int spins) =>
        Assert.Equal(spins, Finish(new RuziredOredaSlotMachine().Show(SpinType.FREESPIN, row, Other, Third)).GetTokenCount(SpinType.FREESPIN));

    /// <summary>
    /// The search starts at reel 2, row 1. The first three cases are ties: the lower reel wins, and
    /// on the same reel the upper row. In the third case the winner is listed last, so the order of
    /// the list does not decide.
    /// </summary>
    [Theory]
    [InlineData("1,1 3,1", "1,1")]
    [InlineData("2,0 2,2", "2,0")]
    [InlineData("4,2 0,0", "0,0")]
    [InlineData("", "")]
    public void A_new_scatter_links_to_its_nearest_and_the_search_ends_without_any(string linked, string nearest)
    {
        // Each coordinate is a single digit, at places 0 and 2 of its text. Empty entries must go,
        // since splitting an empty text gives one empty string, on which cell[0] would throw.
        var cells = linked.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(cell => new SymbolCoordinates(cell[0] - '0', cell[2] - '0')).ToHashSet();
        var found = ReelFXTypeScatterLinkElectricityConnection.FindAEnd(new(2, 1), cells, 5, 3);
        Assert.Equal(nearest, found is { } end ? $"{end.column},{end.row}" : "");
    }

    /// <summary>
    /// Having wi and wo on the same row is not enough: with wi on reel 1, a wo on reel 3 ends the
    /// respins with 15 free spins, while one on reel 4 lets them go on. In a free spin the pair
    /// starts nothing.
    /// </summary>
    [Theory]
    [InlineData(SpinType.RESPIN, "04 wi 06 wo 08", SpinType.FREESPIN)]
    [InlineData(SpinType.RESPIN, "04 wo 06 07 wi", SpinType.FREESPIN)]
    [InlineData(SpinType.RESPIN, "04 wi 06 wi wo", SpinType.FREESPIN)]
    [InlineData(SpinType.RESPIN, "04 wi 06 07 wo", SpinType.RESPIN)]
    [InlineData(SpinType.RESPIN, "wi wo 06 07 08", SpinType.RESPIN)]
    [InlineData(SpinType.NORMAL, "wi 05 06 07 08", SpinType.RESPIN)]
    [InlineData(SpinType.FREESPIN, "04 wi 06 wo 08", SpinType.NONE)]
    public void Wilds_respin_until_the_two_meet(SpinType type, string row, SpinType next)
    {
        var machine = Finish(new VaveRidSlotMachine().Show(type, Plain, row, Third));
        Assert.Equal((next, next == SpinType.FREESPIN ? 15 : 0), (machine.NextToken(), machine.GetTokenCount(SpinType.FREESPIN)));
    }

    [Fact]
    public void The_lass_comes_only_in_respins_and_litter_starts_nothing()
    {
        var machine = new VaveRidSlotMachine { sampling = true };
        var seen = new HashSet<SpinType>();
        for (var spin = 0; spin < 3000; spin++)
        {
            // A new spin is bought only when no token is left, so respins and free spins that were
            // won are played out within the 3000.
            if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, 1, 1);
            machine.RunSampledSpin();
            var wilds = machine.GetResultsSymbolCount("wi") + machine.GetResultsSymbolCount("wo");
            if (machine.GetResultsSymbolCount("wo") > 0) seen.Add(machine.spinType);
            Assert.Equal((wilds, false, machine.lineCreditValues.Sum()), (machine.numWildSymbols, machine.minigameFeatureTriggered, machine.finalCreditPayout));
        }

        // The set must hold exactly this one type, so the test also fails if wo never turned up at
        // all.
        Assert.Equal([SpinType.RESPIN], seen);
    }

    /// <summary>
    /// In the last case, 3 + 4 is 7, doubled by 10 and tripled by 11, which makes 42. A 00 voids
    /// the whole row in a normal spin, but in a streak only what follows it: 05 10 still pays 5 *
    /// 2. Flags without a number pay nothing. The last value is the reel of the sand that cut the
    /// row, or -1.
    /// </summary>
    [Theory]
    [InlineData(false, "05 10 00 09 13", 0, 2)]
    [InlineData(true, "05 10 00 09 13", 10, -1)]
    [InlineData(true, "00 10 05 09 13", 0, 0)]
    [InlineData(false, "10 11 12 13 10", 0, -1)]
    [InlineData(false, "03 bo 11 04 10", 42, -1)]
    public void A_row_pays_its_sum_times_its_flags_unless_sand_cuts_it(bool inStreak, string row, int pay, int blank)
    {
        var machine = inStreak ? PitsInStreak() : new PitsSlotMachine();
        machine.Show(inStreak ? SpinType.RESPIN : SpinType.NORMAL, row, Sand, Sand, Sand);
        Assert.Equal((pay, blank), ((int)machine.lineCreditValues[0], machine.badSymbolReels[0]));
    }

    /// <summary>
    /// Two bo add 150 to the numbers: 1 + 1 + 8 + 150 is 160. A single bo adds nothing, so the
    /// second row is 4 + 3 + 1 = 8, doubled by 10.
    /// </summary>
    [Theory]
    [InlineData("01 bo 01 bo 08", "= 160", 160)]
    [InlineData("04 10 03 bo 01", "= 16", 16)]
    [InlineData("01 bo 00 bo 08", "", 0)]
    public void The_sum_that_a_row_of_pits_shows_has_all_that_it_pays(string row, string end, int pays)
    {
        var machine = new PitsSlotMachine().Show(SpinType.NORMAL, row, Sand, Sand, Sand);
        var shown = machine.SumOf(0);
        // Without an equals sign IndexOf gives -1, which Max turns into 0; the whole text is then
        // compared and has to be empty.
        Assert.Equal((end, pays), (shown[Math.Max(0, shown.IndexOf('='))..], machine.PayOfLine(0)));
    }

    [Fact]
    public void A_pits_streak_shows_its_opening_win_but_books_only_the_respins()
    {
        // Sand in the last cell voids the row, so its two bo start no streak.
        Assert.False(Finish(new PitsSlotMachine().Show(SpinType.NORMAL, "01 bo 02 bo 00", Sand, Sand, Sand)).hotStreak);
        var machine = PitsInStreak();
        // The opening row is worth 1 + 2 + 3 + 150 = 156. It counts in the total on show but not
        // in roundWinnings, which start at zero.
        Assert.Equal((156m, 0m, true), (machine.totalFreespinPayout, machine.roundWinnings, Engine.betSelectionLocked));

        Respin(machine, "05 bo 00 00 00", Sand, Sand, Sand);
        Assert.Equal(SpinType.RESPIN, machine.NextToken());
        Respin(machine, "07 bo 00 00 00", "00 00 00 bo 00", Sand, Sand);
        // The respins paid 5 and 7: the total goes from 156 to 168, while roundWinnings hold just
        // the 12. The end of the streak also frees the bet.
        Assert.Equal((168m, 12m, SpinType.NONE, false), (machine.totalFreespinPayout, machine.roundWinnings, machine.NextToken(), Engine.betSelectionLocked));

        // A second call in a row must not grant a second round: one closing respin still leaves no
        // token. The retried round starts from zero, without the 156, and so ends at 9.
        machine.RetryFreespins();
        machine.RetryFreespins();
        Respin(machine, "09 bo 00 00 00", "00 00 00 bo 00", Sand, Sand);
        Assert.Equal((9m, 9m, SpinType.NONE), (machine.totalFreespinPayout, machine.roundWinnings, machine.NextToken()));
    }

    [Fact]
    public void An_idle_jackpot_symbol_never_calls_off_a_pits_streak()
    {
        Engine.debugGuaranteeJackpotSymbols = true;
        for (var tries = 0; tries < 20; tries++)
        {
            var machine = new PitsSlotMachine().Show(SpinType.NORMAL, "01 bo 02 bo 03", "00 bo 00 bo 00", "00 bo 00 bo 00", "00 bo 00 bo 00");
            machine.RunJackpotSystem();
            // The count of js makes sure that the board did get a jackpot symbol; without one the
            // try would prove nothing.
            Assert.True(Finish(machine) is { hotStreak: true, finalCreditPayout: 156 } && machine.GetResultsSymbolCount("js") > 0);
        }
    }

    /// <summary>
    /// The pair lies on the first and last reel, in different rows. Most of the outcome hangs on
    /// the symbol: 06 locks as itself, bo locks a wild, and 05 locks nothing.
    /// </summary>
    [Theory]
    [InlineData("06", "06")]
    [InlineData("bo", "wi")]
    [InlineData("05", null)]
    public void A_pair_locks_one_middle_cell(string pair, string? locked)
    {
        var machine = Finish(new StickyScattersSlotMachine().Show(SpinType.NORMAL, "00 01 02 03 04", pair + " 02 03 04 00", "01 03 04 02 " + pair));
        // SingleOrDefault throws if there is more than one lock and gives null if there is none,
        // so this checks the number of locks as well as the symbol.
        Assert.Equal(locked, ReelsManager.CellsOf(machine.symbolsLocked).Select(cell => machine.GetSymbol(cell.column, cell.row)).SingleOrDefault());
        Assert.Equal((SpinType.NONE, locked is not null), (machine.NextToken(), SlotsEngine.Instance.betSelectionLocked));
    }

    [Fact]
    public void A_lock_that_breaks_a_win_is_no_part_of_it()
    {
        // The pair of 06 puts its lock among the 02 that fill the middle reels, so the locked cell
        // no longer matches the win around it and must lose its mark.
        var machine = Finish(new StickyScattersSlotMachine().Show(SpinType.NORMAL, "06 02 02 02 06", "02 02 02 02 03", "02 02 02 02 03"));
        var cell = Assert.Single(ReelsManager.CellsOf(machine.symbolsLocked));
        Assert.False(machine.slotWinningSymbols[cell.column, cell.row]);
    }

    [Fact]
    public void Three_locks_give_three_respins_and_outlast_a_jackpot_symbol()
    {
        var machine = Finish(new StickyScattersSlotMachine().Show(SpinType.NORMAL, "08 01 02 03 08", "09 02 03 04 09", "10 03 04 02 10"));
        var cells = ReelsManager.CellsOf(machine.symbolsLocked).ToList();
        // Covers one locked symbol, so that the check after the first respin shows whether the
        // lock brings it back.
        machine.SetSymbol(cells[0].column, cells[0].row, "js");

        for (var respin = 0; respin < 3; respin++)
        {
            Assert.Equal(SpinType.RESPIN, machine.NextToken());
            PlayNext(machine, 24, 0, 0, 0, 19);
            // The symbols are sorted because the locked cells need not come in the order of the
            // rows that made them.
            Assert.Equal(["08", "09", "10"], cells.Select(cell => machine.GetSymbol(cell.column, cell.row)).Order());
        }

        Assert.Equal((SpinType.NONE, false), (machine.NextToken(), machine.symbolsLocked.Cast<bool>().Contains(true)));
    }

    /// <summary>
    /// The nine cells form a square with eight lines: three rows, three columns and two diagonals.
    /// A board of 05 thus pays 8 * 20 on lines and 100 * 8 for the whole. One 07 earns no pay for
    /// the whole board, two earn 2 * 8.
    /// </summary>
    [Theory]
    [InlineData("02 07 04 08 05 06 06 03 09", 6, 0)]
    [InlineData("07 08 09 03 02 04 04 05 06", 10, 0)]
    [InlineData("07 07 02 03 04 05 05 10 10", 2, 2 * 8)]
    [InlineData("03 04 05 04 05 06 06 03 04", 0, 20 * 8)]
    [InlineData("05 05 05 05 05 05 05 05 05", 8 * 20, 100 * 8)]
    [InlineData("10 10 10 10 10 10 10 10 10", 8 * 400, 3000 * 8)]
    public void Nine_cells_pay_lines_sevens_and_boards_of_one_kind(string board, int lines, int whole)
    {
        var machine = new ZizAdoziSlotMachine().Show(SpinType.NORMAL, board);
        Assert.Equal((lines, whole), ((int)machine.lineCreditValues.Sum(), (int)machine.minigameHitCreditValue));
    }

    [Theory]
    [InlineData(SpinType.NORMAL, 0, SpinType.NONE)]
    [InlineData(SpinType.NORMAL, 5, SpinType.RESPIN)]
    [InlineData(SpinType.RESPIN, 0, SpinType.RESPIN)]
    public void Bonus_symbols_flip_at_the_stop_and_earn_a_respin(SpinType type, int secondStop, SpinType next)
    {
        // as after a spin that has won a pot
        var machine = new ZizAdoziSlotMachine { jackpotHit = true };
        machine.InsertToken(type, 1, 1);

        // The bo must still show after the draw and be a line symbol only after Finish, which pins
        // the flip to the stop. With the other reels at 0 it earns a respin only within a respin.
        Assert.Equal("bo", Draw(machine, 8, secondStop, 0, 0, 0, 0, 0, 0, 0).GetSymbol(0, 0));
        Assert.True(Finish(machine).IsLineSymbol(machine.GetSymbol(0, 0)));
        Assert.Equal(next, machine.NextToken());
    }

    [Fact]
    public void Sevens_that_a_jackpot_has_covered_pay_nothing()
    {
        var machine = new ZizAdoziSlotMachine();
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        // Shows first that this board pays for its sevens and triggers a respin, so that the zeros
        // after the second Tally are a real change.
        Assert.True(Draw(machine, 1, 19, 7, 4, 9, 0, 0, 0, 0) is { minigameHitCreditValue: >= 5 * 8, respinTriggered: true });

        machine.jackpotHit = true;
        for (var cell = 0; cell < 9; cell++) machine.SetSymbol(cell, 0, "js");
        machine.Tally();

        Assert.Equal((0m, false), (machine.minigameHitCreditValue, machine.respinTriggered));
    }

    /// <summary>
    /// The two machines differ in the token that carries the streak: a respin after a normal spin,
    /// or one more free spin within free spins.
    /// </summary>
    [Theory]
    [InlineData(MachineType.Casino, SpinType.NORMAL, SpinType.RESPIN)]
    [InlineData(MachineType.CasinoDeluxe, SpinType.FREESPIN, SpinType.FREESPIN)]
    public void A_winning_streak_takes_reel_after_reel_and_ends_with_the_second(MachineType type, SpinType trigger, SpinType respin)
    {
        var machine = (WinningStreakSlotMachine)SlotMachine.CreateMachine(type);
        machine.InsertToken(trigger, 1, 1);
        PlayNext(machine, 0, 0, 0, 0, 5);

        for (var wildReels = 1; wildReels <= 4; wildReels++)
        {
            Assert.Equal((wildReels, respin, 1), (machine.winningStreak, machine.NextToken(), machine.GetTokenCount(respin)));
            Draw(machine, 0, 5, 5, 0, 0);
            // Wild reels grow from the right: the first streak holds reel 4, the fourth holds
            // reels 4 to 1. Reel 0 never turns wild, so the fourth respin ends the streak even
            // though it wins.
            Assert.Equal((wildReels, "wi"), (machine.reelsLocked.Count(held => held), machine.GetSymbol(5 - wildReels, 0)));
            Assert.True(Finish(machine).finalCreditPayout > 0);
        }

        Assert.Equal((0, SpinType.NONE, false), (machine.winningStreak, machine.NextToken(), machine.reelsLocked.Contains(true)));
    }

    [Fact]
    public void A_respin_without_a_win_ends_the_streak_and_its_dead_reels_go_dark()
    {
        var machine = Finish(new CasinoSlotMachine().Show(SpinType.NORMAL, "04 05 06 07 wi", "05 06 07 08 wi", "06 07 08 09 wi"));
        // Takes the respin token that the streak has granted, because the board of that respin is
        // laid by hand below.
        machine.DropToken();

        // Each row names four symbols, as the fifth reel is held. The 02 on the first two reels
        // finds no match among 06, 07 and 08 on the third, so nothing can win any more.
        machine.Show(SpinType.RESPIN, "02 02 06 07", "03 05 07 08", "03 05 08 09");

        Assert.Equal([3, 4, 1, 1, 1], machine.Times());
        Assert.Equal([5, 5, 2, 2, 5], machine.reelSpinModifiers.Select(modifier => modifier.stopAfterReel));
        Assert.Equal((0, SpinType.NONE, false), (Finish(machine).winningStreak, machine.NextToken(), machine.reelsLocked[4]));
    }

    [Fact]
    public void Each_remark_below_a_sample_has_a_line_of_its_own()
    {
        var machine = new CasinoSlotMachine { sampleWithFTUX = true, sampleWithNegRNG = true };
        machine.PrintSampling();
        // Counting by the start of a line makes two remarks run together count as one, which would
        // fail the test.
        Assert.Equal(3, machine.samplingResults.Split('\n').Count(line => line.StartsWith("!!! ")));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_sample_spends_no_near_miss_of_the_player(bool sampling, int nearMisses)
    {
        (App.Player.level, App.Player.credits) = (20, 0);
        // Together with no credits at level 20, this purchase a week ago puts the player where the
        // unsampled spins do trigger a near miss. Without that case, the zero of the sampled one
        // would prove nothing.
        PurchaseHistory.lastPurchaseDate = DateTimeCheat.UtcNow.AddDays(-7);
        var machine = new CasinoDeluxeSlotMachine { sampling = sampling };
        for (var spin = 0; spin < 50; spin++)
        {
            machine.InsertToken(SpinType.NORMAL, 1, 1);
            machine.RunMachineReelsSpinning();
        }

        Assert.Equal(nearMisses, NearMissPolicy.LifeTimeNearMissTriggers);
    }

    /// <summary>
    /// The row has two bo and no sand, which starts a streak with an opening win of 156.
    /// </summary>
    static PitsSlotMachine PitsInStreak() => Finish(new PitsSlotMachine().Show(SpinType.NORMAL, "01 bo 02 bo 03", Sand, Sand, Sand));

    static void Respin(SlotMachine machine, params string[] rows)
    {
        // The token has to go before the board is laid, or NextToken would still report this
        // respin after it was played.
        machine.DropToken();
        Finish(machine.Show(SpinType.RESPIN, rows));
    }
}
