/*
 * Sails the ship of SailingShipSlotMachine over chosen squares and checks what the bonuses there
 * pay, at which bet and for how long. Ahead puts the ship on a square and lays bonuses on the next
 * ones; each Play after that moves it one square on. The track is a ring of 48 squares whose four
 * sides end at the corners 14, 23, 38 and 47, and most expected numbers are distances to one of
 * these.
 */
using Brightwin.Machines;
using static Brightwin.Machines.TrackBonusKind;

namespace Brightwin.Tests;

public sealed class SailingShipTests : IDisposable
{
    readonly World world = new();
    readonly SailingShipSlotMachine ship = new();

    public void Dispose() => world.Dispose();

    void Ahead(int square, params TrackBonus[] bonuses)
    {
        ship.shipNextPos = square;
        // This spin brings the ship to the square. The bonuses are laid after it, so that it can't
        // collect or change them, and the remainder carries them past square 47 to 0.
        ship.Play();
        for (var i = 0; i < bonuses.Length; i++) ship.bonusTrack[(square + 1 + i) % 48] = bonuses[i];
    }

    [Fact]
    public void Bonuses_pay_at_the_bets_that_placed_them_until_the_side_ends()
    {
        Ahead(10, new(MULT_BONUS, 2, 100), new(CHEST_BONUS, 4, 50), new(MULT_BONUS, 3, 300));
        ship.Play(200);
        var paid = ship.Play(200, "10 10 10 04 03");
        var lines = ship.lineCreditValues.Sum();
        Assert.True(lines > 0);
        Assert.Equal((2 * lines + 25_000, 25_000, false), (paid, ship.lastChestPayout, ship.paysByItsBet));
        // A spin costs 25 times its bet. The 5000 of this spin is taken from the line wins, not
        // below zero, and the 1250 of the chest's own bet of 50 from the chest.
        Assert.Equal(Math.Max(0, 2 * lines - 5000) + 25_000 - 1250, ship.adjustedLeagueWinningsAfterBet);

        ship.Play(200);
        // Each multiplier is scaled by the bet that placed it: 2 * 100 / 200 = 1 and 3 * 300 / 200
        // = 4.5, shown as +5.5. The unscaled sum is 2 + 3 = 5.
        Assert.Equal((5, "+5.5", 0), (ship.currentMult, ship.MultiplierAt(200), ship.adjustedLeagueWinningsAfterBet));
        Assert.Equal(lines * (1 + 1 + 4.5m), ship.Play(200, "10 10 10 04 03"));
        Assert.Equal(ship.finalCreditPayout, Enumerable.Range(0, ship.numberOfLines).Sum(ship.PayOfLine));
        // The spin before was on corner 14 and still multiplied; square 15 begins a new side at 1.
        Assert.Equal((lines, 15, 1, true), (ship.Play(200, "10 10 10 04 03"), ship.shipPos, ship.currentMult, ship.paysByItsBet));
    }

    [Fact]
    public void A_club_counts_each_win_once_whatever_spins_wait()
    {
        ship.InsertToken(SpinType.BONUS, 10, 2);
        ship.InsertToken(SpinType.NORMAL, 10, 1);
        Ahead(9);
        Assert.Equal(0, ship.adjustedLeagueWinningsAfterBet);
        // The first argument plays the spin before the second is read. The tokens share the bet of
        // 10, so 250 is deducted whichever of them is played.
        Assert.Equal(ship.Play(10, "10 10 10 10 10") - 250, ship.adjustedLeagueWinningsAfterBet);
        ship.Play();
        Assert.Equal(0, ship.adjustedLeagueWinningsAfterBet);

        ship.InsertToken(SpinType.BONUS, 10, 1);
        ship.InsertToken(SpinType.NORMAL, 10, 1);
        Ahead(12, new TrackBonus(FREESPIN_BONUS, 0, 10));
        ship.InsertToken(SpinType.NORMAL, 10, 1);
        ship.Play();
        Assert.Equal(ship.Play(10, "10 10 10 10 10") - 250, ship.adjustedLeagueWinningsAfterBet);
    }

    [Theory]
    [InlineData(0, 14)]
    [InlineData(13, 1)]
    [InlineData(15, 8)]
    [InlineData(24, 14)]
    [InlineData(39, 8)]
    public void Free_spins_last_to_the_corner_at_the_bet_of_their_bonus(int square, int spins)
    {
        // Starts one square before the bonus, which for square 0 is 47. From 15 to corner 23 there
        // are 8 spins, played at 70 and not at the 5 of the paid spin.
        Ahead((square + 47) % 48, new TrackBonus(FREESPIN_BONUS, 0, 70));
        ship.Play(5);
        Assert.Equal((spins, 70, true), (ship.PlayOutFreeSpins(), ship.spinBetLevel, SailingTrack.IsCorner(ship.shipPos)));
    }

    [Fact]
    public void Free_spins_met_during_a_round_move_to_another_side()
    {
        Ahead(10, new(FREESPIN_BONUS, 0, 1), new(FREESPIN_BONUS, 0, 9));
        ship.Play();
        ship.Play();
        var moved = Assert.Single(ship.newBonusLocs);
        // Square 11 gave 3 spins up to corner 14 and one has been played, so 2 are left: the
        // second bonus added none. Its bet of 9 shows that it is the one that moved.
        Assert.Equal((true, 9, 2), (moved > 14, ship.bonusTrack[moved].BetLevel, ship.PlayOutFreeSpins()));
    }

    [Fact]
    public void New_bonuses_fill_the_other_sides_first_and_never_a_corner()
    {
        Ahead(0);
        ship.Play(1, "05 05 05 05 05", "06 03 06 04 06", "bo 04 bo 04 bo");
        Assert.Equal([CHEST_BONUS, MULT_BONUS, FREESPIN_BONUS], ship.newBonusLocs.Select(square => ship.bonusTrack[square].Kind));

        var (track, order) = (new SailingTrack(), new List<int>());
        Assert.Equal((48, EMPTY), track.NextBonus(5));
        // RollFromPos returns a negative number once no square is free, which ends the loop. The
        // last eight it picks, in random order, are 15 to 22, the side of the ship at 20.
        for (int square; (square = track.RollFromPos(20)) >= 0; order.Add(square)) track[square] = new(CHEST_BONUS, 1, 1);
        Assert.Equal([14, 23, 38, 47], Enumerable.Range(0, 48).Except(order));
        Assert.Equal(Enumerable.Range(15, 8), order[^8..].Order());
        // The distance wraps from 47 to 0, hence 1; on an empty track it is a full lap of 48.
        Assert.Equal((1, CHEST_BONUS), track.NextBonus(47));

        (track[2], track[3], track[5]) = (new(MULT_BONUS, 3, 1), new(FREESPIN_BONUS, 0, 1), default);
        Assert.StartsWith("-=|01|<>|x3|FS|01|__|01", track.Picture(ship: 1));
        Assert.EndsWith("|__| |01|01|01|01|01|01|01|01|__|=-", track.Picture(ship: 1));
    }
}
