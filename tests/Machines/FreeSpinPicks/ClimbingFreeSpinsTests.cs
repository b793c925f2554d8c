/*
 * Checks machines whose free spins raise a multiplier, collect symbols or lengthen the round. Play
 * takes the next waiting spin, or a paid one, spins the reels and then overwrites the board, with
 * the given symbols in the top row and, if wanted, the second. It tallies the board again and
 * finishes the spin, so a test can script a whole round as a series of rows. The outcome is read
 * from the machine afterwards, and RetryFreespins is called where a round is to be played a second
 * time.
 */
using Brightwin.Machines;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

/// <summary>The machines whose free spins climb, collect and multiply.</summary>
public sealed class ClimbingFreeSpinsTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Plays the next spin, or else a paid one, with this top row over a board that wins nothing, to its payout.</summary>
    static T Play<T>(T machine, string top, string? second = null) where T : SlotMachine
    {
        // The filler alternates two symbols, so that no run of equal symbols forms along a row
        // below the given ones.
        const string nothing = "07 08 07 08 07";
        if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, 1, 1);
        machine.RunMachineReelsSpinning();

        for (var row = 0; row < machine.numberOfRows; row++)
            foreach (var (reel, code) in (row == 0 ? top : row == 1 ? second ?? nothing : nothing).Split(' ').Index())
                machine.SetSymbol(reel, row, code);

        // The spin had tallied the board it drew itself; without this the payout would not belong
        // to the symbols just set.
        machine.RetallyAfterMod();
        return Finish(machine);
    }

    /// <summary>
    /// Loss has no two equal neighbours, and Win starts with three equal symbols from the first
    /// reel. Three and Five differ because one machine starts its round only with five.
    /// </summary>
    const string Loss = "05 06 05 06 05", Win = "05 05 05 06 06", Three = "bo bo bo 06 05", Five = "bo bo bo bo bo";

    [Theory]
    [InlineData(MachineType.ScatterMultiplier, Three, 7, "bo bo 05 06 05", 1)]
    [InlineData(MachineType.ScatterMultiplier, Five, 15, "bo bo bo bo 05", 10)]
    [InlineData(MachineType.ScatterMultiplier, "bo bo bo bo 05", 10, "bo 06 05 06 05", 0)]
    [InlineData(MachineType.Egypt, Three, 7, "bo 06 05 06 05", 1)]
    [InlineData(MachineType.Egypt, Five, 15, Three, 3)]
    [InlineData(MachineType.FlamingPhoenix, Five, 8, Five, 8)]
    [InlineData(MachineType.FlamingPhoenix, "bo bo bo bo 05", 0, Loss, 0)]
    [InlineData(MachineType.Chicken, Three, 11, Three, 11)]
    public void Bonus_symbols_start_and_lengthen_a_round(MachineType type, string paid, int spins, string free, int added)
    {
        var machine = Play(SlotMachine.CreateMachine(type), paid);
        Assert.Equal(spins, machine.GetTokenCount(SpinType.FREESPIN));
        // Within a round fewer symbols can be enough: two add one spin on the first machine,
        // though three are used to start it. Where the paid row started no round, this is another
        // paid spin and gains 0.
        Assert.Equal(added, Play(machine, free).freespinsGained);
    }

    /// <param name="spins">w wins, l loses, b shows three bonus symbols.</param>
    [Theory]
    [InlineData(MachineType.FlamingPhoenix, "wwlwwwww", "1 2 3 3 5 8 8 8")]
    [InlineData(MachineType.Chicken, "lwlllllllll", "1 2 3 4 5 6 7 8 9 10 10")]
    [InlineData(MachineType.Egypt, "lblllllllw", "1 2 3 4 5 6 7 8 9 10")]
    [InlineData(MachineType.Supernova, "blllllllllllllblllll", "10 100 100 100 100 100 10 10 10 10 10 10 10 10 10 100 100 100 100 100")]
    public void The_multiplier_climbs_through_a_round_and_again_in_its_replay(MachineType type, string spins, string multipliers)
    {
        var machine = Play(SlotMachine.CreateMachine(type), type == MachineType.FlamingPhoenix ? Five : Three);

        for (var round = 0; round < 2; round++)
        {
            Assert.Equal(multipliers.Split(' ')[0], $"{machine.shownMultiplier}");
            // The multiplier is that of the spin just played, so a win shows from the next spin
            // on. In "wwlwwwww" it goes 1, 2, 3, stays at 3 over the loss, then 5 and 8, where it
            // ends. Chicken climbs with each spin, won or lost, up to 10, and Supernova jumps to
            // 100 for the five spins after bonus symbols.
            Assert.Equal(multipliers, string.Join(' ', spins.Select(spin => Play(machine, spin switch { 'w' => Win, 'b' => Three, _ => Loss }).creditWinningsMult)));
            Assert.Equal(SpinType.NONE, machine.NextToken());
            machine.RetryFreespins();
        }

        Assert.Equal(1, Play(machine, Win).creditWinningsMult);
    }

    [Theory]
    [InlineData(MachineType.Egypt, "05 wi 05 05 05", 250)]
    [InlineData(MachineType.Egypt, "wi wi wi 05 07", 400)]
    [InlineData(MachineType.Egypt, "wi wi wi bo 07", 100)]
    [InlineData(MachineType.AtlantisCity, "05 wi 05 06 05", 15)]
    [InlineData(MachineType.AtlantisCity, "05 wi 05 wi 05", 450)]
    public void Each_wild_multiplies_its_line(MachineType type, string top, int pay)
    {
        var machine = Play(SlotMachine.CreateMachine(type), top);
        // The rows of a line are numbered from 0, so the line whose numbers add up to 0 runs along
        // the top row.
        Assert.Equal(pay, machine.lineCreditValues[Array.FindIndex(machine.lineStrings, line => line.Sum() == 0)]);
    }

    [Fact]
    public void Multiplier_symbols_count_for_the_scatters_of_their_own_spin_and_round()
    {
        const string scatters = "05 sc sc sc 05";
        var machine = Play(new ScatterMultiplierSlotMachine(), Three);
        // Three scatters pay 20, and the two multiplier symbols of the same spin already raise
        // that to 3 * 20.
        Assert.Equal(3 * 20, Play(machine, scatters, "07 mg mg 08 07").finalCreditPayout);
        // The fourth scatter lifts the basic pay to 40, while the multiplier of 3 is kept from the
        // spin before. After the round it is back to 1.
        Assert.Equal(3 * 40, Play(machine, scatters, "07 sc 07 08 07").finalCreditPayout);
        while (machine.NextToken() == SpinType.FREESPIN) Play(machine, Loss);
        Assert.Equal(20, Play(machine, scatters).finalCreditPayout);
    }

    [Fact]
    public void Stars_pay_with_the_last_spin_and_are_no_big_win()
    {
        var machine = Play(new AtlantisSlotMachine(), "bo 06 bo 06 bo");
        Assert.Equal(2 * 25, machine.finalCreditPayout);

        for (var round = 0; round < 2; round++)
        {
            // Nine spins pay nothing, though the first collects five stars. The tenth adds two and
            // pays for all seven, 7 * 25 = 175.
            for (var spin = 0; spin < 9; spin++) Assert.Equal(0, Play(machine, spin == 0 ? "mg mg mg mg mg" : Loss).finalCreditPayout);
            Play(machine, "mg mg 05 06 05");
            Assert.Equal((7 * 25m, 7 * 25m, false), (machine.finalCreditPayout, machine.totalFreespinPayout, machine.bigWin));
            machine.RetryFreespins();
        }
    }

    /// <summary>
    /// There is one number for each reel, and 1 is the usual pace. On AtlantisCity two bonus
    /// symbols on the first and third reels slow the last; on Supernova two on the first reels slow
    /// just the third, as it then shows none.
    /// </summary>
    [Theory]
    [InlineData(MachineType.ScatterMultiplier, "bo bo 05 06 05", "1 1 11 11 11")]
    [InlineData(MachineType.Egypt, "bo bo 05 06 05", "1 1 7 7 7")]
    [InlineData(MachineType.Egypt, "05 06 05 bo 05", "1 1 1 1 1")]
    [InlineData(MachineType.FlamingPhoenix, "bo bo 05 bo 05", "1 1 1 1 1")]
    [InlineData(MachineType.Supernova, "bo bo 05 06 05", "1 1 11 1 1")]
    [InlineData(MachineType.AtlantisCity, "bo 06 bo 06 05", "1 1 1 1 11")]
    public void Bonus_symbols_slow_the_reels_that_may_bring_more(MachineType type, string top, string times) =>
        Assert.Equal(times, string.Join(' ', Play(SlotMachine.CreateMachine(type), top).Times()));

    /// <summary>
    /// The two cases of a machine differ in a single stop. With it the board has a win from
    /// scatters or lions, and the two bonus symbols of a near miss must not be put over it.
    /// </summary>
    [Theory]
    [InlineData(MachineType.ScatterMultiplier, new[] { 0, 0, 0, 0, 9 }, 2)]
    [InlineData(MachineType.ScatterMultiplier, new[] { 0, 5, 0, 0, 9 }, 0)]
    [InlineData(MachineType.GoldenDragon, new[] { 5, 1, 0, 0, 0 }, 2)]
    [InlineData(MachineType.GoldenDragon, new[] { 5, 1, 0, 0, 17 }, 0)]
    public void A_near_miss_spares_a_board_whose_scatters_or_lions_pay(MachineType type, int[] stops, int bonusSymbols)
    {
        (App.Player.level, App.Player.credits) = (20, 0);
        PurchaseHistory.lastPurchaseDate = DateTimeCheat.UtcNow.AddDays(-7);
        SlotsEngine.Instance.debugForceFixed = true;
        SlotsEngine.Instance.debugReelStops = stops;
        Assert.Equal(bonusSymbols, SlotMachine.CreateMachine(type).Show(SpinType.NORMAL).numFreespinSymbols);
    }
}
