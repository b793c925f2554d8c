/*
 * Checks when the machine starts its free spins, how collected bonus symbols lengthen them and
 * what its mini game pays. Each test opens a World, writes the middle row it needs through Show,
 * which judges the board again, and then reads the results off the machine. The rows above and
 * below stay plain, so the symbols under test come from the middle row.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class ReelsOneTests
{
    const string plain = "03 04 05 06 07";

    [Theory]
    [InlineData("bo 04 bo 06 07", 0, 0)]
    [InlineData("bo 04 bo 06 bo", 10, 30)]
    [InlineData("bo bo bo 06 bo", 10, 150)]
    [InlineData("bo bo bo bo bo", 10, 300)]
    public void Bonus_symbols_start_the_round(string middle, int spins, int credits)
    {
        using var world = new World();
        var machine = new ReelsOneSlotMachine().Show(SpinType.NORMAL, plain, middle, plain);
        Assert.Equal((spins, credits), (machine.freespinsGained, machine.freespinHitCreditValue));
        // Every case has bo in this cell, so the mark must follow from the win and not from the
        // symbol.
        Assert.Equal(spins > 0, machine.scatterWinningSymbols[0, 1]);
    }

    [Fact]
    public void Collected_symbols_add_spins_and_raise_the_multiplier_of_the_next_spin()
    {
        using var world = new World();
        var machine = new ReelsOneSlotMachine();
        var steps = new List<(int Added, decimal Mult, int Collected)>();

        foreach (var symbols in (int[])[2, 2, 3, 1, 4, 3, 5])
        {
            var line = string.Join(' ', Enumerable.Range(0, 5).Select(reel => reel < symbols ? "bo" : "03"));
            machine.Show(SpinType.FREESPIN, plain, line, plain);
            machine.RunMachineReelsStopped();
            steps.Add((machine.freespinsGained, machine.creditWinningsMult, machine.accumulatedFreespinSymbols));
        }

        // Reaching 4, 8 and 13 adds two spins, and the multiplier rises one spin after 4 and after
        // 8. The count stops at 13: 12 and 3 more give 13, and the last 5 change nothing.
        Assert.Equal([(0, 1, 2), (2, 1, 4), (0, 2, 7), (2, 2, 8), (0, 3, 12), (2, 3, 13), (0, 3, 13)], steps);
    }

    [Fact]
    public void The_mini_game_pays_for_three_symbols()
    {
        using var world = new World();
        var machine = new ReelsOneSlotMachine().Show(SpinType.NORMAL, plain, "03 04 mg 06 07", plain);
        machine.AddMinigameScatter();
        machine.RetallyAfterMod();
        Assert.Equal((true, machine.WheelPrizes[machine.WheelIndex] * 30m), (machine.minigameFeatureTriggered, machine.minigameCreditValue));
        Assert.False(machine.HasSymbolInReel("mg", 0) || machine.HasSymbolInReel("mg", 4));
    }
}
