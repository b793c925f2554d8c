/*
 * Checks the free spins, multipliers and frozen cells of two machines, HauntedManorSlotMachine and
 * VudezEviziSlotMachine. The longer tests play whole spins with Play, so that counts, bets and ice
 * carry over from one spin to the next, while the tests of one board set it with Show.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class ManorAndThawTests : IDisposable
{
    const string Suns = "03 bo bo bo 03";

    readonly World world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("mg 04 mg 04 mg", "", 10, 3)]
    [InlineData("03 bo bo bo 03", "", 5, 1)]
    [InlineData("03 bo bo bo 03", "mg 04 mg 04 mg", 5, 1)]
    public void Each_trigger_of_the_manor_has_its_spins_and_multiplier(string top, string middle, int spins, int multiplier)
    {
        var manor = new HauntedManorSlotMachine();
        manor.Play(1, top, middle);
        // The multiplier is read after the last free spin, where it still holds; the paid spin
        // that follows sets it back to 1.
        Assert.Equal((spins, multiplier), (manor.PlayOutFreeSpins(), manor.creditWinningsMult));
        manor.Play();
        Assert.Equal(1, manor.creditWinningsMult);
    }

    [Theory]
    [InlineData("05 05 05", 20)]
    [InlineData("02 03 04", 1)]
    [InlineData("05 02 02", 3)]
    [InlineData("02 05 02", 1)]
    [InlineData("02 02 02", 5)]
    [InlineData("bo 02 bo", 1)]
    [InlineData("03 03 04", 0)]
    public void Under_ice_only_the_open_cells_pay(string open, int pay) =>
        Assert.Equal(10 * pay, new VudezEviziSlotMachine().Play(10, "10 10 10 10 10", $"02 {open} 02", "bo bo bo bo 09"));

    [Fact]
    public void Twelve_melts_bring_free_spins_at_the_average_bet_of_the_thaw_and_then_the_ice()
    {
        var thaw = new VudezEviziSlotMachine();
        foreach (var bet in new[] { 100, 100, 300, 300 }) thaw.Play(bet, "", Suns);
        // Ten melts are still short of twelve, so no spins wait and the bo in the middle is not
        // marked as a win.
        Assert.Equal((10, SpinType.NONE, false), (thaw.meltedSymbolCount, thaw.NextToken(), thaw.scatterWinningSymbols[2, 1]));

        // Play takes the first of these at its own bet of 305 and ignores the 1 it is given. The
        // average is (100 + 100 + 300 + 300 + 305) / 5 = 221.
        thaw.InsertToken(SpinType.BONUS, 305, 2);
        thaw.Play(1, "", Suns);
        // the last two spins could melt two cells each, and weigh as much as the first
        Assert.Equal((7, 221), (thaw.GetTokenCount(SpinType.FREESPIN), thaw.NextTokenBetLevel()));
        thaw.Play(1, "", "05 wi 05 05 03");
        Assert.Equal(15 * 221, thaw.lineCreditValues[0]);
        Assert.DoesNotContain(true, thaw.frozenSymbols.Cast<bool>());

        thaw.PlayOutFreeSpins();
        // The free spins went ahead of the second bonus token, which is now next.
        Assert.Equal((12, 0, SpinType.BONUS), (ReelsManager.CellsOf(thaw.frozenSymbols).Count(), thaw.meltedSymbolCount, thaw.NextToken()));
    }

    [Fact]
    public void A_line_of_the_free_spins_wins_without_cells_of_the_short_line_before()
    {
        var thaw = new VudezEviziSlotMachine().Show(SpinType.NORMAL, "", "03 02 02 02 03");
        // Shown on the same machine, since cells of an earlier win can only be left over there; -1
        // marks a reel without a winning cell.
        thaw.Show(SpinType.FREESPIN, "", "09 09 03 04 05");
        Assert.Equal([1, 1, -1, -1, -1], thaw.lineWinningSymbols[0]);
    }

    [Theory]
    [InlineData("09 09", 2, 5)]
    [InlineData("10 09", 2, 1)]
    [InlineData("08 08", 1, 1)]
    public void High_symbols_slow_the_open_reels(string first, float second, float third) =>
        Assert.Equal([1, 1, second, third, 1], new VudezEviziSlotMachine().Show(SpinType.NORMAL, "03", $"03 {first}").Times());
}
