/*
 * Sets up rare situations on the three progress machines by writing their state directly, then
 * spins and checks what is paid, counted or shown. The constructor reaches the lobby at level 20;
 * a test enters its machine, fetches it from SlotMachine.Current and places ship, chests or
 * runners before the click, because the spin works from that state. Where the game restarts, the
 * machine fetched before is still the one that is read.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

/// <summary>The ship, the mint and the race in the real scene.</summary>
public sealed class ProgressTrackSceneTests : PlayedGame
{
    public ProgressTrackSceneTests() => Play("wait OnLobbyLoadingComplete 20", "set player.level 20");

    [Fact]
    public void A_chest_earns_club_points_over_its_own_stake()
    {
        Play("restart", "wait OnLobbyLoadingComplete 20", "rest", "club join", "sleep 5", "enter SailingShip", "rest");
        var ship = (SailingShipSlotMachine)SlotMachine.Current;
        // The chest is placed at ten times the present bet, on square 3, where the ship is about
        // to arrive.
        var placedAt = SlotsEngine.betLevelSelection * 10;
        ship.shipNextPos = 3;
        ship.bonusTrack[3] = new(TrackBonusKind.CHEST_BONUS, 5, placedAt);
        var before = LeaguesManager.DAO.MyProfile!.leaguePoints;

        Play("click SpinButton", "wait OnSpinEnded", "sleep 30");

        var earned = LeaguesManager.DAO.MyProfile!.leaguePoints - before;
        Assert.Equal(LeaguesEconomy.GetLeaguePointsFromWinnings(ship.adjustedLeagueWinningsAfterBet), earned);
        // With the larger stake taken off, the points must fall short of what payout minus the
        // ordinary bet would earn, yet be at least 1.
        Assert.InRange(earned, 1, LeaguesEconomy.GetLeaguePointsFromWinnings(ship.finalCreditPayout - ship.currentPlayPrice) - 1);
    }

    [Fact]
    public void A_spin_that_comes_to_a_prize_brings_it_though_the_game_is_closed_at_once()
    {
        Play("enter SailingShip", "rest");
        var ship = (SailingShipSlotMachine)SlotMachine.Current;
        ship.shipNextPos = 3;
        ship.bonusTrack[3] = new(TrackBonusKind.CHEST_BONUS, 1, SlotsEngine.betLevelSelection);
        // The restart comes 0.1 seconds after the click. The prize must be settled by then, and no
        // paid spin may be waiting when the machine is entered again.
        Play("click SpinButton", "sleep 0.1", "restart", "enter SailingShip", "expect SlotsEngine.Instance.IsPaidSpinWaiting == false");
        Assert.True(ship.lastChestPayout > 0);

        Play("enter Racetrack", "rest");
        var race = (RacetrackSlotMachine)SlotMachine.Current;
        // The player stands one step short of the end, so the next move wins.
        race.PlaceRunners(race.totalSteps - 1, 0);
        Play("click SpinButton", "sleep 0.1", "restart");
        Assert.True(race.playerWins);
    }

    [Fact]
    public void Under_auto_spin_a_new_leader_is_told_before_the_next_spin()
    {
        Play("enter Racetrack", "rest");
        ((RacetrackSlotMachine)SlotMachine.Current).PlaceRunners(20, 21);
        // The player starts one step behind, 20 to 21, so the forced win takes the lead. Once
        // playerTookLead is cleared, the display must be gone too.
        Play("force win", "hold SpinButton 2.2", "until RacetrackUXDisplay.player.newLeaderDisplay.Active == true",
            "until SlotsEngine.Instance.machine.playerTookLead == false", "expect RacetrackUXDisplay.player.newLeaderDisplay.Active == false");
    }

    [Fact]
    public void A_bonus_for_which_the_track_has_no_room_is_explained()
    {
        Play("enter SailingShip", "rest");
        var ship = (SailingShipSlotMachine)SlotMachine.Current;
        ship.shipNextPos = SailingTrack.LongSide - 1;
        Play("force loss", "click SpinButton", "wait OnSpinEnded", "rest");
        // With a chest on each square, the forced new one finds no place.
        for (var square = 0; square < SailingTrack.Squares; square++) ship.bonusTrack[square] = new(TrackBonusKind.CHEST_BONUS, 1, 1);

        Play("force new-chest", "click SpinButton", "sleep 1", "until FeatureShout.words.text == NO ROOM ON THE TRACK!", "rest");
    }

    [Fact]
    public void Nobody_is_wished_luck_between_what_a_chest_pays_and_the_win()
    {
        Play("enter SailingShip", "rest");
        var ship = (SailingShipSlotMachine)SlotMachine.Current;
        ship.shipNextPos = 3;
        ship.bonusTrack[3] = new(TrackBonusKind.CHEST_BONUS, 1, SlotsEngine.betLevelSelection);

        // Looks into the moment half a second after the addition has played, when the invitation
        // must still be invisible.
        Play("force new-multiplier", "click SpinButton", "until WinValueDisplay.addition.IsPlaying == true", "until WinValueDisplay.addition.IsPlaying == false",
            "sleep 0.5", "expect WinTelling.isComing == false", "expect WinFieldShow.invitation.alpha == 0", "rest");
    }

    [Fact]
    public void Stickers_that_are_on_their_way_when_the_next_spin_starts_count_once()
    {
        Play("enter RuzuRuvu", "rest");
        var (mint, collector) = ((RuzuRuvuSlotMachine)SlotMachine.Current, Find.One<RuzuRuvuStickerCollectorHandler>()!);
        SlotsEngine.Instance.debugForceFreespin = true;
        Play("force loss", "click SpinButton", "sleep 0.6", "click SpinButton", "wait OnSpinEnded");
        // Guards the setup: with no sticker still in flight, the equality at the end would prove
        // nothing.
        Assert.True(collector.currentCollectedCurrency < mint.collectedCurrency, "no sticker is still on its way");

        Play("click SpinButton", "wait OnSpinStarted 1", "sleep 1.2");

        Assert.Equal(mint.collectedCurrency, collector.currentCollectedCurrency);
    }
}
