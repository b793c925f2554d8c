/*
 * Times spins that are steered towards a pay the bet can't reach, and holds the quickest of twenty
 * to a limit.
 */
namespace Brightwin.Tests;

public class SteeredSpinTests
{
    [Theory]
    [InlineData(MachineType.ZidazirSevens)]
    [InlineData(MachineType.ReelsOne)]
    [InlineData(MachineType.Age1)]
    [InlineData(MachineType.WaysOne)]
    [InlineData(MachineType.Knight)]
    public void The_worst_steered_spin_is_quick(MachineType type)
    {
        using var world = new World();
        var engine = SlotsEngine.Instance;
        engine.SetMachine(type, FactoryMode.RizOdodorav, 1_000_000);
        for (var i = 0; i < 6; i++) world.Step();

        // a new player without credits is owed three of the cheapest spins, which this bet can never pay
        engine.AdjustBetLevel(1);
        App.Player.credits = 0;
        // The minimum is kept because other work on the computer can only lengthen a spin, not
        // shorten it.
        var quickest = TimeSpan.MaxValue;

        for (var i = 0; i < 20; i++)
        {
            engine.machine.InsertToken(SpinType.NORMAL, 1, 1);
            var start = WorkingTime.Now;
            engine.machine.RunMachineReelsSpinning();
            var spent = WorkingTime.Now - start;
            if (spent < quickest) quickest = spent;
            // Makes sure that each spin was steered and retried; otherwise the time of an easy
            // spin could pass for that of the worst case.
            Assert.Equal(("TARGET_RANGE", true), (engine.machine.wish.lastSpinControl, engine.machine.wish.lastSpinRetried));
        }

        Assert.InRange(quickest.TotalMilliseconds, 0, WorkingTime.Allow(50));
    }
}
