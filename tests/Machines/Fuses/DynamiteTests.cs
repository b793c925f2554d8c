/*
 * Checks a machine whose bonus symbols burn a fuse of 52 steps, at the end of which a round of six
 * free spins starts. Burn plays a paid spin with a given row and bet up to the stop of the reels,
 * where the steps are counted. Tests that need a nearly burnt fuse set fuseProgress directly.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class DynamiteTests : IDisposable
{
    const string plain = "02 03 04 05 06", one = "02 03 bo 05 06", three = "02 bo bo 05 bo";

    readonly World world = new();
    readonly DynamiteSlotMachine machine;

    /// <summary>
    /// Field initializers run before this body, so the World is open when the machine is made.
    /// </summary>
    public DynamiteTests() => machine = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(4, 2)]
    [InlineData(6, 4)]
    public void The_round_is_played_at_the_average_bet_of_the_steps_that_fitted(int laterBet, int roundBet)
    {
        for (var step = 0; step < 51; step++) Burn(one, step < 26 ? 1 : laterBet);
        Assert.Equal(SpinType.NONE, machine.NextToken());

        // Only one of the three symbols still fits on the fuse. With later bets of 4 the average
        // is (26 x 1 + 26 x 4) / 52 = 2.5, which gives 2, and with 6 it is 3.5, which gives 4:
        // halves go to the even number.
        Burn(three, laterBet);
        Assert.Equal((52, 6, 6), (machine.fuseProgress, machine.GetTokenCount(SpinType.FREESPIN), machine.wildsToAdd));
        Assert.Equal(roundBet, machine.NextTokenBetLevel());
    }

    [Fact]
    public void The_last_bonus_symbols_stay_wild_and_blasted_wilds_are_paid()
    {
        machine.fuseProgress = 50;
        Burn(three);
        var gained = 0m;

        for (var spin = 0; spin < 6; spin++)
        {
            Assert.Equal(52, machine.fuseProgress);
            machine.RunMachineReelsSpinning();
            Assert.Equal(("wi", "wi", "wi", 3), (machine.GetSymbol(1, 1), machine.GetSymbol(2, 1), machine.GetSymbol(4, 1), machine.numWildSymbols));
            // The line values before the blast are taken off and those after it added, so the sum
            // is what the blasted wilds bring.
            gained -= machine.lineCreditValues.Sum();
            machine.RunMachineReelsStopped();
            gained += machine.lineCreditValues.Sum();

            var blasted = ReelsManager.CellsOf(machine.wildsAdded).ToList();
            Assert.InRange(blasted.Count, 1, 6);
            Assert.All(blasted, cell => Assert.True(cell.column > 0 && machine.GetSymbol(cell.column, cell.row) == "wi"));
        }

        Assert.True(gained > 0);
        Assert.Equal(0, machine.fuseProgress);
        Assert.Empty(ReelsManager.CellsOf(machine.symbolsLocked));
    }

    [Fact]
    public void A_round_is_replayed_once_with_as_many_held_wilds()
    {
        machine.fuseProgress = 50;
        Burn(three);
        while (machine.NextToken() != SpinType.NONE) machine.RunSampledSpin();

        machine.RetryFreespins();
        // A second call must not add another six spins.
        machine.RetryFreespins();
        Assert.Equal(6, machine.GetTokenCount(SpinType.FREESPIN));
        Assert.Equal(3, ReelsManager.CellsOf(machine.symbolsLocked).Where(cell => cell.column > 0).DistinctBy(cell => cell.column).Count());
    }

    /// <summary>
    /// A reel turns longer once those before it have finished the fuse. From 50, the symbols on
    /// reels 1 and 2 reach 52, so reels 3 and 4 do. From 48, three symbols reach only 51.
    /// </summary>
    [Theory]
    [InlineData(51, "02 bo 04 05 06", "2 3 4")]
    [InlineData(50, three, "3 4")]
    [InlineData(48, three, "")]
    public void Reels_after_the_last_step_spin_longer(int progress, string row, string reels)
    {
        machine.fuseProgress = progress;
        machine.Show(SpinType.NORMAL, plain, row, plain, plain);
        Assert.Equal(reels, string.Join(' ', Enumerable.Range(0, 5).Where(reel => machine.Times()[reel] == 6)));
    }

    /// <summary>
    /// The near miss may bring symbols up to step 51 only: from 49 that leaves two, and from 51
    /// none.
    /// </summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(49, 2)]
    [InlineData(51, 0)]
    public void A_near_miss_never_burns_the_last_step(int progress, int bonusSymbols)
    {
        (App.Player.level, App.Player.credits) = (20, 0);
        PurchaseHistory.lastPurchaseDate = DateTimeCheat.UtcNow.AddDays(-7);
        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (true, [6, 15, 35, 38, 16]);
        machine.fuseProgress = progress;

        machine.Show(SpinType.NORMAL).RunMachineReelsStopped();
        Assert.Equal((bonusSymbols, SpinType.NONE), (machine.numFreespinSymbols, machine.NextToken()));
    }

    void Burn(string row, int bet = 52)
    {
        machine.Show(SpinType.NORMAL, plain, row, plain, plain);
        // Show puts its token in at bet 1, so the bet is set here, before the stop counts the step
        // with it.
        machine.spinBetLevel = bet;
        machine.RunMachineReelsStopped();
    }
}
