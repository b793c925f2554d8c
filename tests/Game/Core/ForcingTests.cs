/*
 * Works on the board of a TestMachine directly and checks the methods that bend a drawn result:
 * adding symbols, near misses, forced wins and losses, and the jackpot row. Show or Spin lays out
 * a board, a forcing method changes it, and Tally or RetallyAfterMod has to run before payouts and
 * winning cells are read. World and SlotsEngine hold state shared by the machines of a test, so
 * each test opens a World of its own. Many forcing methods choose at random, which is why those
 * tests repeat them in a loop.
 */
namespace Brightwin.Tests;

public class ForcingTests
{
    /// <summary>
    /// The first two reels differ, so the row wins nothing by itself.
    /// </summary>
    const string plain = "03 04 05 06 07";

    [Fact]
    public void Counts_follow_the_board()
    {
        using var world = new World();
        var machine = new TestMachine().Show(SpinType.NORMAL, plain, "wi 04 05 06 07", plain);
        // The scatter takes the place of the wild, so one count falls to 0 as the other rises to
        // 1. The unknown "??" is refused and 05 stays.
        machine.SetSymbol(0, 1, "bo");
        machine.SetSymbol(1, 1, "??");
        Assert.Equal((0, 1, "bo 04 05 06 07"), (machine.numWildSymbols, machine.numFreespinSymbols, machine.Row(1)));
    }

    [Fact]
    public void Filling_stops_at_the_wanted_number_or_with_the_board()
    {
        using var world = new World();
        var machine = new TestMachine().Show(SpinType.NORMAL, plain, "bo 04 05 06 07", plain);
        // One is there already, so two are added to make three.
        machine.AddFreespinScatter();
        Assert.Equal(3, machine.GetResultsSymbolCount("bo"));

        // The board has 5 × 3 = 15 cells, so 99 ends at 15, and the scatters are overwritten on
        // the way.
        machine.SetWildCount(99);
        Assert.Equal((15, 0), (machine.numWildSymbols, machine.numFreespinSymbols));

        machine.Show(SpinType.FREESPIN, plain, plain, plain).AddFreespinScatter();
        Assert.Equal(0, machine.numFreespinSymbols);

        const string jackpot = "js js js js js";
        // After a jackpot hit its row must survive, which leaves 15 - 5 = 10 cells for wilds.
        machine.Show(SpinType.NORMAL, jackpot, plain, plain).jackpotHit = true;
        machine.SetWildCount(10);
        Assert.Equal((jackpot, 10), (machine.Row(0), machine.numWildSymbols));
    }

    [Fact]
    public void A_near_miss_is_one_symbol_short_on_any_number_of_reels()
    {
        using var world = new World();

        for (var reels = 3; reels <= 6; reels++)
        {
            var machine = new TestMachine(m =>
            {
                m.numberOfReels = reels;
                m.SetLines(new string('1', reels));
                m.SetStrip("03 04 05 bo");
            });

            for (var i = 0; i < 50; i++)
            {
                // A symbol takes two characters and a space, the last one no space: three reels
                // need 3 × 3 - 1 = 8, which is "03 03 03".
                machine.Show(SpinType.NORMAL, "03 03 03 03 03 03"[..(3 * reels - 1)], "04 04 04 04 04 04"[..(3 * reels - 1)], "05 05 05 05 05 05"[..(3 * reels - 1)]);
                machine.NearMiss();
                Assert.Equal(2, machine.numFreespinSymbols);
                // The two scatters must also stand on different reels.
                Assert.Equal(2, Enumerable.Range(0, reels).Count(reel => machine.HasSymbolInReel("bo", reel)));
            }
        }
    }

    [Fact]
    public void Lines_can_be_won_ended_and_missed_by_force()
    {
        using var world = new World();
        var machine = new TestMachine();

        for (var i = 0; i < 100; i++)
        {
            machine.Show(SpinType.NORMAL, plain, "wi 05 06 07 08", "06 wi 08 09 10").SetMaxLineLength(2);
            // With no symbol in common between the second and third reel, no run can go on past
            // two.
            Assert.Empty(Enumerable.Range(0, 3).Select(row => machine.slotResults[2, row]).Intersect(Enumerable.Range(0, 3).Select(row => machine.slotResults[1, row])));

            // Clears the board of wins first, so that the line added next is the one that is
            // found.
            machine.SetLoss();
            machine.AddLineWin(4, 2, 2, 0.5f);
            machine.Tally();
            // 15 bets of 2 for a run of four, or 50 when the fifth reel happens to go on
            Assert.Contains(machine.lineCreditValues, credits => credits is 30 or 100);

            // The wilds on the first two reels would make short runs likely; after MissLine none
            // may pay.
            machine.Show(SpinType.NORMAL, plain, "wi 05 06 07 08", "06 wi 08 09 10").MissLine();
            machine.Tally();
            Assert.Equal(0, machine.Payout());
        }
    }

