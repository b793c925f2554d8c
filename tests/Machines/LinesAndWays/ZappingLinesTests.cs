/*
 * Checks the chains of ZappingLinesSlotMachine, where a win brings a respin that draws only the
 * winning cells again. Spin plays one sampled spin at fixed stops, either with an inserted token
 * or with the one that waits, so successive calls follow a chain. Free spins won on the way are
 * held back until a spin loses.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class ZappingLinesTests
{
    /// <summary>Stops at which three "09" pay 7 on each of the six lines through them, and stops that win nothing.</summary>
    static readonly int[] win = [0, 2, 3, 0, 0], loss = [1, 3, 0, 0, 0];

    /// <summary>
    /// Without an inserted type the machine must already have a token waiting, such as the respin
    /// of the win before.
    /// </summary>
    static void Spin(SlotMachine machine, int[] stops, SpinType? inserted = null)
    {
        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (true, stops);
        machine.sampling = true;
        if (inserted is { } type) machine.InsertToken(type, 1, 1);
        machine.RunSampledSpin();
    }

    /// <summary>
    /// The reels have different heights, 2, 3, 4, 3 and 2 cells, so each is read by its own.
    /// </summary>
    static string Reel(SlotMachine machine, int reel) =>
        string.Join(' ', Enumerable.Range(0, machine.ReelHeight(reel)).Select(row => machine.slotResults[reel, row]));

    [Fact]
    public void Only_winning_cells_are_drawn_again_and_free_spins_wait_for_the_end_of_the_chain()
    {
        using var world = new World();
        var machine = new ZappingLinesSlotMachine();
        SlotsEngine.Instance.debugForceFreespin = true;

        Spin(machine, win, SpinType.NORMAL);
        // Six lines at 7 make 42. The forced free spins aren't there yet, as the respin comes
        // first.
        Assert.Equal((42m, 1, 0), (machine.finalCreditPayout, machine.GetTokenCount(SpinType.RESPIN), machine.GetTokenCount(SpinType.FREESPIN)));
        Assert.Equal([false, false, false, true, true], machine.reelsLocked);
        // Of the 14 cells the three winning ones are free to be drawn again.
        Assert.Equal(14 - 3, machine.symbolsLocked.Cast<bool>().Count(held => held));

        // The stops of 9 must have no effect, since the last two reels are locked.
        Spin(machine, [2, 3, 0, 9, 9]);
        Assert.Equal(["05 03", "07 06 06", "06 07 10 03", "05 04 10", "03 08"], Enumerable.Range(0, 5).Select(reel => Reel(machine, reel)));
        Assert.Equal((0, 8), (machine.GetTokenCount(SpinType.RESPIN), machine.GetTokenCount(SpinType.FREESPIN)));
        Assert.DoesNotContain(true, machine.symbolsLocked.Cast<bool>());
    }

    [Fact]
    public void Winning_free_spins_cost_no_spin_and_raise_the_multiplier_up_to_sixteen()
    {
        using var world = new World();
        var machine = new ZappingLinesSlotMachine();
        machine.InsertToken(SpinType.FREESPIN, 1, 4);

        for (var streak = 1; streak <= 18; streak++)
        {
            Spin(machine, win);
            // The win in spin 16 pays 42 x 16 = 672, and spins 17 and 18 pay the same. The count
            // stays at 4, as a winning free spin is given back.
            Assert.Equal((42m * Math.Min(streak, 16), 4), (machine.finalCreditPayout, machine.GetTokenCount(SpinType.FREESPIN)));
        }

        SlotsEngine.Instance.debugForceMinigame = true;
        Spin(machine, loss);
        // The losing spin uses up one of the four and brings eight. It also ends the streak, so
        // the next win pays a plain 42.
        Assert.Equal((3 + 8, false), (machine.GetTokenCount(SpinType.FREESPIN), machine.freespinFeatureTriggered));
        Spin(machine, win);
        Assert.Equal(42, machine.finalCreditPayout);
    }

    [Fact]
    public void A_jackpot_is_a_win_that_brings_a_respin_and_no_free_spins()
    {
        using var world = new World();
        var machine = new ZappingLinesSlotMachine { sampling = true };
        var engine = SlotsEngine.Instance;
        (engine.debugForceFreespin, engine.debugForceFixed, engine.debugReelStops) = (true, true, loss);
        Assert.True(machine.Show(SpinType.NORMAL).freespinFeatureTriggered);

        machine.jackpotHit = true;
        // The stops win nothing, so it is the jackpot set by hand that this tally has to take for
        // a win.
        machine.Tally();
        machine.RunMachineReelsStopped();
        Assert.Equal((1, 0), (machine.GetTokenCount(SpinType.RESPIN), machine.GetTokenCount(SpinType.FREESPIN)));

        // The respin loses, which ends the chain and hands out the eight spins that were held
        // back.
        Spin(machine, loss);
        Assert.Equal(8, machine.GetTokenCount(SpinType.FREESPIN));
    }
}
