/*
 * Plays a tournament's last spin, one experience point short of a new level, and checks that the
 * payout, the level and the free spins all come through.
 */
namespace Brightwin.Tests;

public sealed class SpinTournamentTests : PlayedGame
{
    [Fact]
    public void The_last_spin_of_a_tournament_may_also_win_free_spins_and_a_level()
    {
        Play("wait OnLobbyLoadingComplete 20", "set player.level 20", "rest");
        TournamentLaunch.LaunchTournamentSlot("ClockMice", 1000);
        Play("wait OnReelsInitialized 40", "rest");
        (SpinTournament.tournamentSpins, App.Player.experience) = (1, Economy.xpNeeded - 1);

        Play("force free-spins", "click SpinButton", "until PlayerLevelUpPopup.Running", "expect FreeSpinUI.status != Disabled");
        // Ranks count from 1 and payouts from 0: rank 3 is paid by entry 2.
        var rank = (int)Assert.Single(App.Data!.tournamentHistory)["rank"]!;
        Assert.Equal(SpinTournament.getTournamentPayout(rank - 1), App.Data.tournamentHistory[0]["payout"]);
        Play("rest", "expect player.level == 21", "expect SlotMachine.Current.spinType == FREESPIN", "play-on");
    }
}