    [Fact]
    public void A_feature_symbol_takes_a_cell_that_is_free()
    {
        using var world = new World();
        var machine = new TestMachine().Show(SpinType.NORMAL, plain, "03 03 03 03 03", plain);
        // Just the last reel is open, and its top cell is locked. The middle one belongs to the
        // winning row of 03, so the bottom cell is left, and the second attempt finds none.
        machine.reelsLocked = [true, true, true, true, false];
        machine.symbolsLocked[4, 0] = true;
        Assert.True(machine.AddGameFeatureSymbol("xp"));
        Assert.Equal(("xp", 1, true), (machine.slotResults[4, 2], machine.numRubySymbols, machine.scatterWinningSymbols[4, 2]));
        Assert.False(machine.AddGameFeatureSymbol("xp"));

        // The last reel is filled with bo, sc and mg, and none of them may be given up for the new
        // symbol.
        machine.Show(SpinType.NORMAL, "03 04 05 06 bo", "04 05 06 07 sc", "05 06 07 08 mg");
        Assert.False(machine.AddGameFeatureSymbol("xp"));
    }

    [Theory]
    [InlineData(7.86, true, 7.8)]
    [InlineData(1234, true, 1200)]
    [InlineData(99.99, true, 99)]
    [InlineData(1299.999999, false, 1300)]
    public void A_mini_games_prize_has_two_digits(double win, bool trunc, double prize)
    {
        using var world = new World();
        // Attributes can't hold decimals, hence the casts from double. With trunc the digits after
        // the second are cut, so 99.99 gives 99; without it 1299.999999 is rounded to 1300.
        Assert.Equal((decimal)prize, new TestMachine().calcMinigameWinnings((decimal)win, trunc));
    }

    [Fact]
    public void A_forced_loss_pays_nothing()
    {
        using var world = new World();
        var machine = new TestMachine().Show(SpinType.NORMAL, "03 03 03 03 03", "wi wi wi wi wi", plain);

        for (var i = 0; i < 100; i++)
        {
            machine.SetLoss();
            machine.Tally();
            Assert.Equal(0, machine.Payout());
        }
    }

    [Fact]
    public void A_win_that_a_forced_symbol_breaks_is_none_any_more()
    {
        using var world = new World();
        var machine = new TestMachine().Show(SpinType.NORMAL, "03 03 03 03 04", plain, plain);
        // Goes into a free cell and leaves the run of four 03 alone. The scatter set next breaks
        // that run at the second reel, and the new tally must drop its cells while xp keeps its
        // own.
        machine.AddGameFeatureSymbol("xp");
        machine.SetSymbol(1, 0, "bo");
        machine.RetallyAfterMod();
        Assert.Equal(["xp"], ReelsManager.CellsOf(machine.slotWinningSymbols).Select(cell => machine.GetSymbol(cell.column, cell.row)));
    }

