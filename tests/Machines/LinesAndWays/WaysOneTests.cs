/*
 * Checks the waiting times, free spins, near misses and pay table of WaysOneSlotMachine. Most
 * tests show a fixed board and read what the machine made of it. The near miss instead needs a
 * player in the right state, since NearMissPolicy changes the board by itself.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class WaysOneTests
{
    /// <summary>
    /// The last column names excited cells as reel and row. Two bonus symbols, on reels 0 and 2,
    /// make the last reel wait with 11, while those on reels 2 and 4 without one on reel 0 excite
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("10 wi 02 02 02", "03 10 04 04 04", "01 05 05 05 05", "1 1 2 1 1", "")]
    [InlineData("08 08 02 02 02", "01 03 04 04 04", "02 04 05 05 05", "1 1 1 1 1", "")]
    [InlineData("08 08 02 02 02", "bo 03 04 04 04", "02 04 05 05 05", "1 1 1 1 1", "0,1")]
    [InlineData("10 wi 02 02 02", "bo 10 bo 04 04", "03 05 05 05 05", "1 1 2 1 11", "0,1 2,1")]
    [InlineData("08 07 bo 02 bo", "06 03 04 04 04", "02 04 05 05 05", "1 1 1 1 1", "")]
    public void Reels_spin_longer_for_what_they_promise(string top, string middle, string bottom, string times, string excited)
    {
        using var world = new World();
        var machine = new WaysOneSlotMachine().Show(SpinType.NORMAL, top, middle, bottom);
        Assert.Equal((times, excited), (string.Join(' ', machine.Times()), machine.Excited()));
    }

    [Fact]
    public void Three_bonus_symbols_bring_ten_fifteen_or_twenty_spins()
    {
        using var world = new World();
        var machine = new WaysOneSlotMachine();
        string[] board = ["bo 04 bo 06 bo", "01 02 03 04 05", "01 02 03 04 05"];

        // The same board is shown 60 times, as the number of spins is drawn anew for each. All
        // three awards have to turn up.
        var awards = Enumerable.Range(0, 60).Select(_ => machine.Show(SpinType.NORMAL, board).freespinsGained);
        Assert.Equal([10, 15, 20], awards.Distinct().Order());

        machine.Show(SpinType.FREESPIN, board);
        // Within free spins the board still gains spins but doesn't count as triggering the
        // feature.
        Assert.Equal((true, false), (machine.freespinsGained >= 10, machine.freespinFeatureTriggered));
    }

    [Fact]
    public void A_player_out_of_credits_sees_the_free_spins_nearly_won_once_a_day()
    {
        using var world = new World();
        App.Player.level = 20;
        App.Player.credits = 0;
        PurchaseHistory.lastPurchaseDate = DateTimeCheat.UtcNow.AddDays(-7);
        // A time that can't be read has to count as none, or the near miss would be held back.
        Prefs.SetString("LastTriggerTime_NearMissFreeSpins", "no time at all");

        var machine = new WaysOneSlotMachine();
        var engine = SlotsEngine.Instance;
        engine.debugForceFixed = true;
        engine.debugReelStops = [0, 11, 0, 0, 5];

        machine.Show(SpinType.NORMAL);
        Assert.Equal((2, 1), (machine.numFreespinSymbols, NearMissPolicy.LifeTimeNearMissTriggers));
        Assert.True(machine.HasSymbolInReel("bo", 0) && machine.HasSymbolInReel("bo", 2));

        machine.Show(SpinType.NORMAL);
        // The stops are the same as before and now show no bonus symbol, so the two seen earlier
        // came from the near miss.
        Assert.Equal((0, 1), (machine.numFreespinSymbols, NearMissPolicy.LifeTimeNearMissTriggers));
    }

    [Fact]
    public void The_pay_table_names_the_ways()
    {
        using var world = new World();
        var page = Assert.Single(new WaysOneSlotMachine().paytableLineInfo);
        // Five reels of three rows make 3 x 3 x 3 x 3 x 3 = 243 ways.
        Assert.Equal(new LineInfo(0, 0, "ALL 243 LEFT-TO-RIGHT COMBINATIONS PAY", "243 WAYS PAY"), page);
    }
}
