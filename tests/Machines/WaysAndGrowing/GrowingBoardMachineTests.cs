/*
 * Checks machines whose visible board changes: ReraZadir and ZadidezozIzur vary in height, and
 * DizuveZidavaz joins two sets of three rows into one of six in free spins. Fixed boards are
 * handed over at full height, so rows below the current height hold symbols that must not count.
 * Where a test needs a certain height, it spins until the machine draws it. The feature tests
 * follow the order of a real spin: show, add scatters, tally again, then stop the reels.
 */
using Brightwin.Machines;
using static Brightwin.Machines.ZadidezozIzurSlotMachine;

namespace Brightwin.Tests;

/// <summary>The machines whose boards change their height or fuse.</summary>
public class GrowingBoardMachineTests
{
    [Theory]
    [InlineData(MachineType.ReraZadir)]
    [InlineData(MachineType.ZadidezozIzur)]
    public void Nothing_is_counted_marked_or_placed_below_a_reel(MachineType type)
    {
        using var world = new World();
        RandomSet.Seed(1);
        SlotsEngine.Instance.debugGuaranteeJackpotSymbols = true;
        var machine = SlotMachine.CreateMachine(type);
        // Numbers the cells of a five by seven board reel by reel: cell 10 is reel 1, row 3.
        var all = Enumerable.Range(0, 35).Select(cell => (Reel: cell / 7, Row: cell % 7)).ToArray();

        for (var spin = 0; spin < 300; spin++)
        {
            machine.Show(SpinType.NORMAL).AddFreespinScatter();
            // The scatters were added after the tally of Show, so the counts and the trigger hold
            // for them only after this second tally.
            machine.RetallyAfterMod();
            Assert.Equal((3, 3, true), (machine.numFreespinSymbols, machine.GetResultsSymbolCount("bo"), machine.freespinFeatureTriggered));
            machine.RunJackpotSystem();

            // Rows from ReelHeight on are out of sight: a reel of height 3 leaves rows 3 to 6 to
            // be checked here.
            foreach (var (reel, row) in all.Where(cell => cell.Row >= machine.ReelHeight(cell.Reel)))
            {
                Assert.False(machine.slotWinningSymbols[reel, row] || machine.excitedSymbols[reel, row]);
                Assert.False(machine.slotResults[reel, row] is "js" or "jm" or "je");
            }
        }
    }

    [Fact]
    public void A_board_of_one_symbol_pays_every_line_of_its_height_at_one_price()
    {
        using var world = new World();
        var machine = new ReraZadirSlotMachine();
        var full = Enumerable.Repeat("02 02 02 02 02", 7).ToArray();

        // The queries run lazily, so each spin's figures are read before the next Show overwrites
        // them on the same machine. Putting a ToList between the two Selects would repeat the last
        // spin a thousand times.
        var seen = Enumerable.Range(0, 1000).Select(_ => machine.Show(SpinType.NORMAL, full))
            .Select(spun => (spun.currentReelsHeight, spun.lineCreditValues.Sum() / 20, spun.fullWinningLines.Max(), spun.betBaseMult));
        // Each line of five 02 pays 20, so the sum divided by 20 counts the paying lines: 30 at
        // height 3 and 22 more for each further row. The highest winning index is one below that
        // count, and the bet multiplier stays at 30 throughout.
        Assert.Equal([(3, 30, 29, 30), (4, 52, 51, 30), (5, 74, 73, 30), (6, 96, 95, 30), (7, 118, 117, 30)], seen.Distinct().Order());
    }

    [Fact]
    public void No_reel_waits_for_lines_below_the_board()
    {
        using var world = new World();
        var machine = new ReraZadirSlotMachine();
        // Repeats the spin until height 3 comes up. The rows of 10 then lie below the board, where
        // they would hold up the reels if they were counted.
        do machine.Show(SpinType.NORMAL, "02 05 08 02 05", "03 06 09 03 06", "04 07 10 04 07", "10 10 10 10 10", "10 10 10 10 10", "10 10 10 10 10", "10 10 10 10 10");
        while (machine.currentReelsHeight > 3);
        Assert.Equal([1, 1, 1, 1, 1], machine.Times());
    }

    [Theory]
    [InlineData("05 wi 05 06 06", 6)]
    [InlineData("wi wi wi 02 02", 40)]
    [InlineData("wi wi wi 10 wi", 90)]
    [InlineData("bo 05 05 05 05", 0)]
    public void Leading_wilds_pay_for_themselves_where_that_is_more(string middle, int pay)
    {
        using var world = new World();
        // In "wi wi wi 02 02" the three wilds alone bring 40, more than the 20 that five 02 pay in
        // a normal spin. In "wi wi wi 10 wi" the wilds stand for 10, and five of those bring 90. A
        // line that opens with bo pays nothing, as the run has to start on the first reel.
        Assert.Equal(pay, new ReraZadirSlotMachine().Show(SpinType.BONUS, "03 04 03 04 03", middle).lineCreditValues[0]);
    }

