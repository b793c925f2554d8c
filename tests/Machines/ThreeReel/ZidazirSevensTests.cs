/*
 * Checks the ZidazirSevens machine: the pays of its line, the early wins of new players and the
 * placing of jackpot symbols. Fixed rows go in through Show, and the jackpot test then calls
 * RunJackpotSystem, which may rewrite the middle row. The early-win counter and the debug switches
 * live outside the machine, on SlotsRNGGod and SlotsEngine.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class ZidazirSevensTests
{
    [Theory]
    [InlineData("05 05 wi", 2)]
    [InlineData("06 07 wi", 6)]
    [InlineData("09 10 wi", 140)]
    [InlineData("10 10 wi", 600)]
    [InlineData("08 08 08", 25)]
    [InlineData("06 09 05", 0)]
    [InlineData("05 06 05", 0)]
    public void The_line_pays_its_family_and_doubles_with_the_wild(string line, int credits)
    {
        using var world = new World();
        var machine = new ZidazirSevensSlotMachine().Show(SpinType.NORMAL, "05 05 05", line, "06 06 06");
        Assert.Equal(credits, machine.lineCreditValues[0]);
        Assert.Equal(line.EndsWith("wi") ? "2,1" : "", machine.Excited());
    }

    [Fact]
    public void New_players_win_early()
    {
        using var world = new World();
        var machine = new ZidazirSevensSlotMachine();

        for (var round = 0; round < 20; round++)
        {
            // Going back to 0 puts each round at the start of the early wins, so all twenty rounds
            // must bring a win within their six spins.
            SlotsRNGGod.zidazirSevensFTUX = 0;
            var wins = Enumerable.Range(0, 6).Count(_ => machine.Show(SpinType.NORMAL).lineCreditValues[0] > 0);
            Assert.True(wins > 0);
        }

        App.Player.level = 3;
        SlotsRNGGod.zidazirSevensFTUX = 0;
        machine.Show(SpinType.NORMAL);
        // At level 3 a spin leaves the counter at 0, which shows that the early wins no longer
        // apply.
        Assert.Equal(0, SlotsRNGGod.zidazirSevensFTUX);
    }

    [Fact]
    public void Jackpot_symbols_never_spoil_a_win()
    {
        using var world = new World();
        SlotsEngine.Instance.debugForceJackpot = true;
        SlotsEngine.Instance.debugForceJackpotLevel = "EPIC";

        var machine = new ZidazirSevensSlotMachine().Show(SpinType.NORMAL, "05 05 05", "07 07 07", "05 05 05");
        machine.RunJackpotSystem();
        // The jackpot is forced, yet the winning 07 07 07 must still stand whole.
        Assert.Equal(3, machine.GetResultsSymbolCount("07"));

        SlotsEngine.Instance.AdjustBetLevel(CreditPacks.First);
        machine.Show(SpinType.NORMAL, "05 05 05", "07 05 07", "05 05 05").RunJackpotSystem();
        // The losing row 07 05 07 does give way. The EPIC level shows as je between two js, and
        // the last reel then waits 11.5.
        Assert.Equal("js je js", $"{machine.slotResults[0, 1]} {machine.slotResults[1, 1]} {machine.slotResults[2, 1]}");
        Assert.Equal([1, 1, 11.5f], machine.Times());
    }
}
