/*
 * Picks another machine while free spins that began under auto spin are running, then checks that
 * the game moves there once their results are dismissed, with one paid spin counted and play going
 * on.
 */
namespace Brightwin.Tests;

public sealed class ChosenMachineTests : PlayedGame
{
    [Fact]
    public void A_download_that_ends_in_free_spins_leads_into_its_machine_right_after_them_also_under_auto_spin()
    {
        Play("wait OnLobbyLoadingComplete 20", "enter Agora", "rest", "force free-spins", "hold SpinButton 2.2",
            "until FreeSpinUI.status == WaitingForUserToStartFreespins", "sleep 1", "click StartButton", "until FreeSpinUI.status == InProgress");

        InGameLoadLevel.LoadOnceFree("Knight");

        Play("until FreeSpinResults.Running", "sleep 3", "click ContinueButton", "until LevelManager.currentLevelName == Knight",
            "expect PlayStatistics.Current.PaidSpins == 1", "play-on");
    }
}
