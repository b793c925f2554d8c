/*
 * Checks the three-reel slot machines, and a five-reel machine that runs small machines of its
 * own, by their line pays, theoretical return and features. Tests open a World before they build a
 * machine and dispose of it at the end. Most put fixed symbol rows on the board through Show and
 * read the tally it leaves, while the return test sets the symbols itself and calls Tally. The
 * tests that depend on chance seed RandomSet first.
 */
using Brightwin.Machines;
using static Brightwin.MachineType;

namespace Brightwin.Tests;

public class ThreeReelTests
{
    [Theory]
    [InlineData(ZadovivavIdede, "05 05 05=5, 06 07 08=5, 09 10 09=20, wi 10 10=60, wi wi wi=1000, 04 04 wi=2, 06 09 06=0, 10 10 mg=0")]
    [InlineData(DazizozavOreru2, "05 04 04=3, 04 05 05=15, 05 wi 04=15, wi wi 05=50, 07 05 07=3, 06 07 08=8, wi 07 07=20, wi wi wi=5000, 04 04 04=0")]
    [InlineData(ZozodaVazer, "03 04 03=1, 05 04 04=5, 04 04 04=25, wi 03 04=10, 04 05 wi=10, 04 wi 04=50, wi wi 04=100, 03 wi 03=2, 05 wi 08=2")]
    [InlineData(ZozodaVazer, "wi wi 03=8, wi wi wi=500, 05 06 07=3, 08 09 10=10, wi 07 07=40, wi 05 wi=20, 03 03 03=0, 05 08 05=0, wi wi xp=8")]
    [InlineData(TwinGem, "03 06 09=10, 05 08 11=40, 03 04 05=3, 03 wi 06=20, wi 05 08=80, wi wi 12=160, wi wi wi=800, 03 wi 04=6")]
    [InlineData(TwinGem, "02 01 01=1, wi 02 02=3, 02 02 02=10, 12 12 02=1, wi 01 01=0, 03 03 01=0, js jm js=0")]
    public void The_middle_line_pays(MachineType type, string cases)
    {
        using var world = new World();
        var machine = SlotMachine.CreateMachine(type);

        // Each case reads "row=credits". The text before '=' fills all three rows, so a line meets
        // the same code on a reel whichever row it crosses there.
        foreach (var expected in cases.Split(", "))
        {
            var row = expected.Split('=')[0];
            // Comparing the whole text instead of the number alone makes a failed case show its
            // row: "05 04 04=3" against "05 04 04=0".
            Assert.Equal(expected, $"{row}={machine.Show(SpinType.NORMAL, row, row, row).lineCreditValues[0]}");
        }
    }

    [Theory]
    [InlineData(typeof(ZadovivavIdedeSlotMachine), 0.64523, 0.3577, 0.00001)]
    [InlineData(typeof(DazizozavOreru2SlotMachine), 0.63418, 0.2677, 0.00001)]
    [InlineData(typeof(ZozodaVazerSlotMachine), 0.952, 0.245, 0.0005)]
    [InlineData(typeof(VuraDidazuBonus9Line), 4.1406, 0.6593, 0.0001)]
    [InlineData(typeof(VuraDidazuBonus5Line), 3.8593, 0.3799, 0.0001)]
    [InlineData(typeof(VuraDidazuBonus1Line), 4.3761, 1, 0.0001)]
    public void All_weighted_stops_add_up_to_the_designed_line_return(Type type, double lineReturn, double hitRate, double within)
    {
        using var world = new World();
        var machine = (WeightedStopsSlotMachine)Activator.CreateInstance(type)!;
        (machine.spinBetLevel, machine.spinLineLevel) = (1, machine.numberOfLines);
        // The length of the first reel serves for all three, so the strips and their weight tables
        // must be equally long.
        var all = Enumerable.Range(0, machine.reelsData[0].Length).ToArray();
        var (won, hits) = (0.0, 0.0);

        // Walks every combination of three stops, n * n * n boards for strips of n places, so the
        // result is an exact expectation and needs no random draws.
        foreach (var stops in from a in all from b in all from c in all select new[] { a, b, c })
        {
            var chance = 1.0;

            foreach (var (reel, strip) in machine.reelsData.Index())
            {
                // The chance of a board is the product of its three stop weights, each divided by
                // its reel's total. The cast keeps the division from being cut to a whole number.
                chance *= (double)machine.reelsWeights[reel].getWeight(stops[reel]) / machine.reelsWeights[reel].totalItemWeight;
                // A stop names the place shown in row 0, and the rows below take the following
                // places. The remainder wraps the strip: stopping on the last place puts places 0
                // and 1 in rows 1 and 2.
                for (var row = 0; row < 3; row++) machine.SetSymbol(reel, row, strip[(stops[reel] + row) % strip.Length]);
            }

            // The symbols were set directly, so the line credits still belong to the previous
            // board until Tally has run.
            machine.Tally();
            won += chance * (double)machine.lineCreditValues.Sum();
            hits += machine.lineCreditValues.Sum() > 0 ? chance : 0;
        }

        // For VuraDidazuBonus9Line the expected figure is the return of the whole board, so it is
        // not divided by the lines.
        Assert.Equal(lineReturn, machine is VuraDidazuBonus9Line ? won : won / machine.numberOfLines, within);
        // Hit rates are written with four decimals, too few for the 0.00001 that some returns are
        // held to, hence the floor of 0.0001.
        Assert.Equal(hitRate, hits, Math.Max(within, 0.0001));
    }

    [Fact]
    public void The_wheel_is_paid_with_the_spin_and_its_prize_stands_on_one_wedge_only()
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = new ZadovivavIdedeSlotMachine();