    [Theory]
    [InlineData(4, 30 * 3 * 2)]
    [InlineData(6, 30 * 3 * 3)]
    public void Ways_run_through_the_rows_that_are_seen(int height, int pay)
    {
        using var world = new World();
        var machine = new ZadidezozIzurSlotMachine();
        // At height 4 the 10s run through three cells of reel 0, two of reel 1 (a 10 and the wild)
        // and one of reel 2, which is 6 ways at 30, or 180. Height 6 uncovers another 10 on reel 1
        // and makes it 9 ways, or 270. Reel 0 shows three rows, so its 04 in row 3 must not start
        // a second win.
        do machine.Show(SpinType.BONUS, "10 10 10 03 03", "10 04 04 03 03", "10 04 04 03 03", "04 wi 04 03 03", "10 04 04 03 03", "10 10 04 03 03", "10 10 10 10 10");
        while (machine.midReelsHeight != height);
        Assert.Equal([pay, 0, 0], machine.lineCreditValues);
    }

    [Theory]
    [InlineData(BonusGameBundle.FIVE_TALL_15_SPINS, 15, 5)]
    [InlineData(BonusGameBundle.SIX_TALL_10_SPINS, 10, 6)]
    [InlineData(BonusGameBundle.SEVEN_TALL_5_SPINS, 5, 7)]
    public void A_bundle_is_chosen_once_and_only_after_a_trigger(BonusGameBundle bundle, int spins, int rows)
    {
        using var world = new World();
        var machine = new ZadidezozIzurSlotMachine();
        // Nothing has been triggered yet, so this choice must leave no trace. The queue is still
        // empty after the trigger below, where the machine waits for a choice.
        machine.ChooseBonusGame(bundle);
        machine.Show(SpinType.NORMAL).AddFreespinScatter();
        machine.RetallyAfterMod();
        machine.RunMachineReelsStopped();
        Assert.Equal(SpinType.NONE, machine.NextToken());

        machine.ChooseBonusGame(bundle);
        // The first choice has used up the trigger, so this second one must change neither the
        // tokens nor the counts.
        machine.ChooseBonusGame(BonusGameBundle.MYSTERY);
        Assert.Equal((spins, spins, spins), (machine.GetTokenCount(SpinType.FREESPIN), machine.startingFreespinCount, machine.freespinsGained));
        machine.RunMachineReelsSpinning();
        // The height of the bundle takes effect when the reels start to spin. It applies to reel
        // 3, while the outer reel 4 keeps its three rows.
        Assert.Equal((3, rows), (machine.ReelHeight(4), machine.ReelHeight(3)));
    }

    /// <param name="top">Reels of the upper set with a bonus symbol.</param>
    [Theory]
    [InlineData(SpinType.NORMAL, "123", "12", 10, 3, 5)]
    [InlineData(SpinType.NORMAL, "2", "123", 10, 3, 3)]
    [InlineData(SpinType.NORMAL, "123", "123", 20, 6, 5)]
    [InlineData(SpinType.NORMAL, "12", "3", 0, 0, 3)]
    [InlineData(SpinType.FREESPIN, "12", "3", 5, 3, 1)]
    public void Bonus_symbols_count_for_each_set_until_the_sets_fuse(SpinType type, string top, string bottom, int spins, int marked, float time)
    {
        using var world = new World();
        const string plain = "01 02 03 04 05";
        // Puts bo on the reels whose zero-based digits are listed: "12" gives "01 bo bo 04 05".
        string Row(string reels) => string.Join(' ', plain.Split(' ').Select((code, reel) => reels.Contains($"{reel}") ? "bo" : code));

        var machine = new DizuveZidavazSlotMachine().Show(type, plain, plain, Row(top), Row(bottom), plain, plain);
        // Reels "12" above and "3" below hold three bonus symbols, but no set has three, so a
        // normal spin gives nothing. The fused board of a free spin counts them together and adds
        // 5 spins without a new trigger. Three in both sets pay twice, 20 spins.
        Assert.Equal((spins, spins >= 10), (machine.freespinsGained, machine.freespinFeatureTriggered));
        Assert.Equal((marked, time), (machine.scatterWinningSymbols.Cast<bool>().Count(mark => mark), machine.Times()[3]));
    }

    [Theory]
    [InlineData(SpinType.NORMAL, 25)]
    [InlineData(SpinType.FREESPIN, 3)]
    public void The_lower_set_has_its_own_stop_and_lines_until_the_sets_fuse(SpinType type, int lineOfFourthRow)
    {
        using var world = new World();
        var engine = SlotsEngine.Instance;
        (engine.debugForceFixed, engine.debugReelStops) = (true, [7, 0, 0, 0, 0]);
        var machine = new DizuveZidavazSlotMachine().Show(type);
        var strip = machine.reelsData[type == SpinType.NORMAL ? 0 : 5];
        // With stop 7, two separate sets both show places 7 to 9, whereas the fused board runs on
        // from 7 to 12.
        int[] places = type == SpinType.NORMAL ? [7, 8, 9, 7, 8, 9] : [7, 8, 9, 10, 11, 12];
        Assert.Equal(places.Select(place => strip[place]), Enumerable.Range(0, 6).Select(row => machine.slotResults[0, row]));
        // Each set continues its own strip past its edge: row 3 seen from the upper set is place 7
        // + 3 = 10, and row 2 seen from the lower set is place 7 - 1 = 6.
        if (type == SpinType.NORMAL) Assert.Equal((strip[10], strip[6]), (machine.GetTopSymbol(0, 3), machine.GetBotSymbol(0, 2)));

        const string plain = "01 02 03 04 05";
        machine.Show(type, plain, plain, plain, "10 10 10 10 10", plain, plain);
        Assert.Equal((125, 125), (machine.lineCreditValues[lineOfFourthRow], machine.lineCreditValues.Max()));
    }
}
