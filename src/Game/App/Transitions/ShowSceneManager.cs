using System.Collections;

namespace Brightwin;

/// <summary>Leads into the machine that a link names.</summary>
public static class ShowSceneManager
{
    /// <summary>False asks for another try later. A machine that is locked counts as handled.</summary>
    public static bool ShowScene(string machineName)
    {
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce || LevelManager.Instance?.ContainsLevel(machineName) != true) return false;
        if (!MachineLoader.MachineLoaded(machineName)) return PointOut(machineName);
        SimTournamentManager.Instance?.init();
        if (LevelManager.IsMachineTrulyAvailable(machineName)) QueueAfterRound(machineName);
        return true;
    }

    /// <summary>A player who has won free spins or respins sees them to their end first.</summary>
    internal static void QueueAfterRound(string machineName)
    {
        if (FreeSpinUI.IsRoundOpen) FreeSpinUI.Instance!.StartRoutine(WaitForRound(machineName));
        else ConnectionlessPopupManager.EnableWindowInTurn<ShowSceneTrigger>(QConsts.ShowSceneTrigger, trigger => trigger.Setup(machineName));
    }

    static IEnumerator WaitForRound(string machineName)
    {
        while (FreeSpinUI.IsRoundOpen) yield return null;
        QueueAfterRound(machineName);
    }

    /// <summary>Only the lobby can show a machine that has to be fetched first.</summary>
    static bool PointOut(string machineName)
    {
        if (MachineStateManager_03.Instance is not { } lobby) return false;
        lobby.sliderController?.centerOnMachine(lobby.GetAMachineForLevel(machineName)?.Object);
        return true;
    }
}
