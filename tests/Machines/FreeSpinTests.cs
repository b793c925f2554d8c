/*
 * Checks the strips, the forced trigger and the wild reels of free spins on several machines. The
 * first test compares the top symbols of a board at fixed stops with the machine's own strip data.
 * The others write a starting board with Show, stop the reels so that the won spins are handed
 * out, and then look at the tokens and the spins that follow.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class FreeSpinTests
{
    [Theory]
    [InlineData(MachineType.Age1, 3)]
    [InlineData(MachineType.WaysOne, 1)]
    public void Free_spins_have_strips_of_their_own(MachineType type, int freeSet)
    {
        int[] stops = [1, 4, 11, 3, 10];
        using var world = new World();
        var machine = SlotMachine.CreateMachine(type);

        Assert.Equal(Column(0), MachineBoard.Show(type, stops, SpinType.NORMAL, -1, 1).board.Select(reel => reel[0]));
        Assert.Equal(Column(freeSet), MachineBoard.Show(type, stops, SpinType.FREESPIN, -1, 1).board.Select(reel => reel[0]));

        // Strips lie in sets of five, one for each reel, so set 3 begins at index 15 and set 0
        // serves the paid spins.
        IEnumerable<string> Column(int strips) => stops.Select((stop, reel) => machine.reelsData[strips * 5 + reel][stop]);
    }

    [Fact]
    public void A_forced_trigger_of_an_age_machine_uses_the_middle_reels()
    {
        using var world = new World();
        var machine = new Age1SlotMachine().Show(SpinType.NORMAL, "02 03 04 05 06", "02 03 bo 05 06", "02 03 04 05 06");
        // The board has one bo, on reel 2. The call must bring the count to three without using
        // the outer reels.
        machine.AddFreespinScatter();
        machine.RetallyAfterMod();
        machine.RunMachineReelsStopped();

        Assert.Equal((3, 10, 50m), (machine.numFreespinSymbols, machine.GetTokenCount(SpinType.FREESPIN), machine.currentPlayPrice));
        Assert.False(machine.HasSymbolInReel("bo", 0) || machine.HasSymbolInReel("bo", 4));
    }

    [Fact]
    public void The_Knights_free_spins_turn_reels_wild_and_multiply()
    {
        using var world = new World();
        var machine = new KnightSlotMachine().Show(SpinType.NORMAL, "bo bo bo 05 06", "02 03 04 05 06", "02 03 04 05 06");
        machine.RunMachineReelsStopped();
        Assert.Equal((7, 2m * 25), (machine.GetTokenCount(SpinType.FREESPIN), machine.freespinHitCreditValue));
        Assert.InRange(machine.freegameMult, 2, 5);
        Assert.Equal([1, 1, 11, 1, 1], machine.Times());

        while (machine.NextToken() == SpinType.FREESPIN)
        {
            machine.RunMachineReelsSpinning();
            Assert.Equal(machine.freegameMult, machine.creditWinningsMult);
            // At least one of the three middle reels must be wild in all rows, already before the
            // reels stop.
            Assert.Contains([1, 2, 3], reel => Enumerable.Range(0, 3).All(row => machine.slotResults[reel, row] == "wi"));
            Assert.False(machine.HasSymbolInReel("wi", 0) || machine.HasSymbolInReel("wi", 4));
        }

        // A paid spin must put the multiplier of the round back to 1.
        machine.Show(SpinType.NORMAL);
        Assert.Equal((1, 1m), (machine.freegameMult, machine.creditWinningsMult));
    }
}