    [Fact]
    public void Four_jackpot_symbols_in_a_row_let_the_last_reel_turn_longer()
    {
        using var world = new World();
        var engine = SlotsEngine.Instance;
        (engine.debugGuaranteeJackpotSymbols, engine.debugForceJackpotLevel) = (true, "STD");

        // Each Draw uses a new machine, so the growing number of symbols is kept outside it, from
        // draw to draw.
        foreach (var shown in new[] { "js", "js js", "js js js" }) Assert.Equal((shown, 1), (Jackpots(Draw(), out var time), time));

        (engine.debugForceJackpot, engine.debugForceJackpotLevel) = (true, "MEGA");
        Assert.Equal(("js js jm js", 1), (Jackpots(Draw(), out var atLowBet), atLowBet));
        engine.AdjustBetLevel(CreditPacks.First);
        // Three draws are passed over to get back to four symbols. The last reel's time multiplier
        // is then 32, where the same row at the lower bet left it at 1.
        foreach (var _ in new int[3]) Draw();
        Assert.Equal(("js js jm js", 32), (Jackpots(Draw(), out var longer), longer));
        // Without the guarantee the forced jackpot comes through, and the fifth symbol completes
        // the row.
        engine.debugGuaranteeJackpotSymbols = false;
        var full = Draw();
        Assert.Equal("js js jm js js", Jackpots(full, out _));
        // they also light up beside a feature that is forced
        full.SetSymbol(0, 2, "bo");
        full.RetallyAfterMod();
        Assert.Equal(5, full.excitedSymbols.Cast<bool>().Count(isLit => isLit));

        static TestMachine Draw()
        {
            var machine = new TestMachine().Show(SpinType.NORMAL, plain, plain, plain);
            machine.RunJackpotSystem();
            return machine;
        }

        static string Jackpots(TestMachine machine, out float lastTime)
        {
            lastTime = machine.reelSpinModifiers[4].timeMultiplier;
            // Goes reel by reel, so the symbols come out from left to right whatever row they are
            // in.
            return string.Join(' ',
                from reel in Enumerable.Range(0, 5) from row in Enumerable.Range(0, 3) let symbol = machine.slotResults[reel, row] where SlotMachine.IsJackpotSymbol(symbol) select symbol);
        }
    }

    [Theory]
    [InlineData(3, 2, 3)]
    [InlineData(4, 3, 4)]
    [InlineData(6, 4, 5)]
    public void Only_the_draws_own_full_row_fills_the_reels_with_jackpot_symbols(int reels, int mostByChance, int forced)
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = new TestMachine(m =>
        {
            m.numberOfReels = reels;
            m.SetLines(new string('1', reels));
            // The strip has no jackpot symbol, so those counted below were all put there by
            // RunJackpotSystem.
            m.SetStrip("xp bl");
        });

        // By chance the row stays short of full: 2 of 3 reels, 3 of 4, and 4 of 6, where five
        // would be a full row. The maximum over 5000 draws must be reached exactly.
        Assert.Equal(mostByChance, Enumerable.Range(0, 5000).Max(_ => Draw()));
        SlotsEngine.Instance.debugForceJackpot = true;
        Assert.Equal(forced, Draw());

        // one that wins tells by its middle symbol which pot it is
        SlotsEngine.Instance.AdjustBetLevel(CreditPacks.First);
        SlotsEngine.Instance.debugForceJackpotLevel = "MEGA";
        for (var i = 0; i < 20; i++) Assert.Equal((forced, 1), (Draw(), machine.GetResultsSymbolCount("jm")));

        int Draw()
        {
            machine.Spin().RunJackpotSystem();
            return "js jm je".Split(' ').Sum(machine.GetResultsSymbolCount);
        }
    }

    [Fact]
    public void Rows_outside_the_board_go_on_along_the_strip()
    {
        using var world = new World();
        var machine = new TestMachine().Spin(SpinType.NORMAL, 0, 12, 1, 2, 3);
        // The board has rows 0 to 2; -1 lies just above it and 3 just below. The blurred symbols
        // can be asked for much further along.
        Assert.Equal(("xp", "06", "05", "04"), (machine.GetSymbol(0, -1), machine.GetSymbol(0, 3), machine.GetSymbol(1, 3), machine.GetBlurSymbol(0, 14)));
    }

    [Theory]
    [InlineData(359, 0, false, 2)]
    [InlineData(360, 0, false, 3)]
    [InlineData(119, 0, false, 0)]
    [InlineData(50, 400, false, 3)]
    [InlineData(50, 400, true, 0)]
    public void Big_wins_have_three_sizes(int payout, int respins, bool asFreespin, int size)
    {
        using var world = new World();
        // At a bet level of 10, a payout of 360 reaches size 3 while 359 stays at 2, and 119 is no
        // big win. Respins worth 400 lift a payout of 50 to size 3, but not when asked as a free
        // spin.
        var machine = new TestMachine { spinBetLevel = 10, finalCreditPayout = payout, totalRespinPayout = respins };
        Assert.Equal(size, machine.GetBigWinNumber(asFreespin));
    }

    [Fact]
    public void A_round_is_replayed_once()
    {
        using var world = new World();
        var machine = new TestMachine { startingFreespinCount = 10 };
        machine.RetryFreespins();
        // The second call must add nothing: 10 tokens, not 20.
        machine.RetryFreespins();
        Assert.Equal(10, machine.GetTokenCount(SpinType.FREESPIN));
    }
}