        for (var spin = 0; spin < 100; spin++)
        {
            // The mg code on the last reel of the middle row sets off the wheel, and Excited names
            // that cell as "reel,row": 2,1.
            machine.Show(SpinType.NORMAL, "04 05 06", "04 05 mg", "04 05 06").RunMachinePayout();
            var wedges = ZadovivavIdedePopup.GetWheelValues(machine);

            Assert.Equal((true, 1, "2,1"), (machine.minigameFeatureTriggered, machine.wheelRow, machine.Excited()));
            Assert.Contains((int)(machine.finalCreditPayout / 5), machine.wheelValues);
            // A last index of 0 proves two things at once: the prize stands on wedge 0, and none
            // of the other 19 wedges repeats it.
            Assert.Equal((20, 0), (wedges.Length, Array.LastIndexOf(wedges, machine.finalCreditPayout)));
        }
    }

    [Fact]
    public void A_nudge_voids_its_board_and_brings_the_arrow_bars_onto_the_line()
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = new TwinGemSlotMachine { sampling = true };
        var nudged = 0;

        for (var paid = 0; paid < 3000; paid++)
        {
            machine.InsertToken(SpinType.NORMAL, 1, 1);
            machine.RunSampledSpin();

            if (machine.NextToken() == SpinType.RESPIN)
            {
                nudged++;
                // Steps count from the middle row, so -1 fetches row 0 and 1 fetches row 2. The
                // text must be built before the respin, which replaces the board it is read from.
                var coming = Line(reel => machine.slotResults[reel, 1 + machine.reelNudgeSteps[reel]]);
                Assert.Equal((0, 0), (machine.finalCreditPayout, machine.GetTokenCount(SpinType.FREESPIN)));
                machine.RunSampledSpin();
                Assert.Equal(coming, Line(reel => machine.slotResults[reel, 1]));
            }

            Assert.False(machine.nudging || machine.reelsLocked.Contains(true));
            var freeSpins = 0;
            // Plays off what is left of the round so that the next paid spin starts with an empty
            // queue. A total of 0 or 5 also shows that free spins add no further spins.
            for (; machine.NextToken() != SpinType.NONE; freeSpins++) machine.RunSampledSpin();
            Assert.True(freeSpins is 0 or 5);
        }

        // Over 3000 paid spins this allows 1080 to 1260 nudges.
        Assert.InRange(nudged / 3000.0, 0.36, 0.42);

        static string Line(Func<int, string> symbolOf) => string.Join(' ', Enumerable.Range(0, 3).Select(symbolOf));
    }

    [Theory]
    [InlineData(SpinType.NORMAL, 20)]
    [InlineData(SpinType.FREESPIN, 110)]
    public void The_emeralds_pay_three_rows_in_free_spins_only(SpinType type, int won)
    {
        using var world = new World();
        // Summing all lines takes in the rows above and below the middle one: the same board comes
        // to 20 in a normal spin and to 110 in a free spin.
        Assert.Equal(won, new TwinGemSlotMachine().Show(type, "12 12 12", "04 04 04", "03 03 03").lineCreditValues.Sum());
    }

    [Fact]
    public void Two_wilds_hold_the_last_reel_up()
    {
        using var world = new World();
        Assert.Equal([1, 1], SlotMachine.CreateMachine(ZozodaVazer).Show(SpinType.NORMAL, "03 04 05", "03 04 05", "03 04 05").Times()[1..]);
        Assert.True(SlotMachine.CreateMachine(ZozodaVazer).Show(SpinType.NORMAL, "wi wi 05", "wi wi 05", "wi wi 05").Times()[2] > 1);
    }

    [Fact]
    public void A_tiara_holds_the_next_reel_up_on_the_line_only()
    {
        using var world = new World();
        Assert.Equal([1, 1], SlotMachine.CreateMachine(TwinGem).Show(SpinType.NORMAL, "12 12 01", "01 01 01", "12 12 01").Times()[1..]);
        // Each 12 on the middle row lengthens the wait of the reel after it, to 3 and then 6. The
        // board above has its 12s in the outer rows and leaves both waits at 1.
        Assert.Equal([3, 6], SlotMachine.CreateMachine(TwinGem).Show(SpinType.NORMAL, "01 01 01", "12 12 01", "01 01 01").Times()[1..]);
    }

    [Fact]
    public void Three_cells_pay_what_their_own_small_machines_have_won()
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = new VuraDidazuSlotMachine().Show(SpinType.NORMAL, "03 mg 04 05 06", "03 mg 04 05 06", "03 07 04 mg 06");
        // Distinct keeps a small machine that is listed more than once from being added twice to
        // the sum below.
        var minis = machine.ShownMinis.Select(shown => shown.Mini).Distinct().ToList();

        Assert.Equal([9, 9, 1], minis.Select(mini => mini.numberOfLines));
        Assert.Equal(minis.Sum(mini => mini.finalCreditPayout), machine.minigameHitCreditValue);
        // The bounds are 60 and 1650, so the one-line machine must have won something.
        Assert.InRange(minis[2].finalCreditPayout, 2 * 30, 55 * 30);
        Assert.Equal([1, 1, 5, 5, 1], machine.Times());

        // With two mg cells left the feature must stay off, and the same machine must have cleared
        // the trigger and the credits of the board before.
        machine.Show(SpinType.NORMAL, "03 mg 04 05 06", "03 07 04 05 06", "03 07 04 mg 06");
        Assert.Equal((false, 0), (machine.minigameFeatureTriggered, machine.minigameHitCreditValue));
    }
}
