/*
 * Plays rounds on boards written by hand and checks what free spins, multipliers, banks and sticky
 * symbols carry from one spin to the next. Draw spins and rewrites the board, Finish stops the
 * reels and pays, and Play does both, so a test that must act in between calls the two apart. Won
 * spins wait in the machine as tokens, and the next Draw takes one of them before it puts in a
 * paid spin. xUnit builds the class anew for each test case, so each has a World of its own that
 * Dispose closes.
 */
using Brightwin.Machines;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

/// <summary>The machines whose rounds are picked, packaged and banked.</summary>
public sealed class FreeSpinRoundsTests : IDisposable
{
    const string Loss = "05 06 05 06 05", Win = "05 05 05 06 06", Three = "bo bo bo 06 05", Five = "bo bo bo bo bo", Middle = "05 bo bo bo 05";
    const string Nine = $"{Middle}/{Middle}/{Middle}";

    readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Draws the next spin, or else a paid one, and writes these rows over a board that wins nothing. "--" leaves a cell as it is.</summary>
    static T Draw<T>(T machine, string board, decimal bet = 1) where T : SlotMachine
    {
        // While a token waits, the bet given here is ignored.
        if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, bet, 1);
        machine.RunMachineReelsSpinning();
        var rows = board.Split('/');

        for (var row = 0; row < machine.numberOfRows; row++)
            foreach (var (reel, code) in (row < rows.Length ? rows[row] : "09 04 09 04 09").Split(' ').Index())
                machine.SetSymbol(reel, row, code);

