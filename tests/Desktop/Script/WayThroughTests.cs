/*
 * Runs three scripts against the real game through the command line's drive command. The theory
 * writes each script to a temporary file, passes its path to CommandTable.Run and takes an exit
 * code of 0 as success, so a failing step shows up only as another code. The scripts share no
 * variables with the test; their own expect lines hold the checks.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Plays from the first scene to machines and back, then out by the back key.</summary>
public sealed class WayThroughTests
{
    /// <summary>
    /// The balance goes from 600 to 1500 before the restart and must still be 1500 after it, so
    /// this also checks saving. Key 27 asks about leaving in the lobby but goes back to the main
    /// menu from a machine.
    /// </summary>
    const string Script = """
        wait OnLobbyLoadingComplete 20
        expect scene == "Generic_Bootstrap"
        expect player.credits == 600
        key 27
        click StayButton
        expect GameLevelLoadLogic.InLobby == true
        click MachineDisplayRoot_Knight
        wait OnCurrentSceneDetected
        expect scene == "Generic_Game"
        sleep 1
        key 27
        wait OnCurrentSceneDetected
        expect scene == "Generic_MainMenu"
        set player.credits 1500
        restart
        wait OnLobbyLoadingComplete 20
        expect player.credits == 1500
        key 27
        click LeaveButton
        expect player.credits == 1500
        """;

    /// <summary>
    /// One spin on each of two machines must add up to LifetimePlays == 2.
    /// </summary>
    const string FromMachineToMachine = """
        wait OnLobbyLoadingComplete 20
        click MachineDisplayRoot_Knight
        wait OnReelsInitialized 20
        sleep 1
        click paytableButton
        sleep 1
        click arrowRight
        expect HelpDisplayBook.currentPageIndex == 1
        click CloseButton
        sleep 0.5
        key 32
        wait OnSpinEnded 20
        sleep 1
        key 27
        wait OnCurrentSceneDetected
        sleep 1
        click MachineDisplayRoot_ReelsOne
        wait OnReelsInitialized 20
        sleep 1
        expect LevelManager.currentLevelName == "ReelsOne"
        key 32
        wait OnSpinEnded 20
        expect player.LifetimePlays == 2
        """;

    /// <summary>
    /// Experience is set to 95 so that the single spin reaches level 2; the pending reward must go
    /// from 1 to 0 once its window is closed.
    /// </summary>
    const string FirstLevel = """
        wait OnLobbyLoadingComplete 20
        click MachineDisplayRoot_Knight
        wait OnReelsInitialized 20
        sleep 1
        set player.experience 95
        click SpinButton
        wait OnLevelUp 20
        expect player.level == 2
        expect PlayerLevelUpController.PendingRewards.Count == 1
        sleep 2
        click closeButton
        sleep 6
        expect PlayerLevelUpController.PendingRewards.Count == 0
        expect player.credits > 50000
        click ExperienceBar
        sleep 1
        click CloseButton
        """;

    [Theory]
    [InlineData(Script)]
    [InlineData(FromMachineToMachine)]
    [InlineData(FirstLevel)]
    public void The_player_finds_the_way(string script)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, script);

        // The command reads its script from a path, hence the file.
        Assert.Equal(0, CommandTable.Run(["drive", file]));

        File.Delete(file);
    }
}
