/*
 * Checks the machines that hold symbols or reels for further spins: when a hold starts, what it
 * pays, how bonuses and jackpots interfere and that it ends cleanly. A test sets a board with
 * Show, or draws reels at given stops with Draw, then settles it with Finish; PlayNext does a
 * whole waiting spin at given stops. Show takes no waiting token, so a test that shows the board
 * of a waiting spin has to drop its token by hand. Most end with AssertNothingHeld, since a lock
 * left behind would spoil the next spin.
 */
using Brightwin.Machines;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public sealed class RespinMachineTests : IDisposable
{
    /// <summary>
    /// Plain has five different symbols and so no line of its own. High differs only on the first
    /// reel, where rows of it stack up 10s.
    /// </summary>
    const string Plain = "04 05 06 07 08", High = "10 05 06 07 08", Bonus345 = "04 05 bo bo bo";

    /// <summary>A stop at which the wizard's respin strip shows none of him, and one at which it shows him in the first row.</summary>
    const int NoWizard = 0, Wizard = 26;

    readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// A property, so each use reads the current Instance and none is kept from an earlier test.
    /// </summary>
    static SlotsEngine Engine => SlotsEngine.Instance;

    [Theory]
    [InlineData(SpinType.NORMAL, 3)]
    [InlineData(SpinType.BONUS, 3)]
    [InlineData(SpinType.TOURNAMENT, 0)]
    public void Three_wizards_start_respins_that_are_never_paid_for(SpinType type, int respins)
    {
        var machine = Finish(new DodezeDeraviSlotMachine().Show(type, "10 10 10 07 08", High, High, Plain));
        // While respins wait the payout is 0, since the board is paid once, after the last of
        // them. A tournament spin starts none and pays at once.
        Assert.Equal((respins, respins > 0, respins == 0), (machine.GetTokenCount(SpinType.RESPIN), machine.reelsLocked[4], machine.finalCreditPayout > 0));
        Assert.Equal(respins > 0 ? 3 : -1, machine.respinFeatureSpins);
    }

    [Fact]
    public void A_new_wizard_renews_the_respins_and_free_spins_wait_for_the_last()
    {
        // The fourth row alone would win free spins, which lets the loop check that they are held
        // back along with the payout.
        var machine = Finish(new DodezeDeraviSlotMachine().Show(SpinType.NORMAL, "10 10 10 07 08", High, High, "04 bo bo bo 08"));
        var left = new List<int>();

        // The wizard on the third stop comes with one respin left and sets the count back to 3,
        // hence 2, 1, 3, 2, 1, 0.
        foreach (var stop in (int[])[NoWizard, NoWizard, Wizard, NoWizard, NoWizard, NoWizard])
        {
            Assert.Equal((0m, 0), (machine.finalCreditPayout, machine.GetTokenCount(SpinType.FREESPIN)));
            left.Add(PlayNext(machine, 0, NoWizard, NoWizard, stop, 0).GetTokenCount(SpinType.RESPIN));
        }

        Assert.Equal([2, 1, 3, 2, 1, 0], left);
        Assert.Equal((100m, true), (machine.lineCreditValues[0], machine.freespinFeatureTriggered));
        // The number of free spins is what the wheel shows at its chosen index, so it is read from
        // there rather than fixed here.
        Assert.Equal(machine.freeGameSpinsWheel[machine.freeGameSpinsWheelIndex], machine.GetTokenCount(SpinType.FREESPIN));
        AssertNothingHeld(machine);
    }

    [Theory]
    [InlineData(MachineType.DodezeDeravi, 3, 10)]
    [InlineData(MachineType.Agora, 2, 1)]
    public void Respins_within_free_spins_cost_one_of_them_and_are_not_multiplied_but_a_replay_is(MachineType type, int respins, int factor)
    {
        var machine = SlotMachine.CreateMachine(type);
        // Show leaves these four tokens untouched.
        machine.InsertToken(SpinType.FREESPIN, 1, 4);
        Finish(machine.Show(SpinType.FREESPIN, "10 10 10 10 10", High, High, High));

        for (var respin = 0; respin < respins; respin++)
        {
            // Here a respin waits as a free spin token, not as a RESPIN one: 4 + 1 = 5 before each
            // respin, and 4 after the last.
            Assert.Equal((0m, 5, 0), (machine.finalCreditPayout, machine.GetTokenCount(SpinType.FREESPIN), machine.GetTokenCount(SpinType.RESPIN)));
            Assert.Empty(machine.fullWinningLines);
            PlayNext(machine, 0, 11, 11, 11, 11);
        }

        Assert.Equal((true, 1m, 4), (machine.finalCreditPayout > 0, machine.creditWinningsMult, machine.GetTokenCount(SpinType.FREESPIN)));
        AssertNothingHeld(machine);

        machine.RetryFreespins();
        // The multiplier stays at 1 throughout the respins and appears only when the round is
        // replayed.
        Assert.Equal(factor, machine.shownMultiplier);
    }

    [Theory]
    [InlineData("04 bo 06 07 08", 1)]
    [InlineData("04 bo bo 07 08", 3)]
    [InlineData("04 bo bo bo 08", 10)]
    public void The_wizards_bonus_symbols_add_free_spins_without_a_wheel(string row, int spins)
    {
        var machine = Finish(new DodezeDeraviSlotMachine().Show(SpinType.FREESPIN, row, Plain, Plain, Plain));
        // During free spins the symbols add 1, 3 or 10 at once; the flag that goes with the wheel
        // stays false.
        Assert.Equal((spins, false), (machine.GetTokenCount(SpinType.FREESPIN), machine.freespinFeatureTriggered));
    }

    [Fact]
    public void Secrets_show_until_the_stop_unless_they_are_written_over()
    {
        var machine = new DodezeDeraviSlotMachine();
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        // The stop fills reel 1 with ms, and the bo is written over one of them before the spin is
        // settled. Row -1 lies just above the visible rows.
        Draw(machine, 20, 5, 20, 20, 20).SetSymbol(1, 0, "bo");
        Assert.Equal(("bo", "ms", "ms"), (machine.GetSymbol(1, 0), machine.GetSymbol(1, 1), machine.GetSymbol(1, -1)));

        var value = Finish(machine).mysterySymbolValue;
        // Finish turns the remaining ms into one shared value, out of sight as well, and leaves
        // the bo alone.
        Assert.Equal(("bo", value, value), (machine.GetSymbol(1, 0), machine.GetSymbol(1, 1), machine.GetSymbol(1, -1)));
    }

    [Fact]
    public void Secrets_stay_beside_a_jackpot_symbol_on_a_spin_that_starts_respins()
    {
        Engine.debugGuaranteeJackpotSymbols = true;
        var machine = new DodezeDeraviSlotMachine();
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        Draw(machine, 20, 5, 20, 20, 20);
        for (var row = 0; row < machine.numberOfRows; row++) machine.SetSymbol(0, row, "10");
        // Symbols written by hand count only after a new tally, which here has to see the full
        // reel of 10s that starts the respins.
        machine.RetallyAfterMod();
        for (var draw = 0; draw < 5; draw++) machine.RunJackpotSystem();
        // A cell may have become a jackpot symbol in one of the five runs, but no other symbol may
        // show, as that would give the secret away early.
        Assert.All(Enumerable.Range(0, machine.numberOfRows), row => Assert.Contains(machine.GetSymbol(1, row), (string[])["ms", "js"]));
    }

    [Fact]
    public void Wizards_start_no_respins_over_the_row_that_wins_a_jackpot()
    {
        var machine = new DodezeDeraviSlotMachine().Show(SpinType.NORMAL, High, High, High, High);
        Engine.AdjustBetLevel(CreditPacks.First);
        Engine.debugForceJackpot = true;
        machine.RunJackpotSystem();
        Finish(machine);
        // Numbers the 20 cells reel by reel: cell 7 is reel 1, row 3.
        var inSight = Enumerable.Range(0, 5 * 4).Count(cell => SlotMachine.IsJackpotSymbol(machine.GetSymbol(cell / 4, cell % 4)));
        Assert.Equal((5, SpinType.NONE), (inSight, machine.NextToken()));
    }

    [Fact]
    public void An_egg_doesnt_light_up_once_a_jackpot_symbol_covers_the_one_before_it()
    {
        Engine.debugGuaranteeJackpotSymbols = true;
        AgoraSlotMachine machine;
        // Where the jackpot symbols land is random, so new boards are tried until one covers the
        // first bo and spares the second. Only then can the second be wrongly lit.
        do
        {
            machine = new AgoraSlotMachine().Show(SpinType.NORMAL, "bo bo 06 07 08", "02 03 04 05 06", "04 05 06 07 08", "06 07 08 09 02");
            Assert.Equal("0,0 1,0", machine.Excited());
            machine.RunJackpotSystem();
        }
        while (machine.GetSymbol(0, 0) == "bo" || machine.GetSymbol(1, 0) != "bo");
        Assert.DoesNotContain("1,0", machine.Excited());
    }

    [Theory]
    [InlineData(SpinType.NORMAL, "10", 2)]
    [InlineData(SpinType.BONUS, "10", 2)]
    [InlineData(SpinType.NORMAL, "wi", 0)]
    [InlineData(SpinType.TOURNAMENT, "10", 0)]
    public void Only_a_reel_full_of_wyverns_is_held(SpinType type, string fourth, int respins)
    {
        // The four rows fill the first reel with 10s unless the last one starts with wi: a wild
        // does not complete the stack. The wi on reel 1 is held along with it.
        var machine = Finish(new AgoraSlotMachine().Show(type, "10 wi 06 07 08", High, High, fourth + " 05 06 07 08"));
        Assert.Equal((respins, respins > 0, respins == 0), (machine.GetTokenCount(SpinType.RESPIN), machine.symbolsLocked[1, 0], machine.finalCreditPayout > 0));
    }

    [Theory]
    [InlineData(SpinType.NORMAL, "04 wi 06 07 10", SpinType.RESPIN)]
    [InlineData(SpinType.FREESPIN, "10 wi 06 07 08", SpinType.FREESPIN)]
    [InlineData(SpinType.NORMAL, "10 wi 06 07 08", SpinType.NONE)]
    [InlineData(SpinType.FREESPIN, "04 wi 06 07 10", SpinType.NONE)]
    public void A_stack_of_stags_holds_the_wilds_of_the_board_for_two_spins(SpinType type, string row, SpinType next)
    {
        var machine = Finish(new ZeradezuvSlotMachine().Show(type, row, row, Plain, "04 wi 06 07 08"));
        Assert.Equal(next, machine.NextToken());
        if (next == SpinType.NONE) return;

        // The wilds in rows 0 and 1 are held, the one in row 3 is not.
        Assert.False(machine.symbolsLocked[1, 3]);
        Assert.Equal("wi", PlayNext(PlayNext(machine, 0, 0, 0, 0, 0), 0, 0, 0, 0, 0).slotResults[1, 1]);
        Assert.Equal(SpinType.NONE, machine.NextToken());
        AssertNothingHeld(machine);
    }

    [Theory]
    [InlineData("03 mg 06 07 08", "10", 0, 0)]
    [InlineData("10 mg mg 07 10", "10", 1, 50)]
    [InlineData("04 mg mg mg 04", "05", 4, 0)]
    public void Boxes_pay_by_the_number_of_their_symbol_and_complete_lines(string top, string revealed, int totalBets, int firstLine)
    {
        var machine = new DurodiriruSlotMachine().Show(SpinType.NORMAL, top, Plain, Plain, "04 05 06 07 05");
        // Set between Show and Finish, so that the boxes open to this symbol and not to a random
        // one.
        machine.selectedFeatureSymbol = revealed;
        Finish(machine);
        Assert.Equal((totalBets * 50m, firstLine), (machine.minigameHitCreditValue, (int)machine.lineCreditValues[0]));
    }

    [Fact]
    public void A_covered_box_pays_nothing()
    {
        var machine = new DurodiriruSlotMachine().Show(SpinType.NORMAL, "04 mg 06 07 08", Plain, Plain, Plain);
        machine.selectedFeatureSymbol = "10";
        // The bo takes the place of the only box, so no 10 is left to pay for.
        machine.SetSymbol(1, 0, "bo");
        Assert.Equal(0, Finish(machine).finalCreditPayout);
    }

    [Fact]
    public void A_box_flips_in_each_of_seven_free_spins_and_of_their_replay()
    {
        var machine = Finish(new DurodiriruSlotMachine().Show(SpinType.NORMAL, "04 mg 06 07 08", "04 bo bo bo 08", Plain, Plain));

        // The second round is the replay started at the end of the first, and must flip the same
        // box in the same number of spins.
        for (var round = 0; round < 2; round++)
        {
            for (var spin = 0; spin < 7; spin++) Assert.True(PlayNext(machine).flippingSymbols[1, 0]);
            Assert.Equal(SpinType.NONE, machine.NextToken());
            AssertNothingHeld(machine);
            machine.RetryFreespins();
        }
    }

    [Theory]
    [InlineData(MachineType.Derezoda, 1, 2)]
    [InlineData(MachineType.Derezoda2, 2, 3)]
    public void Three_triggers_lock_start_and_end_a_streak_of_which_only_the_respins_are_booked(MachineType type, int single, int pair)
    {
        var machine = (DerezodaSlotMachine)SlotMachine.CreateMachine(type);
        Finish(machine.Show(SpinType.NORMAL, Bonus345, Plain, Plain));
        // The first trigger only locks the bet; the next one, below, wins and starts the respin.
        Assert.Equal((true, SpinType.NONE), (Engine.betSelectionLocked, machine.NextToken()));

        var opening = Finish(machine.Show(SpinType.NORMAL, Bonus345, "10 10 10 07 08", Plain)).finalCreditPayout;
        Assert.Equal((true, 1), (opening > 0, machine.GetTokenCount(SpinType.RESPIN)));

        // Removes the respin token, because Show puts up the respin's board without using it.
        machine.DropToken();
        var won = Finish(machine.Show(SpinType.RESPIN, Bonus345, "09 wi 06 07 08", Plain)).finalCreditPayout;
        Assert.Equal((pair, single), ((int)machine.lineCreditValues[0], (int)machine.lineCreditValues[1]));
        // The opening has been paid by its own spin, so it counts towards the total shown but not
        // towards the winnings booked for the round.
        Assert.Equal((opening + won, won), (machine.totalFreespinPayout, machine.roundWinnings));
        Assert.Equal((false, SpinType.NONE), (Engine.betSelectionLocked, machine.NextToken()));

        machine.RetryFreespins();
        // Called twice on purpose: a second call must not add another respin.
        machine.RetryFreespins();
        Assert.Equal((true, 1), (Engine.betSelectionLocked, machine.GetTokenCount(SpinType.RESPIN)));
        won = PlayNext(machine, 0, 0, 0, 0, 0).finalCreditPayout;
        Assert.Equal((won, won, false), (machine.totalFreespinPayout, machine.roundWinnings, machine.hotStreak));
    }

    [Theory]
    [InlineData(10, 5, 0)]
    [InlineData(8, 1, 2)]
    [InlineData(5, 1, 10)]
    public void Scatters_stick_for_five_spins_or_until_ten_pay(int lastReelStop, int spins, int totalBets)
    {
        // Three rows of three make nine scatters, so one more from the last reel reaches the ten
        // that pay and ends the hold after one spin. Stop 10 brings none, and the hold runs out
        // after five.
        const string three = "mg mg mg 07 08";
        var machine = Finish(new RiveruzSlotMachine().Show(SpinType.NORMAL, three, three, three, Plain));

        for (var spin = 0; spin < spins; spin++)
        {
            Assert.Equal((5 - spin, true), (machine.spinsTilUnlock, Engine.betSelectionLocked));
            // The held spins are paid ones, so each needs a token of its own.
            machine.InsertToken(SpinType.NORMAL, 1, 1);
            PlayNext(machine, 10, 10, 10, 10, lastReelStop);
        }

        Assert.Equal((totalBets * 50m, 0, false), (machine.minigameHitCreditValue, machine.spinsTilUnlock, Engine.betSelectionLocked));
        AssertNothingHeld(machine);
    }

    [Fact]
    public void A_sticky_scatter_comes_back_after_a_jackpot_has_covered_it()
    {
        var machine = Finish(new RiveruzSlotMachine().Show(SpinType.NORMAL, "mg 02 03 07 08", Plain, Plain, Plain));
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        // Written after the draw, which would otherwise put the held mg back. The spin after this
        // one has to bring it back.
        Draw(machine, 10, 10, 10, 10, 10).SetSymbol(0, 0, "js");
        Finish(machine);
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        PlayNext(machine, 10, 10, 10, 10, 10);
        Assert.Equal(("mg", 1), (machine.GetSymbol(0, 0), machine.numMinigameSymbols));
    }

    /// <summary>
    /// Cast flattens the two-dimensional array, so held cells and locked reels are checked in one
    /// pass.
    /// </summary>
    static void AssertNothingHeld(SlotMachine machine) => Assert.DoesNotContain(true, machine.symbolsLocked.Cast<bool>().Concat(machine.reelsLocked));
}
