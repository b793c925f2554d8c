/*
 * Checks the machines whose reels carry stacks of cells that take on a common symbol: what lines
 * and bonus symbols pay, what the stacks show while covered, and how long the reels turn. Boards
 * come either from Show, which is given rows as text, or from SpinTo, which forces the reel stops.
 * SpinTo leaves the machine before RunMachineReelsStopped, so tests can look at covered cells
 * first and call that method themselves. Every test opens a World before it creates a machine, and
 * those that depend on chance seed RandomSet too.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class MysteryStacksTests
{
    /// <summary>
    /// Five different symbols, so a line that runs only through such rows has no two alike. It
    /// holds no wild or bonus symbol either.
    /// </summary>
    const string Dead = "01 02 03 04 06";

    /// <summary>
    /// Forces the stops before the spin runs, as they are read from the engine. The reels are spun
    /// but not yet stopped, so covered symbols are still covered on return.
    /// </summary>
    static T SpinTo<T>(T machine, SpinType type, params int[] stops) where T : SlotMachine
    {
        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (true, stops);
        machine.InsertToken(type, 1, 1);
        machine.RunMachineReelsSpinning();
        return machine;
    }

    /// <summary>
    /// The row may also lie just outside the board, such as -1, or 4 on a board of four rows.
    /// </summary>
    static string[] Row(SlotMachine machine, int row) => [.. Enumerable.Range(0, 5).Select(reel => machine.GetSymbol(reel, row))];

    /// <summary>
    /// Three wilds and a 01 pay 20 as four cells on Stacked, but 30 on VolatilitySlider, where the
    /// three wilds alone are worth more and the 01 is left out. Wilds behind a symbol simply extend
    /// it: 05 wi wi wi counts four cells.
    /// </summary>
    [Theory]
    [InlineData(MachineType.Stacked, "wi wi wi 01 02", 20, 4)]
    [InlineData(MachineType.VolatilitySlider, "wi wi wi 01 07", 30, 3)]
    [InlineData(MachineType.VolatilitySlider, "05 wi wi wi 07", 15, 4)]
    [InlineData(MachineType.RurerudIzuvav, "wi wi wi 01 01", 50, 3)]
    [InlineData(MachineType.RurerudIzuvav, "wi wi 05 05 05", 15, 5)]
    [InlineData(MachineType.RurerudIzuvav, "wi wi 05 05 01", 10, 4)]
    [InlineData(MachineType.RurerudIzuvav, "10 10 10 10 10", 50, 5)]
    [InlineData(MachineType.ViduzodAduruz2, "10 10 10 10 10", 40, 5)]
    public void Leading_wilds_pay_only_where_they_are_worth_more(MachineType type, string top, int pay, int cells)
    {
        using var world = new World();
        var machine = SlotMachine.CreateMachine(type).Show(SpinType.NORMAL, top, Dead, Dead);
        // Finds the line along the top row, the only row that the cases vary.
        var line = Array.FindIndex(machine.lineStrings, rows => rows.All(row => row == 0));
        // A reel that has no part in the win has a negative row, so counting rows from 0 up gives
        // the length of the win.
        Assert.Equal((pay, cells), (machine.lineCreditValues[line], machine.lineWinningSymbols[line].Count(row => row >= 0)));
        Assert.Equal(cells == 5, machine.fullWinningLines.Contains(line));
    }

    /// <summary>
    /// Three bonus symbols are needed, on whichever reels; two give nothing. Spins won within free
    /// spins are counted as gained but do not raise the trigger flag, which stands for the start of
    /// a round.
    /// </summary>
    [Theory]
    [InlineData(MachineType.Stacked, SpinType.NORMAL, "bo bo 03 bo 06", 10)]
    [InlineData(MachineType.Stacked, SpinType.FREESPIN, "bo bo bo bo 06", 15)]
    [InlineData(MachineType.Stacked, SpinType.NORMAL, "bo 02 03 bo 06", 0)]
    [InlineData(MachineType.VolatilitySlider, SpinType.FREESPIN, "bo 02 bo 04 bo", 12)]
    [InlineData(MachineType.RurerudIzuvav, SpinType.NORMAL, "bo 02 bo 04 bo", 7)]
    [InlineData(MachineType.RurerudIzuvav, SpinType.NORMAL, "bo bo bo 04 bo", 15)]
    [InlineData(MachineType.RurerudIzuvav, SpinType.NORMAL, "bo bo bo bo bo", 25)]
    public void Bonus_symbols_award_free_spins(MachineType type, SpinType spin, string top, int spins)
    {
        using var world = new World();
        var machine = SlotMachine.CreateMachine(type);
        machine.Show(spin, [top, .. Enumerable.Repeat(Dead, machine.numberOfRows - 1)]);
        Assert.Equal((spins, spins > 0 && spin == SpinType.NORMAL), (machine.freespinsGained, machine.freespinFeatureTriggered));
    }

    /// <summary>
    /// A bonus symbol excites only while three can still come: on reel 3 as the first it is too
    /// late, and after a gap on reel 3 the one on reel 4 would be only the second. The mg on reel 2
    /// excites only if reel 0 has one too.
    /// </summary>
    [Theory]
    [InlineData("01 02 03 bo bo", "")]
    [InlineData("01 02 bo 04 bo", "2,0")]
    [InlineData("01 02 bo bo bo", "2,0 3,0 4,0")]
    [InlineData("01 02 mg 04 mg", "")]
    [InlineData("mg 02 mg 04 06", "0,0 2,0")]
    public void Symbols_excite_only_while_their_feature_can_come(string top, string excited)
    {
        using var world = new World();
        Assert.Equal(excited, new StackedSlotMachine().Show(SpinType.NORMAL, top, Dead, Dead).Excited());
    }

    [Fact]
    public void At_most_one_reel_differs_and_none_in_free_spins()
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = new RurerudIzuvavSlotMachine { sampling = true };
        var alike = new Dictionary<SpinType, List<int>> { [SpinType.NORMAL] = [], [SpinType.FREESPIN] = [] };

        foreach (var (type, counts) in alike)
        {
            for (var i = 0; i < 2000; i++)
            {
                SpinTo(machine, type, 0, 0, 0, 0, 0);
                // With these stops row 3 lies within the stacks of all five reels, so it must
                // repeat the symbols drawn for them.
                Assert.Equal(machine.mysterySymbols, Row(machine, 3));
                // Size of the largest group of reels with the same symbol: 10 10 04 10 10 gives 4.
                // Two reels that differ would give 3 and fail below.
                counts.Add(machine.mysterySymbols.CountBy(symbol => symbol).Max(same => same.Value));
            }
        }

        // Both numbers must turn up, so a machine whose reels were always alike would fail as
        // well.
        Assert.Equal([4, 5], alike[SpinType.NORMAL].Distinct().Order());
        Assert.Equal([5], alike[SpinType.FREESPIN].Distinct());
    }

    [Theory]
    [InlineData(MachineType.RurerudIzuvav, "01")]
    [InlineData(MachineType.VolatilitySlider, "01")]
    [InlineData(MachineType.ViduzodAduruz2, "ms")]
    public void The_opening_board_shows_its_stacks_as_the_lowest_symbol_or_covered(MachineType type, string shown)
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = (MysteryStacksSlotMachine)SlotMachine.CreateMachine(type);
        // Numbers the 20 cells reel by reel, four rows each: cell 7 is reel 1, row 3. No spin has
        // run, so this is the board a new machine opens with.
        var stacks = Enumerable.Range(0, 20).Select(cell => (Reel: cell / 4, Row: cell % 4)).Where(cell => machine.flippingSymbols[cell.Reel, cell.Row]);
        // Assert.All passes on an empty list, so a board without stacks has to be ruled out first.
        Assert.NotEmpty(stacks);
        Assert.All(stacks, cell => Assert.Equal(shown, machine.GetSymbol(cell.Reel, cell.Row)));
    }

    [Fact]
    public void Covered_cells_show_their_symbols_when_the_reels_stand()
    {
        using var world = new World();
        var machine = SpinTo(new ViduzodAduruz2SlotMachine { sampling = true }, SpinType.NORMAL, 33, 1, 1, 1, 1);
        // All three symbols are written onto covered cells. The bonus symbol stays hidden until
        // the reels stand, while xp and js show through at once.
        machine.SetSymbol(1, 0, "bo");
        machine.SetSymbol(2, 0, "xp");
        machine.SetSymbol(3, 0, "js");
        Assert.Equal(["ms", "ms", "xp", "js", "ms"], Row(machine, 0));
        Assert.Equal("03", machine.GetSymbol(0, 2));
        // Beyond the board GetSymbol already tells the real symbol, whereas GetEdgeSymbol keeps it
        // covered.
        Assert.Equal(machine.mysterySymbols, Row(machine, -1));
        Assert.Equal("ms", machine.GetEdgeSymbol(0, -1));
        // The tallies must be renewed after SetSymbol; even then the hidden bo excites nothing.
        machine.RetallyAfterMod();
        Assert.Equal("", machine.Excited());

        machine.RunMachineReelsStopped();
        Assert.Equal([machine.mysterySymbols[0], "bo", "xp", "js", machine.mysterySymbols[4]], Row(machine, 0));
    }

    /// <summary>
    /// The 10s on reels 0 and 1 double the time of each later reel where they can be seen. The same
    /// board under cover gives nothing away by its timing.
    /// </summary>
    [Theory]
    [InlineData(MachineType.RurerudIzuvav, new float[] { 1, 1, 2, 4, 8 })]
    [InlineData(MachineType.ViduzodAduruz2, new float[] { 1, 1, 1, 1, 1 })]
    public void Only_open_stacks_slow_the_reels(MachineType type, float[] times)
    {
        using var world = new World();
        const string tens = "10 10 10 10 01";
        Assert.Equal(times, SlotMachine.CreateMachine(type).Show(SpinType.NORMAL, tens, tens, tens, tens).Times());
    }

    [Theory]
    [InlineData(MachineType.ViduzodAduruz2)]
    [InlineData(MachineType.VolatilitySlider)]
    public void The_wait_for_a_jackpot_ends_with_its_spin(MachineType type)
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = SlotMachine.CreateMachine(type).Show(SpinType.NORMAL, Dead, Dead, Dead, Dead);
        SlotsEngine.Instance.AdjustBetLevel(CreditPacks.First);
        SlotsEngine.Instance.debugForceJackpot = true;
        machine.RunJackpotSystem();
        // The board has no two symbols alike on a line, so only the forced jackpot can make the
        // last reel wait.
        Assert.True(machine.Times()[4] > 1);

        Assert.Equal([1, 1, 1, 1, 1], machine.Show(SpinType.NORMAL).Times());
    }

    [Fact]
    public void A_reel_that_turns_shows_what_its_stacks_become_only_once_that_is_told()
    {
        using var world = new World();
        var machine = SpinTo(new RurerudIzuvavSlotMachine(), SpinType.NORMAL, 1, 1, 1, 1, 1);
        machine.reelsTold = 2;
        // Sixty stops are tried because a single one may lie outside a stack. Reels 0 and 1 count
        // as told and must show no cover at any of them.
        Assert.Equal([false, false, true, true, true], Enumerable.Range(0, 5).Select(reel => Enumerable.Range(0, 60).Any(stop => machine.GetBlurSymbol(reel, stop) == "ms")));
    }

    [Fact]
    public void No_magic_symbol_shows_beyond_the_board_before_the_reels_stand()
    {
        using var world = new World();
        var machine = SpinTo(new VolatilitySliderSlotMachine(), SpinType.NORMAL, 32, 32, 32, 32, 32);
        Assert.All([.. Row(machine, -1), .. Row(machine, 4)], (string symbol) => Assert.Equal("ms", symbol));

        machine.RunMachineReelsStopped();
        Assert.All(Row(machine, 4), symbol => Assert.Equal(machine.currentMagicSymbol, symbol));
    }

    /// <summary>
    /// Levels outside the range are clamped: -3 becomes 0 and 9 becomes 4. The same stop 21 then
    /// shows 0, 3 or 2 stack cells on the first reel.
    /// </summary>
    [Theory]
    [InlineData(-3, 0, 0)]
    [InlineData(2, 2, 3)]
    [InlineData(9, 4, 2)]
    public void The_setpoint_regroups_the_magic_symbols(int level, int setpoint, int covered)
    {
        using var world = new World();
        var machine = new VolatilitySliderSlotMachine();
        machine.SetVolatilityLevel(level);
        SpinTo(machine, SpinType.NORMAL, 21, 0, 0, 0, 0);
        Assert.Equal((setpoint, covered), (machine.volatilitySetpoint, Enumerable.Range(0, 4).Count(row => machine.flippingSymbols[0, row])));

        // Each setpoint has five strips of its own. Sorted, they must equal the first five, so a
        // setpoint only changes the order of the symbols, never how many there are.
        for (var reel = 0; reel < 5; reel++) Assert.Equal(machine.reelsData[reel].Order(), machine.reelsData[reel + 5 * setpoint].Order());
    }
}
