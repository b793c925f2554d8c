/*
 * Checks a machine on which stars and coins lock on the board and start respins whose sum is paid
 * at the end, alone, within free spins and together with jackpot pots. Play forces the reel stops
 * and runs one spin to its payout; since it takes a waiting token before it inserts a paid one, a
 * test's list of stops is played as one continuing feature. Respins and OnBoard then read the
 * machine's state to compare with the payout. Stops mean different symbols in paid spins, respins
 * and free spins, so an array must be used with the kind of spin it was written for.
 */
using Brightwin.Machines;
using static Brightwin.Machines.ZuveRizudozaroSlotMachine;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public sealed class CashCollectTests : IDisposable
{
    /// <summary>Stops of the paid game: no coins and no win; a star in the top row of the last reel; three coins on each of the first two.</summary>
    static readonly int[] nothing = [38, 0, 0, 0, 7], star = [38, 0, 0, 0, 1137], sixCoins = [48, 16, 0, 0, 7];

    /// <summary>Stops of respins: no star; one in the top row of each of the first two reels.</summary>
    static readonly int[] blank = [0, 0, 0, 0, 0], twoStars = [9, 9, 0, 0, 0];

    /// <summary>Stops of free spins.</summary>
    static readonly int[] freeNothing = [1, 0, 0, 0, 0], freeStar = [1, 0, 0, 0, 839];

    readonly World world = new();
    readonly ZuveRizudozaroSlotMachine machine;

    /// <summary>
    /// Field initializers run first, so the world exists before the machine, and the seed is set
    /// before the machine can draw from it.
    /// </summary>
    public CashCollectTests()
    {
        RandomSet.Seed(1);
        machine = new();
    }

    public void Dispose() => world.Dispose();

    int Respins => machine.GetTokenCount(SpinType.RESPIN);

    /// <summary>
    /// Works out the feature's win independently of the machine: a locked cell counts 100 or 500 if
    /// it shows a label and its own value otherwise, so cells of 50, 150 and a mini label make 300.
    /// </summary>
    decimal OnBoard => ReelsManager.CellsOf(machine.symbolsLocked).Sum(cell => machine.symbolDisplays[cell.column, cell.row] switch
    {
        PrizeDisplay.MINI_BONUS_LABEL => 100,
        PrizeDisplay.MINOR_BONUS_LABEL => 500,
        _ => machine.symbolValues[cell.column, cell.row],
    });

    [Fact]
    public void Each_new_star_adds_two_respins_and_only_the_last_one_pays()
    {
        Play(star);
        var played = new List<(int Left, bool Pays)> { (Respins, machine.finalCreditPayout > 0) };
        // The first star gives 2 respins. The next spin uses one and its two new stars add four, 2
        // - 1 + 4 = 5. The same stops then hit cells that are already taken, so the count just
        // falls to 4 and on to 0, where the win is paid.
        foreach (var stops in (int[][])[twoStars, twoStars, blank, blank, blank, blank]) played.Add((Play(stops).GetTokenCount(SpinType.RESPIN), machine.finalCreditPayout > 0));

        Assert.Equal([(2, false), (5, false), (4, false), (3, false), (2, false), (1, false), (0, true)], played);
        Assert.Equal((3, OnBoard, true), (machine.numMinigameSymbols, machine.finalCreditPayout, machine.collectFeatureEnd));
        // The locked cells last until the next paid spin, which must clear them.
        Assert.Empty(ReelsManager.CellsOf(Play(nothing).symbolsLocked));
    }

    [Fact]
    public void Five_coins_pay_nothing_and_of_six_one_becomes_the_star_which_no_near_miss_covers()
    {
        (App.Player.level, App.Player.credits) = (20, 0);
        PurchaseHistory.lastPurchaseDate = DateTimeCheat.UtcNow.AddDays(-7);

        Play(sixCoins);
        // One of the six coins counts as a star, which leaves five and gives the 2 respins of a
        // single star.
        Assert.Equal((5, 1, 0, 2), (machine.numScatterSymbols, machine.numMinigameSymbols, machine.numFreespinSymbols, Respins));
        Play(blank);
        // OnBoard is evaluated before the last respin is played, so this also shows that a blank
        // respin adds nothing to the win.
        Assert.Equal(OnBoard, Play(blank).finalCreditPayout);
        Assert.True(OnBoard >= 6 * 50);

        Play([8, 16, 0, 0, 7]);
        Assert.Equal((2, 0m, SpinType.NONE), (machine.numFreespinSymbols, machine.finalCreditPayout, machine.NextToken()));
    }

    [Fact]
    public void No_spin_shows_the_prizes_of_the_one_before()
    {
        Assert.Equal(PrizeDisplay.NOTHING, Play([48, 0, 0, 0, 7]).symbolDisplays[1, 0]);
        Assert.NotEqual(PrizeDisplay.NOTHING, machine.symbolDisplays[0, 0]);
        // One coin starts no respins, so this is a new paid spin, and the prize shown at [0, 0]
        // must be gone.
        Assert.Equal((PrizeDisplay.NOTHING, 0), (Play(blank).symbolDisplays[0, 0], Respins));
    }

    [Fact]
    public void Free_spins_wait_for_the_feature_whose_win_is_not_told_with_theirs_again()
    {
        // These stops bring a star as well as the free spin symbols. The symbols' 100 credits are
        // known at once, but the nine free spins are granted only when the two respins are over.
        Play([0, 4, 18, 0, 1137]);
        Assert.Equal((false, 0, 100m), (machine.freespinFeatureTriggered, machine.GetTokenCount(SpinType.FREESPIN), machine.freespinHitCreditValue));
        Play(blank);
        Play(blank);
        Assert.Equal((true, 9), (machine.freespinFeatureTriggered, machine.GetTokenCount(SpinType.FREESPIN)));
        // its win has its own window, after which the balance takes it
        Assert.Equal((OnBoard, 0m, false), (machine.finalCreditPayout, machine.totalFreespinPayout, machine.isStreakRespin));
    }

    /// <summary>
    /// The star falls on the first or on the ninth and last free spin; in the latter case the round
    /// must stay open until the respins are played.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    public void A_feature_within_free_spins_counts_for_the_round(int freeSpinWithStar)
    {
        Play([0, 4, 18, 0, 7]);
        // The sum starts after the paid spin, so what the triggering symbols paid is left out, as
        // it is from roundWinnings.
        var won = 0m;
        for (var spin = 1; spin <= 9; spin++)
        {
            won += Play(spin == freeSpinWithStar ? freeStar : freeNothing).finalCreditPayout;
            while (Respins > 0) won += Play(blank).finalCreditPayout;
        }

        Assert.True(won > 0);
        Assert.Equal((won, SpinType.NONE), (machine.roundWinnings, machine.NextToken()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_full_board_ends_with_ten_prizes_and_only_a_player_claims_the_pots(bool sampling)
    {
        ProgressiveJackpot.IsInitialized();
        var pot = ProgressiveJackpot.CC_Grand!;
        var (before, lastClaim) = (pot.TotalValue, App.Player.Properties.SyncJackpot);
        machine.sampling = sampling;

        // A star opens the feature and the change during its first respin fills the board, which
        // ends it at once. This repeats until the grand pot is among the prizes picked.
        do
        {
            Play(star);
            SlotsEngine.Instance.debugForceJackpot = true;
            Play(blank, machine.AddFeature3);
            Assert.Equal((PickedPrizes, 0), (machine.prizePickResults.Count, Respins));
            Assert.Equal(machine.collectFeatureRunningTotal + machine.prizePickResults.Sum(), machine.finalCreditPayout);
        }
        while (!machine.prizePickResultDisplays.Contains(PrizeDisplay.GRAND_JACKPOT_LABEL));

        Assert.Equal([before], machine.prizePickResults.Where((_, pick) => machine.prizePickResultDisplays[pick] == PrizeDisplay.GRAND_JACKPOT_LABEL));
        // Pot and claim marker must both be untouched in a sample and both changed otherwise.
        Assert.Equal((sampling, sampling), (pot.TotalValue == before, App.Player.Properties.SyncJackpot == lastClaim));
    }

    [Fact]
    public void A_pot_that_is_collected_starts_anew_at_once_but_is_claimed_only_when_the_last_respin_pays()
    {
        ProgressiveJackpot.IsInitialized();
        var pot = ProgressiveJackpot.CC_Major!;
        SlotsEngine.Instance.debugForceJackpot = true;
        Play(star);
        // A pot above its starting value has not been collected yet. Features are played, and kept
        // going with stars, until it falls back to that value.
        while (pot.TotalValue > pot.Factors.Default * CreditPacks.First)
        {
            if (Respins == 0) Play(star);
            else Play(twoStars);
        }

        // At this point the pot has already restarted while the feature still runs, so no claim
        // may be listed before the last respin.
        Assert.Empty(JackpotClaims.Current.untold);
        while (Respins > 0) Play(blank);
        Assert.Equal("cc_major", Assert.Single(JackpotClaims.Current.untold).type);
    }

    [Fact]
    public void Without_its_pots_it_returns_nearly_what_it_declares() =>
        Assert.InRange(new MachineSampler(MachineType.ZuveRizudozaro, 1_000_000, 1, null).Run().Return, 0.90, 0.96);

    /// <summary>Plays the waiting spin, or else a paid one at a bet of 1.</summary>
    ZuveRizudozaroSlotMachine Play(int[] stops, Action? change = null)
    {
        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (true, stops);
        if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, 1, 1);
        machine.RunMachineReelsSpinning();
        if (change is not null)
        {
            // The change comes after the spin has tallied its board, so a new tally is needed
            // before the payout.
            change();
            machine.RetallyAfterMod();
        }
        return Finish(machine);
    }
}
