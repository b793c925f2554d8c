/*
 * Checks how a machine plays its spins: the order of waiting tokens, where the reels stop, which
 * totals carry over, when a win is big and what a spin allocates. Each test opens a World and
 * builds a TestMachine in it. Spin queues a token and runs the spinning, stopped and payout steps;
 * Show writes a board and tallies it without them.
 */
namespace Brightwin.Tests;

public class SpinTests
{
    [Fact]
    public void The_last_inserted_spin_runs_first()
    {
        using var world = new World();
        var machine = new TestMachine();
        Assert.Equal((SpinType.NONE, 1m), (machine.NextToken(), machine.NextTokenBetLevel()));

        var board = machine.Row(0);
        machine.RunMachineReelsSpinning();
        Assert.Equal((SpinType.NONE, board), (machine.spinType, machine.Row(0)));

        machine.InsertToken(SpinType.FREESPIN, 2, 3);
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        Assert.Equal((SpinType.NORMAL, 3), (machine.NextToken(), machine.GetTokenCount(SpinType.FREESPIN)));

        machine.RunMachineReelsSpinning();
        Assert.Equal((SpinType.NORMAL, 1m), (machine.spinType, machine.spinBetLevel));
    }

    /// <summary>
    /// There are three lines: going past the third starts again at 1, but zero and below give 1,
    /// not 3.
    /// </summary>
    [Theory]
    [InlineData(4, 1)]
    [InlineData(3, 3)]
    [InlineData(0, 1)]
    [InlineData(-5, 1)]
    public void The_line_selection_wraps(int level, int selected)
    {
        using var world = new World();
        var machine = new TestMachine();
        machine.SetLineLevel(level);
        Assert.Equal(selected, machine.lineLevelSelection);

        // 2 differs from each expected selection, so a change despite the lock would show.
        SlotsEngine.Instance.LockBetSelection();
        machine.SetLineLevel(2);
        Assert.Equal(selected, machine.lineLevelSelection);
    }

    [Fact]
    public void Reels_stop_where_they_are_told()
    {
        using var world = new World();
        var machine = new TestMachine();
        // A stop is the strip index of the top row, and the strip of 13 wraps: stop 12 shows xp
        // with 03 under it.
        machine.Spin(SpinType.NORMAL, 12, 0, 1, 2, 3);
        Assert.Equal("xp 03 04 05 06", machine.Row(0));
        Assert.Equal("03 04 05 06 07", machine.Row(1));

        // A nudge moves a reel on from its last stop and ignores the told one: reel 0 goes from 12
        // to 0, reel 1 from 0 to 12. The locked reel 2 stays at 1.
        machine.reelNudgeSteps[0] = 1;
        machine.reelNudgeSteps[1] = -1;
        machine.reelsLocked[2] = true;
        machine.Spin(SpinType.NORMAL, 5, 5, 5, 5, 5);
        Assert.Equal("03 xp 04 08 08", machine.Row(0));
        Assert.Equal(1, machine.numRubySymbols);
    }

    [Fact]
    public void A_series_keeps_its_totals()
    {
        using var world = new World();
        var machine = new TestMachine(m => m.SetStrip("03 03 03"));
        machine.Spin(SpinType.FREESPIN);
        Assert.Equal((150, 0), (machine.totalFreespinPayout, machine.totalRespinPayout));

        // Each spin wins 3 lines of 50. lastWin joins both totals, 150 + 300; the next free spin
        // clears only the respin total.
        machine.Spin(SpinType.RESPIN).Spin(SpinType.RESPIN);
        Assert.Equal((150, 300, 450), (machine.totalFreespinPayout, machine.totalRespinPayout, machine.lastWin));

        machine.Spin(SpinType.FREESPIN);
        Assert.Equal((300, 0), (machine.totalFreespinPayout, machine.totalRespinPayout));

        machine.freespinRetryCount = 1;
        machine.Spin();
        Assert.Equal((0, 0, 1), (machine.totalFreespinPayout, machine.freespinRetryCount, Prefs.GetInt("got_retry_bonus")));
    }

    /// <summary>
    /// Three lines at bet level 1 cost 3, so 12 is the first big win. Only the top line can pay, as
    /// 04 and 05 are set to zero.
    /// </summary>
    [Theory]
    [InlineData(SpinType.NORMAL, 11, false)]
    [InlineData(SpinType.NORMAL, 12, true)]
    [InlineData(SpinType.TOURNAMENT, 12, false)]
    public void A_big_win_starts_at_four_play_prices(SpinType type, int pay, bool big)
    {
        using var world = new World();
        var machine = new TestMachine(m =>
        {
            m.SetStrip("03 04 05");
            m.AddPays("03: 0 0 0 " + pay, "04 05: 0 0 0 0");
        });

        machine.Spin(type, 0, 0, 0, 0, 0);
        Assert.Equal((pay, big), (machine.finalCreditPayout, machine.bigWin));
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_last_respin_makes_no_big_win_of_a_jackpot_before_it(bool jackpot, bool big)
    {
        using var world = new World();
        var machine = new TestMachine(m => m.SetStrip("03 03 03"));
        // This respin waits behind the normal spin, so the series is still open when that spin
        // ends. Dropping it makes the later respin the last one.
        machine.InsertToken(SpinType.RESPIN, 1, 1);
        machine.jackpotHit = jackpot;
        machine.Spin();

        machine.DropToken();
        machine.jackpotHit = false;
        machine.Spin(SpinType.RESPIN);
        Assert.Equal(big, machine.bigWin);
    }

    [Fact]
    public void Promised_line_wins_let_a_reel_spin_longer()
    {
        using var world = new World();
        var machine = new TestMachine(m => m.SetLines("11111"));
        machine.Anticipate(2, 30, 3);
        machine.Anticipate(3, 100, 5);

        // Five 03 would pay 100 at bet level 2. The promise starts once reel 0 shows 03 and ends
        // where 07 breaks the run.
        machine.Show(SpinType.NORMAL, "04 04 04 04 04", "03 wi 03 07 06", "04 04 04 04 04");
        Assert.Equal([0, 100, 100, 100, 0], Enumerable.Range(0, 5).Select(machine.Promised));

        // The promised 100 is enough for reel 2, whose threshold is 30, but not for reel 3 with
        // its 100.
        machine.Recalculate();
        Assert.Equal([1, 1, 3, 1, 1], machine.reelSpinModifiers.Select(modifier => modifier.timeMultiplier));
        Assert.Equal(ReelSpinEffect.LINE_ANTICIPATE, machine.reelSpinModifiers[2].effect);
    }

    [Fact]
    public void A_spin_allocates_nothing()
    {
        using var world = new World();
        var machine = new TestMachine { sampling = true };
        machine.Anticipate(3, 5, 2);
        PlaySequences(machine);

        // the same spins again: other ones may need room for a longer queue of free spins, or a pay never looked up before
        var before = GC.GetAllocatedBytesForCurrentThread();
        PlaySequences(machine);
        // A single 24-byte object per spin would already add up to 120,000 bytes over 5,000 spins.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }

    static void PlaySequences(TestMachine machine)
    {
        RandomSet.Seed(1);

        for (var i = 0; i < 5000; i++)
        {
            machine.InsertToken(SpinType.NORMAL, 1, 1);

            // Free spins won on the way are played too, so the queue is empty again before the
            // next normal spin.
            while (machine.NextToken() != SpinType.NONE)
            {
                machine.RunMachineReelsSpinning();
                machine.RunMachineReelsStopped();
                machine.RunMachinePayout();
            }
        }
    }
}
