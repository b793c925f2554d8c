/*
 * Checks the machine that plays several games, one for each FactoryMode: pay tables, marked
 * symbols, long-run return and the features peculiar to a mode. Make seeds the random numbers,
 * creates the machine for a mode and switches it to sampling. PayOf fills each row with the same
 * symbols and reads the first line's credits, and Row turns a row of the board back into text that
 * can be compared with what Show was given. The feature tests play on from a laid board or from
 * forced stops and follow the waiting tokens until the feature is over.
 */
using System.Globalization;
using Brightwin.Machines;
using static Brightwin.FactoryMode;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public sealed class FactoryMachineTests : IDisposable
{
    readonly World world = new();

    /// <summary>
    /// Taken from the enum, so a new mode is run through the pay table test without being listed
    /// here.
    /// </summary>
    public static TheoryData<FactoryMode> Modes => [.. Enum.GetValues<FactoryMode>()];

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Sampling is on by default for these tests; one that needs a player's spin has to switch it
    /// off itself.
    /// </summary>
    static ZidazirFactorySlotMachine Make(FactoryMode mode)
    {
        RandomSet.Seed(7);
        var machine = (ZidazirFactorySlotMachine)new MachineKind(MachineType.ZidazirFactory, mode).Create();
        machine.sampling = true;
        return machine;
    }

    /// <summary>What the first line pays with these symbols.</summary>
    static decimal PayOf(ZidazirFactorySlotMachine machine, string line) =>
        machine.Show(SpinType.NORMAL, [.. Enumerable.Repeat(line, machine.numberOfRows)]).lineCreditValues[0];

    static string Row(SlotMachine machine, int row) =>
        string.Join(' ', Enumerable.Range(0, machine.numberOfReels).Select(reel => machine.slotResults[reel, row]));

    /// <summary>
    /// Cases are separated by commas, with the pay after the equals sign. Three sevens pay 20 in
    /// the first mode, so "r7 2x r7" pays 20 * 2 = 40, while "2x 2x 2x" matches a combination of
    /// its own and pays 100.
    /// </summary>
    [Theory]
    [InlineData(RizOdodorav, "2x 8x 2x=500,2x 2x 2x=100,r7 2x r7=40,7b 3x 1b=6,3b 2b 1b=1,2x bl 2x=0,r7 fe r7=0,r7 js r7=0,r7 xp r7=0")]
    [InlineData(VidavuzovOduror, "w7 3x w7=60,2x u7 u7=24,u7 7b w7=7,2x 3x 1b=12")]
    [InlineData(ZirEda, "fe 2x fe=50,fe bl fe=5,r7 7b 2x=20,fe 2x bl=2,2x bl 2x=4,fe bl r7=0")]
    [InlineData(ZuvuRedovoVeve, "r7 r7 3x=21,wi r7 5x=35,1b 2b 4x=4,wi wi bl=0")]
    [InlineData(DiroRavidUrado, "r7 r7 r7 fe=625,u7 u7 u7 4x=30,u7 w7 r7 5x=10,1b 2b 3b fe=12.5,r7 r7 bl 2x=0,r7 r7 r7 bl=0")]
    [InlineData(VudevazOdere, "wi w7 u7=10,r7 r7 wi=8,1b 2b 3b=1,fe wi fe=0,wi bl wi=0")]
    public void A_line_pays_the_first_combination_that_it_matches(FactoryMode mode, string cases)
    {
        var machine = Make(mode);
        foreach (var parts in cases.Split(',').Select(one => one.Split('=')))
            Assert.Equal((parts[0], decimal.Parse(parts[1], CultureInfo.InvariantCulture)), (parts[0], PayOf(machine, parts[0])));
    }

    [Theory]
    [InlineData("fe 2b fe", "1 0 1")]
    [InlineData("2x r7 bl", "1 0 0")]
    [InlineData("2x 3b 2x", "1 1 1")]
    [InlineData("2x bl 2x", "1 0 1")]
    public void Only_symbols_that_win_are_marked(string line, string marks)
    {
        var machine = Make(ZirEda);
        // Called for the marks that laying the board leaves behind; the pay is not needed.
        PayOf(machine, line);
        // The entry for a reel is the row of its winning symbol, or negative if the symbol took no
        // part, as for the 2b in "fe 2b fe".
        Assert.Equal(marks, string.Join(' ', machine.lineWinningSymbols[0].Select(row => row < 0 ? 0 : 1)));
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void Every_row_of_the_pay_table_pays_what_it_says(FactoryMode mode)
    {
        var machine = Make(mode);
        // One mode has a fourth reel. It gets "2x" there, which doubles the expected pay, and "an"
        // in a row of the table is replaced by a symbol that suits the mode.
        var (lastReel, factor, any) = mode == DiroRavidUrado ? (" 2x", 2, "1b") : ("", 1, "bl");

        // A row holds three symbols and a pay, so "a:b:c:5" is laid as "a b c" and must pay 5, or
        // as "a b c 2x" and pay 10 on four reels.
        foreach (var parts in machine.paytableOrder.Select(row => row.Replace("an", any).Split(':')))
        {
            var line = string.Join(' ', parts[..3]) + lastReel;
            Assert.Equal((line, factor * decimal.Parse(parts[3], CultureInfo.InvariantCulture)), (line, PayOf(machine, line)));
        }
    }

    // the first four are worked out from the tables, the others are the declared ones
    [Theory]
    [InlineData(RizOdodorav, 0.9716)]
    [InlineData(VidavuzovOduror, 0.9746)]
    [InlineData(ZirEda, 0.9614)]
    [InlineData(DiroRavidUrado, 0.9596)]
    [InlineData(ZuvuRedovoVeve, 0.9501)]
    [InlineData(VudevazOdere, 0.95)]
    public void A_game_has_its_return_and_allocates_nothing(FactoryMode mode, double expected)
    {
        var machine = Make(mode);
        var sample = new MachineSample();
        // These spins come before the measurement so that what is allocated once, on first use, is
        // not counted.
        Play(20_000);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Play(200_000);

        // The limit of 10,000 bytes for 200,000 spins is far below one byte a spin, so a single
        // small object allocated per spin would break it.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);
        // The tolerance follows the sample: four standard errors, taken over the warm-up spins as
        // well.
        Assert.Equal(expected, sample.Return, 4 * sample.StandardError);
        // The credits won must equal the sum booked under the combinations, so no win goes
        // unbooked or is booked twice.
        Assert.Equal(sample.Won, machine.zidazirPayouts.Sum(combination => combination.totalPay));

        void Play(int spins)
        {
            for (var i = 0; i < spins; i++)
            {
                var won = 0m;
                // Respins and free spins are played out and added to the paid spin that brought
                // them, so the return is measured against that one bet.
                for (machine.InsertToken(SpinType.NORMAL, 1, 1); machine.NextToken() != SpinType.NONE; won += machine.finalCreditPayout)
                    machine.RunSampledSpin();
                sample.CountPaidSpin(machine);
                sample.CountSequence(won, 1);
            }
        }
    }

    [Fact]
    public void A_reel_is_shuffled_from_its_counts_unless_its_strip_is_fixed()
    {
        RandomSet.Seed(1);
        var (bar, seven, reel) = (new ZidazirSymbol("1b", 1), new ZidazirSymbol("r7", 2), new ZidazirReel());
        reel.add(bar, 2);
        // A count does not go below zero. The sevens run 0, 1, 0, 0, 1 from here; if the count
        // could go negative they would end at -1 and not at 1.
        reel.dec(seven);
        reel.inc(seven);
        reel.dec(seven);
        reel.dec(seven);
        reel.inc(seven);
        reel.inc(bar);

        Assert.Equal((3, 1, 4), (reel.count(bar), reel.count(seven), reel.totalCount));
        // The order on the strip is random, so the symbols are sorted and just their counts
        // compared.
        for (var i = 0; i < 20; i++) Assert.Equal(["1b", "1b", "1b", "r7"], reel.generate().Order());
        // A fixed strip is returned as given, whatever the counts say: here two sevens, although
        // three bars and one seven were counted.
        reel.finalize(["r7", "r7"]);
        Assert.Equal(["r7", "r7"], reel.generate());
    }

    [Fact]
    public void The_calculated_return_counts_what_an_earlier_combination_leaves()
    {
        var machine = Make(RizOdodorav);
        // This goes through the boards by calculation, without a spin: 53 * 69 * 49 = 179,193 of
        // them. Rows made of wilds alone belong to better combinations, which leaves the sevens
        // 366 hits and 20 * 1272 = 25,440 credits.
        machine.CalcAndPrintRTP(print: false);
        var sevens = machine.zidazirPayouts.Single(combination => combination.description == "7 7 7");

        // 5 x 13 x 6 boards of sevens and wilds, 7 x 29 x 8 with their multipliers, less the four rows of wilds that pay more
        Assert.Equal((53 * 69 * 49, 390 - 24, 20 * (1624 - 352)), (machine.totalCycle, sevens.timesHit, sevens.totalPay));
        Assert.Equal(machine.zidazirPayouts.Sum(combination => combination.totalPay), machine.totalRTP);
    }

    [Fact]
    public void The_turned_multiplier_pays_at_once_and_is_held_for_its_respins_only()
    {
        var machine = Make(RizOdodorav);
        // This token stays waiting while respins are played, so the loop below has to stop at the
        // end of the respins and not when no token is left.
        machine.InsertToken(SpinType.BONUS, 1, 1);
        var seen = new SortedSet<(string, decimal, int)>();

        for (var i = 0; i < 60; i++)
        {
            // The "fe" laid on the middle reel has turned into a multiplier by the time the spin
            // is finished.
            var turned = Finish(machine.Show(SpinType.NORMAL, "r7 fe r7")).slotResults[1, 0];
            var (paid, respins) = (machine.finalCreditPayout, 0);
            for (; machine.NextToken() == SpinType.RESPIN; respins++)
            {
                machine.RunSampledSpin();
                Assert.Equal(turned, machine.slotResults[1, 0]);
            }
            Assert.DoesNotContain(true, machine.reelsLocked);
            seen.Add((turned, paid, respins));
        }

        // Sixty rounds must show all four outcomes. The pay is 20 times the multiplier, and the
        // larger it is, the fewer respins hold it.
        Assert.Equal([("2x", 40, 3), ("3x", 60, 2), ("4x", 80, 1), ("8x", 160, 0)], seen);
    }

    [Fact]
    public void A_rewind_repeats_its_win_and_ends_before_a_bonus_spin()
    {
        var machine = Make(VidavuzovOduror);
        // Bonus spins are played until one of them leaves a respin waiting, which is the rewind.
        while (machine.NextToken() != SpinType.RESPIN)
        {
            machine.InsertToken(SpinType.BONUS, 1, 2);
            machine.RunSampledSpin();
        }

        // The tuple's second element takes its name from the property it is read from. Row and
        // payout together are what each rewound spin must repeat.
        var first = (Row(machine, 0), machine.finalCreditPayout);
        Assert.True(first.finalCreditPayout > 0);
        while (machine.NextToken() == SpinType.RESPIN)
        {
            machine.RunSampledSpin();
            Assert.Equal(first, (Row(machine, 0), machine.finalCreditPayout));
        }
        Assert.Equal([0, 0, 0], machine.reelNudgeSteps);
    }

    [Fact]
    public void A_nudge_moves_only_the_blanks_by_one_stop()
    {
        var machine = Make(ZuvuRedovoVeve);
        // A nudge is forced throughout this part, so where none comes it is because the line has
        // no blank to move.
        var engine = SlotsEngine.Instance;
        (engine.debugForceFixed, engine.debugReelStops, engine.debugForceMinigame) = (true, [10, 8, 5], true);
        Assert.Equal("r7 r7 3x", Row(machine.Show(SpinType.NORMAL), 1));
        Assert.Equal(SpinType.NONE, Finish(machine).NextToken());

        // The last reel now stands one stop further on and shows a blank. The nudge brings it back
        // to stop 5, so the line becomes "r7 r7 3x" and pays 21.
        engine.debugReelStops = [10, 8, 6];
        Assert.Equal("r7 r7 bl", Row(Finish(machine.Show(SpinType.NORMAL)), 1));
        machine.RunSampledSpin();
        Assert.Equal((21m, SpinType.NONE, false), (machine.finalCreditPayout, machine.NextToken(), machine.nudging));

        // a symbol of experience would move onto the line and become another there; over the blank it would keep a forced nudge from coming
        for (var i = 0; i < 60; i++)
        {
            engine.debugForceMinigame = i % 2 == 0;
            Assert.True(machine.Show(SpinType.NORMAL).AddGameFeatureSymbol("xp"));
            Assert.False(machine.slotResults[2, 0] == "xp" || machine.slotResults[2, 2] == "xp" || (engine.debugForceMinigame && machine.slotResults[2, 1] == "xp"));
        }
    }

    [Fact]
    public void A_second_chance_holds_the_row_and_comes_once()
    {
        var machine = Make(DiroRavidUrado);
        Assert.Equal([47, 56, 41, 53], machine.reelsData.Select(strip => strip.Length));
        var pays = new SortedSet<decimal>();

        // The three sevens are held and the last reel is spun once more, so the pay depends on
        // that reel alone. Enough rounds are played to see each result, including 0, after which
        // no further chance may follow.
        for (var i = 0; i < 150; i++)
        {
            Finish(machine.Show(SpinType.NORMAL, "r7 r7 r7 bl")).RunSampledSpin();
            Assert.Equal(SpinType.NONE, machine.NextToken());
            pays.Add(machine.finalCreditPayout);
        }

        Assert.Equal([0, 50, 100, 250, 625], pays);
        Assert.Equal(SpinType.NONE, Finish(machine.Show(SpinType.NORMAL, "r7 bl r7 bl")).NextToken());
    }

    [Fact]
    public void A_wild_reel_stays_for_two_more_free_spins_unless_all_are_wild()
    {
        var machine = Make(VudevazOdere);
        // Three "fe" symbols that are spread over two rows are not enough; the next board has them
        // in one row and wins seven free spins.
        Assert.Equal(SpinType.NONE, Finish(machine.Show(SpinType.NORMAL, "fe fe bl", "bl bl fe", "bl bl bl")).NextToken());
        Assert.Equal(7, Finish(machine.Show(SpinType.NORMAL, "fe fe fe", "bl bl bl", "bl bl bl")).GetTokenCount(SpinType.FREESPIN));

        SlotsEngine.Instance.debugForceFixed = true;
        // Reel 0 turns wild on the first spin and stays for the next two. Reel 1 follows on the
        // fourth and still stands on the fifth, when the other two join it; with all three wild
        // the hold is dropped, so the sixth shows none.
        int[][] stops = [[32, 0, 0], [0, 0, 0], [0, 0, 0], [0, 25, 0], [32, 0, 15], [0, 0, 0], [0, 0, 15]];
        var wildReels = stops.Select(next =>
        {
            SlotsEngine.Instance.debugReelStops = next;
            machine.RunSampledSpin();
            return string.Concat(Enumerable.Range(0, 3).Where(reel => Enumerable.Range(0, 3).All(row => machine.slotResults[reel, row] == "wi")));
        });

        // The query is lazy, so ToArray is what plays the seven spins. The check for locked reels
        // has to come after it.
        Assert.Equal(["0", "0", "0", "1", "012", "", "2"], wildReels.ToArray());
        Assert.DoesNotContain(true, machine.reelsLocked);
    }

    [Theory]
    [InlineData(RizOdodorav, "r7 bl r7", true)]
    [InlineData(RizOdodorav, "r7 r7 r7", false)]
    [InlineData(RizOdodorav, "r7 fe r7", false)]
    [InlineData(DiroRavidUrado, "r7 r7 r7 bl", false)]
    public void Idle_jackpot_symbols_spoil_neither_win_nor_feature(FactoryMode mode, string line, bool getsSymbols)
    {
        var machine = Make(mode).Show(SpinType.NORMAL, line);
        // With the symbols guaranteed, a row that stays unchanged was spared because it wins or
        // has a feature to come.
        SlotsEngine.Instance.debugGuaranteeJackpotSymbols = true;
        machine.RunJackpotSystem();
        Assert.Equal(getsSymbols, Row(machine, 0) != line);
    }

    [Fact]
    public void A_forced_loss_and_the_early_sure_win_come_to_an_end()
    {
        var machine = Make(RizOdodorav);
        machine.sampling = false;
        // A forced loss and a sure win contradict each other, so no board can meet both. The spin
        // must give up retrying and return.
        SlotsEngine.Instance.debugForceLoss = true;
        SlotsRNGGod.zidazirSevensFTUX = 5;

        machine.Show(SpinType.NORMAL);
        Assert.Equal((-8, true), (SlotsRNGGod.zidazirSevensFTUX, machine.wish.lastSpinRetried));
    }
}
