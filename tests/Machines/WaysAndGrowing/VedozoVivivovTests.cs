/*
 * Checks the VedozoVivivov machine: its golden symbols, its bonus symbols and the package of ten
 * enhanced spins that a player can buy. The package is kept in Prefs as its remaining spins and
 * its bet, and a newly created machine reads it back from there. While it runs it fixes the bet on
 * the shared SlotsEngine, and the player's own bet returns when it ends.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class VedozoVivivovTests
{
    const string Key = VedozoVivivovSlotMachine.ENHANCED_SPINS_PREF_KEY, Plain = "01 02 03 04 05";

    static VedozoVivivovSlotMachine Enter() => (VedozoVivivovSlotMachine)SlotMachine.CreateMachine(MachineType.VedozoVivivov);

    [Fact]
    public void Golden_symbols_pay_as_buffaloes_and_stay_golden()
    {
        using var world = new World();
        // Reel 0 holds 10 and sc, and reel 1 holds wi and 10. The sc joins the win as a 10 but
        // keeps its code on the board and earns no scatter credits.
        var machine = Enter().Show(SpinType.NORMAL, "10 wi 01 01 01", "03 10 02 02 02", "sc 01 04 04 04", "07 02 05 sc 05");
        Assert.Equal([20, 0, 0, 0], machine.lineCreditValues);
        Assert.Equal(("sc", true, 0), (machine.slotResults[0, 2], machine.slotWinningSymbols[0, 2], machine.scatterCreditValue));
    }

    [Theory]
    [InlineData(SpinType.NORMAL, "bo 02 bo 04 05", 0, "1 1 1 7 7")]
    [InlineData(SpinType.NORMAL, "bo 02 03 04 bo", 0, "1 1 1 1 1")]
    [InlineData(SpinType.NORMAL, "01 02 bo bo bo", 10, "1 1 1 1 7")]
    [InlineData(SpinType.NORMAL, "bo bo bo bo bo", 25, "1 1 7 10 13")]
    [InlineData(SpinType.FREESPIN, "01 02 03 bo bo", 3, "1 1 1 1 4")]
    [InlineData(SpinType.FREESPIN, "01 bo bo bo bo", 15, "1 1 4 7 10")]
    public void Bonus_symbols_bring_spins_and_slow_the_reels_while_three_can_come(SpinType type, string top, int spins, string times)
    {
        using var world = new World();
        var machine = Enter().Show(type, top, Plain, Plain, Plain);
        // A normal spin needs three bonus symbols, so reels slow down once two have landed. In a
        // free spin two are enough, and the first one already slows the reels after it.
        Assert.Equal((spins, times), (machine.freespinsGained, string.Join(' ', machine.Times())));
    }

    [Fact]
    public void A_package_is_ten_paid_spins_at_the_bet_of_its_purchase()
    {
        using var world = new World();
        var engine = SlotsEngine.Instance;
        var machine = Enter();
        engine.AdjustBetLevel(250);
        // One credit short of the price of 50,000 at bet 250, so nothing may be taken or stored.
        App.Player.credits = 49_999;
        machine.PurchaseEnhancedSpins();
        Assert.Equal((49_999, false), (App.Player.credits, Prefs.HasKey(Key)));

        App.Player.credits = 100_000;
        machine.PurchaseEnhancedSpins();
        // The remaining 50,000 would cover a second package, but one is already running, so
        // neither the credits nor the stored count may change.
        machine.PurchaseEnhancedSpins();
        Assert.Equal((50_000, """["10","250"]"""), (App.Player.credits, Prefs.GetString(Key)));

        engine.UnlockBetSelection();
        engine.AdjustBetLevel(9000);
        App.Player.credits = 1_000_000_000;
        Assert.True(engine.PayForToken());
        var ownPrice = Prefs.GetString("lastPrice");
        // A second machine stands for the player coming back: it has to take the package from
        // Prefs, and OnEntered then sets the bet of the purchase again.
        machine = Enter();
        machine.OnEntered();
        Assert.Equal(250, SlotsEngine.betLevelSelection);
        // the next machine goes by the price that the player chose elsewhere
        Assert.True(engine.PayForToken());
        Assert.Equal(ownPrice, Prefs.GetString("lastPrice"));
        for (var spin = 1; spin <= 11; spin++)
        {
            Assert.False(machine.Show(SpinType.FREESPIN).isEnhanced);
            machine.Show(SpinType.NORMAL).RunMachinePayout();
            // The free spin before each paid one uses up nothing. Spin 10 is still enhanced, but
            // its payout already lifts the lock and deletes the key, and spin 11 is an ordinary
            // one.
            Assert.Equal((spin <= 10, spin < 10, spin < 10), (machine.isEnhanced, engine.betSelectionLocked, Prefs.HasKey(Key)));
        }
        // and the one that he has chosen since is back after the package
        Assert.Equal(9000, SlotsEngine.SelectedBet);
    }

    [Theory]
    [InlineData("""["4"]""")]
    [InlineData("""["four","250"]""")]
    [InlineData("{]")]
    public void A_package_that_cannot_be_read_is_dropped(string stored)
    {
        using var world = new World();
        Prefs.SetString(Key, stored);
        // A list that is too short, a count that is no number and broken JSON all end the same
        // way: creating the machine deletes the entry and starts with no enhanced spins.
        Assert.Equal((0, false), (Enter().enhancedSpinsRemaining, Prefs.HasKey(Key)));
    }
}
