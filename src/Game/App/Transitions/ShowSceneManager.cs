using System.Collections;

namespace Brightwin;

/// <summary>Leads into the machine that a link names.</summary>
public static class ShowSceneManager
{
    const SlotsEngine.State Unpaid = SlotsEngine.State.SPINNING | SlotsEngine.State.REDEEMING | SlotsEngine.State.RESPIN;

    /// <summary>False asks for another try later. A machine that is locked counts as handled.</summary>
    public static bool ShowScene(string machineName)
    {
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce || LevelManager.Instance?.ContainsLevel(machineName) != true) return false;
        if (!MachineLoader.MachineLoaded(machineName)) return PointOut(machineName);
        SimTournamentManager.Instance?.init();
        if (LevelManager.IsMachineTrulyAvailable(machineName)) ShowAfterSpin(machineName);
        return true;
    }

    /// <summary>
    /// A player who has won something sees it to its end first. The window waits for that outside of the queue: in it, it
    /// would keep the taps from a wheel that has to be spun, and other windows from their turn.
    /// </summary>
    internal static void ShowAfterSpin(string machineName) => ConnectionlessPopupManager.Instance?.StartRoutine(QueueAfterSpin(machineName));

    internal static bool IsSpinOpen => GameLevelLoadLogic.InGame && (SlotsEngine.Instance.HasState(Unpaid) || FreeSpinUI.IsRoundOpen);

    static IEnumerator QueueAfterSpin(string machineName)
    {
        while (IsSpinOpen) yield return null;
        ConnectionlessPopupManager.EnableWindowInTurn<ShowSceneTrigger>(QConsts.ShowSceneTrigger, trigger => trigger.Setup(machineName));
    }

    /// <summary>Only the lobby can show a machine that has to be fetched first.</summary>
    static bool PointOut(string machineName)
    {
        if (MachineStateManager_03.Instance is not { } lobby) return false;
        lobby.sliderController?.centerOnMachine(lobby.GetAMachineForLevel(machineName)?.Object);
        return true;
    }
}
