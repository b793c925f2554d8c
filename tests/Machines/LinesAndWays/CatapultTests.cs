/*
 * Checks how CatapultSlotMachine opens its reels. In cannonSets it holds the stage: at 1 three
 * reels are open, at 2 four and at 3 all five. Bonus symbols raise it, and the end of the round or
 * a replay sets it back. The tests show fixed boards or drive the steps of a spin by hand, then
 * read the locks, the pays and the waiting times.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class CatapultTests
{
    [Theory]
    [InlineData(1, 15, 0, 0)]
    [InlineData(2, 100, 100, 0)]
    [InlineData(3, 1000, 1000, 1000)]
    public void Each_stage_pays_its_lines_over_its_reels(int stage, int line0, int line5, int line19)
    {
        using var world = new World();
        const string tens = "10 10 10 10 10";
        var machine = new CatapultSlotMachine { cannonSets = stage }.Show(SpinType.FREESPIN, tens, tens, tens);

        Assert.Equal([line0, line5, line19], new[] { 0, 5, 19 }.Select(line => (int)machine.lineCreditValues[line]));
        Assert.Equal((stage < 2, stage < 3, stage == 3), (machine.reelsLocked[3], machine.reelsLocked[4], machine.fullWinningLines.Count > 0));
    }

    [Fact]
    public void Bonus_symbols_open_reels_until_the_round_ends_and_a_replay_begins_at_three()
    {
        using var world = new World();
        var machine = new CatapultSlotMachine { sampling = true };
        var stages = new List<int>();
        machine.InsertToken(SpinType.NORMAL, 1, 1);

        while (machine.NextToken() != SpinType.NONE)
        {
            // The scatters are added to a board that is already drawn, so it has to be tallied
            // again before the reels stop. The stage is noted after the stop, when it has moved
            // on.
            machine.RunMachineReelsSpinning();
            machine.AddFreespinScatter();
            machine.RetallyAfterMod();
            machine.RunMachineReelsStopped();
            stages.Add(machine.cannonSets);
        }

        // These are 16 spins: the paid one opens stage 1, the first free spin stage 2, the next 13
        // leave stage 3, and the last closes the round. Scatters in free spins thus add no spins.
        Assert.Equal([1, 2, .. Enumerable.Repeat(3, 13), 0], stages);
        machine.RetryFreespins();
        // Asking twice still leaves 15 spins and not 30.
        machine.RetryFreespins();
        Assert.Equal((1, 15), (machine.cannonSets, machine.GetTokenCount(SpinType.FREESPIN)));
    }

    [Fact]
    public void Bonus_symbols_on_the_last_free_spin_open_and_promise_nothing()
    {
        using var world = new World();
        // No token is waiting, so this free spin is the last of its round.
        var machine = new CatapultSlotMachine { cannonSets = 1 }.Show(SpinType.FREESPIN, "bo bo bo", "05 06 07", "05 06 07");
        Assert.Equal([1, 1, 1, 1, 1], machine.Times());
        Assert.DoesNotContain(true, machine.scatterWinningSymbols.Cast<bool>());
        machine.RunMachineReelsStopped();
        Assert.Equal((0, SpinType.NONE), (machine.cannonSets, machine.NextToken()));
    }

    [Fact]
    public void A_replay_begins_at_three_reels_though_bonus_spins_wait()
    {
        using var world = new World();
        var machine = new CatapultSlotMachine { cannonSets = 2 };
        // The round ends with these spins still in the queue, and the stage of 2 mustn't last into
        // the replay because of them.
        machine.InsertToken(SpinType.BONUS, 1, 3);
        machine.Show(SpinType.FREESPIN, "03 04 05", "05 06 07", "05 06 07").RunMachineReelsStopped();
        machine.RetryFreespins();

        Assert.Equal(1, machine.cannonSets);
    }

    /// <summary>
    /// The last two reels are locked in a normal spin and keep the time 1. Two bonus symbols raise
    /// the third reel to 11, and one alone raises nothing.
    /// </summary>
    [Theory]
    [InlineData("10 10 05", "10 wi 06", "03 04 07", "1 2 4 1 1")]
    [InlineData("bo 05 05", "05 06 06", "06 07 07", "1 1 1 1 1")]
    [InlineData("bo bo 05", "05 07 06", "06 08 07", "1 1 11 1 1")]
    public void Reels_spin_longer_for_what_the_open_ones_promise(string top, string middle, string bottom, string times)
    {
        using var world = new World();
        var machine = new CatapultSlotMachine().Show(SpinType.NORMAL, top, middle, bottom);
        Assert.Equal(times, string.Join(' ', machine.Times()));
    }

    [Fact]
    public void Jackpot_symbols_keep_to_the_open_reels()
    {
        using var world = new World();
        var machine = new CatapultSlotMachine();
        SlotsEngine.Instance.debugForceJackpot = true;

        for (var spin = 0; spin < 20; spin++)
        {
            machine.Show(SpinType.NORMAL).RunJackpotSystem();
            var reels = Enumerable.Range(0, 5).Where(reel => Enumerable.Range(0, 3).Any(row => SlotMachine.IsJackpotSymbol(machine.slotResults[reel, row])));
            Assert.All(reels, reel => Assert.InRange(reel, 0, 2));
            // The locked reels mustn't wait for a jackpot symbol that can't land there.
            Assert.Equal([1, 1], machine.Times()[3..]);
            Assert.NotEmpty(reels);
        }
    }

    [Fact]
    public void The_last_reel_waits_for_a_jackpot_only_on_lines_that_are_played()
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = new CatapultSlotMachine();
        SlotsEngine.Instance.AdjustBetLevel(CreditPacks.First);
        var lines = new HashSet<string>();

        for (var spin = 0; spin < 60_000; spin++)
        {
            machine.Show(SpinType.NORMAL).RunJackpotSystem();
            // Notes the rows of the first two jackpot symbols whenever the third reel waits in
            // vain: "01" is the top row, then the middle one.
            if (!machine.jackpotHit && machine.reelSpinModifiers[2].effect == ReelSpinEffect.JACKPOT) lines.Add($"{RowOn(0)}{RowOn(1)}");
        }

        // Each pair has to turn up within the 60,000 spins, and the other four, 02, 10, 12 and 20,
        // never.
        Assert.Equal(["00", "01", "11", "21", "22"], lines.Order());

        int RowOn(int reel) => Enumerable.Range(0, 3).First(row => SlotMachine.IsJackpotSymbol(machine.slotResults[reel, row]));
    }
}