        // Without this the machine would still hold the results of the board it drew itself.
        machine.RetallyAfterMod();
        return machine;
    }

    static T Play<T>(T machine, string board, decimal bet = 1) where T : SlotMachine => Finish(Draw(machine, board, bet));

    static T Make<T>(MachineType type) where T : SlotMachine => (T)SlotMachine.CreateMachine(type);

    static int FreeSpins(SlotMachine machine) => machine.GetTokenCount(SpinType.FREESPIN);

    /// <summary>
    /// The first board is played as a paid spin and the second as the first free spin, or as
    /// another paid one where no round began. Four bonus symbols with a gap on reel 2 start nothing
    /// on GoldenDragon, while WealthGod takes them anywhere.
    /// </summary>
    [Theory]
    [InlineData(MachineType.VodavodArerivo, "05 06 bo bo bo", 8, 0, "05 06 bo bo bo", 8)]
    [InlineData(MachineType.GoldenDragon, Five, 8, 300, Three, 8)]
    [InlineData(MachineType.GoldenDragon, "bo bo 05 bo bo", 0, 0, Loss, 0)]
    [InlineData(MachineType.PhoenixDeluxe, Five, 8, 0, Five, 8)]
    [InlineData(MachineType.GrowingScatters, Three, 9, 0, Loss, 0)]
    [InlineData(MachineType.WealthGod, "bo 06 bo 06 bo", 10, 30, Five, 25)]
    [InlineData(MachineType.WealthGod, "bo bo bo 06 bo", 15, 60, Three, 10)]
    public void Bonus_symbols_start_and_lengthen_a_round(MachineType type, string paid, int spins, int prize, string free, int added)
    {
        var machine = Play(SlotMachine.CreateMachine(type), paid);
        Assert.Equal((spins, prize), (FreeSpins(machine), (int)machine.freespinHitCreditValue));
        Assert.Equal(added, Play(machine, free).freespinsGained);
        Assert.Equal(added > 0, ReelsManager.CellsOf(machine.scatterWinningSymbols).Any());
    }

    /// <param name="spins">w wins, l loses.</param>
    [Theory]
    [InlineData(MachineType.PhoenixDeluxe, Five, "wlwwwwww", "12234555")]
    [InlineData(MachineType.WealthGod, Three, "llllllllll", "2222233333")]
    [InlineData(MachineType.WealthGod, Five, "lllllllllllllllllllllllll", "2222233333444445555555555")]
    public void The_multiplier_climbs_through_a_round_and_again_in_its_replay(MachineType type, string trigger, string spins, string multipliers)
    {
        // Each letter is one spin and the digit in the same place its multiplier. PhoenixDeluxe
        // goes up after a win and stays after a loss, so "wlw" plays at 1, 2, 2 and the next spin
        // at 3. WealthGod goes up after every five spins, won or lost. Both stop at 5.
        var machine = Play(SlotMachine.CreateMachine(type), trigger);

        for (var round = 0; round < 2; round++)
        {
            // Before the first spin the machine must already show the multiplier that spin will
            // have.
            Assert.Equal(multipliers[..1], $"{machine.shownMultiplier}");
            Assert.Equal(multipliers, string.Concat(spins.Select(spin => Play(machine, spin == 'w' ? Win : Loss).creditWinningsMult)));
            // The string is as long as the round, so no token may be left before the replay is
            // asked for.
            Assert.Equal(SpinType.NONE, machine.NextToken());
            machine.RetryFreespins();
        }
    }

    /// <summary>
    /// One number stands for each reel, read before the reels stop. On Pyramid, reels 1 and 2 hold
    /// six of the nine symbols it needs and reel 3 can bring the last three, so reel 3 alone turns
    /// longer. GoldenDragon waits on reel 2 only, though more bonus symbols follow.
    /// </summary>
    [Theory]
    [InlineData(MachineType.BirthdayParty, "bo bo 05 bo bo", "1 1 1 1 1")]
    [InlineData(MachineType.GoldenDragon, Five, "1 1 11 1 1")]
    [InlineData(MachineType.Pyramid, $"05 bo bo 06 05/{Middle}/{Middle}", "1 1 1 13 1")]
    [InlineData(MachineType.VodavodArerivo, "05 06 bo bo 05", "1 1 1 1 11")]
    [InlineData(MachineType.ProgressiveFreeSpins, Middle, "1 1 1 5 1")]
    [InlineData(MachineType.HauntedManor, Middle, "1 1 1 11 1")]
    [InlineData(MachineType.WealthGod, "05 bo 05 06 05", "1 1 1 1 1")]
    [InlineData(MachineType.VividUvozur, "bo wi 05 06 05", "1 1 6 4 1")]
    public void Reels_spin_longer_where_the_last_missing_bonus_can_come(MachineType type, string board, string times) =>
        Assert.Equal(times, string.Join(' ', Draw(SlotMachine.CreateMachine(type), board).Times()));

    [Fact]
    public void Wins_of_the_phoenix_respin_at_a_rising_multiplier_until_one_loses()
    {
        var machine = SlotMachine.CreateMachine(MachineType.PhoenixDeluxe);
        // The steps are 1, 2, 3 and 5, and further wins stay at 5. The losing spin is still played
        // at the multiplier reached, and the one after it starts at 1 again.
        Assert.Equal("12355512", string.Concat("wwwwwlwl".Select(spin => Play(machine, spin == 'w' ? Win : Loss).creditWinningsMult)));
        // A win that comes with the bonus symbols is paid and starts the free spins, but leaves no
        // respin waiting.
        Assert.True(Play(machine, $"{Win}/{Five}").finalCreditPayout > 0);
        Assert.Equal((0, 8), (machine.GetTokenCount(SpinType.RESPIN), FreeSpins(machine)));
    }

    [Fact]
    public void Nine_bonus_symbols_bring_a_prize_or_a_package()
    {
        var pyramid = Play(Make<PyramidSlotMachine>(MachineType.Pyramid), Nine, bet: 2);
        // At bet 2 each unit of the prize is 50 credits, so the division leaves the bare prize.
        Assert.Contains(pyramid.finalCreditPayout / 50, new decimal[] { 1, 2, 3, 4, 5, 8 });
        Assert.Equal(pyramid.freegameSpins, FreeSpins(pyramid));
        Assert.Equal(pyramid.freegameMult, Play(pyramid, Win).creditWinningsMult);

        var gift = Play(Make<Pyramid2SlotMachine>(MachineType.Pyramid2), Nine);
        var spins = FreeSpins(gift);
        // The gift pays nothing at once. Its spins times its multiplier make 12, so more spins
        // come with a smaller multiplier.
        Assert.Equal((0, 12), (gift.finalCreditPayout, spins * gift.freegameMult));
        // This free spin uses up one and its nine symbols add twice the package: from 6 spins, 5
        // are left and 12 come on top, which makes 17. The starting count stays at 6.
        Assert.Equal(3 * spins - 1, FreeSpins(Play(gift, Nine)));
        Assert.Equal(spins, gift.startingFreespinCount);
    }

    [Fact]
    public void The_birthday_spins_follow_the_choice_and_need_two_wilds_to_multiply()
    {
        var machine = Draw(Make<BirthdaySlotMachine>(MachineType.BirthdayParty), Five);
        machine.RunMachineReelsStopped();
        // The choice has to fall between the stop of the reels and the payout, which turns it into
        // spins and credits, so Play can't be used here.
        machine.SelectFeatureSet(7);
        machine.RunMachinePayout();

        Assert.Equal((5, 250), (FreeSpins(machine), machine.finalCreditPayout));
        Assert.Equal(1, Play(machine, "05 wi 05 06 05").creditWinningsMult);
        Assert.Contains((int)Play(machine, "05 wi 05 06 wi").creditWinningsMult, new[] { 4, 6, 10 });

        // the sign that tells of added spins comes before the payout, and again if it can't count them
        Draw(machine, Five).RunMachineReelsStopped();
        // Three of the five spins are used up, so two are left and five have been added, although
        // this spin has not been paid out.
        Assert.Equal(7, FreeSpins(machine));
    }

    [Fact]
    public void Every_loss_from_the_fifth_pays_back_and_a_streak_holds_the_bet()
    {
        var machine = SlotMachine.CreateMachine(MachineType.VodavodArerivo);
        // The first four losses pay nothing, and from the fifth on each one brings 150 back.
        Assert.Equal([0, 0, 0, 0, 150, 150], Enumerable.Range(0, 6).Select(_ => Play(machine, Loss).finalCreditPayout));
        Assert.True(SlotsEngine.Instance.betSelectionLocked);
        // The streak belongs to the bet it was lost at, so a loss at another bet brings nothing
        // back.
        Assert.Equal(0, Play(machine, Loss, bet: 2).finalCreditPayout);

        Play(machine, "05 06 bo bo bo");
        // The bonus symbols end the streak, and with it the hold on the bet.
        Assert.False(SlotsEngine.Instance.betSelectionLocked);
        Assert.Equal(27, Play(machine, "05 wi wi wi 05").creditWinningsMult);
    }

    [Theory]
    [InlineData("wi wi wi 05 05", 125, true)]
    [InlineData("wi wi 10 10 03", 100, true)]
    [InlineData("wi wi wi wi wi", 750, true)]
    [InlineData("05 05 05 02 02", 5, false)]
    public void The_dragons_orb_multiplies_only_lines_with_a_wild(string row, int pay, bool multiplied)
    {
        // Three starts the round, and the row is then drawn as its first free spin. It is not
        // finished, since the line values are known as soon as the board is judged.
        var machine = Draw(Play(Make<GoldenDragonSlotMachine>(MachineType.GoldenDragon), Three), row);
        Assert.Contains(machine.freegameLineMult, new[] { 2, 3, 5 });
        // With a multiplier of 3, three wilds pay 125 x 3 = 375, while three 05 without a wild
        // stay at 5.
        Assert.Equal(pay * (multiplied ? machine.freegameLineMult : 1), machine.lineCreditValues[1]);
    }

    [Fact]
    public void A_pair_on_the_outer_reels_pays_and_its_shuffle_ends_on_any_board()
    {
        var machine = Play(Make<GoldenDragonSlotMachine>(MachineType.GoldenDragon), "07 06 05 06 07");
        Assert.True(machine.finalCreditPayout >= 30);
        Assert.NotEqual(5, GoldenDragonMultiplierMessage.GetDifferentMultiplier(machine, 5));

        // The same symbol on reels 0 and 2 is no pair, as only the two outer reels count.
        Assert.Equal(0, Play(machine, "07 06 07 06 08").finalCreditPayout);
        // The board now has no pair, so there is no other multiplier to find, and the call must
        // return the 0 it was given.
        Assert.Equal(0, GoldenDragonMultiplierMessage.GetDifferentMultiplier(machine, 0));
    }

    [Fact]
    public void Scatters_pay_then_stick_then_are_wild_until_the_reset()
    {
        const string up = "s2 sc 05 06 05", held = "05 -- 05 06 06";
        var machine = Make<GrowingScattersSlotMachine>(MachineType.GrowingScatters);
        // The spins are played at bet 1 while the player's own level is 400, so a payout of half
        // the price at bet 1 shows that the spin's bet counts.
        var half = machine.PlayPriceForBetLevel(1) / 2;
        SlotsEngine.Instance.AdjustBetLevel(400);

        Assert.Equal(0, Play(machine, "05 sc 05 06 05").finalCreditPayout);
        // Tuple parts are evaluated from left to right, so the lock is read after Play has run.
        // The first s2 makes scatters pay without holding them, and the second makes them stick.
        Assert.Equal((half, false), (Play(machine, up).finalCreditPayout, machine.symbolsLocked[1, 0]));
        Assert.Equal((half, true), (Play(machine, up).finalCreditPayout, machine.symbolsLocked[1, 0]));
        // The "--" leaves the held cell alone, so this scatter is the one kept from the spin
        // before, and it pays again.
        Assert.Equal((half, "sc"), (Play(machine, held).finalCreditPayout, machine.GetSymbol(1, 0)));

        // the spin that reaches the last phase and the one that ends it both have their wilds
        Assert.Equal((10, "wi"), (Play(machine, held + "/s2 04 09 04 09").lineCreditValues[0], machine.GetSymbol(1, 0)));
        // The s3 ends the phases, yet this spin still pays its line through the wild and its
        // scatter as well. Only afterwards are phase, lock and bet released.
        Assert.Equal((10, half), (Play(machine, held + "/s3 04 09 04 09").lineCreditValues[0], machine.scatterCreditValue));
        Assert.Equal((0, false, false), (machine.phase, machine.symbolsLocked[1, 0], SlotsEngine.Instance.betSelectionLocked));
    }

    [Fact]
    public void What_a_bonus_spin_has_begun_goes_on_at_its_bet()
    {
        var engine = SlotsEngine.Instance;
        engine.AdjustBetLevel(400);
        var machine = Make<GrowingScattersSlotMachine>(MachineType.GrowingScatters);
        machine.InsertToken(SpinType.BONUS, 7, 1);

        Play(machine, "s2 06 05 06 05");
        // The bonus spin's bet of 7 takes the place of the player's 400 while the phases last.
        // When s3 ends them, the 400 comes back.
        Assert.Equal((1, true, 7m), (machine.phase, engine.betSelectionLocked, SlotsEngine.betLevelSelection));
        Play(machine, "s3 06 05 06 05");
        Assert.Equal((0, false, 400m), (machine.phase, engine.betSelectionLocked, SlotsEngine.betLevelSelection));
    }

    [Fact]
    public void A_sticky_scatter_comes_back_after_a_jackpot_has_covered_it()
    {
        var machine = Make<GrowingScattersSlotMachine>(MachineType.GrowingScatters);
        // Setting the phase directly saves the spins with s2 that lead up to it.
        machine.phase = GrowingScattersSlotMachine.StickyPhase;
        Play(machine, "05 sc 05 06 05");
        Play(machine, "05 js 05 06 05");
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        // Nothing is written over this board, so the machine itself must put the scatter back
        // where js covered it.
        PlayNext(machine, 10, 10, 10, 10, 10);
        Assert.Equal("sc", machine.GetSymbol(1, 0));
    }

    [Fact]
    public void A_replay_begins_with_the_scatters_that_its_round_began_with()
    {
        var machine = Make<GrowingScattersSlotMachine>(MachineType.GrowingScatters);
        machine.phase = GrowingScattersSlotMachine.StickyPhase;
        Play(machine, Three + "/05 sc 05 06 05");
        while (machine.HasWonSpins) Play(machine, "05 06 sc 06 05/05 -- 05 06 05");
        // The indexes are reel, then row. The scatter at 1, 1 was there when the round was won,
        // and the one at 2, 0 came during it, so the replay must keep the first and drop the
        // second.
        Assert.Equal((true, true), (machine.symbolsLocked[1, 1], machine.symbolsLocked[2, 0]));

        machine.RetryFreespins();
        Assert.Equal((true, false), (machine.symbolsLocked[1, 1], machine.symbolsLocked[2, 0]));
    }

    [Fact]
    public void A_near_miss_leaves_sticky_scatters_in_place()
    {
        var machine = Make<GrowingScattersSlotMachine>(MachineType.GrowingScatters);
        machine.phase = GrowingScattersSlotMachine.StickyPhase;
        Play(machine, "05 sc 05 06 05");

        for (var spin = 0; spin < 30; spin++)
        {
            // The written row has no bonus symbol, so all three counted below come from
            // AddFreespinScatter, which must leave the held cell alone. Thirty tries make it
            // unlikely that a collision goes unnoticed.
            Play(machine, "05 -- 05 06 06").AddFreespinScatter();
            Assert.Equal((3, "sc", true), (machine.numFreespinSymbols, machine.GetSymbol(1, 0), machine.symbolsLocked[1, 0]));
        }
    }

    [Fact]
    public void A_round_takes_the_bank_of_its_kind_at_the_spins_own_bet()
    {
        var machine = Make<ProgressiveFreeSpinsSlotMachine>(MachineType.ProgressiveFreeSpins);
        (machine.banks[7, FreeSpinType.Mega], machine.banks[7, FreeSpinType.Mini], machine.banks[1, FreeSpinType.Mega]) = (3, 2, 9);

        Draw(machine, Middle, bet: 7);
        // The stickers that the spin drew are removed, so the one set below alone decides which
        // kind of round Finish starts.
        Array.Clear(machine.freeSpinStickers);
        (machine.selectorSegment, machine.freeSpinStickers[(int)FreeSpinType.Mega]) = (5, new(4, 5));

        Assert.Equal(24, FreeSpins(Finish(machine)));
        // The multiplier equals the 3 that lay in the Mega bank of bet 7.
        Assert.Equal(3, Play(machine, Win).creditWinningsMult);
        machine.StoreState();
        // Each group is a bet and its three banks, with Mini first and Mega last. Bet 7 has lost
        // its Mega and kept its Mini of 2, and the 9 of bet 1 is untouched.
        Assert.Equal(["7", "2", "0", "0", "1", "0", "0", "9"], Make<ProgressiveFreeSpinsSlotMachine>(MachineType.ProgressiveFreeSpins).banks.ToTexts());
    }

    [Fact]
    public void Of_damaged_banks_the_whole_groups_are_kept()
    {
        var banks = new FreeSpinBanks();
        // The groups have four texts each. "2.0" is read as bet 2, while the groups with x, with a
        // number far too large and with only two texts are dropped, so their banks read 0.
        banks.Load("2.0 1 2 3 5 x 0 0 6 1e30 0 0 8 4".Split(' '));
        Assert.Equal((3, 0, 0), (banks[2, FreeSpinType.Mega], banks[6, FreeSpinType.Mini], banks[8, FreeSpinType.Mini]));
    }

    [Fact]
    public void A_sample_leaves_the_players_banks_and_bet_as_they_were()
    {
        var banked = Make<ProgressiveFreeSpinsSlotMachine>(MachineType.ProgressiveFreeSpins).banks.ToTexts();
        foreach (var type in (MachineType[])[MachineType.ProgressiveFreeSpins, MachineType.VodavodArerivo, MachineType.GrowingScatters])
        {
            var machine = SlotMachine.CreateMachine(type);
            machine.sampling = true;
            // Losses feed the streak and s2 the phases, which both hold the bet outside a sample.
            for (var spin = 0; spin < 500; spin++) Play(machine, spin % 2 == 0 ? Loss : "s2 06 05 06 05");
            machine.StoreState();
        }

        Assert.Equal(banked, Make<ProgressiveFreeSpinsSlotMachine>(MachineType.ProgressiveFreeSpins).banks.ToTexts());
        Assert.False(SlotsEngine.Instance.betSelectionLocked);
    }
}
