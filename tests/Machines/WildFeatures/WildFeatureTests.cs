/*
 * Checks machines whose wilds stay, splash, land at random, walk or fill their reels, together
 * with the dial that turns the pace of spinning into a play speed. A test usually sets a board
 * with Show, changes a field or symbol where it needs to, and passes the machine to Finish, which
 * brings the spin to its end. Features leave tokens in the machine's queue, and PlayNext plays the
 * next of them. Show alone is enough where just the tally or the play speed is read.
 */
using Brightwin.Machines;
using static Brightwin.Machines.LandingWildsSlotMachine;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public sealed class WildFeatureTests : IDisposable
{
    const string Plain = "04 05 06 07 08";

    /// <summary>
    /// xUnit builds a new instance of the class for each case, so every case has a world of its
    /// own, and Dispose closes it afterwards.
    /// </summary>
    readonly World world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("04 wi 06 wi 08", Plain, SpinType.RESPIN, 1)]
    [InlineData("04 wi 06 07 08", Plain, SpinType.NONE, 0)]
    [InlineData("04 wi 06 wi 08", "bo bo bo bo bo", SpinType.FREESPIN, 14)]
    public void Two_wilds_earn_a_respin_unless_free_spins_come(string top, string middle, SpinType next, int count)
    {
        var machine = Finish(new HeroineSlotMachine().Show(SpinType.NORMAL, top, middle, Plain));
        Assert.Equal((next, count), (machine.NextToken(), machine.GetTokenCount(next)));
        if (next != SpinType.RESPIN) return;

        PlayNext(machine);
        Assert.Equal(("wi", "wi", SpinType.NONE), (machine.slotResults[1, 0], machine.slotResults[3, 0], machine.NextToken()));
        // The locks that held the wilds for the respin must be gone afterwards, or the next spin
        // would keep them too.
        Assert.DoesNotContain(true, machine.symbolsLocked.Cast<bool>());
    }

    [Theory]
    [InlineData("04 wi 06 wi 08", 3)]
    [InlineData("04 wi 06 07 08", 0)]
    public void Two_wild_reels_stay_for_exactly_three_more_free_spins(string bottom, int spins)
    {
        var machine = Finish(new HeroineSlotMachine().Show(SpinType.FREESPIN, "04 wi 06 wi 08", "04 wi 06 wi 08", bottom));
        // Two reels of three rows make 6 wilds on each further spin. With one wild missing in the
        // bottom row, reel 3 is not full, no spin is added and the loop does not run.
        for (var spin = 0; spin < spins; spin++) Assert.Equal(6, PlayNext(machine).numWildSymbols);

        Assert.Equal((SpinType.NONE, false), (machine.NextToken(), machine.freeGameRespin));
        Assert.DoesNotContain(true, machine.symbolsLocked.Cast<bool>());
    }

    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(2, 1, 8)]
    [InlineData(4, 3, 3)]
    public void A_wild_on_TNT_splashes_its_neighbours(int reel, int row, int splashed)
    {
        var machine = new MineCartSlotMachine();
        // The landing place is drawn at random, so the spin is repeated until the single wild hits
        // the chosen cell.
        while (machine.wildLandings[reel, row] == WildLanding.NoWild)
        {
            // The 10 has to be on the board before Finish, where the wild lands and splashes.
            machine.Show(SpinType.NORMAL, Plain, Plain, Plain, Plain).SetSymbol(reel, row, "10");
            machine.wildCountRoll = 1;
            Finish(machine);
        }

        // The board has five reels and four rows: a corner such as 4,3 has 3 neighbours and an
        // inner cell has 8. The landed wild itself adds one.
        Assert.Equal((WildLanding.BigWild, splashed + 1), (machine.wildLandings[reel, row], machine.numWildSymbols));
    }

    [Theory]
    [InlineData(false, 17, 19 * 125 + 7 * 65)]
    [InlineData(true, 12, null)]
    public void Landing_wilds_take_neither_free_spins_nor_a_jackpot_row(bool jackpot, int wilds, int? payout)
    {
        var machine = new MineCartSlotMachine().Show(SpinType.NORMAL, "bo 05 bo 07 bo", "js js jm js js", Plain, Plain);
        (machine.wildCountRoll, machine.jackpotHit) = (20, jackpot);
        Finish(machine);

        Assert.Equal((7, wilds), (machine.GetTokenCount(SpinType.FREESPIN), machine.numWildSymbols));
        // The jackpot case gives null, so its payout is not compared.
        if (payout is { } credits) Assert.Equal(credits, machine.finalCreditPayout);
    }

    [Theory]
    [InlineData(4, PlaySpeed.TURBO, 0.82)]
    [InlineData(6, PlaySpeed.AUTO, 0.59)]
    [InlineData(10, PlaySpeed.TACH_50, 0.377)]
    [InlineData(20, PlaySpeed.TACH_25, 0.1875)]
    [InlineData(1, PlaySpeed.TURBO, 1)]
    public void The_dial_weighs_the_last_forty_seconds(float secondsApart, PlaySpeed speed, double reading)
    {
        var dial = new SpinTachometer();
        // Fifty spins fill the forty seconds even at one second apart, so the slow start has
        // dropped out of the reading.
        for (var spin = 0; spin < 50; spin++)
        {
            dial.Advance(secondsApart);
            dial.CountSpin();
        }

        dial.Advance(0);
        Assert.Equal(speed, dial.Speed);
        Assert.Equal(reading, dial.Reading, 0.005);
        // After forty seconds without a spin the window is empty, so the reading falls to 0 and
        // the speed to its lowest step.
        dial.Advance(40);
        Assert.Equal((PlaySpeed.TACH_25, 0f), (dial.Speed, dial.Reading));
    }

    [Fact]
    public void Auto_spin_sets_the_speed_and_free_spins_have_their_own()
    {
        var machine = new ConstantDrainSlotMachine();
        SlotsEngine.Instance.SetState(SlotsEngine.State.AUTOSPIN);

        Assert.Equal(PlaySpeed.AUTO, machine.Show(SpinType.NORMAL).currentPlaySpeed);
        Assert.Equal(PlaySpeed.FREESPINS, machine.Show(SpinType.FREESPIN).currentPlaySpeed);
    }

    [Theory]
    [InlineData(101, 101)]
    [InlineData(250, 184)]
    public void Five_stars_give_free_spins_at_their_average_bet(int lastBet, int freeBet)
    {
        // the last star was one of one, the others four of five
        var machine = new RozaZudeSlotMachine();
        // The spin at 9000 brings a star for reel 0, which is already held, so its bet must not
        // enter the average. The other two bets weigh 4/5 and 1: (0.8 * 100 + 250) / 1.8 = 183.3,
        // rounded up to 184.
        foreach (var (stars, bet) in new[] { ("bo bo bo bo 08", 100), ("bo 05 06 07 08", 9000), ("04 05 06 07 bo", lastBet) })
        {
            // The bet is set between Show and Finish because the stars are collected with it when
            // the spin ends.
            machine.Show(SpinType.NORMAL, stars, Plain, Plain).spinBetLevel = bet;
            Finish(machine);
        }

        Assert.Equal((5, freeBet), (machine.GetTokenCount(SpinType.FREESPIN), (int)machine.NextTokenBetLevel()));
    }

    [Fact]
    public void The_wild_reel_walks_left_and_the_last_spin_multiplies_the_round_also_in_a_replay()
    {
        var machine = Finish(new RozaZudeSlotMachine().Show(SpinType.NORMAL, Plain, "bo bo bo bo bo", Plain));
        Assert.Equal(150, machine.lineCreditValues[0]);
        machine.freespinTotalMult = 3;

        // The first pass plays the round and the second its replay, which must walk and pay by the
        // same rules.
        for (var round = 0; round < 2; round++)
        {
            var (lines, paid) = (0m, 0m);
            for (var reel = 4; reel >= 0; reel--)
            {
                PlayNext(machine);
                Assert.All([0, 1, 2], row => Assert.Equal("wi", machine.slotResults[reel, row]));
                // One star lock goes with each step, from 4 on the first free spin down to 0 on
                // the last.
                Assert.Equal(reel, machine.freespinStarsLocked.Count(locked => locked));
                (lines, paid) = (lines + machine.lineCreditValues.Sum(), paid + machine.finalCreditPayout);
            }

            // The comparison waits for the end of the round, because the last spin brings the
            // factor of 3 for the lines of all five spins.
            Assert.Equal((3 * lines, 3 * lines), (paid, machine.totalFreespinPayout));
            machine.RetryFreespins();
        }

        // RetryFreespins was called after the replay too, and the empty queue shows that a round
        // can be replayed once.
        Assert.Equal(SpinType.NONE, machine.NextToken());
    }

    [Theory]
    [InlineData("10 10 10 10 10", 200, 0)]
    [InlineData("10 10 wi 09 09", 20, 15)]
    [InlineData("10 wi wi wi 09", 50, 35)]
    [InlineData("wi wi wi wi wi", 0, 0)]
    [InlineData("04 05 06 wi xp", 0, 0)]
    public void Lines_pay_from_both_ends_and_five_of_a_kind_once(string top, int forward, int backward)
    {
        var pays = new GummyGrowSlotMachine().Show(SpinType.NORMAL, top, Plain, Plain).lineCreditValues;
        Assert.Equal((forward, backward), ((int)pays[0], (int)pays[25]));
        Assert.DoesNotContain(Log.Lines, line => line.Kind == LogKind.Error);
    }

    [Fact]
    public void Each_new_wild_fills_its_reel_and_earns_a_respin()
    {
        var machine = Finish(new GummyGrowSlotMachine().Show(SpinType.NORMAL, "04 wi 06 07 08", Plain, "04 05 06 wi 08"));
        Assert.Equal([false, true, false, true, false], machine.reelsLocked);

        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (true, [0, 0, 16, 0, 0]);
        // Reels 1, 2 and 3 are now full, 3 * 3 = 9 wilds, and the new one earns another respin.
        // That respin adds none, so the chain ends and the reels are released.
        Assert.Equal((9, SpinType.RESPIN), (PlayNext(machine).GetResultsSymbolCount("wi"), machine.NextToken()));
        Assert.Equal((9, SpinType.NONE), (PlayNext(machine).GetResultsSymbolCount("wi"), machine.NextToken()));
        Assert.DoesNotContain(true, machine.reelsLocked);
    }

    /// <summary>
    /// Starting the reels takes the next token from the queue, so this must come before Finish. The
    /// machine is returned for further checks in the same expression.
    /// </summary>
    static T PlayNext<T>(T machine) where T : SlotMachine
    {
        machine.RunMachineReelsSpinning();
        return Finish(machine);
    }
}
