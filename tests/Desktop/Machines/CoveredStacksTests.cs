/*
 * Plays real spins on machines that lay cover symbols over their reels, and checks when the covers
 * give way and what is dark afterwards. Each test enters a level, forces a feature before pressing
 * spin, and then waits for states of the reels instead of fixed times.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class CoveredStacksTests : RealScenes
{
    [Theory]
    [InlineData("VolatilitySlider", false)]
    [InlineData("VolatilitySlider", true)]
    [InlineData("ViduzodAduruz2", true)]
    [InlineData("RuzOzedavIvari", true)]
    public void Every_cover_has_given_way_to_its_symbol_when_the_spin_is_paid(string level, bool stopEarly)
    {
        Enter(level);
        var (reels, machine) = (ReelsManager.Instance!, SlotMachine.Current);
        // Four rows to a reel: cell 7 is reel 1, row 3.
        var cells = Enumerable.Range(0, 20).Select(cell => (Reel: cell / 4, Row: cell % 4)).ToList();
        // Not a list but a query, so each assertion below reads the sprites anew: first the
        // covers, later the symbols beneath.
        var shown = cells.Select(cell => reels.GetSymbolObject(cell.Reel, cell.Row).sprite.sprite);
        var credits = App.Player.credits;

        machine.ForceFeature("mystery-stacks");
        reels.SpinButtonPressed();
        WaitUntil(() => reels.spinState == ReelsManager.SpinState.Spin);
        if (stopEarly) reels.StopButtonPressed();
        WaitUntil(() => reels.ReelsSpinning == 0);
        Assert.Contains("ms", shown);

        // Until the win is paid, the credits stand at the old sum less the price of the spin.
        WaitUntil(() => App.Player.credits != credits - machine.currentPlayPrice);
        Assert.Equal(cells.Select(cell => machine.slotResults[cell.Reel, cell.Row]), shown);
    }

    [Theory]
    [InlineData("RuzOzedavIvari", "mystery-stacks", "ms")]
    [InlineData("YoungMage", "boxes", "mg")]
    public void No_cover_gives_way_behind_what_comes_up_just_before(string level, string feature, string cover)
    {
        Enter(level);
        var (reels, machine) = (ReelsManager.Instance!, SlotMachine.Current);
        bool IsCovered() => Enumerable.Range(0, 20).Any(cell => reels.GetSymbolObject(cell / 4, cell % 4).sprite.sprite == cover);

        machine.ForceFeature(feature);
        reels.SpinButtonPressed();
        WaitUntil(() => reels.spinState == ReelsManager.SpinState.Spin);
        var atRest = false;
        reels.onPostspinAnims.Add(() => atRest = true);
        WaitUntil(() => atRest);
        // Stands for a window that comes up just as the reels have come to rest; for three seconds
        // the covers must wait behind it.
        OtherWindowsManager.Instance!.Blocked = true;
        Wait(3);
        Assert.True(IsCovered());

        OtherWindowsManager.Instance.Blocked = false;
        WaitUntil(() => !IsCovered());
    }

    [Fact]
    public void What_might_have_won_is_dark_while_lines_are_told()
    {
        Enter("ViduzodAduruz2");
        var (reels, machine) = (ReelsManager.Instance!, (ViduzodAduruz2SlotMachine)SlotMachine.Current);
        machine.ForceFeature("win");
        reels.SpinButtonPressed();
        WaitUntil(() => reels.spinState == ReelsManager.SpinState.Spin);

        // Cells run reel by reel, so this is the last one that neither wins nor flips; only the
        // mark set below can bring it a box.
        var (reel, row) = (from column in Enumerable.Range(0, 5) from cell in Enumerable.Range(0, 4) select (column, cell))
            .Last(place => !machine.slotWinningSymbols[place.column, place.cell] && !machine.flippingSymbols[place.column, place.cell]);
        machine.excitedSymbols[reel, row] = true;
        // The box must be seen first, or its absence at the end would prove nothing.
        WaitUntil(() => WinBoxes.Instance!.IsWinboxShowing(reel, row));
        WaitUntil(() => WinBoxes.Instance!.darkened);
        Assert.False(WinBoxes.Instance!.IsWinboxShowing(reel, row));
    }
}
