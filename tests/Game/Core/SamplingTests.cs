/*
 * Checks the statistics that staff read: the report over sampled spins and the breakdown of a
 * single payout. Spins are laid on a TestMachine by their stops, PrintSampling turns the counters
 * into text, and ResetSampling clears them.
 */
namespace Brightwin.Tests;

public class SamplingTests
{
    [Fact]
    public void The_report_shares_out_the_return()
    {
        using var world = new World();
        var machine = new TestMachine(m =>
        {
            m.SetStrip("03 04 05 06 bo");
            m.AddPays("03: 0 0 0 9");
        });

        machine.sampling = true;
        machine.Spin(SpinType.NORMAL, 0, 1, 2, 3, 0).Spin(SpinType.NORMAL, 0, 0, 0, 1, 2).Spin(SpinType.BONUS, 0, 1, 2, 3, 0);
        machine.Spin(SpinType.TOURNAMENT, 0, 0, 0, 0, 0);
        machine.PrintSampling();

        // Three spins at a price of 3 count, the bonus spin included, but not the tournament spin.
        // One hit in three gives 33.33%, and 111.11% is a return of 10 on the 9 spent.
        Assert.Equal(9, machine.sampleSpend);
        Assert.Equal((3, 1), (machine.sampleMG.Spins, machine.sampleMG.Hits));
        Assert.Equal("111.11%", machine.samplingResultRTP);
        Assert.StartsWith("^v^v^v  Sampled 3 Spins in Knight v^v^v^\n    machine RTP  --  111.11%\n        MG             :  111.11%\n\n    Main Game\n", machine.samplingResults);
        Assert.Contains("        hitrate        :  33.33%, every 3\n", machine.samplingResults);

        machine.sampleFG_Respin.Spins = 2;
        machine.PrintSampling();
        // The total adds up the groups, 3 spins of the main game and the 2 set here.
        Assert.Contains("Sampled 5 Spins", machine.samplingResults);

        machine.ResetSampling();
        Assert.Equal((0, 0), (machine.sampleSpend, machine.sampleStatistics.sampleSymbolCount.Count));
    }

    [Fact]
    public void The_breakdown_names_what_paid()
    {
        using var world = new World();
        var machine = new TestMachine().Spin(SpinType.NORMAL, 0, 0, 0, 0, 0);
        machine.creditWinningsMult = 2.5m;
        machine.RunMachinePayout();

        // staff may open it only as the next reels turn
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        machine.RunMachineReelsSpinning();
        // The multiplier was set after the spin and takes effect because the payout runs again;
        // the lines are listed without it.
        Assert.Equal("\n   Lines     : 150\n   Multiplier: x2.5", machine.debugBreakdown);

        machine.Spin(SpinType.NORMAL, 0, 4, 0, 4, 0);
        Assert.Equal("", machine.debugBreakdown);
    }
}
