namespace Brightwin.Tests;

public class SideGameTests
{
    [Fact]
    public void WhoeverWinsOftenEnoughWinsTheRaceAndItsPrize()
    {
        using var host = new SpinHost();
        RandomSet.Seed(2);
        host.Fix(0, 0, 0);
        host.Spin();
        Assert.Equal((0, 0m), (host.Engine.racewayPlayerPos, host.Engine.racewayJackpot));

        host.Engine.racewayActivate();
        var prize = 0m;

        for (var spins = 1; spins <= 23; spins++)
        {
            host.Spin();
            prize = host.Engine.racewayJackpot;
            Assert.Equal(spins, host.Engine.racewayPlayerPos);
        }

        Assert.InRange(prize, 1, 2.2m);
        host.Engine.SetBetLevel(2, false);
        var before = host.Player.credits;
        host.Spin();
        Assert.False(host.Engine.racewayRunning);
        Assert.InRange(host.Player.credits - before - 18, 1, 4);
    }

    [Fact]
    public void TheOpponentArrivesByItself()
    {
        using var host = new SpinHost();
        RandomSet.Seed(2);
        host.Engine.machine.hitrateAvg = 1;
        host.Engine.racewayActivate();
        host.Run(60);
        Assert.InRange(host.Engine.racewayAIPos, 5, 13);
        Assert.Equal((0, 1000m), (host.Engine.racewayPlayerPos, host.Player.credits));
    }

    [Fact]
    public void CollectedSymbolsFillTheirGoals()
    {
        using var host = new SpinHost();
        RandomSet.Seed(1);
        Economy.setLevel(5);
        var engine = host.Engine;
        // symbols that no strip holds can be goals too
        do engine.scGenerate();
        while (engine.scSymbols.Any(symbol => symbol is "xp" or "js"));
        Assert.InRange(engine.scSymbols.Distinct().Count(), 3, 5);
        Assert.All(engine.scTargets, target => Assert.InRange(target, 100, 1200));

        for (var board = 0; board < 100; board++) Collect();
        Assert.Equal(0, engine.scCounts.Sum());

        // from the third bet on a symbol counts
        engine.SetBetLevel(3, false);
        for (var board = 0; board < 50_000 && !engine.scIsComplete(); board++) Collect();
        Assert.Equal(engine.scTargets, engine.scCounts);
        Assert.Equal(1, engine.scPrizeMult());
        Assert.True(engine.scFinalPrize() >= engine.scTargets.Max() * 10);

        void Collect()
        {
            engine.machine.InsertToken(SpinType.NORMAL, 1, 1);
            engine.machine.RunMachineReelsSpinning();
            engine.scIncrementSymbols();
            engine.scIncrementPrize(1);
        }
    }
}
