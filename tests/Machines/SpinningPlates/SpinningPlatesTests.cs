/*
 * Tests a machine of five reels and four rows on which an mg adds to the counter of its reel, and
 * two of them bring paid spins with that reel wild. Land lays a board and runs its stop;
 * WildReelsOfNextSpin plays a spin and tells which reels came up wild. Both use the one machine of
 * the test, so counters carry over between calls.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class SpinningPlatesTests : IDisposable
{
    const string plain = "03 04 05 06 07";

    readonly World world = new();
    readonly SpinningPlatesSlotMachine machine;

    public SpinningPlatesTests() => machine = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Two_plates_wait_out_the_free_spins_and_then_buy_two_wild_spins()
    {
        Land("03 mg 05 06 07");
        // The second plate on reel 1 comes together with three bo, so ten free spins go first and
        // the plates have to wait.
        Land("bo mg bo 06 bo");

        var walk = "";
        while (machine.NextToken() == SpinType.FREESPIN) walk += WildReelsOfNextSpin();
        Assert.Equal("0123401234", walk);

        Assert.Equal(["1", "1", ""], [PaidSpin(), PaidSpin(), PaidSpin()]);
    }

    [Fact]
    public void Another_bet_empties_the_meters()
    {
        Land("mg mg 05 06 07");
        Land("03 mg 05 06 07");
        Assert.Equal([1, 2, 0, 0, 0], machine.wildReelTokens);

        machine.InsertToken(SpinType.NORMAL, 2, 1);
        machine.RunMachineReelsSpinning();
        Assert.Equal([0, 0, 0, 0, 0], machine.wildReelTokens);
    }

    [Theory]
    [InlineData("wi wi wi wi 03", 60)]
    [InlineData("wi wi wi 10 10", 75)]
    [InlineData("10 10 mg 10 10", 0)]
    public void Leading_wilds_pay_where_they_are_worth_more(string top, int pay) =>
        Assert.Equal(pay, machine.Show(SpinType.NORMAL, top, plain, plain, plain).lineCreditValues[0]);

    [Fact]
    public void No_reel_shows_two_plates_or_two_bonus_symbols()
    {
        // Windows of four cells wrap round the end of the strip. One bo beside one mg passes; only
        // a repeat of either fails.
        var windows = from strip in machine.reelsData
                      from stop in Enumerable.Range(0, strip.Length)
                      select Enumerable.Range(stop, 4).Select(place => strip[place % strip.Length]).Where(code => code is "bo" or "mg");
        Assert.All(windows, Assert.Distinct);
    }

    void Land(string row) => machine.Show(SpinType.NORMAL, plain, row, plain, plain).RunMachineReelsStopped();

    string PaidSpin()
    {
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        return WildReelsOfNextSpin();
    }

    string WildReelsOfNextSpin()
    {
        machine.RunMachineReelsSpinning();
        var wild = string.Concat(Enumerable.Range(0, 5).Where(reel => Enumerable.Range(0, 4).All(row => machine.GetSymbol(reel, row) == "wi")));
        // The wild reels are read before this. A board of 03 alone leaves no mg or bo from the
        // spin to add plates or free spins and upset the next one.
        for (var reel = 0; reel < 5; reel++)
            for (var row = 0; row < 4; row++)
                machine.SetSymbol(reel, row, "03");
        machine.RetallyAfterMod();
        machine.RunMachineReelsStopped();
        return wild;
    }
}
