namespace Brightwin.Tests;

public sealed class JackpotRateTests
{
    const int Draws = 20_000_000;

    /// <summary>The stated chances make 21 or 22 of these draws a jackpot; twice that chance would almost surely fail.</summary>
    [Theory]
    [InlineData(MachineType.Knight)]
    [InlineData(MachineType.ZidazirSevens)]
    public void A_jackpot_comes_about_once_in_a_million_spins(MachineType type)
    {
        using var world = new World();
        RandomSet.Seed(1);
        SlotsEngine.Instance.AdjustBetLevel(CreditPacks.First);
        var machine = SlotMachine.CreateMachine(type).Show(SpinType.NORMAL);
        var hits = 0;

        for (var draw = 0; draw < Draws; draw++)
        {
            machine.jackpotHit = false;
            machine.RunJackpotSystem();
            if (machine.jackpotHit) hits++;
        }

        Assert.InRange(hits, 10, 33);
    }
}
